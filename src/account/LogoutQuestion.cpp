#include "account/LogoutQuestion.h"

#include "core/common/DeviceUtils.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"
#include "ui/loading/LoadingScope.h"

namespace {

// What a guest is told before he logs out, because his balance stays behind: how he takes it along, and how
// he comes back to it. Empty for a member.
QString GuestLogoutRemind(LogoutQuestion::Advice advice) {
  const PlayerInformation& player = PlayerInformation::Instance();
  if (!player.IsGuest()) return {};
  QString remind = advice == LogoutQuestion::Advice::Upgrade
                       ? TextOf("PersonalWndLogoutGuest", {{"upgrade", TextOf("PersonalWndUpgrade")}})
                       : TextOf("PersonalWndLogoutGuestBalance");
  if (player.IsShowGuestMode && DeviceUtils::KeepsEngineDeviceId())
    remind += "\n\n" + TextOf("PersonalWndLogoutGuestReturn", {{"guest", TextOf("PopLoginGuest")}});
  return remind;
}

Task<> AskForGuestMode() {
  const auto guest = co_await AccountService::IsShowGuestLoginAsync();
  if (guest && guest->IsSuccess() && guest->Data)
    PlayerInformation::Instance().IsShowGuestMode = guest->Data->showGuestLogin;
}

Task<> LogOut(std::function<void()> then) {
  const LoadingScope loading;
  // Whoever closes the client before the server has answered is logged out all the same.
  PreferenceData::SetIsNeverLogin(true);
  Preferences::Save();
  try {
    co_await AccountService::Logout();
  } catch (...) {
    LogError("the logout", std::current_exception());
  }
  co_await WaitAtMost(kAsidePatienceMilliseconds, Attempt("the offer to guests", AskForGuestMode));
  // A game may be open under the upgrade page. Whoever logs in next would play it with this player's money.
  if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->CloseWnd(LobbyWindows::PlayGameWndAssets);
  then();
}

}  // namespace

void LogoutQuestion::Ask(Advice advice, std::function<void()> then) {
  UIGlobal::DialogManager().ShowPopPrompt({
      .Content = TextOf("PersonalWndLogoutRemind", {{"name", LobbyGameListData::Instance().GameName}}),
      .ComfirmAction = [then = std::move(then)] { Forget("the logout", LogOut(then)); },
      .ShowCancelBtn = true,
      .ShowCloseBtn = true,
      .ComfirmBtnName = TextOf("PersonalWndLogout"),
      .Remind = GuestLogoutRemind(advice),
  });
}
