/*
 * Declares the data of the bonus wallet and the calls that fetch or change it. The structs list
 * their JSON names in Fields, and the enums have a table of texts and a fallback. Times are stored
 * as the integers received and become SiteTime only in the accessor methods. A typical path is to
 * load a page of cards, spend on one of them by its ID, and put the card from the reply in place
 * of the old one. The automatic setting is read as GetAutoAllocationData but written as
 * AutoAllocationSettingModel.
 */
#pragma once

// The bonus wallet. A bonus under audit is a card until its turnover is reached or its time is up. Bet points
// and referral coins can be spent on a card in place of turnover, by hand or automatically.

#include "core/api/ApiResult.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "services/Paging.h"
#include "services/rewards/ActivityType.h"

// Process comes first, so it is what Status{} gives a card that nothing has filled.
enum class AuditBonusCardStatus { Process, Finish, Expire };
template <>
inline constexpr auto EnumTexts<AuditBonusCardStatus> = std::to_array<EnumText<AuditBonusCardStatus>>({
    {AuditBonusCardStatus::Process, "process"},
    {AuditBonusCardStatus::Finish, "finish"},
    {AuditBonusCardStatus::Expire, "expire"},
});
// Differs from the value of Status{}: a card with the fallback status reads as expired, not as
// still running.
template <>
inline constexpr AuditBonusCardStatus EnumFallback<AuditBonusCardStatus> = AuditBonusCardStatus::Expire;

// All is only a filter. The numbers differ from those of ActivityBonusSendWayEnum.
enum class AuditBonusSendWay { All, Freeze, Withdraw };
// The text of All has a capital, unlike the other two. GetAuditBonusCardsAsync drops the key for
// All, so this text doesn't go out there.
template <>
inline constexpr auto EnumTexts<AuditBonusSendWay> = std::to_array<EnumText<AuditBonusSendWay>>({
    {AuditBonusSendWay::All, "All"},
    {AuditBonusSendWay::Freeze, "freeze"},
    {AuditBonusSendWay::Withdraw, "withdraw"},
});
// The fallback and the value of BonusSendWay{} are both All, so All on a card means that no
// particular way is known.
template <>
inline constexpr AuditBonusSendWay EnumFallback<AuditBonusSendWay> = AuditBonusSendWay::All;

// What can be spent on a card: bet points or referral coins.
enum class AuditBonusType { Bet, Recommend };
// These texts go out in requests, as the filter of the history and as the type in
// AuditBonusRedeemModel, so changing one changes what is asked for.
template <>
inline constexpr auto EnumTexts<AuditBonusType> = std::to_array<EnumText<AuditBonusType>>({
    {AuditBonusType::Bet, "bet"},
    {AuditBonusType::Recommend, "recommend"},
});
template <>
inline constexpr AuditBonusType EnumFallback<AuditBonusType> = AuditBonusType::Bet;

// Filters the history of points and coins. The entries that come back don't carry it, so the
// caller has to remember which status it asked for. It is a separate type from
// AuditBonusCardStatus, though both have an Expire.
enum class AuditBonusStatus { CanUse, HasUse, Expire };
template <>
inline constexpr auto EnumTexts<AuditBonusStatus> = std::to_array<EnumText<AuditBonusStatus>>({
    {AuditBonusStatus::CanUse, "canUse"},
    {AuditBonusStatus::HasUse, "hasUse"},
    {AuditBonusStatus::Expire, "expire"},
});
template <>
inline constexpr AuditBonusStatus EnumFallback<AuditBonusStatus> = AuditBonusStatus::Expire;

// The balances without any cards. AuditBonusCardsRecord has the same five figures beside its page,
// so code that holds such a page needn't ask for these as well.
struct AuditBonusWalletData {
  bool IsRecommendCoinActive = false;
  Decimal BetEffective;  // bet points
  Decimal RecommendCoin;
  Decimal BetEffectiveExpireToday;
  Decimal RecommendCoinExpireToday;

  static constexpr auto Fields() {
    return AllSkipNull(Field("recommendCoinActive", &AuditBonusWalletData::IsRecommendCoinActive),
                       Field("betEffective", &AuditBonusWalletData::BetEffective),
                       Field("recommendCoin", &AuditBonusWalletData::RecommendCoin),
                       Field("betEffectiveExpireToday", &AuditBonusWalletData::BetEffectiveExpireToday),
                       Field("recommendCoinExpireToday", &AuditBonusWalletData::RecommendCoinExpireToday));
  }
};

