/*
 * Describes what the server reports about earnings from bets: a rebate for a category of games,
 * and the figures behind a commission on invited players. The structs are plain data, and Fields()
 * ties the JSON keys to the members. The rebate borrows its tier from AwardConfigData and its
 * finished day from BetBonusData, so the id that a claim sends sits in the nested bonus and not in
 * the rebate itself.
 */
#pragma once

// What bets earn: the rebate on one's own, and the commission on those of invited players.

#include "core/common/Ref.h"
#include "services/activity/offers/AwardTerms.h"
#include "services/activity/offers/BetBonusData.h"

enum class RebackWaterFillType { Manufacturer, Game };
// The server's codes are digits in text and start at 1, while the enumerators count from 0, so "1"
// is Manufacturer with the value 0. Go through this table and do not cast.
template <>
inline constexpr auto EnumTexts<RebackWaterFillType> = std::to_array<EnumText<RebackWaterFillType>>({
    {RebackWaterFillType::Manufacturer, "1"},
    {RebackWaterFillType::Game, "2"},
});
// The fallback is not the first enumerator. FillType{} below starts as Manufacturer, whereas the
// fallback names Game.
template <>
inline constexpr RebackWaterFillType EnumFallback<RebackWaterFillType> = RebackWaterFillType::Game;

struct RebackWaterDetailData {
  Decimal NowDayEffective;
  Decimal NowDayAmount;
  QString APITypeId;  // the category of games
  RebackWaterFillType FillType{};
  QStringList APIIds;  // the providers
  QStringList ExcludeGameIds;
  bool IsAllGame = false;
  // The member has the same name as its type and hides it inside the struct, hence the leading ::
  // in the declaration.
  Ref<::BetBonusData> BetBonusData;  // yesterday's bonus
  Ref<AwardConfigData> ConfigData;

  // Three keys differ from their members: allGame fills IsAllGame, preDayBonus fills BetBonusData
  // and bonusConfig fills ConfigData. The keys belong to the server, so a member can be renamed
  // but its key cannot.
  static constexpr auto Fields() {
    return NumbersSkipNull(Field("nowDayEffective", &RebackWaterDetailData::NowDayEffective),
                           Field("nowDayAmount", &RebackWaterDetailData::NowDayAmount),
                           Field("apiTypeId", &RebackWaterDetailData::APITypeId),
                           Field("fillType", &RebackWaterDetailData::FillType),
                           Field("apiIds", &RebackWaterDetailData::APIIds),
                           Field("excludeGameIds", &RebackWaterDetailData::ExcludeGameIds),
                           Field("allGame", &RebackWaterDetailData::IsAllGame),
                           Field("preDayBonus", &RebackWaterDetailData::BetBonusData),
                           Field("bonusConfig", &RebackWaterDetailData::ConfigData));
  }
};

struct CommissionDetailData {
  int32_t DirectPlayersNum = 0;
  Decimal CommissionBet;
  Decimal CommissionDeposit;
  Decimal MaximumPayoutRatio;

  static constexpr auto Fields() {
    return AllSkipNull(Field("directPlayersNum", &CommissionDetailData::DirectPlayersNum),
                       Field("commissionBet", &CommissionDetailData::CommissionBet),
                       Field("commissionDeposit", &CommissionDetailData::CommissionDeposit),
                       Field("maximumPayoutRatio", &CommissionDetailData::MaximumPayoutRatio));
  }
};
