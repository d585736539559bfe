/*
 * Turns skill configurations into text for the player, through static functions that keep no
 * state. The assembled texts take either a configuration, for a skill not yet learned, or an
 * instance. Smaller functions give the header parts and effect lines, and skills that effect lines
 * do not describe have their own table of wording and numbers.
 */
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

class BUFF配置;
class 技能实例;
class 技能配置;
struct BUFF子效果;
struct 战斗效果行;

// 把技能写成玩家读的文字：标签、表头、说明、下一级的变化与晶石上的简介。
// 没有配置时答空文本，不会失败。
class 技能文本工具 {
public:
  // This colour includes the #, while 品阶颜色 below is passed without it.
  static constexpr std::string_view 标签色 = "#E8C77A";

  // ---- 成段的文字 ----
  static std::string 标签(const 技能配置* 配置, std::string_view 品阶颜色 = {});  // 颜色不带 "#"
  static std::string 组装信息(const 技能配置* 配置);                               // 尚未习得
  static std::string 组装信息(const 技能实例* 技);
  static std::string 组装说明(const 技能配置* 配置, int 技能等级);
  static std::string 组装说明(const 技能实例* 技);  // 按有效等级
  static std::string 晶石效果简介(const 技能配置* 配置);

  // ---- 表头的各部分 ----
  static std::string 元数据文本(const 技能配置* 配置, int 技能等级);
  static std::string 流派距离文本(const 技能配置* 配置);
  static std::string 目标名称(int 目标);
  static std::string 目标文本(const 技能配置* 配置);
  static std::string 消耗文本(const 技能配置* 配置, int 技能等级);
  static std::string 冷却文本(const 技能配置* 配置, int 技能等级);
  static int 冷却数值(const 技能配置* 配置, int 技能等级);

  // ---- 效果 ----
  static std::string 实际效果文本(const 技能配置* 配置, int 技能等级);
  static std::string 下一级文本(const 技能配置* 配置, int 技能等级);
  static std::string 伤害文本(const 技能配置* 配置, int 技能等级);
  // 战斗中 defaults to true, so a caller outside battle has to pass false.
  static std::string 效果文本(const 技能配置* 配置, int 技能等级, bool 战斗中 = true);
  static std::string 条件前缀(const 战斗效果行& 行);
  static std::string 量文本(const 战斗效果行& 行, float 倍);
  static std::string 目标限定后缀(const 战斗效果行& 行);
  static std::vector<std::string> BUFF各项(const BUFF配置& 配置, float 倍, int 层数);
  static std::vector<std::string> BUFF效果段(const BUFF配置* 配置, float 倍, int 层数);  // 连同持续几回合
  static std::string 持续文本(const BUFF子效果& 子, int 值);
  static std::string 属性简称(std::string_view 名);

  // ---- 探索与队伍的机制：不由效果行描述的技能 ----
  struct 机制数值项 {
    float 基准值;
    std::string_view 说明, 单位;
    int 算法 = 0;  // 0 取整；1、2 取整且至少 1（1 随等级变小）；3 两位小数
  };
  struct 机制组 {
    // The views own no text, so they must point at strings that outlive the table.
    std::string_view 触发;
    std::vector<机制数值项> 项表;
  };
  static const std::map<std::string_view, 机制组>& 机制表();
  static std::string 机制效果文本(const 技能配置* 配置, int 技能等级);
  static std::string 机制触发文本(std::string_view 技能名称);
};
