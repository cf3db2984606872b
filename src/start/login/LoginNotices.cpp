#include "start/login/LoginNotices.h"

#include "localization/MessageLibrary.h"
#include "shell/entry/PopupProcess.h"
#include "shell/popups/DialogManager.h"

namespace {

void TellInTurn(PromptRequest notice) {
  PopupProcess::ShowInTurn([notice](PopupProcess::Action next) {
    PromptRequest prompt = notice;
    prompt.CloseAction = std::move(next);
    UIGlobal::DialogManager().ShowPopPrompt(std::move(prompt));
  });
}

}  // namespace

void LoginNotices::GuestStandsIn() {
  TellInTurn({
      .Title = MessageLibrary::GetTextString("GuestStandsInTitle"),
      .Content = MessageLibrary::GetTextString("GuestStandsIn"),
      .ComfirmAction =
          [] {
            // The guest is logged out first, or the login popup wouldn't open.
            UIGlobal::CleanPlayerLoginCookie();
            UIGlobal::DialogManager().ShowPopLogin();
          },
      .ShowCancelBtn = true,
      .ComfirmBtnName = MessageLibrary::GetTextString("HomeLogin"),
      .CancelBtnName = MessageLibrary::GetTextString("GuestStandsInStay"),
      .OpenBackgroundClose = false,
  });
}

void LoginNotices::PasswordHolds(bool isNewOne) {
  TellInTurn(
      {.Title = MessageLibrary::GetTextString("PasswordHoldsTitle"),
       .Content = MessageLibrary::GetTextString(isNewOne ? "NewPasswordHolds" : "FormerPasswordHolds")});
}
