/*
 * Exercises the window and the prompt that show web pages, with a real page engine and a local
 * test server behind them. The tests follow a page through its states (loading, ready, failed,
 * empty) and check what the player sees and can do in each, above all that there is a way back.
 * Others check which addresses leave the app, and how presses reach a page that believes itself on
 * a phone or on a desktop. The page runs apart from the test, so a test polls, or asks the page a
 * question, before it trusts what it reads.
 */
#include "shell/web/WebViewWnd.h"

#include "engine/OutsideAddress.h"
#include "localization/MessageLibrary.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "support/fixtures/LobbyFixture.h"
#include "support/player/WebPage.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/loading/UILoading.h"

namespace {

using enum CanvasWebViewHost::PageState;

// The console message carries a made-up secret, so that a test can check that what a page writes
// there doesn't end up in the app's log with its content.
constexpr char kHelp[] = R"(<!DOCTYPE html><meta charset=utf-8><title>Help</title>
<body style="margin:0;padding:24px;background:#F4F6FA;color:#223;font-family:Roboto">
<h2>Help centre</h2><p>A page from the local test server.</p><script>console.error("token=secret")</script>)";
// Must equal the background in kHelp: tests look for this colour on the screen to know that the
// page has really been drawn.
const QColor kHelpColor("#F4F6FA");

// A fragment without head or style of its own, so its look must come from the window. It mixes a
// colour tag that isn't HTML with nested bold text, a table, a relative link and Hindi and Thai
// text.
constexpr char kRules[] =
    R"(<h2>Rules</h2><p>One bonus for each player and day. <color=#F5C451>Read <b>all</b> of it.</color></p>
<table><tr><th>Level</th><th>Turnover</th></tr><tr><td>1</td><td>×1</td></tr><tr><td>2</td><td>×3</td></tr></table>
<p>नियम पढ़ें · อ่านกติกา · <a href="/more">More</a></p>)";

// A page for phones. Each row reacts to another kind of touch event, which it then cancels. "heard" lists the
// reactions.
constexpr char kPhonePage[] = R"(<!DOCTYPE html><meta charset=utf-8>
<style>body{margin:0;background:#00f}body>*{display:block;width:100%;height:60px;border:0}</style>
<div id=viewer></div><div id=button></div><div id=list></div><div id=old></div>
<iframe id=frame srcdoc="<body style='height:60px;background:#0f0'><script>parent.listen(document.body, 'frame', ['touchend'])</script>">
</iframe><input id=field><div id=plain></div>
<script>
heard = [];
function listen(item, name, types) {
  for (const type of types) item.addEventListener(type, event => {
    event.preventDefault();
    heard.push(`${name} ${type}`);
  });
}
listen(viewer, 'viewer', ['touchend', 'click']);
listen(button, 'button', ['touchend', 'mouseup', 'click']);
listen(list, 'list', ['mousedown', 'touchend']);
old.ontouchstart = ({ touches: [touch] }) => heard.push(`old at ${touch.clientX} ${touch.clientY - old.offsetTop}`);
field.onfocus = () => heard.push('field');
plain.onclick = () => heard.push('plain');
</script>)";

// A page that doesn't scroll as a whole, in which a card can be dragged.
constexpr char kStillPage[] = R"(<!DOCTYPE html><meta charset=utf-8>
<style>body{margin:0;background:#00f;font-size:30px}div,input{width:100%;height:60px;margin:0}</style>
<div id=words>Order number 12345678</div><input id=slider type=range value=0><div id=card></div><div>More words</div>
<script>
document.addEventListener('touchmove', event => event.preventDefault(), { passive: false });
document.addEventListener('touchend', () => ++drags);
drags = way = 0;
card.addEventListener('touchmove', event => {
  event.preventDefault();
  way = event.touches[0].clientX;
});
</script>)";

struct WebViewWndTest : LobbyFixture {
  WebViewWndTest() { Serve("/help", kHelp); }
  // Some tests install a launcher that refers to their local list, which is gone once the test
  // body ends.
  ~WebViewWndTest() override { OutsideAddress::SetLauncher(nullptr); }

