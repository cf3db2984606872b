#pragma once

// Opens a row of the sweep, and finds the way back as a player would.

#include "sweep/screens/SweptScreen.h"

namespace Sweep {

enum class Player { Demo, New, Visitor };

// Under ./test --sweep.
bool IsWhole();
std::vector<Player> PlayersOf(Audience audience);

struct SweepStage : PlayFixture {
  void Become(Player player);

  // False when a tap's target doesn't show. Replies that are kept are dropped first, so that all is asked.
  bool Open(const Opening& opening, Close close = [] {}, int patienceMilliseconds = 1500);
  bool IsOpen(const QString& key) const { return RootOf(key) != nullptr; }
  // Taps the next of the screen's tabs that `seen` doesn't name yet. False when there is none.
  bool TapNextTab(const QString& key, QStringList& seen);
  // Whether a picture of the screen is missing, or anything on it offers to load anew.
  bool HasFailedToLoad(const QString& key) const;
  // Until no request is on its way and the overlay has gone.
  [[nodiscard]] bool Rests();
  // Taps what leads back until the home page lies open.
  [[nodiscard]] testing::AssertionResult LeadsHome(const QString& exit);

 private:
  QQuickItem* RootOf(const QString& key) const;
  void DeclineReload();

  bool hasNewPlayer_ = false;
};

}  // namespace Sweep
