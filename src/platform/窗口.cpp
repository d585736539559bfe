/*
 * Connects the game to an SDL window. The main loop in 跑 collects events, advances the engine by
 * the time that has passed and sleeps until the next frame is due; drawing and the input method
 * are called back by the engine through static functions that find the window in 当前. Window
 * coordinates run downward and game coordinates upward, so input goes through 换算. 引擎::运行窗口 claims
 * the save directory, opens the window, checks the data and then plays, or shows a notice in place
 * of the game.
 */
#include "图像.hpp"
#include "图样.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "成像.hpp"
#include "文件.hpp"
#include "文本标签.hpp"
#include "日志.hpp"
#include "显示.hpp"
#include "画布.hpp"
#include "节点.hpp"
#include "资源.hpp"
#include "输入.hpp"
#include "音频.hpp"
#include <SDL.h>
#include <SDL_syswm.h>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <dlfcn.h>
#include <map>
#include <poll.h>
#include <thread>
#include <unistd.h>

namespace {
using 表针 = std::chrono::steady_clock;

class 窗口 {
public:
  窗口();
  bool 开着() const { return 面板 != nullptr; }
  void 跑();  // 直到请求退出
  static int 画不上(void*, XErrorEvent* 错);

private:
  static void 画一帧();
  static void 开关输入法(bool 开, 矩形 光标处);

  void 收事件();
  void 处理(const SDL_Event& 事);
  void 量视口();
  void 挂图标();
  向量2 换算(float 窗x, float 窗y) const;  // 窗口坐标 → 屏幕像素，原点左下

  static inline 窗口* 当前 = nullptr;
  [[maybe_unused]] static const bool 已登记绘制, 已登记输入法;

  SDL_Window* 窗 = nullptr;
  int 接线 = -1;  // 见 取接线
  std::unique_ptr<显示> 面板;
  像素框 视口;
  float 密度 = 1;  // 一个窗口单位合多少像素
  bool 要全画 = true;
  bool 看不见 = false;  // 最小化了
  表针::time_point 下次可画;
};
const bool 窗口::已登记绘制 = 引擎::登记阶段(引擎::阶段::绘制, 画一帧);
const bool 窗口::已登记输入法 = 输入::登记输入法(开关输入法);

// 窗口在窗口系统那一头的名号。
SDL_SysWMinfo 查名号(SDL_Window* 窗) {
  SDL_SysWMinfo 名号{};
  // SDL requires the version to be filled in before the call and uses it to decide which layout it
  // may write.
  SDL_VERSION(&名号.version);
  SDL_GetWindowWMInfo(窗, &名号);
  return 名号;
}

// Wayland 注销时，画边框的库在取事件时会打转，再也回不来：取之前先看那一头还在不在。
int 取接线(SDL_Window* 窗) {
  // RTLD_NOLOAD finds the library only if it is already in the process, so without Wayland the
  // result is -1, which poll ignores.
  void* 库 = ::dlopen("libwayland-client.so.0", RTLD_LAZY | RTLD_NOLOAD);
  auto 取 = 库 ? reinterpret_cast<int (*)(wl_display*)>(::dlsym(库, "wl_display_get_fd")) : nullptr;
  auto 名号 = 查名号(窗);
  return 取 && 名号.subsystem == SDL_SYSWM_WAYLAND ? 取(名号.info.wl.display) : -1;
}

// 窗口被收走了（注销时也许比显示还早）：不当场结束，存好再走；也不留下一个看不见的游戏占着存档。
int 窗口::画不上(void*, XErrorEvent* 错) {
  // Other X errors are ignored, where Xlib's default handler would end the process.
  if (错->error_code == BadWindow && 错->resourceid == 查名号(当前->窗).info.x11.window) 引擎::请求退出();
  return 0;
}

窗口::窗口() {
  // Touch and mouse are handled separately below; without these two hints one contact could arrive
  // as both.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // 从别的窗口点回来的那一下也算数
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // 长的组字不再切成几截
  SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0");  // 玩家关窗口与系统要它结束，分得开
  SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
  // The last argument 0 keeps a value that the user has already set.
  SDL_setenv("SDL_VIDEO_X11_WMCLASS", "Yuantu", 0);  // 有的桌面拿它当程序的名字，而它只能写西文：照文件名写，成了乱码
  SDL_setenv("SDL_VIDEO_WAYLAND_WMCLASS", "渊途", 0);
  SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");  // 开着游戏走开了，屏幕照常熄灭、上锁，电脑照常睡去
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) {
    日志::错误(std::string("[窗口] 打不开显示：") + SDL_GetError());
    return;
  }
  // 关掉启动它的终端，也算好好地关上窗口；用 nohup 启动的不理会。
  if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
  std::string_view 驱动 = SDL_GetCurrentVideoDriver();
  // SDL can fall back to these drivers when it finds no display, and the game would then run
  // unseen. Choosing one through the variable is still accepted.
  if (!SDL_getenv("SDL_VIDEODRIVER") && (驱动 == "offscreen" || 驱动 == "dummy")) {
    日志::错误("[窗口] 没有找到显示器，请在桌面上启动游戏");
    return;
  }

