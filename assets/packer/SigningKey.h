#pragma once

// The Ed25519 key of a build, signing/catalog_key in its folder. It signs the catalogues, and the files that
// the operator changes by himself.

#include <openssl/evp.h>

#include <QByteArray>
#include <QDir>
#include <memory>

class SigningKey {
 public:
  static bool Exists(const QDir& build);
  static SigningKey MadeIfMissing(const QDir& build);
  // Throws when there is none.
  explicit SigningKey(const QDir& build);

  QByteArray PublicHalf() const;
  QByteArray Sign(const QByteArray& content) const;
  // The signature that lies beside a file of the operator, in the form that core/assets/SiteSignature.h
  // tells. The path is that of the file on the hosts.
  QByteArray SignFile(const QString& path, qint64 moment, const QByteArray& bytes) const;

 private:
  std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key_{nullptr, EVP_PKEY_free};
};
