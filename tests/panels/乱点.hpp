#pragma once
#include "platform/指针.hpp"
#include "platform/节点.hpp"
#include "platform/随机.hpp"
#include "platform/场景查找.hpp"
#include "player/丢弃区域逻辑.hpp"
#include "ui/UI管理器.hpp"

// 乱点的测试：画面上此刻点得到的这一类东西，随便一个。
template <class T> T* 看得见的(向量2& 点, 节点* 里 = UI管理器::Instance()->面板层) {
  auto 全 = 里->向下全部<T>(true);
  for (int 次 = 0; 次 < 12 && !全.empty(); ++次) {
    T* 一个 = 随机::选一(全);
    if (模拟指针::点得中(*一个->本节点(), 点)) return 一个;
  }
  return nullptr;
}

// 拖着东西时，这一点被丢弃区盖着。
inline bool 会丢弃(向量2 点) {
  auto* 区 = 场景::找<丢弃区域逻辑>();
  return 区 && 区->IsPointInDropZone(点);
}
