#include "shell/entry/TurnQueue.h"

#include <QScopeGuard>
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "shell/entry/PopupTurn.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/UILoading.h"

namespace {

// The way may have been found free between two steps of what the player has asked for.
constexpr int kSecondLookMilliseconds = 50;

std::shared_ptr<TurnQueue> lobbyQueue;

SceneObject* Game() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return lobby ? lobby->GetLobbyObject(LobbyWindows::PlayGameWndAssets.AssetsName) : nullptr;
}

QString PageInFront() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return lobby ? lobby->GetCurrentWndName() : QString();
}

Completion<> EndOf(const SceneObject& object) {
  const Completion<> end;
  QObject::connect(&object, &QObject::destroyed, [end] { PostToMain([end] { end.Set(); }); });
  return end;
}

}  // namespace

TurnQueue& TurnQueue::Instance() {
  if (!lobbyQueue) lobbyQueue = std::make_shared<TurnQueue>();
  return *lobbyQueue;
}

void TurnQueue::End() {
  const auto queue = std::exchange(lobbyQueue, nullptr);
  if (!queue) return;
  queue->hasEnded_ = true;
  queue->windowChange_.End();
  queue->EndVisit();
  for (auto* const turns : {&queue->news_, &queue->greetings_}) {
    for (const Turn& turn : std::exchange(*turns, {})) turn.IsClosed.Set(false);
  }
}

Task<bool> TurnQueue::Take(Rank rank, Opener open, Condition isWanted) {
  const bool isAboveGame = Game() && PageInFront() != LobbyWindows::PlayGameWndAssets.AssetsName;
  Turn turn{std::move(open), std::move(isWanted), isAboveGame};
  const Task<bool> isClosed = turn.IsClosed.GetTask();
  (rank == Rank::News ? news_ : greetings_).push_back(std::move(turn));
  if (isAboveGame) gameChange_.Set();
  Forget("the popups in their turn", Serve());
  return isClosed;
}

std::shared_ptr<void> TurnQueue::HoldBackGreetings() {
  auto held = newsOnItsWay_.lock();
  if (!held) newsOnItsWay_ = held = std::make_shared<char>();
  return held;
}

void TurnQueue::EndVisit() {
  if (const auto ended = std::exchange(visit_, std::nullopt)) ended->Set();
}

Task<> TurnQueue::Serve() {
  if (std::exchange(isServing_, true)) co_return;
  const auto ended = qScopeGuard([this] { isServing_ = false; });
  while (!news_.empty() || !greetings_.empty()) {
    co_await UntilFree();
    if (hasEnded_) co_return;
    std::deque<Turn>& queue = news_.empty() ? greetings_ : news_;
    const auto next = Game() ? std::ranges::find(queue, true, &Turn::IsAboveGame) : queue.begin();
    if (next == queue.end()) continue;
    Turn turn = std::move(*next);
    queue.erase(next);
    const QString page = PageInFront();
    const bool isInGame = Game();
    const bool isShown = turn.IsWanted();
    // What it holds goes with the popup.
    const bool isClosed =
        isShown && co_await PopupTurn::UntilGone("a popup in its turn", std::exchange(turn.Open, {}));
    turn.IsClosed.Set(isClosed);
    // From above a game the way leads back into it.
    if (!isShown || isInGame) continue;
    co_await UntilFree();
    if (hasEnded_) co_return;
    // The home page is where greetings belong.
    const QString led = PageInFront();
    if (led == page || led == LobbyWindows::LobbyHomeWndAssets.AssetsName) continue;
    if (const SceneObject* const window = LobbyScene::Instance()->GetLobbyObject(led))
      visit_ = EndOf(*window);
  }
}

Task<> TurnQueue::UntilFree() {
  for (bool wasFree = false; !hasEnded_;) {
    if (const auto end = InTheWay()) {
      wasFree = false;
      co_await end->GetTask();
      continue;
    }
    const bool isFree = !IsSomethingOnItsWay();
    if (isFree && wasFree) co_return;
    wasFree = isFree;
    co_await Delay(kSecondLookMilliseconds);
  }
}

// The end of what the player is busy with, if he is.
std::optional<Completion<>> TurnQueue::InTheWay() {
  LobbyScene* const lobby = LobbyScene::Instance();
  if (!lobby) return std::nullopt;
  if (const SceneObject* const front = UIGlobal::DialogManager().InFront()) return EndOf(*front);
  const bool isVisiting = visit_ && !visit_->IsDone();
  const SceneObject* const game = Game();
  const bool isGameInFront = lobby->IsCurrentWnd(LobbyWindows::PlayGameWndAssets.AssetsName);
  if (!game || (!isGameInFront && std::ranges::any_of(news_, &Turn::IsAboveGame)))
    return isVisiting ? visit_ : std::nullopt;
  gameChange_ = EndOf(*game);
  windowChange_ = lobby->AddChangeStacWndEvent(
      [end = gameChange_](const QString&, const QString&) { PostToMain([end] { end.Set(); }); });
  return gameChange_;
}

bool TurnQueue::IsSomethingOnItsWay() const {
  const LobbyScene* const lobby = LobbyScene::Instance();
  const UILoading* const overlay = UILoading::Current();
  return !lobby || lobby->IsLoadingWnd() || (overlay && overlay->IsShow()) ||
         UIGlobal::DialogManager().IsLoadingDialog() ||
         (news_.empty() && !greetings_.empty() && !newsOnItsWay_.expired());
}
