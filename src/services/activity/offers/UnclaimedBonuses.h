/*
 * Reads one reply into two parts: the player's participation in the activities and the rewards
 * still open. The open rewards come as two lists that share one entry type, so code that shows or
 * claims an entry can serve both. Each struct ties its members to the keys of the reply in
 * Fields(), so a member can be renamed freely, but a key can't. GetActivityAndUnReceiveBonus gives
 * the outer struct.
 */
#pragma once

// The rewards that wait to be claimed. They come in one reply with the player's participation.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/offers/Participation.h"
#include "services/rewards/ActivityType.h"

enum class WalletType { JACKPOT, WALLET, WALLET_WITHDRAWABLE, Live, Unknown };
// Unknown has no text because it is the fallback for a text that no other row lists. A new wallet
// needs a row here as well as an enumerator.
template <>
inline constexpr auto EnumTexts<WalletType> = std::to_array<EnumText<WalletType>>({
    {WalletType::JACKPOT, "jackpot"},
    {WalletType::WALLET, "wallet"},
    {WalletType::WALLET_WITHDRAWABLE, "wallet_withdrawable"},
    {WalletType::Live, "live"},
    {WalletType::Unknown},
});
template <>
inline constexpr WalletType EnumFallback<WalletType> = WalletType::Unknown;

struct BonusMessage {
  QString ActivityName;
  ActivityType activityType{};  // chooses the call that claims it
  Decimal amount;
  Decimal audit;  // turnover multiple
  QString messageId;
  QString recordId;
  // Set by name, because empty braces would give the value 0, which is JACKPOT, and an entry
  // without a wallet would pass for a jackpot.
  WalletType walletType = WalletType::Unknown;
  int32_t num = 0;  // how many rewards the entry stands for
  // Not a number, so it carries its own NullSkipped mark inside NumbersSkipNull.
  QStringList recordIdList;
  QString vipGroup;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("activityName", &BonusMessage::ActivityName),
        Field("activityType", &BonusMessage::activityType), Field("amount", &BonusMessage::amount),
        Field("audit", &BonusMessage::audit), Field("messageId", &BonusMessage::messageId),
        Field("recordId", &BonusMessage::recordId), Field("walletType", &BonusMessage::walletType),
        Field("num", &BonusMessage::num), Field("recordIdList", &BonusMessage::recordIdList, NullSkipped),
        Field("vipGroup", &BonusMessage::vipGroup));
  }
};

struct UnReceiveAllBonusRecordResult {
  // The leading :: is needed because the member takes the name of its type. Without it the next
  // line would find this member instead of the struct.
  std::vector<::BonusMessage> BonusMessage;
  std::vector<::BonusMessage> LimitBonusMessages;

  static constexpr auto Fields() {
    return AllSkipNull(Field("bonusMessage", &UnReceiveAllBonusRecordResult::BonusMessage),
                       Field("limitBonusMessage", &UnReceiveAllBonusRecordResult::LimitBonusMessages));
  }
};

struct ActivityAndUnReceiveBonusData {
  Ref<::ActivityParticipationResult> ActivityParticipationResult;
  Ref<::UnReceiveAllBonusRecordResult> UnReceiveAllBonusRecordResult;

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("activityParticipationResult", &ActivityAndUnReceiveBonusData::ActivityParticipationResult),
        Field("unReceiveAllBonusRecordResult",
              &ActivityAndUnReceiveBonusData::UnReceiveAllBonusRecordResult));
  }
};

namespace ActivityService {

// The reply is cached for a short time.
Task<ApiReply<ActivityAndUnReceiveBonusData>> GetActivityAndUnReceiveBonus();

}  // namespace ActivityService
