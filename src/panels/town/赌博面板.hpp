/*
 * Provides the common frame for paid random draws. A derived panel passes its fixed wording and
 * item type to the constructor and answers through pure virtual hooks: realm wording, base cost,
 * eligibility, quality and description. Whenever the luggage changes, the labels are refreshed.
 */
#pragma once
#include "../../platform/列表.hpp"
#include "../../platform/组件.hpp"
#include "../../ui/看行李.hpp"
#include <array>
#include <functional>
#include <memory>
#include <string>
#include <vector>

class 图像;
class 容器类;
class 按钮;
class 文本标签;
class 物品实例;
class 物品配置;
enum class 物品类型;

// 花金币抽一件随机的东西：先放进这个节点的赌博容器，放不下进背包，都满了就退钱。
// 装备与晶片各有一个面板，只在抽什么、收多少、怎样说明上不同。
class 赌博面板 : public 组件, public 看行李 {
public:
  using 物品 = std::shared_ptr<物品实例>;
  using 物品表 = 列表<物品>;

  void 设置赌博容器(const 物品表& 内容);  // 节点的那张表，抽到的当场放进去
  std::function<void()> 拿去回调;          // 打开节点里存着的；两样都在面板收起时清掉
  void 赌博抽取();
  void 拿去();

  句柄<文本标签> 金币文本, 品阶文本, 赌博费用文本, 赌博结果文本, 结果词条;
  std::array<句柄<文本标签>, 5> 品质概率文本;
  句柄<图像> 结果图标, 结果图标框;
  句柄<按钮> 拿去按钮;
  句柄<容器类> 赌博容器网格;
  字段表(金币文本, 品阶文本, 赌博费用文本, 赌博结果文本, 结果词条, 品质概率文本, 结果图标, 结果图标框, 拿去按钮, 赌博容器网格)
  操作表(赌博抽取, 拿去)
  void 行李变了() override { 刷新标签(); }

protected:
  // What differs between panels as plain data. The texts are raw pointers, so they must outlive
  // the panel; string literals do.
  struct 赌法 {
    ::物品类型 类型;
    const char *名, *没有候选, *不在节点上;
  };
  explicit 赌博面板(赌法 法) : 法(法) {}
  virtual std::string 境界说法() const = 0;
  // Cost before the season is applied; 获取赌博费用 gives the amount with it.
  virtual int 基础费用() const = 0;
  virtual bool 抽得到(const 物品配置& 配置) const = 0;
  virtual void 定品质(物品实例& 抽到的, int 品质) const = 0;
  virtual std::string 说明(const 物品实例& 抽到的) const = 0;
  void 刷新标签();

  void 启用时() override;
  void 停用时() override;

private:
  static constexpr int 赌博锻造次数 = 0;

  int 获取赌博费用() const;  // 连同季节
  bool 有空格() const;
  void 显示结果(const 物品实例& 抽到的);
  void 清空结果区();
  bool 容器空着() const;

  // Const, so a panel keeps one kind of draw for its whole life.
  const 赌法 法;
};
