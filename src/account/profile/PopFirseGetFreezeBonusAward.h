#pragma once

// The popup that tells a player of his first referral coins, and leads to the bonuses that they unlock.

#include "engine/Clock.h"
#include "services/rewards/ActivityBonus.h"
#include "ui/BasePopup.h"

class PopFirseGetFreezeBonusAward : public BasePopup {
 public:
  Part<TextItem> AwardText{this, "AwardText"};
  Part<QQuickItem> CoinEffect{this, "CoinEffect"};
  Part<ButtonItem> CustomerBtn{this, "CustomerBtn"};

  void SetData(const ActivityBonusData& bonusData, Action closeAction);

 protected:
  void OnDestroy() override { coinDelay_.Cancel(); }

 private:
  ClockTimer coinDelay_;
};
