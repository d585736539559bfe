#include "烹饪效果执行器.hpp"

std::string 烹饪效果执行器::描述效果(std::string_view, 食材效果, const std::vector<int>&, int) { return {}; }

bool 烹饪效果执行器::红品额外随机属性生效(const 食材配置* 配, int 品阶) { return 配 && 品阶 > 4 && 配->红品额外随机属性; }
