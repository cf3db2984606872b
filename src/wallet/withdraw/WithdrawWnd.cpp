// The withdrawal window. A guest can't withdraw, and is offered a full account instead.

#include "data/PlayerInformation.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/BaseCanvasWnd.h"
#include "wallet/withdraw/WithdrawalPage.h"

namespace {

class WithdrawWnd : public BaseCanvasWnd {
 public:
  Part<::WithdrawalPage> WithdrawalPage{this, "WithdrawalPage"};
  Part<QQuickItem> GuestWithdrawalPage{this, "GuestWithdrawalPage"};
  Part<ButtonItem> GuestAccountUpgradeBtn{this, "GuestAccountUpgradeBtn"};

  void SetData(Action backAction) {
    BindBack(backAction);
    if (!ShowPage(backAction)) return;

    // The server may tell late that the player is a member and no guest.
    becomesMember_ = PlayerInformation::Instance().PlayerInfoDataCallBack.Subscribe(
        [this, backAction, session = PlayerSession::Ticket()] {
          if (session.IsCurrent() && !ShowPage(backAction)) becomesMember_.End();
        });
    // A guest who logs out may come back as a member, for whom the guests' page would be wrong.
    Listen(PlayerSession::Changed(), [this] {
      if (!PlayerInformation::Instance().IsLogin()) Close();
    });
    const auto upgradeAfterAction = [backAction] {
      backAction();
      LobbyScene::Instance()->OpenLobbyHomeWnd();
    };
    OnTap(GuestAccountUpgradeBtn,
          [upgradeAfterAction] { UIGlobal::DialogManager().ShowPopGuestToFormal(upgradeAfterAction); });
  }

 private:
  // Shows the guests' page or the members'. True for the guests'.
  bool ShowPage(const Action& backAction) {
    const bool isGuest = PlayerInformation::Instance().IsGuest();
    GuestWithdrawalPage->setVisible(isGuest);
    WithdrawalPage->Object()->SetActive(!isGuest);
    if (!isGuest) WithdrawalPage->SetData(backAction);
    return isGuest;
  }

  Subscription becomesMember_;
};

}  // namespace

REGISTER_COMPONENT(WithdrawWnd);

void LobbyScene::LoadWithdrawWnd(Action closeAction) {
  ShowWnd<WithdrawWnd>(LobbyWindows::WithdrawWndAssets, std::move(closeAction));
}
