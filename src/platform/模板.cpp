/*
 * Reads an XML template into a tree of nodes and hands out copies of it. 模板::根 loads the file on
 * first use, and 模板读手 does the work in two passes: 搭 builds nodes and components while queuing
 * their field values in 待填, then 填 writes those values, so a reference may name a node that comes
 * later in the file. Afterwards 按名填空 fills references that are still empty, and 记公开 records the
 * fields that instances may set. Problems are collected in the template together with their file
 * and line.
 */
#include "模板.hpp"
#include "日志.hpp"
#include "资源.hpp"
#include <algorithm>
#include <pugixml.hpp>

namespace {

// 小 and 大 are the anchor corners and 轴心 the pivot, as fractions with y pointing up: 左上 is {0, 1}.
struct 锚位 {
  std::string_view 名;
  向量2 小, 大, 轴心;
};
constexpr 锚位 各锚位[] = {
    {"左上", {0, 1}, {0, 1}, {0, 1}},         {"中上", {.5f, 1}, {.5f, 1}, {.5f, 1}},     {"右上", {1, 1}, {1, 1}, {1, 1}},
    {"左中", {0, .5f}, {0, .5f}, {0, .5f}},   {"居中", {.5f, .5f}, {.5f, .5f}, {.5f, .5f}}, {"右中", {1, .5f}, {1, .5f}, {1, .5f}},
    {"左下", {0, 0}, {0, 0}, {0, 0}},         {"中下", {.5f, 0}, {.5f, 0}, {.5f, 0}},     {"右下", {1, 0}, {1, 0}, {1, 0}},
    {"横铺上", {0, 1}, {1, 1}, {.5f, 1}},     {"横铺中", {0, .5f}, {1, .5f}, {.5f, .5f}}, {"横铺下", {0, 0}, {1, 0}, {.5f, 0}},
    {"竖铺左", {0, 0}, {0, 1}, {0, .5f}},     {"竖铺中", {.5f, 0}, {.5f, 1}, {.5f, .5f}}, {"竖铺右", {1, 0}, {1, 1}, {1, .5f}},
};
const 锚位* 查锚位(std::string_view 名) {
  for (auto& 位 : 各锚位)
    if (位.名 == 名) return &位;
  return nullptr;
}

// 次序即生效的次序：锚点带着轴心，铺满带着尺寸与位置，单独写的盖过它们。
constexpr std::string_view 各节点属性[] = {"名", "锚点", "轴心", "铺满", "尺寸", "位置", "缩放", "旋转", "隐藏", "标签", "渲染层", "忽略布局"};
bool 是节点属性(std::string_view 名) {
  return std::find(std::begin(各节点属性), std::end(各节点属性), 名) != std::end(各节点属性);
}

// 一个元素上生效的属性：样式在前，自己写的盖过它。
class 属性组 {
public:
  void 放(std::string_view 名, std::string_view 值) {
    for (auto& 项 : 各项)
      if (项.first == 名) return void(项.second = 值);
    各项.emplace_back(名, 值);
  }
  const std::string_view* 查(std::string_view 名) const {
    for (auto& 项 : 各项)
      if (项.first == 名) return &项.second;
    return nullptr;
  }
  // Holds views into the parsed XML, so a group must not outlive its documents, the style book's
  // included.
  std::vector<std::pair<std::string_view, std::string_view>> 各项;
};

数据值 作值(std::string_view 文) {
  std::string 出(文);
  for (size_t 处 = 0; (处 = 出.find("\\n", 处)) != 出.npos; ++处) 出.replace(处, 2, "\n");
  return 出;
}

// 记录写成的子元素：<项> 组成数组，其余是表。
数据值 作值(pugi::xml_node 元) {
  // One 项 child is enough to make the element an array; its attributes and other children are then
  // ignored.
  if (元.child("项")) {
    auto 组 = 数据值::新数组();
    for (auto 项 : 元.children("项")) 组.加(作值(项));
    return 组;
  }
  auto 表 = 数据值::新表();
  for (auto 属性 : 元.attributes()) 表.放(属性.name(), 作值(std::string_view(属性.value())));
  for (auto 子 : 元.children()) 表.放(子.name(), 作值(子));
  return 表;
}

const char* 说明(pugi::xml_parse_status 状态) {
  switch (状态) {
    case pugi::status_end_element_mismatch: return "开头与结尾的标签不对应";
    case pugi::status_bad_attribute: return "属性的写法不对";
    case pugi::status_bad_start_element:
    case pugi::status_bad_end_element: return "标签的写法不对";
    case pugi::status_no_document_element: return "没有内容";
    default: return "不合 XML 的写法";
  }
}

class 样式册 {
public:
  // 只在换了资产目录时重读。
  static 样式册& 取() {
    static 样式册 册;
    if (册.所属 != 资源::资产根()) 册.读();
    return 册;
  }
  pugi::xml_node 查(const std::string& 名) const { return 文档.document_element().child(名.c_str()); }
  std::string 坏处;  // 文件读不懂时，说明哪里

private:
  void 读() {
    // Set before reading, so a missing 样式.xml is not looked for again on the next lookup.
    所属 = 资源::资产根();
    文档.reset();
    std::string 文;
    if (!资源::读文件("样式.xml", 文)) return;
    auto 果 = 文档.load_buffer(文.data(), 文.size(), pugi::parse_default, pugi::encoding_utf8);
    坏处 = 果 ? "" : "（样式.xml：" + 数据文本::行列(文, size_t(果.offset)) + 说明(果.status) + "）";
  }
  std::string 所属;
  pugi::xml_document 文档;
};

// 拿指定的几个节点试填一个引用字段，合不合用都不声张。
class 试填 : public 字段::来处 {
public:
  // Complaints go into a private list, whose emptiness tells 填 whether the attempt worked.
  试填(组件& 件, std::string_view 字段) : 件(件), 字段(字段) { 问题簿 = &没填成; }

