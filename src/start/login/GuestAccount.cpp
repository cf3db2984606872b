#include "start/login/GuestAccount.h"

#include "app/tracking/UserTracking.h"
#include "core/common/DeviceUtils.h"
#include "core/common/LocalSettingData.h"
#include "data/DataOrLog.h"
#include "data/PreferenceData.h"
#include "engine/Attempt.h"
#include "services/account/AccountService.h"
#include "services/activity/bonus_wallet/AuditBonus.h"

namespace {

constexpr QLatin1String kIsPasswordPlainKey("IsGuestPasswordPlain");

// The last registration of a guest in this run. It is kept until that guest has been logged in.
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
  const auto offer = co_await DataOrLog("the offer to guests", AccountService::IsShowGuestLoginAsync());
  co_return offer && !offer->guest;
}

Task<Answer<bool>> GuestAccount::Register() {
  // Joins a registration under way: the automatic login may have begun it when the player asks for one.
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
  // If one of the passwords has worked before, a refusal has another reason. The automatic login then tries
  // only that one, or each start would count as a further wrong password.
  if (Preferences::HasKey(kIsPasswordPlainKey) && Unasked::IsNow()) passwords.pop_back();
  return passwords;
}

void GuestAccount::KeepPassword(const QString& accepted) {
  Preferences::SetInt(kIsPasswordPlainKey, accepted == DeviceUtils::GetEngineDeviceIdRaw() ? 1 : 0);
}

void GuestAccount::WelcomeIfNew() {
  if (!PreferenceData::IsWelcomeBonusDue(AccountService::GuestName())) return;
  // A guest who is logged in has been registered, even if the answer to that was lost.
  const auto last = std::exchange(registration, {});
  if (last && last->Outcome.IsDone() && last->Outcome.Result().IsUnknown())
    UserTracking::Instance().UserRegistrationComplete();
  // This setting waits for the login, because without a session the server wouldn't know whose it is.
  Forget("a new guest's allocation", Attempt("a new guest's allocation", [] {
           return ActivityService::EditAutoAllocationAsync(true, true);
         }));
}

void GuestAccount::TakeWelcomeAlong(const QString& member) {
  if (PreferenceData::IsWelcomeBonusDue(AccountService::GuestName()))
    PreferenceData::SetIsWelcomeBonusDue(member, true);
}
