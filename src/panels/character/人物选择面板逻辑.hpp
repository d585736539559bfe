/*
 * Declares a picker that lets the player choose one target for a callback. The openers differ in
 * whether they take team members or battle units, and whether candidates are filtered by being
 * down or by a 校验 function. Private state keeps a callback and a check for either kind, plus the
 * count for an item.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include <concepts>
#include <functional>
#include <optional>
#include <string>

class 人物数据;
class 人物选项逻辑;
class 战斗属性;
class 按钮;
class 文本标签;
class 消耗品配置;

// 挑一个人（或战斗单位）来承受一件物品、一个技能。同时至多一个；没有选就关掉的，什么也不发生。
class 人物选择面板逻辑 : public 组件 {
public:
  static inline 句柄<人物选择面板逻辑> 当前;

  template <class 目标> using 回调 = std::function<void(目标*)>;
  template <class 目标> using 校验 = std::function<std::string(目标*)>;  // 答不行的理由；空 = 可以

  // 只收真正的 bool：不带捕获的 lambda 也变得成 bool，会分不清是哪一种打开。
  struct 真假 {
    // A lambda deduces another 型 and fails the constraint, so just the callback overload remains
    // for it; an int is refused as well.
    template <std::same_as<bool> 型> 真假(型 值) : 值(值) {}
    bool 值;
  };

  // 造不出来时都答空。挑选用哪一种人：倒下的（复活）、活着的，或者不限、只听校验的。
  static 人物选择面板逻辑* 打开面板(const 消耗品配置* 配置, std::function<void(人物数据*, int)> 使用回调, int 可用次数);  // 用几次也由玩家选
  static 人物选择面板逻辑* 打开面板(const std::string& 标题, 真假 需要死亡目标, 回调<人物数据> 使用回调);
  static 人物选择面板逻辑* 打开面板(const std::string& 标题, 回调<人物数据> 使用回调, 校验<人物数据> 能否);
  static 人物选择面板逻辑* 打开战斗面板(const std::string& 标题, 真假 需要死亡目标, const 列表<句柄<战斗属性>>& 单位们, 回调<战斗属性> 使用回调);
  static 人物选择面板逻辑* 打开战斗面板(const std::string& 标题, const 列表<句柄<战斗属性>>& 单位们, 回调<战斗属性> 使用回调, 校验<战斗属性> 能否);

  void 选择人物(人物数据* 人物);
  void 选择战斗单位(战斗属性* 单位);
  void 点加号();
  void 点减号();
  void 关闭();

  句柄<文本标签> 标题文本, 提示文本;
  句柄<节点> 列表内容;
  句柄<人物选项逻辑> 人物选项模板;
  句柄<按钮> 背景按钮, 关闭按钮, 减号按钮, 加号按钮;
  句柄<节点> 数量行;
  句柄<文本标签> 数量文本;
  字段表(标题文本, 提示文本, 列表内容, 人物选项模板, 背景按钮, 关闭按钮, 减号按钮, 加号按钮, 数量行, 数量文本)
  操作表(点加号, 点减号, 关闭)

protected:
  void 启用时() override { 当前 = this; }

private:
  static 人物选择面板逻辑* 实例化面板();
  void 初始化公共(const std::string& 标题, bool 需要死亡目标, bool 不限状态);
  // The member pointer lets one template serve both 选择人物 and 选择战斗单位.
  template <class 目标>
  void 生成选项(const 列表<句柄<目标>>& 各人, const std::string& 一个也没有, const std::string& 都不合适, void (人物选择面板逻辑::*选中)(目标*));
  bool 状态不合(const std::string& 名称, bool 倒下) const;  // 连同告诉玩家
  void 刷新数量显示();

  // An absent list and an empty one differ: the latter means there are no units to offer.
  std::optional<列表<句柄<战斗属性>>> _战斗单位列表;  // 没有时从全部队员里挑
  std::function<void(人物数据*, int)> _待选择回调;
  回调<战斗属性> _待选择战斗回调;
  校验<人物数据> _人物校验;
  校验<战斗属性> _战斗校验;
  int _数量 = 1, _最大数量 = 1;
  bool _需要死亡目标 = false, _不限状态 = false;
};
