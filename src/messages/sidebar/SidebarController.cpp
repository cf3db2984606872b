/*
 * Opens, hides and renews the side menu, whose panel is loaded at the first opening. IsOpen
 * remembers that the menu is wanted, while isShown_ tells whether it should be seen now. Another
 * window on top clears only isShown_, so the menu returns with the home window. News, red dots and
 * logins lead to ViewRefresh, which touches the panel only while it is shown. The Sidebar
 * functions reach the controller through currentSidebar, and do nothing without one.
 */
#include "messages/sidebar/SidebarController.h"

#include "app/UIGlobal.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "engine/Attempt.h"
#include "messages/sidebar/SidebarTips.h"
#include "shell/bars/Sidebar.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

REGISTER_COMPONENT(SidebarController);

namespace {

SidebarController* currentSidebar = nullptr;

}  // namespace

void Sidebar::Open() {
  if (currentSidebar) currentSidebar->Open();
}

void Sidebar::Close() {
  if (currentSidebar) currentSidebar->Close(true);
}

bool Sidebar::HasTips() {
  return SidebarTips::Now().Any();
}

void SidebarController::OnCreate() {
  currentSidebar = this;
}

void SidebarController::OnStart() {
  Listen(NewsCenterData::Instance().OnUpdateTotalUnreadNum, [this] { ViewRefresh(); });
  Listen(ActivityData::Instance().ReddotDataChange, [this] { ViewRefresh(); });
  Listen(PlayerInformation::Instance().LoginStateChange, [this] { UpdateSidebar(); });
  Keep(LobbyScene::Instance()->AddChangeStacWndEvent(
      [this](const QString&, const QString& top) { FollowWindows(top); }));
  UpdateSidebar();
}

void SidebarController::OnDestroy() {
  // A newer controller may already have taken the place, and must keep it.
  if (currentSidebar == this) currentSidebar = nullptr;
}

void SidebarController::Open() {
  IsOpen = isShown_ = true;
  greetings_ = PopupProcess::HoldBack();
  // While the panel loads, a further call only renews the flags and the hold; LoadPanel looks at
  // isShown_ at its end.
  if (!panel_) return isLoading_ ? void() : Run(LoadPanel());
  panel_->UpdateView();
  panel_->OpenView(true);
}

void SidebarController::Close(bool changOpenState) {
  if (changOpenState) IsOpen = false;
  isShown_ = false;
  greetings_.reset();
  if (panel_) panel_->OpenView(false);
}

Task<> SidebarController::LoadPanel() {
  isLoading_ = true;
  panel_ = co_await UIGlobal::LoadComponent<SidebarPanel>(QStringLiteral("SidebarPanel"), Object(), true);
  isLoading_ = false;
  if (!IsAlive()) co_return;
  if (!panel_) {
    // Nothing came to show, so the menu must not count as open. The next Open loads again.
    Close(true);
    co_return UserNotices::Toast(TextOf("ServiceConnenctFail"));
  }
  // The first action ends the wish for the menu; the second only hides it until the home window is
  // on top again.
  panel_->SetData([this] { Close(true); }, [this] { Close(false); });
  // The menu may have been closed during the load. If not, Open now finds the panel and shows it.
  if (isShown_) Open();
  Forget("the side menu's activities", ReloadActivities());
}

void SidebarController::FollowWindows(const QString& topWndName) {
  if (IsOpen && topWndName == LobbyWindows::LobbyHomeWndAssets.AssetsName) return Open();
  Close(false);
}

// Renews the menu's figures. The start and every login load the activities and their red dots by themselves,
// so this asks for them only once the menu is loaded.
void SidebarController::UpdateSidebar() {
  if (PlayerInformation::Instance().IsLogin()) Run(NewsCenterData::Instance().RefreshTotalUnreadNum());
  if (panel_) Forget("the side menu's activities", ReloadActivities());
  ViewRefresh();
}

Task<> SidebarController::ReloadActivities() {
  ActivityData& data = ActivityData::Instance();
  co_await Attempt("the side menu's activities", [&] { return data.GetActivityList(); });
  if (PlayerInformation::Instance().IsLogin())
    co_await Attempt("the side menu's red dots", [&] { return data.GetReddotInfoAsync(); });
  // The controller may have gone while the requests ran.
  if (IsAlive()) ViewRefresh();
}

void SidebarController::ViewRefresh() {
  if (panel_ && isShown_) panel_->UpdateView();
}
