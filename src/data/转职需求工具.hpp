/*
 * Declares the unlock check for professions. A screen shows 计算需求, asks 校验转职 for a reason to
 * refuse, and consumes the crystal as its own step.
 */
#pragma once
#include "枚举.hpp"
#include <memory>

class 人物数据;
class 职业实例;
class 职业配置;
class 转职卷轴;

// 显示给玩家的一条转职条件。
struct 转职需求行 {
  std::string 文本;
  // Wider than the target because lifetime counters are summed into it.
  int64_t 当前 = 0;
  int 需要 = 0;
  bool 达成() const { return 当前 >= 需要; }
};

// 人物要解锁一个职业还缺什么。
class 转职需求工具 {
public:
  static constexpr std::array<std::string_view, 3> 基础职业名表{"村民", "战士", "魔法师"};  // 人人都有

  static std::string 阶级文本(职业阶级 阶);
  static const 转职卷轴* 获取职业水晶(const 职业配置* 职业);
  static int64_t 获取事件进度(const 人物数据* 人物, const std::string& 事件名);
  static std::string 事件需求文本(const std::string& 事件名, int 需要);
  static std::vector<转职需求行> 计算需求(const 人物数据* 人物, const 职业配置* 职业);
  static int 持有水晶数量(const 转职卷轴* 水晶);
  // False when there is no player data or the deduction fails.
  static bool 消耗职业水晶(const 转职卷轴* 水晶);
  static std::shared_ptr<职业实例> 查找职业实例(const 人物数据* 人物, const 职业配置* 配置);
  static std::string 校验转职(const 人物数据* 人物, const 职业配置* 职业);  // 拒绝的理由；空 = 可以
  static void 补全基础职业(人物数据* 人物);
};
