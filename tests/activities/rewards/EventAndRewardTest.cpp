/*
 * Exercises the popup that lists the player's activities on one tab and unclaimed rewards on the
 * other, to be claimed singly or with one click. Tests put rewards into the sandbox with Offer or
 * replace the reply at kLoadPath, open a tab, claim, and compare the amounts shown, the balance
 * and the number of requests at kClaimPath. Ids of claimed rewards are kept in the player's stored
 * text, so that a list which still names them doesn't show them again. A reward may be hidden only
 * after a confirmed payment, and a payment must be told to the player even if the session ends
 * first.
 */
#include "activities/OfferFixture.h"
#include "activities/rewards/ActivityRows.h"
#include "activities/rewards/ClaimedRewards.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/storage/Preferences.h"
#include "services/activity/ActivityClaims.h"

struct EventAndRewardTest : OfferFixture {
  static constexpr const char* kPopup = "PopupEventAndRewardTips";
  static constexpr const char* kLoadPath = "/activity-api/activity/getActivityAndUnReceiveBonus2";
  static constexpr const char* kClaimPath = "/activity-api/effective/receive";

  // Empties the caches first, so that the popup loads its list again. A failed ASSERT in here ends
  // only this function, not the test that called it.
  void Open(EventAndRewardTab tab) {
    ServiceCaches::Clear();
    Dialogs().ShowPopupEventAndRewardTips(tab, CountClosing());
    ASSERT_TRUE(Shows("Events and rewards"));
  }
  void Offer(int amount) {
    Sandbox.Control("POST", "reward", JsonValue::Object({{"id", "daily-loss"}, {"amount", amount}}));
  }
  // Wraps the data in a successful reply and adds it as one more fault, so that a reply set before
  // for another path stays in force.
  void AlsoAnswer(const char* path, const QString& data) {
    Sandbox.AddFault(JsonValue::Object({{"path", path},
                                        {"body", QString(R"({"code":"200","data":)" + data + "}")},
                                        {"contentType", "application/json"}}));
  }
  static QString Stored() { return PreferenceData::OwnText(PreferenceData::PopupEventAndRewardNormalKey); }
  // Puts the titles of all rows into one list in the order shown. A row with several pages gives
  // several titles, as the jackpots do.
  static QStringList TitlesOf(const char* participation) {
    QStringList titles;
    for (const ActivityRow& row :
         ActivityRows::Of(Json::Read<ActivityParticipationResult>(QByteArray(participation))))
      for (const auto& page : row.Pages) titles << page.Title;
    return titles;
  }
};

TEST_F(EventAndRewardTest, RowsComeInTheOrderOfWhatCanBeDone) {
  // The first two cases hold the same three offers. With a count of 3 the wheel leads; without one
  // it falls behind the ranking, and a first deposit already made moves that row to the end.
  // Jackpots are sorted from hourly to monthly, whatever order the server sends. A rookie offer
  // without its reward stands alone, here with an empty title, and once rewarded it gives way to
  // the ranking.
  const std::pair<const char*, QStringList> cases[] = {
      {R"({"rankingParticipationResult":{},"wheelParticipationResult":{"count":3},"dayFirstRechargeParticipationResult":{}})",
       {"VIP wheel", "First deposit of the day", "Bet ranking"}},
      {R"({"rankingParticipationResult":{},"wheelParticipationResult":{},"dayFirstRechargeParticipationResult":{"todayDeposited":true}})",
       {"Bet ranking", "VIP wheel", "First deposit of the day"}},
      {R"({"lotteryParticipationResultList":[{"poolType":"MONTH"},{"poolType":"WEEK"},{"poolType":"DAY"},{"poolType":"HOUR"}]})",
       {"Jackpot-Hourly", "Jackpot-Daily", "Jackpot-Weekly", "Jackpot-Monthly"}},
      {R"({"lotteryParticipationResultList":[],"recommendParticipationResult":{},"perRechargeRebateResult":{}})",
       {}},
      {R"({"rookieParticipationResult":{},"rankingParticipationResult":{}})", {""}},
      {R"({"rookieParticipationResult":{"rewardStatus":true},"rankingParticipationResult":{}})",
       {"Bet ranking"}}};
  ActivityData::Instance().CloseActivityData();
  for (const auto& [participation, titles] : cases)
    EXPECT_EQ(TitlesOf(participation), titles) << participation;

  // With the activity data closed there is no page to go to, so the row shows a message instead.
  ActivityRows::Of({.CommissionParticipationResult = CommissionParticipationResult()}).at(0).Go();
  EXPECT_TRUE(Shows(TextOf("AccountDetailNoDataActivities")));
}

