/*
 * Plays the rookie window's bonus from a visitor's first look to the paid reward, against a
 * sandbox server whose replies the tests choose. NewbieBonus opens the window through the lobby
 * and reads its quests as one short string, so a test compares the whole progress at once. Replies
 * set with Answer or Refuse hold until Sandbox.ClearFaults, so a step that needs the ordinary
 * reply has to clear them first. What the window does is then judged by its widgets, the requests
 * that the sandbox counted and the player's balance.
 */
#include "account/security/SecurityScreens.h"
#include "services/account/AccountService.h"

namespace {

struct NewbieBonus : SecurityScreens {
  void Open() {
    Lobby().OpenRookieWnd("rookie");
    ASSERT_TRUE(Reaches("RookieWnd") && Appears("EventInstructions"));
  }
  // Looks for a widget named "TaskPass" plus the digit of each quest and puts a dash where there
  // is none. With only TaskPass3 on the screen the result is "--3".
  QString Ticks() const {
    QString ticks;
    for (const QChar quest : QString("123"))
      ticks += Screen.Find(QString("TaskPass") + quest) ? quest : QChar('-');
    return ticks;
  }
  // Clears the old replies before it sets the new one, since the other order would drop the new
  // one too. The config goes in behind a comma, so it has to be at least one bare JSON member
  // without braces.
  void OpenWith(const QString& status, const QString& config) {
    Lobby().ClearWnd();
    Sandbox.ClearFaults();
    Answer(ApiPaths::GetActivityDetailsUrl,
           QString(R"({"activityName":"Quests","audit":3,"bonusSendWay":"withdraw","rookieDetailVo":
                       {"status":"%1","rookieConfig":{"bonusWallet":20,%2}}})")
               .arg(status, config));
    Open();
  }
};

TEST_F(NewbieBonus, AVisitorIsAskedInAndThenSeesHisOwnState) {
  Open();
  EXPECT_EQ(Ticks(), "---");
  EXPECT_EQ(Reads("HeroAmount"), Money::Text(77));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::GetFundAccountURL), 0);
  Save("activities/newbie-visitor");
  Press("LoginBtn");
  LogInThroughThePopup();
  EXPECT_TRUE(Reads("RewardTitleTip", "Bonus received"));
  // Clearing the popup while the page still loads would put the loading cover into the saved
  // picture.
  ASSERT_TRUE(WaitUntil([] { return !UILoading::Current()->IsShow(); }));
  Dialogs().ClearAllPopupDialog();
  Save("activities/newbie-received");
}

TEST_F(NewbieBonus, TheFormOpensInItsRowAndItsSaveEndsInTheBindingReward) {
  LogInAsNewPlayer();
  Open();
  ASSERT_TRUE(Appears("Channel swiftpay"));
  EXPECT_EQ(Ticks(), "--3");
  Save("activities/newbie");
  // y grows downwards, so the smaller value is the row further up.
  EXPECT_LT(Screen.Find("Channel swiftpay")->y(), Screen.Find("Channel bankcard")->y());
  Press("Channel swiftpay", "UnitBtn");
  ASSERT_TRUE(Appears("Field name"));
  // Another channel takes the first one's fields away, so swiftpay has to be pressed again before
  // FillWallet can type into them.
  Press("Channel bankcard", "UnitBtn");
  EXPECT_FALSE(Screen.Find("Field name"));
  Press("Channel swiftpay", "UnitBtn");
  FillWallet();
  Save("activities/newbie-form");
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  EXPECT_FALSE(UILoading::Current()->IsShow());
  EXPECT_TRUE(CanSubmit());
  Press("VerifyPhoneBtn");
  ASSERT_TRUE(Opens(DialogManager::PopupPhoneVerificationAssetsName));
  // Counted before the popup closes, because closing it is what loads the details again.
  const int loads = Sandbox.RequestCount(ApiPaths::GetActivityDetailsUrl);
  Tap("CloseButton");
  ASSERT_TRUE(IsAsked(ApiPaths::GetActivityDetailsUrl, loads + 1));
  ASSERT_TRUE(WaitUntil([] { return !UILoading::Current()->IsShow(); }));
  ASSERT_TRUE(Screen.Find("EditBtn"));
  EXPECT_TRUE(CanSubmit());
  // The gift's popup opens the page in this way while it is open already.
  Lobby().OpenActivityWnd({}, ActivityType::Rookie, "rookie");
  // Checking at once could pass before the second opening has replaced anything, so the requests
  // must have gone quiet first.
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(100) && !UILoading::Current()->IsShow(); }));
  ASSERT_TRUE(Screen.Find("EditBtn")) << "what he has typed is gone";
  EXPECT_TRUE(CanSubmit());

  // The reward comes late, when the window has long removed the form.
  Break(ApiPaths::GetPlayerBonusConditionUrl, "delay", 300);
  Press("EditBtn");
  CloseReward();
  // Saving the account adds the second tick, so "--3" has become "-23", while the first quest
  // stays open.
  EXPECT_EQ(Ticks(), "-23");
  EXPECT_FALSE(Screen.Find("AccountList") || Screen.Find("ClaimRewardBtn"));
  EXPECT_EQ(Balance(), 15);
}

