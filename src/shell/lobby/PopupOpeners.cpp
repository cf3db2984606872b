// The openers of DialogManager that have a gate, or whose popup lies on a lower floor.

#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "localization/MessageLibrary.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/captcha/VerificationUnit.h"
#include "ui/inputs/LanguageSelector.h"

void DialogManager::ShowPopLogin(Action afterLoginAction, Action closeAction) {
  // Over a game, whose session was lost, no popup would stay.
  if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->LeaveGame();
  ShowPopLoginAndRegister(LoginOperation::Login, std::move(afterLoginAction), std::move(closeAction));
}

void DialogManager::ShowPopRegister(Action afterLoginAction, Action closeAction) {
  ShowPopLoginAndRegister(LoginOperation::Register, std::move(afterLoginAction), std::move(closeAction));
}

void DialogManager::ShowPopGuestToFormal(Action afterLoginAction, Action closeAction) {
  ShowPopLoginAndRegister(LoginOperation::GuestUpgrade, std::move(afterLoginAction), std::move(closeAction));
}

void DialogManager::ShowCustomerService() {
  CustomerServiceController::OpenPopup();
}

void LanguageSelector::ClickLanguageBtn() {
  UIGlobal::DialogManager().ShowSwitchLanguageMenu(Type, RelativePos);
}

void DialogManager::ShowVerificationUnit(std::function<void(const QString&)> callBackAction,
                                         Action closeAction) {
  Show<VerificationUnit>(PopupVerificationUnitAssetsName, std::move(closeAction), std::move(callBackAction));
}

void DialogManager::ShowPopReceiveWnd(const QString& receiveText, Action closeAction) {
  const ReceiveData line{.ContentText = MessageLibrary::GetTextString("TotalRewardBonusText"),
                         .ReceiveWndText = receiveText};
  ShowPopReceiveWnd(std::vector{line}, std::move(closeAction));
}

void DialogManager::ShowPopupSignIn(Action closeAction) {
  if (CheckOpenDialogWnd(PopADFullPageAssetsName))
    return PreferenceData::SetIsLoginWaitPopADFullPageShowSignIn(true);
  LoadPopupSignIn(std::move(closeAction));
}

void DialogManager::ShowPopADFullPage(const std::vector<PopADUnitData>& popADUnitDatas, Action closeAction) {
  if (!PreferenceData::IsLoginWaitPlayGameWndShow())
    LoadPopADFullPage(popADUnitDatas, std::move(closeAction));
}

void DialogManager::ShowPopPublicityADFullPage(const Ref<PlayerPopUpConfigData>& configData,
                                               const std::vector<PlayerPopUpUnitData>& popADUnitDatas,
                                               Action closeAction) {
  if (!PreferenceData::IsLoginWaitPlayGameWndShow())
    LoadPopPublicityADFullPage(configData, popADUnitDatas, std::move(closeAction));
}

void DialogManager::ShowVIPUpLevel(Action closeAction) {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (!lobby || !lobby->IsCurrentWnd(LobbyWindows::PlayGameWndAssets.AssetsName))
    return Forget("ShowVIPUpLevel", FetchVIPUpLevel(std::move(closeAction)));
  vipUpLevelAfterGame_ = lobby->PlayGameWndExitAction.Subscribe([this] {
    vipUpLevelAfterGame_.End();
    ShowVIPUpLevel();
  });
}

Task<> DialogManager::FetchVIPUpLevel(Action closeAction) {
  const auto pushed = LobbyGameListData::Instance().WebSocketInfo;
  if (pushed.IsUpVIP && !pushed.OldVIPLevel.isEmpty() && !pushed.NewVIPLevel.isEmpty()) {
    const auto info =
        co_await ActivityData::Instance().VIPPromotionInfoAsync(pushed.OldVIPLevel, pushed.NewVIPLevel);
    if (info && IsAlive()) co_return ShowPopupVIPUpLevel(info, std::move(closeAction));
  }
  if (closeAction) closeAction();
}

void DialogManager::AskForNewPassword(Action closed) {
  const auto openWindow = [closed] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) {
      lobby->OpenSecurityCenterResetPasswordWnd(closed);
    } else if (closed) {
      closed();
    }
  };
  ShowPopPrompt({.Title = MessageLibrary::GetTextString("PopPromptTitleRemind"),
                 .Content = MessageLibrary::GetTextString("ResetPasswordPopContent"),
                 .ComfirmAction = openWindow,
                 .ComfirmBtnName = MessageLibrary::GetTextString("SecurityCenterPasswordBtn")});
}
