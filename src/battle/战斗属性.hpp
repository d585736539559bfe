/*
 * Models one combatant: base fields, a separate layer of modifiers, BUFFs, skills and passives,
 * with the rules that act on them. A blow goes from 命中一次 through the damage formula to 受到伤害, the
 * one place where life is lost, and passives answer through callbacks. Changes made by a BUFF are
 * undone by the amount that really took effect. Few fields are guarded, so code that writes life,
 * mana or shield directly must also send 生命魔力变化时.
 */
#pragma once
#include "../data/枚举.hpp"
#include "../platform/列表.hpp"
#include "../platform/多播.hpp"
#include "../platform/组件.hpp"
#include "buff实例.hpp"
#include "修饰表.hpp"
#include "怪物被动.hpp"
#include "战斗事件.hpp"
#include <bitset>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class 人物数据;
class 敌人配置;
class BUFF配置;
class 技能配置;
class 技能实例;
class 战斗管理器;
struct BUFF子效果;
struct 战斗效果行;
struct 被动技能运行时;
struct 被动效果实例;
struct 称号行;
struct 精灵;

// 一次伤害落到受害者身上时的全部情形。
struct 伤害情形 {
  // Null by default, so test it before crediting a kill or striking back.
  战斗属性* 攻击者 = nullptr;
  // A view: the text behind it must last as long as the situation is in use.
  std::string_view 伤害类型 = "物理";  // "物理"、"魔法"、"无" 或元素名
  const 技能实例* 技能 = nullptr;
  bool 无视防御 = false;
  bool 本次暴击 = false;
  bool 本次格挡 = false;
  bool 本次弱点 = false;
  元素属性 本次元素 = 元素属性::无;
  伤害来源类别 来源类别 = 伤害来源类别::未知;
  std::string_view 来源说明;

  bool 近战() const;  // 技能看距离；没有技能时，物理的就是
};

// 一次出手的一段打击。
struct 打击 {
  float 物理倍率 = 0;
  float 魔力倍率 = 0;
  元素属性 属性 = 元素属性::无;
  bool 必中 = false;
  bool 必定暴击 = false;
  int 额外暴击率 = 0;
  const 技能实例* 技能 = nullptr;
  int 附加固定伤害 = 0;
  伤害来源类别 来源类别 = 伤害来源类别::未知;
  std::string_view 来源说明;
};
struct 打击结果 {
  int 伤害 = 0;  // 先是打出的，落到身上之后是对方真正失去的生命
  bool 暴击 = false;
  bool 弱点 = false;
  bool 格挡 = false;
  bool 击杀 = false;
};

// 一场战斗里的一名战斗者：由人物或敌人配置造出，随战斗结束而去。
// 探险在战斗之外也用它做恢复结算。
class 战斗属性 : public 组件 {
public:
  using 单位表 = 列表<句柄<战斗属性>>;

  // ---- 规则常数 ----
  static constexpr int 减伤百分比上限 = 90;
  static constexpr int 行动进度上限 = 1000;
  static constexpr int 等级压制伤害百分比 = 50;
  static constexpr int 亡者复活所需个人回合 = 4;
  static constexpr int 斗气护体耗魔上限百分比 = 5;
  static constexpr int 斗气缠绕耗魔上限百分比 = 5;
  static constexpr int 行动速度减益上限百分比 = 80;
  static constexpr float 普通攻击倍率 = 0.6f;
  static constexpr float 防御保底占比 = 0.01f;
  static constexpr float 弱点伤害倍率 = 1.3f;
  static constexpr float 弱点暴击加率 = 0.25f;
  static constexpr int 反弹链深度上限 = 3;
  static constexpr int 被动连锁上限 = 64;  // 远超任何正常的连锁；两个被动互相应答时止步

  // ---- 身份 ----
  std::string 名称;
  const 精灵* 立绘 = nullptr;
  int 等级 = 1;
  // 战后结算数据 counts only units with this set, whatever 来源人物 holds.
  bool 玩家侧 = false;
  // Test it before use; 回写主控状态 and 发放胜利经验 skip units without one.
  句柄<人物数据> 来源人物;  // 敌人没有
  bool 已出局 = false;
  普攻类型 普攻属性 = 普攻类型::物理;

