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
  // The turnover, and the time for it: not where the site audits bonuses with the deposits.
  Part<QQuickItem> Group1{this, "Group1"};
  Part<QQuickItem> Group2{this, "Group2"};
  // Says that the money is frozen.
  Part<QQuickItem> Group3{this, "Group3"};
  Part<ButtonItem> GiveUpButton{this, "GiveUpButton"};

  // Without data it shows dashes.
  JackpotTaskProgressComponent& SetData(const QString& periodId,
                                        const Ref<JackpotExchangeScheduleData>& data);
  // After a task was given up, or may have been for want of a reply, both run, this one last.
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
