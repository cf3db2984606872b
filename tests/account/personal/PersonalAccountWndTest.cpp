/*
 * Opens the lobby's personal page as a player, a guest or a visitor and checks which entries,
 * amounts and marks it shows and where its entries lead. Most of these tests first shape the
 * sandbox's answers or the site's settings, then open the page and wait for what arrives later.
 * Data kept by the client has to be dropped before a changed answer can show, hence the calls that
 * clear caches and balances. The last tests cover the settings switches, a jackpot help row, the
 * register hint and the texts of the player block.
 */
#include "account/personal/PersonalAccountWnd.h"

#include "account/AccountScreens.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/LocalSettingData.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"
#include "shell/bars/RegisterHint.h"
#include "shell/lobby/LobbyWindows.h"
#include "vip/jackpot/help/JackpotHelpUnit.h"

namespace {

struct PersonalPage : AccountScreens {
  void Open() {
    Lobby().OpenPersonalWnd();
    ASSERT_TRUE(Reaches("PersonalWnd"));
  }
  // Waits for the lobby in between, so that the page is opened anew with the site's changed
  // settings and not merely found still open.
  void Reopen() {
    Lobby().ClosePersonalWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    Open();
  }
  // Needs the page to be open, as the result is dereferenced at once. Call it again after a close
  // or a kick-out, because the page may then be another object.
  static PersonalAccountWnd& Page() { return *Lobby().GetLobbyComponent<PersonalAccountWnd>("PersonalWnd"); }

  // Keeps the order of the names given, not their order on the page, so expected strings must
  // follow the order of the list passed in.
  QStringList ShownOf(const QStringList& names) const {
    QStringList shown;
    std::ranges::copy_if(names, std::back_inserter(shown), [this](auto& name) { return Screen.Find(name); });
    return shown;
  }
  QString Entries() const {
    return ShownOf({"PlayerNoLogin", "PlayerInfo", "SignInBtn", "CommonGiftCertificateBtn",
                    "VIPExclusiveBonusBtn", "AccountUpgradeBtn", "SecurityCenterBtn", "GiftCertificateBtn",
                    "BetHistoryBtn", "RedemptionCodeBtn", "FAQBtn", "LanguageListBtn", "SettingBtn",
                    "LogoutBtn", "ActivityUnit"})
        .join(' ');
  }
  // Brings an entry to 100 below the top of the view and taps it. With the view at offset 300 and
  // the entry 500 below its top, the target is 300 + 500 - 100 = 700. The layout is brought up to
  // date first, since the sum rests on current positions.
  void ScrollAndTap(const QString& name) {
    ASSERT_TRUE(Appears(name) && Reaches("PersonalWnd"));
    LayOutNow(Screen.Window.contentItem());
    ScrollViewItem& view = *Page().MainScroll;
    view.ScrollTo({0, view.Offset().y() + Screen.Find(name)->mapToItem(&view, {0, 0}).y() - 100});
    // The tap goes to the left end, because the rows of the bonus wallet's funds have a question mark in
    // their middle.
    const QQuickItem* const entry = Screen.Find(name);
    Screen.Finger.Tap(entry->mapToScene({20, entry->height() / 2}));
  }
  // Read from the ledger at the time of the call, so the tests need not know the amount.
  QString Balance() const { return Money::Text(Ledger()["balance"].As<Decimal>()); }
};

TEST_F(PersonalPage, ShowsWhoPlaysAndWhatHeHas) {
  LogIn();
  NewsCenterData::Instance().SetTotalUnreadNum(1234);
  Open();
  ASSERT_TRUE(Appears("VipEventButton") && Appears("Carousel") && Appears("RestNameBonusText"));
  // A copy, so the expected texts stay as they were at this moment even if the player's data is
  // refreshed.
  const PlayerInfoData player = *PlayerInformation::Instance().PlayerData();
  EXPECT_EQ(Reads("AmountText"), Balance());
  EXPECT_EQ(Reads("PlayerNameText"), player.Nickname);
  EXPECT_EQ(Reads("IdText"), "ID: " + player.Uid);
  EXPECT_EQ(Reads("VIPLvText"), player.VipName);
  EXPECT_EQ(Page().MessageCountText.Get(), "1,234");
  EXPECT_EQ(
      Entries(),
      "PlayerInfo SignInBtn CommonGiftCertificateBtn VIPExclusiveBonusBtn SecurityCenterBtn BetHistoryBtn "
      "RedemptionCodeBtn FAQBtn LanguageListBtn LogoutBtn");
  NewsCenterData::Instance().SetTotalUnreadNum(3);
  Save("account/personal");
  // The normalized position counts from the foot, so y = 0 is the end of the page, whereas an
  // Offset of 0 is its top.
  Page().MainScroll->SetNormalizedPosition({0, 0});
  Save("account/personal-foot");
  ScrollAndTap("CopyIdBtn");
  EXPECT_EQ(QGuiApplication::clipboard()->text(), player.Uid);
  ScrollAndTap("RestNameBonus");
  EXPECT_TRUE(Opens(DialogManager::EditNameWndAssetsName));
  Dialogs().ClearAllPopupDialog();

  Cramp();
  Open();
  ASSERT_TRUE(Appears("VipEventButton") && Appears("RestNameBonusText"));
  Save("account/personal-small");
}

TEST_F(PersonalPage, AVisitorLogsInBeforeHisOwnEntriesOpen) {
  ChangeSite(JsonValue::Object({{"templateCode", "live"}}));
  Open();
  EXPECT_EQ(
      Entries(),
      "PlayerNoLogin GiftCertificateBtn BetHistoryBtn RedemptionCodeBtn FAQBtn LanguageListBtn SettingBtn");
  EXPECT_TRUE(Reads("RegisteBonusText").startsWith('+' + Money::Sign()));
  ASSERT_TRUE(Appears("Carousel"));
  Save("account/personal-visitor");
  // BetHistoryBtn has to stay last: its popup is the one left open after the loop, and the login
  // through it goes on to the history window.
  for (const char* entry : {"GiftCertificateBtn", "NewsCenterBtn", "SettingBtn", "BetHistoryBtn"}) {
    Dialogs().ClearAllPopupDialog();
    ScrollAndTap(entry);
    ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName)) << entry;
    EXPECT_TRUE(Lobby().IsCurrentWnd("PersonalWnd"));
  }
  LogInThroughThePopup();
  ASSERT_TRUE(Reaches("HistoryBetWnd"));
  Lobby().CloseWnd(LobbyWindows::HistoryBetWndAssets);
  EXPECT_TRUE(Reads("AmountText", Balance()));
}

