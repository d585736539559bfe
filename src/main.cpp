/*
 * Runs 演练 with the last argument if there is one, otherwise opens the window.
 */
#include "platform/引擎.hpp"
#include "platform/演练.hpp"

int main(int 个数, char** 各参) {
  // With two arguments 个数 is 3, so 各参[2] is passed on.
  return 个数 > 1 ? 演练::运行(各参[个数 - 1]) : 引擎::运行窗口("开始");
}
