/*
 * Holds a table behind two levels of reference counting: copies of a handle share one body, and
 * the body points at the current contents, which running cursors also hold. A write while a cursor
 * holds those contents moves the body to fresh ones; the cursor goes on reading the old ones, and
 * the last holder frees them.
 */
#pragma once
#include <algorithm>
#include <concepts>
#include <cstddef>
#include <initializer_list>
#include <utility>
#include <vector>

// 有身份的表：复制它得到的是同一张表（背包、仓库页、队伍、战斗双方都靠这一点）。
// 要一份独立的内容用 副本()。
//
// 遍历看到的是遍历开始时的内容：途中增删只影响表，不影响正在进行的遍历。
// 因此元素应当是指针、句柄或小值；遍历途中表一旦增删，经引用写入的小值不再落在表里。
// 只在主线程使用。
template <class T> class 列表 {
  struct 内容 {
    std::vector<T> 元素;
    int 引用 = 1;
  };
  struct 本体 {
    内容* 现在 = new 内容;
    int 引用 = 1;
  };

  static void 放下(内容* 旧) {
    if (--旧->引用 == 0) delete 旧;
  }

public:
  using value_type = T;
  using 引用型 = typename std::vector<T>::reference;
  using 只读引用型 = typename std::vector<T>::const_reference;

  列表() : 体(new 本体) {}
  列表(std::initializer_list<T> 初值) : 列表() { 体->现在->元素.assign(初值); }
  列表(std::vector<T> 初值) : 列表() { 体->现在->元素 = std::move(初值); }
  列表(const 列表& 其他) : 体(其他.体) { ++体->引用; }
  列表& operator=(const 列表& 其他) {
    // Raising the other count first matters when both handles share one body: releasing first
    // could free the body about to be adopted.
    ++其他.体->引用;
    松开();
    体 = 其他.体;
    return *this;
  }
  ~列表() { 松开(); }

  int 数量() const { return int(体->现在->元素.size()); }
  bool 空() const { return 体->现在->元素.empty(); }
  size_t size() const { return 体->现在->元素.size(); }
  bool empty() const { return 空(); }
  引用型 operator[](int 位) { return 体->现在->元素[size_t(位)]; }
  只读引用型 operator[](int 位) const { return std::as_const(体->现在->元素)[size_t(位)]; }
  引用型 末尾() { return 体->现在->元素.back(); }

  bool 同一张(const 列表& 其他) const { return 体 == 其他.体; }
  列表 副本() const { return 列表(体->现在->元素); }
  const std::vector<T>& 全部() const { return 体->现在->元素; }

  int 位于(const T& 值) const {
    auto& 全 = 体->现在->元素;
    auto 处 = std::find(全.begin(), 全.end(), 值);
    return 处 == 全.end() ? -1 : int(处 - 全.begin());
  }
  bool 含有(const T& 值) const { return 位于(值) >= 0; }

  void 添加(T 值) { 可写().push_back(std::move(值)); }
  // The first call detaches from running cursors if needed; the count is then 1, so the second
  // call returns the same vector and the position belongs to it.
  void 插入(int 位, T 值) { 可写().insert(可写().begin() + 位, std::move(值)); }
  bool 移除(const T& 值) {
    int 位 = 位于(值);
    if (位 < 0) return false;
    移除于(位);
    return true;
  }
  void 移除于(int 位) { 可写().erase(可写().begin() + 位); }
  template <class 判断> int 移除所有(判断 条件) { return int(std::erase_if(可写(), 条件)); }
  void 清空() {
    if (!空()) 换成({});
  }
  // 参数可以就是本表的内容。
  void 换成(std::vector<T> 新内容) { 可写(false) = std::move(新内容); }
  // The constraint keeps a braced list out of this overload, so 换成({}) resolves to the vector one.
  template <std::same_as<列表> 表> void 换成(const 表& 其他) { 换成(std::vector<T>(其他.全部())); }
  void 追加(const 列表& 其他) {
    // 其他 may be this very table, and a vector cannot insert a range of its own elements, hence the
    // copy.
    std::vector<T> 全 = 其他.全部();
    可写().insert(可写().end(), 全.begin(), 全.end());
  }
  template <class 次序> void 稳定排序(次序 在前) { std::stable_sort(可写().begin(), 可写().end(), 在前); }

  struct 终点 {};
  class 游标 {
  public:
    explicit 游标(内容* 看) : 页(看) { ++页->引用; }
    游标(const 游标& 其他) : 页(其他.页), 位(其他.位) { ++页->引用; }
    游标& operator=(const 游标&) = delete;
    ~游标() { 放下(页); }
    引用型 operator*() const { return 页->元素[位]; }
    游标& operator++() { return ++位, *this; }
    bool operator!=(终点) const { return 位 < 页->元素.size(); }

  private:
    内容* 页;
    size_t 位 = 0;
  };
  游标 begin() const { return 游标(体->现在); }
  终点 end() const { return {}; }

private:
  // 有遍历正看着旧内容时另起一份，让它安稳看完。
  std::vector<T>& 可写(bool 保留 = true) {
    内容* 现在 = 体->现在;
    if (现在->引用 == 1) return 现在->元素;
    auto* 新 = new 内容;
    // 换成 overwrites everything anyway, so it passes false and skips this copy.
    if (保留) 新->元素 = 现在->元素;
    体->现在 = 新;
    放下(现在);
    return 新->元素;
  }
  void 松开() {
    if (--体->引用 > 0) return;
    放下(体->现在);
    delete 体;
  }

  本体* 体;
};
