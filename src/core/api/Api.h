#pragma once

// A second front end for requests, which only the line check uses, and nothing in the client starts that. The
// client's own requests go through ServiceCall and ApiOperation. Unlike those, this one can answer reads from
// a cache, and pauses before it tries again:
//
//   const auto api = Api::Create(url, true)->Retry(2)->CacheProvider(CacheProvider::Memory)->Cache(60);
//   co_await api->Get();
//   if (api->IsSuccess()) ... api->Response()->Body() ...
//
// HTTP and network failures give a response with its flags; a cancelled token gives none.

#include <charconv>
#include <memory>
#include <stop_token>

#include "core/api/ApiSettings.h"
#include "core/api/ResponseCache.h"

class HttpExchange;
struct HttpReply;

class Api : public std::enable_shared_from_this<Api> {
 public:
  using Pointer = std::shared_ptr<Api>;

  // The value of a query parameter or form field: a text or a number. An absent one adds nothing.
  struct Value {
    Value(std::nullopt_t) {}
    Value(const QString& text) : Text(text) {}
    Value(const char* text) : Text(QString::fromUtf8(text)) {}
    template <class Number>
      requires std::is_arithmetic_v<Number>
    Value(Number number) {
      char digits[32];
      Text = QString::fromLatin1(digits, std::to_chars(digits, std::end(digits), number).ptr - digits);
    }
    template <class Held>
    Value(const std::optional<Held>& held) : Text(held ? Value(*held).Text : std::nullopt) {}

    std::optional<QString> Text;
  };

  // pathOnly is for whole URLs: the text is used as it stands, and no settings are merged into the request.
  static Pointer Create(const QString& pathOrUri, bool pathOnly = false);
  static ApiSettings& Settings() { return Globals::ApiSettings(); }
  static void ClearCookies() { Globals::ClearCookies(); }

  ApiRequest& Request() const { return *request_; }
  const Ref<ApiResponse>& Response() const { return response_; }
  // An HTTP error is no success.
  bool IsSuccess() const { return response_ && !response_->IsError; }

  // AddForm, AddQuery and AddHeader replace a value of the same name.
  Pointer AddForm(const QString& name, const Value& value);
  Pointer AddQuery(const QString& name, const Value& value);
  Pointer AddHeader(const QString& key, const QString& value);
  Pointer AddHeaders(const NameValues& headers);
  Pointer AddCookie(const QNetworkCookie& cookie);
  Pointer AddCookie(const QString& name, const QString& value, const QString& path = {});
  Pointer BaseURL(const QString& baseURL);
  Pointer Hostname(const QString& domain);
  Pointer ContentType(ApiContentType contentType);
  Pointer DisableCertificate(bool value = true);
  Pointer Timeout(int seconds);
  Pointer Retry(int maxRetries, float retryInterval = 1);
  Pointer Events(bool useRequestEvent = true, bool useResponseEvent = true);
  Pointer DebugMode(bool toggle);
  Pointer CancelToken(std::stop_token token);
  std::function<void()> BeforeSetCookies;

  // Keeps a good reply for so many seconds (-1 or true: for ever). An expired one may stand in for a failure.
  Pointer Cache(std::optional<int> ttl, const QString& suffix = {}, bool useExpiredCache = false);
  Pointer Cache(std::same_as<bool> auto forEver, const QString& suffix = {}, bool useExpiredCache = false) {
    return Cache(forEver ? std::optional(-1) : std::nullopt, suffix, useExpiredCache);
  }
  Pointer CacheProvider(::CacheProvider cacheProvider);
  void RemoveCache(const NameValues& parameters = NameValues());

  // An address that can't be built is an error of the call itself.
  Task<> Get();
  Task<> GetTexture(bool usingEvent = false, bool query = false);
  // The data travel only with ContentType(Json); otherwise the form does.
  Task<> Post(const QString& postData = {});
  Task<> Put(const QString& postData = {});
  Task<> Delete();
  template <class Record>
    requires(!std::convertible_to<Record, QString>)
  Task<> Post(const Record& record) {
    return Post(QString::fromUtf8(Json::Write(record)));
  }
  template <class Record>
    requires(!std::convertible_to<Record, QString>)
  Task<> Put(const Record& record) {
    return Put(QString::fromUtf8(Json::Write(record)));
  }
  // The operations below send once, and never try again.
  Task<> GetAsync();
  Task<> PostAsync(const auto&... postData) { return Post(postData...); }
  Task<> PutAsync(const auto&... postData) { return Put(postData...); }

  // The running exchange ends as a network failure, and is not tried again.
  void Abort();

  // Sends of all these objects since the start.
  static inline int Counter = 0;

 private:
  enum class Resends { Allowed, Never };

  Api() = default;
  Task<> Start(ApiAction action, Resends resends);
  Task<> Send(Resends resends);
  Task<HttpReply> Exchange();
  Task<> WaitForResend(QString errorText);
  Task<> AnswerFromCache(ResponseCache::Entry entry);
  Task<> TakeReply(HttpReply reply, int64_t elapsedMilliseconds, ResponseCache cache);
  void Answer(Ref<ApiResponse> response);
  void WriteDebugLine(const std::function<QString()>& text) const;

  Ref<ApiRequest> request_;
  Ref<ApiResponse> response_;
  std::shared_ptr<HttpExchange> exchange_;
  std::stop_token cancellationToken_;
  std::unique_ptr<std::stop_callback<std::function<void()>>> cancelCallback_;
  int number_ = 0;  // the number of the latest send in the log
  int retries_ = 0;
  bool isAborted_ = false;
  bool debug_ = true;
};
