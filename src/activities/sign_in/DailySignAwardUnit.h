#pragma once

// One day of the sign-in calendar.

#include "activities/sign_in/SignAwardUnit.h"

class DailySignAwardUnit : public SignAwardUnit {
 public:
  struct DailySignAwardUnitData {
    int Index = 0;
    SignDayData SignData;
    DayAction SingInAction;
    DayAction ReSingInAction;
  };

  Part<ButtonItem> CheckInBtn{this, "CheckInBtn"};
  Part<ButtonItem> ReSignBtn{this, "ReSignBtn"};

  void SetData(const DailySignAwardUnitData& data);

 protected:
  void OnCreate() override;

 private:
  DailySignAwardUnitData unitData_;
};

// The record of a "SignAwardUnitGroup", which is a row of the calendar.
using SignDayRow = std::vector<DailySignAwardUnit::DailySignAwardUnitData>;
inline constexpr size_t kSignDaysInARow = 3;
