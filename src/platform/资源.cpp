/*
 * Loads JSON records into typed, shared objects, resolves the references between them, and caches
 * templates on demand. The first lookup that reaches the file catalogue reads the data files: one
 * pass creates empty objects and indexes them by path and key, a second fills their fields, whose
 * references go back through the same catalogue. Objects placed at run time sit in a second
 * catalogue that is consulted first and emptied on reset. Data problems are gathered in a list
 * rather than stopping at the first, so one load can report many.
 */
#include "资源.hpp"
#include "引擎.hpp"
#include "日志.hpp"
#include "模板.hpp"
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <unordered_map>

namespace fs = std::filesystem;

namespace {

struct 文本散列 : std::hash<std::string_view> {
  using is_transparent = void;
};

// 一组可以按路径或按键找到的定义。
struct 目录册 {
  std::vector<const 数据资产*> 依次;
  std::unordered_map<std::string, const 数据资产*, 文本散列, std::equal_to<>> 按路径;
  std::unordered_multimap<std::string, const 数据资产*> 按键;

  const 数据资产* 查(std::string_view 路径) const {
    auto 处 = 按路径.find(路径);
    return 处 == 按路径.end() ? nullptr : 处->second;
  }
  void 收(const 数据资产* 资产) {
    依次.push_back(资产);
    按路径[资产->资产路径] = 资产;
    按键.emplace(资产->资产名, 资产);
  }
};

// 从不析构：静态对象可能还指着其中的定义。
struct 仓库 {
  std::string 根 = 渊途_资产目录;
  bool 已读 = false;
  std::vector<std::unique_ptr<数据资产>> 文件资产, 临时资产;
  目录册 文件册, 临时册;  // 临时册盖过文件册
  std::unordered_map<std::string, std::unique_ptr<模板>, 文本散列, std::equal_to<>> 各模板;
  std::vector<std::string> 问题;
};
仓库& 仓() {
  static auto& 唯一 = *new 仓库;
  return 唯一;
}

// A function-local static, because registrations run during static initialisation of other source
// files, in no fixed order.
std::unordered_map<std::string_view, 资源::资产类型>& 各类型() {
  static std::unordered_map<std::string_view, 资源::资产类型> 表;
  return 表;
}

// 相对资产根、不带扩展名的路径，码点序。
std::vector<std::string> 各文件(const std::string& 目录, const std::string& 扩展名) {
  std::vector<std::string> 出;
  std::error_code 错;
  fs::path 根 = 资源::资产根();
  // A missing directory yields the end iterator through the error code, so the result is simply
  // empty.
  for (fs::recursive_directory_iterator 处(根 / 目录, 错), 尾; 处 != 尾; 处.increment(错))
    if (处->path().extension() == 扩展名)
      出.push_back(处->path().lexically_relative(根).replace_extension().generic_string());
  std::sort(出.begin(), 出.end());
  return 出;
}

// 两步读入：先按"类"造出全部对象，再逐一填字段，于是先后与成环都无所谓。
class 读入 {
public:
  void 全部() {
    for (auto* 目录 : {"配置", "音频"})
      for (auto& 文件 : 各文件(目录, ".json")) 造各条(文件);
    for (auto& 条 : 待填) {
      字段::来处 处 = 来自(条.文件);
      处.路径 = {条.资产->资产名};
      条.型->读入(*条.资产, 条.值, 处);
    }
  }

private:
  struct 一条 {
    数据资产* 资产;
    const 资源::资产类型* 型;
    数据值 值;
    std::string 文件;
  };

  字段::来处 来自(const std::string& 文件) {
    字段::来处 处;
    处.文件 = 文件 + ".json";
    处.问题簿 = &仓().问题;
    return 处;
  }

  void 造各条(const std::string& 文件) {
    auto 处 = 来自(文件);
    数据值 全文;
    try {
      std::string 文;
      if (!资源::读文件(处.文件, 文)) return 处.报告("读不了这个文件");
      全文 = 数据文本::解析JSON(文);
    } catch (const 数据错误& 错) {
      return 处.报告(错.what());
    }
    if (!全文.是表()) return 处.报告("最外层应为表：键是记录的名字");
    const 数据值 *通用类 = 全文.查("类"), *通用栏 = 全文.查("*");
    for (auto& [键, 值] : 全文.各项()) {
      // Compared by address, since both pointers refer to entries of this same table.
      if (&值 == 通用类 || &值 == 通用栏) continue;
      字段::深入 层(处, 键);
      if (值.是表() && 通用栏)
        for (auto& [栏, 共有] : 通用栏->各项())
          if (!值.查(栏)) 值.放(栏, 共有);
      造一条(文件, 键, 值, 通用类, 处);
    }
  }

