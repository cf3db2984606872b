#include "core/lines/LineSwitcherKX.h"

#include <QRandomGenerator>

#include "core/crypto/Base64Obfuscator.h"
#include "core/crypto/HostSigner.h"
#include "core/lines/LineDetectionDataKX.h"
#include "core/lines/LineRequest.h"
#include "core/text/StringUtils.h"
#include "engine/net/Reachability.h"

namespace {

constexpr int kKxTimeoutSeconds = 5;
// Where the run of random letters in a signed host begins, and how long it may be.
constexpr int kRunStart = 1, kShortestRun = 3, kLongestRun = 8;

void LogKxFailure(const char* step) {
  Console::Error(
      QStringLiteral("[LineSwitcherKX] %1 - %2").arg(step, DescribeError(std::current_exception())));
}

LineSwitcherKX::Document ReadKxDocument(const ApiResponse& response) {
  if (response.IsError) throw std::runtime_error(response.ErrorMessage.toStdString());
  const QString text = Base64Obfuscator::Decrypt(Base64Obfuscator::PadBase64(response.Body().trimmed()));
  Console::Info(text);
  return Json::Read<LineDetectionKXAppConfigPacketResp>(text);
}

Task<> ReportKxAnswer(QString domain, std::shared_ptr<qsizetype> pending,
                      Completion<std::optional<QString>> first) {
  const auto status = co_await LineSwitcherKX::DetectionStatus(domain, kKxTimeoutSeconds);
  if (status.IsOK) first.Set(domain);
  if (--*pending == 0) first.Set(std::nullopt);
}

}  // namespace

LineSwitcherKX::LineSwitcherKX(QStringList defaultBuiltInDomains, QStringList defaultBackupBuiltDomains,
                               bool testForceError)
    : DefaultBuiltInDomains(std::move(defaultBuiltInDomains)),
      DefaultBackupBuiltDomains(std::move(defaultBackupBuiltDomains)),
      TestForceError(testForceError) {
  LoadCache();
}

void LineSwitcherKX::SetCacheKey(const QString& key) {
  LineDetectionDataKX::Instance().SetCacheKey(key);
}

void LineSwitcherKX::LoadCache() {
  Info = LineDetectionDataKX::Instance().InfoCache();
}

Task<> LineSwitcherKX::RunAsync() {
  if (!Reachability::IsOnline()) {
    State = LineCheckState::NetworkUnReachable;
    co_return;
  }
  SetProgress(10);
  bool isFound = false;
  if (Info && !Info->LastSuccessAccessDomainOrIp.isEmpty()) {
    isFound = co_await TryRememberedLine();
    if (!isFound) LineDetectionDataKX::Instance().Clear();
  }
  if (!isFound) {
    const QStringList domains =
        Info && !Info->BuiltInDomains.isEmpty() ? Info->BuiltInDomains : DefaultBuiltInDomains;
    SetProgress(60);
    isFound = co_await DoDetection(domains);
    SetProgress(70);
    if (!isFound && Info && !Info->BackupDomains.isEmpty())
      isFound = co_await DoDetection(Info->BackupDomains);
    SetProgress(80);
    isFound = isFound && !TestForceError;
    if (!isFound) LineDetectionDataKX::Instance().Clear();
  }
  State = isFound ? LineCheckState::Ok : LineCheckState::NotAvailableLine;
  SetProgress(100);
  TestForceError = false;
}

Task<bool> LineSwitcherKX::TryRememberedLine() {
  SetProgress(20);
  SetDefaultHeaders(Info->LastSuccessHeaderAccessInfo);
  const auto last = co_await DetectionStatus(Info->LastSuccessAccessDomainOrIp, kKxTimeoutSeconds);
  SetProgress(30);
  if (last.IsOK && !TestForceError) {
    Hostname = last.Domain;
    SetProgress(50);
    co_return true;
  }
  const auto other = co_await WaitSequentiallyDetectionStatus(Info->AccessDomainOrIPs);
  SetProgress(50);
  if (other) Remember(*other, SignGeneralDomain(Info->AppGeneralDomains));
  co_return other.has_value();
}

