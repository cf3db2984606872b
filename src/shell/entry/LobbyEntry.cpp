// What the lobby starts when a player logs in, and what it fetches after an outage.

#include "data/PlayerInformation.h"
#include "data/game/GameCollectData.h"
#include "shell/bars/LobbyTopbar.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupProcess.h"
#include "shell/entry/TurnQueue.h"
#include "shell/lobby/LobbyScene.h"

namespace {

// The bubble about withdrawals hangs under the top bar, so it opens only on the tabs that keep that.
void OpenWithdrawBubble() {
  if (!LobbyScene::Instance() || !PlayerInformation::Instance().IsLogin() || !LobbyTopbar::Current()) return;
  const MenuType menu = LobbyScene::Instance()->Menu();
  if (menu == MenuType::Sport || menu == MenuType::Jackpot || menu == MenuType::Activity)
    LobbyTopbar::Current()->OpenWithdrawBubble();
}

}  // namespace

Task<> LobbyScene::UpdateWhenLogin() {
  GameCollectData::Instance().GetGameCollectList();
  return PacketQueue::Refresh();
}

Task<> LobbyScene::FetchWhatWasLeftOut() {
  if (PlayerInformation::Instance().IsLogin())
    Forget("the rewards given by hand", PacketQueue::FetchRewards());
  return FetchActivities();
}

void LobbyScene::MakeGreetingsDue() {
  using enum PlayEventType;
  if (PlayerInformation::Instance().IsLogin())
    PopupProcess::MakeDue({EventAndRewardTip, FreezeBonusTips, PopupSign});
}

void LobbyScene::StartAfterLoginPopups() {
  PopupProcess::LoggedNotInLobbyHomeEvent(OpenWithdrawBubble);
}

void LobbyScene::StartWhatNeedsTheProfile() {
  PopupProcess::PlayWhatNeedsTheProfile();
}

void LobbyScene::StopEntryPopups() {
  PopupProcess::Stop();
}

void LobbyScene::EndEntryPopups() {
  PopupProcess::Stop();
  TurnQueue::End();
}
