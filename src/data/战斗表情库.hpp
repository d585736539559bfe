/*
 * Defines the group of face sprites for a portrait and the asset that lists such groups with their
 * display times. A search without a match gives null, while 全局默认图 hands back the portrait it was
 * given.
 */
#pragma once
#include "../platform/资源.hpp"

// 同一立绘在战斗中的几张脸。
struct 战斗表情组 {
  std::string 备注;
  const 精灵* 基准立绘 = nullptr;
  const 精灵* 待机 = nullptr;
  const 精灵* 攻击 = nullptr;
  const 精灵* 受击 = nullptr;
  const 精灵* 痛苦 = nullptr;

  字段表(备注, 基准立绘, 待机, 攻击, 受击, 痛苦)

  const 精灵* 匹配图() const { return 基准立绘 ? 基准立绘 : 待机; }
  // Accepts the group's own faces too, so a group can be found again from its attack or hurt
  // picture.
  bool 包含立绘(const 精灵* 图) const;
};

class 战斗表情库 : public 数据资产 {
public:
  static constexpr const char* 资源路径 = "配置/SO/战斗表情/战斗表情库";

  std::vector<战斗表情组> 表情组列表;
  float 攻击表情秒 = 0.35f;
  float 受击表情秒 = 0.3f;
  float 残血阈值 = 0.3f;  // 生命比例低于它时露出痛苦

  字段表继承(数据资产, 表情组列表, 攻击表情秒, 受击表情秒, 残血阈值)

  static const 战斗表情库* 实例();
  const 战斗表情组* 查找(const 精灵* 立绘) const;
  static const 战斗表情组* 全局查找(const 精灵* 立绘);  // 没有表情库时只问皮肤库
  static const 精灵* 全局默认图(const 精灵* 立绘);      // 小图一律用待机的脸
};
