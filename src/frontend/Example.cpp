#include "Example.hpp"

登记组件(Example)

// 未写：广告服务与视频的取、放、发奖
Example* Example::Instance() { return nullptr; }
void Example::PreloadRewardAdIfNeeded(bool) {}
void ExampleRewardAd::ShowReward(Example*) {}
void ExampleRewardAd::发放奖励(int, bool) {}

int ExampleRewardAd::奖励数量(int 奖励编号, int 观看后次数) {
  switch (奖励编号) {
    case 奖励编号_金币: return 100 * 观看后次数 + 1000;
    case 奖励编号_贤者之石碎片: return 观看后次数 + 10;
    case 奖励编号_公会积分: return 10 * 观看后次数 + 100;
    default: return 0;
  }
}

bool ExampleRewardAd::是资源广告(int 奖励编号) { return 奖励数量(奖励编号, 0) > 0; }
