#pragma once

// The winners of the referral wheel. More of them than the view holds go round by themselves.

#include "engine/LatestCall.h"
#include "engine/scene/Sight.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"

class RecommendWinners : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "WinnersScroller"};

  // Loads until that has once succeeded. A ranking that can't be read is an empty one.
  Task<> LoadData();

 protected:
  void OnDestroy() override { frames_.Stop(); }

 private:
  bool isLoaded_ = false;
  LatestCall loads_;
  FramesInSight frames_;
  Property<bool> isLoading_{this, "loading"};
  Property<int> count_{this, "count"};
  Property<int> rowsInView_{this, "rowsInView"};
};
