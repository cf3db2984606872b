#include "services/ServiceCall.h"

#include "services/APIService.h"
#include "services/WriteReply.h"
#include "services/WriteUnderWay.h"

ServiceCall::ServiceCall(const QString& path) : operation_(ApiOperation::Create(path)), path_(path) {}

ServiceCall& ServiceCall::Header(const QString& name, const QString& value) {
  operation_->Request().Headers.Set(name, value);
  return *this;
}

ServiceCall& ServiceCall::UserAgent(const QString& userAgent) {
  operation_->Request().UserAgent = userAgent;
  return *this;
}

ServiceCall& ServiceCall::AsForm() {
  operation_->Request().SetContentType(ApiContentType::FormUrlencoded);
  return *this;
}

ServiceCall& ServiceCall::AsJson() {
  operation_->Request().SetContentType(ApiContentType::Json);
  return *this;
}

ServiceCall& ServiceCall::Kept(const QString& key, int seconds) {
  key_ = key;
  seconds_ = seconds;
  return *this;
}

ServiceCall& ServiceCall::KeptWhateverItSays(const QString& key, int seconds) {
  keepsAnyCode_ = true;
  return Kept(key, seconds);
}

ServiceCall& ServiceCall::FailsWith(const QString& text) {
  failure_ = text;
  return *this;
}

ServiceCall& ServiceCall::NeedsStatusOk() {
  needsStatusOk_ = true;
  return *this;
}

ServiceCall& ServiceCall::NeedsSuccess() {
  needsSuccess_ = true;
  return *this;
}

ServiceCall& ServiceCall::MayGiveNone() {
  mayGiveNone_ = true;
  return *this;
}

ServiceCall& ServiceCall::Once() {
  operation_->SendOnce();
  return *this;
}

ServiceCall& ServiceCall::Switches() {
  switches_ = true;
  return *this;
}

Task<Ref<ApiResponse>> ServiceCall::Send(Sender sender) const {
  const ServiceCall call = *this;
  APIService::AddCommonRequestHeader(*call.operation_);
  std::optional<WriteUnderWay> write;
  if (call.operation_->Request().SendOnce && !call.switches_) write.emplace();
  sender(*call.operation_);
  const Ref<ApiResponse> response = co_await call.operation_;
  if (call.operation_->Request().SendOnce) co_await AnswerGiven{};
  if (!response) call.Fail();
  if (response->WasNeverSent && response->Request->SendOnce) {
    if (write) write->WasNeverSent = true;
    call.Fail(true);
  }
  if (response->Request->SendOnce) WriteReply::PutStatusIntoBody(*response);
  if (call.needsStatusOk_ && response->Status != 200) {
    Console::Error(QStringLiteral("%1: %2").arg(call.path_, response->ErrorMessage));
    throw std::runtime_error(std::to_string(response->Status));
  }
  if (call.needsSuccess_) call.CheckCode(*response);
  co_return response;
}

void ServiceCall::Fail(bool wasNeverSent) const {
  throw NoAnswer(failure_ + path_, wasNeverSent);
}

// The payload of a refusal may have any shape.
void ServiceCall::CheckCode(const ApiResponse& response) const {
  const auto envelope = response.Json<ApiResult<JsonValue>>();
  if (!envelope) Fail();
  if (!envelope->IsSuccess()) throw std::runtime_error(envelope->Message.toStdString());
}
