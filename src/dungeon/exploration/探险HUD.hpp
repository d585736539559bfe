/*
 * Declares the exploration HUD component. Its labels, fatigue fills and button actions are listed
 * in the field and action tables, while the message text, frame marks and ids stay private.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <array>

class 图像;
class 文本标签;

// 探索时的一屏：在哪里、探明了多少、委托还差什么、有多累、刚刚发生了什么，以及拇指下的各个按钮。
class 探险HUD : public 组件 {
public:
  句柄<文本标签> 副本信息文本, 副本探索度文本, 副本全局状态文本, 任务文本, 副本提示文本;
  句柄<节点> 提示底;                   // 没有话说时藏起
  std::array<句柄<图像>, 3> 疲劳填充;  // 0–100、100–250、250–500
  float 提示秒 = 2.6f;
  字段表(副本信息文本, 副本探索度文本, 副本全局状态文本, 任务文本, 副本提示文本, 提示底, 疲劳填充, 提示秒)

  void 走(int 号);  // 0 前、1 右、2 后、3 左
  void 待机();
  void 打开地图();
  void 打开(const std::string& 块名);  // 冒险面板的一块：技能、道具
  void 打开装备面板();
  void 打开设置面板();
  void 打开战后结算();
  操作表(走, 待机, 打开地图, 打开, 打开装备面板, 打开设置面板, 打开战后结算)

protected:
  void 创建时() override;
  void 每帧() override;
  void 销毁时() override;

private:
  void 重画();
  void 重画疲劳();
  void 说(const std::string& 内容);

  int 变化号 = 0, 提示号 = 0;
  std::string 说着的;
  int64_t 说话帧 = -1, 到层帧 = -1;
  int 说话层 = 0;
};
