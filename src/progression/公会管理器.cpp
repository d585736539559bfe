/*
 * Answers which dungeons exist, which are open and which floors belong to each. Lookups start from
 * the fixed 副本表; floor limits come from a dungeon's loaded definition, or are computed from its
 * number when none is found. Absolute floors run on through all dungeons, and 按绝对层反查副本 maps one
 * back by testing each range.
 */
#include "公会管理器.hpp"
#include "../data/副本数据类.hpp"
#include "../dungeon/副本生成器.hpp"
#include "../platform/场景查找.hpp"
#include "../platform/数值.hpp"
#include "../platform/模板.hpp"
#include "../platform/资源.hpp"
#include "../player/玩家数据.hpp"

const std::vector<公会副本条目>& 公会管理器::副本表() {
  // Built once and never changed, so pointers to its entries stay valid.
  static const std::vector<公会副本条目> 表{
      {"地下洞窟", 1, 1}, {"密语森林", 2, 1}, {"亡灵埋骨地", 3, 2}, {"菇之森", 4, 2},
      {"虫巢", 5, 3},     {"树液海洋", 6, 3}, {"雪原冻土", 7, 4},   {"熔岩焦土", 8, 4},
      {"沼泽湿地", 9, 5}, {"魔兽平原", 10, 5}, {"魔导迷宫", 11, 6}, {"浮空岛", 12, 6},
  };
  return 表;
}

const 公会副本条目* 公会管理器::取副本(std::string_view 副本名) {
  for (auto& 副本 : 副本表())
    if (副本.副本名 == 副本名) return &副本;
  return nullptr;
}

static int 最深通关() {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 ? 玩家->已通关副本编号 : 0;
}

std::vector<const 公会副本条目*> 公会管理器::已解锁副本列表() {
  std::vector<const 公会副本条目*> 出;
  // The first dungeon needs no progress; clearing number 3 opens up to number 4.
  for (auto& 副本 : 副本表())
    if (副本.副本编号 == 1 || 最深通关() >= 副本.副本编号 - 1) 出.push_back(&副本);
  return 出;
}

bool 公会管理器::副本已通关(std::string_view 副本名) {
  auto* 副本 = 取副本(副本名);
  return 副本 && 最深通关() >= 副本->副本编号;
}

// ---- 定义 ----

// 模板里的与场景里的是同一份内容；先看模板，因为走遍场景要慢得多。
template <class 判断> static 副本数据类* 找定义(判断 合用) {
  auto* 面板 = 资源::取模板("预制体/副本面板");
  if (面板 && 面板->根())
    for (auto* 数据 : 面板->根()->向下全部<副本数据类>())
      if (合用(*数据)) return 数据;
  for (auto* 数据 : 场景::找全部<副本数据类>(true))
    if (!副本生成器::是承载物配置(数据) && 合用(*数据)) return 数据;
  return nullptr;
}

副本数据类* 公会管理器::加载副本数据(std::string_view 副本名) {
  return 副本名.empty() ? nullptr : 找定义([&](auto& 数据) { return 数据.副本名称 == 副本名; });
}

副本数据类* 公会管理器::加载副本数据(int 副本编号) {
  return 副本编号 <= 0 ? nullptr : 找定义([&](auto& 数据) { return 数据.副本编号 == 副本编号; });
}

// ---- 层 ----

int 公会管理器::副本起始层(const 公会副本条目* 副本) {
  if (!副本) return 1;
  auto* 数据 = 加载副本数据(副本->副本名);
  return 数据 ? 数据->起始层() : 副本数据类::推算起始层(副本->副本编号);
}

int 公会管理器::副本总层数(const 公会副本条目* 副本) {
  if (!副本) return 1;
  auto* 数据 = 加载副本数据(副本->副本名);
  int 起 = 数据 ? 数据->起始层() : 副本数据类::推算起始层(副本->副本编号);
  int 止 = 数据 ? 数据->结束层() : 副本数据类::推算结束层(副本->副本编号);
  // Both ends count: floors 6 to 10 are 5 floors.
  return std::max(止 - 起 + 1, 1);
}

const 公会副本条目* 公会管理器::按绝对层反查副本(int 绝对层) {
  if (绝对层 <= 0) return nullptr;
  for (auto& 副本 : 副本表()) {
    int 第几层 = 绝对层 - 副本起始层(&副本);
    if (第几层 >= 0 && 第几层 < 副本总层数(&副本)) return &副本;
  }
  return nullptr;
}

void 公会管理器::取层段范围(int 总层数, 公会任务层段 层段, int& 低, int& 高) {
  struct 切法 {
    int 总, 浅止, 深起;
  };
  static constexpr 切法 定好的[]{{5, 2, 5}, {7, 2, 6}, {9, 3, 7}, {10, 3, 8}};
  int 总 = std::max(总层数, 1);
  // Thirds, rounded up for the shallow part: 6 floors split into 1–2, 3–4 and 5–6. Totals in the
  // table override this, so 7 gives 1–2, 3–5 and 6–7.
  int 浅止 = (总 + 2) / 3;
  int 深起 = std::max(浅止 + 1, 总 - 浅止 + 1);
  for (auto& 切 : 定好的)
    if (切.总 == 总) 浅止 = 切.浅止, 深起 = 切.深起;

  低 = 1, 高 = 总;
  if (层段 == 公会任务层段::浅层) 高 = 浅止;
  // With 2 floors nothing lies between shallow and deep, so the middle becomes floor 2 instead of
  // an empty range.
  if (层段 == 公会任务层段::中层) 低 = std::min(浅止 + 1, 总), 高 = std::max(低, 深起 - 1);
  if (层段 == 公会任务层段::深层) 低 = 深起;
}
