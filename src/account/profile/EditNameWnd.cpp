/*
 * Edits nickname and avatar in one form and saves both with one request. SetData fills the form
 * from the known profile and starts LoadAvatars, whose choices appear later. The chosen avatar
 * lives in iconPath_, and SelectAvatar brings the preview and the existing units in line with it.
 * Save waits for the profile, the request and a possible reward claim in turn, then reports the
 * name and closes.
 */
#include "account/profile/EditNameWnd.h"

#include "account/BindReward.h"
#include "account/ProfileChange.h"
#include "data/DataOrLog.h"
#include "data/PlayerInformation.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"

class EditAvatarUnit : public UIComponent {
 public:
  Part<ButtonItem> MainBtn{this, "AvatarChoice"};
  Part<PictureSlot> AvatarImage{this, "AvatarImage"};
  Property<bool> SelectFrame{this, "selected"};
  QString IconPath;

  void SetData(const QString& iconPath, Action clickAction) {
    IconPath = iconPath;
    AvatarImage->Load(iconPath);
    OnTap(MainBtn, std::move(clickAction));
  }
};

REGISTER_COMPONENT(EditAvatarUnit);
REGISTER_COMPONENT(EditNameWnd);

void DialogManager::ShowEditNameWnd(std::function<void(const QString&)> successAction, Action closeAction) {
  Show<EditNameWnd>(EditNameWndAssetsName, std::move(closeAction), std::move(successAction));
}

void EditNameWnd::SetData(std::function<void(const QString&)> onConfirm, Action onClose) {
  BindClose(std::move(onClose), Background::Stays);
  OnConfirmAction = std::move(onConfirm);
  OnTap(CancelButton, &EditNameWnd::Close);
  OnTap(ConfirmButton, &EditNameWnd::Save);
  Listen(NameInputField->InputField->Submitted, [this](const QString&) { ConfirmButton->Click(); });

  if (const auto& player = PlayerInformation::Instance().PlayerData()) {
    OldName = player->Nickname;
    SelectAvatar(player->ProfileIcon);
  }
  NameInputField->InputField->SetCharacterLimit(CHAR_LIMIT);
  NameInputField->SetInputText(OldName);
  Run(LoadAvatars());
}

Task<> EditNameWnd::LoadAvatars() {
  const auto paths = co_await DataOrLog("the avatars", AccountService::GetProfileIconPathAsync());
  // Hidden before the result is tested, so the spinner also stops after a failure.
  AvatarSpinner->setVisible(false);
  if (!paths) co_return;
  for (const QString& path : *paths) {
    if (path.isEmpty()) continue;
    EditAvatarUnits.push_back(Scene::Make<EditAvatarUnit>(*EditAvatarUnitTemplate, AvatarContent.Get()));
    EditAvatarUnits.back()->SetData(path, [this, path] { SelectAvatar(path); });
    // SetData may have chosen the avatar before this unit existed, so SelectAvatar couldn't mark
    // it then.
    EditAvatarUnits.back()->SelectFrame.Set(path == iconPath_);
  }
}

void EditNameWnd::SelectAvatar(const QString& iconPath) {
  iconPath_ = iconPath;
  Preview->Load(iconPath);
  for (const auto& unit : EditAvatarUnits) unit->SelectFrame.Set(unit->IconPath == iconPath);
}

Task<> EditNameWnd::Save() {
  const QString name = NameInputField->InputField->Text();
  if (name.isEmpty()) co_return UserNotices::Toast(TextOf("InputCantEmpty"));
  // The profile is needed for its id and for the avatar to fall back on.
  const auto player = co_await ProfileChange::NeedProfile();
  if (!player) co_return;

  const PlayerSession::Ticket session;
  const LoadingScope loading;
  // The form has no avatar yet if the profile came after it had opened.
  const QString icon = iconPath_.isEmpty() ? player->ProfileIcon : iconPath_;
  const bool isSaved = co_await ProfileChange::Make(
      "saving the profile", AccountService::EditProfileAsync(player->Id, name, icon),
      [name, icon](const PlayerInfoData& saved) {
        // The name is compared without outer spaces: " Ann " in the field matches a saved "Ann".
        return saved.Nickname == name.trimmed() && saved.ProfileIcon == icon;
      });
  if (!isSaved || !session.IsCurrent()) co_return;
  // Reached only after a successful save in the same session, so the values can't land in another
  // player's profile.
  PlayerInformation::Instance().HoldInProfile([name = name.trimmed(), icon](PlayerInfoData& saved) {
    saved.Nickname = name;
    saved.ProfileIcon = icon;
  });

  // An unchanged name stops the condition early, so saving only an avatar claims no reward.
  const bool isClaimed =
      name != OldName && (co_await BindReward::ClaimEarned(TaskRewardType::NICKNAME)).has_value();
  if (!isClaimed) UserNotices::ToastSuccess(TextOf("RequestSuccess"));
  // The claim may have taken a while, so the session is tested once more before the caller hears
  // of the name.
  if (OnConfirmAction && session.IsCurrent()) OnConfirmAction(name);
  Close();
}
