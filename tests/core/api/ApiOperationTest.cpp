/*
 * Tests the HTTP operation against a local server that answers as told and keeps what it received.
 * A test queues replies, creates an operation, adjusts its request before sending and awaits the
 * response; the server's counts then show whether anything was sent twice, and its last request
 * shows body, headers and cookies. Settings, cookies and the clock are shared by all operations,
 * so their order within a test matters, and a test that stops the clock starts it again.
 */
#include "core/api/ApiOperation.h"

#include <QTemporaryDir>

#include "core/text/HindiCorrector.h"
#include "engine/Clock.h"
#include "support/FullDisk.h"
#include "support/fixtures/ApiFixture.h"
#include "support/servers/SandboxProcess.h"
#include "support/watch/ConsoleLines.h"

using ApiOperationTest = ApiFixture;
using Answer = TestServer::Answer;

TEST_F(ApiOperationTest, AWriteReachesAServerThatClosesUnansweredExactlyOnce) {
  // Retries are allowed here, so a count of one shows that writes are exempt and not that retrying
  // is off.
  Globals::ApiSettings().MaxRetries = 2;
  Server.Reply("/fund-api/deposit/pay.html", {.ClosesUnanswered = true});
  Server.Reply("/warm", {.Body = "{}"});
  const QString path = QStringLiteral("/fund-api/deposit/pay.html");
  for (int attempt = 1; attempt <= 100; ++attempt) {
    // This request opens a connection. The library repeats lost requests only on one that has carried a reply
    // already.
    Await(ApiOperation::Create("/warm")->Get());
    const auto operation = ApiOperation::Create(path);
    operation->Request().AddForm("amount", "100.00");
    // Odd attempts send the form and even ones a JSON text, since both kinds of body have to be
    // covered.
    const auto response =
        Await(attempt % 2 ? operation->Post() : operation->Post(QStringLiteral("{\"amount\":100.00}")));
    ASSERT_EQ(Server.CountOf(path.toUtf8()), attempt);
    ASSERT_TRUE(response->IsError);
    // Status 0 stands for no reply at all. It must not pass for a timeout, as the server closed
    // the connection itself.
    ASSERT_EQ(response->Status, 0);
    ASSERT_FALSE(response->IsTimeout);
  }
}

TEST_F(ApiOperationTest, WritesWithoutABodyAndReadsMarkedOnceAreNeverRepeatedEither) {
  Globals::ApiSettings().MaxRetries = 2;
  Server.Reply("/draw", {.ClosesUnanswered = true});
  Server.Reply("/warm", {.Body = "{}"});
  int expected = 0;
  for (int round = 0; round < 10; ++round) {
    for (const auto& send :
         std::initializer_list<std::function<ApiOperation::Pointer(ApiOperation::Pointer)>>{
             [](auto operation) { return operation->Post(); },
             [](auto operation) { return operation->Put(); },
             [](auto operation) { return operation->Delete(); },
             [](auto operation) { return operation->SendOnce()->Get(); }}) {
      Await(ApiOperation::Create("/warm")->Get());
      EXPECT_EQ(Await(send(ApiOperation::Create("/draw")))->Status, 0);
      // Each of the four ways adds exactly one arrival per round, 40 in all. The assertion stops
      // at the first extra one, since later counts would be off as well.
      ASSERT_EQ(Server.CountOf("/draw"), ++expected);
    }
  }
}

TEST_F(ApiOperationTest, ResendsAFailedReadAtOnceUntilTheLimit) {
  Globals::ApiSettings().MaxRetries = 2;
  // Replies to one path are used in order, and the last one stays for all further requests. So
  // this path fails twice and then recovers, while the next one fails for good.
  Server.Reply("/recovers", {.Status = 503});
  Server.Reply("/recovers", {.Status = 503});
  Server.Reply("/recovers", {.Body = "fine"});
  Server.Reply("/broken", {.Status = 503, .Body = "sorry"});
  const auto good = Await(ApiOperation::Create("/recovers")->Get());
  EXPECT_EQ(good->Body(), "fine");
  EXPECT_FALSE(good->IsError);
  EXPECT_EQ(Server.CountOf("/recovers"), 3);

  const auto bad = Await(ApiOperation::Create("/broken")->Get());
  EXPECT_EQ(bad->Status, 503);
  EXPECT_TRUE(bad->IsError);
  EXPECT_EQ(bad->Body(), "sorry");
  // The first try and two retries make 3. The caller gets the last reply with its status and body,
  // not a bare failure.
  EXPECT_EQ(Server.CountOf("/broken"), 3);

  // A write and a read marked once get a single try each, so the count goes from 3 to 4 and then
  // to 5.
  Await(ApiOperation::Create("/broken")->Post());
  EXPECT_EQ(Server.CountOf("/broken"), 4);
  Await(ApiOperation::Create("/broken")->SendOnce()->Get());
  EXPECT_EQ(Server.CountOf("/broken"), 5);
}