  // ---- 属性 ----
  int 体质 = 0, 力量 = 0, 敏捷 = 0, 魔力 = 0, 精神 = 0, 幸运 = 0;
  int 生命值 = 0, 生命上限 = 0, 生命回复速度 = 0, 魔力值 = 0, 魔力上限 = 0, 魔力回复速度 = 0;
  int 物理攻击力 = 0, 魔法攻击力 = 0, 物理攻击加成 = 0, 魔法攻击加成 = 0;
  int 防御 = 0, 物理减伤百分比 = 0, 魔法减伤百分比 = 0;
  int 命中值 = 0, 闪避值 = 0, 命中率加成 = 0, 闪避率加成 = 0;
  int 行动速度 = 0;
  int 护盾值 = 0;
  int 格挡率 = 0, 暴击率 = 0, 暴击伤害 = 0;
  int 异常抗性 = 0, 异常命中 = 0;
  int 火属性伤害加成 = 0, 水属性伤害加成 = 0, 风属性伤害加成 = 0, 土属性伤害加成 = 0, 光属性伤害加成 = 0, 暗属性伤害加成 = 0;
  int 火属性伤害减免 = 0, 水属性伤害减免 = 0, 风属性伤害减免 = 0, 土属性伤害减免 = 0, 光属性伤害减免 = 0, 暗属性伤害减免 = 0;
  int 物理穿透 = 0, 魔法穿透 = 0, 魔力汲取 = 0, 生命汲取 = 0, 普通攻击伤害加成 = 0, 击杀回复生命 = 0, 击杀回复魔力 = 0;

  // ---- 战斗中的状态 ----
  int 当前行动进度 = 0;  // 到 1000 可以行动，多出的留着
  bool 请求立即行动 = false;
  int 个人回合数 = 0;
  bool 无敌 = false;
  bool 本回合已必闪 = false;
  std::string 致死伤害类型 = "物理";
  bool 亡者可复生 = false;
  bool 等级压制生效 = false;
  // 等死亡表现后结算 sets this to 0 on every enemy, so no corpse is still due to rise while the ending
  // plays.
  int 亡者复活倒计时 = 0;
  // A percentage, so 60 means 60%, unlike multipliers such as 普通攻击倍率, where 0.6 does.
  float 亡者复活生命百分比 = 60;
  int 上次消耗魔力 = 0;
  // Settlement collects this before cleanup and passes it on only for units that have a 来源人物.
  int 本场击杀数 = 0;
  排位类型 编队排位 = 排位类型::前排;
  排位类型 临时排位 = 排位类型::前排;
  // While this is false, 临时排位 is ignored, whatever value it still holds.
  bool 临时排位生效 = false;
  bool 本技能出现过暴击 = false, 本技能出现过击杀 = false;
  int 本技能累计伤害 = 0;
  int 上次技能生命消耗 = 0;
  int 偷窃物品数 = 0;
  bool 本场偷窃物品已成功 = false;
  // Ownership is shared: an instance that running code still holds survives its removal from the
  // list.
  列表<std::shared_ptr<buff实例>> buff列表;  // 依到来的先后
  列表<std::shared_ptr<技能实例>> 技能列表;
  列表<std::shared_ptr<被动效果实例>> 被动效果列表;
  列表<std::shared_ptr<被动技能运行时>> 被动技能列表;
  // Kept apart from the base fields, so temporary changes can be taken back without touching them.
  修饰表 动态修饰表;
  句柄<战斗管理器> 所属战斗;
  bool 守护转移中 = false, 天赋守护转移中 = false;
  int 天赋守护冷却剩余 = 0;
  float 越战越勇加成 = 0;
  // 1 is neutral; a value left over from one action would scale the next.
  float 本次出手赌博倍率 = 1;
  bool 本次赌博空刀 = false, 本次出手空刀已提示 = false;
  bool 斗气缠绕已生效 = false;
  // Send this after the fields are written, because listeners receive the unit itself and read its
  // present values.
  多播<战斗属性&> 生命魔力变化时;  // 生命、魔力、护盾或上限每次变化之后

