/*
 * Declares the equipment variant of the gambling panel; the base calls its protected overrides,
 * and the text builder is static so it needs no open panel.
 */
#pragma once
#include "赌博面板.hpp"

// 花金币赌一件本境界的装备。
class 装备赌博面板逻辑 : public 赌博面板 {
public:
  装备赌博面板逻辑();
  void 设置赌博境界(int 境界);  // 夹在 1～6
  static std::string 构建词条文本(const 物品实例& 装备);

  std::vector<int> 赌博费用列表{100, 200, 300, 400, 800, 2000};  // 按境界
  字段表继承(赌博面板, 赌博费用列表)

protected:
  std::string 境界说法() const override;
  int 基础费用() const override;
  bool 抽得到(const 物品配置& 配置) const override;
  void 定品质(物品实例& 抽到的, int 品质) const override;
  std::string 说明(const 物品实例& 抽到的) const override { return 构建词条文本(抽到的); }

private:
  int 赌博境界 = 1;
};
