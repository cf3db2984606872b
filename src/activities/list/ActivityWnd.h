#pragma once

// The lobby's tab of activities: a card for each, which leads to its window.

#include "services/activity/ActivityList.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class ActivityWnd : public ClosableComponent {
 public:
  // Given the kind and the id of a listed activity, opens that one's window at once.
  Task<> SetData(ActivityType type, QString activityId, Action closeAction);

 protected:
  void OnCreate() override;

 private:
  Task<> Load();
  Task<> FollowRewards();
  void Show(std::vector<ActivityListData> activities, bool isUpdate);
  void SetActivityItem(const std::vector<ActivityListData>& activities, bool isUpdate);
  void ClickActivityUnit(const ActivityListData& activity);
  void Lock();

  Part<ScrollerEX> Cards{this, "Cards"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};
  // "loading", "list", "empty" or "failed"
  Property<QString> page_{this, "page"};

  std::vector<ActivityListData> ActivityDatas;
  bool IsLock = false;
  ClockTimer unlock_;
};
