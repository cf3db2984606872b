#include "start/login/LoginNotices.h"

#include "localization/MessageLibrary.h"
#include "shell/entry/PopupProcess.h"
#include "shell/popups/DialogManager.h"

namespace {

PopupProcess::Opener OpenerOf(PromptRequest notice) {
  return [notice = std::move(notice)](PopupProcess::Action next) {
    PromptRequest prompt = notice;
    prompt.CloseAction = std::move(next);
    UIGlobal::DialogManager().ShowPopPrompt(std::move(prompt));
  };
}

}  // namespace

// Comes up on the deposit page, too, because what the player deposits there goes to the guest.
void LoginNotices::GuestStandsIn() {
  PopupProcess::ShowRewardInTurn(OpenerOf({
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
  }));
}

void LoginNotices::PasswordHolds(bool isNewOne) {
  PopupProcess::ShowInTurn(OpenerOf(
      {.Title = MessageLibrary::GetTextString("PasswordHoldsTitle"),
       .Content = MessageLibrary::GetTextString(isNewOne ? "NewPasswordHolds" : "FormerPasswordHolds")}));
}
