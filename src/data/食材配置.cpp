/*
 * Picks the effect of an ingredient for its rank and writes the description. A rank without its
 * own entry uses the general effect.
 */
#include "食材配置.hpp"
#include "../player/静态工具.hpp"
#include "../progression/烹饪效果执行器.hpp"

const 食材品质效果* 食材配置::获取品质效果(int 品质) const {
  for (auto& 条 : 品质效果列表)
    if (条.品阶 == 品质) return &条;
  return nullptr;
}

std::string 食材配置::生成品阶简介(int 当前品阶) const {
  auto* 专属 = 获取品质效果(当前品阶);
  std::string 文 = 烹饪效果执行器::描述效果("", 专属 ? 专属->效果 : 效果, 专属 ? 专属->数值 : 数值, 0);
  // With no effect text, the rank tag and bonus are left out and only the flavour text remains.
  if (!文.empty()) {
    if (烹饪效果执行器::红品额外随机属性生效(this, 当前品阶)) 文 += "，全队各随机一项基础属性+1";
    if (当前品阶 >= 1 && 当前品阶 <= 5)
      文 = 静态工具::获取带品质颜色名称("【" + 静态工具::获取品阶名称(当前品阶) + "】", 当前品阶) + " " + 文;
  }
  if (风味简介.empty()) return 文;
  return 文 + (文.empty() ? "" : "\n") + "<color=#C7D1E6>" + 风味简介 + "</color>";
}
