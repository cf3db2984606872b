// The VIP club. Every grade that a player reaches brings chests, and who has deposited gets weekly and
// monthly gifts.

#include <QSet>

#include "activity/Rewards.h"
#include "activity/vip/VipLevels.h"
#include "jackpot/Coins.h"
#include "platform/Area.h"

namespace {

constexpr const char* kVipClub = "vip";

// Links a chest's type with the field of Grade that holds its amount, so that loops over the kinds
// need no branch for each field.
struct ChestKind {
  const char* Type;
  int Vip::Grade::* Amount;
};
// The types also decide in ClaimVipPrizes how a chest is paid. A further kind needs a look at the
// branches there and at the sums in the activity's Info.
constexpr ChestKind kChestKinds[] = {{"wallet", &Vip::Grade::Bonus},
                                     {"wallet_withdrawable", &Vip::Grade::Cash},
                                     {"jackpot", &Vip::Grade::Coins}};

// A chest or a gift that a player can claim.
struct VipPrize {
  // Built anew from the same text on every request. Claims are remembered by this id alone, so a
  // change to the text would open claimed prizes again.
  QString Id;
  QString Type;
  // For a chest the grade that brought it, for a gift the player's grade at the time of the
  // request.
  int Grade;
  Decimal Amount;
};

// Lists the chests whether claimed or not, three for each grade from VIP1 on. Grade 3 gives nine
// chests and grade 0 none. The last grade must exist in Vip::Grades().
std::vector<VipPrize> ChestsUpTo(int lastGrade) {
  std::vector<VipPrize> chests;
  for (int grade = 1; grade <= lastGrade; ++grade)
    for (const ChestKind& kind : kChestKinds)
      chests.push_back({Platform::RewardId(Vip::NameOf(grade) + '-' + kind.Type), kind.Type, grade,
                        Vip::Grades()[grade].*kind.Amount});
  return chests;
}

// The ids of all prizes that a player has claimed, chests and gifts alike, kept in the account's
// state.
struct VipClaims {
  // A demo account starts with the nine chests of VIP1 to VIP3 claimed, so what it can still open
  // begins at VIP4.
  explicit VipClaims(Account& account) {
    if (!account.IsDemo) return;
    for (const VipPrize& chest : ChestsUpTo(3)) Ids.insert(chest.Id);
  }
  QSet<QString> Ids;
};

// The weekly or monthly gift of one grade for the present period.
struct VipGift {
  QString Type;
  Period Time;
  Decimal Amount;