// One card as received. Its progress is EffectiveNow against AuditPoint: with 300 reached of 1000
// needed, 700 is left. Nothing here computes that difference or keeps it from going below zero.
struct BonusCardData {
  QString ID;
  ActivityType Type{};
  QString LangCode;
  QString ActivityName;
  AuditBonusCardStatus Status{};
  Decimal Favorable;  // the bonus
  // Not tied to AuditPoint by any code here: both are taken as sent, and neither is worked out
  // from the other.
  Decimal AuditMultiple;
  Decimal EffectiveNow;  // turnover reached
  Decimal AuditPoint;    // turnover needed
  AuditBonusSendWay BonusSendWay{};
  // Filled from "effectiveEndTime" and read through EffectiveEndTime(). It is 0 until a time
  // arrives.
  int64_t ExpireDateTimestamp = 0;
  bool IsRecommendCoinRedeem = false;
  bool IsBetPointRedeem = false;
  int64_t CreateTimeTimestamp = 0;
  Decimal VIPBonus;
  QString TransactionNo;

  SiteTime EffectiveEndTime() const;
  SiteTime CreateTime() const;
  // No member is a Ref, so a plain copy is enough: a change to the copy doesn't reach the
  // original. A Ref member added later would be shared between the two and would need copying
  // here.
  BonusCardData DeepCopy() const { return *this; }

  static constexpr auto Fields() {
    // The three enum fields are marked NullSkipped one by one, besides the wrapper around them
    // all. A new enum field should follow the same form.
    return NumbersSkipNull(
        Field("id", &BonusCardData::ID), Field("activityType", &BonusCardData::Type, NullSkipped),
        Field("langCode", &BonusCardData::LangCode), Field("activityName", &BonusCardData::ActivityName),
        Field("status", &BonusCardData::Status, NullSkipped), Field("favorable", &BonusCardData::Favorable),
        Field("auditMultiple", &BonusCardData::AuditMultiple),
        Field("effectiveNow", &BonusCardData::EffectiveNow), Field("auditPoint", &BonusCardData::AuditPoint),
        Field("bonusSendWay", &BonusCardData::BonusSendWay, NullSkipped),
        Field("effectiveEndTime", &BonusCardData::ExpireDateTimestamp),
        Field("recommendCoinRedeem", &BonusCardData::IsRecommendCoinRedeem),
        Field("betPointRedeem", &BonusCardData::IsBetPointRedeem),
        Field("createTime", &BonusCardData::CreateTimeTimestamp), Field("vipBonus", &BonusCardData::VIPBonus),
        Field("transactionNo", &BonusCardData::TransactionNo));
  }
};

// A page of cards, with the wallet's figures.
struct AuditBonusCardsRecord {
  // The :: is needed because the member has the name of its type. Without it, Paging would mean
  // one thing before this declaration and another after it.
  Ref<::Paging> Paging;
  // Read from "model", a name that gives no hint of cards. The history's record uses the same one.
  std::vector<BonusCardData> Datas;
  bool IsRecommendCoinActive = false;
  Decimal BetEffective;
  Decimal RecommendCoin;
  Decimal BetEffectiveExpireToday;
  // Best read through CoinsExpiringToday: with 25 here it gives 25 while IsRecommendCoinActive is
  // set, and 0 when it isn't. The field itself isn't cleared.
  Decimal RecommendCoinExpireToday;
  Decimal FirstCoinRechargeAmount;
  Decimal FirstCoinRewardRate;

  // The referral coins that expire today. 0 where the site has no coins.
  Decimal CoinsExpiringToday() const { return IsRecommendCoinActive ? RecommendCoinExpireToday : Decimal(); }

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("paging", &AuditBonusCardsRecord::Paging), Field("model", &AuditBonusCardsRecord::Datas),
        Field("recommendCoinActive", &AuditBonusCardsRecord::IsRecommendCoinActive),
        Field("betEffective", &AuditBonusCardsRecord::BetEffective),
        Field("recommendCoin", &AuditBonusCardsRecord::RecommendCoin),
        Field("betEffectiveExpireToday", &AuditBonusCardsRecord::BetEffectiveExpireToday),
        Field("recommendCoinExpireToday", &AuditBonusCardsRecord::RecommendCoinExpireToday),
        Field("firstCoinRechargeAmount", &AuditBonusCardsRecord::FirstCoinRechargeAmount),
        Field("firstCoinRewardRate", &AuditBonusCardsRecord::FirstCoinRewardRate));
  }
};

// An entry in the history of points or coins.
struct AuditBonusWalletDetailData {
  // Points and coins share this form, and an entry doesn't say which it is. That follows from the
  // AuditBonusType the page was asked with.
  Decimal Point;
  int64_t CreateDateTimestamp = 0;
  int64_t ExpireDateTimestamp = 0;
  int64_t UpdateTimestamp = 0;

  // The three accessors convert on each call and store nothing, so they follow any change to the
  // timestamps.
  SiteTime CreateDate() const;
  SiteTime ExpireDate() const;
  SiteTime UpdateTime() const;

