// The order that the player has still to pay, with the way back to its payment, until its money has arrived.

#include "data/PlayerInformation.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"
#include "wallet/payment/WaitingPayment.h"

namespace {

// Keeps no copy of the order: each Draw reads WaitingPayment anew. The buttons act on
// WaitingPayment too, and a dismissal comes back to the card through Changed.
class WaitingPaymentCard : public UIComponent {
 public:
  Part<TextItem> AmountText{this, "WaitingAmountText"};
  Part<TextItem> OrderText{this, "WaitingOrderText"};
  Part<ButtonItem> PayBtn{this, "PayBtn"};
  Part<ButtonItem> CopyAddressBtn{this, "CopyAddressBtn"};
  Part<ButtonItem> DismissBtn{this, "DismissBtn"};

 protected:
  void OnCreate() override {
    WaitingPayment& payment = WaitingPayment::Instance();
    // An arrival is announced only on a card that was there when it happened. A card created later
    // drops the finished order before it starts to listen, and so begins hidden.
    if (payment.HowFar() == WaitingPayment::Stage::Arrived) payment.Forget();
    Listen(payment.Changed, [this] { Draw(); });
    // HowFar also depends on who is present, and WaitingPayment raises Changed only for a new
    // stage. Without this a login could leave another player's order on the screen.
    Listen(PlayerInformation::Instance().LoginStateChange, [this] { Draw(); });
    OnTap(PayBtn, [&payment] { payment.Pay(); });
    OnTap(CopyAddressBtn, [&payment] { CopyWithToast(payment.Order().PayResult->PayLink); });
    OnTap(DismissBtn, [&payment] { payment.Forget(); });
    Draw();
  }

 private:
  void Draw() {
    const WaitingPayment& payment = WaitingPayment::Instance();
    const bool isThere = payment.HowFar() != WaitingPayment::Stage::None;
    Object()->SetActive(isThere);
    // Order dereferences a pointer that is unset until the first Begin, so it mustn't be called at
    // stage None.
    if (!isThere) return;
    const DepositPayLink& order = payment.Order();
    const bool hasArrived = payment.HowFar() == WaitingPayment::Stage::Arrived;
    // Both flags are set at each draw, since a new order of the other kind may replace this one on
    // the same card.
    hasArrived_.Set(hasArrived);
    hasCode_.Set(order.HasPayCode());
    // The order's own amount serves for both texts, because only a deposit of exactly that amount
    // leads to Arrived.
    AmountText->SetText(TextOf(hasArrived ? "DepositArrived" : "DepositWaitsForPayment",
                               {{"Money", Money::Text(order.PayResult->OrderMoney)}}));
    OrderText->SetText(
        TextOf("DepositOfChannel", {{"Channel", payment.Channel().Name}, {"OrderNumber", order.OrderNo}}));
  }

  Property<bool> hasArrived_{this, "hasArrived"};
  Property<bool> hasCode_{this, "hasCode"};
};

}  // namespace

REGISTER_COMPONENT(WaitingPaymentCard);
