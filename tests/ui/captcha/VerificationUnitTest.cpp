/*
 * Runs the captcha popup against a sandbox server, with a puzzle whose piece is dragged into a
 * gap, a picture whose characters are typed, and a page of numbered markers. The fixture watches
 * the replies for the id of the latest captcha, asks the sandbox for its solution and acts it out
 * by finger or keys. Passed and Closed record the popup's two callbacks. Captchas arrive
 * asynchronously, so a test waits for a page or a new id before it goes on.
 */
#include "ui/captcha/VerificationUnit.h"

#include "core/common/ImageTool.h"
#include "shell/popups/DialogManager.h"
#include "support/servers/SandboxProcess.h"
#include "ui/inputs/FormFixture.h"
#include "ui/loading/UILoading.h"

namespace {

const QString kGet = "/player-api/captcha/get";
const QString kCheck = "/player-api/captcha/check";

// The fixture for tests of captchas. It opens the popup as a login does, and reads the solutions from the
// sandbox.
struct VerificationUnitTest : FormFixture {
  VerificationUnitTest() {
    Globals::ApiSettings().SetBaseURL(Sandbox.Url());
    UIGlobal::DialogManager();
    HearToasts();
    // Only a reply whose data is an object changes Id, and the reply itself is passed on as it
    // was.
    Replies = Globals::ApiSettings().OnResponse.Subscribe([this](Ref<ApiResponse> response) {
      const auto reply = Json::TryRead<JsonValue>(response->BodyUtf8());
      if (reply && (*reply)["data"].IsObject()) Id = (*reply)["data"]["id"].ToText();
      return response;
    });
  }

  void Open() {
    UIGlobal::UILoading().Show();
    UIGlobal::DialogManager().ShowVerificationUnit([this](const QString& id) { Passed << id; },
                                                   [this] { ++Closed; });
    // The wait ends when the loading cover goes, whether a captcha came or the request failed. A
    // failed ASSERT here leaves Open, but not the test that called it.
    ASSERT_TRUE(WaitUntil([] {
      Wait(0);
      return !UIGlobal::UILoading().IsShow();
    }));
  }
  [[nodiscard]] bool Shows(const QString& name) {
    return WaitUntil([&] { return Find(name) != nullptr; });
  }
  [[nodiscard]] bool GetsAnother(const QString& page) {
    // The new id is compared with the one at this moment, so the call must come before the next
    // captcha's reply does.
    const QString before = Id;
    return WaitUntil([&] { return Id != before && !Find(page)->property("locked").toBool(); });
  }
  void Answer(const QString& path, const QString& body) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", body}}));
  }
  JsonValue Solution() const { return Sandbox.Control("GET", "captcha?id=" + Id); }

  // How far the handle must be dragged until the piece lies in its gap.
  double WayToGap() const {
    // The gap is given on a scale of 600 for the picture's width. Piece and handle have ways of
    // different length, so the piece's share of its way is applied to the handle's. With a picture
    // of 300, a piece of 60, a handle of 40 and a gapX of 240: 240 * 300 / 600 = 120, 120 / 240 =
    // 0.5, and 0.5 * 260 = 130.
    const double width = Find("BackgroundImage")->width();
    return double(Solution()["gapX"].ToInt64()) * width / 600 / (width - Find("PuzzleImage")->width()) *
           (width - Find("DragBtn")->width());
  }
  // Drags the handle in twenty steps of 2 ms. The way is measured in the track's own units, since the popup
  // may still be growing.
  void Slide(double way) {
    Window.grabWindow();
    const auto at = [track = Find("DragFrameRect")](double x) { return track->mapToScene({20 + x, 20}); };
    Finger.Press(at(0));
    for (int step = 1; step <= 20; ++step) {
      Wait(2);
      Finger.Move(at(way * step / 20));
    }
    Finger.Release(at(way));
  }

  SandboxProcess Sandbox;
  Subscription Replies;
  QString Id;
  QStringList Passed;
  int Closed = 0;
};

