#pragma once

// Where a reward lies that was paid. Whatever tells of one takes from here, for each amount by itself, what
// is said of the place and the way there:
//
//   RewardPlace::Settle(line, activity.BonusSendWay, activity.Audit, reply.PopupType);
//   TermsText->SetText(RewardPlace::TextOf(line));

#include <functional>

#include "services/rewards/ActivityBonus.h"

class LobbyScene;
class QString;

namespace RewardPlace {

// By the answer that paid it, and by the terms where the answer leaves it open. Changes nothing but money.
void Settle(ActivityBonusData& line, ActivityBonusSendWayEnum way, const Decimal& audit, PopupType answer);

// Empty for what the player will get elsewhere.
QString TextOf(const ActivityBonusData& line);

struct Way {
  const char* CaptionKey = nullptr;
  // Takes all popups away first when it leads to a page, for they would cover it.
  std::function<void()> Go;
  bool LeadsToPage = true;

  explicit operator bool() const { return CaptionKey; }
};
// Without a caption there is none.
Way To(const ActivityBonusData& line);
// To the coins for invited friends, which unlock frozen bonuses.
Way ToUnlockCoins();
// To the player's cash vouchers, which have a tab beside the coupons.
Way ToCashVouchers();
void OpenCashVouchers(LobbyScene& lobby);

}  // namespace RewardPlace
