/*
 * Runs the lobby's bottom menu: which buttons show, which one is selected, where they lead and
 * which carry a red dot. OnCreate wires the buttons and draws them from the data at hand; OnStart
 * then subscribes to player, activity and lobby events and asks for fresh data. A tap only asks
 * the lobby to open a page; the highlight follows when the lobby reports MenuSelected. SetData can
 * be repeated at will, as it derives visibility, avatar and dots anew from the shared singletons.
 */
#include "shell/bars/LobbyBottom.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"

REGISTER_COMPONENT(LobbyBottom);

namespace {

constexpr int kHourMilliseconds = 3'600'000;

// The bar that was created last, or null. It doesn't own the bar.
LobbyBottom* currentBottom = nullptr;

// The sixth button, beside the five that every site has.
MenuType SixthMenu() {
  const ActivityData& activities = ActivityData::Instance();
  const auto& site = LobbyGameListData::Instance().SiteData;
  // The order is the priority: an agent activity beats the audit model, and that beats VIP, with
  // Bonus as the last resort.
  if (!activities.GetCustomUniversalAgentActivityId().isEmpty()) return MenuType::Recommend;
  if (site && site->AuditModel == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT)
    return PlayerInformation::Instance().IsLogin() ? MenuType::Deposit : MenuType::Login;
  return activities.GetActivityDataByActivityTypeFromList(ActivityType::VIP) ? MenuType::VIP
                                                                             : MenuType::Bonus;
}

bool IsOffered(MenuType type) {
  // Tested first, because Sport depends on its activity even if the comparison below would let it
  // through.
  if (type == MenuType::Sport) return !ActivityData::Instance().SportReWaterActivityId().isEmpty();
  // Relies on the order of MenuType: members up to Account are the fixed buttons. Of the others
  // only the one that SixthMenu() picks is shown.
  return type <= MenuType::Account || type == SixthMenu();
}

bool HasReddot(MenuType type, const ReddotInfoData& dots) {
  switch (type) {
    case MenuType::Sport:
      return dots.IsSport;
    case MenuType::Jackpot:
      return dots.IsExchange || dots.IsRanking;
    case MenuType::Activity:
      return !dots.DetailDatas.empty();
    case MenuType::Account:
      return dots.IsSignIn || dots.IsVIP || dots.IsFreeze || dots.IsCoupon || dots.IsCashVoucher;
    case MenuType::Recommend:
      return ActivityData::IsProxyActivityRedDot();
    default:
      return false;
  }
}

}  // namespace

LobbyBottom* LobbyBottom::Current() {
  return currentBottom;
}

void LobbyBottom::OnCreate() {
  currentBottom = this;
  for (MenuUnit* unit : MenuUnits.All()) {
    // Home is marked by hand, since no MenuSelected event can reach the bar before OnStart.
    unit->SetSelected(unit->Type() == MenuType::Home);
    unit->OnClickAction = [this, unit] {
      // Tapping the selected button does nothing, so the open page isn't opened again.
      if (!unit->IsSelected()) Click(unit->Type());
    };
  }
  SetData();
}

void LobbyBottom::OnStart() {
  LobbyScene& lobby = *LobbyScene::Instance();
  const auto refresh = [this] { Refresh(); };
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, refresh);
  Listen(PlayerInformation::Instance().LoginStateChange, refresh);
  // Only redraws. The other data events go through Refresh, which also fetches.
  Listen(ActivityData::Instance().ReddotDataChange, [this] { SetData(); });
  Listen(lobby.MenuSelected, [this](MenuType type) { SetSelectedEffectMenu(type); });
  Keep(lobby.AddChangeStacWndEvent(
      [this, &lobby](const QString&, const QString&) { Object()->SetActive(!lobby.IsBottomBarHidden()); }));
  refresh();
}

void LobbyBottom::OnDestroy() {
  // If a new bar was created before this one goes, the pointer already belongs to the new one and
  // must stay.
  if (currentBottom == this) currentBottom = nullptr;
  hourly_.Cancel();
}

