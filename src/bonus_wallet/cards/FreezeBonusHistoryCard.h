#pragma once

// A bonus card of either send way without buttons: in the history, and in the popup that spends on it.

#include "bonus_wallet/cards/CardFace.h"
#include "ui/lists/ScrollerCellViewEX.h"

class FreezeBonusHistoryCard : public RecordCell<BonusCardData> {
 public:
  Part<CardFace> Face{this, "Face"};

 protected:
  void Show(const BonusCardData& card) override;

 private:
  Property<QString> status_{this, "status"};
};
