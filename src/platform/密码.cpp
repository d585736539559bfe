/*
 * Wraps OpenSSL so that bytes go in as views and come out as strings, with a failed call turned
 * into an exception by 须成. Encryption and decryption share 变换 and differ only in a flag; the
 * functions that produce bytes size a string first and let OpenSSL write into it.
 */
#include "密码.hpp"
#include <memory>
#include <openssl/crypto.h>
#include <openssl/err.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>

namespace {
using 字节 = unsigned char;
const 字节* 看作字节(std::string_view 文) { return reinterpret_cast<const 字节*>(文.data()); }
字节* 看作字节(std::string& 文) { return reinterpret_cast<字节*>(文.data()); }

void 须成(bool 成, const char* 做什么) {
  if (成) return;
  // Takes the earliest queued error and clears the rest, so a leftover is not blamed on a later
  // failure. With an empty queue the reason is null and only the given text is thrown.
  const char* 原因 = ERR_reason_error_string(ERR_get_error());
  ERR_clear_error();
  throw 密码错误(原因 ? std::string(做什么) + "：" + 原因 : 做什么);
}

std::string 变换(bool 加密, std::string_view 密钥, std::string_view 初值, std::string_view 源) {
  const char* 做什么 = 加密 ? "加密失败" : "解密失败";
  // OpenSSL reads both through bare pointers, so a shorter view would be read past its end.
  须成(密钥.size() == 32 && 初值.size() == 16, "密钥须为 32 字节，初值须为 16 字节");
  std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> 机(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
  须成(机 && EVP_CipherInit_ex(机.get(), EVP_aes_256_cbc(), nullptr, 看作字节(密钥), 看作字节(初值), 加密), 做什么);
  // One extra block leaves room for padding: 31 bytes encrypt to 32, but 32 encrypt to 48. The
  // resize below trims to what was written.
  std::string 出(源.size() + 16, '\0');
  int 前 = 0, 尾 = 0;
  须成(EVP_CipherUpdate(机.get(), 看作字节(出), &前, 看作字节(源), int(源.size())), 做什么);
  须成(EVP_CipherFinal_ex(机.get(), 看作字节(出) + 前, &尾), 做什么);
  出.resize(size_t(前 + 尾));
  return 出;
}
}  // namespace

std::string 密码::加密(std::string_view 密钥, std::string_view 初值, std::string_view 明文) {
  return 变换(true, 密钥, 初值, 明文);
}
std::string 密码::解密(std::string_view 密钥, std::string_view 初值, std::string_view 密文) {
  return 变换(false, 密钥, 初值, 密文);
}

std::string 密码::校验码(std::string_view 密钥, std::string_view 内容) {
  std::string 出(32, '\0');
  须成(HMAC(EVP_sha256(), 密钥.data(), int(密钥.size()), 看作字节(内容), 内容.size(), 看作字节(出), nullptr), "计算校验码失败");
  return 出;
}

std::string 密码::派生(std::string_view 口令, std::string_view 盐, int 轮数, size_t 长度) {
  std::string 出(长度, '\0');
  须成(PKCS5_PBKDF2_HMAC(口令.data(), int(口令.size()), 看作字节(盐), int(盐.size()), 轮数, EVP_sha256(), int(长度), 看作字节(出)),
       "派生密钥失败");
  return 出;
}

std::string 密码::随机字节(size_t 数量) {
  std::string 出(数量, '\0');
  须成(RAND_bytes(看作字节(出), int(数量)) == 1, "取随机字节失败");
  return 出;
}

bool 密码::相等(std::string_view 甲, std::string_view 乙) {
  return 甲.size() == 乙.size() && CRYPTO_memcmp(甲.data(), 乙.data(), 甲.size()) == 0;
}
