/*
 * Holds the state of one run, such as position, floors, party, pending question and phase, on a
 * component that others reach through the static 当前. Views send moves and button presses in
 * through methods such as 尝试移动 and 待机行动, and listen to the multicasts for what comes back: 收尾
 * raises 变化时, on which 探险HUD redraws its text. Handlers of a tile take a 探险现场, which 此处 makes from
 * this controller and the party's position. The topics are spread over several source files that
 * share these members, so a field changed in one is seen by the others.
 */
#pragma once
#include "../../platform/多播.hpp"
#include "../../platform/组件.hpp"
#include "../机制进度.hpp"
#include "探险现场.hpp"
#include <array>
#include <map>
#include <set>

// These classes appear below only behind pointers, references, handles or shared_ptr, so their
// names are enough and their headers stay out of this one.
class BUFF配置;
class 人物数据;
class 副本战斗控制;
class 副本数据类;
class 危险屏幕效果;
class 战斗属性;
class 战斗管理器;
class 技能实例;
class 技能配置;
class 敌人配置;
class 玩家数据;
// An enum class declared without a base has int underneath and is complete at once, so 环境机制 can be
// held by value here. The full definitions must keep int, or the declarations clash.
enum class 副本机制;
enum class 晶片效果类型;
enum class 魔导器类型;
struct 战斗事件参数;

// 一次探险此刻在做什么。能不能走、能不能用道具、要不要理会一份迟到的消息，都只问它。
enum class 探险阶段 { 未开始, 探索, 待答, 战斗, 垂钓, 离开 };

// 归域术搭建中的一扇回城传送门。
struct 归域建造状态 {
  句柄<人物数据> 建造者;
  int 层号 = -1;  // 存进快照；这一层重排之后照旧倒数
  格坐标 坐标;
  int 剩余回合 = 0;
};

// 一次副本探险：从进入到回城。规则都在这里，画面只看着它。
//
// 每个话题一个源文件，用处写在下面各段的标题里。只有一个话题用到的小函数留在那个文件里；
// 处理某种格子的操作拿到的是 探险现场，不答什么：做了什么都在楼层、队伍与提示里。
class 副本探险控制 : public 组件 {
public:
  using 物品表 = 列表<std::shared_ptr<物品实例>>;
  using 单位表 = 列表<句柄<战斗属性>>;
  using 敌人表 = std::vector<const 敌人配置*>;

  // Set in 创建时 and emptied in 销毁时. Test it before use, as the HUD's movement buttons do.
  static 句柄<副本探险控制> 当前;  // 不在副本里时为空

  // ---- 这次探险 ----
  句柄<const 副本数据类> 配置;  // 回城时先于探险消失
  // 返回城镇 uses it without a test, so it has to be set before the party goes home.
  句柄<玩家数据> 玩家;
  列表<std::shared_ptr<副本层数据>> 层列表;
  // A position in the list of floors, not the floor's own 层号; quests are compared with 层号.
  int 当前层索引 = 0;
  格坐标 玩家坐标, 上一步坐标;
  // Entries can be empty, so test each one, as 选恢复目标 does. 返回城镇 replaces the party with an empty
  // one.
  列表<句柄<人物数据>> 出战角色;  // 就是 玩家数据::当前出战角色
  机制进度 机制;
  int 隐身剩余步数 = 0;
  列表<归域建造状态> 归域建造列表;
  // 问 moves the new question in here, over whatever was waiting.
  探险询问 待答;
  bool 已攻略 = false;  // 这一次已经打败了首领
  bool 垂钓中 = false;
  bool 测试_下一层直达BOSS = false;  // 只给开发用的按钮，用一次就关
  bool 没有节点按钮 = false;  // 画面上缺了它：踏上去就处理

  // ---- 场景里设定 ----
  句柄<危险屏幕效果> 危险屏幕;
  const BUFF配置 *饱腹BUFF = nullptr, *充能中BUFF = nullptr, *精力旺盛BUFF = nullptr;
  const BUFF配置 *魔导瓶充能BUFF = nullptr, *魔导瓶续愈BUFF = nullptr, *魔导瓶锐攻BUFF = nullptr;
  const BUFF配置 *黑猫掉落BUFF = nullptr, *幸运糕点BUFF = nullptr;

