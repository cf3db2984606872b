/*
 * Shows a milestone's award, opens its bubble during a long press, and passes a tap on to the
 * action given in SetData.
 */
#include "activities/sign_in/CumulateAwardUnit.h"

REGISTER_COMPONENT(CumulateAwardUnit);

void CumulateAwardUnit::OnCreate() {
  OnTap(UnitBtn, &CumulateAwardUnit::ClickUnitBtn);
  Listen(UnitBtn->_onLongPress, [this] { BubbleBox->setVisible(true); });
  Listen(UnitBtn->_onCancelLongPress, [this] {
    if (BubbleBox) BubbleBox->setVisible(false);
  });
}

void CumulateAwardUnit::SetData(int index, const SignDayData& data, DayAction getRewardAction) {
  getRewardAction_ = std::move(getRewardAction);
  index_.Set(index);
  ShowAward(index, data, "PopupSignInMilestone");
}

void CumulateAwardUnit::ClickUnitBtn() {
  // Days in other states ignore the tap, so the action gets only a day that can be signed or
  // signed late.
  if (SignData.Status == SignStatus::CAN_SIGN || SignData.Status == SignStatus::RE_SIGN)
    getRewardAction_(SignData);
}
