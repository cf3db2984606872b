/*
 * Checks which reminders are due when a player enters: the sign-in offer and the two popups of the
 * bonus wallet. A local server answers from a table that the test fills, and each case starts a
 * new session before it asks, so that no data of the case before decides it. Reminder opens what
 * is due, notes its key and clears the popup again, which lets the cases follow one another in one
 * test.
 */
#include "shell/entry/ActivityEntryPopups.h"

#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "support/fixtures/DialogFixture.h"
#include "ui/UIComponent.h"

namespace {

struct ActivityEntryPopupsTest : DialogFixture {
  ActivityEntryPopupsTest() {
    // The 14 characters cut off are "/activity-api/", so "/activity-api/autoAllocation/get" is
    // looked up as "autoAllocation/get". A path without an entry gets null as its data, and an
    // entry that isn't JSON spoils the whole reply.
    Server.Handle([this](const TestServer::Received& request) {
      return TestServer::Answer{.Body = R"({"code":"200","data":)" +
                                        Data.value(request.Path().mid(14), "null") + '}'};
    });
  }
  // ActivityData outlives the test, so it is closed here and the next one starts without it.
  ~ActivityEntryPopupsTest() override { ActivityData::Instance().CloseActivityData(); }

  // Ends the session before it begins one, so that each case counts as a new login. Taking part in
  // the sign-in task is set because the cases vary the replies and not this condition.
  static void LogIn() {
    PlayerInformation::EndSession();
    PlayerInformation::BeginSession("session");
    PlayerInformation::Instance().SID = "session";
    ActivityData::Instance().UpdateActivityInfoData(ActivityInfoData{.IsParticipateSignInTask = true});
  }
  // Opens the reminder that is due and returns its key, or an empty text if there is none.
  QString Reminder() {
    // The result is a function that opens the popup. An empty one means that nothing is due.
    const auto open = Await(ActivityEntryPopups::OpenPopFreezeBonusTips());
    if (!open) return {};
    open({});
    EXPECT_TRUE(WaitUntil([&] { return Dialogs().DialogBoxCount() > 0; }));
    QString opened;
    for (const char* key : {"PopFreezeBonusTips", "PopupFreezeBonusExpireToday"})
      if (Dialogs().CheckOpenDialogWnd(key)) opened = key;
    Dialogs().ClearAllPopupDialog();
    return opened;
  }

  // The data of the replies, by their paths below "/activity-api/".
  QHash<QByteArray, QByteArray> Data;
};

}  // namespace

TEST_F(ActivityEntryPopupsTest, SignInIsOfferedWhileADayIsOpen) {
  // A day to be made up, RE_SIGN, counts in the daily list, as in the first row, but not in the
  // cumulated one, as in the third. A broken plan offers nothing.
  const std::tuple<const char*, const char*, bool> cases[] = {
      {"true", R"({"signDayList":[{"signStatus":"RE_SIGN"}]})", true},
      {"true", R"({"cumulateSignDayList":[{"signStatus":"CAN_SIGN"}]})", true},
      {"true",
       R"({"signDayList":[{"signStatus":"FINISHED_SIGN"}],"cumulateSignDayList":[{"signStatus":"RE_SIGN"}]})",
       false},
      {"false", R"({"signDayList":[{"signStatus":"CAN_SIGN"}]})", false},
      {"true", "broken", false},
  };
  for (const auto& [isOn, plan, isDue] : cases) {
    LogIn();
    Data = {{"activitySign/homePop", isOn}, {"activitySign/process", plan}};
    EXPECT_EQ(Await(ActivityEntryPopups::CheckOpenSign()), isDue) << plan;
  }
}

TEST_F(ActivityEntryPopupsTest, TheBonusWalletRemindsByItsCardsAndItsAllocation) {
  const char* automatic = R"({"active":true,"betEffective":true})";
  // Each row holds the cards, the allocation and the popup expected. A card brings the general
  // reminder unless the allocation is automatic. Coins that expire today have their own popup,
  // which needs them to be active: the second row lacks that and the fifth has it.
  const std::array<const char*, 3> cases[] = {
      {"{}", "null", ""},
      {R"({"recommendCoinExpireToday":3})", "null", ""},
      {R"({"model":[{}]})", "null", "PopFreezeBonusTips"},
      {R"({"model":[{}]})", automatic, ""},
      {R"({"recommendCoinActive":true,"recommendCoinExpireToday":3})", automatic,
       "PopupFreezeBonusExpireToday"},
      {R"({"betEffectiveExpireToday":3})", R"({"active":true})", "PopFreezeBonusTips"},
      {"broken", "null", ""},
  };
  for (const auto& [cards, allocation, popup] : cases) {
    LogIn();
    Data = {{"auditBonus/bonusCards", cards}, {"autoAllocation/get", allocation}};
    EXPECT_EQ(Reminder(), popup) << cards << allocation;
  }
}

TEST_F(ActivityEntryPopupsTest, FreshCardsSpareTheRequests) {
  LogIn();
  // Even an empty record counts as an answer while it is fresh. It has no cards, so nothing is
  // due, and the server must not be asked.
  ActivityData::Instance().UpdateFreezeBonusBonusCard(AuditBonusCardsRecord());
  EXPECT_EQ(Reminder(), "");
  EXPECT_TRUE(Server.Requests().empty());
}
