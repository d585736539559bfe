/*
 * Finds the nodes under a screen point, topmost first. Both scene roots are walked depth first in
 * drawing order, and each canvas opens a layer of its own; layers are then stably sorted by order
 * number, joined and reversed.
 */
#include "图形.hpp"
#include "引擎.hpp"
#include "指针.hpp"
#include "画布.hpp"
#include "节点.hpp"
#include <algorithm>
#include <typeinfo>

namespace {
struct 一层 {
  int 次序;
  std::vector<节点*> 各点;  // 按绘制次序，后画的在后
};

class 点选 {
public:
  explicit 点选(向量2 点) : 点(点) {}

  std::vector<节点*> 做() {
    for (节点* 起 : {场景::根(), 场景::常驻根()}) 看(*起, 开层(0), true);
    std::stable_sort(各层.begin(), 各层.end(), [](auto& 甲, auto& 乙) { return 甲.次序 < 乙.次序; });
    std::vector<节点*> 出;
    for (auto& 层 : 各层) 出.insert(出.end(), 层.各点.begin(), 层.各点.end());
    std::reverse(出.begin(), 出.end());
    return 出;
  }

private:
  // 世界画布已经略去，其余画布的世界坐标就是屏幕像素。
  bool 含(const 节点& 物) const {
    auto& 变 = 物.世界变换();
    // A transform squashed to zero area has no inverse, so such a node is never hit.
    return 变.a * 变.d != 变.b * 变.c && 物.本地矩形().包含(变.逆().点(点));
  }

  size_t 开层(int 次序) {
    各层.push_back({次序, {}});
    return 各层.size() - 1;
  }

  void 看(节点& 物, size_t 层, bool 挡着) {
    if (!物.激活中()) return;
    bool 是目标 = false;
    for (组件* 件 : 物.各组件()) {
      if (!件->启用()) continue;
      auto& 类 = typeid(*件);
      if (类 == typeid(画布)) {
        auto& 布 = static_cast<画布&>(*件);
        if (布.方式 == 画布方式::世界) return;
        层 = 开层(布.次序);
      } else if (类 == typeid(画布组)) {
        auto& 组 = static_cast<画布组&>(*件);
        // 不理上级 lets a group take pointers again below an ancestor that refused them.
        挡着 = 组.挡指针 && (挡着 || 组.不理上级);
      } else if (类 == typeid(矩形遮罩)) {
        if (!含(物)) return;
      } else if (auto* 画 = dynamic_cast<图形*>(件)) {
        是目标 |= 画->接收指针();
      }
    }
    if (是目标 && 挡着 && 含(物)) 各层[层].各点.push_back(&物);
    for (节点* 子 : 物.子节点()) 看(*子, 层, 挡着);
  }

  向量2 点;
  std::vector<一层> 各层;
};
}  // namespace

std::vector<节点*> 指针::命中(向量2 屏幕点) { return 点选(屏幕点).做(); }
