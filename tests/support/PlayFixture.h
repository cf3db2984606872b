#pragma once

// Where screens are tested: the real lobby on a stage, against a sandbox of its own, as after the start.
//
//   TEST_F(PlayFixture, ACodePaysOnce) {
//     LogIn();
//     Lobby().OpenRedeemCodeWnd();
//     ASSERT_TRUE(Reaches("RedeemCodeWnd"));
//     Type("CodeField", "WELCOME");
//     Tap("SubmitButton");
//     ASSERT_TRUE(Opens("PopupActivityBonus"));
//     Save("account/redeemed");
//   }

#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/LobbyFixture.h"
#include "support/ServiceTable.h"

struct SandboxSite : SandboxServices {
  SandboxSite();
  // Changes members of the site's configuration, in the sandbox and here.
  void ChangeSite(const JsonValue& members);
};

struct PlayFixture : SandboxSite, LobbyStage {
  explicit PlayFixture(QSize size = {390, 844});

  // The demonstration account, unless another is named; with its activities.
  void LogIn(const QString& username = "9000000001");
  void LogInAsNewPlayer();
  void LogOut();
  // Balance, wallets and entries of who logged in last.
  JsonValue Ledger() const { return Sandbox.Control("GET", "ledger"); }

  static DialogManager& Dialogs() { return UIGlobal::DialogManager(); }
  // These wait, and say whether it came to that.
  [[nodiscard]] static bool Opens(const QString& popupKey);
  [[nodiscard]] static bool Closes(const QString& popupKey);
  // Any visible text that holds these words, a toast's too.
  [[nodiscard]] bool Shows(const QString& words);

  // Waits for the item of that name to be visible, and for the overlay to go.
  void Tap(const QString& name);
  // Brings the visible item of that name into view.
  void ScrollTo(const QString& name);
  void ScrollTo(QQuickItem* item) const;
  // Replaces the text of the field of that name, or of the one inside it.
  void Type(const QString& name, const QString& text);
  void Resize(QSize size);
  void Save(const QString& name) { Screen.Save(name); }
};
