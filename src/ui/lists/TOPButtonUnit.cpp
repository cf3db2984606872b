#include "ui/lists/TOPButtonUnit.h"

REGISTER_COMPONENT(TOPButtonUnit);

namespace {

// A list counts as resting after 200 ms, and the button stays for 300 more.
constexpr int kRestMilliseconds = 500;

}  // namespace

void TOPButtonUnit::OnCreate() {
  clicks_ = TOPBtn->Clicked.Subscribe([this] { ClickTOPBtn(); });
  SetData(qobject_cast<RecyclingScroller*>(Object()->property("list").value<QObject*>()));
}

void TOPButtonUnit::OnDestroy() {
  scrolls_.End();
  rest_.Cancel();
  fades_.Drop();
}

void TOPButtonUnit::SetData(RecyclingScroller* scroller) {
  if (!scroller) return;
  scroller_ = scroller;
  previousScrollPosition_ = scroller->ScrollPosition();
  scrolls_ = scroller->Scrolled.Subscribe([this](double position) { OnScrollerScrolled(position); });
  FadeOut(0, Ease::Linear);
}

void TOPButtonUnit::OnScrollerScrolled(double scrollPosition) {
  const double before = std::exchange(previousScrollPosition_, scrollPosition);
  // A list that is set to its top by new rows wasn't scrolled there.
  if (scrollPosition < before && scroller_->IsScrolling()) {
    ScrollingUp();
  } else if (scrollPosition == 0 || scrollPosition > before) {
    ScrollingDown();
  }
  if (isScrollingUp_)
    rest_ = Clock::Instance().After(kRestMilliseconds, [this] { FadeOut(1, Ease::OutQuint); });
}

void TOPButtonUnit::ScrollingUp() {
  if (std::exchange(isScrollingUp_, true)) return;
  TOPBtn->setEnabled(true);
  Fade(1, 1.5, Ease::OutQuint);
}

void TOPButtonUnit::ScrollingDown() {
  if (isScrollingUp_) FadeOut(0.5, Ease::Linear);
}

void TOPButtonUnit::ClickTOPBtn() {
  if (!scroller_) return;
  isScrollingUp_ = true;
  TOPBtn->setEnabled(false);
  const auto arrived = [this, weak = weak_from_this()] {
    if (const auto kept = weak.lock(); kept && IsAlive()) ScrollingDown();
  };
  // The middle of a first row that is taller than the view wouldn't be the top.
  const double middle = scroller_->Loop ? 0.5 : 0;
  scroller_->JumpTo(0, {.ScrollerOffset = middle, .CellOffset = middle, .Seconds = 1, .Ended = arrived});
}

void TOPButtonUnit::FadeOut(double seconds, Ease ease) {
  isScrollingUp_ = false;
  rest_.Cancel();
  Fade(0, seconds, ease);
}

// Fades the button in or out. At opacity 0 it takes no touches.
void TOPButtonUnit::Fade(double to, double seconds, Ease ease) {
  const auto step = [this, fade = fades_.Begin(), from = Object()->opacity(), to](double way) {
    if (fade.IsLatest()) Object()->setOpacity(std::lerp(from, to, way));
  };
  Forget("fading the top button", Animate(seconds, step, ease));
}
