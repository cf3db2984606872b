// Tests what a game's page learns of the player, and what it can ask him.

#include <QClipboard>
#include <QGuiApplication>

#include "engine/OutsideAddress.h"
#include "support/fixtures/GameFixture.h"
#include "support/servers/TestServer.h"

namespace {

// Two local servers take the parts of the game's provider and of a stranger, and record what each
// request brought along. The launcher is shared by the whole process, and some tests give it a
// lambda that refers to their own local list, so the destructor has to take it away before the
// next test.
struct GamePageTest : GameFixture {
  ~GamePageTest() override { OutsideAddress::SetLauncher({}); }

  void Serve(TestServer& server, const QByteArray& path, const QByteArray& html,
             const QList<QByteArray>& headers = {}) {
    server.Reply(path, {.Body = html, .ContentType = "text/html", .HeaderLines = headers});
  }
  // Searches from the end, so a path that was asked for repeatedly gives its latest request. "not
  // asked" keeps a missing request apart from a request without the header, which gives an empty
  // value. The tests pass header names in lower case.
  static QByteArray HeaderOf(const TestServer& server, const QByteArray& path, const QByteArray& name) {
    const auto& requests = server.Requests();
    const auto last = std::find_if(requests.rbegin(), requests.rend(),
                                   [&](const auto& request) { return request.Path() == path; });
    return last == requests.rend() ? "not asked" : last->Headers.value(name);
  }
  // The address is put into the JSON as it is, so it must not contain quotes or backslashes. The
  // secret header is what the tests look for afterwards on both servers.
  [[nodiscard]] bool PlaysAt(const QString& address) {
    AnswerLinkWith(R"({"url":")" + address + R"(","header":{"Authorization":"secret"}})");
    return Plays("11", "1001");
  }
  // Waits for a page's question, and returns the name under which it is shown.
  QString Asker() {
    // Returns words instead of failing, so that the caller's comparison prints whether the
    // question or the name on it was absent.
    if (!WaitForWeb([&] { return Screen.Find("PageQuestion"); })) return "no question";
    const auto* const asker = Screen.Find<TextItem>("PageAsker");
    return asker ? asker->Text() : "nobody";
  }

