/*
 * Checks a window that shows server text either in a label or as a web page inside a scrolling
 * list. IsContainHTML makes that choice, Show waits until the page is ready, and AskPage and
 * PageComesTo then look inside the page while Server records what it requested. The tests follow
 * the page's loading, the height it passes to its host, the touches and wheel turns that move the
 * list around it, and its visibility beside popups. Input is sent only after the page has been
 * drawn, because loading and layout run on their own time.
 */
#include <qpa/qwindowsysteminterface.h>
#include <QBuffer>

#include "data/PlayerInformation.h"
#include "engine/OutsideAddress.h"
#include "shell/popups/DialogManager.h"
#include "support/fixtures/ApiFixture.h"
#include "support/player/WebPage.h"
#include "support/stage/Stage.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/web/BaseCanvasUsedWebviewWnd.h"

namespace {

using enum CanvasWebViewHost::PageState;

// The subclass adds nothing but a registered name by which the scene below can ask for the
// component.
class RulesWnd : public BaseCanvasUsedWebviewWnd {};
REGISTER_COMPONENT(RulesWnd);

struct EmbeddedPageTest : ApiFixture {
  EmbeddedPageTest() {
    QImage green(40, 40, QImage::Format_RGB32);
    green.fill(Qt::green);
    QBuffer png;
    green.save(&png, "PNG");
    // The picture sets a cookie, so a later request would reveal whether it had been kept.
    Server.Reply("/green.png",
                 {.Body = png.data(), .ContentType = "image/png", .HeaderLines = {"Set-Cookie: seen=1"}});
  }

  // ASSERT_TRUE leaves just this helper when it fails; the calling test goes on.
  void Show(const QString& content) {
    window->IsContainHTML(text, content);
    ASSERT_TRUE(Becomes(host, Ready));
  }
  void ShowLongPage() {
    Show("<a href='" + Server.Url() + "/next' style='display:block;height:2000px;background:#00f'></a>");
    // The host's height, the list's range and the drawn pixels follow one another with a delay.
    // Input sent earlier would meet a list that cannot scroll yet or a link that is not there.
    ASSERT_TRUE(WaitForWeb([&] { return host.height() == 2000 && list->Range().y() > 0; }));
    ASSERT_TRUE(IsDrawn(stage.Window, {200, 700}, Qt::blue));
  }

  // Members are built in the order written: the window comes from the stage, and the pointers
  // below from both, so the stage has to stay first.
  Stage stage;
  std::shared_ptr<RulesWnd> window = stage
                                         .Make(R"(WindowFrame {
    component: "RulesWnd"
    ScrollView {
      objectName: "List"
      anchors.fill: parent
      Column {
        width: parent.width
        Label { objectName: "originTextObj" }
        WebPage { width: parent.width }
      }
    }
  })")
                                         ->FindComponent<RulesWnd>();
  TextItem* text = stage.Find<TextItem>("originTextObj");
  ScrollViewItem* list = stage.Find<ScrollViewItem>("List");
  CanvasWebViewHost& host = *window->WebViewHost;
};

}  // namespace

TEST_F(EmbeddedPageTest, OnlyMarkupGoesToTheWebViewAndTheLatestTextWins) {
  // A lone comparison sign, the program's own colour tag and a closing tag without its opening one
  // are not taken for HTML.
  for (const char* plain : {"3 < 4", "<color=#FF0000>red</color>", "a</p>"}) {
    window->IsContainHTML(text, plain);
    EXPECT_EQ(host.GetPageState(), Empty) << plain;
    EXPECT_TRUE(text->isVisible() && !host.isVisible());
  }
  // The page's font does not simply copy the label's: 24 gives 13px, while 15 and 11 both give
  // 15px.
  for (const auto& [textSize, pageSize] : {std::pair(24, "13px"), {15, "15px"}, {11, "15px"}}) {
    QFont font = text->font();
    font.setPixelSize(textSize);
    text->setFont(font);
    // A blank before the tag name still counts as markup. This page is replaced while it loads,
    // and its words must not turn up in the result.
    window->IsContainHTML(text, "< b>replaced</b>");
    EXPECT_EQ(host.GetPageState(), Loading);
    Show("<p>latest</p>");
    EXPECT_EQ(AskPage(host, "document.body.innerText + getComputedStyle(document.body).fontSize"),
              QString("latest") + pageSize);
  }
  // The label gives way to the page and returns with plain text, and the floating layer is shown
  // just when the page is not.
  EXPECT_FALSE(text->isVisible() || FloatingLayer::IsShown());
  window->IsContainHTML(text, "plain again");
  EXPECT_TRUE(text->isVisible() && FloatingLayer::IsShown());
}

