#include "start/login/GuestAccount.h"

#include "app/tracking/UserTracking.h"
#include "core/common/LocalSettingData.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "services/account/AccountService.h"
#include "services/activity/bonus_wallet/AuditBonus.h"

Task<bool> GuestAccount::IsMissing() {
  const auto offer = co_await AnswerOf("the offer to guests", AccountService::IsShowGuestLoginAsync());
  co_return offer && offer->IsSuccess() && offer->Data && !offer->Data->guest;
}

Task<Answer<bool>> GuestAccount::Register() {
  const QString referrer = PreferenceData::ReferrerCode();
  const auto answer =
      co_await AnswerOf("the registration of a guest",
                        AccountService::GuestRegister(referrer.isEmpty() ? QString() : referrer,
                                                      LocalSettingData::Instance().AgentInfo.PromoCode));
  if (answer && answer->IsSuccess()) UserTracking::Instance().UserRegistrationComplete();
  if (answer.IsUnknown() || (answer && answer->IsSuccess()))
    PreferenceData::SetIsWelcomeBonusDue(AccountService::GuestName(), true);
  co_return answer;
}

void GuestAccount::Welcome(const Answer<bool>& registration) {
  // Who is in has been registered, though its answer was lost.
  if (!registration) UserTracking::Instance().UserRegistrationComplete();
  PreferenceData::EndFirstTimeOpenApp();
  // Without a session the server wouldn't know whose setting it is.
  Forget("a new guest's allocation", Attempt("a new guest's allocation", [] {
           return ActivityService::EditAutoAllocationAsync(true, true);
         }));
}
