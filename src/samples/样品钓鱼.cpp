/*
 * Runs the fishing minigame on request and records a catch with a rolled length.
 */
#include "样品钓鱼.hpp"
#include "../platform/多播.hpp"
#include "../platform/文本标签.hpp"
#include "../platform/若有.hpp"
#include "../player/玩家数据.hpp"
#include "../progression/钓鱼小游戏逻辑.hpp"
#include "../progression/鱼尺寸表.hpp"
#include "../progression/鱼表数据.hpp"

登记组件(样品钓鱼)

void 样品钓鱼::创建时() {
  if (!玩家数据::Instance()) 节点::创建("玩家管理")->添加<玩家数据>();
}

void 样品钓鱼::下竿(int 第几种) {
  // 第几种 must be a valid index into this dungeon's fish.
  auto 鱼 = 鱼表数据::取副本鱼表("地下洞窟")[size_t(第几种)];
  小窗->本节点()->显示();
  小窗->开始(小窗->通用鱼图, 资源::取精灵("精灵/容器/宝箱"), nullptr, 鱼.品阶, 1, 1, true, 0, 绿条加成, 0, 0, [this, 鱼](bool 钓到, bool 宝箱) {
    if (钓到) {
      玩家数据::Instance()->记录钓到鱼(鱼.鱼名);
      玩家数据::Instance()->记录鱼尺寸(鱼.鱼名, 鱼尺寸表::掷长度(鱼.鱼名, 0));
    }
    若有::设文本(结果, (钓到 ? "钓到了" + 鱼.鱼名 : "鱼跑了") + (宝箱 ? "，还有宝箱" : ""));
  });
}

void 样品钓鱼::练习() {
  // The bonus holds only for this scope; 下竿 passes it on before it is restored.
  暂设 加长(绿条加成, 9.0f);
  下竿(0);
}
