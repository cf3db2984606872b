/*
 * Checks that SecretMask::Apply puts three asterisks in place of secret values and keeps the rest
 * of a line, be it JSON, a URL, a form, header lines or prose. The tests call Apply directly with
 * sample lines, time it on a long one, and then log through the console to see what its listeners
 * receive. The last test takes a real parser message that names a key without its value.
 */
#include "engine/SecretMask.h"

#include <gtest/gtest.h>

#include "core/lines/DravikSettings.h"
#include "support/watch/ConsoleLines.h"

TEST(SecretMask, HidesValuesAndKeepsTheForm) {
  // Each pair is a line and its masked form. The values that stay matter as much as those that go:
  // 200 and 503 remain readable while 123456 and 482913 don't, and null is kept.
  const std::pair<const char*, const char*> cases[] = {
      {R"({"username":"ann","password":"a \"b\\","n":1})", R"({"username":"ann","password":"***","n":1})"},
      {R"({"code":"200","data":{"SID":"abc","wsToken": "t"}})",
       R"({"code":"200","data":{"SID":"***","wsToken": "***"}})"},
      {R"({"code":123456,"smsVerificationCode":"1","countryCode":"91"})",
       R"({"code":***,"smsVerificationCode":"***","countryCode":"91"})"},
      {R"({"content":"{\"token\":\"a\\\"b\",\"n\":1}"})", R"({"content":"{\"token\":\"***\",\"n\":1}"})"},
      {R"({"authenticationKey":"k","hashDeviceNo":"d","token":null})",
       R"({"authenticationKey":"***","hashDeviceNo":"***","token":null})"},
      {R"({"newPassword":"cut off)", R"({"newPassword":"***)"},
      {"<color=red>wss://h/ws.do?a=1&wsToken=x%3D=</color> ok",
       "<color=red>wss://h/ws.do?a=1&wsToken=***</color> ok"},
      {R"({"link":"https://game/?token=abc","n":1})", R"({"link":"https://game/?token=***","n":1})"},
      {"username=ann&password=a,b;c&code=9876", "username=ann&password=***&code=***"},
      {"SID: abc\nCookie: a=1; b=2\ndeviceId: d\nUser-Agent: app 1 (d)\nHost: h",
       "SID: ***\nCookie: ***\ndeviceId: ***\nUser-Agent: ***\nHost: h"},
      {"key: Title, code: 503", "key: Title, code: 503"},
      {"status code: 1001, error code: TIMEOUT", "status code: 1001, error code: TIMEOUT"},
      {"loading the captcha: the server is gone", "loading the captcha: the server is gone"},
      {"sent the code: 482913 to him", "sent the code: *** to him"},
      {"Login - Password : hunter2 , token :abc", "Login - Password : *** , token :***"},
      {"password=", "password="},
  };
  for (const auto& [line, masked] : cases) EXPECT_EQ(SecretMask::Apply(line).toStdString(), masked);
}

// A web page may log lines of any length, and the main thread masks them.
TEST(SecretMask, IsDoneSoonWithALongLine) {
  // Here 250,000 characters offer 50,000 keys without a secret. Work that grew with the square of
  // the length would miss the limit of one second.
  const QString codes = QString("code:").repeated(50'000), digits(100'000, '7');
  QElapsedTimer timer;
  timer.start();
  EXPECT_EQ(SecretMask::Apply(codes + " code: " + digits + " sent"), codes + " code: *** sent");
  EXPECT_LT(timer.elapsed(), 1000);
}

TEST(SecretMask, NoListenerOfTheConsoleHearsASecret) {
  const ConsoleLines lines;
  Console::Info("GET /login?password=hunter2");
  qInfo("token: hunter2");
  // The count of two proves that both lines arrived, so the next check can't pass just because
  // nothing was logged.
  EXPECT_EQ(lines.All().size(), 2);
  EXPECT_EQ(lines.CountWith("hunter2"), 0);
}

TEST(SecretMask, LeavesAJsonErrorAloneThatOnlyNamesASecretKey) {
  try {
    Json::Read<DravikSettings>(QByteArray(R"({"sid":[]})"));
    FAIL();
  } catch (const JsonError& error) {
    EXPECT_TRUE(QString(error.what()).contains("sid"));
    EXPECT_EQ(SecretMask::Apply(error.what()), error.what());
  }
}
