#pragma once

// The winners of the referral wheel. More of them than the view holds go round by themselves.

#include "engine/scene/Sight.h"
#include "ui/UIComponent.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/loading/PageFigures.h"

class RecommendWinners : public UIComponent {
 public:
  Part<ScrollerEX> LoopScroller{this, "WinnersScroller"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  // Loads the winners, unless they have come already.
  Task<> LoadData();

 protected:
  void OnCreate() override { OnTap(RetryBtn, &RecommendWinners::LoadData); }
  void OnDestroy() override { frames_.Stop(); }

 private:
  PageFigures figures_{this};
  FramesInSight frames_;
  Property<int> count_{this, "count"};
  Property<int> rowsInView_{this, "rowsInView"};
};
