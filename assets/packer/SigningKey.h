#pragma once

// The Ed25519 key that signs the catalogues. It is made when its file is missing.

#include <openssl/evp.h>

#include <QByteArray>
#include <QString>
#include <memory>

class SigningKey {
 public:
  explicit SigningKey(const QString& file);

  QByteArray PublicHalf() const;
  QByteArray Sign(const QByteArray& content) const;

 private:
  std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key_{nullptr, EVP_PKEY_free};
};
