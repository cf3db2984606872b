/*
 * Runs the exchange's section: it loads the offer and the player's task, chooses the panel to
 * show, and tells the player how the task ended. SetData loads the offer and hands it to ShowTask,
 * which asks for the task, and asks again later while an exchange is awaited. Renew asks for the
 * task alone. Pushes and loaded answers share endAnnouncedAt_, which keeps one end from being told
 * twice. Each SetData draws a ticket from loads_, and a load that was overtaken stops before it
 * touches the panels.
 */
#include "vip/jackpot/exchange/JackpotTaskProgressWnd.h"

#include "app/UIGlobal.h"
#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/PlayerSession.h"
#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"
#include "vip/jackpot/exchange/AwaitedExchange.h"

namespace {

// No task counts as None, so callers can compare the status without testing the pointer first.
ExchangeStatus StatusOf(const Ref<JackpotExchangeScheduleData>& task) {
  return task ? task->Status : ExchangeStatus::None;
}

bool IsReleased(ExchangeStatus status) {
  return status == ExchangeStatus::ReceivedNotify || status == ExchangeStatus::Finish;
}

// Whether the money comes within seconds. It does where bonuses are audited with the deposits, because it
// then needs no turnover.
bool IsReleasedSoon(ExchangeStatus status) {
  // Without the site's data the answer is no, and ShowTask then ends the waiting as soon as a task
  // is running.
  const auto& site = LobbyGameListData::Instance().SiteData;
  return status == ExchangeStatus::InProgress && site &&
         site->AuditModel == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT;
}

Task<> MarkResultDisplayed() {
  co_await JackpotService::SetExchangeResultHasDisplayed();
}

}  // namespace

REGISTER_COMPONENT(JackpotTaskProgressWnd);

void JackpotTaskProgressWnd::OnCreate() {
  OnTap(HelpButton, &JackpotTaskProgressWnd::ClickHelpButton);
  // record_ is read when the action runs, so the UpdateAction of the latest SetData is called. The
  // false tells it that no exchange has just been made.
  OnTap(RetryButton, [this] { return record_.UpdateAction(false); });
  JackpotTaskProgressComponent->SetOnGiveUpFinish([this] { Run(record_.UpdateAction(false)); });
  Keep(WebSocketEventManager::Instance().RegisterEventHandler(
      WebSocketEventManager::EventJackpotExchangeStatus,
      std::bind_front(&JackpotTaskProgressWnd::OnWebSocketJackpot_exchange_status, this)));
  // Loads under way belong to the former session and are dropped. An announced end must go too, or
  // it would hide the running task of the next player.
  Listen(PlayerSession::Changed(), [this] {
    loads_.Drop();
    endAnnouncedAt_.reset();
  });
}

Task<> JackpotTaskProgressWnd::SetData(PlatformCurrencyData record, bool isWait) {
  // The ticket is drawn before the first wait, so a later SetData overtakes this one wherever it
  // is waiting.
  const auto load = loads_.Begin();
  record_ = std::move(record);
  // A new exchange makes the former end obsolete. If the mark stayed, ShowPanels would hide the
  // new task while it runs, and the release of its money would not be announced.
  if (isWait || AwaitedExchange::IsDue()) endAnnouncedAt_.reset();
  co_await ShowTask(load, co_await DataOrToast("the exchange", JackpotService::GetJackpotExchangeInfo()));
}

Task<> JackpotTaskProgressWnd::ShowTask(LatestCall::Ticket load, Ref<JackpotExchangeData> data) {
  // This starts as a present but null task, which means that none runs, so a visitor who isn't
  // logged in still gets the offer. Only a question without an answer makes it absent.
  ExchangeTask task = nullptr;
  if (data && PlayerInformation::Instance().IsLogin()) task = co_await ScheduleExchangeAsync();
  if (!load.IsLatest() || !IsAlive()) co_return;
  const ExchangeStatus status = StatusOf(task.value_or(nullptr));
  // Any status but None proves that the exchange was booked, so the waiting ends. A task whose
  // money comes within seconds is the exception: the asking goes on to catch its end.
  if (status != ExchangeStatus::None && !IsReleasedSoon(status)) AwaitedExchange::End();
  const bool isAwaited = AwaitedExchange::IsDue();
  // Without an answer a task may be running, so no exchange is offered. While a task is awaited, the panels
  // stay: the next question soon follows.
  const bool isTold = data && task;
  if (isTold || !isAwaited) data_ = isTold ? data : nullptr;
  ShowPool();
  ShowPanels(task.value_or(nullptr), isAwaited);
  if (isAwaited)
    nextAsk_ = AwaitedExchange::AskLater([this, load, data] {
      // With an offer, only the task is asked for again, under the same ticket. Without one,
      // SetData starts over and draws a new ticket.
      if (load.IsLatest() && IsAlive()) Run(data ? ShowTask(load, data) : SetData(record_, false));
    });
  if (isTold) co_await AnnounceEnd(*task);
}

