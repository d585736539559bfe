/*
 * Declares the root of a scene's interface: panels, queued messages and item popups. Panels listed
 * in 面板预制体列表 are created hidden at start and kept in 面板字典; others are made on first opening and
 * kept in 固定面板缓存. Game rules speak through the static 提示 and 警示, which need no instance. Messages
 * wait in 消息队列 and are shown one at a time.
 */
#pragma once
#include "../platform/节点.hpp"
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class 人物数据;
class 物品实例;
class 模板;
class 画布;
class 魔导器面板逻辑;
class 装备赌博面板逻辑;
class 晶片赌博面板逻辑;
class 提醒框逻辑;
class 服装面板逻辑;
class 开局面板逻辑;
class 强化面板逻辑;
class 重铸面板逻辑;

// 一个场景的界面根：按名字一次打开一个面板、共用一块遮罩、提示排队逐条播放、在手指旁放物品简介。
// 每个场景各有一个；换场景前留下的消息由下一个显示。
class UI管理器 : public 组件 {
public:
  static UI管理器* Instance();  // 没有时为空：规则照常运行，只是没有人看见

  // 没有管理器时什么也不做；规则里一律用这个。
  static void 提示(const std::string& 消息);
  static void 警示(const std::string& 消息);  // 非让玩家知道不可的：关掉了消息提示也显示
  // 测试用：此后的提示只记下、不显示，没有管理器时也记；取回并清空。复位时结束。
  static void 捕获提示();
  static std::vector<std::string> 取出提示();

  static std::string 待显示消息;  // 下一个场景开始时显示
  // Holds one message only; a later call replaces an earlier one.
  static void 设置待显示消息(std::string 消息) { 待显示消息 = std::move(消息); }
  static bool 预实例化中;  // 场景面板逐个造出并隐藏期间为真：要付钱、补货、存档、出声的面板此时什么也不做

  // ---- 面板 ----
  void 打开面板(const std::string& 面板名称);
  void 关闭面板();
  void 关闭面板立即();
  // 场景面板上的组件；面板不会因此打开。
  template <class T> T* 取场景面板组件(const std::string& 面板名称) const {
    节点* 面板 = 取场景面板(面板名称);
    // Null when there is no such scene panel or it has no T.
    return 面板 ? 面板->取<T>() : nullptr;
  }
  节点* 取场景面板(const std::string& 面板名称) const;
  bool 有面板(const std::string& 面板名称) const;  // 场景面板，或首次打开时才造的
  void 适配外部面板(节点* 面板);                   // 不在面板列表里的面板也放进面板层的大小
  // The handle empties when the panel is destroyed while 已打开面板_ stays true; 每帧 uses that
  // difference to clear the mask.
  句柄<节点> 当前面板;
  static bool 有面板开着() { return Instance() && Instance()->当前面板; }
  bool 已打开面板() const { return 已打开面板_; }
  int 当前场景ID() const { return 当前场景ID_; }

  // 首次打开时才造的面板
  void 打开魔导器面板();
  装备赌博面板逻辑* 打开装备赌博面板();
  晶片赌博面板逻辑* 打开晶片赌博面板();
  void 打开服装面板(人物数据* 人物);
  开局面板逻辑* 打开开局面板();
  强化面板逻辑* 打开强化面板(const std::shared_ptr<物品实例>& 物品);
  重铸面板逻辑* 打开重铸面板(const std::shared_ptr<物品实例>& 物品);
  void 关闭魔导器面板();
  void 关闭装备赌博面板();
  void 关闭晶片赌博面板();
  void 关闭服装面板();
  void 关闭开局面板();

  // ---- 提示与简介 ----
  void 消息提示(std::string message);  // 先对账成就，那时说话的人也许已经不在
  bool 提示要等() const { return 消息显示中; }
  // 正说的 keeps its text after the message has ended, so 消息显示中 must be checked too.
  bool 正在说(std::string_view 整句) const { return 消息显示中 && 正说的 == 整句; }
  void 物品简介框显示(const std::shared_ptr<物品实例>& wp, 向量2 screenPos, bool 是否来自装备栏);
  void 物品简介框显示(const std::shared_ptr<物品实例>& wp, bool 是否来自装备栏);
  bool 有顶部弹窗打开() const;
  void 刷新引导按钮();

