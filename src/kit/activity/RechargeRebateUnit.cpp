/*
 * Fills one tier from either of two kinds of offer and sends a tap on its button to the fitting
 * action. SetDailyLossBonusData goes through SetData and then adds what the daily loss has beyond
 * it. ShowState changes the state together with the caption and the look, and ClickConfirmBtn and
 * Suggested go by that state.
 */
#include "kit/activity/RechargeRebateUnit.h"

#include "ui/text/Money.h"

REGISTER_COMPONENT(RechargeRebateUnit);

namespace {

QString TierSentence(const char* key, const Decimal& amount) {
  return TextOf(key, {{"sign", Money::Sign()}, {"reward", Money::Figure(amount)}});
}

}  // namespace

void RechargeRebateUnit::SetData(const FirstRechargeCashbackConfigData& configData, Action openDeposit,
                                 Claiming receiveAction) {
  openDeposit_ = std::move(openDeposit);
  receiveAction_ = std::move(receiveAction);
  Object()->SetSubject(configData.Recharge.ToString());
  BonusText->SetText(Money::Text(configData.Bonus));
  DepositMoneyText->SetText(TierSentence("FirstRechargeCashbackFirstDeposit", configData.Recharge));
  BonusMoneyText->SetText(TierSentence("FirstRechargeCashbackReciveReward", configData.Bonus));
  // The tag belongs to the daily loss, which fills it after this call; clearing it keeps a reused
  // unit from showing an old share.
  BonusRateTagText->SetText({});
  isHot_.Set(configData.Recommended);
  ShowState(configData.CanReceive ? ApplyState::Receive : ApplyState::Deposit);
}

void RechargeRebateUnit::SetDailyLossBonusData(const EffectiveRechargeBonusResultUnit& resultData,
                                               Action openDeposit, Claiming receiveAction) {
  SetData({.Recharge = resultData.RechargeAmount,
           .Bonus = resultData.Bonus,
           .Recommended = resultData.Recommended,
           .CanReceive = resultData.ReceiveBonus},
          std::move(openDeposit), std::move(receiveAction));
  BonusRateTagText->SetText(
      TextOf("RechargeRebateShareOfLoss", {{"Ratio", Money::Figure(resultData.Ratio)}}));
  // Has to follow SetData, which sets a state of its own, and so outranks even a bonus that can be
  // claimed.
  if (resultData.DepositProcessing) ShowState(ApplyState::Processing);
}

void RechargeRebateUnit::ShowState(ApplyState state) {
  // The rows stand in the order of ApplyState, whose value is the index: Receive is 2 and gives
  // the claim caption. A new state needs its row at the same place.
  static constexpr std::pair<const char*, const char*> kCaptionAndLook[] = {
      {"FirstRechargeCashbackDeposit", "deposit"},
      {"FirstRechargeCashbackProcessing", "idle"},
      {"FirstRechargeCashbackClaim", "claim"},
      {"FirstRechargeCashbackReceived", "idle"}};
  state_ = state;
  const auto [caption, look] = kCaptionAndLook[static_cast<int>(state)];
  ConfirmBtn->SetCaption(TextOf(caption));
  look_.Set(look);
}

const RechargeRebateUnit* RechargeRebateUnit::Suggested(const UnitGroup<RechargeRebateUnit>& tiers) {
  const RechargeRebateUnit* first = nullptr;
  for (const auto& tier : tiers) {
    if (tier->state_ != ApplyState::Deposit) continue;
    if (tier->isHot_.Get()) return tier.get();
    if (!first) first = tier.get();
  }
  return first;
}

Task<> RechargeRebateUnit::ClickConfirmBtn() {
  // Processing and Received match neither line, so a tap then does nothing.
  if (state_ == ApplyState::Deposit) OpenDeposit();
  if (state_ == ApplyState::Receive) co_await receiveAction_();
}
