/*
 * Fills a chest from one summed reward and passes its tap on; the button shows only for a player
 * who is logged in.
 */
#include "vip/club/VIPClubChestsUnit.h"

#include "data/PlayerInformation.h"
#include "vip/club/VIPRewardKind.h"

REGISTER_COMPONENT(VIPClubChestsUnit);

void VIPClubChestsUnit::SetData(const VIPTreasureChestData& data, Action receiveAwardAction) {
  const VIPRewardKind kind = VIPRewardKind::Of(data.BonusType);
  Object()->SetSubject(kind.Art);
  art_.Set(kind.Art);
  VIPBoXTip->SetText(kind.Caption());
  RewardText->SetText(kind.AmountText(data.Amount));
  ReceiveBtn->setVisible(PlayerInformation::Instance().IsLogin());
  OnTap(ReceiveBtn, [this, receiveAwardAction] {
    // The flag goes up before the action runs, so a second tap on the opening chest starts no
    // second claim.
    if (isOpening_.Get()) return;
    isOpening_.Set(true);
    receiveAwardAction();
  });
}
