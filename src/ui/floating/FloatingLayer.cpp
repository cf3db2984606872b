/*
 * Keeps a set of reasons for hiding and counts the layer as shown while that set is empty. Hide
 * and Release go through Apply, which raises Changed only when the answer flips.
 */
#include "ui/floating/FloatingLayer.h"

#include <set>

namespace FloatingLayer {

namespace {

std::set<Reason> reasons;

template <class Change>
void Apply(const Change& change) {
  const bool before = IsShown();
  change();
  if (IsShown() != before) Changed().Raise(IsShown());
}

}  // namespace

void Hide(Reason reason) {
  Apply([&] { reasons.insert(reason); });
}
void Release(Reason reason) {
  Apply([&] { reasons.erase(reason); });
}

Subscription HideForWebPage() {
  static std::weak_ptr<void> shared;
  std::shared_ptr<void> hold = shared.lock();
  if (!hold) {
    // The pointer owns nothing: it borrows an address so that its deleter runs Release when the
    // last copy goes.
    hold.reset(&reasons, [](auto*) { Release(Reason::WebPage); });
    shared = hold;
    Hide(Reason::WebPage);
  }
  return Subscription(std::move(hold));
}

bool IsShown() {
  return reasons.empty();
}

Event<bool>& Changed() {
  static Event<bool> event;
  return event;
}

}  // namespace FloatingLayer