  // ---- 给画面的通知 ----
  多播<> 变化时;                       // 每个举动之后一次
  多播<const 探险询问&> 提问时;        // 空的询问 = 把窗关上
  多播<const std::string&> 提示时;     // 提示会排队，状态栏上的一行不等

  // ======== 进程（副本探险控制.cpp）========
  // 没有现成的楼层时当场生成，或从中断处接着走。
  void 开始副本(const 副本数据类* 配置数据, const 列表<std::shared_ptr<副本层数据>>& 各层 = {});
  void 显示当前层(bool 保留坐标 = false);  // 当前层索引 变了之后；队伍来到入口
  void 进入下一层();
  void 测试_切换下一层直达BOSS();
  void 换掉当前层(std::shared_ptr<副本层数据> 新层);
  bool 记录副本快照();
  void 离开副本();
  // The phase alone is enough to shut the HUD's equipment and settlement buttons, which ask for
  // 探索.
  void 中断() { 阶段_ = 探险阶段::离开; }  // 回首页：不结算；黑幕落下之前什么也不能再做
  void 延迟返回城镇(float 秒, bool 安全带出 = true);  // 从此什么也不能再做
  void 返回城镇();  // 只在白光亮起之后，只一次（副本探险控制_回城.cpp）
  探险阶段 阶段() const;
  // Still true in 离开, so it also covers the time between the decision to leave and the change of
  // scene.
  bool 是否在副本中() const { return 阶段_ != 探险阶段::未开始; }
  bool 正在战斗中() const { return 战斗中; }
  int 当前副本编号() const;
  int 当前副本上限等级() const;
  int 当前层号() const;
  int 本副本级别() const;  // 至少 1
  std::string 副本信息标题(int 层索引) const;
  std::string 玩家层文本() const { return 副本信息标题(当前层索引); }
  std::vector<std::string> 回城传送门层列表() const;
  // Test the answer before using its floor; the HUD skips its redraw when it converts to false.
  探险现场 此处();
  副本战斗控制* 获取战斗控制();
  // Static, so it also works with no run: the listeners are then skipped and UI管理器 still gets the
  // text. An empty text is dropped.
  static void 提示(const std::string& 内容);
  // Sends each line through 提示 by itself, in the order given.
  static void 播报升级(const std::vector<std::string>& 升级播报);

  // ======== 回合（副本探险控制_回合.cpp）========
  // 玩家的每个举动都从这里进来：走、等、按节点、用技能与道具。规则里不再问"能不能"。
  bool 行动(const std::string& 不行时说, const std::function<void()>& 做);
  void 尝试移动(int dx, int dy);
  // Forward raises y and right raises x, as in 探险HUD::走. These forms without arguments are the
  // ones 操作表 lists.
  void 向前() { 尝试移动(0, 1); }
  void 向后() { 尝试移动(0, -1); }
  void 向左() { 尝试移动(-1, 0); }
  void 向右() { 尝试移动(1, 0); }
  void 待机行动();
  // Writes 玩家坐标 and raises no notice, so views show the new place only after 收尾.
  void 移到(格坐标 处);  // 不过回合，也不触发那里的节点
  void 结算充能晶片(int 判定次数, 晶片效果类型 效果类别);
  void 检查公会任务进度();
  // Ends in 变化时; a change made without it stays unseen on screen until the next notice.
  void 收尾();  // 举动之后：委托的进展，画面重画

  // 停下来问玩家；可以不答的，走开就是不答。
  void 问(探险询问 询问);
  void 选择(int 序号);
  bool 选择(std::string_view 文案);

  // ======== 节点（副本探险控制_节点.cpp）========
  void 触发节点(bool 此步隐身 = false);  // 踏进队伍所在的一格
  void 点击节点交互按钮();
  void 处理节点(探险现场 处);
  void 处理任务节点(探险现场 处);
  static int 本层探索度(const 副本层数据& 层);
  static int 本层残留敌人数(const 副本层数据& 层);
  static bool 本层敌人已清空(const 副本层数据& 层);

