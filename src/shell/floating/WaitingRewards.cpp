#include "shell/floating/WaitingRewards.h"

#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "ui/text/Money.h"

namespace {

bool IsUnseen(const BonusMessage& message, const QStringList& claimedIds) {
  const auto& site = LobbyGameListData::Instance().SiteData;
  const bool isLiveSite = site && site->TemplateCode == TemplateCodeType::Live;
  if (message.walletType == WalletType::Live && !isLiveSite) return false;
  const QStringList ids = WaitingRewards::IdsOf(message);
  return !ids.isEmpty() && !WaitingRewards::IsClaimed(ids, claimedIds);
}

void AddMessages(WaitingRewards& rewards, const std::vector<BonusMessage>& messages, const QString& key) {
  const QStringList claimedIds = WaitingRewards::ClaimedIds(key);
  for (const BonusMessage& message : messages) {
    ++rewards.Count;
    if (message.walletType == WalletType::JACKPOT) rewards.Jackpot += message.amount;
    if (message.walletType == WalletType::WALLET || message.walletType == WalletType::WALLET_WITHDRAWABLE)
      rewards.Wallet += message.amount;
    if (IsUnseen(message, claimedIds)) rewards.HasUnseen = true;
  }
}

}  // namespace

WaitingRewards WaitingRewards::Now() {
  WaitingRewards rewards;
  const auto& data = ActivityData::Instance().ActivityAndUnReceiveBonusData;
  if (!data || !data->UnReceiveAllBonusRecordResult) return rewards;
  const UnReceiveAllBonusRecordResult& lists = *data->UnReceiveAllBonusRecordResult;
  AddMessages(rewards, lists.BonusMessage, PreferenceData::PopupEventAndRewardNormalKey);
  AddMessages(rewards, lists.LimitBonusMessages, PreferenceData::PopupEventAndRewardLimitedKey);
  return rewards;
}

QStringList WaitingRewards::IdsOf(const BonusMessage& message) {
  if (!message.recordIdList.isEmpty()) return message.recordIdList;
  // Not every server names a record.
  const QString& id = message.recordId.isEmpty() ? message.messageId : message.recordId;
  return id.isEmpty() ? QStringList() : QStringList(id);
}

QStringList WaitingRewards::ClaimedIds(const QString& key) {
  try {
    const QString ids = PreferenceData::OwnText(key);
    return ids.isEmpty() ? QStringList() : Json::Read<QStringList>(ids.toUtf8());
  } catch (const JsonError&) {
    return {};
  }
}

bool WaitingRewards::IsClaimed(const QStringList& ids, const QStringList& claimedIds) {
  return std::ranges::any_of(ids, [&](const QString& id) { return claimedIds.contains(id); });
}

QString WaitingRewards::Text() const {
  QStringList sums;
  if (Wallet > 0) sums << Money::Text(Wallet);
  if (Jackpot > 0) sums << Money::Figure(Jackpot) + ' ' + LobbyGameListData::Instance().CurrencyName;
  return sums.join(u' ');
}
