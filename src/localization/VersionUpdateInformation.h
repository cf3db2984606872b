#pragma once

// An application version that the operator offers, from the asset host's list of updates.

#include <QVersionNumber>

#include "core/common/LocalTime.h"
#include "core/common/VersionInfo.h"
#include "core/json/Json.h"
#include "engine/Clock.h"

struct VersionUpdateInformation {
  QString Version;  // dotted numbers, as all versions here
  QString System;   // "Android" or "IOS"
  QString UpdateDate;
  QString DeferralExpiration;  // a local date and time after which the update looks forced; empty: never
  QString MinimumVersion;      // only installations below this version get the offer
  bool Constraint = false;     // the program can't be used without the update
  QString SiteId;
  QString PromoCode;
  QString URL;
  QString SHA256;      // the package's digest; without it the version isn't offered
  QString Lang_en_US;  // release notes
  QString Lang_hi_IN;
  QString Lang_zh_CN;
  QString Lang_th_TH;
  QString Lang_id_ID;
  QString Lang_bn_BD;

  static constexpr auto Fields() {
    using Self = VersionUpdateInformation;
    return std::tuple(
        Field("Version", &Self::Version), Field("System", &Self::System),
        Field("UpdateDate", &Self::UpdateDate), Field("DeferralExpiration", &Self::DeferralExpiration),
        Field("MinimumVersion", &Self::MinimumVersion), Field("Constraint", &Self::Constraint, NullSkipped),
        Field("SiteId", &Self::SiteId), Field("PromoCode", &Self::PromoCode), Field("URL", &Self::URL),
        Field("SHA256", &Self::SHA256), Field("en_US", &Self::Lang_en_US), Field("hi_IN", &Self::Lang_hi_IN),
        Field("zh_CN", &Self::Lang_zh_CN), Field("th_TH", &Self::Lang_th_TH),
        Field("id_ID", &Self::Lang_id_ID), Field("bn_BD", &Self::Lang_bn_BD));
  }

  // These throw when a version is no dotted number.
  QVersionNumber OfferedVersion() const;
  bool IsNewer() const;
  bool CoversInstalledVersion() const;
  // DeferralExpiration by the device's wall clock. None when it is empty or unreadable.
  std::optional<DeviceTime> DeferralEnd() const;

  // The release notes in a language, else in English.
  QString GetContent(VersionInfo::Languages language) const;
};
