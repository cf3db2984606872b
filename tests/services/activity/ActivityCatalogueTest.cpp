/*
 * Checks the activity list, detail and home calls, the status calls around them, and three ways of
 * claiming a reward. Tests on ActivityCatalogue run against a sandbox steered through
 * Sandbox.Control, and take the ids they need from the list call itself. Tests on ActivityReplies
 * script the server's bodies one after another, to show what the client keeps or reports when a
 * reply is odd. The last two tests need no server and read records straight from JSON text.
 */
#include <QDateTime>
#include <QScopedValueRollback>

#include "core/common/VersionInfo.h"
#include "services/activity/ActivityDetail.h"
#include "services/activity/ActivityHome.h"
#include "services/activity/ActivityList.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/rewards/ActivityCall.h"
#include "support/fixtures/ServiceTable.h"
#include "ui/pictures/PngOrWebplToTexture.h"

using namespace ActivityService;

namespace {

struct ActivityCatalogue : SandboxServices {
  // Returns the first listed activity of the kind. It throws when there is none, so that a test
  // stops here and does not go on with an empty id.
  static QString IdOfKind(ActivityType type) {
    const auto list = Await(GetActivityListAsync());
    for (const ActivityListData& entry : list->Data)
      if (entry.Type == type) return entry.ActivityId;
    throw std::runtime_error("the sandbox has no such activity");
  }
  // Creates an unclaimed reward through the sandbox's control side and returns its record id. The
  // effective figure is fixed at 900, which the claiming test expects to read back.
  QString MakeDue(const QString& activityId, int amount) const {
    const auto order = JsonValue::Object({{"id", activityId}, {"amount", amount}, {"effective", 900}});
    return Sandbox.Control("POST", "reward", order)["id"].ToText();
  }
};

// The same value with null in place of every number and every true or false.
JsonValue WithoutFigures(const JsonValue& value) {
  using enum JsonValue::Kind;
  JsonValue result = value;
  // An array starts again empty because its items are appended below; on the copy they would stand
  // twice. An object can keep its copy, since Set replaces each member under its own key. So
  // {"a":1,"b":[{"c":true,"d":"x"}]} becomes {"a":null,"b":[{"c":null,"d":"x"}]}.
  if (value.IsArray()) result = JsonValue::Array();
  for (const JsonValue& item : value.Items()) result.Append(WithoutFigures(item));
  for (const auto& [key, member] : value.Members()) {
    const bool isFigure = member.GetKind() == Number || member.GetKind() == Bool;
    result.Set(key, isFigure ? JsonValue() : WithoutFigures(member));
  }
  return result;
}

using ActivityReplies = ServiceFixture;

}  // namespace

TEST_F(ActivityCatalogue, EveryListedActivityHasItsDetailAndTextsForVisitorsAndPlayers) {
  // The visitor's round has to come first, because nothing in the test logs the player out again.
  for (const bool isVisitor : {true, false}) {
    if (!isVisitor) LogIn();
    std::vector<ActivityListData> list;
    Expect("POST /activity-api/activity/list", {}, GetActivityListAsync(),
           [&](const auto& data) { list = data; });
    // Stops the test here, since list[0] is read further down.
    ASSERT_FALSE(list.empty());
    for (const ActivityListData& entry : list) {
      SCOPED_TRACE(entry.ActivityId.toStdString());
      EXPECT_NE(entry.Type, ActivityType::None);
      // The expected piece of the body has no closing brace, so it also fits a body with more
      // members after the id.
      Expect("POST /activity-api/activity/detail", {R"({"activityId":")" + entry.ActivityId + '"'},
             GetActivityDetailsAsync(entry.ActivityId), [&](const auto& detail) {
               EXPECT_EQ(detail->ActivityType, entry.Type);
               EXPECT_EQ(detail->ActivityName, entry.ActivityName);
               EXPECT_FALSE(detail->ExtJson().ActivityDescription.isEmpty());
             });
    }
    EXPECT_FALSE(Await(PngOrWebplToTexture::LoadTexture(Sandbox.Url() + list[0].ActivityImage)).isNull());
    Expect("POST /activity-api/activity/home", {R"({"customInfoId":"7"})"}, GetActivityHomeDataAsync("7"),
           [&](const auto& home) {
             EXPECT_EQ(home->ActivityList.size(), list.size());
             EXPECT_TRUE(home->ActivityInfo);
             // Both parts are absent for a visitor and present for a player, hence the comparison
             // of "is missing" with isVisitor.
             EXPECT_EQ(!home->ReddotInfo, isVisitor);
             EXPECT_EQ(!home->AmountInfo, isVisitor);
           });
  }
}

