/*
 * Declares a status text component with label handles, three fatigue fills and a hint time of 2.6
 * seconds unless the field is set otherwise.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <array>

class 图像;
class 文本标签;

// 探索时一直看得见的几行字：在哪里、探明了多少、委托还差什么、有多累，以及刚刚发生了什么。
class 探险状态栏 : public 组件 {
public:
  句柄<文本标签> 信息文本, 探索度文本, 全局状态文本, 任务文本, 提示文本, 回城传送门文本;
  std::array<句柄<图像>, 3> 疲劳填充;  // 0–100、100–250、250–500
  float 提示秒 = 2.6f;
  字段表(信息文本, 探索度文本, 全局状态文本, 任务文本, 提示文本, 回城传送门文本, 疲劳填充, 提示秒)

protected:
  void 创建时() override;
  void 销毁时() override;

private:
  void 重画();
  void 重画疲劳();
  void 说(const std::string& 内容);

  int 变化号 = 0, 提示号 = 0;
};
