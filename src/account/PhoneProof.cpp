#include "account/PhoneProof.h"

#include "account/BindReward.h"
#include "account/ProfileChange.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "ui/UIComponent.h"

namespace PhoneProof {

Task<bool> Verify(QString phone, QString code) {
  return ProfileChange::Make(
      "the verification of a phone number", AccountService::VerifyPlayerPhone(phone, code),
      [phone](const PlayerInfoData& player) { return player.IsValidPhone && player.Phone == phone; },
      TextOf("BindFailed"));
}

Task<> Reward(Ref<PlayerBonusConditionData> conditions) {
  const PlayerSession::Ticket session;
  const auto isPaid = co_await BindReward::ClaimEarned(TaskRewardType::PHONE, conditions);
  if (session.IsCurrent() && !isPaid.value_or(false)) UserNotices::ToastSuccess(TextOf("BindSuccessful"));
}

}  // namespace PhoneProof
