#pragma once

// The cash voucher that a site may give for registering.

#include "services/account/CashVouchers.h"

namespace RegisterVoucher {

// Loads the voucher's terms anew into the activities' store. Never fails; null when they can't be loaded.
Task<Ref<CashVoucherConfigData>> FetchConfig();
// The voucher's worth, such as "10 %" or "₹ 50"; empty when it is worth nothing.
QString WorthOf(const CashVoucherConfigData& config);

}  // namespace RegisterVoucher
