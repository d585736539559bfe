/*
 * Settles a run on its way home: shops and quests are refreshed, the chosen dungeon and companions
 * cleared, rewards counted, the game saved if autosave is on, and the scene switched to town. The
 * gains are joined into one message that waits for the town, or goes to the log when there is no
 * UI管理器.
 */
#include "副本探险控制.hpp"
#include "../../data/人物数据.hpp"
#include "../../data/副本数据类.hpp"
#include "../../data/物品实例.hpp"
#include "../../frontend/存档管理器.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/日志.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../progression/公会管理器.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/场景过渡.hpp"
#include "../副本环境管理器.hpp"
#include "../副本生成器.hpp"

// 一路的收获，到城镇里一句话说完。
static void 回城自动存档(玩家数据& 玩家, int 公会结算积分, int 贤者石碎片) {
  std::vector<std::string> 各句;
  if (int 配方 = 玩家.扫描并解锁已有装备配方(); 配方 > 0) 各句.push_back(文本::格式("解锁锻造配方 {0} 个", 配方));
  if (公会结算积分 > 0) 各句.push_back(文本::格式("公会委托结算 +{0} 积分", 静态工具::格式化大数(公会结算积分)));
  if (贤者石碎片 > 0) 各句.push_back("贤者之石碎片 +" + 静态工具::格式化大数(贤者石碎片));
  if (!存档管理器::自动保存已关闭()) {
    if (存档管理器::自动保存(false))
      各句.push_back("已自动存档");
    else if (存档管理器::最近错误.empty())  // 磁盘的原因，到了城镇自会说
      各句.push_back("自动存档失败：当前没有可用存档槽位");
  }
  if (auto 未存 = 玩家.未存说明(); !未存.empty()) 各句.push_back(未存);
  if (各句.empty()) return;
  auto 总结 = 文本::连接(各句, "；");
  if (UI管理器::Instance()) return UI管理器::设置待显示消息(总结);
  日志::信息("[副本] " + 总结);
}

void 副本探险控制::返回城镇() {
  // Taking the permit and clearing it are one step, so a second call cannot settle twice.
  if (!std::exchange(在回城路上, false)) return;
  副本环境管理器::刷新全部环境();
  玩家->商店需要刷新 = true;
  副本生成器::设当前副本配置(nullptr);
  副本生成器::清除出战队友();
  玩家->返回城镇恢复满状态();
  int 碎片 = 玩家->结算贤者之石碎片(), 积分 = 公会管理器::回城结算(玩家);
  公会管理器::全部刷新(玩家, true);
  // Needs both results from above for its message.
  回城自动存档(*玩家, 积分, 碎片);
  换队({});
  玩家->全员恢复满状态();
  去城镇();
}

// 刚进来时黑幕还没拉开：只有换场景要等它。
void 副本探险控制::去城镇() {
  // Tries again every 0.1 seconds until the running transition is over.
  if (场景过渡::过渡中()) return 延时调用("去城镇", 0.1f, [this] { 去城镇(); });
  场景过渡::切换到("城镇");
}
