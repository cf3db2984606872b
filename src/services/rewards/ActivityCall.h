#pragma once

// What all operations of the activity service share. Each family of them has a header beside its records.
//
//   return Call(ApiPaths::GetReddotInfoUrl).AsForm().Kept(ReddotInfoCacheKey).Get<ReddotInfoData>();

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace ActivityService {

inline constexpr QLatin1String ActivityListCacheKey{"cache:ActivityList"};
inline constexpr QLatin1String ActivityInfoCacheKey{"cache:ActivityInfo"};
inline constexpr QLatin1String ReddotInfoCacheKey{"cache:ReddotInfo"};
inline constexpr QLatin1String ActivityUnReceiveTipCacheKey{"cache:ActivityUnReceiveTip"};
inline constexpr QLatin1String ActivityAndUnReceiveBonusCacheKey{"cache:ActivityAndUnReceiveBonus"};
inline constexpr QLatin1String FreezeBonusBonusCardsKey{"cache:FreezeBonusBonusCards"};
inline constexpr QLatin1String ProfitLossDisplayInfoKey{"cache:ProfitLossDisplayInfo"};

inline ServiceCall Call(const QString& path) {
  return ServiceCall(path).FailsWith("apiOperation error ");
}

// The body of every call that names one thing by its "id".
struct IdRequestData {
  QString Id;

  static constexpr auto Fields() { return std::tuple(Field("id", &IdRequestData::Id)); }
};

}  // namespace ActivityService
