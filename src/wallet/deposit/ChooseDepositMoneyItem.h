#pragma once

// The button of a quick amount, with the number of players who chose it and the bonus that it earns.

#include "services/wallet/DepositChannelModels.h"
#include "ui/UIComponent.h"

class ChooseDepositMoneyItem : public UIComponent {
 public:
  Part<ButtonItem> MainButton{this, "MainButton"};
  Part<TextItem> MoneyText{this, "MoneyText"};
  Part<TextItem> DepositPlayersText{this, "DepositPlayersText"};
  Part<TextItem> BubbleBounsText{this, "BubbleBounsText"};

  QuickMoneyListAndDepositPlayers QuickMoneyData;

  void SetData(const QuickMoneyListAndDepositPlayers& data, const Decimal& bonusAmount, Action clickAction);
  void ShowBonus(const Decimal& bonusAmount);
  virtual void SetSelected(bool isSelected) { isSelected_.Set(isSelected); }

 private:
  Property<bool> isSelected_{this, "selected"};
};
