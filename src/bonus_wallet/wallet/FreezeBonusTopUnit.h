#pragma once

// The head of the bonus wallet: the two funds, the ways to more, and the filter of the cards.

#include "bonus_wallet/cards/FundUnit.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "ui/lists/ScrollerCellViewEX.h"
#include "ui/widgets/SelectTag.h"

struct WalletHead {
  // Absent until a page of cards has come.
  std::optional<AuditBonusWalletData> WalletData;
  GetAutoAllocationData AutoData;
  AuditBonusSendWay SelectSendWay = AuditBonusSendWay::All;
  std::function<void(AuditBonusSendWay)> ClickTagAction;
  std::function<void()> AutoAllocationAction;
};

class FreezeBonusTopUnit : public RecordCell<WalletHead> {
 public:
  Part<FundUnit> BetVolume{this, "BetVolume"};
  Part<FundUnit> RecommendCoin{this, "RecommendCoin"};
  Part<ButtonItem> InviteBtn{this, "InviteBtn"};
  Part<ButtonItem> AutoAllocationBtn{this, "AutoAllocationBtn"};
  Part<ButtonItem> HistoryBtn{this, "HistoryBtn"};
  Part<SelectTag> AllTag{this, "AllTag"};
  Part<SelectTag> FreezeTag{this, "FreezeTag"};
  Part<SelectTag> WithdrawTag{this, "WithdrawTag"};

 protected:
  void OnCreate() override;
  void Show(const WalletHead& head) override;

 private:
  void ShowTag(SelectTag& tag, const char* textKey, AuditBonusSendWay way);

  Property<bool> hasCoins_{this, "hasCoins"};
  Property<bool> invites_{this, "invites"};
  Property<bool> offersAllocation_{this, "offersAllocation"};
  Property<bool> allocates_{this, "allocates"};
};
