#include "data/PlayerInformation.h"

#include "core/api/ApiSettings.h"
#include "core/cache/CacheFactory.h"
#include "data/UserNotices.h"
#include "services/ServiceCaches.h"
#include "services/ServiceCall.h"
#include "services/account/AccountService.h"

namespace {

void ReportRefusal(const QString& message) {
  Console::Error(message);
  UserNotices::Toast(message);
}

}  // namespace

Subscription PlayerInformation::SubscribeLoginStateChangeAsync(OnDataChangeAsync handler) {
  return loginStateChangeAsync_.Subscribe(
      [handler = std::move(handler)](std::vector<Task<>>* running) { running->push_back(handler()); });
}

void PlayerInformation::SetPlayerData(Ref<PlayerInfoData> value) {
  const bool isTransition = IsLoginStateChange(value);
  playerData_ = std::move(value);
  if (isTransition) {
    IsSwitchLoginPlayer = IsLogin();
    Forget("the announcement of a login or logout", AnnounceLoginState());
  }
  if (playerData_) PlayerInfoDataCallBack.Raise();
}

Task<> PlayerInformation::AnnounceLoginState() {
  std::vector<Task<>> running;
  loginStateChangeAsync_.Raise(&running);
  if (running.empty()) co_return;
  co_await WhenAll(std::move(running));
  LoginStateChange.Raise();
}

Task<> PlayerInformation::RefreshPlayerInfoData() {
  const QString session = SID;
  if (session.isEmpty()) co_return;
  IsShowGuestMode = false;
  try {
    const auto player = co_await AccountService::GetPlayerInfo();
    // Another player may have logged in meanwhile, or nobody may be any more.
    if (session != SID) co_return;
    if (!player->IsSuccess()) co_return ReportRefusal(player->Message);
    SetPlayerData(player->Data);

    const auto guestLogin = co_await AccountService::IsShowGuestLoginAsync();
    if (session != SID) co_return;
    IsShowGuestMode = guestLogin->IsSuccess() && guestLogin->Data && guestLogin->Data->showGuestLogin;
  } catch (...) {
    LogError("the refresh of the player's profile", std::current_exception());
  }
}

Task<> PlayerInformation::RefreshAmountInfo() {
  const QString session = SID;
  try {
    const auto amounts = co_await AccountService::GetAmountInfo();
    if (session != SID) co_return;
    if (!amounts->IsSuccess()) co_return ReportRefusal(amounts->Message);
    AmountInfo = amounts->Data;
  } catch (...) {
    LogError("the refresh of the player's balances", std::current_exception());
  }
}

void PlayerInformation::UpdateAmountInfo(Ref<::AmountInfo> amountInfo) {
  AmountInfo = std::move(amountInfo);
  if (!AmountInfo) return;
  CacheFactory::GetInstance(CacheProvider::Memory)
      .SetCache(AccountService::AmountInfoCacheKey,
                ApiReply<::AmountInfo>(ApiResult<::AmountInfo>::CreateCacheObj(AmountInfo)),
                ServiceCall::kShortTime);
}

void PlayerInformation::ShowResetPasswordPop(std::function<void()> callBack) {
  if (IsLogin() && playerData_ && playerData_->IsShowResetPopup && UserNotices::AskForNewPassword) {
    UserNotices::AskForNewPassword(std::move(callBack));
  } else if (callBack) {
    callBack();
  }
}

void PlayerInformation::Clear() {
  SID.clear();
  WsToken.clear();
  SetPlayerData(nullptr);
  AmountInfo = nullptr;
}

void PlayerInformation::EndSession() {
  Globals::ClearCookies();
  Globals::ApiSettings().DefaultHeaders.Remove("SID");
  // Before those who hear of the logout ask for anything.
  ServiceCaches::Clear();
  Instance().Clear();
}
