/*
 * Drives the payment windows through the shared deposit fixture, which finds objects by name, taps
 * them and looks for the texts on screen. The Sandbox plays the server: a fault added for a path
 * changes its reply until the faults are cleared, and its orders and requests show what the client
 * really sent. The tests follow an order from the deposit window to its QR code or transfer form,
 * and then through refusal, expiry, a new login or a late voucher. Those that change the clock or
 * the home folder put them back through a scope guard, which also runs when an assertion ends the
 * test early.
 */
#include <QClipboard>
#include <QGuiApplication>
#include <QTemporaryDir>

#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "shell/entry/PopupProcess.h"
#include "wallet/DepositFixture.h"
#include "wallet/payment/TransferPaySubmitAmountData.h"

using PaymentWndTest = DepositFixture;

namespace {

// Reads the QR code in a picture by zbarimg, a program that shares no code with the client.
QString ScanQrCode(const QString& picture) {
  // With --raw the program prints only the decoded text, without the kind of code in front, and
  // trimmed() removes the line end. If it can't run or finds no code, the result is empty and the
  // caller's comparison fails.
  QProcess reader;
  reader.start("zbarimg", {"--quiet", "--raw", "--nodbus", picture});
  reader.waitForFinished();
  return QString::fromUtf8(reader.readAllStandardOutput()).trimmed();
}

}  // namespace

TEST_F(PaymentWndTest, TheQrCodeHoldsThePaymentText) {
  Open();
  // Kept to show later that news of arriving money is only a message: the balance on screen must
  // not change with it.
  const Decimal before = Balance();
  Choose("Account swiftpay-qr");
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("OnlinePaymentWnd"));
  const QTemporaryDir folder;
  Screen.Save("wallet/payment_qr").save(folder.filePath("screen.png"));
  // The button gives the payment text by a second route, so the scanned picture is compared with
  // what the client itself copies.
  Press("CopyBtn");
  const QString code = QGuiApplication::clipboard()->text();
  EXPECT_TRUE(code.contains("/pay?token="));
  EXPECT_EQ(ScanQrCode(folder.filePath("screen.png")), code);

  // A player who has closed the window by mistake can open it again, with the same code.
  Tap("BackButton");
  ASSERT_TRUE(Reaches("DepositWnd"));
  Settle();
  Tap("PayBtn");
  ASSERT_TRUE(Reaches("OnlinePaymentWnd"));
  // Opening the window again must reuse the order; a second one here would mean the player was
  // charged with two.
  EXPECT_EQ(Orders().size(), 1);
  // Money that arrives may belong to another order, so the code stays.
  Lobby().PlayWebSocketEvent("recharge_add", "100");
  EXPECT_TRUE(Screen.Find("QRCodeObj") &&
              Shows("₹ 100 has just arrived. If it was this one, don't pay again."));
  EXPECT_EQ(Balance(), before);
  Dialogs().ClearAllPopupDialog();
  Save("wallet/payment_after_deposit");
  Tap("HomeBtn");
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}

TEST_F(PaymentWndTest, NewsOfOneOrderNeverOpensWhereTheNextIsPlacedAndPaid) {
  bool isNewsTold = false;
  const auto expectNoNews = [&](const char* page) {
    // The wait is meant to run out: news that shows up within it makes WaitUntil return true and
    // fails the check for that page.
    EXPECT_FALSE(WaitUntil([&] { return isNewsTold; }, 300)) << page;
  };
  Open();
  // This channel has no field for an amount, in which a player who types would hold the news back.
  Choose("Channel pocket");
  // The news is queued once, here, and stays pending through all the pages below until the player
  // leaves the deposit window.
  PopupProcess::ShowInTurn([&](const PopupProcess::Action&) { isNewsTold = true; });
  expectNoNews("DepositWnd");

  DepositPayLink link;
  link.PayResult = DepositPayResult();
  const std::pair<const char*, std::function<void()>> pages[] = {
      {"OnlinePaymentWnd", [&] { Lobby().OpenOnlinePaymentWnd({}, link); }},
      {"TransferPaymentWnd", [] { Lobby().OpenTransferPaymentWnd({}, {}, {}, {}); }},
      {"WithdrawWnd", [] { Lobby().OpenWithdrawWnd(); }}};
  for (const auto& [page, open] : pages) {
    open();
    ASSERT_TRUE(Reaches(page));
    bool isRewardTold = false;
    // A reward may open on these pages. Seeing it first proves that popups do get their turn here,
    // so the missing news is being held back and isn't merely late.
    PopupProcess::ShowRewardInTurn([&](const PopupProcess::Action&) { isRewardTold = true; });
    EXPECT_TRUE(WaitUntil([&] { return isRewardTold; })) << page;
    expectNoNews(page);
    Tap("BackButton");
    ASSERT_TRUE(Reaches("DepositWnd"));
  }
  // Leaving the deposit window ends the hold, and the same news queued at the start must now
  // appear, which shows it was delayed and not dropped.
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([&] { return isNewsTold; }));
}

