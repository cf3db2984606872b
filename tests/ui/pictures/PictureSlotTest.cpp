/*
 * Follows a picture from its address to the item that shows it, through a slot, through
 * RemoteTexture and through the components built on them. The fixture's server answers with red
 * and blue pictures and a local green one serves as fallback, so a colour tells where a picture
 * came from. Callbacks append to Ends or to a text, which proves their order and that none comes
 * twice. Delays and retries run on the manual clock, while loading is awaited in real time. Many
 * tests end with Settle, so that no check of a stored picture is left running.
 */
#include "localization/MessageLibrary.h"
#include "ui/pictures/LoadTextureFail.h"
#include "ui/pictures/PictureSlot.h"

#include "PictureFixture.h"
#include "app/SkinChangSystem.h"
#include "engine/storage/AtomicFile.h"
#include "ui/pictures/ActivityPictures.h"
#include "ui/pictures/UIImageUrlLoading.h"
#include "ui/pictures/UrlImage.h"

using RemoteTexture::ZoomMode;

namespace {

struct PictureSlotTest : PictureFixture {
  PictureSlotTest() {
    Server.Reply("/red.png", PictureAnswer(PictureBytes(Qt::red, {400, 300})));
    Server.Reply("/blue.png", PictureAnswer(PictureBytes(Qt::blue)));
    // Local has its value by now, since members are initialised before the body of the constructor
    // runs.
    AtomicFile::Write(Local.toLocalFile(), PictureBytes(Qt::green));
  }

  PictureSlot* MakeSlot() {
    // Each call replaces Owner, so with several slots it belongs to the one made last.
    Owner = Screen.Make("SceneObject { RemotePicture { objectName: 'Slot'; width: 200; height: 50 } }");
    return Owner->findChild<PictureSlot*>("Slot");
  }
  static bool Holds(const PictureItem* item, QColor colour) {
    return WaitUntil([&] { return ColourOf(item->Image()) == colour; });
  }
  auto Noting() {
    return [this](bool isShown) { Ends.push_back(isShown); };
  }

  // Uses the data folder of Screen, which belongs to the base class and is therefore ready.
  const QUrl Local = QUrl::fromLocalFile(Screen.Data.Path("local.png"));
  SceneObject* Owner = nullptr;
  std::vector<bool> Ends;
};

}  // namespace

TEST_F(PictureSlotTest, WaitsItsDelayShowsASpinnerAndThenThePicture) {
  // A bare path is looked up below /resources/common on the server, so the answer has to be set
  // there.
  Server.Reply("/resources/common/red.png", PictureAnswer(PictureBytes(Qt::red)));
  PictureSlot* const slot = MakeSlot();
  slot->Load("/red.png", {.DelayMilliseconds = 200, .Done = Noting()});
  EXPECT_FALSE(Screen.Find("PictureSpinner"));
  Clock::Instance().Advance(199);
  // One millisecond before the delay ends the spinner is there, though it wasn't at the start, and
  // nothing has been requested.
  EXPECT_TRUE(Screen.Find("PictureSpinner"));
  // Waits for any work on this picture, so that a request sent too early would show up in the next
  // check.
  Settle("/resources/common/red.png");
  EXPECT_TRUE(Server.Requests().empty());

  Clock::Instance().Advance(1);
  // Looks at the middle of the slot in the drawn window, not just at the image that the item
  // holds.
  EXPECT_TRUE(WaitUntil([&] { return Screen.Window.grabWindow().pixelColor(100, 25) == Qt::red; }));
  EXPECT_FALSE(Screen.Find("PictureSpinner"));
  EXPECT_EQ(slot->size(), QSizeF(200, 50));

  // A picture that is decoded already shows at once.
  PictureSlot* const second = MakeSlot();
  second->Load("/red.png", {.DelayMilliseconds = 200, .Done = Noting()});
  // Neither the delay nor the loader comes into play here: the status is checked directly after
  // Load, without moving the clock.
  EXPECT_EQ(second->GetStatus(), PictureSlot::Shown);
  EXPECT_EQ(Ends, std::vector({true, true}));
  Settle("/resources/common/red.png");
}

TEST_F(PictureSlotTest, KeepsItsPlateUntilThePictureIsDrawn) {
  PictureSlot* const slot = MakeSlot();
  slot->SetRadius(10);
  const QQuickItem* const plate = slot->childItems().first();
  bool hadPlate = false;
  // Notes whether the plate is still there at the moment the picture arrives. If it went that
  // early, the slot would be bare until the next drawing.
  QObject::connect(slot, &PictureItem::PictureChanged, slot, [&] { hadPlate = plate->isVisible(); });
  slot->Load(Url("/red.png"));
  EXPECT_TRUE(WaitUntil([&] { return slot->HasPicture() && !plate->isVisible(); }));
  EXPECT_TRUE(hadPlate);
  slot->Clear();
  EXPECT_TRUE(plate->isVisible());
}