  // ---- 场景里设定 ----
  句柄<节点> 按钮层, 遮罩层, 面板层, 消息层;
  // Without 消息框 messages go to the log; without 简介框 item popups are skipped.
  const 模板 *遮罩预制体 = nullptr, *消息框 = nullptr, *简介框 = nullptr;
  std::vector<const 模板*> 面板预制体列表;
  const 模板 *魔导器面板预制体 = nullptr, *装备赌博面板预制体 = nullptr, *晶片赌博面板预制体 = nullptr,
             *服装面板预制体 = nullptr;
  const 模板 *开局面板预制体 = nullptr, *强化面板预制体 = nullptr, *重铸面板预制体 = nullptr;
  句柄<节点> 引导按钮;
  句柄<节点> 全局遮罩实例;

  字段表(按钮层, 遮罩层, 面板层, 消息层, 遮罩预制体, 消息框, 简介框, 面板预制体列表, 魔导器面板预制体,
         装备赌博面板预制体, 晶片赌博面板预制体, 服装面板预制体, 开局面板预制体, 强化面板预制体, 重铸面板预制体,
         引导按钮)
  操作表(打开面板, 关闭面板, 关闭面板立即, 打开魔导器面板, 打开装备赌博面板, 打开晶片赌博面板, 打开开局面板,
         关闭魔导器面板, 关闭装备赌博面板, 关闭晶片赌博面板, 关闭服装面板, 关闭开局面板, 消息提示, 刷新引导按钮)

protected:
  void 创建时() override;
  void 开始时() override;
  void 每帧() override;

private:
  // Panels designed taller than this sit on the bottom edge; the rest are centred.
  static constexpr float 沉底高度阈值 = 2000;

  void 初始化场景面板();
  void 适配面板(节点* 面板, 向量2 设计尺寸);
  void 展示(节点& 面板, const std::string& 上报名 = {});
  template <class 逻辑> 逻辑* 备好(const std::string& 名, const 模板* 预制体, bool 弹窗 = false);
  template <class 逻辑>
  逻辑* 打开弹窗(const std::string& 名, const 模板* 预制体, const std::shared_ptr<物品实例>& 物品);
  static void 收起(节点* 面板);  // 当场藏起，不等退场
  static const 模板* 固定模板(const std::string& 名);
  节点* 取固定面板(const std::string& 名) const;
  void 关闭固定面板(const std::string& 名);
  void 排队(const std::string& 消息);
  void 播放下一条消息();

  static 句柄<UI管理器> _instance;
  std::map<std::string, 句柄<节点>> 面板字典;
  std::map<std::string, 向量2> 面板原始尺寸字典;
  // Emptied when the exit animation ends or the panel is opened again.
  句柄<节点> 退场中面板;
  std::map<std::string, 句柄<节点>> 固定面板缓存;  // 首次打开时才造的，按名字
  std::deque<std::string> 消息队列;
  // True from the creation of a message box until its callback asks for the next one.
  bool 消息显示中 = false;
  std::string 正说的;
  // The box last shown; 排队 updates its count of waiting messages.
  句柄<提醒框逻辑> 当前提醒;
  // Last stamp seen by 每帧; a different one triggers 行李变了.
  size_t 行李印 = 0;
  size_t 备到 = 0;      // 面板层的第几个
  bool 在幕后 = false;  // 换场景的黑幕还没拉开：提示先等着，否则没有人看得见
  bool 已打开面板_ = false;
  int 当前场景ID_ = -1;
  // Used as it stands unless 创建时 reads a colour from the mask instance.
  色彩 遮罩原始颜色{0.23f, 0.215f, 0.215f, 0.8f};
};
