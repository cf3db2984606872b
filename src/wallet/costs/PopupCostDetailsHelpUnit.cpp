/*
 * Fills one row from one rate record: the name, the formatted rate and the recommendation mark.
 */
#include "wallet/costs/PopupCostDetailsHelpUnit.h"

#include "ui/text/Money.h"

REGISTER_COMPONENT(PopupCostDetailsHelpUnit);

void PopupCostDetailsHelpUnit::SetData(const ActivityBonusAuditRateData& data) {
  TypeNameText->SetText(data.ApiTypeName);
  RateText->SetText(Money::Figure(data.Rate));
  Recommend->setVisible(data.IsRecommend);
}
