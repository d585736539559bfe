/*
 * Implements the tree side of a node: creation, display, order, lookup and attaching components.
 * 入父 and 出父 keep 父_ and 子_ in step, mark the parent's layout and record a hierarchy change when
 * the active tree is touched. Whatever has to fire events goes on to 生命周期.
 */
#include "节点.hpp"
#include "帧阶段.hpp"
#include "日志.hpp"
#include "引擎.hpp"
#include "生命周期.hpp"
#include <algorithm>

节点* 节点::创建游离(std::string 名) { return new 节点(std::move(名)); }

节点* 节点::创建(std::string 名, 节点* 父) {
  节点* 新 = 创建游离(std::move(名));
  节点& 上 = 父 ? *父 : *场景::根();
  新->入父(上);
  新->激活_ = 上.激活_;  // 还没有组件，不必走一遍
  新->层_ = 上.层_;      // 地图里后来造的图标，小地图也看得见
  if (上.已销毁()) 新->销毁();  // 死者不再有人收拾它的孩子
  return 新;
}

节点* 节点::创建(std::string 名, const 句柄<节点>& 父) {
  if (父) return 创建(std::move(名), 父.取());
  日志::警告("[节点] 没有造“" + 名 + "”：它的父节点不在了");
  return nullptr;
}

// ---- 显示 ----
void 节点::显示(bool 开) {
  if (显示_ == 开) return;
  显示_ = 开;
  if (父_) 父_->标记布局();
  if (!开)
    生命周期::熄灭(*this);
  else if ((父_ ? 父_->激活_ : 场景::是根(*this)) && !销毁中_)
    生命周期::亮起(*this);
}

void 节点::设渲染层(int 层, bool 含子孙) {
  层_ = 层;
  if (激活_) 引擎::现版本.层级变化();
  if (!含子孙) return;
  for (节点* 子 : 子_) 子->设渲染层(层);
}

// ---- 树 ----
void 节点::入父(节点& 新父) {
  父_ = &新父;
  新父.子_.push_back(this);
  新父.标记布局();
  if (新父.激活_) 引擎::现版本.层级变化();
}

// 父_ 暂留：销毁事件里还要能向上看。
void 节点::出父() {
  std::erase(父_->子_, this);
  父_->标记布局();
  if (激活_) 引擎::现版本.层级变化();
}

void 节点::设父(节点* 新父, bool 保持世界位置) {
  节点& 上 = 新父 ? *新父 : *场景::根();
  // 属于 also matches the node itself, so neither it nor its descendants can become its parent and
  // close a loop.
  if (销毁中_ || 上.已销毁() || 上.属于(this)) return;
  // Read before leaving the old parent; afterwards the same stored values would give another world
  // transform.
  变换 原样 = 保持世界位置 ? 世界变换() : 变换{};
  if (父_) 出父();
  入父(上);
  作废尺寸();
  作废变换();
  if (保持世界位置) 摆成(原样);
  if (激活_ == 上.激活_) return;
  上.激活_ ? 生命周期::亮起(*this) : 生命周期::熄灭(*this);
}

int 节点::序号() const {
  if (!父_) return 0;
  return int(std::find(父_->子_.begin(), 父_->子_.end(), this) - 父_->子_.begin());
}

void 节点::设序号(int 位) {
  if (!父_ || 销毁中_) return;
  auto& 列 = 父_->子_;
  // With 4 children, a request for 1 << 30 becomes 3 and a negative one 0.
  int 旧 = 序号(), 新 = std::clamp(位, 0, int(列.size()) - 1);
  if (旧 == 新) return;
  列.erase(列.begin() + 旧);
  列.insert(列.begin() + 新, this);
  父_->标记布局();
  if (激活_) 引擎::现版本.层级变化();
}

void 节点::置于其下(const 节点& 兄弟) {
  if (兄弟.父_ != 父_ || &兄弟 == this) return;
  int 位 = 兄弟.序号();
  // Removal shifts later siblings down. In 甲乙丙丁, putting 甲 under 丙 (2) needs index 1 and gives
  // 乙甲丙丁; putting 丁 under 乙 (1) uses 1 itself and gives 甲丁乙丙.
  设序号(序号() < 位 ? 位 - 1 : 位);
}

节点* 节点::最上祖先() {
  节点* 看 = this;
  while (看->父_ && 看->父_ != 场景::根() && 看->父_ != 场景::常驻根()) 看 = 看->父_;
  return 看;
}

bool 节点::属于(const 节点* 祖先) const {
  for (auto* 看 = this; 看; 看 = 看->父_)
    if (看 == 祖先) return true;
  return false;
}

bool 节点::在常驻区() const { return 属于(场景::常驻根()); }

// ---- 查找 ----
节点* 节点::按路径(std::string_view 路径) const {
  // There is no backtracking: if two children are called 甲 and only the second holds 乙, "甲/乙"
  // finds nothing.
  const 节点* 看 = this;
  while (true) {
    size_t 界 = 路径.find('/');
    auto 段 = 路径.substr(0, 界);
    auto 处 = std::find_if(看->子_.begin(), 看->子_.end(), [&](节点* 子) { return 子->名_ == 段; });
    if (处 == 看->子_.end()) return nullptr;
    if (界 == std::string_view::npos) return *处;
    看 = *处;
    路径.remove_prefix(界 + 1);
  }
}

节点* 节点::按名(std::string_view 名) {
  if (名_ == 名) return this;
  for (节点* 子 : 子_)
    if (节点* 有 = 子->按名(名)) return 有;
  return nullptr;
}

std::vector<节点*> 节点::名字开头(std::string_view 前缀) const {
  std::vector<节点*> 出;
  for (节点* 子 : 子_)
    if (子->名_.starts_with(前缀)) 出.push_back(子);
  return 出;
}

// Answering true from 看 ends the whole walk, which is how searches stop at the first hit.
bool 节点::遍历取(const std::function<bool(组件&)>& 看, bool 只要激活) const {
  if (只要激活 && !激活_) return false;
  for (组件* 件 : 组件_)
    if (看(*件)) return true;
  for (节点* 子 : 子_)
    if (子->遍历取(看, 只要激活)) return true;
  return false;
}

// ---- 组件与结束 ----
组件* 节点::挂上(std::unique_ptr<组件> 新, const 组件类型* 型, const std::function<void(组件&)>& 初始化) {
  组件* 件 = 新.release();
  件->节点_ = this;
  件->类型_ = 型;
  组件_.push_back(件);
  // Fields must be filled before 对齐, which may already run 创建时.
  if (初始化) 初始化(*件);
  if (激活_) 生命周期::对齐(*件);
  if (已销毁()) 件->销毁();
  return 件;
}

void 节点::销毁() { 生命周期::销毁(*this); }
void 节点::延时销毁(float 秒) { 生命周期::延时销毁(*this, 秒); }
