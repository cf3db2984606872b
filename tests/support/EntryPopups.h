#pragma once

// Tests and benchmarks meet a lobby without entry popups, except while an EntryPopupsOn lives.

#include "app/UIGlobal.h"
#include "shell/entry/EntryRun.h"
#include "shell/entry/EntrySteps.h"

namespace EntryPopups {

// Ends a run before its first popup, and only lets the held pushes go.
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
