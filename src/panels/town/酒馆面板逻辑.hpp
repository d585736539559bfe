/*
 * Declares the tavern panel and its menu entries. Eating starts at 食用, which branches into paid
 * meals and the video cake. The reward entry point and the cake helpers are static, so they work
 * on player data without an open panel.
 */
#pragma once
#include "../../platform/资源.hpp"
#include "../../ui/唯一面板.hpp"
#include <vector>

class BUFF配置;
class 列表行逻辑;
class 文本标签;
class 玩家数据;
class 酒馆NPC配置;

// 菜单上的一样。吃了得到一个副本全局 BUFF。
struct 酒馆菜单档位 {
  std::string 名称;
  int 价格 = 0;  // 金币
  int 回合 = 0;
  bool 看广告 = false;  // 不收钱，看一条视频换一份
  // May be null when the resource is missing; eating then stops before any gold is taken.
  const BUFF配置* 获得的BUFF = nullptr;
  字段表(名称, 价格, 回合, 看广告, 获得的BUFF)
};

// 酒馆：出发前吃一顿，走路便不疲劳；陪客人喝一杯，熟了就肯入队。
class 酒馆面板逻辑 : public 唯一面板<酒馆面板逻辑> {
public:
  static 酒馆菜单档位 构造档位(const std::string& 名称, int 价格, int 回合, bool 看广告);
  static void 广告发放幸运糕点();  // 视频看完了；酒馆不必开着

  void 刷新();
  void 食用(const 酒馆菜单档位& 档位);  // 白白浪费的先问一声
  std::string 构建状态文本() const;
  void 关闭();

  std::vector<酒馆菜单档位> 菜单;  // 不写就用寻常的菜单
  句柄<文本标签> 金币文本, 状态文本, NPC空提示;
  句柄<节点> 菜单列表, NPC列表, NPC行模板;
  句柄<列表行逻辑> 菜单行模板;
  字段表(菜单, 金币文本, 状态文本, NPC空提示, 菜单列表, NPC列表, NPC行模板, 菜单行模板)
  操作表(关闭)

protected:
  void 创建时() override;
  void 启用时() override;
  void 停用时() override;

private:
  // False both when the buff is already active and when player or configuration is missing; each
  // case shows its own message.
  static bool 应用幸运糕点(const 酒馆菜单档位& 档位);
  static bool 补上永久糕点();  // 免广卡的；答这一次有没有加上
  void 刷新状态();
  void 刷新菜单();
  void 刷新客人();
  void 实际食用(const 酒馆菜单档位& 档位);
  void 吃糕点(const 酒馆菜单档位& 档位);
  static void 看广告获得幸运糕点(const 酒馆菜单档位& 档位);

  std::vector<const 酒馆NPC配置*> _NPC名单;
};
