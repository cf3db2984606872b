#pragma once

// The format of signatures, which the packer and the client share. Where clients call an asset host by http,
// each file that the operator changes there by himself has its signature beside it, <name>.sig, made with the
// build's key:
//
//   <milliseconds since 1970> <Ed25519, base64>

#include <QByteArray>
#include <QString>

namespace SiteSignature {

inline const QString kSuffix = QStringLiteral(".sig");

// The file's path as the signature has it: below MervoxAssets/, wherever a copy of that folder lies. Empty
// for what no client believes by its signature.
inline QString PathOf(const QString& address) {
  qsizetype last = -1;
  for (const char* beginning : {"/Sites/", "/siteConfigs/", "/VersionInfo.json"})
    last = std::max(last, address.lastIndexOf(QLatin1String(beginning)));
  return last < 0 ? QString() : address.mid(last + 1);
}

// The bytes that are signed. They hold the path, so that no host can pass off one file as another.
inline QByteArray Content(const QString& path, qint64 moment, const QByteArray& bytes) {
  return path.toUtf8() + '\n' + QByteArray::number(moment) + '\n' + bytes;
}

}  // namespace SiteSignature
