#include "account/security/BindingData.h"

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "services/wallet/DepositService.h"
#include "services/wallet/WithdrawService.h"

namespace {

Task<> GetFundAccountAsync(Ref<BindingData> data) {
  const auto accounts = co_await DataOrToast("the fund accounts", WithdrawService::GetFundAccountAsync());
  if (!accounts) co_return;
  for (auto* channels : {&accounts->FiatDatas, &accounts->CryptoDatas})
    std::erase_if(*channels, [](const MonetaryInfoData& channel) { return channel.FieldList.empty(); });
  data->AccountInfoData = accounts;
}

Task<> GetBankListAsync(Ref<BindingData> data) {
  try {
    const auto reply = co_await DepositService::GetBankList();
    if (UserNotices::Accepted(reply)) data->BankDatas = reply->Data;
  } catch (...) {
    LogError("the list of banks", std::current_exception());
  }
}

}  // namespace

Task<BindingData> BindingData::Load() {
  const auto data = std::make_shared<BindingData>();
  if (PlayerInformation::Instance().IsLogin())
    co_await WhenAll({GetFundAccountAsync(data), GetBankListAsync(data)});
  co_return *data;
}
