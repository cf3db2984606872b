#pragma once

// The tabs of a channel's pay accounts.

#include "services/wallet/DepositChannelModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"

class PaymentWay;

class PaymentWayScroll : public UIComponent {
 public:
  // Lights the first, without running the action.
  void SetData(const std::vector<PayAccount>& payAccounts,
               std::function<void(const PayAccount&)> clickAction);

 private:
  UnitGroup<PaymentWay> tabs_{this, "TagTemplate"};
  Property<QQuickItem*> selected_{this, "selectedTab"};
};
