/*
 * Builds a tab for each pay account and keeps track of the chosen one by its item. A tap moves the
 * mark before it runs the caller's action, which must not be empty.
 */
#include "wallet/deposit/PaymentWayScroll.h"

class PaymentWay : public UIComponent {
 public:
  void SetData(const PayAccount& payAccount, Action clickAction) {
    Object()->setObjectName("Account " + payAccount.Id);
    payAccountText_->SetText(payAccount.Name);
    OnTap(button_, std::move(clickAction));
  }

 private:
  Part<ButtonItem> button_{this, "Button"};
  Part<TextItem> payAccountText_{this, "PayAccountText"};
};

REGISTER_COMPONENT(PaymentWay);
REGISTER_COMPONENT(PaymentWayScroll);

void PaymentWayScroll::SetData(const std::vector<PayAccount>& payAccounts,
                               std::function<void(const PayAccount&)> clickAction) {
  // Let go of the item before the tabs are cleared, so that the property doesn't point to a
  // removed tab.
  selected_.Set(nullptr);
  tabs_.Clear();
  for (const PayAccount& account : payAccounts) {
    PaymentWay& tab = tabs_.Add();
    tab.SetData(account, [=, this, &tab] {
      selected_.Set(tab.Object());
      clickAction(account);
    });
  }
  if (!tabs_.empty()) selected_.Set((*tabs_.begin())->Object());
}
