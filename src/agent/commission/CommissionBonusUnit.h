#pragma once

// A row for one of the settlements that CommissionBonusPage holds. Nothing in the client lists them.

#include "services/activity/referral/Commission.h"
#include "ui/lists/ScrollerCellViewEX.h"

class CommissionBonusUnit : public RecordCell<CommissionBonusDetailData> {
 public:
  Part<TextItem> DayText{this, "DayText"};
  Part<TextItem> StateText{this, "StateText"};
  Part<TextItem> BonusText{this, "BonusAmount"};

 protected:
  void Show(const CommissionBonusDetailData& settlement) override;

 private:
  void SetStateText(ReceiveStatus status);
};

// The row below the last settlement.
class CommissionBonusEndUnit : public ScrollerCellViewEX {};
