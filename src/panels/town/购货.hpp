/*
 * Declares the payment and storage-wording helpers that purchase code shares.
 */
#pragma once

class 物品配置;

namespace 购货 {
// 按重了，不会再付一次；有意一下接一下地买，每一下都算。
void 付(int& 账, int 价);
// 买成了，接在后面说。落进临时仓库的，放进去时已说了还要转存。
const char* 放在哪(const 物品配置* 物品);
}
