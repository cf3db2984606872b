/*
 * Joins the named parts of the terms page to a single call, SetData, which fills them all from one
 * stage and takes the action for going back.
 */
#pragma once

// The rules of one stage: a page that lies over the three-deposit window.

#include "activities/three_deposits/ThreeRechargeStage.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"

class ThreeRechargeBonusTerms : public BaseCanvasUsedWebviewWnd {
 public:
  void SetData(const QString& titleImageUrl, const ThreeRechargeStage& stage, Action backAction);

 private:
  Part<PictureSlot> TitleImage{this, "TitleImage"};
  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextItem> OverviewText{this, "OverviewText"};
  Part<TextItem> ConditionsText{this, "ConditionsText"};
  Part<TextItem> ValidityPeriodText{this, "ValidityPeriodText"};
  Part<TextItem> WageringText{this, "WageringText"};
  Part<TextItem> ModifyTitleText{this, "ModifyTitleText"};
  Part<TextItem> CustomRulesText{this, "CustomRulesText"};
  // Set on each SetData, and true only for a stage whose custom rules are not empty.
  Property<bool> hasCustomRules_{this, "hasCustomRules"};
};
