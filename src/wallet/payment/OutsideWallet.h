#pragma once

// What the pages for deposits and withdrawals share in their dealings with the outside wallet.

#include "services/wallet/FundService.h"

namespace OutsideWallet {

// The wallet's own answer, which the platform passes on inside its reply. Without one all flags are false.
template <class Reply>
FundService::HobCheckEmailBindResult WalletAnswer(const Reply& reply) {
  if (!reply || !reply->IsSuccess() || !reply->Data || !reply->Data->ThirdPartyApiResult) return {};
  return *reply->Data->ThirdPartyApiResult;
}

// Opens the wallet's own page in the system browser. False if it can't be opened, which the player is told.
Task<bool> OpenPage(QString accountId, QString accountType);

}  // namespace OutsideWallet
