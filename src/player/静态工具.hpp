/*
 * Declares static helpers with no state of their own. Functions that hand out goods need a live
 * 玩家数据 instance and fall back to false or an empty text without one, while the odds and text
 * helpers work from their arguments.
 */
#pragma once
#include "../platform/几何.hpp"
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class 物品配置;
class 物品实例;
class 节点;
struct 奖励;
struct 精灵;

// 各处界面与规则共用的小工具：数字与品阶的写法、发奖、锻造几率、分解所得。
class 静态工具 {
public:
  // ---- 写法 ----
  static std::string 格式化大数(int64_t 数值);  // 12345 → 1.23万
  static std::string 中文数字(int num);         // 0～9999，之外抛 std::out_of_range
  static std::string 获取品阶名称(int 品阶数字);
  static 色彩 获取品阶颜色(int 品阶);
  static std::string 获取带品质颜色名称(const std::string& 物品名称, int 物品品质);
  static std::string 获取装备显示名(const 物品实例* 物品);
  static void 适配图片尺寸(节点* rect, const 精灵* sprite, float maxWidth, float maxHeight);  // 等比，也会放大

  // ---- 锻造与赌博的品阶 ----
  static std::array<float, 5> 装备品阶权重(int totalMakeCount);
  // In percent, starting with quality 1.
  static std::array<float, 5> 获取锻造品阶概率(int totalMakeCount);
  static int 随机锻造装备品质(int totalMakeCount);

  // ---- 发放：一律进仓库，答说明文字，什么也没发出时为空 ----
  static bool 放入仓库(const 物品配置* 物品);
  // False when there is no player or the warehouse refuses.
  static bool 放入仓库(const std::shared_ptr<物品实例>& 物品);
  static std::string 发放奖励(const 奖励* 奖励数据);
  static std::string 发放物品(const 物品配置* 配置, int 数量);
  // 池说明 only appears in the log when the pool is empty.
  static std::string 发放随机物品(const std::vector<const 物品配置*>& 池, int 数量, const std::string& 池说明);
  static std::vector<const 物品配置*> 随机技能晶石池(const 奖励& 奖励数据);
  static std::vector<const 物品配置*> 随机转职晶石池(const 奖励& 奖励数据);
  static std::string 发放随机装备(const 奖励& 奖励数据);

  // ---- 分解 ----
  struct 分解产出 {
    int 余烬 = 0, 神辉 = 0;
  };
  static 分解产出 获取分解产出(const 物品实例* 装备);  // 保底
  static float 获取分解神辉概率(int 品阶);
  // Each call rolls anew, so keep the result rather than asking twice.
  static 分解产出 结算分解产出(const 物品实例* 装备);  // 掷过骰
};
