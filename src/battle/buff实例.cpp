/*
 * Applies a buff's changes to its holder and takes them back exactly. Any change in layers undoes
 * the recorded changes and applies the buff again at the new count. When layers or rounds run out,
 * the changes are undone first and the holder is then told to drop the buff.
 */
#include "buff实例.hpp"
#include "战斗属性.hpp"
#include "../data/BUFF配置.hpp"
#include "../platform/数值.hpp"

buff实例::buff实例(const BUFF配置* 数据, 战斗属性* 持有者, 战斗属性* 施加者, int 层数, float 强度倍率)
    : 数据(数据), 剩余层数(std::min(层数, 数据->层数上限)), 剩余回合(数据->永久buff ? 永久回合 : 数据->回合), 持有buff者(持有者),
      施加者(施加者), 强度倍率(强度倍率 > 0 ? 强度倍率 : 1) {
  应用所有层数效果();
}

bool buff实例::可缩放(BUFF子效果类型 类型) {
  using 类 = BUFF子效果类型;
  switch (类型) {
  case 类::无: case 类::必闪次数: case 类::守护承伤: case 类::免疫减益:
  case 类::跳过行动: case 类::每回合必闪: case 类::无敌: case 类::无法闪避: return false;
  default: return true;
  }
}

// ---- 加在持有者身上的改动 ----
void buff实例::应用所有层数效果() {
  战斗属性* 单位 = 持有buff者;
  if (!单位) return;
  // Read before the undo, which may lower the limits and cut the current values with them.
  int 生命 = 单位->生命值, 魔力 = 单位->魔力值;
  撤销已应用效果();
  if (数据->子效果列表.empty())
    应用简单效果();
  else
    应用子效果数值();
  // 先撤后加，上限曾经变低：当前值不因此受损
  生命 = std::min(生命, 单位->生命上限);
  魔力 = std::min(魔力, 单位->魔力上限);
  if (单位->生命值 == 生命 && 单位->魔力值 == 魔力) return;
  单位->生命值 = 生命;
  单位->魔力值 = 魔力;
  单位->广播生命魔力变化();
}

int buff实例::各层合计(int 每层) const {
  // Strength is applied to one layer before multiplying: 10 at 1.5 with 3 layers gives 15 * 3 =
  // 45.
  if (强度倍率 != 1) 每层 = 数值::取整(强度倍率 * float(每层));
  return 数值::相乘(每层, 剩余层数);
}

void buff实例::应用简单效果() {
  if (数据->buff触发类型 != 1) return;
  int 合计 = 各层合计(数据->基础数值);
  当前效果 = 持有buff者->修改属性(数据->buff效果, 数据->是减益() ? -合计 : 合计);
}

void buff实例::应用子效果数值() {
  // 上限按百分比变化，至少变 1
  auto 百分比 = [](int 百分比, int 上限) {
    // Widened to 64 bits so a large limit cannot overflow the product.
    int 量 = 数值::取整(float(int64_t(百分比) * 上限) / 100);
    return 百分比 > 0 ? std::max(量, 1) : std::min(量, -1);
  };
  for (auto& 子 : 数据->子效果列表) {
    if (子.类型 != BUFF子效果类型::属性修饰 || 子.属性名.empty()) continue;
    int 合计 = 各层合计(子.数值);
    if (子.属性名 == "生命上限") {
      // Records what the holder reports as changed, not what was asked for, so the undo matches.
      _生命上限调整 += 持有buff者->BUFF_调整生命上限(百分比(合计, 持有buff者->生命上限));
    } else if (子.属性名 == "魔力上限") {
      _魔力上限调整 += 持有buff者->BUFF_调整魔力上限(百分比(合计, 持有buff者->魔力上限));
    } else {
      持有buff者->添加动态修饰(子.属性名, 合计);
      _已应用修饰.emplace_back(子.属性名, 合计);
    }
  }
}

void buff实例::撤销已应用效果() {
  // The records are cleared as they are taken, so a second undo finds nothing to take back.
  auto 各修饰 = std::exchange(_已应用修饰, {});
  int 生命 = std::exchange(_生命上限调整, 0), 魔力 = std::exchange(_魔力上限调整, 0), 简单 = std::exchange(当前效果, 0);
  战斗属性* 单位 = 持有buff者;
  if (!单位) return;
  for (auto& [名, 量] : 各修饰) 单位->添加动态修饰(名, -量);
  if (生命 != 0) 单位->收回改动("生命上限", 生命);
  if (魔力 != 0) 单位->收回改动("魔力上限", 魔力);
  if (简单 != 0) 单位->收回改动(数据->buff效果, 简单);
}

// ---- 层数与回合 ----
void buff实例::增加层数(int 层数) {
  if (层数 <= 0) return;
  int 原层数 = std::exchange(剩余层数, std::min(数值::相加(剩余层数, 层数), 数据->层数上限));
  // Rounds are renewed even when the layers are already at their cap.
  if (!数据->永久buff) 剩余回合 = 数据->回合叠加 ? 数值::相加(剩余回合, 数据->回合) : 数据->回合;
  if (剩余层数 != 原层数) 应用所有层数效果();
}

void buff实例::减少层数(int 层数) {
  if (层数 <= 0) return;
  剩余层数 = std::max(剩余层数 - 层数, 0);
  if (剩余层数 == 0)
    移除buff();
  else
    应用所有层数效果();
}

void buff实例::减少回合() {
  // A permanent buff stops at the first test, so its count is left untouched.
  if (!数据->永久buff && --剩余回合 <= 0) 移除buff();
}

void buff实例::移除buff() {
  撤销已应用效果();
  if (持有buff者) 持有buff者->移除buff实例(this);
}
