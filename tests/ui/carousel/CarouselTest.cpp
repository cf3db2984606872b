/*
 * Checks a banner carousel by playing both the user and the server for it. PageOf builds the data,
 * which Show hands to the carousel directly, while Answer puts such data behind an API path for
 * the tests that fetch. Make has to run first, because Show, Points and Page all go through the
 * Carousel that it sets. Tests move time on with Screen.Pass, so they can look at the strip in the
 * middle of a move, and Page then lets it come to rest and compares it with its points.
 */
#include "core/api/ApiPaths.h"
#include "services/site/AdvertisementModels.h"
#include "support/fixtures/ApiFixture.h"
#include "support/samples/PictureSamples.h"
#include "support/stage/MotionStage.h"
#include "ui/carousel/AdCarouselBanner.h"
#include "ui/carousel/CarouselBannerCellView.h"

namespace {

// The carousel is made 300 wide, but its pages lie 308 apart, so the third page rests at 616.
constexpr double kPageStep = 308;
constexpr QPointF kMiddle(150, 60);

// A page of banners. Each is named after the colour of its English cover; one named "old" has expired.
JsonValue PageOf(const QStringList& names) {
  JsonValue banners = JsonValue::Array();
  for (const QString& name : names) {
    // The i18nJson field is a string with JSON of its own inside. The Portuguese entry comes first
    // and has a black cover, so taking simply the first entry would show the wrong colour.
    const QString texts = QStringLiteral(
        R"([{"language":"pt_BR","cover":"/black.png"},{"language":"en_US","cover":"/%1.png"}])");
    banners.Append(JsonValue::Object(
        {{"id", name}, {"useStatus", name == "old" ? "expired" : "using"}, {"i18nJson", texts.arg(name)}}));
  }
  return JsonValue::Object({{"model", banners}});
}

struct CarouselTest : ApiFixture {
  CarouselTest() {
    for (const char* colour : {"red", "lime", "blue"})
      Server.Reply(QByteArray("/resources/common/") + colour + ".png", PictureAnswer(PictureBytes(colour)));
  }

  void Make(const QByteArray& properties = {}) {
    Carousel =
        Screen.Make("Carousel { width: 300; " + properties + " }")->FindComponent<CarouselController>();
    taps_ = Carousel->BannerTapped.Subscribe(
        [this](const CarouselBannerUnitData& banner) { Tapped += banner.Id; });
  }
  void Show(const QStringList& names) { Carousel->SetData(PageOf(names).As<CarouselBannerData>()); }
  // Replies for the same path are handed out in the order they were added, one for each request.
  // The last two tests depend on that.
  void Answer(const QString& path, const JsonValue& data) {
    Server.Reply(path.toUtf8(), {.Body = Json::Write(JsonValue::Object({{"code", "200"}, {"data", data}}))});
  }

  std::vector<CarouselPointCellView*> Points() const {
    std::vector<CarouselPointCellView*> points;
    // Hidden children are skipped, so the result holds just the points that a player can see.
    for (QQuickItem* item : Carousel->CarouselPointToggleGroup->childItems()) {
      if (item->isVisible()) points.push_back(SceneObject::Of(item)->GetComponent<CarouselPointCellView>());
    }
    return points;
  }
  // The page on which the strip comes to rest. Only the point of that page may be lit.
  double Page() const {
    Screen.Settle();
    const double page = Carousel->BannerScroller->ScrollPosition() / kPageStep;
    const auto points = Points();
    // If the strip rests between two pages, page is a fraction that equals no index. A lit point
    // then fails here, and the caller's comparison fails too.
    for (size_t i = 0; i < points.size(); ++i) EXPECT_EQ(points[i]->IsOn(), i == page) << "point " << i;
    return page;
  }
  PictureSlot* Picture(int index) const {
    return Carousel->BannerScroller->GetSelectCellViewEX<CarouselBannerCellView>(index)->BannerImage.Get();
  }

  MotionStage Screen;
  std::shared_ptr<CarouselController> Carousel;
  QStringList Tapped;

 private:
  Subscription taps_;
};

}  // namespace