TEST_F(PaymentWndTest, ACodeThatComesAsAPictureIsShown) {
  Open();
  const QString picture = Sandbox.Url() + "/demo/icons/gem.png";
  // The reply carries only the address of a picture, with no payment text, amount or app name, so
  // whatever else the window shows has to come from the client.
  Sandbox.AddFault(
      JsonValue::Object({{"path", kPayPath},
                         {"body", R"({"code":"200","data":{"payType":"ONLINE","payResult":{"qrImgUrl":")" +
                                      picture + R"("}}})"}}));
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("OnlinePaymentWnd"));
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find("QRCodeImage"); }));
  // The window fills in what the reply lacks.
  EXPECT_TRUE(Shows("Pay exactly ₹ 100"));
  EXPECT_TRUE(Shows("Open SwiftPay"));
}

TEST_F(PaymentWndTest, TheWindowClosesAfterAQuarterOfAnHour) {
  DepositPayLink link;
  link.PayResult = DepositPayResult();
  link.PayResult->QrcodeText = "code";
  Clock& clock = Clock::Instance();
  // The clock is frozen at the present, so the quarter of an hour passes only through the steps
  // below and the test needn't wait for it.
  clock.SetManual(clock.Now());
  const auto release = qScopeGuard([&] { clock.SetReal(); });
  Lobby().OpenOnlinePaymentWnd({}, link);
  // With a manual clock the frames have to be stepped by hand, or the window would not get as far
  // as showing its timer.
  ASSERT_TRUE(WaitUntil([&] {
    clock.StepFrame();
    return Screen.Find("TimeText");
  }));
  EXPECT_EQ(Screen.Find<TextItem>("TimeText")->Text().left(2), "15");
  // After 14 minutes the timer is still there; another 61 seconds make 15:01, just past the limit.
  clock.Advance(14 * 60'000);
  EXPECT_TRUE(Screen.Find("TimeText"));
  clock.Advance(61'000);
  EXPECT_FALSE(Screen.Find("TimeText"));
  EXPECT_TRUE(Shows("Time is up"));

  // The order was placed 14 minutes ago, but no timer has run since, as after a sleep of the machine.
  link.PlacedAt = clock.Now() - std::chrono::minutes(14);
  // The limit counts from PlacedAt and not from this call: 14 minutes have already gone, so 61
  // seconds more are enough to end the order.
  LastOrder::Instance().Begin({}, link);
  EXPECT_TRUE(LastOrder::Instance().IsThere());
  clock.Advance(61'000);
  EXPECT_FALSE(LastOrder::Instance().IsThere());
}

TEST_F(PaymentWndTest, ATransferIsOrderedFromItsWindowWhichARefusalKeepsOpen) {
  Open();
  const Decimal before = Balance();
  Choose("Channel bank");
  Type("MoneyInputField", "2500");
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("TransferPaymentWnd"));
  // The typed 2500 earns a rebate of 50, and the window's total of 2,550 includes it.
  EXPECT_EQ(Line("ResultPerRebateText"), "+₹ 50");
  EXPECT_EQ(Line("GetMoneyText"), "₹ 2,550");
  // The submit button is missing until the form is filled in; it is tapped only after both fields
  // have their text.
  EXPECT_FALSE(Screen.Find("SubmitBtn"));
  EXPECT_TRUE(Shows("Paid? Then fill in the form and submit here."));
  Fill("Account holder", "Asha Demo");
  Fill("Transfer reference", "123456789012");
  Save("wallet/payment_transfer");

  // A refusal must leave the window open with the form as it was, because the second tap sends the
  // reference without typing it again.
  Sandbox.AddFault(
      JsonValue::Object({{"path", kPayPath}, {"body", R"({"code":"400","message":"Not now"})"}}));
  Tap("SubmitBtn");
  EXPECT_TRUE(Shows("Not now"));
  EXPECT_TRUE(Reaches("TransferPaymentWnd"));
  Sandbox.ClearFaults();
  Settle();
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  ExpectRequest("POST " + kPayPath, {R"("reference":"123456789012")"});
  // The order is paid only at this call, so the balance is read after it. It grows by 2600, which
  // is 50 more than the total the window showed.
  Sandbox.Control("POST", "pay-order");
  EXPECT_EQ(Balance(), before + 2600);
}

TEST_F(PaymentWndTest, APaidTransferIsOrderedWithItsVoucherOrWithoutOneThatHasEnded) {
  const auto openTransfer = [&] {
    Open();
    Choose("Channel bank");
    Tap("SubmitBtn");
    ASSERT_TRUE(Reaches("TransferPaymentWnd"));
    EXPECT_EQ(Line("CashVoucherRebateText"), "+₹ 50");
    Fill("Account holder", "Asha Demo");
    Fill("Transfer reference", "123456789012");
  };
  // Reads the latest order at each call, so the same lambda serves both the first order and the
  // one after it.
  const auto voucher = [&] { return Orders().back()["cashVoucherId"].ToText(); };
  openTransfer();
  // After the new login the player's vouchers haven't loaded yet.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/cashVoucher/canUseList"}, {"delay", 60'000}}));
  LogIn();
  Tap("SubmitBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(voucher(), "V1");

  Sandbox.ClearFaults();
  Tap("BackButton");
  openTransfer();
  // The days pass only after the window has opened with its voucher, so the voucher ends while the
  // player is filling in the form.
  const QuickTime time = AfterDays(3);
  // Counted before the tap, so that the wait below can tell this request from those of the first
  // order.
  const int asked = Sandbox.RequestCount(kPayPath);
  Sandbox.AddFault(JsonValue::Object({{"path", kPayPath}, {"body", R"({"code": "500"})"}}));
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  time.SecondsUntil(
      [&] { return Sandbox.RequestCount(kPayPath) > asked && !UILoading::Current()->IsShow(); });
  EXPECT_EQ(Line("CashVoucherRebateText"), "") << "the next try is without it, too";
  Sandbox.ClearFaults();
  Screen.Finger.Tap(Screen.Find("SubmitBtn"));
  time.SecondsUntil([&] { return Lobby().IsCurrentWnd("DepositWnd"); });
  EXPECT_TRUE(Shows("Your voucher is no longer valid"));
  // The try that failed with code 500 placed no order, which leaves the one with the voucher and
  // the one without.
  ASSERT_EQ(Orders().size(), 2);
  EXPECT_EQ(voucher(), "");
}

TEST_F(PaymentWndTest, ThePayeesCodeIsSavedInsideItsAlbum) {
  const QTemporaryDir home;
  const QByteArray realHome = qgetenv("HOME");
  // Pictures are saved under the home folder, so a temporary one keeps the test out of the real
  // one and starts without older files.
  qputenv("HOME", home.path().toUtf8());
  const auto release = qScopeGuard([&] { qputenv("HOME", realHome); });
  Stage::UseLanguage(VersionInfo::Languages::Lang_hi_IN);
  Resize({360, 640});
  PayAccount account;
  // The name tries to climb out of the album. Both dots and the slash turn into underscores, which
  // gives "___Pocket" and keeps the file in QRCodeIcon.
  account.Name = "../Pocket";
  account.TransferRealName = "Aurum Demo";
  account.TransferQrUrl = "/demo/pay/pocket-transfer.qr.png";
  TransferPaySubmitAmountData amounts;
  amounts.SubmitAmount = 1250000;
  Lobby().OpenTransferPaymentWnd(account, amounts, {}, {});
  ASSERT_TRUE(Reaches("TransferPaymentWnd"));
  // The picture loads after the window opens, and there is nothing to save until it has arrived.
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("QRCodeImage")->property("hasPicture").toBool(); }));
  Save("wallet/payment_transfer_small");
  Press("DownloadQRCodeBtn");
  ASSERT_TRUE(Shows("सहेजा गया"));
  EXPECT_EQ(ScanQrCode(home.filePath("Pictures/QRCodeIcon/___Pocket_QRCode.png")), "DEMO aurum-demo@pocket");
}
