/*
 * Holds the flag for the hidden boss and the entry points for floor generation; 生成并打印 passes its
 * call on to 生成副本.
 */
#include "副本生成器.hpp"

bool 副本生成器::隐藏BOSS已开放 = false;

// 未写：生成楼层
列表<std::shared_ptr<副本层数据>> 副本生成器::生成副本(const 副本数据类*) { return {}; }
std::shared_ptr<副本层数据> 副本生成器::生成单层(const 副本数据类*, int 层号, bool, bool) {
  return std::make_shared<副本层数据>(层号, 3, 3);
}
bool 副本生成器::是浅层(const 副本数据类*, int) { return false; }
列表<std::shared_ptr<副本层数据>> 副本生成器::生成并打印(const 副本数据类* 配置) { return 生成副本(配置); }
