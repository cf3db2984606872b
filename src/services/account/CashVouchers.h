#pragma once

// Vouchers that add to a deposit: the site's scheme, and those of the player.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/Paging.h"
#include "services/rewards/ExtJsonDetailData.h"
#include "services/wallet/CashVoucherConfig.h"
#include "services/wallet/CashVoucherData.h"

struct CashVoucherConfigData {
  bool IsActive = false;
  ::GiveAwayType GiveAwayType = ::GiveAwayType::FIXED;
  Decimal RegisterRate;
  Decimal RegisterAmount;
  Decimal RechargeLimit;
  QStringList Channels;
  bool IsInRank = false;
  Ref<CashVoucher> CurrentCashVoucher;
  std::vector<CashVoucher> VIPCashVouchers;
  JsonValue _ExtJson;

  ExtJsonDetailData ExtJson() const { return ExtJsonDetailData(_ExtJson); }

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("active", &CashVoucherConfigData::IsActive),
        Field("registerType", &CashVoucherConfigData::GiveAwayType, NullSkipped),
        Field("registerRate", &CashVoucherConfigData::RegisterRate),
        Field("registerAmount", &CashVoucherConfigData::RegisterAmount),
        Field("rechargeLimit", &CashVoucherConfigData::RechargeLimit),
        Field("channels", &CashVoucherConfigData::Channels),
        Field("inRank", &CashVoucherConfigData::IsInRank),
        Field("currentCashVoucher", &CashVoucherConfigData::CurrentCashVoucher, NullSkipped),
        Field("vipCashVoucherList", &CashVoucherConfigData::VIPCashVouchers, NullSkipped),
        Field("extJson", &CashVoucherConfigData::_ExtJson, NullSkipped));
  }
};

struct CashVoucherQueryModel {
  QString order;
  int32_t pageNumber = 0;
  int32_t pageSize = 0;
  bool used = false;

  static constexpr auto Fields() {
    return std::tuple(Field("order", &CashVoucherQueryModel::order),
                      Field("pageNumber", &CashVoucherQueryModel::pageNumber),
                      Field("pageSize", &CashVoucherQueryModel::pageSize),
                      Field("used", &CashVoucherQueryModel::used));
  }
};

struct CashVoucherRecordData {
  Ref<::Paging> Paging;
  std::vector<CashVoucherData> CouponRecords;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &CashVoucherRecordData::Paging),
                      Field("model", &CashVoucherRecordData::CouponRecords));
  }
};

namespace AccountService {

Task<ApiReply<CashVoucherConfigData>> GetConfig();
Task<ApiReply<CashVoucherRecordData>> GetCashVoucherPageAsync(bool used, int pageNumber, int pageSize);

}  // namespace AccountService
