/*
 * Explains one skill in a box and, when opened for a person, offers to teach it or feed it
 * manuals. 怎么学 sums up the means, the price and any obstacle in a 学法, without changing the box.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <memory>
#include <string>

class 人物数据;
class 技能卷轴;
class 技能实例;
class 技能配置;
class 按钮;
class 文本标签;
class 物品实例;
class 经验书架;

// 一个技能的详情。为某个人打开时，还能当场学会它：用技能晶石，没有晶石就花贤者之石碎片；学会的可以喂手记。
class 技能详情框逻辑 : public 组件 {
public:
  using 学会的 = std::shared_ptr<技能实例>;

  void 显示(const 技能配置* 技, 人物数据* 人物);
  void 显示(const 学会的& 技);  // 只看，不问是谁的
  void 隐藏();
  void 点击学习();

  // A skill counts as learned exactly when 查已习得实例 finds an instance.
  static bool 已习得技能(const 人物数据* 人物, const 技能配置* 技能) { return 查已习得实例(人物, 技能) != nullptr; }
  static 学会的 查已习得实例(const 人物数据* 人物, const 技能配置* 技能);  // 按名字认
  static const 技能卷轴* 找晶石配置(const 技能配置* 技能);
  static 人物数据* 找实例归属(const 技能实例* 技);

  句柄<文本标签> 标题文本, 信息文本, 说明文本, 学习提示文本;
  句柄<按钮> 学习按钮;
  句柄<经验书架> 书架;
  字段表(标题文本, 信息文本, 说明文本, 学习提示文本, 学习按钮, 书架)
  操作表(隐藏, 点击学习)

protected:
  void 创建时() override;

private:
  // 此刻学会它要靠什么；不行时说明里是理由。
  struct 学法 {
    // 晶石 points to the crystal's configuration, whereas 持有 is a particular item in hand and shares
    // its ownership.
    const 技能卷轴* 晶石 = nullptr;
    std::shared_ptr<物品实例> 持有;  // 有就用它，没有就花碎片
    int 碎片价 = 0;
    bool 可以 = false;
    std::string 说明;
  };
  学法 怎么学() const;
  void 填(const 技能配置* 技, 人物数据* 人物, 学会的 实例);
  void 刷新文字();
  void 刷新学习区();
  void 执行习得(人物数据* 人物, const 技能配置* 技能, const 技能卷轴* 晶石, const std::shared_ptr<物品实例>& 实例, int 碎片价);
  std::string 喂手记(int 经验);
  void 告诉面板();  // 学会与升级改变战力、属性与职业页

  句柄<人物数据> _当前人物;
  const 技能配置* _当前技能 = nullptr;
  学会的 _当前技能实例;
};
