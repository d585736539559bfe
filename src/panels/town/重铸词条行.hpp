/*
 * Declares a row used both for current affixes, which can be locked, and for previews. The row
 * doesn't keep the lock state; it is passed in on each update.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include <functional>
#include <string>

class 按钮;
class 文本标签;

// 重铸面板里的一条词条：现有的可以点着锁住，预览的只给人看。
class 重铸词条行 : public 组件 {
public:
  static constexpr 色彩 锁定底色{0.74f, 0.55f, 0.18f, 1}, 未锁底色{0.24f, 0.26f, 0.34f, 0.95f};
  static constexpr 色彩 锁定文字色{0.165f, 0.129f, 0.102f, 1}, 未锁文字色{1, 0.92f, 0.72f, 1};

  void 初始化(int 词条槽位, bool 前缀行, bool 可点, std::function<void(重铸词条行*)> 点击回调);
  void 设置内容(const std::string& 名称, const std::string& 消耗, bool 已锁, const std::string& 锁定文字 = {});

  // Since the prefix row also has 0, check 是前缀行 before reading this as an affix slot.
  int 槽位 = 0;  // 前缀行是 0
  bool 是前缀行 = false;
  句柄<按钮> 点击按钮, 锁定按钮;
  句柄<文本标签> 名称文本, 消耗文本, 锁定文本;
  句柄<节点> 选中标识;
  字段表(点击按钮, 锁定按钮, 名称文本, 消耗文本, 锁定文本, 选中标识)
};
