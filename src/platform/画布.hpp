/*
 * Declares the screen size and the components that decide where a subtree is drawn, how opaque it
 * is, whether it takes the pointer and where it is clipped. Public fields can be written directly,
 * but that alone marks nothing as changed; the setters do so.
 */
#pragma once
#include "组件.hpp"
#include "几何.hpp"
#include <memory>

// 窗口里实际画游戏的那一块（保持竖屏比例），以像素计，原点左下。
namespace 屏幕 {
float 宽();
float 高();
inline 向量2 尺寸() { return {宽(), 高()}; }
void 设尺寸(int 宽, int 高);  // 无窗口时与测试用；画布随即重算
constexpr 向量2 设计尺寸{1080, 2250};
}  // namespace 屏幕

枚举(画布方式, 覆盖, 相机, 世界)

// 子树画在哪里、按什么次序。覆盖画布的世界坐标就是屏幕像素；它让自己的节点铺满屏幕并按设计尺寸缩放。
class 画布 : public 组件 {
public:
  画布方式 方式 = 画布方式::覆盖;
  int 次序 = 0;  // 大的在上
  向量2 参考尺寸 = 屏幕::设计尺寸;
  float 匹配 = 0;  // 0 按宽，1 按高，0.5 两者等权
  字段表(方式, 次序, 参考尺寸, 匹配)

  float 缩放系数() const;  // ≤ 0 时读作 1
  void 重算();             // 屏幕尺寸变化时

  static 画布* 场景首个();  // 常驻节点的画布不算
  static 画布* 所在(const 节点& 物);
  // 说明浮在手指旁：先放右边，放不下放左边，再放上面、下面，整个留在屏幕里。
  static void 放在指旁(节点& 框, 向量2 屏幕点);

protected:
  void 创建时() override { 重算(); }
  // Repeated on enabling, because 重算 leaves a nested canvas alone and so depends on where the node
  // hangs at that moment.
  void 启用时() override { 重算(); }
};

// 把透明度乘进子树，并决定子树是否可交互、是否挡住指针。
class 画布组 : public 组件 {
public:
  float 透明度() const { return 透明度_; }
  void 设透明度(float 值);
  // Writing this field or 挡指针 directly does not mark the node; 收指针 sets both and does.
  bool 可交互 = true;
  bool 挡指针 = true;
  bool 不理上级 = false;
  void 收指针(bool 收);  // 两样一起；手指停着不动的地方也随之变

  // Visits the same field of two objects side by side. The two types are separate parameters so
  // that one may be const, and a new field has to be listed here to be visited.
  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    访("透明度", 甲.透明度_, 乙.透明度_);
    访("可交互", 甲.可交互, 乙.可交互);
    访("挡指针", 甲.挡指针, 乙.挡指针);
    访("不理上级", 甲.不理上级, 乙.不理上级);
  }
  static bool 允许交互(const 节点& 物);  // 连同全部祖先

private:
  float 透明度_ = 1;
};

// 子树只在本节点的矩形内画出、也只在其内被点中。
class 矩形遮罩 : public 组件 {
public:
  float 柔边 = 0;  // 滚动视图的视口：外面还有内容的那一边，画面在这么宽里渐渐隐去
  字段表(柔边)

  float 上隐() const { return 上隐_; }
  float 下隐() const { return 下隐_; }
  void 设藏着(float 上, float 下);  // 两边各还有多长没露出来

private:
  float 上隐_ = 0, 下隐_ = 0;
};

// 画出来的一张图，可以放进 纹理图像。
struct 贴图;
struct 画令;
class 画面纹理 {
public:
  画面纹理(int 宽, int 高);
  ~画面纹理();
  int 宽() const { return 宽_; }
  int 高() const { return 高_; }
  const 贴图& 图() const { return *图_; }

private:
  friend class 成像;
  int 宽_, 高_;
  // 贴图 is incomplete here, so the destructor is declared above and must be defined where the type
  // is complete.
  std::unique_ptr<贴图> 图_;
  std::vector<画令> 上次;  // 画的是什么；没变就不重画
  uint32_t 底 = 0;         // 0 = 还没有画过
};

// 正交相机：只把一个渲染层的世界画布画进纹理；其余画面不画那一层。
class 地图相机 : public 组件 {
public:
  int 渲染层 = 8;
  float 半高 = 1.1f;
  向量2 中心;
  色彩 底色{0.05f, 0.06f, 0.08f, 1};
  字段表(渲染层, 半高, 中心, 底色)

  const std::shared_ptr<画面纹理>& 目标() const { return 目标_; }
  void 设目标(std::shared_ptr<画面纹理> 值);
  void 标记变化();  // 改了上面的字段之后

private:
  // Shared, so the texture stays alive while another holder still uses it after the camera has
  // changed its target.
  std::shared_ptr<画面纹理> 目标_;
};

namespace 画面 {
bool 截图(const std::string& 文件);  // 把现在的画面存成 PNG；答是否写成
void 重画();                         // 下一帧无论如何都画
void 备图(const 节点& 藏着的);       // 先画好它里面的图与字：等它露面时再画，那一帧就长了
}  // namespace 画面
