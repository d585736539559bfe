/*
 * Defines the scene tree's node, which holds its children and components in order and computes its
 * rectangle on demand. Nodes come from the static creators and end through 销毁, since constructor
 * and destructor are private. Setters store values, while size and world transform are cached
 * behind dirty flags. The component templates at the end search by dynamic_cast, over one node, up
 * the parents, or down through 遍历取.
 */
#pragma once
#include "几何.hpp"
#include "对象.hpp"
#include "组件.hpp"
#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// 场景树上的一个节点：名字、显示开关、有序的子节点、组件，以及它的矩形。
//
// 长度是画布单位，y 向上。矩形由锚点、轴心、锚点位置、相对锚点跨度的尺寸、缩放、旋转决定；
// 其余一律当场算出，隐藏的节点、刚造出的节点也立刻正确。
class 节点 final : public 对象 {
public:
  // 父为空时挂在当前场景的根下。新节点是最后一个孩子。
  static 节点* 创建(std::string 名, 节点* 父 = nullptr);
  // 所指的父已经没了（或从未设置）：什么也不造，记一条警告，答空。
  static 节点* 创建(std::string 名, const 句柄<节点>& 父);
  // 不在任何场景里：它与子孙不跑事件，直到 设父 进场景。模板的原型一直如此。
  static 节点* 创建游离(std::string 名);

  // ---- 身份与显示 ----
  const std::string& 名() const { return 名_; }
  void 设名(std::string 新名) { 名_ = std::move(新名); }
  std::string 标签;             // "背包格子"、"物品简介框"……由点选判断读取
  int 渲染层() const { return 层_; }
  void 设渲染层(int 层, bool 含子孙 = true);
  bool 自身显示() const { return 显示_; }          // 自己的开关
  // Can be false while 自身显示 is true: under a hidden ancestor, or in a tree that is in no scene.
  bool 激活中() const { return 激活_; }            // 连同全部祖先
  void 显示(bool 开 = true);                       // 已是该状态时什么也不发生
  void 隐藏() { 显示(false); }

  // ---- 树 ----
  节点* 父() const { return 父_; }
  const std::vector<节点*>& 子节点() const { return 子_; }  // 会在调用中变化：要调用出去时先复制
  int 子数() const { return int(子_.size()); }
  // An index outside the range, negative ones included, gives null.
  节点* 子(int 位) const { return 位 >= 0 && 位 < 子数() ? 子_[size_t(位)] : nullptr; }
  // Null means the current scene's root. The call does nothing if this node is being destroyed,
  // the new parent is already destroyed, or the new parent lies within this subtree.
  void 设父(节点* 新父, bool 保持世界位置 = false);  // 成为最后一个孩子；"保持"连同大小与角度
  // Also 0 for a node without a parent, so 0 alone does not prove it is a first child.
  int 序号() const;
  void 设序号(int 位);
  void 置顶() { 设序号(1 << 30); }                   // 画在最上、最先点中
  // Does nothing unless both share the same parent.
  void 置于其下(const 节点& 兄弟);                   // 紧挨在兄弟之下
  // Stops below the persistent root as well; in a detached tree it gives that tree's own top.
  节点* 最上祖先();                                  // 场景根之下的那一个
  // Null gives false.
  bool 属于(const 节点* 祖先) const;                 // 是它或在它之下
  bool 在常驻区() const;                             // 换场景时留下

  // ---- 查找（都含隐藏的节点）----
  节点* 按路径(std::string_view 路径) const;         // "甲/乙"：逐层同名的第一个
  节点* 按名(std::string_view 名);                   // 深度优先，自己最先
  std::vector<节点*> 名字开头(std::string_view 前缀) const;  // 直接的孩子
  template <class T> T* 按名取(std::string_view 名);  // 跳过同名而没有该组件的节点

