/*
 * Starts tutorials, forwards game events to the open panel and stores progress in the player data.
 * A request passes its checks, builds the panel from a template and hands it the steps; the panel
 * later reports each step and its end back here.
 */
#include "引导管理器.hpp"
#include "../data/引导配置.hpp"
#include "../dungeon/exploration/副本探险控制.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/日志.hpp"
#include "../platform/模板.hpp"
#include "../player/玩家数据.hpp"
#include "UI管理器.hpp"
#include "引导面板逻辑.hpp"

句柄<引导面板逻辑> 引导管理器::当前面板;

void 引导管理器::内部请求(const std::string& 引导名, bool 从头播) {
  // A request made while a tutorial is running is dropped, not queued.
  if (引导名.empty() || 正在引导()) return;
  auto* 玩家 = 玩家数据::Instance();
  if (!玩家 || (!从头播 && 取已看(*玩家, 引导名))) return;
  auto* 界面 = UI管理器::Instance();
  if (!界面 || !界面->面板层) return;
  auto* 引导 = 资源::加载<引导配置>(配置目录 + 引导名);
  if (!引导 || 引导->步骤列表.empty()) return 日志::警告("[引导] 缺少配置或步骤为空：Resources/配置/SO/引导/" + 引导名);
  auto* 预制体 = 资源::取模板(预制体路径);
  节点* 新 = 预制体 ? 预制体->实例化(界面->面板层) : nullptr;
  if (!新) return 日志::错误("缺少 Resources/预制体/引导面板 预制体，无法播放引导");
  新->设名("引导面板");
  新->设缩放(1);
  auto* 面板 = 新->取<引导面板逻辑>();
  if (!面板) {
    日志::错误("引导面板 预制体缺少 引导面板逻辑 脚本");
    return 新->销毁();
  }
  当前面板 = 面板;
  // Saved progress is clamped to the present step list: a saved 7 with five steps starts at index
  // 4.
  面板->开始(引导名, *引导, 从头播 ? 0 : 数值::夹(取进度(*玩家, 引导名), 0, 引导->步骤数量() - 1));
}

void 引导管理器::重看当前场景() {
  auto* 探险 = 副本探险控制::当前.取();
  // Battle is tested first because it takes precedence over the scene name.
  重看(探险 && 探险->正在战斗中() ? 战斗引导 : 场景::当前名() == "副本" ? 副本引导 : 城镇引导);
}

void 引导管理器::中断(const std::string& 引导名) {
  if (当前面板 && 当前面板->引导名() == 引导名) 当前面板->中断();
}

void 引导管理器::上报面板已打开(const std::string& 面板名称) { 上报事件(面板名称); }
void 引导管理器::上报事件(const std::string& 事件键) {
  if (当前面板) 当前面板->通知完成条件(事件键);
}
void 引导管理器::上报事件关闭(const std::string& 事件键) {
  if (当前面板) 当前面板->通知外部已关闭(事件键);
}

// ---- 进度 ----

void 引导管理器::结束引导(引导面板逻辑* 面板, bool 完成) {
  // Only the panel that still holds the slot clears it, so a newer one is not let go.
  if (当前面板 == 面板) 当前面板 = nullptr;
  // Completion stores step 0; an interruption stores the current index to resume from.
  if (auto* 玩家 = 玩家数据::Instance()) 写进度(*玩家, 面板->引导名(), 完成 ? 0 : 面板->当前索引(), 完成);
}

void 引导管理器::记录步骤(引导面板逻辑* 面板, int 步骤索引) {
  if (auto* 玩家 = 玩家数据::Instance()) 写进度(*玩家, 面板->引导名(), 步骤索引, false);
}

// 每个教学在玩家数据里的那一对。
template <class 玩家型> static auto 记录(玩家型& 玩家, const std::string& 引导名) {
  // std::tie yields references, so writing to the pair changes the player data itself. A name
  // matching neither test falls to the town pair.
  if (引导名 == 引导管理器::战斗引导) return std::tie(玩家.已看战斗引导, 玩家.战斗引导步骤);
  if (引导名 == 引导管理器::副本引导) return std::tie(玩家.已看副本引导, 玩家.副本引导步骤);
  return std::tie(玩家.已看城镇引导, 玩家.城镇引导步骤);
}

bool 引导管理器::取已看(const 玩家数据& 玩家, const std::string& 引导名) { return std::get<0>(记录(玩家, 引导名)); }
int 引导管理器::取进度(const 玩家数据& 玩家, const std::string& 引导名) { return std::get<1>(记录(玩家, 引导名)); }

void 引导管理器::写进度(玩家数据& 玩家, const std::string& 引导名, int 步骤索引, bool 完成) {
  auto [已看, 步骤] = 记录(玩家, 引导名);
  步骤 = 步骤索引;
  已看 |= 完成;  // 重看到一半不算没看过
}
