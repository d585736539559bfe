/*
 * Declares the brush that turns graphics into drawing commands. A graphic first asks 取框 for the
 * pixel frame of a local rectangle, then hands that frame to the drawing calls, as 网格图形 does with
 * 整图. The drawing stage owns the other half: it opens a pass with 开始, feeds graphics to 画 and
 * reads 各令 and 未定.
 */
#pragma once
#include "几何.hpp"
#include "图集.hpp"
#include "光栅.hpp"
#include "画迹.hpp"

class 图形;

// 竖向的渐变；两端相同就是纯色。
struct 色带 {
  色彩 上, 下;
  // Left implicit so that a plain 色彩 can be passed wherever a 色带 is expected.
  色带(色彩 纯) : 上(纯), 下(纯) {}
  色带(色彩 上, 色彩 下) : 上(上), 下(下) {}
};

// 图形用它把自己画成四边形。
//
// 画之前先取一个框：框里的长度是屏幕像素，原点在左上，y 向下。停着而端正的图形，框对齐到整像素，
// 所以文字与线条清晰；正在移动、缩放的不取整，所以平滑，并沿用停着时画好的字形与图标。
class 绘制器 {
public:
  struct 框 {
    变换 到屏;
    float 宽 = 0, 高 = 0;
    bool 整齐 = false;                  // 已对齐到像素
    // The default reaches from -1e6 to 1e6 on both axes, which in practice cuts nothing.
    矩形 限{-1e6f, -1e6f, 2e6f, 2e6f};  // 只画这里面的部分（血条的填充）
    向量2 原大;  // 对齐以前的宽高：动着、停下、换个位置都一样，图片按它只画一次
  };
  框 取框(const 矩形& 本地) const;
  float 比例() const { return 比_.y; }  // 一个本地单位合多少像素

  // 到：框内的位置；取：图块内的像素。颜色按到在框内的高度取自色带。
  void 贴(const 框& 在, const 图块& 图, const 矩形& 到, const 矩形& 取, const 色带& 色);
  void 贴(const 框& 在, const 图块& 图, const 色带& 色);  // 整张铺满
  void 纯色(const 框& 在, const 矩形& 到, const 色带& 色);
  // 四边各有一段不拉伸；外扩 = 图块比框大出的一圈。
  struct 四边 {
    float 左, 上, 右, 下;
  };
  void 九宫(const 框& 在, const 图块& 图, const 四边& 边, float 外扩, const 色带& 色);
  void 三角(const 框& 在, const 图块& 图, const 向量2 (&点)[3], const 向量2 (&取)[3], const 色带& 色);
  void 整图(const 框& 在, const 贴图& 图, const 色带& 色);

  // ---- 由绘制阶段使用 ----
  // 常比：停着的界面通常一个单位合多少像素；0 = 说不准。
  void 开始(const 变换& 视图, const 像素框& 画面, float 常比);
  void 画(图形& 谁, const 变换& 世界, float 透明, const 像素框& 裁剪, const 柔边& 柔);
  std::vector<画令> 各令;
  bool 未定 = false;  // 有图形还在动：下一帧要再画一次，把它们落到整像素上

private:
  uint32_t 成色(const 色带& 色, float 高度比) const;
  void 加(const 框& 在, const 贴图& 图, const 向量2 (&点)[4], const 向量2 (&取)[4], const 色带& 色);
  void 收下(画令 令);
  void 柔着收下(const 画令& 令);
  bool 照抄(画迹& 迹);

  std::vector<画令> 旧令;  // 上一遍的
  int64_t 批_ = 0, 上批 = 0, 上帧 = 0;
  变换 视图_, 现_;
  像素框 画面_, 裁剪_;
  柔边 柔_;
  向量2 比_;
  float 常比_ = 0;
  float 透明_ = 1;
  bool 动_ = false;
};
