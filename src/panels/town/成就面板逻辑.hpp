/*
 * Declares the achievement panel. Rows are cloned from 成就行模板 into 成就列表, and without either of
 * these 刷新 does nothing; the count label and the bar are optional.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include <memory>
#include <optional>

class 图像;
class 成就行逻辑;
class 成就配置;
class 文本标签;
struct 成就记录;

// 全部成就：能领奖的在最前，其次是领过的，再是还没达成的。
class 成就面板逻辑 : public 组件 {
public:
  using 记录 = std::shared_ptr<成就记录>;
  static int 领取优先级(const 成就记录* 记录);

  void 刷新();
  void 领取成就奖励(const 成就配置* 配置, const 记录& 记录);

  句柄<节点> 成就列表;
  句柄<成就行逻辑> 成就行模板;
  句柄<文本标签> 完成数文本;
  句柄<图像> 完成填充条;
  字段表(成就列表, 成就行模板, 完成数文本, 完成填充条)

protected:
  void 启用时() override;

private:
  std::optional<色彩> 原色;  // 完成数文本静止时的
};
