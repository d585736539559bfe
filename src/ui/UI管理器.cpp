#include "UI管理器.hpp"
#include "../frontend/开局面板逻辑.hpp"
#include "../panels/character/人物选择面板逻辑.hpp"
#include "../panels/character/服装面板逻辑.hpp"
#include "../panels/character/物品简介框逻辑.hpp"
#include "../panels/town/强化面板逻辑.hpp"
#include "../panels/town/批量处理面板逻辑.hpp"
#include "../panels/town/晶片赌博面板逻辑.hpp"
#include "../panels/town/烹饪结算弹窗逻辑.hpp"
#include "../panels/town/烹饪面板逻辑.hpp"
#include "../panels/town/装备赌博面板逻辑.hpp"
#include "../panels/town/重铸面板逻辑.hpp"
#include "../panels/town/魔导器面板逻辑.hpp"
#include "../data/物品实例.hpp"
#include "../platform/图形.hpp"
#include "../platform/场景查找.hpp"
#include "../platform/多播.hpp"
#include "../platform/布局.hpp"
#include "../platform/指针.hpp"
#include "../platform/日志.hpp"
#include "../platform/模板.hpp"
#include "../platform/画布.hpp"
#include "../frontend/平台服务.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/成就管理器.hpp"
#include "引导管理器.hpp"
#include "提醒框逻辑.hpp"
#include "界面动效.hpp"
#include "确认弹窗逻辑.hpp"
#include <optional>

登记组件(UI管理器)

句柄<UI管理器> UI管理器::_instance;
std::string UI管理器::待显示消息;
bool UI管理器::预实例化中 = false;

static std::optional<std::vector<std::string>> 捕获的提示;

static const bool 已登记复位 = 引擎::登记复位([] {
  UI管理器::待显示消息.clear();
  UI管理器::预实例化中 = false;
  捕获的提示.reset();
});

UI管理器* UI管理器::Instance() {
  if (_instance.曾设置() && !_instance) _instance = 场景::找<UI管理器>();
  return _instance;
}

void UI管理器::创建时() {
  if (_instance && _instance != this) return 本节点()->销毁();
  _instance = this;
  if (!面板层) 日志::错误("面板层缺少矩形组件！请添加。");
  if (!遮罩预制体) return 日志::错误("请在UI管理器挂载遮罩预制体！");
  全局遮罩实例 = 遮罩预制体->实例化(遮罩层);
  if (!全局遮罩实例) return;
  if (auto* 画 = 全局遮罩实例->取<图形>()) 遮罩原始颜色 = 画->颜色();
  全局遮罩实例->隐藏();
}

void UI管理器::开始时() {
  当前场景ID_ = 场景::当前序号();
  初始化场景面板();
  刷新引导按钮();
  std::string 消息 = std::exchange(待显示消息, {});
  if (消息.empty()) return;
  if (消息框)
    消息提示(消息);
  else
    日志::警告("[UI管理器] 待显示消息未弹出（缺少消息框预制体）：" + 消息);
}

// ---- 场景面板 ----

void UI管理器::初始化场景面板() {
  暂设 期间(预实例化中, true);
  for (auto* 预制体 : 面板预制体列表) {
    if (!预制体 || !预制体->根()) continue;
    const std::string& 名 = 预制体->根()->名();
    if (面板字典.contains(名)) continue;
    节点* 面板 = 预制体->实例化(面板层);
    面板原始尺寸字典[名] = 面板->尺寸();
    适配外部面板(面板);
    面板->隐藏();
    面板字典[名] = 面板;
  }
}

节点* UI管理器::取场景面板(const std::string& 面板名称) const {
  auto 处 = 面板字典.find(面板名称);
  return 处 == 面板字典.end() ? nullptr : 处->second.取();
}

void UI管理器::适配外部面板(节点* 面板) {
  if (!面板) return;
  面板->设缩放(1);
  适配面板(面板, 面板->尺寸());
}

// 整个放进面板层。高的贴着底边，拇指够得到它的按钮。
void UI管理器::适配面板(节点* 面板, 向量2 设计尺寸) {
  if (!面板 || !面板层) return;
  向量2 贴{0.5f, 设计尺寸.y > 沉底高度阈值 ? 0 : 0.5f}, 层 = 面板层->尺寸();
  面板->设锚点(贴);
  面板->设轴心(贴);
  面板->设位置({});
  面板->设尺寸差(设计尺寸);
  if (层.x > 0 && 层.y > 0) 面板->设缩放(std::min(层.x / 设计尺寸.x, 层.y / 设计尺寸.y));
  界面动效::取基缩放(面板, 面板->缩放().x);  // 此后的进出都以它为准
}

void UI管理器::打开面板(const std::string& 面板名称) {
  关闭面板立即();
  节点* 面板 = 取场景面板(面板名称);
  if (!面板) return 日志::警告("未找到面板: " + 面板名称 + "，请检查是否已初始化或名称是否正确");
  适配面板(面板, 面板原始尺寸字典[面板名称]);
  展示(*面板, 面板名称);
}

