/*
 * Keeps the headers, the floating button and the open popup in step with an exchange.
 * GetJackpotInfo finds out whether exchanges are on, GetJackpotExchangeInfo then loads the offer
 * and the balance, and ScheduleExchange loads the running task. Pushed messages change the same
 * displays between these loads. The loads of the offer and the task drop their reply if a newer
 * request has begun or the component is gone. Join must come before the rest, because window_ is
 * used without a check.
 */
#include "lobby/play/PlayGameExchange.h"

#include "data/Balance.h"
#include "data/LobbyGameListData.h"
#include "data/WebSocketEventManager.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "lobby/play/PlayGameRemindWnd.h"
#include "lobby/play/PlayGameWnd.h"
#include "lobby/play/TaskProgressWnd.h"
#include "services/account/AccountService.h"
#include "services/activity/ActivityInfo.h"
#include "services/jackpot/JackpotService.h"
#include "vip/jackpot/exchange/AwaitedExchange.h"
#include "vip/jackpot/exchange/PopupJackpotExchange.h"

using GamingButton = GameNativeFloatingBtn::GamingButton;

REGISTER_COMPONENT(PlayGameExchange);

void PlayGameExchange::Join(PlayGameWnd& window) {
  window_ = &window;
  using Pushes = WebSocketEventManager;
  Keep(Pushes::Instance().RegisterEventHandler(Pushes::EventJackpotExchangeStatus,
                                               std::bind_front(&PlayGameExchange::OnExchangeStatus, this)));
  Keep(Pushes::Instance().RegisterEventHandler(Pushes::EventJackpotWalletChange,
                                               [this](const QString&) { OnWalletChange(); }));
}

// The floating button's taps

void PlayGameExchange::ClickExchangeButton() {
  ShowPopup<PopupJackpotExchange>(*ExchangeTemplate);
  // Fills the popup with what has been loaded so far. A load that ends while it is open fills it
  // again.
  FillPopup();
}

Task<> PlayGameExchange::ClickScheduleButton() {
  co_await Attempt("the exchange's task", [&] { return ScheduleExchange(); });
  // The component may have gone or been disabled during the request, and no popup must open then.
  if (!IsAlive() || !IsEnabled()) co_return;
  ShowPopup<TaskProgressWnd>(*TaskProgressTemplate)
      .SetActions([this] { Run(ReloadAfterWrite()); }, BackToGame());
  FillPopup();
}

void PlayGameExchange::ClickFinishButton(const QString& contentText) {
  Console::Debug("ClickFinishButton - contentText: " + contentText);
  // The refresh isn't awaited, so the reminder appears without waiting for the server.
  Run(RefreshTransactionData());
  ShowPopup<PlayGameRemindWnd>(*RemindTemplate).SetData(contentText, BackToGame());
  // Takes back the hint that OnExchangeStatus turned on, now that the player has opened the
  // result.
  ShowTipSchedule(false);
}

template <class Popup>
Popup& PlayGameExchange::ShowPopup(const TemplateItem& source) {
  // The order keeps two views from standing together: the old popup goes, the window makes room,
  // and only then is the new popup made.
  HidePopup();
  window_->GiveWayToPopup();
  const auto popup = Scene::Make<Popup>(source, Object());
  popup_ = popup;
  return *popup;
}

void PlayGameExchange::FillPopup() {
  // The popup's type decides what it gets. The reminder matches neither cast, nor does a null
  // popup_, so the call then does nothing.
  if (auto* const progress = dynamic_cast<TaskProgressWnd*>(popup_.get())) {
    progress->JackpotTaskProgressComponent->SetData(offer_ ? offer_->PeriodId : QString(), task_);
  } else if (auto* const exchange = dynamic_cast<PopupJackpotExchange*>(popup_.get())) {
    // The popup may call this when the exchange is gone. The weak pointer is asked first, because
    // IsAlive can be called only on an object that still exists.
    const auto reload = [this, flow = weak_from_this()](bool) {
      return !flow.expired() && IsAlive() ? ReloadAfterWrite() : WhenAll({});
    };
    exchange->SetData(usableCurrency_, LobbyGameListData::Instance().CurrencyName, offer_, reload,
                      BackToGame());
  }
}

