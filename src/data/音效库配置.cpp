/*
 * Looks up sounds and music by exact name.
 */
#include "音效库配置.hpp"

static const 音频片段* 按名(const std::vector<音效库配置::音频条目>& 列表, std::string_view 名称) {
  for (auto& 条目 : 列表)
    if (条目.名称 == 名称 && 条目.音频) return 条目.音频;
  return nullptr;
}

const 音频片段* 音效库配置::取音效(std::string_view 名称) const { return 按名(音效列表, 名称); }
const 音频片段* 音效库配置::取音乐(std::string_view 名称) const { return 按名(音乐列表, 名称); }

const std::vector<const 音频片段*>* 音效库配置::取音乐组(std::string_view 组名) const {
  for (auto& 组 : 音乐组列表)
    if (组.组名 == 组名 && !组.曲目列表.empty()) return &组.曲目列表;
  return nullptr;
}
