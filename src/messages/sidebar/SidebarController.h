#pragma once

// The side menu's place in the lobby. It keeps the top bar's red point true from the start, and loads the
// menu itself when that is first opened.

#include "messages/sidebar/SidebarPanel.h"

class SidebarController : public UIComponent {
 public:
  // IsOpen stays set while the player follows an entry, so that he finds the menu again on the home page.
  bool IsOpen = false;

  void Open();
  void Close(bool changOpenState);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  Task<> LoadPanel();
  void FollowWindows(const QString& topWndName);
  void UpdateSidebar();
  Task<> ReloadActivities();
  void ViewRefresh();

  std::shared_ptr<SidebarPanel> panel_;
  bool isShown_ = false;
  bool isLoading_ = false;
  // While the menu is in front this holds back the popups that greet a player.
  std::shared_ptr<void> greetings_;
};
