/*
 * Draws the daily loss offer from one loaded record and hands the player's wishes back to the host
 * through OpenDeposit and GetReceive, which the host must set before a row is tapped. SetData
 * rebuilds everything: it empties both row groups, decides whether anything is left to claim or
 * earn, then fills the head, the free bonuses and the deposit bonuses. The deposit button follows
 * the row that RechargeRebateUnit::Suggested picks from those rows. The countdown starts itself
 * again at each midnight of the site until SetData finds nothing to offer and stops it.
 */
#include "activities/daily_loss/DailyLossOffer.h"

#include "data/Balance.h"
#include "data/LobbyGameListData.h"

REGISTER_COMPONENT(DailyLossFreeBonusUnit);
REGISTER_COMPONENT(DailyLossOffer);

namespace {

// The first match wins: a bonus that can be claimed outranks a deposit still being processed, and
// the hint with the highest amount is left for when neither exists. Without rows the text is
// empty.
QString RemindTextOf(const std::vector<DailyLossOffer::Bonus>& rows, const Decimal& most) {
  if (rows.empty()) return {};
  if (std::ranges::any_of(rows, &DailyLossOffer::Bonus::ReceiveBonus))
    return TextOf("DailyLossCompensationReceive");
  if (std::ranges::any_of(rows, &DailyLossOffer::Bonus::DepositProcessing))
    return TextOf("DailyLossCompensationProcessing");
  return TextOf("DailyLossRemindUnitText", {{"Currency", Money::Sign()}, {"Money", Money::Figure(most)}});
}

}  // namespace

void DailyLossFreeBonusUnit::SetData(const Decimal& bonus, RechargeRebateUnit::Claiming receiveAction) {
  BonusText->SetText(u'+' + Money::Text(bonus));
  OnTap(ReceiveBtn, std::move(receiveAction));
}

bool DailyLossOffer::IsDailyLoss(const Ref<ActivityDetailData>& detail) {
  return detail && detail->ProfitLossDetailData &&
         detail->ProfitLossDetailData->BonusConfigType == BonusConfigType::Profit_Loss_First_Recharge;
}

// ReceiveBonus means opposite things in the two lists: a free bonus with it has been claimed,
// while a deposit bonus with it can be claimed. So any deposit row counts as a reward, but a free
// row counts only without the flag. An empty free list adds nothing, as all_of is true for it.
bool DailyLossOffer::HasRewards(const ProfitLossDetailData& detail) {
  const auto& bonuses = detail.EffectiveRechargeBonusResult;
  return bonuses && (!bonuses->RechargeBonusList.empty() ||
                     !std::ranges::all_of(bonuses->FreeBonusList, &Bonus::ReceiveBonus));
}

QStringList DailyLossOffer::IdsOf(const ProfitLossDetailData& detail) {
  QStringList ids;
  if (const auto& bonuses = detail.EffectiveRechargeBonusResult) {
    // Takes every row, including free bonuses that have been claimed.
    for (const auto& rows : {bonuses->FreeBonusList, bonuses->RechargeBonusList})
      for (const Bonus& row : rows) ids << row.ActivityResultRecordId;
  }
  return ids;
}

void DailyLossOffer::OnCreate() {
  OnTap(DepositBtn, [this] { RechargeRebateUnit::Suggested(RechargeUnits)->OpenDeposit(); });
}

void DailyLossOffer::SetData(const ProfitLossDetailData& detail) {
  BonusUnits.Clear();
  RechargeUnits.Clear();
  hasRewards_.Set(HasRewards(detail));
  // Leaves before the bonus result is dereferenced below, because HasRewards is also false when
  // that result is null.
  if (!hasRewards_.Get()) {
    hasDeposit_.Set(false);
    Hero.ShowRate(detail.MaxRatio);
    Hero.Note->SetText(TextOf("DailyLossNothingToClaim"));
    return TimeText->Stop();
  }
  Hero.Note->SetText({});

  const EffectiveRechargeBonusResult& bonuses = *detail.EffectiveRechargeBonusResult;
  ShowHead(detail, bonuses);
  for (const Bonus& bonus : bonuses.FreeBonusList) {
    if (bonus.ReceiveBonus) continue;
    DailyLossFreeBonusUnit& unit = BonusUnits.Add();
    unit.Object()->SetSubject(bonus.ActivityResultRecordId);
    // The row is captured by value, since the tap comes long after the record behind the loop's
    // reference may be gone.
    unit.SetData(bonus.Bonus, [this, bonus] { return GetReceive(bonus); });
  }
  RemindText->SetText(RemindTextOf(bonuses.RechargeBonusList, detail.FavorableMax));
  for (const Bonus& bonus : bonuses.RechargeBonusList) {
    RechargeUnits.Add().SetDailyLossBonusData(
        bonus, [this, bonus] { WantDeposit(bonus.RechargeAmount); },
        [this, bonus] { return GetReceive(bonus); });
  }
  // Asked only after all rows are added. Without a suggestion the button is hidden, and its tap
  // handler relies on that, as it dereferences the suggestion unchecked.
  const RechargeRebateUnit* const suggested = RechargeRebateUnit::Suggested(RechargeUnits);
  hasDeposit_.Set(suggested != nullptr);
  if (suggested) DepositBtn->SetCaption(suggested->DepositText());
}

void DailyLossOffer::ShowHead(const ProfitLossDetailData& detail,
                              const EffectiveRechargeBonusResult& bonuses) {
  // Sums what can be claimed now. Free bonuses of 5 (open) and 3 (claimed), with deposit bonuses
  // of 10 (ready) and 20 (processing), give 5 + 10 = 15. If the sum is 0, the head shows
  // FavorableMax as "up to" instead.
  Decimal due;
  for (const Bonus& bonus : bonuses.FreeBonusList) due += bonus.ReceiveBonus ? Decimal() : bonus.Bonus;
  for (const Bonus& bonus : bonuses.RechargeBonusList)
    due += bonus.ReceiveBonus && !bonus.DepositProcessing ? bonus.Bonus : Decimal();
  Hero.Caption->SetText(TextOf(due > 0 ? "ActivityReadyToClaim" : "ActivityUpTo"));
  Hero.ShowMoney(due > 0 ? due : detail.FavorableMax, due > 0);
  TimeText->Format = [](std::chrono::seconds left) -> QString {
    // Drops one leading zero, so 09:30:00 reads 9:30:00.
    const QString time = CountDown::Format(left);
    return TextOf("EndsIn") + u' ' + time.mid(time.startsWith(u'0') ? 1 : 0);
  };
  CountDownToMidnight();
}

void DailyLossOffer::WantDeposit(Decimal amount) {
  // The host may close itself in OpenDeposit, so this reference keeps the offer alive until the
  // call returns.
  const auto kept = shared_from_this();
  OpenDeposit(amount);
}

void DailyLossOffer::CountDownToMidnight() {
  // Rounds down to the day and adds one: at 15:40 the end is the coming 00:00, and at exactly
  // 00:00 it is a full day away, so the restart in the callback can't end at once.
  const auto today = std::chrono::floor<std::chrono::days>(LobbyGameListData::Instance().SiteNow());
  TimeText->Start(SiteTime(today + std::chrono::days(1)), [this] {
    RefreshAfterOffer();
    CountDownToMidnight();
  });
}
