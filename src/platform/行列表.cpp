/*
 * Fills a list node with rows cloned from a template.
 */
#include "行列表.hpp"
#include "控件.hpp"
#include "模板.hpp"

void 行列表::清空(节点* 列表, 节点* 行模板) {
  if (行模板) 行模板->隐藏();
  if (!列表) return;
  // Walks a copy, since destroying a row can alter the child list.
  for (节点* 行 : std::vector(列表->子节点()))
    if (行 != 行模板) 行->销毁();
}

节点* 行列表::加行(节点* 列表, 节点* 行模板) {
  if (!列表 || !行模板) return nullptr;
  节点* 行 = 行模板->复制(列表);
  行->显示();
  return 行;
}

节点* 行列表::加行(节点* 列表, const 模板* 预制体) { return 加行(列表, 预制体 ? 预制体->根() : nullptr); }

void 行列表::露出(节点* 行) {
  if (auto* 卷 = 行 ? 行->向上取<滚动视图>() : nullptr) 卷->滚到(*行);
}
