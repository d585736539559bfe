// 合成声音供人过目、过耳。用法：听音 路径前缀 [存放 wav 的目录]
#include "platform/合成.hpp"
#include "platform/数值.hpp"
#include "platform/文件.hpp"
#include "platform/音频片段.hpp"
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstring>

namespace {
using 采样 = std::vector<int16_t>;

// The floor of 1e-5 makes silence read as -100 dB instead of minus infinity.
float 分贝(double 值) { return float(20 * std::log10(std::max(值, 1e-5))); }

// 250、2000 赫兹处分开的低、中、高三段，各占能量的百分之几。
struct 频段 {
  double 低 = 0, 中 = 0, 高 = 0;
  // Averages left and right, then runs two one-pole low-pass filters. What passes the slower one
  // is low, the difference between the two is middle, and the rest is high. The factors follow 1 -
  // exp(-2π × frequency / rate): at 44100 samples a second, 250 Hz gives 0.035 and 2000 Hz gives
  // 0.248, so they depend on the sample rate.
  explicit 频段(const 采样& 波) {
    double 甲 = 0, 乙 = 0;
    for (size_t i = 0; i + 1 < 波.size(); i += 2) {
      double 值 = (波[i] + 波[i + 1]) / 65536.0;
      甲 += (值 - 甲) * 0.035, 乙 += (值 - 乙) * 0.248;
      低 += 甲 * 甲, 中 += (乙 - 甲) * (乙 - 甲), 高 += (值 - 乙) * (值 - 乙);
    }
    // Dividing by a hundredth of the sum yields percentages, and the tiny addend avoids dividing
    // by zero on silence.
    double 和 = (低 + 中 + 高 + 1e-9) / 100;
    低 /= 和, 中 /= 和, 高 /= 和;
  }
};

void 列出(const 音频片段& 片段, const 采样& 波, double 毫秒) {
  double 峰 = 0, 方 = 0, 步 = 0;
  for (size_t i = 0; i < 波.size(); ++i) {
    double 值 = 波[i] / 32768.0;
    峰 = std::max(峰, std::fabs(值)), 方 += 值 * 值;
    // Samples alternate left and right, so the previous one of the same channel is two back.
    if (i >= 2) 步 = std::max(步, std::fabs(值 - 波[i - 2] / 32768.0));
  }
  // Compares the first left sample with the last left one. On a loop, a jump larger than the
  // biggest step inside the sound tends to be heard as a click. The wave must hold at least one
  // stereo pair.
  double 接缝 = std::fabs(波[0] - 波[波.size() - 2]) / 32768.0;
  频段 段(波);
  std::printf("%6.2f秒 %5.0f毫秒  峰 %5.1f  均 %5.1f dB  低中高 %2.0f %2.0f %2.0f%%  接缝 %.3f/%.3f%s  %s\n", 片段.时长(), 毫秒, 分贝(峰),
              分贝(std::sqrt(方 / double(波.size()))), 段.低, 段.中, 段.高, 接缝, 步, 片段.循环 ? " 循环" : "", 片段.资产路径.c_str());
}

std::string 作wav(const 采样& 波) {
  // The fields fall on their natural alignment, so the struct has no padding and is exactly the 44
  // byte header.
  struct {
    char 甲[4] = {'R', 'I', 'F', 'F'};
    uint32_t 余长;
    char 乙[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
    uint32_t 段长 = 16;
    uint16_t 种类 = 1, 道 = 2;
    uint32_t 率 = 合成::采样率, 每秒 = 合成::采样率 * 4;
    uint16_t 每点 = 4, 位 = 16;
    char 丙[4] = {'d', 'a', 't', 'a'};
    uint32_t 长;
  } 头;
  // The first length leaves out its own 8 bytes: 1000 samples give 2000 bytes of data, 2036 here,
  // and a file of 2044.
  头.长 = uint32_t(波.size() * 2), 头.余长 = 头.长 + 36;
  std::string 出(sizeof 头 + 头.长, '\0');
  std::memcpy(出.data(), &头, sizeof 头);
  std::memcpy(出.data() + sizeof 头, 波.data(), 头.长);
  return 出;
}
}  // namespace

int main(int 个数, char** 参数) {
  if (个数 < 2) return std::fputs("用法：听音 路径前缀 [存放 wav 的目录]\n", stderr), 2;
  for (auto* 片段 : 资源::加载全部<音频片段>(参数[1])) {
    auto 起 = std::chrono::steady_clock::now();
    auto 波 = 合成::渲染(*片段);
    // The elapsed time is worked out before 列出 runs, so it covers the rendering but not the
    // analysis or printing.
    列出(*片段, 波, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - 起).count());
    // Slashes become dashes so that the sounds land side by side in one directory.
    if (个数 > 2) 文件::写(std::string(参数[2]) + "/" + 文本::替换(片段->资产路径, "/", "-") + ".wav", 作wav(波));
  }
}
