/*
 * Plays the game's own clips as rewarded videos. 请求视频 answers at once with a video; 放映 takes the
 * next clip and gives it and the callbacks to a new 短片逻辑. That stops game time, counts real time
 * and ends in 收场, which starts time again and reports the outcome. Preferences keep the rotation
 * and the day's count.
 */
#include "街坊广告.hpp"
#include "../platform/偏好.hpp"
#include "../platform/图像.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/模板.hpp"
#include "../platform/画布.hpp"
#include "../platform/补间.hpp"
#include "../platform/输入.hpp"
#include "../ui/UI管理器.hpp"
#include "../ui/音频管理器.hpp"
#include "Example.hpp"
#include <cmath>

登记资产(短片)
登记组件(短片逻辑)

namespace {
float 今天() {
  auto 现在 = 时钟::现在();
  // Year 2031, month 4, day 9 gives 310409. Without the century the number is small enough for a
  // float to hold exactly.
  return float((现在.年 % 100 * 100 + 现在.月) * 100 + 现在.日);
}
// A count stored on another day reads as 0, so nothing has to be reset at midnight.
float 今天看完() { return 偏好::读("短片日期") == 今天() ? 偏好::读("短片条数") : 0; }

void 记一条() {
  // The count has to be written before the date: with today's date already stored, yesterday's
  // count would be taken as today's.
  偏好::写("短片条数", 今天看完() + 1);
  偏好::写("短片日期", 今天());
  偏好::存盘();
}

// 一条接一条轮着来。
const 短片* 下一条() {
  auto 全部 = 资源::加载全部<短片>("配置/SO/短片");
  if (全部.empty()) return nullptr;
  // The stored place may lie past the end if there are fewer clips now: 7 with 3 clips becomes 2.
  auto 第 = size_t(数值::夹(偏好::读("短片轮到"), 0.0f, float(全部.size() - 1)));
  // The turn moves on at the pick, even if the clip is then left early; with 3 clips, 2 is
  // followed by 0.
  偏好::写("短片轮到", float((第 + 1) % 全部.size()));
  return 全部[第];
}

struct 街坊视频 : 激励视频 {
  bool 就绪() const override { return true; }
  void 放映(听者 听) override {
    auto* 管 = Example::Instance();
    bool 送钱 = 管 && ExampleRewardAd::是资源广告(管->奖励编号数);
    if (送钱 && 今天看完() >= 街坊广告::每天) {
      UI管理器::提示("今天送礼的短片都放完了，明天再来");
      // Nothing was shown, so only 关闭 is called and no reward is reported.
      return 听.关闭();
    }
    auto* 片 = 下一条();
    auto* 模板 = 资源::取模板("预制体/短片");
    if (!片 || !模板) throw std::runtime_error("没有短片可放");
    模板->实例化为<短片逻辑>(场景::常驻根())->放(*片, 送钱, std::move(听));
  }
};
}  // namespace

void 街坊广告::启动(启动选项, std::function<void(bool, std::string)> 完) { 完(true, ""); }
void 街坊广告::请求视频(视频位, std::function<void(std::shared_ptr<激励视频>)> 载入, std::function<void(int, std::string)>) {
  载入(std::make_shared<街坊视频>());
}

void 短片逻辑::放(const 短片& 片, bool 计数, 激励视频::听者 听) {
  输入::全部抬起();
  时钟::设时间缩放(0);  // 底下的都停住：没说完的提示，放完再说
  要计数 = 计数;
  各事 = std::move(听);
  放着 = true;
  标题->设文本(片.标题);
  景->设精灵(片.景);
  人->设精灵(片.人);
  物->设精灵(片.物);
  补间::透明(本节点()->取<画布组>(), 1, 0.4f);
  补间::缩放(景->本节点(), 1.12f, 片长).曲线(缓动::线性).慢拍();
  补间::位置X(人->本节点(), 人->本节点()->位置().x + 70, 片长).曲线(缓动::线性).慢拍();
  补间::位置Y(物->本节点(), 物->本节点()->位置().y + 40, 2.5f).曲线(缓动::正弦入出).循环(-1, 往复::来回).慢拍();
  // The shorter list sets the limit, so spare labels or spare lines are left alone.
  for (size_t i = 0; i < std::min(各句.size(), 片.各句.size()); ++i) {
    各句[i]->设文本(片.各句[i]);
    各句[i]->设透明度(0);
    // The lines start to appear after 0.8, 4.4 and 8.0 seconds, and so on.
    补间::透明(各句[i].取(), 1, 0.8f).延迟(0.8f + 3.6f * float(i));
  }
  音频管理器::音效(片.声);
  各事.展示();
}

void 短片逻辑::每帧() {
  if (!放着) return;
  // Game time is stopped while the clip plays, so only the real frame time can move it on.
  过了 += 时钟::真实帧间隔();
  if (过了 >= 片长) return 收场(true);
  // Rounded up, so 4.2 seconds left show as 5 and the countdown does not show 0.
  倒数->设文本(文本::格式("再看 {0} 秒有奖励，先走就没有", int(std::ceil(片长 - 过了))));
}

void 短片逻辑::收场(bool 看完) {
  // Only the first call gets past here, so the clip is counted and reported once.
  if (!std::exchange(放着, false)) return;
  时钟::设时间缩放(1);
  if (看完 && 要计数) 记一条();
  补间::透明(本节点()->取<画布组>(), 0, 0.3f).完成时([物 = 句柄<节点>(本节点())] { 物->销毁(); });
  (看完 ? 各事.播完 : 各事.跳过)();
  // The reward is reported before the close, with false if the clip was left early.
  各事.得奖(看完, "", "");
  各事.关闭();
}

// 关窗口时也许要问一句话：别盖住它。
[[maybe_unused]] static const bool 已登记 = 引擎::登记启动(引擎::启动时机::退出之前, "收起短片", [] {
  if (auto* 正放 = 场景::找<短片逻辑>()) 正放->先走();
});
