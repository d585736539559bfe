/*
 * Defines the record of one save slot, the smaller records inside it, and the operations between
 * records and live objects. The 字段表 lists name what is read and written, so a new member must be
 * added there to reach the file. Saving goes from 从玩家创建 through 写成文本 to encryption; loading goes
 * from 读自文本 to 应用至玩家. The restoring operations take records by mutable reference because they may
 * update old names in them.
 */
#pragma once
#include "../player/玩家记录.hpp"
#include "人物存档.hpp"
#include <memory>
#include <string_view>

class 人物数据;
class 物品实例;
class 玩家数据;
class 职业配置;
class 背包类;
class 词条配置;
class 配方配置;
class 酒馆NPC配置;
struct 仓库容器;
struct 公会任务记录;
struct 副本快照存档;
struct 魔导器晶片槽;

struct 仓库存档 {
  int 仓库Id = 0;
  std::string 仓库显示名;
  std::vector<int> 允许类型;  // 物品类型 的值；空或含 0 = 什么都收
  std::vector<物品存档> 物品列表;
  字段表(仓库Id, 仓库显示名, 允许类型, 物品列表)
};

struct 背包存档 {
  std::vector<物品存档> 通用袋, 消耗品袋, 食材袋, 装备袋;
  int 通用格子数 = 0, 装备格子数 = 0, 消耗品格子数 = 0, 食材格子数 = 0;
  字段表(通用袋, 消耗品袋, 食材袋, 装备袋, 通用格子数, 装备格子数, 消耗品格子数, 食材格子数)
};

struct 魔导器晶片存档 {
  int 魔导器 = 0;  // 魔导器类型
  int 槽位 = 0;
  // May be absent, so a slot can be recorded by its position without a chip.
  std::optional<物品存档> 晶片;
  字段表(魔导器, 槽位, 晶片)
};

// 玩家状态里的这几样记录本身就是存档里的样子。
using 成就存档 = 成就记录;
using NPC好感存档 = NPC好感记录;
using 鱼尺寸存档 = 鱼尺寸记录;

// 一个存档槽里的全部内容：字段的名字与先后就是文件里的键。静态操作在它与正在进行的游戏之间来回搬运。
struct 存档数据 : 玩家进度 {
  static constexpr int 当前版本 = 1;

  // A file that lacks this key reads as the current version, since an unread field keeps its
  // default.
  int 版本 = 当前版本;
  // 存档管理器 sets it just before writing and ignores it when it compares two saves.
  std::string 保存时间;  // "yyyy-MM-dd HH:mm:ss"

  // ---- 给存档列表看的摘要 ----
  int 摘要金币 = 0;
  int 摘要最高层数 = 0;
  int 摘要角色数量 = 0;
  std::string 摘要主控角色名;

  // ---- 队伍与行李 ----
  std::vector<int> buffID列表, buff剩余回合列表;  // 一一对应
  std::vector<人物存档> 角色列表;
  // Position in 角色列表, with -1 for none, so check the range before using it.
  int 主控角色索引 = -1;
  背包存档 背包;
  std::vector<int> 魔导器等阶;  // 按 魔导器类型
  std::vector<魔导器晶片存档> 魔导器晶片列表;
  std::vector<仓库存档> 仓库列表;
  std::vector<物品存档> 临时仓库;  // 不存档，总是空的

  // Null when no run is under way. 存档管理器 takes it out of the copy it keeps as a backup and moves
  // the player's own items from it to the lead character.
  std::shared_ptr<副本快照存档> 副本快照;  // 未完的探索

  // ---- 记录 ----
  std::vector<int> 满探索层号, 副本环境表;
  std::vector<std::string> 已解锁配方名称;
  std::vector<配方锻造计数> 锻造次数;
  std::vector<NPC好感存档> NPC好感列表;
  std::vector<std::string> 已请客NPC列表;
  std::vector<成就存档> 成就列表;
  std::vector<std::string> 已钓到鱼名, 已品尝BOSS食材;
  std::vector<鱼尺寸存档> 鱼最大尺寸;
  std::vector<int> 已领取图鉴奖励档位;
  std::vector<std::string> 已领取图鉴副本奖励, 已解锁皮肤, 已获得称号;

