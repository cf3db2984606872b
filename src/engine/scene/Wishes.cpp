#include "engine/scene/Wishes.h"

#include <deque>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/FingerTime.h"

namespace Wishes {
namespace {

// A slow order may be sent long after its tap.
constexpr size_t kMostTaps = 32;

struct Wish {
  int Tap = 0;
  size_t Name = 0;
  QPointer<const ButtonItem> Button;
  QRectF Place;
  int64_t LastPress = 0;
  bool HasOrdered = false;
  int Unanswered = 0;

  bool IsFulfilled() const { return Unanswered == 0 && FingerTime::Now() - LastPress >= kPauseMilliseconds; }
  // A page that was built anew shows the same button by another object: the one of the same subject, else of
  // the same place.
  bool IsOf(const ButtonItem& button, size_t name, QPointF at) const {
    if (Name != name || Button == &button) return Name == name;
    return (!Button || !Button->isVisible()) && (Place.contains(at) || button.HasSubject());
  }
};

std::deque<Wish> wishes;
int lastTap = 0;

Wish* Find(int tap) {
  const auto found = std::ranges::find(wishes, tap, &Wish::Tap);
  return found == wishes.end() ? nullptr : &*found;
}

int Begin(const ButtonItem& button) {
  if (wishes.size() >= kMostTaps) wishes.pop_front();
  wishes.push_back({.Tap = ++lastTap,
                    .Name = button.Name(),
                    .Button = &button,
                    .Place = button.mapRectToScene(button.boundingRect()),
                    .LastPress = FingerTime::Now()});
  return lastTap;
}

}  // namespace

bool Takes(QPointF at, const ButtonItem* button) {
  const size_t name = button ? button->Name() : 0;
  bool isQuiet = false;
  for (Wish& wish : wishes) {
    if (wish.HasOrdered && wish.IsFulfilled()) wish.HasOrdered = false;
    const bool isSame = button && wish.IsOf(*button, name, at);
    isQuiet |= isSame && wish.HasOrdered;
    if (isSame || wish.Place.contains(at)) wish.LastPress = FingerTime::Now();
  }
  return !isQuiet;
}

Tap::Tap(const ButtonItem& button) : scope_({.Tap = Begin(button)}) {}

Order::Order() : tap_(Cause::Now().Asked == Asked::Never ? 0 : Cause::Now().Tap) {
  Wish* const wish = Find(tap_);
  if (!wish) return;
  wish->HasOrdered = true;
  // A question or a login may have come between the tap and its order.
  wish->LastPress = FingerTime::Now();
  ++wish->Unanswered;
}

Order::~Order() {
  if (Wish* const wish = Find(tap_)) --wish->Unanswered;
}

}  // namespace Wishes
