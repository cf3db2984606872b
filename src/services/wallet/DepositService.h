#pragma once

// Money on its way in. After an order, no reply means that its outcome is unknown.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/wallet/CashVoucherData.h"
#include "services/wallet/DepositChannelModels.h"
#include "services/wallet/DepositOrderModels.h"
#include "services/wallet/PixModels.h"
#include "services/wallet/QuickAmountModels.h"

namespace DepositService {

inline constexpr Decimal kNoAmount = -1;

Task<ApiReply<std::vector<RechargeChannelsData>>> GetRechargeChannels(const Decimal& amount);
Task<ApiReply<RechargeByChannelData>> GetRechargeByChannel(const QString& code, const Decimal& amount);
Task<ApiReply<std::vector<TransferFieldData>>> GetGetFields(const QString& channelCode,
                                                            const QString& channelTypeCode);
Task<ApiReply<std::vector<BankListData>>> GetBankList();
Task<ApiReply<std::vector<WinPlayerData>>> GetWinPlayer();

// Nothing in the client calls it.
Task<ApiReply<RechargePromos>> GetRechargePromos();
Task<ApiReply<QuickAmountBonus>> GetRechargeQuickAmountBonusList(
    const QString& rechargeType, std::optional<std::vector<Decimal>> quickAmounts);
Task<ApiReply<std::vector<PayAccountMaxBonuData>>> GetAllPayAccountMaxBonus();
Task<ApiReply<std::vector<CashVoucherData>>> GetCanUseList();

Task<ApiReply<DepositPayLink>> SubmitPayAsync(const SubmitPayRequest& requestData);
Task<ApiReply<DepositPayLink>> SubmitReliefPayAsync(ReliefPayRequest order);
// Tells the server that the paid orders' tracking records have arrived.
Task<ApiReply<bool>> DeleteBurialPointAsync();

// For the wallet of a game provider: these fetch the balance back, recover it, and move a deposit into it.
// They never fail, and give whether the server says that it is done.
Task<bool> FetchBalance(const QString& apiId);
// Nothing in the client calls it.
Task<bool> PostThirdPartyWalletToRecover(const QString& apiId);
Task<bool> PostThirdPartyWalletToDeposit(const QString& apiId);

// The older endpoints. Nothing in the client calls them.
Task<ApiReply<DepositData>> GetDepositData();
Task<ApiReply<DepositPayListData>> GetPayListAsync();
Task<ApiReply<DepositPayLink>> SubmitDeposit(const QString& payAccountId, const Decimal& amount);

}  // namespace DepositService
