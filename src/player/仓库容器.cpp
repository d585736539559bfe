/*
 * Makes a warehouse page and derives its display name from its number, so 3 becomes "3号仓库".
 */
#include "仓库容器.hpp"

std::shared_ptr<仓库容器> 仓库容器::创建新仓库(int 新Id) {
  auto 新 = std::make_shared<仓库容器>();
  新->仓库Id = 新Id;
  新->仓库显示名 = std::to_string(新Id) + "号仓库";
  return 新;
}
