/*
 * Drives the popup that spends points or coins on a bonus card or an audit row, from the preview
 * to the server's ledger. Each test prepares the player on the sandbox server and opens the popup,
 * through the wallet or directly. It then enters an amount by slider or keys, and confirms. The
 * confirm button stays locked while the preview is moving, so the tests wait for it before they
 * tap. Afterwards they check what was sent, what was spent and which popup tells of it.
 */
#include "bonus_wallet/BonusWalletFixture.h"
#include "bonus_wallet/redeem/PopupUseFreezeBonusPoint.h"
#include "services/wallet/WithdrawService.h"

namespace {

const QString kRedeemPopup = "PopupUseFreezeBonusPoint";

struct RedeemPopupTest : BonusWalletFixture {
  // Waits for the popup and looks it up at each call. It throws when there is none, as a function
  // that returns a reference can't use ASSERT.
  static PopupUseFreezeBonusPoint& Popup() {
    if (!Opens(kRedeemPopup)) throw std::runtime_error("the popup did not open");
    return *Dialogs().GetOpenDialogWnd(kRedeemPopup)->GetComponent<PopupUseFreezeBonusPoint>();
  }
  static bool Unlocks() {
    return WaitUntil([] { return Popup().ConfirmBtn->IsInteractable(); });
  }
  // The second text brings its own slash, so the two read as "400 / 1,000" when joined.
  static QString Progress(const CardFace& face) {
    return face.MadeText->Text() + face.AuditPointText->Text();
  }
  // The slider's way runs between points 14 from either edge. At a width of 228, a way of 0.75 is
  // tapped at 14 + 200 * 0.75 = 164.
  void SlideTo(double way) {
    const QQuickItem& slider = *Popup().AddSlider;
    Screen.Finger.Tap(slider.mapToScene({14 + (slider.width() - 28) * way, 22}));
  }
  // Asks the server afresh, so the row shows what earlier spends have left. At least one row must
  // still be open.
  static UnauditedData OpenRow() {
    return Await(WithdrawService::GetImmediateAuditResultAsync())->Data->UnauditedDatas.at(0);
  }
};

}  // namespace

TEST_F(RedeemPopupTest, TheCardPreviewsTheAmountAndAPartSpendStartsOver) {
  LogInWithCard(400, 0);
  OpenWallet();
  Tap("EffectiveBetBtn");
  const CardFace& face = *Popup().BonusCard->Face;
  ASSERT_TRUE(Unlocks());
  // The popup starts with all 400 points entered, and the text already counts them. The solid bar
  // stays at 0, as nothing has been spent, and no bonus is shown because 400 of 1,000 doesn't
  // finish the card.
  EXPECT_EQ(Progress(face), "400 / 1,000");
  EXPECT_EQ(face.ProgressBar->Value(), 0);
  EXPECT_FALSE(Screen.Find("BonusObj"));

  SlideTo(0);
  EXPECT_EQ(Popup().AmountInputField->Text(), "");
  EXPECT_FALSE(Popup().ConfirmBtn->IsInteractable());
  SlideTo(0.75);
  EXPECT_EQ(Progress(face), "300 / 1,000");
  EXPECT_EQ(face.AddAuditPoint->Value(), 0.3);
  Save("bonus_wallet/redeem-points");

  // Both taps go to one place on the screen, and the second must not send another spend. Of the
  // 400 points 300 are gone, so the popup stays open and offers the remaining 100.
  const QPointF confirm = Popup().ConfirmBtn->mapToScene({40, 20});
  Screen.Finger.DoubleTap(confirm);
  EXPECT_TRUE(Shows("up to 100 points"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetAuditBonusPointRedeem), 1);
  EXPECT_EQ(Ledger()["points"].ToDecimal(), 100);
  EXPECT_EQ(face.ProgressBar->Value(), 0.3);
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
}