TEST_F(ApiOperationTest, SendsEachKindOfBodyWithItsContentType) {
  Server.Handle([](const auto&) { return Answer{.Body = "{}"}; });
  // Each operation starts with the same two form fields, so the cases below differ only in how
  // they are sent.
  const auto make = [] {
    const auto operation = ApiOperation::Create("/p");
    operation->Request().AddForm("a", 1).AddForm("b", "x y&=é");
    return operation;
  };
  const QByteArray json = "application/json;charset=UTF-8";
  const QByteArray form = "application/x-www-form-urlencoded;charset=UTF-8";

  Await(make()->Post());
  // In a form a space becomes a plus, the reserved signs are escaped and é is written as its two
  // UTF-8 bytes.
  EXPECT_EQ(Server.Last().Body, "a=1&b=x+y%26%3D%C3%A9");
  EXPECT_EQ(Server.Last().Headers["content-type"], form);
  // A body that is passed in takes the place of the form fields, which aren't sent then.
  Await(make()->Post(QStringLiteral("{\"Б\":1}")));
  EXPECT_EQ(Server.Last().Body, "{\"Б\":1}");
  EXPECT_EQ(Server.Last().Headers["content-type"], json);
  Await(make()->Post(std::map<QString, int>{{"id", 7}}));
  EXPECT_EQ(Server.Last().Body, "{\"id\":7}");
  Await(make()->Put());
  EXPECT_EQ(Server.Last().Method, "PUT");
  // Without a body of its own a PUT leaves the form fields out, yet still names the form type.
  EXPECT_EQ(Server.Last().Body, "");
  EXPECT_EQ(Server.Last().Headers["content-type"], form);
  Await(make()->Delete());
  EXPECT_EQ(Server.Last().Method, "DELETE");

  const auto multipart = ApiOperation::Create("/p");
  multipart->Request().Action = ApiAction::Post;
  multipart->Request().ContentType = ApiContentType::FormData;
  // Misuse throws at the call instead of ending in a failed response: a multipart body sent this
  // way, and a download without a target path.
  EXPECT_THROW(multipart->SendRequest(), std::logic_error);
  EXPECT_THROW(ApiOperation::Create("/p")->DownloadFile({}), std::invalid_argument);
}

