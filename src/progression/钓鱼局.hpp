/*
 * Declares the simulation of one fishing round, free of any drawing. 开始 takes the tuning and
 * conditions, 按下 and 松手 set the input, 推进 moves time on, and the public fields are read back for
 * display.
 */
#pragma once
#include "../data/钓鱼小游戏配置.hpp"

// 一局钓鱼：鱼、绿条与宝箱各在水道的哪里，进度涨到哪里。不知道画面。
// 位置从水道中央量起，向上为正；速度按秒计。
class 钓鱼局 {
public:
  struct 情形 {
    int 品阶 = 1, 竿阶 = 1, 副本级别 = 1;
    int 尺寸档 = 0;
    bool 带宝箱 = false;
    float 绿条加成 = 0, 鱼速减免 = 0, 效率加成 = 0;  // 比例
    // Half the track's height, so positions run from -400 to 400 by default.
    float 轨道半高 = 400;
  };
  enum class 局势 { 等待开始, 准备, 较量, 钓到, 逃走 };

  void 开始(const 钓鱼小游戏配置& 手感, const 情形& 情);
  void 按下();  // 第一下也是开始
  void 松手() { 按住 = false; }
  // 分成等长的小步：快慢不同的机器玩到的是同一局。
  void 推进(float 秒);

  局势 现在() const { return 势; }
  float 条位置 = 0, 条半高 = 0;
  float 鱼位置 = 0, 宝箱位置 = 0;
  float 进度 = 0, 宝箱进度 = 0;  // 0..1
  float 准备剩余 = 0;
  bool 有宝箱 = false;
  bool 罩住鱼() const { return 罩住(鱼位置); }
  // Without a chest this is false whatever the progress says.
  bool 宝箱到手() const { return 有宝箱 && 宝箱进度 >= 1; }

private:
  void 一步(float 秒);
  void 移动绿条(float 秒);
  void 移动鱼(float 秒);
  void 放宝箱();
  bool 罩住(float 位置) const;

  钓鱼小游戏配置 手感;
  局势 势 = 局势::等待开始;
  bool 按住 = false;
  float 轨道半高 = 0;
  float 条速度 = 0;
  float 鱼目标 = 0, 基准鱼速度 = 0, 当前鱼速度 = 0;
  float 换向计时 = 0, 换向间隔 = 1;
  float 当前成功增速 = 0.5f, 当前失败减速 = 0.3f;
};