TEST_F(VerificationUnitTest, AMissedGapBringsANewPuzzleAndAHitPasses) {
  Open();
  Save("captcha/slide");
  // A drag to the left leaves the handle at its start and sends no answer, as the single check
  // counted below shows.
  Slide(-30);
  EXPECT_EQ(Find("DragBtn")->x(), 0);
  EXPECT_FALSE(Find("FingerObj"));

  Slide(15);
  ASSERT_TRUE(Shows("FailureResult"));
  Save("captcha/slide-failure");
  // While the failure is shown, dragging and refreshing do nothing: there is still one check, and
  // the second captcha is the one that follows a miss by itself.
  Slide(100);
  Tap("RefreshBtn");
  Wait(VerificationUnit::WaitTime);
  ASSERT_TRUE(GetsAnother("SlidePage"));
  EXPECT_EQ(Sandbox.RequestCount(kGet), 2);
  EXPECT_EQ(Sandbox.RequestCount(kCheck), 1);
  EXPECT_EQ(Find("PuzzleImage")->x(), 0);

  Slide(WayToGap());
  ASSERT_TRUE(Shows("SuccessResult"));
  Save("captcha/slide-success");
  const auto track = Json::Read<CheckCaptchaTrack>(Sandbox.LastRequest(kCheck)["body"].ToText());
  EXPECT_EQ(track.bgImageWidth, Find("BackgroundImage")->width());
  EXPECT_EQ(track.trackList.front().type, "down");
  EXPECT_EQ(track.trackList.back().t, 40);
  // The finger moves every 2 ms, but points are recorded at least 4 ms apart. The loop leaves out
  // the last point, which may follow its neighbour sooner.
  for (size_t i = 1; i + 1 < track.trackList.size(); ++i)
    EXPECT_GE(track.trackList[i].t - track.trackList[i - 1].t, 4);
  const auto moment = [](const QString& text) {
    return QDateTime::fromString(text, "yyyy-MM-ddTHH:mm:ss.zzzZ");
  };
  EXPECT_EQ(moment(track.startSlidingTime).msecsTo(moment(track.endSlidingTime)), 40);

  // After a hit, a tap outside doesn't cut the popup short: Passed is called within the first wait
  // and Closed in the second.
  Finger.Tap(QPointF(4, 4));
  Wait(VerificationUnit::WaitTime);
  EXPECT_EQ(Passed, QStringList{Id});
  EXPECT_EQ(Closed, 0);
  Wait(VerificationUnit::WaitTime);
  EXPECT_EQ(Closed, 1);
  EXPECT_FALSE(Find("SlidePage"));
}

TEST_F(VerificationUnitTest, WrongCharactersBringNewOnesAndTheRightOnesPass) {
  Sandbox.Control("PUT", "captcha", JsonValue::Object({{"type", "DIGIT_INPUT"}}));
  Open();
  Save("captcha/digit");
  // Three characters are too few, so ConfirmBtn sends nothing, and RefreshBtn is ignored so soon
  // after the opening. Of the two typed next, one is dropped, since the field holds four.
  Keys.Type("000");
  Tap("ConfirmBtn");
  Tap("RefreshBtn");
  Tap("DigitInputField");
  Keys.Type("00");
  EXPECT_EQ(Find<TextFieldItem>("DigitInputField")->Text(), "0000");
  Tap("ConfirmBtn");
  // The second tap comes while the first answer is being dealt with, and must cause neither
  // another check nor another toast.
  Tap("ConfirmBtn");
  EXPECT_EQ(Toasts(), std::vector<std::string>{"That code isn't right. Please try again."});
  Wait(VerificationUnit::WaitTime);
  ASSERT_TRUE(GetsAnother("DigitPage"));
  EXPECT_EQ(Sandbox.RequestCount(kCheck), 1);
  EXPECT_EQ(Sandbox.RequestCount(kGet), 2);

  // A refresh is accepted again after this interval, but two quick taps still fetch just one
  // captcha.
  Wait(VerificationDigit::MinSampleIntervalMs);
  Tap("RefreshBtn");
  Tap("RefreshBtn");
  ASSERT_TRUE(GetsAnother("DigitPage"));
  EXPECT_EQ(Sandbox.RequestCount(kGet), 3);

  Keys.Type(Solution()["letters"].ToText());
  Keys.Press(Qt::Key_Return);
  ASSERT_TRUE(WaitUntil([&] { return Find("DigitPage")->property("passed").toBool(); }));
  Save("captcha/digit-success");
  Wait(2 * VerificationUnit::WaitTime);
  EXPECT_EQ(Passed, QStringList{Id});
  EXPECT_EQ(Closed, 1);
}

TEST_F(VerificationUnitTest, CharactersOfAnUnstatedNumberCanStillBeAnswered) {
  QImage picture(60, 20, QImage::Format_RGB32);
  picture.fill(Qt::white);
  // This reply doesn't say how many characters there are, so five can be typed and sent, with
  // their case kept. The picture of 60 by 20 must keep its ratio of 3 to 1.
  Answer(kGet, R"({"code":"200","data":{"id":"1","captcha":{"type":"DIGIT_INPUT","backgroundImage":")" +
                   ImageTool::Texture2DToBase64(picture) + R"("}}})");
  Open();
  EXPECT_NEAR(Find("BackgroundImage")->height() * 3, Find("BackgroundImage")->width(), 1);
  Keys.Type("aB3xy");
  Tap("ConfirmBtn");
  Toasts();
  EXPECT_EQ(Sandbox.LastRequest(kCheck)["body"].ToText(), R"({"id":"1","data":"aB3xy"})");
}

