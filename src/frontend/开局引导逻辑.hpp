/*
 * A component whose start hook launches the coroutine for the town's opening.
 */
#pragma once
#include "../platform/协程.hpp"
#include "../platform/组件.hpp"

// 城镇的开头：空存档先创建主角、挑伙伴，其余的接着城镇引导。
class 开局引导逻辑 : public 组件 {
private:
  void 开始时() override;
  协程 开局();
};
