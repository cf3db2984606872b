#include "core/api/CoreWebRequest.h"

#include "core/api/ApiExchange.h"

namespace {

constexpr int kTimeoutMilliseconds = 10'000;

}  // namespace

void CoreWebRequest::SetRequestHeader(const QString& name, const QString& value) {
  if (name.isEmpty()) throw std::invalid_argument("Cannot set a Request Header with a null or empty name");
  if (value.isNull()) throw std::invalid_argument("Cannot set a Request header with a null");
  headers_.Set(name, value);
}

Task<> CoreWebRequest::SendWebRequest() {
  if (!std::exchange(isSent_, true)) {
    HttpExchange::Start(ToNetwork(),
                        [self = shared_from_this()](HttpReply& reply) { self->TakeReply(reply); });
  }
  return ended_.GetTask();
}

void CoreWebRequest::Completed(std::function<void(CoreWebRequest&)> handler) {
  if (isDone_) return handler(*this);
  handlers_.push_back(std::move(handler));
}

HttpRequest CoreWebRequest::ToNetwork() const {
  ApiRequest request;
  request.Action = Method;
  request.Uri = QUrl(url_);
  request.Headers = headers_;
  if (!UserAgent.isEmpty()) request.Headers.Set("User-Agent", UserAgent);
  if (!Host.isEmpty()) request.Headers.Set("Host", Host);
  if (checksDomain_) request.SetIpConnectModeHostName(headers_.Value("domain"));
  if ((Method == ApiAction::Post || Method == ApiAction::Put) &&
      ContentType == ApiContentType::FormUrlencoded) {
    request.SetContentType("application/x-www-form-urlencoded").Form = FormFields;
  }
  HttpRequest network = ApiExchange::ToNetwork(request, request.FormBody());
  network.TimeoutMilliseconds = kTimeoutMilliseconds;
  network.AcceptsCertificate = certificateRule_;
  return network;
}

void CoreWebRequest::TakeReply(HttpReply& reply) {
  ResponseCode = reply.Status;
  for (auto& [name, value] : reply.Headers) {
    responseHeaders_.Set(QString::fromUtf8(name), QString::fromUtf8(value.replace('\n', ',')));
  }
  Handler.ReceiveData(std::move(reply.Body), responseHeaders_.Value("Content-Type"));
  if (reply.IsError()) ErrorMessage = reply.ErrorText;
  isDone_ = true;
  for (const auto& handler : std::exchange(handlers_, {})) {
    Guarded("end of a request by IP", [&] { handler(*this); });
  }
  ended_.Set();
}
