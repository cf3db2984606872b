#pragma once

// Claims a reward and celebrates it if the reply proves that it was paid:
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

// What the answer to a claim says of where the money went. Some answers name only the popup type, others also
// the terms of the bonus, which then count in place of the activity's.
struct PaidTerms {
  ::PopupType PopupType = ::PopupType::UNAUDITED;
  std::optional<ActivityBonusSendWayEnum> SendWay;
  Decimal Audit;

  explicit PaidTerms(::PopupType type = ::PopupType::UNAUDITED) : PopupType(type) {}
  // A success without data names no terms.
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
      // Not every server says whether there is an audit.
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

  // A reward of money. `terms` is any record that has a BonusSendWay and an Audit; the reward is named after
  // its activity.
  template <class Terms>
  static Reward OfMoney(const Decimal& amount, const Terms& terms) {
    ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl, .BonusNumber = amount};
    if constexpr (requires { terms.ActivityName; }) line.BonusName = terms.ActivityName;
    return {{line}, terms.BonusSendWay, terms.Audit};
  }

  // The reward's lines, each with the place where it lies after that answer.
  std::vector<ActivityBonusData> PaidBy(const PaidTerms& answer) const;
};

enum class ClaimOutcome {
  Paid,
  NotPaid,  // refused, answered without a payment, or never sent
  Unknown,  // no answer that can be read: it may have been paid
};

// What in the reply to a claim proves that the reward was paid. A flag that denies it always counts.
enum class PaymentProof {
  Flag,     // the reply's flag says so; one that is left out means "no"
  Data,     // the reply is a success that has data
  Success,  // the reply is a success
};

Task<ClaimOutcome> Claim(Task<ApiReply<ActivityReceiveRewardData>> request, Reward reward,
                         PaymentProof proof = PaymentProof::Flag);

// Ends a claim whose reply has another form: shows the popup and fetches balances and red dots anew. The
// popup waits for its turn if the player doesn't wait for it. Without an amount a toast says that the reward
// is claimed.
void Celebrate(const Reward& reward, const PaidTerms& answer);
// Opens the popup that tells the owner of his reward: now if he waits for it, else in its turn. While he
// plays a game or is logged out it waits for him.
void TellOfReward(std::function<void(std::function<void()> closeAction)> popup,
                  std::function<void()> closeAction, const PlayerSession::Owner& owner);
// Fetches balances, waiting rewards and red dots anew, which cards and floating buttons follow. Shows no
// popup.
void RefreshAfterClaim();
