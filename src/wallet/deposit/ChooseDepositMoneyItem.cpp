#include "wallet/deposit/ChooseDepositMoneyItem.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ChooseDepositMoneyItem);

void ChooseDepositMoneyItem::SetData(const QuickMoneyListAndDepositPlayers& data, const Decimal& bonusAmount,
                                     Action clickAction) {
  QuickMoneyData = data;
  Object()->setObjectName("Quick " + data.Amount.Trimmed().ToString());
  MoneyText->SetText(Money::Text(data.Amount));
  DepositPlayersText->SetText(data.DepositPlayers.isEmpty() ? QString()
                                                            : Money::Figure(data.GetPlayerNumber()));
  const QString bonus = LobbyGameListData::Instance().FormatNumberWithUnit(bonusAmount, 2, 1);
  BubbleBounsText->SetText(bonusAmount > 0 ? '+' + Money::Signed(bonus) : QString());
  OnTap(MainButton, std::move(clickAction));
}
