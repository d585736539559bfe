/*
 * Paints frames on the processor and copies them to the window surface. 帧 and 上次 persist between
 * calls: the new commands are compared with the previous ones, and just the regions that differ
 * are redrawn and pushed. A changed viewport size or the caller's flag forces a full redraw.
 */
#include "显示.hpp"
#include <SDL.h>
#include <string_view>

namespace {
class 处理器显示 : public 显示 {
public:
  explicit 处理器显示(SDL_Window* 窗) : 窗(窗) {}

  void 呈现(const std::vector<画令>& 各令, const 像素框& 视口, bool 全部) override {
    SDL_Surface* 面 = SDL_GetWindowSurface(窗);
    if (!面) return;
    int 宽 = 视口.右 - 视口.左, 高 = 视口.下 - 视口.上;
    全部 |= 帧.宽 != 宽 || 帧.高 != 高;
    if (全部) {
      帧 = 像素图(宽, 高);
      SDL_FillRect(面, nullptr, SDL_MapRGB(面->format, 0, 0, 0));
    }
    auto 各处 = 全部 ? std::vector<像素框>{{0, 0, 宽, 高}} : 光栅::变化处(上次, 各令, 宽, 高);
    上次 = 各令;
    if (各处.empty()) return;

    // Wraps the pixels of 帧 without copying them, so 帧 must outlive this surface.
    SDL_Surface* 源 = SDL_CreateRGBSurfaceWithFormatFrom(帧.点.data(), 宽, 高, 32, 宽 * 4, SDL_PIXELFORMAT_XRGB8888);
    std::vector<SDL_Rect> 各框;
    for (auto& 处 : 各处) {
      光栅::画(帧, 各令, 处);
      // 处 is relative to the frame; the viewport's corner shifts it into window coordinates.
      SDL_Rect 从{处.左, 处.上, 处.右 - 处.左, 处.下 - 处.上}, 到{处.左 + 视口.左, 处.上 + 视口.上, 从.w, 从.h};
      SDL_BlitSurface(源, &从, 面, &到);
      各框.push_back(到);
    }
    SDL_FreeSurface(源);
    if (全部)
      SDL_UpdateWindowSurface(窗);
    else
      SDL_UpdateWindowSurfaceRects(窗, 各框.data(), int(各框.size()));
  }

private:
  SDL_Window* 窗;
  像素图 帧;
  std::vector<画令> 上次;
};
}  // namespace

std::unique_ptr<显示> 显示::用处理器(SDL_Window* 窗) {
  // 直接把像素交给窗口，不绕道（多半是模拟的）显卡；每色十位的屏幕与别的窗口系统只认后者。
  // 这句话只在第一次取画面时有人听，不能先试再改。
  uint32_t 格式 = SDL_GetWindowPixelFormat(窗);
  bool 能直接写 = std::string_view(SDL_GetCurrentVideoDriver()) == "x11" && 格式 != SDL_PIXELFORMAT_UNKNOWN &&
              SDL_PIXELLAYOUT(格式) != SDL_PACKEDLAYOUT_2101010;
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, 能直接写 ? "0" : "1");
  return std::make_unique<处理器显示>(窗);
}
