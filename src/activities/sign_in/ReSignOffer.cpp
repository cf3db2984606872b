/*
 * Words the prompt for a missed day and picks the one way to make up for what is lacking. The
 * button's caption and the step taken after the tap both rest on WayToMakeUp, so they can't
 * disagree.
 */
#include "activities/sign_in/ReSignOffer.h"

#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace {

// Each way but coins and deposit is worded as a bet, so the caller must leave out FALSE entries.
QString CostOfReSign(const ReSignInfoData& info, bool isAvailable) {
  const auto money = [](const char* key, const Decimal& amount) {
    return TextOf(key, {{"Currency", Money::Sign()}, {"Money", Money::Figure(amount)}});
  };
  const auto coins = [](const char* key, const Decimal& amount) {
    return TextOf(
        key, {{"Currency", LobbyGameListData::Instance().CurrencyName}, {"Jackpot", Money::Figure(amount)}});
  };
  if (info.ReSignWay == ReSignWayType::PLATFORM_COIN_RESIGN) {
    const QString cost = coins("PopupSignIncostJackpot", info.TargetAmount);
    return isAvailable ? cost : cost + '\n' + coins("PopupSignInLackJackpot", info.DifferenceAmount);
  }
  const bool byDeposit = info.ReSignWay == ReSignWayType::DEPOSIT_RESIGN;
  const QString cost = money(byDeposit ? "PopupSignInDeposit" : "PopupSignInBet", info.TargetAmount);
  return isAvailable ? cost : cost + '\n' + money("PopupSignInLackMoney", info.DifferenceAmount);
}

}  // namespace

QString ReSignOffer::GetReSignContent() const {
  Decimal total;
  QStringList costs;
  for (const ReSignInfoData& info : CheckData.ReSignInfos) {
    total += info.TargetAmount;
    if (info.ReSignWay != ReSignWayType::FALSE) costs << CostOfReSign(info, CheckData.IsAvailable);
  }
  // The sum mixes money and coins and serves only to tell whether anything is asked for. If all
  // targets are 0, the plain text is shown.
  return total > 0 && !costs.isEmpty() ? costs.join("\n\n") : TextOf("PerformMissedCheckIn");
}

QString ReSignOffer::GetReSignComfirmBtnName() const {
  switch (WayToMakeUp()) {
    case ReSignWayType::DEPOSIT_RESIGN:
      return TextOf("PopupSignInGotoDeposit");
    case ReSignWayType::BET_RESIGN:
      return TextOf("PopupSignInGotoBet");
    default:
      return {};
  }
}

ReSignWayType ReSignOffer::WayToMakeUp() const {
  if (CheckData.IsAvailable) return ReSignWayType::FALSE;
  if (CheckData.ReSignInfos.empty()) return UsualWay;
  // The smallest enum value wins, so the order of the enumerators is the order of preference.
  return std::ranges::min(CheckData.ReSignInfos, {}, &ReSignInfoData::ReSignWay).ReSignWay;
}
