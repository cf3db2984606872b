#pragma once

// What the trackers share that report over HTTP.

#include "core/json/Json.h"
#include "core/numbers/Decimal.h"
#include "engine/Task.h"
#include "engine/net/HttpExchange.h"

// Where the trackers' requests go. Nothing is sent to an empty address, and in a build that names none all
// are empty.
struct TrackingAddresses {
  QString FacebookApi;  // these two with their scheme, and without a "/" at the end
  QString TikTokApi;
  QString IpEchoText;
  QString IpEchoJson;
  QString MailDomain;  // the domain of the mail address that stands for a player

  static constexpr auto Fields() {
    using Self = TrackingAddresses;
    return std::tuple(Field("facebookApi", &Self::FacebookApi), Field("tikTokApi", &Self::TikTokApi),
                      Field("ipEchoText", &Self::IpEchoText), Field("ipEchoJson", &Self::IpEchoJson),
                      Field("mailDomain", &Self::MailDomain));
  }
};

namespace HashCalculator {

// The digest in 64 lower-case hexadecimal digits.
QString CalculateSHA256Hash(const QString& input);

}  // namespace HashCalculator

namespace ConversionsApi {

using Parameters = OrderedMap<QString>;
using Headers = decltype(HttpRequest::Headers);

Parameters DepositParameters(const Decimal& amount, const QString& currency);
int64_t GetTimeStamp();

// These requests go past the request layer: nothing of the session goes along, and neither a hook nor the log
// sees the keys.
Task<HttpReply> Get(const QUrl& url);
Task<HttpReply> PostJson(const QUrl& url, QByteArray body, Headers headers);

}  // namespace ConversionsApi
