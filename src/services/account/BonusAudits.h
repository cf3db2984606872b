#pragma once

// Bonuses that wait for their turnover.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"

enum class BonusDetailStatus { progress, complete, waiting };
template <>
inline constexpr auto EnumTexts<BonusDetailStatus> = std::to_array<EnumText<BonusDetailStatus>>({
    {BonusDetailStatus::progress, "00"},
    {BonusDetailStatus::complete, "01"},
    {BonusDetailStatus::waiting, "02"},
});

struct BonusDetailData {
  QString Id;
  QString ActivityType;
  BonusDetailStatus Status = BonusDetailStatus::progress;
  int64_t AuditValidityTimeTimestamp = 0;
  Decimal PrizeTotalAmount;
  Decimal VipExtraAmount;
  Decimal PrizeAmount;
  Decimal AuditMultiple;
  Decimal EffectiveBetAmount;
  Decimal AuditPoint;
  bool EffectiveFirst = false;

  // LocalTime::kFirst when the audit has no limit.
  SiteTime AuditValidityTime() const;
  // An unknown status counts as waiting. Its text is digits, which the JSON reader takes for a member's
  // number.
  void AfterRead() {
    if (Status < BonusDetailStatus::progress || Status > BonusDetailStatus::waiting)
      Status = BonusDetailStatus::waiting;
  }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("id", &BonusDetailData::Id),
                           Field("activityType", &BonusDetailData::ActivityType),
                           Field("status", &BonusDetailData::Status, Fallback(BonusDetailStatus::waiting)),
                           Field("auditValidityTime", &BonusDetailData::AuditValidityTimeTimestamp),
                           Field("prizeTotalAmount", &BonusDetailData::PrizeTotalAmount),
                           Field("vipExtraAmount", &BonusDetailData::VipExtraAmount),
                           Field("prizeAmount", &BonusDetailData::PrizeAmount),
                           Field("auditMultiple", &BonusDetailData::AuditMultiple),
                           Field("effectiveBetAmount", &BonusDetailData::EffectiveBetAmount),
                           Field("auditPoint", &BonusDetailData::AuditPoint),
                           Field("effectiveFirst", &BonusDetailData::EffectiveFirst));
  }
};

struct BonusDetail {
  Ref<::Paging> Paging;
  std::vector<BonusDetailData> Datas;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &BonusDetail::Paging), Field("model", &BonusDetail::Datas));
  }
};

// Names of the kinds of activity: all, and those that the filter offers.
struct BonusDetailTypeDict {
  OrderedMap<QString> AllType;
  OrderedMap<QString> SelectType;

  static constexpr auto Fields() {
    return AllSkipNull(Field("allType", &BonusDetailTypeDict::AllType),
                       Field("selectType", &BonusDetailTypeDict::SelectType));
  }
};

namespace AccountService {

// An empty type stands for all.
Task<ApiReply<BonusDetail>> GetBonusDetailProgress(int page, const QString& type);
Task<ApiReply<BonusDetail>> GetBonusDetailComplete(int page);
Task<ApiReply<BonusDetailTypeDict>> GetBonusDetailType();
// Makes bets count for this audit first.
Task<ApiReply<bool>> SetFirstAudit(const QString& id);
// Nothing in the client calls it.
Task<ApiReply<Decimal>> GetFreezeBonus();

}  // namespace AccountService
