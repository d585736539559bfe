/*
 * Declares the panel that dresses one person. Drag and double-click both end in 尝试装备, which checks
 * everything first, then swaps the item and finds a place for what came off. The static queries
 * about the dungeon work without an open panel.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include <memory>
#include <string>
#include <vector>

class 人物数据;
class 容器类;
class 属性加成格逻辑;
class 文本标签;
class 物品实例;
class 背包面板逻辑;
class 装备格子逻辑;

// 一个人物身上的装备与它们带来的加成：从背包拖到格子上穿戴，拖回去卸下。
class 装备面板逻辑 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  static 装备面板逻辑* Instance() { return _instance; }  // 正开着的那一个

  static bool 副本中可操作(const 人物数据* 人);  // 探索途中只能动出战的队员
  static 列表<句柄<人物数据>> 出战名单();
  static bool 在副本场景();
  列表<句柄<人物数据>> 换装角色列表() const;  // 左右切换时轮着看的人
  void 切换角色(int 方向);

  void 刷新();
  void 刷新名字与属性加成();
  void 刷新属性加成文本();
  void 刷新背包容量UI();
  void 应用背包容器容量();
  void 刷新内嵌背包面板();

  bool 尝试装备(const 物品& 物, 容器类* 来源容器, 装备格子逻辑* 目标装备格子);
  bool 尝试双击装备(const 物品& 物, 容器类* 来源容器);  // 真 = 这次双击归它
  装备格子逻辑* 查找双击装备格子(const 物品& 物) const;
  std::vector<物品> 收集换下装备(const 物品& 物, const 装备格子逻辑& 格子) const;  // 穿上它要脱下的

  句柄<人物数据> 当前人物;
  int 当前角色排序 = 0;
  std::vector<句柄<装备格子逻辑>> 装备格子组;
  句柄<文本标签> 人物名称文本, 属性加成文本;
  句柄<节点> 属性网格;
  句柄<属性加成格逻辑> 属性格模板;
  句柄<背包面板逻辑> 内嵌背包逻辑;
  int 副本场景ID = 2;
  字段表(装备格子组, 人物名称文本, 属性加成文本, 属性网格, 属性格模板, 内嵌背包逻辑, 副本场景ID)
  可缺(属性加成文本, 内嵌背包逻辑)
  操作表(切换角色, 刷新)

protected:
  void 启用时() override;
  void 停用时() override {
    // Clears the pointer only if it is still this panel's, so a late disable can't wipe out
    // another instance that has taken over.
    if (_instance == this) _instance = nullptr;
  }

private:
  bool 放得下换下的(const 物品& 物, const 装备格子逻辑& 格子) const;  // 连同告诉玩家
  std::vector<物品> 脱下冲突的(const 物品& 物);
  void 安置换下的(const std::vector<物品>& 换下, 容器类& 来源);

  // A handle, so it is tested before use, as 在副本场景 does.
  static inline 句柄<装备面板逻辑> _instance;
  std::vector<句柄<容器类>> _背包袋容器;
};
