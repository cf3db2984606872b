/*
 * Works out which popups are due and leaves the showing to the caller. The checks that need no
 * request come first, so that a visitor, or a player who wants no popup today, costs the server
 * nothing. The bonus cards pass through ActivityData, where the popup about expiry picks them up
 * when it opens.
 */
#include "shell/entry/ActivityEntryPopups.h"

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/UserNotices.h"
#include "data/activity/ActivityData.h"
#include "services/PlayerSession.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/activity/sign_in/SignIn.h"
#include "services/rewards/ActivityCall.h"
#include "shell/popups/DialogManager.h"

namespace ActivityEntryPopups {
namespace {

enum class Reminder { None, Tips, ExpireToday };

// The two lists are judged differently: a day with RE_SIGN counts in SignDayList but not in
// CumulateSignDayList. A plan whose only such day is in the cumulative list therefore gives false.
bool HasDayToSign(const SignProcessData& plan) {
  const auto isOpen = [](const SignDayData& day) {
    return day.Status == SignStatus::UN_SIGN || day.Status == SignStatus::CAN_SIGN;
  };
  const auto isOpenOrMissed = [&](const SignDayData& day) {
    return isOpen(day) || day.Status == SignStatus::RE_SIGN;
  };
  return std::ranges::any_of(plan.CumulateSignDayList, isOpen) ||
         std::ranges::any_of(plan.SignDayList, isOpenOrMissed);
}

Task<Ref<AuditBonusCardsRecord>> FreshBonusCards() {
  // The kept reply serves only to tell whether the cards are still fresh; the cards themselves
  // come from ActivityData. A failed fetch returns null and leaves those in ActivityData as they
  // were.
  const auto kept = CacheFactory::GetInstance(CacheProvider::Memory)
                        .GetCache<ApiReply<AuditBonusCardsRecord>>(ActivityService::FreezeBonusBonusCardsKey);
  if (kept && !kept->IsExpired) co_return ActivityData::Instance().FreezeBonusBonusCard;
  const auto fetch = DataOrToast(
      "the bonus cards",
      ActivityService::GetAuditBonusCardsAsync(1, 5, AuditBonusSendWay::All, AuditBonusCardStatus::Process));
  const auto cards = co_await fetch;
  if (cards) ActivityData::Instance().UpdateFreezeBonusBonusCard(cards);
  co_return cards;
}

Task<Reminder> ChooseReminder() {
  if (!PlayerInformation::Instance().IsLogin() ||
      !PreferenceData::IsShowToggleByToDay(PreferenceData::IsPopFreezeBonusTipsKey))
    co_return Reminder::None;
  const auto cards = co_await FreshBonusCards();
  if (!cards) co_return Reminder::None;
  const bool expiresToday =
      cards->BetEffectiveExpireToday > Decimal() || cards->CoinsExpiringToday() > Decimal();
  // An empty list alone isn't enough to stop, as an amount can still expire today without a card
  // in it.
  if (cards->Datas.empty() && !expiresToday) co_return Reminder::None;

  const auto reply = co_await ActivityService::GetRecommendCoinRedeemAuditPointAsync();
  const auto allocation = reply ? reply->Data : nullptr;
  // One of the two recommendations is enough, but the allocation must be active. A failed request
  // counts as not automatic and so leads to the general tips, not to silence.
  const bool isAutomatic =
      allocation && allocation->Active && (allocation->RecommendCoin || allocation->BetEffective);
  if (!isAutomatic) co_return Reminder::Tips;
  // This preference comes on top of the one checked at the start, so either of them can keep the
  // expiry reminder away.
  const bool isWanted = PreferenceData::IsShowToggleByToDay(PreferenceData::IsPopupFreezeBonusExpireTodayKey);
  co_return (expiresToday && isWanted) ? Reminder::ExpireToday : Reminder::None;
}

}  // namespace

Task<bool> CheckOpenSign() {
  if (!PlayerInformation::Instance().IsLogin() || !PreferenceData::IsShowPopupSignInByToDay())
    co_return false;
  const bool isSwitchedOn = co_await CheckHomeOpenSignAsync();
  if (!isSwitchedOn || !ActivityData::Instance().IsSignTaskActive()) co_return false;
  // The days are asked for last, once the switch and the activity both allow the popup. Without a
  // plan the answer is no.
  const auto plan = co_await SignProcessAsync();
  co_return (plan && HasDayToSign(*plan));
}

Task<bool> CheckHomeOpenSignAsync() {
  return DataOrToast("the sign-in's switch", ActivityService::SignHomePopAsync());
}

Task<Ref<SignProcessData>> SignProcessAsync() {
  return DataOrToast("the sign-in's days", ActivityService::SignProcessAsync());
}

Task<std::function<void(Action)>> OpenPopFreezeBonusTips() {
  switch (co_await ChooseReminder()) {
    case Reminder::Tips:
      co_return [](Action closeAction) { UIGlobal::DialogManager().ShowPopFreezeBonusTips(closeAction); };
    case Reminder::ExpireToday:
      co_return [](Action closeAction) {
        // The cards are read when the popup opens, not when the reminder was chosen, so it shows
        // the latest ones.
        UIGlobal::DialogManager().ShowPopupFreezeBonusExpireToday(
            ActivityData::Instance().FreezeBonusBonusCard, closeAction);
      };
    case Reminder::None:
      break;
  }
  // The caller must test the opener for null before calling it.
  co_return nullptr;
}

}  // namespace ActivityEntryPopups
