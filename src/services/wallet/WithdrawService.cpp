/*
 * Turns each wallet action into one HTTP call and hands back the reply as a task. The builders
 * from WalletCalls decide how an unreadable reply is treated: Call reports an error, while
 * MayGiveNone, which FormCall includes, yields none. Calls that change something at the server are
 * marked Once, those that only read are not. Most functions pass the task straight on; two are
 * coroutines, because they build a query step by step or amend the reply.
 */
#include "services/wallet/WithdrawService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/wallet/WalletCalls.h"

namespace WithdrawService {
namespace {

using namespace WalletCalls;

// The JSON body of SubmitWithdrawAsync. It stays in this unnamed namespace because callers pass
// the parts and never see the record.
struct SubmitWithdrawRequest {
  QString ChannelCode;
  QString ChannelTypeCode;
  Decimal Amount;
  // The values that the player entered in the channel's form, sent nested under accountParams and
  // not as keys of the body itself.
  AccountParameters AccountParams;

  static constexpr auto Fields() {
    using Self = SubmitWithdrawRequest;
    return std::tuple(Field("channelCode", &Self::ChannelCode),
                      Field("channelTypeCode", &Self::ChannelTypeCode), Field("amount", &Self::Amount),
                      Field("accountParams", &Self::AccountParams));
  }
};

// The body for changing a bound account. It names the channel by id, whereas a withdrawal names it
// by code, so the two can't be exchanged.
struct PlayerFundAccountEditRequest {
  QString PlayerId;
  QString ChannelId;
  AccountParameters AccountParams;

  static constexpr auto Fields() {
    using Self = PlayerFundAccountEditRequest;
    return std::tuple(Field("playerId", &Self::PlayerId), Field("channelId", &Self::ChannelId),
                      Field("accountParams", &Self::AccountParams));
  }
};

}  // namespace

Task<ApiReply<WithdrawListData>> GetWithdrawListAsync() {
  return Call(ApiPaths::GetWithdrawListURL).Get<WithdrawListData>();
}

Task<ApiReply<FundAccountInfoData>> GetFundAccountAsync() {
  return Call(ApiPaths::GetFundAccountURL).Get<FundAccountInfoData>();
}

// The texts are taken by value because this is a coroutine: they are kept in its frame, where a
// reference could outlive the caller's string.
Task<ApiReply<WithdrawFieldsData>> GetWithdrawFieldsAsync(QString channelCode, QString channelTypeCode) {
  // Only a null string is refused here. An empty one that isn't null passes and is sent as it is.
  if (channelCode.isNull()) throw std::invalid_argument("a withdrawal form needs its channel");
  auto call = Call(ApiPaths::GetWithdrawFieldsURL).Query("channelCode", channelCode);
  // isEmpty() is also true for a null string, so a channel without sub-types may pass either and
  // the parameter is left out.
  if (!channelTypeCode.isEmpty()) call.Query("channelTypeCode", channelTypeCode);
  co_return co_await call.Get<WithdrawFieldsData>();
}

Task<ApiReply<SubmitWithdrawResultData>> SubmitWithdrawAsync(const QString& channelCode,
                                                             const QString& channelTypeCode,
                                                             const Decimal& amount,
                                                             const AccountParameters& accountParams) {
  // Once, because a repeat after a lost reply could take the money a second time. MayGiveNone is
  // left off, so an unreadable reply surfaces as an error.
  return Call(ApiPaths::SubmitWithdrawURL)
      .Once()
      .Post<SubmitWithdrawResultData>(
          SubmitWithdrawRequest{channelCode, channelTypeCode, amount, accountParams});
}

Task<ApiReply<bool>> UpdatePlayerAccountAsync(const QString& playerId, const QString& channelId,
                                              const AccountParameters& accountParams) {
  // Changes stored data, so it is marked Once like the withdrawal itself.
  return Call(ApiPaths::UpdatePlayerAccountURL)
      .Once()
      .Post<bool>(PlayerFundAccountEditRequest{playerId, channelId, accountParams});
}

Task<ApiReply<ImmediateAuditData>> GetImmediateAuditResultAsync() {
  const auto reply = co_await Call(ApiPaths::GetImmediateAuditResultURL).Get<ImmediateAuditData>();
  // Where no turnover is owed, some servers send no data.
  if (reply && reply->IsSuccess() && !reply->Data) reply->Data = ImmediateAuditData();
  co_return reply;
}

Task<ApiReply<std::vector<ActivityBonusAuditRateData>>> GetActivityBonusAuditRateAsync() {
  return Call(ApiPaths::ActivityBonusAuditRateURL).Get<std::vector<ActivityBonusAuditRateData>>();
}

Task<ApiReply<std::vector<PayAccountMaxBonuData>>> GetAllWithdrawMaxBonus() {
  return FormCall(ApiPaths::GetAllWithdrawMaxBonusUrl).Get<std::vector<PayAccountMaxBonuData>>();
}

Task<ApiReply<QuickAmountBonus>> GetWithdrawQuickAmountBonusList(
    const QString& rechargeType, std::optional<std::vector<Decimal>> quickAmounts) {
  // A POST only because the amounts travel in the body. It changes nothing for the player, so it
  // goes without Once.
  return Call(ApiPaths::GetWithdrawQuickAmountBonusUrl)
      .MayGiveNone()
      .Post<QuickAmountBonus>(QuickAmountPromosModel{rechargeType, std::move(quickAmounts)});
}

Task<ApiReply<std::vector<WinPlayerData>>> GetWithdrawSuccessPlayer() {
  return FormCall(ApiPaths::GetWithdrawSuccessPlayer).Get<std::vector<WinPlayerData>>();
}

Task<ApiReply<PixConfig>> GetPixConfig() {
  return FormCall(ApiPaths::GetWithdrawPixConfig).Get<PixConfig>();
}

Task<ApiReply<PlayerPixAccount>> GetPlayerPixAccount() {
  return FormCall(ApiPaths::GetPlayerPixAccount).Get<PlayerPixAccount>();
}

Task<ApiReply<std::vector<PixAccountType>>> GetWithdrawAccountType() {
  return FormCall(ApiPaths::GetWithdrawAccountType).Get<std::vector<PixAccountType>>();
}

Task<ApiReply<WithdrawSubmitData>> SubmitWithdraw(const WithdrawSubmitModel& model) {
  // Both marks matter: Once guards against a second payout, and MayGiveNone lets an unreadable
  // answer come back as none, which the caller must not take for a refusal.
  return Call(ApiPaths::SubmitPixWithdraw).Once().MayGiveNone().Post<WithdrawSubmitData>(model);
}

}  // namespace WithdrawService
