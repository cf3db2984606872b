/*
 * Leads a player from the choice of a game to its window and back to the lobby. Run waits for the
 * last game's money, fetches the link and refreshes the balance, and then either asks about a low
 * balance or loads the window. Both ways end in LoadPlayGameWnd, whose setUp hands the game and
 * its money to the window and makes Leave its close action. Lobby() is asked again after waits,
 * and null from it stops the launch, because the lobby or the session has changed.
 */
#include "lobby/play/PlayGameLaunch.h"

#include "core/common/ServerWords.h"
#include "data/AnswerOf.h"
#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "data/WebSocketEventManager.h"
#include "data/game/GameMoney.h"
#include "engine/WaitAtMost.h"
#include "lobby/play/PlayGameWnd.h"
#include "services/game/GameService.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/prompts/DailyPrompts.h"

using LobbyWindows::PlayGameWndAssets;

namespace {

constexpr int kReturnPatienceMilliseconds = 8000;
constexpr int kBalancePatienceMilliseconds = 2000;

// Weak, so that this record doesn't keep a launch alive.
std::weak_ptr<PlayGameLaunch> latestLaunch;

}  // namespace

void LobbyScene::OpenPlayGameWnd(const QString& name, const QString& apiId, const QString& gameId,
                                 bool isTrial, Action finsihAction, Action closeAction) {
  PlayGameLaunch::Start(*this,
                        {name, apiId, gameId, isTrial, std::move(finsihAction), std::move(closeAction)});
}

bool LobbyScene::IsInGame() const {
  // A launch under way counts too, which covers the time before the window exists.
  return IsCurrentWnd(PlayGameWndAssets.AssetsName) || PlayGameLaunch::IsUnderWay();
}

void PlayGameLaunch::Start(LobbyScene& lobby, Request request) {
  if (lobby.CheckLobbyComponentInstanceDict(PlayGameWndAssets.AssetsName)) return;
  // Drops a second launch while the first one waits. While the question about the balance is open
  // isWaiting_ is false, so a new launch can then take the place of the old one.
  if (const auto other = latestLaunch.lock(); other && other->isWaiting_ && other->Lobby()) return;
  const auto launch = std::make_shared<PlayGameLaunch>(lobby, std::move(request));
  latestLaunch = launch;
  Forget("launching a game", launch->Run());
}

bool PlayGameLaunch::IsUnderWay() {
  const auto launch = latestLaunch.lock();
  // Differs from isWaiting_: this stays true while the question about the balance is open, until
  // the window has been made.
  return launch && !launch->hasOpened_ && launch->Lobby();
}

PlayGameLaunch::PlayGameLaunch(LobbyScene& lobby, Request request)
    : lobby_(std::static_pointer_cast<LobbyScene>(lobby.shared_from_this())), request_(std::move(request)) {}

LobbyScene* PlayGameLaunch::Lobby() const {
  const auto lobby = lobby_.lock();
  // The raw pointer doesn't keep the lobby alive, so use it at once and ask again after a
  // co_await.
  return lobby && lobby->IsAlive() && session_.IsCurrent() ? lobby.get() : nullptr;
}

Task<> PlayGameLaunch::Run() {
  isWaiting_ = true;
  LoadingScope loading;
  bool isMoneyBack = true, isMoneyOnItsWay = false;
  if (!request_.IsTrial) {
    // The last game's money should be back first: the server moves the balance when it gives the link.
    isMoneyBack = co_await ResultWithin(kReturnPatienceMilliseconds, GameMoney::IsBack());
    if (!Lobby()) co_return;
    // Read before GoTo, so that it tells of the last game's money and not of this game's.
    isMoneyOnItsWay = GameMoney::IsAway();
    moneyInGame_ = GameMoney::GoTo(request_.ApiId);
  }
  // There is no window yet to take new money, so it is only noted here, and setUp passes it on
  // with TakeDeposit.
  deposits_ = WebSocketEventManager::Instance().RegisterEventHandler(
      WebSocketEventManager::EventRECHARGE_ADD, [this](const QString&) { hasNewMoney_ = true; });
  lateReturns_ = GameMoney::CameLate().Subscribe([this] { hasNewMoney_ = true; });
  co_await GetGameLink();
  PlayerInformation& player = PlayerInformation::Instance();
  // The question about a low balance needs fresh amounts, because the player may just have won.
  const auto formerAmounts = player.AmountInfo;
  if (gameLink_ && player.IsLogin())
    co_await WaitAtMost(kBalancePatienceMilliseconds, player.RefreshAmountInfo());
  loading.End();
  isWaiting_ = false;

  if (!gameLink_ || !Lobby()) co_return;
  // The money counts as back if the wait said so. If the wait didn't, it counts only when none was
  // on its way before this launch and GameMoney has none now.
  const bool isAllBack = isMoneyBack || (!isMoneyOnItsWay && GameMoney::IsNone());
  // Amounts that still equal the former ones count as not refreshed, for instance when the refresh
  // took longer than 2000 ms.
  const bool isBalanceKnown = player.IsLogin() && isAllBack && player.AmountInfo != formerAmounts;
  // With an unknown balance the question is left out and the game opens directly.
  if (!isBalanceKnown || !AskAboutBalance()) co_await LoadPlayGameWnd();
}

