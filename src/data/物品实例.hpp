/*
 * Defines a concrete item and the list type that holds its affixes. The definition is read-only
 * here, while the instance carries its own uses, strengthening, tier and grid place. The static
 * helpers filter and resolve affixes for any gear, and the instance methods apply them to the item
 * itself.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/对象.hpp"
#include "../platform/列表.hpp"

class 容器类;
class 物品配置;
class 装备配置;
class 词条配置;

// 抄一件物品，也抄下它的词条：寻常的列表抄出来仍是同一张。
struct 词条表 : 列表<const 词条配置*> {
  using 列表::列表;
  词条表() = default;
  // Copies the elements, because two items sharing one list would both change when either is
  // rerolled.
  词条表(const 词条表& 原) : 列表(原.副本()) {}
  词条表& operator=(const 词条表& 原) {
    if (this != &原) 换成(原.全部());
    return *this;
  }
};

// 一件具体的物品：从定义造出，记着使用次数、强化、品阶、在网格里的位置，装备还有词条与前缀。
class 物品实例 {
public:
  explicit 物品实例(const 物品配置* 数据);  // 装备在此掷出词条与前缀

  const 物品配置* 数据 = nullptr;
  int 剩余使用次数 = 0;
  int 最大耐久 = 0;
  int 强化层 = 0;
  int 物品价值 = 0;
  int 境界 = 0;
  int 品阶 = 0;  // 0..5
  bool 已计入传说收藏 = false;
  bool 已锁定 = false;
  bool 自己的 = false;  // 队伍留在迷宫某一格里的；战利品没拿过就不是
  bool 是否旋转 = false;
  int 起始列 = -1;  // -1 = 未放置
  int 起始行 = -1;
  // 旋转 swaps width and height, so use these for the occupied cells and not the definition's size.
  int 当前宽度 = 0;
  int 当前高度 = 0;
  句柄<容器类> 所属容器;
  const 词条配置* 装备前缀 = nullptr;
  词条表 装备词条列表;  // 同一词条可以重复
  bool 是否揭示 = false;

  const 精灵* 显示图标() const;
  std::string 生成食材简介() const;
  void 旋转();  // 四分之一圈；正方形不变
  bool 已放置() const { return 起始列 >= 0 && 起始行 >= 0; }
  // Clears only the item's side, which makes 已放置 false; the container's own record is not touched
  // here.
  void 离开格子() {
    所属容器 = {};
    起始列 = 起始行 = -1;
  }

  // ---- 装备的词条 ----
  void 装备随机词条();  // 条数由品阶决定
  void 装备随机前缀();
  const 词条配置* 抽取普通词条() const;
  const 词条配置* 抽取前缀词条() const;
  void 重设装备品阶(int 新品阶, const 词条配置* 指定前缀 = nullptr);

  static std::vector<const 词条配置*> 获取可用前缀列表(const 装备配置* 装备);
  static bool 技能词条可用(const 词条配置* 词条);
  // 不指明技能的技能词条，换成指明了该品阶某个技能的一条。
  static const 词条配置* 解析品阶词条(const 词条配置* 选中词条, const std::vector<const 词条配置*>& 普通词条池);
  static const 词条配置* 抽取品阶技能词条(技能品阶 品阶, const std::vector<const 词条配置*>& 普通词条池);

private:
  const 装备配置* 装备数据() const;
};
