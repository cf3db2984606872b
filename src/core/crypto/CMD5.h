#pragma once

#include <QCryptographicHash>
#include <QString>

namespace CMD5 {

// 32 digits in lower case. For names, never for trust.
inline QString GetMD5Hash(const QString& text) {
  return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5).toHex());
}

}  // namespace CMD5
