// Answers requests for the list of activities, their red dots and unclaimed rewards, and the detail of one.

#include "account/Balances.h"
#include "activity/Rewards.h"
#include "activity/bonus_wallet/BonusWallet.h"
#include "platform/Area.h"

namespace {

using SharedPart = Activity::Share Activity::*;
using PlayersPart = Activity::PlayerShare Activity::*;

// Lets each running activity that sets the given part add to the object, after the caller has put
// in the basic fields. The part is a pointer to a member, so one loop serves both Info and Home.
// The player may be null, so such parts must cope without an account.
JsonValue WithShares(JsonValue object, SharedPart part, Platform& platform, Account* player) {
  for (const Activity* activity : Activities::Running(platform))
    if (activity->*part) (activity->*part)(platform, player, object);
  return object;
}

// The same for parts that need an account. The type of the member pointer picks the overload, so a
// part declared as PlayerShare can't be called with a null player.
JsonValue WithShares(JsonValue object, PlayersPart part, Platform& platform, Account& player) {
  for (const Activity* activity : Activities::Running(platform))
    if (activity->*part) (activity->*part)(platform, player, object);
  return object;
}

// The list, the detail and the control's overview all start from these fields, so a change here
// shows in all three.
JsonValue ListEntryOf(const Activity& activity) {
  return JsonValue::Object({{"activityId", activity.Id},
                            {"activityType", activity.Type},
                            {"activityName", activity.Name()},
                            {"activityImage", activity.Picture()},
                            {"orderNum", activity.Order},
                            {"apiTypeId", activity.ApiTypeId}});
}

// Starts from an empty array, so that a player to whom nothing is open gets [] and not null. An
// activity that isn't listed can still pop up, because activityPopup checks PopsUp and not
// IsListed.
JsonValue ListOfActivities(Platform& platform, Account* player) {
  JsonValue list = JsonValue::Array();
  for (const Activity* activity : Activities::OpenTo(platform, player))
    if (activity->IsListed) list.Append(ListEntryOf(*activity));
  return list;
}

// Builds one set of texts and repeats it under each supported language, so every language shows
// the same words.
JsonValue ExtraTextsOf(const Activity& activity, Platform& platform, Account* player) {
  JsonValue texts = JsonValue::Object({{"hasActivityDescription", !activity.Description.isEmpty()},
                                       {"activityDescription", activity.Description},
                                       {"hasSubtitle", !activity.Art.Line.isEmpty()},
                                       {"subTitle", activity.Art.Line},
                                       {"activityPopImage", activity.Picture()}});
  // The activity's own texts must come before the loop below, which copies the finished set to
  // each language.
  if (activity.Texts) activity.Texts(platform, player, texts);
  JsonValue byLanguage;
  for (const auto& [language, name] : platform.Site["supportLanguages"].Members())
    byLanguage.Set(language, texts);
  return JsonValue::Object({{"i18nData", byLanguage}});
}

// Extends the list entry with the terms of the bonus. Whether the activity freezes its bonuses
// decides the way of payment, the audit for unfreezing and whether points or coins can redeem it.
JsonValue DetailOfActivity(const Activity& activity, Platform& platform, Account* player) {
  const QString pattern = "yyyy-MM-dd HH:mm:ss";
  JsonValue detail = ListEntryOf(activity);
  detail.Set("activityPopImage", activity.Picture());
  // The dates aren't read from the activity. They move along with the current week, so a running
  // activity never seems to be over.
  detail.Set("startTime", PlatformTime::Format(PlatformTime::Week(-4).From, pattern));
  // Until is the first moment after the week. One less makes the text end in 23:59:59 instead of
  // midnight of the next day.
  detail.Set("endTime", PlatformTime::Format(PlatformTime::Week(8).Until - 1, pattern));
  detail.Set("showAgainSwitch", true);
  detail.Set("audit", activity.AuditMultiple);
  detail.Set("bonusSendWay", activity.Freezes(platform) ? "freeze" : "withdraw");
  detail.Set("unfreezeAudit", activity.Freezes(platform) ? activity.AuditMultiple : Decimal());
  detail.Set("recommendCoinRedeem", activity.Freezes(platform) && BonusWallet::HasCoins(platform));
  detail.Set("betPointRedeem", activity.Freezes(platform));
  detail.Set("extJson", ExtraTextsOf(activity, platform, player));
  // Runs last, so that the activity can replace any of the fields above.
  if (activity.Detail) activity.Detail(platform, player, detail);
  return detail;
}

JsonValue InfoOfActivities(Platform& platform, Account* player) {
  return WithShares(JsonValue::Object(), &Activity::Info, platform, player);
}

// Dots come from two sources: one for each reward that can be claimed, under its bonus type, and
// those that activities add themselves. Due() lets activities offer new rewards first, so even
// this query can change the player's rewards.
JsonValue RedDotsOf(Platform& platform, Account& player) {
  JsonValue dots = JsonValue::Object();
  for (const Reward& reward : Rewards::Due(platform, player))
    Activities::AddRedDot(dots, reward.ActivityId, reward.BonusType);
  return WithShares(dots, &Activity::RedDots, platform, player);
}

// The reward's activity must be known, as the result of Find() is used unchecked. Rewards from
// Due() meet this, because their activities are running.
JsonValue BonusMessageOf(const Platform& platform, const Reward& reward) {
  const Activity& activity = *Activities::Find(reward.ActivityId);
  // The client sends this id when it claims the reward. These two types claim by the activity, not by the
  // reward.
  const bool namesActivity = activity.Type == "custom" || activity.Type == "first_recharge_cashback";
  const QString messageId = namesActivity ? activity.Id : reward.Id;
  // Only a bonus that is neither frozen nor audited counts as withdrawable. With a multiple of 3
  // it goes under "wallet" even if it isn't frozen. UnclaimedTipOf() sums by these names, so they
  // must match there.
  return JsonValue::Object(
      {{"activityName", activity.Name()},
       {"activityType", activity.Type},
       {"amount", reward.Amount},
       {"audit", activity.AuditMultiple},
       {"messageId", messageId},
       {"recordId", reward.Id},
       {"walletType",
        activity.Freezes(platform) || activity.AuditMultiple > 0 ? "wallet" : "wallet_withdrawable"},
       {"num", 1},
       {"recordIdList", JsonValue::Array({reward.Id})}});
}

// Rewards of an activity with an Unclaimed part are left out of the loop, since that part reports
// them in its own way. Without the check they could appear twice.
JsonValue UnclaimedOf(Platform& platform, Account& player) {
  JsonValue unclaimed = JsonValue::Object();
  for (const Reward& reward : Rewards::Due(platform, player))
    if (!Activities::Find(reward.ActivityId)->Unclaimed)
      Activities::AppendTo(unclaimed, "bonusMessage", BonusMessageOf(platform, reward));
  return WithShares(unclaimed, &Activity::Unclaimed, platform, player);
}

JsonValue ParticipationAndUnclaimedOf(Platform& platform, Account& player) {
  return JsonValue::Object({{"activityParticipationResult",
                             WithShares(JsonValue::Object(), &Activity::Participation, platform, player)},
                            {"unReceiveAllBonusRecordResult", UnclaimedOf(platform, player)}});
}

// Adds up the unclaimed messages by wallet type. With 10 in "wallet", 5 in "wallet_withdrawable"
// and 20 in "jackpot", walletTotal is 15, walletWithdrawAbleTotal 5 and jackpotTotal 20.
// BonusMessageOf() never names "jackpot", so such sums can only come from an activity's Unclaimed
// part.
JsonValue UnclaimedTipOf(Platform& platform, Account& player) {
  // A type without messages is created as zero when it is read below, so no check for missing ones
  // is needed.
  std::map<QString, Decimal> sums;
  const JsonValue unclaimed = UnclaimedOf(platform, player);
  for (const JsonValue& message : unclaimed["bonusMessage"].Items())
    sums[message["walletType"].ToText()] += message["amount"].ToDecimal();
  const Decimal money = sums["wallet"] + sums["wallet_withdrawable"];
  return JsonValue::Object({{"switchOpen", true},
                            {"jackpotTotal", sums["jackpot"]},
                            {"walletTotal", money},
                            {"walletWithdrawAbleTotal", sums["wallet_withdrawable"]},
                            {"display", money + sums["jackpot"] > 0}});
}

JsonValue ActivityStatusOf(Platform& platform, Account& player) {
  const JsonValue status = JsonValue::Object({{"hasRecharge", !player.Ledger.Of(Movement::Deposit).empty()}});
  return WithShares(status, &Activity::Status, platform, player);
}

JsonValue ActivityHomeOf(Platform& platform, Account* player) {
  JsonValue home = JsonValue::Object({{"activityList", ListOfActivities(platform, player)},
                                      {"activityInfo", InfoOfActivities(platform, player)},
                                      {"homePop", nullptr},
                                      {"maxBonusWithAllChannel", nullptr}});
  // These fields need an account. Without one the reply has only the general fields and what the
  // Home parts add.
  if (player) {
    home.Set("amountInfo", Balances(platform, *player));
    home.Set("reddotInfo", RedDotsOf(platform, *player));
    home.Set("unReceiveTip", UnclaimedTipOf(platform, *player));
    home.Set("unReceiveBonusResult", ParticipationAndUnclaimedOf(platform, *player));
    home.Set("activityStatus", ActivityStatusOf(platform, *player));
  }
  // The Home parts come last and so find the account's fields already in place.
  return WithShares(home, &Activity::Home, platform, player);
}

}  // namespace

