/*
 * Creates small windows and plays their entry and exit. Entry and exit share 退完, the step that
 * hides or destroys the window once it has faded.
 */
#include "小窗.hpp"
#include "../platform/图形.hpp"
#include "../platform/日志.hpp"
#include "../platform/模板.hpp"
#include "../platform/画布.hpp"
#include "../platform/补间.hpp"
#include "../platform/资源.hpp"
#include "UI管理器.hpp"
#include "界面动效.hpp"

登记组件(小窗)

节点* 小窗::造(const std::string& 模板路径, const std::string& 没有界面, const std::string& 没有模板) {
  auto* 界面 = UI管理器::Instance();
  if (!界面 || !界面->面板层) {
    if (!没有界面.empty()) 日志::警告(没有界面);
    return nullptr;
  }
  auto* 预制体 = 资源::取模板(模板路径);
  节点* 新 = 预制体 ? 预制体->实例化(界面->面板层) : nullptr;
  if (!新) 日志::错误(没有模板);
  return 新;
}

void 小窗::启用时() {
  退完 = {};
  if (UI管理器::预实例化中) return;
  界面动效::面板进场(框);
  auto* 幕 = 背景按钮 ? 背景按钮->取<图形>() : nullptr;
  if (!幕) return;
  // A negative value means not yet measured; reading it once keeps a half-faded alpha from being
  // taken for the resting one.
  if (幕浓 < 0) 幕浓 = 幕->透明度();
  幕->设透明度(0);
  补间::透明(幕, 幕浓, 界面动效::遮罩淡入时长);
}

void 小窗::停用时() {
  // A window hidden halfway through its exit still gets its final step. The exchange empties the
  // field first, so hiding again from inside cannot run it twice.
  if (auto 做 = std::exchange(退完, {})) 做();
  if (框) 界面动效::面板收场立即(框);
  if (auto* 组 = 本节点()->取<画布组>()) 组->收指针(true);
  auto* 幕 = 背景按钮 ? 背景按钮->取<图形>() : nullptr;
  if (!幕 || 幕浓 < 0) return;
  补间::终止(幕);
  幕->设透明度(幕浓);
}

void 小窗::退场(bool 销毁) {
  auto* 组 = 界面动效::确保画布组(本节点());
  补间::终止(组);
  组->收指针(false);
  if (auto* 幕 = 背景按钮 ? 背景按钮->取<图形>() : nullptr) 补间::透明(幕, 0, 界面动效::遮罩淡出时长);
  退完 = [窗 = 句柄(本节点()), 销毁] {
    if (!窗) return;
    销毁 ? 窗->销毁() : 窗->隐藏();
  };
  界面动效::面板退场(框, 退完);
}