TEST_F(EmbeddedPageTest, ServerHtmlGetsNoScriptsNoCookiesAndNoFiles) {
  const QString file = QUrl::fromLocalFile(SourcePath("shipped/app_logo.png")).toString();
  Show(QString(
           R"(<meta http-equiv=refresh content="0;url=%1/away"><img id=near src="/green.png" onload="ran = 1">
    <img id=local src="%2"><script>ran = 2</script><script src="%1/script.js"></script>
    <iframe src="%1/frame"></iframe><video></video>)")
           .arg(Server.Url(), file));
  // Waiting for the allowed picture first gives the forbidden loads their chance to happen. An
  // image that failed also counts as complete, so local does not hold this up.
  EXPECT_TRUE(PageComesTo(
      host, "near.naturalWidth == 40 && local.complete && document.querySelector('video').muted"));
  // "undefined" means that neither the onload nor the script has set ran, and the 0 that the local
  // file gave no picture.
  EXPECT_EQ(AskPage(host, "typeof ran + local.naturalWidth"), "undefined0");
  EXPECT_EQ(AskPage(host, "document.querySelector('iframe').offsetHeight"), "0");

  // The query makes this a new address, so the server is asked again, now after its cookie was
  // offered.
  Show(R"(<img id=again src="green.png?again">)");
  EXPECT_TRUE(PageComesTo(host, "again.naturalWidth == 40"));
  // A visit to /away, /script.js or /frame would also be in this list.
  for (const auto& request : Server.Requests()) {
    EXPECT_EQ(request.Path(), "/green.png");
    EXPECT_FALSE(request.Headers.contains("cookie"));
  }
}

TEST_F(EmbeddedPageTest, WhatIsKeptOfASiteDoesNotTellItWhoComesBack) {
  Server.Reply("/kept.svg", {.Body = R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"/>)",
                             .ContentType = "image/svg+xml",
                             .HeaderLines = {"Cache-Control: max-age=1000"}});
  // The player is set before the page is shown, and the count covers the whole test, so a copy
  // that was kept leaves it unchanged.
  const auto askedWhenSeenBy = [&](const QString& player) {
    PlayerInformation::Instance().SetPlayerData(PlayerInfoData{.Id = player});
    Show("<img id=kept src=/kept.svg>");
    EXPECT_TRUE(PageComesTo(host, "kept.naturalWidth == 40"));
    return Server.CountOf("/kept.svg");
  };
  EXPECT_EQ(askedWhenSeenBy("first"), 1);
  EXPECT_EQ(askedWhenSeenBy("first"), 1);
  // The same player was served from the kept copy, but another one must fetch the picture again,
  // although max-age would still allow its use.
  EXPECT_EQ(askedWhenSeenBy("second"), 2);
  PlayerInformation::Instance().Clear();
}

