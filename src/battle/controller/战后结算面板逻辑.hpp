/*
 * Presents the last battle's totals and log, refreshing each time the panel is enabled. It holds
 * handles for three character rows.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <array>

class 文本标签;
class 滚动视图;

// 上一场战斗的小结：谁打了多少、挨了多少、治了多少，连同整份日志。
class 战后结算面板逻辑 : public 组件 {
public:
  static void 弹出();  // 第一次时造出，以后是同一个
  void 关闭();
  void 刷新();

  句柄<节点> 空记录提示, 日志空提示, 表头;
  句柄<文本标签> 副标题, 日志文本;
  std::array<句柄<节点>, 3> 行根;
  std::array<句柄<文本标签>, 3> 行名称, 行输出, 行承伤, 行治疗;
  句柄<滚动视图> 日志滚动;
  字段表(空记录提示, 日志空提示, 表头, 副标题, 日志文本, 行根, 行名称, 行输出, 行承伤, 行治疗, 日志滚动)
  操作表(关闭)

protected:
  void 启用时() override { 刷新(); }

private:
  static inline 句柄<战后结算面板逻辑> 已造;
};
