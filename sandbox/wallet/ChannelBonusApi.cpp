// Tells the wallet's pages which bonuses the channels and amounts bring. The orders pay exactly these.

#include "platform/Area.h"
#include "wallet/Channels.h"

namespace {

// The figure is the percentage of the amount that arrives with the bonus included: a rule of 5
// percent gives 105, and one of 0 gives 100. Asking On() for the rule keeps out a rebate that
// isn't in force now.
template <class Channel>
HttpReply LargestBonuses(Platform& platform, const std::vector<Channel>& channels) {
  JsonValue records = JsonValue::Array();
  for (const Channel& channel : channels)
    records.Append(JsonValue::Object({{"payAccountName", channel.Name},
                                      {"payChannelCode", channel.Code},
                                      {"maxBonus", channel.Bonus.On(platform).Percent + 100}}));
  return Success(records);
}

// The caller passes on whatever the search for the channel found. Null is refused here, before the
// channel is used.
template <class Channel>
HttpReply BonusesOfAmounts(Platform& platform, const Channel* channel, const HttpRequest& request) {
  if (!channel) throw Refused("This channel is closed");
  const ChannelBonus& rule = channel->Bonus.On(platform);
  const JsonValue amounts = request.Field("quickAmounts");
  JsonValue records = JsonValue::Array();
  for (const JsonValue& amount : amounts.Items()) {
    const Decimal bonus = rule.PaidOn(amount.ToDecimal()).Amount;
    // An amount that earns nothing gets no record, so the reply can be shorter than the list that
    // was asked about.
    if (bonus <= 0) continue;
    JsonValue record = JsonValue::Object({{"amount", amount},
                                          {"activityName", rule.Title},
                                          {"activityType", rule.ActivityType},
                                          {rule.IsRebate() ? "perRebateBonusAmount" : "bonusAmount", bonus}});
    if (rule.IsRebate()) {
      // At the ceiling the percentage no longer describes the bonus, so it is sent as a fixed sum
      // with a rate of zero. With 2 percent and a ceiling of 2000, an amount of 50000 earns 1000
      // as "rate", while 150000 would earn 3000 and is sent as 2000, "fixed". An amount that
      // reaches the ceiling exactly counts as fixed too.
      const bool isCapped = bonus == rule.Ceiling;
      record.Set("perRebateBonusType", isCapped ? "fixed" : "rate");
      record.Set("perRebateBonusRate", isCapped ? Decimal() : rule.Percent);
    }
    records.Append(record);
  }
  return Success(JsonValue::Object({{"rechargeType", channel->Code}, {"amountBonuses", records}}));
}

}  // namespace

SANDBOX_AREA(ChannelBonusApi) {
  router.Get("/activity-api/recharge/getAllPayAccountMaxBonus",
             [&](const HttpRequest&) { return LargestBonuses(platform, DepositChannels()); });
  router.Get("/activity-api/withdraw/getAllWithdrawMaxBonus",
             [&](const HttpRequest&) { return LargestBonuses(platform, WithdrawChannels()); });
  router.Post("/activity-api/recharge/quickAmountBonus", [&](const HttpRequest& request) {
    return BonusesOfAmounts(platform, FindDepositChannel(request.Needed("rechargeType").ToText()), request);
  });
  router.Post("/activity-api/withdraw/quickAmountBonus", [&](const HttpRequest& request) {
    // Withdrawals name their channel under "rechargeType" as well.
    return BonusesOfAmounts(platform, FindWithdrawChannel(request.Needed("rechargeType").ToText()), request);
  });
  router.Post("/activity-api/recharge/rechargePromos", [&](const HttpRequest&) {
    JsonValue codes = JsonValue::Array();
    // Lists the channels whose bonus is in force at this moment, so the answer can change as
    // activities start and end.
    for (const DepositChannel& channel : DepositChannels())
      if (channel.Bonus.On(platform).Percent > 0) codes.Append(channel.Code);
    return Success(JsonValue::Object({{"allRechargeType", false}, {"rechargeTypes", codes}}));
  });
}
