#include "shell/entry/EntryRun.h"

#include "shell/entry/EntrySteps.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"

namespace {

// Shared by all copies of one `next`, so that it counts once and its loss is noticed. The news is posted: a
// popup runs its close action before it goes, and the next step may need the same key.
struct Continuation {
  Completion<bool> IsClosed;
  bool HasRun = false;

  ~Continuation() { Tell(false); }
  void Tell(bool isClosed) {
    if (!std::exchange(HasRun, true)) PostToMain([done = IsClosed, isClosed] { done.Set(isClosed); });
  }
};

bool IsAnyPopupOpen() {
  if (!LobbyScene::Instance()) return false;
  const DialogManager& dialogs = UIGlobal::DialogManager();
  return dialogs.DialogBoxCount() > 0 || dialogs.LocalPopPromptInstance();
}

}  // namespace

void EntryRun::Replace(EntryRun& earlier) {
  earlier.Stop();
  if (IsAnyPopupOpen()) turn_ = earlier.turn_;
}

Task<> EntryRun::Play(std::vector<PlayEventType> steps, Action endAction) {
  if (const auto inherited = turn_) {
    eventType_ = inherited->Step;
    co_await AwaitTurn();
    if (inherited->Session.IsCurrent()) std::erase(steps, inherited->Step);
  }
  for (const PlayEventType step : steps) {
    if (IsOver()) co_return Stop();
    eventType_ = step;
    stepSession_ = {};
    try {
      co_await EntrySteps::Play(*this, step);
    } catch (...) {
      LogError("an entry popup", std::current_exception());
    }
  }
  if (IsOver()) co_return Stop();
  eventType_ = PlayEventType::End;
  endAction();
}

bool EntryRun::IsOver() const {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return isStopped_ || !lobby ||
         lobby->CheckLobbyComponentInstanceDict(LobbyWindows::PlayGameWndAssets.AssetsName);
}

bool EntryRun::MayShow() const {
  return !IsOver() && stepSession_.IsCurrent();
}

Task<EntryRun::Outcome> EntryRun::Show(std::function<void(Action next)> open) {
  if (!MayShow()) co_return Outcome::NotShown;
  auto continuation = std::make_shared<Continuation>();
  open([continuation] { continuation->Tell(true); });
  if (continuation->HasRun) co_return Outcome::Closed;
  if (continuation.use_count() == 1) co_return Outcome::NotShown;
  turn_ = Turn{continuation->IsClosed.GetTask(), eventType_, stepSession_};
  continuation.reset();
  co_return co_await AwaitTurn();
}

Task<EntryRun::Outcome> EntryRun::AwaitTurn() {
  const Task<bool> waiting = turn_->IsClosed;
  const bool isClosed = co_await waiting;
  turn_.reset();
  if (isClosed) co_return Outcome::Closed;
  // An opener that asks the server first may find its popup opened by somebody else.
  if (IsAnyPopupOpen()) co_return Outcome::NotShown;
  Stop();
  co_return Outcome::Left;
}
