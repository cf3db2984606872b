/*
 * Tests the commission window that is opened by an activity's id: its three pages, its claim, its
 * refusal to stay open without an id, and the links its share buttons open. Pages are switched
 * through the window's own tab handler and read back by looking for them on screen. For sharing,
 * the launcher of outside addresses is replaced, so each address lands in a variable and nothing
 * is really opened.
 */
#include <QScopeGuard>
#include <QUrlQuery>

#include "agent/commission/CommissionWnd.h"
#include "core/api/ApiPaths.h"
#include "data/LobbyGameListData.h"
#include "engine/OutsideAddress.h"
#include "services/activity/referral/Commission.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/text/Money.h"

namespace {

struct CommissionWindow : PlayFixture {
  void Open() {
    LogIn();
    Lobby().OpenCommissionWnd("commission");
    ASSERT_TRUE(Reaches("CommissionWnd"));
  }
  // Dereferences the lookup without a check, so the window has to be open: call it after Open.
  static CommissionWnd& Wnd() { return *Lobby().GetLobbyComponent<CommissionWnd>("CommissionWnd"); }
  static void Select(int tab) {
    Wnd().CommissionTags->HandleTabSelected(*Wnd().CommissionTags->TabButtons()[tab]);
  }
};

}  // namespace

TEST_F(CommissionWindow, ShowsOnePageAtATimeAndPaysOnTheLast) {
  Open();
  // Joins every page it finds, so two pages visible together would read as two names and fail the
  // comparison.
  const auto shown = [this] {
    QStringList pages;
    for (const char* page : {"InviteFriendPage", "TeamPage", "BonusPage"})
      if (Screen.Find(page)) pages << page;
    return pages.join(' ');
  };
  const QString name = Await(ActivityService::GetActivityDetailsAsync("commission"))->Data->ActivityName;
  EXPECT_TRUE(WaitUntil([&] { return Wnd().HeaderText->Text() == name; }));
  EXPECT_EQ(shown(), "InviteFriendPage");
  Save("agent/commission-window");
  Select(1);
  EXPECT_EQ(shown(), "TeamPage");
  Save("agent/commission-window-team");

  const Decimal before = Ledger()["balance"].ToDecimal();
  const Decimal due = Await(ActivityService::CommissionBonusListAsync(1, 20, CommissionDateType::ALL))
                          ->Data->AvailableTotalBonus;
  Select(2);
  ASSERT_TRUE(Shows(Money::Text(due)));
  // Choosing the current tab again must not load the list a second time, which the count of
  // requests below confirms.
  Select(2);
  EXPECT_EQ(shown(), "BonusPage");
  Save("agent/commission-window-bonus");
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::CommissionBonusListUrl), 2) << "this test's, and one of the page";
  Tap("GetBonusBtn");
  // The page has loaded again after the claim and no longer offers the amount.
  EXPECT_TRUE(Shows("Nothing to claim"));
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), before + due);
}

TEST_F(CommissionWindow, WithoutAnIdItGoesBackAtOnce) {
  LogIn();
  int closed = 0;
  // Counts the calls instead of setting a flag, so that a second one before the check would show.
  Lobby().OpenCommissionWnd("", [&] { ++closed; });
  ASSERT_TRUE(WaitUntil([&] { return closed == 1; }));
  EXPECT_FALSE(Lobby().CheckLobbyComponentInstanceDict("CommissionWnd"));
}

TEST_F(CommissionWindow, EachShareButtonCarriesTheLinkOnce) {
  // The "&" has to be encoded in the shared address: left as it is, it would end the parameter
  // after "Gold ".
  ChangeSite(JsonValue::Object({{"siteName", "Gold & Co"}}));
  Open();
  QUrl opened;
  // The comma stores the address and then returns true, which reports it as opened.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return opened = url, true; });
  // The launcher outlives the test and refers to a local variable. The guard is declared after
  // that variable, so it runs before the variable goes, also when the test ends early.
  const auto restore = qScopeGuard([] { OutsideAddress::SetLauncher({}); });
  const auto share = [&](const QString& network, const QString& key) {
    Tap("Share" + network);
    return QUrlQuery(opened).queryItemValue(key, QUrl::FullyDecoded);
  };
  const QString link = "https://invite.example/?c=D100001";
  EXPECT_EQ(share("Facebook", "u"), link);
  EXPECT_EQ(share("Telegram", "url"), link);
  EXPECT_TRUE(share("Telegram", "text").contains("Gold & Co"));
  // Telegram takes the link in a parameter of its own, so the text must not repeat it. Whatsapp
  // has only the text, which therefore ends with the link.
  EXPECT_FALSE(share("Telegram", "text").contains(link));
  EXPECT_TRUE(share("Whatsapp", "text").endsWith(link));
  // Still the address of the last share, the one for Whatsapp.
  EXPECT_EQ(opened.adjusted(QUrl::RemoveQuery), QUrl("https://wa.me/"));
  // Nothing is handed over here: the address has no such parameter and leads to the root of the
  // site.
  EXPECT_EQ(share("Instagram", "u"), "");
  EXPECT_EQ(opened.path(), "/");
}
