#include "shell/entry/EntryRun.h"

#include "shell/entry/EntrySteps.h"
#include "shell/entry/PopupTurn.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/web/IWebview.h"

namespace {

bool IsAnyPopupOpen() {
  return LobbyScene::Instance() &&
         (IsBelowAPopup(nullptr) || UIGlobal::DialogManager().LocalPopPromptInstance());
}

}  // namespace

Task<> (*EntryRun::PlayStep)(EntryRun& run, PlayEventType step) = EntrySteps::Play;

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
      co_await PlayStep(*this, step);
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
  const QString place = LobbyScene::Instance()->GetCurrentWndName();
  co_await PopupProcess::AwaitRelease();
  if (!MayShow()) co_return Outcome::NotShown;
  if (LobbyScene::Instance()->GetCurrentWndName() != place) {
    // What greeted the player has led him elsewhere.
    Stop();
    co_return Outcome::Left;
  }
  auto turn = std::make_shared<PopupTurn>();
  open([turn] { turn->Run(); });
  if (turn->HasRun()) co_return Outcome::Closed;
  if (turn.use_count() == 1) co_return Outcome::NotShown;
  turn_ = Turn{turn->IsClosed(), eventType_, stepSession_};
  turn.reset();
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
