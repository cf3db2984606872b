#include "wallet/withdraw/WithdrawChannel.h"

#include "core/assets/FilePathMgr.h"

namespace {

bool IsOffered(const MonetaryInfoData& account, const std::vector<MonetaryInfoData>& offers) {
  return !account.ChannelId.isEmpty() && std::ranges::any_of(offers, [&](const MonetaryInfoData& offer) {
    return offer.ChannelId == account.ChannelId || offer.Id == account.ChannelId;
  });
}

WithdrawChannel ChannelOf(MonetaryInfoData account, const std::vector<PayAccountMaxBonuData>& maxBonuses) {
  const auto bonus =
      std::ranges::find(maxBonuses, account.ChannelCode, &PayAccountMaxBonuData::PayChannelCode);
  if (account.ChannelCode == u"bankcard") account.ChannelCode = "bank";
  return {std::move(account), bonus == maxBonuses.end() ? Decimal() : bonus->MaxBonus - 100};
}

}  // namespace

std::vector<WithdrawChannel> WithdrawChannel::ListOf(const FundAccountInfoData& accounts,
                                                     const WithdrawListData& list,
                                                     const std::vector<PayAccountMaxBonuData>& maxBonuses) {
  std::vector<WithdrawChannel> channels;
  for (const MonetaryInfoData& account : accounts.CryptoDatas)
    if (IsOffered(account, list.CryptoDatas)) channels.push_back(ChannelOf(account, maxBonuses));
  for (const MonetaryInfoData& account : accounts.FiatDatas)
    if (IsOffered(account, list.FiatDatas)) channels.push_back(ChannelOf(account, maxBonuses));
  std::ranges::stable_sort(channels, {},
                           [](const WithdrawChannel& channel) { return channel.MonetaryInfo.OrderNum; });
  return channels;
}

QString WithdrawChannel::IconUrl() const {
  return FilePathMgr::GetFullImaegPath(
      FilePathMgr::GetChannelImagePath(MonetaryInfo.FullImagePath, MonetaryInfo.ChannelCode));
}
