#pragma once

// UserTrackingController makes the trackers that the site's settings choose, once in a process, even if the
// application reloads.

#include "app/tracking/ConversionsApi.h"
#include "app/tracking/SdkJournal.h"
#include "core/common/Singleton.h"
#include "services/site/UserTrackingData.h"

class UserTrackingController : public Singleton<UserTrackingController> {
 public:
  static constexpr auto CONFIG_FILENAME = "userTrackingConfig.json";

  bool IsInit = false;
  // Where the events go. Only the shipped file sets it, so that no server can.
  TrackingAddresses Addresses;

  // The shipped settings; none when the file is missing or unreadable.
  static Task<Ref<UserTrackingData>> LoadLocalAsync();
  // Without settings it does nothing, and a later call tries again.
  Task<> Init();

 private:
  void SetUerTrackingController(const UserTrackingData& settings);
  void GenerateTracker(const UserTrackingData& settings, bool useGoogleAnalytics);
  void AddAdjust(const AdjustInfoUnitData& settings);

  std::shared_ptr<SdkJournal> libraries_ = std::make_shared<SdkJournal>();
};
