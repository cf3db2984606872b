/*
 * Builds a JSON body for each tracker event and posts it to the event address of TikTok's API. The
 * event methods differ only in the names and parameters they give to Report, which logs, tests the
 * configuration and starts the sending. The device's hash identifies the user in the body and also
 * ends the User-Agent header. There is no queue, so events that follow each other closely may be
 * under way at the same time.
 */
#include "app/tracking/TikTokUserTracker.h"

#include <QCoreApplication>

#include "core/common/DeviceUtils.h"
#include "engine/BuildId.h"

namespace {

struct TikTokUserData {
  QString Email;
  QString ExternalId;

  static constexpr auto Fields() {
    return std::tuple(Field("email", &TikTokUserData::Email),
                      Field("external_id", &TikTokUserData::ExternalId));
  }
};

struct TikTokPageData {
  QString Url = QStringLiteral("");

  static constexpr auto Fields() { return std::tuple(Field("url", &TikTokPageData::Url)); }
};

struct TikTokEventDataCollector {
  QString EventName;
  // Set when the body is built, which Report does in the same call that reports the event.
  int64_t EventTime = ConversionsApi::GetTimeStamp();
  QString EventId = QStringLiteral("");
  TikTokUserData User;
  TikTokPageData Page{};
  ConversionsApi::Parameters Properties;

  static constexpr auto Fields() {
    using Self = TikTokEventDataCollector;
    return std::tuple(Field("event", &Self::EventName), Field("event_time", &Self::EventTime),
                      Field("event_id", &Self::EventId), Field("user", &Self::User),
                      Field("page", &Self::Page), Field("properties", &Self::Properties));
  }
};

struct TikTokEventData {
  QString EventSource = QStringLiteral("web");
  QString EventSourceId;
  std::vector<TikTokEventDataCollector> Data;

  static constexpr auto Fields() {
    using Self = TikTokEventData;
    return std::tuple(Field("event_source", &Self::EventSource),
                      Field("event_source_id", &Self::EventSourceId), Field("data", &Self::Data));
  }
};

// Only the id's hash is sent, because the id itself is the password of the device's guest account.
QString HashedDeviceId() {
  // The id is hashed as it is, without the lower-casing and trimming of the Facebook tracker, so
  // the two services can receive different hashes for one device.
  return HashCalculator::CalculateSHA256Hash(DeviceUtils::GetEngineDeviceIdRaw());
}

}  // namespace

// A later call replaces the values, and events reported after it use the new ones.
void TikTokUserTracker::SetPixelInfo(const QString& id, const QString& token) {
  sourceID_ = id;
  accessToken_ = token;
}

void TikTokUserTracker::UserLogin() {
  Report("LOGIN", "pixel_login");
}

void TikTokUserTracker::UserRegistrationComplete() {
  Report("RegistrationComplete", "CompleteRegistration");
}

void TikTokUserTracker::FirstDeposit(const Decimal& amount, const QString& currency) {
  Report("FirstDeposit", "InitiateCheckout", ConversionsApi::DepositParameters(amount, currency));
}

void TikTokUserTracker::FirstDepositSuccess(const Decimal& amount, const QString& currency) {
  Report("FirstDepositSuccess", "Purchase", ConversionsApi::DepositParameters(amount, currency));
}

void TikTokUserTracker::Deposit(const Decimal& amount, const QString& currency) {
  Report("Deposit", "pixel_deposit", ConversionsApi::DepositParameters(amount, currency));
}

void TikTokUserTracker::DepositSuccess(const Decimal& amount, const QString& currency) {
  Report("DepositSuccess", "pixel_deposit_success", ConversionsApi::DepositParameters(amount, currency));
}

// The tag goes to the log only; eventName is what TikTok receives. UserLogin, for example, logs
// "LOGIN" and sends "pixel_login".
void TikTokUserTracker::Report(const QString& tag, const QString& eventName,
                               const ConversionsApi::Parameters& parameters) {
  Console::Info("----------" + tag + "----------");
  // Tested after the log line, so an event shows in the log even if a missing host, id or token
  // keeps it from being sent.
  if (host_.isEmpty() || sourceID_.isEmpty() || accessToken_.isEmpty()) return;
  Forget("a TikTok event", SendTikTokEventData(TikTokEventDataBuilder(eventName, parameters)));
}

QByteArray TikTokUserTracker::TikTokEventDataBuilder(const QString& eventName,
                                                     const ConversionsApi::Parameters& parameters) const {
  const QString device = HashedDeviceId();
  // The same hash fills both the email and the external id; the player's account is not read here.
  // Page and EventId keep their empty defaults.
  const TikTokEventDataCollector event{
      .EventName = eventName, .User = {device, device}, .Properties = parameters};
  return Json::Write(TikTokEventData{.EventSourceId = sourceID_, .Data = {event}});
}

// The body is passed by value so that it lasts as long as the coroutine. The request is put
// together from the tracker's members before the wait, and after it only the reply is used.
Task<> TikTokUserTracker::SendTikTokEventData(QByteArray eventData) const {
  Console::Info(QStringLiteral("A TikTok event is sent"));
  // Version "1.2" and build id "7" give "app_qv_android1.2.7+" followed by the hash.
  const QString userAgent =
      "app_qv_android" + QCoreApplication::applicationVersion() + '.' + BuildId() + '+' + HashedDeviceId();
  // The token travels in a header and not in the URL, unlike in the Facebook tracker.
  const auto sending =
      ConversionsApi::PostJson(QUrl(host_ + "/open_api/v1.3/event/track/"), eventData,
                               {{"Access-Token", accessToken_.toUtf8()}, {"User-Agent", userAgent.toUtf8()}});
  const HttpReply reply = co_await sending;
  if (reply.IsError())
    co_return Console::Error("TikTok Tracker Sent Event Error: \n" + QString::fromUtf8(reply.Body));
  Console::Info(QStringLiteral("TikTok Tracker Sent Event Sucess"));
}
