// The VIP roulette. From VIP1 on a player has some draws a day, on the wheel of his medal.

#include "activity/Rewards.h"
#include "activity/vip/VipLevels.h"
#include "jackpot/Coins.h"
#include "platform/Area.h"

namespace {

constexpr const char* kVipWheel = "vip-wheel";

// A prize of the wheel. Its amount is that of the first table; each further table pays five times as much.
struct VipWheelPrize {
  // Decides the payment in SpinVipWheel: types that end in "Brl" pay money and "randomJackpot"
  // pays coins.
  const char* Type;
  const char* Name;
  const char* IconName;
  // Both bounds are inclusive. If they are equal, the prize has a fixed amount.
  int Least;
  int Most;

  QString Icon() const { return QStringLiteral("/demo/icons/%1.png").arg(IconName); }
};
// The order matters: kVipWheelHits refers to the prizes by their index, and the client gets the
// index + 1 as "orderNum".
constexpr VipWheelPrize kVipWheelPrizes[] = {{"fixedBrl", "Cash bonus", "chips", 8, 8},
                                             {"randomJackpot", "Lucky coins", "jackpot", 20, 200},
                                             {"thank", "Better luck next time", "hot", 0, 0},
                                             {"randomBrl", "Mystery bonus", "gift", 5, 88},
                                             {"custom", "Smart watch", "gem", 2000, 2000}};
// The prizes that the draws hit, one after the other.
constexpr int kVipWheelHits[] = {3, 1, 0, 2, 1, 3, 0, 2, 4};

// A range of medals that share one level of prizes. The medals are given by their index in
// Vip::Medals(), not by grade.
struct VipTable {
  size_t FirstMedal;
  size_t LastMedal;
  int Factor;
};
// Must cover all medals in rising order, since TableOf takes the first table that reaches far
// enough.
constexpr VipTable kVipTables[] = {{0, 1, 1}, {2, 3, 5}, {4, 4, 25}};

// The medal must be an element of Vip::Medals() itself and not a copy, as its index comes from its
// address. Gold has the index 2, which is beyond the first table's last medal 1, so it gets the
// factor 5.
const VipTable& TableOf(const Vip::Medal& medal) {
  const auto index = static_cast<size_t>(&medal - Vip::Medals().data());
  return *std::ranges::find_if(kVipTables, [&](const VipTable& table) { return index <= table.LastMedal; });
}

// Keeps the grade at the time of the draw, so the records don't change when the player rises. The
// prize points into the constant table.
struct VipDraw {
  const VipWheelPrize* Prize;
  Decimal Amount;
  int Grade;
  qint64 Time;
};

struct VipDraws {
  // Gives a demo account 36 past draws, one every 12 hours over 18 days. The last lies 12 hours
  // before today, so none of them uses up a draw of today. For other accounts the loop ends at
  // once.
  explicit VipDraws(Account& account) {
    for (int hours = 12 * 36; account.IsDemo && hours > 0; hours -= 12)
      Draw(3, PlatformTime::Day().From - hours * PlatformTime::kHour);
  }

  // Doesn't check how many draws are left; that is the caller's task. The reference it returns is
  // good until the next draw, which may move the vector's elements.
  const VipDraw& Draw(int grade, qint64 time) {
    // Takes a prize that was set by the control route and clears it, so that it applies to a
    // single draw.
    const VipWheelPrize* prize = std::exchange(Next, nullptr);
    // The number of earlier draws picks the place in the sequence, and the tenth draw starts it
    // again. A draw with a set prize counts too, so it skips one place.
    if (!prize) prize = &kVipWheelPrizes[kVipWheelHits[All.size() % std::size(kVipWheelHits)]];
    // The upper bound of bounded() is exclusive, hence the + 1. At VIP6 the mystery bonus of 5 to
    // 88 becomes 25 to 440, in steps of 5.
    const int amount = Chance.bounded(prize->Least, prize->Most + 1) * TableOf(Vip::MedalOf(grade)).Factor;
    return All.emplace_back(VipDraw{prize, amount, grade, time});
  }

