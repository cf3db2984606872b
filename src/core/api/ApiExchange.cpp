#include "core/api/ApiExchange.h"

#include "engine/Console.h"

Ref<ApiRequest> ApiExchange::Prepare(Ref<ApiRequest> request) {
  if (request->UseRequestEvent) request = Globals::ApiSettings().InvokeRequest(request);
  request->EnsuresUri();
  request->EnsuresCacheKey();
  request->EnsureHeaders(true);
  return request;
}

HttpRequest ApiExchange::ToNetwork(const ApiRequest& request, const QByteArray& method,
                                   const QByteArray& body) {
  HttpRequest network;
  network.Method = method;
  network.Url = request.Uri;
  network.Body = body;
  network.TimeoutMilliseconds = request.Timeout * 1000;
  network.SendOnce = request.SendOnce;
  if (request.Action == ApiAction::DownloadFile) network.SavePath = request.SavePath;
  if (request.DisableCertificate) network.CertificateHost = request.IpConnectModeHostName();
  for (const auto& [name, value] : request.Headers) {
    if (name.isEmpty() || value.isNull()) {
      Console::Error(QStringLiteral("SetRequestHeader - %1,  K: %2, V: %3")
                         .arg(request.Uri.toString(QUrl::RemoveQuery), name, value));
      continue;
    }
    network.Headers.emplace_back(name.toUtf8(), value.toUtf8());
  }
  return network;
}

bool ApiExchange::MayResend(const ApiRequest& request, const HttpReply& reply, int resends) {
  const bool isWorthIt = reply.IsNetworkError() || (reply.Status >= 500 && reply.Status <= 599);
  return isWorthIt && request.IsGet() && !request.SendOnce && resends < request.MaxRetries;
}

Ref<ApiResponse> ApiExchange::ToResponse(Ref<ApiRequest> request, HttpReply& reply,
                                         int64_t elapsedMilliseconds) {
  auto response = Ref<ApiResponse>::Make();
  response->Request = request;
  response->ElapsedMilliseconds = elapsedMilliseconds;
  response->Status = reply.Status;
  for (const auto& [name, value] : reply.Headers) {
    response->Headers.Add(QString::fromUtf8(name), QString::fromUtf8(value));
  }
  if (request->Action == ApiAction::Byte) {
    response->Bytes = std::move(reply.Body);
  } else if (request->Action != ApiAction::GetTexture && request->Action != ApiAction::DownloadFile) {
    response->SetBody(std::move(reply.Body));
  }
  if (reply.IsError()) {
    response->IsError = true;
    response->IsTimeout = reply.EndedBy == HttpReply::Ending::TimedOut;
    response->ErrorMessage = reply.ErrorText;
  }
  return response;
}

void ApiExchange::StoreCookies(ApiRequest& request, const ApiResponse& response,
                               const std::function<void()>& beforeSetCookies) {
  const QString* const cookies = response.Headers.Find(QStringLiteral("Set-Cookie"));
  if (!cookies) return;
  if (beforeSetCookies) Guarded("before the cookies are set", beforeSetCookies);
  request.FilterPathAddSetCookie(*cookies);
}

void ApiExchange::WriteDebugLine(int, const std::function<QString()>&) {}
QString ApiExchange::DescribeExchange(const ApiResponse&) {
  return {};
}
