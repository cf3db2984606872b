/*
 * Fills the account page from shared data and keeps it in step with the player. Changes of the
 * profile or the login lead to Refresh, which first shows what is already known and then starts
 * the requests for activities, banners and dots. Each Refresh draws a ticket, and an activity or
 * banner request drops its result when a newer ticket exists, so that a slow reply can't overwrite
 * the next player's page. The security centre's dot has its own counter, because it is also
 * checked without a full refresh.
 */
#include "account/personal/PersonalAccountWnd.h"

#include "account/BindReward.h"
#include "account/BoundAccount.h"
#include "account/LogoutQuestion.h"
#include "account/security/SecurityRules.h"
#include "data/AskAgain.h"
#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "engine/Attempt.h"
#include "services/site/AdvertisementService.h"
#include "shell/bars/RegisterHint.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

namespace {

constexpr double kLanguageMenuGap = 12;

OrderedMap<QString> SiteLanguages() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  // Without site data the map is empty, so loops over it do nothing and the language button stays
  // hidden.
  return site ? site->SupportLanguages() : OrderedMap<QString>();
}

QString CurrentLanguageCode() {
  return EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
}

// Opens a window that needs a player. A visitor has to log in first.
void OpenForPlayer(void (LobbyScene::*opener)(LobbyScene::Action), LobbyScene::Action closeAction = {}) {
  // The gate gets this same call as its action, with copies of both arguments, so that the window
  // can still open after a login and the gate is asked again first.
  if (LobbyScene::PassesLoginGate([=] { OpenForPlayer(opener, closeAction); }))
    (LobbyScene::Instance()->*opener)(closeAction);
}

}  // namespace

REGISTER_COMPONENT(PersonalAccountWnd);

void LobbyScene::OpenPersonalWnd(Action closeAction) {
  ShowWnd<PersonalAccountWnd>(LobbyWindows::PersonalWndAssets, std::move(closeAction));
}

void PersonalAccountWnd::OnCreate() {
  WireEntries();
  for (const auto& [code, name] : SiteLanguages()) {
    if (code == CurrentLanguageCode()) CurrtenLanguageText.Set(name);
  }

  PlayerInformation& player = PlayerInformation::Instance();
  Listen(player.PlayerInfoDataCallBack, [this] { Refresh(); });
  // When the login state changes, the lobby has already fetched the new player's activities.
  Listen(player.LoginStateChange, [this] { Refresh(); });
  Listen(AskAgain(), [this] { Refresh(); });
  // Only the dots are drawn anew here. Refresh itself requests the dots, so calling it from this
  // event could make each reply start the next request.
  Listen(ActivityData::Instance().ReddotDataChange, [this] {
    ShowReddot();
    Run(PlayerInfo->ShowReddot());
  });
  Listen(NewsCenterData::Instance().OnUpdateTotalUnreadNum, [this] { ShowMessageCount(); });
}

void PersonalAccountWnd::WireEntries() {
  using Self = PersonalAccountWnd;
  // Popups and windows may run this action much later, so WhileHere ties it to the life of the
  // page.
  const Action refresh = WhileHere([this] { Refresh(); });
  OnTap(RegisterButton, [] { UIGlobal::DialogManager().ShowPopRegister(); });
  OnTap(LoginButton, [] { UIGlobal::DialogManager().ShowPopLogin(); });
  OnTap(SignInBtn, [] { UIGlobal::DialogManager().ShowPopupSignIn(); });
  OnTap(AccountUpgradeBtn, [refresh] { UIGlobal::DialogManager().ShowPopGuestToFormal(refresh); });
  OnTap(NewMessageBtn, [] { LobbyScene::Instance()->OpenNewsCenterWnd(); });
  OnTap(FAQBtn, [] { LobbyScene::Instance()->OpenQNAWnd(); });
  OnTap(RedemptionCodeBtn, [] { LobbyScene::Instance()->OpenRedeemCodeWnd(); });
  OnTap(NewsCenterBtn, [] { OpenForPlayer(&LobbyScene::OpenNewsCenterWnd); });
  OnTap(BetHistoryBtn, [] { OpenForPlayer(&LobbyScene::OpenHistoryBetWnd); });
  OnTap(SettingBtn, [] { OpenForPlayer(&LobbyScene::OpenSettingsWnd); });
  OnTap(SecurityCenterBtn, [this] {
    OpenForPlayer(&LobbyScene::OpenSecurityCenterWnd, WhileHere([this] { CheckSecurityCenter(); }));
  });
  for (ButtonItem* entry : {GiftCertificateBtn.Get(), CommonGiftCertificateBtn.Get()})
    OnTap(entry, [refresh] { OpenForPlayer(&LobbyScene::OpenCouponWnd, refresh); });
  OnTap(VIPExclusiveBonusBtn, &Self::ClickVIPExclusiveBonusBtn);
  OnTap(LanguageBtn, &Self::ClickLanguageBtn);
  OnTap(LogoutBtn, &Self::ClickLogoutBtn);
}

