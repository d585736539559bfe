/*
 * Keeps the single live player record and the shared rules for progress, currency, daily quota and
 * 魔导器 tiers. Instance() returns a handle that 创建时 sets, and it searches the scene when the handled
 * object has died. The currency and fingerprint code walks the lists built by 行李表 and 全部物品表, which
 * refer to the real lists, so a removal there takes the piece from its owner.
 */
#include "玩家数据.hpp"
#include "../data/人物数据.hpp"
#include "../data/消耗品配置.hpp"
#include "../data/物品实例.hpp"
#include "../dungeon/副本生成器.hpp"
#include "../platform/数值.hpp"
#include "../platform/节点.hpp"
#include "../platform/场景查找.hpp"
#include "../progression/成就管理器.hpp"
#include "仓库容器.hpp"
#include "背包类.hpp"

登记组件(玩家数据)

// ---- 唯一的实例 ----

句柄<玩家数据> 玩家数据::_instance;

玩家数据* 玩家数据::Instance() {
  // A handle that was never set means the game has not been entered, so no search is made and null
  // is returned.
  if (_instance.曾设置() && !_instance) 找回存活实例();
  return _instance;
}

void 玩家数据::找回存活实例() {
  _instance = {};
  // With several survivors, one in the resident area replaces one outside it; otherwise the first
  // found stays.
  for (auto* 存活 : 场景::找全部<玩家数据>())
    if (!_instance || (存活->本节点()->在常驻区() && !_instance->本节点()->在常驻区())) _instance = 存活;
}

void 玩家数据::创建时() {
  // A later duplicate destroys its own node, so the first record keeps its data across scenes.
  if (_instance && _instance != this) {
    本节点()->销毁();
  } else {
    _instance = this;
    场景::设常驻(*本节点());
  }
  引擎::设目标帧率(120);
}

// ---- 进度 ----

int 玩家数据::境界() const { return (数值::夹(已通关副本编号, 0, 最终副本编号 - 1) + 2) / 2; }

void 玩家数据::记录通关副本编号(int 编号) { 已通关副本编号 = std::max(已通关副本编号, 编号); }

bool 玩家数据::是否满探索过(int 层号) const { return 层号 > 0 && 满探索层号.含有(层号); }

bool 玩家数据::记录满探索(int 层号) {
  if (层号 <= 0 || 满探索层号.含有(层号)) return false;
  满探索层号.添加(层号);
  return true;
}

int 玩家数据::出战人数() const { return std::max(1, 副本生成器::出战队友.数量()); }

// Matches by instance address, not by definition, so another member wearing an identical item is
// not recalculated.
void 玩家数据::重算装备持有者(const 物品实例* 物品) {
  for (auto& 队员 : 角色列表) {
    if (!队员) continue;
    auto& 穿着 = 队员->装备.全部();
    if (std::any_of(穿着.begin(), 穿着.end(), [&](auto& 件) { return 件.get() == 物品; })) 队员->重新计算战斗属性();
  }
}

// ---- 货币 ----

void 玩家数据::获得金币(int 数量, bool 计入统计) {
  金币 = 数值::相加(金币, 数量);
  if (数量 > 0 && 计入统计 && 主控角色) 主控角色->增加统计("累计获得金币", 数量);
}

void 玩家数据::增加贤者之石碎片(int 数量) {
  if (数量 <= 0) return;
  贤者之石碎片 = 数值::相加(贤者之石碎片, 数量);
  成就管理器::上报("货币_获得贤者之石", 数量);
}

// Value per use times remaining uses, each at least 1: 数值 5 with 3 uses gives 15, and with 0 uses
// gives 5.
static int 碎片价值(const 物品实例& 物品) {
  auto* 消耗品 = dynamic_cast<const 消耗品配置*>(物品.数据);
  int 每次 = 消耗品 && 消耗品->数值 >= 1 ? 数值::取整(消耗品->数值) : 1;
  return 数值::相乘(每次, std::max(物品.剩余使用次数, 1));
}

int 玩家数据::结算贤者之石碎片() {
  int 合计 = 0;
  for (auto& 表 : 全部物品表())
    for (auto& 物品 : 表) {
      if (!物品 || !物品->数据 || 物品->数据->物品名 != 贤者之石碎片物品名) continue;
      合计 = 数值::相加(合计, 碎片价值(*物品));
      物品->所属容器 = {};
      表.移除(物品);
    }
  增加贤者之石碎片(合计);
  return 合计;
}

std::vector<玩家数据::物品表> 玩家数据::行李表() const {
  std::vector<物品表> 各表;
  if (背包物品)
    for (auto& 袋 : 背包物品->四袋()) 各表.push_back(袋);
  各表.push_back(临时仓库);
  for (auto& 仓库 : 仓库列表) 各表.push_back(仓库->物品列表);
  return 各表;
}

// Mixes in order, so moving a piece changes the result too. It hashes memory addresses, so compare
// it within one run and do not store it.
size_t 玩家数据::行李印() const {
  size_t 印 = 0;
  auto 记 = [&](size_t 值) { 印 = (印 ^ 值) * 0x9E3779B97F4A7C15u; };
  for (int 钱 : {金币, 贤者之石碎片, 余烬, 神辉, 公会积分}) 记(size_t(钱));
  for (auto& 表 : 行李表()) {
    记(表.size());
    for (auto& 件 : 表.全部()) 记(reinterpret_cast<size_t>(件.get()) + (件 && 件->已锁定));  // 锁着的多半不算数
  }
  return 印;
}

std::vector<玩家数据::物品表> 玩家数据::全部物品表() const {
  auto 各表 = 行李表();
  for (auto& 队员 : 角色列表)
    if (队员) 各表.insert(各表.end(), {队员->次元空间物品, 队员->分解术物品});
  return 各表;
}

// ---- 免广卡每天的额度：不论有没有卡，过了一天就补满 ----

int 玩家数据::刷新每日资源免广() {
  // The stored date is compared as text, so any difference refills the quota to 15. The clamp
  // below also corrects a loaded value outside 0..15.
  auto 今天 = 时钟::现在文本("yyyyMMdd");
  if (每日资源免广日期 != 今天) {
    每日资源免广日期 = 今天;
    每日资源免广剩余 = 每日资源免广上限;
  }
  return 每日资源免广剩余 = 数值::夹(每日资源免广剩余, 0, 每日资源免广上限);
}

void 玩家数据::消耗每日资源免广() {
  if (资源免广可用()) 每日资源免广剩余 -= 1;
}

// ---- 魔导器等阶 ----

void 玩家数据::确保魔导器数据() {
  for (int& 等阶 : 魔导器等阶) 等阶 = std::max(等阶, 1);
}

int 玩家数据::获取魔导器等阶(int 索引) {
  确保魔导器数据();
  if (索引 < 0 || 索引 >= int(魔导器等阶.size())) return 1;
  // A stored tier above the cap is read as 6 but is not rewritten here.
  return std::min(魔导器等阶[size_t(索引)], 魔导器等阶上限);
}

void 玩家数据::设置魔导器等阶(int 索引, int 等阶) {
  确保魔导器数据();
  if (索引 >= 0 && 索引 < int(魔导器等阶.size())) 魔导器等阶[size_t(索引)] = 数值::夹(等阶, 1, 魔导器等阶上限);
}
