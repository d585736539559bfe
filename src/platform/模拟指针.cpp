/*
 * Simulates touches for scripted input by feeding 输入 and stepping the engine. 按着处 remembers where
 * a finger is down, which decides whether 移到 is a touch or a mouse move and where 抬起 lets go.
 */
#include "引擎.hpp"
#include "指针.hpp"
#include "节点.hpp"
#include "输入.hpp"
#include <map>

namespace {
constexpr float 一帧 = 1.0f / 60;
std::map<int, 向量2> 按着处;

[[maybe_unused]] const bool 已登记复位 = 引擎::登记复位([] { 按着处.clear(); });
}  // namespace

void 模拟指针::按下(向量2 屏幕点, int 指头) {
  按着处[指头] = 屏幕点;
  输入::触摸按下(指头, 屏幕点);
}
void 模拟指针::移到(向量2 屏幕点, int 指头) {
  if (!按着处.contains(指头)) return 输入::鼠标移到(屏幕点);
  按着处[指头] = 屏幕点;
  输入::触摸移到(指头, 屏幕点);
}
void 模拟指针::抬起(int 指头) {
  auto 处 = 按着处.find(指头);
  if (处 == 按着处.end()) return;
  输入::触摸抬起(指头, 处->second);
  按着处.erase(处);
}
void 模拟指针::滚(向量2 屏幕点, float 量) { 输入::滚轮(屏幕点, 量); }
void 模拟指针::打字(const char* 文) { 输入::文字(文); }

void 模拟指针::点(向量2 屏幕点) { 长按(屏幕点, 一帧); }

// 点在物上、物里面或露出物的底上，都算点中了物。正中也许是几格相接的缝，所以稍偏一点。
bool 模拟指针::点得中(节点& 物, 向量2& 处) {
  auto 框 = 物.本地矩形();
  for (向量2 比 : {向量2{0.51f, 0.51f}, {0.25f, 0.5f}, {0.75f, 0.5f}, {0.5f, 0.25f}, {0.5f, 0.75f}}) {
    处 = 物.到世界(向量2{框.x, 框.y} + 框.尺寸() * 比);
    auto 各中 = 指针::命中(处);
    if (!各中.empty() && (各中.front()->属于(&物) || 物.属于(各中.front()))) return true;
  }
  return false;
}

bool 模拟指针::点(节点* 物) {
  向量2 处;
  if (!物 || !点得中(*物, 处)) return false;
  点(处);
  return true;
}

void 模拟指针::拖(向量2 从, 向量2 到, int 帧数) {
  按下(从);
  引擎::推进(一帧);
  // With 帧数 = 4 the finger passes 1/4, 1/2, 3/4 and the full way.
  for (int i = 1; i <= 帧数; ++i) {
    移到(从 + (到 - 从) * (float(i) / float(帧数)));
    引擎::推进(一帧);
  }
  抬起();
  引擎::推进(一帧);
}

void 模拟指针::长按(向量2 屏幕点, float 秒) {
  按下(屏幕点);
  // A 秒 of one frame, as 点 passes, advances one frame while held; the frame after release lets the
  // engine handle it.
  for (float 过 = 0; 过 < 秒; 过 += 一帧) 引擎::推进(一帧);
  抬起();
  引擎::推进(一帧);
}
