/*
 * Fills the terms page from one stage, which words most of the texts itself, and from the site's
 * settings.
 */
#include "activities/three_deposits/ThreeRechargeBonusTerms.h"

#include "data/LobbyGameListData.h"
#include "data/SiteSettingData.h"
#include "ui/text/PatternExtensions.h"

REGISTER_COMPONENT(ThreeRechargeBonusTerms);

void ThreeRechargeBonusTerms::SetData(const QString& titleImageUrl, const ThreeRechargeStage& stage,
                                      Action backAction) {
  BindBack(std::move(backAction));
  const LobbyGameListData& site = LobbyGameListData::Instance();
  TitleImage->Load(titleImageUrl);
  TitleText->SetText(stage.Title());
  OverviewText->SetText(stage.OverviewText());
  ConditionsText->SetText(
      TextOf("ThreeRechargeTermsSecondStart", {{"Day", PatternExtensions::ToCustomString(stage.Day, "#")}}));
  const QString wagering = stage.WageringText(site.SiteData->AuditModel);
  const QString betDays = QString::number(SiteSettingData::Instance().ThreeRechargeBetDays);
  // The days for betting mean nothing without wagering, so this text is empty whenever the stage's
  // wagering text is, as with an Audit of 0.
  ValidityPeriodText->SetText(wagering.isEmpty() ? QString()
                                                 : TextOf("ThreeRechargeTermsBetDay", {{"Day", betDays}}));
  WageringText->SetText(wagering);
  ModifyTitleText->SetText(TextOf("ThreeRechargeTermsModifyTerms", {{"ProjectName", site.GameName}}));

  const QString rules = stage.CustomRules.value_or(QString());
  // Rules that are switched on but left blank count as none here, because the test is on the text
  // and not on the optional.
  hasCustomRules_.Set(!rules.isEmpty());
  DefaultBackgroundColorKey = QStringLiteral("surface");
  IsContainHTML(CustomRulesText.Get(), rules, WebViewHtmlSyntax::kFontSize);
}