void UI管理器::展示(节点& 面板, const std::string& 上报名) {
  面板.显示();
  界面动效::面板进场(&面板);
  界面动效::遮罩淡入(全局遮罩实例, 遮罩原始颜色);
  当前面板 = &面板;
  已打开面板_ = true;
  if (退场中面板 == &面板) 退场中面板 = nullptr;  // 退到一半又回来了
  if (!上报名.empty()) 引导管理器::上报面板已打开(上报名);
}

static void 收起(节点* 面板) {
  if (!面板) return;
  界面动效::面板收场立即(面板);
  面板->隐藏();
}

void UI管理器::关闭面板() {
  节点* 面板 = 当前面板;
  auto* 锅 = 面板 ? 面板->取<烹饪面板逻辑>() : nullptr;
  if (锅 && !锅->允许关闭面板()) return;
  当前面板 = nullptr;
  已打开面板_ = false;
  if (面板) {
    收起(退场中面板);
    退场中面板 = 面板;
    界面动效::面板退场(面板, [this, 退场 = 句柄(面板)] {
      if (退场中面板 == 退场) 退场中面板 = nullptr;
      if (退场) 退场->隐藏();
    });
  }
  界面动效::遮罩淡出(全局遮罩实例);
  刷新引导按钮();
}

void UI管理器::关闭面板立即() {
  收起(std::exchange(当前面板, nullptr));
  收起(std::exchange(退场中面板, nullptr));
  已打开面板_ = false;
  界面动效::遮罩立即隐藏(全局遮罩实例);
  刷新引导按钮();
}

// ---- 首次打开时才造的面板 ----

节点* UI管理器::取固定面板(const std::string& 名) const {
  auto 处 = 固定面板缓存.find(名);
  return 处 == 固定面板缓存.end() ? nullptr : 处->second.取();
}

template <class 逻辑> 逻辑* UI管理器::备好(const std::string& 名, const 模板* 预制体, bool 弹窗) {
  if (节点* 已有 = 取固定面板(名)) return 已有->取<逻辑>();
  节点* 面板 = 预制体 ? 预制体->实例化(弹窗 ? 本节点() : 面板层.取()) : nullptr;
  if (!面板) {
    日志::错误("UI管理器 未拖 " + 名 + "预制体，无法打开" + 名);
    return nullptr;
  }
  面板->设名(名);
  auto* 脚本 = 面板->取<逻辑>();
  if (!脚本) {
    面板->销毁();
    if (!弹窗) 日志::错误(名 + "预制体缺少 " + 名 + "逻辑 脚本");
    return nullptr;
  }
  if (!弹窗) 适配外部面板(面板);
  面板->隐藏();
  固定面板缓存[名] = 面板;
  return 脚本;
}

void UI管理器::打开魔导器面板() {
  关闭面板立即();
  if (auto* 面板 = 备好<魔导器面板逻辑>("魔导器面板", 魔导器面板预制体)) 展示(*面板->本节点(), "魔导器面板");
}
装备赌博面板逻辑* UI管理器::打开装备赌博面板() {
  关闭面板立即();
  auto* 面板 = 备好<装备赌博面板逻辑>("装备赌博面板", 装备赌博面板预制体);
  if (面板) 展示(*面板->本节点());
  return 面板;
}
晶片赌博面板逻辑* UI管理器::打开晶片赌博面板() {
  关闭面板立即();
  auto* 面板 = 备好<晶片赌博面板逻辑>("晶片赌博面板", 晶片赌博面板预制体);
  if (面板) 展示(*面板->本节点());
  return 面板;
}
void UI管理器::打开服装面板(人物数据* 人物) {
  关闭面板立即();
  auto* 面板 = 备好<服装面板逻辑>("服装面板", 服装面板预制体);
  if (!面板) return;
  展示(*面板->本节点());
  面板->打开(人物);
}
开局面板逻辑* UI管理器::打开开局面板() {
  auto* 面板 = 备好<开局面板逻辑>("开局面板", 开局面板预制体);
  if (!面板) return nullptr;
  展示(*面板->本节点());
  面板->初始化();
  return 面板;
}

// 强化与重铸浮在一切面板之上，不算当前面板。
template <class 逻辑>
逻辑* UI管理器::打开弹窗(const std::string& 名, const 模板* 预制体, const std::shared_ptr<物品实例>& 物品) {
  if (!物品 || !物品->数据) return nullptr;
  auto* 弹窗 = 备好<逻辑>(名, 预制体, true);
  if (弹窗 && 弹窗->打开(物品)) {
    弹窗->本节点()->显示();
    界面动效::面板进场(弹窗->本节点());
  }
  return 弹窗;
}
强化面板逻辑* UI管理器::打开强化面板(const std::shared_ptr<物品实例>& 物品) {
  return 打开弹窗<强化面板逻辑>("强化面板", 强化面板预制体, 物品);
}
重铸面板逻辑* UI管理器::打开重铸面板(const std::shared_ptr<物品实例>& 物品) {
  return 打开弹窗<重铸面板逻辑>("重铸面板", 重铸面板预制体, 物品);
}

