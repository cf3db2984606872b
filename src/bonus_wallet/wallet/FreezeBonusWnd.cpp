#include "bonus_wallet/wallet/FreezeBonusWnd.h"

#include "bonus_wallet/cards/FreezeBonusCard.h"
#include "bonus_wallet/wallet/CardPages.h"
#include "bonus_wallet/wallet/FreezeBonusTopUnit.h"
#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/JustSaved.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(FreezeBonusWnd);

namespace {

// A finger points at the coin button until the player has spent coins, which counts from this day on.
constexpr std::chrono::local_days kCoinSpendsCountFrom{std::chrono::year(2025) / 5 / 14};

struct Allocation {
  bool IsUnlockCoin, IsAduit;
};
JustSaved<Allocation> savedAllocation;

}  // namespace

void LobbyScene::OpenFreezeBonusWnd(Action closeAction, AuditBonusSendWay selectSendWay) {
  ShowWnd<FreezeBonusWnd>(LobbyWindows::FreezeBonusWndAssets, std::move(closeAction), selectSendWay);
}

void FreezeBonusWnd::SetData(AuditBonusSendWay selectSendWay, Action backAction) {
  BindBack(std::move(backAction));
  OnTap(HelpBtn, [this] {
    UIGlobal::DialogManager().ShowPopFreezeBonusHelp(walletData_ && walletData_->IsRecommendCoinActive);
  });
  // Bets, deposits and rewards change the cards.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    isOld_ = true;
    if (IsEnabled()) Renew();
  });
  // The cards load anew after a game, too, because its last bets may be reported only after it has closed.
  Listen(PlayerInformation::Instance().EnterPlayGameWndCallBack, [this] { isOld_ = true; });
  selectSendWay_ = selectSendWay;
  ReloadData();
}

void FreezeBonusWnd::OnEnable() {
  if (isOld_) Renew();
}

void FreezeBonusWnd::ReloadData() {
  if (!IsAlive()) return;
  isOld_ = false;
  ShowHead();
  Forget("the bonus cards", Cards->Load(NewFetch()));
}

void FreezeBonusWnd::Renew() {
  isOld_ = false;
  Forget("the bonus cards", Cards->Renew(NewFetch()));
}

PagedList::Fetch FreezeBonusWnd::NewFetch() {
  return std::bind_front(&FreezeBonusWnd::GetAuditBonusCards, this, loads_.Begin());
}

// Loads a page of cards. The first one also waits for the settings that decide which buttons the cards have.
Task<PageReply> FreezeBonusWnd::GetAuditBonusCards(LatestCall::Ticket load, PageRequest page) {
  const bool isFirst = page.PageNo == 1;
  std::vector<Task<>> beside;
  if (isFirst) beside = {LoadFingerRule(load), LoadAutoAllocation(load)};
  const auto reply = co_await ValueOrToast(
      "the bonus cards", ActivityService::GetAuditBonusCardsAsync(page.PageNo, page.PageSize, selectSendWay_,
                                                                  AuditBonusCardStatus::Process));
  co_await WhenAll(std::move(beside));
  if (!load.IsLatest() || !IsAlive()) co_return std::nullopt;

  const Ref<AuditBonusCardsRecord> record = reply.value_or(nullptr);
  if (record) {
    walletData_ = {record->IsRecommendCoinActive, record->BetEffective, record->RecommendCoin,
                   record->BetEffectiveExpireToday, record->RecommendCoinExpireToday};
  } else if (isFirst) {
    // Points or coins may have been spent, so the amounts that were read before are taken away.
    walletData_.reset();
  }
  if (isFirst) ShowHead();
  if (!reply) co_return std::nullopt;
  if (!record) co_return ListPage();
  if (isFirst) {
    ShowGuideOnce();
    // The player has seen his cards, which are no news any more.
    const auto dots = ActivityData::Instance().ActivityReddotData();
    if (dots && dots->IsFreeze) RefreshReddots();
  }

  CellRows rows;
  for (const BonusCardData& card : record->Datas) {
    if (!CardFace::Draws(card)) continue;
    rows.push_back(MakeRow("Card", WalletCard{card, *walletData_, autoData_, isShowRecommendFinger_,
                                              std::bind_front(&FreezeBonusWnd::ClickUse, this)}));
  }
  co_return ListPage{std::move(rows), IsLastPage(record->Paging, page)};
}