Task<bool> LineSwitcherKX::DoDetection(QStringList useDomains) {
  QStringList defendOfFronts;
  for (const QString& domain : std::as_const(useDomains)) {
    const Document document = co_await GetInfo(domain, kKxTimeoutSeconds);
    if (!document) continue;
    defendOfFronts = document->DefendDomains;
    const bool isSaved = co_await Save(domain, useDomains, document);
    if (isSaved) co_return true;
  }

  Console::Warning("內置域名全異常 , 使用儲存桶");
  QStringList defendOfBuckets;
  const QStringList buckets = (Info ? Info->BackupBuiltDomains : QStringList()) + DefaultBackupBuiltDomains;
  for (const QString& bucket : buckets) {
    const auto outcome = co_await BackupBuiltDomainsDoDetection(bucket);
    if (outcome.Result) co_return true;
    if (defendOfBuckets.isEmpty()) defendOfBuckets = outcome.TempDefendDomains;
  }

  Console::Warning("儲存桶異常 , 使用直連");
  QStringList defend = Info ? Info->DefendDomains : QStringList();
  if (defend.isEmpty()) defend = defendOfFronts;
  if (defend.isEmpty()) defend = defendOfBuckets;
  if (defend.isEmpty()) co_return false;
  co_return co_await TryDefendDomains(defend);
}

Task<LineSwitcherKX::BackupBuiltDomainsDoDetectionResult> LineSwitcherKX::BackupBuiltDomainsDoDetection(
    QString backupBuiltDomain) {
  BackupBuiltDomainsDoDetectionResult outcome;
  QStringList fronts;
  try {
    const Ref<ApiResponse> response =
        co_await LineRequest::ToStranger(backupBuiltDomain, kKxTimeoutSeconds)->Get();
    fronts = ReadKxDocument(*response)->BuiltInDomains;
  } catch (...) {
    LogKxFailure("BackupBuiltDomainsDoDetection");
  }
  for (const QString& domain : std::as_const(fronts)) {
    const Document document = co_await GetInfo(domain, kKxTimeoutSeconds);
    if (!document) continue;
    if (outcome.TempDefendDomains.isEmpty()) outcome.TempDefendDomains = document->DefendDomains;
    outcome.Result = co_await Save(domain, document->BuiltInDomains, document);
    if (outcome.Result) break;
  }
  co_return outcome;
}

Task<bool> LineSwitcherKX::TryDefendDomains(QStringList domains) {
  const NameValues ofTheSite = CommonHeaders();
  CommonHeaders().Clear();
  for (const QString& domain : std::as_const(domains)) {
    const auto status = co_await DetectionStatus(domain, kKxTimeoutSeconds);
    if (!status.IsOK) continue;
    Remember(domain, {});
    co_return true;
  }
  // The fronting domains that are asked next must know which site asks.
  CommonHeaders() = ofTheSite;
  co_return false;
}

Task<bool> LineSwitcherKX::Save(QString currentDomain, QStringList useDomains, Document getInfoResult) {
  if (!getInfoResult) co_return false;
  const LineDetectionKXAppConfigPacketResp& document = *getInfoResult;
  if (document.AppIps.isEmpty()) {
    Console::Warning(currentDomain + " 沒有訪問域名");
    co_return false;
  }
  const OrderedMap<QString> headers = SignGeneralDomain(document.AppGeneralDomains);
  const auto host = co_await WaitSequentiallyDetectionStatus(document.AppIps);
  if (!host) co_return false;
  Info = LineDetectionInfoKX{.AccessDomainOrIPs = document.AppIps,
                             .BuiltInDomains = useDomains,
                             .BackupDomains = document.BuiltInDomains,
                             .BackupBuiltDomains = document.BackupBuiltDomains,
                             .DefendDomains = document.DefendDomains,
                             .AppGeneralDomains = document.AppGeneralDomains,
                             .Storage = document.Storage};
  Remember(*host, headers);
  co_return true;
}

