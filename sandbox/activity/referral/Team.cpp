#include "activity/referral/Team.h"

#include <QSet>

namespace {

struct ClaimedCommission {
  explicit ClaimedCommission(Account& account) : HasPastToMark(account.IsDemo) {}

  bool HasPastToMark;
  // The entries of the members' ledgers whose commission has been claimed.
  QSet<QString> EntryIds;
};

Decimal CommissionOn(const LedgerEntry& entry, int level) {
  const Decimal rate = entry.Kind == Movement::Bet       ? Team::BetRate()
                       : entry.Kind == Movement::Deposit ? Team::DepositRate()
                                                         : 0;
  return (entry.Amount.Abs() * rate / (1 << (level - 1))).Truncate(2);
}

}  // namespace

Team::Team(Platform& platform, Account& leader) : leader_(leader) {
  members_.push_back({&leader, 0});
  for (size_t i = 0; i < members_.size() && members_[i].Level < kLevels; ++i)
    for (const Account* invited : platform.Accounts.ReferredBy(*members_[i].Player))
      members_.push_back({invited, members_[i].Level + 1});
  members_.erase(members_.begin());
  std::ranges::stable_sort(members_, std::greater(),
                           [](const TeamMember& member) { return member.Player->CreatedAt; });

  if (std::exchange(leader.State<ClaimedCommission>().HasPastToMark, false))
    MarkClaimed({0, PlatformTime::Day(-1).From});
}

int64_t Team::CountOn(int level) const {
  return std::ranges::count(members_, level, &TeamMember::Level);
}

JsonValue Team::Levels() const {
  JsonValue levels;
  for (int level = 1; level <= kLevels; ++level)
    levels.Append(JsonValue::Object({{"levelId", QString::number(level)}, {"levelNum", CountOn(level)}}));
  return levels;
}

Decimal Team::CommissionFrom(const TeamMember& member) {
  Decimal sum;
  for (const LedgerEntry& entry : member.Player->Ledger.Entries) sum += CommissionOn(entry, member.Level);
  return sum;
}

std::vector<Settlement> Team::Settlements(Period period) const {
  std::map<std::pair<QString, bool>, Settlement> days;
  for (const TeamMember& member : members_) {
    for (const LedgerEntry& entry : member.Player->Ledger.Entries) {
      const Decimal amount = CommissionOn(entry, member.Level);
      if (amount.IsZero() || !period.Holds(entry.Time)) continue;
      const bool isClaimed = leader_.State<ClaimedCommission>().EntryIds.contains(entry.Id);
      Settlement& day = days[{PlatformTime::Format(entry.Time, "yyyyMMdd"), isClaimed}];
      day = {std::max(day.Time, entry.Time), day.Amount + amount, isClaimed};
    }
  }
  std::vector<Settlement> settlements;
  for (const auto& day : days) settlements.push_back(day.second);
  std::ranges::sort(settlements, std::greater(), &Settlement::Time);
  return settlements;
}

Decimal Team::Unclaimed() const {
  Decimal sum;
  for (const Settlement& settlement : Settlements())
    if (!settlement.IsClaimed) sum += settlement.Amount;
  return sum;
}

void Team::MarkClaimed(Period period) {
  for (const TeamMember& member : members_)
    for (const LedgerEntry& entry : member.Player->Ledger.Entries)
      if (period.Holds(entry.Time)) leader_.State<ClaimedCommission>().EntryIds.insert(entry.Id);
}
