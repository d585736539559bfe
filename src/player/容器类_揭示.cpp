/*
 * Unseen items are turned over one at a time as frames pass. Each frame settles on an item, adds
 * the frame time, and finishes the reveal once the needed time is reached. The item, timer and
 * speed are set together when the turn changes, so one item's progress does not carry over to the
 * next.
 */
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/图像.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/模板.hpp"
#include "../platform/补间.hpp"
#include "../progression/魔导器管理器.hpp"
#include "../ui/音频管理器.hpp"
#include "容器类.hpp"
#include "物品逻辑.hpp"
#include "玩家数据.hpp"

// 没见过的东西一件一件翻出来：越好越贵的翻得越久。
static float 揭示秒(const 物品实例& 物) {
  static constexpr float 揭示时长表[]{0.5f, 0.8f, 1.2f, 1.8f, 2.6f, 3.6f};
  // Grade 3 with a value of 1000 takes 1.8 + 0.5 = 2.3 s. The grade is clamped to stay inside the
  // table, and the total to between 0.5 and 7 s.
  return 数值::夹(揭示时长表[数值::夹(物.品阶, 0, 5)] + float(物.数据->价值) / 2000, 0.5f, 7.0f);
}

float 容器类::取搜索速度倍率() {
  float 加快 = 0;
  for (auto 类型 : {魔导器类型::背包, 魔导器类型::魔导透镜}) 加快 += 魔导器管理器::晶片加成(类型, 晶片效果类型::搜索物品速度);
  auto* 玩家 = 玩家数据::Instance();
  if (玩家 && 玩家->免广卡) 加快 += 100;
  // Bonuses are percentages that add up: 150 in total gives 2.5 times the speed.
  return 加快 > 0 ? 1 + 加快 / 100 : 1;
}

void 容器类::每帧() {
  auto* 图标 = 自动揭示();
  if (!图标) return;
  计时器 += 时钟::帧间隔();
  if (计时器 >= 揭示秒(*揭示中) / 揭示速度倍率) 完成揭示(*图标);
}

// 正在翻的那件；没有就轮到表里的下一件。
物品逻辑* 容器类::自动揭示() {
  物品逻辑* 图标 = nullptr;
  // The first unseen icon is only a fallback; finding the current item later in the list overrides
  // it, so a turn is not interrupted.
  for (auto& 未翻 : 物品图标组) {
    if (!未翻 || 未翻->wp->是否揭示) continue;
    if (!图标 || 未翻->wp == 揭示中) 图标 = 未翻;
  }
  if (!图标) return nullptr;
  if (图标->wp != 揭示中) {
    揭示中 = 图标->wp;
    计时器 = 0;
    揭示速度倍率 = 取搜索速度倍率();
  }
  if (!标记 && 手) 标记 = 手->实例化(图标->本节点());
  return 图标;
}

void 容器类::完成揭示(物品逻辑& 图标) {
  // Clears the current item while keeping it alive here, so the next frame moves on to another.
  auto 物 = std::exchange(揭示中, nullptr);
  物->是否揭示 = true;
  if (标记) 标记->销毁();
  播放揭示完成音效(物);
  // Entered as already shown, so the first-appearance bounce does not follow the reveal's own.
  已入场动画.insert(物);
  图标.画出(单格大小, 未揭示);
  if (!图标.物品图标) return;
  节点* 图 = 图标.物品图标->本节点();
  // A scale tween still running would overwrite the starting size set next.
  补间::终止(图, 补间::种类::缩放);
  // Better grades start smaller and spring further: grade 0 from 0.88, grade 5 from 0.63.
  图->设缩放(1 - (0.12f + 0.05f * float(数值::夹(物->品阶, 0, 5))));
  补间::缩放(图, 1, 0.3f).曲线(缓动::回弹出);
}

void 容器类::播放揭示完成音效(const 物品& 物) const {
  if (物->品阶 >= 3) 音频管理器::音效(物->品阶 >= 5 ? "出红音效" : 物->品阶 == 4 ? "出金音效" : "出紫音效");
}
