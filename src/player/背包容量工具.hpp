/*
 * Declares stateless helpers that find a bag's capacity, test items against it and apply it.
 */
#pragma once

class 容器类;
class 物品实例;
class 背包类;

// 让显示着的袋子跟上背包的格数：放不下的先进仓库。
class 背包容量工具 {
public:
  static int 对应格数(int 容器类型, const 背包类* 背包);  // -1 = 不受背包容量约束
  static bool 物品越出容量(const 物品实例* 物品, int 容量, int 每行格数);
  static void 移出越界物品(容器类* 容器, int 目标格子数);
  static void 应用容量到容器(容器类* 容器, const 背包类* 背包);
};
