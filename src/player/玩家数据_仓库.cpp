/*
 * Puts items into warehouse pages, counts them and takes them out again. Every insertion ends in
 * 放进一页, which finds free cells, places the piece and counts legendary items; its callers choose
 * the page order and then try to unlock recipes. Counting and deduction walk 行李表 in the order
 * bags, 临时仓库, warehouses, except for the two warehouse-only methods. Definitions are compared by
 * pointer, not by name.
 */
#include "玩家数据.hpp"
#include "../data/物品实例.hpp"
#include "../data/物品配置.hpp"
#include "../platform/多播.hpp"
#include "../platform/数值.hpp"
#include "../ui/UI管理器.hpp"
#include "仓库容器.hpp"
#include "占用网格.hpp"
#include "静态工具.hpp"

void 玩家数据::玩家新建仓库() { 仓库列表.添加(仓库容器::创建新仓库(仓库列表.数量() + 1)); }

// ---- 放进仓库 ----

// 先是专收这一类的页，再是通用页，最后其余各页；同类之间依原来的次序。
static std::vector<std::shared_ptr<仓库容器>> 依偏好(const 列表<std::shared_ptr<仓库容器>>& 仓库列表, 物品类型 类型) {
  auto 名次 = [&](auto& 仓库) { return 仓库->是专用类型匹配(int(类型)) ? 0 : 仓库->是通用仓库() ? 1 : 2; };
  auto 各页 = 仓库列表.全部();
  // The sort must be stable, so pages of equal rank keep the player's own order.
  std::stable_sort(各页.begin(), 各页.end(), [&](auto& 甲, auto& 乙) { return 名次(甲) < 名次(乙); });
  return 各页;
}

bool 玩家数据::放进一页(物品表 页, const 物品& item, const std::string& 提示语) {
  // The grid is rebuilt from the page's current contents on every call, so nothing has to be kept
  // in step between insertions.
  auto 空位 = 占用网格(仓库页宽度, 仓库页宽度 * 仓库页高度, 页).占一处(*item->数据);
  if (!空位) return false;
  // Position is written before the piece joins the list, so a listed piece already has its cells.
  空位->安放(*item);
  页.添加(item);
  计入传说物品(item.get());
  if (!静默存仓提示 && !静默收纳提示)
    UI管理器::提示(静态工具::获取带品质颜色名称(item->数据->物品名, item->品阶) + 提示语);
  return true;
}

bool 玩家数据::后台放入仓库(const 物品& item, bool 能暂放) {
  if (!item || !item->数据) return false;
  auto 各页 = 依偏好(仓库列表, item->数据->物品类型);
  auto 放得进 = [&](auto& 仓库) { return 放进一页(仓库->物品列表, item, "已放入" + 仓库->仓库显示名); };
  // 临时仓库 is tried only after every page has refused, because its contents are not saved.
  bool 放下 = std::any_of(各页.begin(), 各页.end(), 放得进) || (能暂放 && 放进一页(临时仓库, item, "已放入临时仓库（请及时转存）"));
  if (放下) 尝试解锁装备配方(item.get());
  return 放下;
}

bool 玩家数据::后台放入仓库(const 物品配置* 物品配置) {
  return 物品配置 && 后台放入仓库(std::make_shared<物品实例>(物品配置));
}

bool 玩家数据::静默放入仓库(const 物品& item, const std::shared_ptr<仓库容器>& 优先仓库, int* 新解锁配方数,
                    std::shared_ptr<仓库容器>* 入仓仓库) {
  // Outputs are cleared first, so after a failure the caller reads 0 and null instead of old
  // values.
  if (新解锁配方数) *新解锁配方数 = 0;
  if (入仓仓库) *入仓仓库 = nullptr;
  if (!item || !item->数据) return false;
  暂设 静默(静默存仓提示, true);
  int 类型 = int(item->数据->物品类型);
  auto 各页 = 依偏好(仓库列表, item->数据->物品类型);
  if (优先仓库) {
    // The preferred page is taken out of the ranking and put in front. If it does not accept this
    // type it is not tried at all, not even as a last resort.
    std::erase(各页, 优先仓库);
    if (优先仓库->允许物品类型(类型)) 各页.insert(各页.begin(), 优先仓库);
  }
  for (auto& 仓库 : 各页) {
    if (!放进一页(仓库->物品列表, item, "")) continue;
    int 解锁 = 尝试解锁装备配方(item.get(), false);
    if (新解锁配方数) *新解锁配方数 = 解锁;
    if (入仓仓库) *入仓仓库 = 仓库;
    return true;
  }
  return false;
}

