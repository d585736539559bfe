#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 人物数据;
class 容器类;
class 物品实例;
class 装备格子逻辑;

// 一个人物身上的装备：从背包拖到格子上穿戴，拖回去卸下。
class 装备面板逻辑 : public 组件 {
public:
  static 装备面板逻辑* Instance() { return _instance; }  // 正开着的那一个
  句柄<人物数据> 当前人物;

  static bool 副本中可操作(const 人物数据* 人);  // 探索途中只能动出战的队员
  bool 尝试装备(const std::shared_ptr<物品实例>&, 容器类* /*来源*/, 装备格子逻辑* /*目标*/) { return false; }
  bool 尝试双击装备(const std::shared_ptr<物品实例>&, 容器类* /*来源*/) { return false; }  // 真 = 这次双击归它
  void 应用背包容器容量() {}
  void 刷新() {}

protected:
  void 启用时() override { _instance = this; }
  void 停用时() override {
    if (_instance == this) _instance = nullptr;
  }

private:
  static inline 句柄<装备面板逻辑> _instance;
};
