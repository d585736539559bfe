/*
 * Lists sounds, music and groups of tracks under names. Sounds and music are separate lists, so
 * the same name may appear in both.
 */
#pragma once
#include "../platform/资源.hpp"

// 按名字取声音。
class 音效库配置 : public 数据资产 {
public:
  struct 音频条目 {
    std::string 名称;
    const 音频片段* 音频 = nullptr;
    字段表(名称, 音频)
  };
  struct 音乐组 {
    std::string 组名;
    std::vector<const 音频片段*> 曲目列表;
    字段表(组名, 曲目列表)
  };

  std::vector<音频条目> 音效列表;
  std::vector<音频条目> 音乐列表;
  std::vector<音乐组> 音乐组列表;

  字段表继承(数据资产, 音效列表, 音乐列表, 音乐组列表)

  const 音频片段* 取音效(std::string_view 名称) const;
  const 音频片段* 取音乐(std::string_view 名称) const;
  const std::vector<const 音频片段*>* 取音乐组(std::string_view 组名) const;  // 没有或是空组时为空
};