  std::vector<VipDraw> All;
  const VipWheelPrize* Next = nullptr;
  // The fixed seed gives every account the same series of random numbers, so the amounts can be
  // repeated.
  QRandomGenerator Chance{7};
};

// Counts today's draws against the present medal. Who has used 3 draws as Silver and rises to
// Gold, which has 4, gets one more today.
int64_t DrawsLeft(Account* player) {
  const int grade = player ? Vip::GradeOf(*player) : 0;
  if (grade == 0) return 0;
  const auto isToday = [](const VipDraw& draw) { return PlatformTime::Day().Holds(draw.Time); };
  return Vip::MedalOf(grade).DrawsPerDay - std::ranges::count_if(player->State<VipDraws>().All, isToday);
}

// Replies in one of three forms: the daily number for a wheel that isn't the player's, the time of
// the next draws if today's are used up, or else the draws that are left.
JsonValue DrawState(Account* player, const Vip::Medal& medal) {
  const int grade = player ? Vip::GradeOf(*player) : 0;
  if (grade == 0 || !medal.Holds(grade))
    return JsonValue::Object({{"wheelNum", QString::number(medal.DrawsPerDay)}});
  if (DrawsLeft(player) == 0) return JsonValue::Object({{"nextTime", PlatformTime::Day().Until}});
  return JsonValue::Object({{"times", DrawsLeft(player)}});
}

// Shows the amounts after the table's factor, so they match what Draw can yield. A prize with a
// range has a "bonus" of 0 and gives its bounds instead.
JsonValue PrizesOnWheel(const Vip::Medal& medal) {
  const int factor = TableOf(medal).Factor;
  JsonValue items;
  for (const VipWheelPrize& prize : kVipWheelPrizes) {
    // The index of the prize. Its share of the entries in kVipWheelHits is the rate: two of nine
    // give 0.22, one gives 0.11.
    const auto place = &prize - kVipWheelPrizes;
    items.Append(JsonValue::Object(
        {{"id", QStringLiteral("%1-%2").arg(medal.Id, prize.Type)},
         {"type", prize.Type},
         {"name", prize.Name},
         {"icon", prize.Icon()},
         {"bonus", prize.Least == prize.Most ? prize.Least * factor : 0},
         {"minBonus", prize.Least * factor},
         {"maxBonus", prize.Most * factor},
         {"worth", prize.Most * factor},
         {"quantity", 1},
         {"rate", (Decimal(std::ranges::count(kVipWheelHits, place)) / std::ssize(kVipWheelHits)).Round(2)},
         {"orderNum", place + 1}}));
  }
  return items;
}

JsonValue VipTableRows() {
  JsonValue rows;
  for (const VipTable& table : kVipTables) {
    QStringList ids;
    for (size_t medal = table.FirstMedal; medal <= table.LastMedal; ++medal)
      ids.append(Vip::Medals()[medal].Id);
    // The first medal speaks for the whole table, which requires that the medals of a table have
    // the same number of draws.
    const Vip::Medal& first = Vip::Medals()[table.FirstMedal];
    // The first medal begins at VIP0, which has no draws, so its row starts at VIP1 and reads
    // "VIP1~VIP5".
    const QString range = Vip::NameOf(std::max(1, first.FirstGrade)) + '~' +
                          Vip::NameOf(Vip::Medals()[table.LastMedal].LastGrade);
    rows.Append(JsonValue::Object({{"medal", ids.join(',')},
                                   {"vip", range},
                                   {"wheelNum", first.DrawsPerDay},
                                   {"orderNum", &table - kVipTables + 1}}));
  }
  return rows;
}

JsonValue RecentVipWinners(Platform& platform) {
  JsonValue winners = JsonValue::Array();
  for (Account* account : platform.Accounts.All()) {
    const auto& draws = account->State<VipDraws>().All;
    // Looks at the last ten draws of each account, newest first. Draws of coins or without a win
    // take up places among the ten, so an account may add fewer winners.
    for (auto draw = draws.rbegin(); draw != draws.rend() && draw - draws.rbegin() < 10; ++draw) {
      if (!QString(draw->Prize->Type).endsWith("Brl")) continue;
      winners.Append(JsonValue::Object({{"username", account->MaskedName()},
                                        {"nickname", account->Nickname},
                                        {"profileIcon", "/demo/avatars/" + account->Avatar + ".png"},
                                        {"amount", draw->Amount}}));
    }
  }
  return winners;
}

// Sends the wheels of all medals, also to guests, who count as VIP0 and so see Bronze as their
// medal.
JsonValue VipWheelDetail(Platform& platform, Account* player) {
  const int grade = player ? Vip::GradeOf(*player) : 0;
  JsonValue wheels, descriptions;
  for (const Vip::Medal& medal : Vip::Medals()) {
    const JsonValue prizes = PrizesOnWheel(medal);
    wheels.Set(medal.Id,
               JsonValue::Object({{"bonusItems", prizes}, {"numberOfDraws", DrawState(player, medal)}}));
    descriptions.Append(JsonValue::Object({{"medalId", medal.Id},
                                           {"medalName", medal.Name},
                                           {"vipRange", medal.Range()},
                                           {"icon", medal.Icon()},
                                           {"bonusItems", prizes}}));
  }
  return JsonValue::Object(
      {{"rouletteAwardAnnouncementVo", RecentVipWinners(platform)},
       {"roulettePrizeVo", JsonValue::Object({{"currentVipGrade", Vip::NameOf(grade)},
                                              {"currentMedalGrade", Vip::MedalOf(grade).Id},
                                              {"wheelNumDesc", VipTableRows()},
                                              {"prize", wheels},
                                              {"roulettePrizeDescVos", descriptions}})}});
}

HttpReply SpinVipWheel(Platform& platform, Account& player, const HttpRequest& request) {
  Activities::NeedRunning(platform, kVipWheel);
  const int grade = Vip::GradeOf(player);
  if (request.Needed("activityMessageId").ToText() != kVipWheel) return Refusal("There is no such wheel");
  // The client names the level and medal that it shows. If the player has risen since, the draw
  // would come from another wheel, so it is refused before a draw is used.
  if (request.Needed("vipLevel").ToText() != Vip::NameOf(grade) ||
      request.Needed("medalId").ToText() != Vip::MedalOf(grade).Id)
    return Refusal("Your VIP level has changed. Please open the wheel again.");
  if (DrawsLeft(&player) <= 0) return Refusal("You have no draws left today.");

  // Copied, as the reference points into the vector of draws. The draw is on record before
  // anything is paid.
  const VipDraw draw = player.State<VipDraws>().Draw(grade, PlatformTime::Now());
  const QString type = draw.Prize->Type;
  JsonValue result =
      JsonValue::Object({{"receiveStatus", type != "thank"}, {"popupType", "AUDIT_FREE_BONUS"}});
  // Replaces the whole reply, which is why the fields about the prize are set further down.
  if (type.endsWith("Brl")) result = Rewards::Pay(platform, player, kVipWheel, draw.Amount);
  if (type == "randomJackpot") {
    Coins::Change(platform, player, draw.Amount);
    platform.Push(player, "UPDATE_AMOUNT");
  }
  result.Set("type", type);
  result.Set("prizeAmount", draw.Amount);
  result.Set("prizeName", draw.Prize->Name);
  result.Set("icon", draw.Prize->Icon());
  // Read after the draw, so the present one is already taken off.
  result.Set("numberOfDraws", DrawState(&player, Vip::MedalOf(grade)));
  return Success(result);
}

HttpReply VipDrawRecords(Account& player, const HttpRequest& request) {
  std::vector<JsonValue> records;
  for (const VipDraw& draw : player.State<VipDraws>().All) {
    records.push_back(JsonValue::Object({{"lotteryTime", draw.Time},
                                         {"level", Vip::NameOf(draw.Grade)},
                                         {"rewardType", draw.Prize->Type},
                                         {"valuable", draw.Amount},
                                         {"bonusName", draw.Prize->Name}}));
  }
  // Draws are stored oldest first. They are turned around before the paging, so the first page has
  // the newest.
  std::ranges::reverse(records);
  return Success(PageOf(records, request.Needed("pageNo").ToInt64(), request.Needed("pageSize").ToInt64()));
}

}  // namespace

