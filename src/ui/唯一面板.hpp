/*
 * Gives a panel class one reachable instance through a static handle: creation claims it,
 * disabling releases it, and enabling claims it again if vacant.
 */
#pragma once
#include "../platform/节点.hpp"

// 是当前面板时连同遮罩退场，否则只是藏起。
void 收起面板(节点& 面板);

// 同时只有一个算数的面板：先醒的那个；它藏起时让出来，由下一个显示的接上。
template <class 逻辑, class 基 = 组件> class 唯一面板 : public 基 {
public:
  static 逻辑* Instance() { return _instance; }

protected:
  void 创建时() override {
    // A second copy destroys itself and leaves the first in place.
    if (_instance && _instance != this) return this->销毁();
    _instance = static_cast<逻辑*>(this);
  }
  void 启用时() override {
    if (!_instance) _instance = static_cast<逻辑*>(this);
  }
  void 停用时() override {
    // The base runs first, while Instance() can still answer with this panel.
    基::停用时();
    if (_instance == this) _instance = nullptr;
  }

private:
  static inline 句柄<逻辑> _instance;
};