  SDL_Rect 桌面{0, 0, 1080, 1250};
  SDL_GetDisplayUsableBounds(0, &桌面);
  // Nine tenths of the usable height, up to the design height: 1000 gives a window of 432 by 900.
  int 高 = std::min(桌面.h * 9 / 10, int(屏幕::设计尺寸.y)), 宽 = int(float(高) * 屏幕::设计尺寸.x / 屏幕::设计尺寸.y);
  auto 造窗 = [&](uint32_t 密) {
    窗 = SDL_CreateWindow("渊途", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, 宽, 高, SDL_WINDOW_RESIZABLE | 密);
    return 窗 != nullptr;
  };
  if (造窗(SDL_WINDOW_ALLOW_HIGHDPI) && !(面板 = 显示::用显卡(窗))) {
    SDL_DestroyWindow(窗);  // 试过显卡的窗口不能再直接写像素
    if (造窗(0)) 面板 = 显示::用处理器(窗);  // 直接写的画面只有窗口那么大，不随屏幕的密度
  }
  if (!窗) {
    日志::错误(std::string("[窗口] 开不了窗口：") + SDL_GetError());
    return;
  }
  // Bounded by the size just created, so that a small desktop does not force the window to grow.
  SDL_SetWindowMinimumSize(窗, std::min(270, 宽), std::min(562, 高));
  挂图标();
  接线 = 取接线(窗);
  SDL_StopTextInput();
  // Set once the window exists; until then the static callbacks see null and do nothing.
  当前 = this;
  量视口();
}

void 窗口::挂图标() {
  auto* 图 = 资源::取精灵("精灵/界面/窗口图标");
  if (!图) return;
  auto 画 = 图样::画图标(*图, 128, 128);
  // The surface borrows the pixels of 画 and does not copy them, so it must be freed before 画 goes
  // out of scope.
  SDL_Surface* 面 = SDL_CreateRGBSurfaceWithFormatFrom(画.点.data(), 画.宽, 画.高, 32, 画.宽 * 4, SDL_PIXELFORMAT_ARGB8888);
  SDL_SetWindowIcon(窗, 面);
  SDL_FreeSurface(面);
}

// 竖屏比例不变，放到窗口正中，四周是黑边。
void 窗口::量视口() {
  int 宽, 高, 窗宽, 窗高;
  SDL_GetWindowSizeInPixels(窗, &宽, &高);
  SDL_GetWindowSize(窗, &窗宽, &窗高);
  密度 = 窗宽 > 0 ? float(宽) / float(窗宽) : 1;
  float 比 = 屏幕::设计尺寸.x / 屏幕::设计尺寸.y;
  // A drawable of 1920 by 1080 gives an image of 518 by 1080 that starts at x 701.
  int 画宽 = std::min(宽, int(float(高) * 比 + 0.5f)), 画高 = std::min(高, int(float(宽) / 比 + 0.5f));
  int 左 = (宽 - 画宽) / 2, 上 = (高 - 画高) / 2;
  视口 = {左, 上, 左 + 画宽, 上 + 画高};
  屏幕::设尺寸(画宽, 画高);
  要全画 = true;
}

