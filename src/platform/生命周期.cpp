/*
 * Decides when component events run and when dead objects are freed. 对齐 compares what a component
 * should be with what it is and fires the missing events; 亮起, 熄灭 and 销毁 first change flags over a
 * subtree and then call it. Enabled components pass through 待开始 into 帧名单, which the two frame
 * passes walk. Destruction voids handles at once but leaves the memory to 释放死者, because these
 * lists hold raw pointers.
 */
#include "生命周期.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "节点.hpp"

namespace {
struct 新组件 {
  组件* 件;
  int64_t 帧;  // 本帧造出的下一帧才开始
};
std::vector<新组件> 待开始;
std::vector<组件*> 帧名单;  // 次序是首次开始的先后；停用者留到帧末才剔除，故同帧隐藏再显示不会多跑少跑
bool 帧名单有闲 = false;
std::vector<组件*> 已死组件;
std::vector<节点*> 已死节点;
struct 预约 {
  句柄<节点> 谁;
  double 到时;
};
std::vector<预约> 待销毁;

using 离世听者 = void (*)(对象&);
using 停用听者 = void (*)(节点&);
std::vector<离世听者>& 各离世() {
  static std::vector<离世听者> 表;
  return 表;
}
std::vector<停用听者>& 各停用() {
  static std::vector<停用听者> 表;
  return 表;
}

// 自己最先，再按层级次序的子孙；看 答 假 时不再往下。
template <class 看法> void 走遍(节点& 根, const 看法& 看) {
  if (!看(根)) return;
  for (节点* 子 : 根.子节点()) 走遍(*子, 看);
}

void 到时销毁() {
  constexpr double 容差 = 1e-5;  // 帧间隔是 float，累计后会差之毫厘
  // The list is taken away first, so bookings made by destroy events land in a fresh one. With a
  // due time of 2.0, a clock at 1.999995 already counts as reached.
  for (auto& 约 : std::exchange(待销毁, {})) {
    if (!约.谁) continue;
    if (约.到时 > 时钟::游戏时间() + 容差)
      待销毁.push_back(约);
    else
      约.谁->销毁();
  }
}
[[maybe_unused]] const bool 已登记 = 引擎::登记阶段(引擎::阶段::延时调用, 到时销毁);
}  // namespace

bool 生命周期::登记离世(void (*动作)(对象&)) { return 各离世().push_back(动作), true; }
bool 生命周期::登记停用(void (*动作)(节点&)) { return 各停用().push_back(动作), true; }

void 生命周期::跑(组件& 件, void (组件::*事件)(), std::string_view 名) {
  try {
    (件.*事件)();
  } catch (...) {
    引擎::报告异常((件.类型_ ? std::string(件.类型_->名) : "组件") + "." + std::string(名) + "（" + 件.节点_->名() + "）");
  }
}

void 生命周期::对齐(组件& 件) {
  auto 活着 = [&] { return 件.节点_->激活_ && !件.销毁中_; };
  if (活着() && !件.创建过_) {
    // Set before the event runs, so a nested call cannot create twice. 活着 is asked again
    // afterwards, because 创建时 may hide or destroy its own node.
    件.创建过_ = true;
    跑(件, &组件::创建时, "创建时");
  }
  bool 应启用 = 活着() && 件.启用_;
  if (应启用 == 件.启用中_) return;
  件.启用中_ = 应启用;
  引擎::现版本.层级变化();
  if (!应启用) {
    帧名单有闲 = true;
    return 跑(件, &组件::停用时, "停用时");
  }
  if (件.开始过_)
    入帧名单(件);
  else
    待开始.push_back({&件, 时钟::帧号()});
  跑(件, &组件::启用时, "启用时");
}

void 生命周期::亮起(节点& 根) {
  // Components are gathered before any event runs, since events may change the tree. 对齐 reads the
  // flags afresh, so a component hidden by an earlier event is not enabled.
  std::vector<组件*> 各件;
  走遍(根, [&](节点& 点) {
    if (!点.显示_ || 点.激活_) return false;
    点.激活_ = true;
    各件.insert(各件.end(), 点.组件_.begin(), 点.组件_.end());
    return true;
  });
  for (组件* 件 : 各件) 对齐(*件);
}

void 生命周期::熄灭(节点& 根) {
  std::vector<组件*> 各件;
  std::vector<节点*> 有牵挂;
  走遍(根, [&](节点& 点) {
    if (!点.激活_) return false;
    点.激活_ = false;
    各件.insert(各件.end(), 点.组件_.begin(), 点.组件_.end());
    if (点.牵挂_) 有牵挂.push_back(&点);
    return true;
  });
  for (组件* 件 : 各件) 对齐(*件);
  // Nodes that were shown again or destroyed during the events are left out.
  for (节点* 点 : 有牵挂)
    if (!点->激活_ && !点->已销毁())
      for (auto 听 : 各停用()) 听(*点);
}

