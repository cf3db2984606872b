// An activity for which players apply. A control accepts or refuses their applications.

#include "activity/offers/Terms.h"

namespace Offers::Custom {

const QString kId = "share-your-win";
const QStringList kQuestions{"In which game did you win?", "Tell us about it in a few words"};
constexpr int kAward = 188;
constexpr int kChancesPerDay = 2;

// An application starts as waiting and ends as passed or rejected. The client gets these codes
// unchanged as checkState.
const QString kWaiting = "00";
const QString kPassed = "01";
const QString kRejected = "02";

struct Application {
  qint64 Time;
  QString Status;
  // Empty while the application waits, and also when ReviewThoseOfYesterday passes it, since that
  // writes no remark.
  QString Remark;
};

// The player's applications, oldest first.
struct Applications {
  explicit Applications(const Account& player) {
    if (!player.IsDemo) return;
    const char* const kFaults[] = {"We couldn't find this round.", "This win was entered before.",
                                   "Please tell us a little more."};
    for (int number = 42; number > 0; --number) {
      // The newest sample is 24 + 11 = 35 hours old and the oldest 24 + 42 * 11 = 486 hours, so
      // none uses up a chance of today. Counting down keeps the list oldest first.
      const qint64 time = PlatformTime::Now() - kDay - number * 11 * PlatformTime::kHour;
      // Numbers 42, 28 and 14 pass and the others are rejected. None is left waiting, so no review
      // pays for a sample.
      All.push_back(number % 14 ? Application{time, kRejected, kFaults[number % 3]}
                                : Application{time, kPassed, "A fine story, thank you!"});
    }
  }

  int ChancesLeft() const {
    // Applications of today count whatever their status, so a rejection doesn't give the chance
    // back.
    const auto today = std::ranges::count_if(
        All, [](const Application& each) { return PlatformTime::Day().Holds(each.Time); });
    return kChancesPerDay - static_cast<int>(today);
  }

