/*
 * Turns binding text from templates into target-and-operation pairs and later runs them. 读 splits
 * the text, finds each component and checks its operation; a bad entry is reported and skipped
 * while the rest still bind.
 */
#include "事件槽.hpp"
#include "节点.hpp"

namespace {
组件* 按类名(节点* 点, std::string_view 类名) {
  for (组件* 件 : 点->各组件())
    if (件->类型() && 件->类型()->名 == 类名) return 件;
  return nullptr;
}

// 以分号隔开；括号里的分号属于常量。
std::vector<std::string> 各条(const std::string& 文) {
  std::vector<std::string> 出(1);
  int 深 = 0;
  for (char 字 : 文) {
    深 += 字 == '(' ? 1 : 字 == ')' ? -1 : 0;
    if (字 == ';' && 深 == 0)
      出.emplace_back();
    else if (字 != ' ' || !出.back().empty())
      出.back() += 字;
  }
  std::erase(出, "");
  return 出;
}
}  // namespace

void 绑定操作::执行(const 数据值& 事件值) const {
  // A null target makes the binding do nothing.
  if (组件* 件 = 目标) 做->型->调用(*件, 做->操作, 做->常量.是空() ? 事件值 : 做->常量);
}

bool 绑定操作::读(const 数据值& 值, std::vector<绑定操作>& 出, 字段::来处& 处) {
  std::string 全文;
  if (!字段::读(值, 全文, 处)) return false;
  出.clear();
  for (auto& 条 : 各条(全文)) {
    // For "a/b:C.f(1)" 冒 is 3, 起 4, 点 5 and 括 7, which gives path "a/b", class "C", operation "f"
    // and constant "1".
    size_t 冒 = 条.find(':'), 起 = 冒 == 条.npos ? 0 : 冒 + 1, 点 = 条.find('.', 起), 括 = 条.find('(', 点);
    if (点 == 条.npos || (括 != 条.npos && !条.ends_with(')'))) {
      处.报告("应为 节点路径:组件.操作(常量)，写的是“" + 条 + "”");
      continue;
    }
    std::string 类名 = 条.substr(起, 点 - 起), 操作 = 条.substr(点 + 1, 括 - 点 - 1);
    节点* 看 = 处.找节点(冒 == 条.npos ? "." : 条.substr(0, 冒));
    组件* 目标 = 看 ? 按类名(看, 类名) : nullptr;
    while (!目标 && 冒 == 条.npos && 看 && (看 = 看->父())) 目标 = 按类名(看, 类名);
    if (!目标) {
      处.报告("找不到“" + 条.substr(0, 点) + "”");
      continue;
    }
    数据值 常量;
    // Empty brackets leave 常量 null, so "f()" passes on the event's value just as "f" does.
    if (括 != 条.npos && 括 + 2 < 条.size()) 常量 = 条.substr(括 + 1, 条.size() - 括 - 2);
    if (!目标->类型()->有操作(操作, 常量, 处)) {
      处.报告("“" + 类名 + "”没有可以绑定的操作“" + 操作 + "”");
      continue;
    }
    出.push_back({目标, std::make_shared<说明>(说明{目标->类型(), 操作, 常量})});
  }
  return true;
}

std::vector<绑定操作> 绑定操作::改指副本(const std::vector<绑定操作>& 源) {
  auto 出 = 源;
  // The source handle is copied first because 抄 reads and writes the same field here.
  for (auto& 一条 : 出) 组件登记::抄(句柄<组件>(一条.目标), 一条.目标);
  return 出;
}
