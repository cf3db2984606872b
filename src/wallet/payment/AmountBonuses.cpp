/*
 * Unpacks the server's reply into a plain list, keeping a failed request apart from one without
 * bonuses.
 */
#include "wallet/payment/AmountBonuses.h"

#include "data/DataOrToast.h"

namespace {

Task<std::optional<std::vector<QuickAmountBonusData>>> ListOf(Task<ApiReply<QuickAmountBonus>> asked) {
  const auto bonuses = co_await ValueOrToast("the amounts' bonuses", asked);
  if (!bonuses) co_return std::nullopt;
  // A reply without a value counts as no bonuses, not as a failure.
  co_return *bonuses ? (*bonuses)->AmountBonusList : std::vector<QuickAmountBonusData>();
}

}  // namespace

Task<std::optional<std::vector<QuickAmountBonusData>>> AmountBonusesOf(
    const std::function<Task<ApiReply<QuickAmountBonus>>()>& ask) {
  const Unasked aside;
  return ListOf(ask());
}