void PersonalAccountWnd::SetData(Action closeAction) {
  BindBack(std::move(closeAction));
  Refresh();
}

void PersonalAccountWnd::OnEnable() {
  // However many refreshes were asked for while the page was disabled, they are made up for by
  // one.
  if (isRefreshDue_) Refresh();
}

void PersonalAccountWnd::ClickCloseBtn() {
  LobbyScene::Instance()->BackToLobbyHomeWnd(false);
}

void PersonalAccountWnd::Refresh() {
  // The ticket is drawn even if the page turns out to be disabled, so that replies still under way
  // for the earlier state are dropped.
  const Ticket refresh = refreshes_.Begin();
  isRefreshDue_ = !IsEnabled();
  if (isRefreshDue_) return;

  const QQuickItem* const selector = LanguageSelector->Object();
  // The menu's anchor is the selector's lower right corner, moved down by the gap and mapped into
  // the page. A selector 100 wide and 40 high gives the point (100, 52) before the mapping.
  LanguageSelector->SetData(
      RectAlignment::TopRight,
      selector->mapToItem(Object(), QPointF(selector->width(), selector->height() + kLanguageMenuGap)));

  const PlayerInformation& player = PlayerInformation::Instance();
  const bool isLogin = player.IsLogin();
  const auto& profile = player.PlayerData();
  const QString name = profile ? profile->Username : QString();
  // std::exchange stores the new name and returns the old one. A refresh for the same player thus
  // keeps his scroll position, while a logout, which leaves no name, goes back to the top.
  if (std::exchange(shownPlayer_, name) != name) MainScroll->ScrollTo({});
  PlayerNoLogin->setVisible(!isLogin);
  PlayerInfo->Object()->SetActive(isLogin);
  ActivityUnit->Object()->SetActive(false);
  ShowOthersButton(isLogin, player.IsGuest());
  ShowReddot();
  PlayerInfo->SetData(WhileHere([this] { Refresh(); }));

  CheckSecurityCenter();
  // The requests run side by side and nothing here waits for them, so a slow one doesn't hold up
  // the rest of the page. A visitor has no dots to ask for.
  Run(GetActivityList(refresh));
  Run(Attempt("the account's banners", [&] { return GetAdCarouselAsync(refresh); }));
  if (isLogin) Run(Attempt("the red dots", [&] { return ActivityData::Instance().GetReddotInfoAsync(); }));
}

// There are three cases: a visitor, a guest, who is logged in too, and a full account. A guest
// gets the upgrade button and GiftCertificateBtn but no security centre; a full account gets the
// security centre and CommonGiftCertificateBtn instead.
void PersonalAccountWnd::ShowOthersButton(bool isLogin, bool isGuest) {
  const auto& site = LobbyGameListData::Instance().SiteData;
  CommonButtonArea->setVisible(isLogin);
  CommonGiftCertificateBtn->setVisible(!isGuest);
  GiftCertificateBtn->setVisible(!isLogin || isGuest);
  AccountUpgradeBtn->setVisible(isGuest);
  SecurityCenterBtn->setVisible(isLogin && !isGuest);
  SettingBtn->setVisible(site && site->TemplateCode == TemplateCodeType::Live);
  // With fewer than two languages there is nothing to choose.
  LanguageBtn->setVisible(SiteLanguages().size() >= 2);
  LogoutBtn->setVisible(isLogin);
}

