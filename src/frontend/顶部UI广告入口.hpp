/*
 * Shows two currency counts and redraws them through 行李变了, the callback inherited from 看行李.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../ui/看行李.hpp"
#include <optional>

class 按钮;
class 文本标签;

// 城镇顶上的金币与碎片；旁边的加号打开广告奖励。
class 顶部UI广告入口 : public 组件, public 看行李 {
public:
  句柄<文本标签> 金币数量文本, 碎片数量文本;
  句柄<按钮> 金币加号按钮, 贤者碎片加号按钮;
  字段表(金币数量文本, 碎片数量文本, 金币加号按钮, 贤者碎片加号按钮)

  void 刷新货币显示();
  void 行李变了() override { 刷新货币显示(); }
  void 点击金币加号();
  void 点击贤者碎片加号();
  void 点击公会积分加号();
  操作表(点击金币加号, 点击贤者碎片加号, 点击公会积分加号)

protected:
  void 创建时() override;
  void 启用时() override;
  void 停用时() override;

private:
  // An empty optional differs from 0, so a purse of 0 is not mistaken for one already shown.
  std::optional<int> 上次金币, 上次碎片;  // 空 = 还没有显示过
  int 听发奖 = 0;
};
