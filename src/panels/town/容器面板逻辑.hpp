/*
 * Declares a panel that sets a grid of items beside the player's own bags. Several opening calls
 * share one shape: a title, a table, a grid size, a close callback and, for the work surfaces, one
 * more action for a special button. The private 打开 takes these as one parameter list, with the
 * button described by 特别.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../ui/唯一面板.hpp"
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class 容器类;
class 文本标签;
class 物品实例;
enum class 容器等级;

// 副本递给玩家的一格格东西，旁边是自己的背包：宝箱、奖励、赌博所得、随身空间，以及分解、强化、合成、传送的台面。
// 给它的表当场被改动，关上后里面就是剩下的；另抄一份交给关闭回调，只交一次。
class 容器面板逻辑 : public 唯一面板<容器面板逻辑> {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  using 动作 = std::function<void(物品表)>;

  // 格子数量、每行格数 小于 1 时不变。
  void 打开容器(const std::string& 标题, 容器等级 等级, const 物品表& 内容, 动作 关闭回调);  // 默认大小
  void 打开容器(const std::string& 标题, 容器等级 等级, const 物品表& 内容, 动作 关闭回调, int 格子数量, int 每行格数, bool 显示分解按钮 = false);
  // 带一个特别的按钮：按下时动作得到此刻台面上物品的一份抄本，面板仍开着。
  void 打开分解容器(const std::string& 标题, const 物品表& 内容, int 格子数量, int 每行格数, 动作 关闭回调, 动作 分解动作);
  void 打开传送容器(const std::string& 标题, const 物品表& 内容, int 格子数量, int 每行格数, 动作 关闭回调, 动作 传送动作);
  void 打开强化容器(const std::string& 标题, const 物品表& 内容, int 格子数量, int 每行格数, 动作 关闭回调, 动作 强化动作);
  void 打开合成容器(const std::string& 标题, const 物品表& 内容, int 格子数量, int 每行格数, 动作 关闭回调, 动作 合成动作);
  static void 重画(const 物品表& 内容);  // 规则改过这张表之后，正看着它的面板当场重画
  // Starts as true, so a caller whose leftovers will be lost has to set it to false.
  bool 留得住 = true;  // 关上后剩下的还在；打开之后再改
  void 关闭容器();  // 有留不住的先问一声
  void 隐藏强化按钮();                         // 直到下次打开
  物品表 塞回背包(const 物品表& 物品们);       // 答放不下的

  void 全拿();
  void 打开全拿设置();
  void 整理背包();
  void 点击分解按钮();
  void 点击传送按钮();
  void 点击强化按钮();
  void 点击合成按钮();

  句柄<容器类> 容器区域;
  句柄<文本标签> 容器名称;
  int 副本场景ID = 2;
  // 42 cells at 7 to a row make 6 full rows.
  int 默认格子数量 = 42, 默认每行格数 = 7;
  句柄<节点> 内嵌全拿按钮, 按钮区;
  字段表(容器区域, 容器名称, 副本场景ID, 默认格子数量, 默认每行格数, 内嵌全拿按钮, 按钮区)
  可缺(内嵌全拿按钮, 按钮区)
  操作表(关闭容器, 全拿, 打开全拿设置, 整理背包, 点击分解按钮, 点击传送按钮, 点击强化按钮, 点击合成按钮)

protected:
  void 停用时() override;

private:
  // 台面上那个特别的按钮：名字、按下时做什么。没有 = 不显示。
  struct 特别 {
    std::string 按钮名;
    动作 做;
  };
  void 打开(const std::string& 标题, const 物品表& 内容, 动作 关闭时, int 格子数量, int 每行格数, 特别 钮, std::vector<int> 只收);
  void 绑定按钮();
  void 显隐按钮();
  void 点特别按钮(const std::string& 名);
  节点* 找按钮(const std::string& 名) const;
  void 收起();
  void 收尾关闭();
  void 装载背包数据();

  // An optional keeps "no table" apart from "a table with nothing in it".
  std::optional<物品表> 当前内容;
  物品表 原有;  // 打开时就在里面的
  // Has the same type as the special button's action: both receive an item table by value.
  动作 关闭回调;
  特别 特别按钮;
  bool 本次容器有红品 = false;
  bool 已绑定 = false;
  std::vector<句柄<容器类>> 背包袋容器;
};