TEST_F(EventAndRewardTest, ARowPagesAndLeavesWithoutTheCloseAction) {
  LogIn();
  Open(EventAndRewardTab::Activity);
  SaveAtRest("events");
  ScrollTo("NextPageButton");
  SaveAtRest("events-further");
  // Only the first three characters are compared, so the total number of pages may change.
  EXPECT_EQ(Texts("PageInfoText").value(0).left(3), "1 /");
  Screen.Finger.Tap(All("NextPageButton").at(0));
  EXPECT_EQ(Texts("PageInfoText").value(0).left(3), "2 /");
  Tap("CloseButton");
  EXPECT_EQ(Closings, 1);

  Open(EventAndRewardTab::Activity);
  Screen.Finger.Tap(All("GoToActivityButton").at(0));
  EXPECT_TRUE(Reaches("PerRebateWnd"));
  EXPECT_TRUE(Closes(kPopup));
  // Still 1 from the first half: leaving through a row closes the popup without calling the close
  // action.
  EXPECT_EQ(Closings, 1);
}

TEST_F(EventAndRewardTest, ALossCoverLeadsToItsOwnPage) {
  LogIn();
  for (const auto& [name, window] :
       {std::pair("Daily Loss Cover", "ProfitLossWnd"), {"Comeback Bonus", "DailyLossCompensationWnd"}}) {
    // The two covers arrive in the same list and differ here only in ActivityName, so the name
    // alone must select the window.
    ProfitLossParticipationResult cover;
    cover.ActivityName = name;
    ActivityRows::Of({.ProfitLossParticipationResult = {cover}}).at(0).Go();
    EXPECT_TRUE(Reaches(window)) << name;
  }
}

TEST_F(EventAndRewardTest, WithoutARebateOfHisOwnThePlayerSeesTheLobbys) {
  LogIn();
  AnswerData(kLoadPath, R"({"activityParticipationResult":{}})");
  Open(EventAndRewardTab::Activity);
  EXPECT_TRUE(Shows("Tomorrow's rebate"));
}

TEST_F(EventAndRewardTest, ALoadWithoutAReplyLetsTheEntryPopupsGoOn) {
  LogIn();
  ServiceCaches::Clear();
  // The connection ends without a reply. The popup must still run its close action, or whatever
  // waits for it would never go on, and the loading sign must not stay behind.
  Sandbox.AddFault(JsonValue::Object({{"path", kLoadPath}, {"close", true}}));
  Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Activity, CountClosing());
  EXPECT_TRUE(WaitUntil([&] { return Closings == 1 && !UILoading::Current()->IsShow(); }));
}

TEST_F(EventAndRewardTest, AGreetingOpensWithWhatThereIsOrNotAtAll) {
  LogInAsNewPlayer();
  ActivityData::Instance().CloseActivityData();
  // There is neither an activity nor a reward to show, so the popup closes by itself.
  AnswerData(kLoadPath, R"({"activityParticipationResult":{}})");
  Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Activity, CountClosing());
  EXPECT_TRUE(WaitUntil([&] { return Closings == 1; }));

  ActivityData::Instance().CloseActivityData();
  AnswerData(kLoadPath, R"({"unReceiveAllBonusRecordResult":{"bonusMessage":[
      {"activityType":"profit_loss","amount":12,"messageId":"a","recordId":"a","walletType":"wallet"}]}})");
  // The activity tab is asked for, but only a reward is waiting, so the popup has to open with the
  // reward in view.
  Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Activity, CountClosing());
  EXPECT_TRUE(WaitUntil([&] { return Texts("BonusText") == QStringList{"₹ 12"}; }));
}

