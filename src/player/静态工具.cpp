/*
 * Serves screens and game rules with shared helpers: text for numbers and quality, forging odds,
 * reward delivery and dismantling yields. Item rewards start in 发放奖励, which picks a pool or a
 * fixed item and ends in 放入仓库; when that refuses, delivery stops and what was already stored is
 * kept and reported. Random rewards draw through 签筒. Forging odds all derive from 装备品阶权重, and
 * 结算分解产出 adds one roll to the fixed yield from 获取分解产出.
 */
#include "静态工具.hpp"
#include "../data/奖励.hpp"
#include "../data/技能卷轴.hpp"
#include "../data/技能配置.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品数据管理器.hpp"
#include "../data/职业配置.hpp"
#include "../data/装备数值换算.hpp"
#include "../data/装备配置.hpp"
#include "../data/词条配置.hpp"
#include "../data/转职卷轴.hpp"
#include "../dungeon/副本环境管理器.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../platform/精灵.hpp"
#include "../platform/节点.hpp"
#include "../platform/随机.hpp"
#include "../ui/UI管理器.hpp"
#include "玩家数据.hpp"
#include <numeric>
#include <stdexcept>

// ---- 写法 ----

std::string 静态工具::格式化大数(int64_t 数值) {
  if (数值 > -10000 && 数值 < 10000) return std::to_string(数值);
  return 文本::数(double(数值) / 10000) + "万";
}

