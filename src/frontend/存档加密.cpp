/*
 * Packs save text into encrypted bytes with a check code at the end, and unpacks them again. Both
 * directions share one derived pair of keys, and decryption compares the code before it touches
 * the ciphertext.
 */
#include "存档加密.hpp"
#include "../platform/密码.hpp"
#include "../platform/日志.hpp"

static_assert(sizeof(存档口令) == 42 + 1 && sizeof(存档盐) == 17 + 1);

// 派生一次要几毫秒，此后用到进程结束。
const 存档加密::钥匙& 存档加密::确保密钥() {
  static const 钥匙 共用 = [] {
    std::string 全 = 密码::派生(存档口令, 存档盐, 20000, 64);
    // One derivation yields 64 bytes: the first 32 encrypt, the last 32 make the check code.
    return 钥匙{全.substr(0, 32), 全.substr(32)};
  }();
  return 共用;
}

std::string 存档加密::加密(std::string_view 明文) {
  if (明文.empty()) return {};
  try {
    auto& 钥 = 确保密钥();
    // New for every call and stored in the bytes, since decryption needs the same value.
    std::string 初值 = 密码::随机字节(IV长度);
    std::string 正文 = std::string(魔数) + 当前版本 + 初值 + 密码::加密(钥.加密密钥, 初值, 明文);
    return 正文 + 密码::校验码(钥.校验密钥, 正文);
  } catch (const std::exception& 错) {
    日志::错误(std::string("[存档加密] 加密失败：") + 错.what());
    return {};
  }
}

std::string 存档加密::解密(std::string_view 数据) {
  // The ciphertext starts at 4 + 1 + 16 = 21. The minimum is 4 + 50 = 54, which leaves 22 bytes
  // without the check code, so the cuts below stay in range.
  constexpr size_t 密文起点 = 魔数.size() + 1 + IV长度, 最短 = 魔数.size() + 50;
  if (数据.size() < 最短 || !数据.starts_with(魔数)) return {};
  try {
    auto& 钥 = 确保密钥();
    auto 正文 = 数据.substr(0, 数据.size() - HMAC长度);
    if (!密码::相等(密码::校验码(钥.校验密钥, 正文), 数据.substr(正文.size()))) {
      日志::警告("[存档加密] 校验失败：存档被修改或已损坏");
      return {};
    }
    return 密码::解密(钥.加密密钥, 正文.substr(密文起点 - IV长度, IV长度), 正文.substr(密文起点));
  } catch (const std::exception& 错) {
    日志::警告(std::string("[存档加密] 解密失败：") + 错.what());
    return {};
  }
}
