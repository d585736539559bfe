/*
 * Declares the interactive widgets: buttons, toggles, sliders, scrolling, drop-down lists and text
 * input. Those built on 控件 share its enabled state and dimming, and receive pointer events through
 * the small interfaces they inherit; 滚动视图 is a plain component without that state. Widgets that
 * hold a value offer a setter that notifies through an event slot and, for most, a silent one that
 * does not. Links to other nodes and components are kept as 句柄 and exposed by name as fields.
 */
#pragma once
#include "事件槽.hpp"
#include "指针.hpp"
#include "组件.hpp"

namespace 输入 {
// Declaring the enum without its values is enough to pass it by value, and spares users of this
// header the input header.
enum class 键;
}

class 图形;
class 文本标签;
class 滚动条;

// 可以按的东西的共同部分。停用时变暗，并吞掉按下与点击。
class 控件 : public 组件, public 接按下, public 接抬起, public 接进入, public 接离开 {
public:
  bool 可交互() const { return 可交互_; }
  void 设可交互(bool 开);
  void 设做得成(bool 成);  // 现在做不成的也变暗，但点了照样回答为什么
  bool 做得成() const { return 做得成_; }
  // Asks more than 可交互, which returns only the widget's own flag; use this one to learn whether a
  // press can take effect now.
  bool 现在可用() const;  // 连同画布组与显示
  句柄<图形> 目标图形;    // 空 = 本节点的图形
  bool 变色 = true;       // 停用时目标图形与按钮上的字、图标变暗

  // Visits the same field of two objects under one name. The two type parameters are deduced
  // separately, so one object may be const while the other is written. 做得成_ is not visited: it is
  // run-time state and starts out true.
  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    访("可交互", 甲.可交互_, 乙.可交互_);
    访("目标图形", 甲.目标图形, 乙.目标图形);
    访("变色", 甲.变色, 乙.变色);
  }

  void 指针按下(指针事件&) override;
  // Empty bodies rather than pure ones, so a derived widget overrides only the events it cares
  // about.
  void 指针抬起(指针事件&) override {}
  void 指针进入(指针事件&) override {}
  void 指针离开(指针事件&) override {}

protected:
  void 启用时() override;
  bool 拨得动();  // 来回拨的东西点中时问一声：按重了的第二下答 假，不拨回去

private:
  void 着色();
  bool 可交互_ = true, 做得成_ = true, 按重了 = false;
  double 拨于 = -99;
};

class 按钮 : public 控件, public 接点击 {
public:
  事件槽<> 点击;
  bool 收不回 = false;  // 按了就花掉、交出去的：收起说明的那一下不算按在它上面
  字段表继承(控件, 点击, 收不回)
  void 指针点击(指针事件&) override;
  void 触发();  // 由代码按一下：不可交互时什么也不做
  // One handle shared by all buttons, not one for each.
  static inline 句柄<节点> 正按;  // 正在做的事是按它引起的
};

class 开关 : public 控件, public 接点击 {
public:
  bool 开着() const { return 开_; }
  void 设开(bool 值);        // 变化时当场通知
  // For bringing the toggle in line with a state that is already set elsewhere: listeners of 变化
  // are not called, so they cannot write the same state back.
  void 静默设开(bool 值);
  事件槽<bool> 变化;
  句柄<节点> 勾;             // 开着时显示

  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    // The base fields come first; a derived widget that left out this call would lose 可交互, 目标图形
    // and 变色.
    控件::成对字段(甲, 乙, 访);
    // The visitor gets the private member itself, so a value written here bypasses 设开 and raises
    // no 变化.
    访("开", 甲.开_, 乙.开_);
    访("变化", 甲.变化, 乙.变化);
    访("勾", 甲.勾, 乙.勾);
  }
  void 指针点击(指针事件&) override;

protected:
  void 启用时() override;

private:
  bool 开_ = false;
};

class 滑动条 : public 控件, public 接拖动, public 接备拖 {
public:
  float 值() const { return 值_; }  // 0..1
  void 设值(float 值);              // 变化时当场通知
  void 静默设值(float 值);
  事件槽<float> 变化;
  句柄<节点> 填充, 把手;            // 按锚点随值移动

  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    控件::成对字段(甲, 乙, 访);
    // Written directly, without going through 设值, so whoever fills this field must supply a number
    // within 0..1.
    访("值", 甲.值_, 乙.值_);
    访("变化", 甲.变化, 乙.变化);
    访("填充", 甲.填充, 乙.填充);
    访("把手", 甲.把手, 乙.把手);
  }
  void 指针按下(指针事件& 事) override;
  void 准备拖动(指针事件& 事) override;
  void 拖动中(指针事件& 事) override;

protected:
  void 启用时() override;

private:
  void 跟随(const 指针事件& 事);
  float 值_ = 0;
};

// 位置 0..1：竖向 1 = 顶，横向 0 = 左。松手后带惯性，越界回弹。
class 滚动视图 : public 组件, public 接备拖, public 接拖始, public 接拖动, public 接拖终, public 接滚轮 {
public:
  句柄<节点> 内容;    // 视口 = 内容的父节点
  bool 横向 = false, 竖向 = true;
  bool 短时靠下 = false;  // 内容放得下时贴着底边，拇指够得着；否则贴着顶边
  float 最高 = 0;         // 不为 0 时自己随内容变高，到此为止
  句柄<滚动条> 竖条;
  float 惯性 = 0.135f;
  事件槽<float> 变化;
  字段表(内容, 横向, 竖向, 短时靠下, 最高, 竖条, 惯性, 变化)

