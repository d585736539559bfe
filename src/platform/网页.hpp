/*
 * Declares the call that opens web addresses outside the program.
 */
#pragma once
#include <string>

// 用玩家的浏览器打开一个网址；打不开、没有窗口或不是网址时答 假。
namespace 网页 {
bool 打开(const std::string& 网址);
}
