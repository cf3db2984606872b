/*
 * Creates, loads and uses the Ed25519 key that lies in a build folder. MadeIfMissing writes 32
 * random bytes when there is no file and then goes through the same constructor as a caller that
 * demands an existing key. The loaded key signs raw bytes in Sign, on which SignFile builds, and
 * gives its public half for the clients.
 */
#include "SigningKey.h"

#include <openssl/rand.h>

#include <stdexcept>

#include "core/assets/SiteSignature.h"

namespace {

constexpr int kKeyBytes = 32;
constexpr int kSignatureBytes = 64;

unsigned char* Raw(QByteArray& bytes) {
  return reinterpret_cast<unsigned char*>(bytes.data());
}

QString FileOf(const QDir& build) {
  return build.filePath("signing/catalog_key");
}

void MakeKeyFile(const QString& path) {
  QByteArray secret(kKeyBytes, 0);
  QFile file(path);
  // NewOnly fails if the file exists, so a key that is already there can't be overwritten. The
  // permissions are given on opening, so the file is the owner's alone from the start.
  if (RAND_priv_bytes(Raw(secret), kKeyBytes) != 1 || !QDir().mkpath(QFileInfo(path).path()) ||
      !file.open(QIODevice::NewOnly, QFile::ReadOwner | QFile::WriteOwner) || file.write(secret) != kKeyBytes)
    throw std::runtime_error("can't make the signing key " + path.toStdString());
}

}  // namespace

bool SigningKey::Exists(const QDir& build) {
  return QFile::exists(FileOf(build));
}

SigningKey SigningKey::MadeIfMissing(const QDir& build) {
  if (!Exists(build)) MakeKeyFile(FileOf(build));
  return SigningKey(build);
}

SigningKey::SigningKey(const QDir& build) {
  QFile file(FileOf(build));
  QByteArray secret = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
  // An unreadable file leaves secret empty, and OpenSSL gives null for a length other than 32, so
  // both cases end in the exception below.
  key_.reset(EVP_PKEY_new_raw_private_key(EVP_PKEY_ED25519, nullptr, Raw(secret), secret.size()));
  if (!key_) throw std::runtime_error("there is no signing key " + file.fileName().toStdString());
}

QByteArray SigningKey::PublicHalf() const {
  QByteArray half(kKeyBytes, 0);
  size_t size = kKeyBytes;
  if (EVP_PKEY_get_raw_public_key(key_.get(), Raw(half), &size) != 1)
    throw std::runtime_error("the signing key has no public half");
  return half;
}

QByteArray SigningKey::Sign(const QByteArray& content) const {
  const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  QByteArray signature(kSignatureBytes, 0);
  size_t size = kSignatureBytes;
  // The digest stays null because Ed25519 does its own hashing; OpenSSL accepts it just in the
  // one-shot EVP_DigestSign, not in pieces.
  if (!context || EVP_DigestSignInit(context.get(), nullptr, nullptr, nullptr, key_.get()) != 1 ||
      EVP_DigestSign(context.get(), Raw(signature), &size,
                     reinterpret_cast<const unsigned char*>(content.constData()), content.size()) != 1)
    throw std::runtime_error("can't sign");
  return signature;
}

QByteArray SigningKey::SignFile(const QString& path, qint64 moment, const QByteArray& bytes) const {
  const QByteArray signature = Sign(SiteSignature::Content(path, moment, bytes));
  // The moment comes first and ends at a space, since SignSiteFile reads it back from there before
  // it signs anew.
  return QByteArray::number(moment) + ' ' + signature.toBase64() + '\n';
}