  // Append at the end and don't remove or reorder: Pass makes an application's index the key of
  // its reward, and Review takes the first one waiting as the oldest.
  std::vector<Application> All;
};

// The player is null for a visitor, who is shown the full number of daily chances.
JsonValue InfoOf(const Activity& activity, Account* player) {
  JsonValue info = JsonValue::Object({{"messageId", activity.Id},
                                      {"name", activity.Name()},
                                      {"description", activity.Description},
                                      {"needApply", false}});
  if (activity.Id != kId) return info;
  info.Set("needApply", true);
  info.Set("applyChances", player ? player->State<Applications>().ChancesLeft() : kChancesPerDay);
  for (const QString& question : kQuestions) Activities::AppendTo(info, "questionList", question);
  info.Set("status", true);
  info.Set("linkButtonName", "Deposit and play");
  info.Set("linkType", "innerLink");
  info.Set("linkTarget", "1");
  return info;
}

// Answers must come in the order of kQuestions and repeat each question's text exactly; an answer
// of blanks alone counts as missing. They are checked but not kept with the application.
HttpReply Submit(Account& player, const JsonValue& answers) {
  for (qsizetype i = 0; i < kQuestions.size(); ++i) {
    const JsonValue& answer = answers.At(i);
    if (answer["question"].ToText() != kQuestions[i] || answer["answer"].ToText().trimmed().isEmpty())
      return Refusal("Please answer every question.");
  }
  auto& applications = player.State<Applications>();
  if (applications.ChancesLeft() <= 0) return Refusal("You have no applications left today.");
  applications.All.push_back({PlatformTime::Now(), kWaiting, {}});
  return Success(true);
}

JsonValue History(Account& player, const HttpRequest& request) {
  const qint64 from = request.Field("startApplyTime").ToInt64();
  const qint64 last = request.Field("endApplyTime").ToInt64(Period().Until);
  std::vector<JsonValue> rows;
  for (const Application& each : player.State<Applications>().All) {
    if (each.Time >= from && each.Time <= last)
      rows.push_back(JsonValue::Object(
          {{"applyTime", each.Time}, {"checkState", each.Status}, {"remarkFrontend", each.Remark}}));
  }
  // Must precede the paging, so that the first page starts with the newest application.
  std::ranges::reverse(rows);
  return PageOf(rows, request.Needed("pageNumber").ToInt64(), request.Needed("pageSize").ToInt64());
}

HttpReply Receive(Platform& platform, Account& player, const QString& recordId) {
  const auto due = Rewards::Due(platform, player, kId);
  const auto reward = std::ranges::find(due, recordId, &Reward::Id);
  if (reward == due.end()) return Refusal("This reward has been claimed or is not available.");
  // Claim returns a whole HTTP reply, so its body is parsed to add the award to the data. The
  // amount comes from the reward as it was found before the claim.
  JsonValue paid = Json::Read<JsonValue>(Rewards::Claim(platform, player, recordId).Body)["data"];
  paid.Set("award", reward->Amount);
  return Success(paid);
}

// The application must be an element of the player's own list, not a copy, because its index is
// worked out from its address. An ordinary player's first application gets key 0; a demo account's
// first new one gets 42, after the samples.
void Pass(Platform& platform, Account& player, Application& application, const Decimal& award) {
  application.Status = kPassed;
  const auto number = &application - player.State<Applications>().All.data();
  Earn(platform, player, {kId, QString::number(number), award});
}

void Review(Platform& platform, const JsonValue& order) {
  Account& player = platform.Named(order);
  auto& all = player.State<Applications>().All;
  const auto waiting = std::ranges::find(all, kWaiting, &Application::Status);
  if (waiting == all.end()) throw std::runtime_error("no application waits");
  waiting->Remark = order["remark"].ToText();
  // Rejection is the starting point, which Pass overwrites. An order without "pass" approves, and
  // one without "award" grants kAward.
  waiting->Status = kRejected;
  if (order["pass"].ToBool(true)) Pass(platform, player, *waiting, order["award"].ToDecimal(kAward));
}

// Reviews applications that have waited for a day, as the rules promise, if no control has done so.
void ReviewThoseOfYesterday(Platform& platform, Account& player) {
  // Taken by reference because Pass needs the stored element. The changed status keeps a later run
  // from rewarding the same application again.
  for (Application& application : player.State<Applications>().All)
    if (application.Status == kWaiting && application.Time + kDay <= PlatformTime::Now())
      Pass(platform, player, application, kAward);
}

SANDBOX_ACTIVITY(ShareYourWin) {
  activity.Id = kId;
  activity.Type = "custom";
  activity.Art = {"Share Your Win", "Tell your story, get ₹ 188", Emblem::Dice, Emblem::Star, 12, 48};
  activity.Description =
      "<h3>Had a round to remember?</h3><p>Tell us about it. Every story that we pick earns <b>₹ 188</b>.</p>"
      "<ol><li>You can apply twice a day.</li><li>We answer within a day: see your history.</li><li>Wager "
      "the reward once before withdrawing.</li></ol>";
  activity.Order = 50;
  activity.Accrue = ReviewThoseOfYesterday;
}

SANDBOX_AREA(CustomActivity) {
  router.Get("/activity-api/custom/info/{0}", [&](const HttpRequest& request) {
    CheckRunning(platform, request.PathId, request.Needed("id"));
    return Success(InfoOf(*Activities::Find(request.PathId), platform.Player(request)));
  });
  router.Post("/activity-api/custom/submit",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                CheckRunning(platform, kId, request.Needed("messageId"));
                return Submit(player, request.Field("questionAndAnswerInfoVoList"));
              }));
  router.Post("/activity-api/custom/history",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                CheckRunning(platform, kId, request.Needed("messageId"));
                // Runs before the list is built, so that an application which has waited long
                // enough already shows as passed.
                ReviewThoseOfYesterday(platform, player);
                return Success(History(player, request));
              }));
  router.Post("/activity-api/custom/canReceive/{0}",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                // Offers one reward at a time, the last of those due, or an empty text if there is
                // none. The client passes such an id to the receive route as recordId.
                const auto due = Rewards::Due(platform, player, request.PathId);
                return Success(due.empty() ? QString() : due.back().Id);
              }));
  router.Post("/activity-api/custom/receive",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                CheckRunning(platform, kId, request.Needed("activityMessageId"));
                return Receive(platform, player, request.Needed("recordId").ToText());
              }));
  router.Control("POST", "application", [&](const JsonValue& order) { Review(platform, order); });
}

}  // namespace Offers::Custom
