/*
 * Renders a sound recipe into interleaved 16-bit stereo. The recipe's own layers and then its
 * scored parts are mixed into left, right and a mono reverb send; echo and reverb work on those
 * buffers, and the last stage filters, levels and converts them. Each note builds its own
 * oscillators and filters and is computed block by block. One seeded generator serves all random
 * draws in call order, so adding or moving a draw changes what follows.
 */
#include "合成.hpp"
#include "数值.hpp"
#include "音频片段.hpp"
#include <algorithm>
#include <array>
#include <cmath>
#include <cstddef>
#include <numbers>

namespace {
constexpr float 圆周率 = std::numbers::pi_v<float>;
constexpr float 率 = 合成::采样率;
constexpr size_t 块长 = 64;  // 包络与滤波每块算一次，块内直线过渡

class 骰子 {
public:
  // The added 1 keeps seed 0 from giving state 0, which the shifts in 正负 could never leave.
  explicit 骰子(uint32_t 种) : 态(种 * 2654435761u + 1) {}
  float 正负() {
    态 ^= 态 << 13, 态 ^= 态 >> 17, 态 ^= 态 << 5;
    return float(int32_t(态)) / 2147483648.0f;
  }

private:
  uint32_t 态;
};

float 绕回(float 相) {  // 到 0..1；std::floor 在没有专门指令的机器上是一次函数调用
  相 -= float(int(相));
  // The cast truncates towards zero, so negatives need this step: -1.25 becomes -0.25, then 0.75.
  return 相 < 0 ? 相 + 1 : 相;
}

float 正弦(float 相) {  // 相在 0..1
  static const auto 表 = [] {
    // The extra entry closes the last cell: phase 0.9999 gives position 2047.8, which blends
    // entries 2047 and 2048.
    std::array<float, 2049> 出;
    for (size_t i = 0; i < 出.size(); ++i) 出[i] = std::sin(2 * 圆周率 * float(i) / 2048);
    return 出;
  }();
  float 位 = 相 * 2048;
  auto 格 = size_t(位);
  return 表[格] + (表[格 + 1] - 表[格]) * (位 - float(格));
}

// 跳变处的圆角，免得折叠出刺耳的高频。
float 圆角(float 相, float 步) {
  // Nonzero only within one step of the wrap: with step 0.01, phase 0.995 gives 0.25 and 0.005
  // gives -0.25. Subtracted from the sawtooth, it pulls both sides of the jump towards 0.
  if (相 < 步) {
    float 比 = 相 / 步;
    return 比 + 比 - 比 * 比 - 1;
  }
  if (相 > 1 - 步) {
    float 比 = (相 - 1) / 步;
    return 比 * 比 + 比 + 比 + 1;
  }
  return 0;
}

// 两极点的状态变量滤波器。
struct 滤波器 {
  float 甲 = 0, 乙 = 0, a1 = 0, a2 = 0, a3 = 0, 阻 = 1;
  void 设(float 截止, float 共振) {
    // The upper clamp keeps the tangent finite, as it grows without bound towards half the sample
    // rate.
    float g = std::tan(圆周率 * std::clamp(截止, 20.0f, 率 * 0.45f) / 率);
    阻 = 1 / 共振;
    a1 = 1 / (1 + g * (g + 阻)), a2 = g * a1, a3 = g * a2;
  }
  float 过(float 入, 滤波 类) {
    float v3 = 入 - 乙, v1 = a1 * 甲 + a2 * v3, v2 = 乙 + a2 * 甲 + a3 * v3;
    甲 = 2 * v1 - 甲, 乙 = 2 * v2 - 乙;
    return 类 == 滤波::低通 ? v2 : 类 == 滤波::带通 ? v1 * 阻 : 入 - 阻 * v1 - v2;
  }
};

// 一把乐器里的一个发声体。
class 发声体 {
public:
  // In the initialisers 随机 is the parameter, so it can be used before the member reference of that
  // name is bound.
  发声体(const 音层& 层, float 起始频率, float 失谐, 骰子& 随机) : 层(层), 倍(失谐), 相((随机.正负() + 1) / 2), 副相(0), 随机(随机) {
    if (层.波 == 波形::拨弦) 拨(起始频率 * 失谐);
    if (层.齐奏 == 1) 相 = 0;  // 起音每次一样
  }

