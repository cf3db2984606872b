/*
 * Plays the register wheel and its award popup through the taps of a visitor, a guest or a member,
 * with a sandbox giving the answers. The usual path is a tap, one spin request, the prize written
 * to PreferenceData, the turn of the wheel and then the award. Several tests delay or spoil the
 * answer in order to act between two of these steps. The close callbacks add to Closed, which
 * shows that a popup reports its end exactly once.
 */
#include "account/AccountScreens.h"
#include "core/cache/CacheFactory.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "kit/wheel/RegisterWheelPrize.h"
#include "services/account/AccountService.h"
#include "services/account/CashVouchers.h"
#include "services/activity/ActivityInfo.h"
#include "shell/entry/PopupProcess.h"
#include "support/EntryPopups.h"
#include "support/player/WheelSight.h"
#include "ui/web/CanvasWebViewHost.h"

namespace {

const QString kRegisterSpinPath = ApiPaths::RegisterWheelSpinUrl;
const QString kWheelPopup = DialogManager::PopupRegisterWheelAssetsName;
const QString kAwardPopup = DialogManager::RegisterWheelAwardAssetsName;
const RegisterWheelDetail kMixedSlice{"8", VIPRewardType::PLATFORM_AND_WALLET, 200, 38, 0};

struct RegisterWheelTest : AccountScreens {
  RegisterWheelTest() { AwaitHome(); }

  // Hurry works on the Wheel item found just before, so it is called anew after each opening.
  // Closed isn't reset here and adds up over several openings in one test.
  void Open() {
    Dialogs().ShowPopupRegisterWheel([this] { ++Closed; });
    ASSERT_TRUE(Opens(kWheelPopup) && Appears("Wheel"));
    Wheel = Screen.Find("Wheel");
    Hurry(*Wheel);
  }
  // Makes the next popup read the given voucher config. The copy in ActivityData and the memory
  // cache are both emptied, since either could still hold the config of an earlier case.
  void GiveVouchers(const QString& config) {
    ActivityData::Instance().ActivityInfoData->IsCashVoucher = true;
    ActivityData::Instance().CashVoucherConfigData = nullptr;
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    Sandbox.ClearFaults();
    Answer(ApiPaths::GetConfigUrl, config);
  }

  QQuickItem* Wheel = nullptr;
  int Closed = 0;
};

TEST_F(RegisterWheelTest, AVisitorSpinsOnceKeepsThePrizeAndIsLedToRegister) {
  Open();
  EXPECT_TRUE(Shows("Register and take your prize"));
  Save("lobby/register-wheel");
  // The delay keeps the first request under way while the second button is tapped. The count of 1
  // below then shows that a waiting wheel starts no second spin.
  Break(kRegisterSpinPath, "delay", 150);
  Tap("DrawBtn");
  Tap("HubButton");
  ASSERT_TRUE(WaitUntil([&] { return Wheel->property("angle").toDouble() > 0; }));
  // The angle leaves 0 when the wheel starts to turn. The prize must be stored by then, so that a
  // visitor who leaves during the turn doesn't lose it.
  EXPECT_EQ(PreferenceData::RegisterWheelDetail()->WalletAmount, 58);
  EXPECT_FALSE(PreferenceData::RegisterWheelPrize().isEmpty() || PreferenceData::RegisterWheelReceived({}));

  ASSERT_TRUE(Opens(kAwardPopup));
  EXPECT_EQ(Sandbox.RequestCount(kRegisterSpinPath), 1);
  EXPECT_EQ(UnderThePointer(*Wheel)["text"].toString(), Money::Text(58));
  EXPECT_TRUE(Reads("AwardAmount", Money::Text(58)));
  Save("lobby/register-award");
  Tap("RegisterButton");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  EXPECT_TRUE(Closes(kWheelPopup) && Closes(kAwardPopup));
  EXPECT_EQ(Closed, 1);
  EXPECT_FALSE(ActivityData::Instance().IsFirstOpenPopupRegisterWheel());
}

TEST_F(RegisterWheelTest, ALoginDuringTheSpinLeavesAGuestHisPromiseAndAMemberNone) {
  // The guest account has to exist first, because GuestName is read when the list of the loop is
  // built.
  Await(AccountService::GuestRegister({}, {}));
  for (const QString& player : {AccountService::GuestName(), QStringLiteral("9000000001")}) {
    LogOut();
    Open();
    Break(kRegisterSpinPath, "delay", 100);
    Tap("DrawBtn");
    LogIn(player);
    Sandbox.ClearFaults();
    // A guest can still become a full member, so he gets the award with a hint, and its button
    // leads to the upgrade. For a member the wheel just closes, though the stored prize stays.
    if (player == AccountService::GuestName()) {
      ASSERT_TRUE(Opens(kAwardPopup) && Shows(TextOf("RegisterWheelKeepHint")));
      Tap("RegisterButton");
      ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName) && Appears("PopGuestUpGrade"));
      Dialogs().ClearAllDialog();
    }
    EXPECT_TRUE(Closes(kWheelPopup));
    EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(kAwardPopup));
    EXPECT_FALSE(PreferenceData::RegisterWheelPrize().isEmpty());
  }
}

