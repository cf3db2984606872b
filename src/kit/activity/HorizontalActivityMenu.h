#pragma once

// The strip of the site's activities in an activity's window (ActivityMenu in QML). A tap on another one
// closes this window and opens that one's.

#include "services/activity/ActivityList.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

// Activities of the agent centre are neither in the strip nor in the lobby's list.
bool BelongsToAgentCentre(ActivityType type);

class HorizontalActivityMenu : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "LoopScroller"};

  // The callback is the window's back action.
  void SetData(const QString& activityId, Action callBack);

 protected:
  void OnCreate() override;
  void OnDestroy() override { glide_.Cancel(); }

 private:
  void ClickMenuUnit(int index);
  Task<> Open(ActivityListData activity);
  void ShowSelected(const QString& activityId);

  Property<int> count_{this, "count"};
  QString selectActivityId_;
  Action callBack_;
  bool isLock_ = false;
  ClockTimer glide_;
};
