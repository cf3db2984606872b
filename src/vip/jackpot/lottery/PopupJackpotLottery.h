#pragma once

// The popup that joins a pool's draw, with its fixed stake or with one that the player types.

#include "engine/scene/TextFieldItem.h"
#include "services/jackpot/JackpotLotteryModels.h"
#include "ui/BasePopup.h"

class PopupJackpotLottery : public BasePopup {
 public:
  Part<TextItem> AvaliableCurrencyText{this, "BalanceText"};
  Part<TextFieldItem> JoinCurrencyInput{this, "JoinCurrencyInput"};
  Part<TextItem> FixedCurrencyText{this, "FixedAmount"};
  Part<TextItem> RemindText{this, "RemindText"};
  Part<ButtonItem> SubmitButton{this, "SubmitButton"};

  // Shows the draw. When the player has used up his entries to it, the popup closes at once, and a prompt
  // says so.
  void SetData(const Decimal& availableCurrency, const QString& currencyName, const JackpotLotteryPool& pool,
               Action successAction, Action closeAction);

 protected:
  void OnCreate() override;

 private:
  void SetStake(const Decimal& stake);
  Task<> ClickSubmitButton();

  QString infoId_;
  Decimal availableCurrency_;
  Decimal submitCurrency_;
  Action successAction_;
  Property<bool> isFixed_{this, "fixed"};
};
