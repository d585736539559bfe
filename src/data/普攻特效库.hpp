/*
 * Gives static access to the basic attack presentations kept in one asset.
 */
#pragma once

class 战斗属性;
class 技能演出配置;
class 普攻特效配置;

// 普通攻击没有技能记录，演出按单位的普攻类型从这里取。
class 普攻特效库 {
public:
  static constexpr const char* 资源路径 = "配置/SO/战斗/普攻特效配置";

  static const 普攻特效配置* 配置();
  // 该单位普通攻击的演出；未启用或没有资源时为空。
  static const 技能演出配置* 取演出配置(const 战斗属性* 单位);
};