TEST_F(NewbieBonus, ABoundAccountPassesItsQuestAlsoWhenTheChannelsFailAfterwards) {
  LogInAsNewPlayer();
  Open();
  Press("Channel swiftpay", "UnitBtn");
  FillWallet();
  // The form needs the channels to appear, so they may fail only once it is filled. The tick must
  // then come without them.
  Refuse(ApiPaths::GetFundAccountURL);
  Press("EditBtn");
  CloseReward();
  EXPECT_TRUE(WaitUntil([&] { return Ticks() == "-23"; }));
  EXPECT_FALSE(Screen.Find("EditBtn"));
}

TEST_F(NewbieBonus, TheBonusIsReceivedOnlyWhenTheServerPaysIt) {
  LogInAsNewPlayer();
  Open();
  Press("Channel swiftpay", "UnitBtn");
  FillWallet();
  Refuse(ApiPaths::PlayerBonusRewardUrl);
  Press("EditBtn");
  ASSERT_TRUE(Shows("Withdrawal account saved"));
  // The phone is verified past the window, so the player's data has to be refreshed before the
  // claim button can appear. SentCode has a code to give only after the sending was awaited.
  Await(AccountService::SendActivityVerifyCode(kNewPhone, "+91"));
  Await(AccountService::VerifyPlayerPhone(kNewPhone, SentCode()));
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  ASSERT_TRUE(Appears("ClaimRewardBtn"));
  Save("activities/newbie-due");

  // The request itself succeeds here and only its receiveStatus says no, which must not open the
  // bonus popup. The button stays usable for a second try.
  Answer(ApiPaths::RookieApply, R"({"receiveStatus":false})");
  Tap("ClaimRewardBtn");
  ASSERT_TRUE(IsAsked(ApiPaths::RookieApply, 1));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(DialogManager::PopupActivityBonusAssetsName));
  Sandbox.ClearFaults();
  Tap("ClaimRewardBtn");
  CloseReward();
  EXPECT_TRUE(Reads("RewardTitleTip", "Bonus received"));
  EXPECT_EQ(Balance(), 77);
}

TEST_F(NewbieBonus, ResultsAndRulesFollowTheActivity) {
  LogInAsNewPlayer();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
  Open();
  EXPECT_EQ(Reads("RewardTitleTip"), "For new players only");
  Save("activities/newbie-too-late");
  OpenWith("04", R"("limitedIp":true,"limitedDevice":true)");
  EXPECT_EQ(Reads("RewardTip"), TextOf("NewbieBonusOfferReceivedVerification"));
  // The audit of 3 in OpenWith times the bonus of ₹ 50 makes the ₹ 150.
  EXPECT_TRUE(Shows("each device & each IP address") && Shows("₹ 150 for a bonus of ₹ 50"));
  OpenWith("05", R"("limitedIp":false)");
  EXPECT_EQ(Reads("RewardTip"), TextOf("NewbieBonusDeviceNumberReceived"));

  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "DEPOSIT_AND_BONUS_AUDIT"}}));
  OpenWith("01", R"("registerType":"register","withdrawAudit":2,"accumulateRechargeAmount":1500)");
  EXPECT_EQ(Ticks(), "1-3");
  EXPECT_TRUE(Shows("2× and deposit ₹ 1,500"));
  // Nothing was bound, yet the second tick is there, because a quest that is switched off counts
  // as passed.
  OpenWith("01", R"("registerType":"register","bindWithdrawAccountActive":false,
                    "downloadAppAndLoginActive":false)");
  EXPECT_EQ(Ticks(), "123");
  EXPECT_TRUE(Screen.Find("ClaimRewardBtn")) << "a quest that nobody asks for keeps the bonus back";
}

TEST_F(NewbieBonus, TheOnlyKindWithChannelsIsShownAndAFailureCanBeRetried) {
  LogInAsNewPlayer();
  Cramp();
  Refuse(ApiPaths::GetFundAccountURL);
  Open();
  ASSERT_TRUE(Appears("ReloadChannelsButton"));
  Sandbox.ClearFaults();
  // One kind with a single channel leaves nothing to choose between, so the type selection must be
  // missing.
  Answer(
      ApiPaths::GetFundAccountURL,
      R"({"crypto":[{"channelCode":"usdt","channelName":"USDT","fields":[{"formInputName":"address"}]}]})");
  Press("ReloadChannelsButton");
  EXPECT_TRUE(Appears("Channel usdt"));
  EXPECT_FALSE(Screen.Find("TypeSelectObj"));
  Save("activities/newbie-small");
}

}  // namespace
