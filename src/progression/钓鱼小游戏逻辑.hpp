/*
 * Declares the fishing window, which joins the scene nodes and pointer input to a 钓鱼局 that holds
 * the positions and progress. The rules live in that object; this class owns the pictures, the
 * text and the completion callback.
 */
#pragma once
#include "../platform/指针.hpp"
#include "../platform/节点.hpp"
#include "钓鱼局.hpp"
#include <set>

class 图像;
class 文本标签;

// 钓鱼的小窗：鱼在竖直的水道里上下游动，按住屏幕绿条上浮，松手下沉；罩住鱼，进度就涨。
// 途中可能有宝箱，罩住它够久便一并收起。全部走真实时间。
class 钓鱼小游戏逻辑 : public 组件, public 接按下, public 接抬起 {
public:
  const 钓鱼小游戏配置* 配置 = nullptr;  // 空 = 默认的手感
  句柄<图像> 钓鱼背景图;
  句柄<节点> 轨道, 绿条, 鱼图标;
  句柄<图像> 鱼图;
  const 精灵* 通用鱼图 = nullptr;
  句柄<图像> 进度填充;
  句柄<文本标签> 提示文本;
  句柄<节点> 宝箱目标;
  句柄<图像> 宝箱图, 宝箱进度填充;
  字段表(配置, 钓鱼背景图, 轨道, 绿条, 鱼图标, 鱼图, 通用鱼图, 进度填充, 提示文本, 宝箱目标, 宝箱图, 宝箱进度填充)

  // 先显示窗口再开始。三项加成是比例：0.2 = 两成。结束时隐藏窗口并答 (钓到了鱼, 拿到了宝箱)；中途被隐藏则不答。
  void 开始(const 精灵* 鱼目标图, const 精灵* 宝箱目标图, const 精灵* 背景图, int 品阶, int 竿阶, int 副本级别, bool 带宝箱, int 尺寸档,
          float 绿条加成, float 鱼速减免, float 效率加成, std::function<void(bool 鱼, bool 宝箱)> 完成);
  void 放弃() { 结束(false); }
  bool 进行中() const { return 进行中_; }
  操作表(放弃)

  void 指针按下(指针事件& 事) override;
  void 指针抬起(指针事件& 事) override;

protected:
  void 每帧() override;
  void 停用时() override;

private:
  void 刷新文本();
  void 刷新显示();
  void 播放宝箱到手();
  void 结束(bool 鱼成功);
  void 收杆();

  钓鱼局 局;
  // A set of finger ids rather than a flag, so lifting one of two fingers does not release the
  // bar.
  std::set<int> 按着的;  // 各根手指：全松开了，绿条才落下
  bool 进行中_ = false;
  std::function<void(bool, bool)> 完成回调;
  std::function<void(bool, bool)> 钓到之后;  // 等庆祝的动作播完
};