  // ---- 商会与公会 ----
  std::vector<std::string> 随机商品名称列表, 自动采购名称列表;
  std::vector<std::shared_ptr<公会任务记录>> 公会可接任务, 公会已接任务;
  std::vector<std::string> 公会商品名称列表;

  字段表继承(玩家进度, 版本, 保存时间, 摘要金币, 摘要最高层数, 摘要角色数量, 摘要主控角色名, buffID列表, buff剩余回合列表, 角色列表, 主控角色索引,
         背包, 魔导器等阶, 魔导器晶片列表, 仓库列表, 临时仓库, 副本快照, 满探索层号, 副本环境表, 已解锁配方名称, 锻造次数, NPC好感列表,
         已请客NPC列表, 成就列表, 已钓到鱼名, 已品尝BOSS食材, 鱼最大尺寸, 已领取图鉴奖励档位, 已领取图鉴副本奖励, 已解锁皮肤, 已获得称号,
         随机商品名称列表, 自动采购名称列表, 公会可接任务, 公会已接任务, 公会商品名称列表)
  struct 同名 {  // 玩家数据 里的同名列表，存与取都照抄
    // A list copied in both directions is named once here, so saving and loading cannot come to
    // differ about it.
    字段表(满探索层号, 副本环境表, 锻造次数, NPC好感列表, 已请客NPC列表, 已钓到鱼名, 鱼最大尺寸, 已领取图鉴奖励档位, 已领取图鉴副本奖励,
           已解锁皮肤, 公会商品名称列表)
  };

  // ======== 文件里的文字（存档数据_文本.cpp）========
  std::string 写成文本() const;
  // Gives a record or throws, never null. Callers that want null for a broken file must catch the
  // exception, as 存档管理器 does.
  static std::shared_ptr<存档数据> 读自文本(const std::string& 文);  // 读不懂时抛 数据错误；个别坏字段用默认值

  // ======== 整个玩家状态（存档数据.cpp）========
  static std::shared_ptr<存档数据> 从玩家创建(const 玩家数据& 玩家);
  void 应用至玩家(玩家数据& 玩家);           // 途中修补旧档，把数收在范围之内
  static void 重置玩家数据(玩家数据& 玩家);  // 新游戏的样子
  static 节点* 重置生成区(玩家数据& 玩家);   // 清掉上一局的人物与背包，答放新的那些的地方

  // ======== 各种实物（存档数据_转换.cpp）========
  // 找不到定义的一概不作声地丢掉。取回时，记录里的旧物品名随手改成现在的。
  static std::optional<物品存档> 物品转存档(const 物品实例* 物品);
  // Null when the item's definition is not found, so test the result before use.
  static std::shared_ptr<物品实例> 物品从存档还原(物品存档& 记录);
  static std::vector<物品存档> 各件转存档(const 列表<std::shared_ptr<物品实例>>& 各件);
  static 列表<std::shared_ptr<物品实例>> 各件从存档还原(std::vector<物品存档>& 各记录);

  static 人物存档 人物转存档(const 人物数据& 人物);
  static 人物数据* 人物从存档还原(人物存档& 记录, 节点* 父物体);
  static 背包存档 背包转存档(const 背包类& 背包);
  static 背包类* 背包还原(背包存档& 记录, 节点* 父物体);
  static 仓库存档 仓库转存档(const 仓库容器& 仓库);
  static std::shared_ptr<仓库容器> 仓库存档还原(仓库存档& 记录);
  static std::optional<魔导器晶片存档> 晶片槽转存档(const 魔导器晶片槽& 槽);
  static std::shared_ptr<魔导器晶片槽> 晶片槽从存档还原(魔导器晶片存档& 记录);

  // ======== 按名字找定义（存档数据_改名.cpp）========
  static std::string 旧物品名迁移(const std::string& 名);  // 没有改过名的原样答回
  static std::string 旧配方名迁移(const std::string& 名);
  static const 词条配置* 查找词条(std::string_view 名);
  static const 词条配置* 查找词条兼容旧名(std::string_view 名);
  static const 职业配置* 查找职业(std::string_view 名);
  static const 酒馆NPC配置* 查找NPC配置(std::string_view 名);
  static std::vector<const 配方配置*> 解析配方(const std::vector<std::string>& 各名);
};