TEST_F(PersonalPage, AGuestIsOfferedTheUpgradeInPlaceOfTheSecurityCentre) {
  // The guest account has to exist before GuestName can be used to log in.
  Await(AccountService::GuestRegister({}, {}));
  LogIn(AccountService::GuestName());
  Open();
  ASSERT_TRUE(Appears("VipEventButton"));
  EXPECT_EQ(Entries(),
            "PlayerInfo SignInBtn VIPExclusiveBonusBtn AccountUpgradeBtn GiftCertificateBtn BetHistoryBtn "
            "RedemptionCodeBtn FAQBtn LanguageListBtn LogoutBtn");
  EXPECT_EQ(Reads("TelText"), "");
  Save("account/personal-guest");
  ScrollAndTap("AccountUpgradeBtn");
  EXPECT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName));
}

TEST_F(PersonalPage, BeforeALogoutAGuestHearsWhereHisBalanceStays) {
  Await(AccountService::GuestRegister({}, {}));
  // The first row is an ordinary player, who gets no reminder; his empty words are contained in
  // any text. A guest is told to upgrade, or that he can play as guest again where the site offers
  // that.
  for (const auto& [name, offersGuests, words] : {std::tuple(QStringLiteral("9000000001"), true, ""),
                                                  {AccountService::GuestName(), false, "Upgrade account"},
                                                  {AccountService::GuestName(), true, "Play as guest"}}) {
    LogIn(name);
    PlayerInformation::Instance().IsShowGuestMode = offersGuests;
    Open();
    ASSERT_TRUE(Appears("VipEventButton"));
    ScrollAndTap("LogoutBtn");
    ASSERT_TRUE(Appears("ComfirmBtn"));
    // A dialog without RemindText counts as an empty reminder.
    const QString remind = Screen.Find("RemindText") ? Reads("RemindText") : QString();
    EXPECT_EQ(remind.isEmpty(), name == "9000000001");
    EXPECT_TRUE(remind.contains(words)) << qPrintable(remind);
    EXPECT_EQ(remind.contains("Play as guest"), offersGuests && !remind.isEmpty());
    // Cancelling closes the dialog without a logout, so that the page can be closed for the next
    // round.
    Tap("CancelBtn");
    Lobby().ClosePersonalWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

TEST_F(PersonalPage, EveryEntryLeadsToItsWindow) {
  LogIn();
  const std::pair<const char*, const char*> kWays[] = {
      {"AmountDetailsBtn", "AccountDetailWnd"},
      {"DepositBtn", "DepositWnd"},
      {"WithdrawalBtn", "WithdrawWnd"},
      {"PassbookDetailsBtn", "BonusDetailWnd"},
      {"GoJackpotBtn", "JackpotWnd"},
      {"RecommendBonusBtn", "AgentActivityPage"},
      {"VipEventButton", "VIPClubWnd"},
      {"VIPExclusiveBonusBtn", "VIPClubWnd"},
      {"CommonGiftCertificateBtn", "CouponWnd"},
      {"SecurityCenterBtn", "SecurityCenterWnd"},
      {"RedemptionCodeBtn", "RedeemCodeWnd"},
      {"FAQBtn", "QNAWnd"},
      {"NewMessageBtn", "NewsCenterWnd"},
  };
  for (const auto& [entry, window] : kWays) {
    // Each round starts without the window that the previous entry opened.
    Lobby().ClearWnd();
    Open();
    ASSERT_TRUE(Appears("VipEventButton"));
    ScrollAndTap(entry);
    ASSERT_TRUE(Reaches(window)) << entry;
  }
  Lobby().ClearWnd();
  Open();
  ASSERT_TRUE(Appears("VipEventButton"));
  // This entry is brought up by a call of its own, which is why it stands outside the table.
  Page().ShowInviteFriend();
  ScrollAndTap("UnitBtn");
  EXPECT_TRUE(Reaches("AgentActivityPage"));
}

TEST_F(PersonalPage, ThePursesFollowTheSitesAuditModel) {
  LogIn();
  const std::pair<const char*, const char*> kModels[] = {
      {"WIN_ONLY_NOT_AUDIT", "PassbookDetailsBtn GoJackpotBtn RecommendBonusBtn"},
      {"DEPOSIT_AND_BONUS_AUDIT", "GoJackpotBtn RecommendBonusBtn"},
      {"FREEZE_AND_BONUS_AUDIT", "FreezeBonusBtn GoJackpotBtn"},
  };
  // Reopen begins by closing the page, so one has to be open before the first round.
  Open();
  for (const auto& [model, rows] : kModels) {
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}}));
    Reopen();
    EXPECT_EQ(
        ShownOf({"PassbookDetailsBtn", "FreezeBonusBtn", "GoJackpotBtn", "RecommendBonusBtn"}).join(' '),
        rows);
  }
}

