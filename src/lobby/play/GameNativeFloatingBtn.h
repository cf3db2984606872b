#pragma once

// The floating button above a game, with the state and the money of the jackpot's exchange. Games don't offer
// the exchange, so it uses NativeFloatingButtonEditor, which shows nothing.

#include "core/numbers/Decimal.h"
#include "ui/UIComponent.h"
#include "ui/floating/native/NativeFloatingButtonInterface.h"

class GameNativeFloatingBtn : public UIComponent {
 public:
  enum class GamingButton : uint8_t { Exchange, Redeeming, Schedule, Expired };

  std::unique_ptr<NativeFloatingButtonInterface> NativeFloatingButton;

  // Makes the button. Only the first call counts.
  void SetData(const QString& currencyName, const QString& mainCurrencySign, Action exchangeAction,
               Action scheduleAction, std::function<void(const QString& text)> finishAction);
  void SetBtnStatus(GamingButton state);
  void SetHiddenBtn(bool hidden);
  void UpdateUsableCurrency(const Decimal& amount);
  void UpdateFrozenPrize(const Decimal& amount);
  void RefreshBtn();
  // Once the layout has settled, brings the button back into sight.
  void UpdateNativeUI();
  // Handles an event of the button, given as the JSON of a NativeEventData. Nothing in the client calls it.
  void NativeReciveEvent(const QString& json);

 protected:
  void OnDestroy() override;

 private:
  QString FrozenPrizeText() const;

  GamingButton status_ = GamingButton::Exchange;
  bool isHidden_ = true;
  QString currencyName_;
  QString currencySign_;
  Decimal usableCurrency_;
  Decimal frozenPrize_;
  Action exchangeAction_;
  Action scheduleAction_;
  std::function<void(const QString&)> finishAction_;
  Subscription settling_;
};
