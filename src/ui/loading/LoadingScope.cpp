/*
 * Gives a LoadingScope something to hold: the loading overlay, if there is one, or for unasked
 * work an UnaskedLoad. Unasked scopes that overlap share one such object through a weak pointer,
 * so its destructor runs when the last lets go and wakes those who wait.
 */
#include "ui/loading/LoadingScope.h"

#include "engine/Unasked.h"
#include "ui/loading/UILoading.h"

namespace {

struct UnaskedLoad {
  Completion<> End;

  UnaskedLoad() = default;
  // Posted, as what was loaded is yet to be shown.
  ~UnaskedLoad() {
    PostToMain([end = End] { end.Set(); });
  }
  UnaskedLoad(const UnaskedLoad&) = delete;
  UnaskedLoad& operator=(const UnaskedLoad&) = delete;
};

std::weak_ptr<UnaskedLoad> unaskedLoad;

std::shared_ptr<void> HoldUnasked() {
  auto held = unaskedLoad.lock();
  if (!held) unaskedLoad = held = std::make_shared<UnaskedLoad>();
  return held;
}

}  // namespace

bool LoadingScope::IsLoadingUnasked() {
  return !unaskedLoad.expired();
}

Task<> LoadingScope::UntilUnaskedHasLoaded() {
  // Checked again after each wait, as another unasked load may have begun meanwhile.
  while (IsLoadingUnasked()) {
    // Only End is copied: holding the load itself across the wait would keep it from ending.
    const Completion<> end = unaskedLoad.lock()->End;
    co_await end.GetTask();
  }
}

LoadingScope::LoadingScope(double timeoutSeconds) {
  if (Unasked::IsNow()) {
    hold_ = HoldUnasked();
    return;
  }
  UILoading* const overlay = UILoading::Current();
  if (!overlay) return;
  overlay->Show(timeoutSeconds);
  hold_ = overlay->Hold();
}

LoadingScope LoadingScope::BlackMode() {
  if (UILoading* const overlay = UILoading::Current()) overlay->ShowBlackMode();
  UILoading* const shown = UILoading::Current();
  return LoadingScope(shown ? shown->Hold() : nullptr);
}
