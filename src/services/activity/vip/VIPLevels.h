/*
 * Holds the VIP medals with their bonuses, and the record of one ranking row. VIPDetailData takes
 * the medal list, and its AfterRead puts that in ascending order of the first grade, found by
 * expanding StrVIPRang through VIPRangs. Code that walks VIPInfoDatas after that can count on the
 * lowest medal coming first.
 */
#pragma once

// The VIP club as it is for everybody: its medals, each of which covers some grades, and its ranking.

#include "core/json/Json.h"
#include "services/activity/vip/VIPRange.h"

struct VIPInfoData {
  QString Id;  // the medal's id
  QString Name;
  QString Icon;
  // An unset amount and an amount of 0 stay distinct in the optional members; the two capped
  // rewards have no unset state.
  std::optional<Decimal> BonusWallet;
  std::optional<Decimal> BonusJackpot;
  std::optional<Decimal> BonusLive;
  std::optional<Decimal> MaximumAmount;
  std::optional<Decimal> RouletteDrawCount;
  QString CustomService;
  QString JackpotLotteryExt;
  QString JackpotLotteryDisplay;
  QString VIPExtraAward;
  QString StrVIPRang;  // "VIP1~VIP5"
  QString CashVoucherType;
  std::optional<Decimal> AashVoucherAmount;
  std::optional<Decimal> CashVoucherRate;
  std::optional<Decimal> BonusWithdrawableWallet;
  Decimal CappedRewardOfAmount;
  Decimal CappedRewardOfPoint;

  // Expands the range anew on each call, so keep the result when it is needed repeatedly.
  QStringList VIPRangs() const { return GradesOfVIPRange(StrVIPRang); }

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("id", &VIPInfoData::Id), Field("name", &VIPInfoData::Name), Field("icon", &VIPInfoData::Icon),
        Field("bonusWallet", &VIPInfoData::BonusWallet), Field("bonusJackpot", &VIPInfoData::BonusJackpot),
        Field("bonusLive", &VIPInfoData::BonusLive), Field("maximumAmount", &VIPInfoData::MaximumAmount),
        Field("wheelNum", &VIPInfoData::RouletteDrawCount),
        Field("customService", &VIPInfoData::CustomService),
        Field("jackpotLotteryExt", &VIPInfoData::JackpotLotteryExt),
        Field("jackpotLotteryDisplay", &VIPInfoData::JackpotLotteryDisplay),
        Field("vipExtraAward", &VIPInfoData::VIPExtraAward), Field("vipRang", &VIPInfoData::StrVIPRang),
        Field("cashVoucherType", &VIPInfoData::CashVoucherType),
        Field("cashVoucherAmount", &VIPInfoData::AashVoucherAmount),
        Field("cashVoucherRate", &VIPInfoData::CashVoucherRate),
        Field("bonusWithdrawableWallet", &VIPInfoData::BonusWithdrawableWallet),
        Field("cappedRewardOfAmount", &VIPInfoData::CappedRewardOfAmount),
        Field("cappedRewardOfPoint", &VIPInfoData::CappedRewardOfPoint));
  }
};

struct VIPDetailData {
  std::vector<VIPInfoData> VIPInfoDatas;

  // Sorts the medals from the lowest, however the server lists them.
  void AfterRead() {
    // The key is a number, so VIP10 sorts after VIP2, as it wouldn't as text. "VIP6~VIP10" expands
    // to a list that starts with VIP6, which gives 6. An unusable range gives an empty list, then
    // an empty string and 0, so that medal comes before those that start at VIP1 or higher. Medals
    // with equal keys keep the server's order.
    std::ranges::stable_sort(VIPInfoDatas, {}, [](const VIPInfoData& level) {
      return level.VIPRangs().value(0).remove("VIP").toInt();
    });
  }

  static constexpr auto Fields() { return std::tuple(Field("vipResultList", &VIPDetailData::VIPInfoDatas)); }
};

struct VIPRankUnitData {
  int32_t Rank = 0;
  QString NickName;
  QString ProfileIcon;
  QString VipId;
  int32_t RankChange = 0;
  bool IsRanked = false;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("rank", &VIPRankUnitData::Rank), Field("nickName", &VIPRankUnitData::NickName),
        Field("profileIcon", &VIPRankUnitData::ProfileIcon), Field("vipId", &VIPRankUnitData::VipId),
        Field("rankChange", &VIPRankUnitData::RankChange), Field("isRanked", &VIPRankUnitData::IsRanked));
  }
};
