/*
 * Follows a request for customer service to where it ends: the site's page in a popup, a browser
 * or mail program, or an address to copy. The launcher is replaced by one that writes each address
 * to Notes and reports success, so an empty Notes means that nothing was opened outside. Tests
 * choose the way by the site data, by the loaded assets and by what the launcher returns.
 */
#include <QClipboard>
#include <QGuiApplication>

#include "engine/OutsideAddress.h"
#include "shell/errors/HttpErrorStatusWnd.h"
#include "shell/popups/CustomerServiceController.h"
#include "support/fixtures/DialogFixture.h"
#include "support/player/WebPage.h"

struct CustomerServiceTest : DialogFixture {
  CustomerServiceTest() {
    OutsideAddress::SetLauncher([this](const QUrl& url) {
      Notes << url.toString();
      return true;
    });
    Server.Reply("/chat", {.Body = "<p>Hello</p>", .ContentType = "text/html"});
  }
  // The launcher is set for the whole process and holds a pointer to this fixture, so it has to be
  // taken away before the fixture goes.
  ~CustomerServiceTest() override { OutsideAddress::SetLauncher(nullptr); }

  void StartChat() {
    CustomerServiceController::OpenPopup();
    Tap("ComfirmBtn");
  }
  static void SiteSendsOutside(const QString& url) {
    LobbyGameListData::Instance().SiteData =
        PublicConfig{.CustomerServiceRedirectType = CustomerServiceType::OUTSIDE, .CustomerServiceUrl = url};
  }
};

TEST_F(CustomerServiceTest, ASiteThatSendsOutsideOpensTheBrowserAfterAConfirmation) {
  SiteSendsOutside("https://help.example/chat");
  CustomerServiceController::OpenPopup();
  // Dismissing the question counts as a no, so nothing may have been launched yet.
  TapBackground();
  EXPECT_TRUE(Notes.isEmpty());
  StartChat();
  // With an empty address the site's own one is missing, and the second entry in Notes is the
  // /chat page of the test server instead.
  SiteSendsOutside("");
  StartChat();
  EXPECT_EQ(Notes, (QStringList{"https://help.example/chat", Server.Url() + "/chat"}));
  EXPECT_FALSE(Find("TitleText"));
}

TEST_F(CustomerServiceTest, AMailAddressOpensTheMailProgram) {
  LobbyGameListData::Instance().SiteData = PublicConfig{.CustomerServiceUrl = "mailto:help@site.example"};
  StartChat();
  EXPECT_EQ(Notes, QStringList{"mailto:help@site.example"});
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}

TEST_F(CustomerServiceTest, AnAddressThatMayNotBeOpenedSaysSo) {
  // A file address is turned down before it reaches the launcher, and the visitor sees a general
  // error.
  SiteSendsOutside("file:///etc/passwd");
  StartChat();
  EXPECT_TRUE(Notes.isEmpty());
  EXPECT_EQ(TextOf("ContentText"), "Something went wrong. Please try again.");
}

TEST_F(CustomerServiceTest, WithoutSiteDataThePageOpensOverTheErrorPage) {
  Dialogs().ShowHttpErrorStatusWnd(503);
  Tap("ContactUsBtn");
  Tap("ComfirmBtn");
  ASSERT_TRUE(WaitForWeb([&] { return Server.CountOf("/chat") > 0; }));
  // The popup has to be a child of the error page, which would otherwise cover it.
  EXPECT_EQ(Dialogs().GetOpenDialogWnd(DialogManager::PopWebviewPromptAssetsName)->parentItem(),
            Dialogs().HttpErrorStatusWndInstance()->Object());
  Tap("CloseButton");
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  EXPECT_TRUE(Notes.isEmpty());
}

TEST_F(CustomerServiceTest, ASiteWithoutAPageShowsNoButtonThatWouldLeadThere) {
  // With this list empty and no address in the site data, there is nowhere to lead. Both the
  // floating button and the contact button must be missing until an address is set below.
  SiteSettingData::Instance().CustomUrl.clear();
  Dialogs().ShowAllFAB(true);
  Dialogs().ShowHttpErrorStatusWnd(503);
  EXPECT_TRUE(Find("TryAgainBtn"));
  EXPECT_FALSE(Find("ContactUsBtn"));
  Dialogs().CloseHttpErrorStatusWnd();
  EXPECT_FALSE(Find("FBACustomService"));

  SiteSendsOutside("https://help.example/chat");
  Dialogs().ShowAllFAB(true);
  EXPECT_TRUE(WaitUntil([&] { return Find("FBACustomService"); }));
  Dialogs().ShowHttpErrorStatusWnd(503);
  EXPECT_TRUE(Find("ContactUsBtn"));
}

TEST_F(CustomerServiceTest, AskingAgainWhileThePopupLoadsOpensNoBrowser) {
  const Task<> first = CustomerServiceController::OpenWebView({});
  // The second request comes while the first is still loading. It has to end without a second
  // popup and must not take the busy popup for a failed one and turn to the browser.
  Await(CustomerServiceController::OpenWebView({}));
  Await(first);
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
  EXPECT_TRUE(Notes.isEmpty());
}

TEST_F(CustomerServiceTest, WithoutABrowserTheErrorPageGivesTheAddressToCopy) {
  // Returning false reports that nothing could open the address. With the assets cleared too,
  // showing the address is what remains.
  OutsideAddress::SetLauncher([](const QUrl&) { return false; });
  Assets.Clear();
  Dialogs().ShowHttpErrorStatusWnd(503);
  Tap("ContactUsBtn");
  Tap("ComfirmBtn");
  ASSERT_TRUE(Says("TitleText", "No browser found"));
  EXPECT_TRUE(TextOf("ContentText").startsWith(Server.Url() + "/chat\n"));
  Save("contact-without-browser");
  Tap("ComfirmBtn");
  // The text shown goes on after the line break, but the clipboard gets the address alone.
  EXPECT_EQ(QGuiApplication::clipboard()->text(), Server.Url() + "/chat");
}

TEST_F(CustomerServiceTest, BeforeAnythingIsDownloadedTheBrowserServes) {
  // Without assets the web popup can't be loaded, so the address goes to the launcher although the
  // site didn't ask for that.
  Assets.Clear();
  StartChat();
  ASSERT_TRUE(WaitUntil([&] { return !Notes.isEmpty(); }));
  EXPECT_EQ(Notes, QStringList{Server.Url() + "/chat"});
}
