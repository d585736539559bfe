#pragma once
#include "几何.hpp"
#include <string>

// 一张图片。同一路径永远是同一个对象；名字与尺寸不需要窗口就能读。
struct 精灵 {
  std::string 路径;      // "精灵/敌人/地下洞窟/史莱姆"
  std::string 名;        // 最后一段；存档里的头像只记它
  向量2 尺寸{256, 256};  // 原始像素
  float 九宫左 = 0, 九宫下 = 0, 九宫右 = 0, 九宫上 = 0;  // 拉伸时不变形的边
  std::string_view 图样;  // SVG 文本；空 = 没有这张图，画成写着首字的牌子
  bool 缺失() const { return 图样.empty(); }
};
