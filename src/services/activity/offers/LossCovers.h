/*
 * Describes two covers for losses, one by day and one by week. The daily one combines running
 * figures, yesterday's bonus, a list of tiers and the separate result for deposit and free tiers.
 * The weekly one has its own tier, bonus and provider types, because its dates and fields differ
 * from the daily ones. All of it is plain data that Fields() ties to the JSON keys, and picking
 * the tier that applies is up to the reader.
 */
#pragma once

// What is given back for the losses of a day or a week.

#include "core/common/Ref.h"
#include "services/activity/offers/AwardTerms.h"
#include "services/activity/offers/BetBonusData.h"
#include "services/activity/offers/EffectiveRechargeBonusResult.h"

enum class BonusConfigType { Profit_Loss, Profit_Loss_First_Recharge };
// The texts are the enumerators' names in lower case. BonusConfigType{} in the struct below starts
// as Profit_Loss, the plain kind.
template <>
inline constexpr auto EnumTexts<BonusConfigType> = std::to_array<EnumText<BonusConfigType>>({
    {BonusConfigType::Profit_Loss, "profit_loss"},
    {BonusConfigType::Profit_Loss_First_Recharge, "profit_loss_first_recharge"},
});

struct ProfitLossDetailData {
  Decimal NowDayEffective;
  Decimal NowDayAmount;
  // Its key is preDayBonus. The type needs the leading :: because the member takes over its name;
  // the same holds for the two other members here that are named like their types.
  Ref<::BetBonusData> BetBonusData;  // yesterday's bonus
  // A list of tiers here, whereas the rebate reads a single tier from the same key, bonusConfig.
  std::vector<AwardConfigData> ConfigDatas;
  Ref<::EffectiveRechargeBonusResult> EffectiveRechargeBonusResult;
  // Separate from the result itself, so check both: the flag can be true while there is no result,
  // and a result can be there although it is not to be shown.
  bool IsEffectiveRechargeBonusResultDisplay = false;
  Decimal PreDayEffective;
  Decimal FavorableMax;
  Decimal FavorableMaxTomorrow;
  ::BonusConfigType BonusConfigType{};
  Decimal MaxRatio;

  static constexpr auto Fields() {
    // Of the entries just bonusConfigType is marked NullSkipped; the list and the two references
    // are not.
    return NumbersSkipNull(
        Field("nowDayEffective", &ProfitLossDetailData::NowDayEffective),
        Field("nowDayAmount", &ProfitLossDetailData::NowDayAmount),
        Field("preDayBonus", &ProfitLossDetailData::BetBonusData),
        Field("bonusConfig", &ProfitLossDetailData::ConfigDatas),
        Field("effectiveRechargeBonusResult", &ProfitLossDetailData::EffectiveRechargeBonusResult),
        Field("effectiveRechargeBonusResultDisplay",
              &ProfitLossDetailData::IsEffectiveRechargeBonusResultDisplay),
        Field("preDayEffective", &ProfitLossDetailData::PreDayEffective),
        Field("favorableMax", &ProfitLossDetailData::FavorableMax),
        Field("favorableMaxTomorrow", &ProfitLossDetailData::FavorableMaxTomorrow),
        Field("bonusConfigType", &ProfitLossDetailData::BonusConfigType, NullSkipped),
        Field("maxRatio", &ProfitLossDetailData::MaxRatio));
  }
};

// Resembles BetBonusData, but DayDate is a number here and text there, so one cannot be read in
// place of the other.
struct LastWeekBonusData {
  QString BonusId;
  Decimal Effective;
  Decimal Amount;
  ::ReceiveStatus ReceiveStatus{};
  // Kept as the raw number, with no accessor that turns it into a SiteTime.
  int64_t DayDate = 0;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("bonusId", &LastWeekBonusData::BonusId),
                           Field("effective", &LastWeekBonusData::Effective),
                           Field("amount", &LastWeekBonusData::Amount),
                           Field("receiveStatus", &LastWeekBonusData::ReceiveStatus, NullSkipped),
                           Field("dayDate", &LastWeekBonusData::DayDate));
  }
};

// Amount is a lower bound: with tiers from 100 and 500 a loss of 300 stays in the first. No order
// is promised for the list, so look for the highest Amount that is not above the loss.
struct ProfitLossWeekBonusConfigData {
  Decimal Amount;  // the loss from which the tier holds
  Decimal Bonus;

  static constexpr auto Fields() {
    return AllSkipNull(Field("amount", &ProfitLossWeekBonusConfigData::Amount),
                       Field("bonus", &ProfitLossWeekBonusConfigData::Bonus));
  }
};

// A provider whose games count.
struct ProfitLossWeekBonusApisData {
  QString ApiId;
  QString Name;
  QString Icon;

  static constexpr auto Fields() {
    // The id is read as text like the name and the icon, so compare it as text with other provider
    // ids.
    return std::tuple(Field("apiId", &ProfitLossWeekBonusApisData::ApiId),
                      Field("name", &ProfitLossWeekBonusApisData::Name),
                      Field("icon", &ProfitLossWeekBonusApisData::Icon));
  }
};

// The figures form two pairs in which the money follows the result by a week: ProfitLossLastWeek
// goes with ReceiveMoneyThisWeek, and ProfitLossThisWeek with ReceiveMoneyNextWeek. Take both
// halves from the same pair.
struct ProfitLossWeekData {
  Decimal ReceiveMoneyThisWeek;
  Decimal ProfitLossLastWeek;
  Decimal ReceiveMoneyNextWeek;
  Decimal ProfitLossThisWeek;
  std::vector<ProfitLossWeekBonusConfigData> BonusConfig;
  std::vector<ProfitLossWeekBonusApisData> Apis;
  QString ActivityDescription;
  // Last week's bonus as a record with an id and a status, next to the bare figures above.
  Ref<LastWeekBonusData> LastWeekBonus;

  static constexpr auto Fields() {
    // The two lists and the last bonus are marked NullSkipped here, unlike their counterparts in
    // ProfitLossDetailData.
    return NumbersSkipNull(Field("receiveMoneyThisWeek", &ProfitLossWeekData::ReceiveMoneyThisWeek),
                           Field("profitLossLastWeek", &ProfitLossWeekData::ProfitLossLastWeek),
                           Field("receiveMoneyNextWeek", &ProfitLossWeekData::ReceiveMoneyNextWeek),
                           Field("profitLossThisWeek", &ProfitLossWeekData::ProfitLossThisWeek),
                           Field("bonusConfig", &ProfitLossWeekData::BonusConfig, NullSkipped),
                           Field("apis", &ProfitLossWeekData::Apis, NullSkipped),
                           Field("activityDescription", &ProfitLossWeekData::ActivityDescription),
                           Field("lastWeekBonus", &ProfitLossWeekData::LastWeekBonus, NullSkipped));
  }
};
