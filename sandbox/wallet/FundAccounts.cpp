/*
 * Gives a demo account one bound bank account under channel id "1", and looks up bound accounts by
 * channel id.
 */
#include "wallet/FundAccounts.h"

FundAccounts::FundAccounts(Account& account) {
  if (!account.IsDemo) return;
  Bound["1"] = {
      {"name", "Demo Player"}, {"bankId", "1"}, {"account", "000012345678"}, {"branchCode", "DEMO0001234"}};
}

FormValues FundAccounts::Of(const WithdrawChannel& channel) const {
  const auto found = Bound.find(channel.Id);
  return found == Bound.end() ? FormValues() : found->second;
}
