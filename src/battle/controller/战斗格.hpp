/*
 * Draws one combatant in a reusable cell. The 设置 methods choose whom to show, the 播放 and 触发
 * methods add motion and expressions on top, and 亮起, 设可选 and 熄灭 handle target picking. Handles
 * refer to the unit and the parts without owning them, and disabling the cell stops its motion.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"
#include "../../platform/补间.hpp"
#include <functional>
#include <optional>
#include <string>
#include <vector>

class 人物数据;
class 图像;
class 战斗属性;
class 按钮;
class 文本标签;
struct 战斗表情组;
struct 精灵;

// 画面上的一格，画着一名战斗者：立绘与脸、血条、弱点、被动，以及他挨打、出手、烧尽的样子。
// 部件按名字找，缺了哪一个就不画它。上次写了什么不必记：没有变的值引擎不会重画。
class 战斗格 : public 组件 {
public:
  // The cell outlives the units it shows, so the handle must be tested before use.
  句柄<战斗属性> 单位;  // 正画着谁
  void 绑定();          // 认识自己的部件；藏着时也可以

  // ---- 照着画 ----
  void 设置敌人格(战斗属性* 新单位);  // 倒下的烧尽，然后藏起这一格；等着复活的留下尸体
  void 设置玩家格(战斗属性* 新单位);
  void 设置探索角色格(const 人物数据* 人物);
  void 刷新回合底色(bool 轮到);  // 我方的格子：轮到谁，谁亮着
  static std::string 血量显示文本(int 生命值, int 护盾值);
  static const 精灵* 元素图标(const std::string& 元素);  // 无 = 空

  // ---- 动作 ----
  void 播放受击闪白红(bool 暴击);
  void 播放受击后缩(const 战斗格* 攻击者格);
  void 播放攻击前冲(const 战斗格& 目标格);
  void 触发攻击表情(float 最短秒 = 0);
  void 触发受击表情();
  void 停止表现();  // 动作到此为止，回到原处
  const 节点& 飘字处() const;  // 数字从这里的上沿跳出来
  float 溶解剩余秒() const;
  bool 溶解中() const;

  // ---- 选靶 ----
  void 亮起(std::function<void()> 点中);
  void 设可选(bool 可);
  void 熄灭();

  // May be empty, and calling an empty std::function throws.
  std::function<void(const std::string&)> 看被动时;  // 点了一个被动的名字

  // ---- 场景里可以改写 ----
  float 受击白闪秒 = 0.035f, 受击红闪秒 = 0.07f;
  float 受击后缩位移 = 24, 受击后缩秒 = 0.1f, 受击回弹秒 = 0.16f;
  float 攻击前冲位移 = 34, 攻击前冲秒 = 0.07f, 攻击回位秒 = 0.2f;
  色彩 立绘轮到色{1, 1, 1, 1}, 立绘未轮到色{0.32f, 0.32f, 0.32f, 1}, 尸体立绘色{0.5f, 0.5f, 0.5f, 0.6f};
  字段表(受击白闪秒, 受击红闪秒, 受击后缩位移, 受击后缩秒, 受击回弹秒, 攻击前冲位移, 攻击前冲秒, 攻击回位秒, 立绘轮到色, 立绘未轮到色, 尸体立绘色)

protected:
  void 每帧() override;
  void 停用时() override { 停止表现(); }

private:
  struct 条 {
    句柄<图像> 填充, 白条;  // 白条落在后面，让人看见失去了多少
    句柄<文本标签> 文本;
  };
  条 取条(std::string_view 名, std::string_view 数值名) const;

  bool 是队员() const;
  void 画(战斗属性& 新单位);
  void 刷新格子立绘();
  void 刷新敌人被动显示();
  void 播放血条补间(bool 刚换人);
  void 写血量();
  const 精灵* 计算战斗表情() const;
  bool 是痛苦状态() const;
  // Either timer alone is enough to keep an expression on the face.
  bool 露着表情() const { return 攻击表情剩余秒 > 0 || 受击表情剩余秒 > 0; }
  void 清理敌人溶解();
  补间句柄 去来(const 战斗格& 对方, float 位移, float 去秒, 缓动 去, float 回秒, 缓动 回);

  句柄<图像> 卡图, 属性图;
  句柄<文本标签> 名称, 等级, 排位文字;
  句柄<节点> 排位角标, 轮到框;
  条 血, 魔;
  std::vector<句柄<按钮>> 各被动;
  句柄<按钮> 高亮;
  // Lunges and recoils move the cell, so its resting place has to be kept; reading it again in
  // mid-motion would make the offset permanent.
  std::optional<向量2> 基准位;  // 第一次冲撞之前站在哪里

  // A change in this pointer shows that the same unit now needs a different picture.
  const 精灵* 立绘 = nullptr;  // 首领变身时会换
  const 战斗表情组* 表情组 = nullptr;
  std::vector<std::string> 画着的被动;
  float 攻击表情剩余秒 = 0, 受击表情剩余秒 = 0;
  float 血量去处 = 0;
  补间句柄 受击闪, 血条补间, 前冲;
};
