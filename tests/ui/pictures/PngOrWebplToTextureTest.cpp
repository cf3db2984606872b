/*
 * Drives the loading of pictures end to end: from the network into a file with a record beside it,
 * and from there into decoded memory. A scripted server and a clock moved by hand let each test
 * decide what is answered and how much time passes. The server's request list shows what was
 * asked, the Downloads folder what was kept. A load may return while a check of its picture still
 * runs, so Settle comes first where the outcome of that check matters.
 */
#include "PictureFixture.h"
#include "engine/storage/AtomicFile.h"
#include "ui/pictures/ImageMetaStore.h"
#include "ui/pictures/SmartImageUpdater.h"

using namespace PngOrWebplToTexture;

namespace {

const QByteArray kEtag = "if-none-match";

struct PicturePipelineTest : PictureFixture {
  // Removes decoded pictures from memory, as a new start of the program does.
  void ForgetDecoded() { PictureCache::Instance().Clear(); }
  // Leaves the picture on disk but not in memory, so the next Load has to read the file. A failed
  // ASSERT_TRUE returns only from this helper; the calling test goes on.
  void Store(const QByteArray& path, const QByteArray& bytes) {
    Server.Reply(path, PictureAnswer(bytes));
    ASSERT_TRUE(Load(path).isValid());
    ForgetDecoded();
  }
  void AnswerAll(TestServer::Answer answer) {
    Server.Handle([answer](const TestServer::Received&) { return answer; });
  }
  QStringList Files() const { return QDir(Screen.Data.Path("Downloads")).entryList(QDir::Files); }

  const QByteArray Red = PictureBytes(Qt::red);
  const QByteArray Blue = PictureBytes(Qt::blue);
};

}  // namespace

TEST_F(PicturePipelineTest, StoresAPictureWithItsRecord) {
  Server.Reply("/a.png", PictureAnswer(Red));
  EXPECT_EQ(Load("/a.png"), Qt::red);
  EXPECT_EQ(Server.Last().Headers.value("accept"), "image/png");
  EXPECT_EQ(Server.Last().Headers.value("cache-control"), "no-cache");
  EXPECT_FALSE(Server.Last().Headers.contains(kEtag));

  const auto md5 = [](const QByteArray& bytes) {
    return QString(QCryptographicHash::hash(bytes, QCryptographicHash::Md5).toHex());
  };
  const QString name = md5(Url("/a.png").toUtf8()) + ".png";
  EXPECT_EQ(Files(), QStringList({name, name + ".meta.json"}));
  EXPECT_EQ(AtomicFile::Read(PathOf("/a.png")), Red);
  EXPECT_EQ(QString(*AtomicFile::Read(PathOf("/a.png") + ".meta.json")).simplified(),
            QString(R"({ "url": "%1", "etag": "\"1\"", "lastModified": "Mon, 01 Jan 2024 00:00:00 GMT", )"
                    R"("contentLength": %2, "localMD5": "%3", "lastValidatedAtMs": 1728000000000 })")
                .arg(Url("/a.png"), QString::number(Red.size()), md5(Red)));
}

