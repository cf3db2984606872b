#pragma once

#include "core/diagnostics/NetworkDiagnostic.h"

// Stands in for the network diagnosis without touching the network: each test's result repeats its request.
struct EchoingDiagnostic : NetworkDiagnostic {
  Task<QString> Ping(QString host, int packets) override {
    if (Fails) throw std::runtime_error("out of order");
    co_return QStringLiteral("ping %1 %2").arg(host).arg(packets);
  }
  Task<QString> Traceroute(QString host) override { co_return "trace " + host; }
  Task<QString> Tcping(QString host, int port, int count) override {
    co_return QStringLiteral("tcp %1 %2 %3").arg(host).arg(port).arg(count);
  }

  bool Fails = false;
};
