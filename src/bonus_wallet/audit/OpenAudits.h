#pragma once

#include "services/wallet/WithdrawAuditModels.h"

// The rows of that kind that still cost something at a withdrawal, in their order.
std::vector<UnauditedData> OpenAudits(const ImmediateAuditData& audit, TransactionType kind);
