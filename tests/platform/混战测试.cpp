/*
 * Lets components wreck the node tree from inside their own events and checks that every life
 * still runs in order. 胡来 changes a random node, which sets off further events and so calls 胡来
 * again. 闹事者 keeps flags for its own state and objects to any event out of turn. The test runs up
 * to 300 seeds of 40 frames and expects no logged errors and no survivors.
 */
#include "platform/协程.hpp"
#include "platform/图像.hpp"
#include "platform/场景查找.hpp"
#include "platform/布局.hpp"
#include "platform/成像.hpp"
#include "platform/指针.hpp"
#include "platform/日志.hpp"
#include "platform/画布.hpp"
#include "platform/补间.hpp"
#include <gtest/gtest.h>
#include <random>

// 每个事件里都可能造出、搬动、隐藏、销毁任何东西，包括自己。无论怎样，每个组件的一生都有头有尾。
namespace {
// Seeded afresh for each round, so the seed shown with a failure replays it.
std::mt19937 骰;
int 掷(int 几) { return int(骰() % unsigned(几)); }
int 在世 = 0;
void 胡来(节点* 我);

class 闹事者 : public 组件, public 接点击 {
public:
  闹事者() { ++在世; }
  ~闹事者() override {
    --在世;
    // 创 and 毁 must agree: a component either had both events or, if it was never active, neither.
    EXPECT_TRUE(!启 && 创 == 毁);
  }
  字段表()
  bool 启 = false;
  协程 闹几步() {
    for (int i = 0; i < 3; ++i) {
      co_await 下一帧();
      EXPECT_TRUE(!已销毁() && 本节点()->激活中());
      胡来(本节点());
    }
  }

private:
  void 记(bool 合理, bool& 项, bool 值) {
    // The flag is set before 胡来, because events nested inside it must see the new state. Nothing
    // follows 胡来, since it may destroy this component.
    EXPECT_TRUE(合理);
    项 = 值;
    胡来(本节点());
  }
  void 创建时() override { 记(!创, 创, true); }
  void 启用时() override { 记(创 && !启 && !毁, 启, true); }
  void 开始时() override { 记(启 && !始, 始, true); }
  void 每帧() override { 记(启 && 始, 启, true); }
  void 帧末() override { 记(启 && 始, 启, true); }
  void 停用时() override { 记(启, 启, false); }
  void 销毁时() override { 记(创 && !启 && !毁, 毁, true); }
  void 矩形变化() override { 胡来(本节点()); }
  void 指针点击(指针事件&) override { 胡来(本节点()); }
  bool 创 = false, 始 = false, 毁 = false;
};
登记组件(闹事者)

节点* 随便() {
  // Goes one level deeper with a chance of three in four. The root itself is never handed out, as
  // destroying or moving it would end the round; a new child is made instead.
  节点* 看 = 场景::根();
  while (看->子数() && 掷(4)) 看 = 看->子(掷(看->子数()));
  return 看 == 场景::根() ? 节点::创建("新", 看) : 看;
}

void 添乱(节点& 物) {
  // Without a limit, nodes that make nodes would grow without end.
  if (在世 > 200) return;
  节点* 新 = 节点::创建("子", &物);
  新->添加<闹事者>();
  switch (掷(6)) {
  case 0: 新->添加<图像>(); break;
  case 1: 新->添加<矩形遮罩>(); break;
  case 2: 新->添加<画布组>(); break;
  case 3: 新->添加<竖排>()->随内容高 = 掷(2); break;
  case 4: 新->复制(随便()); break;
  }
}

void 胡来(节点* 我) {
  static int 深 = 0;
  // 深 is shared by all nested calls and allows six levels; a third of the calls do nothing.
  if (深 > 5 || !掷(3)) return;
  ++深;
  节点& 物 = 掷(2) ? *我 : *随便();
  auto* 件 = 物.取<闹事者>();
  switch (掷(14)) {
  case 0:
  case 1: 添乱(物); break;
  case 2: 掷(3) ? 物.隐藏() : 物.销毁(); break;
  case 3:
  case 4: 物.显示(); break;
  // The new parent may lie below the node itself, so impossible moves are asked for too.
  case 5: 掷(2) ? 物.设父(随便(), 掷(2)) : 随便()->设父(&物); break;
  case 6: 物.设序号(掷(5)); break;
  case 7: 物.设尺寸({float(掷(300)), float(掷(300))}); break;
  case 8: 物.延时销毁(0.1f); break;
  case 9: 补间::缩放(&物, 2, 0.05f).完成时([] { 胡来(随便()); }).终止时([] { 胡来(随便()); }); break;
  case 10:
    if (件) 件->设启用(掷(2));
    break;
  case 11:
    if (件 && !掷(2)) 件->销毁();
    break;
  case 12:
    if (件 && 物.激活中()) 件->启动协程(件->闹几步());
    break;
  case 13:
    // The handle is used unchecked: the delayed call must not come once its component is gone.
    if (件) 件->延时调用("乱", 0.03f, [件 = 句柄(件)] { 胡来(件->本节点()); });
    break;
  }
  --深;
}
}  // namespace

TEST(混战测试, 一生有头有尾) {
  for (unsigned 种 = 1; 种 <= 300 && !testing::Test::HasFailure(); ++种) {
    SCOPED_TRACE(种);
    骰.seed(种);
    引擎::复位();
    日志::捕获();
    for (int 帧 = 0; 帧 < 40; ++帧) {
      if (帧 % 20 == 0) 场景::装入空场景(), 添乱(*场景::根());
      // Released two frames later, with events in between, so the pressed node may already be
      // gone.
      if (帧 % 5 == 0) 模拟指针::按下({float(掷(300)), float(掷(300))});
      if (帧 % 5 == 2) 模拟指针::抬起();
      引擎::推进(0.016f);
      成像::更新();
      // After each frame the flag must match reality: enabled exactly when the node is active and
      // the component switched on.
      for (auto* 件 : 场景::找全部<闹事者>(true)) EXPECT_EQ(件->启, 件->本节点()->激活中() && 件->启用());
    }
    EXPECT_EQ(日志::取出(日志::级别::错误), std::vector<std::string>{});
    引擎::复位();
    EXPECT_EQ(在世, 0);
  }
}
