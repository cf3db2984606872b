/*
 * Sends the three commission requests: two posts that read a page of the team or of the
 * settlements, and one claim. The lists pack their arguments into the request structs of the
 * header, while the claim puts its amount into the query.
 */
#include "services/activity/referral/Commission.h"

#include "core/common/EnumExtensions.h"
#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

// Converted anew on each call; the struct keeps only the raw number of the reply.
SiteTime CommissionPlayerData::CreateTime() const {
  return SiteTimeOrMinimum(CreateTimeTicks);
}

namespace ActivityService {

Task<ApiReply<CommissionTeamListData>> CommissionTeamListAsync(int32_t pageNumber, int32_t pageSize,
                                                               const QString& userName,
                                                               const QString& levelId,
                                                               const JsonValue& order) {
  // The struct is filled by position, with the order first although it is the last parameter. Page
  // 2 with size 20 must stay in that sequence, since swapped integers or swapped strings would
  // still compile.
  return Call(ApiPaths::CommissionTeamListUrl)
      .Post<CommissionTeamListData>(
          CommissionRecordTeamRequest{order, pageNumber, pageSize, userName, levelId});
}

Task<ApiReply<CommissionBonusListData>> CommissionBonusListAsync(int32_t pageNumber, int32_t pageSize,
                                                                 CommissionDateType commissionDateType,
                                                                 const JsonValue& order) {
  // The request holds the period as a string, so the enumerator is turned into its name first.
  return Call(ApiPaths::CommissionBonusListUrl)
      .Post<CommissionBonusListData>(CommissionRecordBonusRequest{
          order, pageNumber, pageSize, EnumExtensions::GetEnumName(commissionDateType)});
}

Task<ApiReply<ActivityReceiveRewardData>> CommissionReceiveRewardAsync(const Decimal& totalBonus) {
  // A claim changes the player's rewards although it is a GET, so it is marked Once, unlike the
  // lists.
  return Call(ApiPaths::CommissionReceiveRewardUrl)
      .Query("totalBonus", totalBonus.ToString())
      .Once()
      .Get<ActivityReceiveRewardData>();
}

}  // namespace ActivityService
