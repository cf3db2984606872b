#pragma once

// LineDetector checks the network for a player who can't reach the servers. It writes a report that he can
// read, sends the same facts to the line service, and gets a short code that he can quote. Hold it by a
// shared pointer. Nothing in the client calls it.

#include "core/diagnostics/NetworkDiagnostic.h"
#include "engine/Event.h"
#include "localization/MessageLibrary.h"

class LineDetector : public std::enable_shared_from_this<LineDetector> {
 public:
  // Checks the line that is chosen now.
  LineDetector(int siteId, QString reportApiServer);

  int SiteId;
  QString ReportApiServer;
  QString HostnameOrAddress;
  std::optional<int> Port;
  std::shared_ptr<INetworkDiagnostic> NetworkDiagnostic = std::make_shared<::NetworkDiagnostic>();
  ILocalization<VersionInfo::Languages>* Localizer = &MessageLibrary::Localizer();

  // Does nothing while a check is under way.
  Task<> Run();
  Event<int> OnProgressChange;  // percent
  bool IsRunning = false;
  bool IsReporting = false;

  // The outcome of the last report.
  bool IsSuccess = false;
  QString ErrorMessage;
  QString FriendlyCode;
  // What all checks so far have found.
  const QString& ToString() const { return results_; }

  Task<> Report(LineDetectResult result);
  static QStringList GetDnsAddress(const QString& resolverFile = QStringLiteral("/etc/resolv.conf"));

 private:
  void WriteDownDevice(const LineDetectResult& device);
  Task<DetectionContent> TestNetwork();
  QString TextOf(const QString& key) const { return Localizer->GetString(key).value_or(key); }

  QString results_;
};
