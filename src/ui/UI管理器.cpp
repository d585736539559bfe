#include "UI管理器.hpp"
#include "../platform/场景查找.hpp"
#include "../platform/日志.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/成就管理器.hpp"
#include <optional>

句柄<UI管理器> UI管理器::_instance;
std::string UI管理器::待显示消息;
bool UI管理器::预实例化中 = false;

static std::optional<std::vector<std::string>> 捕获的提示;

static const bool 已登记复位 = 引擎::登记复位([] {
  UI管理器::待显示消息.clear();
  UI管理器::预实例化中 = false;
  捕获的提示.reset();
});

UI管理器* UI管理器::Instance() {
  if (_instance.曾设置() && !_instance) _instance = 场景::找<UI管理器>();
  return _instance;
}

void UI管理器::创建时() {
  if (_instance && _instance != this) return 本节点()->销毁();
  _instance = this;
}

void UI管理器::开始时() { 当前场景ID_ = 场景::当前序号(); }

void UI管理器::销毁时() {}

// ---- 提示 ----

void UI管理器::提示(const std::string& 消息) {
  if (auto* 管理器 = Instance())
    管理器->消息提示(消息);
  else if (捕获的提示)
    捕获的提示->push_back(消息);
}

void UI管理器::消息提示(const std::string& message) {
  if (auto* 玩家 = 玩家数据::Instance()) {
    成就管理器::对账全部();
    if (玩家->消息提示关闭) return;
  }
  if (捕获的提示) return 捕获的提示->push_back(message);
  if (!消息框 || !消息层) return 日志::警告("[UI管理器] 消息框/消息层缺失，消息未显示：" + message);
  消息队列.push_back(message);
  if (!消息显示中) 播放下一条消息();
}

void UI管理器::捕获提示() { 捕获的提示.emplace(); }

std::vector<std::string> UI管理器::取出提示() {
  return 捕获的提示 ? std::exchange(*捕获的提示, {}) : std::vector<std::string>{};
}
