#pragma once

// What a day and a milestone of the sign-in both show: picture, amount and state.

#include "services/activity/sign_in/SignIn.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class SignAwardUnit : public UIComponent {
 public:
  using DayAction = std::function<void(const SignDayData&)>;

  Part<PictureSlot> AwardIcon{this, "AwardIcon"};
  Part<TextItem> DayText{this, "DayText"};
  Part<TextItem> MoneyText{this, "MoneyText"};

 protected:
  void ShowAward(int index, const SignDayData& data, const char* dayKey);

  SignDayData SignData;

 private:
  Property<QStringList> awardSprites_{this, "sprites"};
  Property<QString> art_{this, "art"};
  Property<QString> status_{this, "status"};
};