  // The value is an index into 各点, which 找节点 below turns back into the node.
  bool 单个(节点& 点) { return 填({&点}, "0"); }
  // 孩子里合用的几个，依次填成一组。
  bool 一组(const std::vector<节点*>& 孩子) {
    // Tries a child alone first; the final 填 then overwrites the field with the ones that fit.
    std::vector<节点*> 合用;
    for (节点* 点 : 孩子)
      if (填({点}, 数组(1))) 合用.push_back(点);
    return !合用.empty() && 填(合用, 数组(合用.size()));
  }

protected:
  节点* 找节点(std::string_view 号) override { return 各点[size_t(std::stoi(std::string(号)))]; }

private:
  static 数据值 数组(size_t 数) {
    auto 组 = 数据值::新数组();
    for (size_t 号 = 0; 号 < 数; ++号) 组.加(std::to_string(号));
    return 组;
  }
  bool 填(std::vector<节点*> 用, const 数据值& 值) {
    各点 = std::move(用);
    没填成.clear();
    件.类型()->读字段(件, 字段, 值, *this);
    return 没填成.empty();
  }
  组件& 件;
  std::string_view 字段;
  std::vector<节点*> 各点;
  std::vector<std::string> 没填成;
};

bool 有逻辑(const 节点& 点) {
  auto& 各件 = 点.各组件();
  return std::any_of(各件.begin(), 各件.end(), [](组件* 件) { return 件->类型() && 件->类型()->是逻辑(); });
}

bool 按名填(节点& 起, const 空引用& 空, 试填& 试) {
  // A child that does not match or does not fit is searched in turn, unless it carries a logic
  // component; such a node can match itself, but names inside it are not reached.
  for (节点* 子 : 起.子节点())
    if ((子->名() == 空.字段 && (空.是组 ? 试.一组(子->子节点()) : 试.单个(*子))) || (!有逻辑(*子) && 按名填(*子, 空, 试))) return true;
  return false;
}

void 按名填空(节点& 点) {
  for (组件* 件 : 点.各组件())
    for (auto& 空 : 件->类型()->各空引用(*件)) {
      试填 试(*件, 空.字段);
      按名填(点, 空, 试);
    }
  for (节点* 子 : 点.子节点()) 按名填空(*子);
}
}  // namespace

// 先搭起全部节点与组件，再填字段，于是引用可以指向后面的节点；还空着的引用最后按名字填。
class 模板读手 : public 字段::来处 {
public:
  模板读手(const 模板& 成品, std::string_view XML) : 成品(成品), XML(XML) {
    文件 = 成品.路径 + ".xml";
    问题簿 = &成品.问题_;
  }

