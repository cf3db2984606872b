#include "engine/net/HttpExchange.h"

#include <gtest/gtest.h>

#include "engine/storage/AtomicFile.h"
#include "support/DataFolder.h"
#include "support/Wait.h"
#include "support/servers/TestServer.h"

namespace {

HttpReply Exchange(HttpRequest request) {
  const Completion<HttpReply> end;
  const auto exchange = HttpExchange::Start(std::move(request), [end](HttpReply& reply) { end.Set(reply); });
  return Await(end.GetTask());
}

}  // namespace

TEST(HttpExchangeTest, ARedirectsOwnPageDoesNotCountAgainstTheSizeOfTheFile) {
  TestServer server;
  server.Reply("/moved", {.Status = 302, .Body = QByteArray(145, 'x'), .HeaderLines = {"Location: /bundle"}});
  server.Reply("/bundle", {.Body = QByteArray(116, 'b')});
  EXPECT_EQ(Exchange({.Url = server.Url() + "/moved", .MostBytes = 116}).Body.size(), 116);
  EXPECT_TRUE(Exchange({.Url = server.Url() + "/moved", .MostBytes = 115}).IsNetworkError());
}

TEST(HttpExchangeTest, AFileThatIsMissingIsNoRedirectThatLeadsToNone) {
  TestServer server;
  server.Reply("/moved", {.Status = 302, .HeaderLines = {"Location: file:///etc/hostname"}});
  const DataFolder folder;
  const auto errorOf = [&](const QString& path) {
    return Exchange({.Url = server.Url() + path, .SavePath = folder.Path("file")}).ErrorText;
  };
  EXPECT_EQ(errorOf("/moved"), "the redirect leads to no file");
  EXPECT_TRUE(errorOf("/missing").contains("/missing")) << qPrintable(errorOf("/missing"));
}

// It is read no faster than the disk writes, which must not hold it up for good.
TEST(HttpExchangeTest, ALongDownloadReachesTheDiskWhole) {
  const DataFolder folder;
  QByteArray body(40 << 20, 'x');
  for (qsizetype at = 0; at < body.size(); at += 4096) body[at] = static_cast<char>(at >> 12);
  for (const char* tlsHost : {"", "localhost"}) {
    TestServer server(tlsHost);
    server.Reply("/package", {.Body = body});
    const QString path = folder.Path(QString("of") + tlsHost);
    EXPECT_FALSE(
        Exchange({.Url = server.Url() + "/package", .CertificateHost = tlsHost, .SavePath = path}).IsError())
        << tlsHost;
    EXPECT_TRUE(AtomicFile::Read(path) == body) << tlsHost;
  }
}

TEST(HttpExchangeTest, AReplyThatWouldFillTheMemoryFails) {
  TestServer server;
  server.Reply("/huge", {.Body = QByteArray(HttpRequest::kMostBytesInMemory + (16 << 20), 'x')});
  EXPECT_TRUE(Exchange({.Url = server.Url() + "/huge"}).IsNetworkError());
}
