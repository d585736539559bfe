/*
 * Lists portraits for the main character, each with a name and a gender, in one asset found at a
 * fixed path.
 */
#pragma once
#include "枚举.hpp"
#include "../platform/资源.hpp"

struct 开局立绘项 {
  std::string 名称 = "新选项";
  性别类型 性别 = 性别类型::男;
  const 精灵* 立绘 = nullptr;

  字段表(名称, 性别, 立绘)
};

// 创建主角时可选的立绘。
class 开局立绘配置 : public 数据资产 {
public:
  static constexpr const char* 资源路径 = "配置/SO/开局立绘列表";

  std::vector<开局立绘项> 立绘列表;

  字段表继承(数据资产, 立绘列表)
};
