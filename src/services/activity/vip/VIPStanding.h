/*
 * Describes a player's grade, the progress to the next one and the rewards still to be collected.
 * Rewards are grouped by medal, and the chest and gift entries carry the RecordIds that a claim
 * needs. The path is to read the standing, take the ids of the entries to collect, and pass them
 * to the chest call or the gift call. VIPPlayer2Data reads the same keys as MyVIPInfoData and adds
 * the rewards of the grades. VIPPromotionInfoData stands apart: it is asked for with an old and a
 * new level.
 */
#pragma once

// A player's standing in the VIP club, with the chests and gifts that wait there. One endpoint tells it, and
// two families of records read it: MyVIPInfoData and VIPPlayer2Data.

#include "core/api/ApiResult.h"
#include "core/json/OrderedMap.h"
#include "engine/Task.h"
#include "services/activity/vip/VIPRewardType.h"
#include "services/rewards/ActivityBonus.h"

enum class SpecialRewardType { Weekly, Monthly };
template <>
inline constexpr auto EnumTexts<SpecialRewardType> = std::to_array<EnumText<SpecialRewardType>>({
    {SpecialRewardType::Weekly, "weekly"},
    {SpecialRewardType::Monthly, "monthly"},
});
// Weekly is both the fallback and the value a SpecialGiftData starts with, so finding it doesn't
// prove that the server named the type.
template <>
inline constexpr SpecialRewardType EnumFallback<SpecialRewardType> = SpecialRewardType::Weekly;

// Counting entries isn't counting chests: two entries with a Count of 3 and 1 are four chests.
// RecordIds is a list as well, and claiming the entry means sending the whole list.
struct VIPTreasureChestData {
  QStringList RecordIds;  // to send when it is claimed
  QString PlayerId;
  VIPRewardType BonusType{};
  Decimal Amount;
  Decimal Count;  // how many chests this entry stands for
  ::ReceiveStatus ReceiveStatus = ::ReceiveStatus::NoData;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("recordIds", &VIPTreasureChestData::RecordIds),
                           Field("playerId", &VIPTreasureChestData::PlayerId),
                           Field("bonusType", &VIPTreasureChestData::BonusType, NullSkipped),
                           Field("amount", &VIPTreasureChestData::Amount),
                           Field("qty", &VIPTreasureChestData::Count),
                           Field("receiveStatus", &VIPTreasureChestData::ReceiveStatus, NullSkipped));
  }
};

// A gift earned by recharging. Recharged and NeedRecharge are read separately, and nothing here
// compares them. The record serves both families, as VipSpecialGift is an alias for it, so a
// change here reaches both.
struct SpecialGiftData {
  SpecialRewardType Type{};
  Decimal NeedRecharge;  // within its week or month
  Decimal Recharged;
  Decimal Amount;
  QStringList RecordIds;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("type", &SpecialGiftData::Type, NullSkipped),
                           Field("needRecharge", &SpecialGiftData::NeedRecharge),
                           Field("recharged", &SpecialGiftData::Recharged),
                           Field("amount", &SpecialGiftData::Amount),
                           Field("recordIds", &SpecialGiftData::RecordIds));
  }
};

// The chests or the gifts of one medal.
struct VIPBoxData {
  QString MedalId;
  QString VIPRang;
  QString Icon;
  // Chests and gifts have a key each, and a list that isn't filled stays empty, so one type can
  // serve both lists of MyVIPInfoData.
  std::vector<VIPTreasureChestData> TreasureChestDatas;
  std::vector<SpecialGiftData> SpecialGiftDatas;

  static constexpr auto Fields() {
    return std::tuple(Field("medalId", &VIPBoxData::MedalId), Field("vipRang", &VIPBoxData::VIPRang),
                      Field("icon", &VIPBoxData::Icon),
                      Field("combineMyBoxResults", &VIPBoxData::TreasureChestDatas),
                      Field("vipSpecialGifts", &VIPBoxData::SpecialGiftDatas));
  }
};

