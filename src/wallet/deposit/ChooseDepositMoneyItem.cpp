/*
 * Fills a quick amount's button from its record, which it also keeps, and hands the tap to the
 * caller's action. ShowBonus can be called again alone when only the bonus changes.
 */
#include "wallet/deposit/ChooseDepositMoneyItem.h"

#include "ui/text/Money.h"
#include "wallet/payment/BonusTexts.h"

REGISTER_COMPONENT(ChooseDepositMoneyItem);

void ChooseDepositMoneyItem::SetData(const QuickMoneyListAndDepositPlayers& data, const Decimal& bonusAmount,
                                     Action clickAction) {
  QuickMoneyData = data;
  Object()->setObjectName("Quick " + data.Amount.Trimmed().ToString());
  MoneyText->SetText(Money::Text(data.Amount));
  // Without a count the text stays empty, and GetPlayerNumber isn't asked.
  DepositPlayersText->SetText(data.DepositPlayers.isEmpty() ? QString()
                                                            : Money::Figure(data.GetPlayerNumber()));
  ShowBonus(bonusAmount);
  OnTap(MainButton, std::move(clickAction));
}

void ChooseDepositMoneyItem::ShowBonus(const Decimal& bonusAmount) {
  BubbleBounsText->SetText(BonusTag(bonusAmount));
}
