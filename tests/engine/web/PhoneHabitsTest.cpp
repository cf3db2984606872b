// Tests habits of phone browsers on which other makers' pages rely.

#include <QClipboard>
#include <QGuiApplication>

#include "support/fixtures/ApiFixture.h"
#include "support/player/WebPage.h"
#include "support/stage/Stage.h"

namespace {

// Buttons and frames cover the whole page, so that a tap anywhere meets them.
constexpr char kStyle[] = R"(<!DOCTYPE html><style>
    button, .frame { position: fixed; inset: 0; width: 100%; height: 100%; border: 0; background: #00f }</style>)";
// The frame has the class that kStyle stretches over the page, and its address is the one for
// which Show's handler sends the second text.
constexpr char kFrame[] = "<iframe class=frame src=/inside></iframe>";

// Show has to come first in a test, since it installs the answers of the server and opens the
// page. TapPage and Arrival then act on whatever is shown, and one view serves all the cases of a
// test, one after another.
struct PhoneHabitsTest : ApiFixture {
  void TapPage() {
    // The blue of kStyle at the point of the tap proves that a button or frame is drawn there. A
    // failed check leaves only this method, so the caller goes on and fails by its own
    // expectation.
    ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::blue));
    // The answer is not used. The page just has to run a script before the finger comes down.
    AskPage(Page, "1");
    Screen.Finger.Tap(QPointF(200, 600));
  }
  // Shows a page. The second text is the content of a frame in it.
  void Show(const QByteArray& page, const QByteArray& inside = {}) {
    // The texts are captured by value, because the handler goes on answering after Show has
    // returned. Every path but /inside gets the page itself, also the / that some cases fetch to
    // let time pass before they navigate.
    Server.Handle([=, this](const TestServer::Received& request) {
      // The browser itself sends sec-fetch-dest: "document" for a whole view, "iframe" for a frame
      // and "empty" for a fetch. A form posted to a new window gives "POST document order=7",
      // while a GET has no body and ends in the space, as "GET document ".
      if (request.Path() == "/there")
        arrival_ = request.Method + ' ' + request.Headers["sec-fetch-dest"] + ' ' + request.Body;
      return TestServer::Answer{.Body = kStyle + (request.Path() == "/inside" ? inside : page),
                                .ContentType = "text/html"};
    });
    // The handler must be in place before the view asks for the page.
    Page.ShowUrl(Server.Url() + "/page");
  }
  // Taps the page and returns how that has led to /there: the method, the kind of place that it opened in,
  // and the body.
  std::string Arrival() {
    // What an earlier case left here would end the wait at once. If nothing arrives, the result is
    // an empty string, which matches no case.
    arrival_.clear();
    TapPage();
    WaitForWeb([&] { return !arrival_.isEmpty(); });
    return arrival_.toStdString();
  }

  Stage Screen;
  // This reference points into the scene that Screen builds, so Screen must stay declared before
  // it: members are initialised in the order of their declaration.
  CanvasWebViewHost& Page =
      *Screen.Make("SceneObject { anchors.fill: parent; WebPage { anchors.fill: parent } }")
           ->findChild<CanvasWebViewHost*>("WebViewHost");

 private:
  QByteArray arrival_;
};

