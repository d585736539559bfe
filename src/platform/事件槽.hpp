/*
 * Provides the event type that controls expose to both templates and code. Firing runs template
 * bindings first, then code listeners. 抄 carries over the template bindings with their targets
 * redirected and leaves code listeners behind, while ordinary copying is disabled.
 */
#pragma once
#include "多播.hpp"
#include "组件.hpp"
#include <memory>
#include <string>
#include <vector>

// 模板里写下的一条绑定：某个组件的一个公开操作，也许带着常量。
struct 绑定操作 {
  struct 说明 {
    const 组件类型* 型;
    std::string 操作;
    数据值 常量;  // 空 = 用事件自己带来的值
  };
  句柄<组件> 目标;
  // Shared and constant, so copying a binding list for each firing does not duplicate the
  // operation text.
  std::shared_ptr<const 说明> 做;

  void 执行(const 数据值& 事件值) const;
  // "节点路径:组件.操作(常量);…"；不写路径时从本节点向上找该组件。
  static bool 读(const 数据值& 值, std::vector<绑定操作>& 出, 字段::来处& 处);
  static std::vector<绑定操作> 改指副本(const std::vector<绑定操作>& 源);
};

// 控件的一个事件，听者分两份：模板里绑定的，和运行中由代码加上的。写进字段表即可在模板里绑定：
//   事件槽<> 点击;  事件槽<bool> 变化;  字段表(点击, 变化)
// 发出时走的是那一刻的名单：听者可以增删听者，也可以销毁事件的主人。途中被去掉的代码听者不再被叫。
template <class... 参> class 事件槽 {
  static_assert(sizeof...(参) <= 1, "事件至多带一个值");

public:
  事件槽() = default;
  事件槽(const 事件槽&) = delete;
  事件槽& operator=(const 事件槽&) = delete;

  int 加听(std::function<void(参...)> 动作) { return 听者.订阅(std::move(动作)); }
  void 去听(int 号) { 听者.退订(号); }
  void 去除全部() { 听者.清空(); }  // 不动模板里绑定的
  int 只听(std::function<void(参...)> 动作) {  // 去除全部，留这一个
    去除全部();
    return 加听(std::move(动作));
  }
  // 连模板里绑定的也去掉，只留这一个。
  int 接管(std::function<void(参...)> 动作) {
    绑定.clear();
    return 只听(std::move(动作));
  }
  bool 有模板绑定() const { return !绑定.empty(); }
  bool 有人听() const { return 有模板绑定() || 听者.有人听(); }

  void operator()(参... 值) const {
    if (!有人听()) return;
    // From here on just these local copies are used, because a listener may destroy the slot
    // itself.
    auto 此刻绑定 = 绑定;
    auto 此刻听者 = 听者;
    if (!此刻绑定.empty()) {
      // An event without a parameter expands the next line to nothing, so bindings receive a null
      // value.
      数据值 事件值;
      ((事件值 = 字段::写(值)), ...);
      for (auto& 一条 : 此刻绑定) 一条.执行(事件值);
    }
    此刻听者(值...);
  }

  friend bool 读(const 数据值& 值, 事件槽& 出, 字段::来处& 处) { return 绑定操作::读(值, 出.绑定, 处); }
  friend void 抄(const 事件槽& 源, 事件槽& 目标) { 目标.绑定 = 绑定操作::改指副本(源.绑定); }

private:
  std::vector<绑定操作> 绑定;
  多播<参...> 听者;
};