TEST_F(RegisterWheelTest, AtTheNextVisitThePromisedPrizeStandsInPlaceOfAnotherSpin) {
  const EntryPopupsOn entryPopups;
  // Spins without the popup to get a stored prize. ClearData then drops the activity data held in
  // memory, while the prize survives in PreferenceData.
  Await(RegisterWheelPrize::Spin(ActivityData::Instance().RegisterWheelInfoData()));
  ActivityData::ClearData();
  const QString prize = PreferenceData::RegisterWheelPrize();
  PopupProcess::InitialPlayNextStepEvent({});
  ASSERT_TRUE(Opens(kAwardPopup));
  EXPECT_TRUE(Reads("AwardAmount", Money::Text(58)));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(kWheelPopup));
  Tap("RegisterButton");
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
  EXPECT_EQ(PreferenceData::RegisterWheelPrize(), prize);
}

TEST_F(RegisterWheelTest, AFailedSpinStoresNothingAndMayBeRepeated) {
  Cramp();
  Open();
  Save("lobby/register-wheel-small");
  Refuse(kRegisterSpinPath);
  Tap("DrawBtn");
  EXPECT_TRUE(Shows("Not now"));
  Sandbox.ClearFaults();
  Break(kRegisterSpinPath, "body", "not JSON");
  Tap("DrawBtn");
  // The request is awaited before the end of the busy state. Until it is sent the button may not
  // be busy yet, and the checks below would run too early.
  ASSERT_TRUE(IsAsked(kRegisterSpinPath, 2) &&
              WaitUntil([&] { return !Screen.Find<ButtonItem>("DrawBtn")->IsBusy(); }));
  EXPECT_EQ(PreferenceData::RegisterWheelPrize(), "");
  EXPECT_EQ(Wheel->property("angle").toDouble(), 0);
  Sandbox.ClearFaults();
  Tap("HubButton");
  EXPECT_TRUE(Opens(kAwardPopup));
}

