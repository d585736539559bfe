/*
 * Turns data values into clips, curves and numbered notation, and works out how long a clip lasts.
 * The readers report a problem to 来处 and answer false. Curve evaluation leans on what the curve
 * reader enforces: at least one point, and strictly rising times. The length of each parsed note
 * feeds the duration.
 */
#include "音频片段.hpp"
#include "数值.hpp"
#include <cmath>

登记资产(乐器)
登记资产(音频片段)

const 音频片段* 资源::取音频(std::string_view 路径) { return 加载<音频片段>(路径); }

bool 字段::读(const 数据值& 值, const 音频片段*& 出, 来处& 处) {
  出 = nullptr;
  // An empty value is a valid way to say "no sound": it succeeds with a null pointer. Other input
  // that yields no clip is reported.
  if (值.是空() || (值.是文本() && 值.文本().empty())) return true;
  if (值.是文本()) 出 = 资源::取音频(值.文本());
  if (!出) 处.报告("没有声音“" + 值.文本() + "”");
  return 出 != nullptr;
}

// Holds the first value before the first point and the last value after the final one. Halfway
// between 100 and 400, linear gives 250 while equal ratio gives 100 × 4^0.5 = 200. Equal ratio
// needs nonzero values of the same sign.
float 曲线::取(float 秒, float 全长, bool 等比) const {
  float 时 = 按比例 ? 秒 / 全长 : 秒;
  if (时 <= 点[0].x) return 点[0].y;
  for (size_t i = 1; i < 点.size(); ++i) {
    if (时 >= 点[i].x) continue;
    float 比 = (时 - 点[i - 1].x) / (点[i].x - 点[i - 1].x);
    return 等比 ? 点[i - 1].y * std::pow(点[i].y / 点[i - 1].y, 比) : 数值::插值(点[i - 1].y, 点[i].y, 比);
  }
  return 点.back().y;
}

bool 字段::读(const 数据值& 值, 曲线& 出, 来处& 处) {
  if (值.是数()) return 出 = 曲线(float(值.小数())), true;
  if (!值.是数组() || 值.元素().empty()) return 处.报告("曲线应为一个数，或 [起, 止]，或 [[秒, 值], …]"), false;
  曲线 新;
  新.点.clear();
  // The first element fixes the form for the whole list. Plain numbers are spread evenly over the
  // length: [3, 5, 9] gets times 0, 0.5 and 1.
  新.按比例 = 值.元素()[0].是数();
  for (auto& 项 : 值.元素()) {
    bool 是对 = 项.是数组() && 项.元素().size() == 2 && 项.元素()[0].是数() && 项.元素()[1].是数();
    if (新.按比例 ? !项.是数() : !是对) return 处.报告("曲线的各点写法不一"), false;
    float 时 = 新.按比例 ? float(新.点.size()) / float(std::max<size_t>(值.元素().size() - 1, 1)) : float(项.元素()[0].小数());
    // Equal times would make 取 divide by zero between the two points.
    if (!新.点.empty() && 时 <= 新.点.back().x) return 处.报告("曲线的时刻应越来越晚"), false;
    新.点.push_back({时, float(新.按比例 ? 项.小数() : 项.元素()[1].小数())});
  }
  // Assigned only once every point has passed, so a failed read leaves the old curve as it was.
  return 出 = std::move(新), true;
}

// ---- 简谱 ----

float 简谱::格数() const {
  float 和 = 0;
  for (auto& 号 : 各记号) 和 += 号.格数;
  return 和;
}

