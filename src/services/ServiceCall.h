#pragma once

// One call of a server endpoint, with the steps that all services share: the common headers, the kept
// replies, the envelope, and an error that names the path when no reply comes.
//
//   return ServiceCall(ApiPaths::GetPlayerInfo).Kept(PlayerInfoCacheKey).Get<PlayerInfoData>();
//   return ServiceCall(ApiPaths::ChangePasswordUrl).Once().Post<bool>(passwords);
//
// The envelope is given whatever its code is: its meaning is the caller's business. An empty body, which a
// network failure has too, gives none, or an error where the call needs the code itself.

#include "core/api/ApiOperation.h"
#include "core/api/ApiResult.h"
#include "core/cache/CacheFactory.h"
#include "core/common/DeepCopy.h"

// Thrown when no answer came. The text names the path, for the log.
struct NoAnswer : std::runtime_error {
  explicit NoAnswer(const QString& text, bool wasNeverSent = false)
      : std::runtime_error(text.toStdString()), WasNeverSent(wasNeverSent) {}

  bool WasNeverSent;  // the request didn't leave the device, so nothing was done
};

class ServiceCall {
 public:
  // For so many seconds most cached replies hold.
  static constexpr int kShortTime = 5;

  explicit ServiceCall(const QString& path);

  template <class Value>
  ServiceCall& Query(const QString& name, const Value& value) {
    operation_->Request().AddQuery(name, value);
    return *this;
  }
  template <class Value>
  ServiceCall& Form(const QString& name, const Value& value) {
    operation_->Request().AddForm(name, value);
    return *this;
  }
  ServiceCall& Header(const QString& name, const QString& value);
  // Sends this user agent in place of the global one.
  ServiceCall& UserAgent(const QString& userAgent);
  // Names the form content type, which some endpoints want with a GET, too.
  ServiceCall& AsForm();
  ServiceCall& AsJson();

  // Caches a successful reply, which then answers the next calls, too, until its time is up or its key is
  // dropped. The key begins with "cache:". Each caller gets a copy, so that nobody can change what the next
  // one reads.
  ServiceCall& Kept(const QString& key, int seconds = kShortTime);
  // Like Kept, but caches a reply whatever its code is.
  ServiceCall& KeptWhateverItSays(const QString& key, int seconds = kShortTime);
  // The text that stands before the path in the error when no reply comes.
  ServiceCall& FailsWith(const QString& text);
  // Makes an HTTP status other than 200 an error with the status as its text.
  ServiceCall& NeedsStatusOk();
  // Makes a refusal an error with the server's message.
  ServiceCall& NeedsSuccess();
  // Makes an unreadable body, such as an error page, give null as an empty one does, instead of an error.
  ServiceCall& MayGiveNone();
  // Call it for every write that pays or changes something. The write is sent at most once, whatever happens,
  // and without an answer only its own screen tells the player. Await it through AnswerOf.
  ServiceCall& Once();
  // Call it for a write that switches something on or off, so that each tap is a wish of its own: see Wishes.
  ServiceCall& Switches();

  template <class T>
  Task<ApiReply<T>> Get() {
    return Run<T>(*this, [](ApiOperation& operation) { operation.Get(); });
  }
  template <class T, class Body>
  Task<ApiReply<T>> Post(const Body& body) {
    return Run<T>(*this, [body](ApiOperation& operation) { operation.Post(body); });
  }
  // Sends the form's fields as the body.
  template <class T>
  Task<ApiReply<T>> Post() {
    return Run<T>(*this, [](ApiOperation& operation) { operation.Post(); });
  }
  template <class T, class Body>
  Task<ApiReply<T>> Put(const Body& body) {
    return Run<T>(*this, [body](ApiOperation& operation) { operation.Put(body); });
  }
  // Sends no body at all.
  template <class T>
  Task<ApiReply<T>> Put() {
    return Run<T>(*this, [](ApiOperation& operation) { operation.Put(); });
  }
  template <class T>
  Task<ApiReply<T>> Delete() {
    return Run<T>(*this, [](ApiOperation& operation) { operation.Delete(); });
  }
  template <class Body>
  Task<Ref<ApiResponse>> PostWithoutEnvelope(const Body& body) const {
    return Send([body](ApiOperation& operation) { operation.Post(body); });
  }
  Task<Ref<ApiResponse>> GetWithoutEnvelope() const {
    return Send([](ApiOperation& operation) { operation.Get(); });
  }
  Task<Ref<ApiResponse>> PostWithoutEnvelope() const {
    return Send([](ApiOperation& operation) { operation.Post(); });
  }

 private:
  using Sender = std::function<void(ApiOperation&)>;

  Task<Ref<ApiResponse>> Send(Sender sender) const;
  [[noreturn]] void Fail(bool wasNeverSent = false) const;
  void CheckCode(const ApiResponse& response) const;

  template <class T>
  static Task<ApiReply<T>> Run(ServiceCall call, Sender sender) {
    auto& cache = CacheFactory::GetInstance(CacheProvider::Memory);
    if (!call.key_.isEmpty()) {
      const auto kept = cache.GetCache<ApiReply<T>>(call.key_);
      if (kept && !kept->IsExpired) co_return DeepCopy(kept->Value);
    }
    const auto ticket = cache.GetTicket();
    const auto response = co_await call.Send(std::move(sender));
    ApiReply<T> reply;
    if (call.mayGiveNone_) {
      reply = response->template Json<ApiResult<T>>();
    } else {
      reply = co_await response->template JsonAsync<ApiResult<T>>();
    }
    if constexpr (std::is_same_v<T, bool>) {
      // A successful write counts as done, unless its data say that it wasn't.
      const bool isWrite = response->Request->SendOnce || response->Request->Action == ApiAction::Delete;
      if (isWrite && reply && reply->IsSuccess() && !reply->Data)
        reply->Data = !response->template Json<ApiResult<std::optional<bool>>>()->Data;
    }
    if (call.key_.isEmpty()) co_return reply;
    if (!reply) call.Fail();
    if (reply->IsSuccess() || call.keepsAnyCode_)
      cache.SetCache(call.key_, DeepCopy(reply), call.seconds_, ticket);
    co_return reply;
  }

  ApiOperation::Pointer operation_;
  QString path_;
  QString failure_ = QStringLiteral("api fetch error ");
  QString key_;
  int seconds_ = 0;
  bool keepsAnyCode_ = false;
  bool needsStatusOk_ = false;
  bool needsSuccess_ = false;
  bool switches_ = false;
  bool mayGiveNone_ = false;
};
