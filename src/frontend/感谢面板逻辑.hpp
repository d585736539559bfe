/*
 * The panel for ad-count gifts: tiers at fixed counts and a list repeated at an interval. Spans
 * leave out their lower end and include their upper one, so a tier on the last claimed count is
 * not in the next claim.
 */
#pragma once
#include "../data/奖励.hpp"
#include "../data/物品配置.hpp"
#include "../platform/几何.hpp"
#include "../platform/组件.hpp"
#include <optional>

class 文本标签;

struct 广告档位 {
  int 广告次数 = 0;
  奖励 对应奖励;
  字段表(广告次数, 对应奖励)
};

// 谢谢支持：看过多少次广告，各档的谢礼，以及评价页与玩家群。
class 感谢面板逻辑 : public 组件 {
public:
  void 领取奖励();
  void 复制群号();
  void 跳转评价();
  void 关闭();

  int 计算每十次轮数(int 上次次数, int 当前次数) const;
  static std::string 拼接获得列表(const std::vector<std::string>& 获得列表);

  句柄<文本标签> 广告次数;
  句柄<节点> 评价按钮, 群号按钮;  // 没有去处时藏起来
  std::vector<广告档位> 广告奖励组;
  std::vector<奖励> 每十次奖励组;
  // The start itself earns nothing: with these values the first round comes at 110, the second at
  // 120.
  int 每十次起点次数 = 100, 每十次间隔 = 10;
  字段表(广告次数, 评价按钮, 群号按钮, 广告奖励组, 每十次奖励组, 每十次起点次数, 每十次间隔)
  操作表(领取奖励, 复制群号, 跳转评价, 关闭)

protected:
  void 创建时() override;
  void 启用时() override;

private:
  static constexpr size_t 消息展示上限 = 6;
  // 依次数发放 (上次, 到] 之间的各档；仓库放不下就停在那一档之前，答实际领到哪里。
  int 发放各档(int 上次, int 到, std::vector<std::string>& 获得, int& 份数) const;
  void 更新广告次数显示();
  void 检查免广卡直发();
  void 领完(const std::string& 提示);
  void 播放领取动效();
  std::optional<色彩> 原色;  // 连着领两次，字也不会留在半路的颜色上
};
