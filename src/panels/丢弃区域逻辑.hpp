/*
 * Declares the drop zone component: the nodes it shows and tints, and the timed test that tells a
 * deliberate hover from a pass.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/组件.hpp"
#include <optional>

class 图像;

// 把物品拖到这里，等它红了再松手，就是不要了。一划而过的不算：想往上滑列表，手也会经过这里。
class 丢弃区域逻辑 : public 组件 {
public:
  句柄<图像> 高亮图像;
  色彩 悬停颜色{1, 0, 0, 0.3f};
  句柄<节点> 样子;  // 只在拖着东西时出现
  字段表(高亮图像, 悬停颜色, 样子)

  bool IsPointInDropZone(向量2 屏幕点) const;  // 隐藏时不算
  bool 红了() const;

protected:
  void 创建时() override;
  void 每帧() override;

private:
  色彩 原始颜色;
  std::optional<double> 来于;  // 拖着东西的手什么时候到了这里
};
