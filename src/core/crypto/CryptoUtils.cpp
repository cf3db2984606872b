/*
 * Encrypts and decrypts texts through OpenSSL's EVP interface. Both public functions convert
 * between text and bytes and leave the cipher work to RunAes, which differs only in the direction
 * it is given. A failure there is printed and comes back as an empty optional.
 */
#include "core/crypto/CryptoUtils.h"

#include <openssl/evp.h>

#include <cstdio>
#include <memory>
#include <stdexcept>

namespace CryptoUtils {
namespace {

constexpr int kBlockSize = 16;

// The numbers are those that EVP_CipherInit_ex takes as its last argument.
enum class Direction { Decrypt = 0, Encrypt = 1 };

std::nullopt_t Fail(const char* reason) {
  std::printf("A Cryptographic error occurred: %s\n", reason);
  return std::nullopt;
}

const unsigned char* BytesOf(const QByteArray& bytes) {
  return reinterpret_cast<const unsigned char*>(bytes.constData());
}

std::optional<QByteArray> RunAes(Direction direction, const QByteArray& input, const QString& keyString,
                                 const QString& ivString) {
  // Sixteen characters beyond ASCII are more than sixteen bytes.
  const QByteArray key = PaddingAesKey(keyString);
  const QByteArray iv = ivString.isEmpty() ? key : ivString.toUtf8();
  // The key's length in bytes selects the cipher: 16 ASCII characters give aes-128-cbc, 16
  // characters of two bytes each give aes-256-cbc. A length such as 17 bytes asks for
  // "aes-136-cbc", which doesn't exist, and leaves the pointer null. A key of 32 bytes can't
  // double as the IV, which must have 16.
  const EVP_CIPHER* const cipher =
      EVP_get_cipherbyname(("aes-" + std::to_string(key.size() * 8) + "-cbc").c_str());
  if (!cipher || iv.size() != kBlockSize) return Fail("the key or the IV has the wrong size");

  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                &EVP_CIPHER_CTX_free);
  // Padding adds 1 to 16 bytes, so 16 bytes of input become 32. One block more than the input is
  // always enough.
  QByteArray output(input.size() + kBlockSize, '\0');
  auto* const target = reinterpret_cast<unsigned char*>(output.data());
  int body = 0;
  int tail = 0;
  // The order is fixed: Final writes the last block behind the body that Update produced. When
  // decrypting, it also checks the padding and fails if that is wrong.
  if (!EVP_CipherInit_ex(context.get(), cipher, nullptr, BytesOf(key), BytesOf(iv),
                         static_cast<int>(direction)) ||
      !EVP_CipherUpdate(context.get(), target, &body, BytesOf(input), static_cast<int>(input.size())) ||
      !EVP_CipherFinal_ex(context.get(), target + body, &tail)) {
    return Fail("the data don't fit the key");
  }
  return output.left(body + tail);
}

}  // namespace

QByteArray PaddingAesKey(const QString& key) {
  // Counts characters and not bytes, so the result has more than 16 bytes if some are beyond
  // ASCII.
  return key.leftJustified(kBlockSize, u'0', true).toUtf8();
}

std::optional<QString> AesEncrypt(const QString& plainText, const QString& keyString,
                                  const QString& ivString) {
  const auto cipher = RunAes(Direction::Encrypt, plainText.toUtf8(), keyString, ivString);
  return cipher ? std::optional(QString::fromLatin1(cipher->toBase64())) : std::nullopt;
}

std::optional<QString> AesDecrypt(const QString& cipherData, const QString& keyString,
                                  const QString& ivString) {
  const auto cipher =
      QByteArray::fromBase64Encoding(cipherData.toUtf8(), QByteArray::AbortOnBase64DecodingErrors);
  // Text that isn't Base64 throws, whereas bytes that don't decrypt give an empty optional;
  // callers have to handle both.
  if (!cipher) throw std::invalid_argument("the cipher text is no Base64");
  const auto plain = RunAes(Direction::Decrypt, *cipher, keyString, ivString);
  return plain ? std::optional(QString::fromUtf8(*plain)) : std::nullopt;
}

}  // namespace CryptoUtils
