/*
 * Queues messages and shows each as a line that runs its own task. RecordToastMessage fills the
 * queue and UpdateToast moves one message at a time from it to the screen. UpdateToast is called
 * again by the tick after each line and by CloseToastUnits once the stack is gone, so a full area
 * needs no polling.
 */
#include "shell/toasts/ToastWnd.h"

REGISTER_COMPONENT(ToastWnd);

namespace {

constexpr int kTickMilliseconds = 100;
constexpr double kRoomOfTwoLines = 110;
constexpr double kLettersReadPerSecond = 18;
constexpr double kLongestReadingSeconds = 6;

}  // namespace

void ToastWnd::OnDisable() {
  tick_.reset();
  ToastDatas.clear();
  Notice.clear();
  DeleteToastUnit();
}

void ToastWnd::RecordToastMessage(ToastData data) {
  if (data.NoticeStr.isEmpty() || data.WaitTime <= 0) return;
  if (data.NoticeStr == Notice && !data.Repeatable) return;
  if (!ModelToast) {
    ModelToast = Scene::Make<ToastUnit>(*ToastUnitTemplate, VerticalGroup.Get());
    ModelToast->Object()->SetActive(false);
  }
  Notice = data.NoticeStr;
  // Long texts stay longer, up to a limit: 90 characters give 5 seconds and 200 give 6, not 11. A
  // longer WaitTime from the caller is kept.
  data.WaitTime = std::max(data.WaitTime,
                           std::min(data.NoticeStr.size() / kLettersReadPerSecond, kLongestReadingSeconds));
  ToastDatas.push_back(std::move(data));
  UpdateToast();
}

void ToastWnd::UpdateToast() {
  if (tick_ || ToastDatas.empty()) return;
  const double height =
      ModelToast->ComputeHeight(ToastDatas.front()) + VerticalGroup->property("spacing").toDouble();
  // A toast that is taller than the whole area shows alone.
  if (!ToastUnits.empty() && AllUnitHeight + height > UnitGroupRect->height()) return;
  // Only an empty stack chooses its place, so lines on show do not jump.
  if (ToastUnits.empty()) ChoosePlace();
  AllUnitHeight += height;
  Forget("a toast", MakeToastUnit(ToastDatas.front()));
  ToastDatas.pop_front();
  tick_ = Clock::Instance().After(kTickMilliseconds, [this] {
    // Must come first, since UpdateToast returns at once while tick_ is set.
    tick_.reset();
    UpdateToast();
  });
}

// Moves the toasts to the head of the screen if the player is busy at its foot. What he typed into or tapped
// last has the focus.
void ToastWnd::ChoosePlace() {
  isAtHead_.Set(false);
  const QQuickWindow* const window = Object()->window();
  const QQuickItem* const busy = window ? window->activeFocusItem() : nullptr;
  // An item taller than the area, such as a whole page with the focus, says nothing about where
  // the player is busy.
  if (!busy || busy->height() > UnitGroupRect->height()) return;
  const QRectF place = busy->mapRectToItem(UnitGroupRect.Get(), busy->boundingRect());
  const double foot = UnitGroupRect->height();
  // In an area of 400, an item from 300 to 340 reaches below 290 and sends the toasts to the head;
  // one from 100 to 140 does not.
  isAtHead_.Set(place.bottom() > foot - kRoomOfTwoLines && place.top() < foot);
}

Task<> ToastWnd::MakeToastUnit(ToastData data) {
  const auto line = Scene::Make<ToastUnit>(*ToastUnitTemplate, VerticalGroup.Get());
  line->SetData(data);
  ToastUnits.push_back(line);
  co_await line->Appear();
  // OnDisable may have destroyed the line during the wait. A line still alive is in ToastUnits, so
  // back() below has an element.
  if (!line->IsAlive()) co_return;
  if (line == ToastUnits.back()) Notice.clear();
  co_await line->Disappear();
  if (line->IsAlive()) CloseToastUnits();
}

void ToastWnd::CloseToastUnits() {
  // Lines that have faded keep their room until the last one ends; then all go together.
  if (!std::ranges::all_of(ToastUnits, &ToastUnit::EndAnimation)) return;
  DeleteToastUnit();
  UpdateToast();
}

void ToastWnd::DeleteToastUnit() {
  for (const auto& line : std::exchange(ToastUnits, {})) line->Destroy();
  AllUnitHeight = 0;
}
