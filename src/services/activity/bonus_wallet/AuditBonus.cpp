/*
 * Builds the bonus wallet's requests and converts the timestamps in its replies. Balances, the
 * automatic setting and the audit total are form GETs without a body, while the two paged lists
 * assemble a JSON body key by key. Both ways of spending on a card meet in SpendOnCard, which
 * marks its call Once, as the change of the automatic setting does too.
 */
#include "services/activity/bonus_wallet/AuditBonus.h"

#include "core/common/EnumExtensions.h"
#include "services/Timestamps.h"
#include "services/rewards/ActivityCall.h"

// The number comes from "effectiveEndTime", though its member is called ExpireDateTimestamp.
SiteTime BonusCardData::EffectiveEndTime() const {
  return SiteTimeOf(ExpireDateTimestamp);
}

SiteTime BonusCardData::CreateTime() const {
  return SiteTimeOf(CreateTimeTimestamp);
}

SiteTime AuditBonusWalletDetailData::CreateDate() const {
  return SiteTimeOf(CreateDateTimestamp);
}

SiteTime AuditBonusWalletDetailData::ExpireDate() const {
  return SiteTimeOf(ExpireDateTimestamp);
}

SiteTime AuditBonusWalletDetailData::UpdateTime() const {
  return SiteTimeOf(UpdateTimestamp);
}

namespace ActivityService {
namespace {

// Builds a new object with the same names and each value as text. The caller's order isn't
// changed, and an empty order stays empty.
JsonValue OrderAsTexts(const JsonValue& order) {
  JsonValue texts = JsonValue::Object();
  for (const auto& [name, value] : order.Members()) texts.Set(name, value.ToText());
  return texts;
}

// The model holds its own copies of id and point, and the enum goes out as its text.
Task<ApiReply<BonusCardData>> SpendOnCard(const QString& path, const QString& id, AuditBonusType type,
                                          const Decimal& point) {
  return Call(path).Once().Post<BonusCardData>(
      AuditBonusRedeemModel{id, EnumExtensions::GetEnumMemberValue(type), point});
}

}  // namespace

Task<ApiReply<AuditBonusWalletData>> GetAuditBonusWalletAsync() {
  return Call(ApiPaths::GetAuditBonusWallet).AsForm().Get<AuditBonusWalletData>();
}

Task<ApiReply<AuditBonusWalletDetailRecord>> GetAuditBonusWalletDetailAsync(int32_t pageNumber,
                                                                            int32_t pageSize,
                                                                            AuditBonusType type,
                                                                            AuditBonusStatus status,
                                                                            const JsonValue& order) {
  JsonValue body = JsonValue::Object({{"pageNumber", pageNumber},
                                      {"pageSize", pageSize},
                                      {"type", EnumExtensions::GetEnumMemberValue(type)},
                                      {"status", EnumExtensions::GetEnumMemberValue(status)}});
  // Without an order the key is left out, unlike the cards below, which then send a default.
  if (!order.IsNull()) body.Set("order", OrderAsTexts(order));
  return Call(ApiPaths::GetAuditBonusWalletDetail).Post<AuditBonusWalletDetailRecord>(body);
}

Task<ApiReply<AuditBonusCardsRecord>> GetAuditBonusCardsAsync(int32_t pageNumber, int32_t pageSize,
                                                              AuditBonusSendWay type,
                                                              AuditBonusCardStatus status, int64_t startTime,
                                                              int64_t endTime, const JsonValue& order) {
  JsonValue body = JsonValue::Object({{"pageNumber", pageNumber},
                                      {"pageSize", pageSize},
                                      {"status", EnumExtensions::GetEnumMemberValue(status)}});
  // Leaving the key out is how no filter is expressed, so the text of All isn't sent.
  if (type != AuditBonusSendWay::All) body.Set("type", EnumExtensions::GetEnumMemberValue(type));
  // A caller's order replaces the default and isn't merged with it, so "easy" is gone once another
  // order is given.
  body.Set("order", order.IsNull() ? JsonValue::Object({{"easy", "ASC"}}) : OrderAsTexts(order));
  // The limits work separately: a start of 0 with an end of 500 sends only "endTime".
  if (startTime != 0) body.Set("startTime", startTime);
  if (endTime != 0) body.Set("endTime", endTime);
  return Call(ApiPaths::GetAuditBonusCards).Post<AuditBonusCardsRecord>(body);
}

Task<ApiReply<BonusCardData>> GetAuditBonusPointRedeemAsync(const QString& id, AuditBonusType type,
                                                            const Decimal& point) {
  // The path doesn't fix the type. The caller's value is sent as given, here and in the next
  // method.
  return SpendOnCard(ApiPaths::GetAuditBonusPointRedeem, id, type, point);
}

Task<ApiReply<BonusCardData>> GetRecommendCoinRedeemAuditPointAsync(const QString& id, AuditBonusType type,
                                                                    const Decimal& point) {
  return SpendOnCard(ApiPaths::GetRecommendCoinRedeemAuditPoint, id, type, point);
}

// Told apart from the spending overload by its empty argument list alone, and it has another
// result type.
Task<ApiReply<GetAutoAllocationData>> GetRecommendCoinRedeemAuditPointAsync() {
  return Call(ApiPaths::GetAutoAllocation).AsForm().Get<GetAutoAllocationData>();
}

// Both settings are sent each time, so a caller that changes one must pass the present value of
// the other.
Task<ApiReply<bool>> EditAutoAllocationAsync(bool recommendCoin, bool betEffective) {
  return Call(ApiPaths::EditAutoAllocation)
      .Once()
      .Post<bool>(AutoAllocationSettingModel{recommendCoin, betEffective});
}

Task<ApiReply<AuditInProgressTotal>> GetAuditInProgressTotalAsync() {
  return Call(ApiPaths::GetAuditInProgressTotalUrl).AsForm().Get<AuditInProgressTotal>();
}

}  // namespace ActivityService
