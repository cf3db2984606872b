/*
 * Loads an activity, fills the parts that activity windows have in common and leaves the rest to
 * the derived Draw. The first load, the retry button, renewed figures, claims and the return from
 * a deposit all go through Reload. It gets the data from Fetch, and figures_ decides whether that
 * result is still to be drawn. When the server refuses the request and the activity has left the
 * list, hasEnded_ makes Reload close the window instead.
 */
#include "kit/activity/ActivityPageWnd.h"

#include "data/DataOrToast.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/scene/PointerRouter.h"
#include "kit/activity/StandardBanner.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityDetail.h"
#include "services/rewards/ActivityCall.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/loading/LoadingScope.h"

Task<> ActivityPageWnd::SetData(QString activityId, Action backAction) {
  // Bound before the check, so that closing without an id still leads back.
  BindBack(std::move(backAction));
  if (activityId.isEmpty()) co_return Close();
  activityId_ = std::move(activityId);
  // The listed name fills the title until the details arrive.
  if (const auto listed = ActivityData::Instance().GetActivityDataByIdFromList(activityId_))
    TitleText->SetText(listed->ActivityName);
  ActivityMenu->SetData(activityId_, [this] { Close(); });
  OnTap(RetryBtn, &ActivityPageWnd::Reload);
  figures_.RenewBy([this] { Run(Reload()); });
  co_await Reload();
}

Task<> ActivityPageWnd::SetFetchedData(Ref<ActivityDetailData> detail, Action backAction) {
  // SetData leads through Reload to Fetch, which takes this instead of asking the server.
  handedOver_ = detail;
  return SetData(detail ? detail->ActivityId : QString(), std::move(backAction));
}

Task<> ActivityPageWnd::Reload() {
  const LoadingScope loading;
  const auto load = figures_.Begin();
  const auto detail = co_await Fetch();
  // A page already drawn isn't changed under the player's finger; the redraw waits until it is
  // lifted.
  if (figures_.IsReady()) co_await PointerRouter::UntilLifted();
  // Only the latest load may close the window, and only while it exists, as both may have changed
  // during the waits above.
  if (!detail && hasEnded_ && load.IsLatest() && IsAlive()) {
    UserNotices::Toast(TextOf("ToastActivityEnds"));
    // The list behind this window then drops the activity's card.
    ActivityData::Instance().ReddotDataChange.Raise();
    co_return Close();
  }
  if (!figures_.Take(load, detail)) co_return;

  TitleText->SetText(detail->ActivityName);
  // The picture that the player looks at doesn't load anew with the figures.
  if (Cover->GetStatus() != PictureSlot::Shown) ShowCover(*detail);
  ShowDescription(DescriptionOf(*detail));
  co_await Draw(detail);
}

Task<> ActivityPageWnd::ReloadAfter(ClaimOutcome outcome) {
  return outcome == ClaimOutcome::Paid ? Quietly([this] { return Reload(); }) : Reload();
}

Task<Ref<ActivityDetailData>> ActivityPageWnd::Fetch() {
  // The handed-over details serve one load; each later one asks the server.
  if (handedOver_) co_return std::exchange(handedOver_, nullptr);
  co_return co_await DataOrToast("an activity's details",
                                 WhileItRuns(ActivityService::GetActivityDetailsAsync(activityId_)));
}

Task<bool> ActivityPageWnd::IsOffTheList() const {
  ActivityData& activities = ActivityData::Instance();
  // Without this the list could come from the cache and still name an activity that has ended.
  ServiceCaches::Drop({ActivityService::ActivityListCacheKey});
  co_await Attempt("the list of activities", [&] { return activities.GetActivityList(); });
  // An empty list proves nothing, so it doesn't count as ended. With 3 and 5 on the list, activity
  // 7 has ended and activity 5 hasn't.
  co_return !activities.LobbyActivityList().empty() && !activities.GetActivityDataByIdFromList(activityId_);
}

void ActivityPageWnd::GoDeposit(const Decimal& amount) {
  const auto back = WhileHere([this] {
    RefreshAfterClaim();
    Run(Reload());
  });
  LobbyScene::Instance()->OpenDepositWnd(back, true, amount);
}

void ActivityPageWnd::ShowCover(const ActivityDetailData& detail) {
  Cover->Load(detail.ActivityPopImage.isEmpty() ? detail.ActivityImage : detail.ActivityPopImage);
}

// Passes over ActivityImage, unlike ShowCover. The standard banner is loaded without a Done, so
// its failure starts no further attempt.
void ActivityPageWnd::ShowCoverOrBanner(const ActivityDetailData& detail, const QString& kind) {
  const auto orTheStandard = [this, kind](bool isShown) {
    if (!isShown) Cover->Load(StandardBannerUrl(kind));
  };
  Cover->Load(detail.ActivityPopImage, {.Done = orTheStandard});
}

QString ActivityPageWnd::DescriptionOf(const ActivityDetailData& detail) const {
  // A custom text counts only while its flag is set; one left over without it is ignored.
  const ExtJsonDetailData more = detail.ExtJson();
  return more.IsCustomDesc ? more.CustomDesc : QString();
}

void ActivityPageWnd::ShowDescription(const QString& description) {
  // An unchanged description is left alone, so a reload doesn't build it anew or lose the place
  // where the player is reading.
  if (std::exchange(description_, description) == description) return;
  DefaultBackgroundColorKey = QStringLiteral("surface");
  hasDescription_.Set(!description.isEmpty());
  if (!description.isEmpty()) IsContainHTML(DescriptionText.Get(), description);
}
