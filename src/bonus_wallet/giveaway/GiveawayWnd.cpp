#include "bonus_wallet/giveaway/GiveawayWnd.h"

#include <QScopedValueRollback>

#include "bonus_wallet/giveaway/GiveawayWndItem.h"
#include "data/DataOrToast.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "kit/rewards/ClaimReply.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(GiveawayWnd);

namespace {

// A record doesn't name its terms; the reply's popup type tells whether it is under audit.
constexpr struct {
  ActivityBonusSendWayEnum BonusSendWay = ActivityBonusSendWayEnum::Freeze;
  int Audit = 1;
} kGiveawayTerms;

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
  Init();
}

void GiveawayWnd::ClickCloseBtn() {
  Close();
  Forget("the red dots",
         Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); }));
}

void GiveawayWnd::Init() {
  if (!IsAlive()) return;
  records_.clear();
  ShowTotal();
  Forget("the giveaways", ItemList->Load(std::bind_front(&GiveawayWnd::GetRecordList, this, loads_.Begin())));
}

Task<PageReply> GiveawayWnd::GetRecordList(LatestCall::Ticket load, PageRequest) {
  const auto records = co_await ValueOrToast("the giveaways", ActivityService::GetGiveawayList());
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
  if (!records_.empty()) TotalAmount->CountTo(total, Money::Text);
}

Task<> GiveawayWnd::ClickReceiveButton(UnReceiveBonusRecordData record) {
  if (isReceiving_) co_return;
  const QScopedValueRollback receiving(isReceiving_, true);
  co_await Claim(ActivityService::ReceiveBonus(record.RecordId),
                 Reward::OfMoney(record.Amount, kGiveawayTerms));
  Init();
}

// A row that is refused is passed over. Without an answer no other is sent.
Task<> GiveawayWnd::ClickReceiveAllButton() {
  if (isReceiving_) co_return;
  const QScopedValueRollback receiving(isReceiving_, true);
  const PlayerSession::Ticket session;
  Reward received{.SendWay = kGiveawayTerms.BonusSendWay, .Audit = kGiveawayTerms.Audit};
  PopupType popupType = PopupType::UNAUDITED;
  bool isAnswered = true;
  {
    const LoadingScope loading;
    for (const UnReceiveBonusRecordData& record : std::vector(records_)) {
      const auto reply =
          co_await ClaimReply("receiving a giveaway", ActivityService::ReceiveBonus(record.RecordId));
      isAnswered = static_cast<bool>(reply);
      if (!isAnswered) break;
      if (!reply->IsSuccess() || !reply->Data || !reply->Data->IsReceiveStatus) continue;
      popupType = reply->Data->PopupType;
      received.Lines.push_back(Reward::OfMoney(record.Amount, kGiveawayTerms).Lines.front());
    }
  }
  if (!session.IsCurrent()) co_return;
  if (!received.Lines.empty()) {
    Celebrate(received, popupType);
  } else if (isAnswered) {
    UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
  }
  Init();
}
