// Opens the window that belongs to an activity of a given kind.

#include "core/common/EnumExtensions.h"
#include "data/UserNotices.h"
#include "data/activity/ActivityData.h"
#include "localization/MessageLibrary.h"
#include "services/PlayerSession.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/offers/LossCovers.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/loading/LoadingScope.h"
#include "ui/loading/UILoading.h"

namespace {

using Opener = void (LobbyScene::*)(const QString& activityId, LobbyScene::Action closeAction);

// Kinds that open without a login. A kind that isn't listed asks for one, so a new kind is closed
// to visitors until it is added here. Profit_Loss is listed but Profit_Loss_Week isn't, so the
// weekly one asks for a login.
constexpr std::array kKindsForVisitors = {ActivityType::VIP,
                                          ActivityType::Custom,
                                          ActivityType::Rebate_Water,
                                          ActivityType::Reback_Water,
                                          ActivityType::Day_First_Recharge,
                                          ActivityType::Three_Recharge_Bonus,
                                          ActivityType::Seven_Day_Bonus,
                                          ActivityType::Profit_Loss,
                                          ActivityType::Wheel,
                                          ActivityType::AppDownload,
                                          ActivityType::RecommendWheel,
                                          ActivityType::FirstRechargeCashback,
                                          ActivityType::GrabPacket,
                                          ActivityType::GivenPacket,
                                          ActivityType::Rookie,
                                          ActivityType::Per_Recharge_Rebate,
                                          ActivityType::Per_Withdraw_Rebate};

// Kinds whose window needs only the id and the close action. RouteActivity takes the first match,
// so each kind stands here once. Recommend, Commission, RecommendWheel and Profit_Loss are absent
// because it handles them before it gets to this table.
constexpr std::pair<ActivityType, Opener> kPlainOpeners[] = {
    {ActivityType::Seven_Day_Bonus, &LobbyScene::OpenSevenDayBonusWnd},
    {ActivityType::Day_First_Recharge, &LobbyScene::OpenDayFirstRechargeWnd},
    {ActivityType::Profit_Loss_Week, &LobbyScene::OpenWeekLossCompensationWnd},
    {ActivityType::Wheel, &LobbyScene::OpenRouletteWnd},
    {ActivityType::VIP, &LobbyScene::OpenVIPClubWnd},
    {ActivityType::Rebate_Water, &LobbyScene::OpenRebackWaterWnd},
    {ActivityType::Reback_Water, &LobbyScene::OpenRebackWaterWnd},
    {ActivityType::AppDownload, &LobbyScene::OpenAppDownloadActivityWnd},
    {ActivityType::Custom, &LobbyScene::OpenCostomActivityWnd},
    {ActivityType::Rookie, &LobbyScene::OpenRookieWnd},
    {ActivityType::Three_Recharge_Bonus, &LobbyScene::OpenThreeRechargeBonusWnd},
    {ActivityType::GivenPacket, &LobbyScene::OpenPacketGivenWnd},
    {ActivityType::GrabPacket, &LobbyScene::OpenPacketGrabWnd},
    {ActivityType::FirstRechargeCashback, &LobbyScene::OpenFirstRechargeCashbackWnd},
    {ActivityType::Per_Recharge_Rebate, &LobbyScene::OpenPerRebateWnd},
    {ActivityType::Per_Withdraw_Rebate, &LobbyScene::OpenPerRebateWnd},
};

void EndOverlay() {
  if (UILoading* const overlay = UILoading::Current()) overlay->Cancel();
}

void SayThereIsNone() {
  EndOverlay();
  UserNotices::Toast(MessageLibrary::GetTextString("AccountDetailNoDataActivities"));
}

}  // namespace

bool LobbyScene::IsRequiredLoginActivityType(ActivityType type) {
  // None needs no login: OpenActivityPage turns it away if the id doesn't reveal a kind, and
  // JumpInnerPage opens the plain list with it.
  return type != ActivityType::None && std::ranges::find(kKindsForVisitors, type) == kKindsForVisitors.end();
}

