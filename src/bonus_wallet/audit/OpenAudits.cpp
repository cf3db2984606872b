/*
 * Filters the audit rows down to those that still hold something back, judged by the TurnoverGoal
 * of each.
 */
#include "bonus_wallet/audit/OpenAudits.h"

#include "bonus_wallet/cards/TurnoverGoal.h"

std::vector<UnauditedData> OpenAudits(const ImmediateAuditData& audit, TransactionType kind) {
  std::vector<UnauditedData> rows;
  for (const UnauditedData& row : audit.UnauditedDatas) {
    const TurnoverGoal goal = TurnoverGoal::Of(row);
    // A deposit without a fee is left out even if its turnover is open; a bonus with an amount of
    // 0 is not.
    const bool isFree = row.TransactionType == TransactionType::Deposit && goal.Amount <= 0;
    const bool isOfKind = kind == TransactionType::All || kind == row.TransactionType;
    if (isOfKind && goal.Needed > 0 && !goal.IsReached() && !isFree) rows.push_back(row);
  }
  return rows;
}
