#pragma once

// What the two daily reminders of the bonus wallet share: the points and coins that lapse when the site's day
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
  // Closes the popup when there is nothing to tell.
  virtual void SetData(const AuditBonusCardsRecord& record) = 0;
  // What doesn't lapse has no tile. False when nothing does.
  bool ShowLapsing(const AuditBonusCardsRecord& record);
};
