/*
 * Holds the models of the referral overview: sums over all income, a ranking, the income by
 * period, and paged records for wheel, commission and invitation bonuses. Each record kind has a
 * row struct and a page struct, and its list call has a partner that gives just the total. The
 * record calls share one request struct. Times stay raw numbers in the rows and become a SiteTime
 * through a method. Paging and RecommendRewardType come in through Referrals.h.
 */
#pragma once

// All that a player earns by referrals, summed up and as records.

#include "services/activity/referral/Referrals.h"
#include "services/rewards/ActivityBonus.h"

enum class ProxyTypeIncome { All, Today, Yesterday };
template <>
inline constexpr auto EnumTexts<ProxyTypeIncome> = std::to_array<EnumText<ProxyTypeIncome>>({
    {ProxyTypeIncome::All, "all"},
    {ProxyTypeIncome::Today, "today"},
    {ProxyTypeIncome::Yesterday, "yesterday"},
});
// All is the fallback and also the default of a Type that the reply leaves out, so All doesn't
// prove that the server wrote "all".
template <>
inline constexpr ProxyTypeIncome EnumFallback<ProxyTypeIncome> = ProxyTypeIncome::All;

// A snapshot that the server has already summed up. A null leaves the member at its default, so a
// count reads 0 then and can't be told from a real 0.
struct PoxyOverviewDetailData {
  Decimal TodayIncome;
  Decimal YesterdayIncome;
  Decimal AllIncome;
  // Counts everyone who was invited, while the next field has a count of its own for the valid
  // ones. Don't use one in place of the other.
  int32_t RecommendedNum = 0;
  int32_t ValidRecommendedNum = 0;
  Decimal SubordinatesRechargeAmount;
  // The bets are split over three fixed levels, each with its own key. A further level would need
  // a new member and a new line in Fields().
  Decimal LevelOneBetAmount;
  Decimal LevelTwoBetAmount;
  Decimal LevelThreeBetAmount;

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("todayIncome", &PoxyOverviewDetailData::TodayIncome),
        Field("yesterdayIncome", &PoxyOverviewDetailData::YesterdayIncome),
        Field("allIncome", &PoxyOverviewDetailData::AllIncome),
        Field("recommendedNum", &PoxyOverviewDetailData::RecommendedNum),
        Field("validRecommendedNum", &PoxyOverviewDetailData::ValidRecommendedNum),
        Field("subordinatesRechargeAmount", &PoxyOverviewDetailData::SubordinatesRechargeAmount),
        Field("levelOneBetAmount", &PoxyOverviewDetailData::LevelOneBetAmount),
        Field("levelTwoBetAmount", &PoxyOverviewDetailData::LevelTwoBetAmount),
        Field("levelThreeBetAmount", &PoxyOverviewDetailData::LevelThreeBetAmount));
  }
};

struct PoxyBonusRankDetailData {
  // The rank is text. Sorting by it as a string would put "10" before "2", so keep the order of
  // the reply or convert it first.
  QString Rank;
  QString PlayerName;
  QString ProfileIcon;
  // Null is skipped for the amount alone, as the three fields above are strings.
  Decimal BonusAmount;

  static constexpr auto Fields() {
    return std::tuple(Field("rank", &PoxyBonusRankDetailData::Rank),
                      Field("playerName", &PoxyBonusRankDetailData::PlayerName),
                      Field("profileIcon", &PoxyBonusRankDetailData::ProfileIcon),
                      Field("bonusAmount", &PoxyBonusRankDetailData::BonusAmount, NullSkipped));
  }
};

// The income of one period. A source without a value is one that the site doesn't have.
struct PoxyIncomeOverviewDetailData {
  // Tells which period the entry is for. Look entries up by this value rather than by their
  // position in the vector.
  ProxyTypeIncome Type{};
  // Comes from the server and isn't added up here, so it needn't be touched when a source below is
  // absent.
  Decimal Total;
  // The optional fields carry no NullSkipped, because null has a meaning for them: it leaves no
  // value. A 0 is a value, so a source that earned nothing and a source that doesn't exist stay
  // apart. Test has_value() before showing a line, and don't replace a missing value with 0.
  std::optional<Decimal> RecommendWheelBonusAmount;
  std::optional<Decimal> RecommendRegisterBonusAmount;
  std::optional<Decimal> RecommendRechargeBonusAmount;
  std::optional<Decimal> RecommendBetBonusAmount;
  std::optional<Decimal> RecommendExtBonusAmount;
  std::optional<Decimal> RecommendCombinationBonusAmount;
  std::optional<Decimal> CommissionBonusAmount;
  // A count of people, hence int32_t; the fields of type Decimal hold amounts. RechargeNum and
  // RechargeAmount below differ in just this way.
  std::optional<int32_t> NewSubordinates;
  std::optional<int32_t> RechargeNum;
  std::optional<Decimal> RechargeAmount;
  std::optional<int32_t> ValidRecommendedNum;

