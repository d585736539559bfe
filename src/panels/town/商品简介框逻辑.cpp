/*
 * Builds and fills a floating box that describes one item definition. 显示 replaces the box already
 * open, instantiates the prefab under the UI root, lets 初始化 write the fields, and then sizes and
 * places the box beside the given point or the pointer. The static 当前 refers to the open box, and
 * 每帧 passes its node to a shared helper that closes it on a press outside.
 */
#include "商品简介框逻辑.hpp"
#include "../../data/技能卷轴.hpp"
#include "../../data/技能配置.hpp"
#include "../../data/职业配置.hpp"
#include "../../data/转职卷轴.hpp"
#include "../../data/食材配置.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/布局.hpp"
#include "../../platform/指针.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/模板.hpp"
#include "../../platform/画布.hpp"
#include "../../platform/若有.hpp"
#include "../../player/玩家数据.hpp"
#include "../../player/静态工具.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/物品格逻辑.hpp"
#include "../character/技能文本工具.hpp"
#include "../character/物品简介框逻辑.hpp"

登记组件(商品简介框逻辑)

商品简介框逻辑* 商品简介框逻辑::显示(const 物品配置* 物品, std::optional<向量2> 屏幕点, int 品阶) {
  if (!物品) return nullptr;
  auto* 预制体 = 资源::取模板("预制体/商品简介框");
  if (!预制体) return 日志::警告("缺少 预制体/商品简介框，商品简介打不开"), nullptr;
  // The old box goes only after the prefab has been found, so a missing prefab leaves the open one
  // as it was.
  if (当前) 当前->本节点()->销毁();
  auto* 界面 = UI管理器::Instance();
  auto* 布 = 画布::场景首个();
  节点* 框 = 预制体->实例化(界面 ? 界面->本节点() : 布 ? 布->本节点() : nullptr);
  if (界面 && 界面->消息层) 框->置于其下(*界面->消息层);  // 提示与关窗口时的问话，都不被它盖住
  当前 = 框->取<商品简介框逻辑>();
  if (!当前) return nullptr;
  当前->那行 = 按钮::正按;
  // A negative grade means the definition's own: -1 takes 物品->品阶, while 0 is kept and later shows
  // no grade.
  当前->初始化(*物品, 品阶 >= 0 ? 品阶 : 物品->品阶);
  // Layout comes before placement, because the box's final size depends on the text just written.
  布局组::重排子树(*框);  // 高矮随内容
  画布::放在指旁(*框, 屏幕点.value_or(指针::位置()));
  return 当前;
}

std::string 商品简介框逻辑::构建特殊文本(const 物品配置& 物品) {
  if (auto* 晶石 = dynamic_cast<const 技能卷轴*>(&物品); 晶石 && 晶石->技能)
    return 文本::格式("习得技能：{0}（{1}）", 晶石->技能->技能名称, 枚举名(晶石->技能->品阶));
  if (auto* 水晶 = dynamic_cast<const 转职卷轴*>(&物品); 水晶 && 水晶->职业) return "解锁职业：" + 水晶->职业->职业名称;
  return "";
}

static std::string 简介文本(const 物品配置& 物品, int 品阶) {
  if (auto* 食材 = dynamic_cast<const 食材配置*>(&物品)) return 食材->生成简介文本(品阶);
  auto* 晶石 = dynamic_cast<const 技能卷轴*>(&物品);
  auto 效果 = 晶石 && 晶石->技能 ? 技能文本工具::晶石效果简介(晶石->技能) : "";
  return 物品.描述 + (效果.empty() ? "" : "\n<color=#7CE07C>" + 效果 + "</color>");
}

void 商品简介框逻辑::初始化(const 物品配置& 物品, int 品阶) {
  auto* 玩家 = 玩家数据::Instance();
  bool 有品阶 = 品阶 >= 1 && 品阶 <= 5;
  若有::设精灵(物品图标, 物品.物品图标);
  若有::设文本(物品名称, 静态工具::获取带品质颜色名称(物品.物品名, 品阶));
  若有::设文本(物品品阶, 有品阶 ? 静态工具::获取品阶名称(品阶) : "");
  若有::设文本(物品类型, 物品简介框逻辑::类型文本(物品));
  若有::设文本(物品境界, 物品.境界 <= 0 ? "境界：全域" : "境界：" + 静态工具::中文数字(物品.境界) + "阶");
  若有::设文本(持有数文本, 文本::格式("持有数：{0}", 玩家 ? 玩家->查询物品总数(&物品) : 0));
  若有::设文本(物品价值, 文本::数(物品.价值));
  auto 特殊 = 构建特殊文本(物品);
  若有::设文本(物品特殊, 特殊);
  若有::显示(物品特殊, !特殊.empty());
  若有::设文本(物品简介, 简介文本(物品, 品阶));
  // Grades outside 1 to 5 stop here: the grade label was blanked above, and colours and frame stay
  // as the prefab has them.
  if (!有品阶) return;
  auto 色 = 物品简介框逻辑::品阶色(品阶);
  若有::设颜色(物品品阶, 色);
  若有::设颜色(品质色, 色);
  若有::设精灵(物品图标框, 物品格逻辑::品质精灵(品阶));
}

void 商品简介框逻辑::每帧() { 物品简介框逻辑::点在外面就收起(*本节点(), 那行); }
