#pragma once

// Makes the trackers that the site's settings choose: one set in a process, whatever reloads.

#include "app/tracking/ConversionsApi.h"
#include "app/tracking/SdkJournal.h"
#include "core/common/Singleton.h"
#include "services/site/UserTrackingData.h"

class UserTrackingController : public Singleton<UserTrackingController> {
 public:
  static constexpr auto CONFIG_FILENAME = "userTrackingConfig.json";

  bool IsInit = false;
  // From the shipped file alone: no server says where events go.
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
