/*
 * Declares the text label: setters record what to show, const methods measure it, and 画 paints it.
 * Measuring and painting share the cached 排版_, which the setters for text, size, wrapping and rich
 * text throw away.
 */
#pragma once
#include "图形.hpp"
#include "字族.hpp"
#include <string>
#include <vector>

枚举(横对齐, 左, 中, 右)
枚举(竖对齐, 上, 中, 下)
枚举(溢出方式, 照画, 截断, 省略)

// 一段文字。富文本：<color=#RRGGBB>、<size=N>（绝对字号）、<b>，可以嵌套；<nobr> 里放得下就不分行；<sprite name="强化箭头">；"\n"。
// 标记写明了颜色的字就是那个颜色，其余的用自身颜色；淡入淡出与按钮的明暗两者都管。
class 文本标签 : public 图形 {
public:
  const std::string& 文本() const { return 文本_; }  // 连同标记
  void 设文本(std::string 值);
  float 字号() const { return 字号_; }
  void 设字号(float 值);
  bool 换行() const { return 换行_; }
  void 设换行(bool 开);
  横对齐 取横对齐() const { return 横_; }
  void 设对齐(横对齐 横, 竖对齐 竖);
  void 设富文本(bool 开);

  // 按现在的文字当场量出；无窗口也正确。
  float 理想宽() const;               // 不换行
  float 理想高(float 宽 = -1) const;  // 给定宽度下；负数 = 现在的宽度
  std::vector<矩形> 各行框() const;    // 每行字占着框里的哪一块（本地）；空行不算
  std::string 纯文本() const;         // 去掉标记

  色彩 下色{0, 0, 0, 0};  // 不透明度大于 0 时，每行从颜色（上）渐变到它（下）

  void 画(绘制器& 笔) override;

  // Hands 访 the same field of both objects side by side, base class first; a field without a line
  // here is not visited.
  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    图形::成对字段(甲, 乙, 访);
    访("文本", 甲.文本_, 乙.文本_);
    访("字号", 甲.字号_, 乙.字号_);
    访("粗体", 甲.粗体_, 乙.粗体_);
    访("字体", 甲.字体_, 乙.字体_);
    访("横对齐", 甲.横_, 乙.横_);
    访("竖对齐", 甲.竖_, 乙.竖_);
    访("换行", 甲.换行_, 乙.换行_);
    访("溢出", 甲.溢出_, 乙.溢出_);
    访("富文本", 甲.富文本_, 乙.富文本_);
    访("行距", 甲.行距_, 乙.行距_);
    访("底影", 甲.底影_, 乙.底影_);
    访("底影色", 甲.底影色_, 乙.底影色_);
    访("下色", 甲.下色, 乙.下色);
  }

protected:
  void 矩形变化() override;

private:
  friend class 排字;
  std::string 文本_;
  float 字号_ = 36;
  bool 粗体_ = false;
  字族 字体_ = 字族::楷体;
  横对齐 横_ = 横对齐::左;
  竖对齐 竖_ = 竖对齐::中;
  bool 换行_ = true;
  溢出方式 溢出_ = 溢出方式::照画;
  bool 富文本_ = true;
  float 行距_ = 1;
  float 底影_ = 0;  // 偏移；0 = 无。不必为此配材质
  色彩 底影色_{0, 0, 0, 0.6f};
  // mutable lets the const measuring methods build it; shared_ptr accepts a type that is merely
  // forward declared here.
  mutable std::shared_ptr<struct 排版> 排版_;  // 文字、字号变了才重拆，宽度变了才重折

  void 重排();
  排版& 拆好() const;
};
