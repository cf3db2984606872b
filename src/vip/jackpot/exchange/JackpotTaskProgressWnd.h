#pragma once

// The exchange's section of the jackpot window: the player's task while one runs, else the offer.

#include "engine/LatestCall.h"
#include "vip/jackpot/exchange/JackpotRedeemOfferComponent.h"
#include "vip/jackpot/exchange/JackpotTaskProgressComponent.h"

class JackpotTaskProgressWnd : public UIComponent {
 public:
  Part<::JackpotRedeemOfferComponent> JackpotRedeemOfferComponent{this, "RedeemOffer"};
  Part<::JackpotTaskProgressComponent> JackpotTaskProgressComponent{this, "TaskProgress"};
  Part<ButtonItem> RetryButton{this, "ReloadButton"};

  Task<> SetData(PlatformCurrencyData record, bool isWait);

 protected:
  void OnCreate() override;

 private:
  void SetExchangeScheduleData(const Ref<JackpotExchangeScheduleData>& task);

  PlatformCurrencyData record_;
  Ref<JackpotExchangeData> data_;
  LatestCall loads_;
  Property<bool> hasFailed_{this, "failed"};
};
