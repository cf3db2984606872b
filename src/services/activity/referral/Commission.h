/*
 * Describes the replies and requests for the commission a player earns from a team. The team reply
 * joins a head count by level with one page of members, and the bonus reply joins the claimable
 * amount with one page of settlements. A claim follows the bonus list, since
 * CommissionReceiveRewardAsync takes the amount that this list delivered. The keys in Fields()
 * belong to the server, whatever the members are called.
 */
#pragma once

// A player's team (friends and their friends, by level) and the share of its play that the player earns.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"
#include "services/rewards/ActivityBonus.h"

enum class CommissionDateType { ALL, WEEK, CURRENT_MONTH, LAST_MONTH };
// No row has a text of its own. CommissionBonusListAsync sends the enumerator's name, so renaming
// an enumerator here can change the request.
template <>
inline constexpr auto EnumTexts<CommissionDateType> = std::to_array<EnumText<CommissionDateType>>({
    {CommissionDateType::ALL},
    {CommissionDateType::WEEK},
    {CommissionDateType::CURRENT_MONTH},
    {CommissionDateType::LAST_MONTH},
});
// The fallback is also the enumerator with the value 0, so an unread period and a default one both
// mean ALL.
template <>
inline constexpr CommissionDateType EnumFallback<CommissionDateType> = CommissionDateType::ALL;

struct CommissionTeamNumData {
  // Text here and in the team request, but a number in CommissionPlayerData. To match a member of
  // level 2 with its count, convert one side first.
  QString LevelId;
  int32_t LevelNum = 0;  // how many members

  static constexpr auto Fields() {
    return std::tuple(Field("levelId", &CommissionTeamNumData::LevelId),
                      Field("levelNum", &CommissionTeamNumData::LevelNum, NullSkipped));
  }
};

struct CommissionPlayerData {
  QString Id;
  QString UId;
  QString UserName;
  // The raw stamp under the key "createTime". It stays 0 if the reply has none, and CreateTime()
  // then has to cope with that 0.
  int64_t CreateTimeTicks = 0;
  int32_t LevelId = 0;
  Decimal Bonus;  // the commission that this member has brought

  SiteTime CreateTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("id", &CommissionPlayerData::Id), Field("uid", &CommissionPlayerData::UId),
                           Field("userName", &CommissionPlayerData::UserName),
                           Field("createTime", &CommissionPlayerData::CreateTimeTicks),
                           Field("levelId", &CommissionPlayerData::LevelId),
                           Field("bonus", &CommissionPlayerData::Bonus));
  }
};

// One page of members. The rows come under the key "model", as in the other paged replies of the
// referral headers.
struct CommissionTeamDetailData {
  std::vector<CommissionPlayerData> PlayerDatas;
  // The :: picks the type, because the member has the same name.
  Ref<::Paging> Paging;

  static constexpr auto Fields() {
    return std::tuple(Field("model", &CommissionTeamDetailData::PlayerDatas),
                      Field("paging", &CommissionTeamDetailData::Paging));
  }
};

struct CommissionTeamListData {
  // The size of the team as the server reports it. Don't derive it from PlayerDatas, which holds
  // just the page that was asked for.
  int32_t TeamTotal = 0;
  std::vector<CommissionTeamNumData> TeamNumMap;
  // The page sits one level deeper than the counts, under "teamDetailResultPage", so the rows are
  // reached through TeamDetailData and then PlayerDatas.
  Ref<CommissionTeamDetailData> TeamDetailData;

  static constexpr auto Fields() {
    return std::tuple(Field("teamTotal", &CommissionTeamListData::TeamTotal, NullSkipped),
                      Field("teamNumMap", &CommissionTeamListData::TeamNumMap),
                      Field("teamDetailResultPage", &CommissionTeamListData::TeamDetailData));
  }
};

// One settlement of the commission.
struct CommissionBonusDetailData {
  // Kept as text, unlike the settlement time in PoxyCommissionBonusDetailData, which is a number
  // under the same key. The two can't share a conversion.
  QString SettlementTime;  // as the server writes it
  ::ReceiveStatus ReceiveStatus{};
  Decimal Bonus;

