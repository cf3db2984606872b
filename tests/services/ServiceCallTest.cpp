/*
 * Drives service operations and bare ServiceCall chains against a local test server and checks
 * both sides: the method, path and body that go out, and whether the caller gets data, a refusal,
 * none or an exception. The server mostly answers with an envelope of code, data and message.
 * Caching is checked by counting requests, as a repeat that adds none was answered from a kept
 * reply. Cache, clock, session and common headers are shared state, so the order of asking,
 * advancing the clock, clearing and ending the session within a test matters.
 */
#include "services/ServiceCall.h"

#include "core/api/ApiPaths.h"
#include "data/AnswerOf.h"
#include "services/APIService.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"
#include "services/game/GameService.h"
#include "services/jackpot/JackpotService.h"
#include "services/site/AdvertisementService.h"
#include "support/fixtures/ServiceFixture.h"

using ServiceCallTest = ServiceFixture;

namespace {

constexpr const char* kPath = "/player-api/playerInfo";

// The data argument is pasted in as raw JSON, so text needs its own quotes. The message is "no"
// whatever the code, and the tests of refusals expect exactly that word.
TestServer::Answer Envelope(const QByteArray& data, const QByteArray& code = "200") {
  return {.Body = R"({"code":")" + code + R"(","data":)" + data + R"(,"message":"no"})"};
}

template <class T>
std::function<void()> Calling(Task<ApiReply<T>> (*operation)()) {
  // The operation is started inside the lambda, so building the table sends nothing and each
  // request goes out when its case runs.
  return [operation] { Await(operation()); };
}

}  // namespace

