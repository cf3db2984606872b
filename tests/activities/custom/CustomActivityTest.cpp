/*
 * Plays through the custom activity's window, its question popup and its history with taps, and
 * checks the result on the screen, in the open windows and in the requests that reached the
 * sandbox. Open and Leave bracket a visit that starts in the lobby, AnswerInfo puts a made-up
 * reply in place of the activity's figures, and Apply files an application through the service
 * without touching the screen. Figures have to be set before the window that shows them is opened,
 * and a log-in comes before Apply. Closings adds up over a whole test, so a check needs the
 * earlier visits counted in.
 */
#include "activities/OfferFixture.h"
#include "engine/scene/TextFieldItem.h"
#include "kit/records/RecordList.h"
#include "services/activity/offers/CustomActivity.h"

namespace {

struct CustomActivityTest : OfferFixture {
  static constexpr const char* kInfoPath = "/activity-api/custom/info/share-your-win";
  static constexpr const char* kSubmitPath = "/activity-api/custom/submit";
  static constexpr const char* kReceivePath = "/activity-api/custom/receive";

  // A failed ASSERT ends just this helper, and the test that called it runs on. The same goes for
  // the other helpers that assert.
  void Open() {
    Lobby().OpenCostomActivityWnd("share-your-win", CountClosing());
    ASSERT_TRUE(Reaches("CustomActivityWnd"));
  }
  void Leave() {
    Tap("BackButton");
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
  // The members are pasted between a trailing comma and the closing brace, so they must be at
  // least one bare pair without braces. For example "needApply":false completes the object after
  // the description.
  void AnswerInfo(const QString& members) {
    AnswerData(kInfoPath,
               R"({"messageId":"share-your-win","name":"Quiz","description":"Plain",)" + members + "}");
  }
  void OpenQuestions() {
    Tap("ApplyBtn");
    ASSERT_TRUE(Opens("PopCustomActivitySubmit"));
  }
  TextFieldItem& Field(int index) { return *All<TextFieldItem>("InputField").at(index); }
  bool IsUsable(const QString& button) { return All<ButtonItem>(button).at(0)->IsInteractable(); }
  // Demands a true Data in the reply, so an application that was turned down can't pass unnoticed
  // into the steps that build on it.
  void Apply() {
    const std::vector<QuestionAndAnswerInfo> answers{{"In which game did you win?", "Reels"},
                                                     {"Tell us about it in a few words", "Sevens"}};
    ASSERT_TRUE(Await(ActivityService::SubmitCustomActivityAsync("share-your-win", answers))->Data);
  }
};

TEST_F(CustomActivityTest, NeedsEveryAnswerAndKeepsThemUntilTheyAreSent) {
  LogIn();
  Open();
  SaveAtRest("custom");
  OpenQuestions();
  Field(0).SetText("Reels");
  // Visiting the second field and leaving it empty is what brings up its tip. The first field is
  // filled, hence exactly one tip, and the button stays locked while an answer is missing.
  Field(1).Activate();
  Field(1).Deactivate();
  EXPECT_EQ(All("TipsText").size(), 1U);
  EXPECT_FALSE(IsUsable("SubmitBtn"));
  SaveAtRest("custom-questions");
  Tap("CloseButton");
  ASSERT_TRUE(Closes("PopCustomActivitySubmit"));

  OpenQuestions();
  EXPECT_EQ(Field(0).Text(), "Reels");
  Field(1).SetText("Three sevens");
  // The server answers properly but with false, which must count as not taken. The popup has to
  // stay open with both answers, because the next tap sends them again without any typing.
  AnswerData(kSubmitPath, "false");
  Tap("SubmitBtn");
  EXPECT_TRUE(Shows(TextOf("CustomActivityNotTaken")));
  Sandbox.ClearFaults();
  Tap("SubmitBtn");
  EXPECT_TRUE(Shows(TextOf("ApplySuccess")));
  EXPECT_TRUE(Sandbox.LastRequest(kSubmitPath)["body"].ToText().contains("Three sevens"));
  ASSERT_TRUE(Closes("PopCustomActivitySubmit"));
  // The answers outlive a closed popup and a refused attempt, but not an accepted one, so the
  // fields are empty now.
  OpenQuestions();
  EXPECT_EQ(Field(0).Text(), "");
}

TEST_F(CustomActivityTest, OffersWhatTheActivityAllows) {
  AnswerInfo(R"("needApply":false)");
  Open();
  EXPECT_FALSE(Screen.Find("ButtonGroupObj"));
  EXPECT_FALSE(Screen.Find("HistoryBtn"));
  Leave();

  AnswerInfo(R"("needApply":true,"applyChances":0)");
  Open();
  EXPECT_FALSE(IsUsable("ApplyBtn"));
  Leave();

  AnswerInfo(R"("needApply":true,"applyChances":1,"status":true,"linkType":"innerLink","linkTarget":"1")");
  Open();
  // Leftover popups are cleared first in each round. Otherwise the login popup of the link button
  // would satisfy the check for the apply button.
  for (const char* button : {"LinkBtn", "ApplyBtn"}) {
    Dialogs().ClearAllPopupDialog();
    Tap(button);
    EXPECT_TRUE(Opens("PopLoginAndRegister")) << button;
  }
  // Two visits have been left so far. The third window is still open, so sending a visitor to the
  // login must not count as a closing.
  EXPECT_EQ(Closings, 2);
  Dialogs().ClearAllPopupDialog();

  // An activity without questions sends the application at once, without waiting for the player's figures.
  LogIn();
  // Wait until the window has taken in the log-in before the replies are swapped, so that it
  // already holds the figures without questions. The next request for figures is held up for long,
  // and a quick success therefore shows that the application didn't wait for it.
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("HistoryBtn"); }));
  Sandbox.ClearFaults();
  Sandbox.AddFault(JsonValue::Object({{"path", kSubmitPath}, {"body", R"({"code":"200","data":true})"}}));
  Sandbox.AddFault(JsonValue::Object({{"path", kInfoPath}, {"delay", 30'000}}));
  Tap("ApplyBtn");
  EXPECT_TRUE(Shows(TextOf("ApplySuccess")));
  EXPECT_EQ(Sandbox.RequestCount(kSubmitPath), 1);
}

TEST_F(CustomActivityTest, AVisitorAppliesOnceHeHasLoggedInIfHeStillCan) {
  // The plain round must come first. The passed application of the second round outlives the
  // log-out, and the visitor would then find a reward in place of the questions.
  for (const bool isRewarded : {false, true}) {
    SCOPED_TRACE(isRewarded);
    if (isRewarded) {
      LogIn();
      Apply();
      Sandbox.Control("POST", "application");
      LogOut();
    }
    Open();
    Tap("ApplyBtn");
    ASSERT_TRUE(Opens("PopLoginAndRegister"));
    Type("AccountField", "9000000001");
    Type("PasswordField", "demo1234");
    Tap("SubmitButton");
    EXPECT_TRUE(isRewarded ? WaitUntil([&] { return Screen.Find("ReceiveBtn"); })
                           : Opens("PopCustomActivitySubmit"));
    // A popup that comes late would slip past a count taken at once, so the requests have to
    // settle first. The questions make one dialog, the reward none.
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    EXPECT_EQ(Dialogs().DialogBoxCount(), isRewarded ? 0 : 1);
    Dialogs().ClearAllPopupDialog();
    Leave();
    LogOut();
  }
}

TEST_F(CustomActivityTest, CelebratesOnlyWhatWasPaid) {
  LogIn();
  Apply();
  Sandbox.Control("POST", "application");
  const Decimal before = Balance();
  Open();
  SaveAtRest("custom-passed");
  // The reply names an award of 188 but says it wasn't received. The status decides, so there is a
  // toast and no bonus popup.
  AnswerData(kReceivePath, R"({"receiveStatus":false,"award":188})");
  Tap("ReceiveBtn");
  EXPECT_TRUE(Shows(TextOf("FirstRechargeCashbackFail")));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);

  Sandbox.ClearFaults();
  // The reset discards the first application, hence the new log-in and application. The balance
  // read earlier still serves as the base, which relies on the account starting again with the
  // same amount.
  Sandbox.Reset();
  Sandbox.Control("PUT", "site", JsonValue::Object({{"withdrawAuditModel", "WITHDRAWAL_AUDIT"}}));
  LogIn();
  Apply();
  Sandbox.Control("POST", "application");
  // The window is still open with what it loaded before the reset. Leaving and opening it again
  // fetches the new application.
  Leave();
  Open();
  Tap("ReceiveBtn");
  ASSERT_TRUE(Opens("PopupActivityBonus"));
  EXPECT_EQ(Balance(), before + 188);
  EXPECT_TRUE(WaitUntil([&] { return !Screen.Find("ReceiveBtn"); }));
}

TEST_F(CustomActivityTest, ALinkTakesItsPlaceAndLeadsBackForWhoCameFromTheList) {
  LogIn();
  // Compares with the count at the start of this call, because Closings keeps growing over the
  // calls. The custom window must report its end although a link, not the back button, took it
  // away.
  const auto follow = [&](const QString& target) {
    const int before = Closings;
    Open();
    Tap("LinkBtn");
    ASSERT_TRUE(WaitUntil([&] { return Closings > before; }));
    ASSERT_TRUE(Reaches(target));
  };
  // Opened from the lobby, the window gives way to the deposit page for good: going back from
  // there ends in the lobby, not in the activity.
  follow("DepositWnd");
  Leave();

  Lobby().OpenActivityWnd();
  ASSERT_TRUE(Reaches("ActivityWnd"));
  // Both ends of this link are windows of the same class, so the window's name can't tell them
  // apart. The names in the two replies do: "The other one" after the link, "Quiz" after going
  // back.
  AnswerInfo(R"("status":true,"linkButtonName":"On","linkType":"innerLink","linkTarget":"2",)"
             R"("linkTargetType":"custom","linkTargetId":"other")");
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/custom/info/other"},
                                      {"body", R"({"code":"200","data":{"name":"The other one"}})"}}));
  follow("CustomActivityWnd");
  EXPECT_TRUE(Shows("The other one"));
  Tap("BackButton");
  EXPECT_TRUE(Shows("Quiz"));
}

