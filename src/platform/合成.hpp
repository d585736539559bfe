#pragma once
#include <cstdint>
#include <vector>

struct 音频片段;

// 把配方变成波形。纯计算，可以在别的线程里跑。
namespace 合成 {
constexpr int 采样率 = 44100;
// 左右相间的 16 位采样。响度已经拉齐，不会削顶。
std::vector<int16_t> 渲染(const 音频片段& 片段);
}  // namespace 合成