TEST_F(ServiceCallTest, EachOperationAsksItsEndpointAsTheServerExpects) {
  using namespace AccountService;
  using namespace AdvertisementService;
  Server.Handle([](const TestServer::Received&) { return Envelope("null"); });
  const QByteArray sms = R"({"phoneNumber":"98","countryCode":"91"})";
  const QByteArray mail = R"({"email":"a@b.c"})";
  struct Case {
    std::function<void()> Call;
    QByteArray Method, Path, Body;
  };
  const Case cases[] = {
      {Calling(GetPlayerInfo), "GET", "/player-api/playerInfo", ""},
      {Calling(GetAmountInfo), "GET", "/activity-api/activity/getAmountInfo", ""},
      {Calling(GetCaptchaConfigAsync), "GET", "/player-api/captchaConfig", ""},
      {Calling(GetCaptchaAsync), "POST", "/player-api/captcha/get", ""},
      {[] { Await(CheckCaptchaAsync(CaptchaDigitData{"7", "123"})); }, "POST", "/player-api/captcha/check",
       R"({"id":"7","data":"123"})"},
      {[] {
         // Only three members are set. The expected body shows how the others travel: unset sizes
         // as 0 and unset times as null, not left out.
         CheckCaptchaTrack track;
         track.id = "7";
         track.bgImageWidth = 300;
         track.trackList = {{1, 2, 3, "down"}};
         Await(CheckCaptchaAsync(track));
       },
       "POST", "/player-api/captcha/check",
       R"({"id":"7","bgImageWidth":300,"bgImageHeight":0,"templateImageWidth":0,"templateImageHeight":0,)"
       R"("startSlidingTime":null,"endSlidingTime":null,"trackList":[{"x":1,"y":2,"t":3,"type":"down"}]})"},
      {[] { Await(SendWithdrawSmsVerifyCode("98", "91")); }, "POST", "/player-api/sendSmsVerifyCode.html",
       sms},
      {[] { Await(SendSmsVerifyCode("98", "91")); }, "POST", "/player-api/sendSmsVerifyCode.html", sms},
      {[] { Await(SendRegisterSmsVerifyCode("98", "91")); }, "POST",
       "/player-api/sendRegisterSmsVerifyCode.html", sms},
      {[] { Await(SendSecurityCenterVerifyCode("98", "91")); }, "POST",
       "/player-api/sendSecurityCenterVerifyCode", sms},
      {[] { Await(SendActivityVerifyCode("98", "91")); }, "POST", "/player-api/sendActivityVerifyCode", sms},
      {[] { Await(SendGuestUpgradeSmsVerifyCode("98", "91")); }, "POST",
       "/player-api/sendGuestUpgradeSmsVerifyCode", sms},
      {[] { Await(SendMailVerifyCode("a@b.c")); }, "POST", "/player-api/sendMailVerifyCode", mail},
      {[] { Await(SendRegisterMailVerifyCode("a@b.c")); }, "POST", "/player-api/sendRegisterMailVerifyCode",
       mail},
      {[] { Await(SendGuestUpgradeMailVerifyCode("a@b.c")); }, "POST",
       "/player-api/sendGuestUpgradeMailVerifyCode", mail},
      {[] { Await(VerifyPlayerPhone("98", "1234")); }, "POST", "/player-api/verifyPlayerPhone",
       R"({"phoneNumber":"98","smsVerificationCode":"1234"})"},
      {[] { Await(ResetPassword("98", "new", "new", "1234")); }, "POST", "/player-api/resetPassword",
       R"({"username":"98","newPassword":"new","confirmNewPassword":"new","smsVerificationCode":"1234"})"},
      {[] { Await(MailResetPassword("new", "new")); }, "POST", "/player-api/resetPasswordForMail",
       R"({"username":null,"newPassword":"new","confirmNewPassword":"new","smsVerificationCode":null})"},
      {[] { Await(ChangePasswordAsync("old", "new", "new")); }, "POST", "/player-api/changePassword",
       R"({"oldPassword":"old","newPassword":"new","confirmNewPassword":"new"})"},
      {Calling(GetPopupAds), "POST", "/activity-api/activity/homePop.html", ""},
      {Calling(GetBannerListAsync), "GET", "/cms-api/playerCarousel/list.html", ""},
      {Calling(GetPlayerCarouselIntervalTime), "GET", "/cms-api/playerCarousel/intervalTime.html", ""},
      {Calling(GetGameTopCarouselList), "GET", "/cms-api/playerCarousel/gameTopCarouselList", ""},
      {Calling(GetPlayerPopUpConfigData), "GET", "/cms-api/playerPopUp/config", ""},
      {Calling(GetPlayerPopUpDatas), "GET", "/cms-api/playerPopUp/list", ""},
      {Calling(GetAccountCarouselList), "GET", "/cms-api/playerCarousel/accountCarouselList", ""},
      {Calling(GameService::GetSiteDataAsync), "GET", "/player-api/siteConfig", ""},
  };
  for (const auto& each : cases) {
    each.Call();
    EXPECT_EQ(Server.Last().Method, each.Method) << each.Path.data();
    EXPECT_EQ(Server.Last().Path(), each.Path);
    EXPECT_EQ(Server.Last().Body, each.Body) << each.Path.data();
  }
  // One request per case, no more and no fewer: an operation that sent a second request, or got
  // its answer from a kept reply, would upset the total. The two SMS cases with the same path and
  // body must therefore both reach the server.
  EXPECT_EQ(Server.Requests().size(), std::size(cases));
}

TEST_F(ServiceCallTest, AWritesStatusTellsWhetherItMayHaveBeenDoneWhateverTheShellMakesOfIt) {
  const QByteArray page = "<html>", success = R"({"code":"200","message":"success"})";
  // A 400 or 403 with a page means the write was turned down, so the outcome is known. A 408 or
  // 502 leaves open whether it was carried out. A 400 whose body reports code 200 contradicts
  // itself and counts as unknown, too.
  for (const auto& [status, body, isUnknown] : {std::tuple(400, page, false),
                                                {403, page, false},
                                                {400, success, true},
                                                {408, page, true},
                                                {502, page, true}}) {
    Server.Handle([status, body](const TestServer::Received&) {
      return TestServer::Answer{.Status = status, .Body = body};
    });
    const auto outcome = Await(AnswerOf("a write", ServiceCall(kPath).Once().Post<JsonValue>()));
    EXPECT_EQ(outcome.IsUnknown(), isUnknown) << status;
    // Known or unknown, none of these outcomes may pass for a success, not even the 400 with a
    // success body.
    EXPECT_FALSE(outcome && outcome->IsSuccess()) << status;
  }
}

