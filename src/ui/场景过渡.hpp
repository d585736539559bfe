/*
 * Declares the scene change: static calls go to a single instance, whose coroutine takes the scene
 * name by value and so does not depend on the caller's string while it waits.
 */
#pragma once
#include "../platform/协程.hpp"
#include "../platform/组件.hpp"
#include <string>

class 图像;

// 在全屏黑幕之后换场景，并让音乐跟上。一次只换一个：进行中的其余请求静静丢弃。
class 场景过渡 : public 组件 {
public:
  static void 切换到(const std::string& 场景名);
  static bool 过渡中();
  static const std::string& 去处();  // 正要到的场景；没有在换时就是此刻的
  static 场景过渡* 实例();  // 首次换场景时才有

  float 淡入淡出秒 = 1;
  float 新场景保持黑屏秒 = 1;
  字段表(淡入淡出秒, 新场景保持黑屏秒)

private:
  static 场景过渡* 创建实例();
  void 初始化遮罩();
  协程 过渡过程(std::string 场景名);
  协程 淡(float 从, float 到);

  static 句柄<场景过渡> _实例;
  bool 忙碌 = false;
  std::string 目标;
  句柄<图像> 黑幕;  // 接收指针：过渡中谁也点不到下面
};
