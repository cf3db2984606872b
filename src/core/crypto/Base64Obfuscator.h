#pragma once

// Base64 with its first letter moved to the end, as the servers speak it. It disguises; it protects nothing.

#include <QString>

namespace Base64Obfuscator {

QString Encrypt(const QString& text);
// Needs the padding. Throws std::invalid_argument for what is no Base64.
QString Decrypt(const QString& text);
// Gives back the "=" that were stripped. Throws std::invalid_argument for a length that no Base64 has.
QString PadBase64(const QString& text);

}  // namespace Base64Obfuscator
