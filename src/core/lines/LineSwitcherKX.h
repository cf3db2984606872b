#pragma once

// Finds a line for a site of the kx family. It tries, one request at a time:
//
//   the host that worked last, then the other servers of the remembered document;
//   the documents of the fronting domains, then their copies in buckets, then the defend domains;
//   the same once more from the fronting domains that the remembered document named.
//
// The headers "domain" and "sig" that it chooses stay in the common headers. Hold it by a shared pointer.

#include "core/common/Ref.h"
#include "core/lines/LineCheckState.h"
#include "core/lines/LineRecordsKX.h"
#include "engine/Event.h"
#include "engine/Task.h"

class ApiOperation;
class NameValues;

class LineSwitcherKX : public std::enable_shared_from_this<LineSwitcherKX> {
 public:
  using Document = Ref<LineDetectionKXAppConfigPacketResp>;
  struct BackupBuiltDomainsDoDetectionResult {
    bool Result = false;
    QStringList TempDefendDomains;
  };

  // With testForceError the next search fails, whichever server answers.
  LineSwitcherKX(QStringList defaultBuiltInDomains, QStringList defaultBackupBuiltDomains,
                 bool testForceError = false);

  const QStringList DefaultBuiltInDomains;
  const QStringList DefaultBackupBuiltDomains;
  bool TestForceError;

  // Holds from the next LoadCache on.
  void SetCacheKey(const QString& key);
  void LoadCache();
  bool IsCache() const { return Info.has_value(); }

  Task<> RunAsync();
  Event<float> OnProgressChange;  // percent

  LineCheckState State = LineCheckState::None;
  QString Hostname;  // as its list names it, perhaps with a port
  std::optional<LineDetectionInfoKX> Info;

  // The steps of a run. None of them fails: what goes wrong is logged and counts as no answer.
  Task<bool> DoDetection(QStringList useDomains);
  Task<BackupBuiltDomainsDoDetectionResult> BackupBuiltDomainsDoDetection(QString backupBuiltDomain);
  Task<bool> Save(QString currentDomain, QStringList useDomains, Document getInfoResult);
  static Task<Document> GetInfo(QString domain, int timeout);
  static Task<LineDetectionKXDetectionStatusPacketResp> DetectionStatus(QString domain, int timeout);
  // The host that answered: asked one by one in a random order, or all at once.
  static Task<std::optional<QString>> WaitSequentiallyDetectionStatus(QStringList domains);
  static Task<std::optional<QString>> WaitForFirstDetectionStatus(QStringList domains);
  static void SetDefaultHeaders(const OrderedMap<QString>& headers);

 private:
  Task<bool> TryRememberedLine();
  Task<bool> TryDefendDomains(QStringList domains);
  static OrderedMap<QString> SignGeneralDomain(const QStringList& generalDomains);
  void Remember(const QString& host, const OrderedMap<QString>& headers);
  void SetProgress(float value) { OnProgressChange.Raise(value); }

  // This and the next function are defined in services/APIService.cpp.
  static NameValues& CommonHeaders();
  static void AddCommonHeaders(ApiOperation& operation);
};
