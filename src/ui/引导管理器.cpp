#include "引导管理器.hpp"

void 引导管理器::上报面板已打开(const std::string&) {}