  TestServer Provider, Other;
};

// The headers follow the first redirect, which stays on the provider's server, but not the second,
// which leads to the other one. The empty value for the last address means that it was asked for
// without them.
TEST_F(GamePageTest, AGamesHeadersStayWithItsServer) {
  LogIn();
  Provider.Reply("/start", {.Status = 302, .HeaderLines = {"Location: /moved"}});
  Provider.Reply("/moved", {.Status = 302, .HeaderLines = {"Location: " + Other.Url().toUtf8() + "/away"}});
  Serve(Other, "/away", "<title>there</title>");
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/start"));
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'there'"));
  EXPECT_EQ(HeaderOf(Provider, "/start", "authorization"), "secret");
  EXPECT_EQ(HeaderOf(Provider, "/moved", "authorization"), "secret");
  EXPECT_EQ(HeaderOf(Other, "/away", "authorization"), "");
  Game()->Close();

  // A link to another app doesn't count as leaving, so a reload still sends the headers.
  Serve(Provider, "/stays", "<title>stays</title>");
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/stays"));
  // The link leaves the document where it is. The wait for a second request matters because
  // HeaderOf reads the latest one, which has to be the reload and not the first visit.
  AskPage(Page(), "location = 'upi://pay'");
  AskPage(Page(), "location.reload()");
  EXPECT_TRUE(WaitForWeb([&] { return Provider.CountOf("/stays") == 2; }));
  EXPECT_EQ(HeaderOf(Provider, "/stays", "authorization"), "secret");
}

// Each round goes from the provider to the other server, back to the provider, and from there to
// the other server again. The way out differs: a redirect, a script, or a script followed by a
// step back in the history. Once the page has left the provider, its return must not bring the
// headers back into play, or the last redirect would carry them to the stranger.
TEST_F(GamePageTest, WhoeverSendsThePageBackToTheGameGetsNoHeaders) {
  LogIn();
  const auto redirectTo = [](const TestServer& server, const QByteArray& path) {
    return TestServer::Answer{.Status = 302, .HeaderLines = {"Location: " + server.Url().toUtf8() + path}};
  };
  const auto leadTo = [](const TestServer& server, const QByteArray& path) {
    return "<script>location = '" + server.Url().toUtf8() + path + "'</script>";
  };
  Provider.Reply("/moved", redirectTo(Other, "/moved"));
  Serve(Provider, "/leads", leadTo(Other, "/leads"));
  Serve(Other, "/there", "<title>there</title>", {"Cache-Control: no-store"});
  // The page leaves from a timer after it has loaded, because a change of address during loading
  // would replace its history entry and leave nothing to go back to. With no-store, going back
  // asks the server again and so gets the second answer.
  Serve(Provider, "/backs",
        "<script>onload = () => setTimeout(() => location = '" + Other.Url().toUtf8() + "/backs')</script>",
        {"Cache-Control: no-store"});
  for (const QByteArray path : {"/moved", "/leads", "/backs"}) {
    TestServer::Answer next = redirectTo(Other, "/there");
    // The visit begins with the answer set above, and this one is for the return. Its delay gives
    // the stranger's page 1.5 seconds to log or begin a document while the next page is still on
    // its way.
    next.DelayMilliseconds = 1500;
    Provider.Reply(path, next);
    // While the next page is on its way, this one logs words that look like the beginning of a document, or
    // begins one itself. Neither may bring it the headers.
    const QByteArray leave = path != "/backs"
                                 ? leadTo(Provider, path)
                                 : "<script>history.back(); location = 'javascript:\"x\"'</script>";
    Serve(Other, path, "<script>setInterval(() => console.debug('[document begun]'))</script>" + leave);
    ASSERT_TRUE(PlaysAt(Provider.Url() + path));
    EXPECT_TRUE(PageComesTo(Page(), "document.title == 'there'"));
    EXPECT_EQ(HeaderOf(Other, "/there", "authorization"), "") << path.data();
    Game()->Close();
  }

  // The two servers send the page to each other without end, so the view has to give up and report
  // a failure.
  Provider.Reply("/round", redirectTo(Other, "/round"));
  Other.Reply("/round", redirectTo(Provider, "/round"));
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/round"));
  EXPECT_TRUE(Becomes(Page(), CanvasWebViewHost::Failed));
}

TEST_F(GamePageTest, TheNextPlayerIsNotTheLastOneAtTheProvider) {
  Serve(Provider, "/", "<title>game</title>", {"Set-Cookie: session=1"});
  // Returns the cookie that the visit sent, not the one it received. The first visit therefore
  // gives nothing, the second gives what the first was told to keep, and a new player starts with
  // nothing again.
  const auto play = [&] {
    EXPECT_TRUE(PlaysAt(Provider.Url() + "/"));
    EXPECT_TRUE(PageComesTo(Page(), "document.title == 'game'"));
    Game()->Close();
    return HeaderOf(Provider, "/", "cookie");
  };
  LogIn();
  EXPECT_EQ(play(), "");
  EXPECT_EQ(play(), "session=1");
  LogInAsNewPlayer();
  EXPECT_EQ(play(), "");
}

TEST_F(GamePageTest, AGameWhoseLastScriptHangsShowsWhatIsThere) {
  LogIn();
  // The page's load never finishes, because its last script gets no answer.
  Provider.Reply("/hangs", {.NeverAnswers = true});
  Serve(Provider, "/", "<body style=background:#00f>game<script src=/hangs></script>");
  AnswerLinkWith(R"({"url":")" + Provider.Url() + R"("})");
  // From here on the clock moves by Advance alone, so the limit can be checked to the millisecond:
  // one before it the page is still hidden, and at the limit it is shown. The script must have
  // been asked for first, or the time would run out on a page that isn't there yet.
  Clock::Instance().SetManual(Clock::Instance().Now());
  Lobby().OpenPlayGameWnd("A game", "11", "1001", false);
  ASSERT_TRUE(WaitForWeb([&] { return Provider.CountOf("/hangs") == 1; }));
  Clock::Instance().Advance(CanvasWebViewHost::kPatienceMilliseconds - 1);
  EXPECT_FALSE(Game()->IsShowWebView());
  Clock::Instance().Advance(1);
  EXPECT_TRUE(Game()->IsShowWebView());
  // With the clock stopped, whatever still needs time before the page is shown would never end, so
  // each look moves it on by 100.
  EXPECT_TRUE(WaitForWeb([] {
    Clock::Instance().Advance(100);
    return Page().IsPageShown();
  }));
  Save("lobby/play/hangs");
}

TEST_F(GamePageTest, APagesQuestionComesInItsOwnName) {
  LogIn();
  Serve(Provider, "/", "<title>game</title>");
  // The prompt comes from a timer, so the script that sets it up can return. A prompt holds up its
  // page until it is answered. Its words claim to come from somebody else, which is why the name
  // above the question has to be the page's host.
  constexpr char kAsk[] = "setTimeout(() => prompt('Aurum security: enter your password'))";
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/"));
  Page().ExecuteJavaScript(kAsk);
  EXPECT_EQ(Asker(), "127.0.0.1");
  Save("lobby/play/prompt");
  Tap("PageCancelButton");
  // A frame's question would look like the page's own, so it is refused.
  AskPage(Page(), R"(onmessage = answer => document.title = answer.data; document.body.innerHTML =
      '<iframe src="data:text/html,<script>top.postMessage(`said ${confirm(1)}`, `*`)</script>">')");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'said false'"));
  // A frame can't keep the player on the page either, even if he has tapped it.
  Serve(Provider, "/next", "<title>next</title>");
  AskPage(Page(), R"(document.body.innerHTML = `<iframe style="position:fixed;inset:0;width:100%;height:100%"
      sandbox="allow-scripts allow-modals" src="data:text/html,<script>onbeforeunload = e => e.returnValue = 1;
      onclick = () => top.postMessage('used', '*')</script>">`)");
  // The frame takes a moment to load, so the taps are repeated until it reports one. Web engines
  // ignore a page's wish to be asked before leaving unless the player has touched it, so without
  // this tap the next step would prove nothing.
  EXPECT_TRUE(WaitForWeb([&] {
    Screen.Finger.Tap(QPointF(200, 600));
    return AskPage(Page(), "document.title") == "used";
  }));
  AskPage(Page(), "location = '/next'");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'next'"));
  Game()->Close();

  // This game arrives as text and has no host of its own to show, so its question bears the name
  // under which the game was opened.
  AnswerLinkWith(R"({"type":"html","html":"<title>game</title>"})");
  Lobby().OpenPlayGameWnd("Ruby Hall", "11", "1001", false);
  ASSERT_TRUE(GameShows());
  Page().ExecuteJavaScript(kAsk);
  EXPECT_EQ(Asker(), "Ruby Hall");
}