  void 走(float* 出, size_t 数, float 频率, float 调深) {
    // With less than half a cycle per sample, one subtraction is enough to wrap the phase below.
    float 步 = std::min(频率 * 倍 / 率, 0.45f);
    auto 逐点 = [&](auto 样子) {
      for (size_t i = 0; i < 数; ++i) {
        出[i] += 样子(层.调频比 > 0 ? 调频(步, 调深) : 相);
        相 += 步;
        if (相 >= 1) 相 -= 1;
      }
    };
    switch (层.波) {
      case 波形::正弦: return 逐点([](float 此相) { return 正弦(此相); });
      case 波形::三角: return 逐点([](float 此相) { return 4 * std::fabs(此相 - 0.5f) - 1; });
      case 波形::锯齿: return 逐点([=](float 此相) { return 2 * 此相 - 1 - 圆角(此相, 步); });
      case 波形::方波:
        return 逐点([=](float 此相) {
          // The square wave jumps up at 0 and down at 0.5, so the second correction uses the phase
          // shifted by half a cycle and the opposite sign.
          float 半 = 此相 < 0.5f ? 此相 + 0.5f : 此相 - 0.5f;
          return (此相 < 0.5f ? 1.0f : -1.0f) + 圆角(此相, 步) - 圆角(半, 步);
        });
      case 波形::噪声: return 逐点([this](float) { return 随机.正负(); });
      case 波形::拨弦: return 逐点([this](float) { return 弦(); });
    }
  }

private:
  float 调频(float 步, float 调深) {
    副相 = 绕回(副相 + 步 * 层.调频比);
    return 绕回(相 + 调深 * 正弦(副相) / (2 * 圆周率));
  }

  // 一小段噪声在环里转，每转一圈磨去一点棱角，听来就是拨动的弦。截止 决定拨得多亮，衰减 是余音。
  void 拨(float 频率) {
    // The averaging in 磨 delays by half a sample, so that is taken off here. At 440 Hz the period
    // is 100.23, leaving 99.73: the ring holds 99 samples and the all-pass supplies the remaining
    // 0.73.
    float 周期 = 率 / std::clamp(频率, 30.0f, 率 / 4) - 0.5f;
    环.resize(size_t(周期));
    float 余 = 周期 - std::floor(周期);
    全通 = (1 - 余) / (1 + 余);
    // The ring turns 频率 times a second, so after 衰减 seconds these factors multiply to 0.01.
    留 = std::pow(0.01f, 1 / (频率 * 层.衰减));
    滤波器 亮;
    亮.设(层.截止随音 ? 层.截止.取(0, 1) * 频率 : 层.截止.取(0, 1), 0.7f);
    for (float& 点 : 环) 点 = 亮.过(随机.正负(), 滤波::低通);
    for (float 点 : 环) 亮.过(点, 滤波::低通);  // 空转一圈，下一遍才首尾相接
    for (float& 点 : 环) 点 = 亮.过(点, 滤波::低通);
    float 均 = 0, 峰 = 1e-6f;
    for (float 点 : 环) 均 += 点 / float(环.size());
    for (float& 点 : 环) 峰 = std::max(峰, std::fabs(点 -= 均));
    for (float& 点 : 环) 点 /= 峰;
    for (float 点 : 环) 磨(点);  // 当作早已在转：否则第二圈接不上第一圈，每次拨弦都咔地一响
  }
  float 磨(float 点) {
    float 平 = 留 * (点 + 上个) / 2;
    上个 = 点;
    float 新 = 全通 * (平 - 通出) + 通入;  // 小于一个采样的延迟，弦才准
    通入 = 平, 通出 = 新;
    return 新;
  }
  float 弦() {
    float 出 = 环[处];
    环[处] = 磨(出);
    处 = 处 + 1 == 环.size() ? 0 : 处 + 1;
    return 出;
  }