TEST_F(PersonalPage, WaitingBonusesMarkThePurseThatHoldsThem) {
  LogIn();
  Answer(ApiPaths::GetReddotInfoUrl, R"({"freeze":true})");
  // The same answer marks a different row under each model, as each shows its own purse for the
  // waiting bonus.
  for (const auto& [model, purse] : {std::pair{"WIN_ONLY_NOT_AUDIT", "PassbookDetailsBtn"},
                                     std::pair{"FREEZE_AND_BONUS_AUDIT", "FreezeBonusBtn"}}) {
    ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}}));
    // Without this the second round could be served from kept answers.
    ServiceCaches::Clear();
    Open();
    // The row is looked up on every try, because it may not exist yet and its dot may come later
    // still.
    EXPECT_TRUE(WaitUntil([&] { return Screen.Find(purse) && Screen.Find(purse)->property("dot").toBool(); }))
        << purse;
    Lobby().ClosePersonalWnd();
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  }
}

TEST_F(PersonalPage, TheSecurityCentreTellsWhatIsOnOfferAndIsCheckedAgainWhenItCloses) {
  LogInAsNewPlayer();
  Answer(ApiPaths::GetPlayerBonusConditionUrl,
         R"({"phoneRewardAmount":5,"phoneRewardState":true,"emailRewardAmount":3,"emailRewardState":false,
             "withdrawAccountRewardAmount":2,"withdrawAccountRewardState":true})");
  Open();
  // Adds the rewards whose state is true: 5 for the phone and 2 for the withdrawal account. The 3
  // for the mail is left out.
  ASSERT_TRUE(WaitUntil([] { return Page().SecurityCenterBonusText.Get() == '+' + Money::Signed("7"); }));
  EXPECT_TRUE(Page().SecurityCenterWarning.Get());
  EXPECT_EQ(Reads("AmountText"), Money::Text(0));

  ScrollAndTap("SecurityCenterBtn");
  ASSERT_TRUE(Reaches("SecurityCenterWnd"));
  // The new answers must be in place before BackButton, since closing the window is what makes the
  // page ask again. The fund accounts now include one that exists, and the warning is expected to
  // go.
  Sandbox.ClearFaults();
  Answer(ApiPaths::GetPlayerBonusConditionUrl, "{}");
  Answer(ApiPaths::GetFundAccountURL, R"({"fait":[{"hasAccount":false},{"hasAccount":true}]})");
  Tap("BackButton");
  EXPECT_TRUE(WaitUntil([] { return Page().SecurityCenterBonusText.Get().isEmpty(); }));
  EXPECT_FALSE(Page().SecurityCenterWarning.Get());
}

