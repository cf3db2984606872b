#include "vip/club/VIPSpecialBonus.h"

#include "kit/rewards/ClaimReply.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(VIPSpecialBonus);

bool VIPSpecialBonus::SetData(Ref<ActivityDetailData> detail, const VIPPlayer2Data& standing,
                              SpecialRewardType type) {
  const VipSpecialGift* last = nullptr;
  for (const VipSpecialGiftVos& group : standing.vipSpecialGiftVos) {
    // Some servers send the gifts of every medal, also where the player's own medal has none.
    const bool isHis = group.MedalId.isEmpty() || group.MedalId == standing.MedalId;
    for (const VipSpecialGift& gift : group.VipSpecialGifts) {
      // A gift that the player has earned with an earlier medal still waits for him, and goes before the next
      // one.
      const bool isDue = !gift.RecordIds.isEmpty();
      if (gift.Type == type && (isDue || (isHis && (!last || last->RecordIds.isEmpty())))) last = &gift;
    }
  }
  Object()->SetActive(last != nullptr);
  if (!last) return false;

  detail_ = std::move(detail);
  gift_ = *last;
  DepositText->SetText(
      TextOf(type == SpecialRewardType::Weekly ? "VIPSpecalBonusWeekDeposit" : "VIPSpecalBonusMonthDeposit",
             {{"Deposit", Money::Figure(gift_.NeedRecharge)},
              {"Bonus", Money::Text(gift_.Amount).replace(' ', QChar::Nbsp)}}));
  // Both sums are rounded so that one that falls short never reads as reached.
  ProportionText->SetText(Money::Figure(gift_.Recharged.Floor()) + '/' +
                          Money::Figure(gift_.NeedRecharge.Ceiling()));
  DepositBonusBar->SetFill(gift_.Recharged, gift_.NeedRecharge);
  status_.Set(!gift_.RecordIds.isEmpty()              ? "due"
              : gift_.Recharged >= gift_.NeedRecharge ? "received"
                                                      : "open");
  return true;
}

Task<> VIPSpecialBonus::OnClickReceiveSpecialDepositBonus() {
  if (status_.Get() == "received") {
    const bool isWeekly = gift_.Type == SpecialRewardType::Weekly;
    UIGlobal::DialogManager().ShowToast(TextOf(isWeekly ? "VIPWeeklyBonusNextTip" : "VIPMonthlyBonusNextTip"),
                                        2, true);
  } else if (status_.Get() == "due") {
    const Reward reward = Reward::OfMoney(gift_.Amount, *detail_);
    LoadingScope loading;
    const auto reply = co_await ClaimReply(
        "a VIP gift", ActivityService::ApplyVIPSpacialRewardAsync(detail_->ActivityId, gift_.RecordIds));
    const ClaimOutcome outcome = OutcomeOf(reply, PaymentProof::Data);
    if (outcome == ClaimOutcome::Unknown && IsAlive()) co_await ReadAnew();
    loading.End();
    if (outcome != ClaimOutcome::Paid) co_return;
    Celebrate(reward, PaidTerms(reply->Data));
    status_.Set("received");
  }
}
