// Tests of opening windows beyond those of the sweep: that some ask a visitor to log in, and that windows can
// be closed from outside.

#include "data/activity/ActivityData.h"
#include "support/fixtures/PlayFixture.h"

namespace {

using OpenersTest = PlayFixture;
using Close = std::function<void()>;
using Walk = std::vector<std::pair<QString, std::function<void(Close)>>>;

// A row with the key that has to open and the call that opens it. In the call, `close` is the caller's close
// action.
#define WINDOW(key, ...) {key, [&]([[maybe_unused]] Close close) { Lobby().__VA_ARGS__; }}

}  // namespace

TEST_F(OpenersTest, AWindowThatIsAskedToCloseRunsItsCloseActionOnce) {
  LogIn();
  const Walk walk = {
      WINDOW("PersonalWnd", OpenPersonalWnd(close)),
      WINDOW("DepositPage", OpenDepositWndByHome(close)),
      WINDOW("NewsCenterWnd", OpenNewsCenterWnd(close)),
  };
  for (const auto& [key, open] : walk) {
    SCOPED_TRACE(key.toStdString());
    const auto closes = std::make_shared<int>(0);
    open([closes] { ++*closes; });
    ASSERT_TRUE(Reaches(key));
    Lobby().CloseWnd({qPrintable(key)});
    ASSERT_TRUE(Reaches("LobbyHomeWnd"));
    EXPECT_EQ(*closes, 1);
  }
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