TEST_F(EventAndRewardTest, ARefusedLoadIsNotAnEmptyListAndCanBeRepeated) {
  LogInAsNewPlayer();
  Offer(40);
  Answer(kLoadPath, R"({"code":"500","message":"Not now"})");
  Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Reward);
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("ReloadButton"); }));
  // A refused load says nothing about what is waiting: ₹ 40 is due here, so the sign for an empty
  // list would mislead the player.
  EXPECT_FALSE(Screen.Find("NoDataRect"));
  SaveAtRest("rewards-failed");
  Sandbox.ClearFaults();
  Tap("ReloadButton");
  EXPECT_TRUE(WaitUntil([&] { return Texts("BonusText") == QStringList{"₹ 40"}; }));
}

TEST_F(EventAndRewardTest, ARewardLeavesOnlyWhenItWasPaid) {
  LogInAsNewPlayer();
  Offer(40);
  Open(EventAndRewardTab::Reward);
  const Decimal before = Balance();
  // A claim can fail in two ways: with an error code, or with a successful code whose
  // receiveStatus is false. Both must leave the reward in the list and its id out of the stored
  // text, because a stored id would hide a reward that was never paid.
  for (const auto& [body, words] :
       {std::pair(R"({"code":"500","message":"Not now"})", "Not now"),
        {R"({"code":"200","data":{"receiveStatus":false}})", "couldn't be claimed"}}) {
    Answer(kClaimPath, body);
    Tap("ReceiveButton");
    EXPECT_TRUE(Shows(words));
    EXPECT_EQ(Texts("BonusText"), QStringList{"₹ 40"});
    EXPECT_EQ(Stored(), "");
    EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  }
  Sandbox.ClearFaults();
  Tap("ReceiveButton");
  EXPECT_TRUE(Opens("PopReceiveWnd"));
  EXPECT_EQ(Balance(), before + 40);
  EXPECT_TRUE(Screen.Find("NoDataRect"));
  EXPECT_NE(Stored(), "");

  Dialogs().ClearAllPopupDialog();
  Open(EventAndRewardTab::Reward);
  // The new list no longer names the paid reward, so its id isn't needed any more and is dropped
  // from the stored text.
  EXPECT_EQ(Stored(), "");
}

TEST_F(EventAndRewardTest, AClaimedRewardThatIsStillListedIsNotCounted) {
  LogInAsNewPlayer();
  Offer(40);
  Offer(50);
  // This makes the list lag behind the payments, so the claimed reward is still in the reply and
  // only its stored id can hide it. Of two rewards one must remain, both in the list and in the
  // count on the tab.
  Sandbox.AddFault(JsonValue::Object({{"path", kLoadPath}, {"late", 9000}}));
  Open(EventAndRewardTab::Reward);
  Screen.Finger.Tap(All("ReceiveButton").at(0));
  ASSERT_TRUE(Opens("PopReceiveWnd"));
  Dialogs().ClearAllPopupDialog();
  Open(EventAndRewardTab::Reward);
  EXPECT_EQ(Texts("BonusText").size(), 1);
  EXPECT_EQ(Screen.Find("TabHeaderRewardButton")->property("count").toString(), "1");
}

