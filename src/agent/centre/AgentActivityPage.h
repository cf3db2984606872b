#pragma once

// Where a player follows what his referrals bring: the tab bar and the tabs. It stands in a window of its
// own, or in the lobby's content area.

#include "agent/centre/ProxyTopTagSelectItem.h"
#include "agent/centre/overview/AgentTagAll.h"
#include "kit/activity/HorizontalActivityMenu.h"

class AgentActivityPage : public ClosableComponent {
 public:
  Part<ProxyTopTagSelectItem> TagPicker{this, "TagPicker"};
  PartList<AgentTab> Tabs{this, "Tab"};
  Part<AgentTagAll> TagAll{this, "Tab"};
  // Around the tabs that have no list of their own.
  Part<ScrollViewItem> ScrollerRoot{this, "ScrollerRoot"};
  Part<HorizontalActivityMenu> ActivityMenu{this, "ActivityMenu"};

  void SetData(const QString& activityId, AgentTagType type, Action backAction);
  // In the lobby's content area the page stays when another activity opens.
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
