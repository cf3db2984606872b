// Lists rewards that the site's staff grant by hand, and lets the player claim or decline them.

#include "platform/Area.h"

namespace {

struct ManualReward {
  QString Id;
  Decimal Amount;
  QString Title;
  QString ShowsAgain;
  // The initializer runs for each new reward, so the deadline counts from the reward's creation
  // and not from the program's start. Both places that create rewards leave it to this default.
  qint64 Deadline = PlatformTime::Day(3).Until;
};

struct ManualRewards {
  explicit ManualRewards(Account& account) {
    if (account.IsDemo) Waiting.push_back({"M1", 66, "A thank-you from our team", "NOT_SHOW_AGAIN"});
  }

  // Expired rewards are removed on reading, not by a timer; one whose deadline is exactly now is
  // already gone. The result is the live list itself, so changes to it last.
  std::vector<ManualReward>& Current() {
    std::erase_if(Waiting, [](const ManualReward& reward) { return reward.Deadline <= PlatformTime::Now(); });
    return Waiting;
  }

  // Claiming and declining both go through here, so a reward can be answered once; a second
  // request finds nothing and is refused.
  ManualReward Take(const HttpRequest& request) {
    // Current() clears out expired rewards before the search begins, so the iterator stays valid
    // and can be compared with Waiting.end().
    const auto found = std::ranges::find(Current(), request.Needed("recordId").ToText(), &ManualReward::Id);
    if (found == Waiting.end()) throw Refused("This reward is no longer available");
    // The reward is moved out first because erase destroys the element.
    ManualReward reward = std::move(*found);
    Waiting.erase(found);
    return reward;
  }

  std::vector<ManualReward> Waiting;
};

JsonValue ManualRewardRecord(const Platform& platform, const ManualReward& reward) {
  JsonValue titles = JsonValue::Array();
  // Each supported language gets the same title, since a reward has only one.
  for (const auto& language : platform.Site["supportLanguages"].Members())
    titles.Append(JsonValue::Object({{"locale", language.first}, {"title", reward.Title}}));
  return JsonValue::Object({{"recordId", reward.Id},
                            {"amount", reward.Amount},
                            {"titles", titles},
                            {"deadline", PlatformTime::Format(reward.Deadline, "yyyy-MM-dd HH:mm:ss")},
                            {"popUpTypeAfterClose", reward.ShowsAgain}});
}

}  // namespace

SANDBOX_AREA(ManualRewardApi) {
  router.Get("/fund-api/playerWalletManual/rewardInfo",
             platform.ForPlayer([&](Account& account, const HttpRequest&) {
               JsonValue records = JsonValue::Array();
               for (const ManualReward& reward : account.State<ManualRewards>().Current())
                 records.Append(ManualRewardRecord(platform, reward));
               return Success(records);
             }));
  router.Post("/fund-api/playerWalletManual/reward",
              platform.ForPlayer([&](Account& account, const HttpRequest& request) {
                // The reward leaves the list before the money is credited, so a repeated request
                // is refused instead of paid again.
                const ManualReward reward = account.State<ManualRewards>().Take(request);
                platform.Credit(account, {Movement::Bonus, reward.Title, "manual_deposit", reward.Amount, 1});
                return Success(true);
              }));
  router.Post("/fund-api/playerWalletManual/rewardCancel",
              platform.ForPlayer([](Account& account, const HttpRequest& request) {
                // The returned reward is dropped: declining removes it without any credit.
                account.State<ManualRewards>().Take(request);
                return Success(true);
              }));

  router.Control("POST", "manual-reward", [&](const JsonValue& control) {
    // Only a missing or null value gets the fallback; an empty text is kept as it is.
    const auto text = [&](const char* key, const QString& otherwise) {
      return control[key].IsNull() ? otherwise : control[key].ToText();
    };
    Account& account = platform.Named(control);
    const ManualReward reward{platform.NewId("M"), control["amount"].ToDecimal(100),
                              text("title", "A gift for you"),
                              text("popUpTypeAfterClose", "EVERY_TIME_LOG_IN")};
    // The reward is stored before the push, so a client that asks for rewards on receiving it
    // finds this one.
    account.State<ManualRewards>().Waiting.push_back(reward);
    platform.Push(account, "MANUAL_BATCH_DEPOSIT_PLAYER_RECEIVE");
    return ManualRewardRecord(platform, reward);
  });
}