  void 读() {
    // 待填 keeps elements and names from this document, so the fields must be filled before it goes
    // out of scope.
    pugi::xml_document 文档;
    auto 果 = 文档.load_buffer(XML.data(), XML.size(), pugi::parse_default, pugi::encoding_utf8);
    if (!果) return 报告(数据文本::行列(XML, size_t(果.offset)) + 说明(果.status));
    auto 元 = 文档.document_element();
    if (auto 余 = 元.next_sibling()) 报告于(余, "最外层只能有一个元素");
    根 = 搭(元, nullptr);
    if (!根) return;
    // 预制体/控件/按钮 yields 按钮. Without a slash rfind gives npos, and npos + 1 wraps to 0, so the whole
    // path becomes the name.
    if (!元.attribute("名")) 根->设名(成品.路径.substr(成品.路径.rfind('/') + 1));
    for (auto& 一项 : 待填) 填(一项);
    按名填空(*根);
    if (auto 属性 = 元.attribute("公开")) 记公开(属性.value());
    // Set last: a template that includes itself meets a null root during the read and reports it
    // instead of recursing.
    成品.根_ = 根;
  }

protected:
  std::string 所在() const override {
    if (!本元) return 文件;
    auto 行 = std::count(XML.begin(), XML.begin() + 本元.offset_debug(), '\n') + 1;
    return 文件 + "：第 " + std::to_string(行) + " 行 <" + 本元.name() + ">";
  }

  节点* 找节点(std::string_view 路径) override {
    // Looks from the field's own node, then from the root, and last for a match starting anywhere
    // in the tree. Two or more such matches give null, because the reference would be ambiguous.
    if (路径 == ".") return 本节点;
    if (节点* 有 = 本节点->按路径(路径)) return 有;
    if (节点* 有 = 根->按路径(路径)) return 有;
    std::vector<节点*> 各处;
    找同名(*根, 路径.substr(0, 路径.find('/')), 路径, 各处);
    return 各处.size() == 1 ? 各处[0] : nullptr;
  }

private:
  struct 一项 {
    组件* 件;
    节点* 处;  // 引用从这里找起
    std::string_view 字段;
    数据值 值;
    pugi::xml_node 元;
  };

  static void 找同名(节点& 起, std::string_view 首段, std::string_view 路径, std::vector<节点*>& 出) {
    if (起.名() == 首段) {
      // Cuts the first segment and its slash, since 按路径 starts below 起.
      节点* 有 = 首段.size() == 路径.size() ? &起 : 起.按路径(路径.substr(首段.size() + 1));
      if (有) 出.push_back(有);
    }
    for (节点* 子 : 起.子节点()) 找同名(*子, 首段, 路径, 出);
  }

  template <class... 参> void 报告于(pugi::xml_node 元, const 参&... 段) {
    本元 = 元;
    std::string 文;
    ((文 += 段), ...);
    报告(文);
  }

  void 套样式(std::string_view 各名, 属性组& 组, pugi::xml_node 元, int 深 = 0) {
    for (size_t 起 = 0; (起 = 各名.find_first_not_of(' ', 起)) != 各名.npos;) {
      std::string 名(各名.substr(起, 各名.find(' ', 起) - 起));
      起 += 名.size();
      auto 样式 = 样式册::取().查(名);
      // The depth limit ends styles that include each other.
      if (!样式 || 深 > 8) {
        报告于(元, 样式 ? "样式互相套用“" : "没有样式“", 名, "”", 样式册::取().坏处);
        continue;
      }
      // The inherited style goes in first, so the attributes below override it.
      if (auto 里 = 样式.attribute("样式")) 套样式(里.value(), 组, 元, 深 + 1);
      for (auto 属性 : 样式.attributes())
        if (std::string_view(属性.name()) != "样式") 组.放(属性.name(), 属性.value());
    }
  }

  属性组 各属性(pugi::xml_node 元) {
    属性组 组;
    // Applied first wherever the attribute stands, so that the element's own values override the
    // style.
    if (auto 样式 = 元.attribute("样式")) 套样式(样式.value(), 组, 元);
    for (auto 属性 = 元.first_attribute(); 属性; 属性 = 属性.next_attribute()) {
      std::string_view 名 = 属性.name();
      // A repeated attribute is reported, yet its later value replaces the earlier one.
      for (auto 前 = 元.first_attribute(); 前 != 属性; 前 = 前.next_attribute())
        if (前.name() == 名) 报告于(元, "重复的属性“", 名, "”");
      if (名 != "样式") 组.放(名, 属性.value());
    }
    return 组;
  }

