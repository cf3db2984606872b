/*
 * Keeps the list of running activities and opens the lobby's window for a link. Follow checks a
 * link to an activity against that list first.
 */
#include "messages/news/InsideLinks.h"

#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"

Task<> InsideLinks::LoadActivities() {
  // Keeps the object alive until the reply is there, so it must be owned by a shared_ptr.
  const auto keptAlive = shared_from_this();
  activities_.reset();
  try {
    const auto reply = co_await ActivityService::GetActivityListAsync();
    if (UserNotices::Accepted(reply)) activities_ = reply->Data;
  } catch (...) {
    LogError("the activities for links", std::current_exception());
  }
}

bool InsideLinks::HasEnded(const QString& activityId) const {
  // Without a loaded list nothing counts as ended, while a loaded but empty one makes every
  // non-empty id count as ended.
  return activities_ && !activityId.isEmpty() &&
         std::ranges::find(*activities_, activityId, &ActivityListData::ActivityId) == activities_->end();
}

bool InsideLinks::Follow(LinkTarget2 target, ActivityType type, QString activityId) const {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (!lobby) return false;
  if (target == LinkTarget2::Deposit) {
    lobby->OpenDepositWnd();
  } else if (target == LinkTarget2::Jackpot) {
    lobby->ClearWnd();
    lobby->OpenJackpotWnd();
  } else if (target == LinkTarget2::FAQ) {
    lobby->OpenQNAWnd();
  } else if (target != LinkTarget2::Activity) {
    return false;
  } else if (HasEnded(activityId)) {
    UserNotices::Toast(TextOf("ToastActivityEnds"));
    // Returns before any window is closed or opened.
    return false;
  } else if (type == ActivityType::None || activityId.isEmpty()) {
    lobby->ClearWnd();
    lobby->OpenActivityWnd();
  } else {
    lobby->OpenActivityPage(type, activityId);
  }
  return true;
}
