/*
 * Awaits a claim behind a loading cover, judges from the reply whether it was paid, and celebrates
 * a payment. Celebrate settles where each line of the reward lies, tells the player by popup or
 * toast, and starts the refresh. That refresh is handed to Forget, so the outcome doesn't wait for
 * it.
 */
#include "kit/rewards/Claim.h"

#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "kit/rewards/ClaimReply.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"
#include "ui/loading/LoadingScope.h"

namespace {

Task<> RefreshWhatAClaimChanges() {
  LookForLateFigures();
  DropKeptBalances();
  const Task<> rewards = ActivityData::Instance().RefreshRewards();
  const PlayerSession::Ticket session;
  try {
    co_await PlayerInformation::Instance().RefreshAmountInfo();
    // The ticket dates from before the wait, so the profile isn't fetched if the session has
    // changed while the amounts loaded.
    if (session.IsCurrent()) co_await PlayerInformation::Instance().RefreshPlayerInfoData();
  } catch (...) {
    LogError("the refresh after a claim", std::current_exception());
  }
  // Awaited outside the try, so a failed balance or profile doesn't cut it short.
  co_await rewards;
}

}  // namespace

Task<ClaimOutcome> Claim(Task<ApiReply<ActivityReceiveRewardData>> request, Reward reward,
                         PaymentProof proof) {
  LoadingScope loading;
  const auto reply = co_await ClaimReply("a claim", request);
  loading.End();
  const ClaimOutcome outcome = OutcomeOf(reply, proof);
  // With PaymentProof::Success the data may be null, from which PaidTerms makes its default terms.
  if (outcome == ClaimOutcome::Paid) Celebrate(reward, PaidTerms(reply->Data));
  co_return outcome;
}

std::vector<ActivityBonusData> Reward::PaidBy(const PaidTerms& answer) const {
  std::vector<ActivityBonusData> lines = Lines;
  // SendWay and Audit count as a pair. A reward with an Audit of 3 keeps it when the answer brings
  // only a popup type, as that answer's own Audit says nothing.
  for (ActivityBonusData& line : lines)
    RewardPlace::Settle(line, answer.SendWay.value_or(SendWay), answer.SendWay ? answer.Audit : Audit,
                        answer.PopupType);
  return lines;
}

void Celebrate(const Reward& reward, const PaidTerms& answer) {
  // Holds copies, since the popup may open in its turn after the reward is gone.
  const auto show = [lines = reward.PaidBy(answer), confirm = reward.ConfirmAction](auto close) {
    UIGlobal::DialogManager().ShowPopupBonus(lines, confirm, std::move(close));
  };
  // A money line of 0 has nothing to show, so a reward made up of such lines gets the toast. One
  // coupon or one amount above 0 is enough for the popup.
  const bool isTold = std::ranges::any_of(
      reward.Lines, [](const ActivityBonusData& line) { return !line.IsMoney() || line.BonusNumber > 0; });
  if (!isTold) {
    UserNotices::ToastSuccess(TextOf("FirstRechargeCashbackReceived"));
    // No popup opens on this path, so the action that would follow its closing runs here.
    if (reward.CloseAction) reward.CloseAction();
  } else {
    TellOfReward(show, reward.CloseAction, reward.Owner);
  }
  RefreshAfterClaim();
}

void TellOfReward(std::function<void(std::function<void()> closeAction)> popup,
                  std::function<void()> closeAction, const PlayerSession::Owner& owner) {
  const bool isHere = owner.Now() == PlayerSession::Presence::Here;
  const LobbyScene* const lobby = LobbyScene::Instance();
  Unasked::IsNow() || !isHere || (lobby && lobby->IsInGame())
      ? PopupProcess::ShowRewardInTurn(std::move(popup), std::move(closeAction), owner)
      : popup(std::move(closeAction));
}

void RefreshAfterClaim() {
  if (!PlayerSession::IsLogin()) return;
  Forget("the refresh after a claim", RefreshWhatAClaimChanges());
}