  // ---- 第一步：搭 ----

  // 一个成为节点的元素；父为空时是树根。不成节点时答空。
  节点* 搭(pugi::xml_node 元, 节点* 父) {
    std::string_view 标签 = 元.name();
    auto 组 = 各属性(元);
    // The tag decides: a plain node, an instance of a named template, a registered component with
    // its own node, or else a control template of that name.
    if (标签 == "节点" || 标签 == "场景") {
      节点* 点 = 新节点(父);
      设节点属性(*点, 组, 元);
      查剩余(组, 元);
      搭里面(元, *点, false);
      return 点;
    }
    if (标签 == "实例") return 搭实例(元, 父, 组.查("模板") ? std::string(*组.查("模板")) : "", 组);
    if (auto* 型 = 组件登记::按名(标签)) {
      节点* 点 = 新节点(父);
      设节点属性(*点, 组, 元);
      挂组件(元, *点, 型, 组, true);
      搭里面(元, *点, true);
      return 点;
    }
    return 搭实例(元, 父, "预制体/控件/" + std::string(标签), 组);
  }

  节点* 新节点(节点* 父) {
    节点* 点 = 节点::创建游离("");
    if (父) 点->设渲染层(父->渲染层()), 点->设父(父);
    return 点;
  }

  节点* 搭实例(pugi::xml_node 元, 节点* 父, const std::string& 路径, const 属性组& 组) {
    auto* 源 = 资源::取模板(路径);
    if (!源 || !源->根()) {
      报告于(元, 源 ? "读不了模板“" : "没有这个组件或模板“", 路径, "”");
      return nullptr;
    }
    节点* 点 = 源->根()->复制游离();
    if (父) {
      // A parent on layer 0 leaves the copy on its own layer.
      if (父->渲染层()) 点->设渲染层(父->渲染层());
      点->设父(父);
    } else {
      // A file whose outermost element is an instance takes over its public fields; 记公开 can add
      // more or replace them.
      成品.公开 = 源->公开;
    }
    设节点属性(*点, 组, 元);
    for (auto& [名, 值] : 组.各项) {
      // Other attributes are allowed if the source template published them; the value goes to the
      // component behind that name.
      if (是节点属性(名) || 名 == "模板" || 名 == "公开") continue;
      auto 项 = 源->公开.find(名);
      if (项 == 源->公开.end())
        报告于(元, "模板“", 路径, "”没有公开“", 名, "”");
      else
        待填.push_back({找公开组件(*点, 项->second), 点, 项->second.字段, 作值(值), 元});
    }
    搭里面(元, *点, false);
    return 点;
  }

  // 节点元素之内：组件、子节点、对已有节点的改写。
  void 搭里面(pugi::xml_node 元, 节点& 点, bool 在组件里) {
    for (auto 子 : 元.children()) {
      std::string_view 标签 = 子.name();
      if (子.type() != pugi::node_element) {
        报告于(元, "多余的文字“", 子.value(), "”");
      } else if (标签 == "改") {
        改(子, 点);
      } else if (auto* 型 = 组件登记::按名(标签); 型 && !自成节点(子, 型)) {
        auto 组 = 各属性(子);
        挂组件(子, 点, 型, 组, false);
      } else if (!在组件里 || !是记录(子)) {
        // Records are skipped here because 挂组件 has already queued them as fields.
        搭(子, &点);
      }
    }
  }

  // A component with a 名 gets its own node, unless its type has a field of that name. A throwaway
  // instance is asked, so the real tree is not touched.
  bool 自成节点(pugi::xml_node 元, const 组件类型* 型) {
    auto 名 = 元.attribute("名");
    if (!名) return false;
    std::unique_ptr<组件> 试(型->造());  // 自己有"名"这个字段的组件不算
    字段::来处 处;
    return !型->读字段(*试, "名", 数据值(), 处);
  }

  // 自成节点的组件里，既不是节点也不是组件的元素是它的记录字段。
  static bool 是记录(pugi::xml_node 元) {
    std::string_view 标签 = 元.name();
    return 标签 != "节点" && 标签 != "实例" && !组件登记::按名(标签) && !资源::取模板("预制体/控件/" + std::string(标签));
  }

