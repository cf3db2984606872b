/*
 * Declares the head row and the record it is drawn from. The owner passes the wallet, the chosen
 * kind and a callback for the tags in an AuditHead, and the row turns them into the coin unit, the
 * tags and the bound flags.
 */
#pragma once

// The head of the withdrawal audit: the unlock coins where the site has them, and the filter of the rows.

#include "bonus_wallet/cards/FundUnit.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/wallet/WithdrawAuditModels.h"
#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/widgets/SelectTag.h"

struct AuditHead {
  AuditBonusWalletData WalletData;
  TransactionType SelectType = TransactionType::All;
  // Has to be set, since the tags call it without a test for an empty function.
  std::function<void(TransactionType)> ClickTagAction;
  // Stays true while the window has no audit result yet.
  bool HasOpenAudits = true;
};

class FreezeWithdrawTopUnit : public RecordCell<AuditHead> {
 public:
  Part<FundUnit> RecommendCoin{this, "RecommendCoin"};
  Part<ButtonItem> InviteBtn{this, "InviteBtn"};
  Part<SelectTag> AllTag{this, "AllTag"};
  Part<SelectTag> DepositTag{this, "DepositTag"};
  Part<SelectTag> PromotionTag{this, "PromotionTag"};

 protected:
  void OnCreate() override;
  void Show(const AuditHead& head) override;

 private:
  void ShowTag(SelectTag& tag, const char* textKey, TransactionType type);

  Property<bool> hasCoins_{this, "hasCoins"};
  Property<bool> owes_{this, "owes"};
  Property<bool> invites_{this, "invites"};
};
