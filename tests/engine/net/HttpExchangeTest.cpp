#include "engine/net/HttpExchange.h"

#include <gtest/gtest.h>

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

TEST(HttpExchangeTest, AReplyThatWouldFillTheMemoryFails) {
  TestServer server;
  server.Reply("/huge", {.Body = QByteArray(HttpRequest::kMostBytesInMemory + (16 << 20), 'x')});
  EXPECT_TRUE(Exchange({.Url = server.Url() + "/huge"}).IsNetworkError());
}
