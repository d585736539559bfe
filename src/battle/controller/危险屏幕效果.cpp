#include "危险屏幕效果.hpp"

登记组件(危险屏幕效果)

// 未写：红屏
void 危险屏幕效果::开战(bool) {}
void 危险屏幕效果::复位() {}
bool 危险屏幕效果::警报播放中() const { return false; }