  // ---- 怪物被动的状态 ----
  const 敌人配置* 怪物来源配置 = nullptr;
  bool 尸体阻挡胜利 = false;  // 等待复活的尸体仍算站着
  // One bit for each enumerator of 怪物被动, so a new passive gets its place without a change here.
  std::bitset<项数(怪物被动{})> 已触发被动;  // 一场只有一次的，这一场已经用过
  bool 已触发(怪物被动 被动) const { return 已触发被动.test(size_t(被动)); }
  bool 首次触发(怪物被动 被动);
  bool 回合中 = false;  // 开始个人回合 与 结束个人回合 之间
  int 亡者回响剩余回合 = 0;
  int 分裂次数 = 0;
  bool 本回合已受伤 = false, 古之守护本回合已挡 = false;
  句柄<战斗属性> 绽瞳锁定目标;
  bool 已转骷髅勇士 = false;
  int 亡灵召唤次数 = 0, 亡灵召唤累计损失 = 0, 亡灵召唤基准上限 = 0;
  bool 珊瑚螯壳下次减半 = false, 落雪重铠本回合受火伤 = false;
  int 焚身烈焰层数 = 0;
  int 终焉审判已用次数 = 0;
  bool 是召唤物 = false;

  // ======== 造出与属性（战斗属性.cpp）========
  void 初始化自人物(人物数据* 人物);
  void 初始化自敌人(const 敌人配置* 敌人);
  // 保留生命比例，BUFF 先撤后加。可以另有名字；给出 来历 时弱点、等阶与攻击附带仍照它。
  void 变身为(const 敌人配置* 新形态, std::string_view 新名 = {}, const 敌人配置* 来历 = nullptr);
  void 注册被动技能();
  排位类型 当前排位() const { return 临时排位生效 ? 临时排位 : 编队排位; }
  bool 是否存活() const { return 生命值 > 0; }
  // Stricter than 是否存活: a unit with life left that is already 已出局 is alive but not in play.
  bool 在场() const { return 生命值 > 0 && !已出局; }

  // Looks the name up first and gives 0 for one never added. The enum overload indexes the array
  // directly and suits formulas.
  int 取修饰(std::string_view 属性名) const { return 动态修饰表.取(属性名); }
  int 取修饰(修饰 项) const { return 动态修饰表[项]; }
  // With 防御 at 40 and a modifier of -10 this gives 30. Modifiers that have no field of the same
  // name are read through 取修饰.
  int 有效(修饰 项) const;  // 字段 + 同名修饰
  // Undo by adding the opposite amount under the same name; a misspelt name starts a separate
  // entry and raises no error.
  void 添加动态修饰(std::string_view 属性名, int 增量);
  // 直接改动一个基础字段；答真正改变了的量，撤销时照此 收回改动。
  int 修改属性(std::string_view 属性类型, int v);

  int 取行动速度() const;
  void 推进行动条(float 秒, float 系数);
  void 调整行动条(int 百分比);
  // Sets the progress rather than adding to it, so a unit at 1200 drops to 1000 and loses its
  // surplus.
  void 立即行动() { 当前行动进度 = 行动进度上限; }
  void 应用技能排位(const 技能实例* 技能);

  // ======== 个人回合与生死（战斗属性_回合.cpp）========
  bool 开始个人回合();  // 答现在能否行动
  // Must follow each 开始个人回合, or 回合中 would span more than the unit's own turn.
  void 结束个人回合();
  void 结算回合开始效果();
  void 结算回合结束效果();
  void 结算机制型被动每回合();
  void 斗气缠绕战斗开始();

  void 治疗生命(int 量, 战斗属性* 来源);
  void 回复魔力(int 量, 战斗属性* 来源);
  int 扣除魔力(int 量);
  void 增加护盾(int 量);
  void 复活(float 百分比);
  void 死亡(战斗属性* 击杀者);
  void 反弹伤害(战斗属性* 目标, int 伤害, std::string_view 伤害类型, std::string_view 来源说明);
  // Call this after changing life, mana, shield or a cap by hand, since assigning a field notifies
  // nobody.
  void 广播生命魔力变化() { 生命魔力变化时(*this); }

  static std::string_view 元素伤害标签(元素属性 属性);
  static std::string_view 显示BUFF名(std::string_view 名称);  // 去掉 "怪-"
  struct 金币区间 { int 下限, 上限; };
  static 金币区间 偷窃金币区间(int 敌等级, int 系数低, int 系数高, float 效果倍率);

