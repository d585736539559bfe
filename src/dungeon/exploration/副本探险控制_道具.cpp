/*
 * Answers for tools, scrolls and keys without using them up: scrolls and keys report false, and
 * added cooldowns and the meal's remaining turns read 0. 回城卷轴失败原因 gives a text, which its callers
 * take as a refusal.
 */
#include "副本探险控制.hpp"

// 未写：帐篷、烹饪、卷轴与钥匙
void 副本探险控制::使用帐篷() {}
void 副本探险控制::使用烹饪() {}
void 副本探险控制::完成烹饪(const 物品表&) {}
int 副本探险控制::烹饪饱腹剩余() const { return 0; }
int 副本探险控制::烹饪套装饱腹缩短(int) { return 0; }
int 副本探险控制::添加冷却(魔导器类型, int) { return 0; }
void 副本探险控制::推进工具冷却(int) {}
void 副本探险控制::冷却结束(魔导器类型) {}
void 副本探险控制::重置工具本副本次数() { 魔导瓶本副本上限 = 0; }
int 副本探险控制::获取魔导器剩余次数(魔导器类型 类型) const { return 魔导器本副本次数[size_t(类型)]; }
bool 副本探险控制::使用探查卷轴(const std::shared_ptr<物品实例>&) { return false; }
std::string 副本探险控制::回城卷轴失败原因(const std::shared_ptr<物品实例>&) { return "该道具需要在副本探险中空闲时使用"; }
bool 副本探险控制::使用回城卷轴(const std::shared_ptr<物品实例>&) { return false; }
bool 副本探险控制::使用万能钥匙(const std::shared_ptr<物品实例>&) { return false; }
