/*
 * Defines the value that names one dungeon cell by expedition, layer and coordinate, and the
 * question types built on it. 问法 is the fixed description of a question; its 问 copies it into a
 * 探险询问, lets 改 adjust the copy and hands it on if options remain. The layer is shared, so a 现场
 * kept in a callback keeps it alive, while 探险 is a handle that can go empty and needs a test.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/几何.hpp"
#include "../../platform/对象.hpp"
#include <functional>
#include <memory>
#include <string>
#include <vector>

class 副本探险控制;
class 物品实例;
enum class 容器等级;
enum class 节点类型;
struct 副本层数据;
struct 容器节点状态;

// 事情发生的地方：哪次探险、哪一层、哪一格。格子只经过它改动，画着这一层的地图各自重画这一格。
// 按值传，也按值留在回调里：等回调来时，楼层也许换过、队伍也许走远，改的仍是这一格。
class 探险现场 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  句柄<副本探险控制> 探险;
  std::shared_ptr<副本层数据> 层;
  格坐标 格;

  explicit operator bool() const;  // 探险还在，格子在界内
  // The result may lie outside the layer; test it with operator bool before writing through it.
  探险现场 旁边(格坐标 差) const { return {探险, 层, 格 + 差}; }
  节点类型 类型() const;  // 界外是 空
  bool 已触发() const;
  bool 正在搭门() const;
  bool 空着() const;  // 没有用处，也没有搭到一半的门
  std::shared_ptr<容器节点状态> 容器() const;  // 没有时为空

  bool 探明单格() const;  // 答这一格是不是刚刚探明
  void 触发(bool 已触发 = true) const;
  void 设类型(节点类型 新类型, bool 已触发 = false) const;  // 格子上的记录都还在
  void 转类型(节点类型 新类型) const;                       // 未触发；原先的记录不再
  void 节点熄灭() const;                                    // 用完了：空的、已触发
  void 放容器(容器等级 等级, const 物品表& 物品) const;  // 一只开过的容器，不是箱子的样子
  void 留下(const 物品表& 自己的) const;                 // 放进这里的容器；没有就放一只
  // 队伍换来的东西：放下容器并当场打开；面板关上后没拿完的仍在里面。
  void 奖励容器留在节点(const std::string& 标题, const 物品表& 物品, std::function<void()> 关闭后 = {}) const;
};

// 停下来问玩家的一句话。画面照它开窗；没有画面时它仍在，等谁来选。
struct 探险询问 {
  struct 选项 {
    std::string 文案;
    std::function<void(探险现场)> 结果;
    bool 可选 = true;
    bool 留着窗 = false;
  };
  探险现场 处;
  std::string 窗, 标题, 内容;
  std::vector<选项> 选项们;
  bool 必答 = false;  // 没有"离开"：答过才能走
  float 静默秒 = 0;   // 刚打开时不理会按键：手指也许还在战斗里忙着

  bool 开着() const { return !选项们.empty(); }
};

// 站在一格上会被问到的事。随情形而变的话由 改 补上；去掉全部选项 = 不必问了。
struct 问法 {
  const char *名称, *窗, *内容;
  std::vector<探险询问::选项> 选项们;
  void (*改)(探险询问&) = nullptr;
  void 问(探险现场 处) const;
};