TEST_F(PersonalPage, TheSecurityCentresTagLeavesOutTheRowsThatTheSiteHides) {
  LogInAsNewPlayer();
  Answer(ApiPaths::GetPlayerBonusConditionUrl,
         R"({"phoneRewardAmount":5,"phoneRewardState":true,"emailRewardAmount":3,"emailRewardState":true,
             "withdrawAccountRewardAmount":1,"withdrawAccountRewardState":true})");
  Open();
  // The withdrawal account's 1 counts in each round: 5 + 1 = 6 with the phone row, 3 + 1 = 4 with
  // the mail row and 5 + 3 + 1 = 9 with both.
  for (const auto& [hasPhone, hasMail, sum] :
       {std::tuple(true, false, 6), {false, true, 4}, {true, true, 9}}) {
    ChangeSite(JsonValue::Object({{"showBindPhone", hasPhone}, {"isRegisterSendMail", hasMail}}));
    // The mail is set and valid in each round, so the sums differ by the site's two switches
    // alone.
    PlayerInformation::Instance().PlayerData()->Email = "asha@example.org";
    PlayerInformation::Instance().PlayerData()->IsValidMail = true;
    Reopen();
    const QString tag = '+' + Money::Text(sum);
    EXPECT_TRUE(WaitUntil([&] { return Page().SecurityCenterBonusText.Get() == tag; })) << sum;
  }
}

TEST_F(PersonalPage, WhatIsRefusedDuringALogoutIsNoKickOut) {
  for (const char* code : {"606", "1001"}) {
    LogIn();
    Break(ApiPaths::Logout, "delay", 1000);
    Break(ApiPaths::GetAmountInfo, "body", QStringLiteral(R"({"code":"%1"})").arg(code));
    // Resets the request count, so that the single logout expected below belongs to this round.
    Sandbox.Control("DELETE", "requests");
    // A kept balance would answer GetAmountInfo without a request, and the refusal would not
    // occur.
    DropKeptBalances();
    // Started but not awaited: the delay holds its answer back while the amount request is
    // refused. That refusal must bring neither a second logout nor a dialog.
    const auto logout = AccountService::Logout();
    Await(AccountService::GetAmountInfo());
    Await(logout);
    EXPECT_EQ(Sandbox.RequestCount(ApiPaths::Logout), 1) << code;
    EXPECT_EQ(Dialogs().DialogBoxCount(), 0) << code;
    Sandbox.ClearFaults();
  }
}

TEST_F(PersonalPage, AnUnansweredLogoutShowsAllTheSame) {
  LogIn();
  // Set to false first, so that the true value below can come only from the logout.
  PreferenceData::SetIsNeverLogin(false);
  Open();
  ASSERT_TRUE(Appears("VipEventButton") && Appears("Carousel"));
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::Logout)}, {"delay", 500}, {"close", true}}));
  ScrollAndTap("LogoutBtn");
  Tap("ComfirmBtn");
  // Checked straight after the tap, without waiting, because the flag must be stored before the
  // server's delayed and broken answer.
  EXPECT_TRUE(PreferenceData::IsNeverLogin())
      << "the next start would log him in, if he closed the client now";
  EXPECT_TRUE(Appears("PlayerNoLogin"));
  EXPECT_FALSE(PlayerInformation::Instance().IsLogin());
  EXPECT_FALSE(Screen.Find("AmountText"));
  EXPECT_TRUE(Reaches("PersonalWnd"));
}

