/*
 * Declares the byte format of a save and the two functions that write and read it.
 */
#pragma once
#include <string>
#include <string_view>

// 存档文件的字节：魔数、版本、初值、AES-256-CBC 的密文、盖在它们之上的 HMAC-SHA-256。
// 云端存的也是这些字节，原样不动。
class 存档加密 {
public:
  static constexpr std::string_view 魔数 = "QLVR";
  static constexpr char 当前版本 = 1;  // 写下，读时不看
  static constexpr size_t IV长度 = 16;
  static constexpr size_t HMAC长度 = 32;

  // Empty input gives an empty result too, so callers cannot tell it from a failure.
  static std::string 加密(std::string_view 明文);  // 做不成时为空
  static std::string 解密(std::string_view 数据);  // 不是存档、被改过、解不开时为空

private:
  struct 钥匙 {
    std::string 加密密钥, 校验密钥;
  };
  static const 钥匙& 确保密钥();
};
