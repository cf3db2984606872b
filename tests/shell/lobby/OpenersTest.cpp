// Walks the openers. One whose screen can't open on an empty record is opened in that screen's tests.

#include "data/SiteSettingData.h"
#include "data/activity/ActivityData.h"
#include "services/activity/ActivityBonus.h"
#include "services/activity/ActivityClaims.h"
#include "services/news/PushNotificationService.h"
#include "services/site/AdvertisementModels.h"
#include "services/wallet/PayFormModels.h"
#include "services/wallet/WithdrawModels.h"
#include "support/PlayFixture.h"

namespace {

using OpenersTest = PlayFixture;
using Close = std::function<void()>;
using Walk = std::vector<std::pair<QString, std::function<void(Close)>>>;

// One row: the key that has to open, and the call, in which `close` is the caller's close action.
#define WINDOW(key, ...)                                            \
  {                                                                 \
    key, [&]([[maybe_unused]] Close close) { Lobby().__VA_ARGS__; } \
  }
#define POPUP(key, ...)                                                         \
  {                                                                             \
    DialogManager::key##AssetsName, [&](Close close) { Dialogs().__VA_ARGS__; } \
  }

}  // namespace

TEST_F(OpenersTest, EachWindowOpensUnderItsKeyAndRunsItsCloseActionOnce) {
  LogIn();
  const Walk walk = {
      WINDOW("PersonalWnd", OpenPersonalWnd(close)),
      WINDOW("AccountDetailWnd", OpenAccountDetailWnd(close)),
      WINDOW("CouponWnd", OpenCouponWnd(close)),
      WINDOW("HistoryBetWnd", OpenHistoryBetWnd(close)),
      WINDOW("RedeemCodeWnd", OpenRedeemCodeWnd(close)),
      WINDOW("QNAWnd", OpenQNAWnd(close)),
      WINDOW("BonusDetailWnd", OpenBonusDetailWnd(close)),
      WINDOW("SecurityCenterResetPasswordWnd", OpenSecurityCenterResetPasswordWnd(close)),
      WINDOW("SettingsWnd", OpenSettingsWnd(close)),
      WINDOW("DepositWnd", OpenDepositWnd(close)),
      WINDOW("DepositPage", OpenDepositWndByHome(close)),
      WINDOW("WithdrawWnd", OpenWithdrawWnd(close)),
      WINDOW("CostDetailsWnd", OpenCostDetailsWnd(close)),
      WINDOW("NewsCenterWnd", OpenNewsCenterWnd(close)),
  };
  for (const auto& [key, open] : walk) {
    SCOPED_TRACE(key.toStdString());
    const auto closes = std::make_shared<int>(0);
    open([closes] { ++*closes; });
    ASSERT_TRUE(Reaches(key));
    open([closes] { *closes += 10; });
    Lobby().CloseWnd({qPrintable(key)});
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    EXPECT_EQ(*closes, 1);
  }
}

TEST_F(OpenersTest, EachPopupOpensUnderItsKey) {
  const auto walkThrough = [&](const Walk& walk) {
    for (const auto& [key, open] : walk) {
      open({});
      EXPECT_TRUE(Opens(key)) << qPrintable(key);
      Dialogs().ClearAllPopupDialog();
    }
  };
  walkThrough({
      POPUP(PopLoginAndRegister, ShowPopLogin({}, close)),
      POPUP(PopLoginAndRegister, ShowPopRegister({}, close)),
  });
  LogIn();
  walkThrough({
      POPUP(PopLoginAndRegister, ShowPopGuestToFormal({}, close)),
      POPUP(EditNameWnd, ShowEditNameWnd({}, close)),
      POPUP(PopupCashVoucher, ShowPopupCashVoucher("5%", close)),
      POPUP(PopupCostDetailsHelp, ShowPopupCostDetailsHelp(close)),
      POPUP(PopActivityAward, ShowPopActivityAward("Prize", "A ticket", {}, close)),
      POPUP(SwitchLanguageMenu, ShowSwitchLanguageMenu({}, {}, close)),
      POPUP(PopupActivityBonus,
            ShowPopupBonusGetReward({{RouletteBonusItemType::FixedBrl, 5}}, {}, {}, close)),
      POPUP(PopWebviewPrompt, ShowPopWebviewPromptByUrl(Sandbox.Url() + "/player-api/siteConfig", close)),
  });
}

TEST_F(OpenersTest, TheGatesStopAVisitor) {
  const QString agent = ActivityData::Instance().GetCustomUniversalAgentActivityId();
  const QString login = DialogManager::PopLoginAndRegisterAssetsName;
  const QString description = DialogManager::PopNotLogInAgentActivityAssetsName;
  const Walk walk = {
      WINDOW(login, OpenDepositWnd()),
      WINDOW(login, OpenDepositWndByHome()),
      WINDOW(login, OpenWithdrawWnd()),
      WINDOW(login, OpenCommissionWnd("commission")),
      WINDOW(login, OpenActivityPage(ActivityType::Profit_Loss_Week, "weekly-loss")),
      WINDOW(description, OpenAgentWnd(agent, close, AgentTagType::ALL)),
      WINDOW(description, OpenAgentActivityPage(agent, close, AgentTagType::ALL)),
  };
  for (const auto& [popup, open] : walk) {
    open({});
    EXPECT_TRUE(Opens(popup));
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(OpenersTest, TheBottomBarIsHiddenAsLongAsItsWindowLives) {
  const auto detail = Await(ActivityData::Instance().GetActivityDetailsAsync("daily-loss"));
  Lobby().OpenProfitLossWnd(detail);
  ASSERT_TRUE(Reaches("ProfitLossWnd"));
  EXPECT_TRUE(Lobby().IsBottomBarHidden());
  Lobby().BackToLobbyHomeWnd();
  EXPECT_FALSE(Lobby().IsBottomBarHidden());
}

#undef WINDOW
#undef POPUP
