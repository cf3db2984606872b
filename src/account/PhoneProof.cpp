/*
 * Sends a phone code as a profile change, notes a success for the current session, and claims the
 * reward in a separate step.
 */
#include "account/PhoneProof.h"

#include "account/BindReward.h"
#include "account/ProfileChange.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "ui/UIComponent.h"

namespace PhoneProof {

namespace {

// A ticket instead of a flag: it stops being current when the player changes, so nothing has to
// reset it.
std::optional<PlayerSession::Ticket> givenIn;

}  // namespace

Task<bool> Verify(QString phone, QString code) {
  const bool isVerified = co_await ProfileChange::Make(
      "the verification of a phone number", AccountService::VerifyPlayerPhone(phone, code),
      [phone](const PlayerInfoData& player) { return player.IsValidPhone && player.Phone == phone; },
      TextOf("BindFailed"));
  if (isVerified) givenIn.emplace();
  co_return isVerified;
}

bool WasGiven() {
  return givenIn && givenIn->IsCurrent();
}

Task<> Reward(Ref<PlayerBonusConditionData> conditions) {
  const PlayerSession::Ticket session;
  const auto isPaid = co_await BindReward::ClaimEarned(TaskRewardType::PHONE, conditions);
  // An empty result counts as unpaid, just as false does.
  if (session.IsCurrent() && !isPaid.value_or(false)) UserNotices::ToastSuccess(TextOf("BindSuccessful"));
}

}  // namespace PhoneProof
