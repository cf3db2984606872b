/*
 * Fills a row of the sign-in list with its days and sends each day's two buttons to the actions
 * that came with its data.
 */
#include "activities/sign_in/DailySignAwardUnit.h"

#include "ui/lists/ScrollerCellViewEX.h"

namespace {

class SignAwardUnitGroup : public RecordCell<SignDayRow> {
  Part<DailySignAwardUnit> AwardUnits[kSignDaysInARow]{{this, "First"}, {this, "Second"}, {this, "Third"}};
  Property<int> count_{this, "count"};

  void Show(const SignDayRow& days) override {
    count_.Set(static_cast<int>(days.size()));
    // A row must not hold more than kSignDaysInARow days, since the index isn't checked against
    // the units.
    for (size_t index = 0; index < days.size(); ++index) AwardUnits[index]->SetData(days[index]);
  }
};

}  // namespace

REGISTER_COMPONENT(DailySignAwardUnit);
REGISTER_COMPONENT(SignAwardUnitGroup);

void DailySignAwardUnit::OnCreate() {
  OnTap(CheckInBtn, [this] { unitData_.SingInAction(SignData); });
  OnTap(ReSignBtn, [this] { unitData_.ReSingInAction(SignData); });
}

void DailySignAwardUnit::SetData(const DailySignAwardUnitData& data) {
  // Stored whole, because the tap handlers look up the actions when tapped.
  unitData_ = data;
  ShowAward(data.Index, data.SignData, "PopupSignInDay");
}
