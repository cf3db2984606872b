#pragma once

// One row of the sweep. Its name is the key of the window or popup (or the name of an item that comes to be
// visible); "_Anything" may follow, for another tab or state of the same screen.
//
//   SWEEP_WINDOW(CouponWnd, Players, OpenCouponWnd(close));
//   SWEEP_POPUP(EditNameWnd, Players, ShowEditNameWnd({}, close));
//   SWEEP(CashVoucherWnd_Terms, Players) {
//     const auto config = Await(AccountService::GetConfig())->Data;
//     return {[=](Close close) { Lobby().OpenCashVoucherWnd(config, {}, close); }, {"TermsTab"}};
//   }
//
// The body runs before each opening, while the sandbox is sound: it fetches the opener's inputs and may use
// the controls of `site.Sandbox`.

#include "data/activity/ActivityData.h"
#include "support/fixtures/PlayFixture.h"

namespace Sweep {

using Close = std::function<void()>;

enum class Audience {
  Anybody,   // the demonstration player, a new one and a visitor
  Players,   // the demonstration player and a new one
  Demo,      // the demonstration player, for screens that need a history
  Visitors,  // a visitor, for screens that only show while nobody is logged in
};

struct Opening {
  std::function<void(Close)> Open;
  // The names of the buttons that are tapped after the opener to reach the screen.
  QStringList Taps;
  // The name of the button that leads back, if it isn't one of the usual names.
  QString Exit;
  bool RunsCloseAction = true;
};

struct Screen {
  QString Name;
  Audience For;
  Opening (*Prepare)(PlayFixture& site);

  QString Key() const { return Name.section('_', 0, 0); }
};

inline std::vector<Screen>& Screens() {
  static std::vector<Screen> screens;
  return screens;
}

inline LobbyScene& Lobby() {
  return PlayFixture::Lobby();
}

inline DialogManager& Dialogs() {
  return PlayFixture::Dialogs();
}

// The id of the sandbox's first activity of that kind.
inline QString IdOf(ActivityType type) {
  return ActivityData::Instance().GetActivityDataByActivityTypeFromList(type).value().ActivityId;
}

}  // namespace Sweep

// These macros belong inside `namespace Sweep`.
#define SWEEP(name, audience)                                                                  \
  static Opening Prepare##name(PlayFixture& site);                                             \
  static const bool kHas##name =                                                               \
      (Screens().push_back({QStringLiteral(#name), Audience::audience, Prepare##name}), true); \
  static Opening Prepare##name([[maybe_unused]] PlayFixture& site)

#define SWEEP_CALL(name, audience, ...)        \
  SWEEP(name, audience) {                      \
    return {[](Close close) { __VA_ARGS__; }}; \
  }                                            \
  static_assert(true)
#define SWEEP_WINDOW(name, audience, ...) SWEEP_CALL(name, audience, Lobby().__VA_ARGS__)
#define SWEEP_POPUP(name, audience, ...) SWEEP_CALL(name, audience, Dialogs().__VA_ARGS__)
