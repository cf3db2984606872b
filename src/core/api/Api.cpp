#include "core/api/Api.h"

#include "core/api/ApiExchange.h"

namespace {

QByteArray PayloadOf(const ApiRequest& request) {
  if (request.Action == ApiAction::Put) return request.PostData.toUtf8();
  if (request.Action != ApiAction::Post) return {};
  return request.ContentType == ApiContentType::Json ? request.PostData.toUtf8() : request.FormBody();
}

}  // namespace

Api::Pointer Api::Create(const QString& pathOrUri, bool pathOnly) {
  const Pointer api(new Api);
  api->request_ = ApiExchange::CreateRequest(pathOrUri, pathOnly);
  api->debug_ = Settings().Debug;
  return api;
}

Api::Pointer Api::AddForm(const QString& name, const Value& value) {
  if (value.Text) request_->Form.Set(name, *value.Text);
  return shared_from_this();
}

Api::Pointer Api::AddQuery(const QString& name, const Value& value) {
  request_->AddQuery(name, value.Text);
  return shared_from_this();
}

Api::Pointer Api::AddHeader(const QString& key, const QString& value) {
  if (!key.isNull() && !value.isNull()) request_->Headers.Set(key, value);
  return shared_from_this();
}

Api::Pointer Api::AddHeaders(const NameValues& headers) {
  for (const auto& [key, value] : headers) AddHeader(key, value);
  return shared_from_this();
}

Api::Pointer Api::AddCookie(const QNetworkCookie& cookie) {
  request_->AddCookie(cookie);
  return shared_from_this();
}

Api::Pointer Api::AddCookie(const QString& name, const QString& value, const QString& path) {
  request_->AddCookie(name, value, path);
  return shared_from_this();
}

Api::Pointer Api::BaseURL(const QString& baseURL) {
  request_->BaseURL = baseURL;
  return shared_from_this();
}

Api::Pointer Api::Hostname(const QString& domain) {
  request_->SetIpConnectModeHostName(domain);
  return shared_from_this();
}

Api::Pointer Api::ContentType(ApiContentType contentType) {
  request_->SetContentType(contentType);
  return shared_from_this();
}

Api::Pointer Api::DisableCertificate(bool value) {
  request_->DisableCertificate = value;
  return shared_from_this();
}

Api::Pointer Api::Timeout(int seconds) {
  request_->Timeout = seconds;
  return shared_from_this();
}

Api::Pointer Api::Retry(int maxRetries, float retryInterval) {
  request_->MaxRetries = maxRetries;
  request_->RetryInterval = retryInterval;
  return shared_from_this();
}

Api::Pointer Api::Events(bool useRequestEvent, bool useResponseEvent) {
  request_->UseRequestEvent = useRequestEvent;
  request_->UseResponseEvent = useResponseEvent;
  return shared_from_this();
}

Api::Pointer Api::DebugMode(bool toggle) {
  debug_ = toggle;
  return shared_from_this();
}

Api::Pointer Api::CancelToken(std::stop_token token) {
  cancellationToken_ = token;
  cancelCallback_ = std::make_unique<std::stop_callback<std::function<void()>>>(std::move(token), [this] {
    if (!exchange_) return;
    WriteDebugLine([this] { return ApiExchange::DescribeAbort(*request_); });
    Abort();
  });
  return shared_from_this();
}

Api::Pointer Api::Cache(std::optional<int> ttl, const QString& suffix, bool useExpiredCache) {
  request_->CacheTTL = ttl;
  request_->CacheSuffix = suffix;
  request_->UseExpiredCache = useExpiredCache;
  return shared_from_this();
}

Api::Pointer Api::CacheProvider(::CacheProvider cacheProvider) {
  request_->CacheProvider = cacheProvider;
  return shared_from_this();
}

void Api::RemoveCache(const NameValues& parameters) {
  request_->AddQueries(parameters);
  if (!request_->PathOnly) {
    // The merge would lead away from the storage that the caller has named.
    const auto storage = request_->CacheProvider;
    request_->MergeSettings(Settings()).CacheProvider = storage;
  }
  if (request_->UseRequestEvent) request_ = Settings().InvokeRequest(request_);
  request_->EnsuresCacheKey();
  ResponseCache(request_).Remove();
}

Task<> Api::Get() {
  return Start(ApiAction::Get, Resends::Allowed);
}

Task<> Api::GetAsync() {
  return Start(ApiAction::Get, Resends::Never);
}

Task<> Api::GetTexture(bool usingEvent, bool query) {
  request_->ForceAppendQuery = query;
  Events(usingEvent, usingEvent);
  return Start(ApiAction::GetTexture, Resends::Allowed);
}

