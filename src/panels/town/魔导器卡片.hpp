/*
 * Declares the card for one device, with its current effect, its upgrade and its crystal slots.
 * The index decides which device it shows, and slots on the card ask it for that type.
 */
#pragma once
#include "../../platform/组件.hpp"
#include <string>
#include <vector>

class 图像;
class 按钮;
class 文本标签;
class 魔导晶片槽逻辑;
enum class 晶片效果类型;
enum class 魔导器类型;
struct 魔导器等阶数据;

// 一件魔导器：现在给什么，下一阶给什么、要花什么，插着哪些晶片。
class 魔导器卡片 : public 组件 {
public:
  // A plain cast without a range check, so 魔导器索引 must match a value of the enum.
  魔导器类型 类型() const { return 魔导器类型(魔导器索引); }
  void 刷新();
  void 点击升级();

  static std::string 效果段(const std::string& 名, const std::string& 值);
  std::string 拼效果文本(int 等阶) const;  // 没有这一阶时为空
  std::string 拼晶片效果文本() const;

  int 魔导器索引 = 0;
  句柄<图像> 图标;
  句柄<文本标签> 名称文本, 等阶文本, 描述文本, 效果文本, 晶片效果文本, 消耗文本;
  std::vector<句柄<魔导晶片槽逻辑>> 槽位组;
  句柄<按钮> 升级按钮;
  句柄<文本标签> 升级按钮文本;
  句柄<节点> 消耗区;
  句柄<图像> 魔核图标, 零件图标;
  句柄<文本标签> 魔核数量文本, 零件数量文本, 持有文本;
  字段表(魔导器索引, 图标, 名称文本, 等阶文本, 描述文本, 效果文本, 晶片效果文本, 消耗文本, 槽位组, 升级按钮, 升级按钮文本, 消耗区,
         魔核图标, 魔核数量文本, 零件图标, 零件数量文本, 持有文本)
  操作表(点击升级)

private:
  void 刷新升阶区(int 等阶);
};
