#pragma once

// The document that tells a site of the kx family where its servers are, and what is remembered of it.

#include "core/json/Json.h"

struct StorageData {
  QStringList GCSDomains;
  QStringList AWSDomains;
  QStringList AZUREDomains;

  static constexpr auto Fields() {
    return std::tuple(Field("GCS", &StorageData::GCSDomains), Field("AWS", &StorageData::AWSDomains),
                      Field("AZURE", &StorageData::AZUREDomains));
  }
};

struct LineDetectionKXAppConfigPacketResp {
  QStringList AppIps;              // the servers
  QStringList DefendDomains;       // the last resort
  QStringList BuiltInDomains;      // further fronting domains that serve this document
  QStringList BackupBuiltDomains;  // whole URLs of its copies in buckets
  QStringList AppGeneralDomains;   // the first is signed into the headers
  StorageData Storage;

  static constexpr auto Fields() {
    using Self = LineDetectionKXAppConfigPacketResp;
    return std::tuple(Field("APP_IP", &Self::AppIps), Field("DEFEND_DOMAIN", &Self::DefendDomains),
                      Field("BUILT_IN_DOMAIN", &Self::BuiltInDomains),
                      Field("BACK_UP_BUILT_IN_DOMAIN", &Self::BackupBuiltDomains),
                      Field("APP_GENERAL_DOMAIN", &Self::AppGeneralDomains),
                      Field("STORAGE", &Self::Storage));
  }
};

struct LineDetectionKXDetectionStatusPacketResp {
  QString Domain;
  bool IsOK = false;
};

struct LineDetectionInfoKX {
  QString LastSuccessAccessDomainOrIp = QStringLiteral("");
  OrderedMap<QString> LastSuccessHeaderAccessInfo;
  QStringList AccessDomainOrIPs;
  QStringList BuiltInDomains;  // the list whose document gave the line
  QStringList BackupDomains;   // the fronting domains that this document named
  QStringList BackupBuiltDomains;
  QStringList DefendDomains;
  QStringList AppGeneralDomains;
  StorageData Storage;

  static constexpr auto Fields() {
    using Self = LineDetectionInfoKX;
    return std::tuple(
        Field("LastSuccessAccessDomainOrIp", &Self::LastSuccessAccessDomainOrIp),
        Field("LastSuccessHeaderAccessInfo", &Self::LastSuccessHeaderAccessInfo),
        Field("AccessDomainOrIPs", &Self::AccessDomainOrIPs), Field("BuiltInDomains", &Self::BuiltInDomains),
        Field("BackupDomains", &Self::BackupDomains), Field("BackupBuiltDomains", &Self::BackupBuiltDomains),
        Field("DefendDomains", &Self::DefendDomains), Field("AppGeneralDomains", &Self::AppGeneralDomains),
        Field("Storage", &Self::Storage));
  }
};