  // ======== BUFF（战斗属性_BUFF.cpp）========
  // BUFF 到达单位的唯一途径。
  void 添加BUFF(const BUFF配置* 配置, 战斗属性* 施法者, int 初始层数 = 1, int 覆盖回合 = 0, float 强度倍率 = 1);
  bool 持有子效果(BUFF子效果类型 类型) const;
  std::shared_ptr<buff实例> 查找buff(std::string_view 名称) const;
  void 净化减益(int 数量);  // 0 = 全部
  // Pass the returned amount to 收回改动 under "生命上限" when the BUFF ends.
  int BUFF_调整生命上限(int 增量);  // 答真正改变了的量
  int BUFF_调整魔力上限(int 增量);
  void 收回改动(std::string_view 属性类型, int 改动);  // "生命上限"、"魔力上限"，或 修改属性 的键
  void 移除buff实例(const buff实例* buff);
  static const BUFF配置* 加载机制BUFF(std::string_view 资源路径);
  bool 被控制跳过行动() const;
  bool 消耗必闪层();
  战斗属性* 寻找守护者() const;
  int 守护承伤比例() const;
  bool 称号免疫负面(const BUFF配置* 配置) const;
  static bool 是精神类负面(const BUFF配置* 配置);

  // ======== 打击与受伤（战斗属性_伤害.cpp）========
  void 普攻(const 单位表& 目标们);
  void 掷本次出手赌博倍率();  // 每次出手一次；出手结束时归 1
  // 击 is taken by value, so adjustments made for one target cannot leak into the blow against the
  // next.
  void 命中一次(战斗属性* 目标, 打击 击);
  bool 闪避判定(const 战斗属性* 攻击者, const 技能实例* 技能, bool 物理攻击) const;  // 由守方运行
  // 生命减少的唯一去处：格挡、守护、护盾、保命、反应与死亡都在其中。答真正失去的生命。
  int 受到伤害(int 原始伤害, 伤害情形 情形);
  void 刷新血怒状态();
  void 称号击杀回复();
  void 装备词条击杀回复();
  void 广播战斗飘字(std::string_view 文本, 色彩 颜色, int 字号);

  // ======== 伤害公式（战斗属性_公式.cpp）========
  打击结果 计算混合伤害(战斗属性* 目标, const 打击& 击);
  // 技能菜单上的预估：不掷骰、不通知、不改变任何状态。
  int 预估单段伤害(const 战斗属性* 目标, const 打击& 击) const;
  int 预估技能伤害(const 技能实例* 技能, const 战斗属性* 目标) const;
  // Callers have to allow for null, since enemies wear no title.
  const 称号行* 当前称号() const;  // 只有我方的人物戴着称号
  int 称号金币魔减() const;
  static int 称号金币加伤(const 称号行& 行);
  int 减轻法术(int 伤害, std::string_view 伤害类型) const;  // 防御之外，魔法减伤与元素减免还挡得下的
  static float 应用防御减法(float 攻击伤害, int 有效防御);
  float 技能倍率修正(const 技能实例* 技能) const;
  static bool 命中敌人弱点(const 战斗属性* 目标, 元素属性 属性);
  int 元素加成(元素属性 属性) const;
  int 元素减免(元素属性 属性) const;

  // ======== 施法（战斗属性_技能.cpp）与效果行（战斗属性_效果行.cpp）========
  bool 被缄默(const 技能实例* 技能) const;
  int 计算魔力消耗(const 技能实例* 技能) const;
  int 计算生命消耗(const 技能实例* 技能) const;
  // Only asks; 扣除技能消耗 is the call that pays.
  bool 可支付消耗(const 技能实例* 技能) const;
  bool 扣除技能消耗(const 技能实例* 技能);
  // The price is paid here, so do not call 扣除技能消耗 as well, or the unit pays twice.
  bool 开始技能演出(技能实例* 技能);  // 付清代价、进入冷却、发出通知
  bool 释放技能(技能实例* 技能, const 单位表& 目标们);
  // 技能与被动的一步。上下文是引起它的事件：说明所用的技能、事件来源与溢出的治疗。
  void 执行效果行(const 战斗效果行& 行, 战斗属性* 目标, const 战斗事件参数& 上下文, float 效果倍率, float 伤害缩放 = 1);
  int 伤害行附加伤害(const 战斗效果行& 行) const;
  单位表 随机命中目标(const 单位表& 兜底) const;
  战斗属性* 生命比例最低队友() const;

  // 分段的演出由战斗管理器排时间：开始技能演出，逐段命中，最后收尾。
  static int 技能命中段数(const 技能实例* 技能);
  static std::vector<const 战斗效果行*> 取演出伤害行(const 技能实例* 技能);
  void 演出命中一个伤害行(const 战斗效果行* 行, const 单位表& 目标们, float 倍率缩放, const 技能实例* 技能);
  void 演出结算旧字段段(const 技能实例* 技能, int 段索引, const 单位表& 目标们);
  void 演出收尾效果(const 技能实例* 技能, const 单位表& 目标们);

