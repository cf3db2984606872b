#include "shell/floating/WaitingRewards.h"

#include "data/LobbyGameListData.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/offers/UnclaimedBonuses.h"
#include "ui/text/Money.h"

namespace {

QStringList SeenIds(const QString& key) {
  try {
    return Json::Read<QStringList>(Preferences::GetString(key, "[]").toUtf8());
  } catch (const JsonError&) {
    return {};
  }
}

bool IsUnseen(const BonusMessage& message, const QStringList& seenIds) {
  const auto& site = LobbyGameListData::Instance().SiteData;
  const bool isLiveSite = site && site->TemplateCode == TemplateCodeType::Live;
  if (message.walletType == WalletType::Live && !isLiveSite) return false;
  if (message.recordIdList.isEmpty())
    return !message.recordId.isEmpty() && !seenIds.contains(message.recordId);
  return std::ranges::none_of(message.recordIdList, [&](const QString& id) { return seenIds.contains(id); });
}

void AddMessages(WaitingRewards& rewards, const std::vector<BonusMessage>& messages, const QString& seenKey) {
  const QStringList seenIds = SeenIds(seenKey);
  for (const BonusMessage& message : messages) {
    ++rewards.Count;
    if (message.walletType == WalletType::JACKPOT) rewards.Jackpot += message.amount;
    if (message.walletType == WalletType::WALLET || message.walletType == WalletType::WALLET_WITHDRAWABLE)
      rewards.Wallet += message.amount;
    if (IsUnseen(message, seenIds)) rewards.HasUnseen = true;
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

QString WaitingRewards::Text() const {
  QStringList sums;
  if (Wallet > 0) sums << Money::Text(Wallet);
  if (Jackpot > 0) sums << Money::Figure(Jackpot) + LobbyGameListData::Instance().CurrencyName;
  return sums.join(u' ');
}
