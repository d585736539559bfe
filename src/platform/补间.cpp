/*
 * Moves values on live objects over time. A factory function wraps a getter and a setter in a
 * closure and hands it to the scheduler, which holds the state strongly while handles and the
 * per-object index hold it weakly. Once per frame the scheduler adds the frame interval and lets
 * the state turn elapsed time into a pass, a ratio and an eased value. A sequence is itself a
 * state: segments put into it leave the scheduler's walk and are driven with local time.
 * Completion and termination exclude each other; whichever comes first settles the state.
 */
#include "补间.hpp"
#include "图像.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "数值.hpp"
#include "生命周期.hpp"
#include "画布.hpp"
#include "节点.hpp"
#include <algorithm>
#include <bit>
#include <cmath>
#include <numbers>
#include <random>
#include <unordered_map>

constexpr double 容差 = 1e-5;  // 帧间隔是 float，累计后会差之毫厘
using 设比 = std::function<void(float)>;  // 收到走过的比例：0 在起点，1 在终点

// 一段变化；或者一串：没有 起步，各段归它走，时长是它们的总长。
struct 补间状态 {
  struct 一段 {
    float 起;
    std::shared_ptr<补间状态> 段;  // 为空时是一次调用
    std::function<void()> 动作;
    bool 走完 = false;
  };
  enum class 结局 { 未定, 完成, 终止 };

  对象* 主人 = nullptr;  // 离世时终止，故不会悬空
  补间::种类 类 = 补间::种类::数;
  float 时长 = 0;  // 单程
  std::function<设比()> 起步;  // 开始走时叫一次，记下那时的值
  float 延迟 = 0;
  int 次数 = 1;
  往复 方式 = 往复::重来;
  缓动 曲线 = 缓动::二次出;
  float 过冲 = 1.70158f;
  bool 用游戏时间 = false, 慢 = false;
  float 攒着 = 0;  // 慢拍的，还没走的时间
  std::function<void()> 完成动作, 终止动作;

  设比 设;
  std::vector<一段> 各段;
  float 末段起 = 0;
  int64_t 创建帧 = 时钟::帧号();
  double 走过 = 0;  // 含延迟
  结局 果 = 结局::未定;
  bool 归序列 = false;

  // An endless loop counts as one pass: delay 0.5 with duration 2 and count -1 gives 2.5.
  float 全长() const { return 延迟 + 时长 * float(std::max(次数, 1)); }
  void 走到(double 时刻, bool 触发);
  void 终止();

private:
  void 走各段(double 时刻, bool 触发);
  float 弯(float 比) const;
};

// Takes the function by value, so an action that replaces the stored callback does not destroy the
// one being run.
static void 叫(std::function<void()> 动作) {
  if (!动作) return;
  try {
    动作();
  } catch (...) {
    引擎::报告异常("补间的动作");
  }
}

float 补间状态::弯(float 比) const {
  float 余 = 1 - 比;
  switch (曲线) {
    case 缓动::线性: return 比;
    case 缓动::二次入: return 比 * 比;
    case 缓动::二次出: return 1 - 余 * 余;
    case 缓动::三次出: return 1 - 余 * 余 * 余;
    case 缓动::正弦入出: return (1 - std::cos(std::numbers::pi_v<float> * 比)) / 2;
    case 缓动::回弹出: return 比 == 0 ? 0 : 1 - (过冲 + 1) * 余 * 余 * 余 + 过冲 * 余 * 余;
  }
  return 比;
}

