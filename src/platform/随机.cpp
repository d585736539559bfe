/*
 * Draws numbers from one shared engine, or from queues of preset results while these hold
 * something. Engine, counter and queues are common to all callers, so an added or dropped draw
 * shifts the later ones.
 */
#include "随机.hpp"
#include "引擎.hpp"
#include <cmath>
#include <deque>
#include <random>
#include <stdexcept>
#include <string>

namespace 随机 {

static std::mt19937_64 源{std::random_device{}()};
static uint64_t 次数 = 0;
static std::deque<int> 排定整数;
static std::deque<float> 排定小数, 排定零到一;

static const bool 已登记 = 引擎::登记复位([] {
  播种(std::random_device{}());
  排定整数.clear();
  排定小数.clear();
  排定零到一.clear();
});

template <class T> static T 取出(std::deque<T>& 队, T 低, T 高) {
  T 值 = 队.front();
  // Removed before the range check, so a rejected value is not met again.
  队.pop_front();
  if (值 < 低 || 值 > 高)
    throw std::logic_error("预定的 " + std::to_string(值) + " 不在 " + std::to_string(低) + " 到 " + std::to_string(高) + " 之内");
  return 值;
}

int 整数(int 起, int 止) {
  // An empty range costs neither a count nor a preset.
  if (止 <= 起) return 起;
  ++次数;
  if (!排定整数.empty()) return 取出(排定整数, 起, 止 - 1);
  return std::uniform_int_distribution<int>(起, 止 - 1)(源);
}

// 24 位恰好是 float 的精度，两端都取得到。
static float 一段() { return float(源() >> 40) / float((1 << 24) - 1); }

float 小数(float 低, float 高) {
  ++次数;
  if (!排定小数.empty()) return 取出(排定小数, 低, 高);
  return std::lerp(低, 高, 一段());
}

float 零到一() {
  ++次数;
  return 排定零到一.empty() ? 一段() : 取出(排定零到一, 0.0f, 1.0f);
}

void 播种(uint64_t 种子) {
  源.seed(种子);
  // Presets stay queued through a reseed.
  次数 = 0;
}
uint64_t 已抽次数() { return 次数; }

void 预定整数(std::initializer_list<int> 各值) { 排定整数.insert(排定整数.end(), 各值); }
void 预定小数(std::initializer_list<float> 各值) { 排定小数.insert(排定小数.end(), 各值); }
void 预定零到一(std::initializer_list<float> 各值) { 排定零到一.insert(排定零到一.end(), 各值); }
int 剩余预定() { return int(排定整数.size() + 排定小数.size() + 排定零到一.size()); }

}  // namespace 随机
