/*
 * Checks the page where a player redeems a code: what is sent, what is paid and what becomes of
 * the typed code. A code leaves the field once it has been paid and stays there after an error or
 * a doubtful answer, so that the player can try again. Codes entered before a login, or answered
 * after a logout, must still reach their player. The last test leaves the page out and checks how
 * one reward turns into a line of the award popup.
 */
#include "account/AccountScreens.h"
#include "account/redeem/RedeemRewards.h"

namespace {

struct RedeemPage : AccountScreens {
  void Open() {
    Lobby().OpenRedeemCodeWnd();
    ASSERT_TRUE(Reaches("RedeemCodeWnd") && Appears("Rules"));
  }
  void Redeem(const QString& code) {
    Type("CodeField", code);
    Tap("SubmitButton");
  }
  QString Code() const { return Screen.Find<TextFieldItem>("InputField")->Text(); }
};

TEST_F(RedeemPage, ACodePaysOnce) {
  LogInAsNewPlayer();
  Open();
  EXPECT_FALSE(Screen.Find<ButtonItem>("SubmitButton")->IsInteractable());
  Type("CodeField", "WELCOME50");
  Save("account/redeem");
  Tap("SubmitButton");
  ASSERT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
  EXPECT_EQ(Code(), "");
  Tap("CheckBtn");
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  // The page must be gone, so that Open below starts with a fresh one.
  EXPECT_FALSE(Lobby().CheckLobbyComponentInstanceDict("RedeemCodeWnd"));

  Open();
  Redeem("WELCOME50");
  EXPECT_TRUE(Shows("used this code already") && Screen.Find("ExclamationMark"));
  EXPECT_EQ(Code(), "WELCOME50");
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  // Two submits, but the balance holds 50 just once.
  EXPECT_EQ(Ledger()["balance"].As<Decimal>(), Decimal(50));
}

TEST_F(RedeemPage, AVisitorsCodeIsSentAfterHisLogin) {
  Open();
  Redeem("GIFTBOX");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::SubmitRedeemCode), 0);
  LogInThroughThePopup();
  ASSERT_TRUE(Opens(DialogManager::PopActivityMultipleAwardAssetsName));
  // The code isn't entered again after the login; the page must send it by itself, and once only.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::SubmitRedeemCode), 1);
}

TEST_F(RedeemPage, ACodeThatIsPaidAfterItsPlayerWasLoggedOutIsToldWhenHeIsBack) {
  LogIn();
  Open();
  Break(ApiPaths::SubmitRedeemCode, "delay", 500);
  Redeem("GIFTBOX");
  // The request must have arrived before the logout, or the case of a late answer would never come
  // about.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::SubmitRedeemCode) == 1; }));
  LogOut();
  const auto isTold = [] {
    // Waits longer than the delay of 500, so the first check also covers the moment when the late
    // answer comes in.
    return WaitUntil(
        [] { return Dialogs().CheckOpenDialogWnd(DialogManager::PopActivityMultipleAwardAssetsName); }, 1200);
  };
  EXPECT_FALSE(isTold());
  LogIn();
  EXPECT_TRUE(isTold());
}

TEST_F(RedeemPage, ErrorsAndSilenceKeepTheCode) {
  LogIn();
  Open();
  // The answer has both errors and a reward. The errors decide what is shown, but the balance is
  // read anew in case something was paid.
  Answer(ApiPaths::SubmitRedeemCode, R"({"errorMessage":["Too late","太晚了"],"list":[{"amount":5}]})");
  const int balances = Sandbox.RequestCount(ApiPaths::GetAmountInfo);
  Redeem("A1");
  EXPECT_TRUE(Shows("Too late") && Screen.Find("ExclamationMark") && Shows(TextOf("CommonErrorMessage")));
  EXPECT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetAmountInfo) > balances; }));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);

  Sandbox.ClearFaults();
  Break(ApiPaths::SubmitRedeemCode, "close");
  Tap("SubmitButton");
  EXPECT_TRUE(Shows("couldn't confirm"));
  EXPECT_TRUE(Reaches("RedeemCodeWnd"));
  // One request for each tap: a lost answer must not make the page send the code again by itself.
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::SubmitRedeemCode), 2);
  EXPECT_EQ(Code(), "A1");
}

TEST_F(RedeemPage, WordsOfSuccessAmongTheErrorsAreNone) {
  LogIn();
  Open();
  // Neither "success" nor an empty text counts as an error, so the reward in the list is shown.
  Answer(ApiPaths::SubmitRedeemCode, R"({"errorMessage":["success",""],"list":[{"amount":5}]})");
  Redeem("A1");
  EXPECT_TRUE(Opens(DialogManager::PopupActivityBonusAssetsName));
  EXPECT_EQ(Code(), "");
}

TEST_F(RedeemPage, ACodeThatPaysNothingIsNoSuccess) {
  LogIn();
  Open();
  // Null holds neither an error nor a reward, so the page can't claim success and keeps the code.
  Answer(ApiPaths::SubmitRedeemCode, "null");
  Redeem("A1");
  EXPECT_TRUE(Shows("couldn't confirm"));
  EXPECT_EQ(Code(), "A1");
}

TEST_F(RedeemPage, RewardsBecomeLines) {
  // The count of 3 becomes the bonus number, and the type name "Slots" gives "Slots coupon".
  const RedeemCodeData coupons{.Type = RedeemCodeType::Coupon, .ApiTypeName = "Slots", .Count = 3};
  const ActivityBonusData line = RedeemRewards::LineOf(coupons);
  EXPECT_EQ(line.BonusItemType, RouletteBonusItemType::Coupon);
  EXPECT_EQ(line.BonusNumber, Decimal(3));
  EXPECT_EQ(line.BonusName, "Slots coupon");
}

}  // namespace
