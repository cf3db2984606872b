/*
 * Loads the channels' names from the deposit service with a limit on the wait, and looks them up
 * by code.
 */
#include "kit/forms/ChannelNames.h"

#include "data/DataOrToast.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "services/wallet/DepositService.h"

Task<ChannelNames> ChannelNames::Load() {
  const auto channels = co_await ResultWithin(
      kAsidePatienceMilliseconds, Quietly([] {
        return DataOrToast("the names of the payment channels",
                           DepositService::GetRechargeChannels(DepositService::kNoAmount));
      }));
  ChannelNames names;
  // If a code comes twice, the later name stays.
  for (const RechargeChannelsData& channel : channels) names.names_[channel.Code] = channel.Name;
  co_return names;
}

QString ChannelNames::Of(const QString& code) const {
  const auto found = names_.find(code);
  // An empty name counts as none, so "upi" gives "UPI".
  return found == names_.end() || found->second.isEmpty() ? code.toUpper() : found->second;
}
