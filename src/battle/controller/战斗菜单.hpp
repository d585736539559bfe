/*
 * A reusable pop-up list. After 绑定, fill it in order: 清空, then the row methods, then 收尾, which
 * sizes the frame to the rows.
 */
#pragma once
#include "../../platform/对象.hpp"
#include <functional>
#include <memory>
#include <string>
#include <string_view>

class 物品实例;
class 节点;
struct 精灵;

// 从下面升起的一块：日志，或者一列行（技能、道具、BUFF）；战斗与探索都用。点到框外就关上。
class 战斗菜单 {
public:
  // 部件按名字找；缺了，日志里说该放什么。前缀是"技能"时，行模板叫"技能行模板"；日志没有行。
  struct 名目 {
    // These are views, not copies, so their text must outlive the call to 绑定.
    std::string_view 面板, 列表, 前缀, 摆放;
  };
  void 绑定(节点& 所在, const 名目& 名);

  bool 开着() const;
  void 设标题(std::string 文) const;
  void 打开();
  void 关闭();
  void 让开();  // 选定了一行，接着就要点目标
  void 滚到底();
  bool 在底() const;
  // Null while no list part has been found.
  节点* 内容() const { return 列表; }

  // ---- 行 ----
  void 清空();
  节点* 加行();  // 深浅相间
  void 加道具行(const std::string& 名称, const std::string& 剩余, const 精灵* 图标, int 品阶, std::function<void()> 点击);
  void 加消耗品行(const std::shared_ptr<物品实例>& 物品, std::function<void()> 点击);
  static void 贴(节点& 行, std::string_view 名, const 精灵* 图, float 边长);  // 等比放进方框；没有图就不占地方
  void 收尾();   // 框随行数高矮，行总在拇指边；一行也没有时露出空提示

private:
  句柄<节点> 面板, 框, 列表, 行模板, 空提示;
  float 最高 = 0;
  int 行数 = 0;
};