  // The weekly gift of VIP3 is 25, so it takes deposits of 250 within that week.
  Decimal NeededDeposits() const { return Amount * 10; }
  // Contains the first day of the period, so a new week or month brings a gift that isn't claimed
  // yet. The grade is not part of it: who claims the weekly gift at VIP2 and then reaches VIP3
  // gets no second one in that week.
  QString Id() const { return Platform::RewardId(Type + PlatformTime::Format(Time.From, "-yyyyMMdd")); }
};

// For grade 0 both amounts are zero, and so are the needed deposits. Callers have to rule that
// grade out themselves.
std::vector<VipGift> GiftsOfGrade(int grade) {
  return {{"weekly", PlatformTime::Week(), Vip::Grades()[grade].WeeklyGift},
          {"monthly", PlatformTime::Month(), Vip::Grades()[grade].MonthlyGift}};
}

// Worked out from the present grade and the claims at each call. No list of open chests is stored,
// so a rise in grade needs no further step to make its chests appear.
std::vector<VipPrize> DueChests(Account& player) {
  auto chests = ChestsUpTo(Vip::GradeOf(player));
  std::erase_if(chests,
                [&](const VipPrize& chest) { return player.State<VipClaims>().Ids.contains(chest.Id); });
  return chests;
}

std::vector<VipPrize> DueGifts(Account& player) {
  const int grade = Vip::GradeOf(player);
  std::vector<VipPrize> due;
  for (const VipGift& gift : GiftsOfGrade(grade)) {
    // Without the check of the grade, a player at VIP0 would earn gifts of nothing, as deposits of
    // 0 satisfy a need of 0.
    const bool isEarned =
        grade > 0 && player.Ledger.Sum(Movement::Deposit, gift.Time) >= gift.NeededDeposits();
    if (isEarned && !player.State<VipClaims>().Ids.contains(gift.Id()))
      due.push_back({gift.Id(), "wallet", grade, gift.Amount});
  }
  return due;
}

// Adds up the open chests of one type. Gifts are not included.
Decimal DueInChests(Account& player, const QString& type) {
  Decimal sum;
  for (const VipPrize& chest : DueChests(player))
    if (chest.Type == type) sum += chest.Amount;
  return sum;
}

// One row for a medal, with the chests of all its grades added up. For VIP3 to VIP5 the bonus is
// 60 + 150 + 300 = 510 and the cash 15 + 40 + 80 = 135. The player's own grade affects "wheelNum"
// alone.
JsonValue MedalRow(const Vip::Medal& medal, int ownGrade) {
  const auto sum = [&](int Vip::Grade::* amount) {
    int total = 0;
    for (int grade = medal.FirstGrade; grade <= medal.LastGrade; ++grade)
      total += Vip::Grades()[grade].*amount;
    return total;
  };
  return JsonValue::Object(
      {{"id", medal.Id},
       {"name", medal.Name},
       {"vipRang", medal.Range()},
       {"bonusWallet", sum(&Vip::Grade::Bonus)},
       {"bonusWithdrawableWallet", sum(&Vip::Grade::Cash)},
       {"bonusJackpot", sum(&Vip::Grade::Coins)},
       // The client adds "bonusWallet" to this sum.
       {"maximumAmount", sum(&Vip::Grade::Cash)},
       // A player below VIP1 has no draws.
       {"wheelNum", medal.Holds(ownGrade) && ownGrade == 0 ? JsonValue() : medal.DrawsPerDay}});
}

// The frame that chests and gifts share. They differ in the key under which the items stand.
JsonValue MedalGroup(const Vip::Medal& medal, const char* key, JsonValue items) {
  return JsonValue::Object({{"medalId", medal.Id}, {"vipRang", medal.Range()}, {key, std::move(items)}});
}

// Lists the claimed chests too, with the status "01" instead of "00". For a medal above the
// player's grade the group is there, but its list is empty.
JsonValue ChestGroup(Account& player, const Vip::Medal& medal) {
  JsonValue chests = JsonValue::Array();
  for (const VipPrize& chest : ChestsUpTo(Vip::GradeOf(player))) {
    if (!medal.Holds(chest.Grade)) continue;
    chests.Append(JsonValue::Object(
        {{"recordIds", JsonValue::Array({chest.Id})},
         {"playerId", player.Id},
         {"bonusType", chest.Type},
         {"amount", chest.Amount},
         {"qty", 1},
         {"receiveStatus", player.State<VipClaims>().Ids.contains(chest.Id) ? "01" : "00"}}));
  }
  return MedalGroup(medal, "combineMyBoxResults", chests);
}

// The gifts of the player's own grade. The lowest grade has none.
JsonValue GiftGroups(Account& player) {
  const int grade = Vip::GradeOf(player);
  if (grade == 0) return JsonValue::Array();
  // The due gifts decide which rows get a record id; the rows themselves come from the grade.
  const auto due = DueGifts(player);
  JsonValue gifts = JsonValue::Array();
  for (const VipGift& gift : GiftsOfGrade(grade)) {
    // Stays empty if the deposits fall short or the gift has been claimed. The row still shows how
    // far the player has come.
    JsonValue ids = JsonValue::Array();
    if (std::ranges::count(due, gift.Id(), &VipPrize::Id) > 0) ids.Append(gift.Id());
    gifts.Append(JsonValue::Object({{"type", gift.Type},
                                    {"needRecharge", gift.NeededDeposits()},
                                    {"recharged", player.Ledger.Sum(Movement::Deposit, gift.Time)},
                                    {"amount", gift.Amount},
                                    {"recordIds", ids}}));
  }
  JsonValue groups = JsonValue::Array();
  groups.Append(MedalGroup(Vip::MedalOf(grade), "vipSpecialGifts", gifts));
  return groups;
}

// Keeps the grades apart and adds their gifts, unlike MedalRow, which sums the chests over a
// medal.
JsonValue RewardsOfGrades(const Vip::Medal& medal) {
  JsonValue rows = JsonValue::Array();
  for (int number = medal.FirstGrade; number <= medal.LastGrade; ++number) {
    const Vip::Grade& grade = Vip::Grades()[number];
    rows.Append(JsonValue::Object({{"id", Vip::NameOf(number)},
                                   {"bonusWallet", grade.Bonus},
                                   {"bonusWithdrawableWallet", grade.Cash},
                                   {"bonusJackpot", grade.Coins},
                                   {"weeklyBonusWallet", grade.WeeklyGift},
                                   {"monthlyBonusWallet", grade.MonthlyGift}}));
  }
  return JsonValue::Object({{"medalId", medal.Id}, {"vipLevelRewardsVos", rows}});
}

// Keyed by the range, such as "VIP0~2". The medals' ranges don't overlap, so no entry replaces
// another.
JsonValue RewardsOfMedals() {
  JsonValue rewards;
  for (const Vip::Medal& medal : Vip::Medals()) rewards.Set(medal.Range(), RewardsOfGrades(medal));
  return rewards;
}

// The player's place by his turnover before a moment, or 0 if he had none.
int64_t PlaceInClub(Platform& platform, const Account& player, qint64 before) {
  // Players with equal turnover share a place, because only those strictly ahead are counted.
  // Turnovers of 500, 300 and 300 give the places 1, 2 and 2. Each call goes through all accounts.
  const Decimal own = player.Ledger.Turnover({0, before});
  const auto isAhead = [&](const Account* other) { return other->Ledger.Turnover({0, before}) > own; };
  return own.IsZero() ? 0 : 1 + std::ranges::count_if(platform.Accounts.All(), isAhead);
}

JsonValue VipStanding(Platform& platform, Account& player) {
  const int grade = Vip::GradeOf(player);
  const int highest = static_cast<int>(Vip::Grades().size()) - 1;
  // At the highest grade there is no next one. The empty grade then makes both needed sums 0.
  const Vip::Grade next = grade < highest ? Vip::Grades()[grade + 1] : Vip::Grade{};
  // Two places are compared, one with today's bets and one without them. A player who was fifth
  // and is third now gets a change of 2; who had no turnover before today gets 0.
  const int64_t place = PlaceInClub(platform, player, PlatformTime::Day().Until);
  const int64_t earlierPlace = PlaceInClub(platform, player, PlatformTime::Day().From);
  JsonValue chests;
  for (const Vip::Medal& medal : Vip::Medals()) chests.Append(ChestGroup(player, medal));
  return JsonValue::Object({{"vipGrade", Vip::NameOf(grade)},
                            {"medalId", Vip::MedalOf(grade).Id},
                            {"totalRecharge", player.Ledger.Sum(Movement::Deposit)},
                            {"needRecharge", next.Deposits},
                            {"totalEffectiveTradingVolume", player.Ledger.Turnover()},
                            {"needEffective", next.Turnover},
                            {"highestVipLevel", Vip::NameOf(highest)},
                            {"highestOfWallet", Vip::Grades().back().Bonus},
                            {"rank", place},
                            {"rankChange", earlierPlace == 0 ? 0 : earlierPlace - place},
                            {"vipBox", chests},
                            {"vipSpecialGiftVos", GiftGroups(player)},
                            {"vipLevelRewardsVoMap", RewardsOfMedals()}});
}

// Both refusals come as exceptions, so a caller may simply go on after this line.
void NeedVipClub(Platform& platform, const QString& id) {
  if (id != kVipClub) throw Refused("There is no such VIP activity");
  Activities::NeedRunning(platform, kVipClub);
}

// Pays the prizes that the request names, or refuses if any of them can't be claimed.
HttpReply ClaimVipPrizes(Platform& platform, Account& player, const HttpRequest& request,
                         std::vector<VipPrize> due) {
  NeedVipClub(platform, request.Needed("activityMessageId").ToText());
  const JsonValue ids = request.Needed("recordIds");
  // Keeps the due prizes that the request names. Ids that aren't due find no partner here, which
  // shows in the sizes compared next.
  std::erase_if(
      due, [&](const VipPrize& prize) { return std::ranges::count(ids.Items(), JsonValue(prize.Id)) == 0; });
  // The sizes differ if an id is unknown, already claimed or named twice: two equal ids leave one
  // prize. The whole request is then refused before anything is paid. The test for an empty list
  // is needed because an empty request would match in size.
  if (due.empty() || due.size() != ids.Items().size())
    return Refusal("This reward has been claimed or is not available.");

  // The reply for chests of cash or coins. A wallet prize replaces it with what Rewards::Pay
  // returns.
  JsonValue reply = JsonValue::Object({{"receiveStatus", true}, {"popupType", "AUDIT_FREE_BONUS"}});
  for (const VipPrize& prize : due) {
    // Marked as claimed ahead of its payment. The list of due prizes was made before the loop, so
    // the new claims don't change it.
    player.State<VipClaims>().Ids.insert(prize.Id);
    if (prize.Type == "wallet") {
      reply = Rewards::Pay(platform, player, kVipClub, prize.Amount);
    } else if (prize.Type == "jackpot") {
      Coins::Change(platform, player, prize.Amount);
      platform.Push(player, "UPDATE_AMOUNT");
    } else {
      // Cash is booked as a bonus directly, without Rewards::Pay. It matches the audit of 0 that
      // AddUnclaimedVipPrizes shows for it.
      platform.Book(player, {Movement::Bonus, prize.Amount, Activities::Find(kVipClub)->Name(), kVipClub});
    }
  }
  return Success(reply);
}

// The reverse of Vip::NameOf, found by comparing names. Text that names no grade is refused, so
// the result is a valid index.
int GradeNamed(const JsonValue& name) {
  for (int grade = 0; grade < std::ssize(Vip::Grades()); ++grade)
    if (Vip::NameOf(grade) == name.ToText()) return grade;
  throw Refused("There is no such VIP level");
}

// Sums what the grades after the first one up to the second bring, as a player can rise by several
// at once. From VIP1 to VIP3 that is a bonus of 25 + 60 = 85, cash of 5 + 15 = 20 and 50 + 120 =
// 170 coins. If the second grade isn't higher, the list is empty.
JsonValue VipPromotion(int from, int to) {
  JsonValue awards = JsonValue::Array();
  for (const ChestKind& kind : kChestKinds) {
    int amount = 0;
    for (int grade = from + 1; grade <= to; ++grade) amount += Vip::Grades()[grade].*kind.Amount;
    if (amount > 0) awards.Append(JsonValue::Object({{"bonusType", kind.Type}, {"amount", amount}}));
  }
  const Vip::Medal& medal = Vip::MedalOf(to);
  return JsonValue::Object({{"vipLevel", Vip::NameOf(to)}, {"medalId", medal.Id}, {"myBox", awards}});
}

// Expects the entry to be in the ledger already. It takes the entry out again to find the former
// grade: with a turnover of 6,000, a deposit of 200 that brings the deposits to 1,100 means 900
// before, so the player rose from VIP1 to VIP2.
void PushLevelUp(Platform& platform, Account& player, const LedgerEntry& entry) {
  const auto before = [&](Movement kind) {
    // An entry of another kind, such as a bonus, leaves both sums as they are. The sign is dropped
    // because the deduction has to lower the sum.
    return player.Ledger.Sum(kind) - (entry.Kind == kind ? entry.Amount.Abs() : 0);
  };
  const int from = Vip::GradeFor(before(Movement::Deposit), before(Movement::Bet));
  const int to = Vip::GradeOf(player);
  if (to > from)
    platform.Push(player, "vip_up",
                  JsonValue::Object({{"old", Vip::NameOf(from)}, {"new", Vip::NameOf(to)}}));
}

// Called once for chests and once for gifts, which the activity type tells apart. The activity's
// turnover multiple applies to wallet prizes, the others show 0.
void AddUnclaimedVipPrizes(JsonValue& unclaimed, const char* activityType,
                           const std::vector<VipPrize>& prizes) {
  const Activity& club = *Activities::Find(kVipClub);
  for (const VipPrize& prize : prizes) {
    Activities::AppendTo(unclaimed, "bonusMessage",
                         JsonValue::Object({{"activityName", club.Name()},
                                            {"activityType", activityType},
                                            {"amount", prize.Amount},
                                            {"audit", prize.Type == "wallet" ? club.AuditMultiple : 0},
                                            {"messageId", kVipClub},
                                            {"recordId", prize.Id},
                                            {"walletType", prize.Type},
                                            {"num", 1},
                                            {"recordIdList", JsonValue::Array({prize.Id})},
                                            {"vipGroup", Vip::MedalOf(prize.Grade).Id}}));
  }
}

}  // namespace

