/*
 * Reads the shipped settings and addresses, then creates the tracker for the configured type and
 * registers it with UserTracking. LoadLocalAsync fills Addresses, which the Facebook and TikTok
 * trackers copy when they are made, so it has to run before Init for them to send. Init guards
 * against a second setup and reports the first launch once the trackers are in place.
 */
#include "app/tracking/UserTrackingController.h"

#include "app/google/GoogleSignInManager.h"
#include "app/tracking/AdjustTracker.h"
#include "app/tracking/AppsflyerUserTracker.h"
#include "app/tracking/FacebookUserTracker.h"
#include "app/tracking/GoogleAnalyticsUserTracker.h"
#include "app/tracking/TikTokUserTracker.h"
#include "app/tracking/UserTracking.h"
#include "core/common/EnumExtensions.h"
#include "data/FetchSiteData.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace {

struct ShippedAddresses {
  TrackingAddresses Addresses;

  static constexpr auto Fields() {
    return std::tuple(Field("addresses", &ShippedAddresses::Addresses, NullSkipped));
  }
};

void Register(std::shared_ptr<UserTrackerEvent> tracker) {
  UserTracking::Instance().AddTrackerToList(std::move(tracker));
}

// Tells whether the settings hold the block for the chosen service, and logs a warning with its
// name if not.
template <class Block>
bool HasBlock(const Ref<Block>& block, const char* name) {
  if (!block) Console::Warning(QLatin1String(name) + QStringLiteral(" - data is null."));
  return static_cast<bool>(block);
}

}  // namespace

Task<Ref<UserTrackingData>> UserTrackingController::LoadLocalAsync() {
  const QString path = Paths::Shipped() + '/' + CONFIG_FILENAME;
  // Prepared before the try because two cases share it: a file that can't be read, and an
  // exception, whose text is added to it.
  QString failure = QStringLiteral("本地載入配置文件 %1, 失敗").arg(path);
  try {
    if (const auto text = AtomicFile::Read(path)) {
      Console::Info(QStringLiteral("The local tracking configuration was read"));
      // The same text is read twice, once for the addresses and once for the settings. The
      // addresses go to the singleton, and only the settings are returned.
      Instance().Addresses = Json::Read<ShippedAddresses>(*text).Addresses;
      co_return Json::Read<Ref<UserTrackingData>>(*text);
    }
  } catch (...) {
    failure += ". Msg: " + DescribeError(std::current_exception());
  }
  Console::Error(failure);
  co_return nullptr;
}

// If the settings are missing or FetchSiteData throws, IsInit stays false, so a later call starts
// over. The first launch mark is untouched then too, and the install is reported by the launch
// that gets through.
Task<> UserTrackingController::Init() {
  if (IsInit) co_return;
  const Ref<UserTrackingData> settings = SiteSettingData::Instance().UserTrackingData;
  if (!settings) co_return Console::Info(QStringLiteral("UserTrackingData is null. User Tracking."));
  if (!LobbyGameListData::Instance().SiteData) co_await FetchSiteData();
  // Two calls can both pass the first test while one of them waits for the site data. The exchange
  // lets the first to arrive go on and ends the other, so no tracker is registered twice.
  if (std::exchange(IsInit, true)) co_return;

  // Must come before Install, which would otherwise find no tracker to tell.
  SetUerTrackingController(*settings);
  if (!PreferenceData::IsFirstLaunch()) co_return;
  PreferenceData::SetIsFirstLaunch(false);
  UserTracking::Instance().Install();
}

