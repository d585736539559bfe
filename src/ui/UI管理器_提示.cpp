/*
 * Queues messages, shows them one at a time, and places item popups beside the pointer. 提示 passes
 * through 消息提示, which respects the player's switch, while 警示 goes straight to 排队. A message box
 * gets 播放下一条消息 as its callback, so the queue drains itself. During capture, messages are stored
 * instead of shown.
 */
#include "UI管理器.hpp"
#include "../data/物品实例.hpp"
#include "../panels/character/物品简介框逻辑.hpp"
#include "../platform/布局.hpp"
#include "../platform/引擎.hpp"
#include "../platform/指针.hpp"
#include "../platform/日志.hpp"
#include "../platform/模板.hpp"
#include "../platform/画布.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/成就管理器.hpp"
#include "提醒框逻辑.hpp"
#include <optional>

// No value means capture is off; an empty vector means it is on with nothing recorded.
static std::optional<std::vector<std::string>> 捕获的提示;
static const bool 已登记复位 = 引擎::登记复位([] { 捕获的提示.reset(); });

// ---- 提示 ----

void UI管理器::提示(const std::string& 消息) {
  if (auto* 管理器 = Instance())
    管理器->消息提示(消息);
  else if (捕获的提示)
    捕获的提示->push_back(消息);
}

void UI管理器::警示(const std::string& 消息) {
  if (auto* 管理器 = Instance())
    管理器->排队(消息);
  else if (捕获的提示)
    捕获的提示->push_back(消息);
}

void UI管理器::消息提示(std::string message) {
  if (auto* 玩家 = 玩家数据::Instance()) {
    // Comes before the switch check, so achievements are reconciled even with messages turned off.
    成就管理器::对账全部();
    if (玩家->消息提示关闭) return;
  }
  排队(message);
}

void UI管理器::排队(const std::string& 消息) {
  if (捕获的提示) return 捕获的提示->push_back(消息);
  if (!消息框 || !消息层) return 日志::警告("[UI管理器] 消息框/消息层缺失，消息未显示：" + 消息);
  消息队列.push_back(消息);
  if (当前提醒) 当前提醒->后面还有 = int(消息队列.size());
  if (!消息显示中 && !在幕后) 播放下一条消息();
}

void UI管理器::播放下一条消息() {
  bool 接着前一条 = std::exchange(消息显示中, false);
  // Repeats only past boxes that lack 提醒框逻辑; once one is shown, the rest wait for its callback.
  while (!消息队列.empty() && !消息显示中) {
    auto 消息 = std::move(消息队列.front());
    消息队列.pop_front();
    节点* 框 = 消息框->实例化(消息层);
    if (auto* 提醒 = 框 ? 框->取<提醒框逻辑>() : nullptr) {
      消息显示中 = true;
      正说的 = 消息;
      当前提醒 = 提醒;
      提醒->后面还有 = int(消息队列.size());
      提醒->初始化(消息, [this] { 播放下一条消息(); }, 接着前一条);
    } else {
      日志::警告("[UI管理器] 消息框预制体缺少 提醒框逻辑，本条消息跳过");
      if (框) 框->销毁();
    }
  }
}

void UI管理器::捕获提示() { 捕获的提示.emplace(); }

std::vector<std::string> UI管理器::取出提示() {
  // Swaps out the contents but keeps the optional set, so capture goes on.
  return 捕获的提示 ? std::exchange(*捕获的提示, {}) : std::vector<std::string>{};
}

// ---- 物品简介 ----

void UI管理器::物品简介框显示(const std::shared_ptr<物品实例>& wp, 向量2 screenPos, bool 是否来自装备栏) {
  节点* 简介 = 简介框 ? 简介框->实例化(本节点()) : nullptr;
  if (!简介) return;
  if (消息层) 简介->置于其下(*消息层);
  if (auto* 逻辑 = 简介->取<物品简介框逻辑>()) 逻辑->初始化(wp, 是否来自装备栏);
  // 初始化 may have destroyed the popup, leaving nothing to lay out.
  if (简介->已销毁()) return;
  // Must come before placement, which needs the final size.
  布局组::重排子树(*简介);  // 高矮随内容
  画布::放在指旁(*简介, screenPos);
}
void UI管理器::物品简介框显示(const std::shared_ptr<物品实例>& wp, bool 是否来自装备栏) {
  物品简介框显示(wp, 指针::位置(), 是否来自装备栏);
}
