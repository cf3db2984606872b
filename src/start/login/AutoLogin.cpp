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
#include "data/RememberedPasswords.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "services/account/SiteHelp.h"
#include "services/site/FCMService.h"
#include "shell/popups/DialogManager.h"
#include "start/login/CopiedSession.h"
#include "start/login/GuestAccount.h"

namespace {

// How long a guest who comes back waits to hear whether the site still has guests.
constexpr int kOfferPatienceMilliseconds = 2000;

template <class T>
Task<> Ended(Task<T> task) {
  co_await task;
}

enum class Outcome { Accepted, Refused, Unanswered };

Task<Outcome> OutcomeOf(Task<ApiReply<LoginData>> login) {
  const auto reply = co_await login;
  if (!reply || reply->Code.isEmpty()) co_return Outcome::Unanswered;
  co_return reply->IsSuccess() && PlayerInformation::Instance().IsLogin() ? Outcome::Accepted
                                                                          : Outcome::Refused;
}

// The lobby doesn't wait for ever, and its player may log in himself meanwhile.
bool HasPlayerTakenOver(const PlayerSession::Ticket& visitor) {
  return !visitor.IsCurrent() ||
         UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopLoginAndRegisterAssetsName);
}

Task<> FinishLogin() {
  UIGlobal::OnLoginStateChanged();
  const QString pushToken = FcmManager::Instance().FirebaseToken;
  Forget("the login", Attempt("the device's push token",
                              [&] { return Ended(FCMService::DeviceFcmTokenRegisterRequest(pushToken)); }));
  co_await PlayerInformation::Instance().RefreshPlayerInfoData();
  UserTracking::Instance().UserLogin();
}

Task<Outcome> OnGuestAutoLogin() {
  const auto login =
      AccountService::NormalLogin(AccountService::GuestName(), DeviceUtils::GetEngineDeviceIdRaw());
  const Outcome outcome = co_await OutcomeOf(login);
  if (outcome == Outcome::Accepted) co_await FinishLogin();
  co_return outcome;
}

Task<> RegisterGuest() {
  const auto answer = co_await GuestAccount::Register();
  // After a lost answer the login shows whether there is one.
  if (!answer.IsUnknown() && !(answer && answer->IsSuccess())) co_return;
  const Outcome outcome = co_await OnGuestAutoLogin();
  if (outcome == Outcome::Accepted) GuestAccount::Welcome(answer);
}

// Refused without a question where nothing is remembered.
Task<Outcome> LogInAsRemembered() {
  if (!PreferenceData::IsRecordLogin()) co_return Outcome::Refused;
  if (const QString vendor = PreferenceData::GetThirdLoginType(); !vendor.isEmpty()) {
    const QString token = co_await PreferenceData::GetThirdLoginToken();
    if (!token.isEmpty()) {
      const auto login = AccountService::ThirdLogin(token, vendor);
      co_return co_await OutcomeOf(login);
    }
  }
  const QString username = PreferenceData::GetLoginUserName();
  if (username.isEmpty()) co_return Outcome::Refused;
  const QString password = co_await PreferenceData::GetLoginPassword();
  if (password.isEmpty()) co_return Outcome::Refused;
  const auto login = RememberedPasswords::LogInAgain(username, password);
  co_return co_await OutcomeOf(login);
}

// A login is harmless to repeat.
Task<Outcome> AskTwice(Task<Outcome> (*logIn)()) {
  const PlayerSession::Ticket visitor;
  const Outcome outcome = co_await logIn();
  if (outcome != Outcome::Unanswered || HasPlayerTakenOver(visitor)) co_return outcome;
  co_return co_await logIn();
}

// Without an answer the site offers nothing, but a device that was its guest's last time goes by that.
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

Task<> LogInAsThisDevice(bool mayRegister) {
  const PlayerSession::Ticket visitor;
  PlayerInformation& player = PlayerInformation::Instance();
  // By an answer from before a reload, which nobody has followed up.
  if (player.IsLogin()) co_return co_await FinishLogin();
  if (LobbyGameListData::Instance().SiteData->CaptchaSwitch) co_return;
  const bool isReturning = !PreferenceData::IsNeverLogin();
  const bool wasGuest = isReturning && PreferenceData::IsGuestLogin();
  if (isReturning && !wasGuest) {
    const Outcome outcome = co_await AskTwice(LogInAsRemembered);
    if (outcome == Outcome::Accepted) co_return co_await FinishLogin();
    // Who isn't answered has an account all the same, and must not find himself in another.
    if (outcome == Outcome::Unanswered) co_return;
  }

  const auto [hasGuest, offersGuests] = co_await AskWhatGuestsAreOffered(wasGuest);
  if (HasPlayerTakenOver(visitor)) co_return;
  player.IsShowGuestMode = offersGuests;
  if (!offersGuests) co_return;
  if (isReturning && hasGuest) {
    co_await AskTwice(OnGuestAutoLogin);
    // A stopgap that the player hasn't chosen: the next start tries his own account again.
    if (!wasGuest) PreferenceData::SetIsGuestLogin(false);
  } else if (!isReturning && !hasGuest && mayRegister && PreferenceData::IsFirstTimeOpenApp()) {
    co_await RegisterGuest();
  }
}

}  // namespace

Task<> AutoLogin::TryAutoLoginAsync() {
  Forget("the login", Attempt("the login popup's carousel",
                              [] { return Ended(AccountService::GetLoginPopUpCttCarouselAsync()); }));
  try {
    const auto referral = ParseCopiedText(QGuiApplication::clipboard()->text());
    if (referral.contains("c")) PreferenceData::SetReferrerCode(referral["c"]);
    if (referral.contains("v")) LocalSettingData::Instance().AgentInfo.PromoCode = referral["v"];

    const bool namesASession = referral.contains("sid");
    if (namesASession) {
      const auto taking = CopiedSession::Take(referral["sid"]);
      const bool isTaken = co_await taking;
      if (isTaken) co_return co_await FinishLogin();
    }
    // Who comes with a session has an account, and wants no guest's beside it.
    co_await LogInAsThisDevice(!namesASession);
  } catch (...) {
    Console::Error("[Exception] TryAutoLoginAsync - Message: " + DescribeError(std::current_exception()));
  }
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
