#include "engine/OutsideAddress.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include <QFile>
#include <QScopeGuard>
#include <QTemporaryDir>

#include "engine/Clock.h"
#include "engine/Console.h"
#include "support/Wait.h"

TEST(OutsideAddressTest, EachSchemeOpensOnlyWhereItMay) {
  // Web pages open in both places, links to other apps only outside, and files, scripts and
  // options nowhere. Blanks, line breaks and capitals in front of or inside a scheme must not
  // change the answer. "http:secret" names no host and is therefore no page for the web view.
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
      {"vbscript:secret", false, false},
      {"data:text/html,secret", false, false},
      {"about:blank#secret", false, false},
      {"/etc/secret", false, false},
      {"--secret", false, false},
      {"--secret.com", false, false},
      {"t.me/secret", true, true},
      {"", false, false},
  };
  QString log;
  Console::SetListener([&](ConsoleLevel, const QString& line) { log += line; });
  for (const auto& [address, inBrowser, inWebView] : cases) {
    bool launched = false;
    // Notes the launch, because a refused address must not even reach the launcher.
    OutsideAddress::SetLauncher([&](const QUrl&) { return launched = true; });
    EXPECT_EQ(Await(OutsideAddress::OpenInSystemBrowser(address)), inBrowser) << address;
    EXPECT_EQ(launched, inBrowser) << address;
    EXPECT_EQ(OutsideAddress::ForWebView(address).has_value(), inWebView) << address;
  }
  OutsideAddress::SetLauncher(nullptr);
  Console::SetListener(nullptr);
  EXPECT_TRUE(log.contains("\"javascript\""));
  // Each address except the empty one contains this word outside its scheme. The log may name a
  // scheme, but nothing else of an address.
  EXPECT_FALSE(log.contains("secret"));
}

TEST(OutsideAddressTest, AnAddressIsReadAsPeopleMeanIt) {
  // A dot alone doesn't make a host: page.html and index.php stay as they are. A percent sign
  // without two hex digits after it becomes %25, so "100%" turns into "100%25" and "%2" into
  // "%252", while "%2B" stays.
  const std::pair<const char*, const char*> cases[] = {
      {"www.example.org", "https://www.example.org"},
      {" Example.org:8443/x?a=b ", "https://Example.org:8443/x?a=b"},
      {"t.me/channel#top", "https://t.me/channel#top"},
      {"https://play.example/?bonus=100%&token=a%2Bb%2",
       "https://play.example/?bonus=100%25&token=a%2Bb%252"},
      {"http://example.org", "http://example.org"},
      {"page.html", "page.html"},
      {"index.php?id=1", "index.php?id=1"},
      {"/x.com", "/x.com"},
      {"#top", "#top"},
      {"help@example.org", "help@example.org"},
      {"localhost:8080", "localhost:8080"},
      {"upi://pay?pa=shop", "upi://pay?pa=shop"},
      {"javascript:a.b/c", "javascript:a.b/c"},
      {"example.org:secret@other.example/", "example.org:secret@other.example/"},
  };
  for (const auto& [typed, meant] : cases)
    EXPECT_EQ(OutsideAddress::Complete(typed).toStdString(), meant) << typed;
  EXPECT_EQ(OutsideAddress::ForWebView("https://play.example/?bonus=100%&token=a%2Bb")->toEncoded(),
            "https://play.example/?bonus=100%25&token=a%2Bb");
}

TEST(OutsideAddressTest, TheSystemsOpenerTellsWhenNothingOpensAnAddress) {
  // A script in place of xdg-open. It ends with the exit code that the test writes into a pipe.
  const QTemporaryDir folder;
  const QByteArray code = folder.filePath("code").toLocal8Bit(),
                   session = folder.filePath("session").toLocal8Bit();
  // Reading a pipe blocks until a writer has come and gone, so the script runs for as long as the
  // test wants.
  ASSERT_EQ(mkfifo(code.constData(), 0600), 0);
  QFile opener(folder.filePath("xdg-open"));
  ASSERT_TRUE(opener.open(QIODevice::WriteOnly));
  // Notes the script's process id and its session id, fields 1 and 6 of its stat file, before it
  // waits for the exit code.
  opener.write("#!/bin/sh\ncut -d' ' -f1,6 /proc/$$/stat > " + session + "\nexit $(cat " + code + ")\n");
  opener.setPermissions(QFile::ReadOwner | QFile::ExeOwner);
  opener.close();
  const QByteArray path = qgetenv("PATH");
  // The folder goes in front, so that this xdg-open is found first, and cut and cat still are.
  qputenv("PATH", folder.path().toLocal8Bit() + ':' + path);
  // A failed ASSERT leaves the test early, and the path and the clock have to be put back then
  // too.
  const auto restore = qScopeGuard([&] {
    qputenv("PATH", path);
    Clock::Instance().SetReal();
  });
  Clock::Instance().SetManual(UtcTime());
  const struct {
    const char* Code;
    int After;
    bool Opened;
  } cases[] = {{"0", 0, true}, {"3", 0, false}, {"4", 9'999, false}, {"3", 10'000, true}};
  for (const auto& [answer, after, opened] : cases) {
    const Task<bool> opening = OutsideAddress::OpenInSystemBrowser("upi://pay?pa=shop");
    // Up to 9'999 ms the exit code decides, so 4 means failure. At 10'000 ms the address counts as
    // opened, and the 3 that follows changes nothing.
    Clock::Instance().Advance(after);
    QFile told(code);
    // Opening a pipe for writing waits for its reader, so from here on the script is known to run.
    ASSERT_TRUE(told.open(QIODevice::WriteOnly) && told.write(answer));
    // The script's cat ends only when the pipe is closed.
    told.close();
    EXPECT_EQ(Await(opening), opened) << answer << " after " << after;
  }
  QFile seen(session);
  ASSERT_TRUE(seen.open(QIODevice::ReadOnly));
  const QList<QByteArray> ids = seen.readAll().trimmed().split(' ');
  // Equal ids mean that the script leads a session of its own.
  EXPECT_EQ(ids.first(), ids.last()) << "the browser outlives the client's terminal";
}

TEST(OutsideAddressTest, AServerIsTheSameOnItsPortAndOneStepUp) {
  // Without a port the scheme's own counts, so http is the same with and without :80. Going from
  // http to https is allowed between the usual ports, but not back and not from 8080. A host that
  // merely begins with the same name is another server.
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
