// The operations of ActivityData that ask the server.

#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/PlayerSession.h"
#include "services/ServiceCaches.h"
#include "services/account/CashVouchers.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/ActivityHome.h"
#include "services/activity/vip/VIPStanding.h"
#include "services/rewards/ActivityCall.h"

namespace {

template <class T>
struct Fetched {
  // False when the player has changed meanwhile: then the reply counts for nothing.
  bool IsCurrent = false;
  bool IsSuccess = false;
  Held<T> Data{};
};

template <class T>
Task<Fetched<T>> FetchOrToast(Task<ApiReply<T>> call) {
  const PlayerSession::Ticket session;
  const ApiReply<T> reply = co_await call;
  Fetched<T> fetched;
  fetched.IsCurrent = session.IsCurrent();
  if (!fetched.IsCurrent || !reply) co_return fetched;
  fetched.IsSuccess = reply->IsSuccess();
  if (fetched.IsSuccess) {
    fetched.Data = reply->Data;
  } else {
    UserNotices::ToastFailure(reply->Message);
  }
  co_return fetched;
}

}  // namespace

Task<> ActivityData::GetActivityHomeDataAsync(QString customInfoId) {
  const PlayerSession::Ticket session;
  const auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
  const auto ticket = cache.GetTicket();
  const int question = reddots_.Ask();
  try {
    const auto reply = co_await ActivityService::GetActivityHomeDataAsync(customInfoId);
    if (!session.IsCurrent()) co_return;
    if (reply->IsSuccess() && reply->Data) {
      Distribute(*reply->Data);
      if (reddots_.Take(question)) UpdateReddotData(reply->Data->ReddotInfo);
      PlayerInformation& player = PlayerInformation::Instance();
      const Ref<AmountInfo>& amounts = reply->Data->AmountInfo;
      // If money has moved meanwhile, the reply's balances are the old ones.
      if (amounts && !cache.IsCurrent(ticket)) co_return co_await player.RefreshAmountInfo();
      co_return player.UpdateAmountInfo(amounts);
    }
    Console::Error(QStringLiteral("A required API (Home) exception occurred. Code: %1, Msg: %2")
                       .arg(reply->Code, reply->Message));
    // Without a code the message isn't the server's.
    UserNotices::ToastRefusal(reply->Code.isEmpty() ? QString() : reply->Message);
  } catch (...) {
    LogError("the activities' home data", std::current_exception());
  }
}

void ActivityData::Distribute(const ActivityHomeData& home) {
  StoreList(home.ActivityList);
  UpdateActivityInfoData(home.ActivityInfo);
  UpdateActivityUnReceiveTipData(home.UnReceiveTip);
  UpdateActivityAndUnReceiveBonusData(home.UnReceiveBonusResult);
  UpdatePacketGrabTriggerDataList(home.GrabTrigger);
  UpdatePacketGivenTriggerDataList(home.GivenTrigger);
  UpdateFreezeBonusBonusCard(home.BonusCards);
  UpdateProfitLossDisplayInfo(home.ProfitLossDisplayInfo);
}

Task<bool> ActivityData::CheckPlayerActivityAsync(ActivityType type, Action onFailed) {
  if (type == ActivityType::None) co_return false;
  const PlayerSession::Ticket session;
  try {
    const auto reply = co_await ActivityService::GetActivityListAsync();
    if (!reply->IsSuccess() && onFailed) {
      // Without a code the exchange itself has failed, which the player has been told.
      if (!reply->Code.isEmpty() && session.IsCurrent()) UserNotices::ToastRefusal(reply->Message);
      onFailed();
    }
    if (!session.IsCurrent() || !reply->IsSuccess()) co_return false;
    StoreList(reply->Data);
    co_return GetActivityDataByActivityTypeFromList(type).has_value();
  } catch (...) {
    LogError("looking for an activity", std::current_exception());
    if (onFailed) onFailed();
  }
  co_return false;
}

Task<Ref<ActivityDetailData>> ActivityData::GetActivityDetailsAsync(QString activityId) {
  if (activityId.isEmpty()) co_return nullptr;
  co_return co_await DataOrToast("an activity's details",
                                 ActivityService::GetActivityDetailsAsync(activityId));
}

Task<Ref<VIPPromotionInfoData>> ActivityData::VIPPromotionInfoAsync(QString oldLevel, QString newLevel) {
  return DataOrToast("a VIP promotion", ActivityService::VIPPromotionInfoAsync(oldLevel, newLevel));
}

