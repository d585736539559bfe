/*
 * Turns mouse and touch input into per-finger state and pointer events on nodes. The 输入 functions
 * only queue closures; once a frame 输入阶段 clears the one-frame flags, runs the queue until an entry
 * asks to wait, then lets each finger update its hover and drag. A press fixes who gets the press,
 * click and drag, and later steps use those handles. 末下 remembers the last press and what lay
 * around it, so a quick second press on something that just changed can be dropped.
 */
#include "指针.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "控件.hpp"
#include "画布.hpp"
#include "节点.hpp"
#include "输入.hpp"
#include <algorithm>
#include <array>
#include <deque>
#include <functional>
#include <map>

namespace {
constexpr float 拖动门槛 = 24;  // 设计像素：手指落下时总会滑开一点
constexpr float 最少 = 10;      // 屏幕像素：窗口小，手并不更稳
// 是触摸 tells mouse from touch by this number alone, so a touch must not carry it.
constexpr int64_t 鼠标 = INT64_MIN;

struct 手指 {
  int64_t 号;
  int 序 = 0;  // 交给事件的指头编号：按着期间不变
  bool 按着 = false, 刚按下 = false, 刚抬起 = false, 刚作废 = false, 刚按停 = false;
  向量2 位置, 按下位置, 上次位置;

  句柄<节点> 收按下者, 点击者, 拖动者;
  变换 按下时;  // 收按下者当时的样子
  bool 免门槛 = false, 拖动中 = false;

  std::vector<句柄<节点>> 悬停;  // 最上面的命中者及其全部祖先，由里到外
  向量2 悬停处;
  uint64_t 悬停版本 = 0;

