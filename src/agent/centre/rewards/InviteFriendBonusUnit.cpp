/*
 * Hands one step's picture, texts and arrow to the unit's parts; an empty bonus leaves its text
 * blank.
 */
#include "agent/centre/rewards/InviteFriendBonusUnit.h"

REGISTER_COMPONENT(InviteFriendBonusUnit);

void InviteFriendBonusUnit::SetData(const QString& artName, const QString& tip, const QString& money,
                                    bool showArrow) {
  icon_.Set(artName);
  BonusTip->SetText(tip);
  Bonus->SetText(money);
  Arrow->setVisible(showArrow);
}
