/*
 * Holds the size of the game area and fits the canvases to it. 屏幕::设尺寸 makes the canvases
 * recompute their scale and size, and the remaining components change state that is read from
 * elsewhere, marking their node as changed.
 */
#include "画布.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "数值.hpp"
#include "节点.hpp"
#include <cmath>
#include <cstdio>
#include <cstdlib>

登记组件(画布)
登记组件(画布组)
登记组件(矩形遮罩)
登记组件(地图相机)

namespace {
// 没有窗口时的大小；YUANTU_SCREEN=1080x2250 得到足尺的截图。
向量2 起始尺寸() {
  // Without a usable value the screen is half the design size, 540 by 1125.
  int 宽, 高;
  const char* 文 = std::getenv("YUANTU_SCREEN");
  if (文 && std::sscanf(文, "%dx%d", &宽, &高) == 2 && 宽 > 0 && 高 > 0) return {float(宽), float(高)};
  return 屏幕::设计尺寸 * 0.5f;
}
向量2 大小 = 起始尺寸();

// 世界画布只出现在地图相机的画面里，屏幕上的点换算不到它上面。
[[maybe_unused]] const bool 已登记换算 = 引擎::登记屏幕换算([](const 节点& 物, 向量2 屏幕点, 向量2& 世界点) {
  auto* 所在 = 画布::所在(物);
  世界点 = 屏幕点;
  return !所在 || 所在->方式 != 画布方式::世界;
});
[[maybe_unused]] const bool 已登记复位 = 引擎::登记复位([] { 大小 = 起始尺寸(); });
}  // namespace

float 屏幕::宽() { return 大小.x; }
float 屏幕::高() { return 大小.y; }
void 屏幕::设尺寸(int 宽, int 高) {
  向量2 新{float(std::max(宽, 1)), float(std::max(高, 1))};
  if (std::exchange(大小, 新) == 新) return;
  for (auto* 一个 : 场景::找全部<画布>(true)) 一个->重算();
}

// 两轴的比例按对数混合：等权时，宽一倍、高一半正好抵消。
float 画布::缩放系数() const {
  if (方式 == 画布方式::世界) return 1;
  // With a reference of 1080 by 2250 and a screen of 540 by 2250, 匹配 0 gives 0.5, 匹配 1 gives 1 and
  // 匹配 0.5 gives about 0.71.
  float 横 = 屏幕::宽() / 参考尺寸.x, 竖 = 屏幕::高() / 参考尺寸.y;
  float 系数 = std::pow(横, 1 - 匹配) * std::pow(竖, 匹配);
  return 系数 > 0 && std::isfinite(系数) ? 系数 : 1;
}

// 嵌套的画布只改变次序，大小与位置照常。
void 画布::重算() {
  节点* 物 = 本节点();
  if (方式 == 画布方式::世界 || (物->父() && 所在(*物->父()))) return;
  float 系数 = 缩放系数();
  物->设缩放(系数);
  // Dividing by the scale makes the scaled node cover the screen again: 540 pixels at 0.5 need a
  // width of 1080.
  物->设尺寸(屏幕::尺寸() / 系数);
  物->设世界位置(屏幕::尺寸() * 物->轴心());
}

画布* 画布::所在(const 节点& 物) { return 物.向上取<画布>(); }

画布* 画布::场景首个() { return 场景::根()->向下取<画布>(true); }

void 画布::放在指旁(节点& 框, 向量2 屏幕点) {
  auto* 布 = 所在(框);
  float 比 = 布 ? 布->缩放系数() : 1, 间隔 = 14 * 比, 留边 = 8 * 比;
  矩形 现 = 框.世界包围();
  float 左 = 屏幕点.x + 间隔;
  // At scale 1 on a 1080 screen, a box 300 wide beside a finger at 900 would end at 1214, past
  // 1072, so it moves left to 586.
  if (左 + 现.宽 > 屏幕::宽() - 留边) 左 = 屏幕点.x - 间隔 - 现.宽;
  向量2 到{数值::夹(左, 留边, 屏幕::宽() - 留边 - 现.宽),
           数值::夹(屏幕点.y - 现.高 / 2, 留边, 屏幕::高() - 留边 - 现.高)};
  if (矩形{到.x, 到.y, 现.宽, 现.高}.包含(屏幕点)) {  // 两边都放不下：让到上面，再不然下面，别盖住刚点的
    到.y = 屏幕点.y + 间隔;
    if (到.y + 现.高 > 屏幕::高() - 留边) 到.y = std::max(屏幕点.y - 间隔 - 现.高, 留边);
  }
  框.设世界位置(框.世界位置() + 到 - 向量2{现.x, 现.y});
}

void 画布组::设透明度(float 值) {
  if (std::exchange(透明度_, 值) != 值) 本节点()->标记变化();
}
void 画布组::收指针(bool 收) {
  可交互 = 挡指针 = 收;
  本节点()->标记变化();
}
bool 画布组::允许交互(const 节点& 物) {
  for (const 节点* 看 = &物; 看; 看 = 看->父()) {
    auto* 组 = 看->取<画布组>();
    if (!组 || !组->启用()) continue;
    // Asked before 不理上级, so a group that ignores its parents can still forbid interaction itself.
    // Disabled groups are passed over.
    if (!组->可交互) return false;
    if (组->不理上级) return true;
  }
  return true;
}

void 矩形遮罩::设藏着(float 上, float 下) {
  // Limited to half the height so that the two fades do not overlap: with 柔边 40 and a height of
  // 60, each side gets at most 30.
  auto 收 = [this](float 长) { return 数值::夹(长, 0.0f, std::min(柔边, 本节点()->高() / 2)); };
  float 旧上 = std::exchange(上隐_, 收(上)), 旧下 = std::exchange(下隐_, 收(下));
  if (旧上 != 上隐_ || 旧下 != 下隐_) 本节点()->标记变化();
}

void 地图相机::设目标(std::shared_ptr<画面纹理> 值) {
  目标_ = std::move(值);
  标记变化();
}
void 地图相机::标记变化() { 本节点()->标记变化(); }
