/*
 * Builds an item from its definition and rolls the affixes of gear. An ordinary affix is drawn
 * from a filtered pool, and a skill affix that names no skill is then exchanged for one that names
 * a skill of the wanted tier. Prefixes are drawn from all affixes that carry a prefix name. 重设装备品阶
 * repeats these rolls for an existing item.
 */
#include "物品实例.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "技能配置.hpp"
#include "物品数据管理器.hpp"
#include "装备配置.hpp"
#include "词条配置.hpp"
#include "食材配置.hpp"
#include "魔导晶片配置.hpp"

static bool 是技能词条(const 词条配置* 词条) { return 词条->加成类型 == 词条配置::加成类型技能等级; }

物品实例::物品实例(const 物品配置* 配置) : 数据(配置) {
  if (!配置) return;
  剩余使用次数 = 最大耐久 = 配置->使用次数上限;
  物品价值 = 配置->价值;
  境界 = 配置->境界;
  // Has to be set before the rolls below, because 装备随机词条 takes the number of affixes from it.
  品阶 = 配置->品阶;
  当前宽度 = 配置->默认宽度;
  当前高度 = 配置->默认高度;
  if (配置->物品类型 != 物品类型::装备) return;
  装备随机词条();
  if (品阶 >= 5) 装备随机前缀();
}

const 装备配置* 物品实例::装备数据() const { return dynamic_cast<const 装备配置*>(数据); }

const 精灵* 物品实例::显示图标() const {
  if (auto* 晶片 = dynamic_cast<const 魔导晶片配置*>(数据)) return 晶片->取品阶图标(品阶);
  return 数据 ? 数据->物品图标 : nullptr;
}

std::string 物品实例::生成食材简介() const {
  if (auto* 食材 = dynamic_cast<const 食材配置*>(数据)) return 食材->生成简介文本(品阶);
  return 数据 ? 数据->描述 : "";
}

void 物品实例::旋转() {
  if (!数据 || 数据->默认宽度 == 数据->默认高度) return;
  是否旋转 = !是否旋转;
  当前宽度 = 是否旋转 ? 数据->默认高度 : 数据->默认宽度;
  当前高度 = 是否旋转 ? 数据->默认宽度 : 数据->默认高度;
}

void 物品实例::装备随机词条() {
  static constexpr int 词条数[]{0, 1, 2, 3, 4, 4};
  std::vector<const 词条配置*> 新;
  // Tier 3 draws three times, tiers 4 and 5 four times. A draw that finds nothing still uses up
  // its turn, so the list can come out shorter.
  for (int 余 = 品阶 >= 1 && 品阶 <= 5 ? 词条数[品阶] : 0; 余 > 0; --余)
    if (auto* 抽到 = 抽取普通词条()) 新.push_back(抽到);
  装备词条列表.换成(std::move(新));
}

void 物品实例::装备随机前缀() { 装备前缀 = 抽取前缀词条(); }

const 词条配置* 物品实例::抽取普通词条() const {
  auto* 我的装备 = 装备数据();
  auto 池 = 物品数据管理器::获取普通词条();
  std::erase_if(池, [&](auto* 词条) { return !技能词条可用(词条) || (我的装备 && !我的装备->词条是否适用(词条)); });
  return 解析品阶词条(随机::选一(池), 池);
}

const 词条配置* 物品实例::抽取前缀词条() const { return 随机::选一(获取可用前缀列表(装备数据())); }

std::vector<const 词条配置*> 物品实例::获取可用前缀列表(const 装备配置* 装备) {
  auto 池 = 物品数据管理器::获取全部词条();
  std::erase_if(池, [&](auto* 词条) {
    return 词条->前缀名称.empty() || !技能词条可用(词条) || (装备 && !装备->词条是否适用(词条));
  });
  return 池;
}

bool 物品实例::技能词条可用(const 词条配置* 词条) { return 词条 && !(是技能词条(词条) && 词条->目标技能); }

const 词条配置* 物品实例::解析品阶词条(const 词条配置* 选中词条, const std::vector<const 词条配置*>& 普通词条池) {
  if (!选中词条 || !是技能词条(选中词条) || 选中词条->目标技能) return 选中词条;
  return 抽取品阶技能词条(选中词条->目标技能品阶, 普通词条池);
}

const 词条配置* 物品实例::抽取品阶技能词条(技能品阶 品阶, const std::vector<const 词条配置*>& 普通词条池) {
  auto 候选 = 物品数据管理器::获取普通词条();
  std::erase_if(候选, [&](auto* 词条) {
    // A skill capped at level 1 is left out, since 有效等级 would clamp away any bonus.
    return !是技能词条(词条) || !词条->目标技能 || 词条->目标技能->最高等级 == 1 || 词条->目标技能->品阶 != 品阶;
  });
  if (!候选.empty()) return 随机::选一(候选);
  // 这一品阶没有可提升的技能：退而给一条属性词条。
  候选 = 普通词条池;
  std::erase_if(候选, [](auto* 词条) { return !词条 || 是技能词条(词条); });
  return 随机::选一(候选);
}

void 物品实例::重设装备品阶(int 新品阶, const 词条配置* 指定前缀) {
  if (!数据 || 数据->物品类型 != 物品类型::装备) return;
  品阶 = 数值::夹(新品阶, 1, 5);
  // Cleared first, so an item set below tier 5 keeps no old prefix.
  装备前缀 = nullptr;
  装备随机词条();
  if (品阶 < 5) return;
  auto 可用 = 获取可用前缀列表(装备数据());
  // The requested prefix counts only if it suits this gear; otherwise one is drawn at random.
  bool 指定有效 = 指定前缀 && std::find(可用.begin(), 可用.end(), 指定前缀) != 可用.end();
  装备前缀 = 指定有效 ? 指定前缀 : 抽取前缀词条();
}