SANDBOX_ACTIVITY(VipClub) {
  activity.Id = kVipClub;
  activity.Type = "vip";
  activity.Art = {"VIP Club", "Chests for every level", Emblem::Crown, Emblem::Gem, 265, 45};
  activity.Description =
      "<p>Your deposits and valid bets raise your VIP level, and a level is never lost.</p>"
      "<ol><li>Every new level brings three chests: a bonus, cash and coins.</li>"
      "<li>Deposit ten times a weekly or monthly gift within its period to claim it.</li>"
      "<li>Bonuses and gifts need a turnover of 3 times their amount; cash needs none.</li></ol>";
  activity.Order = 20;
  // The description names the same multiple in its text, so both must be changed together.
  activity.AuditMultiple = 3;
  activity.Detail = [](Platform&, Account* player, JsonValue& detail) {
    // A guest is treated like a player at VIP0.
    const int ownGrade = player ? Vip::GradeOf(*player) : 0;
    JsonValue rows;
    for (const Vip::Medal& medal : Vip::Medals()) rows.Append(MedalRow(medal, ownGrade));
    detail.Set("vip", JsonValue::Object({{"vipResultList", rows}}));
  };
  activity.Info = [](Platform&, Account* player, JsonValue& info) {
    // Guests get zeros. Gifts aren't part of these sums, although they do raise the red dot below.
    const auto due = [&](const char* type) { return player ? DueInChests(*player, type) : 0; };
    info.Set("vipActive", true);
    Activities::MergeInto(info, "myBounds",
                          {{"vipActivityId", kVipClub},
                           {"vipWallet", due("wallet") + due("wallet_withdrawable")},
                           {"vipJackpot", due("jackpot")}});
  };
  activity.RedDots = [](Platform&, Account& player, JsonValue& dots) {
    if (DueChests(player).empty() && DueGifts(player).empty()) return;
    dots.Set("vip", true);
    Activities::AddRedDot(dots, kVipClub);
  };
  activity.Unclaimed = [](Platform&, Account& player, JsonValue& unclaimed) {
    AddUnclaimedVipPrizes(unclaimed, "vip", DueChests(player));
    AddUnclaimedVipPrizes(unclaimed, "vip_special", DueGifts(player));
  };
  // True as soon as any chest or gift has been claimed, so for a demo account from the start.
  activity.Status = [](Platform&, Account& player, JsonValue& status) {
    status.Set("hasReceiveVipBonus", !player.State<VipClaims>().Ids.isEmpty());
  };
  activity.OnBooked = PushLevelUp;
}

SANDBOX_AREA(VipClub) {
  // Open to guests as well, who get the table of rewards without a standing.
  router.Get("/activity-api/vip/activity/{0}/player2", [&](const HttpRequest& request) {
    NeedVipClub(platform, request.PathId);
    Account* const player = platform.Player(request);
    return Success(player ? VipStanding(platform, *player)
                          : JsonValue::Object({{"vipLevelRewardsVoMap", RewardsOfMedals()}}));
  });
  // This route and the next one differ in the list of due prizes. The id of a gift is therefore
  // refused here, and that of a chest there.
  router.Post("/activity-api/vip/receive",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                return ClaimVipPrizes(platform, player, request, DueChests(player));
              }));
  router.Post("/activity-api/vip/special/receive",
              platform.ForPlayer([&](Account& player, const HttpRequest& request) {
                return ClaimVipPrizes(platform, player, request, DueGifts(player));
              }));
  // Works from the two names in the request alone and doesn't look at the player's own grade.
  router.Get("/activity-api/vip/promotion/info", platform.ForPlayer([](Account&, const HttpRequest& request) {
    return Success(VipPromotion(GradeNamed(request.Needed("old")), GradeNamed(request.Needed("new"))));
  }));
}
