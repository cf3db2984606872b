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
#include "data/account/RememberedPasswords.h"
#include "services/account/AccountService.h"
#include "services/site/FCMService.h"
#include "start/login/CopiedSession.h"
#include "start/login/GuestAccount.h"

namespace {

// The login stands whatever becomes of it.
template <class T>
Task<> Aside(const char* what, Task<T> request) {
  try {
    co_await request;
  } catch (...) {
    LogError(what, std::current_exception());
  }
}

Task<bool> IsAccepted(Task<ApiReply<LoginData>> login) {
  const auto reply = co_await login;
  co_return reply && reply->IsSuccess() && PlayerInformation::Instance().IsLogin();
}

Task<> FinishLogin() {
  UIGlobal::OnLoginStateChanged();
  const QString pushToken = FcmManager::Instance().FirebaseToken;
  Forget("the login", Aside("the device's push token", FCMService::DeviceFcmTokenRegisterRequest(pushToken)));
  co_await PlayerInformation::Instance().RefreshPlayerInfoData();
  UserTracking::Instance().UserLogin();
  PreferenceData::SetIsLoginWaitPopADFullPageShowSignIn(true);
  PreferenceData::SetIsLoginShowFreezeBonusTips(true);
}

Task<> FinishMemberLogin() {
  co_await FinishLogin();
  PlayerInformation::Instance().IsSwitchLoginPlayer = true;
}

Task<> OnGuestAutoLogin() {
  const auto login =
      AccountService::NormalLogin(AccountService::GuestName(), DeviceUtils::GetEngineDeviceIdRaw());
  const bool isAccepted = co_await IsAccepted(login);
  if (isAccepted) co_await FinishLogin();
}

Task<> RegisterGuest() {
  const auto answer = co_await GuestAccount::Register();
  // After a lost answer the login shows whether there is one.
  if (!answer.IsUnknown() && !(answer && answer->IsSuccess())) co_return;
  co_await OnGuestAutoLogin();
  if (PlayerInformation::Instance().IsLogin()) GuestAccount::Welcome();
}

Task<bool> LogInAsRemembered() {
  if (!PreferenceData::IsRecordLogin()) co_return false;
  if (const QString vendor = PreferenceData::GetThirdLoginType(); !vendor.isEmpty()) {
    const QString token = co_await PreferenceData::GetThirdLoginToken();
    if (!token.isEmpty()) {
      const auto login = AccountService::ThirdLogin(token, vendor);
      co_return co_await IsAccepted(login);
    }
  }
  const QString username = PreferenceData::GetLoginUserName();
  if (username.isEmpty()) co_return false;
  const QString password = co_await PreferenceData::GetLoginPassword();
  if (password.isEmpty()) co_return false;
  const auto login = RememberedPasswords::LogInAgain(username, password);
  co_return co_await IsAccepted(login);
}

// Without an answer the site offers them nothing: a remembered account needs none.
Task<IsShowGuestLoginData> AskWhatGuestsAreOffered() {
  try {
    const auto offer = co_await AccountService::IsShowGuestLoginAsync();
    if (offer && offer->IsSuccess() && offer->Data) co_return *offer->Data;
  } catch (...) {
    LogError("the offer to guests", std::current_exception());
  }
  co_return IsShowGuestLoginData();
}

Task<> LogInAsThisDevice(bool mayRegister) {
  PlayerInformation& player = PlayerInformation::Instance();
  if (player.IsLogin() || LobbyGameListData::Instance().SiteData->CaptchaSwitch) co_return;
  const auto [hasGuest, offersGuests] = co_await AskWhatGuestsAreOffered();
  player.IsShowGuestMode = offersGuests;

  if (PreferenceData::IsNeverLogin()) {
    if (mayRegister && PreferenceData::IsFirstTimeOpenApp() && offersGuests && !hasGuest)
      co_await RegisterGuest();
    co_return;
  }
  const bool isRemembered = co_await LogInAsRemembered();
  if (isRemembered) {
    co_await FinishMemberLogin();
  } else if (offersGuests && hasGuest) {
    co_await OnGuestAutoLogin();
  }
}

}  // namespace

Task<> AutoLogin::TryAutoLoginAsync() {
  try {
    const auto referral = ParseCopiedText(QGuiApplication::clipboard()->text());
    if (referral.contains("c")) PreferenceData::SetReferrerCode(referral["c"]);
    if (referral.contains("v")) LocalSettingData::Instance().AgentInfo.PromoCode = referral["v"];

    const bool namesASession = referral.contains("sid");
    if (namesASession) {
      const auto taking = CopiedSession::Take(referral["sid"]);
      const bool isTaken = co_await taking;
      if (isTaken) co_return co_await FinishMemberLogin();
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
