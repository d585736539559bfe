/*
 * Times whole automatic battles, checks memory growth over many of them, and times one event
 * broadcast. 战场 keeps the characters and enemy definitions for its whole life, while 布阵 makes new
 * battle units from them for each fight. 打一场 runs such a fight to its end and then destroys the
 * units, so the same 战场 can be used again at once.
 */
#include "battle/战斗属性.hpp"
#include "battle/战斗管理器.hpp"
#include "data/人物数据.hpp"
#include "data/技能配置.hpp"
#include "data/敌人配置.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "platform/节点.hpp"
#include "platform/资源.hpp"
#include "platform/随机.hpp"
#include "player/玩家数据.hpp"
#include <benchmark/benchmark.h>
#include <malloc.h>

namespace {
// 走完第一个境界的三人，对上三只有被动的怪物；没有画面，一路自动打完。
class 战场 {
public:
  战场() {
    引擎::复位();
    日志::只记(日志::级别::警告);
    // A fixed seed gives each run the same random sequence, which keeps the results comparable.
    随机::播种(1);
    auto* 家 = 节点::创建("玩家管理");
    // Must come before 学会, which adds the characters through 玩家数据::Instance.
    家->添加<玩家数据>();
    学会(家, "战士", {"三连斩", "半月斩", "盾击", "战吼", "斗气缠绕", "血怒", "见红"});
    学会(家, "法师", {"火球术", "石牙术", "冰锥术", "冥想", "火之加护", "魔力掌控", "收势"});
    学会(家, "牧师", {"治愈术", "大治愈术", "腐蚀", "光之加护", "灯油", "魔力共鸣", "溜号"});
    怪物("石像", {"石肤固化", "尖刺外壳", "扎根"});
    怪物("毒蘑菇", {"腐毒表皮", "瘴气蒸腾"});
    怪物("蝙蝠", {"生命掠夺", "树液裹覆"});
  }
  ~战场() { 引擎::复位(); }

  void 怪物(const std::string& 名, const std::vector<std::string>& 被动) {
    auto* 配置 = 资源::造<敌人配置>(名);
    配置->名称 = 名;
    配置->T级 = 15;
    配置->基础生命 = 900;
    配置->基础物攻 = 配置->基础魔攻 = 200;
    配置->基础防御 = 40;
    配置->基础行动速度 = 100;
    配置->固定被动 = 被动;
    怪物们.push_back(配置);
  }

  // 造出双方：我方三人，敌方每种怪物一只。
  战斗管理器* 布阵() {
    场地 = 节点::创建("战场");
    auto* 战斗 = 节点::创建("战斗管理器", 场地)->添加<战斗管理器>();
    战斗管理器::单位表 我方, 敌方;
    for (auto* 人物 : 队伍) {
      auto* 单位 = 节点::创建("我方-" + 人物->名称, 场地)->添加<战斗属性>();
      单位->初始化自人物(人物);
      我方.添加(单位);
    }
    for (auto* 配置 : 怪物们) {
      auto* 单位 = 节点::创建("敌方-" + 配置->名称, 场地)->添加<战斗属性>();
      单位->初始化自敌人(配置);
      单位->布置怪物被动(配置->固定被动);
      敌方.添加(单位);
    }
    战斗->初始化(我方, 敌方);
    return 战斗;
  }

  // 答打了多少步。
  int 打一场() {
    auto* 战斗 = 布阵();
    // Passives that act at the start run before the action rhythm is refreshed and the start is
    // broadcast.
    for (战斗属性* 单位 : 战斗->敌方) 单位->怪物被动_战斗开始();
    战斗->刷新行动节奏();
    战斗->广播战斗开始();
    int 步数 = 0;
    for (; !战斗->已结束(); ++步数) 战斗->推进(1.0f / 60, 1.0f / 60);
    场地->销毁();
    // A step of zero lets the destroyed nodes go without moving time forward. Without it they
    // would pile up from fight to fight.
    引擎::推进(0);  // 释放死者
    return 步数;
  }

private:
  void 学会(节点* 家, const std::string& 名, const std::vector<std::string>& 各技能) {
    auto* 人物 = 节点::创建("角色_" + 名, 家)->添加<人物数据>();
    人物->名称 = 名;
    for (auto* 技能 : 资源::加载全部<技能配置>("配置/SO/技能"))
      if (std::ranges::find(各技能, 技能->技能名称) != 各技能.end()) 人物->习得技能(技能);
    人物->生命上限 = 人物->生命值 = 520;
    人物->魔力上限 = 人物->魔力值 = 120;
    人物->物理攻击力 = 人物->魔法攻击力 = 300;
    人物->防御 = 45;
    人物->行动速度 = 125;
    玩家数据::Instance()->角色列表.添加(人物);
    队伍.push_back(人物);
  }
  节点* 场地 = nullptr;
  std::vector<人物数据*> 队伍;
  std::vector<const 敌人配置*> 怪物们;
};
}  // namespace

// 目标：每秒五千场。
static void 整场战斗(benchmark::State& 状态) {
  战场 场;
  int64_t 步数 = 0;
  for (auto _ : 状态) 步数 += 场.打一场();
  状态.counters["步/场"] = double(步数) / double(状态.iterations());
  // kIsRate divides the count by elapsed time, which gives fights per second.
  状态.counters["场/秒"] = benchmark::Counter(double(状态.iterations()), benchmark::Counter::kIsRate);
}
BENCHMARK(整场战斗)->Unit(benchmark::kMicrosecond);

// 打完十万场，内存不增长。
static void 十万场的内存(benchmark::State& 状态) {
  战场 场;
  // Lets caches and containers reach their working size before the starting figure is taken.
  for (int 热身 = 0; 热身 < 100; ++热身) 场.打一场();
  size_t 之前 = mallinfo2().uordblks;
  for (auto _ : 状态) 场.打一场();
  // Both figures become double before the subtraction, because unsigned values would wrap round if
  // memory had shrunk.
  状态.counters["增长字节"] = double(mallinfo2().uordblks) - double(之前);
}
BENCHMARK(十万场的内存)->Iterations(100'000)->Unit(benchmark::kMicrosecond);

// 八名单位听见一件事，谁的被动也不理会它：目标半微秒以内。
static void 触发回调(benchmark::State& 状态) {
  战场 场;
  // The constructor made three enemies; these two bring them to five, which with three allies
  // makes the eight listeners.
  场.怪物("石像", {}), 场.怪物("石像", {});
  auto* 战斗 = 场.布阵();
  战斗事件参数 事件{.回调点 = 回调点::魔力回复时, .触发者 = 战斗->我方[0], .目标单位 = 战斗->我方[0], .来源单位 = 战斗->敌方[0]};
  for (auto _ : 状态) 战斗属性::触发回调广播(事件);
}
BENCHMARK(触发回调);