  const 音层& 层;
  float 倍, 相, 副相;
  骰子& 随机;
  std::vector<float> 环;
  size_t 处 = 0;
  float 上个 = 0, 全通 = 0, 留 = 1, 通入 = 0, 通出 = 0;
};

class 乐队 {
public:
  explicit 乐队(const 音频片段& 片段)
      : 片段(片段), 随机(uint32_t(片段.种)), 左(size_t(片段.时长() * 率)), 右(左.size()), 送(左.size()) {}

  std::vector<int16_t> 演奏() {
    // Frequency 1 makes the layer's own 频 curve the pitch in hertz; 0.3 seconds applies where the
    // layer sets no 秒.
    for (auto& 层 : 片段.层) 奏层(层, 1, 0, 0.3f, {1, 0, 1});
    for (auto& 部 : 片段.声部)
      if (部.乐器 && !部.谱.各记号.empty()) 奏声部(部);
    // Echo adds to 送, so it has to run before the reverb reads that buffer.
    加回声();
    加混响();
    return 收尾();
  }

private:
  struct 音色 {
    float 音量, 左右, 混响;
  };

  // ---- 乐谱 ----

  void 奏声部(const 声部& 部) {
    float 拍长 = 60 / 片段.速度;
    // Bars count from 1 and 到 is inclusive: with 4 beats a bar, 从 3 and 到 4 cover beats 8 up to
    // 16.
    float 起拍 = float((部.从 - 1) * 片段.拍);
    float 曲终 = float(片段.小节 * 片段.拍);
    float 止拍 = 部.到 > 0 ? float(部.到 * 片段.拍) : 片段.小节 > 0 ? 曲终 : 起拍 + 部.谱.格数() * 部.格;
    if (片段.小节 > 0) 止拍 = std::min(止拍, 曲终);
    size_t 号 = 0;
    // The margin stops rounding in the accumulated beat from starting one extra note at the end.
    for (float 拍 = 起拍; 拍 < 止拍 - 0.001f; ++号) {
      auto& 记 = 部.谱.各记号[号 % 部.谱.各记号.size()];
      float 长 = 记.格数 * 部.格;
      if (!记.随缘 || 随机.正负() > 0)
        for (auto 音 : 记.各音) {
          float 频率 = 部.乐器->无音高 ? 1 : 音高(音, 部, 拍);
          float 时刻 = std::max(0.0f, 拍 * 拍长 + 部.散 * 随机.正负());
          float 力 = 部.音量 * 部.乐器->音量 * 记.力度 * (1 + 部.散 * 8 * 随机.正负());
          for (auto& 层 : 部.乐器->层) 奏层(层, 频率, 时刻, 长 * 拍长 * 部.连, {力, 部.左右, 部.混响});
        }
      拍 += 长;
    }
  }

  float 音高(简谱::音 音, const 声部& 部, float 拍) const {
    int 半音 = 片段.主音 + 音.升降 + 12 * 部.八度;
    const 简谱::记号* 和弦 = 部.随和弦 ? 此刻和弦(拍) : nullptr;
    if (!和弦) return 频率于(半音 + 级的半音(音.级));
    int 根 = 和弦->各音[0].级;
    半音 += 和弦->各音[0].升降;
    int 度 = (音.级 % 7 + 7) % 7;
    // With a root on step 1 of the first scale, tone 2 normally lands on step 3, 5 semitones up; a
    // 三度 of 4 gives 2 + 4 = 6 instead.
    if (和弦->三度 && (度 == 2 || 度 == 4))  // 指定了大小的和弦，五音也随之纯正
      return 频率于(半音 + 级的半音(根) + (度 == 2 ? 和弦->三度 : 7) + 12 * ((音.级 - 度) / 7));
    return 频率于(半音 + 级的半音(根 + 音.级));
  }
  const 简谱::记号* 此刻和弦(float 拍) const {
    // The small addition puts a beat that rounding left just short of a bar line into the new bar.
    float 小节 = 拍 / float(片段.拍) + 0.001f, 一轮 = 片段.和弦.格数();
    if (一轮 <= 0) return nullptr;
    小节 = std::fmod(小节, 一轮);
    for (auto& 记 : 片段.和弦.各记号) {
      if (小节 < 记.格数) return 记.各音.empty() ? nullptr : &记;
      小节 -= 记.格数;
    }
    return nullptr;
  }
  int 级的半音(int 级) const {
    static constexpr int 音阶[][7] = {{0, 2, 4, 5, 7, 9, 11}, {0, 2, 3, 5, 7, 8, 10}, {0, 2, 3, 5, 7, 8, 11},
                                      {0, 2, 3, 5, 7, 9, 10}, {0, 1, 3, 5, 7, 8, 10}};
    // The offset makes the division round down for negative steps: -1 gives octave -1 and index 6.
    int 八度 = (级 + 700) / 7 - 100;
    return 音阶[int(片段.调式)][级 - 八度 * 7] + 12 * 八度;
  }
  static float 频率于(int 半音) { return 261.6256f * std::exp2(float(半音) / 12); }

