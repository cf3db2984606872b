/*
 * Loads the activity, the player's grade data and, after a login, his standing, and draws the page
 * from these three. SetData, the retry buttons, the renewal and the bonuses' ReadAnew all lead to
 * Load, which stores what came and calls SetView. A session change goes through ForgetPlayer
 * instead, which drops the player's two parts and redraws from the activity. SetView and the click
 * handlers for rules and rewards use DetailData without a check, so it has to be there before they
 * run.
 */
#include "vip/club/VIPClubPage.h"

#include "data/Balance.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "engine/Unasked.h"
#include "engine/scene/PointerRouter.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "vip/club/VIPLvevlBonusPage.h"

REGISTER_COMPONENT(VIPClubPage);

void LobbyScene::OpenVIPClubWndByHome(const QString& activityId, Action closeAction) {
  ShowWnd<VIPClubPage>(LobbyWindows::VIPClubPageAssets, std::move(closeAction), activityId);
}

void VIPClubPage::OnCreate() {
  OnTap(LoginBtn, [] { UIGlobal::DialogManager().ShowPopLogin(); });
  OnTap(RegisterBtn, [] { UIGlobal::DialogManager().ShowPopRegister(); });
  OnTap(DetailRulesBtn, &VIPClubPage::ClickDetailRulesBtn);
  OnTap(LevelRewardDescriptionBtn, &VIPClubPage::ClickLevelRewardDescriptionBtn);
  for (ButtonItem* const button : RetryBtns.All())
    OnTap(button, [this] {
      figures_.Forget();
      return Load();
    });
  const auto readAnew = [this]() -> Task<> { return Load(); };
  TreasureChests->ReadAnew = WeekDepositBonus->ReadAnew = MonthDepositBonus->ReadAnew = readAnew;
}

Task<> VIPClubPage::SetData(QString activityId, Action backAction) {
  // Stored first, since an empty id closes the page at once.
  CloseAction = std::move(backAction);
  if (activityId.isEmpty()) co_return Close();
  ActivityId = std::move(activityId);

  figures_.RenewBy([this] { Run(Load()); });
  Listen(PlayerSession::Changed(), [this] { ForgetPlayer(); });
  co_await Load();
}

void VIPClubPage::ForgetPlayer() {
  Player2Data = nullptr;
  MyVIPDetailData = nullptr;
  // Before the first successful load there is no activity, and SetView would have nothing to draw
  // from.
  if (!DetailData) return;
  SetView();
  // A visitor sees what the club has for everybody.
  if (!PlayerInformation::Instance().IsLogin()) figures_.Show("ready");
}

Task<> VIPClubPage::Load() {
  const auto load = figures_.Begin();
  const auto askedDetail = ActivityData::Instance().GetActivityDetailsAsync(ActivityId);
  const auto askedPlayer = DataOrToast("GetVIPPlayer2", ActivityService::GetVIPPlayer2(ActivityId));
  const auto detail = co_await askedDetail;
  const auto player = co_await askedPlayer;
  // Another Load may have begun during the waits; an overtaken one must not store or show its
  // older answers.
  if (!load.IsLatest()) co_return;
  // Levels() and its back() rely on this: an activity without VIP data or with no levels never
  // gets into DetailData.
  if (detail && (!detail->VIPDetailData || detail->VIPDetailData->VIPInfoDatas.empty())) co_return Close();
  // A missing activity is a failure only on the first load; later the one already held is used
  // further.
  if (!detail && !DetailData) co_return figures_.Fail();

  Ref<MyVIPInfoData> standing;
  if (PlayerInformation::Instance().IsLogin())
    standing = co_await DataOrToast("the VIP standing", ActivityService::GetMyVIPInfoDataAsync(ActivityId));
  // A page that is already in use isn't redrawn under a pressed pointer. The waits since the last
  // check are the reason to ask for the latest load once more.
  if (figures_.IsReady()) co_await PointerRouter::UntilLifted();
  if (!load.IsLatest()) co_return;
  // A logged-in player's standing without a medal is the sign that the server may be answering as
  // if to a visitor.
  if (standing && standing->MedalId.isEmpty() && !Unasked::IsNow()) AskWhetherHeIsLoggedIn();
  if (detail) DetailData = detail;
  figures_.Take(load, player && standing);
  // A missing answer overwrites the held value only while the figures aren't ready; otherwise the
  // earlier value stays on show. The next line keeps the same rule for the standing.
  if (player || !figures_.IsReady()) Player2Data = player;
  if (standing || !figures_.IsReady()) MyVIPDetailData = standing;
  figures_.Show("ready");
  SetView();
}