// Times include the delay. With delay 1, duration 2 and three passes, time 4.5 leaves 3.5: pass 1,
// ratio 0.75. Under 来回 the odd pass runs backwards, so the setter gets the eased value of 0.25.
void 补间状态::走到(double 时刻, bool 触发) {
  走过 = 时刻;
  double 净 = 时刻 - 延迟;
  if (净 < -容差) return;
  int 程 = 时长 > 0 ? int((净 + 容差) / 时长) : 次数;
  bool 到头 = 次数 > 0 && 程 >= 次数;
  if (起步) {
    if (!设) 设 = 起步();
    // The tolerance can push 程 one ahead of 净, making the difference slightly negative, hence the
    // clamp.
    float 比 = 到头 || 时长 <= 0 ? 1 : 数值::夹一(float(净 / 时长 - 程));
    // At the end 程 already points past the last pass, so the last index is used: two 来回 passes end
    // at the starting value.
    bool 倒走 = 方式 == 往复::来回 && (到头 ? 次数 - 1 : 程) % 2 == 1;
    设(弯(倒走 ? 1 - 比 : 比));
  } else {
    走各段(净, 触发);
  }
  // The setter or a segment's action may have terminated this state meanwhile, so 果 is checked
  // again before completing.
  if (!到头 || !触发 || 果 != 结局::未定) return;
  果 = 结局::完成;
  叫(完成动作);
}

void 补间状态::走各段(double 时刻, bool 触发) {
  for (auto& 段 : 各段) {
    if (段.走完 || 段.起 > 时刻 + 容差) continue;
    段.走完 = !段.段 || 时刻 >= 段.起 + 段.段->全长();
    if (!段.段) {
      if (触发) 叫(段.动作);
    } else if (段.段->果 == 结局::未定) {
      段.段->走到(时刻 - 段.起, 触发);
    }
    if (果 != 结局::未定) return;  // 动作里终止了整串
  }
}

// The state is settled first, so re-entry returns at once; segments then fire their callbacks
// before the whole does.
void 补间状态::终止() {
  if (果 != 结局::未定) return;
  果 = 结局::终止;
  for (auto& 段 : 各段)
    if (段.段) 段.段->终止();
  叫(终止动作);
}

// ---- 调度 ----

class 补间调度 {
public:
  static 补间句柄 加(对象* 主人, 补间::种类 类, float 秒, std::function<设比()> 起步) {
    auto 新 = std::make_shared<补间状态>();
    新->主人 = 主人;
    新->类 = 类;
    新->时长 = 秒;
    新->起步 = std::move(起步);
    if (主人) {
      生命周期::牵挂(*主人);
      auto& 列 = 各人的[主人];
      if (列.size() >= 8 && std::has_single_bit(列.size())) std::erase_if(列, [](auto& 弱) { return 弱.expired(); });
      列.push_back(新);
    }
    全部.push_back(新);
    return 补间句柄(新);
  }

  static void 走一帧() {
    // The count is fixed up front and the pointer copied, because callbacks may append tweens and
    // reallocate the vector; those wait for the next frame.
    for (size_t i = 0, 数 = 全部.size(); i < 数; ++i) {
      auto 这个 = 全部[i];
      if (!在走(*这个) || 这个->创建帧 == 时钟::帧号()) continue;
      // Off-beat frames bank their time: three frames of 0.016 with the beat on the third move it
      // by 0.048 at once.
      float 间隔 = (这个->用游戏时间 ? 时钟::帧间隔() : 时钟::真实帧间隔()) + std::exchange(这个->攒着, 0.0f);
      if (这个->慢 && !补间::到拍()) {
        这个->攒着 = 间隔;
        continue;
      }
      try {
        这个->走到(这个->走过 + 间隔, true);
      } catch (...) {
        引擎::报告异常("补间");
        这个->终止();
      }
    }
    // Removal waits until the walk is over so indices stay valid. Segments owned by a sequence go
    // too; its 各段 keeps them alive.
    std::erase_if(全部, [](auto& 各) { return !在走(*各); });
  }

  // 一个对象身上还没完的，连同序列里的各段。
  static std::vector<std::shared_ptr<补间状态>> 取(对象* 主人) {
    std::vector<std::shared_ptr<补间状态>> 出;
    auto 处 = 各人的.find(主人);
    if (处 == 各人的.end()) return 出;
    for (auto& 弱 : 处->second)
      if (auto 状 = 弱.lock(); 状 && 状->果 == 补间状态::结局::未定) 出.push_back(std::move(状));
    return 出;
  }
  static void 主人离世(对象& 谁) {
    auto 各个 = 取(&谁);
    // Erased before the callbacks run, so they find no old tweens under this object, and a later
    // object at the same address does not inherit them.
    各人的.erase(&谁);
    for (auto& 状 : 各个) 状->终止();
  }
  // Drops everything without firing completion or termination callbacks.
  static void 清空() {
    全部.clear();
    各人的.clear();
  }

private:
  static bool 在走(const 补间状态& 状) { return 状.果 == 补间状态::结局::未定 && !状.归序列; }
  static inline std::vector<std::shared_ptr<补间状态>> 全部;
  static inline std::unordered_map<对象*, std::vector<std::weak_ptr<补间状态>>> 各人的;
};

