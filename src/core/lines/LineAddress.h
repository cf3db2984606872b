#pragma once

// A place where a server may be: a domain, and perhaps the IP address under which to call it.

#include "core/json/Json.h"

struct LineAddress {
  QString Ip;
  QString Domain;

  LineAddress() = default;
  // The second text is the IP if it looks like one, else the domain where none is given.
  LineAddress(const QString& domain, const QString& ipOrDomain);

  const QString& IpOrDomain() const { return Ip.isEmpty() ? Domain : Ip; }
  bool operator==(const LineAddress&) const = default;

  static constexpr auto Fields() {
    return std::tuple(Field("ip", &LineAddress::Ip), Field("domain", &LineAddress::Domain));
  }
};

// A server that lists the lines of a site.
struct BossApiServerDomain : LineAddress {
  QString DnsAccount;  // the account at the HTTP-DNS service
  QString DnsServer;   // a DNS server in place of the selector's

  BossApiServerDomain() = default;
  explicit BossApiServerDomain(const QString& domain, QString dnsAccount = {}, QString dnsServer = {},
                               const QString& ipOrDomain = {})
      : LineAddress(domain, ipOrDomain), DnsAccount(std::move(dnsAccount)), DnsServer(std::move(dnsServer)) {}

  bool DnsResolve() const { return !DnsAccount.isEmpty(); }

  static constexpr auto Fields() {
    return std::tuple_cat(LineAddress::Fields(),
                          std::tuple(Field("dnsAccount", &BossApiServerDomain::DnsAccount),
                                     Field("dnsServer", &BossApiServerDomain::DnsServer)));
  }
};
