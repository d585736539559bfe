/*
 * Declares one buff on a unit, with its remaining layers and rounds and private records of what it
 * changed. Whoever edits the layers directly must call 重新应用 afterwards, or the holder keeps the
 * old amounts.
 */
#pragma once
#include "../platform/对象.hpp"
#include <string_view>
#include <vector>

class BUFF配置;
class 战斗属性;
enum class BUFF子效果类型;

// 单位身上的一个 BUFF。它对持有者做过的每一处改动都记在自己这里，撤销时原样收回，不多不少。
class buff实例 {
public:
  buff实例(const BUFF配置* 数据, 战斗属性* 持有者, 战斗属性* 施加者, int 层数, float 强度倍率);

  const BUFF配置* 数据;
  int 剩余层数;
  int 剩余回合;  // 永久的为 永久回合
  句柄<战斗属性> 持有buff者;
  句柄<战斗属性> 施加者;  // 可以没有；持续量按他计算
  float 强度倍率;

  static constexpr int 永久回合 = 2147483647;
  // 这一类子效果是否随强度倍率变化。
  static bool 可缩放(BUFF子效果类型 类型);

  void 应用所有层数效果();
  void 重新应用() { 应用所有层数效果(); }
  void 撤销已应用效果();

  void 增加层数(int 层数);
  void 减少层数(int 层数);  // 到 0 即移除
  void 减少回合();          // 持有者每个个人回合结束时
  void 移除buff();

private:
  void 应用子效果数值();
  void 应用简单效果();
  int 各层合计(int 每层) const;  // 连同强度

  // Kept so the undo returns this amount.
  int 当前效果 = 0;  // 简单形式真正改变了的量
  std::vector<std::pair<std::string_view, int>> _已应用修饰;  // 属性名属于定义，比实例活得久
  int _生命上限调整 = 0;
  int _魔力上限调整 = 0;
};
