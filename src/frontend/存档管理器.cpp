/*
 * Moves the running game in and out of numbered slots on disk, each with a main file and one
 * backup. 保存 builds a record, encrypts it and writes it, once 净化 has decided what the old file
 * leaves as a backup. 读取 and 回滚到上一份 decode a file before they touch the player's state. 当前槽位 names
 * the slot the running game belongs to; it is -1 while state is being replaced, so that a
 * half-loaded game cannot be saved over a slot.
 */
#include "存档管理器.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/文件.hpp"
#include "../platform/日志.hpp"
#include "../platform/节点.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/成就管理器.hpp"
#include "../ui/UI管理器.hpp"
#include "副本快照存档.hpp"
#include "存档加密.hpp"
#include "存档数据.hpp"

int 存档管理器::当前槽位 = -1;
std::string 存档管理器::最近错误;
static const bool 已登记复位 = 引擎::登记复位([] {
  存档管理器::当前槽位 = -1;
  存档管理器::最近错误.clear();
});

std::string 存档管理器::存档目录路径() { return 目录::数据() + "/存档"; }
std::string 存档管理器::槽位路径(int 槽位) { return 存档目录路径() + "/存档" + 文本::数(槽位) + ".json"; }
std::string 存档管理器::备份路径(int 槽位) { return 存档目录路径() + "/存档" + 文本::数(槽位) + ".上一份.json"; }
bool 存档管理器::是否有存档(int 槽位) { return 槽位合法(槽位) && 文件::存在(槽位路径(槽位)); }
bool 存档管理器::是否有回滚备份(int 槽位) { return 槽位合法(槽位) && 文件::存在(备份路径(槽位)); }

玩家数据* 存档管理器::确保玩家数据存在() {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 ? 玩家 : 节点::创建("玩家管理")->添加<玩家数据>();
}

// ---- 只看不玩 ----

std::shared_ptr<存档数据> 存档管理器::解析存档文件(const std::string& 路径) {
  std::string 文 = 存档加密::解密(文件::读(路径));
  if (!文.empty()) return 存档数据::读自文本(文);
  日志::警告("[存档] 无法读取：文件不是有效的加密存档或已被修改 " + 路径);
  return nullptr;
}

// Turns exceptions into null, so to callers a broken file looks the same as an absent one.
static std::shared_ptr<存档数据> 试读(const std::string& 路径, const char* 什么, int 槽位) {
  try {
    return 存档管理器::解析存档文件(路径);
  } catch (const std::exception& 错) {
    日志::错误(文本::格式("读取{0}{1}失败：{2}", 什么, 槽位, 错.what()));
    return nullptr;
  }
}
std::shared_ptr<存档数据> 存档管理器::获取存档(int 槽位) {
  return 是否有存档(槽位) ? 试读(槽位路径(槽位), "存档", 槽位) : nullptr;
}
std::shared_ptr<存档数据> 存档管理器::获取备份(int 槽位) {
  return 是否有回滚备份(槽位) ? 试读(备份路径(槽位), "回滚备份", 槽位) : nullptr;
}

// ---- 存 ----

static std::string 封好(const std::string& 文) {
  std::string 字节 = 存档加密::加密(文);
  // 加密 reports failure as an empty string. Throwing here stops the save before empty bytes could
  // replace a good file.
  if (字节.empty()) throw std::runtime_error("加密失败");
  return 字节;
}

// 存的时刻与设置里的开关不算。文：现在 写成的文本。
static bool 有别(存档数据 存着, const 存档数据& 现在, const std::string& 文) {
  存着.保存时间 = 现在.保存时间;
  玩家进度::成对字段(现在, 存着, [](std::string_view 名, auto& 新, auto& 旧) {
    if (名.ends_with("关闭")) 旧 = 新;
  });
  return 存着.写成文本() != 文;
}

bool 存档管理器::有改动() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !槽位合法(当前槽位)) return false;
  auto 存着 = 获取存档(当前槽位), 现在 = 存档数据::从玩家创建(*玩家);
  // A save that is missing or unreadable counts as changed.
  return !存着 || 有别(*存着, *现在, 现在->写成文本());
}