Task<> FreezeBonusWnd::LoadFingerRule(LatestCall::Ticket load) {
  const auto spends = co_await DataOrToast(
      "the spent coins", ActivityService::GetAuditBonusWalletDetailAsync(1, 20, AuditBonusType::Recommend,
                                                                         AuditBonusStatus::HasUse));
  if (!spends || !load.IsLatest()) co_return;
  isShowRecommendFinger_ = std::ranges::none_of(
      spends->Datas, [](const auto& spend) { return spend.UpdateTime() > kCoinSpendsCountFrom; });
}

Task<> FreezeBonusWnd::LoadAutoAllocation(LatestCall::Ticket load) {
  const auto reply = co_await AnswerOf("the setting of the automatic allocation",
                                       ActivityService::GetRecommendCoinRedeemAuditPointAsync());
  if (!load.IsLatest()) co_return;
  autoData_ = reply && reply->Data ? *reply->Data : GetAutoAllocationData();
  if (const Allocation* const saved = savedAllocation.Get()) {
    autoData_.RecommendCoin = saved->IsUnlockCoin;
    autoData_.BetEffective = saved->IsAduit;
  }
}

void FreezeBonusWnd::ShowHead() {
  Cards->SetHead(MakeRow("Head", WalletHead{walletData_, autoData_, selectSendWay_,
                                            std::bind_front(&FreezeBonusWnd::ClickSelectType, this),
                                            std::bind_front(&FreezeBonusWnd::ClickAutoAllocationBtn, this)}));
}

// Shows the guide of the first visit. It would hide a reward or a red packet that is in front: then the next
// load shows it.
void FreezeBonusWnd::ShowGuideOnce() {
  if (PreferenceData::IsPopFirstUserFreezeBonus() || !IsEnabled()) return;
  if (UIGlobal::DialogManager().InFront()) return;
  UIGlobal::DialogManager().ShowPopFirstUserFreezeBonus(
      walletData_->IsRecommendCoinActive, [] { PreferenceData::SetIsPopFirstUserFreezeBonus(true); });
}

void FreezeBonusWnd::ClickSelectType(AuditBonusSendWay way) {
  if (std::exchange(selectSendWay_, way) != way) ReloadData();
}

void FreezeBonusWnd::ClickUse(AuditBonusType type, const BonusCardData& card) {
  const Decimal held = type == AuditBonusType::Bet ? walletData_->BetEffective : walletData_->RecommendCoin;
  UIGlobal::DialogManager().ShowPopupUseFreezeBonusPoint(
      type, Ref<BonusCardData>(card), nullptr, held,
      WhileHere([this](PopupUseFreezeBonusPoint&) { ReloadData(); }));
}

void FreezeBonusWnd::ClickAutoAllocationBtn() {
  UIGlobal::DialogManager().ShowPopupAutoAllcationSetting(
      Ref<GetAutoAllocationData>(autoData_),
      [this, self = shared_from_this()](bool isUnlockCoin, bool isAduit) {
        Run(SaveAutoAllocation(isUnlockCoin, isAduit));
      });
}

Task<> FreezeBonusWnd::SaveAutoAllocation(bool isUnlockCoin, bool isAduit) {
  const PlayerSession::Ticket session;
  LoadingScope loading;
  const auto reply = co_await AnswerOf("saving the automatic allocation",
                                       ActivityService::EditAutoAllocationAsync(isUnlockCoin, isAduit));
  loading.End();
  if (reply && !UserNotices::Accepted(reply)) co_return;
  if (reply && !reply->Data) co_return UserNotices::Toast(TextOf("AutoAllocationNotSaved"));
  savedAllocation.Drop();
  if (reply) savedAllocation.Put({isUnlockCoin, isAduit}, session);
  // Without an answer the setting may have been saved all the same, and points or coins been spent by it.
  if (!reply) UserNotices::ToastNoAnswer(reply.WasNeverSent, TextOf("AutoAllocationOutcomeUnknown"));
  ReloadData();
}
