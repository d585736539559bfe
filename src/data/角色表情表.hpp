/*
 * Stores the expression pictures used while exploring, grouped by portrait. Groups are searched in
 * list order and the first match wins, so a picture shared by two groups belongs to the earlier
 * one.
 */
#pragma once
#include "../platform/资源.hpp"

enum class 表情类型 { 开心, 失落, 得意, 愤怒 };

// 一张立绘在探索时的几种表情。
struct 角色表情组 {
  std::string 备注;
  // May stay empty; then 开心 also serves as the portrait to match.
  const 精灵* 基准立绘 = nullptr;
  const 精灵* 开心 = nullptr;
  const 精灵* 失落 = nullptr;
  const 精灵* 得意 = nullptr;
  const 精灵* 愤怒 = nullptr;
  字段表(备注, 基准立绘, 开心, 失落, 得意, 愤怒)

  const 精灵* 匹配图() const { return 基准立绘 ? 基准立绘 : 开心; }
  bool 包含立绘(const 精灵* 图) const;
  const 精灵* 取图(表情类型 类型) const;
};

class 角色表情表 : public 数据资产 {
public:
  static constexpr const char* 资源路径 = "配置/SO/角色表情/角色表情表";
  static const 角色表情表* 实例();

  角色表情组 默认组;  // 没有自己表情的立绘都用它
  std::vector<角色表情组> 表情组列表;
  字段表继承(数据资产, 默认组, 表情组列表)

  const 精灵* 取图(const 精灵* 立绘, 表情类型 类型) const;
};
