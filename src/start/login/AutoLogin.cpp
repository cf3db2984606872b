#include "start/login/AutoLogin.h"

#include <QClipboard>
#include <QGuiApplication>

#include "app/UIGlobal.h"
#include "app/tracking/UserTracking.h"
#include "core/common/DeviceUtils.h"
#include "core/common/LocalSettingData.h"
#include "data/FcmManager.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/account/AccountService.h"
#include "services/account/SiteHelp.h"
#include "services/site/FCMService.h"
#include "shell/entry/PopupProcess.h"
#include "start/login/CopiedSession.h"
#include "start/login/GuestAccount.h"
#include "start/login/LoginNotices.h"

namespace {

// How long a guest who comes back waits to hear whether the site still has guests.
constexpr int kOfferPatienceMilliseconds = 2000;

enum class Outcome { Accepted, Refused, Unanswered };

// The agent's code that was last copied in this run. It counts from the automatic login on, because until
// then the code of the build chooses the update that is offered.
std::optional<QString> copiedPromoCode;

Task<Outcome> OutcomeOf(Task<ApiReply<LoginData>> login) {
  const auto reply = co_await login;
  if (reply && reply->IsSuccess() && PlayerInformation::Instance().IsLogin()) co_return Outcome::Accepted;
  co_return AccountService::RefusesCredentials(reply) ? Outcome::Refused : Outcome::Unanswered;
}

Task<> FinishLogin() {
  UIGlobal::OnLoginStateChanged();
  const QString pushToken = FcmManager::Instance().FirebaseToken;
  Forget("the login", Attempt("the device's push token",
                              [&] { return Ended(FCMService::DeviceFcmTokenRegisterRequest(pushToken)); }));
  co_await PlayerInformation::Instance().RefreshPlayerInfoData();
  UserTracking::Instance().UserLogin();
}

// Logs the player in. Without an answer it tries a second time, as a login is harmless to repeat.
Task<Outcome> LogIn(Visitor visitor, std::function<Task<ApiReply<LoginData>>()> ask) {
  Outcome outcome = Outcome::Unanswered;
  for (int turn = 0; turn < 2 && outcome == Outcome::Unanswered; ++turn) {
    const auto login = ask();
    outcome = co_await OutcomeOf(login);
    if (outcome != Outcome::Accepted) visitor.MustBeOne();
  }
  co_return outcome;
}

Task<bool> OnGuestAutoLogin(Visitor visitor) {
  for (const QString& password : GuestAccount::Passwords()) {
    const auto ask = [&] { return AccountService::NormalLogin(AccountService::GuestName(), password); };
    const Outcome outcome = co_await LogIn(visitor, ask);
    if (outcome == Outcome::Refused) continue;
    if (outcome == Outcome::Unanswered) break;
    GuestAccount::KeepPassword(password);
    GuestAccount::WelcomeIfNew();
    co_return true;
  }
  co_return false;
}

// Logs in with the remembered account. Where none is remembered, this counts as refused.
Task<Outcome> LogInAsRemembered(Visitor visitor) {
  if (!PreferenceData::IsRecordLogin()) co_return Outcome::Refused;
  const auto remembered = co_await visitor.After(RememberedLogin::Load());
  const bool isInDoubt = remembered.Passwords.size() > 1;
  for (const QString& password : remembered.Passwords) {
    const auto ask = [&] {
      return remembered.Vendor.isEmpty() ? AccountService::NormalLogin(remembered.Username, password)
                                         : AccountService::ThirdLogin(password, remembered.Vendor);
    };
    const Outcome outcome = co_await LogIn(visitor, ask);
    if (outcome == Outcome::Accepted && RememberedLogin::IsUpgradeInDoubt()) {
      GuestAccount::TakeWelcomeAlong(remembered.Username);
      PreferenceData::GiveWheelPrizesTo(remembered.Username);
      RememberedLogin::OfMember(remembered.Username, password);
    } else if (outcome == Outcome::Accepted && isInDoubt) {
      RememberedLogin::ChangePassword(remembered.Username, password);
      LoginNotices::PasswordHolds(password == remembered.Passwords.back());
    }
    if (outcome != Outcome::Refused) co_return outcome;
  }
  co_return Outcome::Refused;
}

// Asks what the site offers to guests. Without an answer that is nothing, unless the last login on this
// device was the guest's.
Task<IsShowGuestLoginData> AskWhatGuestsAreOffered(bool wasGuest) {
  const auto asking = AccountService::IsShowGuestLoginAsync();
  const Task<> answered = Attempt("the offer to guests", [&] { return Ended(asking); });
  if (wasGuest) {
    co_await WaitAtMost(kOfferPatienceMilliseconds, answered);
  } else {
    co_await answered;
  }
  if (asking.IsDone() && !asking.IsFailed()) {
    const auto offer = asking.Result();
    if (offer && offer->IsSuccess() && offer->Data) co_return *offer->Data;
  }
  co_return IsShowGuestLoginData{.guest = wasGuest, .showGuestLogin = wasGuest};
}

Task<bool> RegisterGuest(Visitor visitor) {
  const auto answer = co_await visitor.After(GuestAccount::Register());
  // If the answer was lost, the login shows whether there is an account.
  co_return answer.IsUnknown() || (answer && answer->IsSuccess());
}

Task<bool> LogInAsGuest(Visitor visitor, bool isReturning, bool mayRegister) {
  const bool wasGuest = isReturning && PreferenceData::IsGuestLogin();
  const auto [hasGuest, offersGuests] = co_await visitor.After(AskWhatGuestsAreOffered(wasGuest));
  PlayerInformation::Instance().IsShowGuestMode = offersGuests;
  if (!offersGuests || !DeviceUtils::KeepsEngineDeviceId()) co_return false;
  bool mayPlay = hasGuest;
  if (!isReturning) {
    if (!PreferenceData::IsFirstTimeOpenApp()) co_return false;
    // The application may have been reloaded after the guest was registered and before he was logged in.
    mayPlay = hasGuest ? GuestAccount::IsAwaited() : mayRegister && co_await RegisterGuest(visitor);
  }
  if (!mayPlay || !co_await OnGuestAutoLogin(visitor)) co_return false;
  if (!isReturning) RememberedLogin::OfGuest();
  if (isReturning && !wasGuest) LoginNotices::GuestStandsIn();
  co_return true;
}

Task<bool> LogInAsThisDevice(Visitor visitor, bool mayRegister) {
  visitor.MustBeOne();
  // A login that was sent before a reload may have succeeded since, and nobody has followed it up.
  if (PlayerInformation::Instance().IsLogin()) co_return true;
  if (LobbyGameListData::Instance().SiteData->CaptchaSwitch) co_return false;
  const bool isReturning = !PreferenceData::IsNeverLogin();
  if (isReturning && !PreferenceData::IsGuestLogin()) {
    const Outcome outcome = co_await LogInAsRemembered(visitor);
    // A player whose login had no answer has an account all the same, and must not find himself in a guest's.
    if (outcome != Outcome::Refused) co_return outcome == Outcome::Accepted;
  }
  if (co_await LogInAsGuest(visitor, isReturning, mayRegister)) co_return true;
  // The guest may have become a member by an upgrade whose answer was lost.
  if (!isReturning || !RememberedLogin::IsUpgradeInDoubt()) co_return false;
  co_return co_await LogInAsRemembered(visitor) == Outcome::Accepted;
}

Task<> LogInByAnyWay() {
  const Visitor visitor;
  // The login popup is due for a known player who can't be logged in. After a reload the lobby wouldn't offer
  // it again by itself.
  if (!PreferenceData::IsNeverLogin()) PopupProcess::MakeDue({PlayEventType::PopLogin});
  Forget("the login", Attempt("the login popup's carousel",
                              [] { return Ended(AccountService::GetLoginPopUpCttCarouselAsync()); }));
  try {
    const auto referral = AutoLogin::TakeReferral();
    if (copiedPromoCode) LocalSettingData::Instance().AgentInfo.PromoCode = *copiedPromoCode;

    auto copied = CopiedSession::Outcome::Declined;
    if (referral.contains("sid")) copied = co_await CopiedSession::Take(referral["sid"], visitor);
    bool isIn = copied == CopiedSession::Outcome::Taken;
    // A player whose copied session was refused has an account, and wants no guest's beside it.
    if (!isIn) isIn = co_await LogInAsThisDevice(visitor, copied != CopiedSession::Outcome::Refused);
    if (isIn) co_await FinishLogin();
  } catch (const Visitor::HasTakenOver&) {
  } catch (...) {
    Console::Error("[Exception] TryAutoLoginAsync - Message: " + DescribeError(std::current_exception()));
  }
}

}  // namespace

QHash<QString, QString> AutoLogin::TakeReferral() {
  const auto referral = ParseCopiedText(QGuiApplication::clipboard()->text());
  if (referral.contains("c")) PreferenceData::SetReferrerCode(referral["c"]);
  if (referral.contains("v")) copiedPromoCode = referral["v"];
  return referral;
}

Task<> AutoLogin::TryAutoLoginAsync() {
  const Unasked unasked;
  return LogInByAnyWay();
}

QHash<QString, QString> AutoLogin::ParseCopiedText(const QString& input) {
  constexpr QLatin1String kOpening("KX@[");
  QHash<QString, QString> pairs;
  if (!input.startsWith(kOpening) || !input.endsWith(u']')) return pairs;
  for (const QString& piece : input.mid(kOpening.size()).chopped(1).split(u',')) {
    if (const QStringList halves = piece.split(":="); halves.size() == 2)
      pairs.insert(halves[0].trimmed(), halves[1].trimmed());
  }
  return pairs;
}
