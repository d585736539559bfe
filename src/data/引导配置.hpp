/*
 * Models a guide as an ordered list of steps, each with its text, highlight targets, bubble
 * direction and completion condition. Callers fetch steps by index and get null outside the list.
 */
#pragma once
#include "../platform/资源.hpp"

枚举(引导气泡方向, 自动, 上, 下, 左, 右)

struct 引导步骤 {
  std::string 标题;
  std::string 正文;
  std::vector<std::string> 高亮目标;  // 锚点 ID，取并集
  float 高亮外扩 = 10;
  引导气泡方向 气泡方向 = 引导气泡方向::自动;
  bool 拦截点击 = false;
  std::string 完成条件;  // 面板名或事件键；空 = 玩家自己翻页
  bool 可跳过 = true;

  字段表(标题, 正文, 高亮目标, 高亮外扩, 气泡方向, 拦截点击, 完成条件, 可跳过)
};

class 引导配置 : public 数据资产 {
public:
  std::string 引导名称 = "新引导";  // 只给作者看；打开时用的是资产的名字
  std::vector<引导步骤> 步骤列表;

  字段表继承(数据资产, 引导名称, 步骤列表)

  int 步骤数量() const { return int(步骤列表.size()); }
  const 引导步骤* 取步骤(int 索引) const;
};
