/*
 * Offers the pointer in three forms: state to poll, event interfaces for components to implement,
 * and simulated hands for running without a window. Polling and events are fed by the same
 * fingers, so a component may use either.
 */
#pragma once
#include "几何.hpp"
#include <vector>

class 节点;
class 画布;

// 轮询的指针状态：有触摸看触摸，否则看鼠标左键。坐标是屏幕像素，原点左下。
// 抬起绝不与按下在同一帧到来；那两帧里的位置，就是按下与抬起的地方。轮询不消耗事件。
namespace 指针 {
bool 有();
bool 刚按下();
bool 按住();
bool 刚抬起();
bool 刚作废();                     // 这次抬起不是玩家的意思：手里的东西放回原处
bool 刚按停();                     // 这次按下只是让滑着的列表停住
void 只算收起();                   // 刚按下的这一下收起了一样东西，不算按在它底下的按钮上；接着划照样算
向量2 位置();
float 滚轮();                      // 本帧的滚动，只看符号
// Refers to a list that is refilled each frame; copy it to keep the positions.
const std::vector<向量2>& 触点();  // 正按着的全部触点（捏合）
bool 按重了(向量2 屏幕点);         // 上一下的手边刚变了样，现在按这里谁也收不到
bool 两手并用();                   // 刚刚在离得远的两处紧接着按了两下：另一只手也许又要落下来

// 某点之下的全部目标，最上面的在前：画布次序，再按绘制次序；不论透明度，也含停用的控件。
std::vector<节点*> 命中(向量2 屏幕点);
}  // namespace 指针

// One instance is passed by reference to all receiving components of a node, and a press uses the
// same one for 指针按下 and 准备拖动. Flags are read after both, so a handler should set them but not
// clear what another has set.
struct 指针事件 {
  向量2 位置;      // 屏幕像素
  向量2 按下位置;
  // The first drag event covers the whole way from the press, threshold included.
  向量2 位移;      // 与上一次拖动相比
  向量2 滚动;
  // Meant for the duration of the event; store a 句柄 to remember the node.
  节点* 命中 = nullptr;        // 最上面的目标
  节点* 拖动者 = nullptr;
  int 指头 = 0;                // 同时按着的各不相同，鼠标也算一根；0 = 第一根
  bool 拖动中 = false;
  bool 免门槛 = false;         // 准备拖动 时置真：一动就开始拖动，不等滑开一点
  bool 按停了 = false;         // 准备拖动 时置真：这一下是按住滑着的列表，不算按在它里面的东西上
};

// 组件实现需要的接口即可收到事件。按下与点击给最上面的命中者，向上找最近的处理者；
// 停用的按钮把两者都吞掉；抬起总是给当初收到按下的那一个；点击要求在同一控件上按下并抬起，拖动过、按下时它还歇着，都不算。
// 按住的控件缩小了，手指只要没离开它原来占的地方，就仍算按在上面。
// 按着的东西被别人拖走时，按停了滑着的列表时，或窗口失去焦点、开始换场景时，先收到离开，再收到抬起；都不算点击。
// 拖动给最近的、向上找到的拖动处理者；拖动开始不会与按下同帧。
struct 接按下 { virtual void 指针按下(指针事件& 事) = 0; virtual ~接按下() = default; };
struct 接抬起 { virtual void 指针抬起(指针事件& 事) = 0; virtual ~接抬起() = default; };
struct 接进入 { virtual void 指针进入(指针事件& 事) = 0; virtual ~接进入() = default; };
struct 接离开 { virtual void 指针离开(指针事件& 事) = 0; virtual ~接离开() = default; };
struct 接点击 { virtual void 指针点击(指针事件& 事) = 0; virtual ~接点击() = default; };
struct 接备拖 { virtual void 准备拖动(指针事件& 事) = 0; virtual ~接备拖() = default; };
struct 接拖始 { virtual void 开始拖动(指针事件& 事) = 0; virtual ~接拖始() = default; };
struct 接拖动 { virtual void 拖动中(指针事件& 事) = 0; virtual ~接拖动() = default; };
struct 接拖终 { virtual void 结束拖动(指针事件& 事) = 0; virtual ~接拖终() = default; };
struct 接滚轮 { virtual void 滚动(指针事件& 事) = 0; virtual ~接滚轮() = default; };

// 没有窗口时的手：经过真实的命中判断。每个动作在下一次 推进 时生效。
namespace 模拟指针 {
void 按下(向量2 屏幕点, int 指头 = 0);
void 移到(向量2 屏幕点, int 指头 = 0);
void 抬起(int 指头 = 0);
void 滚(向量2 屏幕点, float 量);
void 打字(const char* 文);
// 便利：推进所需的帧。点一下、从一处拖到另一处。
void 点(向量2 屏幕点);
bool 点(节点* 物);             // 点不中它（被挡住、看不见）时答 假
// 处 is where the caller receives the point that was found.
bool 点得中(节点& 物, 向量2& 处);  // 找物上露在外面的一点，先试中心
void 拖(向量2 从, 向量2 到, int 帧数 = 8);
void 长按(向量2 屏幕点, float 秒);
}  // namespace 模拟指针
