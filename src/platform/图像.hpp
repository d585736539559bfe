/*
 * Declares three drawables on top of 图形: a sprite or coloured block, a view of a texture, and a
 * triangle mesh. Each overrides 画 and depends on the base's change marking to be redrawn. The mesh
 * has a dirty flag of its own, so a plain colour change redraws it without asking for new
 * triangles.
 */
#pragma once
#include "图形.hpp"
#include "精灵.hpp"

枚举(图像方式, 拉伸, 九宫, 填充)
枚举(填充方向, 左起, 右起, 下起, 上起, 转圈)

// 图片或色块。没有精灵时画一块圆角矩形：面板、按钮、格子的底都由它来，不需要图片。
// 保持比例的只画图片，没有精灵时什么也不画。
class 图像 : public 图形 {
public:
  const 精灵* 取精灵() const { return 精灵_; }
  void 设精灵(const 精灵* 值);
  float 填充() const { return 填充_; }  // 0..1，方式为 填充 时有效
  void 设填充(float 值);
  void 设保持比例(bool 开);
  图像方式 方式() const { return 方式_; }
  void 设方式(图像方式 值);

  // 色块的样子；改动后调用 重画()。
  float 圆角 = 0;
  色彩 下色{0, 0, 0, 0};  // 不透明度大于 0 时，从颜色（上）渐变到它（下）
  float 描边 = 0;         // 向内的宽度
  色彩 描边色{0, 0, 0, 0};
  float 阴影 = 0;  // 向外柔化的宽度
  色彩 阴影色{0, 0, 0, 0.5f};
  void 重画() { 变脏(); }

  void 画(绘制器& 笔) override;

  // Visits the same field of two objects under one name, base fields first; separate type
  // parameters let one side be const. A new field is skipped by visitors until it is listed here.
  template <class 甲类, class 乙类, class 访问> static void 成对字段(甲类& 甲, 乙类& 乙, 访问&& 访) {
    图形::成对字段(甲, 乙, 访);
    访("精灵", 甲.精灵_, 乙.精灵_);
    访("方式", 甲.方式_, 乙.方式_);
    访("填充", 甲.填充_, 乙.填充_);
    访("填充方向", 甲.方向_, 乙.方向_);
    访("保持比例", 甲.保持比例_, 乙.保持比例_);
    访("圆角", 甲.圆角, 乙.圆角);
    访("下色", 甲.下色, 乙.下色);
    访("描边", 甲.描边, 乙.描边);
    访("描边色", 甲.描边色, 乙.描边色);
    访("阴影", 甲.阴影, 乙.阴影);
    访("阴影色", 甲.阴影色, 乙.阴影色);
  }

private:
  const 精灵* 精灵_ = nullptr;
  图像方式 方式_ = 图像方式::拉伸;
  填充方向 方向_ = 填充方向::左起;
  float 填充_ = 1;
  bool 保持比例_ = false;
  // 正在烧掉的图：只有带溶解材质时才有。
  struct 烧图;
  std::shared_ptr<烧图> 烧;

  void 画精灵(绘制器& 笔);
  void 画色块(绘制器& 笔);
  void 画牌子(绘制器& 笔);  // 缺图时写着名字首字的牌子
  矩形 图框() const;        // 保持比例时居中缩小
};

// 画在纹理上的画面（小地图）。
class 画面纹理;
class 纹理图像 : public 图形 {
public:
  const std::shared_ptr<画面纹理>& 取纹理() const { return 纹理; }
  void 设纹理(std::shared_ptr<画面纹理> 值);
  void 画(绘制器& 笔) override;
  字段表继承(图形)

private:
  std::shared_ptr<画面纹理> 纹理;
};

// 彩色三角形，变脏时重建：雷达图、连线。
class 网格图形 : public 图形 {
public:
  struct 顶点 {
    向量2 位置;  // 本地坐标
    色彩 颜色;
  };
  void 标脏() {
    脏 = true;
    变脏();
  }
  void 画(绘制器& 笔) override;
  字段表继承(图形)

protected:
  virtual void 建网格(std::vector<顶点>& 各点) = 0;  // 每三点一个三角形；后来的盖在上面
  // Vertices are in local coordinates and may depend on the rectangle, so a resize requests a
  // rebuild.
  void 矩形变化() override { 标脏(); }

private:
  struct 画好的;
  std::shared_ptr<画好的> 成图;
  bool 脏 = true;
};
