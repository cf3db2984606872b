/*
 * Turns each deposit operation into one request: it picks the path, adds the query or body, and
 * names the type of the reply. Requests that carry a model as their body go through Call, and most
 * plain queries through FormCall. The calls that place an order or move money are marked Once(),
 * while the queries aren't. Most functions only build the request and return its task, so replies
 * and errors reach the caller unchanged; TellProviderWallet instead reduces them to a bool.
 */
#include "services/wallet/DepositService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/site/PublicConfig.h"
#include "services/wallet/WalletCalls.h"

namespace DepositService {
namespace {

using namespace WalletCalls;

struct ThirdPartyWalletRequest {
  QString ApiId;

  static constexpr auto Fields() {
    using Self = ThirdPartyWalletRequest;
    return std::tuple(Field("apiId", &Self::ApiId));
  }
};

// Only kNoAmount, which is -1, stands for no amount. A 0 is an amount like any other and is passed
// on as text.
std::optional<QString> AmountInQuery(const Decimal& amount) {
  if (amount == kNoAmount) return std::nullopt;
  return amount.ToString();
}

// Shared by the three provider wallet functions. The parameters are taken by value because the
// coroutine can outlive the caller's arguments: those functions return the task without awaiting
// it, and a reference could dangle.
Task<bool> TellProviderWallet(QString path, QString apiId) {
  try {
    const auto reply = co_await Call(path).Once().Post<JsonValue>(ThirdPartyWalletRequest{apiId});
    // Done needs a reply, a success code and data that doesn't deny it. The `true` is the fallback
    // of ToBool, for a successful reply whose data holds no plain yes or no.
    co_return reply && reply->IsSuccess() && reply->Data.ToBool(true);
  } catch (const std::exception& error) {
    Console::Warning(QString::fromUtf8(error.what()));
  }
  // An exception ends here after its warning, with the same `false` as a refusal or a missing
  // reply, so the caller can't tell them apart.
  co_return false;
}

}  // namespace

Task<ApiReply<std::vector<RechargeChannelsData>>> GetRechargeChannels(const Decimal& amount) {
  return FormCall(ApiPaths::RechargeChannelsUrl)
      .Query("amount", AmountInQuery(amount))
      .Get<std::vector<RechargeChannelsData>>();
}

Task<ApiReply<RechargeByChannelData>> GetRechargeByChannel(const QString& code, const Decimal& amount) {
  return FormCall(ApiPaths::RechargeByChannelUrl)
      .Query("code", code)
      .Query("amount", AmountInQuery(amount))
      .Get<RechargeByChannelData>();
}

Task<ApiReply<std::vector<TransferFieldData>>> GetGetFields(const QString& channelCode,
                                                            const QString& channelTypeCode) {
  auto call = FormCall(ApiPaths::GetFieldsUrl).Query("channelCode", channelCode);
  // The type code is optional, and an empty one is left out of the query. Query changes `call` in
  // place, so its result needn't be kept.
  if (!channelTypeCode.isEmpty()) call.Query("channelTypeCode", channelTypeCode);
  return call.Get<std::vector<TransferFieldData>>();
}

Task<ApiReply<std::vector<BankListData>>> GetBankList() {
  return FormCall(ApiPaths::BankListUrl).Get<std::vector<BankListData>>();
}

Task<ApiReply<std::vector<WinPlayerData>>> GetWinPlayer() {
  return FormCall(ApiPaths::GetWinPlayer).Get<std::vector<WinPlayerData>>();
}

Task<ApiReply<RechargePromos>> GetRechargePromos() {
  return FormCall(ApiPaths::RechargePromos).Post<RechargePromos>();
}

Task<ApiReply<QuickAmountBonus>> GetRechargeQuickAmountBonusList(
    const QString& rechargeType, std::optional<std::vector<Decimal>> quickAmounts) {
  return Call(ApiPaths::GetRechargeQuickAmountBonusUrl)
      .MayGiveNone()
      .Post<QuickAmountBonus>(QuickAmountPromosModel{rechargeType, std::move(quickAmounts)});
}

Task<ApiReply<std::vector<PayAccountMaxBonuData>>> GetAllPayAccountMaxBonus() {
  return FormCall(ApiPaths::GetAllPayAccountMaxBonusUrl).Get<std::vector<PayAccountMaxBonuData>>();
}

Task<ApiReply<std::vector<CashVoucherData>>> GetCanUseList() {
  return FormCall(ApiPaths::GetCanUseListUrl).Get<std::vector<CashVoucherData>>();
}

// Keep Once() on orders: without a reply the outcome is unknown, and sending again could place a
// second order.
Task<ApiReply<DepositPayLink>> SubmitPayAsync(const SubmitPayRequest& requestData) {
  return Call(ApiPaths::SubmitPayUrl).Once().Post<DepositPayLink>(requestData);
}

// The order is a copy, so that fields which don't suit the site can be cleared without touching
// the caller's.
Task<ApiReply<DepositPayLink>> SubmitReliefPayAsync(ReliefPayRequest order) {
  // As long as there is no site configuration, the site counts as not live, and both live fields
  // are dropped.
  const auto& site = PublicConfig::Current();
  const bool isLive = site && site->TemplateCode == TemplateCodeType::Live;
  // Only a `true` on a live site survives. There a `false` is cleared, and an empty optional,
  // which doesn't equal `false`, stays empty.
  if (!isLive || order.LiveRedeem == false) order.LiveRedeem.reset();
  if (!isLive) order.GiftSet.reset();
  // Only a null text stays out of the body.
  if (order.CashVoucherId.isEmpty()) order.CashVoucherId = QString();
  if (order.DistributedLockKey.isEmpty()) order.DistributedLockKey = QString();
  return Call(ApiPaths::ReliefPayUrl).Once().Post<DepositPayLink>(order);
}

Task<ApiReply<bool>> DeleteBurialPointAsync() {
  return FormCall(ApiPaths::DeleteBurialPointURL).Query("logParam", QStringLiteral("")).Delete<bool>();
}

Task<bool> FetchBalance(const QString& apiId) {
  return TellProviderWallet(ApiPaths::FetchBalance, apiId);
}

Task<bool> PostThirdPartyWalletToRecover(const QString& apiId) {
  return TellProviderWallet(ApiPaths::PostThirdPartyWalletToRecover, apiId);
}

Task<bool> PostThirdPartyWalletToDeposit(const QString& apiId) {
  return TellProviderWallet(ApiPaths::ThirdPartyWalletToDeposit, apiId);
}

Task<ApiReply<DepositData>> GetDepositData() {
  return FormCall(ApiPaths::GetDepositData).Get<DepositData>();
}

Task<ApiReply<DepositPayListData>> GetPayListAsync() {
  return Call(ApiPaths::PayListUrl).Get<DepositPayListData>();
}

Task<ApiReply<DepositPayLink>> SubmitDeposit(const QString& payAccountId, const Decimal& amount) {
  return Call(ApiPaths::SubmitDeposit)
      .Once()
      .MayGiveNone()
      .Post<DepositPayLink>(DepositPayModel{payAccountId, amount});
}

}  // namespace DepositService
