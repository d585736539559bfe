/*
 * Offers free companions in a panel opened through the static 打开, which lets one exist at a time.
 */
#pragma once
#include "../../platform/组件.hpp"

class 伙伴选择行逻辑;
class 按钮;
class 文本标签;
class 酒馆NPC配置;

// 新游戏的最后一步：从酒馆的客人里挑两位同行。
class 伙伴选择面板逻辑 : public 组件 {
public:
  static constexpr int 免费伙伴数 = 2;
  static 句柄<伙伴选择面板逻辑> 当前;

  static void 打开();  // 打不开、没有人可挑时，直接迎进小镇

  void 切换选中(const 酒馆NPC配置* 客人);
  void 确认选择();

  句柄<节点> 伙伴列表;
  句柄<伙伴选择行逻辑> 伙伴行模板;
  句柄<文本标签> 已选文本;
  句柄<按钮> 确定按钮;
  字段表(伙伴列表, 伙伴行模板, 已选文本, 确定按钮)
  操作表(确认选择)

private:
  void 启用时() override { 当前 = this; }
  void 读取名单();
  void 生成伙伴卡();
  void 刷新();
  int 目标数量() const;
  static std::string 欢迎语();
  static void 直接放行();

  // Both lists hold plain pointers to configurations, and _已选 keeps the order of clicking.
  std::vector<const 酒馆NPC配置*> _名单, _已选;
  std::vector<句柄<伙伴选择行逻辑>> _行列表;
  bool _已确认 = false;
};
