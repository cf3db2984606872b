#pragma once

// A milestone on the sign-in's bar. While the player holds it, it tells what is in it.

#include "activities/sign_in/SignAwardUnit.h"
#include "ui/floating/UIButtonLongPress.h"

class CumulateAwardUnit : public SignAwardUnit {
 public:
  Part<UIButtonLongPress> UnitBtn{this, "MilestoneBtn"};
  Part<QQuickItem> BubbleBox{this, "BubbleBox"};

  void SetData(int index, const SignDayData& data, DayAction getRewardAction);

 protected:
  void OnCreate() override;

 private:
  void ClickUnitBtn();

  DayAction getRewardAction_;
  Property<int> index_{this, "index"};
};