Task<> Api::Post(const QString& postData) {
  if (!postData.isNull()) request_->PostData = postData;
  return Start(ApiAction::Post, Resends::Never);
}

Task<> Api::Put(const QString& postData) {
  if (!postData.isNull()) request_->PostData = postData;
  return Start(ApiAction::Put, Resends::Never);
}

Task<> Api::Delete() {
  return Start(ApiAction::Delete, Resends::Never);
}

void Api::Abort() {
  isAborted_ = true;
  if (const auto exchange = exchange_) exchange->Abort();
}

Task<> Api::Start(ApiAction action, Resends resends) {
  request_->Action = action;
  request_ = ApiExchange::Prepare(request_);
  if (request_->Action == ApiAction::Post && request_->ContentType != ApiContentType::Json) {
    request_->SetContentType(ApiContentType::FormUrlencoded, true);
  }
  response_ = nullptr;
  isAborted_ = false;
  return Send(resends);
}

Task<> Api::Send(Resends resends) {
  const int64_t startedAt = Clock::Instance().Milliseconds();
  ResponseCache cache(request_);
  HttpReply reply;
  while (!cancellationToken_.stop_requested()) {
    number_ = ++Counter;
    const auto entry = cache.Find();
    if (entry && !entry->IsExpired) co_await AnswerFromCache(*entry);
    if (response_) co_return;

    cache = ResponseCache(request_);  // entries that are removed from here on keep the reply out of the cache
    reply = co_await Exchange();
    if (resends == Resends::Never || isAborted_ || !ApiExchange::MayResend(*request_, reply, retries_)) break;
    co_await WaitForResend(reply.ErrorText);
    if (isAborted_) break;
  }
  if (cancellationToken_.stop_requested())
    co_return WriteDebugLine([] { return QStringLiteral("已终止请求"); });

  if (reply.IsError()) {
    if (retries_ > 0) WriteDebugLine([this] { return ApiExchange::DescribeLastResend(*request_); });
    if (const auto fallback = cache.Find()) co_await AnswerFromCache(*fallback);
    if (response_) co_return;
  }
  co_await TakeReply(std::move(reply), Clock::Instance().Milliseconds() - startedAt, cache);
}

Task<HttpReply> Api::Exchange() {
  if (retries_ == 0) WriteDebugLine([this] { return ApiExchange::DescribeSending(*request_); });
  const Completion<HttpReply> ended;
  exchange_ = HttpExchange::Start(ApiExchange::ToNetwork(*request_, PayloadOf(*request_)),
                                  [this, ended](HttpReply& reply) {
                                    exchange_.reset();
                                    ended.Set(std::move(reply));
                                  });
  return ended.GetTask();
}

Task<> Api::WaitForResend(QString errorText) {
  ++retries_;
  WriteDebugLine([&] {
    return QStringLiteral("error : %1 %2s 后进行第 %3 次重试")
        .arg(errorText, *Value(request_->RetryInterval).Text, QString::number(retries_));
  });
  return Delay(qRound(request_->RetryInterval * 1000));
}

Task<> Api::AnswerFromCache(ResponseCache::Entry entry) {
  const Ref<ApiResponse> response = co_await ResponseCache(request_).ToResponse(entry);
  if (!response) co_return;
  WriteDebugLine([&] {
    return QStringLiteral("OK 命中%1缓存 ! 存活时间:%2\r\n%3")
        .arg(entry.IsExpired ? "过期" : "", entry.TTL == -1 ? "永久" : QString::number(entry.LeftTTL) + u's',
             ApiExchange::DescribeContent(*response));
  });
  Answer(response);
}

Task<> Api::TakeReply(HttpReply reply, int64_t elapsedMilliseconds, ResponseCache cache) {
  const auto response = ApiExchange::ToResponse(request_, reply, elapsedMilliseconds);
  if (request_->Action == ApiAction::GetTexture) co_await ApiExchange::ReadTexture(response, reply.Body);
  if (!response->IsError) {
    ApiExchange::StoreCookies(*request_, *response, BeforeSetCookies);
    if (cache.WantsReply()) {
      co_await cache.Store(response);
      WriteDebugLine([this] { return QStringLiteral("设置缓存 TTL 为%1s").arg(*request_->CacheTTL); });
    }
  }
  Answer(response);
  WriteDebugLine([&] { return ApiExchange::DescribeExchange(*response); });
}

void Api::Answer(Ref<ApiResponse> response) {
  response_ = request_->UseResponseEvent ? Settings().InvokeResponse(response) : response;
}

void Api::WriteDebugLine(const std::function<QString()>& text) const {
  if (debug_) ApiExchange::WriteDebugLine(number_, text);
}
