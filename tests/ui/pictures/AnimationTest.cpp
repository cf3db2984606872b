/*
 * Loads, decodes and plays animated GIF and WebP pictures. Most GIFs are built in memory, served
 * by the fixture's server or written to a local file, and then handed to a GifImage, whose state
 * tells when decoding is over. Decoding is awaited in real time, but playing follows the manual
 * clock, so a frame changes only when a test advances it. Decoded GIFs live in a shared store,
 * which the last tests use directly. The WebP and format tests fetch their pictures from a sandbox
 * process instead.
 */
#include "PictureFixture.h"
#include "engine/storage/AtomicFile.h"
#include "support/servers/SandboxProcess.h"
#include "ui/pictures/ApiWebpExtension.h"
#include "ui/pictures/GifImage.h"
#include "ui/pictures/SaveDecodeGifData.h"
#include "ui/pictures/WebpReader.h"

using State = GifImage::PlayState;

namespace {

// An animated GIF of one pixel. It is red for half a second, then blue with a delay of 0, which stands for a
// tenth of a second.
QByteArray Gif(std::optional<char> loops = {}) {
  QByteArray bytes = QByteArray::fromHex("474946383961 0100 0100 80 00 00 ff0000 0000ff");
  // Without a count the block for loops is left out altogether. The zero bytes are added as sized
  // arrays, since a plain literal would end at its first zero.
  if (loops) bytes += "\x21\xff\x0bNETSCAPE2.0\x03\x01" + QByteArray(1, *loops) + QByteArray(2, '\0');
  bytes += QByteArray::fromHex("21f904 00 3200 00 00  2c 0000 0000 0100 0100 00  02 02 4401 00");
  bytes += QByteArray::fromHex("21f904 00 0000 00 00  2c 0000 0000 0100 0100 00  02 02 4c01 00");
  return bytes + ';';
}

struct AnimationTest : PictureFixture {
  // Serves a GIF at a new path, since decoded GIFs stay in memory and a later server may get the same port.
  QString Serve(const QByteArray& bytes) {
    static int served = 0;
    const QByteArray path = '/' + QByteArray::number(++served) + ".gif";
    Server.Reply(path, PictureAnswer(bytes));
    return Url(path);
  }
  GifImage* MakeGif() {
    return Screen.Make("GifPicture { width: 60; height: 60 }")->GetComponent<GifImage>();
  }
  // Waits for the background work without moving the manual clock, so a GIF that starts to play is
  // still at the beginning of its first frame.
  static bool Reaches(const GifImage* gif, State state) {
    return WaitUntil([&] { return gif->NowState() == state; });
  }
  // Moves the clock first and then reads the picture; with 0 it just reads what is shown now.
  static QColor After(int milliseconds, const GifImage* gif) {
    Clock::Instance().Advance(milliseconds);
    return ColourOf(gif->MainImage->Image());
  }
};

}  // namespace

TEST_F(AnimationTest, TwoGifsOfOneAddressShareTheirFramesAndPlayForEver) {
  const QString url = Serve(Gif());
  GifImage* const first = MakeGif();
  GifImage* const second = MakeGif();
  int calls = 0;
  first->SetGifFromUrl(url, false, true, false, [&] { ++calls; });
  // The two calls differ in the fourth argument, true only here. Both are made before either load
  // can have ended, so the second has to join the first: one request serves both.
  second->SetGifFromUrl(url, false, true, true, [&] { ++calls; });
  EXPECT_TRUE(Screen.Find("LoadingEffect"));
  ASSERT_TRUE(Reaches(first, State::Playing) && Reaches(second, State::Playing));
  EXPECT_FALSE(Screen.Find("LoadingEffect"));
  EXPECT_EQ(calls, 2);
  EXPECT_EQ(Server.Requests().size(), 1);
  // Equal cache keys mean that both items hold the same image data, not two decoded copies.
  EXPECT_EQ(first->MainImage->Image().cacheKey(), second->MainImage->Image().cacheKey());

  // One loop lasts 600 milliseconds: red for 500, blue for 100. The steps of 499, 1, 99 and 1
  // touch both sides of each change.
  for (int loop = 0; loop < 3; ++loop) {
    EXPECT_EQ(After(499, first), Qt::red);
    EXPECT_EQ(After(1, first), Qt::blue);
    EXPECT_EQ(After(99, first), Qt::blue);
    EXPECT_EQ(After(1, first), Qt::red);
  }
}

