#pragma once

// A channel through which the player can withdraw.

#include "services/wallet/QuickAmountModels.h"
#include "services/wallet/WithdrawModels.h"

struct WithdrawChannel {
  MonetaryInfoData MonetaryInfo;  // the player's account with it
  QString BonusCode;              // by which the greatest bonuses name it

  // The player's accounts whose channel the site has open, in the site's order.
  static std::vector<WithdrawChannel> ListOf(const FundAccountInfoData& accounts,
                                             const WithdrawListData& list);

  // 0 for none.
  Decimal BonusPercentIn(const std::vector<PayAccountMaxBonuData>& maxBonuses) const;

  // By which its form is asked for and its order placed.
  QString OrderCode() const {
    return MonetaryInfo.Code.isEmpty() ? MonetaryInfo.ChannelCode : MonetaryInfo.Code;
  }
  bool IsOutsideWallet() const { return MonetaryInfo.ChannelCode == u"vcpay"; }
  QString IconUrl() const;
};
