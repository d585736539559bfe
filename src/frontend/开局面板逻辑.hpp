/*
 * Declares the new-game panel, with the hero's starting values and the choices made so far. The
 * button actions work on one panel instance, while creating the hero and handing out starter items
 * are static and need none.
 */
#pragma once
#include "../data/天赋工具.hpp"
#include "../platform/组件.hpp"

class 人物数据;
class 图像;
class 开局立绘行逻辑;
class 开局问题行逻辑;
class 玩家数据;
class 输入框;
struct 开局立绘项;

// 新游戏：起名、选立绘、回答一个问题；答案就是主角的第二天赋。
class 开局面板逻辑 : public 组件 {
public:
  static constexpr int 初始等级 = 1;
  static constexpr float 初始属性 = 5;  // 六项都是
  static constexpr int 初始自由属性点 = 10;
  static constexpr const char* 初始默认职业名 = "村民";
  // Type and length are deduced, so another item can be added without changing a count.
  static constexpr std::array 新手奖励物品{"铁质短剑", "圆木铁盾"};
  static constexpr std::array 随机姓名池{"阿莱克", "艾琳", "罗恩", "莉亚娜", "凯尔", "赛琳", "戴恩", "诺拉", "布莱恩", "米娅", "雷恩", "温蒂"};
  // A reference, so the table itself is kept only in 天赋工具.
  static constexpr auto& 梦想天赋表 = 天赋工具::梦想天赋表;

  static 句柄<开局面板逻辑> 当前;
  static bool 需要开局建档();  // 这个存档里还没有人
  static void 打开();

  void 初始化();  // 每次打开时由 UI管理器 调用
  void 随机一个();
  void 选择立绘(const 开局立绘项* 选项);
  void 选择梦想选项(int 索引);
  void 确认创建();
  void 返回主菜单();

  static 人物数据* 创建主控角色(节点* 父物体, const std::string& 名字, const 开局立绘项* 选项, 天赋类型 第二天赋);
  static void 发放新手奖励(玩家数据* pd);

  句柄<输入框> 姓名输入框;
  句柄<图像> 立绘预览;
  std::vector<句柄<开局立绘行逻辑>> 立绘按钮列表;  // 每种性别一个
  std::vector<句柄<开局问题行逻辑>> 问题行列表;    // 依答案的次序
  字段表(姓名输入框, 立绘预览, 立绘按钮列表, 问题行列表)
  操作表(随机一个, 选择梦想选项, 确认创建, 返回主菜单)

private:
  // The panel enabled last is the one 当前 points to.
  void 启用时() override { 当前 = this; }
  void 绑定立绘按钮();
  void 刷新选中状态();
  void 刷新问题选中();
  std::string 不能创建的理由(const std::string& 名) const;

  std::vector<const 开局立绘项*> 立绘选项;  // 有图的
  const 开局立绘项* _已选项 = nullptr;
  // -1 = no answer picked yet.
  int _已选梦想 = -1;
};
