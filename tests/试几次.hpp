/*
 * Lets an environment variable raise the number of trials: 50 becomes 20000 when that is set, but
 * stays 50 for 10 or for text that is no number.
 */
#pragma once
#include <algorithm>
#include <cstdlib>

// 随机的测试跑多少次，只多不少。难得一见的毛病，多跑才碰得上：YUANTU_TRIALS=20000 ./test panels --gtest_filter='按重测试.*'
inline const char* const 指定次数 = std::getenv("YUANTU_TRIALS");
inline int 试几次(int 平常) { return std::max(平常, 指定次数 ? std::atoi(指定次数) : 0); }
