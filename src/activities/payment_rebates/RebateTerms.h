#pragma once

// Puts into words and figures what the payment channels pay back.

#include "kit/activity/TierTable.h"
#include "kit/forms/ChannelNames.h"
#include "services/activity/offers/PerRebate.h"

namespace RebateTerms {

// A cashback as a text: "1.5%", "₹ 20", or "-" for none.
QString CashbackText(RebateBonusTypeType type, const Decimal& bonus);
std::vector<RebateDetailList> ActiveChannels(const std::vector<RebateDetailList>& channels);
// The best rebate as a text: the highest rate, or the highest sum if no channel pays by rate. Empty for none.
QString BestText(const std::vector<RebateDetailList>& channels);

struct Table {
  QStringList HeadKeys;
  std::vector<TierTable::Row> Rows;
};
// A table with a row for each active channel, and a column for each kind of cashback that one of them pays.
Table Overview(const PerRebateDetailData& terms, const ChannelNames& names = {});

}  // namespace RebateTerms
