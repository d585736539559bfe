/*
 * Declares the calls that start timed changes, the handle that tunes or stops one, and the builder
 * that strings them together. Starting a change registers it at once; settings chained onto the
 * returned handle still apply in time because it first moves on a later frame. A handle may
 * outlive its change: it then reports it as not running and ignores settings.
 */
#pragma once
#include "几何.hpp"
#include "对象.hpp"
#include <functional>
#include <memory>

class 节点;
class 画布组;
class 图形;

enum class 缓动 { 线性, 二次入, 二次出, 三次出, 正弦入出, 回弹出 };
enum class 往复 { 重来, 来回 };

struct 补间状态;

// 一段进行中的变化。终止：停在当前值，"完成"不再发生，"终止时"会发生（绑定的对象死亡时也是）。
// 无论如何都要发生的事，两边都写。默认二次出、不受时间缩放。
// 隐藏的节点上照走；随所绑的对象结束。创建的那一帧不走，下一帧开始。
class 补间句柄 {
public:
  补间句柄() = default;
  bool 进行中() const;
  void 终止();
  void 立即完成();          // 走到终点并触发完成；无尽的循环没有终点，就此终止
  void 跳到(float 秒);      // 从开始走算起，不触发回调

  补间句柄& 曲线(缓动 种类, float 过冲 = 1.70158f);
  补间句柄& 延迟(float 秒);
  补间句柄& 循环(int 次数, 往复 方式 = 往复::重来);  // -1 = 无尽；时长按单程计
  补间句柄& 用游戏时间();
  补间句柄& 慢拍();  // 很慢的大片变化：只在 到拍() 的那些帧动，其余的帧不必重画
  补间句柄& 完成时(std::function<void()> 动作);
  补间句柄& 终止时(std::function<void()> 动作);

private:
  friend class 补间调度;
  friend class 补间序列;
  explicit 补间句柄(std::shared_ptr<补间状态> 值) : 状态(std::move(值)) {}
  // Weak, so keeping a handle does not keep the tween alive.
  std::weak_ptr<补间状态> 状态;
};

namespace 补间 {
// 起点是开始走时的当前值。
补间句柄 位置(节点* 物, 向量2 到, float 秒);
补间句柄 位置X(节点* 物, float 到, float 秒);
补间句柄 位置Y(节点* 物, float 到, float 秒);
补间句柄 缩放(节点* 物, 向量2 到, float 秒);
补间句柄 缩放(节点* 物, float 到, float 秒);
补间句柄 旋转(节点* 物, float 到度, float 秒);  // 可以超过 360°
补间句柄 透明(画布组* 组, float 到, float 秒);
补间句柄 透明(图形* 画, float 到, float 秒);    // 图像、文本：只动 alpha
补间句柄 颜色(图形* 画, 色彩 到, float 秒);
补间句柄 颜色留透明(图形* 画, 色彩 到, float 秒);
补间句柄 填充(图形* 图像, float 到, float 秒);
// 任何值：设值收到的是从到之间的当前值。主人死亡时结束；没有主人写空。
补间句柄 数(对象* 主人, float 从, float 到, float 秒, std::function<void(float)> 设值);
// 从原处弹出去、来回摆几下，结束时恰好回到原处。振动是每秒摆几次，弹性 0 时不会摆过头。
补间句柄 弹缩放(节点* 物, float 幅, float 秒, int 振动 = 10, float 弹性 = 1);
补间句柄 抖位置(节点* 物, float 秒, float 强度, int 振动 = 10, float 随机度 = 90, bool 渐弱 = true);

// 按对象和种类终止：矩形、画布组、图形各是各的对象；同一标签的缩放与颜色分别停。
enum class 种类 { 位置, 缩放, 旋转, 透明, 颜色, 填充, 数, 全部 };
// Also fires the termination callbacks; changes already completed are left alone.
void 终止(对象* 物, 种类 类 = 种类::全部);
bool 进行中(对象* 物, 种类 类 = 种类::全部);
bool 到拍();  // 一秒约二十五帧答真，全部慢拍的东西因此一起动
}  // namespace 补间

// 一串补间。随主人结束。造好后自动开始，只走一遍：要循环的写在各段上。
class 补间序列 {
public:
  explicit 补间序列(对象* 主人);
  补间序列& 接(const 补间句柄& 段);              // 接在末尾
  补间序列& 并(const 补间句柄& 段);              // 与上一段同时开始
  补间序列& 插(float 时刻, const 补间句柄& 段);
  补间序列& 等(float 秒);
  // Runs at the current end and takes no time.
  补间序列& 调(std::function<void()> 动作);
  // Lets a sequence be passed as a segment of another sequence.
  operator 补间句柄() const { return 柄; }
  补间句柄& 句() { return 柄; }                   // 设延迟、完成时、终止时、用游戏时间

private:
  补间句柄 柄;
};
