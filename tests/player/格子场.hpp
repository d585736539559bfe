/*
 * Gives container tests a screen to lay grids on and short helpers to drive them. The constructor
 * builds a canvas and hands its panel layer to UI管理器; 容器 then makes a grid there from the
 * templates the fixture owns, 放 puts items into it, and 图标 and 画出 read back what it holds.
 * Containers keep raw pointers to those templates, so they must not be used after the fixture is
 * gone.
 */
#pragma once
#include "platform/布局.hpp"
#include "platform/模板.hpp"
#include "platform/画布.hpp"
#include "player/容器类.hpp"
#include "player/格子.hpp"
#include "player/物品逻辑.hpp"
#include "行李场.hpp"

// 屏幕上摆几片格子；一格 100 像素。
class 格子场 : public 行李场 {
protected:
  std::unique_ptr<模板> 格样 = 模板样(R"(<节点 名="格" 标签="背包格子"><图像/><格子/></节点>)");
  std::unique_ptr<模板> 图标样 = 模板样(R"(<节点 名="物品"><图像/><物品逻辑 物品图标="图" 任务所需="角标" 任务所需文字="角标"/>
      <图像 名="图" 接收指针="否"/><文本标签 名="角标" 隐藏="是" 接收指针="否"/></节点>)");
  std::unique_ptr<模板> 手样 = 模板样(R"(<节点 名="手"/>)");
  节点* 画面 = 节点::创建("画布");
  节点* 面板层 = 节点::创建("面板层", 画面);

  格子场() {
    屏幕::设尺寸(1080, 2250);
    画面->添加<画布>();
    面板层->铺满();
    UI管理器::Instance()->面板层 = 面板层;
    页大小(1, 0);  // 没有另说的时候，仓库一件也放不下
  }

  static std::unique_ptr<模板> 模板样(const char* 文) {
    std::vector<std::string> 问题;
    auto 出 = 模板::解析(文, "样", 问题);
    EXPECT_EQ(问题, std::vector<std::string>{});
    return 出;
  }

  容器类* 容器(int 格数, int 每行, 玩家数据::物品表 表 = {}, int 类型 = 0, 节点* 父 = nullptr) {
    节点* 处 = 节点::创建("容器", 父 ? 父 : 面板层);
    // The row count rounds up: 7 slots at 3 per row take (7 + 2) / 3 = 3 rows, so the node is 300
    // by 300.
    处->设尺寸({float(每行 * 100), float((格数 + 每行 - 1) / 每行 * 100)});
    处->添加<网格布局>()->列数 = 每行;
    return 处->添加<容器类>([&](容器类& 新) {
      新.容器格子数量 = 格数;
      新.每行最多格数 = 每行;
      新.单格大小 = 100;
      新.容器类型 = 类型;
      新.容器内物品 = 表;
      新.格子预制体 = 格样.get();
      新.物品图像预制体 = 图标样.get();
      新.手 = 手样.get();
    });
  }
  static 物品 放(容器类* 在, int 行, int 列, const 物品& 物) {
    物->是否揭示 = true;
    在->放置物品({行, 列}, 物);
    在->打开容器();
    return 物;
  }
  static 物品逻辑* 图标(const 容器类* 在, const 物品& 物) {
    for (auto* 标 : 在->本节点()->向下全部<物品逻辑>())
      if (标->wp == 物) return 标;
    return nullptr;
  }
  static std::string 画出(const 容器类& 在) {  // 每格写物品名的末字；空格 "·"，没有格子 " "
    std::string 文;
    for (int 行 = 0; 行 < 在.容器格子高; ++行) {
      for (int 列 = 0; 列 < 在.容器格子宽; ++列) {
        auto* 格 = 在.取格({行, 列});
        文 += !格 ? " " : 格->是否被占用() ? 格->所含物品->数据->物品名 : "·";
      }
      文 += "\n";
    }
    return 文;
  }
  static void 走(float 秒) {
    // Time passes in whole frames of 0.01 seconds, so 0.25 seconds is 25 frames and a remainder
    // costs one more.
    for (int 帧 = 0; float(帧) < 秒 * 100; ++帧) 引擎::推进(0.01f);
  }
  using 各提示 = std::vector<std::string>;
};