TEST_F(AnimationTest, AGifStopsOnItsLastFrameAfterItsLoops) {
  GifImage* const gif = MakeGif();
  AtomicFile::Write(Screen.Data.Path("local.gif"), Gif(2));
  // With false as the third argument the GIF is decoded but waits in Ready until Play is called.
  gif->SetGifFromUrl(Screen.Data.Path("local.gif"), false, false);
  ASSERT_TRUE(Reaches(gif, State::Ready));
  // There is nothing to pause before playing, so the state has to stay Ready.
  gif->Pause();
  EXPECT_EQ(gif->NowState(), State::Ready);

  gif->Play();
  gif->Pause();
  // While paused, 550 milliseconds pass without effect; in a running GIF they would have reached
  // blue.
  EXPECT_EQ(After(550, gif), Qt::red);
  gif->Resume();
  // Two loops take 1,200 milliseconds. One millisecond before that the GIF still plays, and
  // afterwards it is Ready but keeps the blue frame instead of going back to red.
  EXPECT_EQ(After(1'199, gif), Qt::blue);
  EXPECT_EQ(gif->NowState(), State::Playing);
  EXPECT_EQ(After(1, gif), Qt::blue);
  EXPECT_EQ(gif->NowState(), State::Ready);
}

TEST_F(AnimationTest, AHiddenGifNeitherLoadsNorMoves) {
  GifImage* const gif = MakeGif();
  gif->Object()->SetActive(false);
  gif->SetGifFromUrl(Serve(Gif()));
  // A hidden GIF only remembers its address. Loading starts when its object becomes active, which
  // the wait below relies on.
  EXPECT_EQ(gif->NowState(), State::None);
  gif->Object()->SetActive(true);
  ASSERT_TRUE(Reaches(gif, State::Playing));
  gif->Object()->SetActive(false);
  EXPECT_EQ(After(550, gif), Qt::red);
  gif->Object()->SetActive(true);
  // Blue lasts from 500 to 600, so 550 milliseconds after the return it has to be there.
  EXPECT_EQ(After(550, gif), Qt::blue);
}

TEST_F(AnimationTest, ABrokenGifHoldsUpNothingAndALateOneIsDropped) {
  GifImage* const gif = MakeGif();
  // One input is no GIF at all, the other lacks its last four bytes. Both must end in None and
  // take the loading effect away.
  for (const QByteArray& bytes : {QByteArray("no GIF"), Gif().chopped(4)}) {
    gif->SetGifFromUrl(Serve(bytes), false, true, true);
    EXPECT_TRUE(Reaches(gif, State::None));
    EXPECT_FALSE(Screen.Find("LoadingEffect"));
  }

  const QString still = Serve(PictureBytes(Qt::green));
  gif->SetGifFromUrl(still, false, true, true);
  ASSERT_TRUE(Reaches(gif, State::Playing));
  const QString late = Serve(Gif());
  // The next call replaces this request at once, so its callback must never run.
  gif->SetGifFromUrl(late, false, true, true, [] { ADD_FAILURE(); });
  gif->SetGifFromUrl(still);
  // A second GIF with the same address shows when the late one has been decoded. Only then does it
  // mean something that the first still holds green.
  GifImage* const witness = MakeGif();
  witness->SetGifFromUrl(late);
  ASSERT_TRUE(Reaches(witness, State::Playing));
  EXPECT_EQ(After(0, gif), Qt::green);
}

TEST_F(AnimationTest, AnAnimatedWebpPlaysInAnItemUntilThatGetsAnotherPicture) {
  const SandboxProcess sandbox;
  const auto operation = [&](const char* name) {
    return ApiOperation::Create(sandbox.Url() + "/demo/" + name, true);
  };
  const Animation list = Await(ApiWebpExtension::GetTexture2DList(operation("gift.webp")));
  ASSERT_GT(list.Frames.size(), 2);

  PictureItem item(Screen.Window.contentItem());
  ASSERT_TRUE(Await(ApiWebpExtension::SetRawImage(operation("gift.webp"), &item)));
  // Goes through the frames twice, 60 milliseconds each, so the step from the last frame back to
  // the first is covered too.
  for (size_t i = 0; i < 2 * list.Frames.size(); ++i) {
    EXPECT_EQ(item.Image(), list.Frames[i % list.Frames.size()].Picture) << i;
    Clock::Instance().Advance(60);
  }
  const auto playing = WebpReader::PlayAnimateTask(list, &item);
  Clock::Instance().Advance(60);
  EXPECT_EQ(item.Image(), list.Frames[1].Picture);
  // Any other picture ends the playing, even an empty one. If the task went on, it would put its
  // next frame into the item within the 600 milliseconds.
  item.SetImage({});
  Clock::Instance().Advance(600);
  EXPECT_FALSE(item.HasPicture());
  EXPECT_TRUE(playing.IsDone());

  EXPECT_FALSE(Await(ApiWebpExtension::SetRawImage(operation("torn/gift.webp"), &item)));
  // A WebP that can't be had throws, also when its ending is in capitals, while a missing PNG
  // gives a null image.
  EXPECT_THROW(Await(ApiWebpExtension::GetTexture2D(operation("none.WEBP"))), std::runtime_error);
  EXPECT_TRUE(Await(ApiWebpExtension::GetTexture2D(operation("none.png"))).isNull());
  EXPECT_TRUE(Await(ApiWebpExtension::SetRawImage(operation("logo.jpg"), &item)));
}

TEST_F(AnimationTest, EveryFormatOfTheSandboxDecodesWholeAndNoneTorn) {
  const SandboxProcess sandbox;
  for (const QString name :
       {"games/1001.png", "games/1001.jpg", "games/1001.webp", "gift.gif", "gift.webp"}) {
    SCOPED_TRACE(qPrintable(name));
    EXPECT_FALSE(Await(PngOrWebplToTexture::LoadPngTextureFast(sandbox.Url() + "/demo/" + name)).isNull());
    EXPECT_TRUE(
        Await(PngOrWebplToTexture::LoadPngTextureFast(sandbox.Url() + "/demo/torn/" + name)).isNull());
  }
}

TEST_F(AnimationTest, GifsThatNobodyShowsMakeRoom) {
  SaveDecodeGifData& gifs = SaveDecodeGifData::Instance();
  // With no spare room, GIFs that nobody shows have to go, except for the one decoded last.
  gifs.SetSpareBytes(0);
  const QString shown = Serve(Gif());
  GifImage* const gif = MakeGif();
  gif->SetGifFromUrl(shown, false, true);
  ASSERT_TRUE(Reaches(gif, GifImage::PlayState::Playing));
  // Neither of these is shown by an item. Decoding "newest" pushes out "spare", but the older GIF
  // stays because an item still uses it.
  for (const char* url : {"spare", "newest"}) ASSERT_TRUE(Await(gifs.DecodeGifToTexture(url, Gif(2))));
  EXPECT_TRUE(gifs.GetGifData(shown));
  EXPECT_FALSE(gifs.GetGifData("spare"));
  EXPECT_TRUE(gifs.GetGifData("newest"));
  // The store is shared by the whole process, so later tests need their room back: 48 MiB.
  gifs.SetSpareBytes(48 << 20);
}

TEST_F(AnimationTest, TheFileOfADecodedGifCanBeHadAgain) {
  SaveDecodeGifData& gifs = SaveDecodeGifData::Instance();
  const QString url = Url("/kept.GIF?v=1.2");
  // The dot in a folder name doesn't count; only the last part of the path can have an ending.
  EXPECT_EQ(SaveDecodeGifData::GetExtension("http://host.example/a.b/c"), "");
  // Fails as long as the GIF is not in the store. Decoding it also keeps its original bytes, and
  // these make the same call succeed below.
  EXPECT_FALSE(Await(gifs.UpDataImageToServer({}, {}, url)));
  ASSERT_TRUE(Await(gifs.DecodeGifToTexture(url, Gif(2))));
  EXPECT_EQ(gifs.GetBytesToGifImageUrl(url), Gif(2));
  EXPECT_TRUE(Await(gifs.UpDataImageToServer({}, {}, url)));

  const QString file = "file://" + Screen.Data.Path("a.png");
  // The picture is given here, so it doesn't matter that the file isn't there yet. Without a
  // picture the file itself is needed, and the next call fails until it is written.
  EXPECT_TRUE(Await(gifs.UpDataImageToServer(Url("/a.png"), QImage(1, 1, QImage::Format_RGB32), file)));
  EXPECT_FALSE(Await(gifs.UpDataImageToServer(file, {}, file)));
  AtomicFile::Write(Screen.Data.Path("a.png"), PictureBytes(Qt::red));
  EXPECT_TRUE(Await(gifs.UpDataImageToServer(file, {}, file)));
  EXPECT_TRUE(Server.Requests().empty());
}
