#pragma once
#include "../../platform/组件.hpp"
#include <memory>

class 容器类;
class 物品实例;
class 魔导晶片槽逻辑;
struct 格位;

// 六件魔导器的升级与晶片插槽。
class 魔导器面板逻辑 : public 组件 {
public:
  static 魔导器面板逻辑* Instance() { return _instance; }  // 正开着的那一个

  // 拖放到这里的四种结局；成与不成都自己说明，不成时行李原样不动。
  bool 尝试镶嵌或替换(const std::shared_ptr<物品实例>&, 容器类* /*来源*/, 魔导晶片槽逻辑* /*目标*/) { return false; }
  bool 尝试槽间移动(魔导晶片槽逻辑* /*来源*/, 魔导晶片槽逻辑* /*目标*/) { return false; }
  bool 拔下晶片放入容器(魔导晶片槽逻辑* /*来源*/, 容器类* /*目标*/, const 格位&) { return false; }
  bool 拔下晶片并丢弃(魔导晶片槽逻辑* /*来源*/) { return false; }

protected:
  void 启用时() override { _instance = this; }
  void 停用时() override {
    if (_instance == this) _instance = nullptr;
  }

private:
  static inline 句柄<魔导器面板逻辑> _instance;
};
