/*
 * Rotates the letters of a Base64 text by one place and back, leaving the padding at the end. "Hi"
 * is "SGk=" in Base64 and becomes "GkS=".
 */
#include "core/crypto/Base64Obfuscator.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr auto kMalformed = "Base64 字串格式不合法";

qsizetype LettersBeforePadding(const QByteArray& base64) {
  qsizetype count = base64.size();
  while (count > 0 && base64[count - 1] == '=') --count;
  return count;
}

}  // namespace

QString Base64Obfuscator::Encrypt(const QString& text) {
  QByteArray base64 = text.toUtf8().toBase64();
  const qsizetype letters = LettersBeforePadding(base64);
  // Below two letters there is nothing to rotate, and an empty text has no begin() + 1.
  if (letters >= 2) std::rotate(base64.begin(), base64.begin() + 1, base64.begin() + letters);
  return QString::fromLatin1(base64);
}

QString Base64Obfuscator::Decrypt(const QString& text) {
  QByteArray base64 = text.toUtf8();
  const qsizetype letters = LettersBeforePadding(base64);
  if (letters >= 2) std::rotate(base64.begin(), base64.begin() + letters - 1, base64.begin() + letters);
  const auto decoded = QByteArray::fromBase64Encoding(base64, QByteArray::AbortOnBase64DecodingErrors);
  // The decoder accepts a text without its padding, so the length is checked as well.
  if (!decoded || base64.size() % 4 != 0) throw std::invalid_argument(kMalformed);
  return QString::fromUtf8(*decoded);
}

QString Base64Obfuscator::PadBase64(const QString& text) {
  // A remainder of 1 is a lone letter with 6 bits, too few for a byte. Six letters get two "=",
  // eight get none.
  if (text.size() % 4 == 1) throw std::invalid_argument(kMalformed);
  return text + QString((4 - text.size() % 4) % 4, u'=');
}
