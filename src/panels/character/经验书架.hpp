/*
 * Offers a row of manuals whose owner supplies 喂, so the same shelf can serve skills or
 * professions.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <functional>
#include <memory>
#include <string>
#include <vector>

class 图像;
class 文本标签;
class 消耗品配置;
class 物品实例;
class 物品配置;
class 长按重复;

枚举(手记种类, 技能, 职业)

// 四种心得手记排成一排，按住不放就一本接一本地用。只在有东西可喂时显示。
//
// 技能页、转职页、技能详情框各有一排，规矩相同，只是喂给谁不同。
class 经验书架 : public 组件 {
public:
  static constexpr std::array<std::string_view, 4> 经验书简称表{"基础", "进阶", "秘传", "奥义"};
  static constexpr std::array<std::string_view, 4> 职业经验书简称表{"初级", "中级", "高级", "究极"};

  std::function<std::string(int 经验)> 喂;  // 答不行的理由；空 = 喂进去了

  void 刷新(bool 有得喂);
  void 使用经验书(int 第几种);
  bool 可否使用经验书() const;  // 失败之后歇一会儿，按住的手指也停下
  bool 书可在此场景使用(const 消耗品配置& 书) const;
  static std::shared_ptr<物品实例> 找持有(const 物品配置* 配置);  // 四袋、临时仓库、仓库里第一件还能用的

  手记种类 种类 = 手记种类::技能;
  // 各书, 各钮 and 各图标 run in parallel with the name tables: index 2 is the 秘传 or 高级 manual.
  std::vector<const 消耗品配置*> 各书;
  std::vector<句柄<长按重复>> 各钮;
  std::vector<句柄<图像>> 各图标;
  句柄<文本标签> 库存文本;
  int 副本场景ID = 2;
  字段表(种类, 各书, 各钮, 各图标, 库存文本, 副本场景ID)

protected:
  void 创建时() override;

private:
  void 失败(const std::string& 理由);
  void 出声(const 消耗品配置& 书);

  // Starting at -10 keeps the pauses from applying while the clock is still near 0.
  double 失败时刻 = -10, 上次音效时刻 = -10;
};
