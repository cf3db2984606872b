#include "account/BoundAccount.h"

#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "engine/Clock.h"
#include "services/wallet/WithdrawService.h"

namespace {

struct NewAccount {
  PlayerSession::Ticket Session;
  int64_t Until;
  QString ChannelId;
  AccountParameters Values;
};
std::optional<NewAccount> newAccount;

template <class Field>
bool PutInto(std::vector<Field>& fields, const QString& channelId, QString Field::* name) {
  if (!newAccount || newAccount->ChannelId != channelId || !newAccount->Session.IsCurrent() ||
      Clock::Instance().Milliseconds() >= newAccount->Until)
    return false;
  for (Field& field : fields) {
    if (const QString* const value = newAccount->Values.Find(field.*name)) field.CurrentValue = *value;
  }
  return true;
}

}  // namespace

Task<Answer<bool>> BindAccount(QString playerId, QString channelId, AccountParameters values) {
  const PlayerSession::Ticket session;
  const auto answer =
      co_await AnswerOf("the binding of a withdrawal account",
                        WithdrawService::UpdatePlayerAccountAsync(playerId, channelId, values));
  if (answer.IsUnknown()) newAccount.reset();
  if (answer && answer->IsSuccess() && answer->Data)
    newAccount = {session, Clock::Instance().Milliseconds() + kBookingMilliseconds, channelId, values};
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
