/*
 * Shows the activity list and routes taps to each activity's page. Load asks the server and
 * FollowRewards takes the shared store's list when red dots change; both go through Show, which
 * sorts, arranges and fills the cards. The page_ property moves from loading to failed, list or
 * empty, and FollowRewards acts only in the last two. A tap passes the lock and the login gate
 * before a page opens.
 */
#include "activities/list/ActivityWnd.h"

#include "activities/list/ActivityCards.h"
#include "activities/rewards/DueRewards.h"
#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/PointerRouter.h"
#include "kit/activity/EndsIn.h"
#include "services/ServiceCaches.h"
#include "services/rewards/ActivityCall.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/loading/LoadingScope.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/text/CountdownText.h"

namespace {

// How long further taps on cards are ignored after one has opened something.
constexpr int kTapLockMilliseconds = 1000;
constexpr QLatin1String kTreasureHuntId{"TreasureHunt"};

// Dots are matched by kind, so one entry marks all activities of that type. Proxy activities can
// also get theirs from a separate flag.
bool HasActivityRedDot(const ActivityListData& activity) {
  if (ActivityData::IsProxyActivityId(activity.ActivityId) && ActivityData::IsProxyActivityRedDot())
    return true;
  return std::ranges::count(ActivityData::Instance().GetReddotActivitiesDatas(), activity.Type,
                            &ReddotActivitiesDetailData::ActivityType) > 0;
}

// Whether the activity's page has a reward to claim now. A red dot doesn't tell: it may be another activity's
// of the same kind, or mean something to do, such as a spin.
bool HasClaim(const ActivityListData& activity) {
  using enum ActivityType;
  const auto isAmong = [&activity](std::initializer_list<ActivityType> types) {
    return std::ranges::count(types, activity.Type) > 0;
  };
  // The red dots do tell for the weekly loss cover, which is in no list of rewards, and for the VIP club,
  // whose rewards stand there under several kinds.
  if (isAmong({Profit_Loss_Week, VIP}))
    return std::ranges::count(ActivityData::Instance().GetReddotActivitiesDatas(), activity.ActivityId,
                              &ReddotActivitiesDetailData::Id) > 0;
  // The id is tested because the treasure hunt's card carries the type Rebate_Water, and would
  // otherwise show that kind's rewards as its own.
  return activity.ActivityId != kTreasureHuntId &&
         !isAmong({Wheel, RecommendWheel, GivenPacket, GrabPacket}) &&
         !DueRewards::Of(activity.Type, activity.ActivityName).empty();
}

// This card is built here, not taken from the activity list. Its fixed id is what
// ClickActivityUnit recognizes to open the right window.
ActivityListData TreasureHuntCard() {
  return {.ActivityId = kTreasureHuntId,
          .ActivityImage = FilePathMgr::GetActivityImaegPath("/images/sales-promotion/vsgame/activity.png"),
          .ActivityName = TextOf("TreasureHuntTitle"),
          .Type = ActivityType::Rebate_Water};
}

// Gives an end only for a packet grab whose time is running now. Other kinds, and a grab without
// trigger data, have no countdown.
std::optional<SiteTime> CountdownOf(const ActivityListData& activity) {
  if (activity.Type != ActivityType::GrabPacket) return std::nullopt;
  const auto trigger = ActivityData::Instance().GetPacketGrabTriggerDataList(activity.ActivityId);
  return trigger ? ActivityCards::GrabEnd(*trigger, LobbyGameListData::Instance().SiteNow()) : std::nullopt;
}

class ActivityUnit : public RecordCell<ActivityListData> {
  Part<PictureSlot> ActivityImage{this, "ActivityImage"};
  Part<TextItem> NameText{this, "NameText"};
  Part<CountdownText> ReddotText{this, "ReddotText"};
  Property<bool> hasRedDot_{this, "dotted"};
  Property<bool> hasClaim_{this, "claimable"};

  void Show(const ActivityListData& activity) override {
    NameText->SetText(activity.ActivityName);
    ActivityImage->Load(activity.ActivityImage);
    hasRedDot_.Set(HasActivityRedDot(activity));
    hasClaim_.Set(HasClaim(activity));

    const auto end = CountdownOf(activity);
    ReddotText->setVisible(end.has_value());
    // An earlier Show may have started a countdown in this cell, which must not run on for an
    // activity without one.
    if (!end) return ReddotText->Stop();
    ReddotText->Format = EndsIn;
    ReddotText->Start(*end);
  }
};

}  // namespace

REGISTER_COMPONENT(ActivityUnit);
REGISTER_COMPONENT(ActivityWnd);

// Goes straight to the activity's page if a type is given and the list is already there or the
// offer is in front. Otherwise the list opens first, and SetData opens the page once the list has
// loaded.
void LobbyScene::OpenActivityWnd(Action closeAction, ActivityType type, const QString& activityId) {
  if (type != ActivityType::None &&
      (CheckLobbyComponentInstanceDict(LobbyWindows::ActivityWndAssets.AssetsName) ||
       IsOfferInFront(activityId)))
    return OpenActivityPage(type, activityId);
  // A list that is open already stays where the player has scrolled it.
  if (IsCurrentWnd(LobbyWindows::ActivityWndAssets.AssetsName)) return;
  ShowWnd<ActivityWnd>(LobbyWindows::ActivityWndAssets, std::move(closeAction), type, activityId);
}

