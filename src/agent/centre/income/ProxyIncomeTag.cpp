/*
 * Asks the server for the agent's incomes in one call and shows a block for each known period that
 * the answer holds. LoadData registers the request with figures_ before it waits and hands the
 * answer in afterwards; unless it is taken, the blocks stay as they are. Each block turns its
 * income into two lists of rows, the amounts by source and the counts.
 */
#include "agent/centre/income/ProxyIncomeTag.h"

#include "agent/centre/AgentEventData.h"
#include "data/DataOrToast.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ProxyIncomeType);
REGISTER_COMPONENT(ProxyIncomeTag);

namespace {

// The blocks stand in this order, whatever the order of the server's answer.
constexpr std::pair<ProxyTypeIncome, const char*> kIncomePeriods[] = {
    {ProxyTypeIncome::Today, "AgentTodayIncome"},
    {ProxyTypeIncome::Yesterday, "AgentYesterdayIncome"},
    {ProxyTypeIncome::All, "AgentTotalIncome"}};

// A row shows its value as money unless it brings another format, as the counts do with
// Money::Figure.
struct IncomeRow {
  const char* Key;
  std::optional<Decimal> Value;
  QString (*Format)(const Decimal&) = Money::Text;
};

QVariantList PresentRows(std::initializer_list<IncomeRow> rows) {
  QVariantList present;
  // Only a missing value drops the row. A value of zero is still a value and keeps its row.
  for (const IncomeRow& row : rows)
    if (row.Value) present << AgentEventData(row.Key, row.Format(*row.Value));
  return present;
}

}  // namespace

void ProxyIncomeType::SetData(const PoxyIncomeOverviewDetailData& income, const QString& name, bool isFirst) {
  isFirst_.Set(isFirst);
  TypeName->SetText(name);
  TypeAmount->SetText(Money::Text(income.Total));
  sources_.Set(PresentRows({{"ProxyRecommendedRouletteBonus", income.RecommendWheelBonusAmount},
                            {"AgentPromoteRegistration", income.RecommendRegisterBonusAmount},
                            {"AgentPromoteRecharge", income.RecommendRechargeBonusAmount},
                            {"AgentPromoteBetting", income.RecommendBetBonusAmount},
                            {"ProxyAdditionalReward", income.RecommendExtBonusAmount},
                            {"AgentBettingCommission", income.CommissionBonusAmount},
                            {"AgentPromotionRewards", income.RecommendCombinationBonusAmount}}));
  counts_.Set(PresentRows({{"AgentRegister", income.NewSubordinates, Money::Figure},
                           {"AgentDepositors", income.RechargeNum, Money::Figure},
                           {"AgentTotalRechargeAmount", income.RechargeAmount},
                           {"AgentValidInvitation", income.ValidRecommendedNum, Money::Figure}}));
}

Task<> ProxyIncomeTag::LoadData() {
  const auto load = figures_.Begin();
  const auto incomes =
      co_await ValueOrToast("the agent's income", ActivityService::PoxyIncomeOverviewAsync());
  if (!figures_.Take(load, incomes)) co_return;
  IncomeTypes.Clear();
  for (const auto& [period, nameKey] : kIncomePeriods) {
    // A period that the answer lacks gets no block, and the first block added leads: without
    // Today, that is Yesterday.
    const auto income = std::ranges::find(*incomes, period, &PoxyIncomeOverviewDetailData::Type);
    const bool isFirst = IncomeTypes.empty();
    if (income != incomes->end()) IncomeTypes.Add().SetData(*income, TextOf(nameKey), isFirst);
  }
  if (IncomeTypes.empty()) figures_.Show("empty");
}
