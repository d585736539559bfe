#pragma once
#include "../data/食材配置.hpp"

// 食材下锅之后发生什么，以及怎样向玩家说明。
class 烹饪效果执行器 {
public:
  static std::string 描述效果(std::string_view 名, 食材效果 效果, const std::vector<int>& 数值, int 奇迹加成);
  static bool 红品额外随机属性生效(const 食材配置* 配, int 品阶);
};
