#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include <functional>
#include <memory>
#include <string>

class 物品实例;

// 放进东西，确认，交给打开它的人：炼金坩埚与谜之镜子。
class 炼金面板逻辑 : public 组件 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;

  // 给它的表当场被改动：没有确认就关上时，放进去的仍在里面。空的文案用面板自己的。
  void 打开炼金面板(const std::string& 标题, const 物品表& 投料容器, std::function<void(物品表)> 回调, const std::string& 确认文案 = {},
              const std::string& 介绍文案 = {}, const std::string& 空提示文案 = {});
  void 确认炼金();
  void 关闭炼金面板();

  字段表()
  操作表(确认炼金, 关闭炼金面板)
};
