#pragma once

// Keeps entry popups out of the lobby in tests and benchmarks, except while an EntryPopupsOn lives.

#include "app/UIGlobal.h"
#include "shell/entry/EntryRun.h"
#include "shell/entry/EntrySteps.h"

namespace EntryPopups {

// Plays the whole run of entry popups without showing any. Pushes that were held back for it are released.
inline Task<> Skip(EntryRun& run, PlayEventType) {
  run.Stop();
  for (int step = 0; step < static_cast<int>(PlayEventType::End); ++step)
    PopupProcess::EndTurn(static_cast<PlayEventType>(step));
  PopupProcess::TriggerWebSocketEvents();
  co_return;
}

inline void SwitchOff() {
  EntryRun::PlayStep = Skip;
}

}  // namespace EntryPopups

struct EntryPopupsOn {
  EntryPopupsOn() { EntryRun::PlayStep = EntrySteps::Play; }
  ~EntryPopupsOn() { EntryPopups::SwitchOff(); }
};
