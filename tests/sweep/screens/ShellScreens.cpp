#include "localization/VersionUpdateInformation.h"
#include "sweep/screens/SweptScreen.h"

namespace Sweep {

// The error page is opened above a window, because there its button leads back.
SWEEP(HttpErrorStatusWnd, Anybody) {
  const auto open = [](Close) {
    Lobby().OpenSettingsWnd();
    Dialogs().ShowHttpErrorStatusWnd(503);
  };
  return {.Open = open, .RunsCloseAction = false};
}

SWEEP_POPUP(PopPrompt, Anybody,
            ShowPopPrompt({.Content = "Leave the table?",
                           .CloseAction = close,
                           .ShowCancelBtn = true,
                           .ShowCloseBtn = true,
                           .Remind = "Your bet stays."}));

SWEEP_POPUP(PopUpdateVersion, Visitors,
            ShowPopUpdateVersion(
                {.Version = "99.0", .DeferralExpiration = "2099-01-01 12:00:00", .Lang_en_US = "New tables."},
                {}, close));

// The popup is shown with a finished download, since it then closes without a question.
SWEEP(PopUpdateVersionProgress, Visitors) {
  const auto open = [](Close) {
    Dialogs().ShowVersionProgress(false, {}, {});
    Dialogs().SetVersionProgress(1);
  };
  return {.Open = open, .RunsCloseAction = false};
}

}  // namespace Sweep