Task<> PersonalAccountWnd::GetActivityList(Ticket refresh) {
  ActivityData& activities = ActivityData::Instance();
  // The activities' info is awaited too, because it says whether the VIP club is open.
  co_await WhenAll({Attempt("the list of activities", [&] { return activities.GetActivityList(); }),
                    GetActivityInfo(refresh)});
  if (!refresh.IsLatest()) co_return;
  // The list is kept in the member because a later tap on the VIP button looks up its activity
  // there.
  LobbyActivityList = activities.LobbyActivityList();

  VIPExclusiveBonusBtn->setVisible(!PlayerInfoBlock::VipActivityIdIn(LobbyActivityList).isEmpty());
  if (PlayerInformation::Instance().IsLogin())
    co_await Attempt("the VIP standing", [this] { return PlayerInfo->SetVipUI(LobbyActivityList); });
}

Task<> PersonalAccountWnd::GetActivityInfo(Ticket refresh) {
  ActivityData& activities = ActivityData::Instance();
  // Info that is already there is used again without a request, but the buttons below are still
  // set from it.
  if (!activities.ActivityInfoData)
    co_await Attempt("the activities' info", [&] { return activities.GetActivityInfo(); });
  if (!refresh.IsLatest()) co_return;
  const auto& info = activities.ActivityInfoData;
  SignInBtn->setVisible(activities.IsSignTaskActive());
  // Without a status the button keeps its present visibility; it isn't hidden.
  if (info && info->RedeemCodeStatusData) RedemptionCodeBtn->setVisible(activities.RedeemCodeStatus());
  RegisteBonusText->SetText(RegisterHint(LobbyGameListData::Instance().SiteData, info));
}

Task<> PersonalAccountWnd::GetAdCarouselAsync(Ticket refresh) {
  const auto carousel =
      co_await DataOrLog("GetAccountCarouselList", Quietly(AdvertisementService::GetAccountCarouselList));
  if (!refresh.IsLatest()) co_return;
  CarouselBannerData banners;
  if (carousel && carousel->CarouselBannerData) banners = *carousel->CarouselBannerData;
  // This filters a copy, so the reply keeps its full list. A failed request leaves the copy empty,
  // which hides the carousel just as a list of switched-off banners does.
  std::erase_if(banners.List, [](const CarouselBannerUnitData& banner) { return !banner.Status; });
  Carousel->Object()->SetActive(!banners.List.empty());
  if (!banners.List.empty()) Carousel->SetData(banners);
}

void PersonalAccountWnd::CheckSecurityCenter() {
  Run(Attempt("the security centre's dot", [this] { return CheckSecurityCenterReddotAsync(); }));
}

