#include "account/Balances.h"

#include "activity/referral/ReferralWheel.h"
#include "platform/Area.h"

JsonValue Balances(Platform& platform, Account& account) {
  const Ledger& ledger = account.Ledger;
  const JsonValue wallet = JsonValue::Object({{"playerId", account.Id},
                                              {"balance", ledger.Balance()},
                                              {"platformWalletBalance", ledger.Balance()},
                                              {"gameWalletBalance", 0},
                                              {"canWithdrawAmount", ledger.Withdrawable()}});
  return JsonValue::Object({{"freezeBonus", ledger.UnderAudit()},
                            {"freezeBonusCardTotal", ledger.Frozen()},
                            {"usableCurrency", account.Coins},
                            {"availableTotal", ledger.Balance()},
                            {"availableBalanceResult", wallet},
                            {"recommendWallet", ReferralWheel::Wallet(platform, account)}});
}

SANDBOX_AREA(BalanceApi) {
  router.Get("/activity-api/activity/getAmountInfo",
             platform.ForPlayer(
                 [&](Account& account, const HttpRequest&) { return Success(Balances(platform, account)); }));
  router.Get("/activity-api/activity/getFreezeBonus",
             platform.ForPlayer(
                 [](Account& account, const HttpRequest&) { return Success(account.Ledger.Frozen()); }));
}
