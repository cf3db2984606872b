#pragma once

inline const QString kSiteData = "/player-api/siteConfig";
// How often the home page asks for the site's data during ExpectLobby(): when it opens and when it comes
// back.
inline constexpr int kHomePageAsks = 2;

// A journey plays the whole client against a sandbox of its own, as a player would. The client's state is
// process-wide, so each journey runs in a fresh copy of this test program.
//
//   JOURNEY(Start, ReachesTheLobby) {
//     Launch();
//     ExpectLobby();
//   }
//
// Most journeys are drawn in memory. With ./test --window each plays as on a player's machine: in a window on
// a display of its own, with OpenGL and a thread that draws.
//
// A wait that is in vain ends the journey, with a picture of the screen as journeys/failed.png.

#include <gtest/gtest.h>

#include "engine/scene/SceneComponent.h"
#include "start/Application.h"
#include "support/servers/Installation.h"
#include "support/watch/MistakeWatch.h"

class Journey {
 public:
  // Runs the journey in a process of its own. A test with several parts calls this for each, one after
  // another.
  static void InOwnProcess(const std::function<void()>& play, const QByteArray& part = "1");
  static bool IsInAWindow();

 protected:
  // Chooses the layout and skin of most tests, whatever the build's are.
  Journey();
  // Ends a client that plays in a window as a player does, by the window's cross.
  ~Journey();

  void Launch(const QStringList& options = {});
  void Quit() { client_.reset(); }
  QQuickWindow& Window() { return client_->Window(); }
  void Await(const QString& what, const std::function<bool()>& condition);
  // The topmost visible item of that object name, or null.
  QQuickItem* Find(const QString& name);
  // The topmost visible text with these words, or null.
  QQuickItem* FindText(const QString& text);
  bool Shows(const QString& text) { return FindText(text); }
  void AwaitText(const QString& text);
  // These three also wait for the loading overlay to go.
  void AwaitItem(const QString& name);
  void AwaitWindow(const QString& key);
  void Tap(const QString& name);
  // Scrolls to the item and taps it, once it takes taps. Popups above it are closed first.
  void Choose(const QString& name);
  static void ScrollAndTap(QQuickItem* item);
  // Sets the text of the text field of that name, or of the field inside the item of that name.
  void Fill(const QString& name, const QString& text);
  // Waits a moment for the screen to rest, then saves pictures of it in build/screens/journeys/, in a dark
  // and a light skin. Faults that the look check finds in either fail the test.
  void Save(const QString& name);
  void SaveNow(const QString& name);

  // Waits for the built-in prompt whose text has that key.
  void ExpectPrompt(const char* textKey);
  void Confirm() { Tap("ComfirmBtn"); }
  // Waits for a lobby that nothing covers, and tests that it takes taps.
  void ExpectLobby();

  // Requests the balance as for a player who waits for it, so that a missing reply brings up the prompt.
  static void AskForBalance();
  // The balance in the sandbox's ledger, of the account that logged in last.
  Decimal Balance() const { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); }
  void Break(const QString& path, const char* how, const JsonValue& value = true) const;
  // Takes the site's bonus wallet away, in which bonuses would wait for their turnover.
  void PayBonusesAtOnce() const;

  MistakeWatch Mistakes;
  Installation Player;
  SandboxProcess& Sandbox = Player.Sandbox;

 private:
  std::optional<Application> client_;
};

#define JOURNEY(Suite, Name) JOURNEY_OF(Journey, Suite, Name)

// Declares a journey whose steps come from a base of its own, which other journeys share.
#define JOURNEY_OF(Base, Suite, Name)                                       \
  struct Suite##Name : Base {                                               \
    void Play();                                                            \
  };                                                                        \
  TEST(Suite##Journey, Name) {                                              \
    Journey::InOwnProcess([] { std::make_unique<Suite##Name>()->Play(); }); \
  }                                                                         \
  void Suite##Name::Play()
