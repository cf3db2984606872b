/*
 * Writes the player's medal, rank and progress into the card, and works out what is still missing
 * for the next grade. ShowVIPInfo does it all in one pass from the standing, and uses the levels
 * to find the medal's name and the grade that follows. A requirement of zero counts as none, and a
 * text without a value is set empty.
 */
#include "vip/club/VIPStandingCard.h"

#include "shell/lobby/LobbyScene.h"
#include "ui/text/Money.h"
#include "vip/club/VIPClubRules.h"

REGISTER_COMPONENT(VIPStandingCard);

namespace {

// The template hides a requirement whose text is empty.
void ShowRequirement(FillItem& bar, TextItem& proportion, const Decimal& made, const Decimal& needed) {
  bar.SetFill(made, needed);
  proportion.SetText(needed.IsZero() ? QString() : Money::Figure(made) + '/' + Money::Figure(needed));
}

// Tells what is left, with each remainder held at zero or above. With 400 of 1000 deposited and
// 700 of 500 bet, 600 and 0 remain, so the text for deposits alone is used. If both or neither
// remain, the text with both sums is used. There is no reminder at the top grade or without
// requirements.
QString ReminderOf(const MyVIPInfoData& standing, const QString& nextGrade) {
  if (nextGrade.isEmpty() || (standing.NeedRecharge.IsZero() && standing.NeedEffective.IsZero())) return {};
  const Decimal deposits = std::max(standing.NeedRecharge - standing.TotalRecharge, Decimal());
  const Decimal bets = std::max(standing.NeedEffective - standing.TotalEffectiveTradingVolume, Decimal());
  // Exactly one remainder is zero here, so the sum below is simply the other one.
  if (deposits.IsZero() != bets.IsZero())
    return TextOf(
        bets.IsZero() ? "VIPClubDepositsLeft" : "VIPClubBetsLeft",
        {{"Money", Money::Figure(deposits + bets)}, {"Currency", Money::Sign()}, {"Level", nextGrade}});
  return TextOf("VIPClubVIPInfoRemindText", {{"Money", Money::Figure(deposits)},
                                             {"Currency", Money::Sign()},
                                             {"Bet", Money::Figure(bets)},
                                             {"Level", nextGrade}});
}

}  // namespace

void VIPStandingCard::OnCreate() {
  OnTap(CheckVipRank, [] { LobbyScene::Instance()->BackToLobbyHomeWnd(true); });
  OnTap(GoToRechargeBtn, [] { LobbyScene::Instance()->OpenDepositWnd(); });
}

void VIPStandingCard::ShowVIPInfo(const VIPLevels& levels, const MyVIPInfoData& standing) {
  LevelIcon->Show(levels, standing.MedalId);
  LevelText->SetText(standing.VIPGrade);
  LevelNameText->SetText(NameOfMedal(levels, standing.MedalId));

  const Decimal& change = standing.RankChange;
  CurrentRank->SetText(standing.Rank.IsZero() ? QString() : standing.Rank.Trimmed().ToString());
  RankingChange->SetText(change.IsZero() ? QString() : change.Abs().Trimmed().ToString());
  // The sign of the change: 1 for above zero, -1 for below, 0 for none. The text beside it holds
  // the absolute value, so the direction is told only here.
  trend_.Set((change > 0) - (change < 0));

  ShowRequirement(*DepositBarImage, *DepositProportionText, standing.TotalRecharge, standing.NeedRecharge);
  ShowRequirement(*BetBarImage, *BetProportionText, standing.TotalEffectiveTradingVolume,
                  standing.NeedEffective);
  const int place = PlaceOfMedal(levels, standing.MedalId);
  RemindText->SetText(ReminderOf(standing, VIPClubRules::NextGrade(levels, place, standing.VIPGrade)));
}
