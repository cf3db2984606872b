/*
 * Reduces each payment channel to three cashbacks and words them for the rebate window and its
 * popup. ColumnsOf makes the three in a fixed order; BestText looks for the highest among them,
 * and Overview lays them out as columns. Both leave out inactive channels first and leave the
 * wording of a figure to CashbackText. Nothing is kept between calls.
 */
#include "activities/payment_rebates/RebateTerms.h"

#include "core/assets/FilePathMgr.h"
#include "ui/text/Money.h"

namespace RebateTerms {
namespace {

struct Cashback {
  RebateBonusTypeType Type;
  Decimal Bonus;
};

constexpr std::array kColumnKeys = {"PerRebateWndFirstCashback", "PerRebateWndDailyFirstCashback",
                                    "PerRebateWndMaximumCashback"};

// The order must be that of kColumnKeys, as Overview uses one index for both. The tiers shrink to
// their highest bonus: 1, 3 and 2 give 3.
std::array<Cashback, kColumnKeys.size()> ColumnsOf(const RebateDetailList& channel) {
  Decimal most;
  for (const PerBonusItem& tier : channel.PerBonusItems) most = std::max(most, tier.Bonus);
  return {{{channel.FirstBonusType, channel.FirstBonus},
           {channel.DayFirstBonusType, channel.DayFirstBonus},
           {channel.PerBonusType, most}}};
}

}  // namespace

QString CashbackText(RebateBonusTypeType type, const Decimal& bonus) {
  if (bonus <= 0) return QStringLiteral("-");
  return type == RebateBonusTypeType::Rate ? Money::Figure(bonus) + u'%' : Money::Text(bonus);
}

std::vector<RebateDetailList> ActiveChannels(const std::vector<RebateDetailList>& channels) {
  std::vector<RebateDetailList> active;
  std::ranges::copy_if(channels, std::back_inserter(active), &RebateDetailList::IsActive);
  return active;
}

QString BestText(const std::vector<RebateDetailList>& channels) {
  // Rates and sums can't be compared, so rates go first: a channel with 1.5% beats another with a
  // sum of 500. Sums count only if no rate is above 0.
  for (const RebateBonusTypeType type : {RebateBonusTypeType::Rate, RebateBonusTypeType::Fixed}) {
    Decimal best;
    for (const RebateDetailList& channel : ActiveChannels(channels))
      for (const Cashback& cashback : ColumnsOf(channel))
        if (cashback.Type == type) best = std::max(best, cashback.Bonus);
    if (best > 0) return CashbackText(type, best);
  }
  return {};
}

Table Overview(const PerRebateDetailData& terms, const ChannelNames& names) {
  const auto channels = ActiveChannels(terms.DetailLists);
  if (channels.empty()) return {};
  Table table{.HeadKeys = {"PerRebateWndChannel"}};
  for (const RebateDetailList& channel : channels)
    table.Rows.push_back({{names.Of(channel.Channel)},
                          channel.RecommendTag,
                          FilePathMgr::GetChannelImagePath(channel.ChannelImagePath, channel.Channel)});

  for (size_t column = 0; column < kColumnKeys.size(); ++column) {
    const auto pays = [column](const RebateDetailList& channel) {
      return ColumnsOf(channel)[column].Bonus > 0;
    };
    // A column that no channel pays is left out of the heads and the rows alike, which keeps them
    // equally long. If one of two channels pays, the column stays and the other channel shows "-".
    if (std::ranges::none_of(channels, pays)) continue;
    table.HeadKeys << kColumnKeys[column];
    // The rows were added in the order of channels, so one index serves both.
    for (size_t row = 0; row < channels.size(); ++row) {
      const Cashback cashback = ColumnsOf(channels[row])[column];
      table.Rows[row].Cells << CashbackText(cashback.Type, cashback.Bonus);
    }
  }
  return table;
}

}  // namespace RebateTerms
