/*
 * Fills in the equipment side of the gambling base: which realm is drawn from, what a draw costs
 * before other factors, which configurations qualify and how the result reads. 设置赌博境界 sets the
 * realm the other hooks read, so the labels are redrawn at once.
 */
#include "装备赌博面板逻辑.hpp"
#include "../../data/物品实例.hpp"
#include "../../data/装备数值换算.hpp"
#include "../../data/装备配置.hpp"
#include "../../data/词条配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../player/容器类.hpp"
#include "../../player/静态工具.hpp"

登记组件(装备赌博面板逻辑)

装备赌博面板逻辑::装备赌博面板逻辑() : 赌博面板({物品类型::装备, "装备", "该境界暂无可抽取装备", "当前不在迷宫赌博节点上"}) {}

void 装备赌博面板逻辑::设置赌博境界(int 境界) {
  // The clamp also protects 基础费用, which indexes with realm minus one: 9 becomes 6, 0 becomes 1.
  赌博境界 = 数值::夹(境界, 1, 6);
  刷新标签();
}

std::string 装备赌博面板逻辑::境界说法() const { return 静态工具::中文数字(赌博境界) + "阶"; }
int 装备赌博面板逻辑::基础费用() const {
  // Realm 3 reads entry 2, which is 300. With a list of five entries, realm 6 falls to the
  // formula, 6 * 6 * 500 = 18000.
  return 赌博境界 <= int(赌博费用列表.size()) ? 赌博费用列表[size_t(赌博境界 - 1)] : 赌博境界 * 赌博境界 * 500;
}
bool 装备赌博面板逻辑::抽得到(const 物品配置& 配置) const {
  auto* 装备 = dynamic_cast<const 装备配置*>(&配置);
  return 装备 && 装备->境界 == 赌博境界;
}
void 装备赌博面板逻辑::定品质(物品实例& 抽到的, int 品质) const { 抽到的.重设装备品阶(品质); }

std::string 装备赌博面板逻辑::构建词条文本(const 物品实例& 装备) {
  std::vector<std::string> 各行;
  if (auto* 配置 = dynamic_cast<const 装备配置*>(装备.数据))
    for (auto& 条 : 配置->主属性)
      各行.push_back(文本::格式(装备数值换算::是百分点属性(条.属性) ? "{0}  {1:F0}%" : "{0}  {1:F0}", 枚举名(条.属性),
                          装备数值换算::主属性数值(&条, 装备.境界, 装备.强化层)));
  auto 写 = [&](const 词条配置& 词条) { return 词条.词条名称 + "  " + 装备数值换算::词条显示文本(&词条, 装备.境界); };
  for (auto* 词条 : 装备.装备词条列表)
    if (词条 && !词条->词条名称.empty()) 各行.push_back(写(*词条));
  if (auto* 前缀 = 装备.装备前缀; 前缀 && !前缀->词条名称.empty()) 各行.push_back("<color=#FF6B6B>◆ " + 写(*前缀) + "</color>");
  return 文本::连接(各行, "\n");
}
