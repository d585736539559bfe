#pragma once
#include <cstdint>
#include <string_view>

class 节点;
struct 向量2;

// 引擎各子系统接进一帧的地方。游戏代码用不到它。
// 登记都在 .cpp 的静态初始化里做，谁没有链接进来就少谁那一步。
namespace 引擎 {

// 帧事件在 输入 之后，帧末事件在 补间 之后；释放死者、换场景在 绘制 之后。
enum class 阶段 { 输入, 延时调用, 协程, 任务, 补间, 布局, 绘制 };
bool 登记阶段(阶段 时候, void (*动作)());

// 在 catch (...) 里调用：记下错误，只结束出错的那一件事。
void 报告异常(std::string_view 何处);
template <class 动作型> void 试着(std::string_view 何处, 动作型&& 动作) {
  try {
    动作();
  } catch (...) {
    报告异常(何处);
  }
}

// ---- 画面 ----
// 看得见的东西有任何变化都会增加 画面；组件的启用停用、节点的次序与渲染层变化还会增加 层级。
// 与上次记下的数比较，相同就什么也不必重做。
struct 版本 {
  uint64_t 画面 = 1;
  uint64_t 层级 = 1;
  void 层级变化() { ++画面, ++层级; }
};
extern 版本 现版本;

// ---- 画布 ----
// 屏幕点 → 该节点所在画布的世界坐标；没有相机可用时答 假。未登记时世界坐标就是屏幕像素。
using 屏幕换算 = bool (*)(const 节点& 物, 向量2 屏幕点, 向量2& 世界点);
bool 登记屏幕换算(屏幕换算 换算);

}  // namespace 引擎

// 由 推进 拨动。
namespace 时钟 {
void 走一帧(float 缩放秒, float 真实秒);
}