TEST_F(ActivityCatalogue, NoReplyIsLostToAFigureThatIsNull) {
  LogIn();
  // Fetches the reply as plain JSON and blanks its figures before the typed record reads it. As
  // then has to cope with null wherever the sandbox sent a number or a flag.
  const auto bare = [](Task<ApiReply<JsonValue>> call) { return WithoutFigures(Await(call)->Data); };
  EXPECT_NO_THROW(
      bare(Call(ApiPaths::ActivityHome).Post<JsonValue>(JsonValue::Object())).As<ActivityHomeData>());
  EXPECT_NO_THROW(bare(Call(ApiPaths::GetRecommendRoulettePlayerInfoUrl).Get<JsonValue>())
                      .As<RecommendWheelPlayerInfo>());
  const auto list = Await(GetActivityListAsync());
  for (const ActivityListData& entry : list->Data) {
    const auto order = JsonValue::Object({{"activityId", entry.ActivityId}});
    EXPECT_NO_THROW(
        bare(Call(ApiPaths::GetActivityDetailsUrl).Post<JsonValue>(order)).As<ActivityDetailData>())
        << entry.ActivityId.toStdString();
  }
}

TEST_F(ActivityCatalogue, TellsSwitchesAndFlagsAndForgetsWhatIsSwitchedOff) {
  LogIn();
  Expect("GET /activity-api/activityInfo/getInfos", {}, ActivityInfoAsync(),
         [](const auto& info) { EXPECT_TRUE(info); });
  Expect("GET /activity-api/activity/activityPopup", {}, GetActivityPopupAsync(), [](const auto& popups) {
    for (const auto& popup : popups) EXPECT_FALSE(popup.ActivityPopImage.isEmpty());
  });
  Expect("POST /activity-api/activity/userStatus", {}, UserActivityStatusAsync(),
         [](const auto& status) { EXPECT_TRUE(status->HasRecharge); });
  Expect("POST /activity-api/activityInfo/limitTime", {}, GetActivityMapLimitTimeAsync(),
         [](const auto& limit) { EXPECT_GT(limit->EarliestTimestamp, QDateTime::currentMSecsSinceEpoch()); });

  // The id is looked up and the reward made while the activity is still on. After the switch, both
  // its detail and the claim of that existing reward must be refused.
  const QString id = IdOfKind(ActivityType::Profit_Loss);
  const QString reward = MakeDue(id, 5);
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", id}, {"on", false}}));
  EXPECT_FALSE(Await(GetActivityDetailsAsync(id))->IsSuccess());
  EXPECT_FALSE(Await(ReceiveBonus(reward))->IsSuccess());
}

TEST_F(ActivityCatalogue, ARewardShowsEverywhereUntilItIsClaimedAndIsPaidOnce) {
  LogInAsNewPlayer();
  const QString id = IdOfKind(ActivityType::Profit_Loss);
  // The three claim functions share one signature, so one table can drive them through the same
  // steps.
  const std::pair<const char*, decltype(&ReceiveBonus)> claims[] = {
      {"POST /activity-api/activity/receiveBonus", ReceiveBonus},
      {"POST /activity-api/effective/receive", EffectiveReceiveAwardAsync},
      {"POST /activity-api/activity/receiveRebateWater", RebateWaterReceiveAwardAsync}};
  for (const auto& [route, claim] : claims) {
    // Clears what the client holds in memory, so that the queries below cannot answer with the
    // round before.
    CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
    const QString reward = MakeDue(id, 12);
    // The count is 1 in each round, not 1, 2, 3, because the reward of the previous round has been
    // claimed by then.
    Expect("GET /activity-api/activity/getReddotInfo", {}, GetReddotInfoAsync(),
           [](const auto& dots) { EXPECT_EQ(dots->GetGiveawayCount(), 1); });
    Expect("GET /activity-api/activity/unReceiveTip", {}, GetActivityUnReceiveTipAsync(),
           [](const auto& tip) {
             EXPECT_TRUE(tip->IsDisplay);
             EXPECT_EQ(tip->WalletTotal, Decimal(12));
           });
    Expect("POST /activity-api/activity/unReceiveBonusRecordList", {}, GetGiveawayList(),
           [&](const auto& list) {
             // A failed ASSERT leaves only this lambda, which is enough to keep list[0] from being
             // read when the list is empty.
             ASSERT_EQ(list.size(), 1);
             EXPECT_EQ(list[0].RecordId, reward);
             EXPECT_EQ(list[0].BonusResultData().value().Effective, Decimal(900));
           });
    Expect(route, {R"({"id":")" + reward + "\"}"}, claim(reward),
           [](const auto& paid) { EXPECT_TRUE(paid->IsPaid(false)); });
    EXPECT_FALSE(Await(claim(reward))->IsSuccess());
  }
  // The player is new, so the history holds just the three rewards claimed above, one for each
  // route.
  Expect("POST /activity-api/effective/history", {id}, HistoryAwardRecordAsync(id), [](const auto& days) {
    EXPECT_EQ(days.size(), 3);
    for (const auto& day : days) EXPECT_EQ(day.Status, ReceiveStatus::Received);
  });
}

