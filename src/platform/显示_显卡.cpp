/*
 * Sends draw commands to SDL's accelerated renderer. 用显卡 returns null on machines without a
 * suitable card, destroying the renderer if it had made one. 呈现 redraws the whole window, joining
 * neighbouring commands into batches, and 送上 creates or refreshes the texture a batch needs. The
 * texture handle and the range of changed rows live in the 贴图 itself.
 */
#include "显示.hpp"
#include <SDL.h>
#include <cstring>
#include <filesystem>
#include <string_view>

namespace {
// 连设备都没有就不必试：单是装入模拟显卡的库就要上百兆内存。
bool 有设备() {
  for (const char* 处 : {"/dev/dri", "/dev/nvidiactl", "/dev/dxg"})
    if (std::error_code 错; std::filesystem::exists(处, 错)) return true;
  return false;
}

// 处理器模拟的显卡比自己画还慢。
bool 是模拟的() {
  using 取名 = const char* (*)(unsigned);
  auto 取 = reinterpret_cast<取名>(SDL_GL_GetProcAddress("glGetString"));
  const char* 名 = 取 ? 取(0x1F01) : nullptr;
  // An unknown renderer name counts as real hardware.
  if (!名) return false;
  for (const char* 软 : {"llvmpipe", "softpipe", "swrast", "SwiftShader", "Software"})
    if (std::string_view(名).find(软) != std::string_view::npos) return true;
  return false;
}

class 显卡显示 : public 显示 {
public:
  explicit 显卡显示(SDL_Renderer* 笔) : 笔(笔) {
    贴图::释放显存 = [](void* 图) { SDL_DestroyTexture(static_cast<SDL_Texture*>(图)); };
  }
  ~显卡显示() override {
    贴图::释放显存 = nullptr;  // 各贴图随渲染器一起释放
    SDL_DestroyRenderer(笔);
  }
  static SDL_BlendMode 预乘叠加() {
    // The colours already carry their alpha, so the source is added whole and the target is scaled
    // by one minus alpha.
    return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                      SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
  }

  void 呈现(const std::vector<画令>& 各令, const 像素框& 视口, bool) override {
    SDL_RenderSetClipRect(笔, nullptr);
    SDL_SetRenderDrawColor(笔, 0, 0, 0, 255);
    SDL_RenderClear(笔);
    for (size_t 起 = 0, 止; 起 < 各令.size(); 起 = 止) {
      auto& 首 = 各令[起];
      // Joins only neighbours, which keeps the painting order: pictures A, A, B, A make three
      // batches.
      for (止 = 起; 止 < 各令.size() && 各令[止].图 == 首.图 && 各令[止].裁剪 == 首.裁剪;) ++止;
      画一批(&首, 止 - 起, 视口);
    }
    SDL_RenderPresent(笔);
  }

private:
  void 画一批(const 画令* 首, size_t 数, const 像素框& 视口) {
    auto& 图 = *首->图;
    SDL_Texture* 底图 = 送上(图);
    SDL_Rect 剪{首->裁剪.左 + 视口.左, 首->裁剪.上 + 视口.上, 首->裁剪.右 - 首->裁剪.左, 首->裁剪.下 - 首->裁剪.上};
    SDL_RenderSetClipRect(笔, &剪);
    各点.clear();
    各序.clear();
    for (size_t i = 0; i < 数; ++i) {
      // Four corners make two triangles; the second quad, with 底 = 4, uses 4, 5, 6 and 4, 6, 7.
      int 底 = int(各点.size());
      for (auto& 角 : 首[i].角)
        各点.push_back({{角.x + float(视口.左), 角.y + float(视口.上)},
                        {uint8_t(角.色 >> 16), uint8_t(角.色 >> 8), uint8_t(角.色), uint8_t(角.色 >> 24)},
                        {角.u / float(图.宽), 角.v / float(图.高)}});
      for (int 序 : {0, 1, 2, 0, 2, 3}) 各序.push_back(底 + 序);
    }
    SDL_RenderGeometry(笔, 底图, 各点.data(), int(各点.size()), 各序.data(), int(各序.size()));
  }

  SDL_Texture* 送上(const 贴图& 图) {
    auto* 上面的 = static_cast<SDL_Texture*>(图.显存);
    if (!上面的) {
      图.显存 = 上面的 = SDL_CreateTexture(笔, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, 图.宽, 图.高);
      SDL_SetTextureBlendMode(上面的, 预乘叠加());
      SDL_SetTextureScaleMode(上面的, SDL_ScaleModeLinear);
      // A new texture holds nothing yet, so the full height is queued for upload.
      图.待传起 = 0;
      图.待传止 = 图.高;
    }
    if (图.待传起 < 图.待传止) {
      SDL_Rect 行{0, 图.待传起, 图.宽, 图.待传止 - 图.待传起};
      SDL_UpdateTexture(上面的, &行, 图.行(图.待传起), 图.宽 * 4);
      图.待传起 = 图.待传止 = 0;
    }
    return 上面的;
  }

  SDL_Renderer* 笔;
  std::vector<SDL_Vertex> 各点;
  std::vector<int> 各序;
};
}  // namespace

std::unique_ptr<显示> 显示::用显卡(SDL_Window* 窗) {
  const char* 指定 = SDL_getenv("YUANTU_RENDER");  // cpu、gpu；不写就自己看
  bool 非显卡不可 = 指定 && std::strcmp(指定, "gpu") == 0;
  // Any value but gpu means no card; gpu skips both the device check and the software renderer
  // check.
  if (!非显卡不可 && (指定 || !有设备())) return nullptr;
  SDL_Renderer* 笔 = SDL_CreateRenderer(窗, -1, SDL_RENDERER_ACCELERATED);
  if (!笔) return nullptr;
  SDL_SetRenderDrawBlendMode(笔, SDL_BLENDMODE_NONE);
  // The setter's return value tells whether the renderer supports this blend mode.
  bool 合用 = (非显卡不可 || !是模拟的()) && SDL_SetRenderDrawBlendMode(笔, 显卡显示::预乘叠加()) == 0;
  if (!合用) return SDL_DestroyRenderer(笔), nullptr;
  return std::make_unique<显卡显示>(笔);
}
