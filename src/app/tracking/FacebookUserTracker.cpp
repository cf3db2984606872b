/*
 * Turns logins, registrations and deposits into JSON events and posts them to one URL built from
 * version, id and token. Logins and registrations go through a queue that a single coroutine
 * empties, after asking the site's service for the URL if none is set. Deposits skip the queue and
 * go out only if the URL is already known. Both ways meet in FBEventDataBuilder and
 * SendFBEventData and share apiUrl_ and clientIP_.
 */
#include "app/tracking/FacebookUserTracker.h"

#include "core/common/DeviceUtils.h"
#include "data/PlayerInformation.h"
#include "services/site/UserTrackingService.h"

namespace {

constexpr int kQueuePauseMilliseconds = 16;

struct FBUserData {
  QStringList ExternalId;
  QStringList Em;
  QString ClientIpAddress;
  QString ClientUserAgent = QStringLiteral("app_qv_android");

  static constexpr auto Fields() {
    return std::tuple(Field("external_id", &FBUserData::ExternalId), Field("em", &FBUserData::Em),
                      Field("client_ip_address", &FBUserData::ClientIpAddress),
                      Field("client_user_agent", &FBUserData::ClientUserAgent));
  }
};

struct FBEventDataCollector {
  QString EventName;
  // Taken when the collector is built. For a queued login this is the moment its entry leaves the
  // queue, not the moment of the login.
  int64_t EventTime = ConversionsApi::GetTimeStamp();
  QString ActionSource = QStringLiteral("website");
  JsonValue EventSourceUrl;
  FBUserData UserData;
  ConversionsApi::Parameters CustomData;

  static constexpr auto Fields() {
    using Self = FBEventDataCollector;
    return std::tuple(Field("event_name", &Self::EventName), Field("event_time", &Self::EventTime),
                      Field("action_source", &Self::ActionSource),
                      Field("event_source_url", &Self::EventSourceUrl), Field("user_data", &Self::UserData),
                      Field("custom_data", &Self::CustomData));
  }
};

struct FBEventData {
  std::vector<FBEventDataCollector> Data;
  JsonValue TestEventCode;

  static constexpr auto Fields() {
    return std::tuple(Field("data", &FBEventData::Data),
                      Field("test_event_code", &FBEventData::TestEventCode));
  }
};

// The device id is lower-cased and trimmed before hashing, so "AB1 " and "ab1" give the same hash.
// Without an email the list Em stays empty, so no hash of an empty text is sent.
FBUserData GetFbUserData(const QString& email, const QString& clientIP) {
  FBUserData user;
  // Only the id's hash is sent, because the id itself is the password of the device's guest account.
  user.ExternalId << HashCalculator::CalculateSHA256Hash(
      DeviceUtils::GetEngineDeviceIdRaw().toLower().trimmed());
  if (!email.isEmpty()) user.Em << HashCalculator::CalculateSHA256Hash(email);
  user.ClientIpAddress = clientIP;
  return user;
}

}  // namespace

void FacebookUserTracker::SetPixelInfo(const QString& id, const QString& token, const QString& version) {
  // In Qt a null string equals an empty one, so contains() finds an empty value as well as a null
  // one. One missing value leaves apiUrl_ empty, and a later call can still set it.
  if (!apiUrl_.isEmpty() || QStringList{addresses_.FacebookApi, id, token, version}.contains(QString()))
    return;
  // Encoding keeps a "/" or "&" inside a value from changing the structure of the URL: "a/b"
  // becomes "a%2Fb".
  const auto encoded = [](const QString& text) { return QString::fromLatin1(QUrl::toPercentEncoding(text)); };
  // Version "v1" and id "42" give the path /v1/42/events after the base address.
  apiUrl_ = QUrl(addresses_.FacebookApi + '/' + encoded(version) + '/' + encoded(id) +
                 "/events?access_token=" + encoded(token));
  Console::Warning(QStringLiteral("The Facebook events URL is set"));
}