  void 造一条(const std::string& 文件, const std::string& 键, 数据值& 值, const 数据值* 类, 字段::来处& 处) {
    if (!值.是表()) return 处.报告("一条记录应为表");
    auto 自带类 = std::find_if(值.各项().begin(), 值.各项().end(), [](auto& 项) { return 项.first == "类"; });
    数据值 自带;
    if (自带类 != 值.各项().end()) {
      // Taken out of the record so that the field reader does not meet it as a field.
      自带 = std::move(自带类->second);
      值.各项().erase(自带类);
      类 = &自带;
    }
    if (!类) return 处.报告("没有写明“类”");
    auto 型 = 各类型().find(类->文本());
    if (型 == 各类型().end()) return 处.报告("没有“" + 类->文本() + "”这一类");

    auto 新 = 型->second.造();
    新->资产路径 = 键 == "." ? 文件 : 文件 + "/" + 键;
    // A key with slashes names the record by its last part: 地下/史莱姆 becomes 史莱姆.
    新->资产名 = 新->资产路径.substr(新->资产路径.rfind('/') + 1);
    // Checked before anything is stored: of two equal paths the first stays and the second is
    // reported.
    if (仓().文件册.查(新->资产路径)) return 处.报告("已经有一条“" + 新->资产路径 + "”");
    仓().文件册.收(新.get());
    待填.push_back({新.get(), &型->second, std::move(值), 文件});
    仓().文件资产.push_back(std::move(新));
  }

  std::vector<一条> 待填;
};

const 目录册& 文件册() {
  // The flag is set before loading, because filling fields calls back into this function and would
  // otherwise start over.
  if (!std::exchange(仓().已读, true)) {
    读入().全部();
    for (auto& 一个 : 仓().问题) 日志::错误("[数据] " + 一个);
  }
  return 仓().文件册;
}

void 撤去临时() {
  // The catalogue goes first, as it holds bare pointers into the objects freed next.
  仓().临时册 = {};
  仓().临时资产.clear();
}
[[maybe_unused]] const bool 已登记复位 = 引擎::登记复位(撤去临时);

bool 在目录下(std::string_view 路径, std::string_view 目录) {
  while (目录.ends_with('/')) 目录.remove_suffix(1);
  // The slash check keeps 配置/敌人 from matching 配置/敌人王/狼.
  return 路径.starts_with(目录) && (路径.size() == 目录.size() || 路径[目录.size()] == '/');
}
}  // namespace

const 数据资产* 资源::按路径(std::string_view 路径) {
  auto* 临时 = 仓().临时册.查(路径);
  return 临时 ? 临时 : 文件册().查(路径);
}

std::vector<const 数据资产*> 资源::目录下(std::string_view 目录) {
  std::vector<const 数据资产*> 出;
  auto& 临时册 = 仓().临时册;
  // File records hidden by a temporary one at the same path are left out, so the override takes
  // their place in the result.
  for (auto* 资产 : 文件册().依次)
    if (在目录下(资产->资产路径, 目录) && !临时册.查(资产->资产路径)) 出.push_back(资产);
  for (auto* 资产 : 临时册.依次)
    if (在目录下(资产->资产路径, 目录)) 出.push_back(资产);
  return 出;
}

// Takes ownership without indexing; lookups find the object once 放置 has put it on a path.
void 资源::收养(std::unique_ptr<数据资产> 新) { 仓().临时资产.push_back(std::move(新)); }

void 资源::放置(std::string 路径, 数据资产* 资产) {
  资产->资产路径 = std::move(路径);
  仓().临时册.收(资产);
}

const 模板* 资源::取模板(std::string_view 路径) {
  auto& 各模板 = 仓().各模板;
  auto 处 = 各模板.find(路径);
  if (处 != 各模板.end()) return 处->second.get();
  std::error_code 错;
  // A miss is not cached, so the disk is checked again next time.
  if (!fs::is_regular_file(fs::path(资产根()) / (std::string(路径) + ".xml"), 错)) return nullptr;
  return (各模板[std::string(路径)] = std::make_unique<模板>(std::string(路径))).get();
}

