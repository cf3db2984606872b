#include "kit/forms/ChannelNames.h"

#include "data/DataOrToast.h"
#include "services/wallet/DepositService.h"

Task<ChannelNames> ChannelNames::Load() {
  ChannelNames names;
  const auto channels = co_await DataOrToast("the names of the payment channels",
                                             DepositService::GetRechargeChannels(DepositService::kNoAmount));
  for (const RechargeChannelsData& channel : channels) names.names_[channel.Code] = channel.Name;
  co_return names;
}

QString ChannelNames::Of(const QString& code) const {
  const auto found = names_.find(code);
  return found == names_.end() || found->second.isEmpty() ? code.toUpper() : found->second;
}
