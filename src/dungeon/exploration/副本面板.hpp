/*
 * Looks a panel up by name through UI管理器, and opens it if asked to. A failure is logged before
 * null comes back, so callers need only test the pointer.
 */
#pragma once
#include "../../platform/日志.hpp"
#include "../../ui/UI管理器.hpp"

// 节点要用的面板，还没打开；没有时记下、告诉玩家，答空。
template <class 逻辑> 逻辑* 找副本面板(const std::string& 名) {
  auto* 界面 = UI管理器::Instance();
  if (!界面) return 日志::警告(文本::格式("打开{0}失败：场景内没有存活的 UI管理器", 名)), nullptr;
  if (auto* 面板 = 界面->取场景面板组件<逻辑>(名)) return 面板;
  日志::错误(文本::格式("缺少{0}：请把 {0} 预制体放进副本场景 UI管理器 的面板预制体列表", 名));
  界面->消息提示(文本::格式("缺少{0}预制体", 名));
  return nullptr;
}
template <class 逻辑> 逻辑* 打开副本面板(const std::string& 名) {
  auto* 面板 = 找副本面板<逻辑>(名);
  if (面板) UI管理器::Instance()->打开面板(名);
  return 面板;
}
