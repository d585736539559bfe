/*
 * Test base that opens real panels from their templates and fills the bag with items made on the
 * spot. The constructor points the resources at the asset root before a panel is opened, then sets
 * 14 general slots and takes out pending prompts, so a test starts without old ones.
 */
#pragma once
#include "../player/格子场.hpp"
#include "data/消耗品配置.hpp"
#include "data/装备配置.hpp"
#include "platform/控件.hpp"
#include "platform/文本标签.hpp"

inline const std::string 自家资产 = 资源::资产根();

// 打开真正的物品面板：模板来自 assets/。默认在城里。
class 行囊场 : public 格子场 {
protected:
  行囊场() {
    资源::改用资产根(自家资产);
    背包->通用格子数 = 14;
    UI管理器::取出提示();
  }

  // Returns null when the template cannot be found, so callers should check before using the
  // panel.
  template <class 逻辑> 逻辑* 打开(const char* 路径) {
    auto* 样 = 资源::取模板(路径);
    return 样 ? 样->实例化为<逻辑>(面板层) : nullptr;
  }
  // 把这个面板所认的副本场景，说成就是现在这个场景。
  static void 进副本(auto& 面板) { 面板.副本场景ID = UI管理器::Instance()->当前场景ID(); }

  static 物品 药(const std::string& 名, const std::string& 效果, float 数值 = 1, int 次数 = 1) {
    auto* 配置 = 定义<消耗品配置>(名, 物品类型::消耗品);
    配置->效果 = 效果;
    配置->数值 = 数值;
    配置->使用次数上限 = 次数;
    配置->城镇中使用 = true;
    auto 新 = std::make_shared<物品实例>(配置);
    新->是否揭示 = true;
    return 新;
  }
  static 物品 穿戴(const std::string& 名, 装备部位 部位, 装备类型 类型 = 装备类型::单手剑) {
    auto* 配置 = 定义<装备配置>(名, 物品类型::装备);
    配置->装备部位 = 部位;
    配置->装备类型 = 类型;
    auto 新 = std::make_shared<物品实例>(配置);
    新->是否揭示 = true;
    return 新;
  }
  static 节点* 找(组件* 里, const std::string& 名) { return 里->本节点()->按名(名); }
  // The lookup result is used unchecked: the name must belong to a node that has a button.
  static void 按(组件* 里, const std::string& 名) { 里->本节点()->按名取<按钮>(名)->触发(); }
};