Task<> JackpotTaskProgressWnd::Renew() {
  const QQuickItem& panel = *JackpotTaskProgressComponent->Object();
  // Renew loads no offer, so it needs the one from an earlier load. It draws no ticket either and
  // thus doesn't overtake a load under way.
  if (!data_ || !Object()->isVisible() || !PlayerInformation::Instance().IsLogin()) co_return;
  const bool showsTask = panel.isVisible();
  const ExchangeTask task = co_await ScheduleExchangeAsync();
  // If the other panel has come up meanwhile, what it shows is newer than this answer.
  if (!task || !IsAlive() || !Object()->isVisible() || panel.isVisible() != showsTask) co_return;
  ShowPanels(*task, AwaitedExchange::IsDue());
  // The server may go on naming an end that was announced, and each mark that it was seen would lead here
  // again.
  if (!endAnnouncedAt_) co_await AnnounceEnd(*task);
}

void JackpotTaskProgressWnd::ShowCoins(const Decimal& coins) {
  // The figure is kept in record_ as well, or the next ShowPanels would bring back the old one.
  record_.PlatformCurrency = coins;
  JackpotRedeemOfferComponent->SetData(record_, data_);
}

Task<JackpotTaskProgressWnd::ExchangeTask> JackpotTaskProgressWnd::ScheduleExchangeAsync() {
  // The time is taken before the request, because the answer can describe a state as old as that
  // moment.
  const int64_t askedAt = Clock::Instance().Milliseconds();
  const ExchangeTask task = co_await ValueOrToast("the exchange's task", JackpotService::ScheduleExchange());
  const bool isRunning = task && StatusOf(*task) == ExchangeStatus::InProgress;
  // Suppose an end announced at 100000 and a margin of 5000. A running status asked for at 104999
  // may still mean the old task, so the mark stays. Asked for at 105000, it means a new task, and
  // the mark is cleared.
  if (isRunning && endAnnouncedAt_ && askedAt - *endAnnouncedAt_ >= kBookingMilliseconds)
    endAnnouncedAt_.reset();
  co_return task;
}

void JackpotTaskProgressWnd::ShowPool() {
  TitleText.Set(TextOf("JackpotExchangeName", {{"name", LobbyGameListData::Instance().GameName}}).trimmed());
  // This is also set when the offer came but the question about the task got no answer, because
  // ShowTask then clears data_, unless an exchange is awaited.
  hasFailed_.Set(!data_);
  if (!data_) return;
  ExchangePoolAmountText->SetText(Money::Text(data_->ExchangePoolAmount));
  ExchangeProbabilityText->SetText(
      TextOf("JackpotExchangeRate",
             {{"currency", record_.PlatformCurrencyName},
              {"money", record_.MainCurrencyName + ' ' +
                            PatternExtensions::ToCustomString(data_->ExchangeProbability, true)}}));
}

void JackpotTaskProgressWnd::ShowPanels(const Ref<JackpotExchangeScheduleData>& task, bool isAwaited) {
  const ExchangeStatus status = StatusOf(task);
  // While an exchange is awaited, None means that its task isn't booked yet. The task panel then
  // comes up with dashes, so that the offer doesn't return in between.
  const bool isUntold = data_ && isAwaited && status == ExchangeStatus::None;
  // An answer that still names a task as running is old if the player has been told of its end.
  const bool isRunning = status == ExchangeStatus::InProgress && !endAnnouncedAt_;
  const bool showsTask = isUntold || isRunning || status == ExchangeStatus::UserCancel;
  if (isUntold) {
    JackpotTaskProgressComponent->SetData(data_->PeriodId, nullptr);
  } else if (showsTask) {
    // The task can't be null here: a null one has the status None, which shows the task panel only
    // through the branch above.
    JackpotTaskProgressComponent->SetData(task->PeriodId, task);
  }
  JackpotTaskProgressComponent->Object()->SetActive(showsTask);
  JackpotRedeemOfferComponent->SetData(record_, data_);
  // With neither an offer nor a task to show, both panels are off.
  JackpotRedeemOfferComponent->Object()->SetActive(data_ && !showsTask);
}

