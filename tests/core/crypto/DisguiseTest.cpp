#include <gtest/gtest.h>

#include "core/crypto/Base64Obfuscator.h"
#include "core/crypto/CryptoUtils.h"
#include "core/crypto/HostSigner.h"

TEST(Base64ObfuscatorTest, MovesTheFirstLetterBehindTheLast) {
  using namespace Base64Obfuscator;
  for (const auto& [text, scrambled] :
       {std::pair("", ""), {"a", "QY=="}, {"ab", "WIY="}, {"abc", "WJjY"}, {"é>", "6k+w"}}) {
    EXPECT_EQ(Encrypt(text), scrambled);
    EXPECT_EQ(Decrypt(PadBase64(QString(scrambled).remove('='))), text);
  }
  EXPECT_THROW(PadBase64("12345"), std::invalid_argument);
  for (const char* malformed : {"<html>!!", "QY", "===="})
    EXPECT_THROW(Decrypt(malformed), std::invalid_argument) << malformed;
}

TEST(HostSignerTest, TheRunLeavesTheEndAloneAndTheServerFindsIt) {
  const QString host = "LINE.EXAMPLE";
  for (int round = 0; round < 500; ++round) {
    const int offset = round % 5 - 1;
    auto [signedHost, signature] = HostSigner::Sign(host, offset, 1, 2, 5);
    ASSERT_TRUE(signedHost.endsWith("MPLE")) << qPrintable(signedHost);
    ASSERT_TRUE(signedHost.size() >= host.size() + 2 && signedHost.size() <= host.size() + 5);
    ASSERT_TRUE(HostSigner::Validate(signature, signedHost, host, offset));
    ASSERT_FALSE(HostSigner::Validate(signature, signedHost, host, offset + 1));
    ASSERT_FALSE(HostSigner::Validate(signature, signedHost.replace('X', 'Y'), host, offset));
  }
  for (const char* signature : {"1,0,0", "1,x", "1,-1", "99,0", ""}) {
    EXPECT_FALSE(HostSigner::Validate(signature, host, host, 0)) << signature;
  }
}

TEST(HostSignerTest, NoRoomMeansNoSignature) {
  for (const auto& [host, offset, start] :
       {std::tuple("a.b", 0, 0), {"ab.com", 3, 0}, {"ab.com", 2, 1}, {"ab.com", -2, 1}}) {
    const auto result = HostSigner::Sign(host, offset, start, 1, 2);
    EXPECT_EQ(result.ResignHost, host);
    EXPECT_TRUE(result.SignParameter.isNull());
  }
  EXPECT_EQ(HostSigner::Sign("ab.com", 1, 1, 3, 3).SignParameter, "1,3");
  EXPECT_THROW(HostSigner::Sign(" ", 0, 0, 1, 2), std::invalid_argument);
  EXPECT_THROW(HostSigner::Sign("ab.com", 0, 0, 2, 1), std::invalid_argument);
}

TEST(CryptoUtilsTest, SpeaksStandardAes) {
  using namespace CryptoUtils;
  // The expected text comes from "openssl enc -aes-128-cbc" with "key0000000000000" as key and IV.
  EXPECT_EQ(AesEncrypt("héllo", "key"), "rgOSUg+xx/Bhc1HlM/9S7g==");
  const QString iv = "0123456789abcdef";
  for (const char* text : {"", "exactly 16 bytes", "नमस्ते"}) {
    EXPECT_EQ(AesDecrypt(AesEncrypt(text, "a key that is too long", iv).value(), "a key that is too", iv),
              text);
  }
  EXPECT_FALSE(AesEncrypt("x", "key", "short"));
  EXPECT_FALSE(AesDecrypt("rgOSUg+xx/Bhc1HlM/9S7g==", "another"));
  EXPECT_THROW(AesDecrypt("no base64!", "key"), std::invalid_argument);
}