bool LobbyScene::IsOfferInFront(const QString& activityId) const {
  // Asks the current window only, so an offer in a window further down doesn't count.
  const auto* const window = GetLobbyComponent<BaseCanvasWnd>(GetCurrentWndName());
  return window && window->ShowsOffer(activityId);
}

void LobbyScene::OpenActivityPage(ActivityType type, const QString& activityId, Action closeAction) {
  if (type == ActivityType::None) {
    // A link may name the activity without its kind.
    const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(activityId);
    if (listed) type = listed->Type;
  }
  if (type == ActivityType::None || activityId.isEmpty()) return SayThereIsNone();
  // The gate gets a callback that repeats this call with the kind already found. If it doesn't let
  // the player pass, nothing opens now and the overlay ends below.
  if (!IsRequiredLoginActivityType(type) ||
      PassesLoginGate([=, this] { OpenActivityPage(type, activityId, closeAction); }))
    return Forget("OpenActivityPage", RouteActivity(type, activityId, closeAction));
  EndOverlay();
}

// Takes the id and the action by value, because the coroutine may go on after OpenActivityPage has
// returned and its references are gone.
Task<> LobbyScene::RouteActivity(ActivityType type, QString activityId, Action closeAction) {
  // The caller's overlay ends with this routine, too, unless a window has taken it over.
  const LoadingScope cover;
  // The offer is already before the player, so no check is made, no window opens and closeAction
  // isn't run.
  if (IsOfferInFront(activityId)) co_return;
  ActivityData& activities = ActivityData::Instance();
  const PlayerSession::Ticket session;
  bool hasFailed = false;
  const Action noteFailure = [&hasFailed] { hasFailed = true; };
  const bool isRunning = co_await activities.CheckPlayerActivityAsync(type, noteFailure);
  // During the wait the lobby may have gone or the session changed, and the reply then concerns
  // nobody here.
  if (!IsAlive() || !session.IsCurrent()) co_return;
  // noteFailure tells a failed check from an activity that isn't running; only the latter is
  // reported as missing.
  if (hasFailed) co_return EndOverlay();
  if (!isRunning) co_return SayThereIsNone();
  // The window stack is touched only after the check, so a refused activity leaves the player's
  // windows as they were.
  ClearStackWndBackToEvents();
  ITempCurrOpenActivityId(activityId);

  if (type == ActivityType::Recommend) co_return OpenAgentWnd(activityId, closeAction, AgentTagType::Invite);
  if (type == ActivityType::Commission)
    co_return OpenAgentWnd(activityId, closeAction, AgentTagType::Commission);
  // Must come before the table, whose entry for Custom would open the ordinary window for a proxy
  // id.
  if (type == ActivityType::Custom && ActivityData::IsProxyActivityId(activityId))
    co_return OpenAgentWnd(activityId, closeAction, AgentTagType::ALL);
  if (type == ActivityType::RecommendWheel)
    co_return UIGlobal::DialogManager().ShowPopRecommendRoulettePage(closeAction);
  // One kind with two windows: BonusConfigType in the details decides, so they are loaded first.
  // Missing details just end the overlay, while details without ProfitLossDetailData bring the
  // toast.
  if (type == ActivityType::Profit_Loss) {
    const auto detail = co_await activities.GetActivityDetailsAsync(activityId);
    if (!detail || !IsAlive()) co_return EndOverlay();
    if (!detail->ProfitLossDetailData) co_return SayThereIsNone();
    if (detail->ProfitLossDetailData->BonusConfigType == BonusConfigType::Profit_Loss_First_Recharge)
      co_return OpenDailyLossCompensationWnd(detail, closeAction);
    co_return OpenProfitLossWnd(detail, closeAction);
  }
  for (const auto& [kind, open] : kPlainOpeners) {
    if (kind == type) co_return (this->*open)(activityId, closeAction);
  }
  // Reached by a kind that has neither a branch above nor an entry in kPlainOpeners.
  Console::Error(QStringLiteral("OpenActivityPage can't found activityType. Type : %1, ActivityId : %2")
                     .arg(EnumExtensions::GetEnumName(type), activityId));
  SayThereIsNone();
}
