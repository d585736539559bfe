/*
 * Represents a guest's card, which reports clicks to its panel and is told in turn whether it is
 * picked.
 */
#pragma once
#include "../../platform/组件.hpp"

class 伙伴选择面板逻辑;
class 图像;
class 文本标签;
class 酒馆NPC配置;

// 一位可以同行的客人：立绘、职业、技能与天赋。
class 伙伴选择行逻辑 : public 组件 {
public:
  void 初始化(伙伴选择面板逻辑* 面板, const 酒馆NPC配置* 客人);
  void 刷新选中(bool 选中);
  void 点击();
  const 酒馆NPC配置* 获取配置() const { return 配置; }

  句柄<图像> 底色, 立绘图;
  句柄<节点> 已选标记;
  句柄<文本标签> 名称文本, 职业文本, 技能文本, 天赋文本;
  字段表(底色, 立绘图, 已选标记, 名称文本, 职业文本, 技能文本, 天赋文本)
  操作表(点击)

private:
  句柄<伙伴选择面板逻辑> 面板;
  const 酒馆NPC配置* 配置 = nullptr;
};
