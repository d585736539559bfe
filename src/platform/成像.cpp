/*
 * Turns the scene tree into drawing commands and the commands into pixels. 画序 flattens the tree
 * into one run of steps per canvas, and its 画 replays them with a stack of opacity, clip and soft
 * edge. 成像::更新 compares version counters, rebuilds the order only if the hierarchy changed, shoots
 * the map cameras that are watched, then records the main picture. 拍照 repeats that until nothing
 * is pending and rasterizes the result.
 */
#include "成像.hpp"
#include "图像.hpp"
#include "帧阶段.hpp"
#include "引擎.hpp"
#include "日志.hpp"
#include "画布.hpp"
#include "绘制器.hpp"
#include "节点.hpp"
#include <SDL_image.h>
#include <cmath>

// 层级没有变化时沿用的绘制次序。
class 画序 {
public:
  // 只要层 < 0：主画面，略去各相机拍的层与世界画布；否则只画那一层的世界画布。
  画序(int 只要层, uint32_t 不要的层) : 只要层(只要层), 不要的层(不要的层) {
    for (节点* 起 : {场景::根(), 场景::常驻根()}) {
      开段(0);
      收(*起, 只要层 < 0);
    }
    // Stable, so canvases of equal order stay in tree order, with the scene root's before the
    // persistent root's.
    std::stable_sort(各段.begin(), 各段.end(), [](auto& 甲, auto& 乙) { return 甲.次序 < 乙.次序; });
  }

  explicit 画序(const 节点& 藏着的) : 只要层(-1), 不要的层(0) {
    开段(0);
    for (节点* 子 : 藏着的.子节点()) 收(*子, true);
  }

  void 画(绘制器& 笔, const 变换& 视图, const 像素框& 画面, float 常比) const {
    笔.开始(视图, 画面, 常比);
    std::vector<状态> 叠;
    for (auto& 段 : 各段) {
      // Each segment starts from a fresh stack; what it inherits from ancestors was copied in as
      // steps by 开段.
      叠.assign(1, {1, 画面, {}});
      for (auto [做, 件] : 段.各步) 走(笔, 视图, 叠, 做, 件);
    }
  }

private:
  struct 状态 {
    float 透明;
    像素框 裁剪;
    柔边 柔;
  };
  enum class 做法 { 画图, 入组, 入罩, 退出 };
  struct 一步 {
    做法 做;
    组件* 件;
  };
  struct 一段 {
    int 次序;
    std::vector<一步> 各步;
  };

  static void 走(绘制器& 笔, const 变换& 视图, std::vector<状态>& 叠, 做法 做, 组件* 件) {
    状态 现 = 叠.back();
    if (做 == 做法::退出) return 叠.pop_back();
    if (做 == 做法::画图) {
      笔.画(static_cast<图形&>(*件), 件->本节点()->世界变换(), 现.透明, 现.裁剪, 现.柔);
    } else if (做 == 做法::入组) {
      auto& 组 = static_cast<画布组&>(*件);
      // Under an opacity of 0.5, a group of 0.4 gives its children 0.2, or 0.4 if it ignores its
      // parent.
      叠.push_back({组.不理上级 ? 组.透明度() : 现.透明 * 组.透明度(), 现.裁剪, 现.柔});
    } else {
      auto& 罩 = static_cast<矩形遮罩&>(*件);
      像素框 框 = 包围(*件->本节点(), 视图);
      // Pixels per node unit: a node 100 high covering 200 pixels gives 2, so a soft edge of 10
      // becomes 20. The max keeps a flat node from dividing by zero.
      float 比 = float(框.下 - 框.上) / std::max(件->本节点()->高(), 1.0f);
      柔边 柔{float(框.上), std::round(罩.上隐() * 比), float(框.下), std::round(罩.下隐() * 比)};
      // Clips add up by intersection, but only one soft edge survives: the inner one if it has
      // any, otherwise the outer.
      叠.push_back({现.透明, 现.裁剪.交集(框), 柔.有() ? 柔 : 现.柔});
    }
  }