  void Serve(const QByteArray& path, const QByteArray& html) {
    Server.Reply(path, {.Body = html, .ContentType = "text/html"});
  }
  // Throws when no web view appears, because a function that returns a reference can't use ASSERT.
  // The reference belongs to the window open now, so tests call this again after closing one.
  CanvasWebViewHost& Host() {
    if (!WaitUntil([&] { return Screen.Find("WebViewHost"); })) throw std::runtime_error("no web view");
    return *Screen.Find<CanvasWebViewHost>("WebViewHost");
  }
  // Taps each row of the page for phones, and returns what the rows have done.
  std::string TapPhoneRows() {
    // Rows are 60 high, so adding 30 hits the middle: row 4, the frame, is tapped at y = 270 of
    // the page.
    const auto row = [&](int number) { return Host().mapToScene(QPointF(200, 60 * number + 30)); };
    // The frame has its own document, which loads later than the page around it. Its green shows
    // that it is there to be tapped.
    EXPECT_TRUE(IsDrawn(Screen.Window, row(4).toPoint(), Qt::green));
    for (int number = 0; number < 7; ++number) Screen.Finger.Tap(row(number));
    // The last row tapped is "plain", so once it has reacted the reactions of the rows before it
    // are in the list as well.
    EXPECT_TRUE(PageComesTo(Host(), "heard.includes('plain')"));
    return AskPage(Host(), "heard.join(', ')").toStdString();
  }
  // Takes the first request for the path. The page must have been requested already, because the
  // result of the search is used without a check.
  QByteArray UserAgentOf(const QByteArray& path) const {
    return std::ranges::find(Server.Requests(), path, &TestServer::Received::Path)->Headers["user-agent"];
  }
};

}  // namespace

TEST_F(WebViewWndTest, ShowsAnAddressBelowPopupsAndClosesByItsButtonOnly) {
  int closed = 0;
  OpenPlainWnd(LobbyWindows::QNAWndAssets);
  ASSERT_TRUE(Reaches("QNAWnd"));
  // Both an address and HTML are given, and the address wins.
  Await(Lobby().OpenWebViewWnd(Server.Url() + "/help", "<p>ignored</p>", [&] { ++closed; }, "Help"));
  ASSERT_TRUE(Reaches("WebViewWnd"));
  EXPECT_TRUE(IsDrawn(Screen.Window, {200, 600}, kHelpColor));
  EXPECT_EQ(Screen.Find<TextItem>("TitleText")->Text(), "Help");
  EXPECT_FALSE(FloatingLayer::IsShown());
  // This window presents itself as a desktop browser, unlike the prompt, whose agent names a
  // phone.
  EXPECT_FALSE(UserAgentOf("/help").contains("Moto G"));
  EXPECT_FALSE(Log.join(' ').contains("secret"));
  Screen.Save("web/window-address");

  UIGlobal::DialogManager().ShowPopPrompt({.Content = "Above the page"});
  // The page has to be hidden while a popup is open, or it would cover the popup, and it must come
  // back when the popup is closed.
  ASSERT_TRUE(WaitUntil([&] { return !Host().IsPageShown(); }));
  UIGlobal::DialogManager().ClearAllPopupDialog();
  ASSERT_TRUE(WaitUntil([&] { return Host().IsPageShown(); }));

  Swipe({350, 500}, {-300, 0});
  // A sideways swipe is a gesture for the page here. The count stays at 3, with the web window
  // still on top of the other two.
  EXPECT_EQ(Lobby().CanvasWndCount(), 3);
  Screen.Tap("BackButton");
  EXPECT_EQ(closed, 1);
  EXPECT_TRUE(Lobby().IsCurrentWnd("QNAWnd"));
  EXPECT_TRUE(WaitUntil(FloatingLayer::IsShown));
}