// Finds out whether the login still holds, by asking for the balances: after a login on another device the
// server refuses those, but answers everything else as if to a visitor.
void VIPClubPage::AskWhetherHeIsLoggedIn() {
  DropKeptBalances();
  Run(PlayerInformation::Instance().RefreshAmountInfo());
}

void VIPClubPage::SetView() {
  // Without a standing the place is -1. A logged-in player with a negative place is "unknown", and
  // his card isn't filled, as it needs a level.
  const int place = MyVIPDetailData ? PlaceOfMedal(Levels(), MyVIPDetailData->MedalId) : -1;
  viewer_.Set(!PlayerInformation::Instance().IsLogin() ? "visitor" : place >= 0 ? "member" : "unknown");
  if (place >= 0) VIPInfoObj->ShowVIPInfo(Levels(), *MyVIPDetailData);
  TreasureChests->SetData(DetailData, MyVIPDetailData);
  SetSpacialBonus();
  GradeStrip->SetCellViewDatas(DetailData->VIPDetailData, place);

  const QString& popImage = DetailData->ActivityPopImage;
  const QString banner = popImage.isEmpty() ? DetailData->ActivityImage : popImage;
  // The same address isn't loaded again, so a renewal leaves the picture as it is.
  if (banner != Banner->Url()) Banner->Load(banner);
}

void VIPClubPage::SetSpacialBonus() {
  // The medal and both bonuses come from Player2Data, but without a standing they are hidden too.
  if (!MyVIPDetailData || !Player2Data) return hasSpecialBonus_.Set(false);
  VIPIcon->Show(Levels(), Player2Data->MedalId, Player2Data->Icon);
  VipLevel->SetText(Player2Data->VipGrade);
  const bool hasWeekly = WeekDepositBonus->SetData(DetailData, *Player2Data, SpecialRewardType::Weekly);
  // Called on its own rather than inside the || below, which would skip filling the monthly bonus
  // whenever there is a weekly one.
  const bool hasMonthly = MonthDepositBonus->SetData(DetailData, *Player2Data, SpecialRewardType::Monthly);
  hasSpecialBonus_.Set(hasWeekly || hasMonthly);
}

void VIPClubPage::ClickDetailRulesBtn() {
  const VIPInfoData& highest = Levels().back();
  const QStringList grades = highest.VIPRangs();
  // A maximum of 1000 and a bonus of 200 give 1200. If either is missing the result is 0, which
  // selects the text without figures below.
  const Decimal most =
      highest.MaximumAmount && highest.BonusWallet ? *highest.MaximumAmount + *highest.BonusWallet : 0;
  const QString& coins = LobbyGameListData::Instance().CurrencyName;
  const QString rules = TextOf(
      coins.isEmpty() || most.IsZero() ? "VIPClubRulesWithoutFigures" : "VIPClubRules",
      {{"LEVEL", grades.value(grades.size() - 1)}, {"MONEY", Money::Text(most)}, {"CurrencyName", coins}});
  // A custom description from the activity takes the place of the rules composed above.
  const ExtJsonDetailData more = DetailData->ExtJson();
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("VIPClubRulesTitle"),
                                           .Content = more.IsCustomDesc ? more.CustomDesc : rules,
                                           .ShowComfirmBtn = false,
                                           .ShowCloseBtn = true,
                                           .TextAnchor = TextAnchor::MiddleLeft,
                                           .IsCustomDesc = more.IsCustomDesc});
}

void VIPClubPage::ClickLevelRewardDescriptionBtn() {
  LobbyScene::Instance()->ShowWnd<VIPLvevlBonusPage>(VIPLvevlBonusPage::Assets, {}, DetailData->VIPDetailData,
                                                     Player2Data);
}
