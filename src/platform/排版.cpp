/*
 * Turns marked-up text into styled characters, then into lines for a given width. The constructor
 * parses the tags once; 折行 walks the characters, remembers where a break is allowed and closes
 * lines through 收行 and 收末行; 收进 then trims the finished lines to a box. Lines hold only index
 * ranges into 各字, so that array must not change while they are in use. Because 收进 cuts the folded
 * result, it resets 折行宽 so that a later fold to a real width starts afresh.
 */
#include "排版.hpp"
#include "字体.hpp"
#include "数值.hpp"
#include "资源.hpp"
#include <algorithm>
#include <cstdlib>
#include <optional>

namespace {
// 不在行首：收尾的标点。不在行末：起头的标点。
constexpr std::u32string_view 不在行首 = U"，。、；：？！…—～·）】」』》〉〕”’％℃,.;:?!)]}>%";
constexpr std::u32string_view 不在行末 = U"（【「『《〈〔“‘([{<";
constexpr std::u32string_view 成对连写 = U"…—";

bool 空白(char32_t 字) { return 字 == ' ' || 字 == '\t' || 字 == 0x3000; }
bool 西文(char32_t 字) {
  return 字 > ' ' && 字 < 0x2E80 && 成对连写.find(字) == 成对连写.npos && 字 != U'·' && 字 != U'×';
}

bool 可断(char32_t 前, char32_t 后) {
  // Tested first, so in a run of blanks the only break is after the last one.
  if (空白(后)) return false;  // 空白挂在行末
  if (空白(前)) return true;
  if (不在行首.find(后) != 不在行首.npos || 不在行末.find(前) != 不在行末.npos) return false;
  return !(西文(前) && 西文(后));
}
bool 同段(const 排版::字& 前, const 排版::字& 后) { return 后.段 && 前.段 == 后.段; }

// "<名=值>"、"<名 name=\"值\">"、"</名>"
struct 标签 {
  std::string 名;  // 小写
  std::string_view 值;
  bool 收尾 = false;
};
std::optional<标签> 拆标签(std::string_view 内) {
  标签 出;
  if (内.starts_with('/')) {
    出.收尾 = true;
    内.remove_prefix(1);
  }
  size_t 界 = 内.find_first_of("= ");
  出.名 = 文本::小写(内.substr(0, 界));
  // The value starts after the first equals sign, so size=20 and size name="20" both give 20 once
  // the quotes are stripped below.
  if (界 != 内.npos) 出.值 = 内.substr(内.find('=') == 内.npos ? 内.size() : 内.find('=') + 1);
  if (出.值.size() >= 2 && 出.值.front() == '"' && 出.值.back() == '"') 出.值 = 出.值.substr(1, 出.值.size() - 2);
  for (const char* 认得 : {"color", "size", "b", "nobr", "sprite"})
    if (出.名 == 认得) return 出;
  return std::nullopt;
}
}  // namespace

float 排版::字::宽() const {
  // An image is as tall as the font size and keeps its proportions: 64 by 32 at size 20 is 40
  // wide.
  if (图) return 号 * 图->尺寸.x / std::max(图->尺寸.y, 1.0f);
  return 码 == '\n' ? 0 : 号 * 字体::步进(码, 体);
}

排版::排版(std::string_view 文, float 字号, 字体::体 体, bool 富文本) : 缺省号(字号) {
  字 样{0, 字号, {}, 体, nullptr};
  std::vector<std::optional<色彩>> 外色;
  std::vector<float> 外号;
  std::vector<bool> 外粗;
  std::vector<size_t> 外段;
  auto 退 = [](auto& 叠, auto& 现) {
    if (叠.empty()) return;
    现 = 叠.back();
    叠.pop_back();
  };
  auto 加字 = [&](std::string_view 段) {
    for (char32_t 码 : 文本::解码(段)) {
      样.码 = 码;
      if (码 != '\r') 各字.push_back(样);
    }
  };
  auto 用标签 = [&](const 标签& 签) {
    if (签.名 == "color") {
      if (签.收尾) return 退(外色, 样.色);
      // Pushed even when the new colour cannot be parsed, so that the matching closing tag pops
      // its own entry and not an outer one.
      外色.push_back(样.色);
      if (色彩 色; 色彩::解析(签.值, 色)) 样.色 = 色;
    } else if (签.名 == "size") {
      if (签.收尾) return 退(外号, 样.号);
      外号.push_back(样.号);
      if (float 号 = std::strtof(std::string(签.值).c_str(), nullptr); 号 > 0) 样.号 = 号;
    } else if (签.名 == "b") {
      if (签.收尾) return 退(外粗, 样.体.粗);
      外粗.push_back(样.体.粗);
      样.体.粗 = true;
    } else if (签.名 == "nobr") {
      if (签.收尾) return 退(外段, 样.段);
      外段.push_back(样.段);
      // Opening after 5 characters gives run number 6; the plus one keeps 0 free to mean no run.
      样.段 = 各字.size() + 1;
    } else if (auto* 图 = 资源::按名取精灵(签.值)) {
      auto 一个 = 样;
      一个.图 = 图;
      各字.push_back(一个);
    }
  };

  while (!文.empty()) {
    size_t 开 = 富文本 ? 文.find('<') : 文.npos;
    加字(文.substr(0, 开));
    if (开 == 文.npos) break;
    文.remove_prefix(开);
    size_t 闭 = 文.find('>');
    auto 签 = 闭 == 文.npos ? std::nullopt : 拆标签(文.substr(1, 闭 - 1));
    if (签)
      用标签(*签);
    else
      加字("<");  // 不是标签，就是一个小于号
    // After a plain less-than sign only that one character is consumed, so a real tag further on,
    // before the same closing bracket, is still found.
    文.remove_prefix(签 ? 闭 + 1 : 1);
  }
}

