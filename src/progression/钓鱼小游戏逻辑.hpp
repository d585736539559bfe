#pragma once
#include "../platform/指针.hpp"
#include "../platform/节点.hpp"

class 图像;
class 文本标签;
class 钓鱼小游戏配置;

// 钓鱼的小窗：鱼在竖直的水道里上下游动，按住屏幕绿条上浮，松手下沉；罩住鱼，进度就涨。
// 途中可能有宝箱，罩住它够久便一并收起。全部走真实时间。
class 钓鱼小游戏逻辑 : public 组件, public 接按下, public 接抬起 {
public:
  const 钓鱼小游戏配置* 配置 = nullptr;  // 空 = 用默认的手感
  句柄<图像> 钓鱼背景图;
  句柄<节点> 轨道, 绿条, 鱼图标;
  句柄<图像> 鱼图;
  const 精灵* 通用鱼图 = nullptr;
  句柄<图像> 进度填充;
  句柄<文本标签> 提示文本;
  句柄<节点> 宝箱目标;
  句柄<图像> 宝箱图, 宝箱进度填充;
  字段表(配置, 钓鱼背景图, 轨道, 绿条, 鱼图标, 鱼图, 通用鱼图, 进度填充, 提示文本, 宝箱目标, 宝箱图, 宝箱进度填充)

  // 窗口须已显示。三项加成是比例：0.2 = 两成。结束时隐藏窗口并答 (钓到了鱼, 拿到了宝箱)；中途被隐藏则不答。
  void 开始(const 精灵* 鱼目标图, const 精灵* 宝箱目标图, const 精灵* 背景图, int 品阶, int 竿阶, int 副本级别, bool 带宝箱, int 尺寸档,
          float 绿条加成, float 鱼速减免, float 效率加成, std::function<void(bool 鱼, bool 宝箱)> 完成);
  void 放弃();
  bool 进行中() const { return 进行中_; }
  操作表(放弃)

  void 指针按下(指针事件& 事) override;
  void 指针抬起(指针事件& 事) override;

private:
  bool 进行中_ = false;
};
