/*
 * Checks that AssetSystem fetches seven bundles over a slow line without an error. A small server
 * collects the requests and then feeds the replies in equal shares, one manual second at a time.
 * So the downloads last long by the clock that the test moves, while little real time passes.
 */
#include "engine/assets/AssetSystem.h"

#include <gtest/gtest.h>

#include <QCryptographicHash>
#include <QTcpServer>
#include <QTcpSocket>

#include "engine/Clock.h"
#include "support/DataFolder.h"
#include "support/Wait.h"

namespace {

// A bundle takes 10 seconds when it has the line to itself, and 60 when six share it.
constexpr qsizetype kBundleSize = 180'000;
constexpr qsizetype kBytesPerSecond = 18'000;

// A server whose connections share one slow line. Its bundle at "/a" consists of the letter "a".
class SlowServer {
 public:
  SlowServer() {
    QObject::connect(&server_, &QTcpServer::newConnection, [this] {
      QTcpSocket* const socket = server_.nextPendingConnection();
      QObject::connect(socket, &QTcpSocket::readyRead, socket, [this, socket] {
        const QByteArray request = socket->readAll();
        // The letter after the first slash names the bundle: "GET /a" gives 'a', which then fills
        // the whole body.
        waiting_.emplace_back(socket, request.at(request.indexOf('/') + 1));
      });
    });
    server_.listen(QHostAddress::LocalHost);
  }

  QString Url() const { return QStringLiteral("http://127.0.0.1:%1/").arg(server_.serverPort()); }

  // Waits for so many requests and answers them at the same time.
  void Answer(size_t count) {
    ASSERT_TRUE(WaitUntil([&] { return waiting_.size() == count; }));
    // The list is emptied first, so a request that arrives during these replies is kept for the
    // next Answer().
    const auto asked = std::exchange(waiting_, {});
    for (const auto& [socket, letter] : asked)
      socket->write("HTTP/1.1 200 OK\r\nContent-Length: " + QByteArray::number(kBundleSize) + "\r\n\r\n");
    // The share must divide the bundle's size, or the last write would exceed the Content-Length.
    // Six requests get 3,000 bytes each in 60 steps, one gets 18,000 in 10.
    const qsizetype share = kBytesPerSecond / static_cast<qsizetype>(count);
    for (qsizetype sent = 0; sent < kBundleSize; sent += share) {
      for (const auto& [socket, letter] : asked) socket->write(QByteArray(share, letter));
      Clock::Instance().Advance(1000);
    }
  }

 private:
  QTcpServer server_;
  std::vector<std::pair<QTcpSocket*, char>> waiting_;
};

}  // namespace

TEST(AssetSystemTest, ASlowLineBringsAllBundlesAtTheFirstTry) {
  Clock::Instance().SetManual(UtcTime());
  const DataFolder folder;
  SlowServer server;
  std::vector<AssetEntry> entries;
  for (const char letter : {'a', 'b', 'c', 'd', 'e', 'f', 'g'}) {
    // The digest is taken from the same repeated letter that the server sends, so it fits the
    // bytes that arrive.
    const QByteArray digest =
        QCryptographicHash::hash(QByteArray(kBundleSize, letter), QCryptographicHash::Sha256).toHex();
    entries.push_back({.Key = QChar(letter),
                       .Labels = {"PreLoad"},
                       .Bundle = BundleInfo{server.Url() + letter, digest, kBundleSize}});
  }
  const auto catalog = std::make_shared<const AssetCatalog>(entries);
  AssetSystem::Instance().AddCatalog(catalog);
  const AssetDownload download = AssetSystem::Instance().DownloadDependencies({"PreLoad"});
  // The network library opens six connections to a host, so the seventh request waits.
  server.Answer(6);
  server.Answer(1);
  EXPECT_NO_THROW(Await(download.Done()));
  // The system is shared by the process, so the catalog is taken out again.
  AssetSystem::Instance().RemoveCatalog(catalog);
  Clock::Instance().SetReal();
}
