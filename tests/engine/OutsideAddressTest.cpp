#include "engine/OutsideAddress.h"

#include <gtest/gtest.h>

#include "engine/Console.h"

TEST(OutsideAddressTest, EachSchemeOpensOnlyWhereItMay) {
  const struct {
    const char* Address;
    bool InBrowser;
    bool InWebView;
  } cases[] = {
      {"https://pay.example/a?token=secret", true, true},
      {"  HTTP://pay.example/a b;$(secret)\n", true, true},
      {"upi://pay?pa=secret", true, false},
      {"mailto:secret@example.org", true, false},
      {"http:secret", true, false},
      {"file:///etc/secret", false, false},
      {" FiLe:/secret", false, false},
      {"JavaScript:alert('secret')", false, false},
      {"java\nscript:alert('secret')", false, false},
      {"data:text/html,secret", false, false},
      {"about:blank#secret", false, false},
      {"/etc/secret", false, false},
      {"--secret", false, false},
      {"", false, false},
  };
  QString log;
  Console::SetListener([&](ConsoleLevel, const QString& line) { log += line; });
  for (const auto& [address, inBrowser, inWebView] : cases) {
    bool launched = false;
    OutsideAddress::SetLauncher([&](const QUrl&) { return launched = true; });
    EXPECT_EQ(OutsideAddress::OpenInSystemBrowser(address), inBrowser) << address;
    EXPECT_EQ(launched, inBrowser) << address;
    EXPECT_EQ(OutsideAddress::ForWebView(address).has_value(), inWebView) << address;
  }
  OutsideAddress::SetLauncher(nullptr);
  Console::SetListener(nullptr);
  EXPECT_TRUE(log.contains("\"javascript\""));
  EXPECT_FALSE(log.contains("secret"));
}

TEST(OutsideAddressTest, AServerIsTheSameOnItsPortAndOneStepUp) {
  const struct {
    const char* From;
    const char* To;
    bool IsSame;
  } cases[] = {
      {"http://play.example/a", "http://play.example:80/b", true},
      {"http://play.example/", "https://play.example/", true},
      {"https://play.example/", "http://play.example/", false},
      {"https://play.example/", "https://play.example:8443/", false},
      {"http://play.example:8080/", "https://play.example/", false},
      {"https://play.example/", "https://play.example.foreign.example/", false},
  };
  for (const auto& [from, to, isSame] : cases)
    EXPECT_EQ(OutsideAddress::IsSameServer(QUrl(from), QUrl(to)), isSame) << from << ' ' << to;
}
