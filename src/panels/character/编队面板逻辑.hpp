/*
 * Gathers the choice of fighters made just before a run. Opening hands over a callback and the
 * target dungeon, picks collect in order of selection, and confirming is what leads to that
 * callback.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"

class 人物数据;
class 副本数据类;
class 图像;
class 文本标签;
class 编队行逻辑;

// 出发之前排定出战的队员与各人站前排还是后排。
class 编队面板逻辑 : public 组件 {
public:
  using 人物表 = 列表<句柄<人物数据>>;
  static constexpr int 最大出战数 = 3;
  static 句柄<编队面板逻辑> 当前;

  // 确认之后才叫 确认回调。打不开时答空，由调用者直接出发。
  static 编队面板逻辑* 打开编队面板(std::function<void()> 确认回调, const 副本数据类* 目标副本);
  static 人物表 读取上次编队();                // 上次确认的编队；换了一局就空了。只读
  static void 设出战队友(const 人物表& 队伍);  // 有的称号与天赋看队伍人数，全员随之重算

  void 关闭();
  void 确认出发();
  void 切换选中(人物数据* 人物);

  句柄<文本标签> 标题文本, 提示文本;
  句柄<节点> 列表内容;
  句柄<编队行逻辑> 队友行模板;
  句柄<图像> 背景图;  // 要去的地方
  字段表(标题文本, 提示文本, 列表内容, 队友行模板, 背景图)
  操作表(关闭, 确认出发)

private:
  // Enabling takes the shared handle, so the panel enabled last is the one 当前 names.
  void 启用时() override { 当前 = this; }
  void 初始化();
  void 预选(const 人物表& 候选);
  void 刷新();
  std::string 提示语() const;

  std::function<void()> _确认回调;
  // Borrowed, and null until a target is given.
  const 副本数据类* _目标副本 = nullptr;
  人物表 已选角色;  // 依选中的先后
  std::vector<句柄<编队行逻辑>> _行列表;
  bool 已确认 = false;
};
