#pragma once

// A deposit or a bonus whose turnover is still open, with what withdrawing now would cost.

#include "bonus_wallet/cards/CardFace.h"
#include "ui/lists/ScrollerCellViewEX.h"

struct AuditCard {
  UnauditedData Row;
  AuditBonusWalletData Wallet;
  // Called by the button that spends coins. It may be empty for a wallet without coins.
  std::function<void(const UnauditedData&)> RecommendCoinAction;
};

class FreezeWithdrawCard : public RecordCell<AuditCard> {
 public:
  Part<CardFace> Face{this, "Face"};
  Part<ButtonItem> RecommendCoinBtn{this, "RecommendCoinBtn"};

 protected:
  void OnCreate() override;
  void Show(const AuditCard& shown) override;

 private:
  Property<bool> offersCoins_{this, "offersCoins"};
};
