#pragma once

namespace 购货 {
// 按重了，不会再付一次；有意一下接一下地买，每一下都算。
void 付(int& 账, int 价);
}