Task<> PersonalAccountWnd::CheckSecurityCenterReddotAsync() {
  const Ticket check = securityChecks_.Begin();
  // The site and the profile are held by value, because the shared ones may be replaced during the
  // waits below.
  const auto site = LobbyGameListData::Instance().SiteData;
  const auto profile = PlayerInformation::Instance().PlayerData();
  const bool hasEntry = profile && !PlayerInformation::Instance().IsGuest();
  if (!hasEntry || !site || !site->IsShowBindAccount) {
    // With no entry to the security centre, or no binding on this site, there is no reward to
    // name. The tag is emptied, and the dot follows the profile's reset flag alone.
    SecurityCenterBonusText.Set({});
    co_return SecurityCenterWarning.Set(profile && profile->IsShowResetIcon);
  }

  const auto accounts = co_await BoundAccounts();
  if (!check.IsLatest()) co_return;
  const bool warns = !HasBoundAccount(accounts) || profile->IsShowResetIcon;
  // The dot is set before the second wait, so that the warning shows even if the conditions never
  // come. In that case the tag stays as it was.
  SecurityCenterWarning.Set(warns);

  const auto conditions = co_await BindReward::Conditions();
  if (!check.IsLatest() || !conditions) co_return;
  // The total holds only rewards that have a row in the security centre.
  Decimal total = BindReward::OnOffer(conditions, TaskRewardType::WITHDRAW_ACCOUNT);
  if (site->IsShowBindPhone) total += BindReward::OnOffer(conditions, TaskRewardType::PHONE);
  if (SecurityRules::ShowsEmail(site, profile))
    total += BindReward::OnOffer(conditions, TaskRewardType::EMAIL);
  // Rewards can add a dot but never remove one. With an account bound, no reset flag and rewards
  // of 2 and 3, warns is false but the total of 5 sets the dot and fills the tag; a total of 0
  // leaves both off.
  SecurityCenterWarning.Set(warns || total > 0);
  SecurityCenterBonusText.Set(total > 0 ? '+' + Money::Text(total) : QString());
}

void PersonalAccountWnd::ShowReddot() {
  const auto dots = ActivityData::Instance().ActivityReddotData();
  // Missing dot data count as no dots, so those of an earlier player don't linger.
  SignInReddot.Set(dots && dots->IsSignIn);
  VIPExclusiveRedPointObj.Set(dots && dots->IsVIP);
  GiftCertificateRedPoint.Set(dots && (dots->IsCoupon || dots->IsCashVoucher));
  ShowMessageCount();
}

void PersonalAccountWnd::ShowMessageCount() {
  const int unread = NewsCenterData::Instance().TotalUnreadNum();
  // A count of 0 becomes an empty text, not a shown zero.
  NewsTipNumText.Set(unread > 0 ? QString::number(unread) : QString());
  MessageCountText.Set(unread > 0 ? Money::Figure(unread) : QString());
}

void PersonalAccountWnd::ShowInviteFriend() {
  const auto agent =
      std::ranges::find_if(LobbyActivityList, ActivityData::IsProxyActivityId, &ActivityListData::ActivityId);
  // Without an agent activity the picture stays hidden, as Refresh left it.
  if (agent == LobbyActivityList.end()) return;
  ActivityUnit->Object()->SetActive(true);
  Run(ActivityUnit->SetData(*agent));
}

void PersonalAccountWnd::ClickVIPExclusiveBonusBtn() {
  const QString id = PlayerInfoBlock::VipActivityIdIn(LobbyActivityList);
  if (!id.isEmpty()) LobbyScene::Instance()->OpenActivityPage(ActivityType::VIP, id);
}

void PersonalAccountWnd::ClickLanguageBtn() {
  using Languages = VersionInfo::Languages;
  ListSelectRequest request{.Title = TextOf("LanguageTitle"), .ImmConfirm = true};
  std::vector<Languages> languages;
  for (const auto& [code, name] : SiteLanguages()) {
    const auto language = EnumExtensions::GetValueByDescription<Languages>(code, Languages::None);
    // A code that has no language here is skipped, so positions count only the kept entries. If
    // the second of three codes is unknown and the third is in use, StartIndex is 1, not 2.
    if (language == Languages::None) continue;
    if (language == VersionSetup::Version.UseLanguage)
      request.StartIndex = static_cast<int>(languages.size());
    // Both lists must grow together, because the index that the popup returns is looked up in
    // languages.
    languages.push_back(language);
    request.Items.push_back({.ContentText = name});
  }
  // The list is captured by value, since the choice may come after this method has returned.
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, [languages](const QString&, int index) {
    const Languages chosen = languages.at(index);
    if (chosen != VersionSetup::Version.UseLanguage) UIGlobal::ChangeUseLanguage(chosen);
  });
}

void PersonalAccountWnd::ClickLogoutBtn() {
  LogoutQuestion::Ask(LogoutQuestion::Advice::Upgrade, WhileHere([this] { Refresh(); }));
}