TEST_F(EventAndRewardTest, WhatIsPaidIsToldWithWhereItLies) {
  LogInAsNewPlayer();
  for (const auto& [model, text] : {std::pair("FREEZE_AND_BONUS_AUDIT", "MultipleAwardUnitFrozenOnly"),
                                    {"WITHDRAWAL_AUDIT", "AuditAwardContent"}}) {
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}}));
    Offer(40);
    Open(EventAndRewardTab::Reward);
    const Decimal before = Balance();
    Tap("ReceiveButton");
    ASSERT_TRUE(Opens("PopReceiveWnd"));
    EXPECT_TRUE(Shows(TextOf(text))) << model;
    // Compares two truths: the balance must rise exactly when the site doesn't freeze bonuses. A
    // frozen reward goes to the bonus wallet and leaves the balance as it was.
    EXPECT_EQ(Balance() > before, !LobbyGameListData::Instance().FreezesBonuses());
    SaveAtRest("rewards-received");
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(EventAndRewardTest, AnUnansweredClaimEndsTheOneClickAndShowsWhatStillWaits) {
  LogInAsNewPlayer();
  Offer(40);
  Offer(50);
  Open(EventAndRewardTab::Reward);
  ASSERT_EQ(Texts("BonusText").size(), 2);
  // One reward is paid, but the popup gets no readable reply to its claim.
  const auto records = Await(ActivityService::HistoryAwardRecordAsync("daily-loss"))->Data;
  const auto paid = std::ranges::find(records, 40, &RebackWaterAndProfitLossAwardRecordData::Amount);
  ASSERT_TRUE(Await(ActivityService::ReceiveBonus(paid->BonusId))->IsSuccess());
  Answer(kClaimPath, "<html>");

  // The one click stops at the unreadable reply, so no second claim is sent. Nothing is stored,
  // since the popup never saw a payment confirmed. The list is loaded again instead, and ₹ 40 is
  // missing from it because the server has paid it.
  Tap("TabContentRewardOneClickClaimButton");
  EXPECT_TRUE(Shows("couldn't confirm"));
  EXPECT_TRUE(WaitUntil([&] { return Texts("BonusText") == QStringList{"₹ 50"}; }));
  EXPECT_EQ(Sandbox.RequestCount(kClaimPath), 1);
  EXPECT_EQ(Stored(), "");
}

TEST_F(EventAndRewardTest, WhatWasPaidBeforeAnotherDeviceLoggedInIsToldWhenHeIsBack) {
  LogInAsNewPlayer();
  const QString player = Ledger()["username"].ToText();
  for (const int amount : {40, 50, 60}) Offer(amount);
  Open(EventAndRewardTab::Reward);
  // Starts a session for the same player elsewhere as soon as a claim has been answered, which
  // makes this one invalid. The first reward is therefore paid, the second claim is refused and
  // the third is never sent: two requests for three rewards.
  const Subscription afterTheFirst =
      Globals::ApiSettings().OnResponse.Subscribe([&](Ref<ApiResponse> response) {
        if (response->Request->Path == kClaimPath)
          Sandbox.Control("POST", "session", JsonValue::Object({{"username", player}}));
        return response;
      });
  Tap("TabContentRewardOneClickClaimButton");
  ASSERT_TRUE(WaitUntil([] { return !PlayerInformation::Instance().IsLogin(); }));
  EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
  EXPECT_EQ(Sandbox.RequestCount(kClaimPath), 2);
  Dialogs().ClearAllPopupDialog();
  LogIn(player);
  // The first payment couldn't be told before the session ended, so the window opens after the
  // next login.
  EXPECT_TRUE(Opens("PopReceiveWnd"));
}