void FacebookUserTracker::UserLogin() {
  // The exchange clears the mark, so one registration is reported with one login. The queue then
  // holds the registration entry first and the login entry second.
  if (std::exchange(isRegistrationComplete_, false)) {
    AddSendToFacebookQueue(Queued::BindAndGetTrackingIDQueue);
    Console::Info(QStringLiteral("***UserLogin aaaa"));
  } else {
    Console::Info(QStringLiteral("A login is queued for Facebook"));
  }
  AddSendToFacebookQueue(Queued::Pixel_loginQueue);
}

void FacebookUserTracker::UserRegistrationComplete() {
  // The forms report a registration after the login that follows it, and there may be no other login in this
  // run.
  if (PlayerInformation::Instance().IsLogin())
    return AddSendToFacebookQueue(Queued::BindAndGetTrackingIDQueue);
  isRegistrationComplete_ = true;
}

void FacebookUserTracker::FirstDeposit(const Decimal& amount, const QString& currency) {
  ReportDeposit("InitiateCheckout", amount, currency);
}

void FacebookUserTracker::FirstDepositSuccess(const Decimal& amount, const QString& currency) {
  ReportDeposit("Purchase", amount, currency);
}

void FacebookUserTracker::Deposit(const Decimal& amount, const QString& currency) {
  ReportDeposit("pixel_deposit", amount, currency);
}

void FacebookUserTracker::DepositSuccess(const Decimal& amount, const QString& currency) {
  ReportDeposit("pixel_deposit_success", amount, currency);
}

// The entry is stored before the flag is tested. If a loop is already running it will reach the
// new entry itself, so two loops never send side by side.
void FacebookUserTracker::AddSendToFacebookQueue(Queued entry) {
  sendToFacebookQueue_.push_back(entry);
  if (!isSendFbProcessing_) Forget("the Facebook events", SendToFbProcess());
}

// Runs until the queue is empty, including entries added while it waits. It uses the tracker's
// members after each wait, so the tracker must stay alive until then.
Task<> FacebookUserTracker::SendToFbProcess() {
  isSendFbProcessing_ = true;
  if (apiUrl_.isEmpty()) co_await GetTrackingApiUrl();
  // A failed lookup drops everything queued so far, also what was added during the lookup. The
  // next login starts a new run, which asks again.
  if (apiUrl_.isEmpty()) {
    Console::Info(QStringLiteral("***get GetTrackingApiUrl Fail"));
    sendToFacebookQueue_.clear();
  }
  while (!sendToFacebookQueue_.empty()) {
    const Queued entry = sendToFacebookQueue_.front();
    // The entry is removed before it is sent, so a failure doesn't repeat it.
    sendToFacebookQueue_.pop_front();
    // An exception that left the loop would skip the reset of isSendFbProcessing_, and no later
    // entry would start a run again.
    try {
      co_await FacebookQueueParse(entry);
    } catch (...) {
      LogError("a Facebook event", std::current_exception());
    }
    co_await Delay(kQueuePauseMilliseconds);
  }
  isSendFbProcessing_ = false;
}

// A login entry sends one event. The other kind sends CompleteRegistration and then binds the user
// to the tracking id. An error reply is only logged, so the binding still follows, but an
// exception from the sending skips it.
Task<> FacebookUserTracker::FacebookQueueParse(Queued entry) {
  const bool isLogin = entry == Queued::Pixel_loginQueue;
  const QByteArray event = FBEventDataBuilder(isLogin ? "pixel_login" : "CompleteRegistration");
  co_await SendFBEventData(event);
  if (!isLogin) co_await BindAndGetTrackingID();
}

Task<> FacebookUserTracker::BindAndGetTrackingID() {
  const auto binding = UserTrackingService::BindUserToTrackingId();
  if (!binding) co_return;
  const auto reply = co_await *binding;
  if (reply && reply->IsSuccess()) Console::Info(QStringLiteral("*** BindAndGetTrackingID Scuess"));
}

