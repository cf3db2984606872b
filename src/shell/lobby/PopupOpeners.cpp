// The openers of DialogManager that have a gate, or whose popup lies on a lower floor.

#include "localization/MessageLibrary.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/captcha/VerificationUnit.h"
#include "ui/inputs/LanguageSelector.h"

// The game has to go before the popup is shown, so the order of the two calls matters. Without a
// lobby there is no game to leave, and the popup opens at once.
void DialogManager::ShowPopLogin(Action afterLoginAction, Action closeAction) {
  // A game closes first: its session was lost, and no popup would stay above it.
  if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->LeaveGame();
  ShowPopLoginAndRegister(LoginOperation::Login, std::move(afterLoginAction), std::move(closeAction));
}

void DialogManager::ShowPopRegister(Action afterLoginAction, Action closeAction) {
  // Login, registration and guest upgrade share one opener and differ only in the LoginOperation.
  ShowPopLoginAndRegister(LoginOperation::Register, std::move(afterLoginAction), std::move(closeAction));
}

void DialogManager::ShowPopGuestToFormal(Action afterLoginAction, Action closeAction) {
  ShowPopLoginAndRegister(LoginOperation::GuestUpgrade, std::move(afterLoginAction), std::move(closeAction));
}

void DialogManager::ShowCustomerService() {
  CustomerServiceController::OpenPopup();
}

// Defined here, where a control of the ui folder can reach the shell's DialogManager.
void LanguageSelector::ClickLanguageBtn() {
  UIGlobal::DialogManager().ShowSwitchLanguageMenu(Type, RelativePos);
}

void DialogManager::ShowVerificationUnit(std::function<void(const QString&)> callBackAction,
                                         Action closeAction, const QString& reason) {
  // Show takes the close action ahead of the popup's own inputs, the reverse of this method's
  // order.
  Show<VerificationUnit>(PopupVerificationUnitAssetsName, std::move(closeAction), std::move(callBackAction),
                         reason);
}

void DialogManager::ShowPopReceiveWnd(const QString& receiveText, Action closeAction) {
  // Wraps the single text as a list of one line and calls the overload for lists. A receiveText of
  // "50" gives one line, labelled with the text of TotalRewardBonusText and showing 50.
  const ReceiveData line{.ContentText = MessageLibrary::GetTextString("TotalRewardBonusText"),
                         .ReceiveWndText = receiveText};
  ShowPopReceiveWnd(std::vector{line}, std::move(closeAction));
}

void DialogManager::AskForNewPassword(Action closed) {
  // The lobby is looked up when the player confirms, not when the prompt opens, because it may
  // have gone in between.
  const auto openWindow = [closed] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) {
      lobby->OpenSecurityCenterResetPasswordWnd(closed);
    } else if (closed) {
      // Without a lobby no window can open that would run closed later, so it runs now and the
      // caller's flow goes on.
      closed();
    }
  };
  ShowPopPrompt({.Title = MessageLibrary::GetTextString("PopPromptTitleRemind"),
                 .Content = MessageLibrary::GetTextString("ResetPasswordPopContent"),
                 .ComfirmAction = openWindow,
                 .ComfirmBtnName = MessageLibrary::GetTextString("SecurityCenterPasswordBtn")});
}
