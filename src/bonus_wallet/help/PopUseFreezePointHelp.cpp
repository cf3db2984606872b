// The popup that tells in moving examples how points or coins are spent on a card, or how coins are earned
// for it.

#include "bonus_wallet/InviteFriend.h"
#include "bonus_wallet/help/AllocationOffer.h"
#include "bonus_wallet/help/ExampleCard.h"
#include "data/LobbyGameListData.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"

namespace {

class PopUseFreezePointHelp : public BasePopup {
 public:
  Part<ButtonItem> CustomerBtn{this, "CustomerBtn"};
  Part<ExampleCard> GuideCard{this, "GuideCard"};
  Part<TextItem> SubText{this, "SubText"};

  void SetData(UseFreezePointHelpType type, Action closeAction) {
    BindClose(std::move(closeAction));
    const bool isGuide = type == UseFreezePointHelpType::Guide;
    page_.Set(isGuide ? "guide" : type == UseFreezePointHelpType::Recommend ? "coins" : "points");
    OnTap(CustomerBtn, [this, isGuide] { isGuide ? GoInvite() : AskCustomerService(); });
    if (!isGuide) CustomerServiceController::HideWithoutPage(*CustomerBtn);
    GuideCard->SetData({99900, 0, 99000});
    SubText->SetText(TextOf("UseFreezePointHelp_7", {{"GameName", LobbyGameListData::Instance().GameName}}));
    Run(CheckShowAuto());
  }

 private:
  Task<> CheckShowAuto() {
    const bool isOffered = co_await OffersAutoAllocation();
    offersAllocation_.Set(isOffered);
  }

  void GoInvite() {
    if (!CanInviteFriend()) return UserNotices::Toast(TextOf("GuideUseUnlockCoinHelpNoAgent"));
    // The popup with the reward, from which the player came to this help, would cover the page.
    UIGlobal::DialogManager().ClearAllPopupDialog();
    InviteFriend();
  }

  void AskCustomerService() {
    CustomerServiceController::OpenPopup();
    Close();
  }

  Property<QString> page_{this, "page"};
  Property<bool> offersAllocation_{this, "offersAllocation"};
};

}  // namespace

REGISTER_COMPONENT(PopUseFreezePointHelp);

void DialogManager::ShowPopUseFreezePointHelp(UseFreezePointHelpType bonusType, Action closeAction) {
  Show<PopUseFreezePointHelp>(PopUseFreezePointHelpAssetsName, std::move(closeAction), bonusType);
}