TEST_F(ActivityReplies, TheListKeepsARefusalButNoUnreadableBody) {
  const QByteArray path = "/activity-api/activity/list";
  for (const char* body : {"<html>", "", R"({"code":"500","message":"later"})"})
    Server.Reply(path, {.Body = body});
  // Four calls meet three scripted bodies. The two unreadable ones are not kept, so each costs a
  // request; the refusal is fetched by the third call and kept for the fourth, which makes 3
  // requests.
  for (int i = 0; i < 2; ++i) EXPECT_TRUE(Await(GetActivityListAsync())->Code.isEmpty());
  for (int i = 0; i < 2; ++i) EXPECT_EQ(Await(GetActivityListAsync())->Message, "later");
  EXPECT_EQ(Server.CountOf(path), 3);
}

TEST_F(ActivityReplies, NoCallerCanChangeTheKeptList) {
  // One reply is scripted for three calls, so the later ones rely on the kept list. Clearing the
  // returned data must not reach it, or the second round would find 0 entries.
  Server.Reply("/activity-api/activity/list", {.Body = R"({"code":"200","data":[{"activityId":"7"}]})"});
  for (int i = 0; i < 3; ++i) {
    const auto list = Await(GetActivityListAsync());
    EXPECT_EQ(list->Data.size(), 1);
    list->Data.clear();
  }
}

TEST_F(ActivityReplies, TheHomeSaysWhyItIsUnreadableAndSurvivesNullsThatNothingReads) {
  const QByteArray path = "/activity-api/activity/home";
  Server.Reply(path, {.Body = "<html>"});
  Server.Reply(path, {.Body = R"({"code":"200","data":{"homePop":null,"maxBonusWithAllChannel":null}})"});
  // The unreadable body still yields a reply, whose message names the path. The second body, with
  // nulls for two members, must yield data.
  EXPECT_TRUE(Await(GetActivityHomeDataAsync(""))->Message.startsWith(path + ", Msg: "));
  EXPECT_TRUE(Await(GetActivityHomeDataAsync(""))->Data);
}

TEST(ActivityRecords, KindsAndTheirCategories) {
  // A null kind reads differently in the two records: the list entry falls back to
  // Seven_Day_Bonus, the detail to None.
  EXPECT_EQ(Json::Read<ActivityListData>(QByteArray(R"({"activityType":null})")).Type,
            ActivityType::Seven_Day_Bonus);
  EXPECT_EQ(Json::Read<ActivityDetailData>(QByteArray(R"({"activityType":null})")).ActivityType,
            ActivityType::None);
  QString categories;
  // Adds one digit per kind, so a digit's place tells its kind: the first is kind -1, the next 35
  // are kinds 0 to 34 and the last five are 35 to 39. Kind 2, for example, gives 3.
  for (int kind = -1; kind <= 39; ++kind)
    categories += QString::number(static_cast<int>(GetActivityCategories(static_cast<ActivityType>(kind))));
  EXPECT_EQ(categories,
            "6"
            "22330600306660066666206626664426022"
            "66666");
}

TEST(ActivityRecords, ExtraTextsComeInThePlayersLanguageOrNotAtAll) {
  const QScopedValueRollback language(VersionSetup::Version.UseLanguage, VersionInfo::Languages::Lang_en_US);
  // The texts may come as an object, as a string holding JSON, or with only i18nData as such a
  // string. A countdown beside the subtitle is ignored: the first case expects 0, not 9. A missing
  // language or a subtitle of the wrong type leaves the subtitle empty but does not lose the
  // cashback countdown of 30.
  const struct {
    const char* ExtJson;
    const char* SubTitle;
    int CountDown;
  } cases[] = {
      {R"({"i18nData":{"en_US":{"subTitle":"Hi","countdown":9}}})", "Hi", 0},
      {R"("{\"i18nData\":{\"en_US\":{\"subTitle\":\"Hi\"}}}")", "Hi", 0},
      {R"({"i18nData":"{\"en_US\":{\"subTitle\":\"Hi\"}}"})", "Hi", 0},
      {R"({"i18nData":{"pt_BR":{"subTitle":"Oi"}},"firstRechargeCashback":{"countdown":30}})", "", 30},
      {R"({"i18nData":{"en_US":{"subTitle":[]}},"firstRechargeCashback":{"countdown":30}})", "", 30},
      {R"("no JSON")", "", 0},
      {"null", "", 0},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.ExtJson);
    const ExtJsonDetailData texts(Json::Read<JsonValue>(QByteArray(each.ExtJson)));
    EXPECT_EQ(texts.SubTitle, each.SubTitle);
    EXPECT_EQ(texts.FirstRechargeCashbackCountDown, Decimal(each.CountDown));
  }
  // The flag isCustomDesc is true in each case, yet it counts only if the description shows
  // something. An image is enough; empty tags, a non-breaking space and a line break are not.
  for (const auto& [text, saysSomething] :
       {std::pair("Hi", true), {"<img src=a>", true}, {"", false}, {"<p><br>&nbsp;</p>\n", false}}) {
    const JsonValue own = JsonValue::Object({{"isCustomDesc", true}, {"customDesc", text}});
    const JsonValue all = JsonValue::Object({{"i18nData", JsonValue::Object({{"en_US", own}})}});
    EXPECT_EQ(ExtJsonDetailData(all).IsCustomDesc, saysSomething) << text;
  }
}