  static constexpr auto Fields() {
    return std::tuple(
        Field("type", &PoxyIncomeOverviewDetailData::Type, NullSkipped),
        Field("total", &PoxyIncomeOverviewDetailData::Total, NullSkipped),
        Field("recommendWheelBonusAmount", &PoxyIncomeOverviewDetailData::RecommendWheelBonusAmount),
        Field("recommendRegisterBonusAmount", &PoxyIncomeOverviewDetailData::RecommendRegisterBonusAmount),
        Field("recommendRechargeBonusAmount", &PoxyIncomeOverviewDetailData::RecommendRechargeBonusAmount),
        Field("recommendBetBonusAmount", &PoxyIncomeOverviewDetailData::RecommendBetBonusAmount),
        Field("recommendExtBonusAmount", &PoxyIncomeOverviewDetailData::RecommendExtBonusAmount),
        Field("recommendCombinationBonusAmount",
              &PoxyIncomeOverviewDetailData::RecommendCombinationBonusAmount),
        Field("commissionBonusAmount", &PoxyIncomeOverviewDetailData::CommissionBonusAmount),
        Field("newSubordinates", &PoxyIncomeOverviewDetailData::NewSubordinates),
        Field("rechargeNum", &PoxyIncomeOverviewDetailData::RechargeNum),
        Field("rechargeAmount", &PoxyIncomeOverviewDetailData::RechargeAmount),
        Field("validRecommendedNum", &PoxyIncomeOverviewDetailData::ValidRecommendedNum));
  }
};

// One bonus won through the wheel, with the user it came from.
struct PoxyWheelBonusDetailData {
  // The raw number under the key "receiveTime". It stays 0 when the reply has no time, so check it
  // before showing what ReceiveTime() gives.
  int64_t ReceiveTimestamp = 0;
  QString SourceUsername;
  Decimal BonusAmount;

  SiteTime ReceiveTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("receiveTime", &PoxyWheelBonusDetailData::ReceiveTimestamp),
                           Field("sourceUsername", &PoxyWheelBonusDetailData::SourceUsername),
                           Field("bonusAmount", &PoxyWheelBonusDetailData::BonusAmount));
  }
};

struct PoxyWheelBonusData {
  Ref<::Paging> Paging;
  // The rows come under "model", a key that says nothing of their kind. The struct given to the
  // call decides how they are read.
  std::vector<PoxyWheelBonusDetailData> PoxyWheelBonusListData;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &PoxyWheelBonusData::Paging),
                      Field("model", &PoxyWheelBonusData::PoxyWheelBonusListData));
  }
};

struct PoxyCommissionBonusDetailData {
  // A number here, although CommissionBonusDetailData reads the same key as text. The receive
  // status below starts as NoData, so a row without one doesn't pass for one of the real states.
  int64_t SettlementTimestamp = 0;
  ::ReceiveStatus ReceiveStatus = ::ReceiveStatus::NoData;
  Decimal Bonus;

  SiteTime SettlementTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("settlementTime", &PoxyCommissionBonusDetailData::SettlementTimestamp),
                           Field("receiveStatus", &PoxyCommissionBonusDetailData::ReceiveStatus),
                           Field("bonus", &PoxyCommissionBonusDetailData::Bonus));
  }
};

struct PoxyCommissionBonusListData {
  Ref<::Paging> Paging;
  // Holds commission rows in spite of its name. The invitation page below has a member of the same
  // name with another row type, so code can't be moved between the two by name alone.
  std::vector<PoxyCommissionBonusDetailData> RecommendBonusListData;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &PoxyCommissionBonusListData::Paging),
                      Field("model", &PoxyCommissionBonusListData::RecommendBonusListData));
  }
};