// Walks from thousands to ones and writes a zero only when a later digit follows: 1005 gives 一千零五,
// while 1500 gives 一千五百 with nothing after it.
std::string 静态工具::中文数字(int num) {
  static constexpr std::string_view 数字[]{"零", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
  if (num < 0 || num > 9999) throw std::out_of_range("仅支持0~9999范围内数字");
  if (num == 0) return std::string(数字[0]);
  std::string 文;
  bool 隔着零 = false;
  for (auto [权, 单位] : {std::pair(1000, "千"), {100, "百"}, {10, "十"}, {1, ""}}) {
    int 位 = num / 权 % 10;
    if (位 == 0) {
      隔着零 = !文.empty();
      continue;
    }
    if (隔着零) 文 += 数字[0];
    隔着零 = false;
    文.append(数字[位]).append(单位);
  }
  // 10 to 19 drop the leading 一, so 15 reads 十五; 115 keeps it as 一百一十五.
  return 文.starts_with("一十") ? 文.substr(数字[1].size()) : 文;
}

struct 品阶写法 {
  const char* 名称;
  const char* 文字色;
  色彩 颜色;
};
static const 品阶写法& 写法(int 品阶) {
  static const 品阶写法 各品阶[]{{"未知品阶", "#999999", {0.525f, 0.603f, 0.392f}}, {"精良", "#77ee77", {0.525f, 0.603f, 0.392f}},
                          {"稀有", "#66ccff", {0.274f, 0.396f, 0.49f}},      {"卓越", "#cc88ff", {0.549f, 0.4f, 0.58f}},
                          {"史诗", "#ffbb44", {0.854f, 0.388f, 0}},          {"传说", "#ff4444", {0.7137255f, 0.1845282f, 0.1845282f}}};
  static const 品阶写法 其他{"未知品阶", "#ffffff", {0, 0, 0}};
  // Qualities outside 0 to 5 share the fallback, so the table index stays in range.
  return 品阶 >= 0 && 品阶 <= 5 ? 各品阶[品阶] : 其他;
}

std::string 静态工具::获取品阶名称(int 品阶数字) { return 写法(品阶数字).名称; }
色彩 静态工具::获取品阶颜色(int 品阶) { return 写法(品阶).颜色; }
std::string 静态工具::获取带品质颜色名称(const std::string& 物品名称, int 物品品质) {
  return std::string("<color=") + 写法(物品品质).文字色 + ">" + 物品名称 + "</color>";
}

std::string 静态工具::获取装备显示名(const 物品实例* 物品) {
  if (!物品 || !物品->数据) return "";
  auto* 前缀 = 物品->装备前缀;
  return 前缀 && !前缀->前缀名称.empty() ? 前缀->前缀名称 + "之" + 物品->数据->物品名 : 物品->数据->物品名;
}

void 静态工具::适配图片尺寸(节点* rect, const 精灵* sprite, float maxWidth, float maxHeight) {
  if (!rect || !sprite) return 日志::警告("[适配图片尺寸] 缺少矩形或图片");
  // The smaller ratio wins: a 200×100 picture in a 100×100 box scales by 0.5 to 100×50.
  rect->设尺寸(sprite->尺寸 * std::min(maxWidth / sprite->尺寸.x, maxHeight / sprite->尺寸.y));
}

// ---- 锻造与赌博的品阶 ----

std::array<float, 5> 静态工具::装备品阶权重(int totalMakeCount) {
  float 次数 = float(totalMakeCount);
  // Forging more lifts only the top two qualities: after 10 the weights are 25, 25, 15, 27 and 23,
  // summing to 115. The fourth reaches its cap at 37 forgings, the fifth at 49.
  return {25, 25, 15, std::min(7 + 2 * 次数, 80.0f), std::min(3 + 2 * 次数, 100.0f)};
}

static float 合计(const std::array<float, 5>& 权重) { return std::accumulate(权重.begin(), 权重.end(), 0.0f); }

std::array<float, 5> 静态工具::获取锻造品阶概率(int totalMakeCount) {
  auto 权重 = 装备品阶权重(totalMakeCount);
  float 总和 = 合计(权重);
  // With 10 forgings, quality 5 gets 23 / 115, or 20 percent.
  for (float& 项 : 权重) 项 = 项 / 总和 * 100;
  return 权重;
}

int 静态工具::随机锻造装备品质(int totalMakeCount) {
  auto 权重 = 装备品阶权重(totalMakeCount);
  float 掷出 = 随机::小数(0, 合计(权重));
  float 累计 = 0;
  // After 10 forgings, a roll of 60 passes the totals 25 and 50 and stops at 65, giving quality 3.
  // Quality 1 is the answer if float rounding leaves the total just short of the roll.
  for (int 品阶 = 1; 品阶 <= 5; ++品阶)
    if ((累计 += 权重[size_t(品阶 - 1)]) >= 掷出) return 品阶;
  return 1;
}

// ---- 发放 ----

bool 静态工具::放入仓库(const 物品配置* 物品) {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->后台放入仓库(物品);
}
bool 静态工具::放入仓库(const std::shared_ptr<物品实例>& 物品) {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->后台放入仓库(物品);
}

std::string 静态工具::发放奖励(const 奖励* 奖励数据) {
  auto* 玩家 = 玩家数据::Instance();
  if (!奖励数据 || !玩家) return "";
  // An amount of zero or less still gives one.
  int 数量 = std::max(奖励数据->奖励值, 1);
  switch (奖励数据->奖励类型) {
    case 奖励类型::指定物品:
      if (奖励数据->奖励物品) return 发放物品(奖励数据->奖励物品, 数量);
      日志::警告("[发放奖励] 指定物品奖励缺少物品配置");
      return "";
    case 奖励类型::金币: 玩家->获得金币(数量, true); return 文本::格式("金币+{0}", 数量);
    case 奖励类型::贤者之石碎片: 玩家->增加贤者之石碎片(数量); return 文本::格式("贤者之石碎片+{0}", 数量);
    case 奖励类型::随机技能晶石: return 发放随机物品(随机技能晶石池(*奖励数据), 数量, "随机技能晶石");
    case 奖励类型::随机转职晶石: return 发放随机物品(随机转职晶石池(*奖励数据), 数量, "随机转职晶石");
    case 奖励类型::随机装备: return 发放随机装备(*奖励数据);
  }
  日志::警告(文本::格式("[发放奖励] 未处理的奖励类型：{0}", int(奖励数据->奖励类型)));
  return "";
}

std::string 静态工具::发放物品(const 物品配置* 配置, int 数量) {
  if (!配置 || 数量 <= 0) return "";
  int 发出 = 0;
  while (发出 < 数量 && 放入仓库(配置)) ++发出;
  if (发出 == 0) {
    UI管理器::提示("仓库已满，" + 配置->物品名 + "未能发放");
    return "";
  }
  if (发出 < 数量) UI管理器::提示(文本::格式("仓库已满，{0}只发放了{1}/{2}", 配置->物品名, 发出, 数量));
  return 文本::格式("{0}X{1}", 配置->物品名, 发出);
}

// 不重样地抽；抽空之后从头再来。
class 签筒 {
public:
  // Keeps a reference, so the pool must outlive this object; it must also be non-empty, which both
  // callers check first.
  explicit 签筒(const std::vector<const 物品配置*>& 全部) : 全部(全部) {}
  const 物品配置* 抽() {
    if (剩余.empty()) 剩余 = 全部;
    auto 处 = 剩余.begin() + 随机::整数(0, int(剩余.size()));
    auto* 抽到 = *处;
    剩余.erase(处);
    return 抽到;
  }

private:
  const std::vector<const 物品配置*>& 全部;
  std::vector<const 物品配置*> 剩余;
};

std::string 静态工具::发放随机物品(const std::vector<const 物品配置*>& 池, int 数量, const std::string& 池说明) {
  if (池.empty()) {
    日志::警告("[发放奖励] " + 池说明 + "池为空，无法发放");
    return "";
  }
  std::vector<std::string> 发出;
  签筒 签(池);
  for (int 次 = 0; 次 < 数量; ++次) {
    auto* 抽到 = 签.抽();
    // A null entry uses up one of the draws without giving anything.
    if (!抽到) continue;
    if (!放入仓库(抽到)) {
      UI管理器::提示("仓库已满，奖励发放失败");
      break;
    }
    发出.push_back(抽到->物品名);
  }
  return 文本::连接(发出, "、");
}

std::vector<const 物品配置*> 静态工具::随机技能晶石池(const 奖励& 奖励数据) {
  auto 池 = 物品数据管理器::获取物品列表(物品类型::技能晶石);
  std::erase_if(池, [&](auto* 物品) {
    auto* 卷轴 = dynamic_cast<const 技能卷轴*>(物品);
    if (!卷轴 || !卷轴->技能) return true;
    if (奖励数据.限定职业阶级 != 职业限定::不限 && 卷轴->阶级档() != int(奖励数据.限定职业阶级)) return true;
    return 奖励数据.限定技能品阶 != 技能品阶限定::不限 && int(卷轴->技能->品阶) != int(奖励数据.限定技能品阶);
  });
  return 池;
}

std::vector<const 物品配置*> 静态工具::随机转职晶石池(const 奖励& 奖励数据) {
  auto 池 = 物品数据管理器::获取物品列表(物品类型::转职晶石);
  std::erase_if(池, [&](auto* 物品) {
    auto* 卷轴 = dynamic_cast<const 转职卷轴*>(物品);
    if (!卷轴) return true;
    if (奖励数据.限定职业阶级 == 职业限定::不限) return false;
    return !卷轴->职业 || int(卷轴->职业->阶级) != int(奖励数据.限定职业阶级);
  });
  return 池;
}

std::string 静态工具::发放随机装备(const 奖励& 奖励数据) {
  auto 池 = 物品数据管理器::获取物品列表(物品类型::装备);
  std::erase_if(池, [&](auto* 物品) {
    return !dynamic_cast<const 装备配置*>(物品) || (奖励数据.限定境界 > 0 && 物品->境界 != 奖励数据.限定境界);
  });
  if (池.empty()) {
    日志::警告("[发放奖励] 随机装备池为空，无法发放");
    return "";
  }
  std::vector<std::string> 发出;
  // Counts stored pieces, so the loop ends when enough are in or the warehouse refuses one.
  for (签筒 签(池); int(发出.size()) < std::max(奖励数据.奖励值, 1);) {
    auto 装备 = std::make_shared<物品实例>(签.抽());
    if (奖励数据.限定品阶 != 装备品阶限定::不限) 装备->重设装备品阶(int(奖励数据.限定品阶));
    if (!放入仓库(装备)) {
      UI管理器::提示("仓库已满，" + 装备->数据->物品名 + "未能发放");
      break;
    }
    发出.push_back(获取带品质颜色名称(装备->数据->物品名, 装备->品阶));
  }
  return 文本::连接(发出, "、");
}

// ---- 分解 ----

静态工具::分解产出 静态工具::获取分解产出(const 物品实例* 装备) {
  static constexpr int 品阶系数[]{0, 5, 8, 12, 20, 30};
  if (!装备 || !装备->数据 || 装备->数据->物品类型 != 物品类型::装备) return {};
  int64_t 境界 = std::max(装备->境界, 1);
  int64_t 层 = 数值::夹(装备->强化层, 0, 装备数值换算::强化层上限);
  // With 境界 3, layer 4 and quality 3, the layers give 20 + 18 = 38, quality gives 12 × 3 = 36, and
  // half of 74 is 37 before the multiplier.
  int64_t 强化投入 = 5 * 层 + 境界 * 层 * (层 - 1) / 2;  // 第 j 层投入 5 + (j - 1) × 境界
  int64_t 基数 = (强化投入 + 品阶系数[数值::夹(装备->品阶, 1, 5)] * 境界) / 2;
  return {数值::取整(float(基数) * 副本环境管理器::分解余烬倍率()), 装备->品阶 >= 5 ? 1 : 0};
}

float 静态工具::获取分解神辉概率(int 品阶) {
  // Slot 0 is padding so that quality indexes the table directly.
  static constexpr float 分解神辉概率[]{0, 0.01f, 0.04f, 0.10f, 0.20f, 0.50f};
  return 品阶 >= 1 && 品阶 <= 5 ? 数值::夹一(分解神辉概率[品阶] * 副本环境管理器::分解神辉概率倍率()) : 0;
}

静态工具::分解产出 静态工具::结算分解产出(const 物品实例* 装备) {
  auto 产出 = 获取分解产出(装备);
  if (!装备 || !装备->数据 || 装备->数据->物品类型 != 物品类型::装备) return 产出;
  // The comparison adds 0 or 1, so quality 5, with one already guaranteed, can end with two.
  产出.神辉 += 随机::零到一() < 获取分解神辉概率(数值::夹(装备->品阶, 1, 5));
  return 产出;
}