TEST_F(CarouselTest, ShowsTheBannersInUseInThePlayersLanguage) {
  Make();
  // Nothing is served for the "missing" cover, so its picture has to end as Failed. The expired
  // banner gets no point, which leaves two.
  Show({"red", "old", "missing"});
  EXPECT_EQ(Points().size(), 2);
  EXPECT_EQ(Page(), 0);
  Screen.Pass(0.2);
  EXPECT_TRUE(WaitUntil([&] { return ColourOf(Picture(0)->Image()) == Qt::red; }));
  EXPECT_EQ(Carousel->BannerScroller->ActiveCells().size(), 1);  // the next banner is loaded later
  Screen.Pass(2);
  EXPECT_TRUE(WaitUntil([&] { return Picture(1)->GetStatus() == PictureSlot::Failed; }));

  // A single banner needs neither points nor a loop. The red picture in the reused place must be
  // gone at once, before the blue one has arrived.
  Show({"blue"});
  EXPECT_FALSE(Picture(0)->HasPicture());
  EXPECT_TRUE(Points().empty());
  EXPECT_FALSE(Carousel->BannerScroller->Loop);

  // With no banner left the carousel switches itself off and takes no height, and the next usable
  // data must bring it back.
  Show({"old"});
  EXPECT_FALSE(Carousel->Object()->IsActive());
  EXPECT_EQ(Carousel->Object()->height(), 0);
  Show({"red", "lime", "blue"});
  EXPECT_EQ(Points().size(), 3);
}

TEST_F(CarouselTest, PagesForwardByItselfWhileItCanBeSeen) {
  Make();
  Show({"red", "lime", "blue"});
  // The next turn is due after 3.2 seconds. Until then the carousel waits without asking for
  // frames.
  Screen.Pass(3.1);
  EXPECT_FALSE(Clock::Instance().WantsFrames());
  Screen.Pass(0.2);
  for (const int page : {1, 2, 0, 1}) {
    // The strip moves on within 0.6 seconds, and always forward, even from the last page to the first.
    Screen.Pass(0.2);
    EXPECT_GT(Carousel->BannerScroller->LinearVelocity(), 0);
    Screen.Pass(0.35);
    EXPECT_FALSE(Carousel->BannerScroller->IsScrolling());
    EXPECT_EQ(Page(), page);
    // The two steps above used 0.55 seconds of the round, so this passes what is left of the 3.2
    // seconds, less 0.016.
    Screen.Pass(3.2 - 0.55 - 0.016);
  }

  Carousel->Object()->SetActive(false);
  const int hiddenAt = Carousel->SelectIndex();
  // Seven seconds would be enough for two turns if the hidden carousel went on playing.
  Screen.Pass(7);
  EXPECT_EQ(Carousel->SelectIndex(), hiddenAt);
  Carousel->Object()->SetActive(true);
  Screen.Pass(3.3);
  EXPECT_EQ(Page(), (hiddenAt + 1) % 3);

  // New data starts again at the first page, so one interval later the second page shows.
  Show({"red", "lime", "blue"});
  Screen.Pass(3.3);
  EXPECT_EQ(Page(), 1);
}

TEST_F(CarouselTest, ADragTurnsOnePageAndAShortOneIsATap) {
  Make("autoPlay: false");
  Show({"red", "lime", "blue"});
  // Each drag starts from the page where the last one ended. 40 to the right wraps from page 0 to
  // 2, 40 to the left wraps back to 0, and even 250 turns just one page. 21 is the shortest way
  // here that still turns.
  const std::pair<double, int> drags[] = {{40, 2}, {-40, 0}, {-250, 1}, {140, 0}, {-21, 1}};
  for (const auto& [way, page] : drags) {
    Screen.Drag(kMiddle, {way, 0});
    EXPECT_EQ(Page(), page) << way;
  }
  // A drag that ends where it began is no tap.
  Screen.Grab(kMiddle, {-1, 0});
  Screen.Pull({-200, 0});
  EXPECT_TRUE(Points()[2]->IsOn());
  Screen.Pull({200, 0});
  Screen.LetGo();
  EXPECT_EQ(Page(), 1);
  EXPECT_TRUE(Tapped.isEmpty());

  // A way of 20 is still a tap. It notes "lime" once, and the real tap below notes it again.
  Screen.Drag(kMiddle, {-20, 0});
  EXPECT_EQ(Page(), 1);
  Screen.Finger.Tap(kMiddle);
  EXPECT_EQ(Tapped, QStringList({"lime", "lime"}));
}

