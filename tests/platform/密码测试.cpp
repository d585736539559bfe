/*
 * Checks encryption, message codes and key derivation against published vectors, then checks that
 * malformed input throws. Two small helpers turn bytes into hexadecimal text and back.
 */
#include "platform/密码.hpp"
#include <gtest/gtest.h>

static std::string 十六进制(std::string_view 文) {
  std::string 出;
  char 位[3];
  // The byte must be unsigned: a negative char would widen to eight digits, and snprintf would
  // return 8 for a buffer of 3.
  for (unsigned char 字 : 文) 出.append(位, size_t(std::snprintf(位, 3, "%02x", 字)));
  return 出;
}
static std::string 字节(std::string_view 文) {
  std::string 出;
  // Takes two digits per byte, so the text must have an even length.
  for (size_t i = 0; i < 文.size(); i += 2) 出 += char(std::stoi(std::string(文.substr(i, 2)), nullptr, 16));
  return 出;
}

// NIST SP 800-38A F.2.5；RFC 4231 第 2 例；RFC 7914 第 11 节。
TEST(密码, 公布的向量) {
  auto 密钥 = 字节("603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4");
  auto 初值 = 字节("000102030405060708090a0b0c0d0e0f");
  auto 明文 = 字节("6bc1bee22e409f96e93d7e117393172a");
  auto 密文 = 密码::加密(密钥, 初值, 明文);
  EXPECT_EQ(密文.size(), 32u);  // 整块也要补一块
  // The published vector covers the bare block, so the padding block is left out of the
  // comparison.
  EXPECT_EQ(十六进制(密文.substr(0, 16)), "f58c4c04d6e5f1ba779eabfb5f7bfbd6");
  EXPECT_EQ(密码::解密(密钥, 初值, 密文), 明文);
  EXPECT_EQ(密码::解密(密钥, 初值, 密码::加密(密钥, 初值, "渊途")), "渊途");

  EXPECT_EQ(十六进制(密码::校验码("Jefe", "what do ya want for nothing?")),
            "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");
  EXPECT_EQ(十六进制(密码::派生("passwd", "salt", 1, 64)),
            "55ac046e56e3089fec1691c22544b605f94185216dde0465e68b9d57c20dacbc"
            "49ca9cccf179b645991664b39d77ef317c71b845b1e30bd509112041d3a19783");
}

TEST(密码, 坏的输入都报错) {
  auto 密钥 = 密码::随机字节(32), 初值 = 密码::随机字节(16);
  auto 密文 = 密码::加密(密钥, 初值, "内容");
  // The six bytes of “内容” are padded to 16; without the first, 15 remain, which is no whole block.
  EXPECT_THROW(密码::解密(密钥, 初值, 密文.substr(1)), 密码错误);
  EXPECT_THROW(密码::解密(密钥, 初值, ""), 密码错误);
  EXPECT_THROW(密码::加密("短", 初值, "内容"), 密码错误);
  EXPECT_NE(密钥, 密码::随机字节(32));
  EXPECT_TRUE(密码::相等("甲", "甲"));
  EXPECT_FALSE(密码::相等("甲", "乙"));
  // A common beginning must not be enough: lengths count too.
  EXPECT_FALSE(密码::相等("甲", "甲乙"));
}
