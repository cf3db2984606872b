#pragma once

// The popup that lists the awards of a loss cover day by day.

#include "services/activity/ActivityClaims.h"
#include "ui/BasePopup.h"
#include "ui/lists/ScrollerEX.h"

class PopProfitLossRecord : public BasePopup {
 public:
  void SetData(const std::vector<RebackWaterAndProfitLossAwardRecordData>& datas, Action closeAction);

 protected:
  virtual const char* RevenueTitleKey() const { return "PopProfitLossRecordBetAndProfit"; }

 private:
  Part<TextItem> RevenueTitle{this, "RevenueTitle"};
  Part<ScrollerEX> Records{this, "Records"};
  Property<int> count_{this, "count"};
};