TEST_F(CustomActivityTest, ALinkLeadsNobodyBackWhoGoesOn) {
  const struct {
    const char* Link;
    const char* Page;
    std::function<void()> GoOn;
    const char* End;
  } ways[] = {
      {R"("linkTarget":"2","linkTargetType":"per_recharge_rebate","linkTargetId":"deposit-rebate")",
       "PerRebateWnd",
       [] { Lobby().OpenActivityPage(ActivityType::Per_Withdraw_Rebate, "withdrawal-rebate"); },
       "PerRebateWnd"},
      {R"("linkTarget":"3")", "JackpotWnd", [] { Lobby().OpenActivityWnd(); }, "ActivityWnd"},
  };
  LogIn();
  // The names are bound in the order of the struct's members: the link's data, the page it leads
  // to, the step taken from there and the window where that step must end.
  for (const auto& [link, page, goOn, end] : ways) {
    SCOPED_TRACE(page);
    AnswerInfo(QString(R"("status":true,"linkButtonName":"On","linkType":"innerLink",)") + link);
    Lobby().OpenActivityWnd();
    ASSERT_TRUE(Reaches("ActivityWnd"));
    Open();
    Tap("LinkBtn");
    ASSERT_TRUE(Reaches(page) && WaitUntil([] { return !UILoading::Current()->IsShow(); }));
    goOn();
    // Reaching the window isn't enough, since a late return to the custom activity could still
    // replace it. The name is therefore read again once the requests are quiet.
    EXPECT_TRUE(Reaches(end) && WaitUntil([&] { return Requests.IsQuietFor(300); }));
    EXPECT_EQ(Lobby().GetCurrentWndName().toStdString(), end);
    Lobby().BackToLobbyHomeWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

TEST_F(CustomActivityTest, WhatWaitsForItsEndRunsOnce) {
  Open();
  int exits = 0;
  // The subscription is held until the test ends, so the count stays at one because the action
  // forgets its listeners after the first exit, not because this one was dropped.
  const Subscription waiting = Lobby().CustomActivityWndExitAction.Subscribe([&] { ++exits; });
  Leave();
  Open();
  Leave();
  EXPECT_EQ(exits, 1);
}

TEST_F(CustomActivityTest, TheHistoryBeginsWithTodayAndComesInPages) {
  LogIn();
  Apply();
  // The first application is refused with a long remark and the second is left open. The newest
  // stands first, so the first remark is the placeholder "--".
  Sandbox.Control("POST", "application",
                  JsonValue::Object({{"pass", false},
                                     {"remark", QString("This round is older than a week. ").repeated(4)}}));
  Apply();
  Open();
  Tap("HistoryBtn");
  ASSERT_TRUE(Reaches("CustomActivityHistoryWnd"));
  ASSERT_TRUE(Shows(TextOf("IsApply")));
  EXPECT_EQ(Texts("RemarkText").size(), 2);
  EXPECT_EQ(Texts("RemarkText").first(), "--");

  const auto list = qobject_cast<SceneObject*>(Screen.Find("Applications"))->GetComponent<RecordList>();
  // Until here the list showed the two applications of today. Thirty days hold more than a page:
  // the reload brings 20 rows, and LoadMore adds the next 20 below them.
  list->TimePicker->SetData(RecordFilter::LastDays(30), {}, {});
  ASSERT_TRUE(Await(list->Reload()));
  EXPECT_EQ(list->Rows->RecordCount(), 20);
  SaveAtRest("custom-history");
  list->Rows->LoadMore();
  EXPECT_TRUE(WaitUntil([&] { return list->Rows->RecordCount() == 40; }));
}

}  // namespace