  // ======== 回调与被动技能（战斗属性_回调.cpp）========
  static void 触发回调广播(const 战斗事件参数& 事件);
  void 通知(回调点 点, 战斗属性* 来源 = nullptr);  // 发生在自己身上的事
  // The event is valid only during this call; copy whatever later work needs.
  void 接收回调(const 战斗事件参数& e);
  void 执行被动技能动作(被动技能运行时& 被动, const 战斗事件参数& e);
  void 执行被动效果动作行(const std::vector<战斗效果行>& 动作, const 战斗事件参数& e, std::string_view 来源名称);
  bool 持有被动技能(std::string_view 名称) const;
  bool 学习过技能(std::string_view 名称) const;
  float 被动成长值(std::string_view 名称, float 基准值) const;

  // ======== 怪物被动：名单、服务与钩子（战斗属性_怪物被动.cpp）========
  void 布置怪物被动(const std::vector<std::string>& 被动列表);
  // Returns a reference to the member, so copy the list before doing anything that may assign new
  // passives.
  const std::vector<std::string>& 怪物被动列表() const { return 怪物被动名单; }
  bool 持有怪物被动(std::string_view 被动名称) const;
  // Sees only passives the enum knows; an unrecognised name stays in 怪物被动名单 but sets no bit.
  bool 持有(怪物被动 被动) const { return 怪物被动集.test(size_t(被动)); }
  bool 有怪物被动() const { return !怪物被动名单.empty(); }

  void 怪物被动_战斗开始();
  void 怪物被动_回合开始();
  void 怪物被动_回合结束();
  bool 怪物被动_死亡处理();  // 真 = 死亡被取消
  void 怪物被动_同伴阵亡通知();
  void 检查血量型被动();
  std::shared_ptr<buff实例> 取寄生蘑菇BUFF() const;
  int 寄生蘑菇层数() const;
  bool 消耗寄生蘑菇(int 层数);

  int 同类存活同伴() const;
  int 存活玩家单位数() const;
  战斗属性* 随机玩家单位() const;
  void 对玩家全体挂BUFF(std::string_view buff名称, int 层数);
  void 对玩家全体伤害(int 伤害, std::string_view 伤害类型, std::string_view 来源说明);
  void 对玩家全体扣魔(int 上限百分比);
  void 怪物被动_扣除魔力(int 上限百分比);
  void 对全场单位百分比伤害(int 生命上限百分比, std::string_view 来源说明);
  std::shared_ptr<buff实例> 取BUFF实例(std::string_view buff名称) const;
  bool 有减益BUFF() const;

  // 怪物给出的 BUFF（战斗属性_怪物BUFF.cpp）：前者第一次用到时造出，后者在数据文件里。
  static const BUFF配置* 取怪物被动BUFF(std::string_view 名称);
  static const BUFF配置* 取攻击附带BUFF(std::string_view 名称);

  // ======== 怪物被动：命中、闪避与受伤（战斗属性_怪物受击.cpp）========
  bool 怪物被动_受击前(int& 伤害, const 伤害情形& 情形);  // 真 = 这一击作废
  // The damage comes by value because it is already settled, whereas 怪物被动_受击前 takes a reference
  // and can still change it.
  void 怪物被动_受击后(int 实际伤害, const 伤害情形& 情形);
  void 怪物被动_命中后(战斗属性* 目标, int 造成伤害, std::string_view 伤害类型);
  bool 怪物被动_攻击必中() const;
  int 怪物被动_闪避率加成(bool 物理攻击, bool 近战技能) const;
  bool 怪物被动_必定暴击() const;
  bool 怪物被动_免疫暴击() const;
  int 怪物被动_魔法伤害防御修正(int 防御值) const;
  void 怪物被动_闪避成功时(战斗属性* 攻击者);
  void 怪物被动_攻击被闪避时(战斗属性* 目标, const 技能实例* 技能);
  void 怪物被动_削减生命上限(int 百分比);

  // ======== 首领：节奏、召唤、分裂、变身（战斗属性_首领.cpp）========
  void BOSS被动_个人回合结算();
  战斗属性* 生命最低的玩家单位() const;
  int 召唤体数量(std::string_view 名称) const;
  int 场上召唤物数量() const;
  战斗属性* 召唤敌方单位(const 敌人配置* 模板, std::string_view 显示名);
  static const 敌人配置* 克隆敌人配置(const 敌人配置* 源, int 等阶);
  void 亡灵召唤_受击结算(int 实际伤害);
  void 尝试分裂();
  void 执行不死转换();
  void 执行地狱召唤();

