/*
 * Loads the player's open audits and unlock coins and lists the audits as cards under a head with
 * filter tags. Each fetch carries a ticket from loads_, and a reply whose ticket is no longer the
 * latest is dropped. auditData_ decides between asking the server and filtering: clearing it
 * forces a request, while a new choice of kind keeps it and only rebuilds the rows. ShowHead and
 * ShowBottomTips read the same result, so they have to run again after it changes.
 */
#include "bonus_wallet/audit/FreezeWithdrawWnd.h"

#include "bonus_wallet/audit/FreezeWithdrawTopUnit.h"
#include "bonus_wallet/audit/OpenAudits.h"
#include "bonus_wallet/cards/FreezeWithdrawCard.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/wallet/WithdrawService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(FreezeWithdrawWnd);

void LobbyScene::OpenFreezeWithdrawWnd(Action closeAction) {
  ShowWnd<FreezeWithdrawWnd>(LobbyWindows::FreezeWithdrawWndAssets, std::move(closeAction));
}

void FreezeWithdrawWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  // The audits that were read right after a spend may be those of before it.
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    // With the old result still in place, GetRows would only filter it again.
    auditData_ = nullptr;
    Forget("the open audits", Cards->Renew(NewFetch()));
  });
  ReloadData();
}

void FreezeWithdrawWnd::ReloadData() {
  auditData_ = nullptr;
  selectType_ = TransactionType::All;
  ShowBottomTips();
  ReloadList();
}

void FreezeWithdrawWnd::ReloadList() {
  ShowHead();
  Forget("the open audits", Cards->Load(NewFetch()));
}

PagedList::Fetch FreezeWithdrawWnd::NewFetch() {
  // The ticket is taken here, when the fetch is made, not when the list calls it. A newer fetch
  // therefore outdates the replies that an older one still waits for.
  return std::bind_front(&FreezeWithdrawWnd::GetRows, this, loads_.Begin());
}

// The rows of the chosen kind. The server is asked only while there is no result to filter.
Task<PageReply> FreezeWithdrawWnd::GetRows(LatestCall::Ticket load, PageRequest) {
  if (!auditData_) {
    const Task<> wallet = LoadWallet(load);
    const auto audit =
        co_await DataOrToast("the open audits", WithdrawService::GetImmediateAuditResultAsync());
    // Awaited even if the audits failed, and before anything is drawn, since the head and the
    // cards take copies of walletData_.
    co_await wallet;
    // Either may have changed during the waits, so both are checked before the result is stored.
    if (!load.IsLatest() || !IsAlive()) co_return std::nullopt;
    auditData_ = audit;
    ShowHead();
    ShowBottomTips();
    if (!auditData_) co_return std::nullopt;
  }
  CellRows rows;
  for (const UnauditedData& row : OpenAudits(*auditData_, selectType_)) {
    rows.push_back(MakeRow(
        "Card",
        AuditCard{row, walletData_, std::bind_front(&FreezeWithdrawWnd::ClickUseRecommendCoin, this)}));
  }
  co_return ListPage{std::move(rows), true};
}

Task<> FreezeWithdrawWnd::LoadWallet(LatestCall::Ticket load) {
  const auto wallet = co_await DataOrToast("the bonus wallet", ActivityService::GetAuditBonusWalletAsync());
  // An outdated reply must not overwrite the wallet of a newer load.
  if (load.IsLatest()) walletData_ = wallet ? *wallet : AuditBonusWalletData();
}

void FreezeWithdrawWnd::ShowHead() {
  // Counts as true until a result proves otherwise. It asks for all kinds, not the chosen one, so
  // a filter that leaves the list empty doesn't turn the flag off.
  const bool hasOpenAudits = !auditData_ || !OpenAudits(*auditData_, TransactionType::All).empty();
  Cards->SetHead(
      MakeRow("Head", AuditHead{walletData_, selectType_,
                                std::bind_front(&FreezeWithdrawWnd::ClickSelectType, this), hasOpenAudits}));
}

void FreezeWithdrawWnd::ShowBottomTips() {
  const auto line = [](const char* key, const Decimal& need) {
    return need > 0 ? TextOf(key) + TextOf("FreezeWithdrawWndEffNeed", {{"EffNeed", Money::Figure(need)}})
                    : QString();
  };
  // Without a result a default record is used. A need that isn't above 0 gives an empty line,
  // which also clears an older text.
  const ImmediateAuditData audit = auditData_ ? *auditData_ : ImmediateAuditData();
  BonusDeductionText->SetText(line("FreezeWithdrawWndBonusDeduction", audit.FavorableEffNeed));
  AdminFeeText->SetText(line("FreezeWithdrawWndAdminFee", audit.DepositEffNeed));
}

void FreezeWithdrawWnd::ClickSelectType(TransactionType type) {
  // The exchange stores the new kind and yields the old one, so a tap on the tag already chosen
  // does nothing. Going from All to Deposit reloads the list, but from the stored result if there
  // is one.
  if (std::exchange(selectType_, type) != type) ReloadList();
}

void FreezeWithdrawWnd::ClickUseRecommendCoin(const UnauditedData& row) {
  // The callback reloads everything, which also puts the filter back to All.
  UIGlobal::DialogManager().ShowPopupUseFreezeBonusPoint(
      AuditBonusType::Recommend, nullptr, Ref<UnauditedData>(row), walletData_.RecommendCoin,
      WhileHere([this](PopupUseFreezeBonusPoint&) { ReloadData(); }));
}