  static 像素框 包围(const 节点& 点, const 变换& 视图) {
    auto 框 = 点.世界包围();
    向量2 甲 = 视图.点({框.x, 框.上()}), 乙 = 视图.点({框.右(), 框.y});
    auto 整 = [](float 值) { return int(std::floor(std::clamp(值, -1e6f, 1e6f) + 0.5f)); };
    return {整(甲.x), 整(甲.y), 整(乙.x), 整(乙.y)};
  }

  void 开段(int 次序) {
    现段 = 各段.size();
    各段.push_back({次序, 外层});  // 嵌套的画布仍受祖先的透明度与遮罩
  }
  void 入(一步 步) {
    外层.push_back(步);
    各段[现段].各步.push_back(步);
  }

  void 收(节点& 点, bool 在画) {
    if (!点.自身显示()) return;
    size_t 原段 = 现段, 原深 = 外层.size();
    画布组* 组 = nullptr;
    矩形遮罩* 罩 = nullptr;
    // Shared by the whole recursion, so it must be used up before the children are visited; they
    // clear it.
    各图.clear();
    for (组件* 件 : 点.各组件()) {
      if (!件->启用()) continue;
      auto& 类 = typeid(*件);
      if (类 == typeid(画布)) {
        auto& 布 = static_cast<画布&>(*件);
        在画 = (布.方式 == 画布方式::世界) == (只要层 >= 0);
        开段(布.次序);
      } else if (类 == typeid(画布组)) {
        组 = static_cast<画布组*>(件);
      } else if (类 == typeid(矩形遮罩)) {
        罩 = static_cast<矩形遮罩*>(件);
      } else if (auto* 图 = dynamic_cast<图形*>(件)) {
        各图.push_back(图);
      }
    }
    int 层 = 点.渲染层() & 31;
    if (组) 入({做法::入组, 组});
    if (在画 && (只要层 < 0 ? !(不要的层 >> 层 & 1) : 层 == 只要层))
      for (auto* 图 : 各图) 各段[现段].各步.push_back({做法::画图, 图});
    if (罩) 入({做法::入罩, 罩});
    for (节点* 子 : 点.子节点()) 收(*子, 在画);
    // Closes what this node opened while its segment is still current, so its entries and exits
    // pair up in the same run of steps.
    for (; 外层.size() > 原深; 外层.pop_back()) 各段[现段].各步.push_back({做法::退出, nullptr});
    现段 = 原段;
  }

  int 只要层;
  uint32_t 不要的层;
  size_t 现段 = 0;
  std::vector<一段> 各段;
  std::vector<一步> 外层;
  std::vector<图形*> 各图;  // 收 的暂存
};

namespace {
struct 一台相机 {
  地图相机* 机;
  画序 序;
};

绘制器 笔, 相机笔;
std::unique_ptr<画序> 主序;
std::vector<一台相机> 各相机;
std::vector<纹理图像*> 各挂画;  // 含藏着的
引擎::版本 画过{0, 0};
bool 要重画 = true;

void 重排次序() {
  各相机.clear();
  uint32_t 相机层 = 0;
  for (auto* 机 : 场景::找全部<地图相机>()) {
    相机层 |= 1u << (机->渲染层 & 31);
    各相机.push_back({机, 画序(机->渲染层 & 31, 0)});
  }
  各挂画 = 场景::找全部<纹理图像>(true);
  主序 = std::make_unique<画序>(-1, 相机层);
}

// 挂它的画都藏着，就不必拍；没有谁挂它，是有人直接读那张纹理。
bool 有人看(const 地图相机& 机) {
  bool 挂着 = false;
  for (auto* 画 : 各挂画) {
    if (画->取纹理() != 机.目标()) continue;
    if (画->激活且启用()) return true;
    挂着 = true;
  }
  return !挂着;
}

void 画到屏幕(绘制器& 笔, const 画序& 序) {
  int 宽 = int(屏幕::宽()), 高 = int(屏幕::高());
  // Screen y points up while pixel rows go down: at height 720, y 0 maps to row 720 and y 720 to
  // row 0.
  序.画(笔, {1, 0, 0, -1, 0, float(高)}, {0, 0, 宽, 高}, 屏幕::宽() / 屏幕::设计尺寸.x);
}

uint32_t 像素色(色彩 色) {
  auto 字节 = [](float 值) { return uint32_t(std::clamp(值, 0.0f, 1.0f) * 255 + 0.5f); };
  // Colour is premultiplied: full red at alpha 0.5 gives 128 in both the alpha and the red byte.
  return 字节(色.a) << 24 | 字节(色.r * 色.a) << 16 | 字节(色.g * 色.a) << 8 | 字节(色.b * 色.a);
}
}  // namespace

