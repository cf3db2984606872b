/*
 * Sends the requests for manual rewards and for the outside wallet, with small request structs
 * that give the bodies their JSON keys. RewardInfo lists the rewards, and a RecordId from that
 * list then goes to RewardAsync or RewardCancel. Those two are marked Once(), while the lookups
 * aren't. Only RewardInfo handles an error itself; the other functions hand their task straight to
 * the caller.
 */
#include "services/wallet/FundService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/wallet/WalletCalls.h"

namespace FundService {
namespace {

using namespace WalletCalls;

// The body of both RewardAsync and RewardCancel, which differ only in their path.
struct PlayerWalletManualRewardRequestData {
  QString RecordId;

  static constexpr auto Fields() {
    using Self = PlayerWalletManualRewardRequestData;
    return std::tuple(Field("recordId", &Self::RecordId));
  }
};

struct HobCheckEmailBindingRequestData {
  QString AccountId;
  QString AccountType;

  static constexpr auto Fields() {
    using Self = HobCheckEmailBindingRequestData;
    return std::tuple(Field("accountId", &Self::AccountId), Field("accountType", &Self::AccountType));
  }
};

// Adds ApiType to the two fields of the binding check, since one path serves several kinds of
// question.
struct HobInfoRequestData {
  QString AccountId;
  QString AccountType;
  QString ApiType;

  static constexpr auto Fields() {
    using Self = HobInfoRequestData;
    return std::tuple(Field("accountId", &Self::AccountId), Field("accountType", &Self::AccountType),
                      Field("apiType", &Self::ApiType));
  }
};

}  // namespace

Task<ApiReply<std::vector<PlayerWalletManualRewardInfoResult>>> RewardInfo() {
  using Rewards = std::vector<PlayerWalletManualRewardInfoResult>;
  try {
    // The await must stay inside the `try`: returning the task unawaited would let a JsonError
    // surface in the caller, past the handler.
    co_return co_await Call(ApiPaths::GetRewardInfoUrl).AsForm().Get<Rewards>();
  } catch (const JsonError&) {
    // Only unreadable JSON ends here. Other exceptions still reach the caller, who must also tell
    // this reply without a code from an empty list of rewards.
    co_return ApiReply<Rewards>::Make();
  }
}

// A reward is claimed by its record, and Once() keeps this apart from the lookups, which change
// nothing by their name.
Task<ApiReply<JsonValue>> RewardAsync(const QString& recordId) {
  return Call(ApiPaths::RewardUrl).Once().Post<JsonValue>(PlayerWalletManualRewardRequestData{recordId});
}

Task<ApiReply<JsonValue>> RewardCancel(const QString& recordId) {
  return Call(ApiPaths::RewardCancelUrl)
      .Once()
      .Post<JsonValue>(PlayerWalletManualRewardRequestData{recordId});
}

Task<ApiReply<HobCheckEmailBindingResult>> GetHobCheckEmailBinding(const QString& accountId,
                                                                   const QString& accountType) {
  return Call(ApiPaths::GetHobCheckEmailBinding)
      .Post<HobCheckEmailBindingResult>(HobCheckEmailBindingRequestData{accountId, accountType});
}

Task<ApiReply<HobInfoResult>> GetHobInfo(const QString& accountId, const QString& accountType,
                                         const QString& apiType) {
  return Call(ApiPaths::GetHobInfo).Post<HobInfoResult>(HobInfoRequestData{accountId, accountType, apiType});
}

Task<ApiReply<HobWithdrawAccountResult>> GetHobWithdrawAccount() {
  return Call(ApiPaths::GetHobWithdrawAccountURL).Get<HobWithdrawAccountResult>();
}

}  // namespace FundService
