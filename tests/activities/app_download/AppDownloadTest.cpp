/*
 * Takes the app download offer from the deposit through joining and betting to the claim, and
 * checks the rules behind it. The tests of the page change the account in the sandbox and then
 * look at texts, popups and the balance. One of them holds back the reply to joining and changes
 * players meanwhile, to see who is told of the result. The tests of stages and notes call
 * AppDownloadRules with data made by hand and open no page.
 */
#include <QClipboard>
#include <QGuiApplication>

#include "activities/OfferFixture.h"
#include "activities/app_download/AppActivityDownloadPage.h"
#include "activities/app_download/AppDownloadRules.h"
#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"

struct AppDownloadTest : OfferFixture {
  void Open() {
    Lobby().OpenAppDownloadActivityWnd("app-download");
    ASSERT_TRUE(Reaches("AppDownloadActivityWnd"));
  }
};

TEST_F(AppDownloadTest, DepositJoinPlayAndClaimOnce) {
  LogInAsNewPlayer();
  Open();
  EXPECT_TRUE(Shows("₹ 104"));
  SaveAtRest("app-deposit");
  Tap("DepositBtn");
  ASSERT_TRUE(Reaches("DepositWnd"));
  Deposit(200);
  Tap("BackButton");

  QStringList toasts;
  // Records the toasts in place of showing them, so the test can tell that joining raised none.
  UserNotices::ShowToast = [&](const QString& text, double) { toasts << text; };
  Tap("ParticipateBtn");
  EXPECT_TRUE(Shows("In progress"));
  EXPECT_TRUE(toasts.isEmpty());
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  EXPECT_FALSE(PreferenceData::CheckReddotFlag(PreferenceData::ReddotAppDownloadFirstKey));
  EXPECT_TRUE(PreferenceData::CheckReddotFlag(PreferenceData::ReddotAppDownloadSecondKey));

  // The stake fills the turnover of 180 exactly, and the equal win gives the stake back.
  PlayElsewhere(180);
  EXPECT_TRUE(Shows("180 / 180"));
  EXPECT_TRUE(Shows("₹ 104 in all"));
  SaveAtRest("app-progress");
  // Taken after the bet, so the difference at the end is the claimed 18 alone.
  const Decimal before = Balance();
  Tap("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_TRUE(Shows("Claimed"));
  EXPECT_EQ(Balance(), before + 18);
}

TEST_F(AppDownloadTest, WhatJoiningHasPaidIsToldToNobodyElseAndWaitsForHim) {
  const QString joinPath = "/activity-api/appdownload/apply", player = "9000000002";
  LogInAsNewPlayer();
  Deposit(200);
  // Waits up to two seconds, which is longer than the reply to joining is held back. A false
  // answer thus means that the reply had time to arrive.
  const auto isTold = [] { return WaitUntil([] { return Dialogs().DialogBoxCount() > 0; }, 2000); };
  // Three turns: somebody else logs in before the reply, the same player does, and the same player
  // does so after the reply has come.
  for (const auto& [next, isBackInTime] :
       {std::pair(QStringLiteral("9000000001"), true), {player, true}, {player, false}}) {
    LogIn(player);
    Open();
    Sandbox.AddFault(JsonValue::Object(
        {{"path", joinPath}, {"delay", 1000}, {"body", R"({"code":"200","data":{"receiveStatus":true}})"}}));
    const int asked = Sandbox.RequestCount(joinPath);
    Tap("ParticipateBtn");
    // The request must be on its way before the player changes, or there would be no reply to
    // misdirect.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(joinPath) > asked; }));
    // The reply arrives while nobody is logged in. It must show nothing then and still reach the
    // player at the next login.
    if (!isBackInTime) {
      LogOut();
      EXPECT_FALSE(isTold());
    }
    LogIn(next);
    EXPECT_EQ(isTold(), next == player) << isBackInTime;
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(AppDownloadTest, OutsideTheAppOnlyPlatformsWithALinkShow) {
  AnswerData(kDetailPath, R"({"activityName":"App","appDownload":{"fromApp":false,"appDownloadFirst":10}})");
  Open();
  EXPECT_EQ(Screen.Find("DepositBtn"), nullptr);
  EXPECT_EQ(Screen.Find("AndroidAPPObj"), nullptr);
  // Hands the links straight to the page: one for Android with a leading space, and none for iOS.
  // The copied link must have lost the space and gained its scheme.
  Screen.Find<SceneObject>("DownloadPage")
      ->GetComponent<AppActivityDownloadPage>()
      ->SetData(" app.test/a", {});
  EXPECT_EQ(Screen.Find("IOSAPPObj"), nullptr);
  SaveAtRest("app-download");
  Tap("CopyAndroidDownloadUrlBtn");
  EXPECT_EQ(QGuiApplication::clipboard()->text(), "https://app.test/a");
}

TEST_F(AppDownloadTest, StagesComeInOrderAndExpireOnlyByAnEnd) {
  using enum AppDownloadType;
  using enum AppDownloadStatus;
  // The first stage comes twice and after the third. An end of 5000 is long past, so that entry
  // expires, while the third stage has no end and keeps waiting.
  const AppDownloadData data{
      .Details = {{.Type = App_download_third, .Status = WAITING},
                  {.Type = App_download_first, .Status = WAITING, .CanApplyEndTimeTicks = 5000},
                  {.Type = App_download_first, .Status = CAN_APPLY}}};
  const auto stages = AppDownloadRules::Stages(data, LobbyGameListData::Instance().SiteNow());
  ASSERT_EQ(stages.size(), 2);
  EXPECT_EQ(stages[0].Status, EXPIRED);
  EXPECT_EQ(stages[1].Type, App_download_third);
  EXPECT_EQ(stages[1].Status, WAITING);
}

TEST_F(AppDownloadTest, TheRulesNoteFollowsTheAuditModel) {
  using enum WithdrawAuditModel;
  using Way = ActivityBonusSendWayEnum;
  // Without an audit, or without a way of sending the bonus, the note ends after the gift.
  // Otherwise the way decides the ending, except under WITHDRAWAL_AUDIT, where even Freeze gives
  // the plain turnover.
  const std::tuple<int, WithdrawAuditModel, Way, const char*> cases[] = {
      {0, FREEZE_AND_BONUS_AUDIT, Way::Freeze, "claim its gift."},
      {5, FREEZE_AND_BONUS_AUDIT, Way::None, "claim its gift."},
      {5, FREEZE_AND_BONUS_AUDIT, Way::Freeze, "bet ₹ 5 for each ₹ 1 to unlock it."},
      {5, FREEZE_AND_BONUS_AUDIT, Way::Withdraw, "before withdrawing."},
      {5, WITHDRAWAL_AUDIT, Way::Freeze, "5× turnover."}};
  for (const auto& [audit, model, way, end] : cases) {
    const QString text = AppDownloadRules::RulesText({.Audit = audit, .BonusSendWay = way},
                                                     {.AppDownloadFirst = 10, .AppDownloadThird = 30}, model);
    // The note names both gifts as one sum, 10 + 30 = 40.
    EXPECT_TRUE(text.contains("₹ 40") && text.trimmed().endsWith(end)) << qPrintable(text);
  }
}
