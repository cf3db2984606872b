// The operations of DialogManager that know of turns.

#include "app/UIGlobal.h"
#include "data/LobbyGameListData.h"
#include "shell/entry/PopupProcess.h"
#include "shell/entry/TurnQueue.h"
#include "shell/errors/HttpErrorStatusWnd.h"
#include "shell/popups/DialogManager.h"
#include "shell/prompts/PopPrompt.h"
#include "shell/prompts/PromptStack.h"
#include "ui/loading/LoadingScope.h"

namespace {

constexpr int kLookMilliseconds = 50;

}  // namespace

const SceneObject* DialogManager::InFront() const {
  const PopPrompt* const local = LocalPopPromptInstance();
  const PopPrompt* const stacked = prompts_->Current();
  const std::initializer_list<const SceneComponent*> pages = {
      local, stacked, HttpErrorStatusWndInstance(), PopUpdateVersionInstance.get(), VersionProgress.get()};
  for (const SceneComponent* page : pages) {
    if (page && page->IsAlive()) return page->Object();
  }
  for (const QString& key : DialogInstanceDict.keys()) {
    const SceneObject* const popup = GetOpenDialogWnd(key);
    if (popup && key != FloatingActionButtonUnitAssetsName) return popup;
  }
  return nullptr;
}

// Unseen, it takes no press. It waits for what the player has asked for, and gives way to another page or
// popup.
Task<> DialogManager::ShowWhenLoaded(QString key, QPointer<SceneObject> popup) {
  const QString page = TurnQueue::PageInFront();
  popup->setOpacity(0);
  co_await LoadingScope::UntilUnaskedHasLoaded();
  const auto isWanted = [&] { return popup && !popup->IsDestroyed(); };
  const auto isAlone = [&] { return TurnQueue::PageInFront() == page && DialogBoxCount() == 1; };
  while (isWanted() && isAlone() && TurnQueue::IsPlayerBusy()) co_await Delay(kLookMilliseconds);
  if (!isWanted()) co_return;
  if (isAlone()) co_return popup->setOpacity(1);
  OnPopupGaveWay.Raise();
  Discard(key, popup);
}

void DialogManager::ShowReward(Action closeAction, std::function<void(Action)> open) {
  static constexpr QLatin1String kRewards[] = {
      PopupActivityBonusAssetsName,          PopActivityMultipleAwardAssetsName, PopActivityAwardAssetsName,
      PopFirseGetFreezeBonusAwardAssetsName, PopupCashVoucherAssetsName,         PopReceiveWndAssetsName,
      PopRouletteDrawResultAssetsName};
  const bool isOneUp = std::ranges::any_of(
      kRewards, [this](const QString& key) { return CheckOpenDialogWnd(key) || IsDialogLoading(key); });
  isOneUp ? PopupProcess::ShowRewardInTurn(std::move(open), std::move(closeAction))
          : open(std::move(closeAction));
}

void DialogManager::ShowVIPUpLevel(Action closeAction) {
  const auto& pushed = LobbyGameListData::Instance().WebSocketInfo;
  if (!pushed.IsUpVIP || pushed.OldVIPLevel.isEmpty() || pushed.NewVIPLevel.isEmpty())
    return closeAction ? closeAction() : void();
  // By its turn more may have joined it, so it asks for the level itself.
  PopupProcess::ShowInTurn([](Action next) { UIGlobal::DialogManager().ShowPopupVIPUpLevel({}, next); },
                           std::move(closeAction));
}
