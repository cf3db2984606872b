/*
 * Builds a strip of tabs from the lobby's activity list and takes the player from one activity to
 * another. SetData fills the strip and centres the window's own tab. A tap goes through the checks
 * of ClickMenuUnit, which locks the strip, marks the tapped tab, glides to it and sets a timer
 * that starts Open. Open checks that the activity is still listed, then either leaves the window
 * for the new page or puts the strip back as it was. isLock_ holds from the tap to the end of that
 * check, so that a second tap can't start another opening.
 */
#include "kit/activity/HorizontalActivityMenu.h"

#include "data/activity/ActivityData.h"
#include "engine/scene/ContentBox.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/loading/LoadingScope.h"
#include "ui/pictures/PictureSlot.h"

namespace {

constexpr double kGlideSeconds = 0.5;

struct ActivityTab {
  ActivityListData Activity;
  bool IsSelected = false;
};

class HorizontalActivityMenuUnit : public RecordCell<ActivityTab> {
  Part<PictureSlot> activityImage_{this, "ActivityImage"};
  Property<QString> name_{this, "name"};
  Property<bool> isSelected_{this, "selected"};

  void Show(const ActivityTab& tab) override {
    name_.Set(tab.Activity.ActivityName);
    isSelected_.Set(tab.IsSelected);
    activityImage_->Load(tab.Activity.ActivityImage);
  }
};

}  // namespace

REGISTER_COMPONENT(HorizontalActivityMenuUnit);
REGISTER_COMPONENT(HorizontalActivityMenu);

bool BelongsToAgentCentre(ActivityType type) {
  return type == ActivityType::Recommend || type == ActivityType::Commission ||
         type == ActivityType::Recommend_Coin;
}

void HorizontalActivityMenu::OnCreate() {
  Listen(LoopScroller->RowTapped, [this](int index) { ClickMenuUnit(index); });
}

void HorizontalActivityMenu::SetData(const QString& activityId, Action callBack) {
  isLock_ = false;
  selectActivityId_ = activityId;
  callBack_ = std::move(callBack);

  CellRows tabs;
  std::optional<int> own;
  for (const ActivityListData& activity : ActivityData::Instance().LobbyActivityList()) {
    if (BelongsToAgentCentre(activity.Type)) continue;
    // Should the list hold the id twice, the first match alone is marked and centred.
    const bool isOwn = !own && activity.ActivityId == activityId;
    if (isOwn) own = static_cast<int>(tabs.size());
    tabs.push_back(MakeRow("Tab", ActivityTab{activity, isOwn}));
  }
  count_.Set(static_cast<int>(tabs.size()));
  LayOutNow(Object());
  LoopScroller->SetData(std::move(tabs));
  // The two offsets of 0.5 bring the middle of the tab to the middle of the strip. Without an own
  // tab there is nothing to centre.
  if (own) LoopScroller->JumpTo(*own, {.ScrollerOffset = 0.5, .CellOffset = 0.5});
}

void HorizontalActivityMenu::ClickMenuUnit(int index) {
  const ActivityListData activity = LoopScroller->RecordAt<ActivityTab>(index).Activity;
  if (isLock_ || activity.ActivityId == selectActivityId_ || activity.Type == ActivityType::None) return;
  // The retry runs this whole method again, so the lock and the other checks are made anew.
  const auto tapAgain = WhileHere([this, index] { ClickMenuUnit(index); });
  if (LobbyScene::IsRequiredLoginActivityType(activity.Type) && !LobbyScene::PassesLoginGate(tapAgain))
    return;

  isLock_ = true;
  // Marks the tapped tab while selectActivityId_ stays with the window's own activity, from which
  // Open restores the mark.
  ShowSelected(activity.ActivityId);
  LoopScroller->JumpTo(
      index, {.ScrollerOffset = 0.5, .CellOffset = 0.5, .Seconds = kGlideSeconds, .Easing = Ease::InOut});
  // The page opens by the clock and not at the glide's end, because a finger can end the glide early.
  glide_ = Clock::Instance().After(std::llround(kGlideSeconds * 1000),
                                   CauseScope::Kept([this, activity] { Run(Open(activity)); }));
}

// The activity is taken by value, because the coroutine goes on after the timer's callback has
// returned.
Task<> HorizontalActivityMenu::Open(ActivityListData activity) {
  // The router takes the overlay over, and holds it until it has opened something or given up.
  std::optional<LoadingScope> cover;
  if (activity.Type != ActivityType::RecommendWheel) cover = LoadingScope::BlackMode();
  ActivityData& activities = ActivityData::Instance();
  bool hasFailed = false;
  co_await activities.CheckPlayerActivityAsync(activity.Type, [&hasFailed] { hasFailed = true; });
  // The component may have gone during the wait, so no member is touched before this check.
  if (!IsAlive()) co_return;
  // In a window of the lobby's content area this strip stays, and serves again when the player comes back.
  isLock_ = false;
  ShowSelected(selectActivityId_);
  if (hasFailed) co_return;
  if (!activities.GetActivityDataByIdFromList(activity.ActivityId)) {
    UserNotices::Toast(TextOf("ToastActivityEnds"));
    // The list behind this window then drops the activity's card.
    activities.ReddotDataChange.Raise();
    co_return SetData(selectActivityId_, callBack_);
  }
  // The callback may close the window and with it this component. It is therefore run from a local
  // copy, and what follows uses the coroutine's own activity and no member.
  const Action leave = callBack_;
  if (leave) leave();
  LobbyScene::Instance()->OpenActivityPage(activity.Type, activity.ActivityId);
}

// Writes the mark into the rows and redraws just the active cells; the others have it in their row
// for when they are shown.
void HorizontalActivityMenu::ShowSelected(const QString& activityId) {
  for (int index = 0; index < LoopScroller->GetNumberOfCells(); ++index) {
    auto& tab = LoopScroller->RecordAt<ActivityTab>(index);
    tab.IsSelected = tab.Activity.ActivityId == activityId;
  }
  for (ScrollerCellView* cell : LoopScroller->ActiveCells()) cell->RefreshCellView();
}
