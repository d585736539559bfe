/*
 * Declares the visual side of skills and ordinary attacks. 挂接 supplies the battle manager, the
 * parent node and the lookup from unit to slot; 断开 ends that link. Standing effects, free attack
 * effects and projectiles are kept in separate lists because they end in different ways: by
 * animation, by time, or by arrival and the hit effect after it.
 */
#pragma once
#include "../platform/几何.hpp"
#include "../platform/列表.hpp"
#include "../platform/组件.hpp"
#include <functional>
#include <string>
#include <vector>

class 战斗管理器;
class 战斗属性;
class 技能实例;
class 技能演出配置;
class 模板;
class 骨骼图形;
class 骨骼数据;

// 技能与普攻的画面：放在单位格子上的特效、飞向目标的投射物、短促的普攻特效。
// 只播放；何时命中由战斗管理器决定。动画速度始终跟随战斗节奏。
class 技能演出播放 : public 组件 {
public:
  // 断开 is also called from 销毁时, so it has to bear being run twice.
  ~技能演出播放() override { 断开(); }  // 从未显示过的也要退订

  using 单位表 = 列表<句柄<战斗属性>>;
  using 槽位函数 = std::function<节点*(战斗属性*)>;  // 单位在战斗画面里的格子，或空

  void 挂接(战斗管理器* 战斗, 节点* 挂载, 槽位函数 槽查询);
  void 断开();

  void 播放(战斗属性* 施法者, const 技能实例* 技能, const 单位表& 目标们);
  void 播放普攻(战斗属性* 施法者, const 单位表& 目标们, const 技能演出配置* 配置);
  void 清理();          // 技能的特效
  void 清理普攻特效();
  bool 全部动画播完() const;  // 答管理器：这次演出可以提早收尾吗
  float 当前缩放() const;

  字段表()

protected:
  void 每帧() override;
  void 销毁时() override { 断开(); }

private:
  struct 演出特效 {
    句柄<节点> 物体;
    句柄<骨骼图形> 图;
    std::string 动画名;
    bool 循环 = false;
    float 基础时间缩放 = 1;
    float 已设时间缩放 = -1;
    void 设置时间缩放(float 倍率);
    bool 播完() const;  // 物体没了也算
    void 销毁() const;
  };
  struct 自由特效 {  // 普攻的：不等动画，到时就走
    演出特效 特效;
    double 销毁时刻 = 0;
  };
  struct 飞行 {
    演出特效 投射物, 命中特效;
    // Borrowed, so the configuration must outlive the flight.
    const 技能演出配置* 配置 = nullptr;
    句柄<战斗属性> 目标;
    向量2 起点;
    std::string 显示名;
    float 额外缩放 = 1, 飞行时长 = 0;
    double 起飞时刻 = 0, 命中收尾时刻 = 0;
    bool 已抵达 = false, 普攻 = false;
  };
  struct 特效来源 {
    const 模板* 预制体 = nullptr;
    const 骨骼数据* 数据 = nullptr;
    std::string 动画名;
    bool 循环 = false, 翻转 = false;
    float 缩放倍率 = 1;
  };

  static std::vector<战斗属性*> 收集落点(const 技能演出配置& 配置, 战斗属性* 施法者, const 单位表& 目标们);
  演出特效 生成特效(const 特效来源& 来源, const std::string& 显示名, 向量2 世界点);
  演出特效 生成一个(const 技能演出配置& 配置, const std::string& 显示名, 战斗属性* 落点, float 额外缩放);
  void 生成飞行们(const 技能演出配置& 配置, const std::string& 显示名, 战斗属性* 施法者, const 单位表& 目标们, bool 普攻);
  bool 推进一程(飞行& 程);  // 假 = 记录可以去掉
  void 同步特效时间缩放();
  向量2 挂载点() const;
  向量2 槽位世界点(战斗属性* 单位, 向量2 缺省) const;

  句柄<战斗管理器> 管理器;  // 空 = 没有挂接
  句柄<节点> 挂载根;
  槽位函数 槽位查询;
  int 技能订阅 = 0, 普攻订阅 = 0, 结束订阅 = 0;
  std::vector<演出特效> 特效们;
  std::vector<自由特效> 自由特效们;
  std::vector<飞行> 飞行们;
  // From 524288 seconds on, neighbouring float values lie 0.0625 apart, and adding 1/60 rounds
  // back to the same number.
  double 缩放时钟 = 0;  // 游戏时间 × 战斗节奏；顿帧时照走。一场仗开着几天，float 就加不动一帧了
  float 上次缩放 = -1;
};
