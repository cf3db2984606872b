#include "services/account/CashVouchers.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"
#include "services/account/AccountService.h"

namespace AccountService {

Task<ApiReply<CashVoucherConfigData>> GetConfig() {
  return ServiceCall(ApiPaths::GetConfigUrl).Kept(CashVoucherConfigCacheKey).Get<CashVoucherConfigData>();
}

Task<ApiReply<CashVoucherRecordData>> GetCashVoucherPageAsync(bool used, int pageNumber, int pageSize) {
  return ServiceCall(ApiPaths::GetCashVoucherPageUrl)
      .MayGiveNone()
      .Post<CashVoucherRecordData>(CashVoucherQueryModel{{}, pageNumber, pageSize, used});
}

}  // namespace AccountService
