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
    Server.Handle([this](const TestServer::Received& request) {
      return TestServer::Answer{.Body = R"({"code":"200","data":)" +
                                        Data.value(request.Path().mid(14), "null") + '}'};
    });
  }
  ~ActivityEntryPopupsTest() override { ActivityData::Instance().CloseActivityData(); }

  static void LogIn() {
    PlayerInformation::EndSession();
    PlayerInformation::BeginSession("session");
    PlayerInformation::Instance().SID = "session";
    PreferenceData::SetIsLoginShowFreezeBonusTips(true);
    ActivityData::Instance().UpdateActivityInfoData(ActivityInfoData{.IsParticipateSignInTask = true});
  }
  // The popup that the step opens, if any. Either way the sequence must go on, once.
  QString Outcome(void (*step)(ActivityEntryPopups::Action)) {
    Notes.clear();
    step(Note("next"));
    EXPECT_TRUE(WaitUntil([&] { return !Notes.empty() || Dialogs().DialogBoxCount() > 0; }));
    QString opened;
    for (const char* key : {"PopupSignIn", "PopFreezeBonusTips", "PopupFreezeBonusExpireToday"})
      if (Dialogs().CheckOpenDialogWnd(key)) opened = key;
    if (!opened.isEmpty()) {
      EXPECT_TRUE(Notes.empty());
      Dialogs().GetOpenDialogWnd(opened)->GetComponent<ClosableComponent>()->Close();
    }
    EXPECT_EQ(Notes, QStringList{"next"});
    return opened;
  }

  // By the path below "/activity-api/".
  QHash<QByteArray, QByteArray> Data;
};

}  // namespace

TEST_F(ActivityEntryPopupsTest, SignInIsOfferedWhileADayIsOpen) {
  const std::array<const char*, 3> cases[] = {
      {"true", R"({"signDayList":[{"signStatus":"RE_SIGN"}]})", "PopupSignIn"},
      {"true", R"({"cumulateSignDayList":[{"signStatus":"CAN_SIGN"}]})", "PopupSignIn"},
      {"true",
       R"({"signDayList":[{"signStatus":"FINISHED_SIGN"}],"cumulateSignDayList":[{"signStatus":"RE_SIGN"}]})",
       ""},
      {"false", R"({"signDayList":[{"signStatus":"CAN_SIGN"}]})", ""},
      {"true", "broken", ""},
  };
  for (const auto& [isOn, plan, popup] : cases) {
    LogIn();
    Data = {{"activitySign/homePop", isOn}, {"activitySign/process", plan}};
    EXPECT_EQ(Outcome(ActivityEntryPopups::LoginOpenSign), popup) << plan;
  }
}

TEST_F(ActivityEntryPopupsTest, TheBonusWalletRemindsByItsCardsAndItsAllocation) {
  const char* automatic = R"({"active":true,"betEffective":true})";
  const std::array<const char*, 3> cases[] = {
      {"{}", "null", ""},
      {R"({"model":[{}]})", "null", "PopFreezeBonusTips"},
      {R"({"model":[{}]})", automatic, ""},
      {R"({"recommendCoinExpireToday":3})", automatic, "PopupFreezeBonusExpireToday"},
      {R"({"betEffectiveExpireToday":3})", R"({"active":true})", "PopFreezeBonusTips"},
      {"broken", "null", ""},
  };
  for (const auto& [cards, allocation, popup] : cases) {
    LogIn();
    Data = {{"auditBonus/bonusCards", cards}, {"autoAllocation/get", allocation}};
    EXPECT_EQ(Outcome(ActivityEntryPopups::OpenPopFreezeBonusTips), popup) << cards << allocation;
    EXPECT_FALSE(PreferenceData::IsLoginShowFreezeBonusTips());
  }
}

TEST_F(ActivityEntryPopupsTest, AWaitingGameOrFreshCardsSpareTheRequests) {
  LogIn();
  PreferenceData::SetIsLoginWaitPlayGameWndShow(true);
  EXPECT_EQ(Outcome(ActivityEntryPopups::LoginOpenSign), "");
  EXPECT_EQ(Outcome(ActivityEntryPopups::OpenPopFreezeBonusTips), "");
  EXPECT_TRUE(PreferenceData::IsLoginShowFreezeBonusTips());

  PreferenceData::SetIsLoginWaitPlayGameWndShow(false);
  ActivityData::Instance().UpdateFreezeBonusBonusCard(AuditBonusCardsRecord());
  EXPECT_EQ(Outcome(ActivityEntryPopups::OpenPopFreezeBonusTips), "");
  EXPECT_TRUE(Server.Requests().empty());
}
