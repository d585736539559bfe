/*
 * Helpers for tests that play with random clicks: find a visible target and a point on it, ask
 * whether a drop would discard, and interleave two fingers.
 */
#pragma once
#include "platform/引擎.hpp"
#include "platform/指针.hpp"
#include "platform/节点.hpp"
#include "platform/随机.hpp"
#include "platform/场景查找.hpp"
#include "panels/丢弃区域逻辑.hpp"
#include "ui/UI管理器.hpp"

// 乱点的测试：画面上此刻点得到的这一类东西，随便一个。中间盖着另一个同类的（菜单的暗处围着框），点在露出来的地方。
template <class T> T* 看得见的(向量2& 点, 节点* 里 = UI管理器::Instance()->面板层) {
  auto 全 = 里->向下全部<T>(true);
  // Gives up after twelve draws and returns null; 点 may have been changed by then, so it is valid
  // only with a result.
  for (int 次 = 0; 次 < 12 && !全.empty(); ++次) {
    T* 一个 = 随机::选一(全);
    节点& 物 = *一个->本节点();
    if (!模拟指针::点得中(物, 点)) continue;
    auto 被盖着 = [&] {
      auto 各中 = 指针::命中(点);
      return 各中.empty() || (各中.front()->属于(&物) && 各中.front()->template 向上取<T>() != 一个);
    };
    auto 框 = 物.本地矩形();
    for (int 试 = 0; 试 < 8 && 被盖着(); ++试) 点 = 物.到世界({框.x + 随机::小数(0, 框.宽), 框.y + 随机::小数(0, 框.高)});
    if (!被盖着()) return 一个;
  }
  return nullptr;
}

// 拖着东西时，这一点被丢弃区盖着。
inline bool 会丢弃(向量2 点) {
  auto* 区 = 场景::找<丢弃区域逻辑>();
  return 区 && 区->IsPointInDropZone(点);
}

// 一根手指拖着，另一根去按别处；谁先松手不一定。
inline void 两指拖(向量2 从, 向量2 到, 向量2 别处) {
  模拟指针::按下(从);
  引擎::推进(1 / 60.0f);
  模拟指针::移到((从 + 到) / 2);
  引擎::推进(1 / 60.0f);
  模拟指针::移到(到);
  引擎::推进多帧(随机::整数(0, 3));
  模拟指针::按下(别处, 1);
  引擎::推进多帧(随机::整数(1, 4));
  // The upper bound is excluded, so 先 is 0 or 1 and 1 - 先 is the other finger.
  int 先 = 随机::整数(0, 2);
  模拟指针::抬起(先);
  引擎::推进多帧(随机::整数(0, 4));
  模拟指针::抬起(1 - 先);
  引擎::推进多帧(2);
}
