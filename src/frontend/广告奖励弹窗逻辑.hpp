/*
 * The ad reward popup: static openers and an event for the rest of the game, two button actions
 * for the prefab.
 */
#pragma once
#include "../platform/多播.hpp"
#include "../platform/组件.hpp"
#include <string>

class 文本标签;

// 看一条视频（或用掉当天的一次免广额度）换金币、碎片或公会积分。
class 广告奖励弹窗逻辑 : public 组件 {
public:
  static int 资源免广剩余次数();

  // 说明 写了就代替第一行；标题 现在不显示。
  static 广告奖励弹窗逻辑* 打开(int 奖励编号, const std::string& 标题 = {}, const std::string& 说明 = {});
  static void 打开金币奖励();
  static void 打开贤者之石碎片奖励();
  static void 打开公会积分奖励();
  static bool 正在显示();

  static 多播<int> 发奖完成;  // 每发出一份奖励，带着它的编号
  static void 广告观看完成(int 奖励编号);

  void 点击观看广告();
  void 关闭();

  句柄<文本标签> 说明文本, 观看广告按钮文字;
  字段表(说明文本, 观看广告按钮文字)
  操作表(点击观看广告, 关闭)

private:
  static 广告奖励弹窗逻辑* 获取或创建();
  void 显示(int 奖励编号, const std::string& 说明);

  static 句柄<广告奖励弹窗逻辑> 缓存;
  // Set at each showing and read at the click, so the button acts on the reward last shown.
  int 当前奖励编号 = 0;
};