void UI管理器::关闭固定面板(const std::string& 名) {
  节点* 面板 = 取固定面板(名);
  if (!面板 || !面板->自身显示()) return;
  if (当前面板 == 面板) return 关闭面板();
  收起(面板);
  界面动效::遮罩立即隐藏(全局遮罩实例);
}
void UI管理器::关闭魔导器面板() { 关闭固定面板("魔导器面板"); }
void UI管理器::关闭装备赌博面板() { 关闭固定面板("装备赌博面板"); }
void UI管理器::关闭晶片赌博面板() { 关闭固定面板("晶片赌博面板"); }
void UI管理器::关闭服装面板() { 关闭固定面板("服装面板"); }
void UI管理器::关闭开局面板() {
  节点* 面板 = 取固定面板("开局面板");
  if (!面板 || !面板->自身显示()) return 界面动效::遮罩立即隐藏(全局遮罩实例);
  关闭固定面板("开局面板");
}

bool UI管理器::有顶部弹窗打开() const {
  auto 开着 = [](const 节点* 物) { return 物 && 物->激活中(); };
  auto 窗开着 = [&](const 组件* 窗) { return 窗 && 开着(窗->本节点()); };
  return 开着(取固定面板("强化面板")) || 开着(取固定面板("重铸面板")) || 窗开着(人物选择面板逻辑::当前) ||
         窗开着(批量处理面板逻辑::当前) || 窗开着(烹饪结算弹窗逻辑::当前) || 窗开着(确认弹窗逻辑::当前);
}

void UI管理器::刷新引导按钮() {
  auto* 玩家 = 玩家数据::Instance();
  if (引导按钮) 引导按钮->显示(玩家 && 玩家->累计击杀BOSS数 > 0 && !玩家->引导好评已点击 && 平台服务::当前().有评价页());
}

// ---- 提示 ----

void UI管理器::提示(const std::string& 消息) {
  if (auto* 管理器 = Instance())
    管理器->消息提示(消息);
  else if (捕获的提示)
    捕获的提示->push_back(消息);
}

void UI管理器::消息提示(const std::string& message) {
  if (auto* 玩家 = 玩家数据::Instance()) {
    成就管理器::对账全部();
    if (玩家->消息提示关闭) return;
  }
  排队(message);
}

void UI管理器::警示(const std::string& 消息) {
  if (auto* 管理器 = Instance())
    管理器->排队(消息);
  else if (捕获的提示)
    捕获的提示->push_back(消息);
}

void UI管理器::排队(const std::string& 消息) {
  if (捕获的提示) return 捕获的提示->push_back(消息);
  if (!消息框 || !消息层) return 日志::警告("[UI管理器] 消息框/消息层缺失，消息未显示：" + 消息);
  消息队列.push_back(消息);
  if (!消息显示中) 播放下一条消息();
}

void UI管理器::播放下一条消息() {
  消息显示中 = false;
  while (!消息队列.empty() && !消息显示中) {
    std::string 消息 = std::move(消息队列.front());
    消息队列.pop_front();
    节点* 框 = 消息框->实例化(消息层);
    if (auto* 提醒 = 框 ? 框->取<提醒框逻辑>() : nullptr) {
      消息显示中 = true;
      提醒->初始化(消息, [this] { 播放下一条消息(); });
    } else {
      日志::警告("[UI管理器] 消息框预制体缺少 提醒框逻辑，本条消息跳过");
      if (框) 框->销毁();
    }
  }
}

void UI管理器::捕获提示() { 捕获的提示.emplace(); }

std::vector<std::string> UI管理器::取出提示() {
  return 捕获的提示 ? std::exchange(*捕获的提示, {}) : std::vector<std::string>{};
}

// ---- 物品简介 ----

void UI管理器::物品简介框显示(const std::shared_ptr<物品实例>& wp, 向量2 screenPos, bool 是否来自装备栏) {
  节点* 简介 = 简介框 ? 简介框->实例化(本节点()) : nullptr;
  if (!简介) return;
  if (auto* 逻辑 = 简介->取<物品简介框逻辑>()) 逻辑->初始化(wp, 是否来自装备栏);
  if (简介->已销毁()) return;
  布局组::重排子树(*简介);  // 高矮随内容
  画布::放在指旁(*简介, screenPos);
}
void UI管理器::物品简介框显示(const std::shared_ptr<物品实例>& wp, bool 是否来自装备栏) {
  物品简介框显示(wp, 指针::位置(), 是否来自装备栏);
}
