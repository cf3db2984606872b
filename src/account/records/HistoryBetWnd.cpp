/*
 * Shows the player's bets page by page, filtered by kind of game and by days, with two totals from
 * the same reply. SetData starts the load with "All" as the only kind, and FetchPage turns each
 * reply into rows and totals. The first reply that names kinds also fills the picker. From then on
 * a chosen kind is a place in apiTypes_, which KeyAfterAll turns back into the key for the
 * request.
 */
#include "account/records/HistoryBetWnd.h"

#include "account/records/RecordPages.h"
#include "services/account/BetHistory.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

namespace {

// The key of the text for a bet's result. A cancelled bet has none, and an open one none yet, whatever its
// record says.
const char* ResultKey(const HistoryBetData& bet) {
  if (bet.OrderStatus == BetOrderStatus::cancel) return "Canceled";
  if (bet.OrderStatus == BetOrderStatus::unSettled) return "UnSettled";
  switch (bet.OrderResult) {
    case BetOrderResult::win:
      return "Win";
    case BetOrderResult::lose:
      return "Lose";
    case BetOrderResult::tie:
      return "Tie";
    case BetOrderResult::unSettled:
      return "UnSettled";
  }
  // Reached for a result that the switch does not list, which therefore reads as cancelled.
  return "Canceled";
}

class HistoryBetItem : public RecordCell<HistoryBetData> {
  Part<TextItem> idText_{this, "IdText"};
  Part<ButtonItem> copyButton_{this, "CopyButton"};
  Part<TextItem> gameNameText_{this, "GameNameText"};
  Part<TextItem> betMutipleText_{this, "BetMutipleText"};
  Part<TextItem> betMoneyText_{this, "BetMoneyText"};
  Part<TextItem> winMoneyText_{this, "WinMoneyText"};
  Part<TextItem> timeText_{this, "TimeText"};
  Property<QString> status_{this, "Status", "textKey"};
  Property<bool> isWon_{this, "won"};

  void OnCreate() override {
    OnTap(copyButton_, [this] { CopyWithToast(Shown().BetId); });
  }
  void Show(const HistoryBetData& bet) override {
    idText_->SetText(bet.BetId);
    gameNameText_->SetText(bet.GameName);
    betMutipleText_->SetText(
        TextOf("HistoryBetItemWinMultiContent", {{"Multi", Money::Figure(bet.PayoutMultiplier)}}));
    betMoneyText_->SetText(Money::Text(bet.BetAmount));
    winMoneyText_->SetText(Money::Text(bet.PayoutAmount));
    timeText_->SetText(Moment::Text(bet.BetTime()));
    const QString result = ResultKey(bet);
    status_.Set(result);
    // Compares the key and not OrderResult, so a cancelled or open bet whose record says win is
    // not marked as won. The word must match the one in ResultKey.
    isWon_.Set(result == u"Win");
  }
};

}  // namespace

REGISTER_COMPONENT(HistoryBetItem);
REGISTER_COMPONENT(HistoryBetWnd);

void LobbyScene::OpenHistoryBetWnd(Action closeAction) {
  ShowWnd<HistoryBetWnd>(LobbyWindows::HistoryBetWndAssets, std::move(closeAction));
}

void HistoryBetWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  // No kinds are known before the first reply, so the picker starts with "All" at place 0, for
  // which the request's key is empty.
  Forget("the bet history", Bets->Load(NamesAfterAll({}), std::bind_front(&HistoryBetWnd::FetchPage, this),
                                       RecordFilter::LastDays(0)));
}

// Times are in milliseconds, and the whole-number division cuts the end down: 86399999 becomes
// 86399000. An empty result means that the window is gone or the reply was not accepted.
Task<std::optional<RecordPage>> HistoryBetWnd::FetchPage(RecordFilter filter, PageRequest page) {
  // Bets are requested up to the day's last whole second.
  const auto reply = co_await AccountService::GetHistoryBetList(
      KeyAfterAll(apiTypes_, filter.Kind), page.PageNo, page.PageSize, filter.StartTimestamp(),
      filter.EndTimestamp() / 1000 * 1000);
  if (!IsAlive() || !UserNotices::Accepted(reply)) co_return std::nullopt;
  // Missing data becomes an empty list, which gives a last page without rows.
  const HistoryBetList list = reply->Data ? *reply->Data : HistoryBetList();
  // Filled once and then kept, because filter.Kind is a place in this order and a later list could
  // shift it. While replies name no kinds it stays empty, and the next reply is tried.
  if (apiTypes_.empty()) {
    for (const ApiTypes& type : list.ApiTypes) apiTypes_[type.Id] = type.Name;
    Bets->TimePicker->SetKindNames(NamesAfterAll(apiTypes_));
  }
  co_return RecordPage{{MakeRows("Bet", list.Datas), !list.Paging || list.Paging->LastPage},
                       {{TextOf("HistoryBetTotalBet"), Money::Figure(list.TotalBetAmount)},
                        {TextOf("HistoryBetTotalProfitLoss"), Money::Figure(list.TotalProfitLoss)}}};
}
