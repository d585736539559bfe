/*
 * Keeps the first instance across scenes; a later one destroys its own node.
 */
#include "图集管理器.hpp"
#include "../data/掉率配置.hpp"
#include "../data/敌人模板配置.hpp"
#include "../platform/场景查找.hpp"

登记组件(图集管理器)

句柄<图集管理器> 图集管理器::_instance;

void 图集管理器::创建时() {
  if (_instance) return 本节点()->销毁();
  _instance = this;
  场景::设常驻(*本节点());
}
