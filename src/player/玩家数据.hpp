/*
 * Declares the one record that holds a whole game's state, with its methods split by topic over
 * several source files. Scenes, UI and rules reach it through Instance() and touch the public
 * fields directly, while rules that must keep several fields in step go through methods. Lists of
 * items are passed around by value yet refer to the same underlying list, which is why counting,
 * deducting and transferring can work on whatever 行李表 returns. Capacity, fatigue tier and 境界 are
 * computed on demand from other state.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/组件.hpp"
#include "玩家记录.hpp"
#include <array>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class BUFF配置;
class 人物数据;
class 成就配置;
class 战斗属性;
class 物品实例;
class 物品配置;
class 背包类;
class 配方配置;
class 词条配置;
enum class 天赋类型;
enum class 称号机制类型;
enum class 魔导器类型;
struct 仓库容器;
struct 公会任务记录;
struct 副本快照存档;
struct 晶片卸下快照;
struct 称号行;
struct 魔导器晶片槽;

// 一局游戏的全部持久状态：货币、进度、队员、行李、记录与设置。唯一，跨场景存活。
//
// 界面与规则直接读写公开的字段；几处共用的规则是它的操作。
// 要存的数写进 玩家进度；要存的表写在这里，并在 存档数据 里写明怎样存取。标着"不存档"的不存。
class 玩家数据 : public 组件, public 玩家进度 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  using 物品表 = 列表<物品>;
  using 人物表 = 列表<句柄<人物数据>>;

  static 玩家数据* Instance();  // 进入游戏之前为空

  // ======== 常数 ========
  static constexpr int 商会免费刷新默认次数 = 3;
  // 境界 divides this range into pairs, so changing it changes the highest 境界: 12 gives (11 + 2) / 2
  // = 6.
  static constexpr int 最终副本编号 = 12;
  static constexpr int 每日资源免广上限 = 15;
  // The four thresholds must stay in ascending order, because 疲劳档位 counts how many have been
  // reached and uses that as the tier.
  static constexpr int 略感疲劳阈值 = 100;
  static constexpr int 身心倦怠阈值 = 250;
  static constexpr int 筋疲力竭阈值 = 500;
  static constexpr int 透支虚脱阈值 = 750;
  static constexpr int 移动疲劳点数 = 1;
  static constexpr int 战斗疲劳点数 = 10;
  static constexpr int 逃脱疲劳点数 = 10;
  // Taken from 生命上限, not current health, for each fatigue point above 透支虚脱阈值.
  static constexpr int 透支虚脱每点扣血百分比 = 5;
  static constexpr int 踏歌行疲劳免除概率 = 25;
  static constexpr int 杀戮祭剑每轮击杀阈值 = 100;
  static constexpr int 掠夺之心触发概率 = 25;
  // The general bag has no base here; its cells come from the 魔导器 tier plus chips, while these
  // three bases are raised by chips.
  static constexpr int 背包基础装备格 = 14;
  static constexpr int 背包基础食材格 = 3;
  static constexpr int 背包基础消耗品格 = 3;
  static constexpr int 通用袋每行格数 = 7;
  static constexpr int 食品袋每行格数 = 3;
  static constexpr int 消耗品袋每行格数 = 3;
  static constexpr int 装备袋每行格数 = 7;
  static constexpr int 魔导器等阶上限 = 6;
  static constexpr std::string_view 贤者之石碎片物品名 = "贤者之石碎片";
  // 记录品尝BOSS食材 refuses names missing from this table, so a new boss ingredient must be added here,
  // and the array size with it.
  static constexpr std::array<std::string_view, 12> BOSS专属食材名表{
      "史莱姆晶冻", "绽瞳树心", "巫妖秘制调料", "共生蘑菇", "魅影鳞片", "螯龙钳",
      "凛冬鹿茸", "地狱狗肉", "腐沼菌", "烬渊魔角", "魔导能源液", "墟光幻羽"};

  // ======== 状态 ========

  // ---- 进度 ----
  int 额外商品数 = 0;  // 不存档
  列表<int> 满探索层号;
  列表<int> 副本环境表;  // 归 副本环境管理器

  // 静默放入仓库 and 转移副本随身容器回城 switch this on for the length of their work.
  bool 静默存仓提示 = false;  // 不存档；两个开关任一打开，入库时不出提示
  bool 静默收纳提示 = false;  // 不存档
  // Written by 记录临时存档 and dropped by 清除临时存档, together with the saved dungeon and floor numbers.
  std::shared_ptr<副本快照存档> 副本快照;  // 未完的探索

  // ---- 探索中 ----
  列表<const BUFF配置*> buff列表;  // 整个副本有效；战斗单位造出时读它
  // Kept apart from buff列表: a buff may be listed with no entry here, and then 副本回合推进 starts from
  // its configured rounds. Removing a buff must clear both.
  std::map<int, int> _全局BUFF剩余回合;  // 按 buffID
  // Thousandths of a fatigue point still owed, kept below 1000 by 累计前进疲劳值 so that discounts are
  // not lost to rounding.
  int 前进疲劳累计千分余数 = 0;    // 不存档

  // ---- 队员 ----
  句柄<人物数据> 主控角色;
  人物表 角色列表;      // 含主角
  // A wipe strips the members listed here, falling back to 主控角色 and 角色列表 when it is empty.
  人物表 当前出战角色;  // 不存档；为空时各规则看全部队员

  // ---- 行李 ----
  句柄<背包类> 背包物品;
  列表<std::shared_ptr<仓库容器>> 仓库列表;
  物品表 临时仓库;  // 仓库满时的去处，只能取出
  // Sizes in cells: 7 by 30 gives 210 per page, and 临时仓库 uses the same size.
  int 仓库页宽度 = 7, 仓库页高度 = 30;  // 不存档

  // ---- 魔导器 ----
  std::array<int, 6> 魔导器等阶{};  // 按 魔导器类型；0 读作 1
  列表<std::shared_ptr<魔导器晶片槽>> 魔导器晶片列表;

  // ---- 记录 ----
  列表<NPC好感记录> NPC好感列表;
  列表<std::string> 已请客NPC列表;  // 上次回城以来
  列表<std::shared_ptr<成就记录>> 成就列表;
  列表<std::string> 已获得称号列表;
  列表<const 配方配置*> 已解锁配方;
  列表<配方锻造计数> 锻造次数;
  列表<std::string> 已钓到鱼名;
  列表<std::string> 已品尝BOSS食材列表;
  列表<鱼尺寸记录> 鱼最大尺寸;
  列表<int> 已领取图鉴奖励档位;
  列表<std::string> 已领取图鉴副本奖励;
  列表<std::string> 已解锁皮肤;  // 皮肤项::键
  // Guards 回填传说物品计数 so the full scan runs once; 重置传说收藏回填 must be called before another load can
  // scan again.
  bool 传说收藏已回填 = false;   // 不存档

  // ---- 商会与公会 ----
  列表<const 物品配置*> 随机商品;
  列表<const 物品配置*> 自动采购列表;
  列表<std::shared_ptr<公会任务记录>> 公会可接任务;
  列表<std::shared_ptr<公会任务记录>> 公会已接任务;
  列表<std::string> 公会商品名称列表;

  字段表()

  // ======== 进度与货币（玩家数据.cpp）========
  int 境界() const;  // 1..6，随通关的副本
  bool 已通关最终副本() const { return 已通关副本编号 >= 最终副本编号; }
  // Keeps the highest number seen, so clearing an earlier dungeon again does not lower progress.
  void 记录通关副本编号(int 编号);
  bool 是否满探索过(int 层号) const;
  bool 记录满探索(int 层号);

  void 获得金币(int 数量, bool 计入统计);  // 负数即花费
  void 增加贤者之石碎片(int 数量);
  int 结算贤者之石碎片();  // 把所有碎片物品换成货币

  int 刷新每日资源免广();  // 答今天还剩几次
  // Not const, because asking may roll the quota over to a new day. Without the card the refresh
  // is skipped.
  bool 资源免广可用() { return 免广卡 && 刷新每日资源免广() > 0; }
  void 消耗每日资源免广();

  int 出战人数() const;
  void 重算装备持有者(const 物品实例* 物品);

  // ======== 记录（玩家数据_记录.cpp）========
  // 名字至多记一次。记录、领取类的操作答这一次是不是新的。
  int 获取NPC好感(std::string_view NPC名称) const;
  int 增加NPC好感(const std::string& NPC名称, int 数量);
  bool 本轮已请客(const std::string& NPC名称) const;
  void 记录请客(const std::string& NPC名称);
  void 重置本轮请客记录();

  int 获得锻造次数(std::string_view 配方名称) const;
  void 增加锻造次数(const std::string& 配方名称);
  std::shared_ptr<成就记录> 确保成就记录(const 成就配置* 配置);

  bool 记录钓到鱼(const std::string& 鱼名);
  bool 是否钓到过(const std::string& 鱼名) const;
  bool 记录鱼尺寸(const std::string& 鱼名, int 厘米);
  int 取鱼最大尺寸(std::string_view 鱼名) const;
  bool 领取鱼图鉴奖励档位(int 档位);
  bool 领取鱼图鉴副本奖励(const std::string& 产地);
  bool 记录品尝BOSS食材(const std::string& 食材名);

  bool 已拥有称号(const std::string& 称号名) const;
  void 获得称号(const std::string& 称号名);
  std::vector<const 称号行*> 已拥有称号行() const;
  人物数据* 称号装备者(std::string_view 称号名) const;

  void 计入传说物品(物品实例* item);
  void 回填传说物品计数();  // 每次读档后一次
  void 重置传说收藏回填() { 传说收藏已回填 = false; }
  void 记录安全带出物品();
  bool 是玩家持有列表(const 物品表& 列表) const;
  std::vector<物品表> 全部物品表() const;  // 行李与各队员的随身空间；不含穿着的

  // ======== 魔导器等阶（玩家数据.cpp）========
  void 确保魔导器数据();
  int 获取魔导器等阶(int 索引);  // 1..6
  void 设置魔导器等阶(int 索引, int 等阶);

  // ======== 背包（玩家数据_背包.cpp）========
  背包类* 确保背包物品存在();
  背包类* 同步背包容量();  // 从背包魔导器重算格数；放不下的进仓库
  bool 后台放入背包(const 物品& item);
  // 依次放进各自的袋子行不行；什么也不动。行不通时给出第一件放不下的。
  bool 背包能否依次放下(const std::vector<物品>& 物品列表, const 物品实例* 排除物品, 物品& 放不下物品);
  int 统计背包物品件数() const;

  // Raw sums that may be negative in the cell counts; 同步背包容量 floors them at 0 before storing them
  // on the bag.
  struct 背包容量汇总 {
    int 通用格子 = 0, 食品格子 = 0, 消耗品格子 = 0, 装备格子 = 0;
    int 移动疲劳减免百分比 = 0;
  };
  static 背包容量汇总 计算背包魔导器容量();

  // ======== 仓库（玩家数据_仓库.cpp）========
  // 先是专收这一类的页，再是通用页、其余各页，最后临时仓库；放进去的会解锁能锻造它的配方。
  bool 后台放入仓库(const 物品& item, bool 能暂放 = true);
  bool 后台放入仓库(const 物品配置* 物品配置);
  // 不出提示，也不用临时仓库。
  bool 静默放入仓库(const 物品& item, const std::shared_ptr<仓库容器>& 优先仓库, int* 新解锁配方数 = nullptr,
              std::shared_ptr<仓库容器>* 入仓仓库 = nullptr);
  // The parameter is a copy of the list handle, so pieces moved out disappear from the caller's
  // list as well.
  int 转移一列随身物品(物品表 列表);  // 进仓库，其次进背包，再次进临时仓库；都不行的留在表里
  void 玩家新建仓库();
  int 统计仓库与临时件数() const;
  std::string 未存说明() const;  // 临时仓库不进存档；空着时为空

  // 按定义数，不按名字
  std::vector<物品表> 行李表() const;                // 四袋、临时仓库、各仓库
  size_t 行李印() const;                             // 各种钱与各件东西；有一样变了，它就变
  int 查询物品总数(const 物品配置* 目标配置) const;  // 只数仓库各页
  int 查询可用次数(const 物品配置* 目标配置) const;  // 背包、临时仓库与仓库
  int 统计物品拥有数(const 物品配置* 配置) const;    // 同上，数件数
  bool 扣除物品(const 物品配置* 配置, int 数量);     // 背包、临时仓库、仓库；拿走了一件以上即为 真
  // The test must not change the lists, since it runs while they are being walked.
  int 扣除匹配物品(const std::function<bool(const 物品实例&)>& 合用, int 数量);  // 同上，答拿走几件
  bool 仓库移除物品(const 物品配置* 目标物品, int 移除数量);  // 全部拿够才为 真

  // ======== 锻造（玩家数据_锻造.cpp）========
  bool 配方材料是否足够(const 配方配置* 配方) const;
  物品 执行锻造获取成品(const 配方配置* 配方);  // 材料不足时为空
  // 从仓库取材料，做成红色的一件放回仓库；没有指定前缀就随机。材料不足、放不下时为空，什么也不少。
  物品 锻造(const 配方配置* 配方, const 词条配置* 指定前缀);
  int 尝试解锁装备配方(const 物品实例* 装备, bool 弹提示 = true);
  int 扫描并解锁已有装备配方();

  // ======== 整理仓库与晶片（玩家数据_整理.cpp）========
  struct 归类结果 {
    bool 成功 = false;
    // Also counts up during planning, so read it together with 成功: after a failure nothing has
    // moved even if this is above 0.
    int 移动件数 = 0;  // 换了仓库的
    int 总件数 = 0;
    std::string 失败物品名;  // 第一件放不下的
  };
  归类结果 归类整理仓库(const std::vector<std::shared_ptr<仓库容器>>& 选中仓库);  // 全部归位，或者一件不动

  晶片卸下快照 创建晶片卸下快照(魔导器类型 类型, int 槽位);
  // For an operation that touches two slots at once; the second slot and its chip join the same
  // snapshot.
  晶片卸下快照 创建晶片卸下快照(魔导器类型 类型, int 槽位, 魔导器类型 附加类型, int 附加槽位);
  // Compares the present state with the snapshot, so take the snapshot before removing the chip
  // and call this afterwards.
  std::string 校验晶片卸下结果(const 晶片卸下快照& 快照, bool 晶片已回到背包) const;  // 答不行的理由；空 = 可以
  void 还原晶片卸下快照(const 晶片卸下快照& 快照);
  int 一次性清理插槽晶片();

  // ======== 副本全局 BUFF（玩家数据_探索.cpp）========
  int 获取全局BUFF剩余回合(int buffID) const;
  bool 添加副本全局BUFF(const BUFF配置* 配置, int 覆盖回合 = 0);  // 不会缩短已有的
  bool 有副本全局BUFF(std::string_view 关键字) const;              // 名称含有
  bool 有副本全局BUFF(int buffID) const;
  bool 移除副本全局BUFF(int buffID);
  int 减少全局BUFF剩余回合(int buffID, int 数量);
  int 清除有回合副本全局BUFF();
  void 还原全局BUFF剩余回合(int buffID, int 剩余回合);
  void 重置副本全局BUFF(bool 保留跨副本);
  // These three checks match part of the buff name, so renaming a buff can switch its effect off.
  bool 精力旺盛生效中() const { return 有副本全局BUFF("精力旺盛"); }
  bool 异常免疫生效中() const { return 有副本全局BUFF("异常免疫"); }
  bool 无限魔力生效中() const { return 有副本全局BUFF("无限魔力"); }
  int 物品额外掉落数量() const;

  // ======== 探索的时间与去留（玩家数据_探索.cpp）========
  void 副本回合推进(int 步数);
  static void 推进技能冷却(const 人物表& 角色们, int 步数);
  void 清空副本技能冷却();
  void 清空杀戮祭剑个人累计();
  void 离开副本清空全局BUFF();  // 离开副本时的全部清理
  int 转移副本随身容器回城();
  void 重置商会刷新次数();
  void 记录临时存档(int 副本编号, int 层号, std::shared_ptr<副本快照存档> 快照);
  void 清除临时存档();

  bool 团灭结算();  // 真 = 女神庇佑救了全队
  void 迷宫团灭惩罚();
  void 全员恢复满状态();
  void 返回城镇恢复满状态();

  // ======== 疲劳（玩家数据_疲劳.cpp）========
  int 疲劳档位() const;  // 0..4
  std::string 疲劳档位名() const;
  int 增加疲劳值(int 点数);
  int 减少疲劳值(int 点数);
  void 透支虚脱扣血(int 点数);
  void 累计前进疲劳值();  // 前进一步
  int 主控背包疲劳减免() const;
  static std::vector<const BUFF配置*> 获取疲劳减益配置(int 档);
  void 应用疲劳减益到战斗单位(战斗属性* 单位) const;

  // ======== 队伍的被动、天赋与称号（玩家数据_队伍.cpp）========
  bool 踏歌行触发();
  int 杀戮祭剑累计击杀(const std::vector<std::pair<人物数据*, int>>& 各人击杀);
  bool 队伍持有天赋(天赋类型 类型) const;
  static bool 屠宰大师尝试升品(物品实例* 食材);
  bool 已学被动(std::string_view 技能名称) const;  // 主角，下同
  float 被动成长值(std::string_view 技能名称, float 基准值) const;
  int 被动成长值整数(std::string_view 技能名称, float 基准值) const;
  int 队伍称号机制值(称号机制类型 类型) const;
  bool 称号掉落加成命中() const;
  void 触发称号踏层回复();

protected:
  void 创建时() override;

private:
  static void 找回存活实例();
  int 收纳背包容量溢出();
  // Shared by permanent pages and 临时仓库; it finds room but does not check whether the page accepts
  // the item's type.
  bool 放进一页(物品表 页, const 物品& item, const std::string& 提示语);

  // A handle rather than a raw pointer, so that Instance() can notice the object's death.
  static 句柄<玩家数据> _instance;
};
