/*
 * Wires and draws one affix row. 初始化 fixes slot, kind and clickability, while 设置内容 can be called
 * repeatedly to update texts and lock colours.
 */
#include "重铸词条行.hpp"
#include "../../platform/图像.hpp"
#include "../../platform/控件.hpp"
#include "../../platform/文本标签.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/若有.hpp"

登记组件(重铸词条行)

void 重铸词条行::初始化(int 词条槽位, bool 前缀行, bool 可点, std::function<void(重铸词条行*)> 点击回调) {
  槽位 = 词条槽位;
  是前缀行 = 前缀行;
  if (!点击按钮 || !锁定按钮) return 日志::错误("[重铸面板] 重铸词条行 预制体缺少 点击按钮/锁定按钮 引用");
  if (!锁定文本) 日志::错误("[重铸面板] 重铸词条行 预制体缺少 锁定文本 引用");
  点击按钮->设可交互(可点);
  锁定按钮->本节点()->显示(可点);
  // Preview rows stop here, so their callback is never attached and may be empty.
  if (!可点) return;
  for (按钮* 钮 : {点击按钮.取(), 锁定按钮.取()}) 若有::点击时(钮, [this, 点击回调] { 点击回调(this); });
}

void 重铸词条行::设置内容(const std::string& 名称, const std::string& 消耗, bool 已锁, const std::string& 锁定文字) {
  若有::设文本(名称文本, 名称);
  若有::设文本(消耗文本, 消耗);
  若有::显示(选中标识, 已锁);
  // An empty text leaves the previous lock wording in place.
  if (!锁定文字.empty()) 若有::设文本(锁定文本, 锁定文字);
  if (锁定按钮) 若有::设颜色(锁定按钮->本节点()->取<图像>(), 已锁 ? 锁定底色 : 未锁底色);
  若有::设颜色(锁定文本, 已锁 ? 锁定文字色 : 未锁文字色);
}
