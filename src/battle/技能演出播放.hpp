#pragma once
#include "../platform/几何.hpp"
#include "../platform/列表.hpp"
#include "../platform/组件.hpp"
#include <functional>
#include <memory>
#include <string>
#include <vector>

class 战斗管理器;
class 战斗属性;
class 技能实例;
class 技能演出配置;
class 骨骼图形;
class 模板;

// 技能与普攻的画面：放在单位格子上的特效、飞向目标的投射物、短促的普攻特效。
// 只播放；何时命中由战斗管理器决定。动画速度始终跟随战斗节奏。
class 技能演出播放 : public 组件 {
public:
  using 单位表 = 列表<句柄<战斗属性>>;
  using 槽位函数 = std::function<节点*(战斗属性*)>;

  float 当前缩放() const;
  void 挂接(战斗管理器* 战斗, 节点* 挂载, 槽位函数 槽查询);
  void 断开();
  void 播放(战斗属性* 施法者, 技能实例* 技能, const 单位表& 目标们);
  void 播放普攻(战斗属性* 施法者, const 单位表& 目标们, const 技能演出配置* 配置);
  void 清理();
  void 清理普攻特效();
  bool 全部动画播完() const;

  字段表()

protected:
  void 每帧() override;
  void 销毁时() override;

private:
  struct 演出特效 {
    句柄<节点> 物体;
    句柄<骨骼图形> 图;
    std::string 动画名;
    bool 循环 = false;
    float 基础时间缩放 = 1;
    float 已设时间缩放 = -1;
    void 设置时间缩放(float 倍率);
    bool 播完() const;
    void 销毁();
  };
  using 特效 = std::shared_ptr<演出特效>;
  struct 自由特效记录 {
    特效 物;
    float 销毁时刻 = 0;
  };
  struct 飞行记录 {
    特效 投射物, 命中特效;
    const 技能演出配置* 配置 = nullptr;
    句柄<战斗属性> 目标;
    向量2 起点;
    std::string 显示名;
    float 额外缩放 = 1, 飞行时长 = 0, 起飞时刻 = 0, 命中收尾时刻 = 0;
    bool 已抵达 = false, 普攻 = false;
  };
  struct 特效来源 {
    const 模板* 预制体 = nullptr;
    std::string 数据, 动画名;
    bool 循环 = false, 翻转 = false;
    float 缩放倍率 = 1;
  };

  void 播放演出(const 技能演出配置& 配置, const std::string& 显示名, 战斗属性* 施法者, const 单位表& 目标们);
  static float 侧向特效缩放(const 战斗属性* 施法者);
  static std::vector<战斗属性*> 收集落点(const 技能演出配置& 配置, 战斗属性* 施法者, const 单位表& 目标们);
  特效 生成一个(const 技能演出配置& 配置, const std::string& 显示名, 战斗属性* 落点, float 额外缩放);
  特效 生成特效(const 特效来源& 来源, const std::string& 技能名, 战斗属性* 落点, const 向量2* 世界点 = nullptr);
  void 生成飞行们(const 技能演出配置& 配置, const std::string& 显示名, 战斗属性* 施法者, const 单位表& 目标们, bool 普攻, float 额外缩放);
  void 推进飞行();
  bool 推进一程(飞行记录& 程);  // 假 = 记录可以去掉
  static void 应用朝向(节点* 体, 向量2 方向, const 技能演出配置& 配置);
  向量2 槽位世界点(战斗属性* 单位, 向量2 缺省) const;
  void 同步特效时间缩放();

  句柄<战斗管理器> 管理器;
  句柄<节点> 挂载根;
  槽位函数 槽位查询;
  std::vector<特效> 特效们;
  std::vector<自由特效记录> 自由特效们;
  std::vector<飞行记录> 飞行们;
  std::vector<int> 订阅号;
  bool 已挂接 = false;
  float 缩放时钟 = 0;
  float 上次缩放 = -1;
};
