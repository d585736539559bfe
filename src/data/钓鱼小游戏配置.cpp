/*
 * Reads the fishing tables and rolls fish size and chest chances. Rod tiers and dungeon levels
 * count from 1, so they are shifted before the lookup.
 */
#include "钓鱼小游戏配置.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"

static constexpr int 最高竿阶 = 6;
static constexpr int 最高副本级别 = 6;

const 钓鱼小游戏配置* 钓鱼小游戏配置::全局() { return 资源::加载<钓鱼小游戏配置>(资源路径); }

float 钓鱼小游戏配置::取表(const std::vector<float>& 表, int 下标, float 兜底) {
  return 数值::取表(表, 下标, 兜底);
}

// Rods above tier 6 use the last length: tier 8 reads index 5, or 455 by default.
float 钓鱼小游戏配置::取绿条长度(int 竿阶) const { return 取表(竿阶绿条长度, std::min(竿阶, 最高竿阶) - 1, 280); }

float 钓鱼小游戏配置::取副本级别倍率(int 副本级别) const { return 取表(副本级别速度倍率, std::min(副本级别, 最高副本级别) - 1, 1); }

const 精灵* 钓鱼小游戏配置::取尺寸图标(int 尺寸档) const {
  switch (尺寸档) {
    case 0: return 小鱼图标;
    case 1: return 中鱼图标;
    case 2: return 大鱼图标;
    default: return nullptr;
  }
}

int 钓鱼小游戏配置::掷尺寸档(int 大鱼加成百分点) const {
  // 加成只从小鱼那里拿走机会，全归大鱼。
  float 小 = 数值::夹一(取表(尺寸档概率, 0, 0.6f));
  float 中 = 数值::夹一(取表(尺寸档概率, 1, 0.3f));
  // With the default shares and a bonus of 10, small falls to 0.5, medium stays 0.3 and large gets
  // the remaining 0.2.
  小 = std::max(小 - 数值::夹一(float(大鱼加成百分点) / 100), 0.0f);
  float 掷 = 随机::零到一();
  if (掷 < 小) return 0;
  return 掷 < 小 + 中 ? 1 : 2;
}

void 钓鱼小游戏配置::计算宝箱千分(int 加成百分点, int& 华丽千分, int& 普通千分) const {
  int64_t 华丽 = std::max(华丽宝箱每杆千分, 0);
  int64_t 普通 = std::max(普通宝箱每杆千分, 0);
  // The bonus keeps the ratio of the two chests: 30 and 70 with 20 points become 90 and 210. If
  // both are 0 it does nothing, which also avoids dividing by zero.
  if (加成百分点 > 0 && 华丽 + 普通 > 0) {
    int64_t 增加 = int64_t(加成百分点) * 10;
    int64_t 归华丽 = 华丽 * 增加 / (华丽 + 普通);
    华丽 += 归华丽;
    普通 += 增加 - 归华丽;
  }
  if (宝箱概率上限千分 > 0 && 华丽 + 普通 > 宝箱概率上限千分) {
    // Scales both down to the cap: 180 and 420 become 150 and 350.
    华丽 = 宝箱概率上限千分 * 华丽 / (华丽 + 普通);
    普通 = 宝箱概率上限千分 - 华丽;
  }
  华丽千分 = 数值::饱和(华丽);
  普通千分 = 数值::饱和(普通);
}
