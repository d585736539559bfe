/*
 * Declares the holder of shared sprites and configuration, reached through Instance(), which is
 * empty until the first instance has been created.
 */
#pragma once
#include "../platform/组件.hpp"
#include <vector>

class 掉率配置;
class 敌人模板配置;
struct 精灵;

// 随首个场景而来、从此常驻的共用素材。
class 图集管理器 : public 组件 {
public:
  static 图集管理器* Instance() { return _instance; }

  std::vector<const 精灵*> 品质;
  std::vector<const 精灵*> 所有立绘;  // 它与下面两样没有代码读
  const 掉率配置* 全局掉落表 = nullptr;
  const 敌人模板配置* 敌人模板 = nullptr;
  字段表(品质, 所有立绘, 全局掉落表, 敌人模板)

protected:
  void 创建时() override;

private:
  static 句柄<图集管理器> _instance;
};
