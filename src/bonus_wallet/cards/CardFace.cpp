/*
 * Fills the common part of a card and moves its two bars. SetData turns a record into a
 * TurnoverGoal, which goal_ keeps as the starting point; previews and animations draw a changed
 * copy and leave goal_ as it is. The tickets of moves_ let only the latest movement draw.
 */
#include "bonus_wallet/cards/CardFace.h"

#include "engine/Tween.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"

REGISTER_COMPONENT(CardFace);

QString CardFace::VIPExtra(const BonusCardData& card) {
  return card.VIPBonus > 0 ? "(VIP+" + Money::Figure(card.VIPBonus) + ')' : QString();
}

double CardFace::AnimationSeconds(const Decimal& from, const Decimal& to) {
  // One second for 80 units, kept between 0.3 and 1: a change of 40 takes 0.5 seconds, one of 8
  // takes 0.3 instead of 0.1, and one of 400 takes 1.
  return std::clamp((to - from).Abs().ToDouble() / 80, 0.3, 1.0);
}

void CardFace::SetData(const BonusCardData& card) {
  kind_.Set(card.BonusSendWay == AuditBonusSendWay::Freeze ? "freeze" : "withdraw");
  ActivityNameText->SetText(card.ActivityName);
  VIPBonusText->SetText(VIPExtra(card));
  ShowGoal(TurnoverGoal::Of(card));
}

void CardFace::SetData(const UnauditedData& row) {
  const bool isDeposit = row.TransactionType == TransactionType::Deposit;
  kind_.Set(isDeposit ? "deposit" : "promotion");
  ActivityNameText->SetText(TextOf(isDeposit ? "FreezeWithdrawCardFee" : "FreezeWithdrawCardDeduction"));
  VIPBonusText->SetText({});
  ShowGoal(TurnoverGoal::Of(row));
}

void CardFace::ShowGoal(const TurnoverGoal& goal) {
  // Otherwise an animation of the former goal would go on drawing over this one.
  moves_.Drop();
  goal_ = goal;
  FavorableText->SetText(Money::Text(goal.Amount));
  ShowProgress(goal, false);
}

void CardFace::ShowAddPoint(AuditBonusType type, const Decimal& amount) {
  moves_.Drop();
  // Starts from goal_, not from the last preview, so that previews don't add up.
  ShowProgress(goal_.With(type, goal_.FigureAfter(type, amount)), true);
}

Task<> CardFace::ShowAnimation(AuditBonusType type, Decimal target, bool isSimulation) {
  const LatestCall::Ticket move = moves_.Begin();
  const Decimal start = goal_.Figure(type);
  const auto step = [=, this](double way) {
    if (!move.IsLatest()) return;
    const Decimal figure = start + (target - start) * PatternExtensions::ToDecimal(way).Round(4);
    // The figures on the way are rounded, but the last step takes the target itself, so that the
    // end is exact.
    ShowProgress(goal_.With(type, way < 1 ? figure.Round() : target), isSimulation);
  };
  co_await Animate(AnimationSeconds(start, target), step, Ease::InOut);
}

// A full bar always stands for the card's own goal, so that the bars grow also while coins lower the turnover
// needed.
void CardFace::ShowProgress(const TurnoverGoal& now, bool isSimulation) {
  MadeText->SetText(Money::Figure(now.Made));
  AuditPointText->SetText(" / " + Money::Figure(now.Needed));
  // With 20 of 100 made, coins that lower the need to 60 leave 40, so the bar stands at 100 - 40 =
  // 60 of 100.
  const Decimal done = goal_.Needed - now.Left();
  AddAuditPoint->SetFill(done, goal_.Needed);
  if (isSimulation) return;
  // Coins can finish a card on which nothing was bet; it then reads 0 / 0.
  now.IsReached() ? ProgressBar->SetValue(1) : ProgressBar->SetFill(done, goal_.Needed);
}
