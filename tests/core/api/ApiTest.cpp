/*
 * Sends calls built with Api to a test server and checks caching, resending, body choice and
 * cancelling. The clock is set by hand, so stored replies expire and pauses end when a test
 * advances it. Where a test asks whether a reply was stored, it looks at IsFromCache and at the
 * number of requests the server counted.
 */
#include "core/api/Api.h"

#include "core/api/ApiFactory.h"
#include "core/cache/CacheFactory.h"
#include "core/common/ImageTool.h"
#include "support/fixtures/ServiceFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct ApiTest : ServiceFixture {
  ApiTest() { Clock::Instance().SetManual(UtcTime(std::chrono::hours(1))); }

  static Ref<ApiResponse> Get(const Api::Pointer& api) {
    Await(api->Get());
    return api->Response();
  }

  ConsoleLines Lines;
};

TEST_F(ApiTest, AStoredReplyAnswersEveryReadOfItsKeyUntilItExpiresOrIsRemoved) {
  Server.Reply("/p", {.Body = "fresh"});
  int hooked = 0;
  const auto hook = Api::Settings().OnResponse.Subscribe([&](Ref<ApiResponse> response) {
    ++hooked;
    return response;
  });
  EXPECT_FALSE(Get(Api::Create("/p")->AddQuery("a", 1)->AddQuery("b", 2)->Cache(60))->IsFromCache);
  // Asks without calling Cache and with the parameters swapped: reading needs no permission to
  // store, and the order of the names does not change the key.
  const auto ask = [] { return Get(Api::Create("/p")->AddQuery("b", 2)->AddQuery("a", 1)); };
  EXPECT_TRUE(ask()->IsFromCache);
  EXPECT_EQ(ask()->Body(), "fresh");
  EXPECT_EQ(Server.CountOf("/p"), 1);
  // One network reply and two cached ones, so the hook runs for cached replies as well.
  EXPECT_EQ(hooked, 3);
  Clock::Instance().Advance(61'000);
  EXPECT_FALSE(ask()->IsFromCache);

  const auto forEver = [] {
    return Api::Create("/p")->CacheProvider(CacheProvider::Preferences)->Cache(true);
  };
  Get(forEver());
  Clock::Instance().Advance(1'000'000'000);
  EXPECT_TRUE(Get(forEver())->IsFromCache);
  // Exactly one such line: the first call went to the server and only the second was a hit.
  EXPECT_EQ(Lines.CountWith("OK 命中缓存 ! 存活时间:永久\r\nfresh"), 1);
  forEver()->RemoveCache();
  EXPECT_FALSE(Get(forEver())->IsFromCache);
}

TEST_F(ApiTest, AnExpiredReplyStandsInForAFailureOnlyWhenAsked) {
  Server.Reply("/p", {.Body = "old"});
  // Replies to one path are served in turn and the last one repeats, so the strict call further
  // down gets this 502 too.
  Server.Reply("/p", {.Status = 502});
  Get(Api::Create("/p")->Cache(60));
  Clock::Instance().Advance(61'000);
  // The third argument permits the expired copy. The server is still asked first, which makes the
  // count 2, and the old body then counts as a success.
  const auto lenient = Api::Create("/p")->Cache(60, {}, true);
  EXPECT_EQ(Get(lenient)->Body(), "old");
  EXPECT_TRUE(lenient->IsSuccess() && lenient->Response()->IsFromCache);
  EXPECT_EQ(Server.CountOf("/p"), 2);

  const auto strict = Api::Create("/p")->Cache(60);
  EXPECT_EQ(Get(strict)->Status, 502);
  EXPECT_FALSE(strict->IsSuccess());
}

TEST_F(ApiTest, StoresNothingThatWasOnItsWayAtAClearingOrHasNoStorage) {
  Server.Reply("/p", {.Body = "the last player's"});
  // Not awaited yet: the clearing has to fall between sending and the arrival of the reply, which
  // must then stay out of the emptied cache.
  const auto late = Api::Create("/p")->Cache(60)->Get();
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  Await(late);
  EXPECT_FALSE(Get(Api::Create("/p"))->IsFromCache);
  EXPECT_THROW(Get(ApiFactory().Create(Server.Url() + "/p", true)->Cache(60)), std::logic_error);
}

TEST_F(ApiTest, PicturesComeBackFromTheCacheUnlessTheyAreDamaged) {
  QImage picture(3, 2, QImage::Format_RGB32);
  picture.fill(Qt::red);
  Server.Reply("/a.png", {.Body = QByteArray::fromBase64(ImageTool::Texture2DToBase64(picture).toLatin1())});
  // Plants text where a picture is expected. The first pass has to discard it, download the
  // picture and store that, so that the second pass can read it from the cache.
  CacheFactory::GetInstance(CacheProvider::Memory).SetCache("/a.png", QString("damaged"));
  for (const bool isFromCache : {false, true}) {
    const auto api = Api::Create("/a.png")->Cache(60);
    Await(api->GetTexture());
    EXPECT_EQ(api->Response()->Texture, picture);
    EXPECT_EQ(api->Response()->IsFromCache, isFromCache);
  }
}

TEST_F(ApiTest, PausesBeforeEachResendAndOnlyGetResends) {
  Server.Reply("/p", {.Status = 502});
  const auto api = Api::Create("/p")->Retry(2, 1.5);
  const auto sending = api->Get();
  for (int resend = 1; resend <= 2; ++resend) {
    // The console line tells that the pause has begun. Advancing the clock earlier could spend the
    // time before anything waits for it.
    ASSERT_TRUE(
        WaitUntil([&] { return Lines.CountWith(QString("1.5s 后进行第 %1 次重试").arg(resend)) == 1; }));
    const int sends = Api::Counter;
    // One millisecond short of 1.5 s nothing may be sent; the next one releases the resend.
    Clock::Instance().Advance(1'499);
    EXPECT_EQ(Api::Counter, sends);
    Clock::Instance().Advance(1);
  }
  Await(sending);
  EXPECT_EQ(Server.CountOf("/p"), 3);
  EXPECT_EQ(api->Response()->Status, 502);

  Await(Api::Create("/p")->Retry(2)->GetAsync());
  Await(Api::Create("/p")->Retry(2)->Post());
  // Three from the first call, then one each from GetAsync and Post, which send once in spite of
  // Retry(2).
  EXPECT_EQ(Server.CountOf("/p"), 5);
}

TEST_F(ApiTest, SendsTheFormUnlessToldToSendJson) {
  const auto make = [] {
    // The second a replaces the first, 0.1F is written in its short form, and the empty optional
    // drops b altogether.
    return Api::Create("/p")->AddForm("a", "first")->AddForm("a", 0.1F)->AddForm("b", std::optional<int>());
  };
  const std::map<QString, int> data{{"id", 7}};
  // With a form present the data is left out. Switching the content type to JSON turns this round:
  // the data is sent and the form is not.
  Await(make()->Post(data));
  EXPECT_EQ(Server.Last().Body, "a=0.1");
  EXPECT_TRUE(Server.Last().Headers["content-type"].startsWith("application/x-www-form-urlencoded"));
  Await(make()->ContentType(ApiContentType::Json)->PostAsync(data));
  EXPECT_EQ(Server.Last().Body, R"({"id":7})");
  Await(make()->PutAsync("text"));
  EXPECT_EQ(Server.Last().Method + Server.Last().Body, "PUTtext");
  Await(make()->Delete());
  EXPECT_EQ(Server.Last().Method + Server.Last().Body, "DELETE");
}

TEST_F(ApiTest, ACancelledTokenLeavesNoResponseAndAnAbortAFailedOne) {
  Server.Reply("/p", {.NeverAnswers = true});
  std::stop_source source;
  const auto cancelled = Api::Create("/p")->Retry(2)->CancelToken(source.get_token());
  const auto aborted = Api::Create("/p")->Retry(2);
  const auto both = WhenAll({cancelled->Get(), aborted->Get()});
  // Both requests must have reached the server, or the stop and the abort would hit calls not yet
  // sent.
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf("/p") == 2; }));
  source.request_stop();
  aborted->Abort();
  // Has to end although the server never answers and both calls still have two resends left.
  Await(both);
  EXPECT_FALSE(cancelled->Response());
  EXPECT_TRUE(aborted->Response()->IsError);
}

}  // namespace
