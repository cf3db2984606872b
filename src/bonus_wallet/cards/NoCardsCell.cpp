#include "bonus_wallet/InviteFriend.h"
#include "ui/lists/ScrollerCellViewEX.h"

namespace {

// The row of a list without cards, which shows the way to earn coins.
class NoCardsCell : public ScrollerCellViewEX {
  Part<ButtonItem> goToPromotionsBtn_{this, "GoToPromotionsBtn"};

  void OnCreate() override {
    goToPromotionsBtn_->setVisible(CanInviteFriend());
    OnTap(goToPromotionsBtn_, [] { InviteFriend(); });
  }
};

}  // namespace

REGISTER_COMPONENT(NoCardsCell);
