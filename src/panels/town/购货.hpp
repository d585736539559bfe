#pragma once
#include <memory>
#include <string>

class 物品实例;

// 在城里买东西：货直接进仓库。买得快时不出一长串提示，否则要紧的话要等半分钟才轮到。
class 购货 {
public:
  enum class 去处 { 放不下, 仓库, 临时仓库, 账上 };
  using 物品 = std::shared_ptr<物品实例>;

  // 按重了，不会再付一次；有意一下接一下地买，每一下都算。先前说的“金币不足”也不必说了。
  static void 付(int& 账, int 价);
  static 去处 收下(const 物品& 一件);  // 不出声

  // 说一声买到了、放在哪里；接连几件只说最近的。头一件落进临时仓库的总会说：那里不存档。
  void 说(const std::string& 买到了, 去处 放在);

private:
  static constexpr float 手抖 = 0.15f;
  static constexpr double 至少隔 = 2.4;
  double 上次 = -10;
  std::string 上次买的;
  去处 上次放在 = 去处::仓库;
};