TEST_F(WebViewWndTest, APageThatHangsHoldsTheOverlayForFifteenSeconds) {
  Server.Reply("/hangs", {.NeverAnswers = true});
  Clock::Instance().SetManual(UtcTime());
  Await(Lobby().OpenWebViewWnd(Server.Url() + "/hangs", {}));
  // The clock may move only after the request is out, so that the time limit is already running
  // when it is advanced.
  ASSERT_TRUE(WaitForWeb([&] { return Server.CountOf("/hangs") > 0; }));
  Clock::Instance().Advance(14'999);
  // One millisecond before the limit the overlay still takes the tap, so the window stays open.
  Screen.Tap("BackButton");
  EXPECT_TRUE(Lobby().IsCurrentWnd("WebViewWnd"));
  // The remaining millisecond completes 15,000, and the rest lets the overlay finish uncovering.
  // The page is still loading, but Back now works.
  Clock::Instance().Advance(1 + ScreenTransition_Wipe::kUncoverMilliseconds);
  EXPECT_EQ(Host().GetPageState(), Loading);
  Screen.Tap("BackButton");
  EXPECT_TRUE(Lobby().IsCurrentWnd("LobbyHomeWnd"));
}

TEST_F(WebViewWndTest, APageWhoseLastScriptHangsShowsAfterFifteenSecondsIfThereIsSomethingToSee) {
  Server.Reply("/hangs", {.NeverAnswers = true});
  Serve("/words", "<p>Words</p><script src=/hangs?words></script>");
  Serve("/empty", "<p></p><script src=/hangs?empty></script>");
  // The web engine draws nothing of this page before its style has come.
  Serve("/bare", "<link rel=stylesheet href=/hangs?style><p>Words</p><script src=/hangs?bare></script>");
  Clock::Instance().SetManual(UtcTime());
  // Requests to /hangs add up over the pages, whatever their query: the test waits for 1, then 2,
  // then 4, as the last page has a hanging style besides its script.
  int hanging = 0;
  for (const auto& [path, scripts, state] :
       {std::tuple("/words", 1, Ready), {"/empty", 1, Loading}, {"/bare", 2, Loading}}) {
    Lobby().OpenWebViewWndByUrl(Server.Url() + path);
    hanging += scripts;
    ASSERT_TRUE(WaitForWeb([&] { return Server.CountOf("/hangs") == hanging; })) << path;
    Clock::Instance().Advance(14'999);
    // The question goes to the page and back, so anything the page reported before it has arrived
    // when the state is read.
    AskPage(Host(), "1");
    EXPECT_EQ(Host().GetPageState(), Loading) << path;
    Clock::Instance().Advance(1 + ScreenTransition_Wipe::kUncoverMilliseconds);
    // Each poll moves the manual clock on by half a second, since timers in the window would
    // otherwise stand still while the test waits.
    const auto hasCome = [&, state = state] {
      Clock::Instance().Advance(500);
      return Host().GetPageState() == state;
    };
    EXPECT_TRUE(WaitForWeb(hasCome)) << path;
    // For a page that stays in Loading the wait above is over at once. This round trip gives a
    // wrong change to Ready the time to show itself.
    AskPage(Host(), "1");
    EXPECT_EQ(Host().GetPageState(), state) << path;
    Screen.Tap("BackButton");
  }
}

TEST_F(WebViewWndTest, APageThatFailsSaysSoAndLoadsOnRetry) {
  bool isDown = true;
  // The handler reads isDown at each request, so clearing it later lets the same address succeed
  // on retry.
  Server.Handle([&](auto&) {
    return TestServer::Answer{.Body = kHelp, .ContentType = "text/html", .ClosesUnanswered = isDown};
  });
  Stage::UseLanguage(VersionInfo::Languages::Lang_hi_IN);
  Lobby().OpenWebViewWndByUrl(Server.Url() + "/down", nullptr, "सहायता");
  ASSERT_TRUE(Reaches("WebViewWnd"));
  EXPECT_EQ(Host().GetPageState(), Failed);
  Screen.Save("web/window-failed-hi");
  isDown = false;
  Screen.Tap("RetryButton");
  EXPECT_TRUE(IsDrawn(Screen.Window, {200, 800}, kHelpColor));
}

TEST_F(WebViewWndTest, AServersOwnPageShowsThoughItRefuses) {
  Server.Reply("/refused", {.Status = 403, .Body = "<p>Not in your country</p>", .ContentType = "text/html"});
  Server.Reply("/bare", {.Status = 403, .ContentType = "text/html"});
  Server.Reply("/down", {.Status = 503, .Body = "<p>Bad gateway</p>", .ContentType = "text/html"});
  // A 403 with a body is a page meant for the reader, so it is shown. Without a body there is
  // nothing to show, and a 503 counts as a failure even though it has one.
  for (const auto& [path, state] : {std::pair("/refused", Ready), {"/bare", Failed}, {"/down", Failed}}) {
    Lobby().OpenWebViewWndByUrl(Server.Url() + path);
    ASSERT_TRUE(Reaches("WebViewWnd"));
    EXPECT_EQ(Host().GetPageState(), state) << path;
    Screen.Tap("BackButton");
  }
}

TEST_F(WebViewWndTest, AFileOrAnotherAppOpensOutsideAndLeavesNoEmptyWindow) {
  QStringList launched;
  OutsideAddress::SetLauncher([&](const QUrl& url) { return (launched << url.toString(), true); });
  Server.Reply("/rules.pdf", {.Body = "%PDF-1.4", .ContentType = "application/pdf"});
  // The server answers with a redirect to an address that belongs to another app.
  Server.Reply("/chat", {.Status = 302, .HeaderLines = {"Location: tg://resolve?domain=club"}});
  const QStringList addresses = {Server.Url() + "/rules.pdf", Server.Url() + "/chat",
                                 "mailto:help@site.example"};
  for (const QString& address : addresses) {
    Lobby().OpenWebViewWndByUrl(address);
    // What is launched is the address that was asked for, also for /chat, and not the target of
    // its redirect.
    ASSERT_TRUE(WaitForWeb([&] { return launched.contains(address); })) << address.toStdString();
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  }
  DialogManager& dialogs = UIGlobal::DialogManager();
  Await(dialogs.ShowPopWebviewPrompt(addresses[0]));
  ASSERT_TRUE(WaitForWeb([&] { return dialogs.DialogBoxCount() == 0; }));
  // The comparison covers order and number: each address is launched once by the window, and the
  // first once more by the prompt.
  EXPECT_EQ(launched, addresses + addresses.first(1));
}

TEST_F(WebViewWndTest, WithoutAPageToShowThereIsStillAWayBack) {
  Stage::UseLanguage(VersionInfo::Languages::Lang_th_TH);
  // A file address and a script address count as failed pages and are not loaded, yet the window
  // still opens with a notice and a working Back button.
  for (const auto& [url, state] :
       {std::pair("file:///etc/passwd", Failed), {"javascript:alert(1)", Failed}, {"", Empty}}) {
    Lobby().OpenWebViewWndByUrl(url);
    ASSERT_TRUE(Reaches("WebViewWnd"));
    EXPECT_EQ(Host().GetPageState(), state) << url;
    EXPECT_TRUE(Screen.Find("WebPageNotice"));
    if (state == Empty) Screen.Save("web/window-empty-th");
    Screen.Tap("BackButton");
    EXPECT_TRUE(Lobby().IsCurrentWnd("LobbyHomeWnd"));
  }
  Await(UIGlobal::DialogManager().ShowPopWebviewPrompt({}));
  Screen.Tap("CloseButton");
  EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 0);
}

TEST_F(WebViewWndTest, APageLeadsToAnotherAppOnlyAfterATapAndOpensNewWindowsInPlace) {
  QStringList launched;
  OutsideAddress::SetLauncher([&](const QUrl& url) { return (launched << url.toString(), true); });
  Serve("/pay", R"(<body style="margin:0;background:#00f"><style>a{display:block;height:200px}</style>
    <a id=app href="upi://pay?am=5">app</a><a href="/help" target=_blank>help</a>)");
  Lobby().OpenWebViewWndByUrl(Server.Url() + "/pay");
  ASSERT_TRUE(Reaches("WebViewWnd"));
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 200}, Qt::blue));
  // A click made by script is not a tap by the player. The scheme in the log shows that the
  // attempt has been dealt with, so the empty list afterwards means a refusal and not merely a
  // delay.
  Host().ExecuteJavaScript("app.click()");
  ASSERT_TRUE(WaitForWeb([&] { return Log.join(' ').contains("\"upi\""); }));
  EXPECT_TRUE(launched.isEmpty());

  // Even after a real tap the other app is opened only once the player has confirmed it.
  Screen.Finger.Tap({200, 200});
  ASSERT_TRUE(WaitForWeb([&] { return Screen.Find("PageConfirmButton"); }));
  EXPECT_TRUE(launched.isEmpty());
  Screen.Tap("PageConfirmButton");
  EXPECT_EQ(Host().GetPageState(), Ready);
  // The second link asks for a new window, but the help page must replace this one in the same
  // view.
  Screen.Finger.Tap({200, 400});
  EXPECT_TRUE(IsDrawn(Screen.Window, {200, 600}, kHelpColor));
  EXPECT_EQ(launched, QStringList{"upi://pay?am=5"});
}

