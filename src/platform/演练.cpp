/*
 * Plays a script of text commands against the running game and returns 0 when it got through, 1
 * when it did not. Each line has its arguments filled in, is split into words and is dispatched
 * through a table of member functions. The steps inject pointer and key input, advance the engine
 * in fixed frames, or look at the text and nodes on screen. A failed step throws 失败, which
 * collects script name and line number on its way up to 演练::运行. Saves go to a temporary directory,
 * which has to be in place before the engine starts.
 */
#include "演练.hpp"
#include "引擎.hpp"
#include "指针.hpp"
#include "控件.hpp"
#include "数值.hpp"
#include "文件.hpp"
#include "文本标签.hpp"
#include "日志.hpp"
#include "画布.hpp"
#include "看字.hpp"
#include "节点.hpp"
#include "输入.hpp"
#include "随机.hpp"
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <optional>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {
constexpr float 一帧 = 1.0f / 60;

struct 失败 : std::runtime_error {
  using std::runtime_error::runtime_error;
};
using 词组 = std::vector<std::string>;

// Splits at blanks. A word that starts with a quote runs to the closing quote and keeps its
// spaces, and # starts a comment where a word would begin, so a#b stays one word. The line 点 "开 始"
// # x gives 点 and 开 始; a blank line gives an empty list.
词组 拆词(const std::string& 行) {
  词组 出;
  size_t 位 = 0;
  while ((位 = 行.find_first_not_of(" \t\r", 位)) != 行.npos && 行[位] != '#') {
    bool 引 = 行[位] == '"';
    size_t 止 = 引 ? 行.find('"', 位 + 1) : 行.find_first_of(" \t\r", 位);
    if (引 && 止 == 行.npos) throw 失败("引号没有合上");
    // 引 counts as 0 or 1 here and drops the quotes: for "ab" at position 0, 止 is 3, so two
    // characters are taken from position 1 and the search resumes at 4.
    出.push_back(行.substr(位 + 引, (止 == 行.npos ? 行.size() : 止) - 位 - 引));
    位 = 止 == 行.npos ? 行.size() : 止 + 引;
  }
  return 出;
}

// ---- 屏幕上看得见什么 ----
bool 看得见文字(const std::string& 文) {
  for (auto* 签 : 看字::看得见的())
    if (文本::含有(签->纯文本(), 文)) return true;
  return false;
}

void 照下(const fs::path& 脚本, const std::string& 名) {
  auto 去处 = fs::path(渊途_生成目录).parent_path() / "截图" / (脚本.stem().string() + "-" + 名 + ".png");
  fs::create_directories(去处.parent_path());
  if (!画面::截图(去处.string())) throw 失败("截图没有写成：" + 去处.string());
  std::cout << "截图 " << 去处.string() << std::endl;
}

// Also called by 重新打开 after a reset, so a reopened game starts from the same clock and seed as the
// first one.
void 开机() {
  日志::捕获();
  时钟::固定启动以来(0);  // 帧跑得飞快，它得跟着帧走
  随机::播种(1);          // 同一份脚本每次都一样，标题画面抽过的也算
  引擎::启动("开始");
}

// ---- 一份脚本 ----
class 一场 {
public:
  explicit 一场(fs::path 脚本, 词组 各参 = {}) : 脚本(std::move(脚本)), 各参(std::move(各参)) {}

  // A script started by 接着演 throws through its caller's loop too, so the message carries both
  // places, outer script first.
  void 演() {
    std::ifstream 流(脚本);
    if (!流) throw 失败("读不了脚本 " + 脚本.string());
    int 行号 = 0;
    for (std::string 行; std::getline(流, 行);) {
      ++行号;
      try {
        做(拆词(填参(行)));
      } catch (const 失败& 错) {
        throw 失败(脚本.string() + ":" + std::to_string(行号) + "：" + 错.what());
      }
    }
  }

private:
  using 做法 = void (一场::*)(const 词组&);

  // Works on the raw line before it is split, so an argument with spaces becomes several words
  // unless the script puts the placeholder in quotes. {0} is the first word after the file name in
  // 接着演.
  std::string 填参(std::string 行) const {
    for (size_t i = 0; i < 各参.size(); ++i) 行 = 文本::替换(行, "{" + std::to_string(i) + "}", 各参[i]);
    return 行;
  }

  // 若有, 反复 and 重复 come back here with the rest of their words, so the exit and log checks below
  // also follow each inner step.
  void 做(const 词组& 句) {
    static const std::map<std::string, 做法> 各句{
        {"等", &一场::等},         {"点", &一场::点},         {"按住", &一场::按住},     {"拖", &一场::拖},
        {"拖着", &一场::拖着},     {"松手", &一场::松手},
        {"滚", &一场::滚},         {"打字", &一场::打字},     {"按键", &一场::按键},     {"期望", &一场::期望},
        {"期望没有", &一场::期望没有}, {"直到", &一场::直到}, {"若有", &一场::若有},     {"反复", &一场::反复},
        {"重复", &一场::重复},
        {"截图", &一场::截图},     {"种子", &一场::种子},     {"日期", &一场::日期},     {"场景", &一场::换场景},
        {"关窗口", &一场::关窗口}, {"容许错误", &一场::容许},
        {"接着演", &一场::接着演}};
    if (句.empty()) return;
    auto 处 = 各句.find(句[0]);
    if (处 == 各句.end()) throw 失败("不认得“" + 句[0] + "”");
    (this->*处->second)({句.begin() + 1, 句.end()});
    if (引擎::退出中()) 重新打开();
    查错误();
  }

  // Rounds up to whole frames: 0.02 seconds runs two, and zero or less runs none.
  void 走(float 秒) {
    for (float 过 = 0; 过 < 秒; 过 += 一帧) 引擎::推进(一帧);
  }

  // Messages go to stderr even when errors are tolerated. 容许错误 belongs to one 一场, so a script
  // started by 接着演 begins strict again.
  void 查错误() {
    for (auto& 行 : 日志::取出()) {
      std::cerr << 行.文 << "\n";
      if (行.级 == 日志::级别::错误 && !容许错误) throw 失败("游戏记下了错误：" + 行.文);
    }
  }

  // ---- 词的意思 ----
  static const std::string& 第(const 词组& 词, size_t 位) {
    if (位 >= 词.size()) throw 失败("话没有说完");
    return 词[位];
  }
  static bool 是数(const std::string& 文) { return 文.find_first_not_of("0123456789.-") == 文.npos && !文.empty(); }
  static float 数(const 词组& 词, size_t 位) {
    if (!是数(第(词, 位))) throw 失败("“" + 词[位] + "”应当是个数");
    return std::stof(词[位]);
  }

  // 名字、路径或文字所指的，同名的可能有几个：文字恰好相同的在前，其中按得动的又在前。
  static std::vector<节点*> 所指(const std::string& 名) {
    std::vector<节点*> 出;
    if (节点* 有 = 场景::按名找(名)) 出.push_back(有);
    std::multimap<int, 节点*> 各签;
    for (auto* 签 : 看字::看得见的())
      if (auto 文 = 签->纯文本(); 文本::含有(文, 名)) {
        节点* 物 = 签->本节点();
        // The key is the rank: 0 exact text on a control, 1 exact text elsewhere, 2 partial text
        // on a control, 3 partial elsewhere. Equal ranks keep the order in which the labels were
        // listed.
        各签.emplace((文 == 名 ? 0 : 2) + (物->向上取<控件>() ? 0 : 1), 物);
      }
    for (auto& [次, 物] : 各签) 出.push_back(物);
    return 出;
  }

  // 吃掉一个目标：两个数是点，否则是一个名字，答它看得见、点得中的一处。
  static 向量2 取点(const 词组& 词, size_t& 位) {
    // Both words must be numbers; a lone number is looked up as a name. Coordinates are in design
    // units, so on a screen 540 wide the pair 200 400 becomes 100, 200. 位 moves past what was
    // used, so the caller can read on from there.
    if (是数(第(词, 位)) && 位 + 1 < 词.size() && 是数(词[位 + 1])) {
      float 倍 = 屏幕::宽() / 屏幕::设计尺寸.x;
      位 += 2;
      return {数(词, 位 - 2) * 倍, 数(词, 位 - 1) * 倍};
    }
    auto& 名 = 词[位++];
    auto 各个 = 所指(名);
    if (各个.empty()) throw 失败("找不到“" + 名 + "”");
    向量2 处;
    for (节点* 物 : 各个)
      if (模拟指针::点得中(*物, 处)) return 处;
    // No candidate can be hit, so the message names what lies over the centre of the best match.
    auto 挡着 = 指针::命中(各个[0]->世界包围().中心());
    throw 失败("“" + 名 + "”点不到，" + (挡着.empty() ? "它不接收指针" : "上面是“" + 挡着[0]->名() + "”"));
  }

  static bool 点得到(const std::string& 名) {
    向量2 处;
    return std::ranges::any_of(所指(名), [&](节点* 物) { return 模拟指针::点得中(*物, 处); });
  }

  // 界面可能正滑进来、正淡出去：做不到就再看一眼，至多等一秒。
  template <class 做的> auto 等稳(const 做的& 做) {
    // Only 失败 is retried. The last attempt stands outside the try, so its message is the one that
    // reaches the script's author.
    for (float 过 = 0; 过 < 1; 过 += 一帧) try {
        return 做();
      } catch (const 失败&) {
        引擎::推进(一帧);
      }
    return 做();
  }

  // ---- 动手 ----
  void 等(const 词组& 词) { 走(数(词, 0)); }
  void 点(const 词组& 词) {
    // Kept across the attempts: a click needs two accepted positions less than 2 design units
    // apart, so even a target at rest costs one extra frame. An attempt refused by the check for
    // pressing leaves it unchanged.
    std::optional<向量2> 上次;
    模拟指针::点(等稳([&] {
      size_t 位 = 0;
      向量2 处 = 取点(词, 位);
      if (auto 中 = 指针::命中(处); 指针::按重了(处) || (!中.empty() && !画布组::允许交互(*中[0]))) throw 失败("“" + 词[0] + "”按不动");
      if (上次 && (处 - *上次).长度() < 2 * 屏幕::宽() / 屏幕::设计尺寸.x) return 处;  // 大窗口里也不多等几帧
      上次 = 处;
      throw 失败("“" + 词[0] + "”一直在动");
    }));
  }
  void 按住(const 词组& 词) {
    size_t 位 = 0;
    向量2 处 = 取点(词, 位);
    模拟指针::长按(处, 数(词, 位));
  }
  void 拖(const 词组& 词) {
    拖着(词);
    松手({});
  }
  // Leaves the pointer down, so a script can look at the screen in mid-drag before 松手. Several
  // stops may follow, as in 拖着 甲 到 乙 到 丙, and each is located only once the drag has reached the
  // one before.
  void 拖着(const 词组& 词) {
    size_t 位 = 0;
    向量2 从 = 取点(词, 位);
    模拟指针::按下(从);
    引擎::推进(一帧);
    模拟指针::移到(从 = 从 + 向量2{0, 30});  // 有的去处拖起来才出现
    走(2 * 一帧);
    do {
      if (第(词, 位++) != "到") throw 失败("应当是：拖 甲 到 乙");
      向量2 到 = 取点(词, 位);
      // Twenty equal moves with a frame after each: from x 100 to 300 the pointer advances 10 at a
      // time, so the game sees a path and not a jump.
      for (int i = 1; i <= 20; ++i) {
        模拟指针::移到(从 + (到 - 从) * (float(i) / 20));
        引擎::推进(一帧);
      }
      从 = 到;
    } while (位 < 词.size());
  }
  void 松手(const 词组&) {
    模拟指针::抬起();
    引擎::推进(一帧);
  }
  void 滚(const 词组& 词) {
    size_t 位 = 0;
    向量2 处 = 取点(词, 位);
    float 格 = 数(词, 位);
    // The sign gives the direction and the whole part the number of notches: -3 sends three events
    // of -1, while 0.5 sends none.
    for (int i = 0; i < std::abs(int(格)); ++i) {
      模拟指针::滚(处, 格 > 0 ? 1.0f : -1.0f);
      引擎::推进(一帧);
    }
  }
  void 打字(const 词组& 词) {
    if (!输入框::当前()) throw 失败("没有输入框在等人打字");
    模拟指针::打字(第(词, 0).c_str());
    引擎::推进(一帧);
  }
  void 按键(const 词组& 词) {
    static const std::map<std::string, 输入::键> 各键{
        {"回车", 输入::键::回车}, {"退格", 输入::键::退格}, {"取消", 输入::键::取消},
        {"左", 输入::键::左},     {"右", 输入::键::右},     {"全选", 输入::键::全选}};
    auto 处 = 各键.find(第(词, 0));
    if (处 == 各键.end()) throw 失败("没有“" + 词[0] + "”这个键");
    输入::按键(处->second);
    引擎::推进(一帧);
  }

  // ---- 看 ----
  void 期望(const 词组& 词) {
    等稳([&] { 看(词); });
  }
  void 看(const 词组& 词) {
    // A single word asks for visible text that contains it. With a second word the first names a
    // node, and 文字 then compares the whole text.
    auto& 名 = 第(词, 0);
    if (词.size() == 1) {
      if (!看得见文字(名)) throw 失败("看不见“" + 名 + "”");
      return;
    }
    auto& 状态 = 词[1];
    auto 各个 = 所指(名);
    节点* 物 = 各个.empty() ? nullptr : 各个[0];
    if (状态 == "隐藏") {
      if (物) throw 失败("“" + 名 + "”还显示着");
      // Tells a hidden node from a misspelt name. The lookup uses the last part of a path, so
      // 界面/确定 looks for 确定; without a slash rfind gives npos, and adding 1 wraps to 0, which keeps
      // the whole name.
      if (!场景::根()->按名(名.substr(名.rfind('/') + 1))) throw 失败("没有“" + 名 + "”这个节点");
      return;
    }
    if (!物) throw 失败("找不到“" + 名 + "”");
    if (状态 == "显示") return;
    if (状态 == "文字") {
      auto* 签 = 物->向下取<文本标签>(true);
      if (!签 || 签->纯文本() != 第(词, 2)) throw 失败("“" + 名 + "”上写的是“" + (签 ? 签->纯文本() : "") + "”");
      return;
    }
    auto* 件 = 物->向上取<控件>();
    if (状态 != "可用" && 状态 != "停用") throw 失败("不认得状态“" + 状态 + "”");
    if (!件 || 件->现在可用() != (状态 == "可用")) throw 失败("“" + 名 + "”" + (件 ? "不是" + 状态 + "的" : "不是控件"));
  }
  // Passes at the first look that does not find the text, so it allows a fading text about a
  // second to go but does not prove that it stays away.
  void 期望没有(const 词组& 词) {
    等稳([&] {
      if (看得见文字(第(词, 0))) throw 失败("不该看见“" + 词[0] + "”");
    });
  }
  void 直到(const 词组& 词) {
    // The word at index 1 is filler, as in 直到 胜利 最多 30. The limit is counted in engine time, and a
    // logged error ends the wait early.
    float 最多 = 词.size() > 1 ? 数(词, 2) : 10;
    for (float 过 = 0; !看得见文字(第(词, 0)); 过 += 0.1f) {
      if (过 >= 最多) throw 失败("等了 " + 文本::数(最多) + " 秒也没有看见“" + 词[0] + "”");
      走(0.1f);
      查错误();
    }
  }
  // Judges the present moment without waiting, and skips the rest of the line quietly when the
  // condition fails.
  void 若有(const 词组& 词) {
    auto& 名 = 第(词, 0);
    if (看得见文字(名) || 点得到(名)) 做({词.begin() + 1, 词.end()});
  }
  void 反复(const 词组& 词) {
    // In 反复 点 下一步 直到 完成 最多 5 the first 直到 divides the action from the goal, and index 3 of the
    // second half is the limit. The goal is tested before each round, so the action may not run at
    // all.
    auto 界 = std::find(词.begin(), 词.end(), "直到");
    词组 句(词.begin(), 界), 后(界, 词.end());
    int 最多 = 后.size() > 2 ? int(数(后, 3)) : 20;
    for (int 次 = 0; !看得见文字(第(后, 1)); ++次) {
      if (次 >= 最多) throw 失败("做了 " + std::to_string(最多) + " 次也没有看见“" + 后[1] + "”");
      做(句);
      走(0.5f);
    }
  }

  void 重复(const 词组& 词) {
    for (int 次 = int(数(词, 0)); 次 > 0; --次) 做({词.begin() + 1, 词.end()});
  }

  // ---- 布置 ----
  void 截图(const 词组& 词) {
    // The picture is written before the text is checked, so it exists to look at when the check
    // fails.
    照下(脚本, 第(词, 0));
    if (auto 错 = 看字::毛病(); !错.empty()) throw 失败(错);
  }
  void 种子(const 词组& 词) { 随机::播种(std::stoull(第(词, 0))); }
  void 日期(const 词组& 词) {
    时钟::日期时刻 时{};
    auto 文 = 第(词, 0) + " " + (词.size() > 1 ? 词[1] : "12:00:00");
    if (std::sscanf(文.c_str(), "%d-%d-%d %d:%d:%d", &时.年, &时.月, &时.日, &时.时, &时.分, &时.秒) != 6)
      throw 失败("日期应当写成 2025-05-05 08:00:00");
    时钟::固定现在(时);
  }
  void 换场景(const 词组& 词) {
    if (!场景::装入(第(词, 0))) throw 失败("没有场景“" + 词[0] + "”");
    // A component does not get 开始时 in the frame that created it, so the second frame lets those
    // made during the first one start.
    引擎::推进(一帧);
    引擎::推进(一帧);
  }
  void 关窗口(const 词组&) { 引擎::请求退出(true); }
  // The exit hooks may withdraw the request, and then the same game goes on. Otherwise the log is
  // read before the reset, and the new start finds the saves of the old one, because the temporary
  // directory lives on.
  void 重新打开() {
    引擎::运行启动(引擎::启动时机::退出之前);
    if (!引擎::退出中()) return;  // 留住了
    查错误();
    引擎::复位();
    开机();
  }
  void 容许(const 词组&) { 容许错误 = true; }
  // The path is relative to the folder of the current script, and the engine keeps its state, so
  // the other script goes on from the present screen.
  void 接着演(const 词组& 词) { 一场(脚本.parent_path() / 第(词, 0), {词.begin() + 1, 词.end()}).演(); }

  fs::path 脚本;
  词组 各参;
  bool 容许错误 = false;
};

// Runs while a failure is being reported, so a screenshot that fails here is printed and does not
// replace the first error.
void 说出屏幕(const std::string& 脚本) try {
  std::cerr << "屏幕上有（场景“" << 场景::当前名() << "”）：\n";
  for (auto* 签 : 看字::看得见的()) std::cerr << "  " << 签->本节点()->名() << "：" << 签->纯文本() << "\n";
  照下(脚本, "停在这里");
} catch (const 失败& 错) {
  std::cerr << 错.what() << "\n";
}

// 存档、设置与缓存都在一个新的临时目录里，别动玩家自己的。
class 临时的家 {
public:
  临时的家() {
    auto 模样 = (fs::temp_directory_path() / "渊途演练-XXXXXX").string();
    // mkdtemp writes the final name over the X characters in place, so it needs a writable buffer.
    if (!mkdtemp(模样.data())) throw 失败("造不出临时目录 " + 模样);
    处 = 模样;
    目录::改用(处 / "数据", 处 / "缓存");
  }
  ~临时的家() {
    std::error_code 不管;
    fs::remove_all(处, 不管);
  }

private:
  fs::path 处;
};
}  // namespace

int 演练::运行(const std::string& 脚本) {
  try {
    临时的家 家;
    开机();
    一场(脚本).演();
    // Skipped on failure, so the scene is still loaded when 说出屏幕 describes it; the temporary
    // directory is already gone by then.
    引擎::复位();
  } catch (const 失败& 错) {
    std::cerr << 错.what() << "\n";
    说出屏幕(脚本);
    return 1;
  }
  return 0;
}
