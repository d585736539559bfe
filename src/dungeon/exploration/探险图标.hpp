#pragma once
#include "../../platform/精灵.hpp"

class 探险现场;

// 一格在地图与节点按钮上的样子。
namespace 探险图标 {
// 这一格特别的样子：敌人的强弱、容器的开合、开着的密道、搭建中的门。没有时为空。
const 精灵* 另有图标(const 探险现场& 处);
const 精灵* 近看(const 探险现场& 处);  // 站在上面才看得出是什么事件、哪一尊神像
}  // namespace 探险图标
