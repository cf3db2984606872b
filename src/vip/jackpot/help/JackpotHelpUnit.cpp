/*
 * Fills one row of the table: the name as given, the bets set into a text template, and the reward
 * followed by the site's currency name.
 */
#include "vip/jackpot/help/JackpotHelpUnit.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(JackpotHelpUnit);

void JackpotHelpUnit::SetData(const QString& name, const Decimal& betcount, const Decimal& bond) {
  GameTypeText->SetText(name);
  ValidBetText->SetText(TextOf("PopupJackpotHelpFull", {{"Value", Money::Figure(betcount)}}));
  FeedbackText->SetText(Money::Figure(bond) + ' ' + LobbyGameListData::Instance().CurrencyName);
}