void LobbyBottom::Refresh() {
  const Unasked unasked;
  // Each run plans the next. The callback holds this, which is why OnDestroy has to cancel it.
  hourly_ = Clock::Instance().After(kHourMilliseconds, [this] { Refresh(); });
  Forget("the bottom bar", RefreshData());
}

Task<> LobbyBottom::RefreshData() {
  try {
    co_await ActivityData::Instance().GetActivityInfo();
  } catch (...) {
    LogError("the activities' switches", std::current_exception());
  }
  // Runs after a failed fetch too, so a login or a new avatar still shows.
  SetData();
}

void LobbyBottom::SetData() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  const QString avatar = player ? player->ProfileIcon : QString();
  for (MenuUnit* unit : MenuUnits.All()) {
    unit->Object()->SetActive(IsOffered(unit->Type()));
    // Comparing first avoids loading the same picture at each redraw. Without a player the address
    // is empty.
    if (unit->Type() == MenuType::Account && unit->IconImage->Url() != avatar) unit->IconImage->Load(avatar);
  }
  MenuUnitShowReddot();
}

void LobbyBottom::MenuUnitShowReddot() {
  // Without dot data all dots are hidden, even that of Recommend, which HasReddot takes from
  // elsewhere.
  const auto dots = ActivityData::Instance().ActivityReddotData();
  for (MenuUnit* unit : MenuUnits.All()) unit->ReddotObj->setVisible(dots && HasReddot(unit->Type(), *dots));
}

void LobbyBottom::SetSelectedEffectMenu(MenuType type) {
  for (MenuUnit* unit : MenuUnits.All()) unit->SetSelected(unit->Type() == type);
  LobbyScene::Instance()->CloseLobbyWnd(type);
}

void LobbyBottom::SwtichSelectedState(MenuType menuType, bool isSub, Action subAction) {
  for (MenuUnit* unit : MenuUnits.All()) {
    if (unit->Type() == menuType) unit->SwitchSelectedState(isSub, subAction);
  }
}

void LobbyBottom::Click(MenuType type) {
  LobbyScene& lobby = *LobbyScene::Instance();
  const ActivityData& activities = ActivityData::Instance();
  // Cases that return are done; those that break, and Bonus, end at the home page below the
  // switch.
  switch (type) {
    case MenuType::Home:
      return lobby.OpenLobbyHomeWnd();
    case MenuType::Sport:
      return OpenSportsRebackWaterPage();
    case MenuType::Jackpot:
      return lobby.OpenJackpotWnd();
    case MenuType::Activity:
      return lobby.OpenActivityWnd();
    case MenuType::Account:
      return lobby.OpenPersonalWnd();
    case MenuType::Deposit:
      return lobby.OpenDepositWndByHome();
    case MenuType::Login:
      return UIGlobal::DialogManager().ShowPopLogin();
    case MenuType::Recommend:
      // Asked again at the tap, since the activity may have gone since the button was drawn.
      if (const QString id = activities.GetCustomUniversalAgentActivityId(); !id.isEmpty())
        return lobby.OpenAgentActivityPage(id, {}, AgentTagType::ALL);
      Console::Error(QStringLiteral("Can't found data. Recommend"));
      break;
    case MenuType::VIP:
      if (const auto club = activities.GetActivityDataByActivityTypeFromList(ActivityType::VIP))
        return lobby.OpenVIPClubWndByHome(club->ActivityId);
      Console::Error(QStringLiteral("Can't found data. VIPClub"));
      break;
    case MenuType::Bonus:
      Console::Warning(QStringLiteral("Bonus尚未實作, 先回首頁"));
  }
  lobby.OpenLobbyHomeWnd();
}

void LobbyBottom::OpenSportsRebackWaterPage() {
  // The same action goes to the login gate and is run here only when the gate lets the player
  // through at once.
  const auto open = [] { LobbyScene::Instance()->OpenRebackWaterPage(); };
  if (LobbyScene::PassesLoginGate(open)) open();
}