// The vertical axis is turned over: with the viewport's lower edge at 1080 and a density of 2,
// window y 100 becomes 880. Points on the black bars fall outside the screen's range.
向量2 窗口::换算(float 窗x, float 窗y) const { return {窗x * 密度 - float(视口.左), float(视口.下) - 窗y * 密度}; }

// 没有显卡时大片的动画画得慢：隔几帧才画一次，规则仍按原来的帧率走。
void 窗口::画一帧() {
  auto 起 = 表针::now();
  if (!当前 || 当前->看不见 || 起 < 当前->下次可画) return;
  // Taken after the early returns, so a full redraw that was asked for is not lost in a skipped
  // frame.
  bool 全部 = std::exchange(当前->要全画, false);
  if (!成像::更新() && !全部) return;
  当前->面板->呈现(成像::各令(), 当前->视口, 全部);
  auto 用时 = 表针::now() - 起;
  // Twice the drawing time must pass from the start: a picture that took 30 ms blocks the next
  // until 60 ms, which leaves about half the time for the rest of the game.
  当前->下次可画 = 起 + 用时 * 2;
}

void 窗口::开关输入法(bool 开, 矩形 光标处) {
  if (!当前) return;
  if (!开) return SDL_StopTextInput();
  auto& 口 = 当前->视口;
  float 密 = 当前->密度;
  // The reverse of 换算: back to window units, with the caret's upper edge as the rectangle's y.
  SDL_Rect 处{int((float(口.左) + 光标处.x) / 密), int((float(口.下) - 光标处.上()) / 密), int(光标处.宽 / 密),
              int(光标处.高 / 密)};
  SDL_SetTextInputRect(&处);
  SDL_StartTextInput();
}

void 按键(const SDL_Keysym& 按) {
  static const std::map<SDL_Keycode, 输入::键> 单按{
      {SDLK_BACKSPACE, 输入::键::退格}, {SDLK_DELETE, 输入::键::删除}, {SDLK_RETURN, 输入::键::回车},
      {SDLK_KP_ENTER, 输入::键::回车},  {SDLK_ESCAPE, 输入::键::取消}, {SDLK_AC_BACK, 输入::键::取消},
      {SDLK_LEFT, 输入::键::左},        {SDLK_RIGHT, 输入::键::右},    {SDLK_HOME, 输入::键::行首},
      {SDLK_END, 输入::键::行尾}};
  static const std::map<SDL_Keycode, 输入::键> 连控制键{
      {SDLK_a, 输入::键::全选}, {SDLK_c, 输入::键::复制}, {SDLK_x, 输入::键::剪切}, {SDLK_v, 输入::键::粘贴}};
  // With Ctrl held only the second table is consulted, so Ctrl with an arrow key does nothing.
  auto& 表 = 按.mod & KMOD_CTRL ? 连控制键 : 单按;
  if (auto 处 = 表.find(按.sym); 处 != 表.end()) 输入::按键(处->second);
}

