/*
 * One portrait button: 初始化 ties it to a panel and an option, and a click hands that option to the
 * panel.
 */
#include "开局立绘行逻辑.hpp"
#include "../data/开局立绘配置.hpp"
#include "../platform/图像.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/节点.hpp"
#include "../platform/若有.hpp"
#include "开局面板逻辑.hpp"

登记组件(开局立绘行逻辑)

void 开局立绘行逻辑::初始化(开局面板逻辑* 所属, const 开局立绘项* 选项) {
  面板 = 所属;
  _选项 = 选项;
  若有::设精灵(立绘图, 选项 ? 选项->立绘 : nullptr);
  // Without an option the sign is blank; an option that is not male shows ♀.
  若有::设文本(序号文本, !选项 ? "" : 选项->性别 == 性别类型::男 ? "♂" : "♀");
  刷新选中(false);
}

void 开局立绘行逻辑::刷新选中(bool 选中) {
  若有::设颜色(底色, 选中 ? 色彩{1, 0.82f, 0.4f, 1} : 色彩{0.22f, 0.23f, 0.31f, 1});
}

void 开局立绘行逻辑::点击() {
  if (面板) 面板->选择立绘(_选项);
}