  // ---- 发声 ----

  void 奏层(const 音层& 层, float 频率, float 时刻, float 时值, 音色 色) {
    // The first hit keeps its exact time and pitch; only repeats drift in those, while loudness
    // varies on every hit.
    for (int i = 0; i < 层.次; ++i) {
      float 偏 = 层.散 * 随机.正负();
      float 时 = 时刻 + 层.起 + (float(i) + (i > 0 ? 偏 : 0)) * 层.间隔;
      音色 此色 = 色;
      此色.音量 *= 1 - 层.散 * (随机.正负() + 1) / 2;
      奏一次(层, 频率 * (i > 0 ? std::exp2(层.散 * 随机.正负() / 2) : 1), std::max(时, 0.0f), 层.秒 > 0 ? 层.秒 : 时值, 此色);
    }
  }

  static float 包络(const 音层& 层, float 时, float 时值) {
    auto 响着 = [&](float t) {
      if (t < 层.起音) return t / 层.起音;
      // exp(-4.6) is about 0.01, so after 衰减 seconds only 1% of the way down to 保持 remains.
      return 层.保持 + (1 - 层.保持) * std::exp(-4.6f * (t - 层.起音) / std::max(层.衰减, 0.001f));
    };
    if (时 < 时值) return 响着(时);
    float 放 = (时 - 时值) / 层.释放;
    // Release starts from the level reached at 时值, and the factor 1 - 放 brings it to exactly zero
    // at the end.
    return 放 < 1 ? 响着(时值) * std::exp(-4.6f * 放) * (1 - 放) : 0;
  }

  void 奏一次(const 音层& 层, float 频率, float 时刻, float 时值, 音色 色) {
    float 全长 = 时值 + 层.释放;
    bool 立体 = 层.齐奏 > 1 && 层.宽 > 0;
    std::vector<发声体> 各体;
    for (int i = 0; i < 层.齐奏; ++i) {
      float 偏 = 层.齐奏 > 1 ? 2 * float(i) / float(层.齐奏 - 1) - 1 : 0;
      各体.emplace_back(层, 频率 * 层.频.取(0, 全长, true), std::exp2(偏 * 层.失谐 / 1200), 随机);
    }
    // Constant-power panning: the centre gives 1 on both sides, hard left about 1.41 and 0.
    float 角 = (std::clamp(色.左右 + 层.左右, -1.0f, 1.0f) + 1) * 圆周率 / 4;
    去向 往{std::cos(角) * 1.4142f, std::sin(角) * 1.4142f, 色.混响, 立体 ? 层.宽 : 0};
    滤波器 滤[2];
    float 底量 = 色.音量 / std::sqrt(float(层.齐奏));
    auto 量于 = [&](float 时) { return 底量 * 包络(层, 时, 时值) * 层.音量.取(时, 全长); };
    float 量 = 量于(0);
    auto 总数 = size_t(全长 * 率), 起点 = size_t(时刻 * 率);
    // A one-shot is cut at the buffer's end; a looping piece keeps its full length because 混入
    // wraps it to the start.
    if (!片段.循环) 总数 = std::min(总数, 左.size() - std::min(起点, 左.size()));
    for (size_t 走过 = 0; 走过 < 总数; 走过 += 块长) {
      size_t 数 = std::min(块长, 总数 - 走过);
      float 时 = float(走过) / 率;
      float 颤 = 层.颤深 > 0 ? std::exp2(层.颤深 / 12 * 正弦(绕回(层.颤速 * 时)) * std::min(时 * 3, 1.0f)) : 1;
      float 此频 = 频率 * 颤 * 层.频.取(时, 全长, true);
      float 调深 = 层.调频比 > 0 ? 层.调频深.取(时, 全长) : 0;
      float 块[2][块长] = {};
      for (size_t i = 0; i < 各体.size(); ++i) 各体[i].走(块[立体 && i % 2], 数, 此频, 调深);
      if (层.滤波 != 滤波::无 && 层.波 != 波形::拨弦)
        for (int 道 = 0; 道 <= int(立体); ++道) {
          滤[道].设(层.截止.取(时, 全长, true) * (层.截止随音 ? 此频 : 1), 层.共振);
          for (size_t i = 0; i < 数; ++i) 块[道][i] = 滤[道].过(块[道][i], 层.滤波);
        }
      float 新量 = 量于(float(走过 + 数) / 率);
      if (时 > 层.起音 && 层.保持 == 0 && 新量 < 1e-4f) return;  // 余音已经听不见
      混入(块, 数, 起点 + 走过, 量, 新量, 往);
      量 = 新量;
    }
  }

