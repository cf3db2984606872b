/*
 * These tests lose the answers to deposits, withdrawals and the linking of withdrawal accounts.
 * Money orders run in all the ways of kTaps, while the account forms run once each, as TEST_F. The
 * forms can find out whether the account was saved, so they accept either their own words or those
 * for an unknown outcome.
 */
#include "account/security/SecurityScreens.h"
#include "wallet/DepositFixture.h"
#include "wallet/deposit/ReliefRechargeResult.h"
#include "writes/LostAnswer.h"

namespace {

struct MoneyWrites : DepositFixture, Taps {
  void OpenWithdrawal() {
    LogIn();
    // The deposit comes first because the bet stakes exactly these 100. Both precede the opening
    // of the window, which then loads with the win already booked.
    Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
    Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 20000}}));
    Lobby().OpenWithdrawWnd();
    ASSERT_TRUE(Reaches("WithdrawWnd") && WaitUntil([&] { return Screen.Find("SubmitBtn"); }));
  }
};

struct BindingWrites : SecurityScreens {};

}  // namespace

INSTANTIATE_TEST_SUITE_P(Taps, MoneyWrites, kTaps);

TEST_P(MoneyWrites, SubmitPayUrl) {
  Open();
  Press("Quick 500");
  LoseAnswer(*this, {.Path = ApiPaths::SubmitPayUrl, .After = LostAnswer::Button::LivesWhenDone},
             [&] { Tap("SubmitBtn"); });
}

// The button and amount are those of SubmitPayUrl. What Open is given makes the page send the
// relief order instead.
TEST_P(MoneyWrites, ReliefPayUrl) {
  Open(-1, ReliefRechargeResult{"relief", 10, {"swiftpay"}});
  Press("Quick 500");
  LoseAnswer(*this, {.Path = ApiPaths::ReliefPayUrl, .After = LostAnswer::Button::LivesWhenDone},
             [&] { Tap("SubmitBtn"); });
}

TEST_P(MoneyWrites, SubmitWithdrawURL) {
  OpenWithdrawal();
  Press("Quick 1000");
  LoseAnswer(*this, {ApiPaths::SubmitWithdrawURL, {ApiPaths::GetWithdrawListURL, ApiPaths::GetAmountInfo}},
             [&] { Tap("SubmitBtn"); });
}

TEST_F(MoneyWrites, UpdatePlayerAccountURL) {
  OpenWithdrawal();
  Press("EditBtn");
  // The text field is a child of the found item, so it is filled directly and not through Type.
  Screen.Find("Field account")->findChild<TextFieldItem*>()->SetText("111122223333");
  // OrUnknown joins the patterns to "Linked|couldn't confirm|No answer came|may have", and any one
  // of the four will do.
  LoseAnswer(
      *this,
      {ApiPaths::UpdatePlayerAccountURL, {ApiPaths::GetFundAccountURL}, LostAnswer::OrUnknown("Linked")},
      [&] { Press("BindBtn"); });
}

TEST_F(BindingWrites, UpdatePlayerAccountURL) {
  LogInAsNewPlayer();
  Lobby().OpenSecurityCenterWnd();
  ASSERT_TRUE(Reaches("SecurityCenterWnd") && Appears("ResetPasswordArea"));
  Press("Channel usdt");
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd"));
  Type("Field address", "TDemo00000000000000000000000000042");
  ChooseNetwork();
  LoseAnswer(*this,
             {ApiPaths::UpdatePlayerAccountURL,
              {ApiPaths::GetFundAccountURL},
              LostAnswer::OrUnknown("Withdrawal account saved")},
             [&] { Press("EditBtn"); });
}

// The same write as above, sent from the newcomer's window. Its pattern also accepts a text with
// "₹", since "|" inside the given words adds one more alternative.
TEST_F(BindingWrites, UpdatePlayerAccountURLOfANewcomer) {
  LogInAsNewPlayer();
  Lobby().OpenRookieWnd("rookie");
  ASSERT_TRUE(Reaches("RookieWnd"));
  Press("Channel swiftpay", "UnitBtn");
  FillWallet();
  LoseAnswer(*this,
             {ApiPaths::UpdatePlayerAccountURL,
              {ApiPaths::GetFundAccountURL},
              LostAnswer::OrUnknown("Withdrawal account saved|₹")},
             [&] { Press("EditBtn"); });
}
