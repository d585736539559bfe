/*
 * Gives the panel's members bodies that leave its state alone. Actions return at once, and queries
 * answer false, null or an empty container. 打开 answers null, so callers must test the result
 * before using it.
 */
#include "人物属性面板逻辑.hpp"

// One handle is shared by the whole class and starts out empty; none of the bodies below sets it.
句柄<人物属性面板逻辑> 人物属性面板逻辑::当前;

// 未写：整个面板。各种行写好之后在这里 登记组件(人物属性面板逻辑)
人物属性面板逻辑* 人物属性面板逻辑::打开(人物数据*) { return nullptr; }
void 人物属性面板逻辑::初始化(人物数据*) {}
void 人物属性面板逻辑::关闭() {}
void 人物属性面板逻辑::切换角色(int) {}
void 人物属性面板逻辑::切换分页(int) {}
void 人物属性面板逻辑::刷新() {}
void 人物属性面板逻辑::打开装备面板() {}
void 人物属性面板逻辑::打开服装面板() {}
void 人物属性面板逻辑::打开魔导器面板() {}
void 人物属性面板逻辑::打开改名框() {}
void 人物属性面板逻辑::关闭改名框() {}
void 人物属性面板逻辑::确认改名() {}
bool 人物属性面板逻辑::加点(const std::string&) { return false; }
void 人物属性面板逻辑::显示属性说明(const std::string&, const std::string&) {}
void 人物属性面板逻辑::隐藏属性说明() {}
const 精灵* 人物属性面板逻辑::取属性图标(std::string_view) const { return nullptr; }
std::vector<std::pair<std::string, std::string>> 人物属性面板逻辑::战斗属性数据() const { return {}; }
void 人物属性面板逻辑::选择职业(const 职业配置*) {}
void 人物属性面板逻辑::刷新职业详情() {}
void 人物属性面板逻辑::确认转职() {}
void 人物属性面板逻辑::选择称号(const 称号行*) {}
void 人物属性面板逻辑::点击技能分类(int) {}
void 人物属性面板逻辑::显示技能详情(const std::shared_ptr<技能实例>&) {}
void 人物属性面板逻辑::切换技能自动施法(const std::string&) {}
void 人物属性面板逻辑::切换技能隐藏(const std::string&) {}
void 人物属性面板逻辑::切换被动关闭(const std::string&) {}
void 人物属性面板逻辑::使用经验书(int) {}
void 人物属性面板逻辑::使用职业经验书(int) {}
bool 人物属性面板逻辑::书可在此场景使用(const 消耗品配置*) { return false; }
std::shared_ptr<物品实例> 人物属性面板逻辑::找持有手记(const 消耗品配置*) { return {}; }
void 人物属性面板逻辑::启用时() {}
void 人物属性面板逻辑::销毁时() {}
