#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include "战斗菜单.hpp"
#include <array>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class 人物数据;
class 副本探险控制;
class 危险屏幕效果;
class 战斗属性;
class 战斗格;
class 战斗演出镜头;
class 战斗管理器;
class 战斗飘字层;
class 技能实例;
class 技能演出播放;
class 技能演出配置;
class 技能配置;
class 敌人配置;
class 文本标签;
class 按钮;
class 消耗品配置;
class 物品实例;
class 行动条;
struct 战斗事件参数;
struct 战斗提示事件;

// 一次探险里的各场战斗：造出双方，传达玩家的指令，把经过交给画面，结算后交回探险。
// 时间不归它管，那是 战斗管理器 的事；画面上缺了哪一部分，战斗照样打完。
class 副本战斗控制 : public 组件 {
public:
  using 单位表 = 列表<句柄<战斗属性>>;
  using 敌人表 = std::vector<const 敌人配置*>;

  // ---- 这次探险 ----
  句柄<副本探险控制> 探险;
  句柄<战斗管理器> 管理器;  // 战斗之外为空
  单位表 我方, 敌方;        // 与 管理器 的是同一张：途中召来的也在其中

  // ======== 进入、每帧、收场（副本战斗控制.cpp）========
  void 初始化(副本探险控制* 探险控制);
  // 敌人等级只在副本没有等级上限时充当上限；敌人有多强全看模板。
  void 进入战斗(const 敌人表& 敌人模板, int 敌人等级, bool 是Boss, int 本场经验);
  bool 正在战斗() const { return 战斗中; }
  void 刷新探索状态();  // 战斗之外，队伍的格子照人物画
  void 结束并清理();
  void 追加日志(const std::string& 行);

  // ======== 指令与选靶（副本战斗控制_指令.cpp）========
  void 指令普攻();
  void 指令技能();
  void 指令道具();
  void 指令日志();
  void 指令撤退();
  void 切换自动();
  void 切换倍速();
  void 进入目标选择(const std::shared_ptr<技能实例>& 技能);  // 空 = 普通攻击
  void 退出目标选择();
  bool 目标选择中() const { return false; }
  bool 有存活敌人() const { return !存活敌人列表().empty(); }
  std::vector<战斗属性*> 存活敌人列表() const;
  int 队友数量(bool 要活着的) const;

  // ======== 道具与魔导瓶（副本战斗控制_道具.cpp）========
  void 选择战斗道具(const std::shared_ptr<物品实例>& 物品);
  void 战斗道具选定目标(const std::shared_ptr<物品实例>& 物品, 战斗属性* 目标);
  static std::string 战斗道具目标校验(const 消耗品配置* 配, const 战斗属性* 目标);  // 答不行的理由；空 = 可以
  void 选择战斗魔导瓶();

  // ======== 按钮与菜单（副本战斗控制_菜单.cpp）========
  void 打开设置面板();
  void 切换战斗BUFF();
  void 选定技能(const std::shared_ptr<技能实例>& 技能);
  static std::string 技能消耗短文本(const 技能配置* 配置, int 等级);

  // ======== 结算（副本战斗控制_结算.cpp）========
  static float 经验衰减倍率(int 人物等级, int 副本上限);

  // ======== 经过变成画面（副本战斗控制_反馈.cpp）========
  战斗格* 获取单位槽位(const 战斗属性* 单位) const;
  float 计算顿帧秒(int 伤害, bool 暴击) const;

  // ---- 场景里可以改写 ----
  std::vector<float> 倍速缩放表{1, 2, 3};
  bool 开战镜头推近 = true;
  float 自动图标旋转速度 = 120;  // 度每秒
  float 命中顿帧最小秒 = 0.03f, 命中顿帧最大秒 = 0.085f, 命中顿帧满档伤害 = 800, 命中顿帧暴击附加秒 = 0.045f;
  float 技能震动幅度 = 14, 技能震动时长 = 0.16f, 全体技能震动倍率 = 1.6f;
  bool 全体技能震动加重 = true, 暴击轻微震屏 = true;
  float 暴击震屏幅度 = 6;
  句柄<节点> 自动图标, 倍速图标一倍, 倍速图标二倍, 倍速图标三倍;
  字段表(倍速缩放表, 开战镜头推近, 自动图标旋转速度, 命中顿帧最小秒, 命中顿帧最大秒, 命中顿帧满档伤害, 命中顿帧暴击附加秒, 技能震动幅度,
         技能震动时长, 全体技能震动倍率, 全体技能震动加重, 暴击轻微震屏, 暴击震屏幅度, 自动图标, 倍速图标一倍, 倍速图标二倍, 倍速图标三倍)

protected:
  void 每帧() override;
  void 销毁时() override;

private:
  bool 战斗中 = false;
};
