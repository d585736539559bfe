/*
 * Fills a skin's row with what the caller worked out: colour, status and click action come from
 * outside, so the row holds no rules about ownership.
 */
#include "皮肤行逻辑.hpp"
#include "../../data/皮肤库.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"

登记组件(皮肤行逻辑)

void 皮肤行逻辑::应用(const 皮肤项& 项, 色彩 底色, bool 穿着, const std::string& 状态, std::function<void()> 选中) {
  若有::设精灵(缩略图, 项.立绘);
  若有::设文本(名称文本, 项.皮肤名);
  若有::设文本(说明文本, 项.说明);
  若有::设文本(状态文本, 状态);
  若有::设颜色(底图, 底色);
  若有::显示(穿着框, 穿着);
  若有::点击时(按钮, std::move(选中));
}
