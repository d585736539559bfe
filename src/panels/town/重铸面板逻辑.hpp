/*
 * Declares the reforging panel, where paying produces a preview that must be accepted separately.
 * Locks say what to keep and feed into the cost; the preview stays in an optional until it is used
 * or dropped. Leaving goes through 离开, which takes the next action as a callback so a question can
 * come first.
 */
#pragma once
#include "打造弹窗.hpp"
#include <functional>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

class 按钮;
class 词条配置;
class 重铸词条行;

// 装备词条的重铸：锁住想留的，付钱换来一份预览，满意了再覆盖上去。
class 重铸面板逻辑 : public 打造弹窗 {
public:
  bool 打开(const 物品& 物);  // 不是装备时收起自己，答 假
  void 刷新显示() override;
  void 切换锁定(重铸词条行* 行);
  void 重铸按钮点击();
  void 覆盖按钮点击();
  void 切换到强化();
  void 关闭();

  int 已锁条数() const { return _锁.条数(); }
  int 未锁条数() const;
  bool 该行已锁(const 重铸词条行& 行) const;
  int 金币消耗() const;
  int 神辉消耗() const;
  int 单条锁定费(bool 前缀) const;
  bool 预览可用() const { return _预览.has_value(); }
  static std::string 词条显示文本(const 词条配置* 词条, int 境界);
  static std::string 前缀显示文本(const 词条配置* 词条, int 境界);

  句柄<节点> 词条行模板;
  句柄<节点> 词条列表容器, 重铸词条列表容器;
  句柄<文本标签> 预览说明;  // 还没有预览时，在它的地方
  句柄<文本标签> 金币消耗文本, 神辉消耗文本, 持有神辉文本;
  句柄<按钮> 重铸按钮, 覆盖按钮;
  int 重铸每阶金币 = 100;
  int 重铸每阶神辉 = 1;
  int 普通锁定每阶神辉 = 1;
  int 稀有锁定每阶神辉 = 2;  // 前缀
  int 最多锁定条数 = 4;
  字段表继承(打造弹窗, 词条行模板, 词条列表容器, 重铸词条列表容器, 预览说明, 金币消耗文本, 神辉消耗文本, 持有神辉文本, 重铸按钮,
         覆盖按钮, 重铸每阶金币, 重铸每阶神辉, 普通锁定每阶神辉, 稀有锁定每阶神辉, 最多锁定条数)
  可缺(预览说明)
  操作表(关闭, 重铸按钮点击, 覆盖按钮点击, 切换到强化)

  std::function<void()> 重铸完成事件;

private:
  struct 锁 {
    std::set<int> 已锁槽位;
    bool 前缀已锁 = false;
    // The bool adds 0 or 1: slots 1 and 3 plus a locked prefix make 3.
    int 条数() const { return int(已锁槽位.size()) + 前缀已锁; }
  };
  // Carries its own copy of the locks, so toggling one afterwards can't alter a result already
  // paid for.
  struct 预览 {
    锁 付过的锁;  // 付钱时锁着的才留下；之后再锁的从下一次算起
    std::map<int, const 词条配置*> 槽位;
    const 词条配置* 前缀 = nullptr;
  };

  void 离开(std::function<void()> 走);  // 付过钱的新词条还没有覆盖时，先问一声
  void 重建词条行();
  void 生成预览();
  void 刷新预览行();
  重铸词条行* 生成一行(节点* 父, int 槽位, bool 前缀, bool 可点);
  const 词条配置* 取词条(int 槽位) const;
  void 播放重铸预览动效();
  void 播放覆盖成功动效();

  std::vector<句柄<重铸词条行>> _当前行;  // 前缀在最后
  锁 _锁;
  // No value means there is nothing to cover with; 预览可用 reports exactly this.
  std::optional<预览> _预览;
  bool _有前缀行 = false;
};
