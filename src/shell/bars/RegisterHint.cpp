/*
 * Goes through the possible promises by early returns. Missing site data ends the search at once,
 * while missing activity data rules out only the two bonuses.
 */
#include "shell/bars/RegisterHint.h"

#include "core/assets/FilePathMgr.h"
#include "core/common/LocalSettingData.h"
#include "ui/text/Money.h"

QString RegisterHint(const Ref<PublicConfig>& site, const Ref<ActivityInfoData>& info) {
  if (!site || FilePathMgr::SiteTag == LocalSettingData::Instance().SiteWithoutRegisterBonus) return {};
  const QString own = site->RegistrationHintMessage.simplified();
  // A hint of blanks or of " 0 " counts as none and falls through to the bonuses.
  if (!own.isEmpty() && own != u"0") return Money::Signed(own);

  if (!info) return {};
  if (const auto& bonus = info->RegisterBonusData; bonus && bonus->IsActive && bonus->Amount > 0)
    return '+' + Money::Text(bonus->Amount);
  const auto& rookie = info->RookieConfigData;
  const bool isToBeHad = rookie && rookie->IsActive && !rookie->IsConditionMet && !rookie->HasRecharged;
  if (!isToBeHad || rookie->Amount <= 0) return {};
  return '+' + Money::Text(rookie->Amount);
}
