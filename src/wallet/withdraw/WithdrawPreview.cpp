/*
 * Turns the costs worked out elsewhere into the texts of the preview. It calculates nothing but a
 * rounding for the titles; a line disappears when its value is set to an empty text. The costs and
 * the rebate are set by separate calls, and neither touches the lines of the other.
 */
#include "wallet/withdraw/WithdrawPreview.h"

#include "data/LobbyGameListData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/text/Money.h"
#include "wallet/payment/BonusTexts.h"

REGISTER_COMPONENT(WithdrawPreview);

namespace {

QString Deducted(const Decimal& cost) {
  return "- " + Money::Text(cost);
}

QString DeductedIfAny(const Decimal& cost) {
  // Zero gives an empty text, which hides the line.
  return cost > 0 ? Deducted(cost) : QString();
}

QString AuditFeeTitle(const char* plainKey, const char* keyWithPoint, const Decimal& turnover) {
  // Rounded before the comparison, so a turnover of 0.001 gets the plain title and not one that
  // names 0 points.
  return turnover.Round(2) > 0 ? TextOf(keyWithPoint, {{"Point", Money::Figure(turnover.Round(2))}})
                               : TextOf(plainKey);
}

}  // namespace

void WithdrawPreview::OnCreate() {
  OnTap(AuditRewardBtn, [] {
    LobbyScene& lobby = *LobbyScene::Instance();
    LobbyGameListData::Instance().FreezesBonuses() ? lobby.OpenFreezeWithdrawWnd()
                                                   : lobby.OpenCostDetailsWnd();
  });
  OnTap(UseReferralCoinsBtn,
        [] { LobbyScene::Instance()->OpenFreezeBonusWnd({}, AuditBonusSendWay::Withdraw); });
}

void WithdrawPreview::ShowSubmitAmountResult(const WithdrawCosts& costs, const ImmediateAuditData& audit) {
  WithdrawAmountText.Set(Money::Text(costs.SubmitAmount));
  // Unlike the fees below, the charge keeps its line when it is zero.
  ChargeText.Set(Deducted(costs.Charge));
  AdminCostTitleText.Set(
      AuditFeeTitle("AdministrativeFee", "AdministrativeFeeAndPoint", audit.DepositEffNeed));
  AdminCostText.Set(DeductedIfAny(costs.DepositAdminFee));
  ResultDiscountTitleText.Set(
      AuditFeeTitle("BonusDeduction", "BonusDeductionAndPoint", audit.FavorableEffNeed));
  ResultDiscountText.Set(DeductedIfAny(costs.FavorableAdminFee));
  // Where the site doesn't freeze bonuses the line stays hidden, whatever BonusCardTotal holds.
  BonusCardText.Set(LobbyGameListData::Instance().FreezesBonuses() ? DeductedIfAny(costs.BonusCardTotal)
                                                                   : QString());
}

void WithdrawPreview::ShowPerRebate(const std::vector<QuickAmountBonusData>& bonuses, const Decimal& amount,
                                    const QString& channelName) {
  const auto rebate = std::ranges::find_if(bonuses, [&](const QuickAmountBonusData& bonus) {
    // The amount has to equal a listed one exactly: with a rebate listed for 100, an amount of 101
    // shows none.
    return bonus.Amount == amount && bonus.PerRebateBonusAmount > 0;
  });
  // Clearing the value is enough to hide the line, so the old title may stay.
  if (rebate == bonuses.end()) return PerRebateAmountText.Set({});
  PerRebateTitleText.Set(RebateTitle(*rebate, channelName));
  PerRebateAmountText.Set(Money::Text(rebate->PerRebateBonusAmount));
}
