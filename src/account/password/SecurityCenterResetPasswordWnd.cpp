#include "account/password/SecurityCenterResetPasswordWnd.h"

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/account/AccountManager.h"
#include "engine/Guard.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"

namespace {

// The remembered login may be another's: this player may have come in as a guest or with an outside identity.
void RememberNewPassword(const PlayerInfoData& player, const QString& password) {
  const QStringList ownNames{player.Username, player.Phone, player.Email};
  const QString remembered = PreferenceData::GetLoginUserName();
  const bool isRemembered = !remembered.isEmpty() && ownNames.contains(remembered, Qt::CaseInsensitive);
  if (isRemembered) PreferenceData::SetLoginPassword(password);
  const QString saved = isRemembered ? remembered : player.Username;
  if (AccountManager::CheckAccount(saved)) AccountManager::UseAccount(saved, password);
}

}  // namespace

REGISTER_COMPONENT(SecurityCenterResetPasswordWnd);

void LobbyScene::OpenSecurityCenterResetPasswordWnd(Action closeAction) {
  ShowWnd<SecurityCenterResetPasswordWnd>(LobbyWindows::SecurityCenterResetPasswordWndAssets,
                                          std::move(closeAction));
}

void SecurityCenterResetPasswordWnd::SetData(Action backAction) {
  BindBack(std::move(backAction));
  NewPasswordInput->SetData([this] { CheckNewPasswordInput(); });
  ConfirmPasswordInput->SetData([this] { CheckConfirmPasswordInput(); });
  for (auto* field : {OldPasswordInput.Get(), NewPasswordInput.Get(), ConfirmPasswordInput.Get()})
    Listen(field->Changed, [this] { EditBtn->SetInteractable(CanSubmit()); });
  OnTap(EditBtn, &SecurityCenterResetPasswordWnd::ClickEditBtn);
}

void SecurityCenterResetPasswordWnd::CheckNewPasswordInput() {
  const QString& password = NewPasswordInput->Password();
  if (!password.isEmpty() && password == OldPasswordInput->Password())
    NewPasswordInput->SetWarning(TextOf("NewPasswordSameError"));
}

void SecurityCenterResetPasswordWnd::CheckConfirmPasswordInput() {
  const QString& repeated = ConfirmPasswordInput->Password();
  if (!repeated.isEmpty() && repeated != NewPasswordInput->Password())
    ConfirmPasswordInput->SetWarning(TextOf("CheckPasswordNotSameError"));
}

// Whether the new one is long enough is the server's to say.
bool SecurityCenterResetPasswordWnd::CanSubmit() const {
  const QString& old = OldPasswordInput->Password();
  const QString& chosen = NewPasswordInput->Password();
  return !old.isEmpty() && !chosen.isEmpty() && chosen != old && chosen == ConfirmPasswordInput->Password();
}

Task<> SecurityCenterResetPasswordWnd::ClickEditBtn() {
  PlayerInformation& information = PlayerInformation::Instance();
  const auto player = information.PlayerData();
  if (!information.IsLogin() || !player) co_return;

  const PlayerSession::Ticket session;
  const LoadingScope loading;
  const QString password = NewPasswordInput->Password();
  const bool isChanged = co_await DoneOrToast(
      "the change of the password",
      AccountService::ChangePasswordAsync(OldPasswordInput->Password(), password, password));
  if (!isChanged) co_return;
  RememberNewPassword(*player, password);
  UserNotices::ToastSuccess(TextOf("ResetPasswordWndSuccessful"));

  co_await information.RefreshPlayerInfoData();
  if (const auto& fresh = information.PlayerData(); fresh && session.IsCurrent())
    fresh->IsShowResetPopup = fresh->IsShowResetIcon = false;
  Close();
}