TEST_F(PicturePipelineTest, ShowsTheStoredPictureAndChecksItForTheNextTime) {
  Store("/a.png", Red);
  // A check stays good for 10,000 ms. At 9,999 ms the load sends nothing and the count stays at
  // Store's one request; one millisecond more makes the next load ask again.
  Clock::Instance().Advance(9'999);
  EXPECT_EQ(Load("/a.png"), Qt::red);
  Settle("/a.png");
  EXPECT_EQ(Server.Requests().size(), 1);

  AnswerAll({.Status = 304});
  Clock::Instance().Advance(1);
  EXPECT_EQ(Load("/a.png"), Qt::red);
  Settle("/a.png");
  ASSERT_EQ(Server.Requests().size(), 2);
  EXPECT_EQ(Server.Last().Headers.value(kEtag), "\"1\"");
  EXPECT_EQ(Server.Last().Headers.value("if-modified-since"), "Mon, 01 Jan 2024 00:00:00 GMT");
  EXPECT_EQ(ImageMetaStore::Load(PathOf("/a.png"))->Etag, "\"1\"");
  // A 304 keeps the file but renews the time in its record: 1,728,000,000,000 + 9,999 + 1.
  EXPECT_EQ(ImageMetaStore::Load(PathOf("/a.png"))->LastValidatedAtMs, 1'728'000'010'000);

  AnswerAll({.Body = Blue});
  Clock::Instance().Advance(10'000);
  EXPECT_EQ(Load("/a.png"), Qt::red);
  Settle("/a.png");
  EXPECT_EQ(Load("/a.png"), Qt::blue);
  Settle("/a.png");
  EXPECT_EQ(AtomicFile::Read(PathOf("/a.png")), Blue);
  // The blue answer carried no ETag. If the old one stayed in the record, a later 304 could
  // confirm a version that the file no longer holds.
  EXPECT_EQ(ImageMetaStore::Load(PathOf("/a.png"))->Etag, "");
}

TEST_F(PicturePipelineTest, AHundredCallersShareOneDownloadAndOneCopy) {
  Server.Reply("/a.png", PictureAnswer(Red));
  // The first round has nothing stored, the second finds the file. The clock stands still between
  // them, so the stored picture needs no check and the total stays at one request.
  for (const char* from : {"the network", "the disk"}) {
    std::vector<Task<QImage>> loads;
    for (int i = 0; i < 100; ++i) loads.push_back(LoadTexture(Url("/a.png")));
    QSet<qint64> copies;
    // Copies of a QImage share one cacheKey until they are changed, so a single key means that all
    // 100 callers got the same decoded picture.
    for (const auto& load : loads) copies += Await(load).cacheKey();
    Settle("/a.png");
    EXPECT_EQ(ColourOf(loads.back().Result()), Qt::red) << from;
    EXPECT_EQ(copies.size(), 1) << from;
    EXPECT_EQ(Server.Requests().size(), 1) << from;
    ForgetDecoded();
  }
}

TEST_F(PicturePipelineTest, FallsBackToTheOtherFormatAndThenDoesNotWaitForTheMissingOne) {
  Server.Reply("/a.webp", PictureAnswer(PictureBytes(Qt::green, {300, 300}, "webp")));
  EXPECT_EQ(Load("/a.png"), Qt::green);
  EXPECT_EQ(Server.Last().Headers.value("accept"), "image/webp");
  EXPECT_TRUE(QFile::exists(PathOf("/a.webp")));

  Server.Reply("/b.png", PictureAnswer(Blue));
  EXPECT_EQ(ColourOf(Await(LoadTexturePriorityWebp(Url("/b.png")))), Qt::blue);
  EXPECT_EQ(Server.Requests().at(2).Path(), "/b.webp");

  EXPECT_FALSE(Load("/none.webp").isValid());
  EXPECT_EQ(Server.CountOf("/none.webp"), 1);

  ForgetDecoded();
  AnswerAll({.NeverAnswers = true});
  // Only the webp is on disk. The load returns it while the second request for /a.png hangs; the
  // 30 seconds below end that request so that Settle can finish.
  EXPECT_EQ(Load("/a.png"), Qt::green);
  ASSERT_TRUE(WaitForRequest("/a.png", 2));
  Clock::Instance().Advance(30'000);
  Settle("/a.png");
}

TEST_F(PicturePipelineTest, AStoredFileThatDoesNotDecodeIsFetchedWithoutValidators) {
  Store("/a.png", Red);
  // Only the picture is cut; its record still holds the ETag. Sending that could bring a 304
  // without a body and leave the half file in place, so the whole picture must be requested.
  AtomicFile::Write(PathOf("/a.png"), Red.left(Red.size() / 2));
  EXPECT_EQ(Load("/a.png"), Qt::red);
  ASSERT_EQ(Server.CountOf("/a.png"), 2);
  EXPECT_FALSE(Server.Last().Headers.contains(kEtag));
  EXPECT_FALSE(Server.Last().Headers.contains("if-modified-since"));
  EXPECT_EQ(AtomicFile::Read(PathOf("/a.png")), Red);
}

TEST_F(PicturePipelineTest, OnlyBytesThatDecodeReplaceAGoodFile) {
  Store("/a.png", Red);
  const auto record = AtomicFile::Read(PathOf("/a.png") + ".meta.json");
  // The first six come with status 200, so only their bytes or the early end of the connection
  // give them away. The last has a good body but a failing status.
  const std::vector<TestServer::Answer> answers{
      {.Body = "<html>Please log in to this network</html>"},
      {.Body = ""},
      {.Body = PictureBytes(Qt::blue, {300, 300}, "png").left(200)},
      {.Body = PictureBytes(Qt::blue, {300, 300}, "jpg").chopped(100)},
      {.Body = PictureBytes(Qt::blue, {300, 300}, "webp").chopped(4)},
      {.Body = Blue, .ClosesAfterBytes = 20},
      {.Status = 500, .Body = Blue},
  };
  for (const auto& answer : answers) {
    SCOPED_TRACE(&answer - answers.data());
    AnswerAll(answer);
    // The record holds the time of the last check. Moving the clock each round makes a record that
    // was wrongly renewed differ from the saved one.
    Clock::Instance().Advance(1);
    EXPECT_FALSE(Await(SmartImageUpdater::EnsureLatestToFileAsync(Url("/a.png"), PathOf("/a.png"), 30)));
    EXPECT_EQ(AtomicFile::Read(PathOf("/a.png")), Red);
    EXPECT_EQ(AtomicFile::Read(PathOf("/a.png") + ".meta.json"), record);
    EXPECT_EQ(Files().size(), 2);
  }
}

TEST_F(PicturePipelineTest, AddressesThatDifferInTheQueryKeepTheirOwnPictures) {
  Server.Handle([&](const TestServer::Received& request) {
    return PictureAnswer(request.Target.endsWith("id=1") ? Red : Blue);
  });
  // The second round reads from disk. If files were named by the path alone, one picture would
  // overwrite the other and a colour would be wrong.
  for (int start = 0; start < 2; ++start) {
    EXPECT_EQ(Load("/a.png?id=1"), Qt::red);
    EXPECT_EQ(Load("/a.png?id=2"), Qt::blue);
    Settle("/a.png?id=1");
    Settle("/a.png?id=2");
    ForgetDecoded();
  }
  EXPECT_EQ(Server.Requests().size(), 2);
}

TEST_F(PicturePipelineTest, ATricklingDownloadEndsWithItsTime) {
  // Bytes keep coming, so a limit on silence alone would not fire; the download as a whole needs
  // one. After 30 seconds the png load gives a null image, while the webp load runs on and has
  // ended with Cancelled by 60.
  AnswerAll({.Body = Red + QByteArray(100'000, ' '), .TrickleMilliseconds = 2});
  const auto png = LoadPngTextureFast(Url("/a.png"));
  const auto webp = LoadWebpTextureFast(Url("/a.png"));
  ASSERT_TRUE(WaitForRequest("/a.png") && WaitForRequest("/a.webp"));
  Clock::Instance().Advance(30'000);
  EXPECT_TRUE(Await(png).isNull());
  EXPECT_FALSE(webp.IsDone());
  Clock::Instance().Advance(30'000);
  EXPECT_THROW(Await(webp), SmartImageUpdater::Cancelled);
  EXPECT_TRUE(Files().isEmpty());

  AnswerAll(PictureAnswer(Red));
  EXPECT_EQ(ColourOf(Await(LoadWebpTextureFast(Url("/a.png")))), Qt::red);
}

TEST_F(PicturePipelineTest, StalledPicturesOnTheLineHoldUpNoRequestOfTheApiAndUseUpNobodysTime) {
  Server.Reply("/balance", {});
  std::vector<Task<QImage>> stalled;
  for (int i = 0; i < 7; ++i) {
    const QByteArray path = '/' + QByteArray::number(i) + ".webp";
    Server.Reply(path, {.NeverAnswers = true});
    stalled.push_back(LoadTexture(Url(path)));
  }
  ASSERT_TRUE(WaitUntil([&] { return Server.Requests().size() >= 4; }));
  Server.Reply("/last.png", PictureAnswer(Red));
  const auto last = LoadPngTextureFast(Url("/last.png"));
  EXPECT_EQ(Await(ApiOperation::Create("/balance")->Get())->Status, 200);

  // 30 seconds are enough to end a png load under way, as the trickling download shows. The last
  // picture still arrives, so the time it spent behind the stalled ones is not counted against it.
  Clock::Instance().Advance(30'000);
  EXPECT_EQ(ColourOf(Await(last)), Qt::red);
  EXPECT_TRUE(WaitUntil([&] {
    Clock::Instance().Advance(30'000);
    return std::ranges::all_of(stalled, &Task<QImage>::IsDone);
  }));
}

TEST_F(PicturePipelineTest, UpdatesOfOneFileWaitForEachOther) {
  using namespace SmartImageUpdater;
  Server.Reply("/a.png", PictureAnswer(Red));
  Server.Reply("/a.png", {.Status = 304});
  std::stop_source impatient;
  const auto first = EnsureLatestBytesWithFlagAsync(Url("/a.png"), PathOf("/a.png"));
  // Stopped while it waits behind the first update. The total of two requests shows that it never
  // reached the server.
  const auto cancelled =
      EnsureLatestToFileAsync(Url("/a.png"), PathOf("/a.png"), 30, DefaultAccept, impatient.get_token());
  const auto second = EnsureLatestBytesWithFlagAsync(Url("/a.png"), PathOf("/a.png"));
  impatient.request_stop();
  EXPECT_THROW(Await(cancelled), Cancelled);
  EXPECT_TRUE(Await(first).IsUpdated);
  EXPECT_FALSE(Await(second).IsUpdated);
  EXPECT_EQ(second.Result().Bytes, Red);
  EXPECT_EQ(Server.Requests().size(), 2);
  // The second update can name this ETag only because the first had already written its record;
  // side by side, both would have asked without one.
  EXPECT_EQ(Server.Last().Headers.value(kEtag), "\"1\"");

  // A reply "not modified" brings no picture if there is no file. If the record beside the file can't be
  // read, the request names no version.
  EXPECT_TRUE(Await(EnsureLatestBytesAsync(Url("/a.png"), PathOf("/other.png"))).isEmpty());
  AtomicFile::Write(PathOf("/a.png") + ".meta.json", "{broken");
  // The clock has not moved, yet a request goes out, because an unreadable record proves no recent
  // check. The 304 then yields the bytes already in the file.
  EXPECT_EQ(Await(EnsureLatestBytesWithTtlAsync(Url("/a.png"), PathOf("/a.png"), 30, 10'000)), Red);
  EXPECT_EQ(Server.Requests().size(), 4);
  EXPECT_FALSE(Server.Last().Headers.contains(kEtag));
}

TEST_F(PicturePipelineTest, AMissingPictureDoesNotWaitForTheChecksOfThoseOnScreen) {
  const QByteArrayList stored = {"/1.png", "/2.png", "/3.png", "/4.png", "/5.png", "/6.png"};
  for (const QByteArray& path : stored) Store(path, Red);
  // The ETag header tells checks from first downloads: the six checks hang, while a picture not
  // yet stored is answered at once.
  Server.Handle([this](const TestServer::Received& request) {
    return request.Headers.contains(kEtag) ? TestServer::Answer{.NeverAnswers = true} : PictureAnswer(Blue);
  });
  std::stop_source ending;
  for (const QByteArray& path : stored)
    (void)SmartImageUpdater::EnsureLatestToFileAsync(Url(path), PathOf(path), 0, "image/png",
                                                     ending.get_token());
  WaitForWorkers();

  EXPECT_NO_THROW(EXPECT_EQ(Load("/new.png"), Qt::blue));
  Screen.Mistakes.Expect("the download of a picture was cancelled");
  ending.request_stop();
  for (const QByteArray& path : stored) Settle(path);
}

TEST_F(PicturePipelineTest, NoSessionHeaderOrCookieGoesToAPictureHostAndNoneIsTakenFromIt) {
  Globals::ApiSettings().DefaultHeaders.Set("SID", "secret-session");
  // One server plays both API and picture host, so a shared cookie store would send the login's
  // cookie with the picture and let the picture's answer overwrite it.
  Server.Reply("/login", {.HeaderLines = {"Set-Cookie: SID=secret-cookie; Path=/; HttpOnly"}});
  Await(ApiOperation::Create("/login")->Get());
  Server.Reply("/a.png", {.Body = Red, .HeaderLines = {"Set-Cookie: SID=planted; Path=/; HttpOnly"}});

  EXPECT_EQ(Load("/a.png"), Qt::red);
  EXPECT_FALSE(Server.Last().Headers.contains("cookie"));
  for (const QByteArray& value : Server.Last().Headers) EXPECT_FALSE(value.contains("secret"));

  Await(ApiOperation::Create("/balance")->Get());
  EXPECT_EQ(Server.Last().Headers.value("sid"), "secret-session");
  EXPECT_EQ(Server.Last().Headers.value("cookie"), "SID=secret-cookie");
}

TEST_F(PicturePipelineTest, APictureOnALineThatIsCalledByItsAddressIsCheckedAgainstItsName) {
  TestServer line("line.example");
  line.Reply("/a.png", PictureAnswer(Red));
  Globals::ApiSettings().SetHostname("line.example");
  Globals::ApiSettings().SetIp("127.0.0.1");
  line.BecomeLine();
  EXPECT_EQ(ColourOf(Await(LoadTexture(line.Url() + "/a.png"))), Qt::red);
}

TEST_F(PicturePipelineTest, AnAddressDoesNotReachTheDevicesFiles) {
  // A good picture lies there, so a null image can't be blamed on a missing or broken file.
  AtomicFile::Write(Screen.Data.Path("private.png"), Red);
  EXPECT_TRUE(Await(LoadTexture("file://" + Screen.Data.Path("private.png"))).isNull());
  EXPECT_TRUE(Await(LoadTexture({})).isNull());
}

TEST(ForceExtensionTest, ChangesOnlyTheEndOfThePath) {
  // Only a dot in the last part of the path counts. In "/v1.2/cover" it belongs to a folder, so
  // the extension is appended; without a path the host keeps its dot and "/.webp" is added. The
  // query stays as written, %2f included.
  const std::pair<const char*, const char*> cases[] = {
      {"https://a.example:8443/x/b.png?v=1.2&s=%2f#top", "https://a.example:8443/x/b.webp?v=1.2&s=%2f#top"},
      {"https://a.example/v1.2/cover", "https://a.example/v1.2/cover.webp"},
      {"https://a.example", "https://a.example/.webp"},
      {"b.large.png?x", "b.large.webp?x"},
  };
  for (const auto& [url, expected] : cases) EXPECT_EQ(ForceExtension(url, ".webp"), expected);
}