TEST_F(EventAndRewardTest, WhatWasPaidIsToldThoughTheServerFallsSilentAndTheSessionEnds) {
  LogInAsNewPlayer();
  const QString player = Ledger()["username"].ToText();
  for (const int amount : {40, 50}) Offer(amount);
  Open(EventAndRewardTab::Reward);
  // Starts the request counts from zero, so that the load made by Open isn't taken for the one
  // after the claims.
  Sandbox.Control("DELETE", "requests");
  // The first claim goes through and the second fails. The reload that follows is held back for 30
  // seconds, so the popup is still waiting for it when the session ends.
  Sandbox.AddFault(JsonValue::Object({{"path", kClaimPath}, {"statuses", JsonValue::Array({200, 400})}}));
  Sandbox.AddFault(JsonValue::Object({{"path", kLoadPath}, {"delay", 30'000}}));
  Tap("TabContentRewardOneClickClaimButton");
  ASSERT_TRUE(WaitUntil(
      [&] { return Sandbox.RequestCount(kClaimPath) == 2 && Sandbox.RequestCount(kLoadPath) > 0; }));
  // Must come before the new login, or the delay would hold up its requests too.
  Sandbox.ClearFaults();
  LogOut();
  LogIn(player);
  EXPECT_TRUE(Opens("PopReceiveWnd"));
}

TEST_F(EventAndRewardTest, OneClickShowsMoneyAsMoneyAndLeavesWhatHasNoCall) {
  LogIn();
  // Three rewards of different kinds: money, a "sign" reward that has no claim call, and coins
  // from the separate limitBonusMessage list. One click therefore sends two requests and leaves ₹
  // 7 in the list.
  AnswerData(kLoadPath, R"({"unReceiveAllBonusRecordResult":{"bonusMessage":[
      {"activityType":"profit_loss","amount":12,"messageId":"a","recordId":"a","walletType":"wallet"},
      {"activityType":"sign","amount":7,"messageId":"b","recordId":"b","walletType":"wallet"}],"limitBonusMessage":[
      {"activityType":"vip_wheel","amount":300,"messageId":"c","recordId":"c","walletType":"jackpot"}]}})");
  // A reply with empty data counts as paid, unlike one whose receiveStatus is false.
  AlsoAnswer(kClaimPath, "{}");
  Open(EventAndRewardTab::Reward);
  EXPECT_EQ(Texts("BonusText"), (QStringList{UnclaimedReward::CoinText(300), "₹ 12", "₹ 7"}));
  Tap("TabContentRewardOneClickClaimButton");
  ASSERT_TRUE(WaitUntil([&] { return Texts("AwardText").size() == 2; }));
  EXPECT_TRUE(Texts("AwardText")[0].startsWith("300 "));
  EXPECT_EQ(Texts("AwardText")[1], "₹ 12");
  EXPECT_EQ(Texts("BonusText"), QStringList{"₹ 7"});
  EXPECT_EQ(Sandbox.RequestCount(kClaimPath), 2);

  // The popup must hide claimed rewards that the server still lists.
  Dialogs().ClearAllPopupDialog();
  Open(EventAndRewardTab::Reward);
  EXPECT_EQ(Texts("BonusText"), QStringList{"₹ 7"});
}

TEST_F(EventAndRewardTest, TheSumOfWhatIsDueLeavesNoKindOut) {
  LogIn();
  // %1 stands twice and both places are filled, so the amount also serves as the record id and
  // each reward gets its own.
  const QString reward = R"({"activityType":"profit_loss","amount":%1,"recordId":"%1","walletType":"%2"})";
  const QString money = reward.arg("12", "wallet"), coins = reward.arg("300", "jackpot"),
                others = reward.arg("1888", "spins");
  // The headline shows money if there is any, otherwise coins, otherwise the remaining kind, and
  // the note adds up what the headline leaves out. With ₹ 12, 300 coins and 1,888 spins the note
  // names the coins and "+1,888"; with spins alone the headline is "1,888" and the note is empty.
  for (const auto& [rewards, amount, note] : {std::tuple(QStringList{money, coins, others}, QString("₹ 12"),
                                                         '+' + UnclaimedReward::CoinText(300) + " +1,888"),
                                              {{money, others}, "₹ 12", "+1,888"},
                                              {{coins, others}, UnclaimedReward::CoinText(300), "+1,888"},
                                              {{others}, "1,888", ""}}) {
    AnswerData(kLoadPath,
               R"({"unReceiveAllBonusRecordResult":{"bonusMessage":[)" + rewards.join(',') + "]}}");
    Open(EventAndRewardTab::Reward);
    EXPECT_TRUE(WaitUntil([&] { return Texts("HeroAmount") == QStringList{amount}; }));
    EXPECT_EQ(Texts("HeroNote").join(""), note);
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(EventAndRewardTest, EveryRewardOfTheDemonstrationAccountCanBeClaimed) {
  LogIn();
  Open(EventAndRewardTab::Reward);
  SaveAtRest("rewards");
  ASSERT_GT(All("ReceiveButton").size(), 5u);
  Tap("TabContentRewardOneClickClaimButton");
  // Two dialogs are open: this popup and the window with the received rewards above it.
  EXPECT_TRUE(WaitUntil([&] { return Dialogs().DialogBoxCount() == 2; }));
  EXPECT_TRUE(Screen.Find("NoDataRect"));
  SaveAtRest("rewards-claimed");
}

TEST_F(EventAndRewardTest, AStoredIdHidesItsOwnRewardOnly) {
  // Each case gives the stored text, the record id asked for and whether it is hidden. Ids have to
  // match as a whole: "12" hides neither "11-12" nor "123", and "11-12" doesn't hide "12". An
  // empty id or a text that isn't a list hides nothing.
  const std::tuple<const char*, const char*, bool> cases[] = {
      {R"(["7","12"])", "12", true}, {R"(["12"])", "11-12", false}, {R"(["11-12"])", "12", false},
      {R"(["12"])", "123", false},   {R"([""])", "12", false},      {"damaged", "12", false}};
  for (const auto& [stored, id, isHidden] : cases) {
    PreferenceData::SetOwnText(PreferenceData::PopupEventAndRewardNormalKey, stored);
    EXPECT_EQ(ClaimedRewards::Has({{.recordId = id}}), isHidden) << stored << id;
  }
  // The id "today" comes back with the following commission, so Add must not keep it; otherwise
  // that one would be hidden as well.
  const UnclaimedReward commission{{.activityType = ActivityType::Commission, .recordId = "today"}};
  ClaimedRewards::Add(commission);
  EXPECT_FALSE(ClaimedRewards::Has(commission)) << "the next has the same id";
}

TEST_F(EventAndRewardTest, WithoutARecordTheNextRewardOfAnOfferCanBeClaimedToo) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogInAsNewPlayer();
  // Both rewards carry the same messageId and no recordId. If the message's id were remembered
  // after the claim of ₹ 12, the reward of ₹ 13 would never appear.
  for (const int amount : {12, 13}) {
    AnswerData(kLoadPath, QStringLiteral(R"({"unReceiveAllBonusRecordResult":{"bonusMessage":[{"amount":%1,
        "activityType":"profit_loss","messageId":"daily-loss","walletType":"wallet"}]}})")
                              .arg(amount));
    AlsoAnswer(kClaimPath, "{}");
    Open(EventAndRewardTab::Reward);
    ASSERT_EQ(Texts("BonusText"), QStringList{"₹ " + QString::number(amount)});
    Tap("ReceiveButton");
    EXPECT_TRUE(Shows("in your bonus wallet")) << "its wallet asks for turnover";
    // Lets the requests of this round finish, so that none of them meets the reply set for the
    // next one.
    EXPECT_TRUE(WaitUntil([&] { return Requests.IsQuietFor(300); }));
    Dialogs().ClearAllPopupDialog();
  }
  // A stored text of another form, which earlier versions of the client wrote, hides no reward.
  PreferenceData::SetOwnText(PreferenceData::PopupEventAndRewardNormalKey, R"(["daily-loss"])");
  EXPECT_FALSE(ClaimedRewards::Has({{.messageId = "daily-loss"}}));
}
