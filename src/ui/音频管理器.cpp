/*
 * Defines both static 音效 overloads with empty bodies, so calling them needs no instance.
 */
#include "音频管理器.hpp"

void 音频管理器::音效(const std::string&) {}
void 音频管理器::音效(const 音频片段*) {}
