#include "platform/Ledger.h"

std::vector<Audit*> Ledger::OpenAudits() {
  std::vector<Audit*> open;
  for (Audit& audit : Audits)
    if (audit.IsOpen()) open.push_back(&audit);
  std::ranges::stable_sort(open, {}, [](const Audit* audit) {
    const bool isDeposit = audit->Kind == Movement::Deposit;
    return std::tuple(!audit->IsPutFirst, isDeposit, isDeposit ? Decimal() : audit->Left(),
                      isDeposit ? audit->Time : -audit->Time);
  });
  return open;
}

Decimal Ledger::Withdrawable() const {
  Decimal free = Balance();
  for (const Audit& audit : Audits)
    if (audit.IsOpen() && !audit.IsFrozen) free -= audit.Amount;
  return std::max(free, Decimal());
}

Decimal Ledger::Frozen() const {
  Decimal sum;
  for (const Audit& audit : Audits)
    if (audit.IsOpen() && audit.IsFrozen) sum += audit.Amount;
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
