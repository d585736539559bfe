/*
 * Shows turn order as one sliding portrait per unit. 刷新全员行动槽 reads the manager without changing
 * it, and each slot remembers what it last showed.
 */
#pragma once
#include "../../platform/组件.hpp"
#include "../../platform/补间.hpp"
#include <vector>

class 图像;
class 战斗属性;
class 战斗管理器;
class 文本标签;
struct 精灵;

// 谁先动手：每个单位一枚头像，随行动进度从左滑到右，满条的亮起金框。
// 头像照场景里的那一枚复制；途中召来的在下一次刷新时加入。
class 行动条 : public 组件 {
public:
  void 刷新全员行动槽(const 战斗管理器& 管理, float 秒);  // 每帧
  void 清理全员行动槽();

  float 头像起点留白 = 60, 头像终点留白 = 60;
  float 头像纵向分层 = 22;  // 三行错开，挤在一起也认得出
  float 头像滑动最低速 = 240;
  色彩 尸体立绘色{0.5f, 0.5f, 0.5f, 0.6f};
  色彩 敌人框色{0.9f, 0.36f, 0.32f, 1};  // 一眼分出敌我
  字段表(头像起点留白, 头像终点留白, 头像纵向分层, 头像滑动最低速, 尸体立绘色, 敌人框色)

private:
  struct 行动槽 {
    句柄<战斗属性> 单位;
    句柄<节点> 槽, 轮到框, 未轮到框;
    句柄<图像> 头像;
    句柄<文本标签> 名字;
    const 精灵* 立绘 = nullptr;  // 首领变身时会换
    // The shown position is kept apart from the real progress, so a portrait can slide towards it.
    float 显示X = 0;
    bool 上次轮到 = false;
  };
  void 添加行动槽(战斗属性& 单位);
  void 画(行动槽& 这个, const 战斗属性& 单位, float 秒);
  void 设轮到(行动槽& 这个, bool 轮到);
  float 处(float 进度) const;  // 0 在起点，1 在终点

  句柄<节点> 槽模板;
  std::vector<行动槽> 各槽;
};
