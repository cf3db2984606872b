#pragma once

// The fixture of the sweep, which opens every screen and finds the way back as a player would.

#include "sweep/screens/SweptScreen.h"

namespace Sweep {

enum class Player { Demo, New, Visitor };

// Whether all of the sweep runs, as under ./test --sweep, or only a part.
bool IsWhole();
std::vector<Player> PlayersOf(Audience audience);

struct SweepStage : PlayFixture {
  void Become(Player player);

  // Opens a screen, with the taps that lead to it. False when something to tap doesn't show. Cached replies
  // are dropped first, so that every request is sent.
  bool Open(const Opening& opening, Close close = [] {}, int patienceMilliseconds = 1500);
  bool IsOpen(const QString& key) const { return RootOf(key) != nullptr; }
  // Taps the next of the screen's tabs that `seen` doesn't name yet. False when there is none.
  bool TapNextTab(const QString& key, QStringList& seen);
  // Whether a picture of the screen is missing, or anything on it offers to load anew.
  bool HasFailedToLoad(const QString& key) const;
  // Waits until no request is running and the loading overlay has gone.
  [[nodiscard]] bool Rests();
  // Taps buttons that lead back until the home page is on top.
  [[nodiscard]] testing::AssertionResult LeadsHome(const QString& exit);

 private:
  QQuickItem* RootOf(const QString& key) const;
  void DeclineReload();

  bool hasNewPlayer_ = false;
};

}  // namespace Sweep