// Reports failure by leaving apiUrl_ empty, which SendToFbProcess tests afterwards. An answer with
// an empty value counts as a failure too, because SetPixelInfo refuses it.
Task<> FacebookUserTracker::GetTrackingApiUrl() {
  try {
    const auto asking = UserTrackingService::GetUserEventTrackingId();
    if (!asking) co_return;
    const auto reply = co_await *asking;
    if (!reply || !reply->Data) co_return;
    SetPixelInfo(reply->Data->EventTrackingId, reply->Data->Token, reply->Data->ApiVersion);
    // Comes after SetPixelInfo, so that an exception here leaves the URL set and the queue is
    // still sent, just without an address. Waiting for it lets the queued events carry the
    // address.
    co_await GetPublicIPAddress();
  } catch (...) {
    Console::Warning("***GetTrackingApiUrl Exception:" + DescribeError(std::current_exception()));
  }
}

// Asks the plain text service first, and the JSON service only if the address is still empty. Once
// an address is known, neither is asked again.
Task<> FacebookUserTracker::GetPublicIPAddress() {
  if (clientIP_.isEmpty() && !addresses_.IpEchoText.isEmpty()) {
    QUrl url(addresses_.IpEchoText);
    // setQuery replaces a query that the configured address may already have.
    url.setQuery(QStringLiteral("format=text"));
    const HttpReply reply = co_await ConversionsApi::Get(url);
    if (!reply.IsError()) clientIP_ += QString::fromUtf8(reply.Body).trimmed();
  }
  if (clientIP_.isEmpty() && !addresses_.IpEchoJson.isEmpty()) {
    const QUrl url(addresses_.IpEchoJson);
    const HttpReply reply = co_await ConversionsApi::Get(url);
    if (!reply.IsError()) clientIP_ += Json::Read<JsonValue>(reply.Body)["origin"].ToText();
  }
}

void FacebookUserTracker::ReportDeposit(const QString& eventName, const Decimal& amount,
                                        const QString& currency) {
  // A deposit doesn't start the lookup of the URL; until one is set, it is dropped here.
  if (apiUrl_.isEmpty()) return;
  Forget("a Facebook event",
         SendFBEventData(FBEventDataBuilder(eventName, ConversionsApi::DepositParameters(amount, currency))));
}

QString FacebookUserTracker::GetUserEmail() const {
  const auto& player = PlayerInformation::Instance().PlayerData();
  // Without a player or a mail domain the result is empty, and GetFbUserData then leaves the mail
  // hash out.
  if (!player || addresses_.MailDomain.isEmpty()) return {};
  // Lower case and trimming make the hash independent of how the Uid is written: " Ab12 " becomes
  // "ab12" before the "@".
  return player->Uid.toLower().trimmed() + '@' + addresses_.MailDomain;
}

QByteArray FacebookUserTracker::FBEventDataBuilder(const QString& eventName,
                                                   const ConversionsApi::Parameters& parameters) const {
  const FBEventDataCollector event{
      .EventName = eventName, .UserData = GetFbUserData(GetUserEmail(), clientIP_), .CustomData = parameters};
  return Json::Write(FBEventData{.Data = {event}});
}

// Takes the bytes by value, because the coroutine can outlive the caller's buffer. An error reply
// ends in a warning and not in an exception.
Task<> FacebookUserTracker::SendFBEventData(QByteArray eventData) {
  const auto sending = ConversionsApi::PostJson(
      apiUrl_, eventData,
      {{"User-Agent", "Mozilla/5.0 AppleWebKit/537.36 Chrome/87.0.4280.141 Safari/537.36"}});
  const HttpReply reply = co_await sending;
  if (reply.IsError()) Console::Warning("***FB Tracker Sent Event Error: \n" + QString::fromUtf8(reply.Body));
}
