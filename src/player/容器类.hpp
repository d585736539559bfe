/*
 * Shows an item list as a grid and handles placing, dragging, sorting and revealing. The list and
 * the position stored in each item are the source; the cell array and the icons are derived from
 * them. Placement checks read the cells, so code that changes an item's position directly must
 * have the cells refilled before asking again.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/列表.hpp"
#include "../platform/组件.hpp"
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

class 物品实例;
class 模板;
class 格子;
class 物品逻辑;
struct 精灵;

// 从 0 数起，左上角是 (0, 0)。用名字写清行与列：背包按（列，行）给，格子按（行，列）给。
struct 格位 {
  // −1 marks a position not yet assigned.
  int 行 = -1, 列 = -1;
  bool operator==(const 格位&) const = default;
};
struct 占地 {
  int 宽 = 1, 高 = 1;  // 列数、行数
  占地 转() const { return {高, 宽}; }
  bool operator==(const 占地&) const = default;
};

// 从某一格起的一片。
struct 格区 {
  格位 处;
  占地 地;
  // Far edges are compared as exclusive ends. An item 2 wide and 1 high at (1, 1) lies inside an
  // area 3 wide and 2 high at (0, 0), since 1 + 1 ≤ 2 and 1 + 2 ≤ 3.
  bool 包含(const 格区& 内) const {
    return 内.处.行 >= 处.行 && 内.处.列 >= 处.列 && 内.处.行 + 内.地.高 <= 处.行 + 地.高 && 内.处.列 + 内.地.宽 <= 处.列 + 地.宽;
  }
  // 逐行逐格地问；有一格答 假 就停下，也答 假。
  template <class 问法> bool 都(const 问法& 问) const {
    for (int 行 = 处.行; 行 < 处.行 + 地.高; ++行)
      for (int 列 = 处.列; 列 < 处.列 + 地.宽; ++列)
        if (!问(格位{行, 列})) return false;
    return true;
  }
};

struct 网格单元格 {
  // An item larger than one cell is repeated in each cell it covers, so a walk over the cells
  // meets it several times.
  std::shared_ptr<物品实例> 所含物品;
  句柄<::格子> 格子;  // 末行可能不满：没有格子的位置永远放不了东西
  bool 是否被占用() const { return 所含物品 != nullptr; }
};

// 每一片物品格的背后：背包、仓库页、宝箱、商人、赌博、炼金、烹饪、献祭。
// 它不拥有物品：容器内物品 就是背包或宝箱自己的那张表，放入取出当场改它。哪些格子占着，由表与各件的位置得出。
class 容器类 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;

  // ---- 打开与重画 ----
  void 打开容器();   // 每次显示时：重建格子并画出物品
  void 刷新容器();   // 只重画物品；正在揭示的那件重新来过
  void 初始化();     // 只重建格子
  void 清除所有();
  void 显示物品图标();
  // Forgets the item without revealing it; the next frame chooses again and starts the timer from
  // zero.
  void 结束揭示() { 揭示中 = nullptr; }
  void 设大小(int 格数, int 每行);         // 小于 1 的不变；格子居中排开
  void 认表(const 列表<物品>& 表);         // 换上别人的这张表，打开，从头揭示
  void 放手();                             // 不再认着那张表，否则下次显示时又摆一遍

  // ---- 放与取 ----
  bool 检查是否可放置(格位 处, const 物品& 物) const;
  bool 检查是否可旋转放置(格位 处, const 物品& 物) const;
  void 放置物品(格位 处, const 物品& 物);  // 占格、记位置、进表
  void 重放物品(格位 处, const 物品& 物);  // 占格、记位置
  void 还原物品(const 物品& 物);           // 按记着的位置占格
  bool 删除物品(物品 物);                  // 让出它占着的全部格子、去图标、出表；答表里原来有没有它
  void 留在表里(const 物品& 物);           // 不占格子；下次重画时再找地方
  bool 尝试放置物品(const 物品& 物);       // 先到先得，当前朝向优先，其次旋转
  bool 能否放入物品(const 物品& 物) const;
  void 放入物品(const 物品& 物);           // 放不下进仓库；仓库也满则留在表里
  void 转移物品(物品 物, 容器类* 目标);
  bool 容器类型检查(const 物品& 物) const;
  bool 是否允许物品类型(int 物品类型) const;

  // ---- 拖放 ----
  // 整个盖住的东西会被顶掉，只盖住一部分的不行。
  bool 检查是否可拖拽放置(格位 处, const 物品& 拖的, int 当前容器类型, bool 是否旋转) const;
  std::vector<物品> 盖住的物品(const 格区& 片, const 物品& 除外) const;  // 别处已经拿走、还没重画的不算
  // 推演把一批物品依次放回，什么也不改：移走的已经让出格子，预先占住的一片不能用。放不下时给出那一件。
  bool 能否依次放回(const std::vector<物品>& 待放, const 物品& 移走的, const std::optional<格区>& 预先占住, 物品& 放不下的) const;

  void 整理容器();  // 全部摆好，或者一件不动；告诉玩家结果

  // ---- 位置 ----
  向量2 计算物品位置(格位 处) const;
  bool 尝试获取格子左上角坐标(格位 处, 向量2& 出) const;
  节点& 背景() const;  // 格子与图标的父节点
  static float 取搜索速度倍率();

  // ---- 设定 ----
  int 容器格子宽 = 0, 容器格子高 = 0, 容器格子数量 = 0, 每行最多格数 = 0;
  const 精灵* 未揭示 = nullptr;
  int 容器类型 = 0;              // 只收这一类；0 都收
  std::vector<int> 限制类型;     // 不空时代替 容器类型；含 0 即都收
  bool 只允许取出 = false;
  bool 不参与四袋 = false;
  int 单格大小 = 140;
  句柄<节点> 背景层;             // 自带排布；空 = 本节点
  const 模板 *格子预制体 = nullptr, *物品图像预制体 = nullptr, *手 = nullptr;
  字段表(容器格子宽, 容器格子高, 容器格子数量, 每行最多格数, 未揭示, 容器类型, 限制类型, 只允许取出, 不参与四袋, 单格大小, 背景层, 格子预制体, 物品图像预制体, 手)
  操作表(整理容器, 刷新容器)

  // ---- 内容 ----
  列表<物品> 容器内物品;  // 指向别处的表；次序就是图标与揭示的次序
  const 网格单元格* 取格(格位 处) const;  // 能放东西的格子；没有时为空
  bool 有格子() const { return !网格单元格数组.empty(); }

protected:
  void 启用时() override { 打开容器(); }
  void 停用时() override;
  void 每帧() override;
  void 帧末() override;

private:
  // 容器类_放置.cpp
  size_t 位于(格位 处) const { return size_t(处.行 * 容器格子宽 + 处.列); }
  格区 全部格子() const { return {{0, 0}, {容器格子宽, 容器格子高}}; }
  bool 放得下(const 格区& 片, const 物品& 物) const;
  // The body sits in a source file, so this template can only be used from there.
  template <class 判断> std::optional<格区> 先到先得(占地 地, const 判断& 空着) const;
  std::optional<格区> 找位(const 物品& 物) const;
  std::vector<物品> 认得的() const;
  bool 物品位置有效(const 物品& 物) const;
  void 摆好物品();
  void 整理物品(const 物品& 物);

  // 容器类_整理.cpp
  struct 摆放记录 {
    物品 物;
    格位 处;
    bool 旋转;
  };
  std::string 试着整理();              // 答没成的理由；空 = 摆好了
  std::string 整理前空间校验() const;  // 答不行的理由；空 = 可以
  bool 检查是否有连续空间(占地 地) const;
  std::vector<物品> 排序物品(bool 大的在先) const;
  bool 尝试摆放物品(const 物品& 物);
  void 恢复整理前状态(const std::vector<摆放记录>& 备份);

  // 容器类_图标.cpp
  void 画一件(const 物品& 物);
  void 遮住盖着的格子();
  // Plain values with default equality, so two layouts can be compared in one step.
  struct 布局快照 {
    向量2 背景尺寸, 首格, 尾格;
    bool operator==(const 布局快照&) const = default;
  };
  布局快照 记录网格快照() const;
  void 同步物品图标位置();

  // 容器类_揭示.cpp
  物品逻辑* 自动揭示();
  void 完成揭示(物品逻辑& 图标);
  void 播放揭示完成音效(const 物品& 物) const;

  // Indexed through 位于, so its order must stay row by row.
  std::vector<网格单元格> 网格单元格数组;  // 逐行
  std::vector<句柄<物品逻辑>> 物品图标组;
  // Weak pointers do not keep items alive, and ordering by owner keeps the keys stable after an
  // item is gone.
  std::set<std::weak_ptr<物品实例>, std::owner_less<>> 已入场动画;  // 每件只在第一次画出时蹦一下
  布局快照 快照;
  std::vector<物品> 画过各件;
  // Remembers the item rather than its icon, so the choice holds even when icons are made anew.
  物品 揭示中;  // 空 = 没有在揭示
  // Read once when an item's turn begins; a bonus gained halfway counts from the next item on.
  float 揭示速度倍率 = 1;
  float 计时器 = 0;
  句柄<节点> 标记;
};
