/*
 * Fills one skill row with name, grade and attribute icons, and marks a skill the current person
 * has learnt. Clicking opens the detail box for whoever is current at that moment.
 */
#include "转职技能行逻辑.hpp"
#include "../../data/技能配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/若有.hpp"
#include "人物属性面板逻辑.hpp"
#include "已习得技能行逻辑.hpp"
#include "技能详情框逻辑.hpp"

登记组件(转职技能行逻辑)

void 转职技能行逻辑::初始化(人物属性面板逻辑* 面板, const 技能配置* 技能) {
  bool 会了 = 技能详情框逻辑::已习得技能(面板->当前人物, 技能);
  若有::设文本(文本, (会了 ? "<size=24><color=#77EE77>（已习得）</color></size>" : "") + 技能->技能名称 + "（" + 枚举名(技能->品阶) + "）");
  已习得技能行逻辑::画属性(属性图标, 技能);
  // The handle lets a click detect a panel that is gone.
  若有::点击时(按钮, [面板 = 句柄(面板), 技能] {
    if (!面板 || !面板->技能详情框) return 日志::警告("转职技能行未绑定技能详情框，无法显示技能详情");
    面板->技能详情框->显示(技能, 面板->当前人物);
  });
}