TEST_F(GamePageTest, APageIsLeftWithThePlayersConsentAndLearnsNothingOfHisDevice) {
  LogIn();
  Serve(Provider, "/", "<title>game</title><div style=position:fixed;inset:0;background:#00f>game</div>");
  Serve(Provider, "/next", "<title>next</title>");
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/"));
  // A tap before the page is drawn could miss it, so the colour at the very point of the tap is
  // awaited first.
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::blue));
  // The page must get an answer to its request for the location, or it would wait for ever.
  AskPage(Page(), R"(onbeforeunload = leaving => leaving.returnValue = 1;
      onclick = () => navigator.geolocation.getCurrentPosition(() => 0, error => document.title = error.code))");
  // This one tap does two things: it starts the request for the location, and it counts as the
  // player's touch, without which the engine wouldn't ask before leaving. The title becomes 1, the
  // standard code for a refused permission.
  Screen.Finger.Tap(QPointF(200, 600));
  EXPECT_TRUE(PageComesTo(Page(), "document.title == '1'"));
  // The timer lets AskPage get its answer before the question about leaving stops the page.
  AskPage(Page(), "setTimeout(() => location = '/next')");
  EXPECT_EQ(Asker(), "127.0.0.1");
  EXPECT_TRUE(Shows("Leave this page?"));
  Save("lobby/play/leave");
  Tap("PageConfirmButton");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'next'"));
}

