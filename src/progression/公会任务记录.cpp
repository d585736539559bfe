/*
 * Turns a commission into the text shown to the player and makes copies of it. Titles and details
 * depend on 种类, and dungeon names come from the record or, when blank, from its target floor
 * through 公会管理器. Purchase text also reads the player's current holdings, so it can change between
 * calls.
 */
#include "公会任务记录.hpp"
#include "../platform/数值.hpp"
#include "../player/玩家数据.hpp"
#include "../player/静态工具.hpp"
#include "公会管理器.hpp"

std::shared_ptr<公会任务记录> 公会任务记录::克隆() const {
  // Copies everything first, then clears progress, so new fields are carried over without a change
  // here.
  auto 新 = 克隆后保留进度();
  新->当前进度 = 0;
  新->已完成 = 新->已结算 = false;
  return 新;
}

std::string 公会任务记录::委托副本名() const {
  if (!目标副本名.empty()) return 目标副本名;
  auto* 副本 = 公会管理器::按绝对层反查副本(目标层);
  return 副本 ? 副本->副本名 : "";
}

std::string 公会任务记录::层文本() const {
  if (目标层 <= 0) return "";
  auto* 副本 = 公会管理器::取副本(委托副本名());
  // Floors are numbered across all dungeons: target 8 in one that starts at 6 is its third floor.
  int 第几层 = 副本 ? 目标层 - 公会管理器::副本起始层(副本) + 1 : 0;
  return 第几层 >= 1 ? 文本::格式("{0}·第 {1} 层", 副本->副本名, 第几层) : 文本::格式("第 {0} 层", 目标层);
}

std::string 公会任务记录::标题() const {
  switch (种类) {
    case 公会任务种类::清理: return 目标层 > 0 ? "清理 " + 层文本() : 文本::格式("清理层数 {0} 次", 目标数量);
    case 公会任务种类::救援: return 目标层 > 0 ? "救援 " + 层文本() : "救援委托";
    case 公会任务种类::狩猎普通:
    case 公会任务种类::狩猎精英: return 文本::格式("狩猎 {0} {1} 只", 目标怪名, 目标数量);
    case 公会任务种类::收购: return "收购委托";
  }
  return 模板名;
}

std::string 公会任务记录::详情() const {
  std::string 头 = "【" + 难度着色(难度) + "】";
  // Purchases return before the dungeon name is added.
  if (种类 == 公会任务种类::收购) return 头 + "   交付：" + 收购需求文案();
  头 += "目标副本：" + 委托副本名();
  std::string 进度 = 文本::格式("  {0}/{1}", 当前进度, 目标数量);
  switch (种类) {
    case 公会任务种类::清理: return 头 + (目标层 > 0 ? "   清除本层全部敌人" : "   清除任一层全部敌人") + 进度;
    case 公会任务种类::救援: return 头 + "   到达任务节点接应受困者  " + (已完成 ? "已完成" : "未完成");
    case 公会任务种类::狩猎普通:
    case 公会任务种类::狩猎精英: return 头 + "   击杀 " + 目标怪名 + 进度;
    default: return 头;
  }
}

std::string 公会任务记录::难度着色(公会任务难度 难度) {
  static constexpr std::array<std::string_view, 4> 各色{"#77EE77", "#66CCFF", "#FFBB44", "#FF4444"};
  if (size_t(难度) >= 各色.size()) return 枚举名(难度);
  return 文本::格式("<color={0}>{1}</color>", 各色[size_t(难度)], 枚举名(难度));
}

std::string 公会任务记录::收购需求文案() const {
  std::vector<std::string> 各项;
  for (size_t i = 0; i < 需求品阶.size(); ++i) {
    // The other lists may be shorter than 需求品阶; a missing count reads as 0 and a missing name as
    // unnamed.
    int 件数 = i < 需求数量.size() ? 需求数量[i] : 0, 拥有 = 公会管理器::统计持有数量(玩家数据::Instance(), this, int(i));
    std::string 名 = i < 需求杂物名.size() ? 需求杂物名[i] : "";
    auto 写作 = 名.empty() ? 品阶名(需求品阶[i]) + "杂物" : 静态工具::获取带品质颜色名称(名, 需求品阶[i]);
    各项.push_back(文本::格式("{0} 个{1}（拥有 {2}）", 件数, 写作, 拥有));
  }
  return 各项.empty() ? "无" : 文本::连接(各项, " + ");
}

std::string 公会任务记录::品阶名(int 品阶) {
  static constexpr std::array<std::string_view, 5> 各名{"绿", "蓝", "紫", "金", "红"};
  return 品阶 >= 1 && 品阶 <= 5 ? std::string(各名[size_t(品阶 - 1)]) : 文本::数(品阶) + "阶";
}
