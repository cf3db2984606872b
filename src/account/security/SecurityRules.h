#pragma once

// What the security centre says about an account.

#include "core/api/ApiResult.h"
#include "services/account/PlayerModels.h"
#include "services/site/PublicConfig.h"
#include "services/wallet/WithdrawModels.h"

enum class SecurityLevel { Unknown, VeryWeak, Moderate, Highest };

// What the row of a phone number or a mail address shows.
struct ContactState {
  bool IsBound = false;
  bool IsPassed = false;

  bool HasButton(bool hasReward) const { return !IsPassed || hasReward; }
  const char* ButtonKey() const;
};

namespace SecurityRules {

// Counts the phone, the withdrawal account and the password, as far as they apply. Each argument may be null.
SecurityLevel LevelOf(const Ref<PublicConfig>& site, const Ref<PlayerInfoData>& player,
                      const Ref<FundAccountInfoData>& accounts);
ContactState PhoneOf(const Ref<PlayerInfoData>& player);
// On a site without a mail server every address passes, as it can't be verified.
ContactState EmailOf(const Ref<PlayerInfoData>& player, bool hasMailServer);
// Whether the mail address has a row. Only one that is in order has, because no operation of the platform
// binds or verifies an address.
bool ShowsEmail(const Ref<PublicConfig>& site, const Ref<PlayerInfoData>& player);
bool OffersAccounts(const Ref<PublicConfig>& site, const Ref<FundAccountInfoData>& accounts);

}  // namespace SecurityRules