TEST_F(RedeemPopupTest, CoinsMakeABonusWithdrawableThatIsInTheBalance) {
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  // The card isn't frozen, so its 100 is in the balance already. Its turnover of 1,000 costs 100
  // coins at 10 each, and that is what the popup enters out of the 500 held.
  LogInWithCard(0, 500, false);
  const Decimal before = Ledger()["withdrawable"].ToDecimal();
  OpenWallet();
  Tap("RecommendCoinBtn");
  ASSERT_TRUE(Unlocks());
  EXPECT_TRUE(Screen.Find("BonusObj") && Screen.Find("SwitchText"));
  Save("bonus_wallet/redeem-complete-small");

  const auto says = [](const char* words) { return Popup().BonusCompletionText->Text() == words; };
  EXPECT_TRUE(says("ficará livre para saque"));
  // Without its last digit the amount is a tenth, which frees no bonus.
  Tap("AmountInputField");
  for (const Qt::Key key : {Qt::Key_End, Qt::Key_Backspace}) Screen.Keys.Press(key);
  EXPECT_FALSE(Screen.Find("BonusObj"));
  EXPECT_LT(Popup().BonusCard->Face->AddAuditPoint->Value(), 0.2);
  Screen.Keys.Type("0");
  Tap("ConfirmBtn");
  EXPECT_TRUE(WaitUntil([&] { return says("Agora você pode sacar"); }));
  EXPECT_TRUE(Closes(kRedeemPopup));
  // The bonus was in the balance before, so only the amount that can be withdrawn grows.
  EXPECT_TRUE(Opens("PopActivityAward"));
  EXPECT_EQ(Ledger()["withdrawable"].ToDecimal(), before + 100);
  EXPECT_EQ(ListOf("FreezeBonusWnd").RecordCount(), 0);
}

TEST_F(RedeemPopupTest, ASpendThatFailsCelebratesNothingAndReloadsTheWallet) {
  LogInWithCard(1000, 0);
  OpenWallet();
  // A refusal shows the server's own message. A success without data, an empty object and a page
  // that isn't JSON all say that no answer came, since none of them tells whether the points were
  // spent.
  const std::pair<const char*, const char*> cases[] = {
      {R"({"code":"500","message":"Not today"})", "Not today"},
      {R"({"code":"200"})", "No answer came"},
      {"{}", "No answer came"},
      {"<html>", "No answer came"}};
  for (const auto& [body, words] : cases) {
    Sandbox.AddFault(
        JsonValue::Object({{"path", QString(ApiPaths::GetAuditBonusPointRedeem)}, {"body", body}}));
    // Counted before the spend, so that the reload after the popup closes shows up as an increase.
    const int loads = Sandbox.RequestCount(ApiPaths::GetAuditBonusCards);
    Tap("EffectiveBetBtn");
    Type("AmountInputField", "10");
    Tap("ConfirmBtn");
    EXPECT_TRUE(Shows(words)) << body;
    Tap("LeaveBtn");
    ASSERT_TRUE(Closes(kRedeemPopup));
    // Waits until the wallet has loaded again, as the next round taps a button of its card.
    ListOf("FreezeBonusWnd");
    EXPECT_GT(Sandbox.RequestCount(ApiPaths::GetAuditBonusCards), loads);
    EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  }
}