  // The list is empty: a unit's values come from a character or an enemy template, not from a
  // scene.
  字段表()

protected:
  void 创建时() override;
  void 销毁时() override;

private:
  // Matches by id, while 查找buff goes by name.
  std::shared_ptr<buff实例> 同一BUFF(int buffID) const;
  bool 免疫(const BUFF配置& 配置) const;
  // Takes the caster as well, so the outcome can depend on both sides; 免疫 is given only the BUFF.
  bool 抵抗(const BUFF配置& 配置, const 战斗属性* 施法者) const;
  // Takes the cap and the current value by reference, so the same steps can serve both life and
  // mana.
  int 调整上限(int& 上限, int& 当前值, int 增量);
  bool 以BUFF复活();

  void 记录攻击统计(const 战斗属性& 目标, const 打击& 击, const 打击结果& 果);
  int 守护者分担(int 伤害, const 伤害情形& 情形);
  bool 免于致死(int 损失, const 伤害情形& 情形);
  // An inner step of taking damage. Going straight here would pass over block, guard and shield,
  // so outside code uses 受到伤害.
  void 失去生命(int 损失, const 伤害情形& 情形);
  void 追加攻击附加伤害(战斗属性* 目标, const 技能实例* 技能);
  void 处理受击反击(战斗属性* 攻击者, int 实际伤害, bool 本次格挡);
  void 处理元素吸收(std::string_view 伤害类型, int 实际伤害);
  bool 斗气护体抵命();

  bool 施展各行(const 技能实例& 技能, const 单位表& 目标们, bool 伤害已打完);
  打击 伤害行打击(const 战斗效果行& 行, float 缩放, const 技能实例* 技能) const;
  // Static, so the result depends only on the skill and the segment index, not on who casts it.
  static 打击 旧字段打击(int 段索引, const 技能实例& 技能);

  // Returns a separate list, so a summon during a loop does not disturb it. A unit in it may fall
  // meanwhile, so check 在场 again before acting on it.
  std::vector<战斗属性*> 在场玩家() const;  // 依名单次序；不在战斗里时谁也没有
  std::vector<战斗属性*> 在场怪物() const;
  // 5% of a cap of 10 would be 0.5 and is raised to 1, so small units are still affected.
  int 生命份额(int 百分比) const;  // 生命上限的百分之几，至少 1
  int 攻击份额(修饰 攻击力, int 百分比) const;
  void 被动伤害(战斗属性* 目标, int 伤害, std::string_view 伤害类型, std::string_view 来源说明);
  void 攻击附带_命中结算(战斗属性* 目标);
  void 潮渊溅射(战斗属性* 主目标, int 造成伤害, std::string_view 伤害类型);
  void 瘴气爆炸_结算(战斗属性* 目标);
  void 绽瞳锁定_回合结算();
  void 焚身烈焰_回合结算();
  void 霜角猛冲_回合结算();
  void 震地咆哮_回合结算();
  void 魔导重锤_回合结算();
  void 终焉审判_回合结算();
  void 王的召唤_回合结算();
  void 亡灵魔法_回合结算();
  void 麻痹粉末_回合结算();

  // Three forms of one assignment: names as given, known passives in order, and a bit set for
  // quick tests. They must be changed together.
  std::vector<std::string> 怪物被动名单;
  std::vector<怪物被动> 怪物被动序;  // 与名单同序；规则不认识的名字略去
  std::bitset<项数(怪物被动{})> 怪物被动集;
  int 回调订阅号 = 0;
  // If undoing 10 can remove only 6 before the floor, 4 stays here for the next undo. The keys are
  // views, so the name text must outlive the entry.
  std::map<std::string_view, int> 未收回;  // 属性 → 触底而收不尽的量，由下一次收回补上

  // Being nested, it can reach the unit's private members.
  struct 被动动作;
  // Static, so one count covers a chain that bounces between different units; each step in must be
  // matched by a step out.
  static inline int 反弹链深度 = 0;
  // Shared by every unit, so it must be put back on every way out, or later passives would see it
  // as still running.
  static inline bool 被动效果执行中 = false;
  static inline std::string_view 被动效果来源说明;  // 正在执行的被动叫什么
};