TEST_F(EmbeddedPageTest, TakesTheHeightOfItsPageWhateverItsSizeAndDoesNotWaitForPictures) {
  ShowLongPage();
  Server.Reply("/slow.png", {.NeverAnswers = true});
  // The comment makes the page three million characters long without adding height. The picture
  // never arrives, so 60 can only come from the div around it.
  Show("<!--" + QString(3'000'000, 'x') + "--><div style='height:60px'><img src='/slow.png'></div>");
  EXPECT_TRUE(WaitForWeb([&] { return host.height() == 60; }));
  // With touch-action none the browser does not pan the page itself, which leaves the finger's
  // movement to the list.
  EXPECT_EQ(AskPage(host, "document.body.style.touchAction"), "none");

  // A picture in the page may claim any height, so the page's own height has a limit.
  Server.Reply("/tall.svg",
               {.Body = R"(<svg xmlns="http://www.w3.org/2000/svg" width="10" height="30000000"/>)",
                .ContentType = "image/svg+xml"});
  Show("<img src='/tall.svg'>");
  EXPECT_TRUE(WaitForWeb([&] { return host.height() == 100'000; }));
}

TEST_F(EmbeddedPageTest, ASentenceStaysOneWithItsBoldWordsLinksAndIcons) {
  // Bold words, picture and link are inline; equal offsets below show that none was moved to a
  // line of its own.
  Show("Get <b>5%</b> more <img src='/green.png'> <a href='/next'>today</a><br>and tomorrow");
  EXPECT_TRUE(PageComesTo(host, "document.images[0].naturalWidth == 40"));
  EXPECT_EQ(AskPage(host, "document.images[0].width"), "40");
  EXPECT_EQ(AskPage(host, "document.querySelector('b').offsetTop - document.querySelector('a').offsetTop"),
            "0");
}

TEST_F(EmbeddedPageTest, GrowsWithWhatThePlayerUnfoldsAndWithLatePictures) {
  Server.Reply("/late.svg", {.Body = R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="900"/>)",
                             .ContentType = "image/svg+xml"});
  Show(
      "<details><summary>More</summary><div style='height:2000px'></div></details>"
      "<img loading=lazy src='/late.svg'>");
  // More than 900 shows that the late picture counts, and less than 2000 that the folded part does
  // not. Unfolded, both add up to over 2900.
  EXPECT_TRUE(WaitForWeb([&] { return host.height() > 900; }));
  EXPECT_LT(host.height(), 2000);
  host.ExecuteJavaScript("document.querySelector('details').open = true");
  EXPECT_TRUE(WaitForWeb([&] { return host.height() > 2900; }));
}

TEST_F(EmbeddedPageTest, AFingerOnThePageMovesTheListAroundIt) {
  ShowLongPage();
  // A drag that no touch began, an unknown type and text that is not JSON must all leave the list
  // at rest.
  for (const char* stray : {R"({"type":"callDrag","deltaY":900})", R"({"type":"other"})", "no JSON"})
    host.OnMessageReceived(stray);
  EXPECT_EQ(list->Velocity(), QPointF());

  // The static keeps one device for the whole run, so repeating the test does not register a
  // second.
  static const auto* const screen = [] {
    auto* const device =
        new QPointingDevice("touch", 77, QInputDevice::DeviceType::TouchScreen,
                            QPointingDevice::PointerType::Finger, QInputDevice::Capability::Position, 1, 0);
    QWindowSystemInterface::registerInputDevice(device);
    return device;
  }();
  double y = 800;
  // The window system reports positions on the screen, so y is converted from the window's own.
  // Synchronous delivery means the event has been handled when the call returns.
  const auto touch = [&](QEventPoint::State state) {
    QWindowSystemInterface::TouchPoint point;
    point.state = state;
    point.pressure = 1;
    point.area = QRectF(stage.Window.mapToGlobal(QPointF(200, y)), QSizeF(2, 2));
    QWindowSystemInterface::handleTouchEvent<QWindowSystemInterface::SynchronousDelivery>(&stage.Window,
                                                                                          screen, {point});
  };
  touch(QEventPoint::Pressed);
  // The list stops being elastic once the page has reported the finger, so moving starts after
  // that.
  ASSERT_TRUE(WaitForWeb([&] { return !list->IsElastic(); }));
  // Each try moves the finger 5 up and then asks the page something trivial, which gives it time
  // to handle the touch and pass it on.
  EXPECT_TRUE(WaitForWeb([&] {
    y -= 5;
    touch(QEventPoint::Updated);
    AskPage(host, "1");
    return list->Offset().y() > 0;
  }));
  touch(QEventPoint::Released);
  EXPECT_TRUE(WaitForWeb([&] { return list->IsElastic(); }));
}

TEST_F(EmbeddedPageTest, TheWheelOverThePageMovesTheListAroundIt) {
  ShowLongPage();
  stage.Finger.Wheel({200, 500}, {0, -120});
  EXPECT_TRUE(WaitUntil([&] { return list->Offset().y() == 120; }));
  // The page is as high as its content, so it has nothing to scroll and the whole 120 goes to the
  // list.
  EXPECT_EQ(AskPage(host, "window.scrollY"), "0");
}

TEST_F(EmbeddedPageTest, AMouseDragsTheListAndItsClickOpensALinkAboveTheText) {
  Server.Reply("/next", {.Body = "<img src=/green.png>", .ContentType = "text/html"});
  ShowLongPage();
  stage.Finger.Press({200, 700});
  // The first 20 may be used up in recognising the drag, so only the 180 between 680 and 500 are
  // demanded.
  for (const double y : {680, 500}) stage.Finger.Move({200, y});
  EXPECT_GE(list->Offset().y(), 180);
  stage.Finger.Release({200, 500});
  // A released list may glide on, and the tap below needs the link at rest under it. The drag
  // itself must not have counted as a click.
  list->StopMovement();
  EXPECT_EQ(Server.CountOf("/next"), 0);

  stage.Finger.Tap({200, 400});
  // The picture is asked for by the opened page, so its request shows that /next was not just
  // fetched but displayed.
  ASSERT_TRUE(WaitForWeb([&] { return Server.CountOf("/green.png") == 1; }));
  EXPECT_TRUE(UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopWebviewPromptAssetsName));
  stage.Tap("CloseButton");
  EXPECT_TRUE(WaitUntil([&] { return host.IsPageShown(); }));
  // The first page still has its link, so the click opened the popup and did not lead this page
  // away.
  EXPECT_EQ(AskPage(host, "document.links.length"), "1");
}

TEST_F(EmbeddedPageTest, ASmallPageAsksAboveAllBeforeItLeadsToAnotherProgram) {
  QString launched;
  OutsideAddress::SetLauncher([&](const QUrl& url) { return !(launched = url.toString()).isEmpty(); });
  // The launcher writes to a local variable by reference. The guard is declared after that
  // variable and so removes the launcher before it goes.
  const auto restore = qScopeGuard([] { OutsideAddress::SetLauncher({}); });
  Show("<a href='mailto:help@site.example' style='display:block;height:50px;background:#00f'></a>");
  ASSERT_TRUE(IsDrawn(stage.Window, {200, 80}, Qt::blue));
  stage.Finger.Tap({200, 80});
  ASSERT_TRUE(WaitForWeb([&] { return stage.Find("PageConfirmButton"); }));
  // The tap alone starts nothing; the address is handed over after the confirmation.
  EXPECT_EQ(launched, "");
  stage.Save("web/question");
  stage.Tap("PageConfirmButton");
  EXPECT_EQ(launched, "mailto:help@site.example");
}

TEST_F(EmbeddedPageTest, APageHidesBelowAPopupUnlessItIsThatPopupsOwn) {
  Show("<p>rules</p>");
  window->SetForceDisable(true);
  EXPECT_FALSE(host.IsPageShown());
  window->SetForceDisable(false);
  EXPECT_TRUE(host.IsPageShown());

  stage.Assets.AddTemplate("RulesPopup", "tests/ui/web/RulesPopup.qml");
  DialogManager& dialogs = UIGlobal::DialogManager();
  // The callback fills this in while the popup loads, and Await returns before it is read. The
  // popup owns the host, so the pointer is not used after the dialogs are cleared.
  CanvasWebViewHost* popupsOwn = nullptr;
  Await(dialogs.LoadDialogInstance("RulesPopup", [&](SceneObject& popup) {
    auto* const body = popup.GetComponent<IWebview>();
    body->SetWebView("<p>terms</p>", 16);
    popupsOwn = body->WebViewHost.Get();
  }));
  // Both must hold at once: the popup's own page is shown while the one below it is hidden.
  EXPECT_TRUE(WaitForWeb([&] { return popupsOwn->IsPageShown() && !host.IsPageShown(); }));
  dialogs.ClearAllPopupDialog();
  EXPECT_TRUE(WaitUntil([&] { return host.IsPageShown(); }));
  EXPECT_FALSE(FloatingLayer::IsShown());
}
