/*
 * Holds the state of one item gesture from press to release: the item in hand, where it came from,
 * where it hovers, its ghost images and the pending description. The double-click code reads 来源
 * and 当前物品, and clears both once a transfer succeeds. Other components reach the state through
 * Instance(), as the discard zone does when it polls 是否在拖拽 each frame.
 */
#pragma once
#include "../platform/组件.hpp"
#include "../platform/补间.hpp"
#include "../player/容器类.hpp"
#include <memory>
#include <string>
#include <vector>

class 丢弃区域逻辑;
class 人物数据;
class 图像;
class 旋转区块逻辑;
class 模板;
class 物品实例;
class 装备格子逻辑;
class 魔导晶片槽逻辑;

// 凡是显示物品的地方，指针都由它变成动作：轻点看简介，双击转移或装备，拖动、经过旋转区块转向，
// 放到格子、装备栏、晶片槽或丢弃区。同时只有一个在工作。
class 交互控制管理器 : public 组件 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  // Callers test the result for null before using it.
  static 交互控制管理器* Instance() { return _instance; }

  bool 是否在拖拽 = false;
  bool 按住物品() const { return _按住物品; }  // 列表据此停住滚动
  void 初始化();                               // 结束一次拖动
  void 初始化TouchState();
  void 清除待显简介框() { 待显 = {}; }

  const 模板* 物品虚影预制体 = nullptr;  // 跟着手指的图，和罩住落点的色块，都由它造出
  句柄<节点> 丢弃按钮;
  int 副本场景ID = 2;
  字段表(物品虚影预制体, 丢弃按钮, 副本场景ID)
  操作表(初始化TouchState, 清除待显简介框)

protected:
  void 创建时() override;
  void 启用时() override;
  void 停用时() override;
  void 每帧() override;

private:
  static constexpr float 双击时间阈值 = 0.25f;
  static constexpr float 简介框延迟时间 = 0.5f;
  static constexpr float 拖拽触发距离 = 20;  // 像素

  // 手里这件东西从哪里来、正悬在哪里：三者之中至多一个。
  struct 所在 {
    句柄<容器类> 容器;
    句柄<装备格子逻辑> 装备格子;
    句柄<魔导晶片槽逻辑> 晶片槽;
  };
  struct 待显简介 {
    物品 物;
    句柄<节点> 图标;
    bool 来自装备栏 = false;
    向量2 位置;
    double 时间 = 0;
  };

  // 指针与简介（交互控制管理器.cpp）
  void 处理按下(向量2 点);
  void 处理按住(向量2 点);
  void 处理松开(向量2 点);
  void 拾取(节点* 命中);
  void 判断双击();
  bool 正在等待双击() const;
  void 尝试打开物品简介框();

  // 跟着手指（交互控制管理器_拖拽.cpp）
  bool 造虚影();
  void 移动物品虚影(向量2 点);
  void 翻转拖拽旋转(旋转区块逻辑& 区块);
  void 悬停(向量2 点);
  void 悬停格子(const std::vector<节点*>& 各中);
  void 色图罩住(const 节点& 目标, 占地 地, bool 可放);  // 从目标起向右向下这么多格
  void 物品色图颜色(bool 可放, bool 可见);
  占地 拖拽占地() const;  // 算上途中的转向
  节点* 获取拖拽层();
  float 获取拖拽单格大小();
  float 获取拖拽缩放比();

  // 松手（交互控制管理器_放下.cpp）
  void 放置物品();
  void 放进容器(容器类& 靶, 格位 处);
  void 在容器间移动(容器类& 源, 容器类& 靶, 格位 处);
  bool 放得回去(const 容器类& 容器, const std::vector<物品>& 被顶掉, const std::optional<格区>& 预先占住) const;
  void 归还(容器类& 容器, const 物品& 物) const;
  void 丢弃物品();
  void 丢掉(const 所在& 处, const 物品& 物) const;
  void 卸下装备并放入容器(容器类& 靶, 格位 处);
  人物数据* 可卸装备的人物() const;
  void 卸下之后(人物数据& 人, 物品 物, const std::string& 结果) const;
  int 获取来源容器类型() const;
  bool 当前是副本场景() const;

  // 双击（交互控制管理器_双击.cpp）
  void 双击快速拾取();
  // True means the item was equipped or moved, so the caller may forget the item in hand.
  bool 双击处理(容器类& 源, const 物品& 物);
  // 原因 stays empty when there is no opposite container, and may be filled even when a target is
  // returned, so decide by the pointer.
  容器类* 查找双击转移目标(容器类& 源, const 物品& 物, std::string& 原因) const;
  bool 执行双击转移(容器类& 源, 容器类& 靶, const 物品& 物);

  static inline 句柄<交互控制管理器> _instance;
  // Shared ownership keeps an item alive while it is between containers.
  物品 当前物品, 上一个物品;
  所在 来源, 目标;
  句柄<节点> 当前物品图标;
  句柄<格子> 目标格子;
  bool 是否丢弃 = false;
  bool 是否旋转 = false;  // 放下时要转一个方向
  bool _按住物品 = false;
  std::vector<句柄<旋转区块逻辑>> 各旋转区块;
  bool 指针在旋转区块 = false;
  句柄<图像> 物品虚影, 物品色图;
  补间句柄 色图呼吸;
  bool 色图可放 = false;
  向量2 点击坐标;
  句柄<节点> 拖拽层;
  // The start value lies far outside the 0.25 second double-click window.
  double 双击等待时间 = -99;  // 第一下点在什么时候
  bool 双击已触发 = false;
  待显简介 待显;
};
