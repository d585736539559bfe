/*
 * Keeps two node trees, one replaced on a scene change and one that outlives it. 装入 only records a
 * checked name; 换场景 later empties the old tree, builds the new one detached, makes it the root and
 * notifies subscribers. A registered function takes precedence over a template resource when
 * building. 根 and 常驻根 create a missing root on demand.
 */
#include "场景查找.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "多播.hpp"
#include "日志.hpp"
#include "模板.hpp"
#include "生命周期.hpp"
#include "节点.hpp"
#include "资源.hpp"
#include <algorithm>
#include <iterator>
#include <map>

namespace {
句柄<节点> 场景根;
句柄<节点> 常驻;
std::string 场景名;
std::string 待装入;
多播<const std::string&> 装入后;
std::map<std::string, std::function<void(节点&)>> 各定义;

节点* 找激活(节点& 起, std::string_view 名, std::string_view 其余) {
  if (!起.激活中()) return nullptr;
  // A name match whose remaining path fails does not end the search; the children are still tried.
  if (起.名() == 名) {
    节点* 有 = 其余.empty() ? &起 : 起.按路径(其余);
    if (有 && 有->激活中()) return 有;
  }
  for (节点* 子 : 起.子节点())
    if (节点* 有 = 找激活(*子, 名, 其余)) return 有;
  return nullptr;
}

节点* 搭场景(const std::string& 名) {
  auto 定义 = 各定义.find(名);
  auto* 文件 = 定义 == 各定义.end() ? 资源::取模板("场景/" + 名) : nullptr;
  if (文件 && 文件->根()) return 文件->根()->复制游离();
  节点* 新 = 节点::创建游离(名);
  if (定义 != 各定义.end()) 引擎::试着("搭建场景「" + 名 + "」", [&] { 定义->second(*新); });
  return 新;
}
}  // namespace

// 根没有大小：其下的画布按自己的尺寸铺开。
节点* 场景::立根(句柄<节点>& 处, 节点* 新) {
  if (处) 处->销毁();  // 搭建途中有人往空场景里放过东西
  新->设尺寸差({});
  处 = 新;
  生命周期::亮起(*新);
  return 新;
}
节点* 场景::根() { return 场景根 ? 场景根.取() : 立根(场景根, 节点::创建游离("场景")); }
节点* 场景::常驻根() { return 常驻 ? 常驻.取() : 立根(常驻, 节点::创建游离("常驻")); }
bool 场景::是根(const 节点& 物) { return 场景根 == &物 || 常驻 == &物; }
void 场景::设常驻(节点& 物) { 物.设父(常驻根()); }

const std::string& 场景::当前名() { return 场景名; }
int 场景::当前序号() {
  const char* 各场景[] = {"开始", "城镇", "副本"};
  auto 处 = std::find(std::begin(各场景), std::end(各场景), 场景名);
  return 处 == std::end(各场景) ? -1 : int(处 - 各场景);
}

void 场景::定义(std::string 名, std::function<void(节点&)> 搭建) { 各定义[std::move(名)] = std::move(搭建); }
bool 场景::存在(const std::string& 名) { return 各定义.contains(名) || 资源::取模板("场景/" + 名); }

bool 场景::装入(const std::string& 名) {
  if (!存在(名)) {
    日志::错误("[场景] 没有名为「" + 名 + "」的场景");
    return false;
  }
  待装入 = 名;
  return true;
}

void 场景::立即装入(const std::string& 名) {
  if (装入(名)) 换场景();
}

void 场景::换场景() {
  if (待装入.empty()) return;
  // Taken out before building, so a 装入 called while building is kept for the next switch.
  std::string 名 = std::exchange(待装入, {});
  装入空场景(名);
  立根(场景根, 搭场景(名));  // 整棵树搭好了才开始跑事件，画布之间可以互相找到
  引擎::试着("场景「" + 名 + "」装入后的通知", [&] { 装入后(名); });
}

void 场景::装入空场景(const std::string& 名) {
  清空(场景根);
  场景名 = 名;
}

// 旧场景的最后一个节点死了，新的第一个才可以开始。
void 场景::清空(句柄<节点>& 旧根) {
  while (旧根) 旧根->销毁();  // 死者的回调可能又造出东西，那时根已是新的
  生命周期::释放死者();
}

void 场景::全部清空() {
  清空(场景根);
  清空(常驻);
  // Callbacks run while 常驻 dies may have recreated the scene root, so it is emptied again.
  清空(场景根);
  场景名.clear();
  待装入.clear();
  装入后.清空();
  各定义.clear();
}

节点* 场景::按名找(std::string_view 名) {
  // "甲/乙/丙" searches for a node named 甲 and then follows the path 乙/丙 from it.
  size_t 界 = 名.find('/');
  auto 其余 = 界 == std::string_view::npos ? std::string_view{} : 名.substr(界 + 1);
  for (节点* 起 : {根(), 常驻根()})
    for (节点* 子 : 起->子节点())
      if (节点* 有 = 找激活(*子, 名.substr(0, 界), 其余)) return 有;
  return nullptr;
}

int 场景::订阅装入后(std::function<void(const std::string&)> 动作) { return 装入后.订阅(std::move(动作)); }
