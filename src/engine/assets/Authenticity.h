#pragma once

// Authenticity checks that a downloaded file is what the build or the operator has made, either by a digest
// that stands in a signed file or by a signature of the build's key.

#include <QByteArray>
#include <QString>

namespace Authenticity {

// The digest is a SHA-256 in hexadecimal.
bool HasDigest(QByteArrayView bytes, const QString& digest);
bool FileHasDigest(const QString& path, const QString& digest);

// Ed25519.
bool IsSigned(const QByteArray& content, const QByteArray& signature, const QByteArray& publicKey);
// The public half of the build's key, which comes with the program. Reads the disk.
QByteArray BuildKey();

}  // namespace Authenticity
