#pragma once

// The way back to a long list's first row, offered while the player scrolls towards it. In a template:
// `TopButton { list: bets }`, beside the list.

#include "engine/Clock.h"
#include "engine/LatestCall.h"
#include "engine/scene/ButtonItem.h"
#include "ui/lists/RecyclingScroller.h"

class TOPButtonUnit : public SceneComponent {
 public:
  Part<ButtonItem> TOPBtn{this, "TOPBtn"};

  void SetData(RecyclingScroller* scroller);
  void ClickTOPBtn();

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void OnScrollerScrolled(double scrollPosition);
  void ScrollingUp();
  void ScrollingDown();
  void FadeOut(double seconds, Ease ease);
  void Fade(double to, double seconds, Ease ease);

  QPointer<RecyclingScroller> scroller_;
  double previousScrollPosition_ = 0;
  bool isScrollingUp_ = false;
  ClockTimer rest_;
  LatestCall fades_;
  Subscription clicks_;
  Subscription scrolls_;
};
