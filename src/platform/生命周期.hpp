#pragma once
#include "组件.hpp"
#include <string_view>
#include <vector>

class 节点;

// 节点与组件的生死：哪个事件何时跑，全在这里。
class 生命周期 {
public:
  static void 亮起(节点& 根);  // 有效激活开始
  static void 熄灭(节点& 根);  // 有效激活结束
  // 让组件的状态与节点、自身开关一致；必要时跑 创建时、启用时 或 停用时。
  static void 对齐(组件& 件);
  static void 销毁(节点& 根);
  static void 销毁(组件& 件);
  static void 延时销毁(节点& 物, float 秒);

  static void 帧事件();  // 先是全部新组件的 开始时，再是 每帧
  static void 帧末事件();
  static void 释放死者();

  // 补间、协程、延时调用系在对象身上时标记一下：该对象离世、该节点停用才有通知，没有标记的不付代价。
  // 登记都在 .cpp 的静态初始化里做。
  static void 牵挂(对象& 谁) { 谁.牵挂_ = true; }
  static bool 登记离世(void (*动作)(对象& 谁));  // 事件都已跑完，句柄已读作空；只作身份比较
  static bool 登记停用(void (*动作)(节点& 谁));  // 不再有效激活，停用事件已跑完

  // 出错时记下，只结束这一个事件。
  static void 跑(组件& 件, void (组件::*事件)(), std::string_view 名);

private:
  static void 入帧名单(组件& 件);
  static std::vector<组件*> 判死(节点& 根);
  static void 离世(const std::vector<对象*>& 各死者);
  static void 清理名单();
};