static const bool 已登记[] = {
    引擎::登记阶段(引擎::阶段::补间, 补间调度::走一帧),
    引擎::登记复位(补间调度::清空),
    生命周期::登记离世(补间调度::主人离世),
};

// ---- 句柄 ----

bool 补间句柄::进行中() const {
  auto 状 = 状态.lock();
  return 状 && 状->果 == 补间状态::结局::未定;
}
void 补间句柄::终止() {
  if (auto 状 = 状态.lock()) 状->终止();
}
void 补间句柄::立即完成() {
  auto 状 = 状态.lock();
  if (!状 || 状->果 != 补间状态::结局::未定) return;
  if (状->次数 > 0)
    状->走到(状->全长(), true);
  else
    状->终止();
}
// Leaves the state unsettled even at the end, so completion can still fire on a following frame.
void 补间句柄::跳到(float 秒) {
  if (auto 状 = 状态.lock(); 状 && 状->果 == 补间状态::结局::未定) 状->走到(状->延迟 + 秒, false);
}
补间句柄& 补间句柄::曲线(缓动 种类, float 过冲) {
  if (auto 状 = 状态.lock()) 状->曲线 = 种类, 状->过冲 = 过冲;
  return *this;
}
补间句柄& 补间句柄::延迟(float 秒) {
  if (auto 状 = 状态.lock()) 状->延迟 = 秒;
  return *this;
}
补间句柄& 补间句柄::循环(int 次数, 往复 方式) {
  if (auto 状 = 状态.lock()) 状->次数 = 次数, 状->方式 = 方式;
  return *this;
}
补间句柄& 补间句柄::用游戏时间() {
  if (auto 状 = 状态.lock()) 状->用游戏时间 = true;
  return *this;
}
补间句柄& 补间句柄::慢拍() {
  if (auto 状 = 状态.lock()) 状->慢 = true;
  return *this;
}
补间句柄& 补间句柄::完成时(std::function<void()> 动作) {
  if (auto 状 = 状态.lock()) 状->完成动作 = std::move(动作);
  return *this;
}
补间句柄& 补间句柄::终止时(std::function<void()> 动作) {
  if (auto 状 = 状态.lock()) 状->终止动作 = std::move(动作);
  return *this;
}

// ---- 各种变化 ----

namespace {
template <class 值> 值 间(值 从, 值 到, float 比) { return 比 == 1 ? 到 : 从 + (到 - 从) * 比; }
色彩 间(色彩 从, 色彩 到, float 比) { return 比 == 1 ? 到 : 色彩::混合(从, 到, 比); }

// Null or destroyed targets give an empty handle. The starting value is read on the first step,
// not here, so a chained tween continues from wherever the previous one stopped.
template <class 物型, class 值, class 读法, class 写法>
补间句柄 变(物型* 物, 补间::种类 类, 值 到, float 秒, 读法 读, 写法 写) {
  if (!物 || 物->已销毁()) return {};
  return 补间调度::加(物, 类, 秒, [=]() -> 设比 {
    值 从 = 读(*物);
    return [=](float 比) { 写(*物, 间(从, 到, 比)); };
  });
}

// 半波一个接一个，一个比一个小；首尾恰为零。
float 摆(float 比, int 半波, float 弹性) {
  if (比 >= 1) return 0;
  // With 4 half-waves, ratio 0.375 is position 1.5: sine -1 times 0.75 gives -0.75, then scaled by
  // 弹性.
  float 位 = 比 * float(半波);
  float 幅 = std::sin(std::numbers::pi_v<float> * 位) * (1 - std::floor(位) / float(半波));
  return 幅 < 0 ? 幅 * 弹性 : 幅;
}
int 半波数(int 振动, float 秒) { return std::max(2, 数值::取整(float(振动) * 秒)); }

const auto 读位置 = [](节点& 点) { return 点.位置(); };
const auto 写位置 = [](节点& 点, 向量2 值) { 点.设位置(值); };
const auto 读缩放 = [](节点& 点) { return 点.缩放(); };
const auto 写缩放 = [](节点& 点, 向量2 值) { 点.设缩放(值); };
}  // namespace