TEST_F(PersonalPage, ARefreshKeepsThePlaceAndAVisitorBeginsAtTheTop) {
  LogIn();
  Open();
  ASSERT_TRUE(Appears("VipEventButton") && Appears("Carousel"));
  LayOutNow(Screen.Window.contentItem());
  ScrollViewItem& view = *Page().MainScroll;
  view.SetNormalizedPosition({0, 0});
  const double place = view.Offset().y();
  ASSERT_GT(place, 100);

  // Emptying the request list and the caches makes the one carousel request below proof that the
  // refresh really asked the server.
  Sandbox.Control("DELETE", "requests");
  ServiceCaches::Clear();
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
  ASSERT_TRUE(IsAsked(ApiPaths::GetAccountCarouselList, 1));
  EXPECT_EQ(view.Offset().y(), place);

  // A plain Tap, as ScrollAndTap would move the view. The page is still at its foot when the
  // logout sends it to the top.
  Tap("LogoutBtn");
  Tap("ComfirmBtn");
  ASSERT_TRUE(Appears("PlayerNoLogin"));
  EXPECT_EQ(Page().MainScroll->Offset().y(), 0);
}

TEST_F(PersonalPage, IncompleteAmountsAreShownAndAskedForAgain) {
  LogIn();
  DropKeptBalances();
  // The answer has a balance but no bonus amounts. The balance shows without its trailing zero,
  // and the absent amount as a dash rather than as zero.
  Answer(ApiPaths::GetAmountInfo, R"({"availableBalanceResult":{"balance":12.50}})");
  Open();
  EXPECT_TRUE(Reads("AmountText", Money::Sign() + " 12.5"));
  EXPECT_EQ(Page().PlayerInfo->RecommendBonusNumberText.Get(), "–");
  // Nothing is tapped from here on: the page has to ask again by itself until the full balance
  // arrives.
  Sandbox.ClearFaults();
  EXPECT_TRUE(Reads("AmountText", Balance()));
}

TEST_F(PersonalPage, AFailingServerLeavesThePlayerLoggedInAndOffersARetry) {
  LogIn();
  ServiceCaches::Clear();
  // Two families of requests are refused, while the activities answer with a null body; neither
  // may count as a logout.
  for (const char* family : {"/cms-api/*", "/fund-api/*"}) Refuse(family);
  Answer("/activity-api/*", "null");
  Open();
  ASSERT_TRUE(Appears("AmountRetryBtn"));
  EXPECT_TRUE(PlayerInformation::Instance().IsLogin());
  EXPECT_EQ(Reads("AmountText"), "–");
  EXPECT_FALSE(Shows("Not now"));
  EXPECT_FALSE(Screen.Find("Carousel"));
  Save("account/personal-failed");
  Sandbox.ClearFaults();
  DropKeptBalances();
  Tap("AmountRetryBtn");
  EXPECT_TRUE(Reads("AmountText", Balance()));
}