namespace {
// 读一个音，前移；读不懂时答 假。
bool 读音(std::u32string_view& 字, 简谱::音& 音) {
  // Accidentals come before the digit and add up: "##" raises by 2.
  for (; !字.empty() && (字[0] == '#' || 字[0] == 'b'); 字.remove_prefix(1)) 音.升降 += 字[0] == '#' ? 1 : -1;
  if (字.empty()) return false;
  // Degrees are stored from 0, so '8' becomes 7, the same as "1'" (0 + 7). An 'x' leaves the
  // degree at its initial value.
  if (字[0] >= '1' && 字[0] <= '9')
    音.级 = int(字[0] - '1');
  else if (字[0] != 'x')
    return false;
  字.remove_prefix(1);
  for (; !字.empty() && (字[0] == '\'' || 字[0] == ','); 字.remove_prefix(1)) 音.级 += 字[0] == ',' ? -7 : 7;
  return true;
}

// Needs a nonempty token. A bracket collects several notes, '0' adds none and is a rest, and
// anything else must be a single note.
bool 读记号(std::u32string_view 字, 简谱::记号& 号) {
  if (字[0] == '[') {
    字.remove_prefix(1);
    while (!字.empty() && 字[0] != ']')
      if (!读音(字, 号.各音.emplace_back())) return false;
    if (字.empty()) return false;
    字.remove_prefix(1);
  } else if (字[0] == '0') {
    字.remove_prefix(1);
  } else if (!读音(字, 号.各音.emplace_back())) {
    return false;
  }
  // Suffixes apply in turn and the length marks multiply: "5_." lasts 0.5 × 1.5 = 0.75 of the
  // initial length.
  for (char32_t 尾 : 字) switch (尾) {
      case '_': 号.格数 /= 2; break;
      case '.': 号.格数 *= 1.5f; break;
      case '!': 号.力度 = 1.4f; break;
      case '~': 号.力度 = 0.6f; break;
      case '?': 号.随缘 = true; break;
      case U'大': 号.三度 = 4; break;
      case U'小': 号.三度 = 3; break;
      default: return false;
    }
  return true;
}
}  // namespace

bool 字段::读(const 数据值& 值, 简谱& 出, 来处& 处) {
  出.各记号.clear();
  if (!值.是文本()) return 处.报告("简谱应为文本"), false;
  for (auto& 段 : 文本::拆分(文本::替换(值.文本(), "\n", " "), " ", true)) {
    if (段 == "|") continue;
    // A dash lengthens the note before it. With nothing before it, it falls through to 读记号, which
    // rejects it.
    if (段 == "-" && !出.各记号.empty()) {
      出.各记号.back().格数 += 1;
      continue;
    }
    if (!读记号(文本::解码(段), 出.各记号.emplace_back())) return 处.报告("简谱里读不懂“" + 段 + "”"), false;
  }
  return true;
}

// ---- 时长 ----

static float 层止(const 音层& 层) {
  // The last repeat starts after 次 − 1 gaps, each stretched by the scatter: 3 repeats, 0.5 s
  // apart, scatter 0.2, begin the last one 1.2 s late. A layer without a length counts as 0.3 s.
  return 层.起 + float(层.次 - 1) * 层.间隔 * (1 + 层.散) + (层.秒 > 0 ? 层.秒 : 0.3f) + 层.释放;
}

float 音频片段::时长() const {
  // An explicit length wins, then a bar count, and only then the measured content. Two bars of 4
  // beats at speed 120 last 8 × 0.5 = 4 s; the reverb tail is added only when not looping, so a
  // loop keeps its exact bar length.
  if (秒 > 0) return 秒;
  float 每拍 = 60 / 速度;
  if (小节 > 0) return float(小节 * 拍) * 每拍 + (循环 ? 0 : 混响.秒);
  float 止 = 0;
  for (auto& 一层 : 层) 止 = std::max(止, 层止(一层));
  for (auto& 部 : 声部) {
    float 余音 = 0;
    if (部.乐器)
      for (auto& 一层 : 部.乐器->层) 余音 = std::max(余音, 层止(一层));
    // Bars are numbered from 1, so a part with 从 = 1 starts at time 0. The longest layer of its
    // instrument is added for the final note to ring out.
    止 = std::max(止, float((部.从 - 1) * 拍) * 每拍 + 部.谱.格数() * 部.格 * 每拍 + 余音);
  }
  return 止 + (混响.量 > 0 ? 混响.秒 * 0.6f : 0) + (回声.量 > 0 ? 回声.秒 * 2 : 0);
}
