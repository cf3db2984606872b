#pragma once

// A bonus card in progress, of either send way, with the buttons that spend on it. Outside a list, fill it
// with SetData(MakeRow({}, WalletCard{...})).

#include "bonus_wallet/cards/CardFace.h"
#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/text/CountdownText.h"

struct WalletCard {
  BonusCardData Card;
  AuditBonusWalletData Wallet;
  // The setting of the automatic allocation. Points or coins that are spent automatically have no button.
  GetAutoAllocationData AutoData;
  bool IsShowRecommendFinger = false;
  // Spends points or coins on the card. Without it the card has neither buttons nor the tip, as in a popup.
  std::function<void(AuditBonusType, const BonusCardData&)> SpendAction;
};

class FreezeBonusCard : public RecordCell<WalletCard> {
 public:
  Part<CardFace> Face{this, "Face"};
  Part<CountdownText> EffectiveEndTimeText{this, "EffectiveEndTimeText"};
  Part<ButtonItem> RecommendCoinBtn{this, "RecommendCoinBtn"};
  Part<ButtonItem> EffectiveBetBtn{this, "EffectiveBetBtn"};
  Part<ButtonItem> UnlockCoinTip{this, "UnlockCoinTip"};

  // The coin button's caption, with the amount that the player's coins would free.
  static QString CoinOffer(const TurnoverGoal& goal, const Decimal& recommendCoin);

 protected:
  void OnCreate() override;
  void Show(const WalletCard& shown) override;

 private:
  void ShowExpire(const BonusCardData& card);
  void Spend(AuditBonusType type);

  Property<bool> offersCoins_{this, "offersCoins"};
  Property<bool> offersPoints_{this, "offersPoints"};
  Property<bool> offersTip_{this, "offersTip"};
  Property<bool> pointsSuffice_{this, "pointsSuffice"};
  Property<bool> showsFinger_{this, "showsFinger"};
  Property<bool> expires_{this, "expires"};
};
