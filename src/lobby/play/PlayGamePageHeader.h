#pragma once

// The bar beside a game: back, deposit, favourite, rotate. The window has one for each orientation.

#include "core/numbers/Decimal.h"
#include "ui/UIComponent.h"

class PlayGamePageHeader : public UIComponent {
 public:
  struct Actions {
    Action Back;
    Action Deposit;
    Action RotionScreen;
    std::function<Task<>()> Collect;
    std::function<Task<>()> Uncollect;
  };

  Part<ButtonItem> BackButton{this, "BackButton"};
  Part<ButtonItem> DepositButton{this, "DepositButton"};
  Part<ButtonItem> RotionScreenButton{this, "RotionScreenButton"};
  Part<ButtonItem> CollectButton{this, "CollectButton"};
  Part<ButtonItem> UncollectButton{this, "UncollectButton"};
  Part<QQuickItem> ExchangeObject{this, "ExchangeObject"};
  Part<QQuickItem> TipScheduleImage{this, "TipScheduleImage"};
  Part<TextItem> UsableCurrency{this, "UsableCurrency"};
  Part<TextItem> AvailableBalance{this, "AvailableBalance"};

  // An amount behind its unit, such as "Coins 1.23M".
  static QString ShortAmount(const QString& unit, const Decimal& amount);

  // Call it once.
  void SetData(const QString& currencyName, const QString& mainCurrencySign, const Actions& actions);
  void ShowDeposit(bool isShow) { DepositButton->setVisible(isShow); }
  void UpdateCollect(bool isShow, bool isCollect);

  // Nothing in the client calls it.
  bool IsShowExchange() const { return isShowExchange_; }
  void SetShowExchange(bool isShow) { ExchangeObject->setVisible(isShowExchange_ = isShow); }
  void ShowTipSchedule(bool isShow) { TipScheduleImage->setVisible(isShow); }
  void UpdateUsableCurrency(const Decimal& amount) {
    UsableCurrency->SetText(ShortAmount(currencyName_, amount));
  }
  void UpdateFrozenPrize(const Decimal& amount) {
    AvailableBalance->SetText(ShortAmount(currencySign_, amount));
  }

 private:
  QString currencyName_;
  QString currencySign_;
  bool isShowExchange_ = false;
};
