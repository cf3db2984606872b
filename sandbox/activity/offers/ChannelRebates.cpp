// Activities that tell of the channels' rebates. The orders themselves pay them.

#include "activity/offers/Terms.h"
#include "wallet/Channels.h"

namespace Offers::ChannelRebates {

// Serves deposit and withdrawal channels alike, since both have a Code and a Bonus. A channel
// whose bonus isn't a rebate gets no row. The members for first deposits are zero because the
// rebate is the same each time.
template <class Channel>
JsonValue RowsOf(const std::vector<Channel>& channels) {
  JsonValue rows = JsonValue::Array();
  for (const Channel& channel : channels) {
    if (!channel.Bonus.IsRebate()) continue;
    // A channel has one threshold and one percentage, but the client reads a list of tiers, so
    // they are wrapped as a list of one.
    const Tier tiers[] = {{channel.Bonus.From, channel.Bonus.Percent}};
    rows.Append(JsonValue::Object({{"active", true},
                                   {"channel", channel.Code},
                                   {"channelImagePath", "/demo/pay/" + channel.Code + ".png"},
                                   {"firstBonusType", "fixed"},
                                   {"firstBonus", 0},
                                   {"dayFirstBonusType", "fixed"},
                                   {"dayFirstBonus", 0},
                                   {"perBonusType", "rate"},
                                   {"perBonusList", TierRecords(tiers, "amount")},
                                   {"dayPerBonusCountLimit", 0},
                                   {"recommendTag", channel.Code == "usdt"}}));
  }
  return rows;
}

// Fills in the activity's replies. The names of their members begin with the key.
void Describe(Activity& activity, const QString& key, const JsonValue& rows) {
  // Both replies are built once, at registration, and the hooks keep copies of them. Id, type, art
  // and description therefore have to be set before Describe is called; a later change to them
  // wouldn't show in the replies. The key "perRechargeRebate" leads to the members
  // "perRechargeRebateDetailVo" and "perRechargeRebateResult".
  const JsonValue terms = JsonValue::Object({{"type", activity.Type},
                                             {"activityPopImage", activity.Picture()},
                                             {"activityName", activity.Name()},
                                             {"activityDescription", activity.Description},
                                             {"rebateType", "single"},
                                             {"rankIds", ""},
                                             {"allRank", true},
                                             {"allWay", false},
                                             {"detailList", rows}});
  const JsonValue summary = JsonValue::Object({{"activityId", activity.Id},
                                               {"activityType", activity.Type},
                                               {"activityName", activity.Name()},
                                               {"ways", rows}});
  // The hooks ignore the player, so guests and players are told the same terms.
  activity.Detail = [=](Platform&, Account*, JsonValue& detail) { detail.Set(key + "DetailVo", terms); };
  activity.Participation = [=](Platform&, Account&, JsonValue& result) {
    result.Set(key + "Result", summary);
  };
}

SANDBOX_ACTIVITY(DepositRebate) {
  activity.Id = "deposit-rebate";
  activity.Type = "per_recharge_rebate";
  activity.Art = {"Deposit Rebate", "Up to 3% on every deposit", Emblem::Chips, Emblem::Coins, 176, 44};
  activity.Description =
      "<p>Deposit through one of these channels, and its rebate arrives with your money. Every time.</p>";
  activity.Order = 42;
  // This call comes last because it reads the fields set above.
  Describe(activity, "perRechargeRebate", RowsOf(DepositChannels()));
}

SANDBOX_ACTIVITY(WithdrawalRebate) {
  activity.Id = "withdrawal-rebate";
  activity.Type = "per_withdraw_rebate";
  activity.Art = {"Withdrawal Rebate", "Up to 2% when you cash out", Emblem::Coins, Emblem::Bolt, 232, 160};
  activity.Description =
      "<p>Withdraw through one of these channels, and its rebate is added to your balance when we pay "
      "you.</p>";
  activity.Order = 44;
  Describe(activity, "perWithdrawRebate", RowsOf(WithdrawChannels()));
}

// The highest ceiling is worked out anew for each request, from the bonus as it stands on this
// platform. All deposit channels take part, not just those with a rebate. The search starts at
// zero, so that is the answer when no channel offers more. The request isn't tied to a player.
SANDBOX_AREA(ChannelRebates) {
  router.Get("/activity-api/recharge/getMaxBonusWithAllChannel", [&](const HttpRequest&) {
    Decimal most;
    for (const DepositChannel& channel : DepositChannels())
      most = std::max(most, channel.Bonus.On(platform).Ceiling);
    return Success(most);
  });
}

}  // namespace Offers::ChannelRebates
