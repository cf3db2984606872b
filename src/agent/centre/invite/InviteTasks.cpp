/*
 * Turns the terms of the referral offer into the texts that the invite tab shows. The way of
 * paying is settled first, since it decides which steps are listed, whether they name an amount
 * and how their tips are worded.
 */
#include "agent/centre/invite/InviteTasks.h"

#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace {

QString TextWithMoney(const char* key, const Decimal& amount) {
  return TextOf(key, {{"Money", Money::Text(amount)}});
}

}  // namespace

InviteTasks::InviteTasks(const RecommendDetailData& terms) {
  const bool paysOnce = terms.BonusWay == PoxyCondition::Combination;
  const bool standsAlone = !paysOnce && terms.Condition == PoxyCondition::Single;
  const auto bonus = [&](const Decimal& amount) {
    return paysOnce || amount <= 0 ? QString() : (standsAlone ? "+" : "") + Money::Text(amount);
  };
  QStringList conditions;

  const Decimal welcome = terms.RegisterData ? terms.RegisterData->Bonus : Decimal();
  // Where the steps are paid neither together nor singly, this step is listed even without a
  // welcome bonus, and then names no amount.
  if (!paysOnce && (welcome > 0 || !standsAlone))
    Steps.push_back({"friends", TextOf("ProxyDownloadTask"), bonus(welcome)});
  if (const auto& deposit = terms.RechargeData) {
    // The condition counts even if the deposit pays nothing; only the step below needs an amount
    // above zero.
    conditions << TextWithMoney("ProxyFriendRecharged", deposit->RechargeNum);
    const QString tip =
        standsAlone ? TextWithMoney("ProxyFriendRechargedOver", deposit->RechargeNum) : conditions.last();
    if (deposit->Wallet > 0) Steps.push_back({"wallet", tip, bonus(deposit->Wallet)});
  }
  if (const auto& bet = terms.BetData) {
    conditions << TextWithMoney("ProxyFriendBetOver", bet->BetNum);
    const QString tip = standsAlone ? TextWithMoney("ProxyBetOver", bet->BetNum) : conditions.last();
    if (bet->Wallet > 0) Steps.push_back({"coins", tip, bonus(bet->Wallet)});
  }
  if (paysOnce) CombinedBonus = TextWithMoney("ProxyFriendCompletesTasks", terms.CombinationBonus);

  // The numbers come last, because steps above may have copied their tips from the bare
  // conditions. A bet without a deposit rule gets "1.".
  for (int index = 0; index < conditions.size(); ++index)
    conditions[index].prepend(QStringLiteral("%1.").arg(index + 1));
  ValidFriend = conditions.join('\n');
}