TEST_F(CarouselTest, AFingerHoldsThePlayAndItGoesOnHoweverTheTouchEnds) {
  Make("loop: false");
  Show({"red", "lime", "blue"});
  // Without a loop there is no page before the first, so the strip must fall back to page 0. The
  // seven seconds under the finger must not turn it either.
  Screen.Grab(kMiddle, {1, 0});
  Screen.Pull({100, 0});
  Screen.Pass(7);
  Screen.LetGo();
  EXPECT_EQ(Page(), 0);
  Screen.Pass(3.2);
  EXPECT_EQ(Page(), 1);

  Screen.Drag(kMiddle, {0, 200});
  Screen.Pass(3.3);
  EXPECT_EQ(Carousel->SelectIndex(), 2);

  // If the finger stops the strip in the middle of its move, it still comes to rest on a page.
  Screen.Pass(0.3);
  // The move from page 1 to 2 has begun but not ended here, and the pull to the right sends the
  // strip back to 1.
  Screen.Drag(kMiddle, {60, 0});
  EXPECT_EQ(Page(), 1);
  EXPECT_TRUE(Tapped.isEmpty());
}

TEST_F(CarouselTest, APointLeadsToItsPage) {
  Make();
  Show({"red", "lime", "blue"});
  // Rendering a frame also carries out pending layout, so that the points have their places before
  // one is tapped.
  Screen.Window.grabWindow();
  Screen.Pass(3);
  Screen.Finger.Tap(Points()[2]->Object());
  EXPECT_EQ(Page(), 2);
  // Page has already spent some time on settling. Together with that, 2.8 seconds are enough for
  // the play to go on from the last page to the first.
  Screen.Pass(2.8);
  EXPECT_EQ(Page(), 0);
  EXPECT_TRUE(Tapped.isEmpty());

  // While the strip moves on by itself, a tap on a point does nothing.
  while (Carousel->SelectIndex() == 0) Screen.Pass(0.1);
  Screen.Finger.Tap(Points()[0]->Object());
  EXPECT_EQ(Page(), 1);
}

TEST_F(CarouselTest, TheGamesCarouselFetchesItsBannersAndItsInterval) {
  // A number in the text sets the interval in seconds, zero and null fall back to 3.2, and text
  // that is no number gives 5.
  const std::pair<JsonValue, double> cases[] = {{"7", 7}, {"0", 3.2}, {nullptr, 3.2}, {"abc", 5}};
  for (const auto& [interval, seconds] : cases) {
    Answer(ApiPaths::GetGameTopCarouselList,
           JsonValue::Object({{"carouselList", PageOf({"red", "blue"})}, {"intervalTime", interval}}));
  }
  for (const auto& [interval, seconds] : cases) {
    SCOPED_TRACE(qPrintable(interval.ToText()));
    Make("component: 'AdCarouselBanner'");
    ASSERT_TRUE(WaitUntil([&] { return Points().size() == 2; }));
    // The turn is caught between 0.1 seconds before and after it is due, for "7" between 6.9 and
    // 7.1.
    Screen.Pass(seconds - 0.1);
    EXPECT_EQ(Carousel->SelectIndex(), 0);
    Screen.Pass(0.2);
    EXPECT_EQ(Carousel->SelectIndex(), 1);
    Carousel->Destroy();
  }
}

TEST_F(CarouselTest, OnlyTheLatestSuccessfulReplyChangesTheBanners) {
  Make();
  Answer(ApiPaths::GetCarouseBanner, PageOf({"red", "blue"}));
  Server.Reply(QString(ApiPaths::GetCarouseBanner).toUtf8(), {.Body = R"({"code":"500"})"});
  Answer(ApiPaths::GetCarouseBanner, PageOf({"red", "lime", "blue"}));
  Await(Carousel->GetBannerList());
  Await(Carousel->GetBannerList());
  EXPECT_EQ(Points().size(), 2);

  // This request takes the third reply, which has three banners. A newer request is started before
  // it is awaited, so its banners must be dropped although the newer one fails, and two points
  // remain.
  const auto older = Carousel->GetBannerList();
  Globals::ApiSettings().SetBaseURL(Server.Url() + "/nowhere");
  Await(Carousel->GetBannerList());
  Await(older);
  EXPECT_EQ(Points().size(), 2);
}
