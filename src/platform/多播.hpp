/*
 * Lets listeners leave or join while a notification is being sent, and restores a value at scope
 * end. Publishing walks a copy of the list, while leaving clears a flag in the shared entry, which
 * the copy sees too.
 */
#pragma once
#include <functional>
#include <memory>
#include <utility>
#include <vector>

// 一处通知，多处听。听者随时来去：发布时走的是那一刻的名单，途中退订的不再被叫，新来的等下一次。
template <class... 参> class 多播 {
public:
  int 订阅(std::function<void(参...)> 动作) {
    名单.push_back(std::make_shared<一位>(一位{++末号, std::move(动作)}));
    return 末号;
  }
  void 退订(int 号) {
    std::erase_if(名单, [&](auto& 位) { return 位->号 == 号 ? (位->在 = false, true) : false; });
  }
  void 清空() {
    for (auto& 位 : 名单) 位->在 = false;
    名单.clear();
  }
  bool 有人听() const { return !名单.empty(); }
  void operator()(参... 各参) const {
    if (名单.empty()) return;
    // Shared ownership keeps a listener's function alive even if it unsubscribes itself while
    // running.
    auto 此刻 = 名单;
    for (auto& 位 : 此刻)
      if (位->在) 位->动作(各参...);
  }

private:
  struct 一位 {
    int 号;
    std::function<void(参...)> 动作;
    bool 在 = true;
  };
  std::vector<std::shared_ptr<一位>> 名单;
  int 末号 = 0;
};

// 离开作用域时把一个值放回进入时的样子。
template <class T> class 暂设 {
public:
  暂设(T& 处, T 新值) : 处(处), 旧(std::exchange(处, std::move(新值))) {}
  ~暂设() { 处 = std::move(旧); }
  暂设(const 暂设&) = delete;

private:
  T& 处;
  T 旧;
};
