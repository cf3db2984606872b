#include "kit/forms/ChannelNames.h"

#include "engine/Guard.h"
#include "services/wallet/DepositService.h"

Task<ChannelNames> ChannelNames::Load() {
  ChannelNames names;
  try {
    const auto reply = co_await DepositService::GetRechargeChannels(DepositService::kNoAmount);
    if (!reply || !reply->IsSuccess()) co_return names;
    for (const RechargeChannelsData& channel : reply->Data) names.names_[channel.Code] = channel.Name;
  } catch (...) {
    LogError("the names of the payment channels", std::current_exception());
  }
  co_return names;
}

QString ChannelNames::Of(const QString& code) const {
  const auto found = names_.find(code);
  return found == names_.end() || found->second.isEmpty() ? code.toUpper() : found->second;
}
