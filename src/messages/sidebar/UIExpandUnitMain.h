#pragma once

// The side menu's three main entries: jackpot, rewards and news.

#include "messages/sidebar/SidebarSection.h"

class UIExpandUnitMain : public SidebarSection {
 public:
  Part<ButtonItem> JackpotButton{this, "SidebarJackpotButton"};
  Part<ButtonItem> ActivityButton{this, "SidebarActivityButton"};
  Part<ButtonItem> NewsButton{this, "SidebarNewsButton"};

  void UpdateView() override;

 protected:
  void OnCreate() override;

 private:
  Task<> ClickActivityButton();
  void ClickNewsButton();

  Property<bool> jackpotTip_{this, "jackpotTip"};
  Property<bool> activityTip_{this, "activityTip"};
  Property<int> unread_{this, "unread"};
};