// 中途的副本进度此后会被用掉，回滚不该把它带回来；留在楼层里的自己的东西，算在主角的随身空间里。
static void 去掉副本进度(存档数据& 记录) {
  // Takes the snapshot out of the record and clears the field in one step; its items are still
  // needed below.
  auto 快照 = std::exchange(记录.副本快照, nullptr);
  记录.临时存档副本编号 = 记录.临时存档层数 = 0;
  // The cast turns an index of -1 into a huge number, so one comparison refuses both negative and
  // too large values.
  if (!快照 || size_t(记录.主控角色索引) >= 记录.角色列表.size()) return;
  auto& 随身 = 记录.角色列表[size_t(记录.主控角色索引)].次元空间物品;
  for (auto& 层 : 快照->层列表) {
    if (!层) continue;
    // Everything stored at the nodes is kept, but from the containers only items marked 自己的; the
    // rest goes with the run.
    for (auto& 暂存 : 层->节点暂存表) std::ranges::copy(暂存.物品列表, std::back_inserter(随身));
    for (auto& 容器 : 层->容器状态表) std::ranges::copy_if(容器.物品列表, std::back_inserter(随身), &物品存档::自己的);
  }
}

// 现在的存档作为上一份该有的字节。读不回来的不配，与要存的没有分别的不顶替更早的一份：答空。
static std::string 净化(int 槽位, const 存档数据& 要存的, const std::string& 文) {
  auto 记录 = 存档管理器::获取存档(槽位);
  // While there is no backup yet, even an identical save is accepted, so that a first one comes to
  // exist.
  if (!记录 || (存档管理器::是否有回滚备份(槽位) && !有别(*记录, 要存的, 文))) return {};
  // With no run to strip, the old file serves byte for byte and need not be encrypted again.
  if (!记录->副本快照 && 记录->临时存档副本编号 == 0 && 记录->临时存档层数 == 0) return 文件::读(存档管理器::槽位路径(槽位));
  去掉副本进度(*记录);
  return 封好(记录->写成文本());
}

static void 换上(int 槽位, const std::string& 新档, const std::string& 上一份) {
  // An empty 上一份 means the backup on disk stays as it is, not that it is emptied.
  if (上一份.empty()) return 文件::写(存档管理器::槽位路径(槽位), 新档);
  文件::写一对(存档管理器::槽位路径(槽位), 新档, 存档管理器::备份路径(槽位), 上一份);
}

// 打不开的不当作没有：里面也许是好好的进度。
void 存档管理器::换入(int 槽位, const std::string& 字节) {
  std::string 原有 = 是否有存档(槽位) ? 文件::读(槽位路径(槽位)) : "";
  // Identical bytes write nothing. An original that cannot be decoded is replaced but does not
  // become the backup, so an older readable one survives.
  if (原有 != 字节) 换上(槽位, 字节, 获取存档(槽位) ? 原有 : "");  // 连按两下，上一份仍是本地原来的那份
  if (当前槽位 == 槽位) 当前槽位 = -1;  // 正在玩的那一局不许再盖上去
}

static void 存不成(int 槽位, const std::exception& 错) {
  日志::错误(文本::格式("保存存档失败:{0}：{1}", 槽位, 错.what()));
  auto* 文件错 = dynamic_cast<const 文件错误*>(&错);
  std::string 原因 = 文件错 ? 文件错->原因 : 错.what();
  存档管理器::最近错误 = "保存失败：" + 原因 + "。原来的存档没有动";
  // During shutdown the failure is left in the log and in 最近错误, without a notice.
  if (!引擎::退出中()) UI管理器::警示(存档管理器::最近错误);
}

bool 存档管理器::保存(int 槽位, 玩家数据* 数据, bool 保留上一份) {
  // The comma runs the log call first and then makes false the returned value.
  if (!槽位合法(槽位)) return 日志::错误(文本::格式("存档槽位不合法：{0}", 槽位)), false;
  if (!数据) 数据 = 确保玩家数据存在();
  try {
    auto 记录 = 存档数据::从玩家创建(*数据);
    记录->保存时间 = 时钟::现在文本("yyyy-MM-dd HH:mm:ss");
    std::string 文 = 记录->写成文本();
    // Both arguments are finished before 换上 starts, so a failure while encrypting or while reading
    // the old save leaves the files untouched.
    换上(槽位, 封好(文), 保留上一份 ? 净化(槽位, *记录, 文) : "");
  } catch (const std::exception& 错) {
    return 存不成(槽位, 错), false;
  }
  // Assigned only after the write has succeeded. 新建游戏 relies on this: a new game whose first save
  // fails belongs to no slot.
  当前槽位 = 槽位;
  最近错误.clear();
  日志::信息(文本::格式("存档成功：槽位{0}，金币={1}", 槽位, 数据->金币));
  return true;
}

