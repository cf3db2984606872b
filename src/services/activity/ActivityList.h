#pragma once

// Which activities the site has, and the player's flags among them.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/rewards/ActivityType.h"

struct ActivityListData {
  QString ActivityId;
  QString ActivityImage;
  QString ActivityName;
  int32_t OrderNum = 0;  // lists show the lowest first
  ActivityType Type{};
  QString ApiTypeId;

  static constexpr auto Fields() {
    using R = ActivityListData;
    return std::tuple(Field("activityId", &R::ActivityId), Field("activityImage", &R::ActivityImage),
                      Field("activityName", &R::ActivityName), Field("orderNum", &R::OrderNum, NullSkipped),
                      Field("activityType", &R::Type, NullSkipped), Field("apiTypeId", &R::ApiTypeId));
  }
};

struct UserActivityStatusData {
  bool IsFromRegisterWheel = false;
  bool HasRecharge = false;
  bool HasReceiveVipBonus = false;
  bool HasReceiveCashBackReceive = false;

  static constexpr auto Fields() {
    using R = UserActivityStatusData;
    return AllSkipNull(Field("fromRegisterWheel", &R::IsFromRegisterWheel),
                       Field("hasRecharge", &R::HasRecharge),
                       Field("hasReceiveVipBonus", &R::HasReceiveVipBonus),
                       Field("hasReceiveCashBackReceive", &R::HasReceiveCashBackReceive));
  }
};

struct ActivityMapLimitTime {
  int64_t EarliestTimestamp = 0;

  // Nothing in the client calls it.
  SiteTime EarliestTime() const;

  static constexpr auto Fields() {
    using R = ActivityMapLimitTime;
    return std::tuple(Field("earliestTime", &R::EarliestTimestamp, NullSkipped));
  }
};

namespace ActivityService {

// The reply is cached for a short time, whatever its code is. An empty or unreadable body gives a result
// without a code.
Task<ApiReply<std::vector<ActivityListData>>> GetActivityListAsync();
Task<ApiReply<UserActivityStatusData>> UserActivityStatusAsync();
// Nothing in the client calls it.
Task<ApiReply<ActivityMapLimitTime>> GetActivityMapLimitTimeAsync();

}  // namespace ActivityService
