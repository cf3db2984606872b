#pragma once

inline const QString kSiteData = "/player-api/siteConfig";
// During ExpectLobby the home page asks for it when it opens and when it comes back.
inline constexpr int kHomePageAsks = 2;

// A journey plays the whole client against a sandbox of its own, as a player would. The client's state is
// process-wide, so each journey runs in a fresh copy of this test program.
//
//   JOURNEY(Start, ReachesTheLobby) {
//     Launch();
//     ExpectLobby();
//   }
//
// Most are drawn in memory. With ./test --window each plays as on a player's machine: in a window on a
// display of its own, with OpenGL and a thread that draws.
//
// What is waited for in vain ends the journey, with a picture of the screen as journeys/failed.png.

#include <gtest/gtest.h>

#include "engine/scene/SceneComponent.h"
#include "start/Application.h"
#include "support/servers/Installation.h"
#include "support/watch/MistakeWatch.h"

class Journey {
 public:
  // A test of several parts gives each a process of its own, one after another.
  static void InOwnProcess(const std::function<void()>& play, const QByteArray& part = "1");
  static bool IsInAWindow();

 protected:
  // In the layout and the skin of most tests, whichever the build uses.
  Journey();
  // In a window it ends as players end it, by the window's cross.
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
  // These wait for the overlay to go, too.
  void AwaitItem(const QString& name);
  void AwaitWindow(const QString& key);
  void Tap(const QString& name);
  // Scrolls to the item and taps it, once it takes taps. Popups that lie above it are taken away.
  void Choose(const QString& name);
  static void ScrollAndTap(QQuickItem* item);
  // Sets the text of the field of that name, or of the one inside it.
  void Fill(const QString& name, const QString& text);
  // Into build/screens/journeys/, once the screen is at rest: in a dark and a light skin, each under the look
  // check.
  void Save(const QString& name);
  void SaveNow(const QString& name);

  // Waits for the built-in prompt with the text of that key.
  void ExpectPrompt(const char* textKey);
  void Confirm() { Tap("ComfirmBtn"); }
  // Waits for a lobby that nothing covers, and tries a tap on it.
  void ExpectLobby();

  // Asks for the balance, as for a player who waits for it.
  static void AskForBalance();
  // In the ledger, of who logged in last.
  Decimal Balance() const { return Sandbox.Control("GET", "ledger")["balance"].ToDecimal(); }
  void Break(const QString& path, const char* how, const JsonValue& value = true) const;
  // Makes the site one without a bonus wallet, where they would wait for their turnover.
  void PayBonusesAtOnce() const;

  MistakeWatch Mistakes;
  Installation Player;
  SandboxProcess& Sandbox = Player.Sandbox;

 private:
  std::optional<Application> client_;
};

#define JOURNEY(Suite, Name) JOURNEY_OF(Journey, Suite, Name)

// For journeys that share steps in a base of their own.
#define JOURNEY_OF(Base, Suite, Name)                                       \
  struct Suite##Name : Base {                                               \
    void Play();                                                            \
  };                                                                        \
  TEST(Suite##Journey, Name) {                                              \
    Journey::InOwnProcess([] { std::make_unique<Suite##Name>()->Play(); }); \
  }                                                                         \
  void Suite##Name::Play()
