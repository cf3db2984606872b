/*
 * Works out what an account's entries and audits amount to, and spreads the result of a game over
 * the money under audit. The sums are added up anew on each call, so no stored total has to be
 * kept in step with the lists.
 */
#include "platform/Ledger.h"

std::vector<Audit*> Ledger::OpenAudits() {
  std::vector<Audit*> open;
  for (Audit& audit : Audits)
    if (audit.IsOpen()) open.push_back(&audit);
  // False sorts before true, so the audit put first leads and bonuses come before deposits.
  // Deposits all get the same third value, which leaves their time to decide; the negated time
  // puts the newer of two equal bonuses first.
  std::ranges::stable_sort(open, {}, [](const Audit* audit) {
    const bool isDeposit = audit->Kind == Movement::Deposit;
    return std::tuple(!audit->IsPutFirst, isDeposit, isDeposit ? Decimal() : audit->Left(),
                      isDeposit ? audit->Time : -audit->Time);
  });
  return open;
}

void Ledger::TakeResult(Decimal result) {
  std::vector<Audit*> locked = OpenAudits();
  std::erase_if(locked, [](const Audit* audit) { return audit->IsFrozen; });
  // Losses run through the audits backwards and wins forwards. With a bonus of 50 and a deposit of
  // 100, a loss of 120 takes 100 from the deposit and 20 from the bonus. A win of 30 then gives 20
  // back to the bonus and 10 to the deposit.
  if (result < 0) std::ranges::reverse(locked);
  for (Audit* audit : locked) {
    const Decimal lost = std::clamp(audit->Lost - result, Decimal(), audit->Amount);
    result += lost - audit->Lost;
    audit->Lost = lost;
  }
}

// Frozen bonuses aren't in the balance yet, so they aren't taken off it.
Decimal Ledger::Withdrawable() const {
  Decimal free = Balance();
  for (const Audit& audit : Audits)
    if (audit.IsOpen() && !audit.IsFrozen) free -= std::max(audit.Amount - audit.Lost, Decimal());
  return std::max(free, Decimal());
}

Decimal Ledger::Frozen() const {
  Decimal sum;
  for (const Audit& audit : Audits)
    if (audit.IsOpen() && audit.IsFrozen) sum += audit.Amount;
  return sum;
}

Decimal Ledger::UnderAudit() const {
  Decimal sum;
  for (const Audit& audit : Audits)
    if (audit.IsOpen()) sum += audit.Amount;
  return sum;
}

std::vector<LedgerEntry> Ledger::Of(Movement kind, Period period) const {
  std::vector<LedgerEntry> found;
  for (const LedgerEntry& entry : Entries)
    if (entry.Kind == kind && period.Holds(entry.Time)) found.push_back(entry);
  return found;
}

Decimal Ledger::Sum(Movement kind, Period period) const {
  Decimal sum;
  for (const LedgerEntry& entry : Entries)
    if (entry.Kind == kind && period.Holds(entry.Time)) sum += entry.Amount.Abs();
  return sum;
}
