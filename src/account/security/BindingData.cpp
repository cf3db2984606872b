/*
 * Loads the withdrawal channels and the banks side by side into one shared object, then returns a
 * copy of it. A visitor gets an empty one without a request.
 */
#include "account/security/BindingData.h"

#include "account/BoundAccount.h"
#include "data/PlayerInformation.h"
#include "engine/Attempt.h"
#include "services/wallet/DepositService.h"

namespace {

Task<> GetFundAccountAsync(Ref<BindingData> data) {
  const auto accounts = co_await BoundAccounts();
  if (!accounts) co_return;
  // A channel without fields has no form to show, so it is dropped from both lists before they are
  // handed over.
  for (auto* channels : {&accounts->FiatDatas, &accounts->CryptoDatas})
    std::erase_if(*channels, [](const MonetaryInfoData& channel) { return channel.FieldList.empty(); });
  data->AccountInfoData = accounts;
}

// The list of banks may be missing, because a form that needs it asks for it again.
Task<> GetBankListAsync(Ref<BindingData> data) {
  const auto reply = co_await DepositService::GetBankList();
  if (reply && reply->IsSuccess()) data->BankDatas = reply->Data;
}

}  // namespace

Task<BindingData> BindingData::Load() {
  // Shared, because both tasks fill it and each holds its own reference.
  const auto data = std::make_shared<BindingData>();
  if (PlayerInformation::Instance().IsLogin())
    co_await WhenAll(
        {GetFundAccountAsync(data), Attempt("the list of banks", [&] { return GetBankListAsync(data); })});
  co_return *data;
}
