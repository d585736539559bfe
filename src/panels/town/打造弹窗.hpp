/*
 * Declares the common base of the popups that work on one piece of equipment. Derived classes
 * supply 刷新显示, which also runs when the bags change.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include "../../ui/看行李.hpp"
#include <memory>
#include <string>

class 图像;
class 文本标签;
class 物品实例;
class 玩家数据;
struct 精灵;

// 对着一件装备的手艺：浮在别的面板之上，拿着同一件装备可以换到另一种。
class 打造弹窗 : public 组件, public 看行李 {
public:
  using 物品 = std::shared_ptr<物品实例>;

  void 关闭();
  virtual void 刷新显示() = 0;
  void 行李变了() override { 刷新显示(); }

  句柄<文本标签> 标题文本, 装备名称文本;
  句柄<图像> 装备图标;
  字段表(标题文本, 装备名称文本, 装备图标)

protected:
  struct 价钱 {
    // Currencies left out of a price default to 0 and are never found short unless the balance is
    // negative.
    int 余烬 = 0, 金币 = 0, 神辉 = 0;
  };
  static bool 付清(const 价钱& 价);  // 不够时说缺哪一种，什么也不付
  static std::string 标价(int 要, int 玩家数据::*钱);  // 付不起的是红的

  static bool 是装备(const 物品& 物);
  int 当前阶() const;  // 1..6：花费随它长
  void 让出();         // 当场收起，另一种手艺接着来
  void 装备变了();     // 重算穿着它的人，装备面板上的加成也跟上

  void 显示图标(const 精灵* 图, 向量2 容得下) const;

  物品 _物品;
};