  static constexpr auto Fields() {
    return std::tuple(Field("settlementTime", &CommissionBonusDetailData::SettlementTime),
                      Field("receiveStatus", &CommissionBonusDetailData::ReceiveStatus),
                      Field("bonus", &CommissionBonusDetailData::Bonus, NullSkipped));
  }
};

struct CommissionBonusPageData {
  std::vector<CommissionBonusDetailData> BonusDetailData;
  Ref<::Paging> Paging;

  static constexpr auto Fields() {
    return std::tuple(Field("model", &CommissionBonusPageData::BonusDetailData),
                      Field("paging", &CommissionBonusPageData::Paging));
  }
};

struct CommissionBonusListData {
  // Pass this on to CommissionReceiveRewardAsync unchanged. Adding up the Bonus values of the
  // loaded page could give another sum, since further pages may hold more.
  Decimal AvailableTotalBonus;  // the amount that a claim names
  Ref<CommissionBonusPageData> BonusPageData;

  static constexpr auto Fields() {
    return std::tuple(
        Field("availableTotalBonus", &CommissionBonusListData::AvailableTotalBonus, NullSkipped),
        Field("resultPage", &CommissionBonusListData::BonusPageData));
  }
};

// Marks the whole reply as a list, not its rows or its inner page. The specialization stands
// beside the type because C++ wants it declared before the first use that would instantiate the
// general template.
template <>
inline constexpr bool IsList<CommissionTeamListData> = true;
template <>
inline constexpr bool IsList<CommissionBonusListData> = true;

namespace ActivityService {

// Filled by position in CommissionTeamListAsync, so a new member in the middle would shift the
// values after it. The members are values, so the request keeps copies and doesn't refer to the
// caller's strings.
struct CommissionRecordTeamRequest {
  JsonValue order;
  int32_t pageNumber = 0;
  int32_t pageSize = 0;
  QString userName;
  QString levelId;

  static constexpr auto Fields() {
    return std::tuple(Field("order", &CommissionRecordTeamRequest::order),
                      Field("pageNumber", &CommissionRecordTeamRequest::pageNumber),
                      Field("pageSize", &CommissionRecordTeamRequest::pageSize),
                      Field("userName", &CommissionRecordTeamRequest::userName),
                      Field("levelId", &CommissionRecordTeamRequest::levelId));
  }
};

struct CommissionRecordBonusRequest {
  JsonValue order;
  int32_t pageNumber = 0;
  int32_t pageSize = 0;
  // A string, not the enum: CommissionBonusListAsync converts the period before it fills this.
  QString commissionDateType;

  static constexpr auto Fields() {
    return std::tuple(Field("order", &CommissionRecordBonusRequest::order),
                      Field("pageNumber", &CommissionRecordBonusRequest::pageNumber),
                      Field("pageSize", &CommissionRecordBonusRequest::pageSize),
                      Field("commissionDateType", &CommissionRecordBonusRequest::commissionDateType));
  }
};

// An empty name or level stands for all.
Task<ApiReply<CommissionTeamListData>> CommissionTeamListAsync(int32_t pageNumber, int32_t pageSize,
                                                               const QString& userName,
                                                               const QString& levelId,
                                                               const JsonValue& order = {});
// Unlike the team list, this one filters by period instead of by name and level. Load it again
// after a claim, because the amount and the receive states in an earlier reply are from before it.
Task<ApiReply<CommissionBonusListData>> CommissionBonusListAsync(int32_t pageNumber, int32_t pageSize,
                                                                 CommissionDateType commissionDateType,
                                                                 const JsonValue& order = {});
// The amount travels as the Decimal's own text, without a detour through floating point.
Task<ApiReply<ActivityReceiveRewardData>> CommissionReceiveRewardAsync(const Decimal& totalBonus);

}  // namespace ActivityService