TEST_F(ServiceCallTest, AnyStatusOfSuccessLeavesAWriteItsData) {
  // The codes 201 and 203 must be treated like 200, or a write that went through would lose its
  // order number.
  for (const int status : {200, 201, 203}) {
    Server.Reply(kPath, {.Status = status, .Body = R"({"code":"200","data":{"orderNo":"D1"}})"});
    const auto order = Await(AnswerOf("an order", ServiceCall(kPath).Once().Post<JsonValue>()));
    ASSERT_TRUE(order && order->IsSuccess()) << status;
    EXPECT_EQ(order->Data["orderNo"].ToText(), "D1") << status;
  }
}

TEST_F(ServiceCallTest, AKeptReplyAnswersUntilItsTimeIsUpOrItIsDropped) {
  Server.Reply(kPath, Envelope(R"({"username":"asha"})"));
  // With the clock set by hand, the kept reply ages only when the test advances it, and not while
  // the test runs.
  Clock::Instance().SetManual(UtcTime(std::chrono::hours(1)));
  const auto ask = [] { return Await(AccountService::GetPlayerInfo())->Data->Username; };
  EXPECT_EQ(ask(), "asha");
  EXPECT_EQ(ask(), "asha");
  EXPECT_EQ(Server.CountOf(kPath), 1);
  // This takes the clock past the time for which the profile is kept, so the next ask must send
  // request number 2.
  Clock::Instance().Advance(6'000);
  ask();
  EXPECT_EQ(Server.CountOf(kPath), 2);
  // The clock stands still here, so only the clearing can be the reason for the third request.
  ServiceCaches::Clear();
  ask();
  EXPECT_EQ(Server.CountOf(kPath), 3);
}

TEST_F(ServiceCallTest, TheEndOfASessionDropsTheKeptRepliesOfEveryService) {
  Server.Handle([](const TestServer::Received&) { return Envelope("true"); });
  auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
  // This entry shares the memory cache with the kept replies but was put there directly; ending
  // the session must leave it in place.
  cache.SetCache("not of a service", 1);
  const auto ask = [] { Await(ServiceCall(kPath).Kept("cache:OfAnyService", -1).Get<bool>()); };
  ask();
  ask();
  PlayerInformation::EndSession();
  ask();
  // The first ask sends, the second is answered from the cache, and the third sends again because
  // the session ended in between.
  EXPECT_EQ(Server.CountOf(kPath), 2);
  EXPECT_TRUE(cache.GetCache<int>("not of a service"));
}

TEST_F(ServiceCallTest, AReplyIsKeptWhicheverWayItIsRead) {
  Server.Handle([](const TestServer::Received&) { return Envelope("true"); });
  for (int i = 0; i < 2; ++i) {
    // MayGiveNone changes how the reply is handed over, not whether it is kept, so the second
    // round sends nothing.
    EXPECT_TRUE(Await(ServiceCall(kPath).Kept("cache:Any", -1).MayGiveNone().Get<bool>())->Data);
  }
  EXPECT_EQ(Server.CountOf(kPath), 1);
}

TEST_F(ServiceCallTest, ARefusalIsGivenAndNotKeptUnlessTheEndpointSaysSo) {
  Server.Handle([](const TestServer::Received&) { return Envelope("null", "500"); });
  for (int i = 0; i < 2; ++i) EXPECT_EQ(Await(AccountService::GetPlayerInfo())->Message, "no");
  // A refused profile is asked for again each time, which makes two requests for two calls. The
  // guest login switch below keeps even a refusal, so its two calls make one request.
  EXPECT_EQ(Server.CountOf(kPath), 2);
  for (int i = 0; i < 2; ++i) EXPECT_FALSE(Await(AccountService::IsShowGuestLoginAsync())->IsSuccess());
  EXPECT_EQ(Server.CountOf("/player-api/isShowGuestLogin"), 1);
  EXPECT_TRUE(Server.Last().Target.contains("hashDeviceNo=U"));
}

TEST_F(ServiceCallTest, AWriteWasDoneUnlessItsSuccessSaysThatItWasNot) {
  // For a write read as bool, null data with code 200 counts as done, since the success itself is
  // the answer. Only an explicit false, or a code that is no success, gives false.
  const std::tuple<const char*, const char*, bool> cases[] = {
      {"null", "200", true}, {"true", "200", true}, {"false", "200", false}, {"null", "500", false}};
  for (const auto& [data, code, isDone] : cases) {
    Server.Handle([&](const TestServer::Received&) { return Envelope(data, code); });
    EXPECT_EQ(Await(ServiceCall(kPath).Once().Post<bool>())->Data, isDone) << data << code;
  }
  Server.Handle([](const TestServer::Received&) { return Envelope("null"); });
  // The same null gives false for a read: there the value is the question, and nothing may be
  // assumed from the success.
  EXPECT_FALSE(Await(ServiceCall(kPath).Get<bool>())->Data) << "a read";

  // The same rule holds for records with a success member of their own: whether it is missing or
  // null, the default of true must survive.
  EXPECT_TRUE(Json::Read<JackpotLotteryApplyData>(QString("{}")).IsSuccess);
  EXPECT_TRUE(Json::Read<GameCollectOperateResult>(QString(R"({"success":null})")).IsSuccess);
}

TEST_F(ServiceCallTest, AReplyThatWasOnItsWayWhenTheSessionEndedIsNotKept) {
  Server.Reply(kPath, Envelope(R"({"username":"asha"})"));
  // The task is already running before anyone awaits it, which lets the test end the session
  // between the request and the use of its reply.
  const auto late = AccountService::GetPlayerInfo();
  // Without this wait the session could end before the request had reached the server, and the
  // test would no longer cover a reply on its way.
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf(kPath) == 1; }));
  PlayerInformation::EndSession();
  Await(late);
  Await(AccountService::GetPlayerInfo());
  // The late reply belongs to the ended session. Had it been kept, the second call would have been
  // answered from it and the count would stay at 1.
  EXPECT_EQ(Server.CountOf(kPath), 2);
}

