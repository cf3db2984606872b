/*
 * Keeps one extra authority in the process-wide default TLS configuration. Each change builds the
 * list anew from the system's certificates, so the authority before it drops out.
 */
#include "engine/net/CertificateAuthority.h"

#include <QSslCertificate>
#include <QSslConfiguration>

namespace {

QByteArray trustedPem;

}  // namespace

void CertificateAuthority::Trust(const QByteArray& pem) {
  if (pem == trustedPem) return;
  QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
  tls.setCaCertificates(QSslConfiguration::systemCaCertificates() + QSslCertificate::fromData(pem));
  QSslConfiguration::setDefaultConfiguration(tls);
  trustedPem = pem;
}

const QByteArray& CertificateAuthority::Trusted() {
  return trustedPem;
}
