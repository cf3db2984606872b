// The functions of DialogManager by which popups wait for their turn.

#include "app/UIGlobal.h"
#include "data/LobbyGameListData.h"
#include "data/news/NewsCenterData.h"
#include "shell/entry/PopupProcess.h"
#include "shell/entry/TurnQueue.h"
#include "shell/errors/HttpErrorStatusWnd.h"
#include "shell/lobby/LobbyScene.h"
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

QString DialogManager::Opened::PageToGreet() {
  return TurnQueue::PageToGreet();
}

bool DialogManager::Opened::IsLate() const {
  const LobbyScene* const lobby = LobbyScene::Instance();
  return IsGreeting() && (GreetedPage != TurnQueue::PageInFront() || (lobby && lobby->IsLoadingWnd()));
}

// Keeps a greeting unseen, where it takes no press, until it has loaded and the player isn't busy. It gives
// way if another page or popup has come by then.
Task<> DialogManager::ShowWhenLoaded(QString key, Opened greeting) {
  greeting.Popup->setOpacity(0);
  co_await LoadingScope::UntilUnaskedHasLoaded();
  const auto isThere = [&] { return greeting.Popup && !greeting.Popup->IsDestroyed(); };
  const auto givesWay = [&] { return greeting.IsLate() || DialogBoxCount() > 1; };
  while (isThere() && !givesWay() && TurnQueue::IsPlayerBusy()) co_await Delay(kLookMilliseconds);
  if (!isThere()) co_return;
  if (!givesWay()) co_return greeting.Popup->setOpacity(1);
  OnPopupGaveWay.Raise();
  Discard(key, greeting.Popup);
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
  // More level-ups may have joined this one by its turn, so the popup asks for the level itself.
  PopupProcess::ShowInTurn([](Action next) { UIGlobal::DialogManager().ShowPopupVIPUpLevel({}, next); },
                           std::move(closeAction));
}

void DialogManager::ShowPushedNews() {
  // A popup that is open takes the new list.
  if (CheckOpenDialogWnd(PopupNewsCenterAssetsName))
    return ShowPopupNewsCenter(NewsCenterData::Instance().DetailDatas);
  PopupProcess::ShowInTurn([](Action next) {
    NewsCenterData& news = NewsCenterData::Instance();
    // The greeting with news may have listed messages anew that have popped up already.
    std::erase_if(news.DetailDatas, [&](const auto& message) { return news.HasPoppedUp(message.Id); });
    if (!news.DetailDatas.empty())
      UIGlobal::DialogManager().ShowPopupNewsCenter(news.DetailDatas, 0, std::move(next));
  });
}
