/*
 * Binds withdrawal accounts and keeps what the device knows beyond the server's lists: the account
 * just bound, and the network chosen for each account. SendBinding writes both, and BoundAccounts
 * and PutInNewAccount lay the new account over the fields that the server sent. The network is
 * stored under a key made from the account's own values, so it has to be looked up with the same
 * values. UntilAccountIsBound lets others wait for the newest binding before they read.
 */
#include "account/BoundAccount.h"

#include <QCryptographicHash>

#include "data/DataOrToast.h"
#include "data/JustSaved.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/SentWrite.h"
#include "engine/WaitAtMost.h"
#include "services/wallet/WithdrawService.h"

namespace {

struct NewAccount {
  QString ChannelId;
  AccountParameters Values;
};
JustSaved<NewAccount> newAccount;

// The two kinds of field keep their key under different names, so the caller passes the member to
// read. True only when the new account belongs to this channel; otherwise the fields stay
// untouched.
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

// The key must come out the same however the values arrive, so they are sorted and empty ones are
// left out. The network is left out because it is what the key is meant to find. Channel 3 with
// name=A and account=12 gives the lines "3", "account=12" and "name=A", which are then hashed. A
// change to this format loses the networks stored so far.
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

SentWrite newestBinding;

Task<Answer<bool>> SendBinding(QString playerId, QString channelId, AccountParameters values,
                               QString network) {
  const PlayerSession::Owner owner;
  // The answer may be lost, or find nobody logged in.
  const QString networkBefore = ChosenNetwork(channelId, values);
  // Stored ahead of the answer, with the former choice kept aside so that a refusal can bring it
  // back.
  if (!network.isEmpty()) SetChosenNetwork(channelId, values, network);
  const auto answer =
      co_await AnswerOf("the binding of a withdrawal account",
                        WithdrawService::UpdatePlayerAccountAsync(playerId, channelId, values));
  const bool isBound = answer && answer->IsSuccess() && answer->Data;
  // Nobody can tell now which account the server holds, so an earlier new account mustn't be shown
  // any longer.
  if (answer.IsUnknown()) newAccount.Drop();
  // A player who has logged in anew meanwhile still counts as the one who sent the binding.
  if (owner.Now() != PlayerSession::Presence::Here) co_return answer;
  if (isBound) newAccount.Put({channelId, values});
  // An unknown answer isn't a refusal: the binding may have gone through, so the chosen network
  // stays.
  const bool isRefused = !isBound && !answer.IsUnknown();
  if (isRefused && !network.isEmpty()) SetChosenNetwork(channelId, values, networkBefore);
  co_return answer;
}

}  // namespace

QString ChosenNetwork(const QString& channelId, const AccountParameters& account) {
  return PreferenceData::OwnText(NetworkKey(channelId, account));
}

QString NetworkBeside(const QString& channelId, const AccountParameters& account, const QString& onFile) {
  const QString chosen = ChosenNetwork(channelId, account);
  // The device keeps a player's choices under his id. Until his profile tells it, only he knows them.
  if (chosen.isEmpty() && !PlayerInformation::Instance().PlayerData()) return kNoNetwork;
  // The device and the server have to agree where both know a network. One known side is enough,
  // and two different networks give kNoNetwork rather than a guess between them.
  if (onFile.isEmpty() || chosen == onFile) return chosen;
  return chosen.isEmpty() ? onFile : kNoNetwork;
}

void SetChosenNetwork(const QString& channelId, const AccountParameters& account, const QString& network) {
  PreferenceData::SetOwnText(NetworkKey(channelId, account), network);
}

Task<Answer<bool>> BindAccount(QString playerId, QString channelId, AccountParameters values,
                               QString network) {
  const auto answer = SendBinding(playerId, channelId, values, network);
  // Noted before the caller gets the task, so UntilAccountIsBound can wait for this binding from
  // then on.
  newestBinding.Take(Ended(answer));
  return answer;
}

Task<> UntilAccountIsBound() {
  return newestBinding.UntilAnswered();
}

Task<Ref<FundAccountInfoData>> BoundAccounts() {
  const auto accounts = co_await DataOrToast("the bound accounts", WithdrawService::GetFundAccountAsync());
  if (!accounts) co_return nullptr;
  for (auto* channels : {&accounts->FiatDatas, &accounts->CryptoDatas}) {
    // The new account can only add to HasAccount, never take it away, and PutInto runs for each
    // channel whatever the server said.
    for (MonetaryInfoData& channel : *channels)
      channel.HasAccount |= PutInto(channel.FieldList, channel.ChannelId, &FieldData::FormInputName);
  }
  co_return accounts;
}

void PutInNewAccount(const QString& channelId, std::vector<TransferFieldData>& fields) {
  PutInto(fields, channelId, &TransferFieldData::FieldKey);
}