// One reward for an invited friend. It resembles RecommendRewardDetailsData, but the type comes
// under "bonusType" here and under "rechargeType" there.
struct PoxyRecommendBonusDetailData {
  QString Username;
  // An enum, so it has its own NullSkipped mark inside NumbersSkipNull. A null then leaves it at
  // Register, the value 0.
  RecommendRewardType BonusType{};
  Decimal Bonus;
  int64_t ReceiveTimestamp = 0;

  SiteTime ReceiveTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("username", &PoxyRecommendBonusDetailData::Username),
                           Field("bonusType", &PoxyRecommendBonusDetailData::BonusType, NullSkipped),
                           Field("bonus", &PoxyRecommendBonusDetailData::Bonus),
                           Field("receiveTime", &PoxyRecommendBonusDetailData::ReceiveTimestamp));
  }
};

struct PoxyRecommendBonusListData {
  Ref<::Paging> Paging;
  std::vector<PoxyRecommendBonusDetailData> RecommendBonusListData;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &PoxyRecommendBonusListData::Paging),
                      Field("model", &PoxyRecommendBonusListData::RecommendBonusListData));
  }
};

// The body of all six record calls, which fill it by position. A new member belongs at the end, or
// the values after it would shift in each of them.
struct ProxyModelReuest {
  // The calls leave this empty and drop their own playerId argument.
  QString PlayerId;
  int32_t PageNumber = 0;
  int32_t PageSize = 0;
  // Sent as "startDate" and the end as "endDate", though both are times and not calendar days.
  int64_t StartTime = 0;
  int64_t EndTime = 0;

  static constexpr auto Fields() {
    return AllSkipNull(
        Field("playerId", &ProxyModelReuest::PlayerId), Field("pageNumber", &ProxyModelReuest::PageNumber),
        Field("pageSize", &ProxyModelReuest::PageSize), Field("startDate", &ProxyModelReuest::StartTime),
        Field("endDate", &ProxyModelReuest::EndTime));
  }
};

namespace ActivityService {

// The three summaries can be asked for in any order, since none takes a value from another's
// reply.
Task<ApiReply<PoxyOverviewDetailData>> PoxyOverviewAsync();
Task<ApiReply<std::vector<PoxyBonusRankDetailData>>> PoxyBonusRankAsync();
Task<ApiReply<std::vector<PoxyIncomeOverviewDetailData>>> PoxyIncomeOverviewAsync();

// The times are Unix milliseconds. `playerId` isn't sent, because the session says whose records these are.
// For the records of commission and of invitations an unreadable body gives null.
Task<ApiReply<PoxyWheelBonusData>> ProxyWheelBonusListAsync(int32_t pageNumber, int32_t pageSize,
                                                            const QString& playerId, int64_t startTime,
                                                            int64_t endTime);
// Give it the same startTime and endTime as the list, so that rows and total speak of the same
// period. One full day is endTime = startTime + 86400000.
Task<ApiReply<Decimal>> ProxyRecommendWheelBonusTotalAsync(int32_t pageNumber, int32_t pageSize,
                                                           const QString& playerId, int64_t startTime,
                                                           int64_t endTime);
Task<ApiReply<PoxyCommissionBonusListData>> ProxyCommissionBonusListAsync(int32_t pageNumber,
                                                                          int32_t pageSize,
                                                                          const QString& playerId,
                                                                          int64_t startTime, int64_t endTime);
// A null result means that no total could be read. It isn't a total of 0 and shouldn't be shown as
// one.
Task<ApiReply<Decimal>> ProxyCommissionBonusTotalAsync(int32_t pageNumber, int32_t pageSize,
                                                       const QString& playerId, int64_t startTime,
                                                       int64_t endTime);
Task<ApiReply<PoxyRecommendBonusListData>> ProxyRecommendBonusListAsync(int32_t pageNumber, int32_t pageSize,
                                                                        const QString& playerId,
                                                                        int64_t startTime, int64_t endTime);
// The page arguments are part of the request here too, even though a single number comes back.
Task<ApiReply<Decimal>> ProxyRecommendBonusTotalAsync(int32_t pageNumber, int32_t pageSize,
                                                      const QString& playerId, int64_t startTime,
                                                      int64_t endTime);

}  // namespace ActivityService
