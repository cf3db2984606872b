/*
 * Sends the code as a query parameter of a GET, marked Once because redeeming changes the player's
 * account.
 */
#include "services/account/RedeemCodes.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace AccountService {

Task<ApiReply<RedeemCodeResultData>> SubmitRedeemCode(const QString& code) {
  return ServiceCall(ApiPaths::SubmitRedeemCode)
      .Query("code", code)
      .Once()
      .MayGiveNone()
      .Get<RedeemCodeResultData>();
}

}  // namespace AccountService
