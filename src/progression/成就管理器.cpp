#include "成就管理器.hpp"

void 成就管理器::对账全部() {}

void 成就管理器::上报(std::string_view, int) {}
