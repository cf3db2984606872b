#include "lines/OwnCertificate.h"

#include <openssl/pem.h>

#include <openssl/x509v3.h>
#include <QSslKey>

namespace {

constexpr long kYearSeconds = 365L * 24 * 3600;

template <class Write>
QByteArray AsPem(Write write) {
  const std::unique_ptr<BIO, decltype(&BIO_free)> text(BIO_new(BIO_s_mem()), &BIO_free);
  write(text.get());
  char* bytes = nullptr;
  const long size = BIO_get_mem_data(text.get(), &bytes);
  return QByteArray(bytes, size);
}

void AddExtension(X509* certificate, int kind, const QByteArray& value) {
  X509_EXTENSION* const extension = X509V3_EXT_conf_nid(nullptr, nullptr, kind, value.constData());
  if (!extension) throw std::runtime_error("no certificate can hold " + value.toStdString());
  X509_add_ext(certificate, extension, -1);
  X509_EXTENSION_free(extension);
}

}  // namespace

QSslConfiguration MakeOwnCertificate(const QByteArray& names) {
  const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_EC_gen("P-256"), &EVP_PKEY_free);
  const std::unique_ptr<X509, decltype(&X509_free)> owner(X509_new(), &X509_free);
  X509* const certificate = owner.get();
  X509_set_version(certificate, X509_VERSION_3);
  ASN1_INTEGER_set(X509_get_serialNumber(certificate), 1);
  X509_gmtime_adj(X509_getm_notBefore(certificate), -kYearSeconds);
  X509_gmtime_adj(X509_getm_notAfter(certificate), kYearSeconds);
  X509_set_pubkey(certificate, key.get());
  X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate), "O", MBSTRING_ASC,
                             reinterpret_cast<const unsigned char*>("Sandbox"), -1, -1, 0);
  X509_set_issuer_name(certificate, X509_get_subject_name(certificate));
  AddExtension(certificate, NID_subject_alt_name, names);
  AddExtension(certificate, NID_basic_constraints, "critical,CA:TRUE");
  X509_sign(certificate, key.get(), EVP_sha256());

  QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
  tls.setLocalCertificate(QSslCertificate(AsPem([&](BIO* text) { PEM_write_bio_X509(text, certificate); })));
  tls.setPrivateKey(QSslKey(AsPem([&](BIO* text) {
                              PEM_write_bio_PrivateKey(text, key.get(), nullptr, nullptr, 0, nullptr,
                                                       nullptr);
                            }),
                            QSsl::Ec));
  // Clients have no certificate of their own to show.
  tls.setPeerVerifyMode(QSslSocket::VerifyNone);
  return tls;
}
