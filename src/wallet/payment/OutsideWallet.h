#pragma once

// What deposits and withdrawals both need of the outside wallet.

#include "services/wallet/FundService.h"

namespace OutsideWallet {

// All false unless the platform has passed an answer on.
template <class Reply>
FundService::HobCheckEmailBindResult WalletAnswer(const Reply& reply) {
  if (!reply || !reply->IsSuccess() || !reply->Data || !reply->Data->ThirdPartyApiResult)
    return {.Success = false};
  return *reply->Data->ThirdPartyApiResult;
}

// The wallet's own page, in the system browser. The player is told when it can't be opened.
Task<bool> OpenPage(QString accountId, QString accountType);

}  // namespace OutsideWallet
