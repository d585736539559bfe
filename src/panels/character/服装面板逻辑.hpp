/*
 * Presents the skins of one person at a time, with steps to the others. Skins for the lead and for
 * companions have separate paths, 买主角皮肤 and 解锁伙伴皮肤, and 换上 can be told a cost.
 */
#pragma once
#include "../../platform/几何.hpp"
#include "../../platform/组件.hpp"

class 人物数据;
class 图像;
class 文本标签;
class 皮肤行逻辑;
struct 皮肤项;

// 一个人物的皮肤，和现在穿着的摆在一起：换上、购买、解锁。
class 服装面板逻辑 : public 组件 {
public:
  void 打开(人物数据* 人物);  // 为空时是主角
  void 切换角色(int 步);      // 首尾相接
  void 选中皮肤(const 皮肤项* 项);
  void 关闭();
  void 刷新();

  句柄<人物数据> 当前人物;
  // -1 is no valid position, so nobody is chosen at first.
  int 当前角色排序 = -1;

  句柄<文本标签> 金币文本, 碎片文本, 角色名文本, 提示文本;
  句柄<图像> 当前立绘;
  句柄<节点> 皮肤列表, 空提示;
  句柄<皮肤行逻辑> 皮肤行模板;
  色彩 已拥有底色{0.24f, 0.26f, 0.34f, 0.95f}, 未拥有底色{0.11f, 0.12f, 0.18f, 0.8f};
  bool 返回人物属性面板 = true;
  字段表(金币文本, 碎片文本, 角色名文本, 提示文本, 当前立绘, 皮肤列表, 空提示, 皮肤行模板, 已拥有底色, 未拥有底色, 返回人物属性面板)
  操作表(切换角色, 关闭)

protected:
  void 启用时() override;

private:
  void 生成皮肤行();
  void 换上(人物数据* 人物, const 皮肤项* 项, const std::string& 说, const std::string& 花费 = {});
  void 买主角皮肤(const 皮肤项* 项);
  void 解锁伙伴皮肤(const 皮肤项* 项);
  void 说明(const std::string& 文);  // 留在面板上，也提示一下
};
