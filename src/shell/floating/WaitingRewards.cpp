/*
 * Folds the two lists of unclaimed bonuses in the activity store into one count, two sums and an
 * unseen flag. Now hands each list to AddMessages with the preference key that holds the claimed
 * ids for that list, and IsUnseen checks every message against those ids. The sums and the flag
 * are separate: a message can raise the count without adding to either sum.
 */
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
  // Outside a Live site a Live reward doesn't raise the flag, though AddMessages still counts it.
  if (message.walletType == WalletType::Live && !isLiveSite) return false;
  // The two checks use different ids on purpose. A reward with only a message id passes the first,
  // and its empty record list can't match a claimed id, so it stays unseen.
  return !WaitingRewards::IdsOf(message).isEmpty() &&
         !WaitingRewards::IsClaimed(WaitingRewards::RecordsOf(message), claimedIds);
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
  // Until the store has its data the result is all zeros, and Text gives an empty string.
  if (!data || !data->UnReceiveAllBonusRecordResult) return rewards;
  const UnReceiveAllBonusRecordResult& lists = *data->UnReceiveAllBonusRecordResult;
  AddMessages(rewards, lists.BonusMessage, PreferenceData::PopupEventAndRewardNormalKey);
  AddMessages(rewards, lists.LimitBonusMessages, PreferenceData::PopupEventAndRewardLimitedKey);
  return rewards;
}

QStringList WaitingRewards::IdsOf(const BonusMessage& message) {
  const QStringList records = RecordsOf(message);
  return records.isEmpty() && !message.messageId.isEmpty() ? QStringList(message.messageId) : records;
}

QStringList WaitingRewards::RecordsOf(const BonusMessage& message) {
  // The list wins over the single id. If both are empty, the empty list is returned.
  if (!message.recordIdList.isEmpty() || message.recordId.isEmpty()) return message.recordIdList;
  return {message.recordId};
}

QStringList WaitingRewards::ClaimedIds(const QString& key) {
  try {
    const QString ids = PreferenceData::OwnText(key);
    return ids.isEmpty() ? QStringList() : Json::Read<QStringList>(ids.toUtf8());
  } catch (const JsonError&) {
    // Text that can't be parsed counts as no claims, so the rewards show as unseen and Now still
    // returns.
    return {};
  }
}

bool WaitingRewards::IsClaimed(const QStringList& ids, const QStringList& claimedIds) {
  // One shared id is enough: records 7 and 8 count as claimed if only 8 is kept. Empty ids give
  // false.
  return std::ranges::any_of(ids, [&](const QString& id) { return claimedIds.contains(id); });
}

QString WaitingRewards::Text() const {
  QStringList sums;
  if (Wallet > 0) sums << Money::Text(Wallet);
  if (Jackpot > 0) sums << Money::Figure(Jackpot) + ' ' + LobbyGameListData::Instance().CurrencyName;
  // Side by side, "₹ 5 300 Coins" would read as one number.
  return sums.join(u'\n');
}
