/*
 * Plays synthesised clips through an SDL callback. A source asks for a clip, whose samples come
 * from a cache or a new worker thread, and adds a voice to a list guarded by 锁. The callback mixes
 * the voices; the game side talks to a running voice through atomics and asks it to stop rather
 * than removing it. Voices marked 完 are swept when the next one is added.
 */
#include "音频.hpp"
#include "合成.hpp"
#include "任务.hpp"
#include "引擎.hpp"
#include "日志.hpp"
#include "音频片段.hpp"
#include <SDL.h>
#include <atomic>
#include <cmath>
#include <deque>
#include <malloc.h>
#include <map>
#include <mutex>
#include <thread>

登记组件(音源)

// 合成要花时间（音乐约一秒），在别的线程里做；做好之前不出声。
struct 声波 {
  std::vector<int16_t> 点;
  std::atomic<bool> 好 = false;
};

struct 播音 {
  std::shared_ptr<声波> 波;
  bool 循环;
  // Input frames per output frame: 2 plays twice as fast and an octave up.
  float 步;
  std::atomic<float> 音量;
  std::atomic<bool> 停 = false;  // 请停下
  std::atomic<bool> 完 = false;  // 已经不出声，可以收走
  // 以下只有混音线程碰。
  double 位置 = 0;
  float 现量 = 0;
};

namespace {
bool 出声 = false;
SDL_AudioDeviceID 设备号 = 0;
std::thread 开设备;  // 声音服务有时要等上一阵，不耽误第一帧
std::mutex 锁;
std::vector<std::shared_ptr<播音>> 各播音;  // 由锁保护
std::map<const 音频片段*, std::weak_ptr<声波>> 已合成;
std::vector<std::shared_ptr<声波>> 常用;  // 短的音效都留着
std::deque<std::shared_ptr<声波>> 近曲;   // 音乐每首十几兆，只留最近三首：战斗与探索来回换，探索的自己也会换一首
std::atomic<int> 在合成 = 0;
bool 捕获中 = false;
std::vector<std::string> 记录;

// 音量与停止都在一小段里渐变，不出爆音。放完时答 假。
bool 混入(播音& 播, float* 出, int 帧数) {
  bool 停 = 播.停;
  // Still being synthesised: the voice stays silent and waits, or leaves if asked to stop.
  if (!播.波->好) return !停;
  auto& 点 = 播.波->点;
  auto 总 = double(点.size() / 2);
  float 目标 = 停 ? 0 : float(播.音量);
  if (播.位置 == 0) 播.现量 = 目标;
  float 增 = (目标 - 播.现量) / float(帧数);
  for (int i = 0; i < 帧数; ++i, 播.位置 += 播.步, 播.现量 += 增) {
    if (播.位置 >= 总) {
      if (!播.循环 || 总 == 0) return false;
      // Subtracting instead of zeroing keeps the fraction, so the loop has no jump in timing.
      播.位置 -= 总;
    }
    auto 此 = size_t(播.位置), 次 = 此 + 1 < size_t(总) ? 此 + 1 : 播.循环 ? 0 : 此;
    // At position 10.25 the samples 10 and 11 weigh 0.75 and 0.25, both scaled from 16 bits.
    float 余 = float(播.位置 - double(此)) / 32768, 整 = 1.0f / 32768 - 余;
    出[i * 2] += (float(点[此 * 2]) * 整 + float(点[次 * 2]) * 余) * 播.现量;
    出[i * 2 + 1] += (float(点[此 * 2 + 1]) * 整 + float(点[次 * 2 + 1]) * 余) * 播.现量;
  }
  播.现量 = 目标;
  return !停;
}

void 混音(void*, Uint8* 字节, int 长) {
  auto* 出 = reinterpret_cast<float*>(字节);
  int 个数 = 长 / int(sizeof(float));
  std::fill_n(出, 个数, 0.0f);
  std::lock_guard 守(锁);
  for (auto& 播 : 各播音)
    if (!播->完 && !混入(*播, 出, 个数 / 2)) 播->完 = true;
  // A sum of 1.0 comes out at about 0.93.
  for (int i = 0; i < 个数; ++i)  // 许多声音叠在一起时压圆，不削顶
    if (std::fabs(出[i]) > 0.7f) 出[i] = std::copysign(0.7f + 0.3f * std::tanh((std::fabs(出[i]) - 0.7f) / 0.3f), 出[i]);
}

std::shared_ptr<声波> 合成中(const 音频片段& 片段) {
  auto 新 = std::make_shared<声波>();
  ++在合成;
  std::thread([新, &片段] {
    新->点 = 合成::渲染(片段);
    // Set after the samples are in place; the mixer reads them only once it sees this.
    新->好 = true;
    --在合成;
    在合成.notify_all();
  }).detach();
  return 新;
}

std::shared_ptr<声波> 取声波(const 音频片段& 片段) {
  auto 有 = 已合成[&片段].lock();
  auto 波 = 有 ? 有 : 合成中(片段);
  已合成[&片段] = 波;
  if (片段.时长() >= 30) {
    // Moves the track to the newest end. One pushed out keeps playing, since its voice also holds
    // the samples.
    std::erase(近曲, 波);
    近曲.push_back(波);
    if (近曲.size() > 3) 近曲.pop_front();
  } else if (!有) {
    常用.push_back(波);
  }
  return 波;
}

std::shared_ptr<播音> 放(const 音频片段& 片段, bool 循环, float 音高, float 音量) {
  if (捕获中) 记录.push_back(片段.资产名);
  auto 新 = std::make_shared<播音>();
  新->循环 = 循环, 新->步 = 音高, 新->音量 = 音量;
  if (!出声) {
    新->完 = true;
    return 新;
  }
  新->波 = 取声波(片段);
  std::lock_guard 守(锁);
  std::erase_if(各播音, [](auto& 播) { return bool(播->完); });
  各播音.push_back(新);
  return 新;
}

[[maybe_unused]] const bool 已登记 = 引擎::登记复位([] {
  捕获中 = false;
  记录.clear();
});
}  // namespace