TEST_F(PhoneHabitsTest, WhatWantsAWindowOfItsOwnTakesTheView) {
  // The one field gives the body order=7. The arguments add attributes to the form and to its
  // button, and scripts in them use backticks because the attributes are in single quotes.
  const auto form = [](const QByteArray& form, const QByteArray& button = {}) {
    return "<form method=post action=/there " + form + "><input name=order value=7><button " + button +
           ">game</button></form>";
  };
  // Both names lead to the same server, but to the browser they are different origins, so the page
  // and this frame cannot reach into each other's documents.
  const QByteArray fromOtherServer = QByteArray(kFrame).replace(
      "/inside", Server.Url().replace("127.0.0.1", "localhost").toUtf8() + "/inside");
  const QByteArray named = "<iframe name=named></iframe>";
  // Each case has the expected result of Arrival, the page, and the content of its frame, which
  // stays empty where the page has no /inside.
  const struct {
    const char* Arrival;
    QByteArray Page, Inside;
  } cases[] = {
      {"GET document ",
       "<button onclick='w = window.open(``); fetch(`/`).then(() => w.location = `/there`)'>game"},
      {"GET document ",
       "<button onclick='w = window.open(`about:blank`, `pay`, `width=300`); w.document.write(`Wait`);"
       "fetch(`/`).then(() => w.location = `/there`)'>game"},
      {"POST document order=7", form("target=_blank")},
      {"POST document order=7", form("target=pay onsubmit='window.open(``, `pay`)'")},
      {"POST document order=7", form("", "formtarget=_blank")},
      {"POST document order=7", "<base target=_blank>" + form("onsubmit='event.stopPropagation()'")},
      {"POST document order=7",
       form("onsubmit='event.preventDefault(); this.target = `_blank`; this.submit()'")},
      {"POST document order=7",
       "<script>onload = () => document.write(`" + (kStyle + form("target=_blank")) + "`)</script>"},
      {"POST document order=7", kFrame, form("target=_blank")},
      {"POST document order=7", fromOtherServer, form("target=_blank")},
      // The page sends the form itself, and must find its target unchanged.
      {"POST empty _blank",
       form("target=_blank onsubmit='event.preventDefault();"
            "setTimeout(() => fetch(`/there`, { method: `POST`, body: this.target }))'")},
      {"POST iframe order=7", named + form("target=named")},
      // Here form and frame are in a web component.
      {"POST iframe order=7",
       "<div id=box></div><script>box.attachShadow({ mode: 'open' }).innerHTML = `" + (kStyle + named) +
           form("target=named onsubmit='event.preventDefault(); this.submit()'") + "`</script>"},
      {"GET iframe ", named + kFrame, "<button onclick='window.open(`/there`, `named`)'>game"},
      // This frame may not navigate the page around it.
      {"GET document ", QByteArray(kFrame).replace("src", "sandbox='allow-scripts allow-popups' src"),
       "<button onclick='window.open(`/there`)'>game"},
  };
  for (const auto& [arrival, page, inside] : cases) {
    Show(page, inside);
    // The first wrong arrival ends the whole test, and the message shows the page and frame that
    // caused it.
    ASSERT_EQ(Arrival(), arrival) << page.data() << inside.data();
  }

  // A page that was loaded from text may only follow links, so its form becomes a GET.
  Page.ShowHtml(kStyle + form("target=_blank").replace("/there", Server.Url().toUtf8() + "/there"));
  // A GET carries order=7 in the address and not in the body, so nothing follows the last space.
  EXPECT_EQ(Arrival(), "GET document ");
}

TEST_F(PhoneHabitsTest, ATapCopiesWhateverThePageDoesWithItsKeys) {
  // A refusal ends up as the title of the outermost page, where the last check of this test can
  // read it, even if the script runs in a frame.
  const QByteArray write =
      "navigator.clipboard.writeText(`code`).catch(error => top.document.title = error.name)";
  const QByteArray button = "<button onclick='" + write + "'>game</button>";
  QClipboard& clipboard = *QGuiApplication::clipboard();
  // The button stands in the page, in a frame, in a modal dialog whose input has the focus, and in
  // a page that catches the copy events first and puts its own text in.
  const std::pair<QByteArray, QByteArray> cases[] = {
      {button, {}},
      {kFrame, button},
      {"<dialog><input autofocus>" + button +
           "</dialog><script>document.querySelector('dialog').showModal()</script>",
       {}},
      {button +
           "<script>for (const name of ['beforecopy', 'copy']) document.addEventListener(name, event => {"
           "event.preventDefault(); event.clipboardData.setData('text/plain', 'mine') }, true)</script>",
       {}},
  };
  for (const auto& [page, inside] : cases) {
    // The clipboard outlives each case, so the "code" of the case before would otherwise pass for
    // a new copy.
    clipboard.setText("before");
    Show(page, inside);
    TapPage();
    // Any change ends the wait, so a wrong text such as "mine" is reported by the next check and
    // not as a timeout.
    EXPECT_TRUE(WaitForWeb([&] { return clipboard.text() != "before"; })) << page.data();
    EXPECT_EQ(clipboard.text(), "code") << page.data();
  }
  // This script runs while the page loads, without a tap, and must be refused.
  Show("<script>" + QByteArray(write).replace("code", "untapped") + "</script>");
  EXPECT_TRUE(PageComesTo(Page, "document.title == 'NotAllowedError'"));
  EXPECT_NE(clipboard.text(), "untapped");
}

