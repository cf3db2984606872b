/*
 * The interface through which screens read withdrawal data and submit withdrawals. The usual path
 * is the list of channels, then the form fields of the chosen one, then the submission; the audit
 * and bonus calls stand beside it and can be made in any order. Results arrive as an ApiReply
 * inside a Task, so a caller has to check for a missing reply and for failure before it uses the
 * data.
 */
#pragma once

// Money on its way out. After a withdrawal, no reply means that its outcome is unknown.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/PixModels.h"
#include "services/wallet/QuickAmountModels.h"
#include "services/wallet/WithdrawAuditModels.h"
#include "services/wallet/WithdrawModels.h"

namespace WithdrawService {

Task<ApiReply<WithdrawListData>> GetWithdrawListAsync();
Task<ApiReply<FundAccountInfoData>> GetFundAccountAsync();
// Throws std::invalid_argument for a null channelCode; channelTypeCode may be empty.
Task<ApiReply<WithdrawFieldsData>> GetWithdrawFieldsAsync(QString channelCode, QString channelTypeCode);
// A successful reply isn't yet an accepted withdrawal: ask HasFailed() of its data too.
Task<ApiReply<SubmitWithdrawResultData>> SubmitWithdrawAsync(const QString& channelCode,
                                                             const QString& channelTypeCode,
                                                             const Decimal& amount,
                                                             const AccountParameters& accountParams);
Task<ApiReply<bool>> UpdatePlayerAccountAsync(const QString& playerId, const QString& channelId,
                                              const AccountParameters& accountParams);

// A successful reply has data here, since a missing record is replaced by an empty one.
Task<ApiReply<ImmediateAuditData>> GetImmediateAuditResultAsync();
Task<ApiReply<std::vector<ActivityBonusAuditRateData>>> GetActivityBonusAuditRateAsync();
Task<ApiReply<std::vector<PayAccountMaxBonuData>>> GetAllWithdrawMaxBonus();
// Leave quickAmounts empty as an optional to name no particular amounts.
Task<ApiReply<QuickAmountBonus>> GetWithdrawQuickAmountBonusList(
    const QString& rechargeType, std::optional<std::vector<Decimal>> quickAmounts);
Task<ApiReply<std::vector<WinPlayerData>>> GetWithdrawSuccessPlayer();

// The older endpoints. Nothing in the client calls them.
Task<ApiReply<PixConfig>> GetPixConfig();
Task<ApiReply<PlayerPixAccount>> GetPlayerPixAccount();
Task<ApiReply<std::vector<PixAccountType>>> GetWithdrawAccountType();
Task<ApiReply<WithdrawSubmitData>> SubmitWithdraw(const WithdrawSubmitModel& model);

}  // namespace WithdrawService
