#pragma once

// The window with all that stands between the player and a free withdrawal: the deposits and bonuses whose
// turnover is still open. Unlock coins can be spent on each.

#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/wallet/WithdrawAuditModels.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/lists/PagedList.h"

class FreezeWithdrawWnd : public BaseCanvasWnd {
 public:
  Part<PagedList> Cards{this, "Cards"};
  Part<TextItem> BonusDeductionText{this, "BonusDeductionText"};
  Part<TextItem> AdminFeeText{this, "AdminFeeText"};

  void SetData(Action backAction);

 private:
  void ReloadData();
  void ReloadList();
  PagedList::Fetch NewFetch();
  Task<PageReply> GetRows(LatestCall::Ticket load, PageRequest);
  Task<> LoadWallet(LatestCall::Ticket load);
  void ShowHead();
  void ShowBottomTips();

  void ClickSelectType(TransactionType type);
  void ClickUseRecommendCoin(const UnauditedData& row);

  // The player's unlock coins. They count as inactive if the server doesn't answer.
  AuditBonusWalletData walletData_;
  Ref<ImmediateAuditData> auditData_;
  TransactionType selectType_ = TransactionType::All;
  LatestCall loads_;
};
