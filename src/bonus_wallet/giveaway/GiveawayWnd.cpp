/*
 * Lists the granted bonuses, adds them up and claims them singly or all in turn. records_ holds
 * the last list loaded and feeds both the total and the claim of all; Init empties it and loads
 * anew. isReceiving_ keeps two claims from running at once, and the tickets of loads_ drop the
 * replies of older loads. If the session ends during the claim of all, the rewards already paid
 * are queued for their owner instead of being shown at once.
 */
#include "bonus_wallet/giveaway/GiveawayWnd.h"

#include <QScopedValueRollback>

#include "bonus_wallet/giveaway/GiveawayWndItem.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "kit/rewards/ClaimReply.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(GiveawayWnd);

namespace {

// The terms that are assumed for every giveaway, since its record names none. The reply's popup type tells
// whether the money is under audit.
struct GiveawayTerms {
  QString ActivityName;
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::Freeze;
  int Audit = 1;
};

Reward RewardOf(const UnReceiveBonusRecordData& record) {
  return Reward::OfMoney(record.Amount, GiveawayTerms{record.ActivityName});
}

}  // namespace

void LobbyScene::LoadGiveawayWnd(Action closeAction) {
  ShowWnd<GiveawayWnd>(LobbyWindows::GiveawayWndAssets, std::move(closeAction));
}

void GiveawayWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  OnTap(ReceiveAllButton, &GiveawayWnd::ClickReceiveAllButton);
  OnTap(ActivityButton, [] {
    LobbyScene& lobby = *LobbyScene::Instance();
    lobby.ClearWnd();
    lobby.OpenActivityWnd();
  });
  // A bonus of the list may have been received elsewhere.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack,
         [this] { Forget("the giveaways", ItemList->Renew(NewFetch())); });
  Init();
}

void GiveawayWnd::ClickCloseBtn() {
  Close();
  // GiveawayBar goes by the red dots, which may be outdated after a claim.
  Forget("the red dots",
         Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); }));
}

void GiveawayWnd::Init() {
  // The claims call this after a wait, when the window may already be closed.
  if (!IsAlive()) return;
  // Emptied before the load, so that the total and the claim of all don't use bonuses that were
  // just claimed.
  records_.clear();
  ShowTotal();
  Forget("the giveaways", ItemList->Load(NewFetch()));
}

PagedList::Fetch GiveawayWnd::NewFetch() {
  // Taking the ticket as the fetch is made outdates all loads before it.
  return std::bind_front(&GiveawayWnd::GetRecordList, this, loads_.Begin());
}

Task<PageReply> GiveawayWnd::GetRecordList(LatestCall::Ticket load, PageRequest) {
  const auto records = co_await ValueOrToast("the giveaways", ActivityService::GetGiveawayList());
  // A failed or outdated load leaves records_ and the total as they were.
  if (!records || !load.IsLatest() || !IsAlive()) co_return std::nullopt;
  records_ = *records;
  ShowTotal();
  const auto receive = [this](const UnReceiveBonusRecordData& record) { Run(ClickReceiveButton(record)); };
  CellRows rows;
  for (const UnReceiveBonusRecordData& record : records_)
    rows.push_back(MakeRow("Item", Giveaway{record, receive}));
  co_return ListPage{std::move(rows), true};
}

void GiveawayWnd::ShowTotal() {
  Decimal total;
  for (const UnReceiveBonusRecordData& record : records_) total += record.Amount;
  isDue_.Set(!records_.empty());
  ReceiveAllButton->SetInteractable(!records_.empty());
  // For an empty list the old figure stays in place, and only the flag and the button change.
  if (!records_.empty()) TotalAmount->CountTo(total, Money::Text);
}

// Takes the record by value, since the row it came from may be replaced during the wait.
Task<> GiveawayWnd::ClickReceiveButton(UnReceiveBonusRecordData record) {
  if (isReceiving_) co_return;
  // Resets the flag on every way out, also when an exception ends the claim.
  const QScopedValueRollback receiving(isReceiving_, true);
  co_await Claim(ActivityService::ReceiveBonus(record.RecordId), RewardOf(record));
  // Runs whatever the claim brought, so that the list again shows what the server holds.
  Init();
}

// Claims one bonus after another. A refused one is passed over; after one without an answer no other is sent.
Task<> GiveawayWnd::ClickReceiveAllButton() {
  if (isReceiving_) co_return;
  const QScopedValueRollback receiving(isReceiving_, true);
  // Both are taken before the first request, so that they stand for the player who started the
  // claims.
  const PlayerSession::Ticket session;
  const PlayerSession::Owner owner;
  std::vector<ActivityBonusData> received;
  bool isAnswered = true;
  {
    const LoadingScope loading;
    // Goes through a copy, because a change of the player's data can reload records_ during a
    // wait.
    for (const UnReceiveBonusRecordData& record : std::vector(records_)) {
      const auto reply =
          co_await ClaimReply("receiving a giveaway", ActivityService::ReceiveBonus(record.RecordId));
      isAnswered = static_cast<bool>(reply);
      if (!isAnswered) break;
      if (IsPaid(reply)) received.push_back(RewardOf(record).PaidBy(PaidTerms(reply->Data)).front());
      // Checked only after the reward is stored, so that a bonus paid while the session ended is
      // still told.
      if (!session.IsCurrent()) break;
    }
  }
  // Holds its own copy of the rewards, as it may be called after this task has ended.
  const auto tell = [received](Action closeAction) {
    UIGlobal::DialogManager().ShowPopupBonus(received, {}, std::move(closeAction));
  };
  if (!session.IsCurrent()) {
    // The player was logged out meanwhile. He is told when he is back.
    if (!received.empty()) PopupProcess::ShowRewardInTurn(tell, {}, owner);
    // Leaves without Init, since the list belonged to the session that ended.
    co_return;
  }
  if (!received.empty()) {
    tell({});
    RefreshAfterClaim();
  } else if (isAnswered) {
    // Reached when no claim went unanswered but none was paid.
    UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
  }
  Init();
}