Task<> JackpotTaskProgressWnd::AnnounceEnd(Ref<JackpotExchangeScheduleData> task) {
  // The stored push is taken out at once, so it can serve only one announcement. It is needed when
  // the server no longer names the task: the status is then None, and the amount comes from the
  // push.
  const auto pushed = std::exchange(LobbyGameListData::Instance().WebSocketInfo.Jackpot, nullptr);
  const ExchangeStatus status = StatusOf(task);
  if (status == ExchangeStatus::None) {
    if (pushed && pushed->Status == ExchangeStatus::ReceivedNotify) ShowReceivedNotify(pushed->Amount);
  } else if (status != ExchangeStatus::InProgress && status != ExchangeStatus::UserCancel) {
    // Whatever is left here and isn't a release is told as an expiry.
    IsReleased(status) ? ShowReceivedNotify(task->SiteAmount) : ShowExpired();
    // The mark is sent even if the popup was held back because the player already knew.
    co_await Attempt("marking an exchange's result", [&] { return MarkResultDisplayed(); });
  }
}

void JackpotTaskProgressWnd::OnWebSocketJackpot_exchange_status(const QString& content) {
  const auto pushed = Json::Read<LobbyGameListData::WebSocketJackpotData>(content);
  // Only a release is told straight from the push. Other ends wait for the next loaded answer,
  // which goes through AnnounceEnd.
  if (pushed.Status == ExchangeStatus::ReceivedNotify) ShowReceivedNotify(pushed.Amount);
}

// The popup's close action renews the section, because every way out of the popup ends in it.
void JackpotTaskProgressWnd::ShowReceivedNotify(const Decimal& siteAmount) {
  // This stands before the early return, because released money is no longer awaited, even if the
  // player was told before.
  AwaitedExchange::End();
  // Writes the new time and tests the old one in a single step: an old time means that the end was
  // told. A repeated report still moves the time on, and with it the moment from which a running
  // status counts as a new task.
  if (std::exchange(endAnnouncedAt_, Clock::Instance().Milliseconds())) return;
  const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = siteAmount,
                               .BonusName = TextOf("JackpotExchangeExchange")};
  UIGlobal::DialogManager().ShowPopupBonus({line}, {}, RefreshAction());
}

void JackpotTaskProgressWnd::ShowExpired() {
  // The mark is shared with ShowReceivedNotify, so a task told as released isn't told as expired
  // afterwards.
  if (std::exchange(endAnnouncedAt_, Clock::Instance().Milliseconds())) return;
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("PopPromptTitleRemind"),
                                           .Content = TextOf("JackpotTransactionExpires"),
                                           .ComfirmAction = RefreshAction()});
}

UIComponent::Action JackpotTaskProgressWnd::RefreshAction() {
  // The ticket is taken when the popup is opened, so closing it after the session has changed
  // refreshes nothing.
  return WhileHere([this, session = PlayerSession::Ticket()] {
    if (session.IsCurrent()) Run(RefreshTransactionData());
  });
}

Task<> JackpotTaskProgressWnd::RefreshTransactionData() {
  Forget("the balance after an exchange", RefreshBalance());
  const LoadingScope loading;
  // The mark is awaited before SetData asks for the task again, so that the server can know by
  // then that the result was seen.
  co_await Attempt("marking an exchange's result", [&] { return MarkResultDisplayed(); });
  const auto dots = Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); });
  // A push can come before the section was ever filled.
  if (record_.UpdateAction) co_await SetData(record_, false);
  co_await dots;
}

void JackpotTaskProgressWnd::ClickHelpButton() {
  if (data_)
    LobbyScene::Instance()->OpenJackpotExchangeHelpWnd(data_->PeriodId, record_.PlatformCurrencyName);
}