  float 竖位置() const;
  // Positions are fractions of the scrollable distance, not canvas units, so the same value means
  // another offset once the content changes height.
  void 设竖位置(float 值);
  float 横位置() const;
  void 设横位置(float 值);
  float 可见比() const;                 // 视口占内容高度的几分之几；全放得下时不小于 1
  void 停下();                          // 停止惯性
  void 滚到(节点& 行);                  // 让这一行露出来

  void 准备拖动(指针事件& 事) override;  // 也接受转交来的事件
  void 开始拖动(指针事件& 事) override;
  void 拖动中(指针事件& 事) override;
  void 结束拖动(指针事件& 事) override;
  void 滚动(指针事件& 事) override;

protected:
  void 启用时() override;
  void 帧末() override;
  void 停用时() override;

private:
  向量2 内容处() const;
  向量2 余地() const;
  float 歇处() const;
  向量2 越界(向量2 处) const;
  void 移(向量2 差);
  void 报告位置();
  static void 当场就位();  // 内容有了准确的高度，刚亮出、刚变短的那一帧就在该在的地方

  static const bool 已登记就位;
  // Shared by all scroll views. It holds handles, not owners, so an entry does not keep a view
  // alive.
  static inline std::vector<句柄<滚动视图>> 亮着的;
  向量2 速度, 抓点, 起处, 末处;
  double 按停于 = -99;
  bool 拖着 = false;
  int 指头 = 0;         // 只跟着先来的那一根
  句柄<节点> 拖动者;
  bool 听着竖条 = false;
  float 亮出秒 = 0;
  float 末高 = 0;
  // Real positions lie in 0..1, so -1 matches none of them and stands for nothing reported yet.
  float 报过 = -1;
};

// 竖的。位置 0..1，1 = 顶。
class 滚动条 : public 控件, public 接备拖, public 接拖动 {
public:
  句柄<节点> 把手;
  字段表继承(控件, 把手)
  void 设(float 位置, float 可见比);     // 由滚动视图写
  事件槽<float> 变化;                    // 只在玩家拨动时
  void 指针按下(指针事件& 事) override;
  void 准备拖动(指针事件& 事) override;
  void 拖动中(指针事件& 事) override;

private:
  float 像素行程() const;
  // The starting values describe a view at the top with all of its content visible.
  float 位置 = 1, 可见比 = 1, 起位置 = 1;
};

// 选项由代码给；弹出的列表用 "行" 作模板。
class 下拉框 : public 控件, public 接点击 {
public:
  void 设选项(std::vector<std::string> 各项);
  const std::vector<std::string>& 选项() const { return 选项_; }
  // An index into 选项. It starts at 0 even while the list is empty, so check the list before
  // indexing with it.
  int 值() const { return 值_; }
  void 设值(int 值);        // 收在选项之内；变化时当场通知
  void 静默设值(int 值);
  事件槽<int> 变化;
  句柄<文本标签> 文字;
  句柄<节点> 列表框, 行;
  void 展开();
  void 收起();

  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    控件::成对字段(甲, 乙, 访);
    访("选项", 甲.选项_, 乙.选项_);
    访("变化", 甲.变化, 乙.变化);
    访("文字", 甲.文字, 乙.文字);
    访("列表框", 甲.列表框, 乙.列表框);
    访("行", 甲.行, 乙.行);
  }
  void 指针点击(指针事件&) override;

protected:
  void 启用时() override;
  void 每帧() override;  // 点在外面就收起
  void 停用时() override;

private:
  std::vector<std::string> 选项_;
  int 值_ = 0;
  // The rows made for the list, not to be confused with 行, the template they are made from.
  std::vector<句柄<节点>> 各行;
};

// 单行输入，支持中文输入法。放不下时跟着光标左右移。
class 输入框 : public 控件, public 接点击 {
public:
  // Returns only settled text; what the input method is still composing sits in 组字_ and is not
  // included.
  const std::string& 文本() const { return 文本_; }
  void 设文本(std::string 值);
  void 静默设文本(std::string 值);
  int 字数上限 = 0;  // 0 = 不限
  事件槽<std::string> 变化, 提交;
  句柄<文本标签> 文字, 提示;
  static 输入框* 当前();  // 正得到键盘的那一个
  // Focus is not stored in each box but derived from the single pointer 当前 returns, so two boxes
  // cannot both claim the keyboard.
  bool 聚焦() const { return 当前() == this; }
  void 取焦点();
  void 失焦点();

  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    控件::成对字段(甲, 乙, 访);
    访("字数上限", 甲.字数上限, 乙.字数上限);
    访("变化", 甲.变化, 乙.变化);
    访("提交", 甲.提交, 乙.提交);
    访("文字", 甲.文字, 乙.文字);
    访("提示", 甲.提示, 乙.提示);
  }
  void 指针点击(指针事件&) override;
  void 输入文字(const std::string& 文);    // 由输入阶段调用
  void 组字中(const std::string& 文);      // 输入法尚未确定的部分
  void 按键(输入::键 哪个);

protected:
  void 启用时() override;
  void 每帧() override;  // 点在外面就失去焦点
  void 停用时() override;

private:
  void 改成(std::string 新, int 新光标处);
  void 插入(const std::string& 文);
  void 删去(int 起, int 止);
  void 刷新();
  void 摆光标(float 左, float 全宽);
  节点* 造光标() const;

  std::string 文本_, 组字_;
  // Counts characters while 文本_ is stored as UTF-8 bytes: after two Chinese characters this is 2,
  // but the byte offset is 6. Convert before indexing into the string.
  int 光标处 = 0;     // 在第几个字之前
  int 露出起 = 0;     // 从第几个字开始露出来
  bool 全选_ = false;
  句柄<节点> 光标;    // 全选时铺在字上
};
