/*
 * Keeps the player's session, profile and balances, and tells the screens when they change. A
 * login begins with BeginSession, which only empties the old data; the fetched profile then
 * reaches SetPlayerData, which announces the login. If the profile is late, the login is announced
 * without it and the fetch goes on behind. Since every wait may outlast the session, methods take
 * a ticket before it and check that it is current before they touch the shared state.
 */
#include "data/PlayerInformation.h"

#include "core/api/ApiSettings.h"
#include "core/cache/CacheFactory.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "data/UserNotices.h"
#include "data/account/AccountManager.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "engine/web/WebEngine.h"
#include "services/PlayerSession.h"
#include "services/ServiceCall.h"
#include "services/account/AccountService.h"

namespace {

constexpr int kFirstPauseMilliseconds = 2000;
constexpr int kLongestPauseMilliseconds = 60'000;

// callBack runs whether or not the account was stored, so whoever waits for it can go on.
Task<> SaveRememberedAccount(std::function<void()> callBack) {
  const QString username = PreferenceData::GetLoginUserName();
  const QString password = co_await PreferenceData::GetLoginPassword();
  // Another login may have been typed while the secret store was asked.
  if (!username.isEmpty() && username == PreferenceData::GetLoginUserName())
    AccountManager::UseAccount(username, password);
  if (callBack) callBack();
}

}  // namespace

bool PlayerInformation::IsGuest() const {
  // The profile decides once it is there, and both of its flags must be set. Before that only the
  // name given at the login can tell.
  if (playerData_) return playerData_->IsGuestPlayer && playerData_->IsFromGuest;
  return IsLogin() && PlayerSession::Name() == AccountService::GuestName();
}

Subscription PlayerInformation::SubscribeLoginStateChangeAsync(OnDataChangeAsync handler) {
  // Each handler's task goes into the list that the event passes along, so that the announcement
  // can wait for all of them.
  return loginStateChangeAsync_.Subscribe(
      [handler = std::move(handler)](std::vector<Task<>>* running) { running->push_back(handler()); });
}

void PlayerInformation::SetPlayerData(Ref<PlayerInfoData> value) {
  const Unasked unasked;  // the player doesn't wait for what the screens do after a refresh
  const bool isTransition = IsLoginStateChange(value);
  // The profile is late when this session's login was already announced without it. The handlers
  // of the login mustn't run a second time then.
  const bool isLate = isTransition && value && announcedLogin_ && announcedLogin_->IsCurrent();
  playerData_ = std::move(value);
  if (playerData_) PlayerSession::TakeProfile(playerData_->Id, playerData_->Username);
  if (isTransition && !isLate)
    Forget("the announcement of a login or logout", AnnounceLoginState(bool(playerData_)));
  if (playerData_) PlayerInfoDataCallBack.Raise();
  // A running announcement raises LoginStateChange itself when it ends, and by then the profile is
  // in place.
  if (!isLate || isAnnouncing_ || !loginStateChangeAsync_.HasSubscribers()) return;
  // The flag holds only during the call below, so a handler has to read it before it returns or
  // waits.
  isOnlyProfileLate_ = true;
  LoginStateChange.Raise();
  isOnlyProfileLate_ = false;
}

Task<> PlayerInformation::AnnounceLoginState(bool isLogin) {
  const PlayerSession::Ticket session;
  // Remembered before the handlers run, so that a profile arriving meanwhile counts as late and
  // doesn't announce the login again.
  announcedLogin_ = isLogin ? std::optional(session) : std::nullopt;
  std::vector<Task<>> running;
  loginStateChangeAsync_.Raise(&running);
  if (running.empty()) co_return;
  isAnnouncing_ = true;
  try {
    // The wait is limited, so that one slow handler can't keep LoginStateChange from being raised.
    co_await WaitAtMost(kAsidePatienceMilliseconds, WhenAll(std::move(running)));
  } catch (...) {
    LogError("a handler of the login or logout", std::current_exception());
  }
  // If the session has changed, the flag may belong to the announcement of the next one, which has
  // to clear it itself.
  if (session.IsCurrent()) isAnnouncing_ = false;
  LoginStateChange.Raise();
}

Task<> PlayerInformation::RefreshPlayerInfoData() {
  // With a profile at hand the login is already known, so there is nothing to announce and the
  // caller just waits for the fetch.
  if (playerData_) co_return co_await FetchProfile();
  const PlayerSession::Ticket session;
  // A login isn't held up by a profile that takes longer.
  co_await WaitAtMost(kAsidePatienceMilliseconds, FetchProfile());
  if (!session.IsCurrent() || !IsLogin() || playerData_) co_return;
  // The login was announced without a profile before, and that call has also started the repeated
  // fetches. A second series isn't needed.
  if (announcedLogin_ && announcedLogin_->IsCurrent()) co_return;
  const Unasked unasked;
  Forget("the announcement of a login", AnnounceLoginState(true));
  Forget("the player's profile", FetchProfileUntilItComes());
}

Task<> PlayerInformation::FetchProfileUntilItComes() {
  const PlayerSession::Ticket session;
  // The pauses double up to the limit: 2, 4, 8, 16, 32 and then 60 seconds each time.
  for (int pause = kFirstPauseMilliseconds;; pause = std::min(2 * pause, kLongestPauseMilliseconds)) {
    co_await Delay(pause);
    // Asked after the pause, because another refresh may have brought the profile during it, or
    // the player may have logged out.
    if (!session.IsCurrent() || playerData_) co_return;
    co_await Attempt("the player's profile", [this] { return FetchProfile(); });
  }
}

