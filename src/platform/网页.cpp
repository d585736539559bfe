/*
 * Hands http and https addresses to the system through SDL.
 */
#include "网页.hpp"
#include <SDL.h>

bool 网页::打开(const std::string& 网址) {
  bool 是网址 = 网址.starts_with("https://") || 网址.starts_with("http://");
  return 是网址 && SDL_WasInit(SDL_INIT_VIDEO) && SDL_OpenURL(网址.c_str()) == 0;
}
