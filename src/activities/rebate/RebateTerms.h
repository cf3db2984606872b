#pragma once

// Puts into words and figures what the payment channels pay back.

#include "kit/activity/TierTable.h"
#include "kit/forms/ChannelNames.h"
#include "services/activity/offers/PerRebate.h"

namespace RebateTerms {

// "1.5%", "₹ 20", or "-" for none.
QString CashbackText(RebateBonusTypeType type, const Decimal& bonus);
std::vector<RebateDetailList> ActiveChannels(const std::vector<RebateDetailList>& channels);
// The highest rate; where all are sums, the highest sum. Empty when nothing is paid.
QString BestText(const std::vector<RebateDetailList>& channels);

// The least amount that earns a rebate at every payment, and the channels that pay one for it. Where only
// first payments earn a rebate, any amount does, and Amount is 0.
struct Payment {
  Decimal Amount;
  QStringList Channels;
};
Payment LeastEarning(const std::vector<RebateDetailList>& channels);

struct Table {
  QStringList HeadKeys;
  std::vector<TierTable::Row> Rows;
};
// A row for each active channel, and a column for each kind of cashback that one of them pays.
Table Overview(const PerRebateDetailData& terms, const ChannelNames& names = {});

}  // namespace RebateTerms