SANDBOX_AREA(ActivityCatalogue) {
  router.Post("/activity-api/activity/list", [&](const HttpRequest& request) {
    return Success(ListOfActivities(platform, platform.Player(request)));
  });
  router.Post("/activity-api/activity/home", [&](const HttpRequest& request) {
    return Success(ActivityHomeOf(platform, platform.Player(request)));
  });
  router.Get("/activity-api/activityInfo/getInfos", [&](const HttpRequest& request) {
    return Success(InfoOfActivities(platform, platform.Player(request)));
  });
  router.Post("/activity-api/activity/detail", [&](const HttpRequest& request) {
    const QString id = request.Needed("activityId").ToText();
    // Must come before the next line, which uses the result of Find() unchecked.
    if (!Activities::IsRunning(platform, id)) return Refusal("This event has ended.");
    return Success(DetailOfActivity(*Activities::Find(id), platform, platform.Player(request)));
  });
  router.Get("/activity-api/activity/activityPopup", [&](const HttpRequest& request) {
    // State() keeps one object for each type, so a type local to this handler can't clash with the
    // state of other code. The day is optional so that a new player's state equals no day.
    struct Greeted {
      std::optional<int64_t> Day;
    };
    JsonValue details = JsonValue::Array();
    // The client asks whenever it returns to its home page, but a player is greeted once a day only.
    const auto today = PlatformTime::Day().Until;
    Account* const player = platform.Player(request);
    // The exchange stores the current day and yields the former one. The first request of a day
    // finds another value or none and goes on, and the second finds the same and gets an empty
    // list. Without a player nothing is stored, so the popups come each time.
    if (player && std::exchange(player->State<Greeted>().Day, today) == today) return Success(details);
    for (const Activity* activity : Activities::OpenTo(platform, player))
      if (activity->PopsUp) details.Append(DetailOfActivity(*activity, platform, player));
    return Success(details);
  });
  router.Post("/activity-api/activityInfo/limitTime", [](const HttpRequest&) {
    return Success(JsonValue::Object({{"earliestTime", PlatformTime::Day().Until}}));
  });

  // Turns a function of platform and player into a handler, which lets the four paths below share
  // the lookup of the account. The function pointer is captured by value, because the parameter is
  // gone when a request arrives.
  const auto ofPlayer = [&platform](JsonValue (*data)(Platform&, Account&)) {
    return platform.ForPlayer(
        [&platform, data](Account& player, const HttpRequest&) { return Success(data(platform, player)); });
  };
  router.Get("/activity-api/activity/getReddotInfo", ofPlayer(RedDotsOf));
  router.Get("/activity-api/activity/unReceiveTip", ofPlayer(UnclaimedTipOf));
  router.Get("/activity-api/activity/getActivityAndUnReceiveBonus2", ofPlayer(ParticipationAndUnclaimedOf));
  router.Post("/activity-api/activity/userStatus", ofPlayer(ActivityStatusOf));

  // Passes each booked entry on to the activities that run at that moment. What is booked while an
  // activity is switched off isn't handed to it later from here.
  platform.OnBooked.push_back([&](Account& player, const LedgerEntry& entry) {
    for (const Activity* activity : Activities::Running(platform))
      if (activity->OnBooked) activity->OnBooked(platform, player, entry);
  });

  // Shows all running activities, including those that aren't listed or aren't open to some
  // players.
  router.Control("GET", "activities", [&](const JsonValue&) {
    JsonValue running = JsonValue::Array();
    for (const Activity* activity : Activities::Running(platform)) running.Append(ListEntryOf(*activity));
    return running;
  });
  // Without "on" the order switches the activity on.
  router.Control("PUT", "activity", [&](const JsonValue& order) {
    Activities::Switch(platform, Activities::Named(order).Id, order["on"].ToBool(true));
  });
}
