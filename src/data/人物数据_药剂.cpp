/*
 * Carries out the effects of consumables on one character. 使用物品 chooses the operation by the
 * effect's text and hands its answer back unchanged, so an empty string means the item did its
 * work and any other text is shown as the reason for refusal. Each operation checks its conditions
 * before it writes.
 */
#include "人物数据.hpp"
#include "../platform/数值.hpp"
#include "../platform/随机.hpp"
#include "../player/玩家数据.hpp"
#include "天赋工具.hpp"
#include "开局立绘配置.hpp"
#include "皮肤库.hpp"

std::string 人物数据::使用物品(const std::string& 效果, float 值) {
  int 数量 = 数值::取整(值);
  // A 加护 without a value grants 1 place, one with 3 grants 3. 回复生命 and 回复魔力 have no such default.
  auto 或 = [&](int 默认) { return 值 > 0 ? 数量 : 默认; };  // 药剂没有写数值时
  if (效果 == "回复生命") return 回复生命(数量);
  if (效果 == "回复魔力") return 回复魔力(数量);
  if (效果 == "神之加护") return 增加二转名额(或(2));
  if (效果 == "加护") return 增加一转名额(或(1));
  if (效果 == "性别转换") return 性别转换();
  if (效果 == "界限突破") return 突破等级上限(或(50));
  if (效果 == "天赋随机") return 天赋随机();
  if (效果 == "复活") return 复活();
  if (效果 == "重置加点") return 重置加点();
  return "尚未实现的效果：" + 效果;
}

std::string 人物数据::回复生命(int 数量) {
  if (是否死亡()) return 名称 + "已倒下，无法使用";
  if (生命值 >= 生命上限) return 名称 + "的生命值已满";
  生命值 = std::min(生命上限, 数值::相加(生命值, 数量));
  return "";
}

std::string 人物数据::回复魔力(int 数量) {
  if (是否死亡()) return 名称 + "已倒下，无法使用";
  if (魔力值 >= 魔力上限) return 名称 + "的魔力值已满";
  魔力值 = std::min(魔力上限, 数值::相加(魔力值, 数量));
  return "";
}

std::string 人物数据::复活() {
  if (!是否死亡()) return 名称 + "还活着，无需复活";
  生命值 = 生命上限;
  魔力值 = 魔力上限;
  return "";
}

static std::string 增加名额(const 人物数据& 人物, int& 名额, int 数量) {
  if (数量 <= 0) return "该药剂配置的数量无效";
  if (天赋工具::是主控(&人物)) return 人物.名称 + "学得了全部职业，用不着它";  // 不白喝一瓶
  名额 = 数值::相加(名额, 数量);
  return "";
}
std::string 人物数据::增加一转名额(int 数量) { return 增加名额(*this, 额外一转名额, 数量); }
std::string 人物数据::增加二转名额(int 数量) { return 增加名额(*this, 额外二转名额, 数量); }

// ---- 只有主角喝得下的 ----

bool 人物数据::是主控() const {
  auto* 玩家 = 玩家数据::Instance();
  return 玩家 && 玩家->主控角色 == this;
}

std::string 人物数据::天赋随机() {
  if (!是主控()) return "「天赋药剂」只能对主控角色使用";
  天赋类型 抽中;
  int 重抽 = 0;
  do 抽中 = 随机::选一(天赋工具::梦想天赋表);
  while (抽中 == 天赋二 && ++重抽 <= 50);
  天赋二 = 抽中;
  重新计算战斗属性();
  return "";
}

std::string 人物数据::性别转换() {
  if (!是主控()) return "「性转药剂」只能对主控角色使用";
  auto 新性别 = 性别 == 性别类型::男 ? 性别类型::女 : 性别类型::男;
  auto* 新立绘 = 取默认立绘(新性别);
  // Checked before either field is written, so a refusal leaves portrait and gender matching.
  if (!新立绘) return "没有找到对应性别的立绘配置";
  立绘 = 新立绘;
  性别 = 新性别;
  return "";
}

const 精灵* 人物数据::取默认立绘(性别类型 性别) {
  std::string_view 标识 = 性别 == 性别类型::女 ? "玩家女" : "玩家男";
  // Free skins come first and the opening portraits second; entries without a 立绘 are passed over
  // in both.
  if (auto* 库 = 皮肤库::实例())
    for (auto& 项 : 库->皮肤列表)
      if (项.角色标识 == 标识 && 项.免费() && 项.立绘) return 项.立绘;
  if (auto* 开局 = 资源::加载<开局立绘配置>(开局立绘配置::资源路径))
    for (auto& 项 : 开局->立绘列表)
      if (项.性别 == 性别 && 项.立绘) return 项.立绘;
  return nullptr;
}
