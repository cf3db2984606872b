// What a desktop does to the window.

#include "engine/audio/AudioOutput.h"
#include "journeys/Journey.h"
#include "support/Wait.h"
#include "support/servers/XServer.h"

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
    SetMinimised(Window(), true);
    Await("silence", [&] { return !hasMusic_; });
    EXPECT_FALSE(WaitUntil([&] { return Window().isExposed(); }, 300)) << "it came back by itself";
    SetMinimised(Window(), false);
    Await("the music", [&] { return Window().isExposed() && hasMusic_; });

    const QSize size = Window().size();
    for (const int percent : {125, 100}) {
      SetDesktopScale(percent);
      Await("the scale", [&] { return Window().devicePixelRatio() * 100 == percent; });
      // The display is too low for the whole height at 125 %.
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
