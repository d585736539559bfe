/*
 * Typed front of the event system: the templates erase the argument type to const void* plus a
 * type_index, and the private 加入 and 发布 work on that pair alone.
 */
#pragma once
#include "../platform/对象.hpp"
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

// 全局的通知：按名字发布，按名字听。发布者与听者互不相识。
// 一个名字只带一种参数类型（int 不是 long），不带参数的另算；同步、可嵌套、依订阅次序。
//
// 一次发布叫到的是它开始时的名单：途中退订的仍会被叫到，新来的等下一次；主人已被销毁的跳过。
// 处理中的错误直接传给发布者，其后的听者这一次不再被叫。
class 事件系统 {
public:
  template <class T> using 处理 = std::function<void(const T&)>;

  // 主人可以为空。订阅两次就叫两次。返回退订用的号；名字已带别的参数类型时抛 std::bad_cast。
  static int 订阅事件(std::string_view 事件名称, 对象* 主人, std::function<void()> 回调方法);
  template <class T> static int 订阅事件(std::string_view 事件名称, 对象* 主人, 处理<T> 回调方法) {
    // The cast holds because 发布 calls a list only when its stored type equals the published
    // typeid(T).
    return 加入(事件名称, typeid(T), 主人, [动作 = std::move(回调方法)](const void* 参数) { 动作(*static_cast<const T*>(参数)); });
  }
  static void 取消订阅(std::string_view 事件名称, int 号);

  static void 触发事件(std::string_view 事件名称);
  // Passing the address is enough, since the callbacks run before this call returns.
  template <class T> static void 触发事件(std::string_view 事件名称, const T& 参数) { 发布(事件名称, typeid(T), &参数); }

  static void 清空所有事件();

private:
  static int 加入(std::string_view 名, std::type_index 类型, 对象* 主人, std::function<void(const void*)> 动作);
  static void 发布(std::string_view 名, std::type_index 类型, const void* 参数);
};
