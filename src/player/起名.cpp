/*
 * Cleans typed names, then refuses empty ones, ones over the length limit and those already used
 * by a tavern NPC.
 */
#include "起名.hpp"
#include "../data/酒馆NPC配置.hpp"
#include "../platform/数值.hpp"

std::string 起名::整理(std::string_view 输入) { return 文本::替换(文本::去空白(输入), "<", "＜"); }

std::string 起名::校验姓名(const std::string& 名) {
  if (名.empty()) return "请输入角色姓名";
  if (文本::字数(名) > 姓名最多字数) return "姓名最多10个字";
  // 副本、酒馆与伙伴名单都按名字认人。
  for (auto* 客人 : 资源::加载全部<酒馆NPC配置>("配置/SO/NPC"))
    if (客人->NPC名称 == 名) return "酒馆里已有一位「" + 名 + "」，换个名字吧";
  return "";
}
