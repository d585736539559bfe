/*
 * Keeps subscriber lists by event name and calls them synchronously. Events without an argument
 * and events with one live in two separate tables. A stored list is never edited: subscribing and
 * unsubscribing copy it, change the copy and swap the pointer, so a publish under way keeps
 * walking the list it took at its start.
 */
#include "事件系统.hpp"
#include "../platform/引擎.hpp"
#include "../platform/日志.hpp"
#include <algorithm>
#include <array>
#include <typeinfo>
#include <unordered_map>

namespace {
struct 一位 {
  int 号;
  bool 有主;
  句柄<对象> 主人;
  std::function<void(const void*)> 动作;
};
using 名单 = std::vector<一位>;

struct 一项 {
  std::type_index 类型;
  std::shared_ptr<const 名单> 听者;  // 改动时换新的一份，进行中的发布看旧的
};

struct 散列 {
  using is_transparent = void;
  size_t operator()(std::string_view 文) const { return std::hash<std::string_view>{}(文); }
};

using 总表 = std::unordered_map<std::string, 一项, 散列, std::equal_to<>>;
std::array<总表, 2>& 两表() {  // 不带参数的，带参数的
  static std::array<总表, 2> 唯一;
  return 唯一;
}
// The comparison is false for void and true for the rest, so void picks index 0 and int, say,
// index 1.
总表& 表(std::type_index 类型) { return 两表()[类型 != typeid(void)]; }
int 末号 = 0;
// The hook empties the tables but leaves 末号 alone, so subscription numbers keep rising.
const bool 已登记 = 引擎::登记复位([] { 两表() = {}; });
}  // namespace

int 事件系统::订阅事件(std::string_view 名, 对象* 主人, std::function<void()> 回调) {
  return 加入(名, typeid(void), 主人, [动作 = std::move(回调)](const void*) { 动作(); });
}

void 事件系统::触发事件(std::string_view 名) { 发布(名, typeid(void), nullptr); }

int 事件系统::加入(std::string_view 名, std::type_index 类型, 对象* 主人, std::function<void(const void*)> 动作) {
  auto& 各项 = 表(类型);
  auto 处 = 各项.find(名);
  if (处 == 各项.end()) 处 = 各项.emplace(std::string(名), 一项{类型, std::make_shared<名单>()}).first;
  auto& 项 = 处->second;
  // A name whose list has emptied may change its argument type; with subscribers left, a different
  // type throws before anything is altered.
  if (项.类型 != 类型) {
    if (!项.听者->empty()) throw std::bad_cast();
    项.类型 = 类型;
  }
  auto 新 = std::make_shared<名单>(*项.听者);
  新->push_back({++末号, 主人 != nullptr, 主人, std::move(动作)});
  项.听者 = std::move(新);
  return 末号;
}

void 事件系统::取消订阅(std::string_view 名, int 号) {
  // The number does not tell which table it came from, so both are searched.
  for (auto& 各项 : 两表()) {
    auto 处 = 各项.find(名);
    if (处 == 各项.end()) continue;
    auto 新 = std::make_shared<名单>(*处->second.听者);
    std::erase_if(*新, [&](const 一位& 位) { return 位.号 == 号; });
    处->second.听者 = std::move(新);
  }
}

void 事件系统::发布(std::string_view 名, std::type_index 类型, const void* 参数) {
  auto 处 = 表(类型).find(名);
  if (处 == 表(类型).end() || 处->second.类型 != 类型) return;
  // This copy of the pointer keeps the old list alive if a callback swaps in a new one.
  auto 此刻 = 处->second.听者;
  for (auto& 位 : *此刻)
    if (!位.有主 || 位.主人.取()) 位.动作(参数);
}

void 事件系统::清空所有事件() {
  两表() = {};
  日志::信息("已清空所有事件订阅！");
}
