/*
 * Plays a list of popup steps one at a time on the page in front, and stops when another page
 * comes to the top or another player takes over. Play skips steps that aren't due and awaits the
 * rest; a step hands its opener to Show, which queues it in TurnQueue. The Greeting is shared with
 * later runs, so a step enters Shown when its popup opens, not when it starts to wait.
 */
#include "shell/entry/EntryRun.h"

#include "shell/entry/EntrySteps.h"
#include "shell/entry/TurnQueue.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"

Task<> (*EntryRun::PlayStep)(EntryRun& run, PlayEventType step) = EntrySteps::Play;

Task<> EntryRun::Play(std::vector<PlayEventType> steps, Action endAction) {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (!lobby || lobby->CheckLobbyComponentInstanceDict(LobbyWindows::PlayGameWndAssets.AssetsName))
    co_return Stop();
  windows_ = lobby->AddChangeStacWndEvent(
      [this, page = lobby->GetCurrentWndName()](const QString&, const QString& top) {
        if (top == page) return;
        Stop();
        // News of what was paid during a game doesn't wait until the player is back on the home page.
        if (top != LobbyWindows::PlayGameWndAssets.AssetsName) PopupProcess::TriggerWebSocketEvents();
      });
  steps_ = std::move(steps);
  for (const PlayEventType step : steps_) {
    eventType_ = step;
    if (!PopupProcess::IsDue(step)) continue;
    try {
      co_await PlayStep(*this, step);
    } catch (...) {
      LogError("an entry popup", std::current_exception());
    }
    if (IsOver()) co_return Stop();
    // A step that had nothing to show or failed has had its turn too, so an occasional one isn't
    // asked again until MakeDue names it.
    PopupProcess::EndTurn(step);
  }
  eventType_ = PlayEventType::End;
  windows_.End();
  endAction();
}

bool EntryRun::IsToCome(PlayEventType step) const {
  // The enum's values give the order here, and the step in progress still counts as to come.
  return !isStopped_ && eventType_ <= step && std::ranges::count(steps_, step) > 0;
}

Task<bool> EntryRun::Show(std::function<void(Action next)> open) {
  // self keeps the run alive while the popup waits, since PopupProcess may drop its own pointer
  // meanwhile.
  const auto show = [this, self = shared_from_this(), open = std::move(open),
                     step = eventType_](Action next) {
    greeting_->Shown.insert(step);
    PopupProcess::EndTurn(step);
    open(std::move(next));
  };
  // While the popup waits for its turn, the player may open it by himself.
  const auto wish = [self = shared_from_this(), step = eventType_, wasDue = PopupProcess::IsDue(eventType_)] {
    const bool isSeen = wasDue && !PopupProcess::IsDue(step);
    return self->IsOver() || isSeen ? TurnQueue::Wish::IsOver : TurnQueue::Wish::Holds;
  };
  const Task<bool> turn = TurnQueue::Instance().Take(TurnQueue::Rank::Greeting, show, wish);
  // Held until the turn ends: a popup that gave way makes its step due again, which also takes it
  // out of the home greeting's Shown.
  const Subscription unseen = UIGlobal::DialogManager().OnPopupGaveWay.Subscribe(
      [step = eventType_] { PopupProcess::MakeDue({step}); });
  co_return co_await turn;
}

bool EntryRun::HasOfferedDeposit() const {
  using enum PlayEventType;
  constexpr PlayEventType kOffers[] = {FirstRechargeCashback, ProfitLoss_FirstRecharge, ReliefRecharge,
                                       RecommendRoulette};
  return std::ranges::any_of(kOffers,
                             [this](PlayEventType offer) { return greeting_->Shown.contains(offer); });
}