  // ======== 战斗的两头（副本探险控制_战斗.cpp）========
  void 开始战斗节点(探险现场 处, bool 是BOSS节点 = false);
  void 开始伪装宝箱战斗(探险现场 处);
  void 报告战斗胜利(bool 是BOSS节点, const std::vector<std::pair<人物数据*, int>>& 各人击杀, int 人均经验,
              const 敌人表& 本场敌人, int 本场偷窃物品数, const std::vector<std::string>& 升级播报);
  void 战斗撤退();
  // 副本探险控制_团灭.cpp
  void 报告战斗失败(const std::string& 自定义说明);  // 空 = 寻常的战败
  void 广告挽回团灭();
  static void 观看广告(int 奖励编号);

  // ======== 副本机制（副本探险控制_机制.cpp）========
  副本机制 当前环境机制() const;
  bool 当前机制是(副本机制 哪种) const { return 当前环境机制() == 哪种; }
  void 环境推进回合();
  void 环境虫巢回合繁殖();
  int 环境疲劳加成后点数(int 基准点数) const;
  void 环境暴动胜利减层(const 敌人表& 本场敌人);
  // 结算恢复技能 adds the answer to its message, and leaves the line out when it is empty.
  std::string 压制瘴气();  // 答说明；没有瘴毒时为空
  static constexpr int 木船耐久上限 = 100, 环境层数上限 = 200;
  int 木船耐久() const;    // 还没用过时是完好的
  int 损耗木船(int 点数);  // 答剩余的耐久；到 0 即沉没
  void 环境战斗开始(const 单位表& 我方, const 单位表& 敌方, bool 是BOSS战, const 敌人表& 敌人模板);
  void 环境战斗事件(const 战斗事件参数& e, const 单位表& 我方, const 单位表& 敌方);
  bool 环境全队被控判负(const 单位表& 我方);
  void 环境战斗结束();
  void 请求环境战败(const std::string& 说明);
  // Reading does not clear the request. 清除环境战败请求 does, and leaves 战败说明 as it was.
  bool 环境请求战败() const { return 本场.请求战败; }
  void 清除环境战败请求() { 本场.请求战败 = false; }
  std::string 取环境战败说明();
  struct 战况 {  // 机制为一场战斗记着的
    std::map<句柄<战斗属性>, int> 幽闭层数;
    // The skill configurations are pointed at, not owned, so they must outlive the entries.
    std::map<句柄<战斗属性>, const 技能配置*> 上次技能;
    bool 请求战败 = false;
    std::string 战败说明;
  } 本场;

  // ======== 容器与钥匙（副本探险控制_容器.cpp）========
  // 面板关上后恰好叫一次 关闭后；没有面板或没有东西时立刻就叫。
  void 展示容器(探险现场 处, const std::string& 标题, std::function<void()> 关闭后 = {});
  void 打开容器(探险现场 处);  // 玩家亲手打开：计入统计
  std::shared_ptr<容器节点状态> 确保容器状态(探险现场 处);
  void 打开奖励容器面板(const std::string& 标题, const 物品表& 内容, std::function<void()> 关闭后 = {});
  struct 归还 {
    int 回包 = 0, 入仓 = 0;
  };
  物品表 还在迷宫里的() const;  // 自己的东西；走完了这一趟就没有了
  物品表 收走留下的();          // 自己的东西都从迷宫里拿出来
  物品表 带上留下的(const 列表<std::shared_ptr<副本层数据>>& 各层, bool 不再回来 = true);  // 这几层里自己的东西，背包装得下多少就带走多少
  std::string 走了会丢() const;  // 接在"要回城吗"后面的一句；都带得走时为空
  归还 还给玩家(物品表 剩余);  // 先回背包，再进仓库；都放不下的留在表里
  bool 分解装备(const std::string& 谁, 物品表 台上);  // 没上锁的装备都拆掉；答拆了没有
  void 处理容器节点(探险现场 处);
  void 广告开锁宝箱();
  std::shared_ptr<物品实例> 找万能钥匙(int 阶) const;  // 没有时为空
  int 万能钥匙剩余次数(int 阶) const;
  void 消耗万能钥匙(int 阶);
  static std::string 阶数文字(int 阶);
  void 处理炼金坩埚节点(探险现场 处);