  static constexpr auto Fields() {
    return AllSkipNull(Field("point", &AuditBonusWalletDetailData::Point),
                       Field("createDate", &AuditBonusWalletDetailData::CreateDateTimestamp),
                       Field("expireDate", &AuditBonusWalletDetailData::ExpireDateTimestamp),
                       Field("updateTime", &AuditBonusWalletDetailData::UpdateTimestamp));
  }
};

// One page of that history. It has no balances, so those come from GetAuditBonusWalletAsync or
// from a page of cards.
struct AuditBonusWalletDetailRecord {
  Ref<::Paging> Paging;
  std::vector<AuditBonusWalletDetailData> Datas;

  static constexpr auto Fields() {
    // Neither member is a number or a flag, so a bare tuple serves here without a wrapper that
    // skips nulls.
    return std::tuple(Field("paging", &AuditBonusWalletDetailRecord::Paging),
                      Field("model", &AuditBonusWalletDetailRecord::Datas));
  }
};

// RecommendCoin and BetEffective are switches here, whereas the members of the same names in
// AuditBonusWalletData are amounts.
struct GetAutoAllocationData {
  bool Active = false;  // the site offers the automatic allocation
  bool RecommendCoin = false;
  bool BetEffective = false;

  static constexpr auto Fields() {
    return AllSkipNull(Field("active", &GetAutoAllocationData::Active),
                       Field("recommendCoin", &GetAutoAllocationData::RecommendCoin),
                       Field("betEffective", &GetAutoAllocationData::BetEffective));
  }
};

// The body that EditAutoAllocationAsync sends. It is filled by position, and both members are
// bools, so changing their order here would still compile but would exchange the two settings. It
// has no Active, which is only read.
struct AutoAllocationSettingModel {
  bool RecommendCoin = false;
  bool BetEffective = false;

  static constexpr auto Fields() {
    return std::tuple(Field("recommendCoin", &AutoAllocationSettingModel::RecommendCoin),
                      Field("betEffective", &AutoAllocationSettingModel::BetEffective));
  }
};

struct AuditInProgressTotal {
  Decimal Total;
  bool HaveThreeDaysAudit = false;
  Decimal TotalBonusReceived;

  static constexpr auto Fields() {
    return AllSkipNull(Field("total", &AuditInProgressTotal::Total),
                       Field("haveThreeDaysAudit", &AuditInProgressTotal::HaveThreeDaysAudit),
                       Field("totalBonusReceived", &AuditInProgressTotal::TotalBonusReceived));
  }
};

namespace ActivityService {

// The body of both spending calls, filled by position in SpendOnCard. `type` is text because the
// enum has been converted by then. It stands next to `id`, which is also a QString, so a changed
// order would compile and send each in place of the other.
struct AuditBonusRedeemModel {
  QString id;
  QString type;
  Decimal point;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &AuditBonusRedeemModel::id), Field("type", &AuditBonusRedeemModel::type),
                      Field("point", &AuditBonusRedeemModel::point));
  }
};

Task<ApiReply<AuditBonusWalletData>> GetAuditBonusWalletAsync();
// An order is an object such as {"createTime": "DESC"}.
Task<ApiReply<AuditBonusWalletDetailRecord>> GetAuditBonusWalletDetailAsync(int32_t pageNumber,
                                                                            int32_t pageSize,
                                                                            AuditBonusType type,
                                                                            AuditBonusStatus status,
                                                                            const JsonValue& order = {});
// Without an order the easiest card comes first. A time of 0 sets no limit.
Task<ApiReply<AuditBonusCardsRecord>> GetAuditBonusCardsAsync(int32_t pageNumber, int32_t pageSize,
                                                              AuditBonusSendWay type,
                                                              AuditBonusCardStatus status,
                                                              int64_t startTime = 0, int64_t endTime = 0,
                                                              const JsonValue& order = {});
// These two spend points or coins on a card, and give the card as it is then. The second also takes an open
// audit of a withdrawal.
Task<ApiReply<BonusCardData>> GetAuditBonusPointRedeemAsync(const QString& id, AuditBonusType type,
                                                            const Decimal& point);
// Takes the same arguments as the call above, so using one name for the other compiles and sends
// the spending to the wrong path.
Task<ApiReply<BonusCardData>> GetRecommendCoinRedeemAuditPointAsync(const QString& id, AuditBonusType type,
                                                                    const Decimal& point);
// Spends nothing: reads the setting that EditAutoAllocationAsync changes.
Task<ApiReply<GetAutoAllocationData>> GetRecommendCoinRedeemAuditPointAsync();
// The reply holds a bool, not the new settings, so read them again to see what applies.
Task<ApiReply<bool>> EditAutoAllocationAsync(bool recommendCoin, bool betEffective);
// Nothing in the client calls it.
Task<ApiReply<AuditInProgressTotal>> GetAuditInProgressTotalAsync();

}  // namespace ActivityService
