#pragma once

// How much of the bets in one kind of game counts as turnover (AuditRateRow in QML).

#include "services/wallet/WithdrawAuditModels.h"
#include "ui/UIComponent.h"

class PopupCostDetailsHelpUnit : public UIComponent {
 public:
  Part<TextItem> TypeNameText{this, "TypeNameText"};
  Part<TextItem> RateText{this, "RateText"};
  Part<QQuickItem> Recommend{this, "Recommend"};

  void SetData(const ActivityBonusAuditRateData& data);
};
