#include "data/PlayerInformation.h"

#include "core/api/ApiSettings.h"
#include "core/cache/CacheFactory.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "data/UserNotices.h"
#include "data/account/AccountManager.h"
#include "engine/Attempt.h"
#include "engine/web/WebEngine.h"
#include "services/PlayerSession.h"
#include "services/ServiceCall.h"
#include "services/account/AccountService.h"

namespace {

constexpr int kFirstPauseMilliseconds = 2000;
constexpr int kLongestPauseMilliseconds = 60'000;

void ReportRefusal(const QString& message) {
  Console::Error(message);
  if (!Unasked::IsNow()) UserNotices::Toast(message);
}

Task<> SaveRememberedAccount(std::function<void()> callBack) {
  const QString username = PreferenceData::GetLoginUserName();
  const QString password = co_await PreferenceData::GetLoginPassword();
  // Another login may have been typed while the secret store was asked.
  if (!username.isEmpty() && username == PreferenceData::GetLoginUserName())
    AccountManager::UseAccount(username, password);
  if (callBack) callBack();
}

}  // namespace

Subscription PlayerInformation::SubscribeLoginStateChangeAsync(OnDataChangeAsync handler) {
  return loginStateChangeAsync_.Subscribe(
      [handler = std::move(handler)](std::vector<Task<>>* running) { running->push_back(handler()); });
}

void PlayerInformation::SetPlayerData(Ref<PlayerInfoData> value) {
  const bool isTransition = IsLoginStateChange(value);
  playerData_ = std::move(value);
  if (isTransition) Forget("the announcement of a login or logout", AnnounceLoginState(bool(playerData_)));
  const Unasked unasked;  // who refreshed the profile didn't ask for what the screens do about it
  if (playerData_) PlayerInfoDataCallBack.Raise();
}

Task<> PlayerInformation::AnnounceLoginState(bool isLogin) {
  isLoginAnnounced_ = isLogin;
  std::vector<Task<>> running;
  loginStateChangeAsync_.Raise(&running);
  if (running.empty()) co_return;
  try {
    co_await WhenAll(std::move(running));
  } catch (...) {
    LogError("a handler of the login or logout", std::current_exception());
  }
  LoginStateChange.Raise();
}

Task<> PlayerInformation::RefreshPlayerInfoData() {
  const PlayerSession::Ticket session;
  co_await FetchProfile();
  if (!session.IsCurrent() || !IsLogin() || playerData_) co_return;
  if (awaitsProfile_ && awaitsProfile_->IsCurrent()) co_return;
  awaitsProfile_ = session;
  Forget("the announcement of a login", AnnounceLoginState(true));
  Forget("the player's profile", FetchProfileUntilItComes());
}

Task<> PlayerInformation::FetchProfileUntilItComes() {
  const PlayerSession::Ticket session;
  for (int pause = kFirstPauseMilliseconds;; pause = std::min(2 * pause, kLongestPauseMilliseconds)) {
    co_await Delay(pause);
    if (!session.IsCurrent() || playerData_) co_return;
    co_await Attempt("the player's profile", [this] { return FetchProfile(); });
  }
}

Task<> PlayerInformation::FetchProfile() {
  const PlayerSession::Ticket session;
  if (!IsLogin()) co_return;
  IsShowGuestMode = false;
  const int question = profiles_.Ask();
  try {
    const auto player = co_await AccountService::GetPlayerInfo();
    // Another player may have logged in meanwhile, or nobody may be any more.
    if (!session.IsCurrent()) co_return;
    if (!player->IsSuccess()) co_return ReportRefusal(player->Message);
    // A reply without a profile is no logout.
    if (player->Data && profiles_.Take(question)) SetPlayerData(player->Data);

    const auto guestLogin = co_await AccountService::IsShowGuestLoginAsync();
    if (!session.IsCurrent()) co_return;
    IsShowGuestMode = guestLogin->IsSuccess() && guestLogin->Data && guestLogin->Data->showGuestLogin;
  } catch (...) {
    LogError("the refresh of the player's profile", std::current_exception());
  }
}

Task<> PlayerInformation::RefreshAmountInfo() {
  const PlayerSession::Ticket session;
  const int question = balances_.Ask();
  try {
    const auto amounts = co_await AccountService::GetAmountInfo();
    if (!session.IsCurrent()) co_return;
    if (!amounts->IsSuccess()) co_return ReportRefusal(amounts->Message);
    if (balances_.Take(question)) AmountInfo = amounts->Data;
  } catch (...) {
    LogError("the refresh of the player's balances", std::current_exception());
  }
}

void PlayerInformation::UpdateAmountInfo(Ref<::AmountInfo> amountInfo) {
  AmountInfo = std::move(amountInfo);
  if (!AmountInfo) return;
  CacheFactory::GetInstance(CacheProvider::Memory)
      .SetCache(AccountService::AmountInfoCacheKey,
                ApiReply<::AmountInfo>(ApiResult<::AmountInfo>::CreateCacheObj(DeepCopy(AmountInfo))),
                ServiceCall::kShortTime);
}

void PlayerInformation::ShowResetPasswordPop(std::function<void()> callBack) {
  if (IsLogin() && playerData_ && playerData_->IsShowResetPopup && UserNotices::AskForNewPassword) {
    UserNotices::AskForNewPassword(std::move(callBack));
  } else if (callBack) {
    callBack();
  }
}

void PlayerInformation::RememberMultipleAccounts(std::function<void()> callBack) {
  Forget("saving the account", SaveRememberedAccount(std::move(callBack)));
}

void PlayerInformation::Clear() {
  SID.clear();
  WsToken.clear();
  // Before those who hear of the logout ask for anything.
  PlayerSession::Change();
  SetPlayerData(nullptr);
  AmountInfo = nullptr;
}

void PlayerInformation::BeginSession(const QString& sid) {
  Globals::ApiSettings().DefaultHeaders.Set("SID", sid);
  PlayerInformation& player = Instance();
  player.SID = sid;
  player.WsToken.clear();
  // Without a word: the new player's profile will announce his login.
  player.playerData_ = nullptr;
  player.AmountInfo = nullptr;
  PlayerSession::Change();
}

void PlayerInformation::EndSession() {
  Globals::ClearCookies();
  Globals::ApiSettings().DefaultHeaders.Remove("SID");
  Instance().Clear();
}

QString WebEngine::Player() {
  const PlayerInformation& player = PlayerInformation::Instance();
  return player.PlayerData() ? player.PlayerData()->Id : player.SID;
}

bool PlayerSession::IsLogin() {
  return PlayerInformation::Instance().IsLogin();
}

void PlayerSession::LogIn(const QString& sid) {
  PlayerInformation::BeginSession(sid);
  PreferenceData::SetIsNeverLogin(false);
  PreferenceData::EndFirstTimeOpenApp();
}

void PlayerSession::SetPushToken(const QString& token) {
  PlayerInformation::Instance().WsToken = token;
}

void PlayerSession::LogOut() {
  PreferenceData::SetIsNeverLogin(true);
  PlayerInformation::EndSession();
  if (PreferenceData::GetThirdLoginType().isEmpty()) return;
  RememberedLogin::ForgetThirdParty();
  AccountService::ThirdLoginEnded.Raise();
}
