/*
 * Turns a first deposit's cashback record into tier rows, a headline amount and a countdown, and
 * reports to its host through two events. SetData keeps the record, rebuilds the rows and then
 * fills the head, which needs those rows for the deposit button's caption. A claim from the head
 * or from a row runs through Receive, which raises ClaimEnded with the outcome. The host decides
 * whether to close or to load anew.
 */
#include "activities/first_recharge/CashbackOffer.h"

#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "kit/activity/EndsIn.h"

REGISTER_COMPONENT(CashbackOffer);

void CashbackOffer::OnCreate() {
  // Reads due_ at the time of the tap, so the button follows the latest SetData.
  OnTap(ClaimBtn, [this] { return Receive(due_); });
  OnTap(DepositBtn, [this] { RechargeRebateUnit::Suggested(Rows)->OpenDeposit(); });
  Countdown->Format = EndsIn;
}

void CashbackOffer::SetData(const Ref<ActivityDetailData>& detail) {
  detail_ = detail;
  Rows.Clear();
  const auto& offer = detail->FirstRechargeCashback;
  hasTiers_.Set(offer && !offer->BonusConfig.empty());
  if (!hasTiers_.Get()) return;

  for (const Tier& tier : offer->BonusConfig) {
    Rows.Add().SetData(
        tier, [this, tier] { WantDeposit(tier.Recharge); }, [this, tier] { return Receive(tier.Bonus); });
  }
  ShowHead(offer->BonusConfig);
}

void CashbackOffer::WantDeposit(Decimal amount) {
  // A listener may close the host while the event is raised, so the offer holds on to itself until
  // then.
  const auto kept = shared_from_this();
  DepositWanted.Raise(amount);
}

void CashbackOffer::ShowHead(const std::vector<Tier>& tiers) {
  // Takes the first tier that can be claimed, not a sum. With bonuses of 10, 30 and 50 where only
  // 30 can be claimed, the head shows 30 and due_ is 30. If none can, it shows the largest, 50,
  // and due_ is 0. The caller ensures that the list isn't empty, which max requires.
  const auto due = std::ranges::find(tiers, true, &Tier::CanReceive);
  const bool canReceive = due != tiers.end();
  due_ = canReceive ? due->Bonus : Decimal();
  if (!canReceive) DepositBtn->SetCaption(RechargeRebateUnit::Suggested(Rows)->DepositText());
  Hero.Caption->SetText(TextOf(canReceive ? "ActivityReadyToClaim" : "ActivityUpTo"));
  Hero.ShowMoney(canReceive ? due_ : std::ranges::max(tiers, {}, &Tier::Bonus).Bonus, canReceive);

  const ExtJsonDetailData more = detail_->ExtJson();
  Hero.Note->SetText(
      more.FirstRechargeCashback.HasSubCopywriting
          ? more.FirstRechargeCashback.SubCopywriting
          : TextOf(canReceive ? "FirstRechargeCashbackCongratulation" : "FirstRechargeCashbackSubTitle"));
  ShowCountdown(more.FirstRechargeCashbackCountDown);
}

void CashbackOffer::ShowCountdown(const Decimal& minutes) {
  const auto& player = PlayerInformation::Instance().PlayerData();
  const auto end = PreferenceData::GetFirstRechargeCashbackTime(player ? player->Uid : QString(), minutes);
  Countdown->setVisible(end.has_value());
  // Stops a countdown that an earlier record may have started.
  if (!end) return Countdown->Stop();
  Countdown->Start(*end, [this] {
    Countdown->setVisible(false);
    RefreshAfterOffer();
  });
}

Task<> CashbackOffer::Receive(Decimal bonus) {
  // The request names no tier. The bonus passed in serves only to describe the reward to Claim.
  const ClaimOutcome outcome = co_await Claim(ActivityService::GetCashBackReceiveAsync(),
                                              Reward::OfMoney(bonus, *detail_), PaymentProof::Data);
  if (outcome == ClaimOutcome::NotPaid) UserNotices::Toast(TextOf("FirstRechargeCashbackFail"));
  ClaimEnded.Raise(outcome);
}
