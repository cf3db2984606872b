/*
 * Ties the parts of the card's template to members by their object names, and hands the state to
 * the template through a property. SetData is the way in for data and picks the private Show
 * methods by the stage's state.
 */
#pragma once

// The card of one stage, in whichever of its five states.

#include "activities/three_deposits/ThreeRechargeStage.h"
#include "ui/UIComponent.h"
#include "ui/text/CountDown.h"
#include "ui/web/IWebview.h"
#include "ui/widgets/UIProgressBar.h"

class ThreeRechargeStageUnit : public UIComponent, public IWebview {
 public:
  ThreeRechargeStageUnit() : IWebview(this) {}

  void SetData(const ThreeRechargeStage& stage, Action termsAction, Action depositAction);

 private:
  void ShowDeadline(const ThreeRechargeApplyTimeData& applyTime);
  void ShowBonus(const EffectiveProgressData& progress);
  void ShowBetProgress(const EffectiveProgressData& progress);
  void ShowReward(ActivityBonusSendWayEnum sendWay);

  Part<TextItem> TitleText{this, "StageTitle"};
  Part<TextItem> BonusText{this, "StageAmount"};
  Part<TextItem> MaxBonusText{this, "MaxBonusText"};
  Part<TextItem> ContentText{this, "ContentText"};
  // Tells until when the deposit, or the bets, must be made.
  Part<TextItem> LimitText{this, "LimitText"};
  Part<UIProgressBar> ProgressBar{this, "BetBar"};
  Part<ButtonItem> TermsBtn{this, "TermsBtn"};
  Part<ButtonItem> ReceiveBtn{this, "ReceiveBtn"};
  // Takes one of the five names in SetData's kSteps, such as "bet". The template goes by these
  // names, so both must change together.
  Property<QString> step_{this, "step"};
  Property<int> number_{this, "number"};
  // A member, so that the countdown outlasts the call of ShowDeadline that starts it.
  CountDown timeToDeposit_;
};
