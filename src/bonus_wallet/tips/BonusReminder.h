#pragma once

// The base of the bonus wallet's two daily reminders: the points and coins that lapse when the site's day
// ends, the time until then, the two buttons, and the tick that hides the popup for the day.

#include "kit/activity/HideTodayToggle.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "ui/BasePopup.h"
#include "ui/text/CountdownText.h"

class BonusReminder : public BasePopup {
 public:
  Part<TextItem> BetEffectiveText{this, "BetEffectiveAmountText"};
  Part<TextItem> RecommendCoinText{this, "RecommendCoinAmountText"};
  Part<CountdownText> ExpireTodayText{this, "ExpireTodayText"};
  Part<ButtonItem> UseNowBtn{this, "UseNowBtn"};
  Part<ButtonItem> UseLaterBtn{this, "UseLaterBtn"};
  Part<HideTodayToggle> NotShowToggle{this, "NotShowToggle"};

  // The close action leads to the next entry popup, so "use now" doesn't run it.
  static void Open(const QString& key, Ref<AuditBonusCardsRecord> record, Action closeAction);

 protected:
  // Fills the popup, or closes it when there is nothing to tell.
  virtual void SetData(const AuditBonusCardsRecord& record) = 0;
  // Shows a tile for the points and one for the coins, if any of them lapse today. False when none do.
  bool ShowLapsing(const AuditBonusCardsRecord& record);
};