  void 改(pugi::xml_node 元, 节点& 起) {
    auto 组 = 各属性(元);
    auto* 路径 = 组.查("节点");
    // Searches below 起 alone, without the wider search that references get.
    节点* 点 = 路径 ? 起.按路径(*路径) : nullptr;
    if (!点) return 报告于(元, "没有节点“", 路径 ? *路径 : "", "”");
    设节点属性(*点, 组, 元);
    查剩余(组, 元);
    搭里面(元, *点, false);
  }

  void 挂组件(pugi::xml_node 元, 节点& 点, const 组件类型* 型, const 属性组& 组, bool 自成) {
    auto& 已有 = 点.各组件();
    // Prefers a component that came with the instance, so its fields are rewritten; one added by
    // this file does not count, and a second of that type is created.
    auto 处 = std::find_if(已有.begin(), 已有.end(), [&](组件* 件) { return 件->类型() == 型 && !新件(件); });
    组件* 件 = 处 != 已有.end() ? *处 : 点.挂上(std::unique_ptr<组件>(型->造()), 型);
    if (处 == 已有.end()) 新挂.push_back(件);
    // A component with its own node leaves the node attributes out, since 设节点属性 has used them.
    for (auto& [名, 值] : 组.各项)
      if (!自成 || (!是节点属性(名) && 名 != "公开")) 待填.push_back({件, &点, 名, 作值(值), 元});
    for (auto 子 : 元.children()) {
      if (自成 && !是记录(子)) continue;
      if (子.type() == pugi::node_element)
        待填.push_back({件, &点, 子.name(), 作值(子), 子});
      else if (!自成)
        报告于(元, "多余的文字“", 子.value(), "”");
    }
  }

  // 同一份文件里写两次的同类组件是两个；实例带来的才被改写。
  bool 新件(组件* 件) const { return std::find(新挂.begin(), 新挂.end(), 件) != 新挂.end(); }

  // ---- 节点属性 ----

  void 设节点属性(节点& 点, const 属性组& 组, pugi::xml_node 元) {
    本元 = 元;
    for (auto 名 : 各节点属性)
      if (auto* 文 = 组.查(名)) {
        字段::深入 层(*this, std::string(名));
        设一项(点, 名, std::string(*文));
      }
  }

  void 设一项(节点& 点, std::string_view 名, const std::string& 文) {
    if (名 == "名") return 点.设名(文);
    if (名 == "标签") return void(点.标签 = 文);
    if (名 == "锚点") return 设锚点(点, 文);
    if (名 == "铺满") return 设铺满(点, 文);
    if (名 == "轴心")
      if (auto* 位 = 查锚位(文)) return 点.设轴心(位->轴心);
    数据值 值 = 文;
    向量2 对;
    float 数 = 0;
    bool 是 = false;
    int 层 = 0;
    if (名 == "轴心" && 字段::读(值, 对, *this)) 点.设轴心(对);
    if (名 == "尺寸" && 字段::读(值, 对, *this)) 点.设尺寸差(对);
    if (名 == "位置" && 字段::读(值, 对, *this)) 点.设位置(对);
    if (名 == "缩放" && 字段::读(值, 对, *this)) 点.设缩放(对);
    if (名 == "旋转" && 字段::读(值, 数, *this)) 点.设旋转(数);
    if (名 == "隐藏" && 字段::读(值, 是, *this)) 点.显示(!是);
    if (名 == "忽略布局" && 字段::读(值, 是, *this)) 点.忽略布局 = 是;
    if (名 == "渲染层" && 字段::读(值, 层, *this)) 点.设渲染层(层);
  }

  std::vector<float> 各数(const std::string& 文) {
    std::vector<float> 出;
    auto 换 = 文;
    // 0 0 1 1 becomes 0;0;1;1, the form the list reader takes.
    std::replace(换.begin(), 换.end(), ' ', ';');
    字段::读(数据值(换), 出, *this);
    return 出;
  }

  void 设锚点(节点& 点, const std::string& 文) {
    if (auto* 位 = 查锚位(文)) {
      点.设锚点(位->小, 位->大);
      // A named anchor brings its pivot along; the numeric forms leave the pivot unchanged.
      return 点.设轴心(位->轴心);
    }
    auto 数 = 各数(文);
    if (数.size() == 4) return 点.设锚点({数[0], 数[1]}, {数[2], 数[3]});
    if (数.size() == 2) return 点.设锚点({数[0], 数[1]});
    报告("应为锚点的名字、两个或四个数，写的是“" + 文 + "”");
  }

