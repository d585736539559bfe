/*
 * Describes one guild commission, its target, reward and progress, and declares the text built
 * from them.
 */
#pragma once
#include "公会数据.hpp"
#include <memory>

// 一件委托：公会写出的，或玩家接下的副本。字段原样存进存档。
struct 公会任务记录 {
  std::string 模板名;
  公会任务种类 种类 = 公会任务种类::清理;
  公会任务难度 难度 = 公会任务难度::简单;
  int 目标数量 = 0;
  int 当前进度 = 0;
  int 奖励积分 = 0;
  int 迷宫品阶 = 0;
  std::string 目标副本名;  // 空 = 哪里都算
  std::string 目标怪名;
  int 目标层 = 0;  // 全部副本连续编号；0 = 不指定
  // 收购的各项；没有指名的收该品阶的任何杂物
  std::vector<int> 需求品阶, 需求数量;
  // Matched to 需求品阶 by index. A name here decides alone; quality then isn't compared.
  std::vector<std::string> 需求杂物名;
  bool 已完成 = false;
  bool 已结算 = false;

  字段表(模板名, 种类, 难度, 目标数量, 当前进度, 奖励积分, 迷宫品阶, 目标副本名, 目标怪名, 目标层, 需求品阶, 需求数量, 需求杂物名, 已完成, 已结算)

  std::shared_ptr<公会任务记录> 克隆() const;  // 进度从头算起
  // Copies the vectors and strings too, so changing the copy leaves the original alone.
  std::shared_ptr<公会任务记录> 克隆后保留进度() const { return std::make_shared<公会任务记录>(*this); }

  std::string 标题() const;
  std::string 详情() const;
  std::string 委托副本名() const;  // 没有指明时由目标层反查
  std::string 层文本() const;      // "地下洞窟·第 3 层"
  std::string 收购需求文案() const;
  static std::string 难度着色(公会任务难度 难度);
  static std::string 品阶名(int 品阶);  // 绿、蓝、紫、金、红
};
