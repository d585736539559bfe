/*
 * Gives drawables a common base with colour, brightness, pointer flag and an optional material.
 * Setters that alter the look go through 变脏, which invalidates the remembered drawing and marks
 * the node. A material may be shared by several graphics; its changes are tracked by version
 * number.
 */
#pragma once
#include "组件.hpp"
#include "几何.hpp"
#include <map>
#include <memory>

class 绘制器;

// 绘制方式：一个种类加上若干有名的属性。无窗口时属性照样保存。
//   "UI/死亡溶解"  _Dissolve 0 完整 … 1 消失，_Grain，_EdgeWidth，_Seed，_AshColor
//   "文本/底影"    _UnderlayColor，_UnderlayOffsetX/Y，_UnderlayDilate，_UnderlaySoftness；开关 UNDERLAY_ON
class 材质 {
public:
  explicit 材质(std::string 种类) : 种类(std::move(种类)) {}
  std::string 种类;
  float 数(const std::string& 名, float 缺省 = 0) const;
  色彩 颜色(const std::string& 名, 色彩 缺省 = {}) const;
  bool 开关(const std::string& 名) const;
  void 设数(const std::string& 名, float 值);
  void 设颜色(const std::string& 名, 色彩 值);
  void 设开关(const std::string& 名, bool 开);
  // The copy takes over the properties and the version number; after that the two change
  // independently.
  std::shared_ptr<材质> 副本() const { return std::make_shared<材质>(*this); }
  int 版本() const { return 版本_; }

private:
  void 变了();
  std::map<std::string, float> 各数;
  std::map<std::string, 色彩> 各色;
  std::map<std::string, bool> 各开关;
  int 版本_ = 0;
};

// 一切看得见的东西的共同部分：颜色、是否作指针目标、材质。
class 图形 : public 组件 {
public:
  图形();
  ~图形() override;
  色彩 颜色() const { return 颜色_; }
  void 设颜色(色彩 值);
  float 透明度() const { return 颜色_.a; }
  void 设透明度(float 值) { 设颜色(颜色_.换透明(值)); }
  bool 接收指针() const { return 接收指针_; }
  // Does not mark a change, because the flag affects hit testing and not the picture.
  void 设接收指针(bool 开) { 接收指针_ = 开; }
  const std::shared_ptr<材质>& 取材质() const { return 材质_; }
  void 设材质(std::shared_ptr<材质> 值);
  // 画的时候乘在红绿蓝上，不改变 颜色()：停用的控件靠它变暗。
  float 明暗() const { return 明暗_; }
  void 设明暗(float 值) {
    if (std::exchange(明暗_, 值) != 值) 变脏();
  }

  virtual void 画(绘制器& 笔) = 0;  // 由绘制阶段调用，已在本节点的变换与裁剪之下

  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    访("颜色", 甲.颜色_, 乙.颜色_);
    访("接收指针", 甲.接收指针_, 乙.接收指针_);
  }

protected:
  void 变脏();  // 下一帧重画
  // Scales only red, green and blue, leaving opacity as set.
  色彩 显色() const { return {颜色_.r * 明暗_, 颜色_.g * 明暗_, 颜色_.b * 明暗_, 颜色_.a}; }
  色彩 颜色_;
  bool 接收指针_ = true;
  float 明暗_ = 1;
  std::shared_ptr<材质> 材质_;

private:
  friend class 绘制器;
  std::unique_ptr<struct 画迹> 迹;  // 上次画的样子：没有变就照抄
};
