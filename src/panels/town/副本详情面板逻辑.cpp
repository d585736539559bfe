/*
 * Shows what awaits in a chosen dungeon and leads the player into it. 初始化 stores the dungeon and
 * fills the texts, including progress and the present environment. Entering passes a meal
 * reminder, then the team panel unless a saved run can be resumed or there is no leading
 * character, and ends in 真正进入, which hands the dungeon over and changes scene.
 */
#include "副本详情面板逻辑.hpp"
#include "../../data/副本数据类.hpp"
#include "../../data/副本机制工具.hpp"
#include "../../dungeon/副本环境管理器.hpp"
#include "../../dungeon/副本生成器.hpp"
#include "../../frontend/副本快照工具.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/场景过渡.hpp"
#include "../../ui/歇手.hpp"
#include "../character/战力计算.hpp"
#include "../character/编队面板逻辑.hpp"

登记组件(副本详情面板逻辑)

static int 总层数(const 副本数据类& sj) { return std::max(sj.结束层() - sj.起始层() + 1, 1); }

// 临时存档停在这个副本的第几层；没有时为 0。
static int 临时存档在(const 副本数据类& sj) {
  auto* 玩家 = 玩家数据::Instance();
  // A save belonging to another dungeon counts as none.
  return 玩家 && 玩家->临时存档副本编号 == sj.副本编号 ? 玩家->临时存档层数 : 0;
}

static std::string 攻略进度(const 副本数据类& sj) {
  auto* 玩家 = 玩家数据::Instance();
  int 最深 = 玩家 ? std::max(玩家->最高层数, 临时存档在(sj)) : 0;
  // Floors are counted from the dungeon's first: for floors 11 to 20 with 14 as the deepest, this
  // gives 4/10. A deepest floor of 8 gives -2, clamped to 0.
  return 文本::格式("{0}/{1}", 数值::夹(最深 - sj.起始层() + 1, 0, 总层数(sj)), 总层数(sj));
}

static std::string 副本情况文本(const 副本数据类& sj) {
  int 层号 = 临时存档在(sj);
  if (层号 <= 0) return sj.副本介绍;
  // The same count, but at least 1, since a save exists here: floor 14 of 11 to 20 reads as 4.
  return 文本::格式("{0}\n<color=#FFD966>临时存档：第{1}层</color>", sj.副本介绍, 数值::夹(层号 - sj.起始层() + 1, 1, 总层数(sj)));
}

static std::string 区域阶级(int 级别) {
  static constexpr const char* 各级[]{"<color=#8CE99A>树根区(一阶)</color>", "<color=#8CE99A>树根区(二阶)</color>",
                                      "<color=#FFD980>树干区(三阶)</color>", "<color=#FFD980>树干区(四阶)</color>",
                                      "<color=#FF9E7A>树冠区(五阶)</color>", "<color=#FF9E7A>树冠区(六阶)</color>"};
  // Levels start at 1 and the table at 0, so level 3 takes the third entry.
  return 数值::取表(各级, 级别 - 1);
}

static std::string 一栏(const char* 颜色, const char* 名, const std::string& 值) {
  return 文本::格式("<size=34><color={0}>{1}</color></size>\n<color=#FFFFFF>{2}</color>", 颜色, 名, 值);
}

void 副本详情面板逻辑::初始化(副本数据类* sj) {
  副本数据 = sj;
  if (!sj) return;
  // Choosing a dungeon brings the meal reminder back.
  已提醒没吃饭 = false;
  若有::设精灵(背景图, sj->背景图);
  若有::设文本(副本名称, sj->副本名称);
  若有::设文本(阶级文本, 区域阶级(sj->级别));
  若有::设文本(推荐战力文本, 一栏("#FFD980", "推荐战力", 文本::数(战力计算::副本推荐战力(sj))));
  若有::设文本(敌人等级文本, 一栏("#FFB86B", "敌人等级", 文本::格式("Lv.{0}~{1}", sj->最低敌人等级, sj->最高敌人等级)));
  若有::设文本(攻略层级文本, 一栏("#7FD4FF", "攻略层级", 攻略进度(*sj)));
  若有::设文本(副本描述, 副本情况文本(*sj));
  auto 机制 = 副本机制工具::按名称(sj->副本名称);
  若有::设文本(副本特性文本,
               文本::格式("<color={0}>{1}</color>", 机制 == 副本机制::无 ? "#9AA3B8" : "#A9D6FF", 副本机制工具::说明(机制)));
  刷新环境();
}

void 副本详情面板逻辑::刷新环境() {
  // Needs 副本数据, so 初始化 calls this after its null check.
  auto 环境 = 副本环境管理器::取环境(副本数据->副本编号);
  若有::设文本(环境文本, 环境 == 副本环境类型::无
                             ? "<color=#9AA3B8>当前环境：无</color>"
                             : 文本::格式("<color=#7FD4FF>当前环境</color>  <color=#B8E6A0>{0}</color>\n<color=#A9D6FF>{1}</color>",
                                          副本环境工具::名称(环境), 副本环境工具::说明(环境)));
  auto* 图 = 副本环境工具::图标(环境);
  若有::显示(环境图标, 图);
  若有::设精灵(环境图标, 图);
}

void 副本详情面板逻辑::收起() { 本节点()->隐藏(); }

void 副本详情面板逻辑::进入() {
  if (!副本数据) return 日志::错误("副本详情面板逻辑: 未选择副本数据，无法进入");
  auto* 玩家 = 玩家数据::Instance();
  if (玩家 && !玩家->精力旺盛生效中() && !已提醒没吃饭) {
    // The reminder stops one press; the next press goes on even without a meal.
    已提醒没吃饭 = true;
    歇手();  // 按重了，话还没来得及看
    return UI管理器::提示("冒险者先去酒馆吃饱喝足再出发吧！");
  }
  // A restorable snapshot for this dungeon skips the team panel.
  bool 不必编队 = !玩家 || !玩家->主控角色 || 副本快照工具::可恢复(玩家->副本快照.get(), 副本数据->副本编号);
  // Confirmation may come after this panel is gone, so the callback holds a handle and tests it.
  auto 出发 = [这里 = 句柄(this)] {
    if (这里) 这里->真正进入();
  };
  // If the team panel opens, entry waits for its callback; a null answer means entering right
  // away.
  if (不必编队 || !编队面板逻辑::打开编队面板(出发, 副本数据)) 真正进入();
}

void 副本详情面板逻辑::真正进入() {
  if (!副本数据) return 日志::错误("副本详情面板逻辑: 未选择副本数据，无法进入");
  已提醒没吃饭 = false;
  // The dungeon must be set before the scene change, which takes no argument for it.
  副本生成器::设当前副本配置(副本数据);
  场景过渡::切换到("副本");
}