  bool 是触摸() const { return 号 != 鼠标; }
  bool 本帧变过() const { return 刚按下 || 刚抬起; }
};

std::map<int64_t, 手指> 各指;
int64_t 主触摸 = 鼠标;  // 鼠标 = 没有触摸
bool 有过 = false;
向量2 末处;  // 最近一次动静，不论是触摸还是鼠标
float 滚动量 = 0;
std::vector<向量2> 各触点;
std::deque<std::function<bool()>> 队列;  // 答 假 = 留到下一帧再做

手指& 取指(int64_t 号) {
  auto [处, 新] = 各指.try_emplace(号);
  if (新) 处->second.号 = 号;
  return 处->second;
}

// 触摸这一帧有任何动静就看触摸，否则看鼠标。
const 手指& 主指() {
  auto 触 = 各指.find(主触摸);
  return 触 != 各指.end() ? 触->second : 取指(鼠标);
}

// ---- 送出事件 ----
template <class 接口> bool 收得到(节点& 物) {
  for (组件* 件 : 物.各组件())
    if (件->激活且启用() && dynamic_cast<接口*>(件)) return true;
  return false;
}
template <class 接口> 节点* 向上找(节点* 起) {
  while (起 && !收得到<接口>(*起)) 起 = 起->父();
  return 起;
}
// 滑动条之类不理会点击，但点在它上面也不算点了它背后的东西。
节点* 找点击者(节点* 起) {
  while (起 && !收得到<接点击>(*起) && !收得到<控件>(*起)) 起 = 起->父();
  return 起 && 收得到<接点击>(*起) ? 起 : nullptr;
}

template <class 接口> void 送(节点* 物, void (接口::*事件)(指针事件&), 指针事件& 事) {
  if (!物) return;
  // Handles rather than pointers, because an earlier handler may destroy a later component or
  // change the node's list.
  std::vector<句柄<组件>> 各件(物->各组件().begin(), 物->各组件().end());
  for (auto& 件 : 各件) {
    if (!件 || !件->激活且启用()) continue;
    auto* 收 = dynamic_cast<接口*>(件.取());
    if (!收) continue;
    try {
      (收->*事件)(事);
    } catch (...) {
      引擎::报告异常("「" + 物->名() + "」的指针事件");
    }
  }
}

指针事件 造事件(const 手指& 指) {
  指针事件 事;
  事.位置 = 指.位置;
  事.按下位置 = 指.按下位置;
  事.位移 = 指.位置 - 指.上次位置;
  事.命中 = 指.悬停.empty() ? nullptr : 指.悬停.front().取();
  事.拖动者 = 指.拖动者;
  事.指头 = 指.序;
  事.拖动中 = 指.拖动中;
  return 事;
}

// ---- 还没离开的手指 ----
// 按过一下，手指多半还在原处。若是那里刚刚变了样（弹出、收起、滑走、重排），紧接着的第二下不是按给新来的：谁也不给。
struct 末一下 {
  向量2 点;
  句柄<节点> 靶;                   // 按的是谁；再按它照样算数
  std::array<句柄<节点>, 5> 四周;  // 点上与旁边，最上面的各是谁
  double 按于 = -99, 变于 = -99;
  uint64_t 版本 = 0;
} 末下;
constexpr double 片刻 = 0.3;  // 手停下来之前
double 两手于 = -99;

节点* 找靶(向量2 点) {
  auto 各中 = 指针::命中(点);
  节点* 看 = 各中.empty() ? nullptr : 各中.front();
  while (看 && !收得到<接按下>(*看) && !收得到<接点击>(*看)) 看 = 看->父();
  return 看;
}

void 看四周() {
  constexpr double 惦记 = 1.5;  // 此后冒出来的，与那一下无关
  constexpr float 旁 = 48;
  double 现在 = 时钟::真实时间();
  if (现在 - 末下.按于 > 惦记) return;
  for (auto& [号, 指] : 各指)
    if (指.按着) 末下.按于 = 现在;
  // The picture has not changed since the last look, so the five hit tests can be skipped.
  if (std::exchange(末下.版本, 引擎::现版本.画面) == 引擎::现版本.画面) return;
  float 比 = 屏幕::宽() / 屏幕::设计尺寸.x;
  constexpr std::array<向量2, 5> 各差{{{0, 0}, {旁, 0}, {-旁, 0}, {0, 旁}, {0, -旁}}};
  auto 前 = 末下.四周;
  for (size_t 位 = 0; 位 < 各差.size(); ++位) {
    auto 各中 = 指针::命中(末下.点 + 各差[位] * 比);
    末下.四周[位] = 各中.empty() ? nullptr : 各中.front();
  }
  if (末下.四周 != 前) 末下.变于 = 现在;
}

void 记住这一下(向量2 点) {
  constexpr double 来不及 = 0.2;  // 一只手松开、挪这么远、再按下
  constexpr float 远 = 200;
  double 现在 = 时钟::真实时间();
  // Must be compared before 末下 is overwritten. On a screen half the design width, the distance to
  // exceed is 100 pixels.
  if (现在 - 末下.按于 < 来不及 && (点 - 末下.点).长度() > 远 * 屏幕::宽() / 屏幕::设计尺寸.x) 两手于 = 现在;
  末下 = {.点 = 点, .靶 = 找靶(点), .按于 = 现在};
  看四周();
  // 看四周 has just compared the new surroundings with empty ones and may have noted a change.
  // Without this line the press itself would make the next one look misplaced.
  末下.变于 = -99;
}

// ---- 一根手指的经历 ----
bool 压扁了(const 变换& 变) { return 变.a * 变.d == 变.b * 变.c; }

// 按住的东西会缩小，边上的手指便落到了外面。只要没离开它原来的地方，就仍算按在它的同一处；后来盖上去的照样挡住。
向量2 所按之处(const 手指& 指) {
  节点* 物 = 指.按着 && !指.拖动中 ? 指.收按下者.取() : nullptr;
  if (!物 || 压扁了(指.按下时)) return 指.位置;
  // Goes into the node as it was when pressed and out through the node as it is now. If a node 100
  // wide shrinks to 0.9 about its centre, a finger 48 to the right is treated as 43.2 to the
  // right, still inside the edge at 45.
  向量2 点 = 指.按下时.逆().点(指.位置);
  return 物->本地矩形().包含(点) ? 物->世界变换().点(点) : 指.位置;
}

void 更新悬停(手指& 指) {
  // Both must match, because things can move under a finger that stays still.
  if (指.悬停处 == 指.位置 && 指.悬停版本 == 引擎::现版本.画面) return;
  指.悬停处 = 指.位置;
  指.悬停版本 = 引擎::现版本.画面;

  std::vector<句柄<节点>> 新;
  // A lifted touch hovers over nothing, while the mouse hovers with no button held.
  if (!指.是触摸() || 指.按着) {
    auto 各中 = 指针::命中(所按之处(指));
    for (节点* 看 = 各中.empty() ? nullptr : 各中.front(); 看; 看 = 看->父()) 新.emplace_back(看);
  }
  if (新 == 指.悬停) return;
  auto 旧 = std::exchange(指.悬停, 新);
  auto 事 = 造事件(指);
  auto 在 = [](auto& 组, auto& 谁) { return std::find(组.begin(), 组.end(), 谁) != 组.end(); };
  for (auto& 谁 : 旧)
    if (!在(新, 谁)) 送(谁, &接离开::指针离开, 事);
  for (auto& 谁 : 新)
    if (!在(旧, 谁)) 送(谁, &接进入::指针进入, 事);
}

// 先离开，再抬起，按住的动作便知道自己作废了。
void 作罢(手指& 指, 指针事件& 事) {
  // Emptied before sending, so the real lift later does not deliver a second 指针抬起.
  auto 原主 = std::exchange(指.收按下者, {});
  送(原主, &接离开::指针离开, 事);
  送(原主, &接抬起::指针抬起, 事);
}

void 不算点(手指& 指, 指针事件& 事) {
  指.点击者 = nullptr;
  作罢(指, 事);
}

void 开始拖动(手指& 指) {
  末下 = {};  // 底下的东西是他自己划走的
  指.拖动中 = true;
  指.点击者 = nullptr;
  auto 事 = 造事件(指);
  if (指.收按下者 != 指.拖动者) 作罢(指, 事);  // 被别人拖走
  送(指.拖动者, &接拖始::开始拖动, 事);
}

void 跟手(手指& 指) {
  更新悬停(指);
  if (!指.按着 || 指.刚按下 || 指.位置 == 指.上次位置) return;
  // At half the design width the threshold is 12 pixels; at a quarter it would be 6 and is raised
  // to 10.
  float 门槛 = 指.免门槛 ? 0 : std::max(最少, 拖动门槛 * 屏幕::宽() / 屏幕::设计尺寸.x);
  if (!指.拖动中 && 指.拖动者 && (指.位置 - 指.按下位置).长度() >= 门槛) 开始拖动(指);
  if (!指.拖动中) return;
  auto 事 = 造事件(指);
  // Moved only after the event has taken its displacement. Below the threshold it stays at the
  // press point, so the first drag event carries the whole distance.
  指.上次位置 = 指.位置;
  送(指.拖动者, &接拖动::拖动中, 事);
}

void 按下(手指& 指) {
  指.按着 = 指.刚按下 = true;
  指.按下位置 = 指.上次位置 = 指.位置;
  // The picture version starts at 1 and grows, so 0 forces the hover to be worked out again.
  指.悬停版本 = 0;
  更新悬停(指);
  auto 事 = 造事件(指);
  指.收按下者 = 向上找<接按下>(事.命中);
  if (指.收按下者) 指.按下时 = 指.收按下者->世界变换();
  指.点击者 = 找点击者(事.命中);
  if (指.点击者 && !画布组::允许交互(*指.点击者)) 指.点击者 = nullptr;  // 还歇着；按住到它醒来再松手，也不算
  事.拖动者 = 指.拖动者 = 向上找<接拖动>(事.命中);
  送(指.收按下者, &接按下::指针按下, 事);
  送(指.拖动者, &接备拖::准备拖动, 事);
  指.免门槛 = 事.免门槛;
  指.刚按停 = 事.按停了;
  if (指.刚按停) 不算点(指, 事);
}

void 松手(手指& 指) {
  指.按着 = false;
  指.刚抬起 = true;
  auto 事 = 造事件(指);
  auto 点击者 = std::exchange(指.点击者, {});
  // The click target is looked up again from where the finger is now; pressing one button and
  // lifting over another clicks neither.
  bool 同一个 = 点击者 && 找点击者(事.命中) == 点击者.取();
  送(std::exchange(指.收按下者, {}), &接抬起::指针抬起, 事);
  if (同一个) 送(点击者, &接点击::指针点击, 事);
  if (std::exchange(指.拖动中, false)) 送(指.拖动者, &接拖终::结束拖动, 事);
  指.拖动者 = nullptr;
  指.悬停版本 = 0;
}

void 抬起(手指& 指) {
  指.悬停版本 = 0;
  // Runs before 松手, so the last move still reaches the dragged node while the finger counts as
  // held.
  跟手(指);
  松手(指);
}

void 作废(手指& 指) {
  指.刚作废 = true;
  // With this emptied, the 松手 below can still send the lift and the end of a drag, but no click.
  指.点击者 = nullptr;
  auto 事 = 造事件(指);
  for (auto& 谁 : std::exchange(指.悬停, {})) 送(谁, &接离开::指针离开, 事);
  松手(指);
}

// Finds the lowest number free among held fingers: with 0 and 2 down, the next gets 1. It must run
// before 按下 marks the new finger as held, or that finger would count itself.
int 空着的序() {
  int 序 = 0;
  while (std::ranges::any_of(各指, [&](auto& 项) { return 项.second.按着 && 项.second.序 == 序; })) ++序;
  return 序;
}

// ---- 队列 ----
// 同一根手指一帧之内只按下或抬起一次，此后的移动也留到下一帧：轮询的人看得见先后，也看得见各在哪里。
void 记下(向量2 点) {
  有过 = true;
  末处 = 点;
}
void 排按下(int64_t 号, 向量2 点) {
  队列.push_back([=] {
    auto 处 = 各指.find(号);
    if (处 != 各指.end() && 处->second.本帧变过()) return false;
    看四周();  // 这一帧里先到的抬起，也许刚打开了什么
    // Returning true drops the press. A refused one leaves no held finger behind, so its lift is
    // ignored too.
    if ((处 != 各指.end() && 处->second.按着) || 指针::按重了(点)) return true;
    记住这一下(点);
    手指& 指 = 取指(号);
    指.序 = 空着的序();
    if (指.是触摸() && 主触摸 == 鼠标) 主触摸 = 号;
    记下(指.位置 = 点);
    按下(指);
    return true;
  });
}
void 排移到(int64_t 号, 向量2 点) {
  队列.push_back([=] {
    if (号 != 鼠标 && !各指.contains(号)) return true;
    if (取指(号).本帧变过()) return false;
    记下(取指(号).位置 = 点);
    return true;
  });
}
void 排抬起(int64_t 号, 向量2 点) {
  队列.push_back([=] {
    auto 处 = 各指.find(号);
    if (处 == 各指.end() || !处->second.按着) return true;  // 已经作废了
    手指& 指 = 处->second;
    if (指.本帧变过()) return false;
    记下(指.位置 = 点);
    抬起(指);
    return true;
  });
}
void 给输入框(std::function<void(输入框&)> 动作) {
  队列.push_back([动作 = std::move(动作)] {
    if (auto* 框 = 输入框::当前()) 动作(*框);
    return true;
  });
}

void 输入阶段() {
  for (auto 处 = 各指.begin(); 处 != 各指.end();) {
    手指& 指 = 处->second;
    // A lifted touch stays for the rest of its frame, so that queries can see the lift, and is
    // erased at the start of the next.
    bool 走了 = 指.刚抬起 && 指.是触摸();
    if (走了 && 指.号 == 主触摸) 主触摸 = 鼠标;
    指.刚按下 = 指.刚抬起 = 指.刚作废 = 指.刚按停 = false;
    处 = 走了 ? 各指.erase(处) : std::next(处);
  }
  滚动量 = 0;
  看四周();
  while (!队列.empty()) {
    auto 做 = std::move(队列.front());
    队列.pop_front();
    if (做()) continue;
    // A waiting entry goes back to the front and ends the loop, so later input, even from other
    // fingers, cannot overtake it.
    队列.push_front(std::move(做));
    break;
  }
  各触点.clear();
  for (auto& [号, 指] : 各指) {
    跟手(指);
    if (指.是触摸() && 指.按着) 各触点.push_back(指.位置);
  }
}
[[maybe_unused]] const bool 已登记 = 引擎::登记阶段(引擎::阶段::输入, 输入阶段);
[[maybe_unused]] const bool 已登记复位 = 引擎::登记复位([] {
  队列.clear();
  各指.clear();
  各触点.clear();
  末下 = {};
  两手于 = -99;
  主触摸 = 鼠标;
  有过 = false;
  末处 = {};
  滚动量 = 0;
});
}  // namespace

