/*
 * Walks the cash voucher pages from the deposit window, a relief recharge and the top bar, and
 * checks that the chosen tier arrives as the amount of the deposit form. The first test is one
 * long route in which each step starts from the page that the last one left, so its order matters.
 * The other two show the popups directly with a config or a sum, and check their words and the
 * ways in which they close.
 */
#include "services/account/CashVouchers.h"
#include "wallet/DepositFixture.h"
#include "wallet/deposit/ReliefRechargeResult.h"

using CashVoucherTest = DepositFixture;

TEST_F(CashVoucherTest, ATierBecomesTheDepositsAmount) {
  Open();
  Press("CashVoucherDetailBtn");
  ASSERT_TRUE(Reaches("CashVoucherWnd"));
  EXPECT_TRUE(Shows("Every deposit of ₹ 1,000 or more"));
  EXPECT_TRUE(Shows("Deposit channels: SwiftPay, Debit card, Bank transfer"));
  Save("wallet/vouchers");
  Tap("GetRewardBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(AmountField(), "20000");
  Choose("Channel usdt");
  Press("CashVoucherDetailBtn");
  Tap("GetRewardBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_TRUE(Screen.Find("Channel usdt")->property("selected").toBool()) << "the player's choice";
  EXPECT_EQ(AmountField(), "20000");

  // The relief result carries 10 percent, so the deposit of 20000 earns the +₹ 2,000 expected
  // below. The plain Open() that follows puts a deposit without that bonus in its place, and the
  // way back through the voucher page must bring the relief bonus back.
  Open(20000, ReliefRechargeResult{"relief", 10, {"swiftpay"}});
  Press("CashVoucherDetailBtn");
  ASSERT_TRUE(Reaches("CashVoucherWnd"));
  Open();
  Tap("BackButton");
  ASSERT_TRUE(Reaches("CashVoucherWnd"));
  Tap("GetRewardBtn");
  ASSERT_TRUE(Reaches("DepositWnd")) << "another deposit has taken the page's place";
  AwaitPhase("ready");
  EXPECT_EQ(AmountField(), "20000");
  EXPECT_EQ(Line("ResultBonusText"), "+₹ 2,000") << "the extra that he has won";

  Tap("BackButton");
  Tap("DepositMoreButton");
  Tap("CashcouponButton");
  Tap("GetRewardBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  AwaitPhase("ready");
  EXPECT_EQ(AmountField(), "100") << "from the top bar";
}

TEST_F(CashVoucherTest, WithoutADescriptionEveryMedalIsListed) {
  const auto config = Await(AccountService::GetConfig())->Data;
  // With no extra JSON there is no description to show, so the popup has to build its text from
  // the tiers.
  config->_ExtJson = {};
  Dialogs().ShowPopupCashVoucherDetail(config, {});
  EXPECT_TRUE(Shows(" : Deposit\nFrom ₹ 1,000: a ₹ 30 voucher"));
  Save("wallet/vouchers_popup");
  Tap("CloseButton");

  config->CurrentCashVoucher.reset();
  bool isClosed = false;
  // Without a current voucher the window has nothing to show and must report its closing by
  // itself, as nothing is tapped here.
  Lobby().OpenCashVoucherWnd(config, {}, [&] { isClosed = true; });
  EXPECT_TRUE(WaitUntil([&] { return isClosed; }));
}

TEST_F(CashVoucherTest, TheNoticeClosesByItsButtonAndAtATapBesideIt) {
  Dialogs().ShowPopupCashVoucher("₹ 50");
  ASSERT_TRUE(Shows("Cash voucher ₹ 50") && Shows("It adds money to a deposit."));
  Save("wallet/voucher_received");
  Screen.Finger.Tap(QPointF(10, 60));
  EXPECT_TRUE(Closes("PopupCashVoucher"));
  Dialogs().ShowPopupCashVoucher("₹ 50");
  Tap("ConfirmBtn");
  EXPECT_TRUE(Closes("PopupCashVoucher"));
}
