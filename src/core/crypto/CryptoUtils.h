#pragma once

// Texts under AES in CBC mode, as Base64. An empty IV text makes the key serve as the IV. Both give nothing
// when the key, the IV or the cipher text doesn't fit. Nothing in the client calls it.

#include <QString>
#include <optional>

namespace CryptoUtils {

// Filled up with "0" or cut to 16 characters.
QByteArray PaddingAesKey(const QString& key);

std::optional<QString> AesEncrypt(const QString& plainText, const QString& keyString,
                                  const QString& ivString = {});
// Throws std::invalid_argument for what is no Base64.
std::optional<QString> AesDecrypt(const QString& cipherData, const QString& keyString,
                                  const QString& ivString = {});

}  // namespace CryptoUtils