TEST_F(ServiceCallTest, FailuresCarryTheTextThatTheirCallersShow) {
  // Gives the text of the exception, or "none" if the call returns, so that a missing throw shows
  // up as a plain mismatch.
  const auto failure = [](auto task) -> QString {
    try {
      Await(task);
      return "none";
    } catch (const std::exception& error) {
      return error.what();
    }
  };
  Server.Handle([](const TestServer::Received&) { return Envelope("null", "500"); });
  EXPECT_EQ(failure(AccountService::GetCaptchaAsync()), "no");
  // The array does not fit the configuration object, yet with code 500 the server's message must
  // come through and not a parsing error.
  Server.Handle([](const TestServer::Received&) { return Envelope("[1]", "500"); });
  EXPECT_EQ(failure(AccountService::GetCaptchaConfigAsync()), "no");
  EXPECT_TRUE(Server.Last().Headers.value("content-type").startsWith("application/x-www-form-urlencoded"));
  Server.Handle(
      [](const TestServer::Received&) { return TestServer::Answer{.Status = 502, .Body = "<html>"}; });
  // The same 502 gives different texts: the site data reports the bare status, while the captcha
  // names the path that failed.
  EXPECT_EQ(failure(GameService::GetSiteDataAsync()), "502");
  EXPECT_EQ(failure(AccountService::GetCaptchaAsync()), "api fetch error /player-api/captcha/get");
  // Changing a password does not throw on a 502 but gives none, so a caller has to test the reply
  // before reading it.
  EXPECT_FALSE(Await(AccountService::ChangePasswordAsync("old", "new", "new")));

  Server.Handle([](const TestServer::Received&) { return TestServer::Answer{.ClosesUnanswered = true}; });
  EXPECT_EQ(failure(AccountService::GetPlayerInfo()), "api fetch error /player-api/playerInfo");
  EXPECT_FALSE(Await(AdvertisementService::GetBannerListAsync()));
}

