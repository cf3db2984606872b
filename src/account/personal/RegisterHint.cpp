/*
 * Picks the single bonus text that advertises registering: the site's own message first, then the
 * active register bonus, then the rookie bonus, else an empty string.
 */
#include "account/personal/RegisterHint.h"

#include "core/assets/FilePathMgr.h"
#include "ui/text/Money.h"

QString RegisterHint(const Ref<PublicConfig>& site, const Ref<ActivityInfoData>& info) {
  static constexpr QLatin1String kSiteWithoutHint{"621007"};
  if (!site || FilePathMgr::SiteTag == kSiteWithoutHint) return {};
  const QString& own = site->RegistrationHintMessage;
  // A message of "0" counts as none, so the bonuses below get their turn.
  if (!own.isEmpty() && own != u"0") return Money::Sign() + own;

  if (!info || !info->RegisterBonusData) return {};
  if (info->RegisterBonusData->IsActive) return '+' + Money::Tight(info->RegisterBonusData->Amount);
  const auto& rookie = info->RookieConfigData;
  if (!rookie || !rookie->IsActive || rookie->IsConditionMet || rookie->HasRecharged) return {};
  return '+' + Money::Tight(rookie->Amount);
}
