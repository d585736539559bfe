/*
 * Declares the popup that raises a piece of equipment by one level at a time. The tuning numbers
 * sit in the field table beside the widgets, and payment, tier and icon handling come from the
 * base popup.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "打造弹窗.hpp"
#include <functional>
#include <string>
#include <vector>

class 开关;
class 按钮;

// 装备的强化：一次一层，花余烬与金币，越高越难成，失手一次下一次容易些；加上神辉必成。
class 强化面板逻辑 : public 打造弹窗 {
public:
  bool 打开(const 物品& 物);  // 不是装备时收起自己，答 假
  // Also runs through the base's 行李变了, so it must cope with being called at moments other than
  // opening.
  void 刷新显示() override;
  void 强化按钮点击();
  void 切换到重铸();

  int 当前强化层() const;
  int 获取基础成功率() const;
  int 获取最终成功率() const;  // 连同失手攒下的
  int 获取余烬消耗() const;
  int 获取金币消耗() const;
  int 获取神辉消耗() const;
  bool 使用神辉中() const;
  std::string 构建属性预览() const;  // 现在的，与再强化一层之后的

  句柄<文本标签> 强化层文本, 属性预览文本, 成功率文本, 余烬消耗文本, 金币消耗文本, 使用神辉标签文本, 持有材料文本;
  句柄<开关> 使用神辉开关;
  句柄<按钮> 强化按钮;
  int 最大强化层 = 15;
  int 强化成功率基础 = 90;
  // Twelve steps of 5 lead from 90 down to 30.
  int 每级成功率递减 = 5;
  int 最低成功率 = 30;
  int 失败后成功率增加 = 10;
  int 强化基础余烬 = 5;
  int 每层价值加成百分比 = 5;
  // Six entries, as many as the tiers 1 to 6 that 当前阶 can return.
  std::vector<int> 强化神辉消耗{1, 2, 3, 4, 5, 6};  // 按境界
  int 强化基础金币 = 10;
  int 每层额外金币 = 5;
  字段表继承(打造弹窗, 强化层文本, 属性预览文本, 成功率文本, 余烬消耗文本, 金币消耗文本, 使用神辉标签文本, 持有材料文本, 使用神辉开关,
         强化按钮, 最大强化层, 强化成功率基础, 每级成功率递减, 最低成功率, 失败后成功率增加, 强化基础余烬, 每层价值加成百分比,
         强化神辉消耗, 强化基础金币, 每层额外金币)
  操作表(关闭, 刷新显示, 强化按钮点击, 切换到重铸)

  std::function<void()> 强化完成事件;

protected:
  void 创建时() override;

private:
  void 成功();
  void 失败();
  void 重算物品价值();
  void 播放强化成功动效();
  void 播放强化失败动效();

  int _失败加成 = 0;  // 只对着这一件有效
  向量2 图标原处;
  色彩 强化层原色;
};
