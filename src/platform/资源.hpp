#pragma once
#include "字段.hpp"
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// 一份共享、只读的定义（物品、技能、敌人……）。按身份比较，活到进程结束。
// 运行中造出的定义（怪物被动的 BUFF、召唤的敌人）同样如此：用 资源::造<T>()。
class 数据资产 {
public:
  virtual ~数据资产() = default;
  std::string 资产名;    // 记录的键
  std::string 资产路径;  // "配置/SO/敌人/地下洞窟/史莱姆"；运行中造出的为空
  字段表()
};

// 每份数据文件顶层以 "类" 说明记录的类型，单条记录可以自带 "类" 改写：
//   { "类": "装备配置", "铁剑": { "物品名": "铁剑", … }, … }
// 「*」一条是全文件的默认值：各条没写的字段从它那里来。
// 记录的路径 = 目录 + 文件名 + 键；键里可以有 "/"；键写 "." 时路径就是文件自身（独一份的大记录）。
// 记录之间按键互指，同类中有重名时写路径；可以成环。引用的数组里，以 "/" 结尾的一项是那个目录下的全部。
// 首次使用时一次读完 assets/配置/ 下的全部文件。
namespace 资源 {

// 路径不带扩展名。没有、或不是这一类：空指针，不报错。
const 数据资产* 按路径(std::string_view 路径);
// 目录及其子目录，顺序固定（路径的码点序，同一文件内依书写先后）。
std::vector<const 数据资产*> 目录下(std::string_view 目录);

template <class T> const T* 加载(std::string_view 路径) { return dynamic_cast<const T*>(按路径(路径)); }
template <class T> std::vector<const T*> 加载全部(std::string_view 目录) {
  std::vector<const T*> 出;
  for (auto* 物 : 目录下(目录))
    if (auto* 合 = dynamic_cast<const T*>(物)) 出.push_back(合);
  return 出;
}

void 收养(std::unique_ptr<数据资产> 新);
// 在运行中造一份定义；留到 引擎::复位()。
template <class T> T* 造(std::string 名 = {}) {
  auto 新 = std::make_unique<T>();
  新->资产名 = std::move(名);
  T* 指 = 新.get();
  收养(std::move(新));
  return 指;
}
// 测试用：把内存中的定义放到一个路径上，盖过文件里的；复位时撤去。
void 放置(std::string 路径, 数据资产* 资产);
template <class T> T* 放置新(std::string 路径) {
  T* 新 = 造<T>(路径.substr(路径.rfind('/') + 1));
  放置(std::move(路径), 新);
  return 新;
}

// 图片、声音、模板的同类入口：没有时为空指针。
const 精灵* 取精灵(std::string_view 路径);         // "精灵/…"
const 精灵* 按名取精灵(std::string_view 图片名);   // 存档里的头像只记图片名
std::vector<const 精灵*> 目录下精灵(std::string_view 目录);
// 数据与模板里写了而没有的图片，带着文件与键。它们画成写着首字的牌子，不妨碍游戏。
const std::vector<std::string>& 缺少的图片();
const 音频片段* 取音频(std::string_view 路径);     // "音频/…"
const 模板* 取模板(std::string_view 路径);         // "预制体/…"

// 读入全部数据并返回问题（文件、键、字段）；没有问题时为空。游戏启动时若有问题则显示并停下。
std::vector<std::string> 检查全部数据();
const std::string& 资产根();  // assets/ 的实际目录
bool 读文件(std::string_view 路径, std::string& 出);  // 相对资产根，带扩展名
void 改用资产根(std::string 目录);        // 测试用；随之清空缓存

// ---- 登记（由 登记资产 宏调用）----
struct 资产类型 {
  std::string_view 名;
  std::unique_ptr<数据资产> (*造)();
  void (*读入)(数据资产&, const 数据值&, 字段::来处&);
};
bool 登记类型(资产类型 型);

}  // namespace 资源

// 放在 .cpp 里：让数据文件可以写出这一类的记录。类须有字段表。
// 可以再给出记录名字所在的字段：数据里不写它时，它就是记录的键。
#define 登记资产(类型, ...)                                                                     \
  [[maybe_unused]] static const bool 已登记资产_##类型 = 资源::登记类型(                          \
      {#类型, [] { return std::unique_ptr<数据资产>(std::make_unique<类型>()); },                \
       [](数据资产& 物, const 数据值& 值, 字段::来处& 处) {                                     \
         __VA_OPT__(static_cast<类型&>(物).__VA_ARGS__ = 物.资产名;)                            \
         字段::读(值, static_cast<类型&>(物), 处);                                              \
       }});
