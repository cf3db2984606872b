/*
 * Covers the ranking by turnover from its display to the payment of a prize. JackpotRankData holds
 * the rows and the player's own row. The InfoDetailId of a row goes to ReceiveJackpotReward, whose
 * reply is JackpotReceiveData, and IsPaid boils that reply down to a yes or no. JackpotRankHelp
 * explains the prizes rank by rank.
 */
#pragma once

// The day's ranking by turnover, and its prizes.

#include "core/common/Ref.h"
#include "services/Timestamps.h"
#include "services/rewards/ActivityBonus.h"
#include "services/rewards/ExtJsonDetailData.h"

struct PlayerRank {
  // Text here but a double in PrizeRanking, so matching a row to its prize takes a conversion.
  QString Rank;
  QString PlayerId;
  QString PlayerName;
  QString Nickname;
  QString ProfileIcon;
  Decimal BetAmount;
  Decimal PrizeRankAmount;
  QString InfoDetailId;  // claims the prize
  QString Status;
  bool IsRobot = false;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("rank", &PlayerRank::Rank), Field("playerId", &PlayerRank::PlayerId),
        Field("playerName", &PlayerRank::PlayerName), Field("nickname", &PlayerRank::Nickname),
        Field("profileIcon", &PlayerRank::ProfileIcon), Field("betAmount", &PlayerRank::BetAmount),
        Field("prizeRankAmount", &PlayerRank::PrizeRankAmount),
        Field("infoDetailId", &PlayerRank::InfoDetailId, NullSkipped),
        Field("status", &PlayerRank::Status, NullSkipped), Field("robot", &PlayerRank::IsRobot));
  }
};

struct JackpotRankData {
  QString Period;  // "yyyy-MM-dd"
  Decimal PrizeAmount;
  // The leading :: is needed because this struct also has a member called PlayerRank. Without it
  // the name would change its meaning within the struct, which C++ does not allow.
  Ref<::PlayerRank> SelfRank;
  std::vector<::PlayerRank> PlayerRank;
  bool RankingConfigSwitch = false;  // prizes are shown

  static constexpr auto Fields() {
    return std::tuple(Field("period", &JackpotRankData::Period),
                      Field("prizeAmount", &JackpotRankData::PrizeAmount, NullSkipped),
                      Field("selfRank", &JackpotRankData::SelfRank),
                      Field("playerRank", &JackpotRankData::PlayerRank),
                      Field("rankingConfigSwitch", &JackpotRankData::RankingConfigSwitch));
  }
};

struct PrizeRanking {
  double Rank = 0;
  Decimal ReceiveBonus;

  static constexpr auto Fields() {
    return AllSkipNull(Field("rank", &PrizeRanking::Rank),
                       Field("receiveBonus", &PrizeRanking::ReceiveBonus));
  }
};

struct JackpotRankHelp {
  int64_t PublishDateTimestamp = 0;
  // Qualified for the same reason as PlayerRank in JackpotRankData.
  std::vector<::PrizeRanking> PrizeRanking;
  QString RuleDesc;
  JsonValue _ExtJson;

  SiteTime PublistDate() const { return SiteTimeOf(PublishDateTimestamp); }
  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }

  static constexpr auto Fields() {
    return std::tuple(Field("publishDate", &JackpotRankHelp::PublishDateTimestamp, NullSkipped),
                      Field("prizeRanking", &JackpotRankHelp::PrizeRanking),
                      Field("ruleDesc", &JackpotRankHelp::RuleDesc),
                      Field("extJson", &JackpotRankHelp::_ExtJson, NullSkipped));
  }
};

struct JackpotReceiveData {
  bool IsReceiveStatus = true;  // false denies the payment where IsSuccess is missing
  PopupType Type = PopupType::UNAUDITED;
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  // Optional, so that a reply which says nothing differs from one that says false; IsPaid depends
  // on this.
  std::optional<bool> IsSuccess;  // whether the prize was paid; not every server says it
  std::optional<bool> HasAudit;
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::Freeze;

  // The server's own word wins: an IsSuccess of false gives false whatever the rest says. Without
  // it, ifUnsaid decides, but only while IsReceiveStatus is true: true and true give true, while a
  // false in either gives false.
  bool IsPaid(bool ifUnsaid) const { return IsSuccess.value_or(ifUnsaid && IsReceiveStatus); }

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("receiveStatus", &JackpotReceiveData::IsReceiveStatus),
        Field("popupType", &JackpotReceiveData::Type),
        Field("recommendCoinRedeem", &JackpotReceiveData::IsUseRecommendCoinRedeem),
        Field("betPointRedeem", &JackpotReceiveData::IsUseBetPointRedeem),
        Field("success", &JackpotReceiveData::IsSuccess), Field("hasAudit", &JackpotReceiveData::HasAudit),
        Field("bonusSendWay", &JackpotReceiveData::BonusSendWay, Fallback(ActivityBonusSendWayEnum::None)));
  }
};