TEST_F(PictureSlotTest, ShowsASignOrItsFallbackWhenThereIsNoPicture) {
  PictureSlot* const slot = MakeSlot();
  // The server has no answer for this path, so the load fails and the sign appears.
  slot->Load(Url("/missing.png"), {.Done = Noting()});
  ASSERT_TRUE(WaitUntil([&] { return Screen.Find("PictureFailSign"); }));
  // Setting the fallback after the failure is enough: it takes the place of the sign at once, but
  // the status remains Failed.
  slot->SetFallback(QUrl("../local.png"));
  EXPECT_TRUE(Holds(slot, Qt::green));
  EXPECT_FALSE(Screen.Find("PictureFailSign"));
  EXPECT_EQ(slot->GetStatus(), PictureSlot::Failed);

  slot->SetUrl(Url("/red.png"));
  EXPECT_TRUE(Holds(slot, Qt::red));
  // An empty address counts as a failure: the fallback returns and Done gets false. SetUrl above
  // has no callback, so only two ends are noted.
  slot->Load({}, {.Done = Noting()});
  EXPECT_TRUE(Holds(slot, Qt::green));
  EXPECT_EQ(Ends, std::vector({false, false}));
}

TEST_F(PictureSlotTest, AFailedPictureIsAskedForAgainWhenItsPlaceIsShownAnew) {
  PictureSlot* const slot = MakeSlot();
  slot->SetFallback(Local);
  // Like many screens, the test hides the slot when its picture doesn't come.
  slot->Load(Url("/late.png"), {.Done = [&](bool isShown) {
               Noting()(isShown);
               // This hides only the slot itself. The new attempt depends on its owner being shown
               // again, so the slot must not need to be visible for it.
               slot->setVisible(isShown);
             }});
  ASSERT_TRUE(WaitUntil([&] { return !slot->isVisible(); }));
  // Counted here because the following check is about one more request, however many the first
  // attempt took.
  const int asked = Server.CountOf("/late.png");
  const auto showAnew = [&] {
    Owner->SetActive(false);
    Owner->SetActive(true);
  };
  showAnew();
  ASSERT_TRUE(WaitForRequest("/late.png", asked + 1));
  // Lets the second attempt end before the server gets its new answer; otherwise that attempt
  // might already receive the red picture.
  Settle("/late.png");
  EXPECT_TRUE(Holds(slot, Qt::green)) << "the fallback stays meanwhile";

  Server.Reply("/late.png", PictureAnswer(PictureBytes(Qt::red)));
  showAnew();
  EXPECT_TRUE(Holds(slot, Qt::red));
  EXPECT_TRUE(slot->isVisible());
  // The attempt that failed in between was not reported: Done hears of the first failure and then
  // of the success.
  EXPECT_EQ(Ends, std::vector({false, true}));
  Settle("/late.png");
}

