#pragma once

// The cash voucher that a site may give for registering.

#include "services/account/CashVouchers.h"

namespace RegisterVoucher {

// Anew, into the activities' store. Never fails; none when it can't be had.
Task<Ref<CashVoucherConfigData>> FetchConfig();
// "10 %" or "₹ 50"; empty when it is worth nothing.
QString WorthOf(const CashVoucherConfigData& config);

}  // namespace RegisterVoucher