  // ---- 组件 ----
  // 初始化在创建时之前跑。
  template <class T> T* 添加(std::function<void(T&)> 初始化 = {});
  template <class T> T* 取() const;                  // T 可以是接口
  template <class T> T* 取或添加();
  template <class T> std::vector<T*> 全部() const;
  template <class T> T* 向上取() const;              // 自己、父、祖父……
  template <class T> T* 向下取(bool 只要激活 = false) const;  // 自己、再按层级次序的子孙
  template <class T> std::vector<T*> 向下全部(bool 只要激活 = false) const;
  const std::vector<组件*>& 各组件() const { return 组件_; }
  // Takes over ownership. On a node already destroyed, the new component is destroyed at once, yet
  // its pointer is still returned.
  组件* 挂上(std::unique_ptr<组件> 新, const 组件类型* 型, const std::function<void(组件&)>& 初始化 = {});

  // ---- 结束 ----
  // 对外立刻消失；停用、销毁事件跑完后句柄读作空；内存留到帧末，故可以在自己的点击里销毁自己。
  void 销毁();
  void 延时销毁(float 秒);  // 游戏时间

  // ---- 复制 ----
  // 抄字段表里的值，子树内部的引用改指副本。名字带后缀"(副本)"。隐藏的原件得到隐藏的副本。
  节点* 复制(节点* 新父 = nullptr) const;
  节点* 复制游离() const;  // 不加后缀，不在任何场景里：不跑事件，直到 设父 进场景

  // ---- 矩形：所存的值 ----
  向量2 锚点小() const { return 锚小_; }
  向量2 锚点大() const { return 锚大_; }
  向量2 轴心() const { return 轴心_; }
  向量2 位置() const { return 位置_; }       // 轴心相对锚点的位置
  向量2 缩放() const { return 缩放_; }
  float 旋转() const { return 旋转_; }       // 度，逆时针
  void 设锚点(向量2 小, 向量2 大);
  void 设锚点(向量2 点) { 设锚点(点, 点); }
  void 设轴心(向量2 值);
  void 设位置(向量2 值);
  void 设尺寸差(向量2 值);  // 相对锚点跨度；锚点重合时就是尺寸
  void 设缩放(向量2 值);
  void 设缩放(float 值) { 设缩放({值, 值}); }
  void 设旋转(float 度);
  void 铺满(float 左 = 0, float 下 = 0, float 右 = 0, float 上 = 0);  // 锚点 0..1，四边内缩

  // ---- 矩形：算出的值 ----
  向量2 尺寸() const;
  float 宽() const { return 尺寸().x; }
  float 高() const { return 尺寸().y; }
  void 设宽(float 宽);   // 锚点怎样都得到这个宽
  void 设高(float 高);
  void 设尺寸(向量2 值);
  向量2 左下偏移() const;           // 矩形左下角相对左下锚点
  向量2 右上偏移() const;
  void 设左下偏移(向量2 值);        // 另一边不动
  void 设右上偏移(向量2 值);
  矩形 本地矩形() const;            // 原点在轴心
  const 变换& 世界变换() const;     // 本地 → 世界。覆盖画布上世界坐标就是屏幕像素
  向量2 世界缩放() const;
  向量2 世界位置() const { return 到世界({0, 0}); }
  void 设世界位置(向量2 值);
  向量2 到世界(向量2 本地点) const { return 世界变换().点(本地点); }
  向量2 到本地(向量2 世界点) const;
  std::array<向量2, 4> 世界四角() const;  // 左下、左上、右上、右下
  矩形 世界包围() const;
  bool 含屏幕点(向量2 屏幕点) const;      // 自己的画布负责换算
  bool 屏幕到本地(向量2 屏幕点, 向量2& 出) const;  // 所在画布没有相机可用时答 假

  // 布局读取；由布局组件写入时不触发回写。
  bool 忽略布局 = false;

  // 画面与布局据此只重做变化的部分。
  void 标记变化();            // 外观变了
  void 标记布局();            // 孩子变了，最近的布局组在帧末重排

private:
  friend class 生命周期;
  friend class 场景;
  friend class 组件;
  friend class 布局记录;
  explicit 节点(std::string 名) : 名_(std::move(名)) {}
  // Private, so outside code cannot delete a node or place one on the stack; ending goes through
  // 销毁.
  ~节点() override = default;
  节点* 抄树(std::vector<std::pair<const 组件*, 组件*>>& 各对) const;
  void 入父(节点& 新父);
  void 出父();
  void 作废变换();
  void 作废尺寸();
  void 摆成(const 变换& 世界);
  向量2 锚点处() const;  // 轴心所对的锚点，在父的本地坐标里
  bool 遍历取(const std::function<bool(组件&)>& 看, bool 只要激活) const;