void 排版::收行(size_t 起, size_t 止) {
  行 新{起, 止};
  while (新.止 > 起 && 空白(各字[新.止 - 1].码)) --新.止;
  for (size_t i = 起; i < 新.止; ++i) {
    新.宽 += 各字[i].宽();
    新.号 = std::max(新.号, 各字[i].号);
  }
  // An empty line still needs a height: it takes the size of the character it starts at, else of
  // the last character, else the default.
  if (新.号 == 0) 新.号 = 起 < 各字.size() ? 各字[起].号 : 各字.empty() ? 缺省号 : 各字.back().号;
  各行.push_back(新);
}

void 排版::收末行(size_t 起, size_t 止) {
  auto 算一个字 = [](const 字& 这个) { return !空白(这个.码) && 不在行首.find(这个.码) == 不在行首.npos; };
  bool 接上行 = 起 > 0 && !各行.empty() && 各字[起 - 1].码 != '\n';
  if (接上行 && std::count_if(各字.begin() + long(起), 各字.begin() + long(止), 算一个字) == 1) {
    // With the previous line starting at 0 and this one at 10, breaks 9, 8 and 7 are tried,
    // nearest first. The bound is at least 3, so the unsigned counter cannot wrap.
    size_t 最早 = std::max(各行.back().起 + 3, 起 - std::min<size_t>(起, 3));  // 上一行太短，或是一个长词，就算了
    for (size_t 断 = 起 - 1; 断 >= 最早; --断)
      if (可断(各字[断 - 1].码, 各字[断].码) && !同段(各字[断 - 1], 各字[断])) {
        size_t 上行起 = 各行.back().起;
        各行.pop_back();
        收行(上行起, 断);
        起 = 断;
        break;
      }
  }
  收行(起, 止);
}

void 排版::折行(float 宽) {
  if (宽 == 折行宽) return;
  折行宽 = 宽;
  各行.clear();
  constexpr float 容差 = 0.01f;
  size_t 起 = 0, 断点 = 0, 段内断点 = 0;
  float 累计 = 0;
  for (size_t i = 0; i < 各字.size(); ++i) {
    if (各字[i].码 == '\n') {
      收末行(起, i);
      起 = 断点 = i + 1;
      累计 = 0;
      continue;
    }
    // A break at i means the new line starts with character i. Breaks inside a nobr run are kept
    // apart and used only when the line has no other.
    if (i > 起 && 可断(各字[i - 1].码, 各字[i].码)) (同段(各字[i - 1], 各字[i]) ? 段内断点 : 断点) = i;
    累计 += 各字[i].宽();
    // The test i == 起 lets a line take one character however narrow the width is; without it the
    // fold would produce empty lines.
    if (宽 < 0 || 累计 <= 宽 + 容差 || i == 起 || 空白(各字[i].码)) continue;
    size_t 断 = 断点 > 起 ? 断点 : 段内断点 > 起 ? 段内断点 : i;  // 一个词比整行还长时硬断
    收行(起, 断);
    起 = 断点 = 断;
    累计 = 0;
    // Characters from the break up to i were already passed, so their widths are summed again as
    // the start of the new line. 段内断点 needs no reset because it is compared with 起 before use.
    for (size_t k = 断; k <= i; ++k) 累计 += 各字[k].宽();
  }
  收末行(起, 各字.size());
}

void 排版::收进(float 宽, float 高, float 行距, bool 省略号) {
  size_t 留 = 0;
  for (float 用 = 0; 留 < 各行.size() && (用 += 各行[留].高(行距)) <= 高 + 0.5f;) ++留;
  留 = std::max<size_t>(留, 1);
  bool 有余 = 留 < 各行.size();
  各行.resize(留);
  折行宽 = -2;
  for (auto& 行 : 各行) {
    // When lines were dropped, the last one kept is cut too, even if it fits, so that the ellipsis
    // shows there is more.
    bool 截 = 行.宽 > 宽 + 0.5f || (有余 && &行 == &各行.back());
    if (!截) continue;
    float 省宽 = 省略号 ? 行.号 * 字体::步进(U'…', {}) : 0;
    while (行.止 > 行.起 && 行.宽 + 省宽 > 宽) 行.宽 -= 各字[--行.止].宽();
    行.省略 = 省略号;
    行.宽 += 省宽;
  }
}

float 排版::最宽() const {
  float 出 = 0;
  for (auto& 行 : 各行) 出 = std::max(出, 行.宽);
  return 出;
}
float 排版::总高(float 行距) const {
  float 出 = 0;
  for (auto& 行 : 各行) 出 += 行.高(行距);
  return 出;
}
std::string 排版::纯文本() const {
  std::u32string 出;
  for (auto& 字 : 各字)
    if (!字.图) 出 += 字.码;
  return 文本::编码(出);
}