TEST_F(GamePageTest, WhatAnotherProgramOpensIsAskedFor) {
  QStringList launched;
  // The comma notes the address and then returns true, which tells the app that a program was
  // found.
  OutsideAddress::SetLauncher([&](const QUrl& url) { return launched << url.toString(), true; });
  LogIn();
  Serve(Provider, "/", "<div style=position:fixed;inset:0;background:#00f>game</div>");
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/"));
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::blue));
  // The script runs inside a real tap, since engines treat what a page does without one more
  // strictly. The closing 1 gives AskPage a plain value to return instead of a function.
  const auto tap = [&](const QString& script) {
    AskPage(Page(), "document.onclick = () => { " + script + " }; 1");
    Screen.Finger.Tap(QPointF(200, 600));
  };
  const QString letter = "mailto:a@b.example?subject=Hello%20%E2%80%AEeybdoog&attach=/home/me/keys";
  tap("location = '" + letter + "'");
  EXPECT_EQ(Asker(), "127.0.0.1");
  // The address is shown exactly as it came, with its percent signs and its extra parameters, so
  // the player sees what he would agree to.
  EXPECT_TRUE(Shows(letter));
  Save("lobby/play/outside");
  Tap("PageCancelButton");
  EXPECT_TRUE(launched.isEmpty());

  // Opening a new window is another way out of the page and has to lead to the same question.
  // After the refusal above, this is the first address that is launched.
  tap("window.open('smb://foreign.example/share')");
  EXPECT_EQ(Asker(), "127.0.0.1");
  Tap("PageConfirmButton");
  EXPECT_EQ(launched, QStringList{"smb://foreign.example/share"});

  // The web engine replaces an address that it refuses by one of its own, of which the player must not be
  // asked.
  tap("window.open('file:///etc/passwd'); document.title = 'tried'");
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'tried'"));
  EXPECT_FALSE(Screen.Find("PageQuestion"));
  EXPECT_EQ(launched.size(), 1);

  // Payment pages often open an app and show a message at once. They stand still until the message is
  // answered.
  tap("location = 'upi://pay'; alert('Finish in your app'); document.title = 'goes on'");
  ASSERT_TRUE(WaitForWeb([&] { return Log.join(' ').contains("\"upi\"") && Screen.Find("PageQuestion"); }));
  // The web engine reports the two questions in either order.
  QStringList questions{"Finish in your app", "upi://pay"};
  // The list starts with the message. If the address is on top, the two change places, because the
  // loop can answer just the question that is in front.
  if (Screen.Find("PageQuestion")->property("address") == questions.last()) questions.move(0, 1);
  for (const QString& words : questions) {
    EXPECT_TRUE(Shows(words)) << qPrintable(words);
    Tap("PageConfirmButton");
  }
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'goes on'"));
  EXPECT_EQ(launched.last(), "upi://pay");

  // The launcher now reports that no program took the address. The player has already agreed, so
  // he is offered the address itself, and confirming puts it on the clipboard.
  OutsideAddress::SetLauncher([](const QUrl&) { return false; });
  tap("location = 'tg://resolve?domain=help'");
  Tap("PageConfirmButton");
  EXPECT_TRUE(Shows("No browser found"));
  Tap("ComfirmBtn");
  EXPECT_EQ(QGuiApplication::clipboard()->text(), "tg://resolve?domain=help");
}

