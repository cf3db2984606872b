#pragma once

// The movements of the player's money.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"

struct PlayerAccountDetailQueryModel {
  JsonValue Order;
  int32_t PageNumber = 0;
  int32_t PageSize = 0;
  int64_t StartTime = 0;
  int64_t EndTime = 0;
  QString Type;

  static constexpr auto Fields() {
    return std::tuple(Field("order", &PlayerAccountDetailQueryModel::Order, NullSkipped),
                      Field("pageNumber", &PlayerAccountDetailQueryModel::PageNumber, NullSkipped),
                      Field("pageSize", &PlayerAccountDetailQueryModel::PageSize, NullSkipped),
                      Field("startTime", &PlayerAccountDetailQueryModel::StartTime),
                      Field("endTime", &PlayerAccountDetailQueryModel::EndTime),
                      Field("type", &PlayerAccountDetailQueryModel::Type));
  }
};

// What a bonus was paid for.
struct PlayerTransactionData {
  QString ActivityName;
  Decimal Amount;
  Decimal Bonus;
  int32_t Day = 0;
  QString SignInType;
  QString VIP;
  Decimal VIPBonus;
  Decimal VIPPoint;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("activity_name", &PlayerTransactionData::ActivityName),
        Field("amount", &PlayerTransactionData::Amount), Field("bonus", &PlayerTransactionData::Bonus),
        Field("day", &PlayerTransactionData::Day), Field("signType", &PlayerTransactionData::SignInType),
        Field("vip", &PlayerTransactionData::VIP), Field("vip_bonus", &PlayerTransactionData::VIPBonus),
        Field("vip_point", &PlayerTransactionData::VIPPoint));
  }
};

struct PlayerAccountDetailData {
  int64_t Timestamp = 0;
  QString Name;
  Decimal Amount;
  Decimal Fee;
  Decimal AdministrativeFee;
  Decimal DeductFavorable;
  QString Status;
  Ref<PlayerTransactionData> TransactionData;
  QString TitleName;  // set by the page that shows it

  SiteTime Time() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("time", &PlayerAccountDetailData::Timestamp), Field("name", &PlayerAccountDetailData::Name),
        Field("amount", &PlayerAccountDetailData::Amount), Field("fee", &PlayerAccountDetailData::Fee),
        Field("administrativeFee", &PlayerAccountDetailData::AdministrativeFee),
        Field("deductFavorable", &PlayerAccountDetailData::DeductFavorable),
        Field("status", &PlayerAccountDetailData::Status),
        Field("transactionData", &PlayerAccountDetailData::TransactionData));
  }
};

struct PlayerAccountDetailRecord {
  Ref<::Paging> Paging;
  std::vector<PlayerAccountDetailData> Datas;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &PlayerAccountDetailRecord::Paging),
                      Field("model", &PlayerAccountDetailRecord::Datas));
  }
};

// First names the types of the filter, Second the records by their Name.
struct PlayerAccountDetailDict {
  OrderedMap<QString> First;
  OrderedMap<QString> Second;

  static constexpr auto Fields() {
    return std::tuple(Field("first", &PlayerAccountDetailDict::First),
                      Field("second", &PlayerAccountDetailDict::Second));
  }
};

struct PlayerAccountDetail {
  Ref<PlayerAccountDetailDict> Dict;
  Ref<PlayerAccountDetailRecord> Record;

  static constexpr auto Fields() {
    return std::tuple(Field("dict", &PlayerAccountDetail::Dict),
                      Field("records", &PlayerAccountDetail::Record));
  }
};

namespace AccountService {

// A page has ten records.
Task<ApiReply<PlayerAccountDetail>> GetPlayerAccountDetails(UtcTime startTime, UtcTime endTime,
                                                            const QString& type, int pageNumber);

}  // namespace AccountService