// ---- 设备 ----

音频::设备::设备() {
  出声 = true;
  ::mallopt(M_MMAP_THRESHOLD, 1 << 20);  // 合成音乐要几十兆的草稿：用完就还给系统
  开设备 = std::thread([] {
    SDL_AudioSpec 要{};
    要.freq = 合成::采样率, 要.format = AUDIO_F32SYS, 要.channels = 2, 要.samples = 1024, 要.callback = 混音;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) 设备号 = SDL_OpenAudioDevice(nullptr, 0, &要, nullptr, 0);
    if (设备号)
      SDL_PauseAudioDevice(设备号, 0);
    else
      主线程::执行([原因 = std::string(SDL_GetError())] {
        日志::警告("[音频] 没有声音设备：" + 原因);
        出声 = false;
        各播音.clear();
      });
    SDL_TLSCleanup();  // 它不是 SDL 自己开的线程
  });
}
音频::设备::~设备() {
  // Joined first because the thread writes 设备号. With the device closed, the callback no longer
  // runs and 各播音 can be cleared without the lock.
  开设备.join();
  if (设备号) SDL_CloseAudioDevice(std::exchange(设备号, 0));
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  for (int 数; (数 = 在合成) > 0;) 在合成.wait(数);  // 它们还在读配方，配方随进程释放
  出声 = false;
  各播音.clear();
}

// Asking also starts the synthesis, so it can be called ahead of playing.
bool 音频::备好(const 音频片段& 片段) { return !出声 || 取声波(片段)->好; }

void 音频::捕获() {
  捕获中 = true;
  记录.clear();
}
std::vector<std::string> 音频::取出() { return std::exchange(记录, {}); }

// ---- 音源 ----

void 音源::播放() {
  if (主音) 主音->停 = true;
  主音 = nullptr;
  if (!片段 || !激活且启用()) return;
  主音 = 放(*片段, 循环, 音高, 音量_);
  // Counted by the clock, so it works without a device: a 2-second clip at pitch 2 ends after 1.
  止时 = 时钟::真实时间() + 片段->时长() / 音高;
}
void 音源::停止() {
  if (主音) 主音->停 = true;
  for (auto& 次 : 各次) 次->停 = true;
  主音 = nullptr;
  各次.clear();
}
bool 音源::播放中() const { return 主音 && (循环 || 时钟::真实时间() < 止时); }

void 音源::播一次(const 音频片段* 一段, float 音量) {
  if (!一段 || !激活且启用()) return;
  std::erase_if(各次, [](auto& 次) { return bool(次->完); });
  各次.push_back(放(*一段, false, 音高, 音量 * 音量_));
}
void 音源::设音量(float 值) {
  音量_ = 值;
  // One-shots keep the volume they started with.
  if (主音) 主音->音量 = 值;
}
