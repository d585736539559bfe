/*
 * Measures and draws a text label. 拆好 builds the 排版 once and caches it; the measuring methods and
 * 画 then wrap that same object at the width they need, so its lines reflect the latest call. 排字
 * turns the wrapped lines into glyph blocks placed on whole pixels. Setters that alter the text's
 * measure drop the cache through 重排.
 */
#include "文本标签.hpp"
#include "字体.hpp"
#include "排版.hpp"
#include "绘制器.hpp"
#include "节点.hpp"
#include "图样.hpp"
#include <cmath>

登记组件(文本标签)

void 文本标签::设文本(std::string 值) {
  if (文本_ == 值) return;
  文本_ = std::move(值);
  重排();
}
void 文本标签::设字号(float 值) {
  if (std::exchange(字号_, 值) != 值) 重排();
}
void 文本标签::设换行(bool 开) {
  if (std::exchange(换行_, 开) != 开) 重排();
}
void 文本标签::设富文本(bool 开) {
  if (std::exchange(富文本_, 开) != 开) 重排();
}
void 文本标签::设对齐(横对齐 横, 竖对齐 竖) {
  横_ = 横;
  竖_ = 竖;
  变脏();
}

// The parent is marked too, since its layout may depend on this label's size; alignment changes
// skip this and merely redraw.
void 文本标签::重排() {
  排版_ = nullptr;
  变脏();
  if (本节点() && 本节点()->父()) 本节点()->父()->标记布局();
}
void 文本标签::矩形变化() { 变脏(); }

排版& 文本标签::拆好() const {
  if (!排版_) 排版_ = std::make_shared<排版>(文本_, 字号_, 字体::体{字体_, 粗体_}, 富文本_);
  return *排版_;
}

float 文本标签::理想宽() const {
  拆好().折行(-1);
  // Rounded up to hundredths, so the answer is not below the measured width: 12.341 becomes 12.35.
  return std::ceil(排版_->最宽() * 100) / 100;
}
float 文本标签::理想高(float 宽) const {
  拆好().折行(!换行_ ? -1 : 宽 < 0 ? 本节点()->宽() : 宽);
  return 排版_->总高(行距_);
}
std::vector<矩形> 文本标签::各行框() const {
  auto 框 = 本节点()->本地矩形();
  // 理想高 also wraps the shared layout at the current width, which the loop over 各行 below relies on.
  float 余高 = 框.高 - 理想高();
  float 下 = 框.上() - (竖_ == 竖对齐::上 ? 0 : 竖_ == 竖对齐::下 ? 余高 : 余高 / 2);
  std::vector<矩形> 出;
  for (auto& 行 : 排版_->各行) {
    float 高 = 行.高(行距_), 余宽 = 框.宽 - 行.宽;
    float 左 = 横_ == 横对齐::左 ? 0 : 横_ == 横对齐::右 ? 余宽 : 余宽 / 2;
    下 -= 高;
    if (行.宽 > 0) 出.push_back(框.交集({框.x + 左, 下 + (高 - 行.号) / 2, 行.宽, 行.号}));
  }
  return 出;
}
std::string 文本标签::纯文本() const { return 拆好().纯文本(); }

// 把排好的各行画到屏幕上。
// 字形取整到像素才清晰；每个字落在量好的地方，窗口多大都不会越出框去。
class 排字 {
public:
  排字(绘制器& 笔, const 文本标签& 签, const 排版& 版)
      : 笔(笔), 签(签), 版(版), 框(笔.取框(签.本节点()->本地矩形())), 比(笔.比例()) {}

  void 画() {
    float 全高 = 0;
    for (auto& 行 : 版.各行) 全高 += 行高(行);
    float 上 = 签.竖_ == 竖对齐::上 ? 0 : 签.竖_ == 竖对齐::下 ? 框.高 - 全高 : std::floor((框.高 - 全高) / 2);
    for (auto& 行 : 版.各行) {
      画行(行, 上);
      上 += 行高(行);
    }
  }

private:
  static float 整(float 值) { return std::floor(值 + 0.5f); }
  float 像素号(float 号) const { return std::max(1.0f, 整(号 * 比)); }
  float 行高(const 排版::行& 行) const { return 整(行.高(签.行距_) * 比); }

