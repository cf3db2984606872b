/*
 * Models for two rankings, and the calls that fetch them. The text of a RankType goes into both
 * the query and the cache key of GetRank. Each model pairs its JSON keys with members in Fields(),
 * so a member that is missing there is not filled from a reply. GetVIPRank brings one object, in
 * which selfRankingVo stands apart from the list.
 */
#pragma once

// The winners of the day and of the week, and the ranking of VIP players.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/Paging.h"
#include "services/activity/vip/VIPLevels.h"

enum class RankType { Day, Week };
// A new RankType needs its text here, since GetRank builds its query from it.
template <>
inline constexpr auto EnumTexts<RankType> = std::to_array<EnumText<RankType>>({
    {RankType::Day, "day"},
    {RankType::Week, "week"},
});

// One win.
struct RankUnitData {
  QString GameCover;
  QString GameName;
  QString Nickname;
  Decimal Payout;
  float PayoutMultiplier = 0;
  QString UserId;
  QString ProfileIcon;
  QString ApiId;
  QString GameId;
  QString Status;  // "MAINTAIN" while the game is closed
  QString ApiName;
  QString ApiTypeId;
  Decimal Bet;
  int64_t BetTime = 0;
  QString ApiTypeCode;
  bool Child = false;
  QString GameInfoType;  // the name of a RecommendType
  bool SupportTrial = false;

  static constexpr auto Fields() {
    // ApiTypeId is text, yet it names NullSkipped itself, unlike the other text fields.
    return NumbersSkipNull(
        Field("gameCover", &RankUnitData::GameCover), Field("gameName", &RankUnitData::GameName),
        Field("nickname", &RankUnitData::Nickname), Field("payout", &RankUnitData::Payout),
        Field("payoutMultiplier", &RankUnitData::PayoutMultiplier), Field("userId", &RankUnitData::UserId),
        Field("profileIcon", &RankUnitData::ProfileIcon), Field("apiId", &RankUnitData::ApiId),
        Field("gameId", &RankUnitData::GameId), Field("status", &RankUnitData::Status),
        Field("apiName", &RankUnitData::ApiName), Field("apiTypeId", &RankUnitData::ApiTypeId, NullSkipped),
        Field("bet", &RankUnitData::Bet), Field("betTime", &RankUnitData::BetTime),
        Field("apiTypeCode", &RankUnitData::ApiTypeCode), Field("child", &RankUnitData::Child),
        Field("gameInfoType", &RankUnitData::GameInfoType),
        Field("supportTrial", &RankUnitData::SupportTrial));
  }
};

struct VIPRankData {
  std::vector<VIPRankUnitData> VipRankingVoList;
  Ref<VIPRankUnitData> selfRankingVo;

  static constexpr auto Fields() {
    return std::tuple(Field("vipRankingVoList", &VIPRankData::VipRankingVoList),
                      Field("selfRankingVo", &VIPRankData::selfRankingVo));
  }
};

// VIPRankData is a struct that holds its list in a member, so it has to be marked as a list by
// hand. C++ wants this specialization declared before the first use of IsList<VIPRankData>.
template <>
inline constexpr bool IsList<VIPRankData> = true;

namespace RankService {

inline constexpr QLatin1String RankCacheKey{"cache:Rank"};
inline constexpr QLatin1String VIPRankCacheKey{"cache:VIPRank"};

Task<ApiReply<std::vector<RankUnitData>>> GetRank(RankType type);
Task<ApiReply<VIPRankData>> GetVIPRank();

}  // namespace RankService
