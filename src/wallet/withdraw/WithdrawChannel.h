#pragma once

// A channel through which the player can withdraw.

#include "services/wallet/QuickAmountModels.h"
#include "services/wallet/WithdrawModels.h"

struct WithdrawChannel {
  MonetaryInfoData MonetaryInfo;  // the player's account with it
  QString BonusCode;              // the channel's code in the list of greatest bonuses

  // The player's accounts whose channel the site has open, in the site's order.
  static std::vector<WithdrawChannel> ListOf(const FundAccountInfoData& accounts,
                                             const WithdrawListData& list);

  // The greatest bonus that this channel promises, in percent. 0 without one.
  Decimal BonusPercentIn(const std::vector<PayAccountMaxBonuData>& maxBonuses) const;

  // The channel's code in the request for its form and in an order.
  QString OrderCode() const {
    return MonetaryInfo.Code.isEmpty() ? MonetaryInfo.ChannelCode : MonetaryInfo.Code;
  }
  bool IsOutsideWallet() const { return MonetaryInfo.ChannelCode == u"vcpay"; }
  QString IconUrl() const;
};
