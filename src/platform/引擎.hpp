#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

class 节点;
template <class> class 句柄;

// 引擎的心跳：一帧的次序是
//   输入 → 帧事件 → 延时调用、协程、完成的任务 → 补间 → 帧末事件 → 布局、就位、再布局 → 绘制 → 释放死者 → 换场景
namespace 引擎 {
// 恰好跑一帧。窗口循环、演练与测试都走这里。
void 推进(float 真实秒);                // 游戏时间按 时钟::时间缩放() 走
void 推进(float 缩放秒, float 真实秒);  // 测试用：两种时间各给各的
void 推进多帧(int 帧数, float 每帧秒 = 1.0f / 60);  // 测试用

// 启动钩子、首个场景，各在其时；有没有窗口都一样。
void 启动(const std::string& 首个场景);
// 打开窗口，启动，一直跑到关闭；答进程的退出码。
int 运行窗口(const std::string& 首个场景);
void 请求退出(bool 玩家关的窗口 = false);
bool 退出中();
// 正要退出，玩家的东西却留不下来：窗口是他自己关的，就先不关，答 真；系统要它结束时答 假。
bool 挽留();
void 设目标帧率(int 每秒帧数);
int 目标帧率();

// 各静态状态在定义处登记自己的复位；一次调用让进程回到刚启动的样子。
bool 登记复位(std::function<void()> 复位);
void 复位();

// 每个进程跑一次的钩子，挽留之后再退出时重新跑。退出之前：窗口关了，系统请游戏结束，或显示忽然没了；场景还在，不会再有下一帧。
enum class 启动时机 { 首个场景之前, 首个场景之后, 退出之前 };
bool 登记启动(启动时机 时机, std::string 名, std::function<void()> 动作);
void 运行启动(启动时机 时机);            // 已跑过的不再跑；复位之后可以重来
void 停用启动(const std::string& 名);    // 测试用；复位时恢复
}  // namespace 引擎

// 场景按名字装入，同一时刻只有一个（常驻的节点除外）。
// 旧场景的停用、销毁事件全部跑完，新场景的第一个节点才开始创建。
class 场景 {
public:
  static bool 存在(const std::string& 名);
  // 在两帧之间执行。名字不存在时记错误并答 假。
  static bool 装入(const std::string& 名);
  static void 立即装入(const std::string& 名);     // 启动与测试用；不在帧内时才可调用
  static void 装入空场景(const std::string& 名 = "测试");
  static void 定义(std::string 名, std::function<void(节点& 根)> 搭建);  // 测试用：不经文件的场景
  static const std::string& 当前名();
  static int 当前序号();                            // "开始" 0、"城镇" 1、"副本" 2；其余 -1
  static 节点* 根();                                // 当前场景的根；各画布是它的孩子
  static 节点* 常驻根();
  static void 设常驻(节点& 物);                     // 连同子树移到常驻区

  // 在所有已装入的场景（含常驻）中按组件找，层级次序；默认只要激活的。
  template <class T> static T* 找(bool 含隐藏 = false);
  template <class T> static std::vector<T*> 找全部(bool 含隐藏 = false);
  static 节点* 按名找(std::string_view 名);          // 只找激活的；"/" 分隔时按路径

  // 新场景创建、启用事件之后通知。
  static int 订阅装入后(std::function<void(const std::string& 场景名)> 动作);

private:
  friend void 引擎::推进(float, float);
  friend void 引擎::复位();
  friend class 节点;
  static bool 是根(const 节点& 物);
  static 节点* 立根(句柄<节点>& 处, 节点* 新);
  static void 换场景();
  static void 清空(句柄<节点>& 旧根);
  static void 全部清空();
};

// 四个时钟与帧号。测试可以逐一设定。
namespace 时钟 {
float 帧间隔();          // 缩放后的游戏时间
float 真实帧间隔();      // 不受时间缩放
double 游戏时间();
double 真实时间();       // 不受时间缩放，逐帧累计
double 启动以来();       // 帧内也在走的真实时间
int64_t 帧号();
float 时间缩放();
void 设时间缩放(float 倍);

struct 日期时刻 {
  int 年, 月, 日, 时, 分, 秒;
  int 星期;  // 0 = 星期日
};
日期时刻 现在();                              // 本地挂钟
int64_t 现在秒();                             // UTC 秒
std::string 现在文本(const std::string& 格式);  // "yyyyMMdd"、"yyyy-MM-dd HH:mm:ss"
std::string 时刻文本(int64_t UTC秒, const std::string& 格式);  // 存下的时刻，写成本地时间
void 固定现在(const 日期时刻& 时刻);           // 测试用
void 固定启动以来(double 秒);                  // 测试用；此后随 推进 增长
}  // namespace 时钟
#include "场景查找.hpp"
