#pragma once

class 人物数据;

enum class 表情类型 { 开心, 失落, 得意, 愤怒 };

// 探索时队伍头像上冒出的表情。
class 角色表情控制 {
public:
  static void 全体(表情类型 类型);
  static void 单人(const 人物数据* 人物, 表情类型 类型);
};