  struct 去向 {
    float 左, 右, 混响, 宽;  // 宽为零时只有一道
  };
  void 混入(const float (&块)[2][块长], size_t 数, size_t 处, float 量, float 新量, const 去向& 往) {
    float 步 = (新量 - 量) / float(数);
    size_t 位 = 处 % 左.size();
    for (size_t i = 0; i < 数; ++i, 量 += 步) {
      float 甲 = 块[0][i] * 量, 乙 = 甲;
      if (往.宽 > 0) {
        // At 宽 1 the two channels come through unchanged; smaller widths blend them towards the
        // same sum.
        float 另 = 块[1][i] * 量, 和 = (甲 + 另) * (1 - 往.宽 / 2), 差 = (甲 - 另) * 往.宽 / 2;
        甲 = 和 + 差, 乙 = 和 - 差;
      }
      左[位] += 甲 * 往.左;
      右[位] += 乙 * 往.右;
      送[位] += (甲 + 乙) / 2 * 往.混响;
      if (++位 < 左.size()) continue;
      if (!片段.循环) return;
      位 = 0;
    }
  }

  // ---- 空间 ----

  // 循环的曲子先空转结尾一段，让余音流进开头。
  template <class 动作> void 走遍(const 动作& 每点) {
    if (片段.循环)
      for (size_t i = 左.size() - std::min(左.size(), size_t(8 * 率)); i < 左.size(); ++i) 每点(i, false);
    for (size_t i = 0; i < 左.size(); ++i) 每点(i, true);
  }

  // 在左右之间来回弹。
  void 加回声() {
    auto& 声 = 片段.回声;
    if (声.量 <= 0) return;
    std::vector<float> 线[2];
    for (auto& 道 : 线) 道.resize(size_t(声.秒 * 率));
    size_t 处 = 0;
    走遍([&](size_t i, bool 写) {
      float 甲 = 线[0][处], 乙 = 线[1][处];
      线[0][处] = (左[i] + 右[i]) / 2 + 乙 * 声.反馈;
      线[1][处] = 甲;
      处 = 处 + 1 == 线[0].size() ? 0 : 处 + 1;
      if (!写) return;
      左[i] += 甲 * 声.量;
      右[i] += 乙 * 声.量;
      送[i] += (甲 + 乙) / 2 * 声.量;
    });
  }

