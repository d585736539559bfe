/*
 * Declares named anchors for the tutorial to look up; 取 answers null for a name that is not
 * registered.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../platform/节点.hpp"
#include <map>
#include <string>
#include <vector>

struct 引导锚点项 {
  std::string ID;
  句柄<节点> 目标;
  字段表(ID, 目标)
};

// 给界面上的东西起名，让教学找得到。只有正显示着的才算数。
class 引导锚点 : public 组件 {
public:
  static 节点* 取(const std::string& ID);

  std::vector<引导锚点项> 锚点列表;
  字段表(锚点列表)

protected:
  void 启用时() override;
  void 停用时() override;

private:
  static std::map<std::string, 句柄<节点>> 表;
};
