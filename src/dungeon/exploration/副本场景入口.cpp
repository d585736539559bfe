/*
 * Registers a startup hook that watches scene loads; when the scene 副本 is loaded and holds no
 * entry controller, a node with one is created. One frame after it starts, that controller
 * instantiates the adventure panel and starts the run with the configuration held by 副本生成器.
 */
#include "../../platform/协程.hpp"
#include "../../platform/引擎.hpp"
#include "../../platform/日志.hpp"
#include "../../platform/模板.hpp"
#include "../../platform/画布.hpp"
#include "../../platform/节点.hpp"
#include "../../platform/资源.hpp"
#include "../../ui/UI管理器.hpp"
#include "../副本生成器.hpp"
#include "副本探险控制.hpp"

// 场景「副本」装入之后，摆上冒险面板，开始带来的那次探险。
class 副本场景入口控制器 : public 组件 {
protected:
  void 开始时() override { 启动协程(开始探险()); }

private:
  协程 开始探险() {
    co_await 下一帧();
    摆上面板();
  }
  static void 摆上面板() {
    auto* 布 = 画布::场景首个();
    if (!布) return 日志::错误("副本场景入口: 场景中没有 Canvas");
    auto* 预制体 = 资源::取模板("预制体/冒险面板");
    if (!预制体) return 日志::错误("副本场景入口: 缺少 预制体/冒险面板");
    auto* 界面 = UI管理器::Instance();
    auto* 面板 = 预制体->实例化(界面 && 界面->按钮层 ? 界面->按钮层.取() : 布->本节点());
    面板->设名("冒险面板(副本)");
    if (界面) 界面->适配外部面板(面板);
    面板->取或添加<副本探险控制>()->开始副本(副本生成器::当前副本配置());
  }
};

static void 场景加载完成时(const std::string& 场景名) {
  if (场景名 == "副本" && !场景::找<副本场景入口控制器>(true)) 节点::创建("副本流程控制器")->添加<副本场景入口控制器>();
}

static const bool 已登记启动 = 引擎::登记启动(引擎::启动时机::首个场景之后, "副本场景入口", [] {
  场景::订阅装入后(场景加载完成时);
  // The scene already loaded at this moment gets the same check by hand, since its load came
  // before the subscription.
  场景加载完成时(场景::当前名());
});
