#include "core/lines/LineAddress.h"

#include <QRegularExpression>

LineAddress::LineAddress(const QString& domain, const QString& ipOrDomain) : Domain(domain) {
  static const QRegularExpression kIp(QStringLiteral(R"(\A[\d.]{7,15}\z)"));
  if (kIp.match(ipOrDomain).hasMatch()) {
    Ip = ipOrDomain;
  } else if (domain.isEmpty() && !ipOrDomain.isEmpty()) {
    Domain = ipOrDomain;
  }
}
