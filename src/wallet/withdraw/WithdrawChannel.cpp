/*
 * Joins the player's accounts with the channels that the site offers, crypto with crypto and fiat
 * with fiat, and sorts what is left. Each account is copied into its channel, so the result
 * doesn't depend on the lists it came from.
 */
#include "wallet/withdraw/WithdrawChannel.h"

#include "core/assets/FilePathMgr.h"

namespace {

bool IsOffered(const MonetaryInfoData& account, const std::vector<MonetaryInfoData>& offers) {
  // An offer matches by its ChannelId or by its own Id. An account without a channel id matches
  // none.
  return !account.ChannelId.isEmpty() && std::ranges::any_of(offers, [&](const MonetaryInfoData& offer) {
    return offer.ChannelId == account.ChannelId || offer.Id == account.ChannelId;
  });
}

WithdrawChannel ChannelOf(MonetaryInfoData account) {
  const QString code = account.ChannelCode;
  // Only the account's code is renamed. BonusCode stays bankcard, the code to look for among the
  // bonuses.
  if (code == u"bankcard") account.ChannelCode = "bank";
  return {std::move(account), code};
}

}  // namespace

std::vector<WithdrawChannel> WithdrawChannel::ListOf(const FundAccountInfoData& accounts,
                                                     const WithdrawListData& list) {
  std::vector<WithdrawChannel> channels;
  for (const MonetaryInfoData& account : accounts.CryptoDatas)
    if (IsOffered(account, list.CryptoDatas)) channels.push_back(ChannelOf(account));
  for (const MonetaryInfoData& account : accounts.FiatDatas)
    if (IsOffered(account, list.FiatDatas)) channels.push_back(ChannelOf(account));
  // Stable, so with equal OrderNum crypto stays before fiat.
  std::ranges::stable_sort(channels, {},
                           [](const WithdrawChannel& channel) { return channel.MonetaryInfo.OrderNum; });
  return channels;
}

Decimal WithdrawChannel::BonusPercentIn(const std::vector<PayAccountMaxBonuData>& maxBonuses) const {
  const auto bonus = std::ranges::find(maxBonuses, BonusCode, &PayAccountMaxBonuData::PayChannelCode);
  // MaxBonus counts the amount itself as 100, so 105 means a bonus of 5 percent.
  return bonus == maxBonuses.end() ? Decimal() : bonus->MaxBonus - 100;
}

QString WithdrawChannel::IconUrl() const {
  return FilePathMgr::GetFullImaegPath(
      FilePathMgr::GetChannelImagePath(MonetaryInfo.FullImagePath, MonetaryInfo.ChannelCode));
}