void 窗口::处理(const SDL_Event& 事) {
  auto 触点 = [&] {
    int 宽, 高;
    SDL_GetWindowSize(窗, &宽, &高);
    // SDL reports finger positions as fractions of the window, so they are scaled to window units
    // first.
    return 换算(事.tfinger.x * float(宽), 事.tfinger.y * float(高));
  };
  switch (事.type) {
  case SDL_QUIT: return 引擎::请求退出();
  case SDL_WINDOWEVENT:
    if (事.window.event == SDL_WINDOWEVENT_CLOSE) 引擎::请求退出(true);
    if (事.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) 量视口();
    if (事.window.event == SDL_WINDOWEVENT_EXPOSED) 要全画 = true;
    // A release may go to another window after this, so whatever is held is let go now.
    if (事.window.event == SDL_WINDOWEVENT_FOCUS_LOST) 输入::全部抬起();
    if (事.window.event == SDL_WINDOWEVENT_MINIMIZED || 事.window.event == SDL_WINDOWEVENT_HIDDEN) 看不见 = true;
    if (事.window.event == SDL_WINDOWEVENT_RESTORED || 事.window.event == SDL_WINDOWEVENT_SHOWN) 看不见 = false, 要全画 = true;
    return;
  case SDL_MOUSEMOTION: return 输入::鼠标移到(换算(float(事.motion.x), float(事.motion.y)));
  case SDL_MOUSEBUTTONDOWN:
    if (事.button.button == SDL_BUTTON_LEFT) 输入::鼠标按下(换算(float(事.button.x), float(事.button.y)));
    return;
  case SDL_MOUSEBUTTONUP:
    if (事.button.button == SDL_BUTTON_LEFT) 输入::鼠标抬起(换算(float(事.button.x), float(事.button.y)));
    return;
  case SDL_MOUSEWHEEL: return 输入::滚轮(换算(float(事.wheel.mouseX), float(事.wheel.mouseY)), 事.wheel.preciseY);
  case SDL_FINGERDOWN: return 输入::触摸按下(事.tfinger.fingerId, 触点());
  case SDL_FINGERMOTION: return 输入::触摸移到(事.tfinger.fingerId, 触点());
  case SDL_FINGERUP: return 输入::触摸抬起(事.tfinger.fingerId, 触点());
  case SDL_TEXTINPUT: return 输入::文字(事.text.text);
  case SDL_TEXTEDITING: return 输入::组字(事.edit.text);
  case SDL_TEXTEDITING_EXT:
    输入::组字(事.editExt.text);
    // The text of this extended event is allocated by SDL for the receiver, who has to free it.
    return SDL_free(事.editExt.text);
  case SDL_KEYDOWN: return 按键(事.key.keysym);
  }
}

void 窗口::收事件() {
  // No events are requested, but poll still reports errors and hang-ups, so a positive result
  // means that the connection is gone.
  pollfd 那头{接线, 0, 0};
  if (::poll(&那头, 1, 0) > 0) return 引擎::请求退出();
  for (SDL_Event 事; SDL_PollEvent(&事);) 处理(事);
}