bool 存档管理器::保存游戏() {
  成就管理器::对账全部();  // 存好了的那句提示也会对账：留到那时，刚存下的就已经不同了
  if (槽位合法(当前槽位)) return 保存(当前槽位);
  日志::警告("保存游戏：当前没有可用的存档槽位（请先在主界面选择存档进入游戏）");
  return false;
}

bool 存档管理器::自动保存已关闭() {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->自动保存关闭;
}

bool 存档管理器::自动保存(bool 弹提示) {
  // Being switched off counts as success, so callers see false only when a save was tried and
  // failed.
  if (自动保存已关闭()) return true;
  if (!保存游戏()) return false;
  if (弹提示) UI管理器::提示("已自动存档");
  return true;
}

// ---- 取 ----

// 换到一半的状态不属于任何槽：那时存档会盖掉别人的。
static void 换成(int 槽位, 存档数据& 记录) {
  auto* 玩家 = 存档管理器::确保玩家数据存在();
  // If 应用至玩家 throws, this value stays and 保存游戏 refuses to write until a slot is attached again.
  存档管理器::当前槽位 = -1;
  记录.应用至玩家(*玩家);
  存档管理器::当前槽位 = 槽位;
  存档管理器::最近错误.clear();
}

bool 存档管理器::读取(int 槽位) {
  auto 记录 = 获取存档(槽位);
  // Nothing has changed yet: the current game and its slot go on as before.
  if (!记录) return false;
  try {
    换成(槽位, *记录);
  } catch (const std::exception& 错) {
    return 日志::错误(文本::格式("读取存档失败:{0}：{1}", 槽位, 错.what())), false;
  }
  auto* 玩家 = 玩家数据::Instance();
  日志::信息(文本::格式("读取存档成功：槽位{0}，金币={1}，角色数={2}", 槽位, 玩家->金币, 玩家->角色列表.数量()));
  return true;
}

// 上一份已经读得出来，才改名顶替：不需要空间，也不会两份都没有。
bool 存档管理器::回滚到上一份(int 槽位) {
  auto 记录 = 获取备份(槽位);
  if (!记录) return false;
  try {
    // Uses up the backup: afterwards the slot has only its main file. If applying the record then
    // fails, the disk is already rolled back and the running game belongs to no slot.
    文件::改名(备份路径(槽位), 槽位路径(槽位));
    换成(槽位, *记录);
  } catch (const std::exception& 错) {
    return 日志::错误(文本::格式("回滚存档失败:{0}：{1}", 槽位, 错.what())), false;
  }
  日志::信息(文本::格式("已回滚到上一份存档：槽位{0}，金币={1}", 槽位, 玩家数据::Instance()->金币));
  return true;
}

bool 存档管理器::新建游戏(int 槽位) {
  if (!槽位合法(槽位)) return 日志::错误(文本::格式("存档槽位不合法：{0}", 槽位)), false;
  try {
    auto* 玩家 = 确保玩家数据存在();
    // Detached before the reset, so no save can put the half-cleared state into the slot played
    // before.
    当前槽位 = -1;
    存档数据::重置玩家数据(*玩家);
    return 保存(槽位, 玩家);
  } catch (const std::exception& 错) {
    return 日志::错误(文本::格式("新建游戏失败：{0}", 错.what())), false;
  }
}

// 先删上一份：中途断了电，留下的是完整的存档，而不是删不掉的旧档。
void 存档管理器::删除存档(int 槽位) {
  if (!槽位合法(槽位)) return;
  try {
    文件::删除(备份路径(槽位));
    文件::删除(槽位路径(槽位));
    // Otherwise the next save of the running game would bring the deleted slot back.
    if (当前槽位 == 槽位) 当前槽位 = -1;
    日志::信息(文本::格式("存档{0}已删除", 槽位));
  } catch (const std::exception& 错) {
    日志::错误(std::string("删除存档失败：") + 错.what());
  }
}
