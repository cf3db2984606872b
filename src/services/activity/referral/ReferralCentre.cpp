/*
 * Fetches the referral figures in two ways. The three summaries are GET calls without arguments;
 * the six record calls post the same ProxyModelReuest, in pairs of a page of rows and a total for
 * one kind of bonus. The commission and invitation pairs add MayGiveNone, the wheel pair doesn't.
 */
#include "services/activity/referral/ReferralCentre.h"

#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

// Uses SiteTimeOf, as do the other two conversions here, while the older-style records in
// Commission.cpp and Referrals.cpp go through SiteTimeOrMinimum. Keep the difference in mind
// before sharing code between them.
SiteTime PoxyWheelBonusDetailData::ReceiveTime() const {
  return SiteTimeOf(ReceiveTimestamp);
}

SiteTime PoxyCommissionBonusDetailData::SettlementTime() const {
  return SiteTimeOf(SettlementTimestamp);
}

SiteTime PoxyRecommendBonusDetailData::ReceiveTime() const {
  return SiteTimeOf(ReceiveTimestamp);
}

namespace ActivityService {

// Takes no player and no period: the reply itself carries separate fields for today, yesterday and
// all time.
Task<ApiReply<PoxyOverviewDetailData>> PoxyOverviewAsync() {
  return Call(ApiPaths::PoxyOverview).AsForm().Get<PoxyOverviewDetailData>();
}

Task<ApiReply<std::vector<PoxyBonusRankDetailData>>> PoxyBonusRankAsync() {
  return Call(ApiPaths::PoxyBonusRank).AsForm().Get<std::vector<PoxyBonusRankDetailData>>();
}

// One call brings the periods together as a vector, so switching between them needs no new
// request.
Task<ApiReply<std::vector<PoxyIncomeOverviewDetailData>>> PoxyIncomeOverviewAsync() {
  return Call(ApiPaths::IncomeOverview).AsForm().Get<std::vector<PoxyIncomeOverviewDetailData>>();
}

Task<ApiReply<PoxyWheelBonusData>> ProxyWheelBonusListAsync(int32_t pageNumber, int32_t pageSize,
                                                            const QString& /*playerId*/, int64_t startTime,
                                                            int64_t endTime) {
  // The empty braces fill PlayerId and must stay, because the struct is filled by position. With
  // page 1 and size 20 the result is PlayerId empty, PageNumber 1, PageSize 20, then the two
  // times.
  return Call(ApiPaths::RecommendWheelBonusList)
      .Post<PoxyWheelBonusData>(ProxyModelReuest{{}, pageNumber, pageSize, startTime, endTime});
}

Task<ApiReply<Decimal>> ProxyRecommendWheelBonusTotalAsync(int32_t pageNumber, int32_t pageSize,
                                                           const QString& /*playerId*/, int64_t startTime,
                                                           int64_t endTime) {
  // The same body as for the list, page included, but the reply is a bare Decimal rather than a
  // struct.
  return Call(ApiPaths::RecommendWheelBonusTotal)
      .Post<Decimal>(ProxyModelReuest{{}, pageNumber, pageSize, startTime, endTime});
}

Task<ApiReply<PoxyCommissionBonusListData>> ProxyCommissionBonusListAsync(
    int32_t pageNumber, int32_t pageSize, const QString& /*playerId*/, int64_t startTime, int64_t endTime) {
  // MayGiveNone has to come before Post, which ends the chain and makes the task. The caller must
  // then expect a reply without data.
  return Call(ApiPaths::CommissionBonusList)
      .MayGiveNone()
      .Post<PoxyCommissionBonusListData>(ProxyModelReuest{{}, pageNumber, pageSize, startTime, endTime});
}

Task<ApiReply<Decimal>> ProxyCommissionBonusTotalAsync(int32_t pageNumber, int32_t pageSize,
                                                       const QString& /*playerId*/, int64_t startTime,
                                                       int64_t endTime) {
  return Call(ApiPaths::CommissionBonusTotal)
      .MayGiveNone()
      .Post<Decimal>(ProxyModelReuest{{}, pageNumber, pageSize, startTime, endTime});
}

Task<ApiReply<PoxyRecommendBonusListData>> ProxyRecommendBonusListAsync(int32_t pageNumber, int32_t pageSize,
                                                                        const QString& /*playerId*/,
                                                                        int64_t startTime, int64_t endTime) {
  // These rows and those of ProxyCommissionBonusListAsync have different types, so the template
  // argument has to change together with the path.
  return Call(ApiPaths::recommendBonusList)
      .MayGiveNone()
      .Post<PoxyRecommendBonusListData>(ProxyModelReuest{{}, pageNumber, pageSize, startTime, endTime});
}

Task<ApiReply<Decimal>> ProxyRecommendBonusTotalAsync(int32_t pageNumber, int32_t pageSize,
                                                      const QString& /*playerId*/, int64_t startTime,
                                                      int64_t endTime) {
  // The start comes before the end here as well. Both are int64_t, so the compiler wouldn't notice
  // if they were swapped.
  return Call(ApiPaths::recommendBonusTotal)
      .MayGiveNone()
      .Post<Decimal>(ProxyModelReuest{{}, pageNumber, pageSize, startTime, endTime});
}

}  // namespace ActivityService