  // ======== 陷阱（副本探险控制_陷阱.cpp）========
  static constexpr std::string_view 陷阱寄生名 = "陷阱·寄生", 陷阱疲劳翻倍名 = "陷阱·疲劳翻倍";
  void 触发陷阱节点(探险现场 处);
  void 陷阱回合开始结算();
  int 全队按生命上限损血(int 百分比);  // 不致死；答共失去多少
  int 全队按魔力上限损魔(int 百分比);
  int 全队恢复(int 生命百分比, int 魔力百分比);  // 答有几处原本不满
  static bool 增加人物基础属性(人物数据& 人, std::string_view 属性名, float 值);

  // ======== 随机事件（副本探险控制_事件.cpp）========
  void 处理随机事件节点(探险现场 处);
  static std::vector<std::string> 各事件名();
  void 事件战后结算(探险现场 处);

  // ======== 通路、泉水与营地（副本探险控制_通路.cpp）========
  void 处理密道节点(探险现场 处);
  void 询问前往下一层(探险现场 处);
  void 处理治愈泉水节点(探险现场 处);
  void 处理废弃营地节点(探险现场 处);
  void 处理神秘传送阵节点(探险现场 处);
  void 处理回城传送门节点(探险现场 处);
  void 处理不稳定传送门节点(探险现场 处);

  // ======== 商人与赌博（副本探险控制_商人.cpp）========
  void 处理迷宫商人节点(探险现场 处);
  void 处理装备赌博节点(探险现场 处);
  void 处理晶片赌博节点(探险现场 处);

  // ======== 魔导台（副本探险控制_魔导台.cpp）========
  void 处理魔导分解熔炉节点(探险现场 处);
  void 处理魔导强化台节点(探险现场 处);
  void 处理魔导合成器节点(探险现场 处);

  // ======== 钓鱼（副本探险控制_钓鱼.cpp）========
  static constexpr std::array 高竿红色权重加成{0, 1, 4, 10, 20, 35};  // 按钓竿等阶
  void 踩中钓鱼点(探险现场 处);
  void 垂钓();
  struct 钓到的鱼 {
    std::string 鱼名;
    int 品阶 = 0, 厘米 = 0;
    bool 第一次 = false;
  } 渔获;  // 最近一条，给收获的窗看

  // ======== 献祭祭坛（副本探险控制_祭坛.cpp）========
  void 处理献祭祭坛节点(探险现场 处);
  static void 看清神像(探险现场 处);  // 走到祭坛前，才定下供的是哪一尊
  static std::vector<std::string> 各神像名();

  // ======== 技能与感知（副本探险控制_技能.cpp、副本探险控制_感知.cpp）========
  struct 探险技能条目 {
    std::shared_ptr<技能实例> 技能;
    // A handle, because a copy of the entry waits in the target panel's callback and may be used
    // much later.
    句柄<人物数据> 施法者;
  };
  std::vector<探险技能条目> 收集探索技能() const;
  void 使用探索技能(const 探险技能条目& 条目);
  void 使用恢复技能(const 探险技能条目& 条目);  // 副本探险控制_恢复.cpp
  // Const and by view: the name is only needed during the call.
  std::vector<探险技能条目> 遍历副本技能学者(std::string_view 技能名) const;  // 没有关闭它的队员
  static int 技能通用数值(const 技能实例& 技能, int 默认);
  static void 技能进入冷却(技能实例& 技能);
  void 归域建造推进回合();
  void 进层技能结算();
  void 副本回合技能结算();
  void 透镜移动探查();
  int 随机探明未探明节点(int 数量, const std::vector<节点类型>& 类型, int 半径);  // 空 = 任何类型；0 = 全层

  // ======== 冒险道具（副本探险控制_道具.cpp）========
  void 使用帐篷();
  void 使用烹饪();
  void 完成烹饪(const 物品表& 食材列表);
  struct 帐篷数值 {
    int 生命 = 0, 魔力 = 0, 疲劳 = 0;  // 百分比；不含称号
  };
  static 帐篷数值 计算帐篷数值();
  static int 烹饪套装饱腹缩短(int 等阶);
  // 用过的工具要等多少回合，记成一个副本全局 BUFF。
  const BUFF配置* 取冷却BUFF(魔导器类型 类型) const;  // 不用等的答空
  int 冷却剩余(魔导器类型 类型) const;
  int 烹饪饱腹剩余() const;
  int 添加冷却(魔导器类型 类型, int 覆盖回合);
  void 推进工具冷却(int 步数);
  void 冷却结束(魔导器类型 类型);
  void 重置工具本副本次数();
  int 获取魔导器剩余次数(魔导器类型 类型) const;
  bool 使用探查卷轴(const std::shared_ptr<物品实例>& 卷);
  std::string 回城卷轴失败原因(const std::shared_ptr<物品实例>& 卷);  // 空 = 可以用
  bool 使用回城卷轴(const std::shared_ptr<物品实例>& 卷);
  bool 使用万能钥匙(const std::shared_ptr<物品实例>& 钥);