UIComponent::Action PlayGameExchange::BackToGame() {
  // Ties the action to the popup that is open now. If another has taken its place by the time of
  // the call, the comparison fails and the newer one stays open. The test of popup_ itself is
  // needed because two empty pointers would compare equal.
  return WhileHere([this, popup = std::weak_ptr(popup_)] {
    if (popup_ && popup.lock() == popup_) window_->CloeseGamePopupWnd();
  });
}

void PlayGameExchange::HidePopup() {
  // popup_ is emptied before Destroy, so that code which Destroy sets off already finds no popup.
  if (const auto popup = std::exchange(popup_, nullptr)) popup->Destroy();
}

// What the server says

Task<> PlayGameExchange::GetJackpotInfo() {
  ActivityData& activities = ActivityData::Instance();
  co_await Attempt("the jackpot", [&] { return activities.GetActivityInfo(); });
  if (!IsAlive()) co_return;
  const Ref<JackpotInfo> info =
      activities.ActivityInfoData ? activities.ActivityInfoData->JackpotInfoData : nullptr;
  if (!info) co_return UserNotices::ToastFault(QStringLiteral("Jackpot Info NULL"));
  isExchangeActive_ = info->Exchange;
  if (isExchangeActive_) {
    co_await Attempt("the exchange", [&] { return GetJackpotExchangeInfo(); });
  } else {
    SetShowExchange(false);
  }
  // Asked again, because loading the exchange has waited too. The button shows only while the
  // exchange is on and the web view is shown.
  if (IsAlive()) window_->FloatingBtn->SetHiddenBtn(!isExchangeActive_ || !window_->IsShowWebView());
}

// Loads everything anew after a write, and the exchange once more later: what is read right after a write may
// be of before it.
Task<> PlayGameExchange::ReloadAfterWrite() {
  // This wait counts from here and not from the end of the reload below.
  lookAgain_ = Clock::Instance().After(kBookingMilliseconds, [this] {
    if (IsAlive()) Run(Attempt("the exchange", [&] { return GetJackpotExchangeInfo(); }));
  });
  return GetJackpotInfo();
}

Task<> PlayGameExchange::RefreshTransactionData() {
  // The pushed result is dropped here, or the jackpot window would announce it again.
  LobbyGameListData::Instance().WebSocketInfo.Jackpot = nullptr;
  Forget("the red dots",
         Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); }));
  // A failure here is only logged, so that the exchange is loaded anew all the same.
  try {
    co_await JackpotService::SetExchangeResultHasDisplayed();
  } catch (...) {
    LogError("marking an exchange's result", std::current_exception());
  }
  if (IsAlive()) co_await Attempt("the exchange", [&] { return GetJackpotExchangeInfo(); });
}

Task<> PlayGameExchange::GetJackpotExchangeInfo() {
  // If another load begins while this one waits, IsLatest turns false here and the older reply
  // can't overwrite the newer one.
  const auto request = offerRequests_.Begin();
  // A kept reply would bring back the coins that have just been spent.
  DropKeptBalances();
  const auto offerAsked = JackpotService::GetJackpotExchangeInfo();
  const auto amounts = co_await AccountService::GetAmountInfo();
  const auto offer = co_await offerAsked;
  if (!request.IsLatest() || !IsAlive()) co_return;
  // If both replies are there and one is refused, the load ends here without the toast below. That
  // toast is for a reply that is missing or has no data. In both cases offer_ and the amounts keep
  // their former values.
  if (amounts && offer && !(UserNotices::Accepted(amounts) && UserNotices::Accepted(offer))) co_return;
  if (!amounts || !offer || !amounts->Data || !offer->Data)
    co_return UserNotices::ToastFault(QStringLiteral("Jackpot Exchange Info NULL"));
  offer_ = offer->Data;
  UpdateUsableCurrency(amounts->Data->UsableCurrency);
  // Comes after the offer and the amount are stored, because an open exchange popup is given both.
  FillPopup();
  Run(Attempt("the exchange's task", [&] { return ScheduleExchange(); }));
}

