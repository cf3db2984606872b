#pragma once

// The player's bets, with the totals of a period.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"

enum class BetOrderResult { win, lose, tie, unSettled };
template <>
inline constexpr auto EnumTexts<BetOrderResult> = std::to_array<EnumText<BetOrderResult>>({
    {BetOrderResult::win, "WIN"},
    {BetOrderResult::lose, "LOSE"},
    {BetOrderResult::tie, "TIE"},
    {BetOrderResult::unSettled, "UNSETTLED"},
});

enum class BetOrderStatus { settled, unSettled, cancel };
template <>
inline constexpr auto EnumTexts<BetOrderStatus> = std::to_array<EnumText<BetOrderStatus>>({
    {BetOrderStatus::settled, "SETTLED"},
    {BetOrderStatus::unSettled, "UNSETTLED"},
    {BetOrderStatus::cancel, "CANCEL"},
});

struct HistoryBetModel {
  QString ApiTypeId;
  int32_t PageNumber = 0;
  int32_t PageSize = 0;
  int64_t StartTime = 0;
  int64_t EndTime = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("apiTypeId", &HistoryBetModel::ApiTypeId),
                      Field("pageNumber", &HistoryBetModel::PageNumber, NullSkipped),
                      Field("pageSize", &HistoryBetModel::PageSize, NullSkipped),
                      Field("startTime", &HistoryBetModel::StartTime),
                      Field("endTime", &HistoryBetModel::EndTime));
  }
};

struct ApiTypes {
  QString Id;
  QString Name;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &ApiTypes::Id), Field("name", &ApiTypes::Name));
  }
};

struct HistoryBetData {
  QString BetId;
  QString GameName;
  QString Currency;
  Decimal BetAmount;
  Decimal PayoutAmount;
  Decimal PayoutMultiplier;
  QString ApiTypeId;
  int64_t BetTimeTimestamp = 0;
  int64_t PayoutTimeTimestamp = 0;
  int64_t LastUpdateTimeTimestamp = 0;
  BetOrderResult OrderResult = BetOrderResult::win;
  BetOrderStatus OrderStatus = BetOrderStatus::settled;

  SiteTime BetTime() const;
  // Nothing in the client calls these two.
  SiteTime PayoutTime() const;
  SiteTime LastUpdateTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("betId", &HistoryBetData::BetId), Field("gameName", &HistoryBetData::GameName),
        Field("currency", &HistoryBetData::Currency), Field("betAmount", &HistoryBetData::BetAmount),
        Field("payoutAmount", &HistoryBetData::PayoutAmount),
        Field("payoutMultiplier", &HistoryBetData::PayoutMultiplier),
        Field("apiTypeId", &HistoryBetData::ApiTypeId), Field("betTime", &HistoryBetData::BetTimeTimestamp),
        Field("payoutTime", &HistoryBetData::PayoutTimeTimestamp),
        Field("lastUpdateTime", &HistoryBetData::LastUpdateTimeTimestamp),
        Field("orderResult", &HistoryBetData::OrderResult),
        Field("orderStatus", &HistoryBetData::OrderStatus));
  }
};

struct HistoryBetList {
  Ref<::Paging> Paging;
  std::vector<HistoryBetData> Datas;
  std::vector<::ApiTypes> ApiTypes;
  Decimal TotalProfitLoss;
  Decimal TotalBetAmount;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("paging", &HistoryBetList::Paging), Field("model", &HistoryBetList::Datas),
                           Field("apiTypes", &HistoryBetList::ApiTypes),
                           Field("profitLoss", &HistoryBetList::TotalProfitLoss),
                           Field("totalBetAmount", &HistoryBetList::TotalBetAmount));
  }
};

namespace AccountService {

// Times are UTC milliseconds; an empty type stands for all.
Task<ApiReply<HistoryBetList>> GetHistoryBetList(const QString& apiTypeId, int pageNumber, int pageSize,
                                                 int64_t startTime, int64_t endTime);

}  // namespace AccountService