std::vector<std::string> 资源::检查全部数据() {
  文件册();
  auto 问题 = 仓().问题;
  for (auto* 目录 : {"预制体", "场景"})
    for (auto& 路径 : 各文件(目录, ".xml")) {
      auto& 模板问题 = 取模板(路径)->问题();
      问题.insert(问题.end(), 模板问题.begin(), 模板问题.end());
    }
  return 问题;
}

const std::string& 资源::资产根() { return 仓().根; }

void 资源::改用资产根(std::string 目录) {
  撤去临时();
  // Frees the loaded records and templates, so pointers taken earlier must no longer be used.
  // Registered types live elsewhere and stay.
  仓() = {};
  仓().根 = std::move(目录);
}

bool 资源::读文件(std::string_view 路径, std::string& 出) {
  std::ifstream 流(fs::path(资产根()) / 路径, std::ios::binary | std::ios::ate);
  if (!流) return false;
  // Opening at the end makes tellg return the size.
  出.resize(size_t(流.tellg()));
  流.seekg(0).read(出.data(), std::streamsize(出.size()));
  return bool(流);
}

// False when the name is taken; the first registration stands.
bool 资源::登记类型(资产类型 型) { return 各类型().emplace(型.名, 型).second; }

// ---- 字段里的引用 ----

const 数据资产* 字段::找资产(const 数据值& 值, bool (*合用)(const 数据资产*), 来处& 处) {
  if (值.是空() || (值.是文本() && 值.文本().empty())) return nullptr;
  if (!值.是文本()) return 处.报告("引用应写记录的键或路径"), nullptr;
  const std::string& 名 = 值.文本();
  if (名.find('/') != 名.npos) {
    auto* 资产 = 资源::按路径(名);
    if (资产 && 合用(资产)) return 资产;
    return 处.报告(资产 ? "“" + 名 + "”不是这里要的类" : "没有“" + 名 + "”"), nullptr;
  }
  std::vector<const 数据资产*> 各合;
  // File records are considered only when the temporary ones give no match, so an override does
  // not count as a duplicate.
  for (auto* 册 : {&std::as_const(仓().临时册), &文件册()})
    if (各合.empty())
      for (auto [起, 止] = 册->按键.equal_range(名); 起 != 止; ++起)
        if (合用(起->second)) 各合.push_back(起->second);
  if (各合.size() == 1) return 各合[0];
  if (各合.empty()) return 处.报告("没有这一类的记录“" + 名 + "”"), nullptr;
  std::string 各处;
  for (auto* 资产 : 各合) (各处 += 各处.empty() ? "" : "、") += 资产->资产路径;
  return 处.报告("“" + 名 + "”不止一条，请写路径：" + 各处), nullptr;
}

std::vector<const 数据资产*> 字段::找目录(const std::string& 目录, bool (*合用)(const 数据资产*), 来处& 处) {
  auto 出 = 资源::目录下(目录);
  std::erase_if(出, [&](auto* 物) { return !合用(物); });
  if (出.empty()) 处.报告("“" + 目录 + "”下没有这一类的记录");
  return 出;
}

数据值 字段::写资产(const 数据资产* 值) { return 值 ? 数据值(值->资产名) : 数据值(); }

bool 字段::读(const 数据值& 值, const 模板*& 出, 来处& 处) {
  出 = nullptr;
  if (值.是空() || (值.是文本() && 值.文本().empty())) return true;
  if (值.是文本()) 出 = 资源::取模板(值.文本());
  if (!出) 处.报告("没有模板“" + 值.文本() + "”");
  return 出 != nullptr;
}

bool 字段::读(const 数据值& 值, std::vector<const 模板*>& 出, 来处& 处) {
  std::vector<std::string> 各条;
  if (!读(值, 各条, 处)) return false;
  出.clear();
  for (auto& 条 : 各条) {
    if (!条.ends_with('/')) {
      // The slot is added first, so a missing template leaves a null pointer in the list along
      // with the report.
      读(数据值(条), 出.emplace_back(), 处);
      continue;
    }
    for (auto& 路径 : 各文件(条, ".xml")) 出.push_back(资源::取模板(路径));
  }
  return true;
}
