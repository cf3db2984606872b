#pragma once

// The channels' rebates, in words.

#include "kit/activity/TierTable.h"
#include "kit/forms/ChannelNames.h"
#include "services/activity/offers/PerRebate.h"

namespace RebateTerms {

// "1.5%", "₹ 20", or "-" for none.
QString CashbackText(RebateBonusTypeType type, const Decimal& bonus);
std::vector<RebateDetailList> ActiveChannels(const std::vector<RebateDetailList>& channels);
// The highest rate; where all are sums, the highest sum. Empty when nothing is paid.
QString BestText(const std::vector<RebateDetailList>& channels);

// The least amount that earns a rebate each time, and the channels that pay it then. Where only first ones
// earn, any amount does.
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