Task<LineSwitcherKX::Document> LineSwitcherKX::GetInfo(QString domain, int timeout) {
  try {
    const auto operation =
        LineRequest::ToCandidate("https://" + domain + "/__vaho/native_appConfig.html", timeout);
    AddCommonHeaders(*operation);
    const Ref<ApiResponse> response = co_await operation->Get();
    co_return ReadKxDocument(*response);
  } catch (...) {
    LogKxFailure("GetInfo");
  }
  co_return nullptr;
}

Task<LineDetectionKXDetectionStatusPacketResp> LineSwitcherKX::DetectionStatus(QString domain, int timeout) {
  LineDetectionKXDetectionStatusPacketResp status{domain};
  const std::optional<int> port = Utility::StringUtils::GetPort(domain);
  const QString url = (port == 443 || port == 8989 ? "https://" : "http://") + domain + "/__checkDo";
  try {
    const auto operation = LineRequest::ToCandidate(url, timeout);
    AddCommonHeaders(*operation);
    const Ref<ApiResponse> response = co_await operation->Get();
    status.IsOK = response->Body().trimmed() == u"OK";
    if (!status.IsOK && response->IsError) throw std::runtime_error(response->ErrorMessage.toStdString());
  } catch (...) {
    LogKxFailure("DetectionStatus");
  }
  Console::Info("DetectionStatus - $" + url + (status.IsOK ? ", True" : ", False"));
  co_return status;
}

Task<std::optional<QString>> LineSwitcherKX::WaitSequentiallyDetectionStatus(QStringList domains) {
  std::shuffle(domains.begin(), domains.end(), *QRandomGenerator::global());
  for (const QString& domain : std::as_const(domains)) {
    const auto status = co_await DetectionStatus(domain, kKxTimeoutSeconds);
    if (status.IsOK) co_return domain;
  }
  co_return std::nullopt;
}

Task<std::optional<QString>> LineSwitcherKX::WaitForFirstDetectionStatus(QStringList domains) {
  const Completion<std::optional<QString>> first;
  if (domains.isEmpty()) first.Set(std::nullopt);
  const auto pending = std::make_shared<qsizetype>(domains.size());
  for (const QString& domain : std::as_const(domains))
    Forget("a probe", ReportKxAnswer(domain, pending, first));
  return first.GetTask();
}

OrderedMap<QString> LineSwitcherKX::SignGeneralDomain(const QStringList& generalDomains) {
  OrderedMap<QString> headers;
  if (generalDomains.value(0).trimmed().isEmpty()) {
    Console::Error("Info.AppGeneralDomains is null or zero");
    return headers;
  }
  const SignHostResult host = HostSigner::Sign(generalDomains.first(), HostSigner::SIGNATURE_OFFSET,
                                               kRunStart, kShortestRun, kLongestRun);
  headers["domain"] = host.ResignHost;
  headers["sig"] = host.SignParameter.isNull() ? QStringLiteral("") : host.SignParameter;
  SetDefaultHeaders(headers);
  return headers;
}

void LineSwitcherKX::SetDefaultHeaders(const OrderedMap<QString>& headers) {
  for (const auto& [name, value] : headers) CommonHeaders().Set(name, value);
}

void LineSwitcherKX::Remember(const QString& host, const OrderedMap<QString>& headers) {
  Hostname = host;
  if (!Info) Info.emplace();
  Info->LastSuccessAccessDomainOrIp = host;
  Info->LastSuccessHeaderAccessInfo = headers;
  LineDetectionDataKX::Instance().SetInfoCache(*Info);
}