bool 指针::有() { return 有过; }
bool 指针::刚按下() { return 主指().刚按下; }
bool 指针::按住() { return 主指().按着; }
bool 指针::刚抬起() { return 主指().刚抬起; }
bool 指针::刚作废() { return 主指().刚作废; }
bool 指针::刚按停() { return 主指().刚按停; }
void 指针::只算收起() {
  手指& 指 = 取指(主指().号);
  auto 事 = 造事件(指);
  // 拖动者 is kept, so the same finger can still begin a drag.
  不算点(指, 事);
  末下.靶 = nullptr;  // 按重了，第二下也不算
  末下.变于 = 时钟::真实时间();
}
向量2 指针::位置() { return 主触摸 == 鼠标 ? 末处 : 主指().位置; }
float 指针::滚轮() { return 滚动量; }
const std::vector<向量2>& 指针::触点() { return 各触点; }

bool 指针::按重了(向量2 点) {
  constexpr float 原处 = 90;
  if (时钟::真实时间() - 末下.变于 >= 片刻) return false;
  if ((点 - 末下.点).长度() > 原处 * 屏幕::宽() / 屏幕::设计尺寸.x) return false;
  // Within 0.3 seconds of the change and 90 design pixels of the last press, only a press on the
  // same target gets through.
  return 末下.靶 != 句柄(找靶(点));
}

