#pragma once
#include "../data/人物数据.hpp"
#include "../data/食材配置.hpp"

// 同一种做法的食材只差在加什么上。
enum class 食材做法 {
  永久加成, 命中闪避, 基础属性, 五项属性, 概率属性, 职业等级, 人物等级,
  生命回复, 魔力回复, 魔力生命回复, 生命换魔力,
  疲劳减少, 疲劳兼精力旺盛, 概率BUFF, 必定BUFF, 烹饪奇迹
};

struct 食材效果行 {
  食材做法 做法;
  std::string_view 名{};    // 加成或属性的叫法；BUFF 在 "配置/SO/BUFF/" 下的名字
  std::string_view 说明{};  // BUFF 的叫法，{0} 是回合
  int 人物数据::*加成 = nullptr;
};

const 食材效果行* 查食材效果(食材效果 效果);  // 没有这种效果时为空
std::string 命中闪避文字(int 命中, int 闪避);          // 大于 0 的才写
inline int 食材数值(const std::vector<int>& 各值, size_t 位) { return 位 < 各值.size() ? 各值[位] : 0; }
