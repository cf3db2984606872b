#pragma once

// Claims a reward and celebrates it, unless the server says that it wasn't paid:
//
//   const auto outcome = co_await Claim(ActivityService::ReceiveBonus(id), Reward::OfMoney(amount, *detail));
//   if (outcome == ClaimOutcome::Paid) MarkClaimed();
//
// It covers the screen meanwhile, tells the player of every other outcome, and never fails.

#include <optional>

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/rewards/ActivityBonus.h"

// What the answer to a claim says of where the money went. Some name only the popup type, others the bonus's
// own terms as well, which go before the activity's.
struct PaidTerms {
  ::PopupType PopupType = ::PopupType::UNAUDITED;
  std::optional<ActivityBonusSendWayEnum> SendWay;
  Decimal Audit;

  explicit PaidTerms(::PopupType type = ::PopupType::UNAUDITED) : PopupType(type) {}
  // A success without data names none.
  template <class Paid>
  explicit PaidTerms(const Ref<Paid>& answer) {
    if (answer) *this = PaidTerms(*answer);
  }
  template <class Paid>
    requires std::is_class_v<Paid>
  explicit PaidTerms(const Paid& answer) {
    if constexpr (requires { answer.PopupType; }) {
      PopupType = answer.PopupType;
    } else {
      PopupType = answer.Type;
    }
    if constexpr (requires { answer.HasAudit; }) {
      SendWay = answer.BonusSendWay;
      // Not every server says it.
      Audit = answer.HasAudit.value_or(SendWay == ActivityBonusSendWayEnum::Freeze) ? 1 : 0;
    }
  }
};

struct Reward {
  std::vector<ActivityBonusData> Lines;
  ActivityBonusSendWayEnum SendWay = ActivityBonusSendWayEnum::None;
  Decimal Audit;
  // Runs when the player goes on from the popup to where the reward lies.
  std::function<void()> ConfirmAction;
  std::function<void()> CloseAction;
  // Who claims it. If he has been logged out meanwhile, the news waits for him.
  PlayerSession::Owner Owner;

  // On the terms of any record that has a BonusSendWay and an Audit, and in the name of its activity.
  template <class Terms>
  static Reward OfMoney(const Decimal& amount, const Terms& terms) {
    ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl, .BonusNumber = amount};
    if constexpr (requires { terms.ActivityName; }) line.BonusName = terms.ActivityName;
    return {{line}, terms.BonusSendWay, terms.Audit};
  }

  // The lines, each with where it lies now.
  std::vector<ActivityBonusData> PaidBy(const PaidTerms& answer) const;
};

enum class ClaimOutcome {
  Paid,
  NotPaid,  // refused, answered without a payment, or never sent
  Unknown,  // no answer that can be read: it may have been paid
};

Task<ClaimOutcome> Claim(Task<ApiReply<ActivityReceiveRewardData>> request, Reward reward);

// The claim's end, for replies of another form: the popup, in its turn where nobody waits for it, and new
// balances and red dots. Where nobody says how much money it was, a toast says that it is claimed.
void Celebrate(const Reward& reward, const PaidTerms& answer);
// Opens the popup that tells the owner of his reward: now if he waits for it, else in its turn. While he is
// logged out it waits for him.
void TellOfReward(std::function<void(std::function<void()> closeAction)> popup,
                  std::function<void()> closeAction, const PlayerSession::Owner& owner);
// Only the new balances, waiting rewards and red dots, which cards and floating buttons follow.
void RefreshAfterClaim();