TEST_F(WebViewWndTest, ShowsHtmlInTheSkinsColoursAndLetsItScroll) {
  Lobby().OpenWebViewWndByHtml(kRules, nullptr, "Rules");
  ASSERT_TRUE(Reaches("WebViewWnd"));
  ASSERT_TRUE(Becomes(Host(), Ready));
  // HTML from the app leaves the floating layer visible, whereas a page opened by address hides
  // it.
  EXPECT_TRUE(FloatingLayer::IsShown());
  const QColor text = MessageLibrary::GetColor("com1");
  // Asks the page for its computed style, so the check covers what the engine really applies and
  // not just the text of the style sheet.
  EXPECT_EQ(
      AskPage(Host(), "(s => [s.color, s.fontSize, s.overflow].join(' '))(getComputedStyle(document.body))"),
      QString("rgb(%1, %2, %3) 15px scroll").arg(text.red()).arg(text.green()).arg(text.blue()));
  Screen.Save("web/window-html");
}

TEST_F(WebViewWndTest, ThePromptAsksAsAPhoneAndOpensOnce) {
  DialogManager& dialogs = UIGlobal::DialogManager();
  int closed = 0;
  Await(dialogs.ShowPopWebviewPrompt(Server.Url() + "/help", {}, [&] { ++closed; }));
  // A second prompt while one is open is finished at once and opens nothing, so the first page is
  // the one drawn below.
  EXPECT_TRUE(dialogs.ShowPopWebviewPrompt(Server.Url() + "/other").IsDone());
  EXPECT_FALSE(UILoading::Current()->IsShow());
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, kHelpColor));
  EXPECT_TRUE(UserAgentOf("/help").contains("Moto G (4)"));
  Screen.Save("web/prompt-address");
  // Near the upper edge the tap lands outside the prompt's page, which closes the prompt and runs
  // its callback once.
  Screen.Finger.Tap({200, 4});
  EXPECT_EQ(closed, 1);

  Stage::UseSkin(VersionInfo::Skin::Skin_RedBlack);
  dialogs.ShowPopWebviewPromptByHtml(kRules);
  ASSERT_TRUE(Becomes(Host(), Ready));
  EXPECT_EQ(AskPage(Host(), "document.querySelector('h2').innerText"), "Rules");
  Screen.Save("web/prompt-html");
}