Task<> ActivityData::GetActivityInfo(Action action) {
  const auto info = co_await FetchOrToast(ActivityService::ActivityInfoAsync());
  if (info.IsCurrent) UpdateActivityInfoData(info.Data);
  if (info.IsSuccess && action) action();
}

// Fetches the jackpot's info when a push needs it. Each such push calls this until it succeeds, so failures
// show no toast.
Task<> ActivityData::FetchJackpotPool() {
  const PlayerSession::Ticket session;
  const auto info = co_await ActivityService::ActivityInfoAsync();
  if (!session.IsCurrent() || !info || !info->IsSuccess()) co_return;
  UpdateActivityInfoData(info->Data);
  JackpotPoolChange.Raise();
}

Task<> ActivityData::GetCashVoucherConfig() {
  const auto config = co_await FetchOrToast(AccountService::GetConfig());
  if (config.IsCurrent) CashVoucherConfigData = config.Data;
}

Task<> ActivityData::GetActivityUnReceiveTipAsync() {
  const auto tip = co_await FetchOrToast(ActivityService::GetActivityUnReceiveTipAsync());
  if (tip.IsCurrent) UpdateActivityUnReceiveTipData(tip.Data);
}

Task<> ActivityData::GetActivityAndUnReceiveBonus() {
  const auto bonuses = co_await FetchOrToast(ActivityService::GetActivityAndUnReceiveBonus());
  if (bonuses.IsCurrent) UpdateActivityAndUnReceiveBonusData(bonuses.Data);
}

Task<> ActivityData::GetReddotInfoAsync(Action action) {
  const int question = reddots_.Ask();
  const auto dots = co_await FetchOrToast(ActivityService::GetReddotInfoAsync());
  if (!dots.IsCurrent || !reddots_.Take(question)) co_return;
  ReddotData = dots.Data;
  if (!dots.IsSuccess) co_return;
  ReddotDataChange.Raise();
  if (action) action();
}

void RefreshReddots() {
  if (!PlayerSession::IsLogin()) return;
  ServiceCaches::Drop({ActivityService::ReddotInfoCacheKey});
  Forget("the red dots",
         Attempt("the red dots", [] { return ActivityData::Instance().GetReddotInfoAsync(); }));
}

Task<> ActivityData::RefreshRewards() {
  using namespace ActivityService;
  ServiceCaches::Drop({ActivityInfoCacheKey, ReddotInfoCacheKey, ActivityUnReceiveTipCacheKey,
                       ActivityAndUnReceiveBonusCacheKey, ActivityListCacheKey});
  co_await WhenAll({Attempt("the activities", [this] { return GetActivityList(); }),
                    Attempt("the activities' switches", [this] { return GetActivityInfo(); }),
                    Attempt("the rewards' tip", [this] { return GetActivityUnReceiveTipAsync(); }),
                    Attempt("the waiting rewards", [this] { return GetActivityAndUnReceiveBonus(); }),
                    Attempt("the red dots", [this] { return GetReddotInfoAsync(); })});
  ReddotDataChange.Raise();
}

Task<> ActivityData::GetActivityList() {
  const auto list = co_await FetchOrToast(ActivityService::GetActivityListAsync());
  if (list.IsSuccess) StoreList(list.Data);
}

void ActivityData::StoreList(std::vector<ActivityListData> activities) {
  std::ranges::stable_sort(activities, {}, &ActivityListData::OrderNum);
  lobbyActivityList_ = std::move(activities);
}

Task<> ActivityData::GetPacketGrabTriggerAsync(Action action) {
  const auto triggers = co_await FetchOrToast(ActivityService::GetPacketGrabTriggerAsync());
  if (!triggers.IsSuccess) co_return;
  UpdatePacketGrabTriggerDataList(triggers.Data);
  if (action) action();
}

Task<> ActivityData::GetPacketGivenTriggerAsync(Action action) {
  const auto triggers = co_await FetchOrToast(ActivityService::GetPacketGivenTriggerAsync());
  if (!triggers.IsSuccess) co_return;
  UpdatePacketGivenTriggerDataList(triggers.Data);
  if (action) action();
}

Task<Ref<UserActivityStatusData>> ActivityData::UserActivityStatusAsync() {
  if (!PlayerInformation::Instance().IsLogin()) co_return nullptr;
  const auto status = co_await FetchOrToast(ActivityService::UserActivityStatusAsync());
  co_return status.Data;
}