void 窗口::跑() {
  auto 上次 = 表针::now(), 下次 = 上次;
  while (!引擎::退出中()) {
    收事件();
    auto 现在 = 表针::now();
    // 拖动窗口、休眠之后不补跑整段时间。
    float 秒 = std::min(std::chrono::duration<float>(现在 - 上次).count(), 0.1f);
    上次 = 现在;
    引擎::推进(秒);

    // The deadline is advanced from the previous deadline and not from now, so inexact sleeps do
    // not add up. At 60 frames a step is about 16.7 ms; a minimised window runs at 20 frames, and
    // the lower bound of 1 prevents division by zero.
    下次 += std::chrono::nanoseconds(1'000'000'000 / std::max(看不见 ? 20 : 引擎::目标帧率(), 1));
    下次 = std::max(下次, 表针::now() - std::chrono::milliseconds(20));  // 落后太多就不追了
    std::this_thread::sleep_until(下次);
  }
}

// 开始不了时只有这一屏。
void 告示(const char* 标题, const std::string& 说明) {
  场景::装入空场景("告示");
  节点* 布 = 节点::创建("画布");
  布->添加<画布>();
  布->添加<图像>([](图像& 底) { 底.设颜色({0.09f, 0.07f, 0.08f, 1}); });
  auto 写 = [&](const char* 名, const std::string& 内容, float 字号, 色彩 色, float 顶, float 高) {
    节点* 行 = 节点::创建(名, 布);
    行->设锚点({0, 1}, {1, 1});
    行->设轴心({0.5f, 1});
    // The anchors stretch the row across the canvas, so -120 leaves a margin of 60 on each side.
    行->设尺寸差({-120, 高});
    行->设位置({0, -顶});
    auto* 字 = 行->添加<文本标签>();
    // Messages can contain paths and data, which should appear as written and not be read as
    // markup.
    字->设富文本(false);
    字->设对齐(横对齐::左, 竖对齐::上);
    字->设字号(字号);
    字->设颜色(色);
    字->设文本(内容);
  };
  写("标题", 标题, 56, {0.95f, 0.6f, 0.45f, 1}, 120, 90);
  写("说明", 说明, 36, {0.88f, 0.85f, 0.8f, 1}, 240, 1900);
}

// 数据有误时不带着残缺的世界开始：把问题列出来，停在这里。
std::string 列出(const std::vector<std::string>& 各条) {
  constexpr size_t 最多 = 20;
  std::string 文;
  // With 25 problems, 20 are listed and the last line counts the other 5.
  for (size_t i = 0; i < 各条.size() && i < 最多; ++i) 文 += "· " + 各条[i] + "\n";
  if (各条.size() > 最多) 文 += "……另有 " + std::to_string(各条.size() - 最多) + " 处，见日志";
  return 文;
}

// 注销时窗口系统先走一步：它的库接着就在原地结束进程，不会再有下一帧。
void 听显示断开() {
  void* 库 = ::dlopen("libX11.so.6", RTLD_LAZY | RTLD_NOLOAD);
  auto 登记 = [&](const char* 名, auto 处理) {
    if (auto 做 = 库 ? reinterpret_cast<void* (*)(decltype(处理))>(::dlsym(库, 名)) : nullptr) 做(处理);
  };
  // The plus sign turns the lambda into a plain function pointer, which the cast in 登记 needs as
  // its parameter type. The exit hooks run right here because Xlib ends the process once the
  // handler returns.
  登记("XSetIOErrorHandler", +[](void*) { return 引擎::请求退出(), 引擎::运行启动(引擎::启动时机::退出之前), 0; });
  登记("XSetErrorHandler", 窗口::画不上);
}

// 声音服务卡住时，关设备要等几十秒；窗口已被收走时，关它等不到头；注销时窗口系统会在任何地方结束进程。
// 该存的早已存好：到了退出这一步，其余都交给操作系统收走。
void 到此为止(int 码, void*) {
  目录::好好结束();
  // _exit does not flush stdio buffers, so this has to come first.
  std::fflush(nullptr);
  ::_exit(码);
}
}  // namespace

int 引擎::运行窗口(const std::string& 首个场景) {
  // 接着输出的程序（tee、启动器）先走了，再写一行日志就会断送这一局。用空函数而不是忽略：打开的网页程序不跟着学。
  std::signal(SIGPIPE, [](int) {});
  bool 独占 = 目录::占住();
  // Only the instance that holds the directory opens the log file, so a second one does not write
  // into the log of the game already running.
  if (独占 && 目录::写不了().empty()) 日志::写入(目录::数据() + "/Player.log");
  if (!目录::写不了().empty()) 日志::错误("[引擎] 存档与设置留不下来：" + 目录::写不了());
  ::on_exit(到此为止, nullptr);
  auto& 窗 = *new 窗口;  // 从不关：见 到此为止
  if (!窗.开着()) return 1;
  听显示断开();
  if (!独占) {
    告示("渊途已经打开了", "同一份存档同时只能玩一局。请回到先打开的那个窗口；它没有反应时，关掉它再来。");
    // The notice needs just the event loop; the exit hooks are not run, as no game was started.
    窗.跑();
    return 1;
  }
  auto 问题 = 资源::检查全部数据();
  if (问题.empty() && !场景::存在(首个场景)) 问题.push_back("没有场景「" + 首个场景 + "」");
  if (!问题.empty()) {
    告示("游戏数据有误，没有开始", 列出(问题));
    窗.跑();
    return 1;
  }
  [[maybe_unused]] static auto* 喇叭 = new 音频::设备;  // 也不关
  启动(首个场景);
  // A hook may withdraw the exit request, and then the window simply goes on running.
  do {
    窗.跑();
    运行启动(启动时机::退出之前);
  } while (!退出中());
  return 0;
}