TEST_F(PictureSlotTest, AFailedPictureInSightComesByItselfUnlessThereIsNone) {
  PictureSlot* const slot = MakeSlot();
  PictureSlot* const missing = MakeSlot();
  // Answers are handed out in order: one failure for the first load and one for each of the three
  // retries below, then the picture.
  for (int i = 0; i < 4; ++i) Server.Reply("/down.png", {.Status = 503});
  Server.Reply("/down.png", PictureAnswer(PictureBytes(Qt::red)));
  slot->Load(Url("/down.png"));
  missing->Load(Url("/none.png"));
  const auto hasFailed = [](const PictureSlot* of) { return of->GetStatus() == PictureSlot::Failed; };
  ASSERT_TRUE(WaitUntil([&] { return hasFailed(slot) && hasFailed(missing); }));
  int asked = 1;
  // The pause doubles after each failure. A millisecond before its end the count must be
  // unchanged, and the last millisecond sends the request.
  for (const int pause : {5000, 10'000, 20'000}) {
    Clock::Instance().Advance(pause - 1);
    EXPECT_EQ(Server.CountOf("/down.png"), asked);
    Clock::Instance().Advance(1);
    ASSERT_TRUE(WaitForRequest("/down.png", ++asked));
    // After the PNG fails, the loader also asks for a WebP of the same name. The attempt is over
    // only when that has failed too.
    ASSERT_TRUE(WaitForRequest("/down.webp", asked));
    Settle("/down.webp");
    // Another complete load gives the failure time to reach the slot, which has to set its next
    // pause before the clock moves on.
    Await(PngOrWebplToTexture::LoadTexture(Url("/red.png")));
  }
  // A status of 503 may pass and is tried again; a picture that the server doesn't have is asked
  // for just once.
  EXPECT_EQ(Server.CountOf("/none.png"), 1);

  Owner->SetActive(false);
  Clock::Instance().Advance(60'000);
  EXPECT_EQ(Server.CountOf("/down.png"), asked);
  Owner->SetActive(true);
  EXPECT_TRUE(Holds(slot, Qt::red));
}

TEST_F(PictureSlotTest, AFailedPictureThatHasHiddenItsBoxComesByItselfToo) {
  Server.Reply("/code.png", {.Status = 503});
  Server.Reply("/code.png", PictureAnswer(PictureBytes(Qt::red)));
  PictureSlot* const slot = MakeSlot();
  // Here the whole box disappears with the failure. The retry after five seconds must run all the
  // same, as nothing else would bring the box back.
  slot->Load(Url("/code.png"), {.Done = [this](bool isShown) { Owner->setVisible(isShown); }});
  ASSERT_TRUE(WaitUntil([this] { return !Owner->isVisible(); }));
  Clock::Instance().Advance(5000);
  EXPECT_TRUE(Holds(slot, Qt::red) && Owner->isVisible());
}

TEST_F(PictureSlotTest, ALatePictureNeverEntersASlotThatWasReusedClearedOrDestroyed) {
  // Puts blue into memory, so that the slot below can show it without a wait.
  ASSERT_EQ(Load("/blue.png"), Qt::blue);
  PictureSlot* const reused = MakeSlot();
  reused->Load(Url("/blue.png"));
  PictureSlot* const cleared = MakeSlot();
  PictureSlot* const destroyed = MakeSlot();
  for (PictureSlot* slot : {reused, cleared, destroyed}) slot->Load(Url("/red.png"), {.Done = Noting()});
  // The old picture leaves as soon as a new one is requested, so a reused slot never shows what
  // belonged to its former content.
  EXPECT_FALSE(reused->HasPicture());

  reused->Load(Url("/blue.png"));
  // The three slots lose interest in different ways: a new address, a release and the end of the
  // owner, which is that of the slot made last.
  RemoteTexture::RelaseTexture(cleared);
  Owner->Destroy();
  // Once red is loaded here, it would have reached the slots as well, so the checks below don't
  // pass merely because they come too early.
  ASSERT_EQ(Load("/red.png"), Qt::red);
  EXPECT_EQ(ColourOf(reused->Image()), Qt::blue);
  EXPECT_FALSE(cleared->HasPicture());
  EXPECT_EQ(cleared->GetStatus(), PictureSlot::Empty);
  EXPECT_TRUE(Ends.empty());
  Settle("/blue.png");
}

TEST_F(PictureSlotTest, ThePictureIsFreedWithItsOwner) {
  const QPointer slot = MakeSlot();
  slot->Load(Url("/blue.png"));
  ASSERT_TRUE(Holds(slot, Qt::blue));
  // This copy shares its data with every other holder, and isDetached turns true only when it is
  // the last one. That makes it a probe for forgotten references.
  const QImage picture = slot->Image();
  // Draws the picture once, so that the window's own hold on it is part of the test.
  Screen.Window.grabWindow();
  // Takes the cache out of the count; what still shares the data afterwards belongs to the slot
  // and its drawing.
  PictureCache::Instance().Clear();
  EXPECT_FALSE(picture.isDetached());
  Owner->Destroy();
  EXPECT_TRUE(WaitUntil([&] {
    // The drawing side lets go of a picture only when it draws again, so each try asks for a new
    // frame.
    Screen.Window.update();
    return picture.isDetached();
  }));
}

TEST_F(PictureSlotTest, RemoteTextureSizesAPlainItemByItsZoomMode) {
  // The picture is 400 by 300 and the item 200 by 50. By width the height becomes 200 * 300 / 400
  // = 150; by height the width becomes 50 * 400 / 300, about 66.7. Fill keeps the item's size and
  // Original takes the picture's.
  const std::pair<ZoomMode, QSizeF> cases[] = {{ZoomMode::ByRectWidth, {200, 150}},
                                               {ZoomMode::ByRectHeight, {200.0 / 3, 50}},
                                               {ZoomMode::Fill, {200, 50}},
                                               {ZoomMode::Original, {400, 300}}};
  for (const auto& [mode, size] : cases) {
    PictureItem item(Screen.Window.contentItem());
    item.setSize({200, 50});
    // The item starts hidden, since a successful load also has to make it visible.
    item.setVisible(false);
    QStringList steps;
    Await(RemoteTexture::Load(
        &item, Url("/red.png"), mode, [&](bool isOn) { steps += isOn ? "wait" : "end"; },
        [&](bool isShown) { steps += isShown ? "shown" : "failed"; }));
    EXPECT_EQ(item.size(), size);
    EXPECT_TRUE(item.isVisible());
    // The waiting ends after the result is told, so the picture is in place before a spinner goes.
    EXPECT_EQ(steps, QStringList({"wait", "shown", "end"}));
  }
  Settle("/red.png");
}

TEST_F(PictureSlotTest, RemoteTextureLeavesAnItemAloneAfterAFailureOrWhenItComesLate) {
  PictureItem item;
  item.SetSource(Local);
  ASSERT_TRUE(Holds(&item, Qt::green));
  Await(RemoteTexture::Load(&item, Url("/missing.png"), ZoomMode::Fill, {}, Noting()));
  const auto released = RemoteTexture::Load(&item, Url("/red.png"), ZoomMode::Fill, {}, Noting());
  // Cancels the running load, but the green picture remains because it didn't come from that load.
  // Further down the same call empties the item, whose picture was loaded through RemoteTexture.
  RemoteTexture::RelaseTexture(&item);
  auto gone = std::make_unique<PictureItem>();
  const auto late = RemoteTexture::Load(gone.get(), Url("/red.png"), ZoomMode::Fill, {}, Noting());
  // The item dies before its picture arrives. The load has to end without touching it and without
  // a callback.
  gone.reset();
  Await(released);
  Await(late);
  EXPECT_EQ(ColourOf(item.Image()), Qt::green);
  // Only the missing picture was reported; the released and the late load end in silence.
  EXPECT_EQ(Ends, std::vector({false}));

  Await(RemoteTexture::Load(&item, Url("/blue.png"), ZoomMode::Fill));
  EXPECT_EQ(ColourOf(item.Image()), Qt::blue);
  RemoteTexture::RelaseTexture(&item);
  EXPECT_FALSE(item.HasPicture());
}

TEST_F(PictureSlotTest, RemoteTextureEndsItsWaitingUnlessTheWindowHasClosed) {
  PictureSlot* const item = MakeSlot();
  // Noting stands in the place of the waiting callback here, so true means that waiting began and
  // false that it ended. An overtaken load still has to end it.
  const auto overtaken = RemoteTexture::Load(item, Url("/red.png"), ZoomMode::Fill, Noting());
  RemoteTexture::RelaseTexture(item);
  Await(overtaken);
  EXPECT_EQ(Ends, std::vector({true, false}));

  // After Destroy() the window's items are still there for a moment, but not the component that gave the
  // callbacks.
  Ends.clear();
  Await(
      RemoteTexture::Load(item, Url("/red.png"), ZoomMode::Fill, Noting(), [&](bool) { Owner->Destroy(); }));
  EXPECT_EQ(Ends, std::vector({true}));
  Settle("/red.png");
}

TEST_F(PictureSlotTest, UrlImageShowsItsPictureAtItsWidthOrThePlaceholder) {
  auto* const image = Screen.Make("UrlPicture { width: 200 }")->GetComponent<UrlImage>();
  int calls = 0;
  // An empty address brings up the placeholder and doesn't run the callback.
  image->SetData({}, [&] { ++calls; });
  EXPECT_TRUE(Screen.Find("NoneImageObj"));
  EXPECT_EQ(calls, 0);

  image->SetData(Url("/red.png"), [&] { ++calls; });
  ASSERT_TRUE(WaitUntil([&] { return calls == 1; }));
  EXPECT_FALSE(Screen.Find("NoneImageObj"));
  // The width of 200 is kept and the height follows the picture of 400 by 300, which gives 150.
  // The component's own object takes the same height, so a layout around it can follow.
  EXPECT_EQ(Screen.Find("ActivityImage")->size(), QSizeF(200, 150));
  EXPECT_EQ(image->Object()->height(), 150);

  image->SetData(Url("/missing.png"), [&] { ++calls; });
  // A failure runs the callback too, and the placeholder takes the place of the earlier picture.
  ASSERT_TRUE(WaitUntil([&] { return calls == 2; }));
  EXPECT_TRUE(Screen.Find("NoneImageObj"));
  EXPECT_FALSE(Screen.Find("ActivityImage"));
}

TEST_F(PictureSlotTest, UIImageUrlLoadingEndsItsSpinnerAndFallsBackToTheSkinsSprite) {
  auto* const image = Screen.Make("UrlIcon { width: 80; height: 80 }")->GetComponent<UIImageUrlLoading>();
  int calls = 0;
  image->SetData(Url("/missing.png"), {}, true, [&] { ++calls; });
  EXPECT_TRUE(Screen.Find("LoadingObject"));
  ASSERT_TRUE(WaitUntil([&] { return calls == 1; }));
  EXPECT_FALSE(Screen.Find("LoadingObject"));
  EXPECT_FALSE(Screen.Find("TargetImage"));

  // The skin has no sprite of this name yet, so there is nothing to show, but the callback still
  // runs.
  image->SetData({}, "gift", true, [&] { ++calls; });
  EXPECT_FALSE(Screen.Find("TargetImage"));
  SkinChangSystem::Instance().CommonSkinAtlas = {"Common", {{"gift", {"gift", Local}}}};
  // With neither an address nor a name, the skin's "gift" sprite is taken.
  image->SetData({}, {}, true, [&] { ++calls; });
  // The atlas is shared, so it is emptied again at once. The sprite was chosen during the call
  // above and stays.
  SkinChangSystem::Instance().CommonSkinAtlas = {};
  EXPECT_EQ(calls, 3);
  ASSERT_TRUE(Screen.Find("TargetImage"));
  EXPECT_TRUE(Holds(image->TargetImage.Get(), Qt::green));

  image->SetData(Url("/red.png"));
  EXPECT_TRUE(Holds(image->TargetImage.Get(), Qt::red));
  // The picture of 400 by 300 is fitted into 80 by 80 without distortion: the full width and a
  // height of 60.
  EXPECT_EQ(image->TargetImage->size(), QSizeF(80, 60));
}

TEST_F(PictureSlotTest, TheDotPulsesOnlyWhileItCanBeSeen) {
  SceneObject* const dot = Screen.Make("PulsingDot {}");
  const QQuickItem* const tip = Screen.Find("TipRect");
  // One beat lasts 0.8 seconds. Halfway the dot is at its largest and half transparent, and after
  // the second step it is back at its own size.
  Clock::Instance().StepFrame(0.4);
  EXPECT_DOUBLE_EQ(tip->scale(), 1.8);
  EXPECT_DOUBLE_EQ(tip->opacity(), 0.5);
  Clock::Instance().StepFrame(0.4);
  EXPECT_DOUBLE_EQ(tip->scale(), 1);
  dot->SetActive(false);
  EXPECT_FALSE(Clock::Instance().WantsFrames());
}

TEST_F(PictureSlotTest, AnActivitysPictureKeepsItsWidthAndEndsOnceHoweverItGoes) {
  // A picture ends with the callback and then the spinner; a failure puts the local image before
  // both. An empty address never starts the spinner, and there the callback comes last.
  const std::pair<QString, QString> cases[] = {{Url("/red.png"), "on over off "},
                                               {Url("/missing.png"), "on local over off "},
                                               {"/fserver/missing.png", "on local over off "},
                                               {"", "local off over "}};
  // All cases share one slot, so after the first one its size of 200 by 150 also has to survive
  // the failures.
  PictureSlot* const slot = MakeSlot();
  for (const auto& [url, expected] : cases) {
    QString steps;
    ActivityPictures::GetActivityTexture2D(slot, url,
                                           {.LocalImage = [&] { steps += "local "; },
                                            .ShowLoading = [&](bool isOn) { steps += isOn ? "on " : "off "; },
                                            .CallBack = [&] { steps += "over "; }});
    EXPECT_TRUE(WaitUntil([&] { return steps.contains("over"); }));
    EXPECT_EQ(steps, expected);
    EXPECT_EQ(slot->size(), QSizeF(200, 150));
  }
}

TEST(LoadTextureFail, CoversTheWholeGraphic) {
  Stage stage;
  QQuickItem* const graphic = stage.Make("SceneObject { width: 80; height: 60 }");
  SceneObject* const cover = SetLoadTextureFail(graphic);
  EXPECT_EQ(cover->size(), graphic->size());
  // A point close to the corner shows the cover's colour only if the cover reaches the edges.
  EXPECT_EQ(stage.Window.grabWindow().pixelColor(2, 2), MessageLibrary::GetColor("a15"));
}