  void 设铺满(节点& 点, const std::string& 文) {
    auto 数 = 各数(文);
    if (数.size() == 1) return 点.铺满(数[0], 数[0], 数[0], 数[0]);
    if (数.size() == 2) return 点.铺满(数[0], 数[1], 数[0], 数[1]);
    if (数.size() == 4) return 点.铺满(数[0], 数[1], 数[2], 数[3]);
    报告("应为一个、两个或四个数，写的是“" + 文 + "”");
  }

  void 查剩余(const 属性组& 组, pugi::xml_node 元) {
    // 节点 is accepted on 改 because there it holds the path to the target.
    for (auto& [名, 值] : 组.各项)
      if (!是节点属性(名) && 名 != "公开" && !(名 == "节点" && std::string_view(元.name()) == "改"))
        报告于(元, "节点没有属性“", 名, "”");
  }

  // ---- 第二步：填 ----

  void 填(一项& 项) {
    本元 = 项.元;
    本节点 = 项.处;
    字段::深入 层(*this, std::string(项.字段));
    // 件 is null when the published path or component is not found in the copy.
    if (!项.件) return 报告("公开的组件不见了");
    bool 开 = true;
    // 启用 switches the component itself; a value that cannot be read as a boolean goes on to the
    // ordinary fields.
    if (项.字段 == "启用" && 字段::读(项.值, 开, *this)) return 项.件->设启用(开);
    if (!项.件->类型()->读字段(*项.件, 项.字段, 项.值, *this)) 报告("“" + std::string(项.件->类型()->名) + "”没有这个字段");
  }

  static 组件* 找公开组件(节点& 根, const 模板::公开项& 项) {
    节点* 点 = 项.节点路径 == "." ? &根 : 根.按路径(项.节点路径);
    if (点)
      for (组件* 件 : 点->各组件())
        if (件->类型() && 件->类型()->名 == 项.组件) return 件;
    return nullptr;
  }

  // "文字=标题:文本标签.文本; 点击=.:按钮.点击"
  void 记公开(const std::string& 文) {
    字段::深入 层(*this, "公开");
    std::vector<std::string> 各条;
    字段::读(数据值(文), 各条, *this);
    for (auto& 条 : 各条) {
      // A search from npos gives npos again, so testing the last position covers all three. In
      // 点击=.:按钮.点击 the search for the point starts at the colon, so the path may be a single dot.
      size_t 等 = 条.find('='), 冒 = 条.find(':', 等), 点 = 条.find('.', 冒);
      if (点 == 条.npos) {
        报告("应为 名=节点路径:组件.字段，写的是“" + 条 + "”");
        continue;
      }
      模板::公开项 项{条.substr(等 + 1, 冒 - 等 - 1), 条.substr(冒 + 1, 点 - 冒 - 1), 条.substr(点 + 1)};
      if (!找公开组件(*根, 项)) 报告("没有“" + 条 + "”所指的组件");
      成品.公开[条.substr(0, 等)] = std::move(项);
    }
  }

  const 模板& 成品;
  std::string_view XML;
  pugi::xml_node 本元;
  节点* 根 = nullptr;
  节点* 本节点 = nullptr;
  std::vector<一项> 待填;
  std::vector<组件*> 新挂;
};

模板::~模板() {
  if (根_) 根_->销毁();
}

节点* 模板::根() const {
  if (已读) return 根_;
  std::string 文;
  if (资源::读文件(路径 + ".xml", 文))
    读(文);
  else
    问题_.push_back(路径 + ".xml：读不了这个文件");
  for (auto& 一个 : 问题_) 日志::错误("[模板] " + 一个);
  return 根_;
}

const std::vector<std::string>& 模板::问题() const {
  根();
  return 问题_;
}

void 模板::读(std::string_view XML) const {
  已读 = true;  // 绕回自己的模板读到的是空根，由用它的地方报告
  模板读手(*this, XML).读();
}

std::unique_ptr<模板> 模板::解析(std::string_view XML, std::string 路径, std::vector<std::string>& 问题簿) {
  auto 新 = std::make_unique<模板>(std::move(路径));
  // Marks the template as read, so 根 does not look for a file.
  新->读(XML);
  问题簿.insert(问题簿.end(), 新->问题_.begin(), 新->问题_.end());
  return 新;
}

节点* 模板::实例化(节点* 父) const { return 根() ? 根()->复制(父) : nullptr; }
