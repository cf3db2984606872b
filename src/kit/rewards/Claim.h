#pragma once

// Claims a reward and celebrates it, but only when the server says that it was paid:
//
//   const auto outcome = co_await Claim(ActivityService::ReceiveBonus(id), Reward::OfMoney(amount, *detail));
//   if (outcome == ClaimOutcome::Paid) MarkClaimed();
//
// It covers the screen meanwhile, tells the player of every other outcome, and never fails.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/rewards/ActivityBonus.h"

struct Reward {
  std::vector<ActivityBonusData> Lines;
  ActivityBonusSendWayEnum SendWay = ActivityBonusSendWayEnum::None;
  Decimal Audit;
  // Of the reward popup.
  std::function<void()> ConfirmAction;
  std::function<void()> CloseAction;

  // On the terms of any record that has a BonusSendWay and an Audit.
  template <class Terms>
  static Reward OfMoney(const Decimal& amount, const Terms& terms) {
    const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                                 .BonusNumber = amount,
                                 .BonusSendWay = terms.BonusSendWay};
    return {{line}, terms.BonusSendWay, terms.Audit};
  }
};

enum class ClaimOutcome {
  Paid,
  NotPaid,  // refused, answered without a payment, or never sent
  Unknown,  // no answer that can be read: it may have been paid
};

Task<ClaimOutcome> Claim(Task<ApiReply<ActivityReceiveRewardData>> request, Reward reward);

// The claim's end, for replies of another form: the popup, and new balances and red dots.
void Celebrate(const Reward& reward, PopupType popupType = PopupType::UNAUDITED);
// Only the new balances, waiting rewards and red dots, which cards and floating buttons follow.
void RefreshAfterClaim();
