#include "account/BoundAccount.h"

#include <QCryptographicHash>

#include "data/DataOrToast.h"
#include "data/JustSaved.h"
#include "data/PreferenceData.h"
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
    // A value that wasn't sent with the new account belonged to the former one.
    const QString* const value = account->Values.Find(field.*name);
    field.CurrentValue = value ? *value : QString();
  }
  return true;
}

constexpr QLatin1String kNetworkField{"accountType"};

QString NetworkKey(const QString& channelId, const AccountParameters& account) {
  QStringList values;
  for (const auto& [key, value] : account) {
    if (key != kNetworkField && !value.isEmpty()) values << key + '=' + value;
  }
  values.sort();
  const QByteArray whole = (channelId + '\n' + values.join('\n')).toUtf8();
  // "WithdrawNetwork_" can't be the prefix: devices may still hold networks of other accounts under it.
  return "AccountNetwork_" +
         QString::fromLatin1(QCryptographicHash::hash(whole, QCryptographicHash::Sha256).toHex());
}

}  // namespace

QString ChosenNetwork(const QString& channelId, const AccountParameters& account) {
  return PreferenceData::OwnText(NetworkKey(channelId, account));
}

void SetChosenNetwork(const QString& channelId, const AccountParameters& account, const QString& network) {
  PreferenceData::SetOwnText(NetworkKey(channelId, account), network);
}

Task<Answer<bool>> BindAccount(QString playerId, QString channelId, AccountParameters values) {
  const PlayerSession::Ticket session;
  const auto answer =
      co_await AnswerOf("the binding of a withdrawal account",
                        WithdrawService::UpdatePlayerAccountAsync(playerId, channelId, values));
  if (answer.IsUnknown()) newAccount.Drop();
  if (answer && answer->IsSuccess() && answer->Data) {
    newAccount.Put({channelId, values}, session);
    const QString* const network = values.Find(kNetworkField);
    if (network && session.IsCurrent()) SetChosenNetwork(channelId, values, *network);
  }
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
