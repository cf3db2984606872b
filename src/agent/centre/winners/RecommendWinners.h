#pragma once

// The winners of the referral wheel. More of them than the view holds go round by themselves.

#include "engine/LatestCall.h"
#include "engine/scene/Sight.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class RecommendWinners : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "WinnersScroller"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  // Loads until that has once succeeded.
  Task<> LoadData();

 protected:
  void OnCreate() override { OnTap(RetryBtn, &RecommendWinners::LoadData); }
  void OnDestroy() override { frames_.Stop(); }

 private:
  bool isLoaded_ = false;
  LatestCall loads_;
  FramesInSight frames_;
  Property<QString> phase_{this, "phase"};
  Property<int> count_{this, "count"};
  Property<int> rowsInView_{this, "rowsInView"};
};
