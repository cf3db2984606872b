#include "messages/sidebar/UIExpandUnitMain.h"

#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "messages/sidebar/SidebarTips.h"
#include "shell/bars/Sidebar.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(UIExpandUnitMain);

namespace {

Task<> OpenRewards(bool isLoginStatusChanged) {
  ActivityData& activities = ActivityData::Instance();
  if (isLoginStatusChanged || !activities.ActivityUnReceiveTipData)
    co_await WaitAtMost(kAsidePatienceMilliseconds, Attempt("the rewards' tip", [&] {
                          return activities.GetActivityUnReceiveTipAsync();
                        }));
  if (LobbyScene::Instance())
    UIGlobal::DialogManager().ShowPopupEventAndRewardTips(EventAndRewardTab::Reward);
}

void OpenNews() {
  if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenNewsCenterWnd();
}

}  // namespace

void UIExpandUnitMain::OnCreate() {
  OnTap(JackpotButton, [this] {
    OnClickAction();
    LobbyScene::Instance()->OpenJackpotWnd();
  });
  OnTap(ActivityButton, &UIExpandUnitMain::ClickActivityButton);
  OnTap(NewsButton, &UIExpandUnitMain::ClickNewsButton);
}

void UIExpandUnitMain::UpdateView() {
  const SidebarTips tips = SidebarTips::Now();
  jackpotTip_.Set(tips.Jackpot);
  activityTip_.Set(tips.Rewards);
  unread_.Set(tips.Unread);
}

Task<> UIExpandUnitMain::ClickActivityButton() {
  const Action afterLogin = [] { Run(OpenRewards(true)); };
  if (!LobbyScene::PassesLoginGate(afterLogin)) co_return;
  // The rewards open above the home page, where a menu that was only put away would come back by itself.
  Sidebar::Close();
  co_await OpenRewards(false);
}

void UIExpandUnitMain::ClickNewsButton() {
  if (!LobbyScene::PassesLoginGate(OpenNews)) return;
  OnClickAction();
  OpenNews();
}
