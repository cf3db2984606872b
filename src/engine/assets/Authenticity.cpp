/*
 * Compares content with a SHA-256 digest and verifies Ed25519 signatures through OpenSSL. Failures
 * to open a file, load a key or set up the check all come back as false, so callers need no
 * separate error path.
 */
#include "engine/assets/Authenticity.h"

#include <openssl/evp.h>
#include <openssl/sha.h>

#include <QFile>
#include <memory>

#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace {

const unsigned char* Octets(QByteArrayView bytes) {
  return reinterpret_cast<const unsigned char*>(bytes.data());
}

}  // namespace

namespace Authenticity {

// Uses OpenSSL, which is several times as fast as Qt's own hash: every start checks every bundle.
bool HasDigest(QByteArrayView bytes, const QString& digest) {
  QByteArray found(SHA256_DIGEST_LENGTH, 0);
  SHA256(Octets(bytes), static_cast<size_t>(bytes.size()), reinterpret_cast<unsigned char*>(found.data()));
  // Hexadecimal digits may come in either case, so "AB" equals "ab".
  return digest.compare(QLatin1String(found.toHex()), Qt::CaseInsensitive) == 0;
}

bool FileHasDigest(const QString& path, const QString& digest) {
  QFile file(path);
  // Maps the file instead of copying it to memory; the mapping ends with the QFile, so the hash
  // must be taken before the return.
  const uchar* const bytes = file.open(QIODevice::ReadOnly) ? file.map(0, file.size()) : nullptr;
  return bytes && HasDigest(QByteArrayView(bytes, file.size()), digest);
}

bool IsSigned(const QByteArray& content, const QByteArray& signature, const QByteArray& publicKey) {
  const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(
      EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, Octets(publicKey),
                                  static_cast<size_t>(publicKey.size())),
      EVP_PKEY_free);
  const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  // The digest type stays null because Ed25519 does its own hashing. Only 1 means verified; errors
  // may be negative, so a plain truth test would accept them.
  return key && context && EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
         EVP_DigestVerify(context.get(), Octets(signature), static_cast<size_t>(signature.size()),
                          Octets(content), static_cast<size_t>(content.size())) == 1;
}

QByteArray BuildKey() {
  // Without the key file the result is empty, no key can be made from it, and IsSigned refuses
  // everything.
  return QByteArray::fromBase64(
      AtomicFile::Read(Paths::Shipped() + QStringLiteral("/catalog_key.pub")).value_or(QByteArray()));
}

}  // namespace Authenticity
