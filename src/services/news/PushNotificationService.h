/*
 * Declares the announcement record and the call that fetches a list of them. The reply is mapped
 * by Fields(), which stores the display times as raw ticks; DisplayStartTime() and
 * DisplayEndTime() convert them on request. The call doesn't filter, so whoever shows the
 * announcements has to check Status and the two times.
 */
#pragma once

// The site's short announcements, for the lobby's banner and popups.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/rewards/ActivityType.h"

// None is listed below without a text, while the other values have the lowercase word used in the
// JSON.
enum class PushNotificationLinkType { None, Deposit, Jackpot, Activity };
template <>
inline constexpr auto EnumTexts<PushNotificationLinkType> =
    std::to_array<EnumText<PushNotificationLinkType>>({
        {PushNotificationLinkType::None},
        {PushNotificationLinkType::Deposit, "deposit"},
        {PushNotificationLinkType::Jackpot, "jackpot"},
        {PushNotificationLinkType::Activity, "activity"},
    });

struct PushNotificationData {
  QString Id;
  QString Content;  // may hold markup and emoji escapes
  // Starts as None, so an announcement without a link type leads nowhere in particular.
  PushNotificationLinkType LinkType = PushNotificationLinkType::None;
  ::ActivityType ActivityType = ::ActivityType::None;
  QString ActivityId;
  // Compare with -1 to find out whether a time was given; after conversion a missing one is just
  // LocalTime::kFirst.
  int64_t DisplayStartTimeTicks = -1;  // -1 is none, 0 is 1970
  int64_t DisplayEndTimeTicks = -1;
  bool Status = false;  // switched on

  SiteTime DisplayStartTime() const;
  SiteTime DisplayEndTime() const;

  // The display time keys fill the tick members, not the converted times.
  static constexpr auto Fields() {
    return NumbersSkipNull(Field("id", &PushNotificationData::Id),
                           Field("content", &PushNotificationData::Content),
                           Field("linkType", &PushNotificationData::LinkType, NullSkipped),
                           Field("activityType", &PushNotificationData::ActivityType, NullSkipped),
                           Field("activityId", &PushNotificationData::ActivityId),
                           Field("displayStartTime", &PushNotificationData::DisplayStartTimeTicks),
                           Field("displayEndTime", &PushNotificationData::DisplayEndTimeTicks),
                           Field("status", &PushNotificationData::Status));
  }
};

namespace PushNotificationService {

// All announcements, also those that are switched off, over or still to come.
Task<ApiReply<std::vector<PushNotificationData>>> GetPushNotificationAsync();

}  // namespace PushNotificationService