TEST_F(WebViewWndTest, ThePromptsPageHearsAMouseAsTouchesAndActsOnce) {
  Serve("/chat", kPhonePage);
  Await(UIGlobal::DialogManager().ShowPopWebviewPrompt(Server.Url() + "/chat"));
  // A cancelled touchend must suppress the mouse events that would follow, so viewer and button
  // report no click. The list cancels mousedown instead, and then no touchend reaches it. The old
  // handler checks the position: the middle of its row is 200 across and 30 down.
  EXPECT_EQ(TapPhoneRows(),
            "viewer touchend, button touchend, list mousedown, old at 200 30, frame touchend, field, plain");
  UIGlobal::DialogManager().ClearAllPopupDialog();

  // In this window the same page is told that it is on a desktop, so it gets mouse events.
  Lobby().OpenWebViewWndByUrl(Server.Url() + "/chat");
  ASSERT_TRUE(Reaches("WebViewWnd"));
  // Without touch events the rows "old" and "frame" have nothing to react to, and the others hear
  // plain mouse events.
  EXPECT_EQ(TapPhoneRows(), "viewer click, button mouseup, button click, list mousedown, field, plain");
}

TEST_F(WebViewWndTest, AMouseSelectsAndSlidesWhereThePromptsPageDoesNotScroll) {
  Serve("/chat", kStillPage);
  Await(UIGlobal::DialogManager().ShowPopWebviewPrompt(Server.Url() + "/chat"));
  // The page's content ends at y = 240, so blue at 400 shows that the page itself has been drawn.
  ASSERT_TRUE(IsDrawn(Screen.Window, Host().mapToScene(QPointF(200, 400)).toPoint(), Qt::blue));
  int drags = 0;
  const auto drag = [&](QPointF from, QPointF to) {
    Screen.Finger.Press(Host().mapToScene(from));
    // Ten small moves make a drag out of it, where a single jump might pass for a tap.
    for (int step = 1; step <= 10; ++step)
      Screen.Finger.Move(Host().mapToScene(from + (to - from) * step / 10));
    Screen.Finger.Release(Host().mapToScene(to));
    // The page counts the touch that ends each drag, so this also shows that every drag ended
    // exactly once before the results are read.
    EXPECT_TRUE(PageComesTo(Host(), QString("drags == %1").arg(++drags)));
    return AskPage(Host(), "`${getSelection()}, ${slider.value > 80}, ${way}`").toStdString();
  };
  // The results are the selected text, whether the slider is past 80, and the last x that the card
  // has seen. This drag runs along the first row and only selects.
  EXPECT_EQ(drag({2, 20}, {350, 20}), "Order number 12345678, false, 0");
  // The slider lies in the second row, from 60 to 120. Moving it keeps the selection and doesn't
  // reach the card.
  EXPECT_EQ(drag({10, 90}, {350, 90}), "Order number 12345678, true, 0");
  // The slider was released before, so this drag must not move it.
  EXPECT_EQ(drag({350, 150}, {20, 200}), ", true, 20");
}
