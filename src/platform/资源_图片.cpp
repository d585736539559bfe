/*
 * Serves images from one tab-separated table that is read on first use and kept until the process
 * ends. Lookups go by full path, by bare name or by directory prefix. A field naming an absent
 * image still succeeds: it gets a substitute made for that path, and the place that named it is
 * recorded for 缺少的图片.
 */
#include "资源.hpp"
#include "文件.hpp"
#include "日志.hpp"
#include "精灵.hpp"
#include <charconv>
#include <map>
#include <unordered_map>

namespace {

// 构建时汇成的一份文件，每行一张：路径、宽、高、九宫（左 下 右 上）、SVG，以制表符分开。
struct 图册 {
  std::map<std::string, 精灵, std::less<>> 各图;
  std::unordered_map<std::string_view, const 精灵*> 按名;
  std::map<std::string, 精灵, std::less<>> 牌子;  // 没有的图：每个路径一个替身
  std::vector<std::string> 缺图;

  图册() {
    try {
      auto 余 = 文件::映出(渊途_生成目录 "/图片.tsv");  // 十几兆，多数这一局用不到
      for (size_t 止; (止 = 余.find('\n')) != 余.npos; 余.remove_prefix(止 + 1)) 收(余.substr(0, 止));
    } catch (const 文件错误& 错) {
      日志::错误(std::string("[图片] ") + 错.what());
    }
  }

  void 收(std::string_view 行) {
    std::string_view 栏[5];
    for (auto& 一栏 : 栏) {
      size_t 止 = 行.find('\t');
      一栏 = 行.substr(0, 止);
      // A short line leaves the remaining columns empty.
      行.remove_prefix(止 == 行.npos ? 行.size() : 止 + 1);
    }
    精灵 图 = 命名(栏[0]);
    float 各数[6] = {};
    std::string 数文 = std::string(栏[1]) + " " + std::string(栏[2]) + " " + std::string(栏[3]);
    const char *处 = 数文.data(), *尾 = 处 + 数文.size();
    // The +1 steps over the space and the minimum stops it at the end; numbers not found stay 0.
    for (float& 数 : 各数) 处 = std::min(尾, std::from_chars(处, 尾, 数).ptr + 1);
    图.尺寸 = {各数[0], 各数[1]};
    图.九宫左 = 各数[2];
    图.九宫下 = 各数[3];
    图.九宫右 = 各数[4];
    图.九宫上 = 各数[5];
    图.图样 = 栏[4];
    auto 新 = 各图.emplace_hint(各图.end(), 图.路径, std::move(图));
    // Where two paths share a name, the first one read wins.
    按名.emplace(新->second.名, &新->second);
  }

  static 精灵 命名(std::string_view 路径) {
    精灵 图;
    图.路径 = 路径;
    图.名 = 路径.substr(路径.rfind('/') + 1);
    return 图;
  }
};

图册& 册() {
  static auto& 唯一 = *new 图册;
  return 唯一;
}
}  // namespace

const 精灵* 资源::取精灵(std::string_view 路径) {
  auto 处 = 册().各图.find(路径);
  return 处 == 册().各图.end() ? nullptr : &处->second;
}

const 精灵* 资源::按名取精灵(std::string_view 图片名) {
  auto 处 = 册().按名.find(图片名);
  return 处 == 册().按名.end() ? nullptr : 处->second;
}

std::vector<const 精灵*> 资源::目录下精灵(std::string_view 目录) {
  std::string 头(目录);
  // The slash keeps 精灵/怪 from also matching 精灵/怪物.
  if (!头.ends_with('/')) 头 += '/';
  std::vector<const 精灵*> 出;
  // Paths with one prefix are adjacent in the sorted map.
  for (auto 处 = 册().各图.lower_bound(头); 处 != 册().各图.end() && 处->first.starts_with(头); ++处) 出.push_back(&处->second);
  return 出;
}

const std::vector<std::string>& 资源::缺少的图片() { return 册().缺图; }

bool 字段::读(const 数据值& 值, const 精灵*& 出, 来处& 处) {
  出 = nullptr;
  std::string 路径;
  if (!读(值, 路径, 处)) return false;
  if (路径.empty()) return true;
  出 = 资源::取精灵(路径);
  if (出) return true;
  出 = &册().牌子.try_emplace(路径, 图册::命名(路径)).first->second;
  册().缺图.push_back(处.写明("没有图片“" + 路径 + "”"));
  return true;
}

数据值 字段::写(const 精灵* 值) { return 值 ? 数据值(值->路径) : 数据值(); }
