/*
 * Both steps first make sure that the balances have caught up with the game, then hold them
 * against the relief offer. InsufficientBalance steps back when the offer is due, which leaves the
 * field to ReliefRecharge. Popups go through the EntryRun, and the tip about the loss cover
 * follows only if the popup before it was shown and closed. The balances are shared through
 * PlayerInformation, so each refresh changes what IsReliefDue answers for the same offer.
 */
#include "shell/entry/AfterGameSteps.h"

#include "data/Balance.h"
#include "data/DataOrLog.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "data/game/GameMoney.h"
#include "engine/WaitAtMost.h"
#include "services/activity/offers/ProfitLossDisplay.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "services/rewards/ActivityCall.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/prompts/DailyPrompts.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace AfterGameSteps {
namespace {

using Action = EntryRun::Action;

// The relief offer. It is asked for after each game until the player meets its conditions, and kept from then
// on.
Task<Ref<ReliefRechargeData>> GetReliefRechargeInfoAsync() {
  // These outlive the lobby and a login, so the ticket ties the offer to the session it was
  // fetched in.
  static Ref<ReliefRechargeData> offer;
  static PlayerSession::Ticket offerSession;
  if (offer && offerSession.IsCurrent()) co_return offer;
  const PlayerSession::Ticket session;
  const auto latest = co_await DataOrLog("the relief offer", ActivityService::GetReliefRechargeInfoAsync());
  // If the player changed during the request, the answer belongs to the one before and is dropped.
  if (!latest || !session.IsCurrent()) co_return nullptr;
  // An offer whose conditions aren't met is returned but not kept, so the next call asks the
  // server again.
  offer = latest->MeetConditions ? latest : nullptr;
  offerSession = session;
  co_return latest;
}

Ref<AvailableBalanceResult> KnownBalances() {
  const auto& amounts = PlayerInformation::Instance().AmountInfo;
  return amounts ? amounts->AvailableBalanceResult : nullptr;
}

bool IsReliefDue(const Ref<ReliefRechargeData>& offer) {
  const auto balances = KnownBalances();
  // Both wallets count together and must lie strictly below the offer's amount: 3 and 4 against 10
  // is due, 6 and 4 isn't. Unknown balances make nothing due.
  return offer && offer->MeetConditions && offer->Status && balances &&
         balances->PlatformWalletBalance + balances->GameWalletBalance < offer->Amount;
}

// Reads the balances. False while they may still be those of before the game: what the player has won there
// may be on its way.
Task<bool> ReadBalances() {
  // The wait for the money has a limit, so a slow return can't hold up the entry for good.
  const bool isMoneyBack = co_await ResultWithin(kAsidePatienceMilliseconds, GameMoney::IsBack());
  const auto beforeTheGame = KnownBalances();
  co_await PlayerInformation::Instance().RefreshAmountInfo();
  const auto balances = KnownBalances();
  // If the refresh leaves the same result in place, no new figures have come.
  if (!balances || balances == beforeTheGame) co_return false;
  co_return isMoneyBack || (!GameMoney::IsAway() && GameMoney::IsNone());
}

// Reads the balances again once the money's return is booked: right after it the server may still tell the
// figures from before.
Task<bool> ReadBookedBalances() {
  co_await Delay(kBookingMilliseconds);
  DropKeptBalances();
  co_return co_await ReadBalances();
}

Task<bool> Ask(EntryRun& run, PromptRequest prompt) {
  return run.Show([prompt](Action next) mutable {
    // The exchange empties the captured request, so this opener is good for a single call.
    prompt.CloseAction = std::move(next);
    UIGlobal::DialogManager().ShowPopPrompt(std::exchange(prompt, {}));
  });
}

Task<> ReimburseTip(EntryRun& run) {
  const auto cover =
      ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Profit_Loss);
  if (!cover || run.IsOver() || !PreferenceData::IsShowToggleByToDay(PreferenceData::IsShowReimburseTipKey))
    co_return;
  const auto kept =
      CacheFactory::GetInstance(CacheProvider::Memory)
          .GetCache<ApiReply<ProfitLossRechargeBonusResult>>(ActivityService::ProfitLossDisplayInfoKey);
  ApiReply<ProfitLossRechargeBonusResult> reply;
  // A reply that hasn't expired saves the request. Either way it passes the same checks below, and
  // a missing or zero FavorableMax ends the step without a tip.
  if (kept && !kept->IsExpired) {
    reply = kept->Value;
  } else {
    reply = co_await ActivityService::GetProfitLossDisplayInfoAsync();
  }
  if (!reply || !reply->IsSuccess() || !reply->Data || reply->Data->FavorableMax <= 0) co_return;

  const ProfitLossRechargeBonusResult& info = *reply->Data;
  PromptRequest prompt{.Title = TextOf("ReimburseTipTitle"),
                       .Content = TextOf("ReimburseTipText", {{"ActivityName", info.ActivityName},
                                                              {"Proportion", Money::Figure(info.MaxRatio)}})};
  // Without an effective bonus the prompt only informs and gets no action of its own.
  if (info.ProfitLossDetailVo && info.ProfitLossDetailVo->IsEffectiveRechargeBonusResultDisplay) {
    prompt.ComfirmBtnName = TextOf("ReimburseTipBtn");
    prompt.ComfirmAction = [id = cover->ActivityId] {
      // The button is pressed later, when the lobby may be gone. The id is copied for the same
      // reason, as cover ends with this function.
      if (auto* const lobby = LobbyScene::Instance()) lobby->OpenActivityPage(ActivityType::Profit_Loss, id);
    };
  }
  co_await Ask(run, DailyPrompts::WithToggle(PreferenceData::IsShowReimburseTipKey, prompt));
}

}  // namespace

Task<> InsufficientBalance(EntryRun& run) {
  if (!PlayerInformation::Instance().IsLogin() || !co_await ReadBalances()) co_return;
  const auto offer = co_await GetReliefRechargeInfoAsync();
  // Builds the prompt anew at each call, because it is needed once as a test before the wait and
  // once for showing after it.
  const auto ask = [] {
    return DailyPrompts::LowBalance([] {
      if (auto* const lobby = LobbyScene::Instance()) lobby->OpenDepositWnd();
    });
  };
  // Ends early, without the booking delay, when there is nothing to show. An offer that looks due
  // goes on, since the booked figures may still lift the balance above it.
  if (!IsReliefDue(offer) && !ask()) co_return;
  if (!co_await ReadBookedBalances() || IsReliefDue(offer)) co_return;
  const auto prompt = ask();
  if (prompt && co_await Ask(run, *prompt)) co_await ReimburseTip(run);
}

Task<> ReliefRecharge(EntryRun& run) {
  if (!PlayerInformation::Instance().IsLogin() ||
      !PreferenceData::IsShowToggleByToDay(PreferenceData::IsShowReliefRechargeKey))
    co_return;
  const auto offer = co_await GetReliefRechargeInfoAsync();
  // The first check uses the figures at hand and spares the wait when the offer is plainly not
  // due. The second repeats it on the fresh ones, which may include winnings.
  if (!IsReliefDue(offer) || !co_await ReadBalances() || !IsReliefDue(offer)) co_return;
  const bool isClosed = co_await run.Show(
      [&](Action next) { UIGlobal::DialogManager().ShowPopupReliefRecharge(offer, {}, next); });
  if (isClosed) co_await ReimburseTip(run);
}

}  // namespace AfterGameSteps
