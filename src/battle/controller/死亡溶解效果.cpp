/*
 * Hides its own node as soon as playback is asked for, so no time remains to wait.
 */
#include "死亡溶解效果.hpp"
#include "../../platform/节点.hpp"

登记组件(死亡溶解效果)

// 未写：溶解。现在倒下的立刻消失。
void 死亡溶解效果::应用击杀类型(std::string_view) {}
void 死亡溶解效果::开始播放(图像*) { 本节点()->隐藏(); }
bool 死亡溶解效果::正在播放() const { return false; }
float 死亡溶解效果::剩余时间() const { return 0; }
void 死亡溶解效果::复位() {}