// The more strictly typed family: its chests carry a VIPRewardType, where those of VIPPlayer2Data
// keep the text. It has no rewards by grade, so those need GetVIPPlayer2.
struct MyVIPInfoData {
  QString Icon;
  QString VIPGrade;
  QString MedalId;
  // NeedRecharge is a total and not a remainder: with 400 here and 1000 there, 600 is still
  // missing.
  Decimal TotalRecharge;
  Decimal NeedRecharge;  // in all, for the next grade
  Decimal TotalEffectiveTradingVolume;
  Decimal NeedEffective;
  QString HighestVipLevel;
  Decimal HighestOfWallet;
  Decimal Rank;  // 0 is not ranked
  Decimal RankChange;
  std::vector<VIPBoxData> VIPBoxDatas;
  std::vector<VIPBoxData> VIPSpecialGiftDatas;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("icon", &MyVIPInfoData::Icon), Field("vipGrade", &MyVIPInfoData::VIPGrade),
        Field("medalId", &MyVIPInfoData::MedalId), Field("totalRecharge", &MyVIPInfoData::TotalRecharge),
        Field("needRecharge", &MyVIPInfoData::NeedRecharge),
        Field("totalEffectiveTradingVolume", &MyVIPInfoData::TotalEffectiveTradingVolume),
        Field("needEffective", &MyVIPInfoData::NeedEffective),
        Field("highestVipLevel", &MyVIPInfoData::HighestVipLevel),
        Field("highestOfWallet", &MyVIPInfoData::HighestOfWallet), Field("rank", &MyVIPInfoData::Rank),
        Field("rankChange", &MyVIPInfoData::RankChange), Field("vipBox", &MyVIPInfoData::VIPBoxDatas),
        Field("vipSpecialGiftVos", &MyVIPInfoData::VIPSpecialGiftDatas));
  }
};

// Reads the same keys as VIPTreasureChestData, but with BonusType as plain text and Qty as a whole
// number. A bonus type that VIPRewardType doesn't list thus stays readable as it was sent.
struct CombineMyBoxResult {
  QStringList RecordIds;
  QString PlayerId;
  QString BonusType;
  Decimal Amount;
  int32_t Qty = 0;
  ::ReceiveStatus ReceiveStatus{};

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("recordIds", &CombineMyBoxResult::RecordIds), Field("playerId", &CombineMyBoxResult::PlayerId),
        Field("bonusType", &CombineMyBoxResult::BonusType), Field("amount", &CombineMyBoxResult::Amount),
        Field("qty", &CombineMyBoxResult::Qty),
        Field("receiveStatus", &CombineMyBoxResult::ReceiveStatus, NullSkipped));
  }
};

// The chests of one medal, like VIPBoxData but without a gift list; the gifts of this family are
// in VipSpecialGiftVos.
struct VipBox {
  QString MedalId;
  QString VipRang;
  QString Icon;
  std::vector<CombineMyBoxResult> CombineMyBoxResults;

  static constexpr auto Fields() {
    return std::tuple(Field("medalId", &VipBox::MedalId), Field("vipRang", &VipBox::VipRang),
                      Field("icon", &VipBox::Icon),
                      Field("combineMyBoxResults", &VipBox::CombineMyBoxResults));
  }
};

using VipSpecialGift = SpecialGiftData;

struct VipSpecialGiftVos {
  QString MedalId;
  QString VipRang;
  QString Icon;
  std::vector<VipSpecialGift> VipSpecialGifts;
  int32_t Rank = 0;
  int32_t RankChange = 0;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("medalId", &VipSpecialGiftVos::MedalId), Field("vipRang", &VipSpecialGiftVos::VipRang),
        Field("icon", &VipSpecialGiftVos::Icon),
        Field("vipSpecialGifts", &VipSpecialGiftVos::VipSpecialGifts),
        Field("rank", &VipSpecialGiftVos::Rank), Field("rankChange", &VipSpecialGiftVos::RankChange));
  }
};

// The rewards of one grade.
struct VipLevelRewardsVo {
  QString Id;
  // Here and in the amounts below, unset differs from 0: no amount was given, as against a bonus
  // of nothing.
  std::optional<Decimal> BonusWallet;
  std::optional<Decimal> BonusJackpot;
  std::optional<Decimal> BonusWithdrawableWallet;
  std::optional<Decimal> WeeklyBonusWallet;
  std::optional<Decimal> MonthlyBonusWallet;
  std::optional<Decimal> BonusLive;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &VipLevelRewardsVo::Id),
                      Field("bonusWallet", &VipLevelRewardsVo::BonusWallet),
                      Field("bonusJackpot", &VipLevelRewardsVo::BonusJackpot),
                      Field("bonusWithdrawableWallet", &VipLevelRewardsVo::BonusWithdrawableWallet),
                      Field("weeklyBonusWallet", &VipLevelRewardsVo::WeeklyBonusWallet),
                      Field("monthlyBonusWallet", &VipLevelRewardsVo::MonthlyBonusWallet),
                      Field("bonusLive", &VipLevelRewardsVo::BonusLive));
  }
};

// One medal's rewards as a list, with an entry for each grade. The map itself is the OrderedMap in
// VIPPlayer2Data, which has these as its values.
struct VipLevelRewardsVoMap {
  QString MedalId;
  std::vector<VipLevelRewardsVo> VipLevelRewardsVos;

