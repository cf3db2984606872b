/*
 * Fills the parts common to days and milestones from one SignDayData, of which SignData keeps a
 * copy for the derived classes.
 */
#include "activities/sign_in/SignAwardUnit.h"

#include "activities/sign_in/SignInRules.h"

void SignAwardUnit::ShowAward(int index, const SignDayData& data, const char* dayKey) {
  using enum SignStatus;
  SignData = data;
  Object()->SetSubject(QString::number(data.Day));
  DayText->SetText(TextOf(dayKey, {{"Day", QString::number(data.Day)}}));
  MoneyText->SetText(SignInRules::RewardText(data.RewardAmount));
  art_.Set(SignInRules::LocalIcon(data.IconPath, awardSprites_.Get(), index));
  AwardIcon->Load(data.IconPath);
  // CAN_SIGN and Audit have no word of their own and both end as "due".
  status_.Set(data.Status == UN_SIGN         ? "locked"
              : data.Status == FINISHED_SIGN ? "signed"
              : data.Status == RE_SIGN       ? "missed"
                                             : "due");
}
