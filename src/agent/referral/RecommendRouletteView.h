#pragma once

// What the referral wheel shows and allows, for a visitor or a player.

#include "services/activity/referral/ReferralWheel.h"

struct RecommendRouletteView {
  // The text of a prize, such as "x3" or "20%".
  static QString BonusText(BonusType type, const Decimal& value);
  // The prize that the wheel advertises: the largest rate or, on a wheel without rates, the last multiplier.
  // Empty without slices.
  static QString Headline(const std::vector<RecommendWheelDetail>& slices);
  // The index of the first slice that pays the result, or -1.
  static int AwardIndex(const std::vector<RecommendWheelDetail>& slices,
                        const RecommendWheelSpinResult& result);

  // The index of the first slice that pays a prize with this text, or -1.
  static int SliceOf(const std::vector<RecommendWheelDetail>& slices, const QString& prize);

  static RecommendRouletteView OfGuest(const Ref<RecommendWheelSpinResult>& storedPrize);
  static RecommendRouletteView OfPlayer(const RecommendWheel& wheel,
                                        const Ref<RecommendWheelPlayerInfo>& player,
                                        const Ref<RecommendWallet>& wallet);

  QString SpinText = QStringLiteral("GO");
  bool CanSpin = false;
  bool CanDeposit = false;
  // The wheel leaves out each of the next three that is empty.
  QString Prize;
  QString StatusKey;
  std::optional<int> SpinsRemaining;
  bool CountsDown = false;
};
