/*
 * Declares the rules side of one battle: both unit lists, the unit waiting for an order, the skill
 * being performed and the ordinary attacks still on their way. Time enters through 推进, commands
 * through the public methods, and news leaves through the 多播 members. Units are held by handles
 * that can become empty, so code walking the lists has to test each one.
 */
#pragma once
#include "../platform/列表.hpp"
#include "../platform/多播.hpp"
#include "../platform/组件.hpp"
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class 战斗属性;
class 技能实例;
class 技能演出配置;
struct 战斗效果行;

// 一场战斗的时钟、裁判与自动出手者。
// 行动条在缩放后的游戏时间里增长；满条的单位行动。规则不依赖任何画面：通知没有人听也照常打完。
class 战斗管理器 : public 组件 {
public:
  using 单位表 = 列表<句柄<战斗属性>>;

  // 两张表就是调用者的表：途中召唤的单位会出现在那里。
  void 初始化(const 单位表& 我方参战, const 单位表& 敌方参战);
  void 广播战斗开始();
  void 刷新行动节奏() { 重算行动节奏(); }

  // ---- 指令 ----
  void 玩家发布行动(const std::shared_ptr<技能实例>& 技能, const 单位表& 指定目标 = {});
  void 玩家使用道具(const std::function<void(战斗属性&)>& 使用效果);
  void 自动接管挂起();
  void 命中顿帧(float 秒);
  void 强制结束战斗(const std::string& 胜方);
  void 结束战斗(const std::string& 胜方);
  void 检查胜负();
  void 请求技能震动(战斗属性* 单位, 技能实例* 技能);

  // 推进战斗时间；每帧由引擎调用，无画面的模拟与测试直接调用。
  void 推进(float 缩放秒, float 真实秒);

  // ---- 状态 ----
  单位表 我方, 敌方;
  int 敌方格上限 = 4;         // 召唤与分裂不会超过它
  float 最快单位满条秒数 = 2;
  float 战斗节奏缩放 = 1;     // 速度档位；只作用于战斗时钟
  bool 玩家手动模式 = false;
  bool 已结束() const { return 已结束_; }
  const std::string& 胜利方() const { return 胜利方_; }  // "玩家"、"敌人"，未决出时为空
  战斗属性* 待指令单位() const { return 待指令单位_; }
  bool 演出中() const { return 进行中的演出.has_value(); }
  战斗属性* 演出单位() const { return 演出中() ? 进行中的演出->单位.取() : nullptr; }
  // A remainder of 0.0001 seconds or less counts as over, so float residue does not prolong the
  // freeze.
  bool 顿帧中() const { return 顿帧剩余秒 > 0.0001f; }
  float 演出倍速() const;
  float 时间系数() const { return 时间系数_; }
  // 我方在前，再是敌方；走的是此刻的名单，途中新来的等下一次。
  template <class 做法> void 全部单位(做法 做) const {
    // Empty handles are skipped, which is why 做 can take a reference and need not test for null.
    for (auto 处 : {我方.begin(), 敌方.begin()})
      for (; 处 != 单位表::终点(); ++处)
        if (战斗属性* 单位 = *处) 做(*单位);
  }
  static std::vector<战斗属性*> 在场的(const 单位表& 一方);

  // ---- 给画面的通知 ----
  多播<战斗属性*> 玩家单位待指令;
  多播<战斗属性*, 技能实例*> 成功施放技能;
  多播<战斗属性*, 技能实例*, const 单位表&> 技能演出可视化;
  多播<> 技能演出结束;
  多播<战斗属性*, 技能实例*> 技能震动请求;
  多播<战斗属性*, const 单位表&, const 技能演出配置*> 普攻演出可视化;
  // May be left unset; calling an empty std::function throws, so it has to be tested first.
  std::function<bool()> 特效动画播完判定;

  // ---- 自动选择（也供界面提示）----
  std::shared_ptr<技能实例> 自动选择技能(战斗属性* 单位) const;
  单位表 解析目标(战斗属性* 施法者, const 技能实例* 技能) const;

  字段表()

protected:
  void 每帧() override;

private:
  static constexpr float 前排选中概率 = 0.8f;
  // A frame worth 0.05 seconds of battle time covers three steps.
  static constexpr float 步长 = 1.0f / 60;  // 战斗时间一步步走，帧率与速度档位只决定这一帧走几步

  // 按时间轴逐段命中的一次施放。其间行动条停着，所以至多一次。
  struct 技能演出 {
    句柄<战斗属性> 单位;
    std::shared_ptr<技能实例> 技能;
    单位表 目标们;
    // Borrowed pointers: the rows must outlive the performance.
    std::vector<const 战斗效果行*> 伤害行;
    int 段数 = 0, 已打 = 0;
    float 上限秒 = 0, 已过秒 = 0;
  };
  // 挥出而尚未打到的一次普攻。行动条不为它停下。
  struct 延迟普攻 {
    句柄<战斗属性> 单位;
    单位表 目标们;
    float 命中秒 = 0, 已过秒 = 0;
  };

  void 重算行动节奏();
  void 推进行动();
  void 走一步行动条();
  void 执行一次行动(战斗属性& 单位);
  void 自动行动(战斗属性& 单位);
  void 行动后结算(战斗属性& 单位);
  战斗属性* 领命();  // 等着指令、还能行动的单位；从此不再等

  战斗属性* 自动选单个攻击目标(const 战斗属性& 施法者) const;
  static 战斗属性* 按排位选普攻目标(const std::vector<战斗属性*>& 存活);

  bool 执行技能出手(战斗属性& 单位, const std::shared_ptr<技能实例>& 技能, const 单位表& 目标们);
  void 播放技能演出(战斗属性& 单位, const std::shared_ptr<技能实例>& 技能, const 单位表& 目标们);
  void 推进演出();
  void 演出打段();
  void 收尾演出();
  void 普攻出手(战斗属性& 单位, const 单位表& 目标们);
  void 推进延迟普攻();
  bool 普攻延迟结算中(const 战斗属性& 单位) const;

  bool 已结束_ = false;
  std::string 胜利方_;
  句柄<战斗属性> 待指令单位_;
  float 时间系数_ = 2;
  float 攒下的秒 = 0;
  float 顿帧剩余秒 = 0;
  std::optional<技能演出> 进行中的演出;
  // A list, unlike the single optional above, because the action bars keep running and several
  // attacks can be under way together.
  std::vector<延迟普攻> 各延迟普攻;
};