  // 八条互相串通的延迟线；每绕一圈暗一些、弱一些。
  void 加混响() {
    auto& 响 = 片段.混响;
    if (响.量 <= 0) return;
    constexpr size_t 各长[] = {1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797};
    struct 延迟线 {
      std::vector<float> 环;
      size_t 处 = 0;
      float 留 = 0, 上个 = 0;
    } 各线[8];
    for (size_t k = 0; k < 8; ++k) {
      各线[k].环.resize(各长[k]);
      // Longer lines turn less often, so they lose more per turn and all fade to 0.001 in 响.秒
      // seconds: at 1 second, 1433 samples keep about 0.80 and 2797 about 0.65.
      各线[k].留 = std::pow(0.001f, float(各长[k]) / 率 / 响.秒);
    }
    走遍([&](size_t i, bool 写) {
      float 出[8], 和 = 0;
      for (size_t k = 0; k < 8; ++k) {
        auto& 线 = 各线[k];
        线.上个 += (线.环[线.处] - 线.上个) * (1 - 响.暗);
        和 += 出[k] = 线.上个 * 线.留;
      }
      for (size_t k = 0; k < 8; ++k) {
        auto& 线 = 各线[k];
        // Subtracting a quarter of the sum of eight lines mixes them without changing their total
        // energy, so the decay comes from 留 and 暗 alone.
        线.环[线.处] = 出[k] - 和 / 4 + (k % 3 == 1 ? -送[i] : 送[i]);
        线.处 = 线.处 + 1 == 线.环.size() ? 0 : 线.处 + 1;
      }
      if (!写) return;
      左[i] += (出[0] - 出[2] + 出[4] - 出[6]) * 响.量 / 2;
      右[i] += (出[1] - 出[3] + 出[5] - 出[7]) * 响.量 / 2;
    });
  }

  // ---- 收尾 ----

  std::vector<int16_t> 收尾() {
    for (auto* 道 : {&左, &右}) {  // 滤去听不见、只会占满量程的次低频
      滤波器 滤;
      滤.设(30, 0.7f);
      走遍([&](size_t i, bool 写) {
        float 新 = 滤.过((*道)[i], 滤波::高通);
        if (写) (*道)[i] = 新;
      });
    }
    float 倍 = 0.14f * 片段.响度 / std::max(响处(), 1e-4f);
    // For a loop the length is 0, and the ratio below is then at least 1 for every sample, so
    // nothing fades.
    size_t 收尾长 = 片段.循环 ? 0 : std::min(左.size() / 6, size_t(2 * 率));  // 余音没散尽也不会戛然而止
    std::vector<int16_t> 出(左.size() * 2);
    for (size_t i = 0; i < 左.size(); ++i) {
      float 量 = 倍 * std::min(1.0f, float(左.size() - i) / float(收尾长 + 1));
      出[i * 2] = 作采样(左[i] * 量);
      出[i * 2 + 1] = 作采样(右[i] * 量);
    }
    return 出;
  }

  // 较响的那些片刻有多响；低音听来较轻，先打些折扣。
  float 响处() const {
    constexpr size_t 窗 = size_t(0.05f * 率);
    std::vector<float> 各窗;
    float 低 = 0;
    for (size_t 起 = 0; 起 < 左.size(); 起 += 窗) {
      float 能 = 0;
      for (size_t i = 起; i < std::min(起 + 窗, 左.size()); ++i) {
        float 中 = (左[i] + 右[i]) / 2;
        低 += (中 - 低) * 0.02f;
        能 += (中 - 低) * (中 - 低);
      }
      各窗.push_back(std::sqrt(能 / float(窗)));
    }
    // Takes the 90th percentile: of 20 windows, the one at index 18 in rising order, so pauses and
    // single peaks hardly count.
    auto 处 = 各窗.begin() + ptrdiff_t(各窗.size() * 9 / 10);
    std::nth_element(各窗.begin(), 处, 各窗.end());
    return *处;
  }

  // 过响的顶端压圆，不削平。
  static int16_t 作采样(float 值) {
    float 大 = std::fabs(值);
    // The curve approaches 0.9 and never wraps the 16-bit range: 0.9 comes out as about 0.83.
    if (大 > 0.6f) 大 = 0.6f + 0.3f * std::tanh((大 - 0.6f) / 0.3f);
    return int16_t(std::copysign(大, 值) * 32767);
  }

  const 音频片段& 片段;
  骰子 随机;
  // 右 and 送 are sized from 左 in the constructor, so 左 must stay declared before them.
  std::vector<float> 左, 右, 送;
};
}  // namespace

std::vector<int16_t> 合成::渲染(const 音频片段& 片段) {
  // Under one sample the buffers would be empty, yet 混入 takes a remainder by their size and 响处
  // needs at least one window.
  if (片段.时长() * 率 < 1) return {};
  return 乐队(片段).演奏();
}
