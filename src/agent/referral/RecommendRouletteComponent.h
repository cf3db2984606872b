#pragma once

// The referral wheel, in its popup or its window. What it pays is added to the next deposit; a visitor's
// prize waits on the device until he has registered.

#include "agent/referral/RecommendRouletteView.h"
#include "engine/Backoff.h"
#include "engine/LatestCall.h"
#include "kit/wheel/PrizeWheel.h"
#include "ui/text/CountDown.h"

class RecommendRouletteComponent : public UIComponent {
 public:
  Part<PrizeWheel> Wheel{this, "Wheel"};
  Part<TextItem> GetTheBonusRateText{this, "GetTheBonusRateText"};
  Part<TextItem> ActivityDescriptionText{this, "ActivityDescriptionText"};
  Part<TextItem> BonusRateText{this, "BonusRateText"};
  Part<TextItem> StatusText{this, "StatusText"};
  Part<TextItem> SpinTickText{this, "SpinTickText"};
  Part<TextItem> CountdownText{this, "CountdownText"};
  Part<ButtonItem> PlanSpinButton{this, "PlanSpinButton"};
  Part<ButtonItem> PlanDepositButton{this, "PlanDepositButton"};
  Part<ButtonItem> RetryBtn{this, "ReloadButton"};

  // The site's wheel, fetched if need be. Null when there is none, of which the player has been told.
  static Task<Ref<RecommendWheel>> FetchWheel();

  // Fills and loads the wheel. The task ends when the wheel is drawn.
  Task<> SetData(Ref<RecommendWheel> wheel, Action closeAction);

 protected:
  void OnDestroy() override {
    countdown_.Stop();
    lookAgain_.Cancel();
  }

 private:
  Task<> Refresh();
  void UpdateView(const RecommendRouletteView& view, const Ref<RecommendWheelPlayerInfo>& player);
  Task<> ClickSpinBtn();
  Task<> TurnTo(Ref<RecommendWheelSpinResult> result);

  Ref<RecommendWheel> wheel_;
  LatestCall refreshes_;
  CountDown countdown_;
  // Loads anew when the countdown has ended but the server's clock still lags behind ours.
  Backoff lookAgain_{2000, 64'000};
  Property<bool> isPlayingAnimation_{this, "spinning"};
  Property<bool> canSpin_{this, "canSpin"};
  Property<bool> canDeposit_{this, "canDeposit"};
  Property<bool> hasFailed_{this, "failed"};
  Property<QString> spinText_{this, "spinText"};
  Property<int> wins_{this, "wins"};
};
