// LastOrderCard names the player's newest deposit order and leads back to its payment. Without an order it
// tells which deposits have arrived while the deposit page was open or a game was in front.

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"
#include "wallet/payment/LastOrder.h"

namespace {

class LastOrderCard : public UIComponent {
 public:
  Part<TextItem> AmountText{this, "LastOrderAmountText"};
  Part<TextItem> OrderText{this, "LastOrderText"};
  Part<TextItem> HintText{this, "LastOrderHint"};
  Part<ButtonItem> PayBtn{this, "PayBtn"};
  Part<ButtonItem> CopyAddressBtn{this, "CopyAddressBtn"};
  Part<ButtonItem> DismissBtn{this, "DismissBtn"};

 protected:
  void OnCreate() override {
    LastOrder& last = LastOrder::Instance();
    Listen(last.Changed, [this] { Draw(); });
    Listen(PlayerInformation::Instance().LoginStateChange, [this] { Draw(); });
    OnTap(PayBtn, [&last] { last.Open(); });
    OnTap(CopyAddressBtn, [&last] { CopyWithToast(last.Order().PayResult->PayLink); });
    OnTap(DismissBtn, [&last] { last.Forget(); });
    // PopBetReward has told the player of the arrived deposits, unless a game still keeps that notice back.
    if (LobbyGameListData::Instance().WebSocketInfo.RechargeAdd.IsZero()) last.ForgetArrived();
    Draw();
  }

 private:
  void Draw() {
    const LastOrder& last = LastOrder::Instance();
    const TextData arrived{{"Money", last.Arrived()}};
    const bool hasArrived = !last.Arrived().isEmpty();
    Object()->SetActive(last.IsThere() || hasArrived);
    if (last.IsThere()) return DrawOrder(last, hasArrived ? TextOf("OnlinePaymentWndArrived", arrived) : "");
    if (!hasArrived) return;
    way_.Set("arrived");
    AmountText->SetText(TextOf("DepositArrived", arrived));
    OrderText->SetText(TextOf("DepositArrivedHint"));
    HintText->SetText({});
  }

  void DrawOrder(const LastOrder& last, const QString& warning) {
    static constexpr const char* kWays[] = {"code", "page", "transactions"};
    way_.Set(kWays[static_cast<int>(last.WayBack())]);
    const DepositPayLink& order = last.Order();
    AmountText->SetText(TextOf("DepositLastOrder", {{"Money", Money::Text(order.PayResult->OrderMoney)}}));
    OrderText->SetText(
        TextOf("DepositOfChannel", {{"Channel", last.Channel().Name}, {"OrderNumber", order.OrderNo}}));
    HintText->SetText(warning.isEmpty() ? TextOf("DepositLastOrderHint") : warning);
  }

  Property<QString> way_{this, "way"};
};

}  // namespace

REGISTER_COMPONENT(LastOrderCard);
