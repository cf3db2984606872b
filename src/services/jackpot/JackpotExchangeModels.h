/*
 * Describes the coin exchange in three replies: the offer, the player's task and the help.
 * JackpotService fetches each with its own call, and the PeriodId in the first two is the kind of
 * id that ApplyExchange, GiveupExchange and GetExchangeHelp take. The help repeats the rate and
 * the pools of the offer and adds how bets earn coins, so it can be shown without the other two.
 */
#pragma once

// The exchange: coins become money that a turnover task releases.

#include "services/jackpot/ExchangeStatus.h"
#include "services/jackpot/JackpotInfo.h"
#include "services/rewards/ActivityBonus.h"
#include "services/rewards/ExtJsonDetailData.h"

// The bonus for amounts from MinAmount to MaxAmount.
struct JackpotExchangePool {
  Decimal ExchangeRatio;  // bonus in percent
  Decimal MinAmount;
  Decimal MaxAmount;

  static constexpr auto Fields() {
    return AllSkipNull(Field("exchangeRatio", &JackpotExchangePool::ExchangeRatio),
                       Field("minAmount", &JackpotExchangePool::MinAmount),
                       Field("maxAmount", &JackpotExchangePool::MaxAmount));
  }
};

struct JackpotExchangeData {
  QString PeriodId;
  Decimal ExchangePoolAmount;
  Decimal ExchangeProbability;  // money for one coin
  // Nothing here sorts the pools or checks that their ranges join up, so code that picks one has
  // to compare the amount with MinAmount and MaxAmount itself.
  std::vector<JackpotExchangePool> ExchangePool;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("periodId", &JackpotExchangeData::PeriodId),
                           Field("exchangePoolAmount", &JackpotExchangeData::ExchangePoolAmount),
                           Field("exchangeProbability", &JackpotExchangeData::ExchangeProbability),
                           Field("exchangePool", &JackpotExchangeData::ExchangePool));
  }
};

// The player's turnover task.
struct JackpotExchangeScheduleData {
  QString PeriodId;
  Decimal SiteAmount;  // the money that it releases
  Decimal CurrentAmount;
  Decimal TargetAmount;
  // Days and hours are separate fields and only the hours can be absent, so a missing time limit
  // shows in RemainingHours and not here.
  Decimal RemainingDays;
  std::optional<Decimal> RemainingHours;  // none without a time limit
  ExchangeStatus Status = ExchangeStatus::None;
  // A copy of what the server said; SetExchangeResultHasDisplayed in JackpotService does not
  // change it.
  bool HasDisplayed = false;
  // Two defaults apply: the member starts as Freeze, while its entry in Fields() hands None to the
  // reader as the Fallback.
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::Freeze;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("periodId", &JackpotExchangeScheduleData::PeriodId),
                           Field("siteAmount", &JackpotExchangeScheduleData::SiteAmount),
                           Field("currentAmount", &JackpotExchangeScheduleData::CurrentAmount),
                           Field("targetAmount", &JackpotExchangeScheduleData::TargetAmount),
                           Field("remainingDays", &JackpotExchangeScheduleData::RemainingDays),
                           Field("remainingHours", &JackpotExchangeScheduleData::RemainingHours),
                           Field("status", &JackpotExchangeScheduleData::Status),
                           Field("hasDisplayed", &JackpotExchangeScheduleData::HasDisplayed),
                           Field("bonusSendWay", &JackpotExchangeScheduleData::BonusSendWay,
                                 Fallback(ActivityBonusSendWayEnum::None)));
  }
};

struct JackpotExchangeHelpData {
  QString CurrencyName;
  QString SiteName;
  QString Period;
  Decimal ExchangeProbability;
  Decimal Multiple;  // turnover multiple
  int32_t Days = 0;
  QString UnfreezeRule;
  std::vector<JackpotBetReturnRatio> BetReturnRatio;
  std::vector<JackpotExchangePool> ExchangePool;
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::Freeze;
  JsonValue _ExtJson;

  // Builds a new ExtJsonDetailData from the raw JSON at each call, so keep the result where
  // several details are needed.
  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }

  static constexpr auto Fields() {
    // BonusSendWay names NullSkipped besides its Fallback here, which the same field of
    // JackpotExchangeScheduleData does not.
    return NumbersSkipNull(Field("currencyName", &JackpotExchangeHelpData::CurrencyName),
                           Field("siteName", &JackpotExchangeHelpData::SiteName),
                           Field("period", &JackpotExchangeHelpData::Period),
                           Field("exchangeProbability", &JackpotExchangeHelpData::ExchangeProbability),
                           Field("multiple", &JackpotExchangeHelpData::Multiple),
                           Field("days", &JackpotExchangeHelpData::Days),
                           Field("unfreezeRule", &JackpotExchangeHelpData::UnfreezeRule),
                           Field("betReturnRatio", &JackpotExchangeHelpData::BetReturnRatio),
                           Field("exchangePool", &JackpotExchangeHelpData::ExchangePool),
                           Field("bonusSendWay", &JackpotExchangeHelpData::BonusSendWay, NullSkipped,
                                 Fallback(ActivityBonusSendWayEnum::None)),
                           Field("extJson", &JackpotExchangeHelpData::_ExtJson, NullSkipped));
  }
};
