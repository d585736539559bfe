/*
 * Describes the wearable portraits and the rules for owning them. Protagonist skins cost their own
 * gold price and companion skins a fixed number of fragments. Ownership is remembered by the text
 * 角色标识/皮肤名, so renaming either part of a skin detaches it from unlocks already stored.
 */
#pragma once
#include "战斗表情库.hpp"

class 人物数据;

// 一张可以换上的立绘，连同它在战斗中的脸。
struct 皮肤项 {
  std::string 角色标识 = "玩家女";  // "玩家女"、"玩家男" 或伙伴的名字
  std::string 皮肤名 = "新皮肤";
  std::string 说明;
  // For a companion only the sign matters: above 0 the cost is 碎片解锁所需, otherwise the skin is free.
  int 价格 = 5000;  // 主角皮肤的金币价；0 = 免费
  const 精灵* 立绘 = nullptr;
  const 精灵* 待机 = nullptr;
  const 精灵* 攻击 = nullptr;
  const 精灵* 受击 = nullptr;
  const 精灵* 痛苦 = nullptr;

  字段表(角色标识, 皮肤名, 说明, 价格, 立绘, 待机, 攻击, 受击, 痛苦)

  std::string 键() const { return 角色标识 + "/" + 皮肤名; }
  bool 免费() const { return 价格 <= 0; }
  const 战斗表情组* 取表情组() const;  // 没有立绘时为空

private:
  // Mutable because the library is handed out const, yet the group is filled on first request. The
  // pointer handed out lives as long as this item.
  mutable 战斗表情组 _表情组缓存;
};

class 皮肤库 : public 数据资产 {
public:
  static constexpr const char* 资源路径 = "配置/SO/皮肤/皮肤库";
  static constexpr int 广告解锁所需次数 = 50;
  static constexpr int 碎片解锁所需 = 300;

  std::vector<皮肤项> 皮肤列表;

  字段表继承(数据资产, 皮肤列表)

  static const 皮肤库* 实例();  // 没有这份数据时为空

  std::string 角色键(const 人物数据* 人物) const;  // 空 = 没有皮肤的角色
  std::vector<const 皮肤项*> 取角色皮肤(const 人物数据* 人物) const;
  const 皮肤项* 按立绘找(const 精灵* 图) const;
  const 战斗表情组* 按立绘查表情组(const 精灵* 图) const;

  static bool 是玩家角色皮肤(const 皮肤项* 项);
  static bool 已拥有(const 皮肤项* 项);
  static bool 解锁(const 皮肤项* 项);      // 主角皮肤：花金币
  static bool 碎片解锁(const 皮肤项* 项);  // 伙伴皮肤：花贤者之石碎片
  static bool 穿上(人物数据* 人物, const 皮肤项* 项);
};
