/*
 * Hands out the game's shared, read-only definitions by name or by number. The complete lists come
 * back as references to one stored vector, while the filtered lists are returned by value and
 * belong to the caller. Item instances are the exception: those are handed over in a shared_ptr.
 */
#pragma once
#include "枚举.hpp"
#include <memory>

class BUFF配置;
class 技能配置;
class 物品实例;
class 物品配置;
class 职业配置;
class 词条配置;
class 配方配置;

// 全部定义的登记处。第一次使用时读完各目录，此后不变；找不到时记错误并答空。
class 物品数据管理器 {
public:
  static void 初始化();
  static void 确保已初始化();

  // The answer can be null, so callers test it before use, as 补全基础职业 does with a profession.
  static const 物品配置* 获取物品数据(std::string_view 物品名);
  static const 物品配置* 获取物品数据(int id);
  static bool 是否存在物品(std::string_view 物品名);
  static bool 是否存在物品(int id);
  static std::shared_ptr<物品实例> 创建物品实例(std::string_view 物品名);
  static std::shared_ptr<物品实例> 创建物品实例(int id);
  // Spans every kind of item; 获取职业水晶 walks it and picks out the scrolls with a dynamic_cast.
  static const std::vector<const 物品配置*>& 获取全部物品();
  static std::vector<const 物品配置*> 获取物品列表(物品类型 类型);

  static const std::vector<const 词条配置*>& 获取全部词条();
  static std::vector<const 词条配置*> 获取稀有词条();
  static std::vector<const 词条配置*> 获取普通词条();

  static const 技能配置* 获取技能数据(std::string_view 技能名);  // 旧名也认
  static const std::vector<const 技能配置*>& 获取全部技能();
  static std::vector<const 技能配置*> 获取技能列表(技能品阶 品阶);
  static std::vector<const 技能配置*> 获取技能列表(技能类型 类型);
  static int 获取技能来源阶级(const 技能配置* 技能);  // 能教它的最高职业阶级

  static const 职业配置* 获取职业数据(std::string_view 职业名);
  static const std::vector<const 职业配置*>& 获取全部职业();

  static const BUFF配置* 获取BUFF数据(int buffID);
  static const BUFF配置* 获取BUFF数据(std::string_view buff名称);
  static const std::vector<const BUFF配置*>& 获取全部BUFF();  // 只含有编号的

  static const std::vector<const 配方配置*>& 获取全部配方();
  static std::vector<const 配方配置*> 按成品查找配方(const 物品配置* 成品);
};
