#include "app/sound/BgmAssetsController.h"
#include "data/PreferenceData.h"
#include "engine/audio/AudioOutput.h"
#include "engine/storage/AtomicFile.h"
#include "lobby/HomeFixture.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

struct RecordingSpeaker : AudioOutput {
  RecordingSpeaker() { Substitute(this); }
  ~RecordingSpeaker() override {
    BgmAssetsController::Instance().PlayAudio(std::nullopt);
    Substitute(nullptr);
  }
  void PlayMusic(const QByteArray& clip, float) override { Music = clip; }
  void PlayOnce(const QByteArray& clip, float) override { Effects << clip; }

  QByteArray Music;
  QByteArrayList Effects;
};

struct LobbySoundTest : RecordingSpeaker, HomeFixture {
  static QByteArray Clip(const char* path) { return AtomicFile::Read(SourcePath(path)).value(); }
};

TEST_F(LobbySoundTest, TheMusicHeedsItsSwitchAndRestsDuringAGame) {
  const QByteArray lobby = Clip("shipped/bgm/lobby.mp3");
  EXPECT_TRUE(Music == lobby);
  OpenPlainWnd(LobbyWindows::PlayGameWndAssets);
  ASSERT_TRUE(Reaches("PlayGameWnd"));
  EXPECT_TRUE(Music.isEmpty());
  Tap("BackButton");
  EXPECT_TRUE(Music == lobby);
  EXPECT_TRUE(Effects == QByteArrayList{Clip("shipped/bgm/click.mp3")});

  PreferenceData::SetIsOpenAudio(false);
  BgmAssetsController::Instance().FollowMusicSwitch();
  EXPECT_TRUE(Music.isEmpty());
}

TEST_F(LobbySoundTest, EffectsComeFromTheLineOnceAndHeedTheirSwitch) {
  BgmAssetsController& sounds = BgmAssetsController::Instance();
  Await(sounds.InitSeAssets());
  Sandbox.Control("DELETE", "requests");
  Break("/resources/common/audio/great_en_US.mp3", "statuses", JsonValue::Array({503}));
  Await(WhenAll({sounds.InitSeAssets(), sounds.InitSeAssets()}));
  EXPECT_EQ(Sandbox.RequestCount("/resources/common/audio/jackpot_en_US.mp3"), 1);
  EXPECT_EQ(Dialogs().HttpErrorStatusWndInstance(), nullptr);

  Lobby().PlaySoundEffect(SeType::jackpot);
  PreferenceData::SetIsOpenSound(false);
  Lobby().PlaySoundEffect(SeType::jackpot);
  sounds.PlayClick();
  EXPECT_TRUE(Effects == QByteArrayList{Clip("sandbox/sounds/jackpot.mp3")});
}

}  // namespace
