/*
 * Starts the web requests of the asset system as HTTP exchanges and hands out a task for the body
 * with a weak reference to the exchange. The total time allowed grows with the expected size, so a
 * dead line could go unnoticed for long. EndWhenStalled covers that by comparing the received
 * bytes at intervals.
 */
#include "engine/assets/AssetNetworking.h"

#include "engine/Clock.h"
#include "engine/net/HttpExchange.h"

namespace {

constexpr qint64 kSlowBytesPerMillisecond = 8;

}  // namespace

AssetNetworking::Fetch AssetNetworking::Start(const QString& url, qint64 mostBytes, int extraMilliseconds) {
  HttpRequest request{.Url = QUrl(url),
                      .TimeoutMilliseconds = REQ_TIMEOUT_SECONDS * 1000 + extraMilliseconds,
                      .MostBytes = mostBytes};
  const Completion<QByteArray> completion;
  const auto exchange = HttpExchange::Start(std::move(request), [completion, url](HttpReply& reply) {
    if (!reply.IsError() && reply.Status == 200) return completion.Set(std::move(reply.Body));
    const QString text =
        QStringLiteral("%1: status %2, %3").arg(url, QString::number(reply.Status), reply.ErrorText);
    completion.Fail(std::make_exception_ptr(std::runtime_error(text.toStdString())));
  });
  return {completion.GetTask(), exchange};
}

void AssetNetworking::EndWhenStalled(std::weak_ptr<HttpExchange> exchange, qint64 receivedBefore) {
  const auto look = [exchange, receivedBefore] {
    const auto watched = exchange.lock();
    if (!watched || watched->IsDone()) return;
    const qint64 received = watched->ReceivedBytes();
    // If 500 bytes had arrived at the last look and still 500 now, it aborts; with 900 it looks
    // again later, against 900.
    received == receivedBefore ? watched->Abort() : EndWhenStalled(exchange, received);
  };
  Clock::Instance().After(REQ_TIMEOUT_SECONDS * 1000, look).Detach();
}

AssetNetworking::Fetch AssetNetworking::StartOfSize(const QString& url, qint64 bytes, qint64 bytesOfAll) {
  // 800,000 bytes add 100,000 ms to the 10,000 of the time-out.
  return Start(url, bytes, static_cast<int>(bytesOfAll / kSlowBytesPerMillisecond));
}
