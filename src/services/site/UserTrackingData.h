#pragma once

// The site's attribution service and the keys with which it is reached.

#include <QString>

#include "core/common/Ref.h"
#include "core/json/Json.h"

enum class TrackingType {
  none,
  meta,
  kwai,
  tikTok,
  google,
  appsflyer,
  adjust,
};
template <>
inline constexpr auto EnumTexts<TrackingType> = std::to_array<EnumText<TrackingType>>({
    {TrackingType::none, "None"},
    {TrackingType::meta, "META"},
    {TrackingType::kwai, "KWAI"},
    {TrackingType::tikTok, "TIK_TOK"},
    {TrackingType::google, "GOOGLE"},
    {TrackingType::appsflyer, "APPSFLYER"},
    {TrackingType::adjust, "ADJUST"},
});

struct AdjustInfoUnitData {
  QString Platform;
  bool IsTest = false;
  QString AppToken;
  QString AdjustEventTokenInstall;
  QString AdjustEventTokenLogin;
  QString AdjustEventTokenRegister;
  QString AdjustEventTokenGuestRegister;
  QString AdjustEventTokenRecharagClick;
  QString AdjustEventTokenFirstRecharagSuccess;
  QString AdjustEventTokenRechargeSuccess;

  static constexpr auto Fields() {
    return std::tuple(
        Field("platform", &AdjustInfoUnitData::Platform), Field("isTest", &AdjustInfoUnitData::IsTest),
        Field("appToken", &AdjustInfoUnitData::AppToken),
        Field("adjustEventTokenInstall", &AdjustInfoUnitData::AdjustEventTokenInstall),
        Field("adjustEventTokenLogin", &AdjustInfoUnitData::AdjustEventTokenLogin),
        Field("adjustEventTokenRegister", &AdjustInfoUnitData::AdjustEventTokenRegister),
        Field("adjustEventTokenGuestRegister", &AdjustInfoUnitData::AdjustEventTokenGuestRegister),
        Field("adjustEventTokenRecharagClick", &AdjustInfoUnitData::AdjustEventTokenRecharagClick),
        Field("adjustEventTokenFirstRecharagSuccess",
              &AdjustInfoUnitData::AdjustEventTokenFirstRecharagSuccess),
        Field("adjustEventTokenRechargeSuccess", &AdjustInfoUnitData::AdjustEventTokenRechargeSuccess));
  }
};

struct AppsflyerAdsInfoUnitData {
  QString devKey;
  QString IosAppID;
  bool IsTest = false;

  static constexpr auto Fields() {
    return std::tuple(Field("devKey", &AppsflyerAdsInfoUnitData::devKey),
                      Field("iosAppID", &AppsflyerAdsInfoUnitData::IosAppID),
                      Field("isTest", &AppsflyerAdsInfoUnitData::IsTest));
  }
};

struct FacebookAdsInfoUnitData {
  QString EventTrackingID;
  QString EventTrackingToken;
  QString EventTrackingVersion;

  static constexpr auto Fields() {
    return std::tuple(Field("eventTrackingID", &FacebookAdsInfoUnitData::EventTrackingID),
                      Field("eventTrackingToken", &FacebookAdsInfoUnitData::EventTrackingToken),
                      Field("eventTrackingVersion", &FacebookAdsInfoUnitData::EventTrackingVersion));
  }
};

struct TikTokAdsInfoUnitData {
  QString EventTrackingID;
  QString EventTrackingToken;

  static constexpr auto Fields() {
    return std::tuple(Field("eventTrackingID", &TikTokAdsInfoUnitData::EventTrackingID),
                      Field("eventTrackingToken", &TikTokAdsInfoUnitData::EventTrackingToken));
  }
};

struct UserTrackingData {
  QString RecordKey;
  ::TrackingType TrackingType{};
  Ref<AdjustInfoUnitData> AdjustAndroid;
  Ref<AdjustInfoUnitData> AdjustIOS;
  Ref<AppsflyerAdsInfoUnitData> AppsflyerAds;
  Ref<TikTokAdsInfoUnitData> TikTokAds;
  Ref<FacebookAdsInfoUnitData> FacebookAds;

  // Whether the settings of the chosen service are missing.
  bool IsEmpty() const;

  static constexpr auto Fields() {
    return std::tuple(Field("recordKey", &UserTrackingData::RecordKey),
                      Field("trackingType", &UserTrackingData::TrackingType),
                      Field("adjust_android", &UserTrackingData::AdjustAndroid),
                      Field("adjust_ios", &UserTrackingData::AdjustIOS),
                      Field("appsflyerAds", &UserTrackingData::AppsflyerAds),
                      Field("tikTokAds", &UserTrackingData::TikTokAds),
                      Field("facebookAds", &UserTrackingData::FacebookAds));
  }
};
