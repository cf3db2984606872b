#pragma once

// The rows of a list of settlements, which CommissionBonusPage holds and pages. Nothing in the client lists
// them.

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

// Stands below the last one.
class CommissionBonusEndUnit : public ScrollerCellViewEX {};