SANDBOX_ACTIVITY(VipWheel) {
  activity.Id = kVipWheel;
  activity.Type = "vip_wheel";
  activity.Art = {"VIP Lucky Wheel", "Free spins from VIP1 on", Emblem::Wheel, Emblem::Crown, 320, 45};
  activity.Description =
      "<p>From VIP1 on you get free spins every day. The higher your medal, the richer your wheel.</p>"
      "<ol><li>Spins that you don't use lapse at midnight.</li>"
      "<li>Bonuses need a turnover of their own amount.</li></ol>";
  activity.Order = 25;
  activity.Detail = [](Platform& platform, Account* player, JsonValue& detail) {
    detail.Set("wheel", VipWheelDetail(platform, player));
  };
  activity.Info = [](Platform&, Account* player, JsonValue& info) {
    // DrawsLeft accepts a missing player, so guests get 0 here.
    Activities::MergeInto(info, "myBounds",
                          {{"vipWheelId", kVipWheel}, {"numberOfDraws", DrawsLeft(player)}});
  };
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    if (DrawsLeft(&player) > 0) Activities::AddRedDot(dots, kVipWheel, "vip_wheel");
  };
  activity.Participation = [](Platform&, Account& player, JsonValue& participation) {
    const int grade = Vip::GradeOf(player);
    if (grade == 0) return;
    // The wheel's id is the index of its table from 0, whereas "orderNum" in VipTableRows counts
    // from 1.
    participation.Set("wheelParticipationResult",
                      JsonValue::Object({{"activityId", kVipWheel},
                                         {"count", DrawsLeft(&player)},
                                         {"nextTime", PlatformTime::Day().Until},
                                         {"vipWheelId", &TableOf(Vip::MedalOf(grade)) - kVipTables}}));
  };
}

SANDBOX_AREA(VipWheel) {
  // std::ref keeps bind_front from copying the platform into the handler.
  router.Post("/activity-api/roulette/luckyDraw",
              platform.ForPlayer(std::bind_front(SpinVipWheel, std::ref(platform))));
  router.Get("/activity-api/roulette/lottery/record", platform.ForPlayer(VipDrawRecords));
  router.Get("/activity-api/roulette/api/type/list", [](const HttpRequest&) {
    JsonValue kinds;
    for (const char* name : {"Live Casino", "Slots", "Sports"})
      kinds.Append(
          JsonValue::Object({{"apiTypeId", QString::number(kinds.Items().size() + 1)}, {"name", name}}));
    return Success(kinds);
  });
  // Sets the prize of the next draw for the account that the order names. It adds no draw, so the
  // player still needs one left.
  router.Control("PUT", "vip-wheel", [&](const JsonValue& order) {
    const auto* prize = std::ranges::find(kVipWheelPrizes, order["next"].ToText(), &VipWheelPrize::Type);
    if (prize == std::end(kVipWheelPrizes)) throw Refused("There is no such prize");
    platform.Named(order).State<VipDraws>().Next = prize;
  });
}