  void 画行(const 排版::行& 行, float 上) {
    // A copy, because the ellipsis may be appended.
    std::vector<排版::字> 各字(版.各字.begin() + long(行.起), 版.各字.begin() + long(行.止));
    if (行.省略) 各字.push_back({U'…', 行.号, {}, {签.字体_, 签.粗体_}, nullptr});
    std::vector<float> 各左;
    float 宽 = 0;
    for (auto& 字 : 各字) {
      // Rounds each position but sums exact widths, so errors do not add up: three glyphs of 10.4
      // start at 0, 10 and 21.
      各左.push_back(整(宽));
      宽 += 字.宽() * 比;
    }
    float 左 = 签.横_ == 横对齐::左 ? 0 : 签.横_ == 横对齐::右 ? 框.宽 - 宽 : (框.宽 - 宽) / 2;
    auto 行框 = 框;
    行框.到屏 = 框.到屏 * 变换{1, 0, 0, 1, 整(左), 上};
    行框.高 = 行高(行);
    // 汉字的身框在基线之上 0.88、之下 0.12：让它居于行中。
    float 号 = 像素号(行.号), 基线 = 整((行框.高 - 号) / 2 + 号 * 0.88f);
    // Shadows of the whole line go first, so none covers a neighbouring glyph.
    for (size_t i = 0; i < 各字.size(); ++i) 画影(行框, 各字[i], 各左[i], 基线);
    for (size_t i = 0; i < 各字.size(); ++i) 画字(行框, 各字[i], 各左[i], 基线);
  }

  void 画字(const 绘制器::框& 行框, const 排版::字& 字, float 左, float 基线) {
    int 号 = int(像素号(字.号));
    色彩 光{签.明暗_, 签.明暗_, 签.明暗_, 签.颜色_.a};
    if (字.图) {
      auto& 块 = 图样::图标(*字.图, int(字.宽() * 比 + 0.5f), 号);
      return 落(行框, 块, 左, 整(基线 - float(号) * 0.88f), 光);
    }
    色彩 上 = 字.色 ? 光 * *字.色 : 签.显色();
    // A colour set by markup switches the gradient off for that character.
    色彩 下 = 签.下色.a > 0 && !字.色 ? 光 * 签.下色 : 上;
    落(行框, 字体::字形(字.码, 字.体, 号), 左, 基线, {上, 下});
  }

  void 画影(const 绘制器::框& 行框, const 排版::字& 字, float 左, float 基线) {
    if (字.图) return;
    int 号 = int(像素号(字.号));
    auto& 料 = 签.材质_;
    if (料 && 料->开关("UNDERLAY_ON")) {  // 各量以一成字号为单位
      // At size 40 一成 is 4, so an offset of 0.5 moves the shadow 2 pixels.
      float 一成 = float(号) / 10;
      auto& 块 = 字体::字形(字.码, 字.体, 号, int(整(料->数("_UnderlaySoftness") * 一成)),
                            int(整(料->数("_UnderlayDilate") * 一成)));
      色彩 色 = 料->颜色("_UnderlayColor", {0, 0, 0, 0.5f});
      落(行框, 块, 左 + 整(料->数("_UnderlayOffsetX") * 一成), 基线 - 整(料->数("_UnderlayOffsetY") * 一成),
         色.换透明(色.a * 签.颜色_.a));
    }
    if (签.底影_ > 0)
      落(行框, 字体::字形(字.码, 字.体, 号, std::max(1, 号 / 20)), 左, 基线 + std::max(1.0f, 整(签.底影_ * 比)),
         签.底影色_.换透明(签.底影色_.a * 签.颜色_.a));
  }

  void 落(const 绘制器::框& 行框, const 图块& 块, float 左, float 基线, const 色带& 色) {
    if (块.宽 == 0) return;
    float 宽 = float(块.宽), 高 = float(块.高);
    笔.贴(行框, 块, {左 + float(块.左), 基线 - float(块.上), 宽, 高}, {0, 0, 宽, 高}, 色);
  }

  绘制器& 笔;
  const 文本标签& 签;
  const 排版& 版;
  绘制器::框 框;
  float 比;
};

void 文本标签::画(绘制器& 笔) {
  if (文本_.empty()) return;
  向量2 大小 = 本节点()->尺寸();
  拆好().折行(换行_ ? 大小.x : -1);
  if (溢出_ == 溢出方式::照画) return 排字(笔, *this, *排版_).画();
  // 收进 changes the lines, so it works on a copy and the cached layout stays complete for
  // measuring.
  排版 收好 = *排版_;
  收好.收进(大小.x, 大小.y, 行距_, 溢出_ == 溢出方式::省略);
  排字(笔, *this, 收好).画();
}
