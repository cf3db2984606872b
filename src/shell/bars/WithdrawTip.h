#pragma once

// The bubble under the balance that tells, for five seconds, how much of it can be withdrawn.

#include "engine/Clock.h"
#include "ui/UIComponent.h"
#include "ui/widgets/FillItem.h"

class WithdrawTip : public UIComponent {
 public:
  Part<TextItem> RemindText{this, "RemindText"};
  Part<TextItem> ProgressText{this, "ProgressText"};
  Part<FillItem> ProgressBar{this, "ProgressBar"};
  Part<ButtonItem> ClickButton{this, "ClickButton"};

  // Shows the bubble. Each player gets it once, and again only after a game, if at least half of the balance
  // can be withdrawn then.
  void SetBubble(const Decimal& balance, const Decimal& canWithdrawAmount);
  // Shows the bubble's long form, which stays. Nothing in the client calls it.
  void SetData(const Decimal& balance, const Decimal& canWithdrawAmount);
  void Hide() { Object()->SetActive(false); }

 protected:
  void OnCreate() override;
  void OnDestroy() override { end_.Cancel(); }

 private:
  void Show(const char* remindKey, const Decimal& balance, const Decimal& canWithdrawAmount);
  Task<> LeadOn();

  QString userId_;
  bool isShowBubble_ = true;
  ClockTimer end_;
};
