/*
 * Fetches the live notifications and turns through them on a timer. SetData fills the strip and
 * starts the timer, which is armed again each time it runs out. Dragging or disabling the strip
 * stops it, and the end of a drag or enabling begins a whole interval anew. A failed request
 * counts as no notifications, which hides the strip.
 */
#include "messages/notifications/PushNotification.h"

#include "app/UIGlobal.h"
#include "engine/Guard.h"
#include "engine/scene/Sight.h"
#include "messages/news/NewsTexts.h"
#include "messages/notifications/Notifications.h"
#include "shell/popups/DialogManager.h"

namespace {

constexpr double kBannerGlideSeconds = 1.5;

class PushNotificationUnit : public RecordCell<PushNotificationData> {
 protected:
  void Show(const PushNotificationData& notification) override {
    // Line breaks and runs of spaces become single spaces.
    mainText_->SetText(NewsTexts::Readable(notification.Content).simplified());
  }

 private:
  Part<TextItem> mainText_{this, "MainText"};
};

// The notifications are the same for every player, so a login meanwhile doesn't make them stale.
Task<std::vector<PushNotificationData>> FetchLiveNotifications() {
  try {
    const auto reply = co_await PushNotificationService::GetPushNotificationAsync();
    if (UserNotices::Accepted(reply)) co_return Notifications::LiveOf(reply->Data);
  } catch (...) {
    LogError("the notifications", std::current_exception());
  }
  co_return std::vector<PushNotificationData>();
}

}  // namespace

REGISTER_COMPONENT(PushNotificationUnit);
REGISTER_COMPONENT(PushNotification);

void PushNotification::OnCreate() {
  Listen(Scroller->RowTapped, [this](int index) {
    UIGlobal::DialogManager().PopPushNotificationSingle(Scroller->RecordAt<PushNotificationData>(index));
  });
  Listen(Scroller->DragBegan, [this](const PointerEvent&) { RepeatControl(false); });
  Listen(Scroller->DragEnded, [this](const PointerEvent&) { RepeatControl(true); });
}

Task<> PushNotification::SetData() {
  const auto notifications = co_await FetchLiveNotifications();
  if (!IsAlive()) co_return;
  // Comes before RepeatControl, which starts no timer on a disabled strip.
  Object()->SetActive(!notifications.empty());
  Scroller->Loop = notifications.size() > 1;
  Scroller->SetInteractive(notifications.size() > 1);
  Scroller->SetData(MakeRows("Notification", notifications));
  RepeatControl(true);
}

void PushNotification::RepeatControl(bool isRepeat) {
  timer_.Cancel();
  if (!isRepeat || !IsEnabled() || Scroller->GetNumberOfCells() < 2) return;
  timer_ = Clock::Instance().After(JumpMilliseconds, [this] {
    // Out of sight the strip skips the turn but keeps the timer going, so it turns again once it
    // is seen.
    if (IsInSight(*Object())) ScrollerJump();
    RepeatControl(true);
  });
}

void PushNotification::ScrollerJump() {
  const int count = Scroller->GetNumberOfCells();
  if (count == 0 || Scroller->IsDragging()) return;
  // The last row is followed by the first: with 3 rows, (2 + 1) % 3 is 0.
  Scroller->JumpTo(
      (CurrDataIndex() + 1) % count,
      {.UseSpacing = false, .Seconds = kBannerGlideSeconds, .Direction = LoopJumpDirection::Forward});
}

int PushNotification::CurrDataIndex() const {
  const int count = Scroller->GetNumberOfCells();
  // Takes the nearest row: at position 890 and width 300, 2.97 rounds to 3, which in a loop of 3
  // is row 0. The lower bound of 1 avoids a division by zero.
  return count == 0 ? 0 : qRound(Scroller->ScrollPosition() / std::max(1.0, Scroller->width())) % count;
}
