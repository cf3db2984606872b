#pragma once

// A bonus that waits to be received, with the bets and the rate that it came from.

#include "services/activity/ActivityClaims.h"
#include "ui/lists/ScrollerCellViewEX.h"

struct Giveaway {
  UnReceiveBonusRecordData Data;
  std::function<void(const UnReceiveBonusRecordData&)> ClickAction;
};

class GiveawayWndItem : public RecordCell<Giveaway> {
 public:
  Part<TextItem> Title{this, "Title"};
  Part<TextItem> BetMoney{this, "BetMoney"};
  Part<TextItem> RebateProportion{this, "RebateProportion"};
  Part<TextItem> GiveBackBonus{this, "GiveBackBonus"};
  Part<ButtonItem> ReceiveButton{this, "ReceiveButton"};

  // Whether the bonus makes up for a loss.
  Property<bool> CoversLoss{this, "coversLoss"};

 protected:
  void OnCreate() override;
  void Show(const Giveaway& shown) override;
};