int 玩家数据::转移一列随身物品(物品表 列表) {
  int 件数 = 0;
  列表.移除所有([](auto& 件) { return !件; });
  // Works on a copy of the pieces, since 移除 below changes the list during the walk.
  auto 各件 = 列表.全部();
  for (auto 件 = 各件.rbegin(); 件 != 各件.rend(); ++件) {
    (*件)->离开格子();
    // May land in 临时仓库; the next test then tries the backpack and, on success, removes the
    // temporary entry so the piece is not listed twice.
    bool 放下 = 后台放入仓库(*件);
    if ((!放下 || 临时仓库.含有(*件)) && 后台放入背包(*件)) {  // 临时仓库不存档：背包有地方就放背包
      临时仓库.移除(*件);
      放下 = true;
    }
    if (!放下) continue;
    列表.移除(*件);
    ++件数;
  }
  return 件数;
}

// ---- 清点 ----

int 玩家数据::统计仓库与临时件数() const {
  int 件数 = 临时仓库.数量();
  for (auto& 仓库 : 仓库列表) 件数 += 仓库->物品列表.数量();
  return 件数;
}

std::string 玩家数据::未存说明() const {
  return 临时仓库.空() ? "" : 文本::格式("临时仓库的 {0} 件没有存下来，请及时转存", 临时仓库.数量());
}

static int 件数(const 玩家数据::物品表& 表, const 物品配置* 配置) {
  auto& 全部 = 表.全部();
  return int(std::count_if(全部.begin(), 全部.end(), [&](auto& item) { return item && item->数据 == 配置; }));
}

int 玩家数据::查询物品总数(const 物品配置* 目标配置) const {
  int 总数 = 0;
  if (目标配置)
    for (auto& 仓库 : 仓库列表) 总数 += 件数(仓库->物品列表, 目标配置);
  return 总数;
}

int 玩家数据::统计物品拥有数(const 物品配置* 配置) const {
  int 总数 = 0;
  if (配置)
    for (auto& 表 : 行李表()) 总数 += 件数(表, 配置);
  return 总数;
}

int 玩家数据::查询可用次数(const 物品配置* 目标配置) const {
  int 次数 = 0;
  if (目标配置)
    for (auto& 表 : 行李表())
      for (auto& item : 表)
        if (item && item->数据 == 目标配置) 次数 = 数值::相加(次数, std::max(item->剩余使用次数, 0));
  return 次数;
}

// ---- 扣除：每张表从末尾往前拿 ----

// 答还差几件。
template <class 判断> static int 拿走(玩家数据::物品表 表, const 判断& 合用, int 数量) {
  // Going backwards keeps the indexes still to be visited valid after a removal. Wanting 5 where 3
  // match takes 3 and returns 2.
  for (int 位 = 表.数量() - 1; 位 >= 0 && 数量 > 0; --位) {
    if (!表[位] || !合用(*表[位])) continue;
    表.移除于(位);
    --数量;
  }
  return 数量;
}

static auto 定义为(const 物品配置* 配置) {
  return [配置](const 物品实例& 件) { return 件.数据 == 配置; };
}

int 玩家数据::扣除匹配物品(const std::function<bool(const 物品实例&)>& 合用, int 数量) {
  int 还差 = std::max(数量, 0);
  for (auto& 表 : 行李表()) 还差 = 拿走(表, 合用, 还差);
  // Requested minus still missing, with a negative request treated as 0.
  return std::max(数量, 0) - 还差;
}

// True also after a partial deduction, so a caller needing the full amount must check the stock
// beforehand.
bool 玩家数据::扣除物品(const 物品配置* 配置, int 数量) { return 配置 && 扣除匹配物品(定义为(配置), 数量) > 0; }

bool 玩家数据::仓库移除物品(const 物品配置* 目标物品, int 移除数量) {
  if (!目标物品 || 移除数量 <= 0) return false;
  for (auto& 仓库 : 仓库列表) 移除数量 = 拿走(仓库->物品列表, 定义为(目标物品), 移除数量);
  // False can also mean that the warehouses held too few and those few have already been taken.
  return 移除数量 == 0;
}
