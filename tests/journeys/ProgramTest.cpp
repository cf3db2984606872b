// Tests the shipped program from outside, as a process.

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <QLocalSocket>
#include <thread>

#include "engine/storage/AtomicFile.h"
#include "journeys/Secrets.h"
#include "support/Wait.h"
#include "support/servers/ChildProcess.h"
#include "support/servers/Installation.h"
#include "support/servers/XServer.h"

namespace {

// Starts the client and returns what it has printed until its lobby opened.
QByteArray StartToLobby(QProcess& client, const QStringList& arguments) {
  // An empty environment means that the caller has set none. Inserting into it would leave the
  // client with that single variable, so the system's is taken as the base.
  QProcessEnvironment environment = client.processEnvironment();
  if (environment.isEmpty()) environment = QProcessEnvironment::systemEnvironment();
  // The wait below depends on this: without the variable the client doesn't print that its lobby
  // is open.
  environment.insert("CLIENT_VERBOSE", "1");
  client.setProcessEnvironment(environment);
  client.setProcessChannelMode(QProcess::MergedChannels);
  StartChild(client, qEnvironmentVariable("BUILD_DIR") + "/bin/client", arguments);
  QByteArray said;
  // The output is gathered over all rounds, because the awaited words may arrive in two pieces.
  if (!WaitUntil([&] { return (said += client.readAll()).contains("The lobby is open"); }, 60'000))
    throw std::runtime_error("no lobby:\n" + said.toStdString());
  return said;
}

TEST(ProgramTest, OpensTheLobbyRecordsItAndEndsCleanlyOnASignal) {
  const Installation player;
  // Without this file the client logs an error, but starts all the same.
  QFile::remove(player.Path("shipped/localSettingData.json"));
  QProcess client;
  QByteArray said = StartToLobby(client, player.Arguments() << "--screens" << player.Path("screens"));
  const auto pictures = [&] { return QDir(player.Path("screens")).entryInfoList({"run-*.png"}); };
  ASSERT_TRUE(WaitUntil([&] { return !pictures().isEmpty(); }, 60'000));
  EXPECT_EQ(QImage(pictures().front().filePath()).size(), QSize(390, 844));
  QFile libraries(QStringLiteral("/proc/%1/maps").arg(client.processId()));
  ASSERT_TRUE(libraries.open(QIODevice::ReadOnly));
  // Read while the client runs, as the list goes with the process. Finding Qt Quick in it shows
  // that the list is filled, which gives the missing WebEngine its meaning.
  const QByteArray loaded = libraries.readAll();
  EXPECT_TRUE(loaded.contains("libQt6Quick"));
  EXPECT_FALSE(loaded.contains("WebEngine")) << "it waits for the first page";

  client.terminate();
  ASSERT_TRUE(client.waitForFinished());
  // What the client prints while it ends counts too, both for the messages and for the search for
  // the device's id.
  said += client.readAll();
  EXPECT_EQ(client.exitStatus(), QProcess::NormalExit) << said.toStdString();
  EXPECT_EQ(client.exitCode(), 0) << said.toStdString();

  QByteArray log;
  for (const QFileInfo& file : QDir(player.Path("data/NLogs")).entryInfoList(QDir::Files))
    log += AtomicFile::Read(file.filePath()).value();
  EXPECT_TRUE(log.contains("localSettingData.json"));
  EXPECT_FALSE(log.contains("The lobby is open")) << "only errors are kept";
  const QByteArray deviceId = AtomicFile::Read(player.Path("data/device-id")).value().trimmed();
  // An empty id would fail here as well, since every text contains it.
  EXPECT_FALSE((said + log).contains(deviceId));
}

TEST(ProgramTest, ItsWindowFitsASmallScreen) {
  const Installation player;
  const XServer display("1366x768");
  // The window is 390 wide and would be 844 high, but the display has just 768 pixels. At scale 2
  // the width doubles to 780, while the height stays at the display's 768.
  for (const auto& [scale, size] : {std::pair("1", QSize(390, 768)), {"2", QSize(780, 768)}}) {
    QProcess client;
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    environment.insert("DISPLAY", display.Name());
    environment.insert("QT_QPA_PLATFORM", "xcb");
    environment.insert("QT_SCALE_FACTOR", scale);
    client.setProcessEnvironment(environment);
    // Each scale has a folder of its own, so the second round can't find the first one's picture.
    StartToLobby(client, player.Arguments() << "--screens" << player.Path(scale));
    const auto pictures = [&] { return QDir(player.Path(scale)).entryInfoList({"run-*.png"}); };
    ASSERT_TRUE(WaitUntil([&] { return !pictures().isEmpty(); }, 60'000));
    EXPECT_EQ(QImage(pictures().back().filePath()).size(), size);
    client.terminate();
    EXPECT_TRUE(client.waitForFinished());
  }
}

TEST(ProgramTest, EndsThoughAWorkerHangs) {
  const Installation player;
  QProcess client;
  StartToLobby(client, player.Arguments());
  const QDir folder(player.Path("data/Downloads"));
  const auto pictures = [&] { return folder.entryList({"*.png", "*.webp"}); };
  // The first start has to store some pictures, since the second one is meant to stumble over
  // them.
  ASSERT_TRUE(WaitUntil([&] { return pictures().size() > 3; }));
  client.terminate();
  ASSERT_TRUE(client.waitForFinished());
  // The stored pictures become pipes. A worker that reads one waits for ever, since nobody writes into it.
  for (const QString& name : pictures()) {
    const QString path = folder.filePath(name);
    // mkfifo() fails if the name is taken, so the picture goes first.
    QFile::remove(path);
    ASSERT_EQ(mkfifo(QFile::encodeName(path).constData(), S_IRUSR | S_IWUSR), 0);
  }
  StartToLobby(client, player.Arguments());
  client.terminate();
  // The limit is what finds a hang: a client that waited for its worker would still be running
  // after 20 seconds.
  EXPECT_TRUE(client.waitForFinished(20'000));
  EXPECT_EQ(client.exitStatus(), QProcess::NormalExit);
  EXPECT_EQ(client.exitCode(), 0);
}

TEST(ProgramTest, SaysOnlyThatItHasNoLogYetWhileAllIsWell) {
  const Installation player;
  QProcess client;
  client.setProcessChannelMode(QProcess::MergedChannels);
  // StartToLobby() won't do here, because it makes the client talkative. The open push channel at
  // the sandbox tells instead that the start is done.
  StartChild(client, qEnvironmentVariable("BUILD_DIR") + "/bin/client", player.Arguments());
  ASSERT_TRUE(
      WaitUntil([&] { return player.Sandbox.Control("GET", "push")["open"].ToInt64() == 1; }, 60'000));
  client.terminate();
  ASSERT_TRUE(client.waitForFinished());
  EXPECT_EQ(QString::fromUtf8(client.readAll()),
            "[LM] 清理日誌檔案時發生錯誤: there is no folder " + player.Path("data/NLogs") + '\n');
}

TEST(ProgramTest, ASecondCopyWithTheSameFolderLeavesThePlayerToTheFirst) {
  const Installation player;
  // Logins tell how many copies have played: one that gives way to the first adds none.
  const auto requests = [&] { return player.Sandbox.RequestCount("/player-api/passport/login.html"); };
  QProcess first;
  StartToLobby(first, player.Arguments());
  const auto startSecond = [&](QProcess& second) {
    StartChild(second, qEnvironmentVariable("BUILD_DIR") + "/bin/client", player.Arguments());
  };
  QProcess second;
  startSecond(second);
  ASSERT_TRUE(second.waitForFinished());
  EXPECT_EQ(second.exitStatus(), QProcess::NormalExit);
  EXPECT_EQ(second.exitCode(), 0);
  EXPECT_TRUE(second.readAllStandardOutput().contains("open already"));
  EXPECT_EQ(requests(), 1);
  EXPECT_EQ(first.state(), QProcess::Running);

  // A copy that is started while the first one ends waits for that, and then opens its lobby.
  first.terminate();
  // Nothing waits for the first copy to end, so this one may start while the folder is still in
  // use.
  QProcess next;
  StartToLobby(next, player.Arguments());
  EXPECT_EQ(requests(), 2);
  // Unlike terminate(), this gives the client no chance to clean up, so the next start has to cope
  // with whatever is left behind.
  next.kill();
  ASSERT_TRUE(next.waitForFinished());
  StartToLobby(next, player.Arguments());
  EXPECT_EQ(requests(), 3) << "a copy that crashed keeps nothing";
  next.terminate();
  EXPECT_TRUE(next.waitForFinished());
}

TEST(ProgramTest, OnlyItsOwnUserCallsItToTheFront) {
  if (geteuid() != 0) GTEST_SKIP() << "it takes root to come as somebody else";
  const Installation player;
  QProcess client;
  StartToLobby(client, player.Arguments());
  struct stat file{};
  // The socket's name is made of this file's device and inode, so each installation has a name of
  // its own.
  ASSERT_EQ(stat(QFile::encodeName(player.Path("data/in-use")).constData(), &file), 0);
  const auto answerTo = [&](uid_t user) {
    QByteArray answer;
    // Linux can change the user of a single thread, so the test itself stays root.
    std::thread([&] {
      // The bare system call changes just this thread, while the C library's setresuid() would
      // change all threads of the process.
      syscall(SYS_setresuid, user, user, user);
      QLocalSocket caller;
      caller.setSocketOptions(QLocalSocket::AbstractNamespaceOption);
      caller.connectToServer(QStringLiteral("player-client-%1-%2").arg(file.st_dev).arg(file.st_ino));
      // A failed connection and a connection without an answer both count as refused.
      answer = caller.waitForConnected() && caller.waitForReadyRead() ? caller.readAll() : "refused";
    }).join();
    return answer;
  };
  EXPECT_EQ(answerTo(0), "1");
  EXPECT_EQ(answerTo(65534), "refused");
  client.terminate();
  EXPECT_TRUE(client.waitForFinished());
}

struct RoadTest : testing::TestWithParam<const char*> {};

TEST_P(RoadTest, TheFirstStartMakesAGuestAndTheNextFindsHimAgain) {
  const Installation player;
  const SandboxProcess& sandbox = player.Sandbox;
  // The name "fixed" stands for the installation as it is made, without a chosen road.
  if (GetParam() != std::string_view("fixed")) player.ChooseRoad(GetParam());
  QByteArray said;
  QStringList secrets;
  // The guest is registered once in all, while the logins grow with each start. The first start
  // finds a balance of 100 and deposits 500, so the second has to find 600, which shows that it is
  // the same player.
  for (int start = 1; start <= 2; ++start) {
    QProcess client;
    said += StartToLobby(client, player.Arguments());
    EXPECT_EQ(sandbox.RequestCount("/player-api/guestRegister"), 1);
    EXPECT_EQ(sandbox.RequestCount("/player-api/passport/login.html"), start);
    EXPECT_TRUE(WaitUntil([&] { return sandbox.Control("GET", "push")["open"].ToInt64() == 1; }));
    EXPECT_EQ(sandbox.Control("GET", "ledger")["balance"].ToDecimal(), start == 1 ? 100 : 600);
    sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 500}}));
    // Gathers two secrets at each start, the session header and the token of the channel. From
    // "a=1&wsToken=abc&b=2" the first section() leaves "abc&b=2" and the second "abc".
    secrets << sandbox.LastRequest("/player-api/playerInfo")["headers"]["sid"].ToText()
            << sandbox.LastRequest("/websocket-api/ws.do")["query"]
                   .ToText()
                   .section("wsToken=", 1)
                   .section('&', 0, 0);
    client.terminate();
    ASSERT_TRUE(client.waitForFinished());
    said += client.readAll();
    // The old channel must be gone before the next round, or that round's wait for one open
    // channel could be met by it.
    ASSERT_TRUE(WaitUntil([&] { return sandbox.Control("GET", "push")["open"].ToInt64() == 0; }));
  }
  EXPECT_FALSE(said.contains("[error]")) << said.toStdString();
  // Checked after both starts, so that the output of each is searched for the secrets of both.
  ExpectSecretsKept(player, said, secrets);
}
INSTANTIATE_TEST_SUITE_P(Program, RoadTest, testing::Values("fixed", "zw", "kx"),
                         [](const auto& road) { return std::string(road.param); });

}  // namespace
