/*
 * Turns a turnover goal into the data of a card face, with the lobby's game name in the place of
 * an activity's name.
 */
#include "bonus_wallet/help/ExampleCard.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ExampleCard);

void ExampleCard::SetData(const TurnoverGoal& goal, AuditBonusSendWay way) {
  const QString& gameName = LobbyGameListData::Instance().GameName;
  Face->SetData(BonusCardData{.ActivityName = TextOf("PopFreezeBonusHelpGameName", {{"GameName", gameName}}),
                              .Favorable = goal.Amount,
                              .EffectiveNow = goal.Made,
                              .AuditPoint = goal.Needed,
                              .BonusSendWay = way});
  // The same held amount stands on every example, whatever the goal. EffectiveEndTimeText isn't
  // set here, so a caller that wants a date fills it in.
  RecommendCoinBtnText->SetText(TextOf("FreezeBonusRecommendCoinBtnText",
                                       {{"Currency", Money::Sign()}, {"Money", Money::Figure(kCoinsHeld)}}));
}
