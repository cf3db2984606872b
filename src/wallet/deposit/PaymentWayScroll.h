#pragma once

// PaymentWayScroll shows a channel's pay accounts as tabs.

#include "services/wallet/DepositChannelModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"

class PaymentWay;

class PaymentWayScroll : public UIComponent {
 public:
  // Marks the first tab as chosen, without running the action.
  void SetData(const std::vector<PayAccount>& payAccounts,
               std::function<void(const PayAccount&)> clickAction);

 private:
  UnitGroup<PaymentWay> tabs_{this, "TagTemplate"};
  Property<QQuickItem*> selected_{this, "selectedTab"};
};
