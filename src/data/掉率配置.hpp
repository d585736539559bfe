/*
 * Declares three lists of integer weights as one data asset.
 */
#pragma once
#include "../platform/资源.hpp"

// 没有代码读它：改它不动掉落。掉落的权重在 容器类型权重配置 与 容器品质权重配置。
class 掉率配置 : public 数据资产 {
public:
  std::vector<int> 一级权重表;
  std::vector<int> 二级权重表;
  std::vector<int> 三级权重表;

  字段表继承(数据资产, 一级权重表, 二级权重表, 三级权重表)
};