TEST_F(PhoneHabitsTest, AfterAQuickSwipeOverAPictureOrALinkTheNextTapCounts) {
  // The link lies at the top, the picture from 100 to 200 and the button from 300 down. The title
  // is text, so += appends: a click on the button adds the digit 1, one on the link a 5.
  const QByteArray things =
      "<style>button { top: 300px } a, img { position: fixed; width: 400px; height: 100px; background: #0f0 }"
      "img { top: 100px }</style><a href=#there onclick='top.document.title += 5'>link</a>"
      "<img src='data:image/svg+xml,<svg xmlns=\"http://www.w3.org/2000/svg\"/>'>"
      "<button onclick='top.document.title += 1'>game</button>";
  const std::pair<QByteArray, QByteArray> cases[] = {
      {things, {}},
      {kFrame, things},
      {"<script>onload = () => document.write(`" + (kStyle + things) + "`)</script>", {}},
  };
  // The finger goes down at x = 50, moves in two steps and lifts at once; a length of 200 ends at
  // x = 250.
  const auto swipe = [this](double y, double length) {
    Screen.Finger.Press({50, y});
    for (const double part : {0.5, 1.0}) Screen.Finger.Move({50 + part * length, y});
    Screen.Finger.Release({50 + length, y});
  };
  for (const auto& [page, inside] : cases) {
    Show(page, inside);
    ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::blue));
    // The first swipe crosses the link, the second the picture. Both taps must count and neither
    // swipe may click, which makes the title 11.
    for (const double y : {50, 150}) {
      swipe(y, 200);
      TapPage();
    }
    EXPECT_TRUE(PageComesTo(Page, "document.title == 11")) << page.data();
    // Ten pixels are still a tap, so the link is clicked and its 5 turns 11 into 115.
    swipe(50, 10);
    EXPECT_TRUE(PageComesTo(Page, "document.title == 115"))
        << page.data() << "a finger that moves a little taps";
  }
  // Some carousels prevent the drag themselves, and swallow the click that follows.
  Show(things + R"(<script>addEventListener('dragstart', event => { event.preventDefault();
      addEventListener('click', event => event.stopPropagation(), { capture: true, once: true }) })</script>)");
  ASSERT_TRUE(IsDrawn(Screen.Window, {200, 600}, Qt::blue));
  swipe(50, 200);
  TapPage();
  // If the page saw a dragstart with no click after it, its listener would still be waiting, stop
  // the button's click and leave the title without the 1.
  EXPECT_TRUE(PageComesTo(Page, "document.title == 1")) << "the carousel has swallowed the tap";
  // The page's own drag and drop goes on.
  const auto drags = [&](const QByteArray& thing) {
    // dispatchEvent returns false when a listener has prevented the event, so "true" means that
    // the drag would go on. The picture must exist before the script can send it anything.
    Show(thing);
    const QString drag =
        "document.querySelector('img').dispatchEvent(new DragEvent('dragstart', "
        "{ bubbles: true, cancelable: true }))";
    return PageComesTo(Page, "!!document.querySelector('img')") && AskPage(Page, drag) == "true";
  };
  EXPECT_FALSE(drags("<img>"));
  // A global var becomes a property of window, and one with the name matches must not change the
  // outcome.
  EXPECT_FALSE(drags("<script>var matches = []</script><img>"));
  EXPECT_TRUE(drags("<div draggable=true><img></div>"));
}

TEST_F(PhoneHabitsTest, WhoAsksForTheFullScreenHearsAtOnceThatThereIsNone) {
  Show("<button onclick='this.requestFullscreen().catch(() => document.title = `goes on`)'>game");
  // Browsers grant the full screen only on a user's action, so the request has to come from a tap.
  TapPage();
  EXPECT_TRUE(PageComesTo(Page, "document.title == 'goes on'"));
}

}  // namespace
