#include "account/PhoneProof.h"

#include "account/BindReward.h"
#include "engine/Guard.h"
#include "services/account/AccountService.h"
#include "ui/UIComponent.h"

namespace PhoneProof {

Task<bool> Verify(QString phone, QString code) {
  try {
    const auto reply = co_await AccountService::VerifyPlayerPhone(phone, code);
    if (!UserNotices::Accepted(reply)) co_return false;
    if (reply->Data) co_return true;
    UserNotices::Toast(TextOf("BindFailed"));
  } catch (...) {
    LogError("the verification of a phone number", std::current_exception());
    UserNotices::Toast(TextOf("ServiceConnenctFail"));
  }
  co_return false;
}

Task<> Reward(Ref<PlayerBonusConditionData> conditions) {
  bool isPaid = false;
  if (BindReward::IsOpen(conditions, TaskRewardType::PHONE))
    isPaid = co_await BindReward::Claim(TaskRewardType::PHONE);
  if (!isPaid) UserNotices::ToastSuccess(TextOf("BindSuccessful"));
}

}  // namespace PhoneProof
