#include "网页.hpp"
#include <SDL.h>
#include <cstdio>

bool 网页::打开(const std::string& 网址) {
  bool 是网址 = 网址.starts_with("https://") || 网址.starts_with("http://");
  return 是网址 && SDL_WasInit(SDL_INIT_VIDEO) && SDL_OpenURL(网址.c_str()) == 0;
}

// SDL 叫过桌面就答成了：先问一声有没有这样的程序。
bool 网页::打开文本(const std::string& 路径) {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return false;
  FILE* 问 = ::popen("xdg-mime query default text/plain 2>/dev/null", "r");
  bool 有程序 = 问 && std::fgetc(问) != EOF;
  if (问) ::pclose(问);
  return 有程序 && SDL_OpenURL(路径.c_str()) == 0;
}
