/*
 * Declares encryption, a MAC, key derivation, random bytes and comparison, all on raw bytes.
 */
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

// 存档用的密码学。字节都放在 std::string 里；做不成时抛出 密码错误。
struct 密码错误 : std::runtime_error {
  using std::runtime_error::runtime_error;
};

namespace 密码 {
// AES-256-CBC，PKCS#7 填充。密钥 32 字节，初值 16 字节。
std::string 加密(std::string_view 密钥, std::string_view 初值, std::string_view 明文);
// Throws when the padding of the last block does not check out, which a wrong key usually, but not
// always, causes.
std::string 解密(std::string_view 密钥, std::string_view 初值, std::string_view 密文);
// The result is 32 raw bytes, not hex text.
std::string 校验码(std::string_view 密钥, std::string_view 内容);                            // HMAC-SHA-256
std::string 派生(std::string_view 口令, std::string_view 盐, int 轮数, size_t 长度);         // PBKDF2-HMAC-SHA-256
std::string 随机字节(size_t 数量);                                                         // 不可预测的来源
bool 相等(std::string_view 甲, std::string_view 乙);                                        // 用时与内容无关
}  // namespace 密码
