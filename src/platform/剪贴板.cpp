/*
 * Text goes to the system clipboard through SDL once video is initialised, while a process-local
 * copy serves reads before that.
 */
#include "剪贴板.hpp"
#include "引擎.hpp"
#include <SDL.h>

namespace {
std::string 进程内;
[[maybe_unused]] const bool 已登记 = 引擎::登记复位([] { 进程内.clear(); });
}  // namespace

void 剪贴板::写(const std::string& 文) {
  进程内 = 文;
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(文.c_str());
}

std::string 剪贴板::读() {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return 进程内;
  char* 文 = SDL_GetClipboardText();
  std::string 出 = 文 ? 文 : "";
  SDL_free(文);
  return 出;
}
