/*
 * Holds the tuning values of the fishing game, with defaults that apply until data replaces them.
 * Most tables are indexed by fish rank, by size, or by a tier counted from 1, and each getter
 * supplies a fallback for the lookup. Chest chances are in thousandths per cast, while size
 * chances are fractions of 1.
 */
#pragma once
#include "../platform/资源.hpp"

// 钓鱼小游戏的手感：收线的绿条、鱼的快慢、体型与宝箱的机会。
class 钓鱼小游戏配置 : public 数据资产 {
public:
  static constexpr const char* 资源路径 = "配置/SO/钓鱼/钓鱼小游戏配置";

  // Tiers 1..6, so tier 1 reads the first entry.
  std::vector<float> 竿阶绿条长度{265, 300, 335, 372, 412, 455};
  std::vector<float> 品阶鱼速度{180, 212, 248, 288, 332, 382};  // 品阶 0..5
  std::vector<float> 品阶换向间隔{1.35f, 1.2f, 1.05f, 0.92f, 0.8f, 0.7f};
  // Also counted from 1; levels above 6 use the last factor.
  std::vector<float> 副本级别速度倍率{0.85f, 0.92f, 1.0f, 1.08f, 1.16f, 1.25f};
  float 宝箱难度倍率 = 1.25f;
  int 普通宝箱每杆千分 = 70;
  int 华丽宝箱每杆千分 = 30;
  int 宝箱概率上限千分 = 500;  // 两种合计；0 = 不设上限
  float 宝箱集满秒数 = 2.5f;
  // The roll reads only the first two. Large fish take whatever is left, so changing the third
  // alone has no effect.
  std::vector<float> 尺寸档概率{0.6f, 0.3f, 0.1f};  // 小、中、大
  std::vector<float> 尺寸难度倍率{0.85f, 1.0f, 1.25f};
  const 精灵* 小鱼图标 = nullptr;
  const 精灵* 中鱼图标 = nullptr;
  const 精灵* 大鱼图标 = nullptr;
  float 按住加速度 = 2600;
  float 重力 = 1900;
  float 条最大速度 = 1500;
  float 初始进度 = 0.4f;
  bool 开局等待点击 = true;
  float 开局准备秒数 = 2;  // 不等待点击时的倒数
  float 准备阶段鱼速倍率 = 0.3f;
  std::vector<float> 品阶成功增速{0.25f, 0.2f, 0.16f, 0.125f, 0.1f, 0.08f};
  float 失败减速 = 0.11f;
  float 品质失败惩罚 = 0.03f;  // 每一品阶让减速多出的比例
  float 判定宽容 = 45;
  // 以下三句没有代码读。
  std::string 操作提示 = "按住屏幕任意位置收线，松手会下沉；让绿条罩住鱼，右侧进度涨满即可收杆！";
  std::string 成功文本 = "上钩了！";
  std::string 失败文本 = "鱼儿挣脱了鱼钩……";

  字段表继承(数据资产, 竿阶绿条长度, 品阶鱼速度, 品阶换向间隔, 副本级别速度倍率, 宝箱难度倍率, 普通宝箱每杆千分, 华丽宝箱每杆千分, 宝箱概率上限千分, 宝箱集满秒数,
         尺寸档概率, 尺寸难度倍率, 小鱼图标, 中鱼图标, 大鱼图标, 按住加速度, 重力, 条最大速度, 初始进度, 开局等待点击, 开局准备秒数, 准备阶段鱼速倍率,
         品阶成功增速, 失败减速, 品质失败惩罚, 判定宽容, 操作提示, 成功文本, 失败文本)

  static const 钓鱼小游戏配置* 全局();

  // The fallback matters because loaded tables need not have the default length.
  static float 取表(const std::vector<float>& 表, int 下标, float 兜底);
  float 取绿条长度(int 竿阶) const;
  // Ranks start at 0 and go in unshifted, unlike rod tiers.
  float 取鱼速度(int 品阶) const { return 取表(品阶鱼速度, 品阶, 265); }
  float 取成功增速(int 品阶) const { return 取表(品阶成功增速, 品阶, 0.25f); }
  float 取换向间隔(int 品阶) const { return 取表(品阶换向间隔, 品阶, 1.05f); }
  float 取副本级别倍率(int 副本级别) const;
  float 取尺寸难度倍率(int 尺寸档) const { return 取表(尺寸难度倍率, 尺寸档, 1); }
  const 精灵* 取尺寸图标(int 尺寸档) const;

  // The bonus moves chance from small to large and leaves medium alone.
  int 掷尺寸档(int 大鱼加成百分点) const;  // 0 小、1 中、2 大
  void 计算宝箱千分(int 加成百分点, int& 华丽千分, int& 普通千分) const;
};