bool 指针::两手并用() { return 时钟::真实时间() - 两手于 < 片刻; }

void 输入::鼠标移到(向量2 点) { 排移到(鼠标, 点); }
void 输入::鼠标按下(向量2 点) { 排按下(鼠标, 点); }
void 输入::鼠标抬起(向量2 点) { 排抬起(鼠标, 点); }
void 输入::触摸按下(int64_t 指头, 向量2 点) { 排按下(指头, 点); }
void 输入::触摸移到(int64_t 指头, 向量2 点) { 排移到(指头, 点); }
void 输入::触摸抬起(int64_t 指头, 向量2 点) { 排抬起(指头, 点); }

void 输入::滚轮(向量2 点, float 量) {
  排移到(鼠标, 点);
  队列.push_back([=] {
    手指& 指 = 取指(鼠标);
    // Scrolling changes what lies under the pointer; forgetting the last press keeps that from
    // counting as a surprise change.
    末下 = {};
    更新悬停(指);
    滚动量 += 量;
    auto 事 = 造事件(指);
    事.滚动 = {0, 量};
    送(向上找<接滚轮>(事.命中), &接滚轮::滚动, 事);
    return true;
  });
}

void 输入::全部抬起() {
  队列.push_back([] {
    // Waits a frame after a fresh press, so press and lift stay in different frames.
    for (auto& [号, 指] : 各指)
      if (指.刚按下) return false;
    for (auto& [号, 指] : 各指)
      if (指.按着) 作废(指);
    return true;
  });
}

void 输入::文字(std::string_view 文) {
  // The text is copied, since the view may be gone by the time the queue runs.
  给输入框([文 = std::string(文)](输入框& 框) { 框.输入文字(文); });
}
void 输入::组字(std::string_view 文) {
  给输入框([文 = std::string(文)](输入框& 框) { 框.组字中(文); });
}
void 输入::按键(键 哪个) {
  给输入框([=](输入框& 框) { 框.按键(哪个); });
}
