// The floating buttons that lead where the operator says. Their icons stand in until his picture has come.

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "services/site/PublicConfig.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"

using namespace LobbyWindows;

// An empty result means no button: for a link type or target not handled here, or for a window
// that is already on top.
FloatingActionButtonManager::Button FloatingActionButtonManager::CreateLinkButton(
    const PopupLayerModel& popupLayer) {
  if (popupLayer.LinkType == LinkType::CustomLink) {
    // The link is copied, as the configuration entry needn't outlive the button.
    const auto open = [link = popupLayer.Link] { OutsidePage::OpenOrHandOver(link); };
    return UIButtonDraggableData{.Key = popupLayer.Link, .IconName = "link", .OnClickAction = open};
  }
  if (popupLayer.LinkType != LinkType::InnerLink) return {};

  const auto toWindow = [this](const QString& wndName, const char* icon, Action open) -> Button {
    if (LobbyScene::Instance()->IsCurrentWnd(wndName)) return {};
    const auto tap = [this, wndName, open] {
      // The order matters: this notes the window still on top, open() then covers it, and
      // SwitchWndHandle records the new one for the next tap.
      IRemoveFromWnd();
      open();
      SwitchWndHandle(wndName);
    };
    return UIButtonDraggableData{.Key = wndName, .IconName = icon, .OnClickAction = tap};
  };
  switch (popupLayer.LinkTarget) {
    case LinkTarget::Deposit:
      return toWindow(DepositWndAssets.AssetsName, "account_balance_wallet",
                      [] { LobbyScene::Instance()->OpenDepositWnd(); });
    case LinkTarget::Jackpot:
      return toWindow(JackpotWndAssets.AssetsName, "emoji_events",
                      [] { LobbyScene::Instance()->OpenJackpotWnd(); });
    case LinkTarget::Activity:
      return CreateActivityLink(popupLayer.LinkTargetType, popupLayer.LinkTargetId);
    default:
      return {};
  }
}

// For Recommend the given id serves only the first check; the page opened is that of the store's
// agent activity.
FloatingActionButtonManager::Button FloatingActionButtonManager::CreateActivityLink(
    ActivityType type, const QString& activityId) {
  const LobbyScene& lobby = *LobbyScene::Instance();
  // An activity that has just been opened gets no button, but on the home page none is open, however short
  // the visit was.
  if (!activityId.isEmpty() && activityId == lobby.LastOpenActivityId &&
      !lobby.IsCurrentWnd(LobbyHomeWndAssets.AssetsName))
    return {};
  if (type == ActivityType::Recommend) {
    if (lobby.IsCurrentWnd(AgentActivityPageAssets.AssetsName) ||
        ActivityData::Instance().GetCustomUniversalAgentActivityId().isEmpty())
      return {};
    return UIButtonDraggableData{.Key = AgentActivityPageAssets.AssetsName,
                                 .IconName = "group_add",
                                 .OnClickAction = [this] { OpenAgentPage(); }};
  }
  // Unlike the window buttons, this doesn't call SwitchWndHandle, so lastOpenWndName_ keeps its
  // value and only IRemoveFromWnd tidies up.
  const auto open = [this, type, activityId] {
    IRemoveFromWnd();
    // An entry without an id leads to the general activity window instead of a single page.
    if (activityId.isEmpty()) return LobbyScene::Instance()->OpenActivityWnd();
    LobbyScene::Instance()->OpenActivityPage(type, activityId);
  };
  return UIButtonDraggableData{.Key = activityId, .IconName = "celebration", .OnClickAction = open};
}

void FloatingActionButtonManager::OpenAgentPage() {
  LobbyScene& lobby = *LobbyScene::Instance();
  // Asked again at the tap, because the store may have changed since the button was built. If the
  // id has gone, the player lands on the home page.
  const QString activityId = ActivityData::Instance().GetCustomUniversalAgentActivityId();
  if (activityId.isEmpty()) {
    Console::Error(QStringLiteral("無法找到代理資料!"));
    lobby.CloseLobbyWnd(MenuType::Recommend);
    return lobby.OpenLobbyHomeWnd();
  }
  // Comes before any window is closed or opened, since it has to note the one the player is in.
  IRemoveFromWnd();
  // A guest gets the prompt over the home page, and lastOpenWndName_ stays as it is because no
  // agent page opens.
  if (!PlayerInformation::Instance().IsLogin()) {
    lobby.CloseLobbyWnd(MenuType::Home);
    lobby.OpenLobbyHomeWnd();
    return UIGlobal::DialogManager().ShowPopNotLogInAgentActivity(activityId);
  }
  lobby.CloseLobbyWnd(MenuType::Recommend);
  lobby.OpenAgentActivityPage(activityId, {}, AgentTagType::ALL);
  // Lets the next button close the agent page once another window covers it.
  SwitchWndHandle(AgentActivityPageAssets.AssetsName);
}
