#pragma once

// The offer to exchange coins: the rate, the tiers with their bonus, the player's coins and the way in.

#include "core/common/Ref.h"
#include "engine/scene/Scene.h"
#include "services/jackpot/JackpotExchangeModels.h"
#include "ui/UIComponent.h"
#include "vip/jackpot/PlatformCurrencyData.h"

class JackpotRedeemOfferComponent : public UIComponent {
 public:
  Part<ButtonItem> RedeemOfferButton{this, "RedeemOfferButton"};
  Part<TextItem> ExchangeProbabilityText{this, "ExchangeProbabilityText"};
  Part<TextItem> AmountText{this, "CoinsAmount"};
  Part<QQuickItem> RedeemOfferListRoot{this, "RedeemOfferListRoot"};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};

  void SetData(const PlatformCurrencyData& record, const Ref<JackpotExchangeData>& data);

 protected:
  void OnCreate() override;

 private:
  PlatformCurrencyData record_;
  Ref<JackpotExchangeData> data_;
  Property<bool> hasTiers_{this, "tiered"};
  std::vector<std::shared_ptr<SceneComponent>> redeemOfferList_;
};
