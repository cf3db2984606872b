#pragma once

// What the trackers that speak HTTP share.

#include "core/json/Json.h"
#include "core/numbers/Decimal.h"
#include "engine/Task.h"
#include "engine/net/HttpExchange.h"

// Nothing is sent to one that is empty, as all are in a build that names none.
struct TrackingAddresses {
  QString FacebookApi;  // these two with their scheme, and without a "/" at the end
  QString TikTokApi;
  QString IpEchoText;
  QString IpEchoJson;
  QString MailDomain;  // of the address that stands for a player

  static constexpr auto Fields() {
    using Self = TrackingAddresses;
    return std::tuple(Field("facebookApi", &Self::FacebookApi), Field("tikTokApi", &Self::TikTokApi),
                      Field("ipEchoText", &Self::IpEchoText), Field("ipEchoJson", &Self::IpEchoJson),
                      Field("mailDomain", &Self::MailDomain));
  }
};

namespace HashCalculator {

// 64 lower-case hexadecimal digits.
QString CalculateSHA256Hash(const QString& input);

}  // namespace HashCalculator

namespace ConversionsApi {

using Parameters = OrderedMap<QString>;
using Headers = decltype(HttpRequest::Headers);

Parameters DepositParameters(const Decimal& amount, const QString& currency);
int64_t GetTimeStamp();

// Past the request layer: nothing of the session goes along, and neither a hook nor the log sees the keys.
Task<HttpReply> Get(const QUrl& url);
Task<HttpReply> PostJson(const QUrl& url, QByteArray body, Headers headers);

}  // namespace ConversionsApi
