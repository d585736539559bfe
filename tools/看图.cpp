// 把图片包里某个目录下的图片排成一张样张，供人过目。
// 用法：看图 图片包 路径前缀 输出.png
#include <SDL.h>
#include <SDL_image.h>
#include <SDL_ttf.h>
#include <cstdio>
#include <fstream>
#include <sstream>
#include <string>
#include <vector>

namespace {
constexpr int 格 = 168, 图边 = 140, 每行 = 10;

struct 一张 {
  std::string 名;
  int 宽, 高;
  std::string 图样;
};

// Each line holds five fields separated by tabs: path, width, height, nine-slice and the image
// source. The source therefore may not contain a tab or a line break. The nine-slice field is read
// only to step over it.
std::vector<一张> 读图片包(const char* 文件, const std::string& 前缀) {
  std::vector<一张> 各张;
  std::ifstream 流(文件);
  for (std::string 行; std::getline(流, 行);) {
    std::istringstream 栏(行);
    std::string 路径, 宽, 高, 九宫, 图样;
    for (auto* 项 : {&路径, &宽, &高, &九宫, &图样}) std::getline(栏, *项, '\t');
    // Sizes are converted only for matching lines, and a size that is not a number throws. A path
    // without a slash is kept whole, because npos + 1 is 0.
    if (路径.starts_with(前缀)) 各张.push_back({路径.substr(路径.rfind('/') + 1), std::stoi(宽), std::stoi(高), 图样});
  }
  return 各张;
}
}  // namespace

int main(int 个数, char** 参数) {
  if (个数 != 4) return std::fputs("用法：看图 图片包 路径前缀 输出.png\n", stderr), 2;
  const auto 各张 = 读图片包(参数[1], 参数[2]);
  if (各张.empty()) return std::fprintf(stderr, "%s 下没有图片\n", 参数[2]), 1;

  TTF_Init();
  TTF_Font* 字体 = TTF_OpenFont("/usr/share/fonts/truetype/lxgw-wenkai/LXGWWenKai-Regular.ttf", 18);
  // Rounds up, so 23 pictures take 3 rows.
  const int 行数 = (int(各张.size()) + 每行 - 1) / 每行;
  SDL_Surface* 样张 = SDL_CreateRGBSurfaceWithFormat(0, 格 * 每行, (格 + 24) * 行数, 32, SDL_PIXELFORMAT_RGBA32);
  SDL_FillRect(样张, nullptr, SDL_MapRGB(样张->format, 44, 46, 54));

  for (size_t 位 = 0; 位 < 各张.size(); ++位) {
    const auto& [名, 宽, 高, 图样] = 各张[位];
    const int 左 = int(位 % 每行) * 格, 上 = int(位 / 每行) * (格 + 24);
    // The longer side becomes 140 pixels: a 280 by 70 picture is scaled by 0.5 to 140 by 35.
    const float 倍 = float(图边) / float(std::max(宽, 高));
    // This reads straight from the string without copying, so 各张 has to stay alive while the
    // picture is loaded.
    SDL_RWops* 内存 = SDL_RWFromConstMem(图样.data(), int(图样.size()));
    if (SDL_Surface* 图 = IMG_LoadSizedSVG_RW(内存, int(float(宽) * 倍), int(float(高) * 倍))) {
      // Centres the picture in its cell; at 140 by 35 the offsets are 14 and 66. The blit uses
      // only the position, so width and height stay zero.
      SDL_Rect 处{左 + (格 - 图->w) / 2, 上 + (格 - 图->h) / 2, 0, 0};
      SDL_BlitSurface(图, nullptr, 样张, &处);
      SDL_FreeSurface(图);
    }
    SDL_RWclose(内存);
    // If the font did not open, the sheet is still made, just without names.
    if (SDL_Surface* 字 = 字体 ? TTF_RenderUTF8_Blended(字体, 名.c_str(), {230, 225, 210, 255}) : nullptr) {
      // A name wider than the cell starts at its left edge and runs on to the right.
      SDL_Rect 处{左 + std::max(0, (格 - 字->w) / 2), 上 + 格 - 6, 0, 0};
      SDL_BlitSurface(字, nullptr, 样张, &处);
      SDL_FreeSurface(字);
    }
  }
  return IMG_SavePNG(样张, 参数[3]) == 0 ? 0 : 1;
}
