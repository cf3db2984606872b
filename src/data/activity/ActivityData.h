#pragma once

// ActivityData holds what the client knows of the site's activities for the current player. Its records are
// shared with the cached replies: copy one before you change it. The player's own data go when the player
// changes, and replies that were asked for before are dropped.

#include <functional>

#include "core/common/Singleton.h"
#include "engine/AnswerOrder.h"
#include "engine/Event.h"
#include "services/activity/ActivityClaims.h"
#include "services/activity/ActivityList.h"
#include "services/activity/ReddotInfo.h"
#include "services/activity/offers/RedPackets.h"

struct ActivityAndUnReceiveBonusData;
struct ActivityDetailData;
struct ActivityHomeData;
struct ActivityInfoData;
struct AuditBonusCardsRecord;
struct CashVoucherConfigData;
struct ProfitLossRechargeBonusResult;
struct RecommendWheel;
struct RegisterWheelDetail;
struct RegisterWheelInfo;
struct VIPPromotionInfoData;

class ActivityData : public Singleton<ActivityData> {
 public:
  using Action = std::function<void()>;
  using Entry = std::optional<ActivityListData>;

  ActivityData();

  Event<> JackpotPoolChange;
  // Raised when the red dots or the waiting rewards have changed.
  Event<> ReddotDataChange;

  Ref<::ActivityInfoData> ActivityInfoData;
  Ref<::CashVoucherConfigData> CashVoucherConfigData;
  Ref<::ActivityAndUnReceiveBonusData> ActivityAndUnReceiveBonusData;
  Ref<ActivityUnReceiveTip> ActivityUnReceiveTipData;
  Ref<AuditBonusCardsRecord> FreezeBonusBonusCard;
  Ref<ReddotInfoData> ReddotData;  // as received; screens show ActivityReddotData
  std::vector<PacketGrabTrigger> PacketGrabTriggerDataList;
  std::vector<PacketGivenTrigger> PacketGivenTriggerDataList;

  // Fetching. What the server refuses is shown as a toast; an action runs after a success only.

  // These four never fail.
  Task<> GetActivityHomeDataAsync(QString customInfoId);
  // Whether the site has an activity of that kind. The player is told of a refusal only if there is an action
  // for a failure.
  Task<bool> CheckPlayerActivityAsync(ActivityType type, Action onFailed = {});
  Task<Ref<ActivityDetailData>> GetActivityDetailsAsync(QString activityId);
  Task<Ref<VIPPromotionInfoData>> VIPPromotionInfoAsync(QString oldLevel, QString newLevel);

  // When the server refuses one of these, the record that was stored goes.
  Task<> GetActivityInfo(Action action = {});
  Task<> GetCashVoucherConfig();
  Task<> GetActivityUnReceiveTipAsync();
  Task<> GetActivityAndUnReceiveBonus();
  Task<> GetReddotInfoAsync(Action action = {});
  // Fetches anew the list of activities and all that says what the player can claim. Never fails, and raises
  // ReddotDataChange at the end.
  Task<> RefreshRewards();

  // When the server refuses one of these, the stored data stay.
  Task<> GetActivityList();
  Task<> GetPacketGrabTriggerAsync(Action action = {});
  Task<> GetPacketGivenTriggerAsync(Action action = {});
  Task<Ref<UserActivityStatusData>> UserActivityStatusAsync();

  // Storing. For a short time the service's next requests for such a record are answered with it.

  void UpdateActivityInfoData(Ref<::ActivityInfoData> info);
  void UpdateActivityUnReceiveTipData(Ref<ActivityUnReceiveTip> tip);
  void UpdateActivityAndUnReceiveBonusData(Ref<::ActivityAndUnReceiveBonusData> data);
  void UpdateReddotData(Ref<ReddotInfoData> dots);
  void UpdateFreezeBonusBonusCard(Ref<AuditBonusCardsRecord> cards);
  void UpdateProfitLossDisplayInfo(Ref<ProfitLossRechargeBonusResult> info);
  void UpdatePacketGrabTriggerDataList(std::vector<PacketGrabTrigger> triggers);
  void UpdatePacketGivenTriggerDataList(std::vector<PacketGivenTrigger> triggers);
  // Drops the info and the list, when the application reloads.
  void CloseActivityData();

  // The lobby's list, in the site's order. A lookup gives the first that fits.

  std::vector<ActivityListData> LobbyActivityList() const { return lobbyActivityList_; }
  Entry GetActivityDataByIdFromList(const QString& activityId) const;
  Entry GetActivityDataByIdFromList(const QStringList& activityIds) const;
  Entry GetActivityDataByTypeIdFromList(const QString& activityTypeId) const;
  Entry GetActivityDataByTypeIdFromList(const QStringList& activityTypeIds) const;
  Entry GetActivityDataByActivityTypeFromList(ActivityType activityType) const;
  // The id of the site's agent activity. Empty when the list hasn't got it.
  QString GetCustomUniversalAgentActivityId() const;
  static bool IsProxyActivityId(const QString& activityId);
  std::optional<PacketGrabTrigger> GetPacketGrabTriggerDataList(const QString& activityId) const;

  // Red dots, without those that the player has dismissed.

  Ref<ReddotInfoData> ActivityReddotData() const;
  std::vector<ReddotActivitiesDetailData> GetReddotActivitiesDatas() const;
  static bool IsProxyActivityRedDot();

  // What ActivityInfoData says. While that is null, these give null, false or 0.

  bool IsEnableCashVoucherByRegister() const;
  QString SportReWaterActivityId() const;
  bool IsSignTaskActive() const;
  bool RedeemCodeStatus() const;
  Ref<RegisterWheelInfo> RegisterWheelInfoData() const;
  Ref<RecommendWheel> RecommendWheelData() const;
  Decimal JackpotPool() const;
  // Without jackpot info the amount is ignored, and the info is fetched instead.
  void SetJackpotPool(const Decimal& amount);

  static bool IsRegisterWheelAward(const Ref<RegisterWheelDetail>& data);
  bool IsCashVoucherAward(const Ref<::CashVoucherConfigData>& config) const;
  bool IsRegisterWheelAwardThereAtLeastOne(const Ref<RegisterWheelDetail>& data,
                                           const Ref<::CashVoucherConfigData>& config) const;

  // True until the registration wheel's popup has opened once in this run of the program.
  bool IsFirstOpenPopupRegisterWheel() const { return firstOpenPopupRegisterWheel_; }
  void EndFirstOpenPopupRegisterWheel() { firstOpenPopupRegisterWheel_ = false; }
  // True until the jackpot's digits have rolled once in this run of the program. Nothing in the client calls
  // it.
  bool IsFirstOpenJackpot() const { return firstOpenJackpot_; }
  void EndFirstOpenJackpot() { firstOpenJackpot_ = false; }

 private:
  void Distribute(const ActivityHomeData& home);
  void StoreList(std::vector<ActivityListData> activities);
  Task<> FetchJackpotPool();
  void ForgetPlayer();

  std::vector<ActivityListData> lobbyActivityList_;
  AnswerOrder reddots_;
  bool firstOpenPopupRegisterWheel_ = true;
  bool firstOpenJackpot_ = true;
  Subscription playerChanged_;
};
