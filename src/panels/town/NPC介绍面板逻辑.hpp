/*
 * Declares the panel for a single tavern guest, reached through 打开, which sets the guest before
 * anything is drawn.
 */
#pragma once
#include "../../platform/组件.hpp"

class 图像;
class 按钮;
class 文本标签;
class 酒馆NPC配置;
class 酒馆面板逻辑;

// 酒馆里的一位客人：请他喝一杯、送他喜欢的东西，熟了就邀他入队。同时至多一个。
class NPC介绍面板逻辑 : public 组件 {
public:
  // By these amounts one gift and two treats make 100, at a cost of 200 gold.
  static constexpr int 请客费用 = 100, 请客好感 = 10, 送礼好感 = 80;

  static inline 句柄<NPC介绍面板逻辑> 当前;
  static NPC介绍面板逻辑* 打开(酒馆面板逻辑* 酒馆面板, const 酒馆NPC配置* 配置);
  static bool 已入队(const 酒馆NPC配置* 客人);

  void 请客();
  void 送礼();
  void 邀请入队();
  void 关闭();

  句柄<图像> 立绘;
  句柄<文本标签> 名称文本, 职业文本, 介绍文本, 好感文本, 天赋文本;
  句柄<图像> 好感条;
  句柄<按钮> 请客按钮, 送礼按钮, 邀请按钮;
  字段表(立绘, 名称文本, 职业文本, 介绍文本, 好感文本, 天赋文本, 好感条, 请客按钮, 送礼按钮, 邀请按钮)
  操作表(请客, 送礼, 邀请入队, 关闭)

private:
  void 初始化();
  void 刷新显示();
  void 刷新两处();
  bool 不必了() const;  // 没有玩家，或人已经在队伍里

  句柄<酒馆面板逻辑> 酒馆面板;
  // Borrowed; null until 打开 assigns it.
  const 酒馆NPC配置* 配置 = nullptr;
};