TEST_F(RedeemPopupTest, TheTapThatCorrectsTheAmountSpendsNothing) {
  LogInWithCard(400, 0);
  OpenWallet();
  Tap("EffectiveBetBtn");
  // Until the card's preview has slid from the first amount to the typed one, the button doesn't confirm.
  Tap("AmountInputField");
  Screen.Keys.Type("7");
  ASSERT_TRUE(WaitUntil([] { return Popup().Object()->property("slides").toBool(); }));
  EXPECT_FALSE(Popup().ConfirmBtn->IsInteractable());
  // Sliding to 0 empties the field, so the typed text is the whole entry. The tap on the button
  // also ends the typing, which is when the amount is corrected.
  const auto typeAndConfirm = [&](const char* typed) {
    SlideTo(0);
    Tap("AmountInputField");
    Screen.Keys.Type(typed);
    Screen.Finger.Tap(Popup().ConfirmBtn->mapToScene({40, 20}));
  };
  // 4000 is cut to the 400 held and 7.6 becomes 8. As the player hasn't seen the corrected amount
  // before his tap, that tap must not spend it.
  for (const auto& [typed, corrected] : {std::pair("4000", "400"), {"7.6", "8"}}) {
    typeAndConfirm(typed);
    EXPECT_EQ(Popup().AmountInputField->Text(), corrected);
    ASSERT_TRUE(Popup().ConfirmBtn->IsInteractable());
  }
  // 30 needs no correction, so one tap spends it and 400 - 30 = 370 remain. The single request
  // counted below covers all three taps.
  typeAndConfirm("30");
  EXPECT_TRUE(Shows("up to 370 points"));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetAuditBonusPointRedeem), 1);
}

// With a limit of 0 the field is fixed at "0", and neither slider nor button is offered.
TEST_F(RedeemPopupTest, WithoutPointsNothingCanBeEntered) {
  LogInWithCard(0, 0);
  OpenWallet();
  Tap("EffectiveBetBtn");
  EXPECT_EQ(Popup().AmountInputField->Text(), "0");
  EXPECT_TRUE(Popup().AmountInputField->IsReadOnly());
  EXPECT_FALSE(Screen.Find("SliderObj") || Screen.Find("ConfirmBtn"));
}

TEST_F(RedeemPopupTest, CoinsWorkOffADepositsAuditInPartAndThenWhole) {
  LogInAsNewPlayer();
  Give("deposit", {{"amount", 1000}});
  Give("referral-coins", {{"coins", 50}});
  int confirmed = 0;
  // Reads the row again at each opening, so the second popup starts from what the first has left.
  // There is no card here, hence the null pointer, and the callback counts the confirmed spends of
  // both.
  const auto open = [&] {
    Dialogs().ShowPopupUseFreezeBonusPoint(AuditBonusType::Recommend, nullptr, OpenRow(), 50,
                                           [&](PopupUseFreezeBonusPoint&) { ++confirmed; });
  };
  open();
  Type("AmountInputField", "5");
  // The fee of 20 stands for a turnover of 1,000, so each coin takes off 50 and 5 coins lower the
  // goal to 750. They also save 5 of the fee, which leaves 15.
  EXPECT_EQ(Progress(*Popup().RowCard->Face), "0 / 750");
  EXPECT_TRUE(WaitUntil([&] { return Popup().Object()->property("fade") == 1; }));
  EXPECT_TRUE(Shows("Withdrawing costs ₹ 5 less"));
  Save("bonus_wallet/redeem-row");
  Tap("ConfirmBtn");
  ASSERT_TRUE(Closes(kRedeemPopup) && Opens("PopActivityAward"));
  EXPECT_TRUE(Shows("Saved when you withdraw") && Shows("₹ 5"));
  EXPECT_EQ(OpenRow().AdministrativeFee, 15);
  Dialogs().ClearAllPopupDialog();

  open();
  // 99 is more than the 15 coins that are still needed, so 15 must be sent, and the request's body
  // confirms it below.
  Type("AmountInputField", "99");
  Tap("ConfirmBtn");
  // The player's own deposit of 1,000 becomes free. He is told of 750, as a quarter was free before, and not
  // as of a gift.
  ASSERT_TRUE(Closes(kRedeemPopup) && Opens("PopActivityAward"));
  EXPECT_TRUE(Shows("You can now withdraw") && Shows("₹ 750"));
  Save("bonus_wallet/redeem-freed");
  EXPECT_EQ(LastBody(ApiPaths::GetRecommendCoinRedeemAuditPoint)["point"].ToDecimal(), 15);
  // With the audit gone nothing is held back, so the whole balance can be withdrawn.
  EXPECT_EQ(Ledger()["withdrawable"].ToDecimal(), Ledger()["balance"].ToDecimal());
  EXPECT_EQ(confirmed, 2);
}
