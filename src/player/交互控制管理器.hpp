/*
 * Pointer press, hold and release are turned into item actions by one shared controller. Its state
 * has three groups: the held item with its source, the place it hovers over, and the timing for
 * double clicks and the delayed description. Placing, discarding, rotating and quick transfer all
 * work from that shared state, so a drag has to be reset before the next begins.
 */
#pragma once
#include "../platform/补间.hpp"
#include "../platform/组件.hpp"
#include "容器类.hpp"
#include <memory>
#include <string>

class 丢弃区域逻辑;
class 图像;
class 模板;
class 物品实例;
class 装备格子逻辑;
class 魔导晶片槽逻辑;

// 凡是显示物品的地方，指针都由它变成动作：轻点看简介，双击转移或装备，拖动、经过旋转区块转向，
// 放到格子、装备栏、晶片槽或丢弃区。同时只有一个在工作。
class 交互控制管理器 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  static 交互控制管理器* Instance();

  bool 是否在拖拽 = false;
  bool 按住物品() const { return _按住物品; }  // 列表据此停住滚动
  void 初始化();                               // 结束一次拖动
  void 初始化TouchState();
  void 清除待显简介框();

  int 获取来源容器类型() const;
  bool 当前是副本场景() const;
  float 获取拖拽单格大小() const;
  float 获取拖拽缩放比() const;
  节点* 获取拖拽层();
  丢弃区域逻辑* 获取丢弃区域逻辑();

  const 模板* 物品虚影预制体 = nullptr;
  句柄<节点> 丢弃按钮;
  int 副本场景ID = 2;
  // Only these three are listed as fields; the drag and click state below belongs to the running
  // session.
  字段表(物品虚影预制体, 丢弃按钮, 副本场景ID)
  操作表(初始化TouchState, 清除待显简介框)

protected:
  void 创建时() override;
  void 启用时() override;
  void 停用时() override;
  void 销毁时() override;
  void 每帧() override;

private:
  // The description delay is twice the double-click window, which leaves time for a second tap
  // before the description is due.
  static constexpr float 双击时间阈值 = 0.25f;
  static constexpr float 简介框延迟时间 = 0.5f;
  static constexpr float 拖拽触发距离 = 20;

  // 手里这件东西从哪里来、正悬在哪里。
  struct 出处 {
    句柄<容器类> 容器;
    句柄<装备格子逻辑> 装备格子;
    句柄<魔导晶片槽逻辑> 晶片槽;
    句柄<节点> 图标;
  };
  struct 去处 {
    句柄<容器类> 容器;
    句柄<格子> 格;
    句柄<装备格子逻辑> 装备格子;
    句柄<魔导晶片槽逻辑> 晶片槽;
  };
  struct 待显简介 {
    // Shared ownership keeps the item alive while the description waits, even if it leaves its
    // container meanwhile.
    物品 物;
    句柄<节点> 图标;
    bool 来自装备栏 = false;
    向量2 位置;
    double 时间 = 0;
  };

  // 指针
  void 处理按下(向量2 点);
  void 处理按住(向量2 点);
  void 处理松开(向量2 点);
  void 拾取(节点* 命中);
  void 判断双击();

  // 虚影与色图
  bool 造虚影();
  void 移动物品虚影(向量2 点);
  void 翻转拖拽旋转(节点* 旋转区块);
  void 悬停(向量2 点);
  bool 是面板覆盖控件(节点* 命中) const;
  void 色图贴矩形(节点& 目标, bool 可放);
  void 色图贴格子(节点& 目标格, 占地 地, bool 可放);
  void 物品色图颜色(bool 可放, bool 可见);
  占地 拖拽占地() const;

  // 放下
  void 放置物品();
  void 放进容器();
  void 在容器间移动(const std::vector<物品>& 被顶掉);
  std::vector<物品> 被顶掉的(const 容器类& 目标, 格位 处, 占地 地) const;
  bool 放得回去(const 容器类& 容器, const std::vector<物品>& 被顶掉, const 容器类::预放* 预先) const;
  void 卸下装备并放入容器(容器类* 目标, 格位 处);
  void 卸下装备并丢弃();
  void 丢弃物品();

  // 双击
  void 双击快速拾取();
  bool 是否玩家背包袋(const 容器类* 容器) const;
  // The reason travels out through the reference, beside the returned container.
  容器类* 查找双击转移目标(容器类* 来源, const 物品& 物, std::string& 原因) const;
  bool 执行双击转移(容器类* 来源, 容器类* 目标, const 物品& 物);
  void 尝试打开物品简介框(const 待显简介& 待显);

  static 句柄<交互控制管理器> _instance;
  // Shared pointers, so the held item outlives its removal from the source table until it has been
  // put somewhere else.
  物品 当前物品, 上一个物品;
  出处 来源;
  去处 目标;
  bool 是否丢弃 = false;
  bool 是否旋转 = false;
  bool _按住物品 = false;
  bool 指针在旋转区块 = false;
  句柄<图像> 物品虚影, 物品色图;
  补间句柄 色图呼吸;
  bool 色图上次可见 = false, 色图上次可放置 = false;
  向量2 点击坐标, 上次指针位置;
  句柄<节点> 拖拽层;
  句柄<丢弃区域逻辑> 缓存丢弃区域逻辑;
  bool 正在等待双击 = false, 双击已触发 = false, 本次点击被简介框消费 = false;
  double 双击等待时间 = 0;
  待显简介 待显;
};
