/*
 * Run gathers the facts about the device, then probes the network step by step, and finally sends
 * the report. Each stage feeds two outputs: readable lines that pile up in results_, and a
 * LineDetectResult that goes to the service as JSON. The host and port are taken once, in the
 * constructor, so a later change of line doesn't affect an existing detector.
 */
#include "app/diagnostics/LineDetector.h"

#include <QScopeGuard>

#include "core/diagnostics/DiagnosticAddresses.h"
#include "core/diagnostics/LineReport.h"
#include "core/json/JsonHelper.h"
#include "engine/net/Reachability.h"

namespace {

constexpr int kAttempts = 4;
constexpr int kPauseMilliseconds = 200;
constexpr int kReportSeconds = 10;
constexpr qsizetype kLongestModel = 32;

}  // namespace

LineDetector::LineDetector(int siteId, QString reportApiServer)
    : SiteId(siteId),
      ReportApiServer(std::move(reportApiServer)),
      HostnameOrAddress(Globals::ApiSettings().Hostname()),
      Port(Globals::ApiSettings().Port()) {}

Task<> LineDetector::Run() {
  if (IsRunning) co_return;
  // Being offline ends the check before the running flag is set: no progress is raised and nothing
  // is sent, but the outcome fields tell why.
  if (!Reachability::IsOnline()) {
    ErrorMessage = TextOf("LineDetectNetworkNotReachable");
    IsSuccess = false;
    co_return;
  }
  IsRunning = true;
  // Clears both flags however the coroutine ends. Without it, a step that throws would leave
  // IsRunning set and block later checks.
  const auto ended = qScopeGuard([this] { IsRunning = IsReporting = false; });
  OnProgressChange.Raise(0);

  auto result = co_await NetworkDiagnostic->GetDeviceInfo<LineDetectResult>();
  OnProgressChange.Raise(20);
  result.Carrier = NetworkDiagnostic->GetCarrier();
  result.SiteId = SiteId;
  WriteDownDevice(result);

  const DetectionContent found = co_await TestNetwork();
  results_ += (found.Ping + found.Traceroute + found.Port).join(u'\n') + '\n';
  result.Detection = QString::fromUtf8(JsonHelper::Indent(Json::Write(found)));
  OnProgressChange.Raise(100);

  co_await Delay(kPauseMilliseconds);
  IsReporting = true;
  co_await Report(result);
}

void LineDetector::WriteDownDevice(const LineDetectResult& device) {
  const std::pair<const char*, QString> lines[] = {
      {"SettingWndAppName", device.AppName},
      {"SettingWndAppVersion", device.AppVersion},
      {"SettingWndSystemName", device.SystemName},
      {"SettingWndSystemVersion", device.SystemVersion},
      {"SettingWndOperator", device.Carrier},
      {"SettingWndIPAddress", device.Ip},
      {"SettingWndNetworkType", device.NetType},
      {"SettingWndDeviceNo", device.DeviceUdid},
      {"SettingWndLocalDNS", GetDnsAddress().join(u',')},
  };
  // TextOf falls back to the key itself, so a missing translation still leaves a labelled line.
  for (const auto& [key, value] : lines) results_ += TextOf(key) + ' ' + value + '\n';
}

Task<DetectionContent> LineDetector::TestNetwork() {
  DetectionContent found;
  // The reference address comes first as a comparison: if it answers and the line's host doesn't,
  // the player's connection as such is working. The probes run one after another and move the
  // progress from 20 to 80.
  found.Ping << co_await NetworkDiagnostic->Ping(Globals::ReferenceAddress, kAttempts);
  OnProgressChange.Raise(30);
  found.Ping << co_await NetworkDiagnostic->Ping(HostnameOrAddress, kAttempts);
  OnProgressChange.Raise(40);
  found.Traceroute << co_await NetworkDiagnostic->Traceroute(HostnameOrAddress);
  OnProgressChange.Raise(60);
  // A missing port still leaves an entry, so the report shows that the probe was left out.
  if (Port) {
    found.Port << co_await NetworkDiagnostic->Tcping(HostnameOrAddress, *Port, kAttempts);
  } else {
    found.Port << HostnameOrAddress + " : no port is set";
  }
  OnProgressChange.Raise(80);
  co_return found;
}

Task<> LineDetector::Report(LineDetectResult result) {
  // `result` is a copy, so the shortening affects only what is sent.
  if (result.DeviceModel.size() > kLongestModel) result.DeviceModel.truncate(kLongestModel - 1);
  const auto body = JsonValue::Object({{"m", "app.detection"}, {"model", LineReport::AsJson(result)}});
  const auto answer =
      co_await LineReport::Post(Api::Create(ReportApiServer, true)->Timeout(kReportSeconds), body);
  // Only the text that fits the outcome is written, and the other keeps its former value. Readers
  // should look at IsSuccess first.
  IsSuccess = answer.IsAccepted;
  (IsSuccess ? FriendlyCode : ErrorMessage) = answer.Text;
}

QStringList LineDetector::GetDnsAddress(const QString& resolverFile) {
  QFile file(resolverFile);
  if (!file.open(QIODevice::ReadOnly)) return {};
  QStringList servers;
  for (const QString& line : QString::fromUtf8(file.readAll()).split(u'\n')) {
    // Tabs and repeated blanks become single spaces, so the keyword is exactly the first word and
    // the address the second. Comment lines and a keyword without an address are passed over. A
    // file that can't be opened gives an empty list.
    const QStringList words = line.simplified().split(u' ');
    if (words.size() > 1 && words[0] == u"nameserver") servers << words[1];
  }
  return servers;
}