  // ======== 魔导瓶（副本探险控制_魔导瓶.cpp）========
  void 使用魔导瓶();
  void 对目标使用魔导瓶(人物数据* 目标);
  struct 魔导瓶数值 {
    int 生命 = 0, 魔力 = 0, 复活 = 0;  // 百分比
    int 净化 = 0;                      // 个减益
    int 续愈 = 0, 锐攻 = 0;            // 回合
  };
  static 魔导瓶数值 计算魔导瓶数值();
  int 魔导瓶充能剩余() const;
  // 重置工具本副本次数 puts this back to 0.
  int 魔导瓶本次上限() const { return 魔导瓶本副本上限; }
  void 魔导瓶回合结算();
  void 应用魔导瓶增益到战斗单位(战斗属性* 单位);
  std::string 校验战斗魔导瓶(const 战斗管理器* 管理);  // 空 = 可以用，下同
  std::string 校验战斗魔导瓶目标(const 战斗属性* 目标);
  void 结算魔导瓶战斗(战斗属性* 使用者, 战斗属性* 目标, const std::function<void(const std::string&)>& 日志);

  // The answer is never empty: a null configuration, or one with no texts and 基础数值 0, gives 暂无说明.
  static std::string 组合BUFF说明(const BUFF配置* 配置);
  void 打开战后结算面板();

  // Names the members set up in the scene; the state of a run, such as 层列表 and 玩家坐标, is left out.
  字段表(危险屏幕, 饱腹BUFF, 充能中BUFF, 精力旺盛BUFF, 魔导瓶充能BUFF, 魔导瓶续愈BUFF, 魔导瓶锐攻BUFF, 黑猫掉落BUFF, 幸运糕点BUFF)
  操作表(向前, 向后, 向左, 向右, 待机行动, 打开战后结算面板, 点击节点交互按钮)

protected:
  void 创建时() override;
  void 销毁时() override;

private:
  bool 接着上次();
  void 缓存出战角色();
  void 换队(const 列表<句柄<人物数据>>& 新队);
  void 消耗临时存档();
  // Calls itself again later while a scene transition is still running.
  void 去城镇();
  void 提示本层隐藏BOSS威压();
  void 过一回合(bool 走了一步);
  void 巡逻敌人回合行动();
  void 开战(探险现场 处, const 敌人表& 敌人, bool 是BOSS节点);
  void 收战利品(const 物品表& 战利品, const 敌人表& 本场敌人, bool 是BOSS节点);
  void 拿回自己的(探险现场 处, 物品表 剩下, const 物品表& 奖励);
  bool 刚做过(std::string_view 事);
  void 完成归域建造(const 归域建造状态& 建造);
  std::string 校验魔导瓶() const;
  void 检查魔导瓶充能();

  // 中断 writes this directly; readers outside go through 阶段.
  探险阶段 阶段_ = 探险阶段::未开始;
  // 在回城路上 is a one-time permit: 返回城镇 takes it and clears it in one step, and without it does
  // nothing.
  bool 战斗中 = false, 团灭未结 = false, 在回城路上 = false;
  副本机制 环境机制{};
  句柄<副本战斗控制> 战斗控制;
  探险现场 交战处, 待开的宝箱;
  std::set<int> 已威压提示层, 已上报探索层, 已上报全清层;  // 按层的位置
  bool 本层开局全揭示 = false, 免广全探提示已发 = false;
  int 魔导瓶次数 = 0, 魔导瓶本副本上限 = 0;
  // The keys are views and own no characters, so the strings behind them must outlive the map;
  // literals do.
  std::map<std::string_view, double> 上次时刻;
};
