#pragma once

// One row of the popup with the audit rates (AuditRateRow in QML): how much of the bets in one kind of game
// counts as turnover.

#include "services/wallet/WithdrawAuditModels.h"
#include "ui/UIComponent.h"

class PopupCostDetailsHelpUnit : public UIComponent {
 public:
  Part<TextItem> TypeNameText{this, "TypeNameText"};
  Part<TextItem> RateText{this, "RateText"};
  Part<QQuickItem> Recommend{this, "Recommend"};

  void SetData(const ActivityBonusAuditRateData& data);
};