Task<> PlayerInformation::FetchProfile() {
  const PlayerSession::Ticket session;
  if (!IsLogin()) co_return;
  IsShowGuestMode = false;
  // Several refreshes may run at once and their replies come in any order. The number lets Take
  // decide whether this reply still counts.
  const int question = profiles_.Ask();
  try {
    const auto player = co_await Quietly(AccountService::GetPlayerInfo);
    // Another player may have logged in meanwhile, or nobody may be any more.
    if (!session.IsCurrent()) co_return;
    if (!player->IsSuccess()) throw std::runtime_error(player->Message.toStdString());
    // A reply without a profile is no logout.
    if (player->Data && profiles_.Take(question)) {
      // A change that the server has just accepted is put into the reply before the screens see
      // it, because the reply may still hold the former value.
      if (const auto* const change = heldChange_.Get()) (*change)(*player->Data);
      SetPlayerData(player->Data);
    }

    const auto guestLogin = co_await Quietly(AccountService::IsShowGuestLoginAsync);
    if (!session.IsCurrent()) co_return;
    IsShowGuestMode = guestLogin->IsSuccess() && guestLogin->Data && guestLogin->Data->showGuestLogin;
  } catch (...) {
    LogError("the refresh of the player's profile", std::current_exception());
    // Whoever logs in next has no use for a doubt about the former player's balance.
    if (session.IsCurrent()) BalanceInDoubt().Raise();
  }
}

void PlayerInformation::HoldInProfile(std::function<void(PlayerInfoData&)> change) {
  heldChange_.Put(std::move(change));
}

Task<> PlayerInformation::RefreshAmountInfo() {
  const PlayerSession::Ticket session;
  const int question = balances_.Ask();
  try {
    const auto amounts = co_await Quietly(AccountService::GetAmountInfo);
    if (!session.IsCurrent()) co_return;
    if (!amounts->IsSuccess()) throw std::runtime_error(amounts->Message.toStdString());
    // The balances have their own count of questions, so a profile fetched meanwhile doesn't make
    // this reply stale.
    if (balances_.Take(question)) AmountInfo = amounts->Data;
  } catch (...) {
    LogError("the refresh of the player's balances", std::current_exception());
    if (session.IsCurrent()) BalanceInDoubt().Raise();
  }
}

void PlayerInformation::UpdateAmountInfo(Ref<::AmountInfo> amountInfo) {
  AmountInfo = std::move(amountInfo);
  // Null empties the field but leaves the cached reply alone.
  if (!AmountInfo) return;
  // The cache gets a deep copy, so that later changes to AmountInfo don't reach the cached reply.
  CacheFactory::GetInstance(CacheProvider::Memory)
      .SetCache(AccountService::AmountInfoCacheKey,
                ApiReply<::AmountInfo>(ApiResult<::AmountInfo>::CreateCacheObj(DeepCopy(AmountInfo))),
                ServiceCall::kShortTime);
}

void PlayerInformation::ShowResetPasswordPop(std::function<void()> callBack) {
  // callBack is either handed to the popup or called at once, so the caller's next step has to
  // stand in it and not behind this call.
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
  playerData_ = nullptr;
  AmountInfo = nullptr;
  // The session has to end before the handlers of the logout run, since they may send requests.
  PlayerSession::Change();
  SetPlayerData(nullptr);
}

void PlayerInformation::BeginSession(const QString& sid, const QString& name) {
  Globals::ApiSettings().DefaultHeaders.Set("SID", sid);
  PlayerInformation& player = Instance();
  player.SID = sid;
  player.WsToken.clear();
  // No event is raised here, because the new player's profile will announce his login.
  player.playerData_ = nullptr;
  // The former player's data go before the session changes, so that nothing which reacts to the
  // change finds them under the new name.
  player.AmountInfo = nullptr;
  PlayerSession::Change(name);
}

void PlayerInformation::EndSession() {
  Globals::ClearCookies();
  // Cookies and header go before Clear, whose logout handlers may send requests that would
  // otherwise still carry the old session.
  Globals::ApiSettings().DefaultHeaders.Remove("SID");
  Instance().Clear();
}

QString WebEngine::Player() {
  const PlayerInformation& player = PlayerInformation::Instance();
  // The value changes from the session's id to the player's once the profile has come.
  return player.PlayerData() ? player.PlayerData()->Id : player.SID;
}

bool PlayerSession::IsLogin() {
  return PlayerInformation::Instance().IsLogin();
}

void PlayerSession::LogIn(const QString& sid, const QString& name) {
  PlayerInformation::BeginSession(sid, name);
  PreferenceData::SetIsNeverLogin(false);
  PreferenceData::EndFirstTimeOpenApp();
}

void PlayerSession::SetPushToken(const QString& token) {
  PlayerInformation::Instance().WsToken = token;
}

void PlayerSession::LogOut() {
  PreferenceData::SetIsNeverLogin(true);
  // Even if the client dies now, its next start mustn't log the player in again.
  Preferences::Save();
  PlayerInformation::EndSession();
  // Only a login through a third party leaves more to forget. That is done before the event, so
  // its handlers run when the remembered login has been dropped.
  if (PreferenceData::GetThirdLoginType().isEmpty()) return;
  RememberedLogin::ForgetThirdParty();
  AccountService::ThirdLoginEnded.Raise();
}