void ActivityWnd::OnCreate() {
  OnTap(RetryBtn, [this] {
    // The cache keeps a refusal like any reply, so it is dropped before the server is asked again.
    ServiceCaches::Drop({ActivityService::ActivityListCacheKey});
    return Load();
  });
  Listen(Cards->RowTapped, [this](int index) {
    // Passes a copy, because the click may fill the cards anew and so replace the record it came
    // from.
    ClickActivityUnit(ActivityListData(Cards->RecordAt<ActivityListData>(index)));
  });
  Listen(ActivityData::Instance().ReddotDataChange, [this] { Run(FollowRewards()); });
}

Task<> ActivityWnd::SetData(ActivityType type, QString activityId, Action closeAction) {
  CloseAction = std::move(closeAction);
  // Not awaited, so the list doesn't wait for the rewards. When they change the red dots, the
  // listener from OnCreate redraws the cards.
  if (PlayerInformation::Instance().IsLogin())
    Forget("the rewards", ActivityData::Instance().RefreshRewards());
  // Must finish first, as the check below looks for the activity in ActivityDatas. An id that
  // isn't listed, or a failed load, leaves the player in the list.
  co_await Load();
  if (type != ActivityType::None && !activityId.isEmpty() &&
      std::ranges::count(ActivityDatas, activityId, &ActivityListData::ActivityId) > 0)
    LobbyScene::Instance()->OpenActivityPage(type, activityId);
}

Task<> ActivityWnd::Load() {
  page_.Set("loading");
  // Declared outside the try, so an exception leaves it empty and the check below turns that into
  // the failed page, where a retry is possible.
  ApiReply<std::vector<ActivityListData>> reply;
  try {
    const LoadingScope loading;
    reply = co_await ActivityService::GetActivityListAsync();
  } catch (...) {
    LogError("the list of activities", std::current_exception());
  }
  if (!reply || !UserNotices::Accepted(reply)) co_return page_.Set("failed");

  Show(reply->Data, false);
}

Task<> ActivityWnd::FollowRewards() {
  co_await PointerRouter::UntilLifted();
  // The window may have closed during the wait. While the page is loading or has failed, Load
  // decides what comes next, so a change of red dots must not replace it.
  if (!IsAlive() || (page_.Get() != "list" && page_.Get() != "empty")) co_return;
  // The store's list is shown, because an offer may have ended with its reward, and a login may bring others.
  const auto listed = ActivityData::Instance().LobbyActivityList();
  // An empty store doesn't wipe the list: the activities shown so far are drawn again, with fresh
  // dots and claims.
  Show(listed.empty() ? ActivityDatas : listed, true);
}

void ActivityWnd::Show(std::vector<ActivityListData> activities, bool isUpdate) {
  ActivityDatas = std::move(activities);
  // Stable, so activities with the same OrderNum keep the order they came in. Arrange then moves
  // those with a red dot ahead of this order.
  std::ranges::stable_sort(ActivityDatas, {}, &ActivityListData::OrderNum);
  SetActivityItem(ActivityDatas, isUpdate);
  // Judged by the cards, not by the activities: if all of them belong to the agent centre, there
  // are activities but no cards, and the page is empty.
  page_.Set(Cards->DataList().empty() ? "empty" : "list");
}

void ActivityWnd::SetActivityItem(const std::vector<ActivityListData>& activities, bool isUpdate) {
  if (activities.empty()) return;
  auto cards = ActivityCards::Arrange(activities, HasActivityRedDot);
  // Inserted after the arranging, so it stands first, even before cards with a red dot.
  if (SiteSettingData::Instance().IsOpenTreasureHunt) cards.insert(cards.begin(), TreasureHuntCard());
  Cards->SetData(MakeRows("ActivityUnit", cards), 0, isUpdate);
}

void ActivityWnd::ClickActivityUnit(const ActivityListData& activity) {
  if (IsLock) return;
  LobbyScene& lobby = *LobbyScene::Instance();
  // Handled before the login gate and the store lookup, since this id belongs to the local card.
  if (activity.ActivityId == kTreasureHuntId) {
    Lock();
    return lobby.OpenTreasureHuntActivityWnd();
  }
  // The gate gets this to repeat the tap. It stands before Lock, because a lock set by the first
  // tap could swallow the repeated one.
  const auto tapAgain = WhileHere([this, activity] { ClickActivityUnit(activity); });
  if (LobbyScene::IsRequiredLoginActivityType(activity.Type) && !LobbyScene::PassesLoginGate(tapAgain))
    return;

  Lock();
  const ActivityData& store = ActivityData::Instance();
  if (store.GetActivityDataByIdFromList(activity.ActivityId))
    SetActivityItem(store.LobbyActivityList(), true);
  // Only a logged-in player with a proxy activity goes on to the agent page below, and the list
  // closes for it. In all other cases the activity's own page opens and the list isn't closed
  // here.
  if (!PlayerInformation::Instance().IsLogin() || !ActivityData::IsProxyActivityId(activity.ActivityId))
    return lobby.OpenActivityPage(activity.Type, activity.ActivityId);
  lobby.CloseActivityWnd();
  lobby.OpenAgentActivityPage(activity.ActivityId, {}, AgentTagType::ALL);
}

// Ignores taps for 1000 milliseconds, so a quick double tap opens one page, not two. The lock ends
// by time alone, whether or not the page has opened by then.
void ActivityWnd::Lock() {
  IsLock = true;
  unlock_ = Clock::Instance().After(kTapLockMilliseconds, [this] { IsLock = false; });
}
