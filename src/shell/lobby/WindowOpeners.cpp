// The openers of LobbyScene that have a gate before their window, and the closers.

#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "engine/WaitAtMost.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/loading/LoadingScope.h"

using namespace LobbyWindows;

namespace {

// False for a visitor, who gets the activity's description instead.
bool PassesAgentGate(const QString& activityId) {
  // The popup gets only the id. For a visitor the caller's close action is dropped, and no retry
  // opens the window after a login.
  if (PlayerInformation::Instance().IsLogin()) return true;
  UIGlobal::DialogManager().ShowPopNotLogInAgentActivity(activityId);
  return false;
}

}  // namespace

// For a player who is logged in this returns true and never calls retry, so the caller must go on
// by itself. An opener can therefore pass itself as the retry: the second run meets the same gate
// and gets through. For a visitor a lobby must be loaded, since Instance() is dereferenced.
bool LobbyScene::PassesLoginGate(Action retry) {
  if (PlayerInformation::Instance().IsLogin()) return true;
  // The retry may refer to the present lobby, so it runs only while that lives.
  UIGlobal::DialogManager().ShowPopLogin([lobby = Instance()->weak_from_this(), retry = std::move(retry)] {
    if (const auto kept = lobby.lock(); kept && kept->IsAlive()) retry();
  });
  return false;
}

// Holds the page weakly, so a login popup that stays open doesn't keep a closed page alive. The
// page is checked on top of the lobby check in the other overload.
bool LobbyScene::PassesLoginGate(SceneComponent& page, Action next) {
  return PassesLoginGate(CauseScope::Kept([page = page.weak_from_this(), next = std::move(next)] {
    if (const auto kept = page.lock(); kept && kept->IsAlive() && kept->IsEnabled()) next();
  }));
}

void LobbyScene::BackToLobbyHomeWnd(bool goRanking) {
  // A home window in front stays as it is, and goRanking then has no effect.
  if (IsCurrentWnd(LobbyHomeWndAssets.AssetsName)) return;
  // Takes every window off the stack directly, without their own Close, so that home starts at the
  // bottom.
  ClearWnd();
  OpenLobbyHomeWnd(goRanking);
}

void LobbyScene::OpenDepositWnd(Action closeAction, bool checkLogin, const Decimal& amount,
                                const Ref<ReliefRechargeResult>& relief) {
  // Copies its inputs, because it may run long after this call has returned. It asks for the login
  // check again whatever checkLogin was.
  const auto again = [=, this] { OpenDepositWnd(closeAction, true, amount, relief); };
  if (!checkLogin || PassesLoginGate(again)) LoadDepositWnd(closeAction, amount, relief);
}

void LobbyScene::OpenDepositWndByHome(Action closeAction, const Decimal& amount) {
  // Comes before the gate, so a tap on the tab of an open page neither reloads it nor asks for a
  // login.
  if (CheckLobbyComponentInstanceDict(DepositPageAssets.AssetsName)) return;
  if (PassesLoginGate([=, this] { OpenDepositWndByHome(closeAction); })) LoadDepositPage(closeAction, amount);
}

void LobbyScene::OpenWithdrawWnd(Action closeAction) {
  if (PassesLoginGate([=, this] { OpenWithdrawWnd(closeAction); })) LoadWithdrawWnd(closeAction);
}

void LobbyScene::OpenRebackWaterPage() {
  Forget("opening the sports rebate", FindSportsRebate());
}

Task<> LobbyScene::FindSportsRebate() {
  LoadingScope loading;
  // Without an answer the last known switches hold.
  co_await WaitAtMost(kAsidePatienceMilliseconds, Attempt("the activities' switches", [] {
                        return ActivityData::Instance().GetActivityInfo();
                      }));
  loading.End();
  // Read only after the wait, so that a fresh answer counts if it came in time.
  const QString activityId = ActivityData::Instance().SportReWaterActivityId();
  // The lobby may have closed during the wait, and then no page may be opened on it.
  if (!IsAlive()) co_return;
  // The bottom bar listens to this event, and takes the rebate's tab away.
  if (activityId.isEmpty()) co_return ActivityData::Instance().ReddotDataChange.Raise();
  LoadRebackWaterPage(activityId);
}

