#pragma once

// The agent centre, where a player follows what his referrals bring: the tab bar and the tabs. The page
// stands in a window of its own, or in the lobby's content area.

#include "agent/centre/ProxyTopTagSelectItem.h"
#include "agent/centre/overview/AgentTagAll.h"
#include "kit/activity/HorizontalActivityMenu.h"

class AgentActivityPage : public ClosableComponent {
 public:
  Part<ProxyTopTagSelectItem> TagPicker{this, "TagPicker"};
  PartList<AgentTab> Tabs{this, "Tab"};
  Part<AgentTagAll> TagAll{this, "Tab"};
  // Scrolls the tabs that have no list of their own.
  Part<ScrollViewItem> ScrollerRoot{this, "ScrollerRoot"};
  Part<HorizontalActivityMenu> ActivityMenu{this, "ActivityMenu"};

  void SetData(const QString& activityId, AgentTagType type, Action backAction);
  // Tells the page that it stands in the lobby's content area, where it stays when another activity opens.
  void SetLobbyScene() { isHome_ = true; }
  void OnTagSelect(AgentTagType tagType);

 protected:
  void OnEnable() override {
    if (selected_) selected_->OnReturn();
  }

 private:
  AgentTab* selected_ = nullptr;
  bool isHome_ = false;
  Property<bool> isScrollerUsed_{this, "scrolls"};
};
