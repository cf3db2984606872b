#include "app/tracking/ConversionsApi.h"

#include <QCryptographicHash>

namespace {

constexpr int kConversionMilliseconds = 30'000;

Task<HttpReply> Exchange(HttpRequest request) {
  request.TimeoutMilliseconds = kConversionMilliseconds;
  const Completion<HttpReply> ended;
  HttpExchange::Start(std::move(request), [ended](HttpReply& reply) { ended.Set(std::move(reply)); });
  return ended.GetTask();
}

}  // namespace

QString HashCalculator::CalculateSHA256Hash(const QString& input) {
  return QString::fromLatin1(QCryptographicHash::hash(input.toUtf8(), QCryptographicHash::Sha256).toHex());
}

namespace ConversionsApi {

Parameters DepositParameters(const Decimal& amount, const QString& currency) {
  Parameters parameters;
  parameters["currency"] = currency;
  parameters["value"] = amount.ToString();
  return parameters;
}

int64_t GetTimeStamp() {
  return std::chrono::floor<std::chrono::seconds>(Clock::Instance().Now()).time_since_epoch().count();
}

Task<HttpReply> Get(const QUrl& url) {
  HttpRequest request;
  request.Url = url;
  return Exchange(std::move(request));
}

Task<HttpReply> PostJson(const QUrl& url, QByteArray body, Headers headers) {
  HttpRequest request;
  request.Method = "POST";
  request.Url = url;
  request.Body = std::move(body);
  request.Headers = std::move(headers);
  request.Headers.emplace_back("Content-Type", "application/json");
  return Exchange(std::move(request));
}

}  // namespace ConversionsApi
