/*
 * Carries a dungeon fight from entry to settlement. 进入战斗 takes the enemy templates, the command
 * and menu methods turn input into orders, and settlement hands the outcome to 探险. Facts about one
 * fight live in 本场, while 自动模式 and 倍速档位 sit outside it. The unit lists are shared with 管理器, so a
 * change made on either side is seen by both. Subscribed battle events drive the visual feedback.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include "../../platform/补间.hpp"
#include "战斗菜单.hpp"
#include <array>
#include <functional>
#include <limits>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class 人物数据;
class 副本探险控制;
class 图像;
class 协程;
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
enum class 技能目标;
enum class 飘字样式;
struct 战斗事件参数;
struct 战斗提示事件;
struct 精灵;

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
  // The handle itself is the flag, so there is no separate bool to keep in step with it.
  bool 正在战斗() const { return 管理器 != nullptr; }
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
  void 收起指令();
  // An engaged 选靶 is the whole answer; an empty skill inside it still means that a target is
  // awaited, for a normal attack.
  bool 目标选择中() const { return 选靶.has_value(); }
  // These are borrowed pointers. Use them at once and do not keep them beyond the fight.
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

  // ======== 画面（副本战斗控制_画面.cpp）与反馈（副本战斗控制_反馈.cpp）========
  void 刷新探索状态();  // 战斗之外，队伍的格子照人物画
  战斗格* 获取单位槽位(const 战斗属性* 单位) const;
  float 计算顿帧秒(int 伤害, bool 暴击) const;

  // ---- 场景里可以改写 ----
  std::vector<float> 倍速缩放表{1, 2, 3};
  bool 开战镜头推近 = true;
  float 自动图标旋转速度 = 120;  // 度每秒
  float 命中顿帧最小秒 = 0.03f, 命中顿帧最大秒 = 0.085f, 命中顿帧满档伤害 = 800, 命中顿帧暴击附加秒 = 0.045f;
  float 技能震动幅度 = 14, 技能震动时长 = 0.16f, 全体技能震动倍率 = 1.6f, 暴击震屏幅度 = 6;
  字段表(倍速缩放表, 开战镜头推近, 自动图标旋转速度, 命中顿帧最小秒, 命中顿帧最大秒, 命中顿帧满档伤害, 命中顿帧暴击附加秒, 技能震动幅度,
         技能震动时长, 全体技能震动倍率, 暴击震屏幅度)

protected:
  void 开始时() override;
  void 每帧() override;
  // Unsubscribing here keeps battle events from being delivered to a controller that no longer
  // exists.
  void 销毁时() override { 取消订阅战斗事件(); }

private:
  // A zero-based index, so this is the fourth cell; 敌方格容量 reaches it only in a boss fight.
  static constexpr size_t 首领格 = 3;

  // ---- 一场战斗；进入下一场时重来 ----
  struct 战局 {
    // 结算胜负 reads the templates, 是BOSS战 and 人均经验 after 结束并清理 has run, so cleanup must leave this
    // struct alone.
    敌人表 敌人模板;  // 连同没能进场的
    bool 是BOSS战 = false;
    int 经验值 = 0;
    int 副本等级上限 = 0;  // 高于它的人得到的经验打折
    // The share before any level discount. It stays 0 when no one can gain experience.
    int 人均经验 = 0;
    bool 已结算 = false;
    bool 引导待播 = true;
    // Infinity stands for no hit yet: a test such as now >= 首击时刻 + delay stays false until a real
    // time is stored.
    double 首击时刻 = std::numeric_limits<double>::infinity();  // 我方第一次打中
    std::string 日志 = "";
    std::string 窗上日志 = "";  // 短一些；偶尔才截一次，字不在读的人眼下一直挪
    int 行动序号 = 0;
  } 本场;
  bool 自动模式 = false;
  int 倍速档位 = 0;

  // ---- 选靶：等着点中一格 ----
  struct 选靶情形 {
    std::shared_ptr<技能实例> 技能;  // 空 = 普通攻击
    bool 选敌人 = true;
    bool 选倒下的 = false;  // 复活术
    double 开始时刻 = 0;
  };
  std::optional<选靶情形> 选靶;
  double 上次道具按钮点击时间 = -99;

  // 进入与收场
  int 敌方格容量() const { return 本场.是BOSS战 ? 4 : 3; }
  // Test for -1 before using the result as an index.
  int 首领单位序号() const;  // -1 = 没有
  // An empty scale table still counts as three steps, the same number the default {1, 2, 3} gives.
  int 档位数() const { return 倍速缩放表.empty() ? 3 : int(倍速缩放表.size()); }
  float 当前倍速缩放() const;
  void 创建参战单位();
  void 入场(单位表& 一方, 战斗属性& 单位);
  void 带上探险的BUFF(战斗属性& 单位) const;
  void 开始计时();
  void 尝试播战斗引导();
  bool 有窗开着() const;
  void 检查环境战败();

  // 指令
  战斗属性* 领命者() const;  // 现在可以听指令的那一位
  bool 目标可选中(const 战斗属性* 单位) const;
  bool 有可指的目标(技能目标 目标) const;
  void 确认目标行动(战斗属性* 目标);
  void 刷新目标高亮();
  void 检查目标外点击取消();
  void 消耗战斗道具(const std::shared_ptr<物品实例>& 物品);

  // 菜单
  void 刷新行动按钮();
  void 同步顶栏状态();
  void 同步自动图标旋转();
  void 写日志();
  void 刷新技能选单(战斗属性& 单位);
  void 生成技能行(战斗属性& 单位, const std::shared_ptr<技能实例>& 技能);
  void 刷新道具列表();
  void 刷新战斗BUFF();
  void 显示被动说明(const std::string& 被动名);

  // 结算
  void 结算胜负();
  // A coroutine: 结算胜负 may run many frames after this is started, and the unit lists must still be
  // there by then.
  协程 等死亡表现后结算();
  void 回写主控状态(bool 复活倒下);
  // Also fills 本场.人均经验, so it has to run before that value is reported.
  std::vector<std::string> 发放胜利经验();
  void 结算战后数据();
  std::string 生成本场敌人标题() const;

  // 画面
  void 缓存战斗UI();
  void 照亮背景(bool 亮);
  void 显示战斗UI();
  void 隐藏战斗UI();
  void 刷新界面();
  std::array<战斗属性*, 4> 敌人格分配() const;
  void 单位数值变化(战斗属性& 单位);

  // 反馈
  void 订阅战斗事件();
  void 取消订阅战斗事件();
  void 听取演出();
  void 接收战斗事件(const 战斗事件参数& e);
  void 接收战斗提示(const 战斗提示事件& e);
  void 飘字(const 战斗属性* 谁, std::string 内容, 色彩 颜色, int 字号, 飘字样式 样式, const 精灵* 图标 = nullptr);
  void 表现受击(const 战斗事件参数& e);
  void 触发攻击表情(const 战斗属性* 单位, float 最短秒 = 0);
  void 单位技能施放成功(战斗属性& 单位, 技能实例& 技能);
  static std::string 伤害来源文本(const 战斗事件参数& e);

  // ---- 画面的各部分：按名字在冒险面板里找到，都可能没有 ----
  句柄<节点> 战斗UI根, 探险UI根, 状态区根;
  句柄<图像> 背景图;
  色彩 探险底色;  // 探险时压暗，好看清地图
  std::vector<句柄<战斗格>> 敌人格列表, 玩家格列表;  // 敌人的第四格给首领
  // The leading :: is needed because the member has the same name as its type and would otherwise
  // hide it.
  句柄<::行动条> 行动条;
  句柄<战斗飘字层> 飘字层;
  句柄<按钮> 普攻按钮, 技能按钮, 道具按钮, 撤退按钮;
  句柄<节点> 自动图标;
  std::array<句柄<节点>, 3> 倍速图标;  // 每一档多亮一个
  句柄<文本标签> 倍速文字, 自动文字, 日志文本;
  战斗菜单 技能选单, 道具面板, 战斗BUFF面板, 日志面板;
  句柄<节点> 被动说明窗;
  句柄<战斗演出镜头> 镜头;
  句柄<危险屏幕效果> 危险屏幕;
  句柄<技能演出播放> 战斗演出;
  bool 状态区原激活 = false;
  std::string 战斗BUFF签名;  // 列表上现在写着什么
  // Negative starting times leave a long gap before a clock that counts up from zero.
  double 上次刷新时间 = -99, 上次可下令 = -99, 上次暴击震屏时刻 = -10;
  int 事件订阅号 = 0, 提示订阅号 = 0;
};
