/*
 * Declares layout groups that place a node's children. The base holds margins, alignment and
 * fit-to-content switches, and subclasses supply 内容尺寸 for measuring and 排 for placing. Vertical
 * and horizontal layouts share one implementation, told apart by a flag for the main axis.
 */
#pragma once
#include "几何.hpp"
#include "组件.hpp"

枚举(排齐, 左上, 中上, 右上, 左中, 居中, 右中, 左下, 中下, 右下)

// 排列孩子。隐藏的和"忽略布局"的不占位置，次序就是孩子的次序；被排的孩子改用左上锚点。
// 变化后在帧末自动重排；要立刻用到结果时调用 立即重排()，连着叫两次也无妨。改了字段也要叫它。
class 布局组 : public 组件 {
public:
  float 左边距 = 0, 右边距 = 0, 上边距 = 0, 下边距 = 0;
  排齐 对齐 = 排齐::左上;
  bool 随内容宽 = false;  // 把自己的宽（高）设成内容所需
  bool 随内容高 = false;
  字段表(左边距, 右边距, 上边距, 下边距, 对齐, 随内容宽, 随内容高)

  void 立即重排();              // 连同子孙中的布局，由内到外
  static void 重排子树(节点& 根);
  virtual 向量2 内容尺寸() const = 0;  // 含边距

protected:
  friend class 布局调度;
  virtual void 排() = 0;
  void 启用时() override;
  void 矩形变化() override;

  // Bare pointers, good for the current pass only; keep a 句柄 for anything longer.
  std::vector<节点*> 参排() const;
  向量2 边距() const { return {左边距 + 右边距, 上边距 + 下边距}; }
  void 随内容();
  向量2 起点() const;  // 内容按 对齐 放好后，左上角离本节点左上角的距离（向右、向下）
  static void 改尺寸(节点& 孩子, 向量2 值);
  static void 放(节点& 孩子, 向量2 左上);

private:
  static void 排子树(节点& 根);
};

// 竖排与横排。孩子保持自己的尺寸；"撑满"时在另一轴上与本节点同宽（高）；"均分"时在主轴上平分全长。
// 孩子带 文本标签 且 "量文字" 时，主轴尺寸取文字所需。
class 排列布局 : public 布局组 {
public:
  float 间距 = 0;
  bool 撑满 = false;
  bool 均分 = false;
  bool 量文字 = false;
  bool 倒序 = false;
  字段表继承(布局组, 间距, 撑满, 均分, 量文字, 倒序)

protected:
  向量2 量(bool 竖) const;
  void 排开(bool 竖);
};
class 竖排 : public 排列布局 {
public:
  // The flag must match the one 排 passes below, or the measured size and the placed children would
  // disagree about the main axis.
  向量2 内容尺寸() const override { return 量(true); }
  字段表继承(排列布局)
protected:
  void 排() override { 排开(true); }
};
class 横排 : public 排列布局 {
public:
  向量2 内容尺寸() const override { return 量(false); }
  字段表继承(排列布局)
protected:
  void 排() override { 排开(false); }
};

class 网格布局 : public 布局组 {
public:
  向量2 格尺寸{100, 100};
  向量2 间距{0, 0};
  int 列数 = 0;  // 0 = 按宽度能放几列
  字段表继承(布局组, 格尺寸, 间距, 列数)
  向量2 内容尺寸() const override;
protected:
  void 排() override;
private:
  int 实际列数() const;
};
