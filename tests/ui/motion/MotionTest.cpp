// Tests the components that move the item in which they lie. Each asks for frames only while it moves.

#include <gtest/gtest.h>

#include "engine/scene/PictureItem.h"
#include "support/stage/MotionStage.h"
#include "ui/motion/RandomAniClipConditions.h"
#include "ui/motion/RandomChangImage.h"
#include "ui/motion/changStopImage.h"

namespace {

// Makes the beat callable, so that a test can draw clips without waiting for the clock.
struct Clips : RandomAniClipConditions {
  using RandomAniClipConditions::OnBeat;
};

// Moves an item of 100 by 100 for so many seconds, and returns how far its right end then lies from its place
// at rest.
QPointF RightEndAfter(double seconds, const QByteArray& motion, bool* stillMoves = nullptr) {
  MotionStage stage;
  stage.Make(
      "SceneObject { width: 300; height: 300; Item { objectName: 'It'; x: 100; y: 100; width: 100; "
      "height: 100; " +
      motion + " } }");
  // The small allowance keeps rounding from adding a step: one second gives exactly 100 steps,
  // although the sum of the hundredths is not exactly 1.
  for (double passed = 0; passed < seconds - 0.001; passed += 0.01) Clock::Instance().StepFrame(0.01);
  if (stillMoves) *stillMoves = Clock::Instance().WantsFrames();
  // The middle of the right edge lies at (200, 150) at rest. A turn shows in this point, while it
  // would leave the item's centre where it is.
  return stage.Find("It")->mapToScene({100, 50}) - QPointF(200, 150);
}

TEST(MotionTest, EachMovesWhatItLiesIn) {
  // Way is the shift of the right end. A quarter turn about the centre (150, 150) takes it from
  // (200, 150) to (150, 100), hence (-50, -50), and the opposite direction gives (-50, 50). Half a
  // turn about the upright axis puts it on the left edge, 100 away. Doubling the size moves it out
  // by 50, and a move of 10 down at the same time makes that (50, 10). GoesOn tells whether frames
  // are still wanted afterwards.
  struct {
    const char* Motion;
    double Seconds;
    QPointF Way;
    bool GoesOn;
  } const cases[] = {
      {"AutoRotate { speed: 90 }", 1, {-50, -50}, true},
      {"AutoRotate { speed: 90; direction: Qt.vector3d(0, 0, -3) }", 1, {-50, 50}, true},
      // This one turns once round and a quarter, and stands still after ten seconds.
      {"AutoRotate { speed: 90; falloff: AutoRotate.Linear }", 10.1, {-50, -50}, false},
      {"AutoRotate { speed: 180; falloff: AutoRotate.CustomCurve }", 1, {-50, -50}, true},
      {"Rays {}", 10.1, {0, 0}, false},
      {"Rotator { perSecond: Qt.vector3d(0, 180, 0) }", 1, {-100, 0}, true},
      {"Floating { radiusX: 30; radiusY: 20; speed: Math.PI / 2 }", 1, {0, -20}, true},
      {"Floating { radiusX: 30; isFloating: false }", 1, {0, 0}, false},
      {"Floating { simpleMode: false; pointCount: 1 }", 1, {0, 0}, true},
      {"DotAnimation { scaleAmount: 2 }", 1, {50, 0}, true},
      {"DotAnimation { scaleAmount: 2 }", 2, {0, 0}, true},
      {"DotAnimation { anim: DotAnimation.UpDown; moveAmount: Qt.point(8, 4) }", 1.5, {4, 2}, true},
      {"DotAnimation { anim: DotAnimation.Move; moveMAmount: Qt.point(8, 4) }", 3, {8, 4}, false},
      {"DotAnimation { isMultiple: true; multipleAnim: [DotAnimation.ScaleYoyo, DotAnimation.UpDown]; "
       "scaleAmount: 2; moveAmount: Qt.point(0, 10) }",
       1,
       {50, 10},
       true},
  };
  for (const auto& each : cases) {
    bool goesOn = false;
    const QPointF way = RightEndAfter(each.Seconds, each.Motion, &goesOn);
    EXPECT_NEAR(way.x(), each.Way.x(), 2) << each.Motion;
    EXPECT_NEAR(way.y(), each.Way.y(), 2) << each.Motion;
    EXPECT_EQ(goesOn, each.GoesOn) << each.Motion;
  }
}

TEST(MotionTest, APercentageRunsToItsTargetAndStops) {
  MotionStage stage;
  stage.Make(
      "SceneObject { width: 99; height: 99; Label { objectName: 'Percent'; width: 90; height: 20; text: "
      "'0%'; PercentRoll { targetValue: 50 } } }");
  stage.Pass(0.4);
  // The percent sign has to go first, since toInt gives 0 for a text such as "23%" and the check
  // below would fail.
  const int underWay = stage.Find("Percent")->property("text").toString().chopped(1).toInt();
  EXPECT_TRUE(underWay > 0 && underWay < 50) << underWay;
  stage.Settle();
  EXPECT_EQ(stage.Find("Percent")->property("text").toString(), "50%");
}

TEST(MotionTest, NeighboursFallOutOfStep) {
  MotionStage stage;
  stage.Make(
      "SceneObject { width: 9; height: 9; Pulse { id: pulse; objectName: 'Pulse'; seconds: 100 } "
      "RandomPause { animator: pulse; minPauseTime: 3; maxPauseTime: 3 } }");
  // The pulse takes 100 seconds, so its phase is near 0.029 after 2.9 seconds. Both limits of the
  // pause are 3, which fixes the moment: at 3.1 seconds the phase must have fallen back to nearly
  // 0.
  const auto phase = [&] { return stage.Find("Pulse")->property("phase").toDouble(); };
  stage.Pass(2.9);
  EXPECT_GT(phase(), 0.02);
  stage.Pass(0.2);
  EXPECT_LT(phase(), 0.01);
}

TEST(MotionTest, AListedClipIsDrawn) {
  // Entries that are no numbers are skipped, so "2,x,4" leaves 2 and 4. Numbers beyond the clips
  // wrap round: of three clips, 0 means the third and 5 the second. An empty list allows every
  // clip.
  struct {
    int Clips;
    const char* Listed;
    std::set<int> Drawn;
  } const cases[] = {{4, "2,x,4", {2, 4}}, {3, "0", {3}}, {3, "5", {2}}, {2, "", {1, 2}}};
  for (const auto& each : cases) {
    Clips clips;
    clips.setProperty("clips", each.Clips);
    clips.randomID = each.Listed;
    std::set<int> drawn;
    // Sixty beats give each permitted clip ample chance to turn up, so the set can be compared as
    // a whole.
    for (int i = 0; i < 60; ++i) {
      clips.OnBeat();
      drawn.insert(clips.Clip());
    }
    EXPECT_EQ(drawn, each.Drawn) << each.Listed;
  }
}

TEST(MotionTest, PicturesChangePlaces) {
  const auto picture = [](int number) { return QUrl(QStringLiteral("qrc:/BuiltIn/%1.png").arg(number)); };
  MotionStage stage;
  // Declared before the two components that point to it, so it is destroyed after them.
  PictureItem shown;
  changStopImage stop;
  stop.ListenImage = &shown;
  stop.Sprites = {picture(1), picture(2)};
  stop.bulurSprites = {picture(11), picture(12), picture(13)};
  // A blurred picture gives way to the sharp one at the same place in its list: 12 is second and
  // becomes 2. A picture that is already sharp, like 1, stays.
  for (const auto& [before, after] : {std::pair(12, 2), {1, 1}}) {
    shown.SetSource(picture(before));
    stop.StopChangeImage();
    EXPECT_EQ(shown.Source(), picture(after));
  }
  // The third blurred picture has no sharp partner, as there are only two, so either of them is
  // accepted.
  shown.SetSource(picture(13));
  stop.StopChangeImage();
  EXPECT_TRUE(stop.Sprites.contains(shown.Source()));

  RandomChangImage exchange;
  // The lists are still empty here; the call must simply do nothing.
  exchange.ChangeImage(1);
  exchange.ImageList = {&shown};
  exchange.Sprites = stop.Sprites;
  shown.SetSource(picture(1));
  // Even a negative argument must lead to a picture from the list: 1 gives way to 2.
  exchange.ChangeImage(-4);
  EXPECT_EQ(shown.Source(), picture(2));
}

TEST(MotionTest, ADriftingPictureGoesRound) {
  PictureItem picture;
  picture.setSize({100, 100});
  QImage halves(2, 1, QImage::Format_RGB32);
  halves.setPixelColor(0, 0, Qt::red);
  halves.setPixelColor(1, 0, Qt::blue);
  picture.SetImage(halves);
  picture.SetTextureOffset({-0.5, 3});
  // Whole rounds drop out of the offset: -0.5 becomes 0.5, and 3 becomes 0.
  EXPECT_EQ(picture.TextureOffset(), QPointF(0.5, 0));
}

}  // namespace
