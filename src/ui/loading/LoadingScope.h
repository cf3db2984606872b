#pragma once

// Covers the screen with the loading overlay for as long as it lives, so that the cover goes however a
// routine ends:
//
//   const LoadingScope loading;
//   const auto result = co_await AccountService::Logout();
//
// Scopes that overlap share the overlay, and the last one ends it. After a UILoading::Cancel the scopes of
// that time have no say any more. Without an overlay a scope does nothing.
//
// Where nobody waits for the routine there is no cover, see Unasked: a greeting shows once it has loaded.

#include <memory>

#include "engine/Task.h"

class [[nodiscard]] LoadingScope {
 public:
  // The spinner; a time-out of 0 is none.
  explicit LoadingScope(double timeoutSeconds = 0);
  // The wipe that hides the loading of a window.
  static LoadingScope BlackMode();

  // Whether anything is loading for which the screen isn't covered, and the event that tells of its end.
  static bool IsLoadingUnasked();
  static Task<> UntilUnaskedHasLoaded();

  LoadingScope(LoadingScope&&) = default;
  LoadingScope& operator=(LoadingScope&&) = default;

  // Uncovers the screen before the scope's life is over.
  void End() { hold_.reset(); }

 private:
  explicit LoadingScope(std::shared_ptr<void> hold) : hold_(std::move(hold)) {}

  std::shared_ptr<void> hold_;
};
