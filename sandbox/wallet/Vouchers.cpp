/*
 * Tells a voucher's state, writes its record for the client and gives demo accounts a set of
 * samples. The state isn't stored but worked out from IsUsed and the clock at each call, and a
 * used voucher stays "USED" after its expiry.
 */
#include "wallet/Vouchers.h"

QString Voucher::Status() const {
  if (*IsUsed) return "USED";
  return ExpiresAt != 0 && ExpiresAt <= PlatformTime::Now() ? "EXPIRE" : "NOT_USE";
}

JsonValue Voucher::Record() const {
  return JsonValue::Object({{"id", Id},
                            {"type", Rate > 0 ? "RATE" : "FIXED"},
                            {"rate", Rate},
                            {"amount", Amount},
                            {"expireTime", ExpiresAt},
                            {"status", Status()},
                            {"sourceType", IsFromRegistration ? "REGISTER" : "RECHARGE"}});
}

Vouchers::Vouchers(Account& account) {
  if (!account.IsDemo) return;
  const auto endOf = [](int day) { return PlatformTime::Day(day).Until - 1000; };
  All = {{"V1", 50, 0, endOf(2)}, {"V2", 0, 0.05_m, endOf(6)}, {"V3", 20, 0, 0, true}};
  // These are all past their expiry, and every second one is used: age 1 gives V4 with 20, unused,
  // and age 2 gives V5 with 30, used.
  for (int age = 1; age <= 22; ++age)
    All.push_back({"V" + QString::number(3 + age), 10 * (age % 5 + 1), 0, endOf(-age), false,
                   std::make_shared<bool>(age % 2 == 0)});
}

// The pointer leads into All, so adding or removing vouchers can make it invalid.
Voucher* Vouchers::Find(const QString& id) {
  const auto found = std::ranges::find(All, id, &Voucher::Id);
  return found == All.end() ? nullptr : &*found;
}
