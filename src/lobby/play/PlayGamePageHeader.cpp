/*
 * Connects the bar's buttons to the actions its owner hands in, and turns amounts and the
 * favourite state into what the bar shows.
 */
#include "lobby/play/PlayGamePageHeader.h"

#include "data/LobbyGameListData.h"

REGISTER_COMPONENT(PlayGamePageHeader);

QString PlayGamePageHeader::ShortAmount(const QString& unit, const Decimal& amount) {
  return unit + ' ' + LobbyGameListData::Instance().FormatNumberWithUnit(amount, 2, 0);
}

void PlayGamePageHeader::SetData(const QString& currencyName, const QString& mainCurrencySign,
                                 const Actions& actions) {
  currencyName_ = currencyName;
  currencySign_ = mainCurrencySign;
  OnTap(BackButton, actions.Back);
  OnTap(DepositButton, actions.Deposit);
  OnTap(RotionScreenButton, actions.RotionScreen);
  OnTap(CollectButton, actions.Collect);
  OnTap(UncollectButton, actions.Uncollect);
}

// While isShow is true exactly one of the two buttons is visible, so a tap asks for the opposite
// of the state shown.
void PlayGamePageHeader::UpdateCollect(bool isShow, bool isCollect) {
  CollectButton->setVisible(isShow && !isCollect);
  UncollectButton->setVisible(isShow && isCollect);
}
