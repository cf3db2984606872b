#pragma once

// Tells where a paid reward lies. All that tell the player of a reward take from here, for each amount by
// itself, what is said of the place and the way there:
//
//   RewardPlace::Settle(line, activity.BonusSendWay, activity.Audit, reply.PopupType);
//   TermsText->SetText(RewardPlace::TextOf(line));

#include <functional>

#include "services/rewards/ActivityBonus.h"

class QString;

namespace RewardPlace {

// Sets where the reward lies and the turnover that it needs: by the answer that paid it, and by the terms
// where the answer leaves it open. Changes only rewards of money.
void Settle(ActivityBonusData& line, ActivityBonusSendWayEnum way, const Decimal& audit, PopupType answer);

// What the player reads about the place. Empty for a reward that he will get elsewhere.
QString TextOf(const ActivityBonusData& line);

struct Way {
  const char* CaptionKey = nullptr;
  // Leads the player there. If that is a page, all popups go first, for they would cover it.
  std::function<void()> Go;
  bool LeadsToPage = true;

  explicit operator bool() const { return CaptionKey; }
};
// The way to the reward. A way without a caption leads nowhere.
Way To(const ActivityBonusData& line);
// The way to the coins for invited friends, which unlock frozen bonuses.
Way ToUnlockCoins();

}  // namespace RewardPlace
