#include "account/PhoneProof.h"

#include "account/BindReward.h"
#include "account/ProfileChange.h"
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
  bool isPaid = false;
  if (BindReward::IsOpen(conditions, TaskRewardType::PHONE))
    isPaid = co_await BindReward::Claim(TaskRewardType::PHONE);
  if (!isPaid) UserNotices::ToastSuccess(TextOf("BindSuccessful"));
}

}  // namespace PhoneProof