Task<> PlayGameExchange::ScheduleExchange() {
  const auto request = taskRequests_.Begin();
  const auto reply = co_await JackpotService::ScheduleExchange();
  if (!request.IsLatest() || !IsAlive()) co_return;
  if (!reply) co_return UserNotices::ToastFault(QStringLiteral("Schedule Exchange Info NULL"));
  if (!UserNotices::Accepted(reply)) co_return;
  const Ref<JackpotExchangeScheduleData> task = reply->Data;
  // The status None counts as no task, so code that finds task_ set can rely on a real status.
  task_ = task && task->Status != ExchangeStatus::None ? task : nullptr;
  // There are three outcomes. A task shows its state and ends the waiting for it. No task while
  // one is still awaited shows as in progress and is asked for again later. No task and none
  // awaited brings back the offer to exchange.
  if (task_) {
    AwaitedExchange::End();
    UpdateFloatingBtnStatus(task_->Status);
  } else if (AwaitedExchange::IsDue()) {
    UpdateFloatingBtnStatus(ExchangeStatus::InProgress);
    nextAsk_ = AwaitedExchange::AskLater([this, request] {
      // Tests the request of this very call, so the repeat lapses once a newer one has begun, and
      // two chains of repeats don't run side by side.
      if (request.IsLatest() && IsAlive())
        Run(Attempt("the exchange's task", [&] { return ScheduleExchange(); }));
    });
  } else {
    SetShowExchange(true);
    ShowTipSchedule(false);
    window_->FloatingBtn->SetBtnStatus(GamingButton::Exchange);
  }
  // Reads task and not task_, so the frozen amount is also taken from a reply with the status
  // None.
  if (task) UpdateFrozenPrize(task->SiteAmount);
  // The exchange's own popup isn't filled anew, so that an amount that is being typed stays.
  if (dynamic_cast<TaskProgressWnd*>(popup_.get())) FillPopup();
}

void PlayGameExchange::OnExchangeStatus(const QString& content) {
  using enum ExchangeStatus;
  const ExchangeStatus status = Json::Read<LobbyGameListData::WebSocketJackpotData>(content).Status;
  // A push with another status changes nothing, and an awaited exchange stays awaited.
  if (status != ReceivedNotify && status != Finish && status != Expired) return;
  AwaitedExchange::End();
  // Only the button and the hint follow the push. task_ keeps its former value until the next
  // ScheduleExchange.
  UpdateFloatingBtnStatus(status);
  ShowTipSchedule(true);
}

void PlayGameExchange::OnWalletChange() {
  const auto& pushed = LobbyGameListData::Instance().WebSocketInfo;
  UpdateUsableCurrency(pushed.GameCurrency);
  // Jackpot may be null, as after RefreshTransactionData, and the frozen prize then stays as it
  // was.
  if (pushed.Jackpot) UpdateFrozenPrize(pushed.Jackpot->Amount);
}

// The headers and the floating button

void PlayGameExchange::UpdateFloatingBtnStatus(ExchangeStatus status) {
  using enum ExchangeStatus;
  // The state set here also decides what the next tap does. ReceivedNotify and Finish share one
  // state, and a status not named here, such as None, leaves the button unchanged.
  GameNativeFloatingBtn& button = *window_->FloatingBtn;
  if (status == InProgress) button.SetBtnStatus(GamingButton::Redeeming);
  if (status == ReceivedNotify || status == Finish) button.SetBtnStatus(GamingButton::Schedule);
  if (status == Expired) button.SetBtnStatus(GamingButton::Expired);
}

void PlayGameExchange::SetShowExchange(bool isShow) {
  for (PlayGamePageHeader* header : window_->Headers()) header->SetShowExchange(isShow);
}

void PlayGameExchange::ShowTipSchedule(bool isShow) {
  for (PlayGamePageHeader* header : window_->Headers()) header->ShowTipSchedule(isShow);
}

void PlayGameExchange::UpdateUsableCurrency(const Decimal& amount) {
  // Kept as well as shown, because FillPopup hands it to an exchange popup that opens later.
  usableCurrency_ = amount;
  for (PlayGamePageHeader* header : window_->Headers()) header->UpdateUsableCurrency(amount);
  window_->FloatingBtn->UpdateUsableCurrency(amount);
}

void PlayGameExchange::UpdateFrozenPrize(const Decimal& amount) {
  for (PlayGamePageHeader* header : window_->Headers()) header->UpdateFrozenPrize(amount);
  window_->FloatingBtn->UpdateFrozenPrize(amount);
}
