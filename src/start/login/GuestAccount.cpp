#include "start/login/GuestAccount.h"

#include "app/tracking/UserTracking.h"
#include "core/common/DeviceUtils.h"
#include "core/common/LocalSettingData.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "services/account/AccountService.h"
#include "services/activity/bonus_wallet/AuditBonus.h"

namespace {

constexpr QLatin1String kIsPasswordPlainKey("IsGuestPasswordPlain");

// The last one of this run, until its guest has been in.
struct Registration {
  QString Name;
  Task<Answer<bool>> Outcome;
};
std::optional<Registration> registration;

Task<Answer<bool>> SendRegistration() {
  PreferenceData::SetIsWelcomeBonusDue(AccountService::GuestName(), true);
  const QString referrer = PreferenceData::ReferrerCode();
  const auto answer =
      co_await AnswerOf("the registration of a guest",
                        AccountService::GuestRegister(referrer.isEmpty() ? QString() : referrer,
                                                      LocalSettingData::Instance().AgentInfo.PromoCode));
  if (answer && answer->IsSuccess()) UserTracking::Instance().UserRegistrationComplete();
  co_return answer;
}

}  // namespace

Task<bool> GuestAccount::IsMissing() {
  const auto offer = co_await AnswerOf("the offer to guests", AccountService::IsShowGuestLoginAsync());
  co_return offer && offer->IsSuccess() && offer->Data && !offer->Data->guest;
}

Task<Answer<bool>> GuestAccount::Register() {
  // The automatic login may be at it when the player asks for it.
  if (!IsAwaited() || registration->Outcome.IsDone())
    registration = Registration{AccountService::GuestName(), SendRegistration()};
  return registration->Outcome;
}

bool GuestAccount::IsAwaited() {
  return registration && registration->Name == AccountService::GuestName();
}

std::vector<QString> GuestAccount::Passwords() {
  std::vector<QString> passwords = {DeviceUtils::GetPreferredDeviceIdRaw(),
                                    DeviceUtils::GetEngineDeviceIdRaw()};
  if (Preferences::GetInt(kIsPasswordPlainKey) > 0) std::swap(passwords.front(), passwords.back());
  // Where one has worked, a refusal has another reason, and each start would add a wrong password to it.
  if (Preferences::HasKey(kIsPasswordPlainKey) && Unasked::IsNow()) passwords.pop_back();
  return passwords;
}

void GuestAccount::KeepPassword(const QString& accepted) {
  Preferences::SetInt(kIsPasswordPlainKey, accepted == DeviceUtils::GetEngineDeviceIdRaw() ? 1 : 0);
}

void GuestAccount::WelcomeIfNew() {
  if (!PreferenceData::IsWelcomeBonusDue(AccountService::GuestName())) return;
  // Who is in has been registered, though its answer was lost.
  const auto last = std::exchange(registration, {});
  if (last && last->Outcome.IsDone() && last->Outcome.Result().IsUnknown())
    UserTracking::Instance().UserRegistrationComplete();
  // Without a session the server wouldn't know whose setting it is.
  Forget("a new guest's allocation", Attempt("a new guest's allocation", [] {
           return ActivityService::EditAutoAllocationAsync(true, true);
         }));
}

void GuestAccount::TakeWelcomeAlong(const QString& member) {
  if (PreferenceData::IsWelcomeBonusDue(AccountService::GuestName()))
    PreferenceData::SetIsWelcomeBonusDue(member, true);
}
