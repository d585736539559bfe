/*
 * Lets a new player choose free companions, then requests the town guide. 打开 builds the panel,
 * reads the list, makes the cards and refreshes them; clicks come back through 切换选中, and 确认选择 adds
 * the picks to the team, saves and closes. Cards and button are redrawn from _已选, the one record
 * of the picks. If the panel cannot be built or the list is empty, 直接放行 greets the player instead.
 */
#include "伙伴选择面板逻辑.hpp"
#include "../../data/人物数据.hpp"
#include "../../data/酒馆NPC配置.hpp"
#include "../../frontend/存档管理器.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/数值.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/模板.hpp"
#include "../../platform/若有.hpp"
#include "../../platform/行列表.hpp"
#include "../../player/玩家数据.hpp"
#include "../../ui/UI管理器.hpp"
#include "../../ui/引导管理器.hpp"
#include "../../ui/歇手.hpp"
#include "伙伴选择行逻辑.hpp"

登记组件(伙伴选择面板逻辑)

句柄<伙伴选择面板逻辑> 伙伴选择面板逻辑::当前;

std::string 伙伴选择面板逻辑::欢迎语() {
  auto* 玩家 = 玩家数据::Instance();
  std::string 名 = 玩家 && 玩家->主控角色 ? 玩家->主控角色->名称 : "";
  return "欢迎来到小镇，" + (名.empty() ? "" : 名 + "！") + "你的冒险开始了。";
}

void 伙伴选择面板逻辑::直接放行() {
  UI管理器::提示(欢迎语());
  引导管理器::请求(引导管理器::城镇引导);
}

void 伙伴选择面板逻辑::打开() {
  auto* 界面 = UI管理器::Instance();
  if (当前 || !界面) return;
  auto* 预制体 = 资源::取模板("预制体/伙伴选择面板");
  节点* 新 = 预制体 ? 预制体->实例化(界面->面板层) : nullptr;
  auto* 面板 = 新 ? 新->取<伙伴选择面板逻辑>() : nullptr;
  if (!面板) {
    日志::错误("缺少 UI/伙伴选择面板 预制体");
    if (新) 新->销毁();
    return 直接放行();
  }
  面板->读取名单();
  // The list must be read before this test, since the target comes from its size.
  if (面板->目标数量() == 0) {
    新->销毁();
    return 直接放行();
  }
  面板->生成伙伴卡();
  面板->刷新();
}

// 已经在队伍里的不算。
void 伙伴选择面板逻辑::读取名单() {
  auto* 玩家 = 玩家数据::Instance();
  auto 已在队伍中 = [&](auto* 客人) {
    if (玩家)
      for (人物数据* 队员 : 玩家->角色列表)
        if (队员 && 队员->名称 == 客人->NPC名称) return true;
    return false;
  };
  _名单 = 资源::加载全部<酒馆NPC配置>("配置/SO/NPC");
  std::erase_if(_名单, 已在队伍中);
  std::stable_sort(_名单.begin(), _名单.end(), [](auto* 甲, auto* 乙) { return 甲->NPC名称 < 乙->NPC名称; });
}

// Five guests give a target of 2 and a single guest gives 1, so a short list can still be
// confirmed.
int 伙伴选择面板逻辑::目标数量() const { return std::min(int(_名单.size()), 免费伙伴数); }

void 伙伴选择面板逻辑::生成伙伴卡() {
  _行列表.clear();
  行列表::清空(伙伴列表, 伙伴行模板);
  for (auto* 客人 : _名单)
    if (auto* 行 = 行列表::加行(伙伴列表, 伙伴行模板)) {
      行->初始化(this, 客人);
      _行列表.push_back(行);
    }
}

void 伙伴选择面板逻辑::切换选中(const 酒馆NPC配置* 客人) {
  if (_已确认 || !客人) return;
  // Erasing nothing means the guest was not yet picked; a second click therefore removes the pick.
  if (std::erase(_已选, 客人) == 0) {
    if (int(_已选.size()) >= 目标数量()) return UI管理器::提示(文本::格式("最多选 {0} 名伙伴，先取消一个再选", 目标数量()));
    _已选.push_back(客人);
  }
  歇手();
  刷新();
}

void 伙伴选择面板逻辑::刷新() {
  for (auto& 行 : _行列表)
    if (行) 行->刷新选中(std::find(_已选.begin(), _已选.end(), 行->获取配置()) != _已选.end());
  若有::设文本(已选文本, 文本::格式("已选 {0}/{1}", int(_已选.size()), 目标数量()));
  若有::设可交互(确定按钮, int(_已选.size()) == 目标数量());
}

void 伙伴选择面板逻辑::确认选择() {
  auto* 玩家 = 玩家数据::Instance();
  if (_已确认 || !玩家) return;
  if (int(_已选.size()) != 目标数量()) return UI管理器::提示(文本::格式("请先选满 {0} 名伙伴", 目标数量()));
  // Set before any companion is made, so another press cannot add them twice.
  _已确认 = true;
  std::vector<std::string> 加入者;
  for (auto* 客人 : _已选)
    if (auto* 伙伴 = 客人->创建人物(玩家->本节点())) {
      玩家->角色列表.添加(伙伴);
      加入者.push_back(客人->NPC名称);
    }
  // Saving comes after the joining, so that the new companions are already in 角色列表.
  bool 已存 = 存档管理器::自动保存();
  auto 说 = (加入者.empty() ? "" : 文本::连接(加入者, "、") + " 加入了队伍，") + 欢迎语();
  UI管理器::提示(说 + (已存 ? "" : "（自动保存失败，请到设置中手动保存）"));
  引导管理器::请求(引导管理器::城镇引导);
  本节点()->销毁();
}
