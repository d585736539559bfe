/*
 * One warehouse page: its number, name, contents and preferred item types.
 */
#pragma once
#include "../platform/列表.hpp"
#include <memory>
#include <string>

class 物品实例;

// 一页仓库。允许类型 决定存放时先试哪一页，并不禁止别的东西放进来。
struct 仓库容器 {
  int 仓库Id = -1;
  std::string 仓库显示名;
  列表<int> 允许类型{0};  // 物品类型 的值；含 0 或为空 = 通用
  列表<std::shared_ptr<物品实例>> 物品列表;

  bool 是通用仓库() const { return 允许类型.空() || 允许类型.含有(0); }
  bool 允许物品类型(int 物品类型) const { return 是通用仓库() || 允许类型.含有(物品类型); }
  // Unlike 允许物品类型, this leaves general pages out: type 5 against {0} is allowed but not a
  // dedicated match, against {5} it is both.
  bool 是专用类型匹配(int 物品类型) const { return !是通用仓库() && 允许类型.含有(物品类型); }

  static std::shared_ptr<仓库容器> 创建新仓库(int 新Id);  // "{0}号仓库"
};
