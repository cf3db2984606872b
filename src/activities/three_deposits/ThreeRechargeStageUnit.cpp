/*
 * Fills the card of one deposit stage from a ThreeRechargeStage. SetData first writes what the
 * states have in common, then calls the Show methods that fit the state. Those methods write to
 * some of the same text items again, so they must run after the common part. An Apply stage gets
 * its deadline, a running or earned bonus gets its amount, and a stage with bets to place also
 * gets its progress bar.
 */
#include "activities/three_deposits/ThreeRechargeStageUnit.h"

#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(ThreeRechargeStageUnit);

namespace {

// Empty where there is no limit to tell.
QString LimitTextOf(const char* key, const char* name, int64_t timestamp) {
  // A timestamp of 0 or below means that there is no limit. It gives an empty text, so that no
  // date is made from it.
  return timestamp > 0 ? TextOf(key, {{name, Moment::Text(SiteTimeOrMinimum(timestamp))}}) : QString();
}

}  // namespace

void ThreeRechargeStageUnit::SetData(const ThreeRechargeStage& stage, Action termsAction,
                                     Action depositAction) {
  using enum ThreeRechargeStage::State;
  // The template's names for the states, in their order.
  static constexpr std::array kSteps{"notStart", "apply", "bet", "earned", "unable"};
  const auto state = stage.GetState();
  OnTap(TermsBtn, std::move(termsAction));
  OnTap(ReceiveBtn, std::move(depositAction));
  // The state's number is the index, so kSteps must keep the order of the enum: BetProgress is 2
  // and gives "bet". A sixth state without a name here would make at() throw.
  step_.Set(kSteps.at(static_cast<size_t>(state)));
  number_.Set(stage.Number());
  TitleText->SetText(stage.Title());
  // The percentage stands until ShowBonus replaces it with the amount, once the stage has
  // progress.
  BonusText->SetText(u'+' + Money::Figure(stage.Config.Bonus) + u'%');
  if (state != EarnReward) MaxBonusText->SetText(stage.MaxBonusText());
  DefaultBackgroundColorKey = QStringLiteral("surface");
  // Must come before the methods below, because ShowBetProgress and ShowReward put their own text
  // into ContentText.
  IsContainHTML(ContentText.Get(), stage.Condition());

  // ApplyTime and Progress are optional and are read here without a check. GetState must therefore
  // return Apply only with an ApplyTime, and BetProgress or EarnReward only with a Progress.
  if (state == Apply) ShowDeadline(*stage.ApplyTime);
  if (state == BetProgress || state == EarnReward) ShowBonus(*stage.Progress);
  if (state == BetProgress) ShowBetProgress(*stage.Progress);
  if (state == EarnReward) ShowReward(stage.BonusSendWay);
}

void ThreeRechargeStageUnit::ShowDeadline(const ThreeRechargeApplyTimeData& applyTime) {
  constexpr const char* kKey = "ThreeRechargeBonusWndValidityPeriod";
  const bool isPlayer = PlayerInformation::Instance().IsLogin();
  // A guest has no deadline of his own, so 0 takes its place and the text shows a dash. A player
  // whose ticks are 0 gets an empty text instead.
  const int64_t deadline = isPlayer ? applyTime.CanApplyTimeTicks : 0;
  LimitText->SetText(isPlayer ? LimitTextOf(kKey, "DepositLimit", deadline)
                              : TextOf(kKey, {{"DepositLimit", "-"}}));
  // The first callback does nothing, because LimitText names a fixed moment and not the time left.
  timeToDeposit_.Start(CountDown::AtUnixMilliseconds(deadline), [](auto) {}, RefreshAfterOffer);
}

void ThreeRechargeStageUnit::ShowBonus(const EffectiveProgressData& progress) {
  BonusText->SetText(Money::Text(progress.BonusAmount));
  if (LobbyGameListData::Instance().FreezesBonuses()) return;
  LimitText->SetText(
      LimitTextOf("ThreeRechargeBonusWndUnfreeze", "RewardUnfreezeLimit", progress.ExpiredTimeTicks));
}

void ThreeRechargeStageUnit::ShowBetProgress(const EffectiveProgressData& progress) {
  // With 50 wagered out of 200, the bar gets the text "50/200" and the ratio 0.25.
  ProgressBar->SetData(Money::Figure(progress.EffectiveNow) + '/' + Money::Figure(progress.EffectiveNeed),
                       Money::Ratio(progress.EffectiveNow, progress.EffectiveNeed).ToDouble());
  // Measured by the site's time and not by the device's clock. A bonus that expires at this very
  // moment counts as expired.
  const bool hasTime = progress.ExpiredTime() > LobbyGameListData::Instance().SiteNow();
  ContentText->SetText(
      TextOf(hasTime ? "ThreeRechargeBetProgressUnitEvenly" : "ThreeRechargeBetProgressUnitExpired"));
}

void ThreeRechargeStageUnit::ShowReward(ActivityBonusSendWayEnum sendWay) {
  // The site's setting goes before the stage's: where bonuses aren't frozen, even the send way
  // Freeze gives the plain text. Where they are, a value other than None and Freeze gets the text
  // about withdrawal.
  const bool isPlain =
      !LobbyGameListData::Instance().FreezesBonuses() || sendWay == ActivityBonusSendWayEnum::None;
  ContentText->SetText(TextOf(isPlain ? "ThreeRechargeBonusWndAdd"
                              : sendWay == ActivityBonusSendWayEnum::Freeze
                                  ? "DayFirstRechargeWndBonusTipFreeze"
                                  : "DayFirstRechargeWndBonusTipWithdraw"));
}