TEST_F(PersonalPage, ASilentServerEndsTheOverlayAndLeavesTheEntries) {
  LogIn();
  ServiceCaches::Clear();
  // Drops the activities already held, which could otherwise still put their entries on the page.
  ActivityData::Instance().CloseActivityData();
  for (const char* family : {"/cms-api/*", "/fund-api/*", "/activity-api/*"}) Break(family, "close");
  Open();
  ASSERT_TRUE(Appears("AmountRetryBtn") && Reaches("PersonalWnd"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0) << "the page says it by itself";
  EXPECT_TRUE(WaitUntil([] { return Page().SecurityCenterWarning.Get(); }));
  // Compared with a page that got its answers, SignInBtn, VIPExclusiveBonusBtn and
  // RedemptionCodeBtn are missing.
  EXPECT_EQ(
      Entries(),
      "PlayerInfo CommonGiftCertificateBtn SecurityCenterBtn BetHistoryBtn FAQBtn LanguageListBtn LogoutBtn");
}

TEST_F(PersonalPage, AKickOutClosesThePageAndOpensItForAVisitor) {
  LogIn();
  Open();
  // A weak pointer does not keep the old page alive. If that page is gone, lock() gives null,
  // which also differs from the new page's address.
  const std::weak_ptr<SceneComponent> before = Page().weak_from_this();
  ASSERT_TRUE(Appears("VipEventButton"));
  Break(ApiPaths::GetPlayerFaq, "body", R"({"code":"606"})");
  ScrollAndTap("FAQBtn");
  ASSERT_TRUE(Opens(DialogManager::PopLoginAndRegisterAssetsName) && Reaches("PersonalWnd"));
  EXPECT_NE(before.lock().get(), &Page());
  EXPECT_TRUE(Screen.Find("PlayerNoLogin"));
}

TEST_F(PersonalPage, SwitchesAreStoredAtOnce) {
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  // The first tap turns the sound off and leaves the audio on. After reopening, the same tap must
  // turn it on again, which shows that the switch started from the stored value.
  Tap("SwitchBtn");
  EXPECT_TRUE(PreferenceData::IsOpenAudio());
  EXPECT_FALSE(PreferenceData::IsOpenSound());
  Save("account/settings");
  Tap("BackButton");
  Lobby().OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  Tap("SwitchBtn");
  EXPECT_TRUE(PreferenceData::IsOpenSound());
}

TEST_F(PersonalPage, AJackpotHelpRowTellsWhatBetsEarn) {
  Screen.Load("assets/templates/vip/jackpot/help/JackpotHelpUnit.qml")
      ->GetComponent<JackpotHelpUnit>()
      ->SetData("Slots", 1000, 2);
  EXPECT_EQ(Reads("ValidBetText"), "Every 1,000");
  EXPECT_EQ(Reads("FeedbackText"), "2 " + LobbyGameListData::Instance().CurrencyName);
}

TEST_F(PersonalPage, TheRegisterHintIsTheSitesOwnOrABonusThatIsToBeHad) {
  // Builds the hint from a site's own text, a register bonus of 20 and a rookie bonus of 8. The
  // currency sign is removed from the result, so the expected texts hold for any currency.
  const auto hint = [](const char* own, bool registerBonus, bool hasRecharged) {
    return RegisterHint(PublicConfig{.RegistrationHintMessage = own},
                        ActivityInfoData{
                            .RookieConfigData =
                                RookieConfigInfo{.IsActive = true, .HasRecharged = hasRecharged, .Amount = 8},
                            .RegisterBonusData = RegisterBonus{registerBonus, 20}})
        .remove(Money::Signed({}));
  };
  EXPECT_EQ(hint("5-99", true, false), "5-99");
  // A line break inside the text becomes one space, and the one at the end is dropped.
  EXPECT_EQ(hint("5-99\r\nfor you\n", true, false), "5-99 for you");
  // A text of "0" counts as none, so the register bonus takes its place. Without that bonus the
  // rookie bonus follows, unless the player has already recharged.
  EXPECT_EQ(hint("0\n", true, false), "+20");
  EXPECT_EQ(hint("", false, false), "+8");
  EXPECT_EQ(hint("", false, true), "");
  // Under this tag even the site's own text is withheld, until the setting names another site. The
  // old values are kept because both are shared state and must be put back for later tests.
  const QString tag = std::exchange(FilePathMgr::SiteTag, "621007");
  EXPECT_EQ(hint("5-99", true, false), "");
  const QString setting = std::exchange(LocalSettingData::Instance().SiteWithoutRegisterBonus, "another");
  EXPECT_EQ(hint("5-99", true, false), "5-99");
  LocalSettingData::Instance().SiteWithoutRegisterBonus = setting;
  FilePathMgr::SiteTag = tag;
}

TEST(PlayerInfoBlockTest, NamesAndAccountLines) {
  EXPECT_EQ(PlayerInfoBlock::ShortName(QString(50, 'a')), QString(50, 'a'));
  // Up to 50 characters stay whole. A longer name keeps its first 47 and gets three dots, which
  // makes 50 again.
  EXPECT_EQ(PlayerInfoBlock::ShortName(QString(51, 'a')), QString(47, 'a') + "...");
  // The mail goes before the user name, and a user name that is itself a mail address goes before
  // the phone. Otherwise the phone is shown with its code, and a guest gets an empty line even if
  // he has a phone.
  EXPECT_EQ(PlayerInfoBlock::AccountOf({.Username = "a@b.c", .Email = "d@e.f"}), "d@e.f");
  EXPECT_EQ(PlayerInfoBlock::AccountOf({.Username = "a@b.c", .Phone = "900"}), "a@b.c");
  EXPECT_EQ(PlayerInfoBlock::AccountOf({.PhoneCode = "+91", .Username = "a", .Phone = "900"}), "+91 900");
  EXPECT_EQ(PlayerInfoBlock::AccountOf({.Phone = "900", .IsGuestPlayer = true}), "");
}

}  // namespace
