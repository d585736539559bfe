/*
 * Starts the engine from a clean state and returns the controller of a running dungeon. The seed
 * is set before anything starts, so the same number gives the same random sequence.
 */
#pragma once
#include "dungeon/exploration/副本探险控制.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/场景查找.hpp"
#include "platform/随机.hpp"

// 样品的队伍与行囊，走进真正的副本。
inline 副本探险控制* 走进副本(int 种子 = 5) {
  引擎::复位();
  日志::捕获();
  随机::播种(uint64_t(种子));
  引擎::启动("探险");
  引擎::推进(1 / 60.0f);
  场景::立即装入("副本");
  引擎::推进多帧(5);
  return 副本探险控制::当前;
}
