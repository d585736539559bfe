/*
 * Declares a base that ties a button to a virtual 点击, and three developer buttons that override it
 * to grant skills, equipment or a chip.
 */
#pragma once
#include "../platform/组件.hpp"

class 人物数据;
class 按钮;
enum class 魔导器类型;

// 开发时用的按钮：按一下就得到要试的东西，不花钱也不守规矩。只放在样品场景里。
class 测试按钮 : public 组件 {
protected:
  void 创建时() override;
  void 销毁时() override;
  virtual void 点击() = 0;

private:
  // A handle, so it empties if the button is destroyed first.
  句柄<按钮> _按钮;  // 自己所在的，或子孙里的第一个
  int 听号 = 0;
};

// 主控学会几个主动技能。
class 测试技能按钮逻辑 : public 测试按钮 {
public:
  static int 给角色补测试技能(人物数据& 人物);  // 答补了几个
  字段表()

protected:
  void 点击() override;
};

// 背包里多一件随机的装备。
class 测试按钮逻辑 : public 测试按钮 {
public:
  字段表()

protected:
  void 点击() override;
};

// 随机一块晶片，插进随机一件还有空槽的魔导器。
class 测试晶片按钮逻辑 : public 测试按钮 {
public:
  static constexpr const char* 晶片目录 = "配置/SO/魔导晶片";
  static int 找空槽(魔导器类型 类型);  // 没有时 -1
  字段表()

protected:
  void 点击() override;
};