// The server's own message is told where it sends one, and a general text where its reply can't be
// read; each refusal closes the popup once.
TEST_F(VerificationUnitTest, ARefusalIsToldAndClosesThePopup) {
  Answer(kCheck, R"({"code":"500","message":"Expired"})");
  Open();
  Slide(100);
  EXPECT_EQ(Toasts(), std::vector<std::string>{"Expired"});
  EXPECT_EQ(Closed, 1);

  Answer(kGet, R"({"code":"500","message":"Too many"})");
  Open();
  EXPECT_EQ(Toasts(), std::vector<std::string>{"Too many"});
  EXPECT_EQ(Closed, 2);

  Sandbox.ClearFaults();
  Answer(kGet, "<html>");
  Open();
  EXPECT_EQ(Toasts(), std::vector<std::string>{"The service isn't responding. Please try again."});
  EXPECT_EQ(Closed, 3);
  EXPECT_TRUE(Passed.isEmpty());
}

TEST_F(VerificationUnitTest, WhoLeavesDuringTheCheckIsNotLoggedInAfterAll) {
  Open();
  // A shared_ptr would keep the unit alive, and the wait for its end below could not succeed.
  const std::weak_ptr unit = UIGlobal::DialogManager()
                                 .GetOpenDialogWnd(DialogManager::PopupVerificationUnitAssetsName)
                                 ->FindComponent<VerificationUnit>();
  Slide(WayToGap());
  // The tap follows the release at once, while the check is still under way, so its good result
  // must no longer count.
  Finger.Tap(QPointF(4, 4));
  ASSERT_TRUE(WaitUntil([&] { return unit.expired(); }));
  EXPECT_TRUE(Passed.isEmpty());
  EXPECT_EQ(Closed, 1);
}

TEST_F(VerificationUnitTest, ACaptchaThatCantBeShownSaysSoAndOffersAnother) {
  // These are a type that the popup doesn't offer, a reply without data, and pictures that can't
  // be decoded.
  for (const char* data :
       {R"({"id":"1","captcha":{"type":"WORD"}})", "null",
        R"({"id":"1","captcha":{"type":"SLIDER","backgroundImage":"x","sliderImage":"x"}})"}) {
    Answer(kGet, QString(R"({"code":"200","data":%1})").arg(data));
    Open();
    ASSERT_TRUE(Find("Unavailable")) << data;
    Sandbox.ClearFaults();
    Tap("RetryBtn");
    EXPECT_TRUE(Shows("SlidePage"));
    Tap("CloseButton");
  }
  EXPECT_EQ(Closed, 3);
}

TEST_F(VerificationUnitTest, TheWordPageShowsAResultAndNumbersItsMarkers) {
  Open();
  ASSERT_TRUE(Shows("SlidePage"));
  auto* const page =
      Find("SlidePage")->parentItem()->findChild<SceneObject*>("WordPage")->GetComponent<VerificationWord>();
  // No captcha leads to this page, as the type WORD is turned down in the test above, so it is
  // switched on by hand.
  page->Object()->SetActive(true);
  page->ShowResult(false);
  EXPECT_TRUE(Find("WordFailure") && !Find("WordSuccess"));

  page->MakeWorldPoint();
  const auto point = Scene::Make<VerificationWorldPoint>(*page->WorldPointTemplate, page->Object());
  page->WorldPoints.push_back(point);
  point->SetData(page->PointIndex, 60, 0.5);
  EXPECT_FALSE(Find("IndexText"));
  // The scene position is turned into one relative to the picture, here 40 and 50. The marker's
  // number stays hidden until this call.
  point->SetInCanvasPosition(page->BackgroundImage->mapToScene({40, 50}), page->BackgroundImage.Get());
  EXPECT_EQ(point->PointAnchoredPos().toPoint(), QPoint(40, 50));
  ASSERT_TRUE(Find("IndexText"));
  EXPECT_EQ(point->IndexText->Text(), "1");
  // Another call starts the markers anew and removes the one that was kept in WorldPoints.
  page->MakeWorldPoint();
  EXPECT_FALSE(point->IsAlive());
}

}  // namespace
