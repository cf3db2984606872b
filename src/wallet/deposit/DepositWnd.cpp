// The window around the deposit page, and the openers of both.

#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/BaseCanvasWnd.h"
#include "wallet/deposit/DepositPage.h"

namespace {

class DepositWnd : public BaseCanvasWnd {
 public:
  Part<ButtonItem> HomeBtn{this, "HomeBtn"};
  Part<DepositPage> Page{this, "Page"};

  void SetData(const Decimal& defaultAmount, const Ref<ReliefRechargeResult>& relief, Action backAction) {
    BindBack(std::move(backAction));
    OnTap(HomeBtn, [this] {
      Close();
      if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->BackToLobbyHomeWnd();
    });
    Page->SetData(defaultAmount, relief, [this] { Close(); });
  }
};

}  // namespace

REGISTER_COMPONENT(DepositWnd);

void LobbyScene::LoadDepositWnd(Action closeAction, const Decimal& amount,
                                const Ref<ReliefRechargeResult>& relief) {
  // Another player may have logged in on the way here.
  const Ref<ReliefRechargeResult> won = relief && relief->IsAnothers() ? nullptr : relief;
  // A popup above the open deposit window may send the player to that same window.
  if (IsCurrentWnd(LobbyWindows::DepositWndAssets.AssetsName)) {
    if (auto* const open = GetLobbyComponent<DepositWnd>(LobbyWindows::DepositWndAssets.AssetsName))
      return open->Page->TakeUp(amount, won);
  }
  ShowWnd<DepositWnd>(LobbyWindows::DepositWndAssets, std::move(closeAction), amount, won);
}

void LobbyScene::LoadDepositPage(Action closeAction, const Decimal& amount) {
  ShowWnd<DepositPage>(LobbyWindows::DepositPageAssets, std::move(closeAction), amount,
                       Ref<ReliefRechargeResult>());
}
