/*
 * Works out from plain data what the wheel shows and allows. BonusText writes the text of a prize,
 * and SliceOf finds a slice again by that same text. OfGuest looks only at the stored prize, while
 * OfPlayer compares the counts left with the wheel's full counts and then adds the wallet's prize.
 */
#include "agent/referral/RecommendRouletteView.h"

#include "ui/text/TextExtensions.h"

QString RecommendRouletteView::BonusText(BonusType type, const Decimal& value) {
  using TextExtensions::RemoveDecimalsFromIntegersToString;
  return type == BonusType::RATE ? RemoveDecimalsFromIntegersToString(value * 100) + '%'
                                 : 'x' + RemoveDecimalsFromIntegersToString(value);
}

QString RecommendRouletteView::Headline(const std::vector<RecommendWheelDetail>& slices) {
  if (slices.empty()) return {};
  BonusType kind = BonusType::MULTIPLE;
  Decimal value;
  for (const RecommendWheelDetail& slice : slices) {
    // Until a rate turns up, each slice replaces the one before. The first rate fixes the kind,
    // and multipliers after it are skipped: x5, 10%, x8, 20% gives 20%.
    if (kind == BonusType::MULTIPLE) {
      kind = slice.bonusType;
      value = slice.BonusRate;
    } else if (slice.bonusType == BonusType::RATE) {
      value = std::max(value, slice.BonusRate);
    }
  }
  // A zero is advertised as 1, so a wheel whose last multiplier is 0 shows "x1".
  return BonusText(kind, value.IsZero() ? Decimal(1) : value);
}

int RecommendRouletteView::AwardIndex(const std::vector<RecommendWheelDetail>& slices,
                                      const RecommendWheelSpinResult& result) {
  const auto found = std::ranges::find_if(slices, [&](const RecommendWheelDetail& slice) {
    return slice.bonusType == result.bonusType && slice.BonusRate == result.BonusRate;
  });
  return found == slices.end() ? -1 : static_cast<int>(found - slices.begin());
}

int RecommendRouletteView::SliceOf(const std::vector<RecommendWheelDetail>& slices, const QString& prize) {
  const auto found = std::ranges::find_if(slices, [&](const RecommendWheelDetail& slice) {
    return BonusText(slice.bonusType, slice.BonusRate) == prize;
  });
  return found == slices.end() ? -1 : static_cast<int>(found - slices.begin());
}

RecommendRouletteView RecommendRouletteView::OfGuest(const Ref<RecommendWheelSpinResult>& storedPrize) {
  // A visitor can't spin again while a prize is stored; he can only deposit.
  if (!storedPrize) return {.CanSpin = true};
  return {.CanDeposit = true,
          .Prize = BonusText(storedPrize->bonusType, storedPrize->BonusRate),
          .StatusKey = "RecommendRouletteKeepHint"};
}

RecommendRouletteView RecommendRouletteView::OfPlayer(const RecommendWheel& wheel,
                                                      const Ref<RecommendWheelPlayerInfo>& player,
                                                      const Ref<RecommendWallet>& wallet) {
  RecommendRouletteView view;
  const bool hasPrize = wallet && wallet->BonusMultiple > 0;
  // A missing count differs from 0, so it allows the spin.
  view.CanSpin = player && player->SpinCount != 0 && player->RewardCount != 0;
  // Whether the player has spun before. Used counts tell, and so does a prize: it stays when the counts start
  // anew each day, and they don't include a spin that he made as a visitor.
  const bool hasBegun = player && (hasPrize || player->SpinCount != wheel.SpinCount ||
                                   player->RewardCount != wheel.RewardCount);
  if (!hasBegun) {
    // A prize can only get here when the player's info is missing, so the wheel's own count is
    // shown.
    if (hasPrize && wheel.SpinCount) view.SpinText = QString::number(*wheel.SpinCount);
    return view;
  }

  // A missing count stands for no limit.
  const bool hasSpins = player->SpinCount.value_or(1) >= 1;
  const bool hasRewards = player->RewardCount.value_or(1) >= 1;
  view.CanDeposit = hasRewards;
  view.CountsDown = !view.CanSpin;
  if (hasSpins && hasRewards) view.SpinsRemaining = player->SpinCount;
  if (hasPrize) {
    view.Prize = BonusText(wallet->BonusType, wallet->BonusMultiple);
    // With a reward left and 2 spins, the button shows "2". With no reward left, SpinsRemaining is
    // empty and it shows "0". Unlimited spins with a reward left keep "GO".
    if (player->SpinCount || !hasRewards) view.SpinText = QString::number(view.SpinsRemaining.value_or(0));
  }
  // This comes first, so a player who has used up both counts reads of the reward limit, not of
  // the spins.
  if (player->RewardCount == 0) {
    view.StatusKey = "RecommendRouletteBounsTopUpLimitReached";
  } else if (hasRewards && !hasSpins) {
    view.StatusKey = "RecommendRouletteSpinMax";
  } else if (hasRewards && hasPrize) {
    view.StatusKey = "RecommendRouletteCongratulations";
  }
  return view;
}
