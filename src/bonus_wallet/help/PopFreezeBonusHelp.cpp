// The popup with the bonus wallet's help.

#include "bonus_wallet/help/HelpPages.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"

namespace {

// Wraps the shared help pages in a popup and adds a way to customer service, which opens over the
// help without closing it from here.
class PopFreezeBonusHelp : public BasePopup {
 public:
  Part<HelpPages> Pages{this, "HelpPages"};
  Part<ButtonItem> CustomerBtn{this, "CustomerBtn"};

  void SetData(bool isRecommendCoinRedeem, Action closeAction) {
    BindClose(std::move(closeAction));
    OnTap(CustomerBtn, [] { CustomerServiceController::OpenPopup(); });
    // Comes after the tap is bound, and takes the button away where there is no service page to
    // open.
    CustomerServiceController::HideWithoutPage(*CustomerBtn);
    // Runs when the player leaves for the invitation, so that the help doesn't stay open behind
    // it.
    Pages->SetData(isRecommendCoinRedeem, [this] { Close(); });
  }
};

}  // namespace

REGISTER_COMPONENT(PopFreezeBonusHelp);

void DialogManager::ShowPopFreezeBonusHelp(bool isRecommendCoinRedeem, Action closeAction) {
  Show<PopFreezeBonusHelp>(PopFreezeBonusHelpAssetsName, std::move(closeAction), isRecommendCoinRedeem);
}