// 全部句柄先读作空，再了结系在它们身上的补间与协程。
void 生命周期::离世(const std::vector<对象*>& 各死者) {
  for (对象* 谁 : 各死者) 谁->作废身份();
  for (对象* 谁 : 各死者)
    if (谁->牵挂_)
      for (auto 听 : 各离世()) 听(*谁);
}

// 标记整棵子树，答其中刚标记的组件。
std::vector<组件*> 生命周期::判死(节点& 根) {
  std::vector<组件*> 新判;
  走遍(根, [&](节点& 点) {
    点.销毁中_ = true;
    点.激活_ = false;
    for (组件* 件 : 点.组件_)
      if (!std::exchange(件->销毁中_, true)) 新判.push_back(件);
    return true;
  });
  return 新判;
}

void 生命周期::销毁(节点& 根) {
  if (根.销毁中_) return;
  if (根.父_) 根.出父();
  // 事件里移到死者之下的也一并带走：直到没有新的为止。
  for (std::vector<组件*> 各件; 各件 = 判死(根), !各件.empty();) {
    for (组件* 件 : 各件) 对齐(*件);
    for (组件* 件 : 各件)
      if (件->创建过_) 跑(*件, &组件::销毁时, "销毁时");
  }

  根.父_ = nullptr;
  std::vector<对象*> 各死者;
  走遍(根, [&](节点& 点) {
    for (组件* 件 : 点.组件_) {
      各死者.push_back(件);
      已死组件.push_back(件);
    }
    各死者.push_back(&点);
    已死节点.push_back(&点);
    return true;
  });
  离世(各死者);
}

void 生命周期::销毁(组件& 件) {
  if (件.销毁中_) return;
  件.销毁中_ = true;
  std::erase(件.节点_->组件_, &件);
  对齐(件);
  if (件.创建过_) 跑(件, &组件::销毁时, "销毁时");
  已死组件.push_back(&件);
  离世({&件});
}

void 生命周期::延时销毁(节点& 物, float 秒) { 待销毁.push_back({&物, 时钟::游戏时间() + 秒}); }

void 生命周期::入帧名单(组件& 件) {
  if (件.在帧名单_ || (件.免每帧_ && 件.免帧末_)) return;
  件.在帧名单_ = true;
  帧名单.push_back(&件);
}

void 生命周期::帧事件() {
  for (auto& 新 : std::exchange(待开始, {})) {
    组件& 件 = *新.件;
    if (!件.启用中_ || 件.开始过_) continue;  // 停用的等下次启用时再排
    // Queued in this same frame, for instance by another component's 开始时, so it goes back to wait
    // for the next one.
    if (新.帧 == 时钟::帧号()) {
      待开始.push_back(新);
      continue;
    }
    件.开始过_ = true;
    帧名单有闲 = true;  // 没有改写帧事件的，跑过一次就认得出来
    跑(件, &组件::开始时, "开始时");
    if (件.启用中_) 入帧名单(件);
  }
  // The count is fixed at entry, so components added during the pass wait a frame. Indexing stays
  // valid when the vector grows.
  for (size_t i = 0, 数 = 帧名单.size(); i < 数; ++i)
    if (组件& 件 = *帧名单[i]; 件.启用中_ && !件.免每帧_) 跑(件, &组件::每帧, "每帧");
}

void 生命周期::帧末事件() {
  for (size_t i = 0, 数 = 帧名单.size(); i < 数; ++i)
    if (组件& 件 = *帧名单[i]; 件.启用中_ && !件.免帧末_) 跑(件, &组件::帧末, "帧末");
}

void 生命周期::清理名单() {
  if (!std::exchange(帧名单有闲, false)) return;
  std::erase_if(帧名单, [](组件* 件) {
    bool 闲 = !件->启用中_ || (件->免每帧_ && 件->免帧末_);
    if (闲) 件->在帧名单_ = false;
    return 闲;
  });
  std::erase_if(待开始, [](auto& 新) { return !新.件->启用中_; });
}

void 生命周期::释放死者() {
  清理名单();
  // 析构函数里还可能销毁别的东西。
  while (!已死组件.empty() || !已死节点.empty()) {
    // The batch is swapped out because destructors may add to both lists. Cleaning the frame lists
    // before each round of deletes keeps freed pointers out of them.
    auto 各件 = std::exchange(已死组件, {});
    auto 各点 = std::exchange(已死节点, {});
    for (组件* 件 : 各件) delete 件;
    for (节点* 点 : 各点) delete 点;
    清理名单();
  }
}
