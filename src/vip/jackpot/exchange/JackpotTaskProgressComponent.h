#pragma once

// The running task of an exchange: the money at stake, the turnover made, the time left, and giving up.

#include "core/common/Ref.h"
#include "services/jackpot/JackpotExchangeModels.h"
#include "ui/UIComponent.h"
#include "ui/widgets/UIProgressBar.h"

class JackpotTaskProgressComponent : public UIComponent {
 public:
  Part<TextItem> MoneyText{this, "MoneyText"};
  Part<::UIProgressBar> UIProgressBar{this, "TaskProgressBar"};
  Part<TextItem> ProgressText{this, "ProgressText"};
  Part<TextItem> TimeText{this, "TaskTimeText"};
  // The turnover, and the time left for it. Both are hidden where the site audits bonuses with the deposits.
  Part<QQuickItem> Group1{this, "Group1"};
  Part<QQuickItem> Group2{this, "Group2"};
  // The line that says that the money is frozen.
  Part<QQuickItem> Group3{this, "Group3"};
  Part<ButtonItem> GiveUpButton{this, "GiveUpButton"};

  // Shows the task. Without data it shows dashes.
  JackpotTaskProgressComponent& SetData(const QString& periodId,
                                        const Ref<JackpotExchangeScheduleData>& data);
  // Both actions run after the player has given the task up, also if no reply has confirmed it. This one runs
  // last.
  JackpotTaskProgressComponent& SetOnClose(Action action);
  JackpotTaskProgressComponent& SetOnGiveUpFinish(Action action);

 protected:
  void OnCreate() override;

 private:
  void ShowTask(const JackpotExchangeScheduleData& task);
  void ShowNoTask();
  void ClickGiveUpButton();
  Task<> GiveUp();

  QString periodId_;
  Action closeAction_;
  Action giveUpFinishAction_;
};
