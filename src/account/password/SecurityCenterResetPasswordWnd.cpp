/*
 * Changes a password from three fields: the old one, the new one and its repetition. SetData links
 * them to the button, so that each change asks CanSubmit again, while the end of an edit in the
 * second or third field compares it with another one. ClickEditBtn sends the change and carries
 * its result into the remembered login and the profile before the window closes.
 */
#include "account/password/SecurityCenterResetPasswordWnd.h"

#include "account/ProfileChange.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/RememberedLogin.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"

REGISTER_COMPONENT(SecurityCenterResetPasswordWnd);

void LobbyScene::OpenSecurityCenterResetPasswordWnd(Action closeAction) {
  ShowWnd<SecurityCenterResetPasswordWnd>(LobbyWindows::SecurityCenterResetPasswordWndAssets,
                                          std::move(closeAction));
}

void SecurityCenterResetPasswordWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  NewPasswordInput->SetData([this] { CheckNewPasswordInput(); });
  ConfirmPasswordInput->SetData([this] { CheckConfirmPasswordInput(); });
  for (auto* field : {OldPasswordInput.Get(), NewPasswordInput.Get(), ConfirmPasswordInput.Get()}) {
    Listen(field->Changed, [this] { EditBtn->SetInteractable(CanSubmit()); });
    Listen(field->PasswordInputField->InputField->Submitted, [this](const QString&) { EditBtn->Click(); });
  }
  OnTap(EditBtn, &SecurityCenterResetPasswordWnd::ClickEditBtn);
}

void SecurityCenterResetPasswordWnd::CheckNewPasswordInput() {
  const QString& password = NewPasswordInput->Password();
  // An empty new password is left out, because it would equal an empty old one and get the wrong
  // warning.
  if (!password.isEmpty() && password == OldPasswordInput->Password())
    NewPasswordInput->SetWarning(TextOf("NewPasswordSameError"));
}

void SecurityCenterResetPasswordWnd::CheckConfirmPasswordInput() {
  const QString& repeated = ConfirmPasswordInput->Password();
  if (!repeated.isEmpty() && repeated != NewPasswordInput->Password())
    ConfirmPasswordInput->SetWarning(TextOf("CheckPasswordNotSameError"));
}

// Doesn't check the length of the new password, because the server does.
bool SecurityCenterResetPasswordWnd::CanSubmit() const {
  const QString& old = OldPasswordInput->Password();
  const QString& chosen = NewPasswordInput->Password();
  return !old.isEmpty() && !chosen.isEmpty() && chosen != old && chosen == ConfirmPasswordInput->Password();
}

Task<> SecurityCenterResetPasswordWnd::ClickEditBtn() {
  const auto player = co_await ProfileChange::NeedProfile();
  if (!player) co_return;

  PlayerInformation& information = PlayerInformation::Instance();
  // The ticket is drawn and the password copied before the request, as the session and the field
  // may both change during the wait.
  const PlayerSession::Ticket session;
  const LoadingScope loading;
  const QString password = NewPasswordInput->Password();
  const auto answer = co_await AnswerOf(
      "the change of the password",
      AccountService::ChangePasswordAsync(OldPasswordInput->Password(), password, password));
  // The remembered login may be somebody else's, as this player may have come in as a guest or with an
  // outside identity. So it is changed only under one of his own names.
  const QStringList ownNames{player->Username, player->Phone, player->Email};
  // Without a known answer the server may hold either password. So the remembered login is only
  // marked as doubtful, and the profile is fetched again without a wait for it here.
  if (answer.IsUnknown()) {
    for (const QString& name : ownNames) RememberedLogin::PutInDoubt(name, password);
    Forget("the profile after a change",
           Attempt("the profile after a change", [&] { return information.RefreshPlayerInfoData(); }));
  }
  // Without a confirmed change the window stays open and the remembered login doesn't get the new
  // password.
  if (!DoneOrToast(answer, TextOf("ResetPasswordOutcomeUnknown"))) co_return;
  for (const QString& name : ownNames) RememberedLogin::ChangePassword(name, password);
  UserNotices::ToastSuccess(TextOf("ResetPasswordWndSuccessful"));

  const auto endReminder = [](PlayerInfoData& profile) {
    profile.IsShowResetPopup = profile.IsShowResetIcon = false;
  };
  // Both flags are cleared here, so that the reminder ends even when the refresh below is late.
  // The held profile is touched only in the same session, as it may belong to another player by
  // now.
  endReminder(*player);
  if (session.IsCurrent()) information.HoldInProfile(endReminder);
  co_await WaitAtMost(kAsidePatienceMilliseconds, information.RefreshPlayerInfoData());
  Close();
}
