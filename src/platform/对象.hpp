/*
 * Gives destroyable objects an identity, and a handle that checks it before giving out the
 * pointer. The handle copies slot and generation from its target, and 取 compares them with the
 * shared table, so a stale handle is noticed without touching the dead object's memory.
 */
#pragma once
#include <compare>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <type_traits>
#include <utility>

// 会被销毁的东西（节点、组件）的共同身份。记住它们一律用句柄：销毁之后句柄读作空，
// 绝不会把新来的对象错认成旧的。
class 对象 {
public:
  对象();
  virtual ~对象();
  对象(const 对象&) = delete;
  对象& operator=(const 对象&) = delete;

  // 进程内从不重复。
  int 编号() const { return 编号_; }
  // 销毁事件跑完之后即为真；内存留到帧末才释放。
  bool 已销毁() const;

protected:
  void 作废身份();  // 从此刻起所有句柄读作空

private:
  template <class> friend class 句柄;
  // The range check must come first: 代表 is null until the first object exists.
  static bool 有效(uint32_t 槽, uint32_t 代) { return 槽 < 槽数 && 代表[槽] == 代; }
  static uint32_t* 代表;
  static uint32_t 槽数;

  friend class 生命周期;
  uint32_t 槽_;
  uint32_t 代_;
  int 编号_;
  bool 牵挂_ = false;  // 有补间、协程或延时调用系在身上
};

// 对节点、组件、人物、战斗单位的长期引用。对象销毁后读作空。
// 两个句柄相等是指"记的是同一个对象"，销毁之后仍然成立，所以可以作映射的键。
template <class T> class 句柄 {
public:
  句柄() = default;
  句柄(std::nullptr_t) {}
  句柄(T* 目标) : 指针(目标) {
    if (!目标) return;
    槽 = 目标->槽_;
    代 = 目标->代_;
  }
  // Converts through 取, so a handle whose target is already dead arrives empty: 曾设置 becomes false
  // and the old record is lost.
  template <class U>
    requires(!std::is_same_v<T, U> && std::is_convertible_v<U*, T*>)
  句柄(const 句柄<U>& 其他) : 句柄(static_cast<T*>(其他.取())) {}

  T* 取() const { return 指针 && 对象::有效(槽, 代) ? 指针 : nullptr; }
  T* operator->() const { return 取(); }
  T& operator*() const { return *取(); }
  operator T*() const { return 取(); }
  explicit operator bool() const { return 取() != nullptr; }

  // 曾经指向过什么（不论还在不在）。
  bool 曾设置() const { return 指针 != nullptr; }
  // With a 64-bit size_t, slot 3 of generation 2 gives 0x200000003, so the ordering below goes by
  // generation first, then by slot.
  size_t 散列() const { return (size_t(代) << 32) ^ 槽; }

  friend bool operator==(const 句柄& 甲, const 句柄& 乙) { return 甲.指针 == 乙.指针 && 甲.槽 == 乙.槽 && 甲.代 == 乙.代; }
  // Against null a dead handle counts as equal, yet it differs from a default handle, because two
  // handles compare their records.
  friend bool operator==(const 句柄& 甲, std::nullptr_t) { return 甲.取() == nullptr; }
  template <class U>
    requires std::is_convertible_v<U*, const T*>
  friend bool operator==(const 句柄& 甲, U* 乙) {
    return 甲.取() == 乙;
  }
  friend std::strong_ordering operator<=>(const 句柄& 甲, const 句柄& 乙) { return 甲.散列() <=> 乙.散列(); }

private:
  T* 指针 = nullptr;
  uint32_t 槽 = UINT32_MAX;
  uint32_t 代 = 0;
};

// 协程与任务的参数要活过第一次等待：按值传递；const 引用只许指着节点、组件自己。
template <class T>
concept 活得过等待 = !std::is_const_v<T> || std::is_empty_v<T> || std::is_base_of_v<对象, T>;

template <class T> struct std::hash<句柄<T>> {
  size_t operator()(const 句柄<T>& 值) const { return std::hash<size_t>{}(值.散列()); }
};