TEST_F(RegisterWheelTest, APrizeThatArrivesAfterTheCloseIsKept) {
  Open();
  Break(kRegisterSpinPath, "delay", 150);
  Tap("DrawBtn");
  // Closes the wheel while the answer is held back. The prize is saved all the same, but the late
  // answer must not open an award.
  Tap("CloseButton");
  EXPECT_TRUE(WaitUntil([] { return !PreferenceData::RegisterWheelPrize().isEmpty(); }));
  EXPECT_EQ(Closed, 1);
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(RegisterWheelTest, AnAwardThatCannotBeShownLeavesNoHiddenWheelBehind) {
  Open();
  // Without its asset the award can't open. The wheel must then close and report it, or it would
  // stay open unseen.
  Screen.Assets.Remove(kAwardPopup);
  Tap("DrawBtn");
  EXPECT_TRUE(Closes(kWheelPopup));
  EXPECT_EQ(Closed, 1);
  EXPECT_FALSE(PreferenceData::RegisterWheelPrize().isEmpty());
}

TEST_F(RegisterWheelTest, WithNothingToShowBothPopupsCloseAtOnce) {
  ActivityData::Instance().RegisterWheelInfoData()->IsActive = false;
  Dialogs().ShowPopupRegisterWheel([this] { ++Closed; });
  // Both popups must call back even though they show nothing, or a caller waiting for the close
  // would never go on. One call from each makes 2.
  Dialogs().ShowRegisterWheelAward(RegisterWheelDetail{"1", VIPRewardType::LIVE, 0, 0, 5},
                                   [this] { ++Closed; });
  EXPECT_TRUE(WaitUntil([&] { return Closed == 2; }));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(RegisterWheelTest, TheLineUnderTheWheelNamesTheVoucher) {
  // A rate is shown in percent, 0.1 as 10 %, and a fixed amount as money. An amount of 0 or an
  // inactive voucher falls back to the general line.
  const std::pair<QString, QString> cases[] = {
      {R"({"active":true,"registerType":"RATE","registerRate":0.1})", "a 10 % cash voucher"},
      {R"({"active":true,"registerType":"FIXED","registerAmount":50})", Money::Text(50) + " cash voucher"},
      {R"({"active":true,"registerType":"FIXED","registerAmount":0})", "take your prize home"},
      {R"({"active":false,"registerType":"FIXED","registerAmount":50})", "take your prize home"}};
  for (const auto& [config, words] : cases) {
    GiveVouchers(config);
    Open();
    EXPECT_TRUE(Shows(words)) << qPrintable(config);
    Tap("CloseButton");
  }
}

TEST_F(RegisterWheelTest, TheSitesSubtitleTakesThePlaceOfThatLine) {
  ActivityData::Instance().RegisterWheelInfoData()->_ExtJson = JsonValue(QStringLiteral(
      R"({"i18nData": {"en_US": {"hasSubtitle": true, "subTitle": "<p align='center'>Every spin <b>wins</b></p>"}}})"));
  Open();
  auto* const page = Screen.Find<CanvasWebViewHost>("WebViewHost");
  ASSERT_TRUE(page);
  EXPECT_TRUE(WaitUntil([&] { return page->GetPageState() == CanvasWebViewHost::Ready; }, 30'000));
  EXPECT_FALSE(Screen.Find("RegisterWheelContentText"));
  Save("lobby/register-wheel-subtitle");
}

TEST_F(RegisterWheelTest, APlayerSeesWhatHeReceivedAndWhereToUseIt) {
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogIn();
  Dialogs().ShowRegisterWheelAward(kMixedSlice, {}, true);
  EXPECT_TRUE(Shows("Your prize has arrived") && Shows(" 200") && Shows(Money::Text(38)));
  EXPECT_TRUE(Shows("under Jackpot") && Shows("in your bonus wallet"));
  EXPECT_FALSE(Screen.Find("RegisterButton"));
  Save("lobby/register-award-received");
  Tap("CloseButton");
  // The type of the prize decides where ConfirmButton leads: the same 58 opens FreezeBonusWnd as
  // WALLET, but AccountDetailWnd as WALLET_WITHDRAWABLE.
  for (const auto& [slice, page] :
       {std::pair(RegisterWheelDetail{"2", VIPRewardType::JACKPOT, 100, 0, 0}, "JackpotWnd"),
        std::pair(RegisterWheelDetail{"3", VIPRewardType::WALLET, 0, 58, 0}, "FreezeBonusWnd"),
        std::pair(RegisterWheelDetail{"3", VIPRewardType::WALLET_WITHDRAWABLE, 0, 58, 0},
                  "AccountDetailWnd")}) {
    Dialogs().ShowRegisterWheelAward(slice, {}, true);
    Tap("ConfirmButton");
    EXPECT_TRUE(Reaches(page) && Closes(kAwardPopup));
    Dialogs().ClearAllPopupDialog();
  }

  GiveVouchers(R"({"active":true,"registerType":"RATE","registerRate":0.125})");
  // Without a prize the voucher stands alone, its rate of 0.125 shown as 12.5 %.
  Dialogs().ShowRegisterWheelAward(nullptr, {}, true);
  EXPECT_TRUE(Shows("Your cash voucher has arrived") && Reads("AwardAmount", "Extra 12.5 %"));
  Tap("CloseButton");

  Resize({360, 640});
  // With both a prize and a voucher the award offers two ways on, and ConfirmButton takes the one
  // to the deposit.
  Dialogs().ShowRegisterWheelAward(kMixedSlice, {}, true);
  EXPECT_TRUE(Shows("To the jackpot") && Shows("Deposit now"));
  Save("lobby/register-award-both");
  ScrollTo("ConfirmButton");
  Tap("ConfirmButton");
  EXPECT_TRUE(Closes(kAwardPopup));
  EXPECT_TRUE(WaitUntil([] { return Lobby().GetCurrentWndName().contains("Deposit"); }));
}

}  // namespace
