/*
 * Turns changed values into redraws: a graphic marks its trace and its node, while a material,
 * which does not know its users, raises its own version and the global picture version.
 */
#include "图形.hpp"
#include "帧阶段.hpp"
#include "画迹.hpp"
#include "节点.hpp"

namespace {
template <class 表型, class 值型> 值型 查(const 表型& 表, const std::string& 名, 值型 缺省) {
  auto 处 = 表.find(名);
  return 处 == 表.end() ? 缺省 : 处->second;
}
}  // namespace

float 材质::数(const std::string& 名, float 缺省) const { return 查(各数, 名, 缺省); }
色彩 材质::颜色(const std::string& 名, 色彩 缺省) const { return 查(各色, 名, 缺省); }
bool 材质::开关(const std::string& 名) const { return 查(各开关, 名, false); }
void 材质::设数(const std::string& 名, float 值) {
  各数[名] = 值;
  变了();
}
void 材质::设颜色(const std::string& 名, 色彩 值) {
  各色[名] = 值;
  变了();
}
void 材质::设开关(const std::string& 名, bool 开) {
  各开关[名] = 开;
  变了();
}
void 材质::变了() {
  ++版本_;
  ++引擎::现版本.画面;
}

图形::图形() = default;
// Defined here because destroying 迹 needs the full type 画迹.
图形::~图形() = default;

void 图形::设颜色(色彩 值) {
  if (颜色_ == 值) return;
  颜色_ = 值;
  变脏();
}
void 图形::设材质(std::shared_ptr<材质> 值) {
  if (材质_ == 值) return;
  材质_ = std::move(值);
  变脏();
}
void 图形::变脏() {
  if (迹) 迹->可照抄 = false;
  if (本节点()) 本节点()->标记变化();
}