void LobbyScene::OpenTreasureHuntActivityWnd(Action closeAction) {
  // With the switch off nothing opens, and closeAction isn't run.
  if (SiteSettingData::Instance().IsOpenTreasureHunt) LoadTreasureHuntActivityWnd(std::move(closeAction));
}

void LobbyScene::OpenGiveawayWnd(Action closeAction) {
  // Wraps the close action: leaving the window starts a refresh of the reward tip and then runs
  // the caller's action without waiting for the answer.
  LoadGiveawayWnd([closeAction] {
    Forget("refreshing the reward tip", ActivityData::Instance().GetActivityUnReceiveTipAsync());
    if (closeAction) closeAction();
  });
}

void LobbyScene::OpenCommissionWnd(const QString& activityId, Action closeAction) {
  // The inputs are copied into the retry and used again below, so they must not be moved here.
  if (PassesLoginGate([=, this] { OpenCommissionWnd(activityId, closeAction); }))
    LoadCommissionWnd(activityId, closeAction);
}

void LobbyScene::OpenAgentWnd(const QString& activityId, Action closeAction, AgentTagType type) {
  if (PassesAgentGate(activityId)) LoadAgentWnd(activityId, std::move(closeAction), type);
}

void LobbyScene::OpenAgentActivityPage(const QString& activityId, Action closeAction, AgentTagType type) {
  if (PassesAgentGate(activityId)) LoadAgentActivityPage(activityId, std::move(closeAction), type);
}

bool LobbyScene::IsBottomBarHidden() const {
  // Asks whether the window is open, not whether it is in front.
  return CheckLobbyComponentInstanceDict(ProfitLossWndAssets.AssetsName);
}

void LobbyScene::CloseWnd(const AssetsConfigData& config) {
  // Goes through the window's own Close, so that its back action runs. A name without such a
  // window is ignored.
  if (auto* const window = GetLobbyComponent<ClosableComponent>(config.AssetsName)) window->Close();
}

// Each tab has one line, and the line of the given type is the one skipped. For MenuType::Sport
// the other seven closers run and the rebate page stays. Windows that aren't listed, such as
// DepositWnd, are left open.
void LobbyScene::CloseLobbyWnd(MenuType type) {
  if (type != MenuType::Home) CloseLobbyHomeWnd();
  if (type != MenuType::Sport) CloseRebackWaterPage();
  if (type != MenuType::Jackpot) CloseJackpotWnd();
  if (type != MenuType::Activity) CloseActivityWnd();
  if (type != MenuType::Account) ClosePersonalWnd();
  if (type != MenuType::Recommend) CloseAgentActivityPage();
  if (type != MenuType::Deposit) CloseDepositPage();
  if (type != MenuType::VIP) CloseVIPClubPage();
}

void LobbyScene::CloseAccountDetailWnd() {
  // Straight to the stack instead of CloseWnd, because Close would run the close action.
  LobbyComponentInstanceRemove(AccountDetailWndAssets.AssetsName, true);
}
void LobbyScene::CloseLobbyHomeWnd() {
  CloseWnd(LobbyHomeWndAssets);
}
void LobbyScene::ClosePersonalWnd() {
  CloseWnd(PersonalWndAssets);
}
void LobbyScene::CloseDepositPage() {
  CloseWnd(DepositPageAssets);
}
void LobbyScene::CloseActivityWnd() {
  CloseWnd(ActivityWndAssets);
}
void LobbyScene::CloseRebackWaterPage() {
  CloseWnd(RebackWaterPageAssets);
}
void LobbyScene::CloseVIPClubPage() {
  CloseWnd(VIPClubPageAssets);
}
void LobbyScene::CloseJackpotWnd() {
  CloseWnd(JackpotWndAssets);
}
void LobbyScene::CloseAgentActivityPage() {
  CloseWnd(AgentActivityPageAssets);
}
void LobbyScene::CloseNewsCenterWnd() {
  CloseWnd(NewsCenterWndAssets);
}