namespace 补间 {

补间句柄 位置(节点* 物, 向量2 到, float 秒) { return 变(物, 种类::位置, 到, 秒, 读位置, 写位置); }
// Keeps the current y on each write, so it can run beside 位置Y; both count as 位置 when terminated.
补间句柄 位置X(节点* 物, float 到, float 秒) {
  return 变(物, 种类::位置, 到, 秒, [](节点& 点) { return 点.位置().x; },
            [](节点& 点, float 值) { 点.设位置({值, 点.位置().y}); });
}
补间句柄 位置Y(节点* 物, float 到, float 秒) {
  return 变(物, 种类::位置, 到, 秒, [](节点& 点) { return 点.位置().y; },
            [](节点& 点, float 值) { 点.设位置({点.位置().x, 值}); });
}
补间句柄 缩放(节点* 物, 向量2 到, float 秒) { return 变(物, 种类::缩放, 到, 秒, 读缩放, 写缩放); }
补间句柄 缩放(节点* 物, float 到, float 秒) { return 缩放(物, 向量2{到, 到}, 秒); }
补间句柄 旋转(节点* 物, float 到度, float 秒) {
  return 变(物, 种类::旋转, 到度, 秒, [](节点& 点) { return 点.旋转(); }, [](节点& 点, float 值) { 点.设旋转(值); });
}
补间句柄 透明(画布组* 组, float 到, float 秒) {
  return 变(组, 种类::透明, 到, 秒, [](画布组& 物) { return 物.透明度(); }, [](画布组& 物, float 值) { 物.设透明度(值); });
}
补间句柄 透明(图形* 画, float 到, float 秒) {
  return 变(画, 种类::透明, 到, 秒, [](图形& 物) { return 物.透明度(); }, [](图形& 物, float 值) { 物.设透明度(值); });
}
补间句柄 颜色(图形* 画, 色彩 到, float 秒) {
  return 变(画, 种类::颜色, 到, 秒, [](图形& 物) { return 物.颜色(); }, [](图形& 物, 色彩 值) { 物.设颜色(值); });
}
补间句柄 颜色留透明(图形* 画, 色彩 到, float 秒) {
  return 变(画, 种类::颜色, 到, 秒, [](图形& 物) { return 物.颜色(); },
            [](图形& 物, 色彩 值) { 物.设颜色(值.换透明(物.透明度())); });
}
补间句柄 填充(图形* 画, float 到, float 秒) {
  return 变(dynamic_cast<图像*>(画), 种类::填充, 到, 秒, [](图像& 物) { return 物.填充(); },
            [](图像& 物, float 值) { 物.设填充(值); });
}
补间句柄 数(对象* 主人, float 从, float 到, float 秒, std::function<void(float)> 设值) {
  if (主人 && 主人->已销毁()) return {};
  return 补间调度::加(主人, 种类::数, 秒, [从, 到, 设值 = std::move(设值)]() -> 设比 {
    return [=](float 比) { 设值(间(从, 到, 比)); };
  });
}

补间句柄 弹缩放(节点* 物, float 幅, float 秒, int 振动, float 弹性) {
  if (!物 || 物->已销毁()) return {};
  return 补间调度::加(物, 种类::缩放, 秒,
                      [=]() -> 设比 {
                        向量2 原 = 物->缩放();
                        return [=, 半波 = 半波数(振动, 秒)](float 比) { 物->设缩放(原 + 向量2{幅, 幅} * 摆(比, 半波, 弹性)); };
                      })
      .曲线(缓动::线性);
}
补间句柄 抖位置(节点* 物, float 秒, float 强度, int 振动, float 随机度, bool 渐弱) {
  if (!物 || 物->已销毁()) return {};
  return 补间调度::加(物, 种类::位置, 秒,
                      [=]() -> 设比 {
                        // 不动用规则的随机源。
                        static std::minstd_rand 源;
                        std::uniform_real_distribution<float> 偏(-随机度, 随机度);
                        int 步数 = 半波数(振动, 秒);
                        std::vector<向量2> 各处(size_t(步数) + 1);  // 首尾是原处
                        float 角 = 偏(源) * 2;
                        for (int i = 1; i < 步数; ++i) {
                          角 += 180 + 偏(源);
                          float 弧 = 角 * std::numbers::pi_v<float> / 180;
                          // With strength 10 and 5 steps, the points lie 10, 8, 6 and 4 away.
                          float 远 = 渐弱 ? 强度 * (1 - float(i - 1) / float(步数)) : 强度;
                          各处[size_t(i)] = 向量2{std::cos(弧), std::sin(弧)} * 远;
                        }
                        return [=, 原 = 物->位置()](float 比) {
                          // Returning here keeps 步 + 1 inside the table.
                          if (比 >= 1) return 物->设位置(原);
                          float 位 = 比 * float(步数);
                          auto 步 = size_t(位);
                          物->设位置(原 + 间(各处[步], 各处[步 + 1], 位 - float(步)));
                        };
                      })
      .曲线(缓动::线性);
}

// A sequence has kind 全部, so stopping one kind ends its matching segments on that object but not
// the sequence.
static bool 是(const 补间状态& 状, 种类 类) { return 类 == 种类::全部 || 类 == 状.类; }
void 终止(对象* 物, 种类 类) {
  for (auto& 状 : 补间调度::取(物))
    if (是(*状, 类)) 状->终止();
}
bool 进行中(对象* 物, 种类 类) {
  auto 各个 = 补间调度::取(物);
  return std::ranges::any_of(各个, [类](auto& 状) { return 是(*状, 类); });
}

bool 到拍() {
  constexpr double 每秒 = 25;
  // Compares slots of 1/25 second: 1.030 and 1.014 both fall in slot 25, while 1.046 falls in 26
  // and answers true.
  return std::floor(时钟::真实时间() * 每秒) != std::floor((时钟::真实时间() - 时钟::真实帧间隔()) * 每秒);
}

}  // namespace 补间