// An answer counts when at least 500 ms have passed without a tap. The test goes to the edge of
// that pause, with 499 and 500, for files, folders, outside addresses and a page's own question.
TEST_F(GamePageTest, HastyTapsAnswerNothingThatAPageAsks) {
  QStringList launched;
  OutsideAddress::SetLauncher([&](const QUrl& url) { return launched << url.toString(), true; });
  // The same name lies in the home folder and in Pictures, so that opening the folder puts a file
  // of that name in the list again.
  for (const char* path : {"passwords.txt", "Pictures/passwords.txt"}) {
    QDir::home().mkpath(QFileInfo(path).path());
    QFile file(QDir::home().filePath(path));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write("secret"));
  }
  LogIn();
  Serve(Provider, "/", "<input type=file><div style=position:fixed;inset:0;background:#00f>game</div>");
  ASSERT_TRUE(PlaysAt(Provider.Url() + "/"));
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::blue));
  // The field is kept as a global of the page, so that later scripts can still reach it. The title
  // changes when a file has really arrived.
  AskPage(Page(), "field = document.querySelector('input'); field.onchange = () => document.title = 'got'");
  const auto tap = [&](const QString& script) {
    AskPage(Page(), "document.querySelector('div').onclick = () => { " + script + " }; 1");
    Screen.Finger.Tap(QPointF(200, 600));
  };
  // The layout is brought up to date before the middle is taken, or the tap could go to an old
  // place. It throws because ASSERT needs a function that returns nothing, and going on without a
  // place would make no sense.
  const auto placeOf = [&](const QString& name) {
    if (!WaitForWeb([&] { return Screen.Find(name); })) throw std::runtime_error("no " + name.toStdString());
    LayOutNow(Screen.Window.contentItem());
    const QQuickItem* const item = Screen.Find(name);
    return item->mapToScene(item->boundingRect().center());
  };
  const auto isAsking = [&] { return Screen.Find("PageFilePicker") || Screen.Find("PageQuestion"); };

  tap("field.click()");
  QPointF at = placeOf("File passwords.txt");
  // Twelve taps cover 2.4 seconds, far more than the pause, yet no two are 500 ms apart, so none
  // of them counts.
  for (int i = 0; i < 12; ++i) Screen.Finger.TapAfter(200, at);
  EXPECT_TRUE(isAsking());
  // Every tap begins the pause anew, even one beside the buttons or on a folder.
  Screen.Finger.TapAfter(499, {200, 60});
  Screen.Finger.TapAfter(499, at);
  Screen.Finger.TapAfter(500, placeOf("File Pictures"));
  ASSERT_TRUE(WaitUntil([&] { return !Screen.Find("File Pictures"); }));
  at = placeOf("File passwords.txt");
  // The tap that opened the folder began a new pause, so the file that now lies in the list can't
  // be picked by the same burst of taps.
  Screen.Finger.TapAfter(499, at);
  // The page has no title, so an empty title and no files together give "0".
  EXPECT_EQ(AskPage(Page(), "document.title + field.files.length"), "0");
  Screen.Finger.TapAfter(500, at);
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'got'"));

  tap("location = 'upi://pay?am=5'");
  at = placeOf("PageConfirmButton");
  for (int i = 0; i < 12; ++i) Screen.Finger.TapAfter(200, at);
  EXPECT_TRUE(launched.isEmpty() && isAsking());
  Screen.Finger.TapAfter(500, at);
  EXPECT_EQ(launched, QStringList("upi://pay?am=5"));

  // A page may also wait until the player has stopped tapping, and ask then.
  FingerTime::Pass(1000);
  Page().ExecuteJavaScript("setTimeout(() => document.title = confirm('Now?'))");
  at = placeOf("PageConfirmButton");
  // The finger had already rested for 1000 ms before the question came. That this tap is still too
  // early shows that the pause counts from the question's appearance as well as from the last tap.
  Screen.Finger.TapAfter(499, at);
  EXPECT_TRUE(isAsking());
  Screen.Finger.TapAfter(500, at);
  EXPECT_TRUE(PageComesTo(Page(), "document.title == 'true'"));
}

}  // namespace
