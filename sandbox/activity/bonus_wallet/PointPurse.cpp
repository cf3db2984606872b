/*
 * Keeps points in lots and moves them between three lists: held, spent and lapsed. Spending and
 * lapsing both work from the front of the held lots, so lots have to be added in order of time.
 * Lapsed lots stay in the held sum until DropLapsed is called, so callers do that before they
 * trust Held or spend.
 */
#include "activity/bonus_wallet/PointPurse.h"

#include "server/Http.h"

// A lot lapses at the last moment of the seventh day after its own. For one dated two days ago,
// daysAgo is 2 and the end is that of Day(5). Amounts of zero or less add no lot.
void PointPurse::Add(const Decimal& amount, qint64 time) {
  const auto daysAgo = static_cast<int>((PlatformTime::Day().Until - 1 - time) / PlatformTime::kDay);
  if (amount > 0) held_.push_back({amount, time, PlatformTime::Day(7 - daysAgo).Until - 1, time});
}

// The check comes before any change, so a refusal leaves the purse as it was, and the loop can't
// run out of lots. Spending 9 from lots of 5 and 8 uses up the first, leaves 4 in the second and
// records two spent lots.
void PointPurse::Spend(const Decimal& amount, qint64 time) {
  if (amount > Held()) throw Refused("You don't have that many.");
  for (Decimal left = amount; left > 0;) {
    Lot& lot = held_.front();
    const Decimal taken = std::min(left, lot.Amount);
    spent_.push_back({taken, lot.CreatedAt, lot.LapsesAt, time});
    left -= taken;
    lot.Amount -= taken;
    if (lot.Amount.IsZero()) held_.erase(held_.begin());
  }
}

Decimal PointPurse::DropLapsed() {
  Decimal lost;
  while (!held_.empty() && held_.front().LapsesAt < PlatformTime::Now()) {
    Lot& lot = lapsed_.emplace_back(held_.front());
    // The change is dated to the moment of lapsing, not to the later one at which it was noticed.
    lot.ChangedAt = lot.LapsesAt;
    lost += lot.Amount;
    held_.erase(held_.begin());
  }
  return lost;
}

Decimal PointPurse::Held() const {
  Decimal sum;
  for (const Lot& lot : held_) sum += lot.Amount;
  return sum;
}

Decimal PointPurse::LapsingToday() const {
  Decimal sum;
  for (const Lot& lot : held_)
    if (PlatformTime::Day().Holds(lot.LapsesAt)) sum += lot.Amount;
  return sum;
}

std::vector<JsonValue> PointPurse::Records(const QString& status) const {
  if (status != "canUse" && status != "hasUse" && status != "expire")
    throw Refused("There is no such status");
  std::vector<JsonValue> records;
  for (const Lot& lot : status == "canUse" ? held_ : status == "hasUse" ? spent_ : lapsed_) {
    records.push_back(JsonValue::Object({{"point", lot.Amount},
                                         {"createDate", lot.CreatedAt},
                                         {"expireDate", lot.LapsesAt},
                                         {"updateTime", lot.ChangedAt}}));
  }
  std::ranges::reverse(records);
  return records;
}
