#pragma once
#include "../../platform/对象.hpp"
#include <string_view>

class 节点;

// 盖在战斗画面上的一列行：技能、道具、BUFF。点到行外面就关上。
struct 战斗菜单 {
  句柄<节点> 面板, 列表, 行模板, 空提示;
};