  std::string 名_;
  // Still set after 出父, so a parent pointer here does not prove that the parent lists this node in
  // 子_.
  节点* 父_ = nullptr;
  std::vector<节点*> 子_;
  std::vector<组件*> 组件_;
  int 层_ = 0;
  bool 显示_ = true;
  bool 激活_ = false;    // 自己与全部祖先都显示，且在场景里
  bool 销毁中_ = false;
  bool 待布局_ = false;
  bool 待通知_ = false;  // 尺寸变了，还没告诉组件

  向量2 锚小_{0.5f, 0.5f}, 锚大_{0.5f, 0.5f}, 轴心_{0.5f, 0.5f};
  // Together with the coinciding default anchors, the 100 by 100 difference is also a new node's
  // size.
  向量2 位置_, 尺寸差_{100, 100}, 缩放_{1, 1};
  float 旋转_ = 0;
  // 算出的值只在脏时重算；自己脏则子孙必然也脏。
  mutable 变换 世界_;
  // Mutable because reading a size or transform through a const node may have to refresh the
  // cache.
  mutable 向量2 尺寸_;
  // Both flags start true, so the first read computes instead of returning the empty defaults.
  mutable bool 世界脏_ = true;
  mutable bool 尺寸脏_ = true;
};

// ---- 模板函数 ----
template <class T> T* 节点::添加(std::function<void(T&)> 初始化) {
  // Looked up once per T and then kept, a null result included. A call made before T is registered
  // would therefore leave later additions without a type for the whole run.
  static const 组件类型* 型 = 组件登记::按类(typeid(T));
  auto 新 = std::make_unique<T>();
  // Taken before the unique_ptr is moved away; it also gives 初始化 the concrete type without a cast.
  T* 指 = 新.get();
  if (初始化)
    挂上(std::move(新), 型, [&](组件&) { 初始化(*指); });
  else
    挂上(std::move(新), 型);
  return 指;
}
// The earliest attached match wins, and derived classes of T count as matches.
template <class T> T* 节点::取() const {
  for (auto* 件 : 组件_)
    if (auto* 合 = dynamic_cast<T*>(件)) return 合;
  return nullptr;
}
// A component derived from T satisfies the search, so nothing is added in that case.
template <class T> T* 节点::取或添加() {
  T* 有 = 取<T>();
  return 有 ? 有 : 添加<T>();
}
template <class T> std::vector<T*> 节点::全部() const {
  std::vector<T*> 出;
  for (auto* 件 : 组件_)
    if (auto* 合 = dynamic_cast<T*>(件)) 出.push_back(合);
  return 出;
}
template <class T> T* 节点::向上取() const {
  for (auto* 看 = this; 看; 看 = 看->父_)
    if (T* 有 = 看->取<T>()) return 有;
  return nullptr;
}
// 只要激活 tests nodes, not components: a switched-off component on an active node is still found. If
// this node itself is inactive, the answer is null.
template <class T> T* 节点::向下取(bool 只要激活) const {
  T* 出 = nullptr;
  遍历取([&](组件& 件) { return (出 = dynamic_cast<T*>(&件)) != nullptr; }, 只要激活);
  return 出;
}
// Answering false keeps the walk going to the end. Matches are gathered first, so the caller can
// change the tree's lists while looping over the result.
template <class T> std::vector<T*> 节点::向下全部(bool 只要激活) const {
  std::vector<T*> 出;
  遍历取(
      [&](组件& 件) {
        if (auto* 合 = dynamic_cast<T*>(&件)) 出.push_back(合);
        return false;
      },
      只要激活);
  return 出;
}
template <class T> T* 节点::按名取(std::string_view 名) {
  T* 出 = nullptr;
  // The name is tested on each component's own node, so a node of that name lacking a T does not
  // end the search, and hidden nodes take part.
  遍历取(
      [&](组件& 件) { return 件.本节点()->名() == 名 && (出 = dynamic_cast<T*>(&件)) != nullptr; }, false);
  return 出;
}
