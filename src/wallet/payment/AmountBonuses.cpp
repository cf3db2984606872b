#include "wallet/payment/AmountBonuses.h"

#include "data/DataOrToast.h"

namespace {

Task<std::vector<QuickAmountBonusData>> ListOf(Task<ApiReply<QuickAmountBonus>> asked) {
  const auto bonuses = co_await DataOrToast("the amounts' bonuses", asked);
  co_return bonuses ? bonuses->AmountBonusList : std::vector<QuickAmountBonusData>();
}

}  // namespace

Task<std::vector<QuickAmountBonusData>> AmountBonusesOf(
    const std::function<Task<ApiReply<QuickAmountBonus>>()>& ask) {
  const Unasked aside;
  return ListOf(ask());
}
