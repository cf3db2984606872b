#include "account/BoundAccount.h"

#include "data/DataOrToast.h"
#include "data/JustSaved.h"
#include "services/wallet/WithdrawService.h"

namespace {

struct NewAccount {
  QString ChannelId;
  AccountParameters Values;
};
JustSaved<NewAccount> newAccount;

template <class Field>
bool PutInto(std::vector<Field>& fields, const QString& channelId, QString Field::* name) {
  const NewAccount* const account = newAccount.Get();
  if (!account || account->ChannelId != channelId) return false;
  for (Field& field : fields) {
    // What wasn't sent with it belonged to the account before.
    const QString* const value = account->Values.Find(field.*name);
    field.CurrentValue = value ? *value : QString();
  }
  return true;
}

}  // namespace

Task<Answer<bool>> BindAccount(QString playerId, QString channelId, AccountParameters values) {
  const PlayerSession::Ticket session;
  const auto answer =
      co_await AnswerOf("the binding of a withdrawal account",
                        WithdrawService::UpdatePlayerAccountAsync(playerId, channelId, values));
  if (answer.IsUnknown()) newAccount.Drop();
  if (answer && answer->IsSuccess() && answer->Data) newAccount.Put({channelId, values}, session);
  co_return answer;
}

Task<Ref<FundAccountInfoData>> BoundAccounts() {
  const auto accounts = co_await DataOrToast("the bound accounts", WithdrawService::GetFundAccountAsync());
  if (!accounts) co_return nullptr;
  for (auto* channels : {&accounts->FiatDatas, &accounts->CryptoDatas}) {
    for (MonetaryInfoData& channel : *channels)
      channel.HasAccount |= PutInto(channel.FieldList, channel.ChannelId, &FieldData::FormInputName);
  }
  co_return accounts;
}

void PutInNewAccount(const QString& channelId, std::vector<TransferFieldData>& fields) {
  PutInto(fields, channelId, &TransferFieldData::FieldKey);
}
