#include "start/login/GuestAccount.h"

#include "app/tracking/UserTracking.h"
#include "core/common/LocalSettingData.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "services/account/AccountService.h"
#include "services/activity/bonus_wallet/AuditBonus.h"

namespace {

std::optional<Task<Answer<bool>>> registration;
// Whether the last one has made a guest, or may have, who hasn't been in yet.
bool isNew = false;
bool isOutcomeUnknown = false;

Task<Answer<bool>> SendRegistration() {
  const QString referrer = PreferenceData::ReferrerCode();
  const auto answer =
      co_await AnswerOf("the registration of a guest",
                        AccountService::GuestRegister(referrer.isEmpty() ? QString() : referrer,
                                                      LocalSettingData::Instance().AgentInfo.PromoCode));
  const bool isDone = answer && answer->IsSuccess();
  isOutcomeUnknown = answer.IsUnknown();
  isNew = isDone || isOutcomeUnknown;
  if (isDone) UserTracking::Instance().UserRegistrationComplete();
  co_return answer;
}

}  // namespace

Task<bool> GuestAccount::IsMissing() {
  const auto offer = co_await AnswerOf("the offer to guests", AccountService::IsShowGuestLoginAsync());
  co_return offer && offer->IsSuccess() && offer->Data && !offer->Data->guest;
}

Task<Answer<bool>> GuestAccount::Register() {
  // The automatic login may be at it when the player asks for it.
  if (!registration || registration->IsDone()) registration = SendRegistration();
  return *registration;
}

void GuestAccount::WelcomeIfNew() {
  if (!std::exchange(isNew, false) && !PreferenceData::IsFirstTimeOpenApp()) return;
  // Who is in has been registered, though its answer was lost.
  if (std::exchange(isOutcomeUnknown, false)) UserTracking::Instance().UserRegistrationComplete();
  PreferenceData::SetIsWelcomeBonusDue(AccountService::GuestName(), true);
  PreferenceData::EndFirstTimeOpenApp();
  // Without a session the server wouldn't know whose setting it is.
  Forget("a new guest's allocation", Attempt("a new guest's allocation", [] {
           return ActivityService::EditAutoAllocationAsync(true, true);
         }));
}