// ---- 序列 ----

补间序列::补间序列(对象* 主人) {
  if (!主人 || !主人->已销毁()) 柄 = 补间调度::加(主人, 补间::种类::全部, 0, {});
}
补间序列& 补间序列::插(float 时刻, const 补间句柄& 段) {
  auto 状 = 柄.状态.lock();
  auto 内 = 段.状态.lock();
  if (!状 || !内) return *this;
  内->归序列 = true;
  状->各段.push_back({时刻, 内, {}});
  状->末段起 = 时刻;
  // The length is read once here, so a delay or loop count set on the segment afterwards does not
  // lengthen the sequence.
  状->时长 = std::max(状->时长, 时刻 + 内->全长());
  return *this;
}
补间序列& 补间序列::接(const 补间句柄& 段) {
  auto 状 = 柄.状态.lock();
  return 插(状 ? 状->时长 : 0, 段);
}
补间序列& 补间序列::并(const 补间句柄& 段) {
  auto 状 = 柄.状态.lock();
  return 插(状 ? 状->末段起 : 0, 段);
}
补间序列& 补间序列::等(float 秒) {
  // The wait counts as the previous segment for 并: after a 1-second segment and 等(0.5), 并 starts
  // at 1 and 接 at 1.5.
  if (auto 状 = 柄.状态.lock()) 状->末段起 = 状->时长, 状->时长 += 秒;
  return *this;
}
补间序列& 补间序列::调(std::function<void()> 动作) {
  if (auto 状 = 柄.状态.lock()) 状->各段.push_back({状->时长, nullptr, std::move(动作)});
  return *this;
}
