/*
 * Shows the running task of an exchange and lets the player give it up. SetData keeps the period's
 * id and draws either the task or dashes. A tap on the button asks for confirmation, and GiveUp
 * then sends the request for the kept id. Unless the reply refuses or comes without data, it ends
 * the waiting for an exchange and runs the owner's two actions.
 */
#include "vip/jackpot/exchange/JackpotTaskProgressComponent.h"

#include "app/UIGlobal.h"
#include "data/AnswerOf.h"
#include "data/LobbyGameListData.h"
#include "engine/Console.h"
#include "services/jackpot/JackpotService.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "vip/jackpot/exchange/AwaitedExchange.h"

REGISTER_COMPONENT(JackpotTaskProgressComponent);

void JackpotTaskProgressComponent::OnCreate() {
  OnTap(GiveUpButton, &JackpotTaskProgressComponent::ClickGiveUpButton);
}

JackpotTaskProgressComponent& JackpotTaskProgressComponent::SetData(
    const QString& periodId, const Ref<JackpotExchangeScheduleData>& data) {
  periodId_ = periodId;
  data ? ShowTask(*data) : ShowNoTask();
  // Until the site's data is there, both groups keep the visibility they had.
  if (const auto& site = LobbyGameListData::Instance().SiteData) {
    const bool hasTurnover = site->AuditModel != WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT;
    Group1->setVisible(hasTurnover);
    Group2->setVisible(hasTurnover);
  }
  return *this;
}

JackpotTaskProgressComponent& JackpotTaskProgressComponent::SetOnClose(Action action) {
  closeAction_ = std::move(action);
  return *this;
}

JackpotTaskProgressComponent& JackpotTaskProgressComponent::SetOnGiveUpFinish(Action action) {
  giveUpFinishAction_ = std::move(action);
  return *this;
}

void JackpotTaskProgressComponent::ShowTask(const JackpotExchangeScheduleData& task) {
  UIProgressBar->SetData(Money::Percent(task.CurrentAmount, task.TargetAmount),
                         Money::Ratio(task.CurrentAmount, task.TargetAmount).ToDouble());
  MoneyText->SetText(Money::Text(task.SiteAmount));
  ProgressText->SetText(Money::Figure(task.CurrentAmount) + '/' + Money::Figure(task.TargetAmount));
  // Days go before hours: 2 days and 5 hours read as 2 days. RemainingHours is tested for being
  // there and not for its value, so 0 hours is still written, and the text is empty only when
  // neither figure applies.
  TimeText->SetText(
      task.RemainingDays > 0 ? TextOf("TaskProgressWndDay", {{"Day", Money::Figure(task.RemainingDays)}})
      : task.RemainingHours ? TextOf("TaskProgressWndHours", {{"Hours", Money::Figure(*task.RemainingHours)}})
                            : QString());
  Group3->setVisible(task.BonusSendWay != ActivityBonusSendWayEnum::Withdraw);
}

void JackpotTaskProgressComponent::ShowNoTask() {
  UIProgressBar->SetData(QStringLiteral("0%"), 0);
  MoneyText->SetText(Money::Sign() + " -");
  ProgressText->SetText(QStringLiteral("-/-"));
  TimeText->SetText(TextOf("TaskProgressWndDay", {{"Day", "-"}}));
}

void JackpotTaskProgressComponent::ClickGiveUpButton() {
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("PopPromptTitleImportant"),
                                           .Content = TextOf("PopPromptDisclaimerWarning"),
                                           .ComfirmAction = WhileHere([this] { Run(GiveUp()); }),
                                           .ShowCancelBtn = true,
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("JackpotTaskGiveUp")});
}

Task<> JackpotTaskProgressComponent::GiveUp() {
  // Without an id no request is sent, and neither action runs.
  if (periodId_.isEmpty())
    co_return Console::Error(QStringLiteral("[Error] Jackpot Task Progress PeriodId is null."));
  const LoadingScope loading;
  const auto reply = co_await AnswerOf("giving up an exchange", JackpotService::GiveupExchange(periodId_));
  // The order of the tests matters, because the later ones read through the reply. 3 is no reply,
  // 2 a refusal, 1 a success without data, and 0 a task given up.
  const int failure = !reply ? 3 : !reply->IsSuccess() ? 2 : !reply->Data ? 1 : 0;
  if (failure) Console::Error(QStringLiteral("[E00%1_JACKPOT] GiveupExchange Fail.").arg(failure));
  if (failure == 2) co_return UserNotices::ToastRefusal(reply->Message);
  if (failure == 1) co_return UserNotices::Toast(TextOf("JackpotGiveUpFailed"));
  // This failure alone doesn't return. The server may have acted on a request whose reply was
  // lost, so the steps below run as after a success, and the owner's reload finds out what is
  // true.
  if (failure == 3) UserNotices::ToastNoAnswer(reply.WasNeverSent, TextOf("JackpotOutcomeUnknown"));
  // If the waiting went on, the section would take an answer without a task for an exchange that
  // isn't booked yet, and would show the task panel again.
  AwaitedExchange::End();
  // The loop runs copies of the actions, because either may give this panel new ones.
  for (const Action& action : {giveUpFinishAction_, closeAction_}) {
    // The first action may bring this panel to its end, so IsAlive is asked anew before each one.
    if (action && IsAlive()) action();
  }
}