  static constexpr auto Fields() {
    return std::tuple(Field("medalId", &VipLevelRewardsVoMap::MedalId),
                      Field("vipLevelRewardsVos", &VipLevelRewardsVoMap::VipLevelRewardsVos));
  }
};

// A new key for the standing has to be added both here and to MyVIPInfoData if both records are to
// have it, since they share no base.
struct VIPPlayer2Data {
  QString Icon;
  QString VipGrade;
  QString MedalId;
  Decimal TotalRecharge;
  Decimal NeedRecharge;
  Decimal TotalEffectiveTradingVolume;
  Decimal NeedEffective;
  QString HighestVipLevel;
  Decimal HighestOfWallet;
  Decimal Rank;
  Decimal RankChange;
  // The leading :: is needed because the member has the same name as its type, and inside this
  // struct the plain name means the member. The same holds for VipLevelRewardsVoMap.
  std::vector<::VipBox> VipBox;
  std::vector<VipSpecialGiftVos> vipSpecialGiftVos;
  OrderedMap<::VipLevelRewardsVoMap> VipLevelRewardsVoMap;  // by medal

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("icon", &VIPPlayer2Data::Icon), Field("vipGrade", &VIPPlayer2Data::VipGrade),
        Field("medalId", &VIPPlayer2Data::MedalId), Field("totalRecharge", &VIPPlayer2Data::TotalRecharge),
        Field("needRecharge", &VIPPlayer2Data::NeedRecharge),
        Field("totalEffectiveTradingVolume", &VIPPlayer2Data::TotalEffectiveTradingVolume),
        Field("needEffective", &VIPPlayer2Data::NeedEffective),
        Field("highestVipLevel", &VIPPlayer2Data::HighestVipLevel),
        Field("highestOfWallet", &VIPPlayer2Data::HighestOfWallet), Field("rank", &VIPPlayer2Data::Rank),
        Field("rankChange", &VIPPlayer2Data::RankChange), Field("vipBox", &VIPPlayer2Data::VipBox),
        Field("vipSpecialGiftVos", &VIPPlayer2Data::vipSpecialGiftVos),
        Field("vipLevelRewardsVoMap", &VIPPlayer2Data::VipLevelRewardsVoMap));
  }
};

// One reward of a level-up. RewardType starts as JACKPOT, the enumerator numbered 0, which is also
// the fallback.
struct VIPPromotionAwardData {
  VIPRewardType RewardType{};
  Decimal Amount;

  static constexpr auto Fields() {
    return AllSkipNull(Field("bonusType", &VIPPromotionAwardData::RewardType),
                       Field("amount", &VIPPromotionAwardData::Amount));
  }
};

// What a level-up has brought.
struct VIPPromotionInfoData {
  QString VIPLevel;
  QString MedalId;
  QString IconUrl;
  // The entries hold a type and an amount but no record ids, so they can't be passed to a claim.
  std::vector<VIPPromotionAwardData> AwardDatas;

  static constexpr auto Fields() {
    return std::tuple(
        Field("vipLevel", &VIPPromotionInfoData::VIPLevel), Field("medalId", &VIPPromotionInfoData::MedalId),
        Field("icon", &VIPPromotionInfoData::IconUrl), Field("myBox", &VIPPromotionInfoData::AwardDatas));
  }
};

// Body of both claims. Nothing in it tells chests from gifts, so the caller has to match the ids
// to the right call.
struct ApplyVIPRewardRequestData {
  QString ActivityMessageId;
  QStringList RecordIds;

  static constexpr auto Fields() {
    return std::tuple(Field("activityMessageId", &ApplyVIPRewardRequestData::ActivityMessageId),
                      Field("recordIds", &ApplyVIPRewardRequestData::RecordIds));
  }
};

namespace ActivityService {

// Asks the same endpoint as GetVIPPlayer2, so a caller that wants both records sends two requests.
Task<ApiReply<MyVIPInfoData>> GetMyVIPInfoDataAsync(const QString& activityId);
// An unreadable body gives none.
Task<ApiReply<VIPPlayer2Data>> GetVIPPlayer2(const QString& id);
// Opens chests.
Task<ApiReply<ActivityReceiveRewardData>> ApplyVIPRewardAsync(const QString& activityMessageId,
                                                              const QStringList& recordIds);
// Claims weekly and monthly gifts.
Task<ApiReply<ActivityReceiveRewardData>> ApplyVIPSpacialRewardAsync(const QString& activityMessageId,
                                                                     const QStringList& recordIds);
// Both levels are plain strings, sent as "old" and "new", so swapping them compiles but asks about
// the reverse change.
Task<ApiReply<VIPPromotionInfoData>> VIPPromotionInfoAsync(const QString& oldLevel, const QString& newLevel);

}  // namespace ActivityService
