/*
 * Stores modifier totals in two places: an array indexed by enum for known attributes and a map
 * for other names.
 */
#pragma once
#include "../platform/字段.hpp"
#include <array>
#include <map>
#include <string>
#include <string_view>

// 战斗中可以被加减的属性：前一组与单位的同名字段相加，后一组只存在于修饰之中。
#define 可修饰的字段 \
  物理攻击力, 魔法攻击力, 物理攻击加成, 魔法攻击加成, 防御, 物理减伤百分比, 魔法减伤百分比, \
  命中值, 闪避值, 命中率加成, 闪避率加成, 行动速度, 格挡率, 暴击率, 暴击伤害, 异常抗性, 异常命中, \
  火属性伤害加成, 水属性伤害加成, 风属性伤害加成, 土属性伤害加成, 光属性伤害加成, 暗属性伤害加成, \
  火属性伤害减免, 水属性伤害减免, 风属性伤害减免, 土属性伤害减免, 光属性伤害减免, 暗属性伤害减免, \
  物理穿透, 魔法穿透, 魔力汲取, 生命汲取, 普通攻击伤害加成
枚举(修饰, 可修饰的字段, 行动速度加成, 防御加成, 反击伤害加成, 魔法倍率, 战技倍率)

// 属性名 → 累计增减。公式按枚举直接取；数据里按名字写。
class 修饰表 {
public:
  // There is no bounds check, so pass only real enumerators.
  int operator[](修饰 项) const { return 值[size_t(项)]; }
  int 取(std::string_view 名) const;
  void 加(std::string_view 名, int 增量);
  void 加(修饰 项, int 增量) { 值[size_t(项)] += 增量; }
  void 清空() { *this = {}; }

private:
  std::array<int, 项数(修饰{})> 值{};
  // std::less<> allows lookup by string_view without building a std::string.
  std::map<std::string, int, std::less<>> 其余;  // 规则不认识的名字照样记着
};