TEST_F(ServiceCallTest, BannersBringTheirTextsByLanguage) {
  Server.Reply("/cms-api/playerCarousel/gameTopCarouselList",
               Envelope(R"({"intervalTime":3,"carouselList":{"model":[
      {"id":1,"status":null,"useStatus":"using","linkType":"innerLink","linkTarget":"shop",
       "i18nJson":"[{\"language\":\"en_US\",\"name\":\"Hello\"},{\"language\":\"pt_BR\",\"name\":\"Ola\"}]"}]}})"));
  const auto info = Await(AdvertisementService::GetGameTopCarouselList())->Data;
  EXPECT_EQ(info->IntervalTime, "3");
  const auto& banner = info->CarouselBannerData->List.at(0);
  EXPECT_EQ(banner.LinkType, LinkType::InnerLink);
  // The target "shop" is no known kind and must become None without losing the banner; the null
  // status likewise reads as false.
  EXPECT_EQ(banner.LinkTarget, LinkTarget::None);
  EXPECT_EQ(banner.LinkTargetType, ActivityType::None);
  EXPECT_FALSE(banner.Status);
  EXPECT_EQ(banner.I18NData.GetDataByLang("pt_BR", "")->Name, "Ola");
  // The second argument is the language to fall back on: th_TH is missing, so en_US gives "Hello".
  // With an empty fallback the result is a null pointer, which callers must check.
  EXPECT_EQ(banner.I18NData.GetDataByLang("th_TH", "en_US")->Name, "Hello");
  EXPECT_EQ(banner.I18NData.GetDataByLang("th_TH", ""), nullptr);

  Server.Reply(
      "/cms-api/playerPopUp/list",
      Envelope(R"([{"linkTarget":"DEPOSIT","i18nJson":"[{\"locale\":\"hi_IN\",\"popUpId\":\"9\"}]"}])"));
  const auto popUps = Await(AdvertisementService::GetPlayerPopUpDatas())->Data;
  EXPECT_EQ(popUps.at(0).LinkTarget, LinkTarget2::Deposit);
  EXPECT_EQ(popUps.at(0).I18NData.GetDataByLang("hi_IN", "")->PopUpId, "9");
}

TEST_F(ServiceCallTest, TheCommonHeadersWinAndCarryTheSitesSignatureOnceItIsKnown) {
  Server.Reply(kPath, Envelope("null"));
  Clock::Instance().SetManual(UtcTime(std::chrono::seconds(1'700'000'000)));
  APIService::AddHeader("stid", "12");
  APIService::SiteId = 12;
  // The call's own stid loses to the common one, so the server must see 12 and not "own".
  Await(ServiceCall(kPath).Header("stid", "own").Get<bool>());
  EXPECT_EQ(Server.Last().Headers["stid"], "12");
  // A site id alone is not enough: without the site code no signature is sent.
  EXPECT_FALSE(Server.Last().Headers.contains("tss"));
  APIService::SiteCode = "ab";
  Await(ServiceCall(kPath).Get<bool>());
  // The signature ends with the clock's seconds, 1700000000, so it can be compared as a whole only
  // because the clock was set by hand.
  EXPECT_EQ(Server.Last().Headers["tss"], "TJhYgM==1700000000");
  // These values are static and outlive the test, so they are reset to keep the id, code and
  // headers out of the tests that run after it.
  APIService::SiteId = 0;
  APIService::SiteCode.clear();
  APIService::CommonRequestHeader().Clear();
}
