#include "shell/entry/TurnQueue.h"

#include <QScopeGuard>
#include <QScopedValueRollback>
#include <algorithm>

#include "data/PlayerInformation.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/TabOrder.h"
#include "engine/scene/TextFieldItem.h"
#include "shell/bars/LobbyTopbar.h"
#include "shell/entry/PopupTurn.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/loading/UILoading.h"

namespace {

// The queue looks twice whether the way is free, this long apart: the first look may have fallen between two
// steps of what the player has asked for.
constexpr int kSecondLookMilliseconds = 50;
constexpr int kFormLookMilliseconds = 500;

std::shared_ptr<TurnQueue> lobbyQueue;
QString pageToGreet;

SceneObject* Game() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return lobby ? lobby->GetLobbyObject(LobbyWindows::PlayGameWndAssets.AssetsName) : nullptr;
}

bool IsAboveTheGame() {
  return Game() && TurnQueue::PageInFront() != LobbyWindows::PlayGameWndAssets.AssetsName;
}

// Whether deposits or withdrawals are ordered or paid on the page in front, where news of an earlier order
// would pass for news of this one.
bool IsForOrders() {
  using namespace LobbyWindows;
  static constexpr AssetsConfigData kPages[] = {DepositWndAssets, DepositPageAssets, OnlinePaymentWndAssets,
                                                TransferPaymentWndAssets, WithdrawWndAssets};
  const QString page = TurnQueue::PageInFront();
  return std::ranges::any_of(kPages, [&](const auto& each) { return page == each.AssetsName; });
}

// What the player has done in the fields of the page in front, if it has any.
enum class Form { Untouched, Searched, Begun };

Form FormInFront() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  SceneObject* const page = lobby ? lobby->GetLobbyObject(TurnQueue::PageInFront()) : nullptr;
  if (!page) return Form::Untouched;
  Form form = Form::Untouched;
  for (const TextFieldItem* field : TabOrder::FieldsIn(page)) {
    if (field->IsEditing() || (field->IsTyped() && !field->IsForSearch())) return Form::Begun;
    if (field->IsTyped()) form = Form::Searched;
  }
  return form;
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
  queue->EndVisit();
  for (const Turn& turn : std::exchange(queue->turns_, {})) turn.IsClosed.Set(false);
}

QString TurnQueue::PageInFront() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return lobby ? lobby->GetCurrentWndName() : QString();
}

QString TurnQueue::PageToGreet() {
  return pageToGreet;
}

bool TurnQueue::IsPlayerBusy() {
  const LobbyScene* const lobby = LobbyScene::Instance();
  const UILoading* const overlay = UILoading::Current();
  const LobbyTopbar* const topbar = LobbyTopbar::Current();
  const auto isWorking = [](const ButtonItem* button) {
    return button->IsBusy() && button->IsInteractable() && button->isVisible();
  };
  return PointerRouter::IsPressed() || (lobby && lobby->IsLoadingWnd()) || (overlay && overlay->IsShow()) ||
         UIGlobal::DialogManager().IsLoadingDialog() || (topbar && topbar->DepositMoreList->isVisible()) ||
         std::ranges::any_of(ButtonItem::All(), isWorking);
}

Task<bool> TurnQueue::Take(Rank rank, Opener open, Condition wish) {
  const auto later = std::ranges::find_if(turns_, [rank](const Turn& turn) { return turn.Place > rank; });
  const auto turn = turns_.insert(later, {rank, std::move(open), std::move(wish), IsAboveTheGame()});
  const Task<bool> isClosed = turn->IsClosed.GetTask();
  change_.Set();
  const Unasked unasked;
  Forget("the popups in their turn", Serve());
  return isClosed;
}

std::shared_ptr<void> TurnQueue::HoldBackGreetings() {
  auto held = newsOnItsWay_.lock();
  if (!held) newsOnItsWay_ = held = std::make_shared<char>();
  return held;
}

void TurnQueue::EndVisit() {
  visited_.clear();
  change_.Set();
}

void TurnQueue::LeadFrom(const QString& page) {
  isOnExcursion_ |= page == LobbyWindows::LobbyHomeWndAssets.AssetsName;
}

Task<> TurnQueue::Serve() {
  if (std::exchange(isServing_, true)) co_return;
  const auto ended = qScopeGuard([this] { isServing_ = false; });
  while (!turns_.empty()) {
    co_await UntilQuiet();
    if (hasEnded_) co_return;
    const auto next = std::ranges::find_if(turns_, [this](const Turn& turn) { return MayGo(turn); });
    if (next == turns_.end()) {
      co_await UntilOthersMayGo();
      continue;
    }
    Turn turn = std::move(*next);
    turns_.erase(next);
    const QString page = PageInFront();
    const bool isInGame = Game();
    const bool isShown = turn.Wish() == Wish::Holds;
    // The opener leaves the queue here, so that what it holds goes with the popup.
    auto open = [open = std::exchange(turn.Open, {}),
                 greeted = turn.Place == Rank::Greeting ? page : QString()](const Action& next) {
      const QScopedValueRollback now(pageToGreet, greeted);
      open(next);
    };
    const bool isClosed = isShown && co_await PopupTurn::UntilGone("a popup in its turn", std::move(open));
    turn.IsClosed.Set(isClosed);
    // A popup above a game leads back into that, and not to another page.
    if (!isShown || isInGame) continue;
    co_await UntilQuiet();
    if (hasEnded_) co_return;
    // A popup that has led to the home page holds up no greeting, because greetings belong there.
    const QString led = PageInFront();
    if (led == page || led == LobbyWindows::LobbyHomeWndAssets.AssetsName) continue;
    visited_ = LobbyScene::Instance()->GetLobbyObject(led);
    LeadFrom(page);
  }
}

// Waits until nothing lies over the page, and nothing that the player has asked for is on its way.
Task<> TurnQueue::UntilQuiet() {
  for (bool wasQuiet = false; !hasEnded_;) {
    const LobbyScene* const lobby = LobbyScene::Instance();
    if (const SceneObject* const front = lobby ? UIGlobal::DialogManager().InFront() : nullptr) {
      wasQuiet = false;
      co_await EndOf(*front).GetTask();
      continue;
    }
    const bool isQuiet = lobby && !IsPlayerBusy();
    if (isQuiet && wasQuiet) co_return;
    wasQuiet = isQuiet;
    co_await Delay(kSecondLookMilliseconds);
  }
}

bool TurnQueue::MayGo(const Turn& turn) const {
  if (turn.Wish() == Wish::Pauses) return false;
  const Form form = FormInFront();
  if (form == Form::Begun || (Game() && !(turn.IsAboveGame && IsAboveTheGame()))) return false;
  if (turn.Place == Rank::Reward) return true;
  if (visited_ && !visited_->IsDestroyed()) return false;
  // Neither news nor greetings cover what the player has found by a search.
  if (form == Form::Searched) return false;
  return turn.Place == Rank::News ? !IsForOrders() : newsOnItsWay_.expired();
}

Task<> TurnQueue::UntilOthersMayGo() {
  if (!newsOnItsWay_.expired()) co_return co_await Delay(kSecondLookMilliseconds);
  if (FormInFront() != Form::Untouched) co_return co_await Delay(kFormLookMilliseconds);
  change_ = Completion<>();
  const Subscription windows = LobbyScene::Instance()->AddChangeStacWndEvent(
      [end = change_](const QString&, const QString&) { PostToMain([end] { end.Set(); }); });
  const Subscription player =
      PlayerInformation::Instance().LoginStateChange.Subscribe([end = change_] { end.Set(); });
  co_await change_.GetTask();
}