// The first path keeps sending bytes and the second sends none. A timer that started again with
// each byte would never end the first, so the limit has to cover the exchange as a whole.
TEST_F(ApiOperationTest, ATimerEndsTheWholeExchangeAlsoWhileBytesTrickleIn) {
  Server.Reply("/trickle", {.Body = QByteArray(100'000, 'x'), .TrickleMilliseconds = 1});
  Server.Reply("/silence", {.NeverAnswers = true});
  for (const auto* path : {"/trickle", "/silence"}) {
    Clock::Instance().SetManual(UtcTime{});
    const auto operation = ApiOperation::Create(path);
    operation->Request().Timeout = 15;
    operation->Get();
    // The clock may move only when the request has arrived, so that the time passes during the
    // exchange.
    EXPECT_TRUE(WaitUntil([&] { return Server.CountOf(path) == 1; }));
    // The timeout is in seconds and the clock moves in milliseconds: at 14'999 the operation still
    // runs, and one more ends it.
    Clock::Instance().Advance(14'999);
    EXPECT_FALSE(operation->IsDone());
    Clock::Instance().Advance(1);
    const auto response = Await(operation);
    Clock::Instance().SetReal();
    EXPECT_TRUE(response->IsError && response->IsTimeout) << path;
    EXPECT_EQ(response->Status, 0);
    EXPECT_TRUE(response->ErrorMessage.contains("Request timeout"));
    // Bytes that came before the end are dropped, so that nobody takes a part for the whole.
    EXPECT_EQ(response->Body(), "");
  }
}

TEST_F(ApiOperationTest, AnAbortEndsWithoutAResponse) {
  Server.Reply("/silence", {.NeverAnswers = true});
  std::stop_source source;
  const auto running = ApiOperation::Create("/silence")->SetCancelToken(source.get_token())->Get();
  ASSERT_TRUE(WaitUntil([&] { return Server.CountOf("/silence") == 1; }));
  int calls = 0;
  running->Completed([&](const auto&) { ++calls; });
  source.request_stop();
  // Nothing is awaited after the stop, so the operation has to end within that call.
  EXPECT_TRUE(running->IsDone() && running->IsAbort() && !running->IsSuccess());
  EXPECT_THROW(running->Response()->Body(), std::runtime_error);
  // A callback added after the end runs at once. With the one added before, that makes two calls,
  // so an abort also reports completion.
  running->Completed([&](const auto&) { ++calls; });
  EXPECT_EQ(calls, 2);

  const auto unsent = ApiOperation::Create("/silence");
  // An operation that is aborted before it is sent stays ended: sending it does nothing, and the
  // server's count remains 1.
  unsent->Abort();
  EXPECT_TRUE(unsent->Get()->IsDone());
  EXPECT_EQ(Server.CountOf("/silence"), 1);
}

TEST_F(ApiOperationTest, HooksMayReplaceTheReplyAndAFailingOneIsPassedOver) {
  Server.Reply("/p", {.Body = "old"});
  auto& settings = Globals::ApiSettings();
  const auto request = settings.OnRequest.Subscribe([](Ref<ApiRequest> request) {
    request->AddQuery("hooked", 1);
    return request;
  });
  const auto replacing = settings.OnResponse.Subscribe([](Ref<ApiResponse>) {
    ApiResponse other;
    other.SetBody(QStringLiteral("new"));
    return Ref(other);
  });
  EXPECT_EQ(Await(ApiOperation::Create("/p")->Get())->Body(), "new");
  EXPECT_EQ(Server.Last().Target, "/p?hooked=1");
  // With both events off neither hook runs, so the query isn't added and the reply isn't replaced.
  EXPECT_EQ(Await(ApiOperation::Create("/p")->Events(false, false)->Get())->Body(), "old");
  EXPECT_EQ(Server.Last().Target, "/p");

  const ConsoleLines errors(ConsoleLevel::Error);
  const auto failing = settings.OnResponse.Subscribe(
      [](Ref<ApiResponse>) -> Ref<ApiResponse> { throw std::runtime_error("a broken hook"); });
  // The replacing hook is still subscribed, yet the body is the old one. When a hook throws, the
  // reply stands as it was received, and the failure is only logged.
  EXPECT_EQ(Await(ApiOperation::Create("/p")->Get())->Body(), "old");
  EXPECT_EQ(errors.CountWith("a broken hook"), 1);
}

TEST_F(ApiOperationTest, KeepsTheCookiesOfAGoodReplyWhosePathFits) {
  // Of these, three go to /player/x: two for the root path and the one for /player. The cookie for
  // /game doesn't fit, and the last one, with neither HttpOnly nor Expires, isn't kept either.
  Server.Reply(
      "/player-api/login",
      {.HeaderLines = {"Set-Cookie: SESSION=abc; Path=/; HttpOnly",
                       "Set-Cookie: dated=1; Path=/; Expires=Fri, 01 Jan 2100 00:00:00 GMT",
                       "Set-Cookie: player=2; Path=/player; HttpOnly",
                       "Set-Cookie: elsewhere=3; Path=/game; HttpOnly", "Set-Cookie: last=4; Path=/"}});
  // A failed reply may not set cookies, even if path and flags would fit.
  Server.Reply("/player-api/error", {.Status = 500, .HeaderLines = {"Set-Cookie: no=1; Path=/; HttpOnly"}});
  Server.Reply("/player/x", {});
  Await(ApiOperation::Create("/player-api/login")->Get());
  Await(ApiOperation::Create("/player-api/error")->Get());
  Await(ApiOperation::Create("/player/x")->Get());
  auto cookies = Server.Last().Headers["cookie"].split(';');
  for (auto& cookie : cookies) cookie = cookie.trimmed();
  // The order in the header isn't part of the rule, so the cookies are sorted before comparing.
  std::sort(cookies.begin(), cookies.end());
  EXPECT_EQ(cookies, (QList<QByteArray>{"SESSION=abc", "dated=1", "player=2"}));
  ApiOperation::ClearCookies();
  Await(ApiOperation::Create("/player/x")->Get());
  EXPECT_FALSE(Server.Last().Headers.contains("cookie"));
}

TEST_F(ApiOperationTest, ALateReplyOfAnEndedSessionBringsNoCookieBack) {
  // The server returns the session header of the request as a cookie, so each cookie tells which
  // session asked for it.
  Server.Handle([](const TestServer::Received& request) {
    return TestServer::Answer{
        .HeaderLines = {"Set-Cookie: SESSION=" + request.Headers.value("sid") + "; Path=/; HttpOnly"}};
  });
  NameValues& defaults = Globals::ApiSettings().DefaultHeaders;
  defaults.Set("SID", "first");
  const auto late = ApiOperation::Create("/late")->Get();
  // The session ends while its request is still under way. Clearing alone wouldn't be enough,
  // because the reply arrives afterwards and would put the cookie back.
  ApiOperation::ClearCookies();
  defaults.Remove("SID");
  EXPECT_TRUE(Await(late)->Cookies().isEmpty());

  // The counterpart: a reply to the session that is still current does bring its cookie.
  defaults.Set("SID", "second");
  EXPECT_EQ(Await(ApiOperation::Create("/own")->Get())->Cookies().value(0).value(), "second");
}

TEST_F(ApiOperationTest, OnlyTheLinesOwnAnswersSetItsCookies) {
  TestServer other;
  other.Handle(
      [](const auto&) { return Answer{.HeaderLines = {"Set-Cookie: SESSION=planted; Path=; HttpOnly"}}; });
  Server.Reply("/moved", {.Status = 302, .HeaderLines = {"Location: " + other.Url().toUtf8() + "/x"}});
  Server.Reply("/x", {});
  // The other server is reached once directly and once through a redirect from the line. In
  // neither case may its cookie be sent to the line.
  for (const QString& path : {other.Url() + "/x", QString("/moved")}) {
    ApiOperation::ClearCookies();
    Await(ApiOperation::Create(path)->Get());
    Await(ApiOperation::Create("/x")->Get());
    EXPECT_FALSE(Server.Last().Headers.contains("cookie")) << qPrintable(path);
  }
  // Shows that both ways really got there. If they hadn't, the missing cookie would mean nothing.
  EXPECT_EQ(other.CountOf("/x"), 2);
}

TEST_F(ApiOperationTest, WhatNamesThePlayerGoesOnlyToTheLine) {
  TestServer pictures;
  for (auto* server : {&Server, &pictures}) server->Handle([](const auto&) { return Answer{.Body = "{}"}; });
  auto& settings = Globals::ApiSettings();
  // One marker is placed in every value that names the player or the device: the user agent, three
  // headers and a cookie. Counting the headers that contain it gives 5 when all are sent.
  settings.UserAgent = "app_qv_android-1.0-deviceNo/device77";
  for (const auto* name : {"SID", "deviceNo", "Custom-User-Agent"})
    settings.DefaultHeaders.Set(name, "device77");
  settings.DefaultHeaders.Set("Accept-Language", "pt-BR");
  // This operation is never sent. Adding the cookie to its request is enough, as cookies are
  // shared by the operations that follow.
  ApiOperation::Create("/x")->Request().AddCookie("SESSION", "device77");

  const auto tellsAll = [](const TestServer& server) {
    int told = 0;
    for (const auto& value : server.Last().Headers) told += value.contains("device77");
    return told;
  };
  Await(ApiOperation::Create("/x")->Get());
  EXPECT_EQ(tellsAll(Server), 5);
  EXPECT_EQ(Server.Last().Headers["accept-language"], "pt-BR");
  // The line's full address counts as the line, just as a bare path does.
  Await(ApiOperation::Create(Server.Url() + "/x")->Get());
  EXPECT_EQ(tellsAll(Server), 5);
  Await(ApiOperation::Create(pictures.Url() + "/x.png")->Get());
  EXPECT_EQ(tellsAll(pictures), 0);
  // The language names nobody and still goes to the other host.
  EXPECT_EQ(pictures.Last().Headers["accept-language"], "pt-BR");
  // A host that is probed as a possible line gets the naming headers, though it isn't the line
  // yet. The cookie is left open, so 4 are enough.
  Await(ApiOperation::Create(pictures.Url() + "/__checkDo")->ProbesLine()->Get());
  EXPECT_GE(tellsAll(pictures), 4);

  // A redirect must not take the headers that name the device to another host either.
  for (const QByteArray host : {"localhost", "127.0.0.1"}) {
    const QByteArray elsewhere =
        "Location: http://" + host + ':' + QByteArray::number(pictures.Port()) + '/' + host;
    Server.Handle([&](const auto&) { return Answer{.Status = 302, .HeaderLines = {elsewhere}}; });
    Await(ApiOperation::Create("/x")->Get());
    // The path carries the host name, which proves that the redirect was followed before the
    // headers are counted.
    EXPECT_EQ(pictures.Last().Target, '/' + host);
    EXPECT_EQ(tellsAll(pictures), 0);
  }
}

TEST_F(ApiOperationTest, FollowsRedirectsButNeverWithTheSameWrite) {
  Server.Reply("/old", {.Status = 307, .HeaderLines = {"Location: /new?a=1"}});
  Server.Reply("/answered", {.Status = 302, .HeaderLines = {"Location: /new?a=1"}});
  Server.Reply("/refused", {.Status = 303});
  Server.Reply("/circle", {.Status = 302, .HeaderLines = {"Location: /circle"}});
  Server.Reply("/new", {.Body = "here"});
  Server.Reply("/login",
               {.Status = 401, .Body = "{}", .HeaderLines = {"WWW-Authenticate: Basic realm=\"x\""}});
  EXPECT_EQ(Await(ApiOperation::Create("/old")->Get())->Body(), "here");
  // A 307 asks for the same method and body again, which would repeat the write. So the redirect
  // itself is the result, and a read marked once is treated alike.
  EXPECT_EQ(Await(ApiOperation::Create("/old")->Post(QStringLiteral("{}")))->Status, 307);
  EXPECT_EQ(Await(ApiOperation::Create("/old")->SendOnce()->Get())->Status, 307);
  // After a 302 the write is followed by a plain GET, which repeats nothing.
  EXPECT_EQ(Await(ApiOperation::Create("/answered")->Post(QStringLiteral("{}")))->Body(), "here");
  EXPECT_EQ(Server.Last().Method, "GET");
  // Without a Location there is nowhere to go, so the 303 is returned as it is.
  EXPECT_EQ(Await(ApiOperation::Create("/refused")->Get())->Status, 303);
  // A request for credentials must not make the library send the write a second time.
  EXPECT_EQ(Await(ApiOperation::Create("/login")->Post(QStringLiteral("{}")))->Status, 401);
  EXPECT_EQ(Server.CountOf("/login"), 1);
  // A redirect to itself ends with the 302 at some point instead of running forever.
  EXPECT_EQ(Await(ApiOperation::Create("/circle")->Get())->Status, 302);
}

// A read that is sent once may follow a 302 to another path, so the gate is asked. The gate leads
// back to where the read began, and that step is refused, as is the first path's redirect to
// itself with a new query.
TEST_F(ApiOperationTest, NoRedirectRepeatsAReadThatIsSentOnce) {
  Server.Reply("/draw", {.Status = 302, .HeaderLines = {"Location: /draw?again=1"}});
  Server.Reply("/claim", {.Status = 302, .HeaderLines = {"Location: /gate"}});
  Server.Reply("/gate", {.Status = 303, .HeaderLines = {"Location: /claim"}});
  for (const char* path : {"/draw", "/claim"}) {
    Await(ApiOperation::Create(path)->SendOnce()->Get());
    EXPECT_EQ(Server.CountOf(path), 1) << path;
  }
  EXPECT_EQ(Server.CountOf("/gate"), 1);
}

TEST_F(ApiOperationTest, ChecksTheCertificateAgainstTheHostThatTheRequestStandsFor) {
  TestServer secure("line.example");
  secure.Reply("/p", {.Body = "safe"});
  secure.BecomeLine();
  // The request goes to the local server but stands for another host. That name is used to check
  // the certificate and is passed on in a header and a cookie.
  EXPECT_EQ(Await(ApiOperation::Create("/p")->Hostname("line.example")->Get())->Body(), "safe");
  EXPECT_EQ(secure.Last().Headers["domain"], "line.example");
  EXPECT_EQ(secure.Last().Headers["cookie"], "host=line.example");
  // Neither no name nor a different one matches the certificate. The count below stays at 1, so
  // these requests fail before anything of them reaches the server.
  for (const auto& wrong :
       {ApiOperation::Create("/p"), ApiOperation::Create("/p")->Hostname("other.example")}) {
    const auto response = Await(wrong->Get());
    EXPECT_TRUE(response->IsError);
    EXPECT_EQ(response->Status, 0);
  }
  EXPECT_EQ(secure.CountOf("/p"), 1);
}

TEST_F(ApiOperationTest, ADownloadAppearsWhenItIsWhole) {
  QTemporaryDir folder;
  // The folder in between doesn't exist yet, so the download has to create it.
  const QString path = folder.filePath("deep/file.bin");
  const auto read = [&] {
    QFile file(path);
    // The word for a file that can't be opened keeps a missing file apart from an empty one.
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray("none");
  };
  const QByteArray bytes(300'000, 'b');
  Server.Reply("/whole", {.Body = bytes});
  Server.Reply("/empty", {});
  Server.Reply("/torn", {.Body = "torn", .ClosesAfterBytes = 2});
  Server.Reply("/missing", {.Status = 404, .Body = "not here"});
  const auto get = [&](const char* name) { return Await(ApiOperation::Create(name)->DownloadFile(path)); };
  // The failures come first, while no file exists, to show that they leave none behind. After the
  // whole file is there, the same failure must keep it.
  EXPECT_TRUE(get("/torn")->IsError);
  EXPECT_TRUE(get("/missing")->IsError);
  EXPECT_EQ(read(), "none");
  EXPECT_FALSE(get("/whole")->IsError);
  EXPECT_EQ(read(), bytes);
  get("/torn");
  EXPECT_EQ(read(), bytes);
  Server.Reply("/small", {.Body = "new"});
  {
    // The disk is full only within this block, because the empty download after it has to be
    // written.
    const FullDisk disk;
    EXPECT_TRUE(get("/small")->IsError);
  }
  EXPECT_EQ(read(), bytes);
  // An empty reply is a complete one and replaces the 300'000 bytes.
  EXPECT_FALSE(get("/empty")->IsError);
  EXPECT_EQ(read(), "");
  // One file is left after all the failures, so no partial data stays beside it.
  EXPECT_EQ(QDir(folder.filePath("deep")).entryList(QDir::Files).size(), 1);
}

TEST_F(ApiOperationTest, ALongBodyThatIsCutShortIsAlwaysAnError) {
  QTemporaryDir folder;
  const SandboxProcess sandbox;
  const QString path = "/packages/demo.apk";
  sandbox.AddFault(JsonValue::Object({{"path", path}, {"cut", true}}));
  // The network library reports the broken download in one way or another, depending on how much it has read.
  // So it is tried many times.
  for (int round = 0; round < 60; ++round) {
    ASSERT_TRUE(
        Await(ApiOperation::Create(sandbox.Url() + path)->DownloadFile(folder.filePath("file")))->IsError);
    // A part under the final name could be mistaken for the finished package.
    ASSERT_FALSE(QFile::exists(folder.filePath("file")));
  }
}

TEST_F(ApiOperationTest, ReadsPicturesBytesAndLocalFiles) {
  QImage picture(3, 2, QImage::Format_RGB32);
  picture.fill(Qt::red);
  QTemporaryDir folder;
  // The space in the name matters below, where the file is addressed both as a path and as a URL.
  const QString path = folder.filePath("a b.png");
  picture.save(path);
  QFile file(path);
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  const QByteArray png = file.readAll();
  Server.Reply("/a.png", {.Body = png, .ContentType = "image/png"});

  const auto operation = ApiOperation::Create("/a.png");
  operation->Request().AddQuery("v", 1);
  EXPECT_EQ(Await(operation->GetTexture())->Texture.size(), QSize(3, 2));
  // Loading a picture leaves the query out of the address.
  EXPECT_EQ(Server.Last().Target, "/a.png");
  Server.Reply("/page.png", {.Body = "<html>"});
  // The reply itself succeeds, but a body that can't be read as a picture makes it an error.
  EXPECT_TRUE(Await(ApiOperation::Create("/page.png")->GetTexture())->IsError);
  const auto raw = ApiOperation::Create("/a.png");
  raw->Request().Action = ApiAction::Byte;
  EXPECT_EQ(Await(raw->SendRequest())->Bytes, png);

  for (const QString& address : {path, QUrl::fromLocalFile(path).toString()}) {
    const auto local = Await(ApiOperation::Create(address, true)->GetTexture());
    EXPECT_EQ(local->Texture.size(), QSize(3, 2));
    // A local file has no HTTP status, so a successful read reports 200 and callers need no
    // special case.
    EXPECT_EQ(local->Status, 200);
  }
  EXPECT_TRUE(Await(ApiOperation::Create(folder.filePath("none"), true)->Get())->IsError);
}

TEST_F(ApiOperationTest, MayBeAwaitedAndIsKeptWhileItRuns) {
  Server.Reply("/p", {.Body = R"({"code":200,"data":[1,2]})", .DelayMilliseconds = 20});
  // The lambda has to stay without captures, since it is gone before the coroutine resumes. The
  // operation is a temporary too, and the delay makes sure that it still has to be running when
  // nothing else holds it.
  const auto task = []() -> Task<QString> {
    const auto response = co_await ApiOperation::Create("/p")->Get();
    co_return response->Body();
  }();
  EXPECT_TRUE(Await(task).startsWith("{\"code\""));
}

TEST_F(ApiOperationTest, TheDebugLineTellsTheExchangeWithoutItsSecrets) {
  Server.Reply("/login", {.Body = R"({"code":"200","data":{"token":"hunter2"}})"});
  // With the clock standing still the duration in the log is 0ms on each run.
  Clock::Instance().SetManual({});
  const ConsoleLines lines;
  // The next operation takes the number after this one, which is the 0007 in the expected lines.
  ApiOperation::Counter = 6;
  const auto operation = ApiOperation::Create("/login");
  operation->Request()
      .AddQuery("deviceNo", "hunter2 x")
      .AddForm("username", "ann")
      .AddForm("password", "hunter2");
  operation->Post();
  // This one has its logging off, so only two lines are expected: one for the start and one for
  // the end.
  Await(ApiOperation::Create("/login")->DebugMode(false)->Get());
  Await(operation);
  Clock::Instance().SetReal();
  ASSERT_EQ(lines.All().size(), 2);
  EXPECT_EQ(lines.All()[0], "[ <b>Api</b> 0007 ] POST /login (asked by the player)");
  // The server's address varies, so it is removed. The password, the device number in the query
  // and the token in the reply are masked, while the user name stays readable. The form is logged
  // as JSON.
  EXPECT_EQ(lines.All()[1].remove(Server.Url()).toStdString(),
            "[ <b>Api</b> 0007 ] <b>POST</b> url : <color=green>/login?deviceNo=***</color> "
            "status : <color=green>200</color> (0ms)\r\n"
            "<b>RequestBody</b> : \r\n {\"username\":\"ann\",\"password\":\"***\"}\r\n"
            "<b>Response</b> : \r\n {\"code\":\"200\",\"data\":{\"token\":\"***\"}}");
}

TEST_F(ApiOperationTest, TheLogTellsWhatThePlayerDoesntWaitFor) {
  const ConsoleLines lines;
  for (const auto& [asked, words] :
       {std::pair(Asked::Answered, "GET /p.sig (after an answer)"), {Asked::Never, "GET /p.sig (unasked)"}}) {
    const ApiOperation::Pointer operation = [asked] {
      // The cause ends with the lambda, before the reply arrives. So the operation has to remember
      // it from the moment it is sent.
      const Unasked cause(asked);
      return ApiOperation::Create("/p.sig")->Get();
    }();
    Await(operation);
    EXPECT_EQ(lines.CountWith(words), 1) << words;
  }
}

TEST_F(ApiOperationTest, HindiTravelsAsItWasTypedAndSent) {
  Server.Reply("/p", {.Body = "कि"});
  // The corrector is on while the request is sent and the reply is read. Neither the text nor the
  // spaces around the password may change, and a space becomes %20 in the query but a plus in the
  // form.
  HindiCorrector::IsHindi = true;
  const auto operation = ApiOperation::Create("/p");
  operation->Request().AddForm("locale", "hi_IN").AddForm("password", " a ").AddQuery("q", " ");
  EXPECT_EQ(Await(operation->Post())->Body(), "कि");
  // The switch is shared, so it is turned off again for whatever runs next.
  HindiCorrector::IsHindi = false;
  EXPECT_EQ(Server.Last().Target + ' ' + Server.Last().Body, "/p?q=%20 locale=hi_IN&password=+a+");
}
