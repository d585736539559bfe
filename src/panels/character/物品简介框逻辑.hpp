/*
 * Presents an item's tooltip and holds the item rules that other panels share. 初始化 takes an item
 * and whether it came from the equipment slots; the private 填写 steps cover the common, quality,
 * equipment and plain-item parts. The static functions need no open tooltip: they check locks and
 * learning, count and settle uses, and tell item kinds apart.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include <array>
#include <functional>
#include <memory>
#include <string>

class 人物数据;
class 图像;
class 技能卷轴;
class 按钮;
class 文本标签;
class 消耗品配置;
class 物品实例;
class 物品配置;
class 词条配置;
struct 精灵;

// 手指旁的物品简介，连同此时此地能对它做的事。点在外面就收起。
class 物品简介框逻辑 : public 组件 {
public:
  using 物 = std::shared_ptr<物品实例>;
  static inline 句柄<物品简介框逻辑> 当前;
  void 初始化(const 物& 新物品, bool 是否来自装备栏);  // 没有配置或尚未揭示的物品：销毁自己

  // ---- 六个按钮 ----
  void 使用();
  void 强化();
  void 分解();
  void 丢弃();
  void 售卖();
  void 切换锁定();

  // ---- 别处也用的规则；不行时自己告诉玩家 ----
  static bool 拦截已锁定(const 物品实例* wp, const std::string& 动作);  // 锁着的：告诉玩家不能，答 真
  // The action is passed as a function so that it can wait for the player's answer.
  static void 问过再做(const 物& 物品, const std::string& 做, std::function<void()> 执行);  // 贵重的先问一声
  static bool 直接使用消耗品(const 物& 物品);                          // 不经过简介框；真 = 用了，或接着要选人、选数量
  static bool 使用回城卷轴确认(const 物& 物品);                        // 真 = 已经在问玩家
  static bool 副本道具使用静态(const 物& 物品, const 消耗品配置* 配置);
  // This one only answers the question, while 校验并习得技能 takes a changeable person so that it can
  // also teach.
  static std::string 校验学习条件(const 人物数据* 人物, const 技能卷轴* 晶石);  // 答不能学的理由；空 = 可以
  static std::string 校验并习得技能(人物数据* 人物, const 技能卷轴* 晶石);
  static void 结算消耗(const 物& 物品, bool 耗尽时提示);  // 用掉一次
  static void 结算消耗多件(const 物& 物品, const 物品配置* 配置, int 次数);  // 不够时接着用同种的别件
  static void 清理耗尽物品(const 物& 物品);
  // 使用数量弹窗逻辑 takes this count as its upper limit.
  static int 可用次数(const 物& 物品);  // 连同同种的别件；探索途中只算带在身上的

  // ---- 物品是什么 ----
  static bool 是否装备(const 物品实例* 物品);
  static bool 是否消耗品(const 物品实例* 物品);
  static bool 是否技能晶石(const 物品实例* 物品);
  static bool 是属性面板专用手记(const 物品配置* 配置);
  static std::string 手记使用提示(const 消耗品配置* 配置);
  static std::string 构建耐久文本(const 物品实例* 物品);
  static std::string 类型文本(const 物品配置& 配置);  // 装备写它是哪一种
  static 色彩 品阶色(int 品阶);                       // 简介里的字与色块；0..5
  static void 点在外面就收起(节点& 框, const 节点* 说的那行 = nullptr);  // 说的正是那一行，价钱就照样按得动：看过了要买
  bool 当前是副本场景() const;
  bool 消耗品当前场景可主动使用() const;

  int 副本场景ID = 2;
  句柄<图像> 物品图标, 品质色块, 图标框;
  句柄<文本标签> 物品名称, 物品品级, 物品类型, 价值文本;
  // Six frames match the 品阶 values 0 to 5, so a 品阶 can serve as the index.
  std::array<const 精灵*, 6> 品阶图标框精灵{};
  句柄<节点> 装备特有区, 物品特有区, 品阶星金组, 品阶星红组;
  句柄<节点> 主属性一行, 主属性二行;
  句柄<文本标签> 主属性一名称, 主属性一值, 主属性二名称, 主属性二值;
  // These rows and the two arrays below share an index, so index 4 is the prefix in each of them.
  std::array<句柄<节点>, 5> 词条行;  // 末行是前缀
  std::array<句柄<文本标签>, 5> 词条名称, 词条值;
  句柄<文本标签> 装备评分文本, 物品耐久, 持有数文本, 物品简介;
  句柄<按钮> 使用按钮, 强化按钮, 丢弃按钮, 分解按钮, 售卖按钮, 锁定按钮;
  句柄<图像> 锁定图标;
  字段表(副本场景ID, 物品图标, 品质色块, 图标框, 物品名称, 物品品级, 物品类型, 价值文本, 品阶图标框精灵, 装备特有区, 物品特有区,
      品阶星金组, 品阶星红组, 主属性一行, 主属性二行, 主属性一名称, 主属性一值, 主属性二名称, 主属性二值, 词条行, 词条名称, 词条值,
      装备评分文本, 物品耐久, 持有数文本, 物品简介, 使用按钮, 强化按钮, 丢弃按钮, 分解按钮, 售卖按钮, 锁定按钮, 锁定图标)
  操作表(使用, 强化, 分解, 丢弃, 售卖, 切换锁定)
  // 没有写明的在 初始化 时按路径找
  可缺(物品图标, 品质色块, 图标框, 物品名称, 物品品级, 物品类型, 价值文本, 装备特有区, 物品特有区, 品阶星金组, 品阶星红组, 主属性一行,
     主属性二行, 主属性一名称, 主属性一值, 主属性二名称, 主属性二值, 词条行, 词条名称, 词条值, 装备评分文本, 物品耐久, 持有数文本, 物品简介,
     使用按钮, 强化按钮, 丢弃按钮, 分解按钮, 售卖按钮, 锁定按钮, 锁定图标)

  物 物品;

protected:
  // The latest tooltip to be enabled becomes 当前, replacing the former one.
  void 启用时() override { 当前 = this; }
  void 每帧() override;

private:
  void 找齐各部分();
  void 填写通用();
  void 填写品质();
  void 填写装备();
  void 填写物品();
  void 刷新按钮();
  void 刷新锁定表现();

  // 动作（物品简介框逻辑_动作.cpp）
  void 关闭();
  void 使用学习晶石();
  void 使用成功(bool 耗尽时提示);

  bool _来自装备栏 = false;
};
