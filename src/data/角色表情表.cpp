/*
 * Swaps a portrait for one of its expressions. A group is recognised by any of its pictures, so a
 * character already showing one expression can change to another.
 */
#include "角色表情表.hpp"

bool 角色表情组::包含立绘(const 精灵* 图) const {
  return 图 && (图 == 匹配图() || 图 == 开心 || 图 == 失落 || 图 == 得意 || 图 == 愤怒);
}

const 精灵* 角色表情组::取图(表情类型 类型) const {
  switch (类型) {
    case 表情类型::失落: return 失落;
    case 表情类型::得意: return 得意;
    case 表情类型::愤怒: return 愤怒;
    default: return 开心;
  }
}

const 角色表情表* 角色表情表::实例() { return 资源::加载<角色表情表>(资源路径); }

const 精灵* 角色表情表::取图(const 精灵* 立绘, 表情类型 类型) const {
  for (auto& 组 : 表情组列表)
    if (组.包含立绘(立绘)) return 组.取图(类型);
  return 默认组.取图(类型);
}
