#pragma once

// The cash vouchers that each VIP medal brings.

#include "core/common/Ref.h"
#include "services/wallet/CashVoucherData.h"

// The voucher that one tier of deposits brings.
struct CashVoucherDetail {
  ::GiveAwayType GiveAwayType{};
  Decimal RechargeAmount;  // the deposit that reaches it
  Decimal CashVoucherRate;
  Decimal CashVoucherAmount;

  static constexpr auto Fields() {
    return AllSkipNull(Field("type", &CashVoucherDetail::GiveAwayType),
                       Field("rechargeAmount", &CashVoucherDetail::RechargeAmount),
                       Field("cashVoucherRate", &CashVoucherDetail::CashVoucherRate),
                       Field("cashVoucherAmount", &CashVoucherDetail::CashVoucherAmount));
  }
};

// The tiers of one medal.
struct CashVoucher {
  QString VIPId;
  QString VIPName;
  QString MedalId;
  QString MedalName;
  QString MedalIcon;
  std::vector<CashVoucherDetail> Details;

  static constexpr auto Fields() {
    return std::tuple(Field("vipId", &CashVoucher::VIPId), Field("vipName", &CashVoucher::VIPName),
                      Field("medalId", &CashVoucher::MedalId), Field("medalName", &CashVoucher::MedalName),
                      Field("medalIcon", &CashVoucher::MedalIcon),
                      Field("vipDetailList", &CashVoucher::Details));
  }
};

struct CashVoucherConfig {
  bool IsActive = false;
  Decimal RegisterRate;
  Decimal RegisterAmount;
  Ref<CashVoucher> CurrentCashVoucher;
  std::vector<CashVoucher> VIPCashVouchers;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("isActive", &CashVoucherConfig::IsActive),
                           Field("registerRate", &CashVoucherConfig::RegisterRate),
                           Field("registerAmount", &CashVoucherConfig::RegisterAmount),
                           Field("currentCashVoucher", &CashVoucherConfig::CurrentCashVoucher),
                           Field("vipCashVoucherList", &CashVoucherConfig::VIPCashVouchers));
  }
};