Task<> PlayGameLaunch::GetGameLink() {
  const auto fetch = request_.IsTrial ? GameService::GetTrialGameLink : GameService::GetGameLink;
  const auto answer = co_await AnswerOf("fetching a game's link", fetch(request_.ApiId, request_.GameId));
  if (!Lobby()) co_return;
  if (!answer) co_return UserNotices::ToastRefusal({});
  if (answer->IsSuccess()) gameLink_ = answer->Data;
  // A success without a link passes an empty message, which leads to the general text in place of
  // the reply's own.
  if (!gameLink_) OnGameLinkError(answer->IsSuccess() ? QString() : answer->Message);
}

void PlayGameLaunch::OnGameLinkError(const QString& message) const {
  // Lobby() is used without a check, which holds only because GetGameLink has just checked it and
  // hasn't waited since.
  Console::Error(QStringLiteral("[Fail] GameLink is null - Name: %1, apiId: %2, gameId: %3")
                     .arg(Lobby()->Object()->objectName(), request_.ApiId, request_.GameId));
  const QString reason = ServerWords::ForPlayer(message);
  UIGlobal::DialogManager().ShowLocalPopPrompt(
      {.Content = reason.isEmpty() ? TextOf("GameCantOpen") : reason});
}

bool PlayGameLaunch::AskAboutBalance() {
  // The prompt's actions hold the launch, because the answer may come long after Run has ended.
  const auto self = shared_from_this();
  auto prompt = DailyPrompts::LowBalance([self] {
    if (LobbyScene* const lobby = self->Lobby()) lobby->OpenDepositWnd({}, false);
  });
  if (!prompt) return false;
  prompt->ShowUnableComfirmBtn = true;
  prompt->UnableComfirmBtnName = TextOf("EnterTheGame");
  prompt->UnableComfirmAction = [self] { Forget("launching a game", self->LoadPlayGameWnd()); };
  UIGlobal::DialogManager().ShowPopPrompt(std::move(*prompt));
  // True tells Run to stop here, since the prompt's button loads the window itself.
  return true;
}

Task<> PlayGameLaunch::LoadPlayGameWnd() {
  // Run has cleared this before the question, so it is set again, or another launch could start
  // during the load.
  isWaiting_ = true;
  // The window's load clears the popups, so the prompt that may have led here ends first.
  const Completion<> turn;
  PostToMain([turn] { turn.Set(); });
  co_await turn.GetTask();

  const auto setUp = [self = shared_from_this()](SceneObject& instance) -> std::optional<Task<>> {
    const auto window = instance.FindComponent<PlayGameWnd>();
    if (!window) throw std::runtime_error("the template carries another window");
    self->hasOpened_ = true;
    const Request& game = self->request_;
    UIGlobal::DialogManager().ShowAllFAB(false);
    window->SetOnClose([self] { self->Leave(); });
    // The window takes the money over. A copy left here would live on with the launch, which the
    // close action above keeps.
    window->MoneyInGame = std::exchange(self->moneyInGame_, nullptr);
    window->SetData(self->gameLink_, game.Name, game.ApiId, game.GameId, game.IsTrial);
    // Comes after SetData, so that the window already knows its game when it hears of the deposit.
    if (self->hasNewMoney_) window->TakeDeposit();
    if (game.FinsihAction) Guarded("the finish action of a launch", game.FinsihAction);
    return std::nullopt;
  };
  // The lobby may have gone during the wait above. In that case setUp doesn't run and hasOpened_
  // stays false.
  if (Lobby()) co_await Lobby()->LoadLobbyComponentInstance(PlayGameWndAssets, setUp);
  isWaiting_ = false;
}

void PlayGameLaunch::Leave() const {
  // Asks lobby_ directly and not Lobby(), so that the window is also removed when the session has
  // changed during the game.
  const auto lobby = lobby_.lock();
  if (!lobby || !lobby->IsAlive()) return;
  // This must come before the home page is back, which greets the player.
  PopupProcess::MakeDueAfterGame();
  if (request_.CloseAction) Guarded("the close action of a game", request_.CloseAction);
  lobby->LobbyComponentInstanceRemove(PlayGameWndAssets.AssetsName, true);
  UIGlobal::DialogManager().ShowAllFAB(true);
  // Asked after the removal, so that it looks at the window to which the player returns.
  if (!lobby->IsCurrentWnd(LobbyWindows::LobbyHomeWndAssets.AssetsName))
    PopupProcess::ExitPlayGameWndNotInLobbyHomeEvent({});
  Forget("the refresh after a game", RefreshBalance());
}