画面纹理::画面纹理(int 宽, int 高) : 宽_(宽), 高_(高), 图_(std::make_unique<贴图>(宽, 高)) {}
画面纹理::~画面纹理() = default;

void 成像::拍(地图相机& 机, const 画序& 序) {
  auto& 到 = 机.目标();
  if (!到 || 机.半高 <= 0) return;
  // Pixels per world unit: a target 400 high with a half height of 5 gives 40.
  float 倍 = float(到->高()) / 2 / 机.半高;
  变换 视图{倍, 0, 0, -倍, float(到->宽()) / 2 - 机.中心.x * 倍, float(到->高()) / 2 + 机.中心.y * 倍};
  像素框 全{0, 0, 到->宽(), 到->高()};
  序.画(相机笔, 视图, 全, 0);
  uint32_t 底 = 像素色(机.底色);
  bool 换底 = std::exchange(到->底, 底) != 底;
  // Equal commands on an equal background give the same pixels, so the texture is left alone.
  // Otherwise only the changed areas are redrawn, or everything when the background differs.
  if (!换底 && 到->上次 == 相机笔.各令) return;
  auto 各处 = 换底 ? std::vector{全} : 光栅::变化处(到->上次, 相机笔.各令, 全.右, 全.下);
  for (auto& 处 : 各处) 光栅::画(*到->图_, 相机笔.各令, 处, 底);
  到->上次 = 相机笔.各令;
  到->图_->换身份();
}

bool 成像::更新() {
  auto& 现 = 引擎::现版本;
  if (!要重画 && !笔.未定 && !相机笔.未定 && 画过.画面 == 现.画面 && 画过.层级 == 现.层级) return false;
  if (画过.层级 != 现.层级) 重排次序();
  画过 = 现;
  要重画 = false;
  图集::新一帧();
  相机笔.未定 = false;  // 没有人看的相机不拍，它上次动到一半的不必等
  for (auto& [机, 序] : 各相机)
    if (机->激活且启用() && 有人看(*机)) 拍(*机, 序);
  画到屏幕(笔, *主序);
  return true;
}
const std::vector<画令>& 成像::各令() { return 笔.各令; }

像素图 成像::拍照() {
  while (更新()) continue;  // 刚动过的图形要再画一次才落到整像素上
  像素图 图{int(屏幕::宽()), int(屏幕::高())};
  光栅::画(图, 各令(), {0, 0, 图.宽, 图.高});
  return 图;
}

void 画面::重画() { 要重画 = true; }

void 画面::备图(const 节点& 藏着的) {
  绘制器 试笔;  // 画令不要，图与字留在图集里
  画到屏幕(试笔, 画序(藏着的));
}

bool 画面::截图(const std::string& 文件) {
  像素图 图 = 成像::拍照();
  // The surface borrows the pixels of 图, which must outlive it; freeing the surface leaves them in
  // place.
  SDL_Surface* 面 =
      SDL_CreateRGBSurfaceWithFormatFrom(图.点.data(), 图.宽, 图.高, 32, 图.宽 * 4, SDL_PIXELFORMAT_XRGB8888);
  bool 成 = 面 && IMG_SavePNG(面, 文件.c_str()) == 0;
  if (!成) 日志::警告("[画面] 截图没有写成：" + 文件 + "，" + SDL_GetError());
  SDL_FreeSurface(面);
  return 成;
}
