#pragma once

// The popup in which the player types how many coins to exchange, sees what they yield, and submits.

#include "core/common/Ref.h"
#include "engine/scene/TextFieldItem.h"
#include "services/jackpot/JackpotExchangeModels.h"
#include "ui/BasePopup.h"

class PopupJackpotExchange : public BasePopup {
 public:
  using Reload = std::function<Task<>(bool isWait)>;

  Part<TextItem> BalanceText{this, "BalanceText"};
  Part<TextFieldItem> MoneyInputField{this, "MoneyInputField"};
  Part<TextItem> ExchangeText{this, "ExchangeAmount"};
  Part<TextItem> RemindText{this, "RemindText"};
  Part<ButtonItem> SubmitButton{this, "SubmitButton"};

  // May be called again, and without data. After an exchange, also one that got no reply, the popup closes
  // when successAction has ended, or takes long.
  void SetData(const Decimal& availableCurrency, const QString& currencyName,
               const Ref<JackpotExchangeData>& data, Reload successAction, Action closeAction);

 protected:
  void OnCreate() override;

 private:
  void OnInputEdit();
  Task<> ClickSubmitButton();
  Task<> ReloadAndClose();

  Ref<JackpotExchangeData> data_;
  Decimal availableCurrency_;
  Decimal submitCurrency_;
  Reload successAction_;
};
