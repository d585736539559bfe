/*
 * Pays out gifts for ads watched. A claim covers the views after 最后领取的广告次数: first the fixed tiers,
 * then a gift repeated at each interval. That bookmark moves only as far as the tiers could be
 * handed out. Enabling the panel also gives holders of the ad-free card the tiers once. Both ways
 * end in 领完, which saves, so the player's fields have to be set before it.
 */
#include "感谢面板逻辑.hpp"
#include "../platform/剪贴板.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/日志.hpp"
#include "../platform/节点.hpp"
#include "../platform/若有.hpp"
#include "../player/玩家数据.hpp"
#include "../player/静态工具.hpp"
#include "../ui/UI管理器.hpp"
#include "../ui/界面动效.hpp"
#include "存档管理器.hpp"
#include "平台服务.hpp"
#include "平台配置.hpp"
#include "评价奖励.hpp"
#include <algorithm>
#include <climits>

登记组件(感谢面板逻辑)

void 感谢面板逻辑::创建时() { 更新广告次数显示(); }

void 感谢面板逻辑::启用时() {
  更新广告次数显示();
  若有::显示(评价按钮, 平台服务::当前().有评价页());
  若有::显示(群号按钮, !平台配置::当前().群号.empty());
  // Panels that are only being built in advance must not hand out gifts.
  if (!UI管理器::预实例化中) 检查免广卡直发();
}

void 感谢面板逻辑::更新广告次数显示() {
  if (auto* 玩家 = 玩家数据::Instance()) 若有::设文本(广告次数, 文本::格式("{0}次", 玩家->观看广告次数));
}

// 起点之后跨过了几个整十。
int 感谢面板逻辑::计算每十次轮数(int 上次次数, int 当前次数) const {
  // This also keeps a zero interval away from the divisions below.
  if (每十次间隔 <= 0 || 每十次起点次数 >= 当前次数) return 0;
  // With start 100 and interval 10, going from 95 to 123 gives 12 - 10 = 2 rounds, and from 118 to
  // 123 gives 12 - 11 = 1.
  return std::max(0, 当前次数 / 每十次间隔 - std::max(每十次起点次数, 上次次数) / 每十次间隔);
}

int 感谢面板逻辑::发放各档(int 上次, int 到, std::vector<std::string>& 获得, int& 份数) const {
  std::vector<const 广告档位*> 各档;
  for (auto& 档 : 广告奖励组)
    if (档.广告次数 > 上次 && 档.广告次数 <= 到) 各档.push_back(&档);
  // The answer is a bookmark, so lower tiers have to go out before higher ones.
  std::ranges::stable_sort(各档, {}, [](auto* 档) { return 档->广告次数; });
  for (auto* 档 : 各档) {
    std::string 得到 = 静态工具::发放奖励(&档->对应奖励);
    // An empty text means nothing was handed out. If the tier at 20 does not fit, the answer is
    // 19, and the next claim tries 20 again.
    if (得到.empty()) return 档->广告次数 - 1;
    获得.push_back(得到);
    ++份数;
  }
  return 到;
}

void 感谢面板逻辑::领取奖励() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家) return;
  int 上次 = 玩家->最后领取的广告次数, 份数 = 0;
  std::vector<std::string> 获得;
  int 到 = 发放各档(上次, 玩家->观看广告次数, 获得, 份数);
  // Rounds are counted up to 到, not to the views watched, so those past a blocked tier wait as
  // well.
  int 轮数 = 计算每十次轮数(上次, 到);
  // 一份 is a copy, so multiplying its value leaves the configured gift alone.
  for (auto 一份 : 每十次奖励组) {
    bool 是货币 = 一份.奖励类型 == 奖励类型::金币 || 一份.奖励类型 == 奖励类型::贤者之石碎片;
    // Currency goes out once with the amount multiplied, items once per round: 3 rounds of 50 gold
    // become one gift of 150. A configured value below 1 counts as 1.
    if (是货币) 一份.奖励值 = 数值::相乘(轮数, std::max(1, 一份.奖励值));
    for (int 次 = 0; 次 < (是货币 ? std::min(轮数, 1) : 轮数); ++次)
      if (auto 得到 = 静态工具::发放奖励(&一份); !得到.empty()) 获得.push_back(得到);
  }
  if (份数 == 0 && 轮数 == 0)
    return UI管理器::提示(到 < 玩家->观看广告次数 ? "仓库放不下了，腾出地方再来领" : "当前没有可领取的奖励");
  玩家->最后领取的广告次数 = 到;
  领完(获得.empty() ? 文本::格式("成功领取{0}个奖励！", 份数) : "领取成功：" + 拼接获得列表(获得));
}

void 感谢面板逻辑::检查免广卡直发() {
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || !玩家->免广卡 || 玩家->免广卡奖励已发) return;
  if (广告奖励组.empty()) return 日志::警告("[感谢面板] 免广卡直发奖励跳过：广告奖励组 未配置");
  std::vector<std::string> 获得;
  int 份数 = 0, 最高 = std::ranges::max(广告奖励组, {}, &广告档位::广告次数).广告次数;
  // INT_MIN sets no lower limit, so earlier claims play no part in which tiers go out.
  int 到 = 发放各档(INT_MIN, 最高, 获得, 份数);  // 放不下的留给以后照常领
  玩家->免广卡奖励已发 = true;
  // max keeps the bookmark from moving back.
  玩家->最后领取的广告次数 = std::max(玩家->最后领取的广告次数, 到);
  领完("免广卡：全部皮肤已解锁，奖励已发放" + (获得.empty() ? "" : "（" + 拼接获得列表(获得) + "）"));
}

void 感谢面板逻辑::领完(const std::string& 提示) {
  存档管理器::自动保存(true);
  更新广告次数显示();
  播放领取动效();
  UI管理器::提示(提示);
}

std::string 感谢面板逻辑::拼接获得列表(const std::vector<std::string>& 获得列表) {
  std::string 出;
  for (size_t i = 0; i < std::min(获得列表.size(), 消息展示上限); ++i) 出 += (i ? "、" : "") + 获得列表[i];
  // Eight gifts show the first six, followed by 等8项.
  return 获得列表.size() > 消息展示上限 ? 文本::格式("{0} 等{1}项", 出, int(获得列表.size())) : 出;
}

void 感谢面板逻辑::播放领取动效() {
  if (!广告次数) return;
  if (!原色) 原色 = 广告次数->颜色();
  界面动效::弹一下(广告次数->本节点(), 0.18f, 0.35f);
  界面动效::闪一下(广告次数, {1, 0.85f, 0.4f}, *原色);
}

void 感谢面板逻辑::复制群号() {
  剪贴板::写(平台配置::当前().群号);
  UI管理器::提示("已复制群号");
}

void 感谢面板逻辑::跳转评价() {
  if (评价奖励::去评价()) 存档管理器::自动保存(true);
}
void 感谢面板逻辑::关闭() {
  if (auto* 界面 = UI管理器::Instance()) 界面->关闭面板();
}
