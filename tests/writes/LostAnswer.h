#pragma once

// One write whose answer is lost after the server has acted:
//
//   TEST_F(RedeemPage, SubmitRedeemCode) {
//     Open();
//     Type("CodeField", "WELCOME50");
//     LoseAnswer(*this, {ApiPaths::SubmitRedeemCode, {ApiPaths::GetAmountInfo}}, [&] { Tap("SubmitButton");
//     });
//   }

#include "core/api/ApiPaths.h"
#include "support/fixtures/PlayFixture.h"

struct LostAnswer {
  // What a screen says that can't know the outcome: it then keeps what was typed.
  static constexpr auto kUnknown = "couldn't confirm|No answer came|may have";

  // For a screen that finds out if it can.
  static QString OrUnknown(const QString& words) { return words + '|' + kUnknown; }

  QString Path;
  // What must be read anew.
  QStringList Reloads;
  // A pattern of the words that the player comes to read: others for a screen that finds out, none for what
  // he didn't ask for.
  QString Says = kUnknown;
  // Harmless to repeat, so that "try again" is sound advice.
  bool MayBeRepeated = false;
  // Other rewards wait beside it, and come up under a hasty finger.
  bool HasBrothers = false;
  // Whether its button may live on where nothing can be read anew: that of a deposit after one that was
  // placed, and that of a form without figures always.
  enum class Button { Dies, LivesWhenDone, Lives } After = Button::Dies;
};

void LoseAnswer(PlayFixture& player, const LostAnswer& write, const std::function<void()>& send);

// For the TEST_Ps, whose fixtures have Taps: they run once as above, then with a line that goes when the
// write has arrived, so that nothing can be read anew, and then with a hasty player.
//
//   struct MoneyWrites : DepositFixture, Taps {};
//   INSTANTIATE_TEST_SUITE_P(Taps, MoneyWrites, kTaps);
using Taps = testing::WithParamInterface<const char*>;
inline const auto kTaps =
    testing::Values("One", "OneAndTheLineGoes", "OneIsDoneAndTheLineGoes", "OneIsRefusedAndTheLineGoes",
                    "TwentyAndQuickAnswers", "TwentyAndSlowAnswers", "TwentyAndNoAnswer");
