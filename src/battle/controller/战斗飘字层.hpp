/*
 * Declares the layer for numbers and words that leap from battle cells, and the entries it reuses.
 * 各落点 keeps a count per cell so that entries from one cell can be set apart.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include <map>
#include <memory>

class 图像;
class 文本标签;
class 材质;
class 模板;
struct 精灵;

// 决定一条飘字怎样出现、怎样飞走。
枚举(飘字样式, 伤害, 暴击, 弱点, 治疗, 护盾, 魔力, 闪避, 格挡, 提示, 被控)

// 一条飘字。飞完就藏起来，等着下一次。
class 战斗飘字 : public 组件 {
public:
  句柄<文本标签> 文本;
  句柄<图像> 弱点图标;
  字段表(文本, 弱点图标)

  飘字样式 样式{};
  矩形 起处;        // 从哪里飞起，占多大一块
  向量2 偏;         // 飞离了多远
  float 半宽 = 0;  // 还没放大时
};

// 战斗中从格子上跳出来的数字与词。走真实时间：倍速不会让它们看不清。
class 战斗飘字层 : public 组件 {
public:
  const 模板* 飘字预制体 = nullptr;
  float 飘字字号倍率 = 1.3f;
  句柄<节点> 首领血条;
  字段表(飘字预制体, 飘字字号倍率, 首领血条)

  void 显示飘字(std::string 内容, 色彩 颜色, int 字号, const 节点& 槽, 飘字样式 样式, const 精灵* 图标 = nullptr);
  void 清空全部飘字();

protected:
  void 帧末() override;

private:
  struct 落点 {  // 一格上已经出过多少条：左右错开，同一帧的依次出发
    int 总数 = 0, 同帧 = 0;
    // No real frame has number -1, so the first entry is seen as belonging to a new frame.
    int64_t 帧号 = -1;
  };
  战斗飘字* 取闲着的();
  向量2 飞起处(const 节点& 槽) const;
  void 排队(战斗飘字& 新来);
  void 飞走(战斗飘字& 飘, 飘字样式 样式, float 起始);
  void 抛出(class 补间序列& 串, 战斗飘字& 飘, 飘字样式 样式, float 起始);

  std::map<句柄<节点>, 落点> 各落点;
  std::shared_ptr<材质> 暴击辉光;
  float 中央漂移方向 = 1;
};
