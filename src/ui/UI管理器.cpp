/*
 * Runs a scene's interface root: it creates the scene panels hidden, opens one at a time over a
 * shared mask and animates them out. 当前面板 is the open panel and 退场中面板 the one still leaving;
 * opening another clears both first. 每帧 also removes a mask left behind by a destroyed panel,
 * starts waiting messages once the scene transition ends, and tells panels when the player's
 * luggage changes.
 */
#include "UI管理器.hpp"
#include "../panels/character/人物选择面板逻辑.hpp"
#include "../panels/town/批量处理面板逻辑.hpp"
#include "../panels/town/烹饪结算弹窗逻辑.hpp"
#include "../panels/town/烹饪面板逻辑.hpp"
#include "../platform/图形.hpp"
#include "../platform/场景查找.hpp"
#include "../platform/多播.hpp"
#include "../platform/日志.hpp"
#include "../platform/模板.hpp"
#include "../platform/画布.hpp"
#include "../frontend/平台服务.hpp"
#include "../player/玩家数据.hpp"
#include "场景过渡.hpp"
#include "引导管理器.hpp"
#include "看行李.hpp"
#include "界面动效.hpp"
#include "确认弹窗逻辑.hpp"

登记组件(UI管理器)

句柄<UI管理器> UI管理器::_instance;
std::string UI管理器::待显示消息;
bool UI管理器::预实例化中 = false;

// These statics outlive a scene, so they are cleared by a reset registered with the engine.
static const bool 已登记复位 = 引擎::登记复位([] {
  UI管理器::待显示消息.clear();
  UI管理器::预实例化中 = false;
});

UI管理器* UI管理器::Instance() {
  // Searches only if an instance was once set and is now gone; before the first one, null comes
  // back without a search.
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
  // Set before the waiting message is queued, so 排队 holds it back until the curtain opens.
  在幕后 = 场景过渡::过渡中();
  std::string 消息 = std::exchange(待显示消息, {});
  if (消息.empty()) return;
  if (消息框)
    消息提示(消息);
  else
    日志::警告("[UI管理器] 待显示消息未弹出（缺少消息框预制体）：" + 消息);
}

void UI管理器::每帧() {
  if (已打开面板_ && !当前面板) 关闭面板();  // 它没有关上就被销毁了，遮罩不能留着
  // 趁着黑幕，一帧备好一个面板的图：头一回打开它就不顿。
  if (在幕后 && 面板层 && 备到 < 面板层->子节点().size()) 画面::备图(*面板层->子节点()[备到++]);
  if (在幕后 && !场景过渡::过渡中()) {
    在幕后 = false;
    播放下一条消息();
  }
  auto* 玩家 = 玩家数据::Instance();
  // Stores the new stamp and compares it with the old in one step, so panels are told only on a
  // change. No player counts as 0.
  if (size_t 印 = 玩家 ? 玩家->行李印() : 0; std::exchange(行李印, 印) != 印)
    for (auto* 面板 : 场景::根()->向下全部<看行李>(true)) 面板->行李变了();
}

// ---- 场景面板 ----

void UI管理器::初始化场景面板() {
  暂设 期间(预实例化中, true);
  for (auto* 预制体 : 面板预制体列表) {
    if (!预制体 || !预制体->根()) continue;
    const std::string& 名 = 预制体->根()->名();
    // The first prefab with a given root name wins; later ones are skipped.
    if (面板字典.contains(名)) continue;
    节点* 面板 = 预制体->实例化(面板层);
    // Stored before fitting, so 打开面板 can fit again from the design size.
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

bool UI管理器::有面板(const std::string& 面板名称) const {
  return 固定模板(面板名称) || std::any_of(面板预制体列表.begin(), 面板预制体列表.end(), [&](auto* 预制体) {
           return 预制体 && 预制体->根() && 预制体->根()->名() == 面板名称;
         });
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
  // The smaller ratio fits both directions: a 1000x2000 panel in a 900x1600 layer gets min(0.9,
  // 0.8) = 0.8.
  if (层.x > 0 && 层.y > 0) 面板->设缩放(std::min(层.x / 设计尺寸.x, 层.y / 设计尺寸.y));
  界面动效::取基缩放(面板, 面板->缩放().x);  // 此后的进出都以它为准
}

void UI管理器::打开面板(const std::string& 面板名称) {
  // Runs before the lookup, so an unknown name still closes what was open.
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

void UI管理器::收起(节点* 面板) {
  if (!面板) return;
  界面动效::面板收场立即(面板);
  面板->隐藏();
}

void UI管理器::关闭面板() {
  节点* 面板 = 当前面板;
  auto* 锅 = 面板 ? 面板->取<烹饪面板逻辑>() : nullptr;
  // The cooking panel may refuse to close here; 关闭面板立即 does not ask it.
  if (锅 && !锅->允许关闭面板()) return;
  当前面板 = nullptr;
  已打开面板_ = false;
  if (面板) {
    // Only one panel is tracked as leaving, so an earlier one is hidden at once.
    收起(退场中面板);
    退场中面板 = 面板;
    // Captures a handle instead of a raw pointer, since the panel may be destroyed before the
    // animation ends.
    界面动效::面板退场(面板, [this, 退场 = 句柄(面板)] {
      if (退场中面板 == 退场) 退场中面板 = nullptr;
      if (退场) 退场->隐藏();
    });
  }
  界面动效::遮罩淡出(全局遮罩实例);
  刷新引导按钮();
}

void UI管理器::关闭面板立即() {
  constexpr int 够多了 = 8;  // 收起时另开一个的，也一并收起；两个互相打开时总得停下
  for (int 次 = 0; 次 < 够多了 && (当前面板 || 退场中面板); ++次) {
    // The member is emptied first, so code triggered by hiding the panel no longer sees it as
    // current.
    收起(std::exchange(当前面板, nullptr));
    收起(std::exchange(退场中面板, nullptr));
  }
  已打开面板_ = false;
  界面动效::遮罩立即隐藏(全局遮罩实例);
  刷新引导按钮();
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
