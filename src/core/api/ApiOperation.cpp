#include "core/api/ApiOperation.h"

#include "core/api/ApiExchange.h"
#include "engine/Clock.h"
#include "engine/Console.h"

namespace {

QByteArray BodyOf(const ApiRequest& request) {
  switch (request.Action) {
    case ApiAction::Post:
      if (request.ContentType == ApiContentType::Json) return request.PostData.toUtf8();
      if (request.ContentType == ApiContentType::FormUrlencoded) return request.FormBody();
      break;
    case ApiAction::Put:
      if (request.ContentType == ApiContentType::Json) return request.PostData.toUtf8();
      if (request.ContentType == ApiContentType::FormUrlencoded) return {};
      break;
    case ApiAction::Delete:
      return {};
    case ApiAction::DownloadFile:
      if (request.SavePath.isEmpty()) throw std::invalid_argument("save path is empty!");
      return {};
    default:
      return {};
  }
  throw std::logic_error("a body of this content type is not implemented");
}

}  // namespace

ApiOperation::Pointer ApiOperation::Create(const QString& pathOrUri, bool withoutApiSetting) {
  const Pointer operation(new ApiOperation);
  operation->request_ = ApiExchange::CreateRequest(pathOrUri, withoutApiSetting);
  operation->debug_ = Globals::ApiSettings().Debug;
  return operation;
}

ApiOperation::~ApiOperation() = default;

float ApiOperation::Progress() const {
  return exchange_ ? exchange_->Progress() : 0;
}

void ApiOperation::Completed(Callback callback) {
  if (isDone_) {
    callback(shared_from_this());
  } else {
    callbacks_.push_back(std::move(callback));
  }
}

ApiOperation::Pointer ApiOperation::Hostname(const QString& domain) {
  request_->SetIpConnectModeHostName(domain);
  return shared_from_this();
}

ApiOperation::Pointer ApiOperation::DebugMode(bool toggle) {
  debug_ = toggle;
  return shared_from_this();
}

ApiOperation::Pointer ApiOperation::Events(bool useRequestEvent, bool useResponseEvent) {
  request_->UseRequestEvent = useRequestEvent;
  request_->UseResponseEvent = useResponseEvent;
  return shared_from_this();
}

ApiOperation::Pointer ApiOperation::SetCancelToken(std::stop_token token) {
  cancelCallback_ =
      std::make_unique<std::stop_callback<std::function<void()>>>(std::move(token), [this] { Abort(); });
  return shared_from_this();
}

ApiOperation::Pointer ApiOperation::SendOnce() {
  request_->SendOnce = true;
  return shared_from_this();
}

ApiOperation::Pointer ApiOperation::ProbesLine() {
  request_->ProbesLine = true;
  return shared_from_this();
}

ApiOperation::Pointer ApiOperation::Get() {
  request_->Action = ApiAction::Get;
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::GetTexture(bool usingEvent, bool query) {
  request_->Action = ApiAction::GetTexture;
  request_->ForceAppendQuery = query;
  Events(usingEvent, usingEvent);
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::DownloadFile(const QString& savePath, bool usingEvent, bool query) {
  request_->SavePath = savePath;
  request_->Action = ApiAction::DownloadFile;
  request_->ForceAppendQuery = query;
  Events(usingEvent, usingEvent);
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::Post() {
  request_->Action = ApiAction::Post;
  request_->ContentType = ApiContentType::FormUrlencoded;
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::Post(const QString& text) {
  return SendText(ApiAction::Post, text);
}

ApiOperation::Pointer ApiOperation::Put() {
  request_->Action = ApiAction::Put;
  request_->ContentType = ApiContentType::FormUrlencoded;
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::Put(const QString& text) {
  return SendText(ApiAction::Put, text);
}

ApiOperation::Pointer ApiOperation::SendText(ApiAction action, const QString& text) {
  request_->Action = action;
  request_->PostData = text;
  request_->ContentType = ApiContentType::Json;
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::Delete() {
  request_->Action = ApiAction::Delete;
  return SendRequest();
}

ApiOperation::Pointer ApiOperation::SendRequest() {
  if (isSending_) return shared_from_this();
  isDone_ = false;
  request_ = ApiExchange::Prepare(request_);
  Send();
  return shared_from_this();
}

void ApiOperation::Send() {
  number_ = ++Counter;
  if (startedAt_ < 0) startedAt_ = Clock::Instance().Milliseconds();
  if (isAbort_) return Complete();
  if (retries_ == 0) WriteDebugLine([this] { return ApiExchange::DescribeSending(*request_); });
  const QByteArray body = BodyOf(*request_);
  isSending_ = true;
  exchange_ = HttpExchange::Start(ApiExchange::ToNetwork(*request_, body),
                                  [self = shared_from_this()](HttpReply& reply) { self->TakeReply(reply); });
}

void ApiOperation::TakeReply(HttpReply& reply) {
  if (isAbort_) {
    WriteDebugLine([] { return QStringLiteral("request had been abort"); });
    return Complete();
  }
  if (ApiExchange::MayResend(*request_, reply, retries_)) {
    Console::Warning(ApiExchange::DescribeResend(*request_, reply, ++retries_));
    return Send();
  }
  elapsed_ += Clock::Instance().Milliseconds() - startedAt_;
  startedAt_ = -1;
  const auto response = ApiExchange::ToResponse(request_, reply, elapsed_);
  if (request_->Action == ApiAction::GetTexture && !response->IsError) {
    Forget("reading a picture", ReadTexture(response, std::move(reply.Body)));
  } else {
    Finish(response);
  }
}

Task<> ApiOperation::ReadTexture(Ref<ApiResponse> response, QByteArray bytes) {
  co_await ApiExchange::ReadTexture(response, bytes);
  if (isAbort_) {
    Complete();
  } else {
    Finish(response);
  }
}

void ApiOperation::Finish(Ref<ApiResponse> response) {
  if (response->IsError) {
    if (retries_ > 0) WriteDebugLine([this] { return ApiExchange::DescribeLastResend(*request_); });
  } else {
    ApiExchange::StoreCookies(*request_, *response, BeforeSetCookies);
  }
  const auto exchanged = response;
  if (request_->UseResponseEvent) response = Globals::ApiSettings().InvokeResponse(response);
  response_ = response;
  WriteDebugLine([&] { return ApiExchange::DescribeExchange(*exchanged); });
  Complete();
}

void ApiOperation::Complete() {
  const auto self = shared_from_this();
  if (isAbort_) response_ = nullptr;
  exchange_.reset();
  isSending_ = false;
  isDone_ = true;
  for (const auto& callback : std::exchange(callbacks_, {})) {
    Guarded("end of a request", [&] { callback(self); });
  }
}

void ApiOperation::Abort() {
  isAbort_ = true;
  if (!exchange_ || exchange_->IsDone()) return;
  WriteDebugLine([this] { return ApiExchange::DescribeAbort(*request_); });
  const auto exchange = exchange_;
  exchange->Abort();
}

void ApiOperation::WriteDebugLine(const std::function<QString()>& text) const {
  if (debug_) ApiExchange::WriteDebugLine(number_, text);
}
