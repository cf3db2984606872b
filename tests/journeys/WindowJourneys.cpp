// Tests that the client copes with all that a desktop does to its window.

#include "engine/audio/AudioOutput.h"
#include "journeys/Journey.h"
#include "support/Wait.h"
#include "support/servers/XServer.h"
#include "ui/layout/ScreenTurner.h"

namespace {

struct OnADesktop : Journey, AudioOutput {
  OnADesktop() { Substitute(this); }
  ~OnADesktop() override { Substitute(nullptr); }

  void PlayMusic(const QByteArray& clip, float) override { hasMusic_ = !clip.isEmpty(); }
  void PlayOnce(const QByteArray&, float) override {}

  void Play() {
    Launch();
    ExpectLobby();
    EXPECT_TRUE(hasMusic_);
    const QSize size = Window().size();
    ScreenTurner game;
    game.Turn(&Window(), ScreenOrientation::LandscapeLeft);
    SetMinimised(Window(), true);
    Await("silence", [&] { return !hasMusic_; });
    EXPECT_FALSE(WaitUntil([&] { return Window().isExposed(); }, 300)) << "it came back by itself";
    SetMinimised(Window(), false);
    Await("the music", [&] { return Window().isExposed() && hasMusic_; });
    game.TurnBack();
    Await("the upright window", [&] { return Window().size() == size; });
    EXPECT_LT(Window().minimumWidth(), Window().minimumHeight());

    for (const int percent : {125, 100}) {
      SetDesktopScale(percent);
      Await("the scale", [&] { return Window().devicePixelRatio() * 100 == percent; });
      // At 125 % the whole height doesn't fit on the display.
      const QSize fitting(size.width(), std::min(size.height(), 100'000 / percent));
      Await("the size", [&] { return Window().size() == fitting; });
      EXPECT_TRUE(WaitUntil([&] { return Window().contentItem()->size() == QSizeF(fitting); }));
    }
  }

 private:
  bool hasMusic_ = false;
};

TEST(WindowJourney, StaysMinimisedAndKeepsItsSizeWhenTheScaleChanges) {
  if (!Journey::IsInAWindow()) GTEST_SKIP() << "drawn in memory, it has no desktop";
  Journey::InOwnProcess([] { OnADesktop().Play(); });
}

}  // namespace
