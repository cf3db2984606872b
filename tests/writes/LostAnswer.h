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
  // A pattern of what a screen says if it can't know the outcome. Such a screen keeps what was typed.
  static constexpr auto kUnknown = "couldn't confirm|No answer came|may have";

  // The pattern for a screen that finds the outcome out if it can, and otherwise says that it is unknown.
  static QString OrUnknown(const QString& words) { return words + '|' + kUnknown; }

  QString Path;
  // The paths that must be requested anew after the write.
  QStringList Reloads;
  // A pattern of the words that the player must get to read. A screen that finds the outcome out has words of
  // its own. It is empty for a write that the player hasn't ordered.
  QString Says = kUnknown;
  // True if the write may be repeated, so that the screen may say "try again".
  bool MayBeRepeated = false;
  // True if other rewards wait beside this one, which come up under a hasty finger and are claimed, too.
  bool HasBrothers = false;
  // Whether the write's button may go on working when nothing can be loaded anew. A deposit's may after an
  // order that was placed, that of a form without figures always.
  enum class Button { Dies, LivesWhenDone, Lives } After = Button::Dies;
  // For a claim: the data of a success that doesn't prove a payment. The player must read that he got
  // nothing.
  const char* ProvesNothing = nullptr;
};

void LoseAnswer(PlayFixture& player, const LostAnswer& write, const std::function<void()>& send);

// The ways in which tests with a fixture of Taps run: as above, then with a line that breaks when the write
// has arrived, so that nothing can be loaded anew, and then with a hasty player.
//
//   struct MoneyWrites : DepositFixture, Taps {};
//   INSTANTIATE_TEST_SUITE_P(Taps, MoneyWrites, kTaps);
using Taps = testing::WithParamInterface<const char*>;
inline const auto kTaps =
    testing::Values("One", "OneAndTheLineGoes", "OneIsDoneAndTheLineGoes", "OneIsRefusedAndTheLineGoes",
                    "TwentyAndQuickAnswers", "TwentyAndSlowAnswers", "TwentyAndNoAnswer");