// The table only serves the log. A type that isn't in it goes on to GenerateTracker as well, where
// Google Analytics can still be added.
void UserTrackingController::SetUerTrackingController(const UserTrackingData& settings) {
  static const std::map<TrackingType, const char*> kChoices = {
      {TrackingType::meta, "Use Facebook Pixel User Tracking."},
      {TrackingType::tikTok, "TikTok Ads"},
      {TrackingType::appsflyer, "Use Appsflyer User Tracking."},
      {TrackingType::adjust, "Use Adjust User Tracking."}};
  if (kChoices.contains(settings.TrackingType)) {
    Console::Info(kChoices.at(settings.TrackingType));
  } else {
    Console::Warning(QStringLiteral("Can't found '%1' User Tracking.")
                         .arg(EnumExtensions::GetEnumName(settings.TrackingType)));
  }
  GenerateTracker(settings, GoogleSignInManager::Instance().IsUseGoogleAnalytics());
}

void UserTrackingController::GenerateTracker(const UserTrackingData& settings, bool useGoogleAnalytics) {
  const TrackingType type = settings.TrackingType;
  if (type == TrackingType::meta) {
    const auto& pixel = settings.FacebookAds;
    if (!HasBlock(pixel, "UseFacebookPixel")) return;
    const auto tracker = std::make_shared<FacebookUserTracker>(Addresses);
    // If one of these values is empty, the tracker is registered without a URL and asks the site's
    // service for it at the first queued event.
    tracker->SetPixelInfo(pixel->EventTrackingID, pixel->EventTrackingToken, pixel->EventTrackingVersion);
    Register(tracker);
  } else if (type == TrackingType::tikTok && HasBlock(settings.TikTokAds, "UseTikTokAds")) {
    const auto tracker = std::make_shared<TikTokUserTracker>(Addresses);
    // Set before the tracker is registered, so that it has its id and token when the first event
    // comes.
    tracker->SetPixelInfo(settings.TikTokAds->EventTrackingID, settings.TikTokAds->EventTrackingToken);
    Register(tracker);
  } else if (type == TrackingType::appsflyer && HasBlock(settings.AppsflyerAds, "AppsflyerAds")) {
    Console::Info(QStringLiteral("AppsFlyer is being initialised"));
    const auto tracker = std::make_shared<AppsflyerUserTracker>(libraries_);
    tracker->Init(settings.AppsflyerAds->devKey, settings.AppsflyerAds->IosAppID,
                  settings.AppsflyerAds->IsTest);
    Register(tracker);
  } else if (type == TrackingType::adjust && HasBlock(settings.AdjustAndroid, "AdjustInfoUnitData")) {
    AddAdjust(*settings.AdjustAndroid);
  }
  // Independent of the chosen type, so this tracker can stand beside another one. Both then
  // receive each event.
  if (useGoogleAnalytics) Register(std::make_shared<GoogleAnalyticsUserTracker>(libraries_));
}

// Registers the tracker only after Init has succeeded. An exception is logged and ends here, so
// GenerateTracker can go on to Google Analytics.
void UserTrackingController::AddAdjust(const AdjustInfoUnitData& settings) {
  try {
    const auto tracker = std::make_shared<AdjustTracker>(
        libraries_,
        AdjustTracker::EventTokens{
            .ADJUST_EVENT_TOKEN_INSTALL = settings.AdjustEventTokenInstall,
            .ADJUST_EVENT_TOKEN_LOGIN = settings.AdjustEventTokenLogin,
            .ADJUST_EVENT_TOKEN_REGISTER = settings.AdjustEventTokenRegister,
            .ADJUST_EVENT_TOKEN_RECHARGE_CLICK = settings.AdjustEventTokenRecharagClick,
            .ADJUST_EVENT_TOKEN_FIRST_RECHARGE_SUCCEED = settings.AdjustEventTokenFirstRecharagSuccess,
            .ADJUST_EVENT_TOKEN_RECHARGE_SUCCEED = settings.AdjustEventTokenRechargeSuccess});
    Console::Info(QStringLiteral("Adjust is being initialised"));
    tracker->Init(settings.AppToken, settings.IsTest);
    Register(tracker);
  } catch (...) {
    Console::Error("AdjustTracker Init Exception - Msg: " + DescribeError(std::current_exception()));
  }
}
