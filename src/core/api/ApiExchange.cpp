#include "core/api/ApiExchange.h"

#include "core/log/Log.h"
#include "core/log/LogStyle.h"
#include "core/text/ConvertUtils.h"
#include "engine/Console.h"
#include "engine/Workers.h"
#include "engine/scene/PictureDecoding.h"

namespace {

const char* MethodOf(ApiAction action) {
  switch (action) {
    case ApiAction::Post:
      return "POST";
    case ApiAction::Put:
      return "PUT";
    case ApiAction::Delete:
      return "DELETE";
    default:
      return "GET";
  }
}

// Whether a header's value holds a line break, which would begin another header.
bool HasLineBreak(const QString& text) {
  return text.contains(u'\n') || text.contains(u'\r');
}

QString DescribeBody(const ApiRequest& request) {
  if (request.ContentType == ApiContentType::Json && !request.PostData.isEmpty()) return request.PostData;
  JsonValue form;
  for (const auto& [name, value] : request.Form) form.Set(name, value);
  return form.IsNull() ? QString() : QString::fromUtf8(Json::Write(form));
}

}  // namespace

Ref<ApiRequest> ApiExchange::CreateRequest(const QString& pathOrUri, bool pathOnly) {
  const auto request = Ref<ApiRequest>::Make();
  request->Path = pathOrUri;
  request->PathOnly = pathOnly;
  request->IsUnasked = Unasked::Now() != Asked::Open;
  if (!pathOnly) request->MergeSettings(Globals::ApiSettings());
  return request;
}

Ref<ApiRequest> ApiExchange::Prepare(Ref<ApiRequest> request) {
  if (request->UseRequestEvent) request = Globals::ApiSettings().InvokeRequest(request);
  request->EnsuresUri();
  request->EnsuresCacheKey();
  request->EnsureHeaders(true);
  return request;
}

HttpRequest ApiExchange::ToNetwork(const ApiRequest& request, const QByteArray& body) {
  HttpRequest network;
  network.Method = MethodOf(request.Action);
  network.Url = request.Uri;
  network.Body = body;
  network.TimeoutMilliseconds = request.Timeout * 1000;
  network.SendOnce = request.SendOnce;
  if (request.Action == ApiAction::DownloadFile) network.SavePath = request.SavePath;
  if (request.DisableCertificate) network.CertificateHost = request.IpConnectModeHostName();
  for (const auto& [name, value] : request.Headers) {
    if (name.isEmpty() || value.isNull() || HasLineBreak(name) || HasLineBreak(value)) {
      Console::Error(QStringLiteral("SetRequestHeader - %1,  K: %2, V: %3")
                         .arg(request.Uri.toString(QUrl::RemoveQuery), name, value.isNull() ? "" : "***"));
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
    response->WasNeverSent = reply.WasNeverSent;
    response->ErrorMessage = reply.ErrorText;
  }
  return response;
}

Task<> ApiExchange::ReadTexture(Ref<ApiResponse> response, QByteArray bytes) {
  if (response->IsError) co_return;
  response->Texture = co_await OnPictureWorker([bytes = std::move(bytes)] { return DecodePicture(bytes); });
  if (!response->Texture.isNull()) co_return;
  response->IsError = true;
  response->ErrorMessage = QStringLiteral("the reply is no picture");
}

void ApiExchange::StoreCookies(ApiRequest& request, const ApiResponse& response,
                               const std::function<void()>& beforeSetCookies) {
  const QString* const cookies = response.Headers.Find(QStringLiteral("Set-Cookie"));
  if (!cookies || !request.IsForLine() || request.IsOfEndedSession()) return;
  if (beforeSetCookies) Guarded("before the cookies are set", beforeSetCookies);
  request.FilterPathAddSetCookie(*cookies);
}

void ApiExchange::WriteDebugLine(int counter, const std::function<QString()>& text) {
  if (!Log::IsHeard()) return;
  Log::GetLogger(QStringLiteral("Api"), QString::number(counter).rightJustified(4, u'0')).Debug(text());
}

QString ApiExchange::DescribeSending(const ApiRequest& request) {
  const Asked asked = Unasked::Now();
  const char* const cause = asked == Asked::Open       ? "asked by the player"
                            : asked == Asked::Answered ? "after an answer"
                                                       : "unasked";
  // After a colon, the log would take the cause for the value of a secret that the path ends in.
  return QStringLiteral("%1 %2 (%3)").arg(MethodOf(request.Action), request.Uri.path(), cause);
}

QString ApiExchange::DescribeExchange(const ApiResponse& response) {
  const ApiRequest& request = *response.Request;
  const LogStyle& bold = LogStyle::Blod;
  const LogStyle& colour = response.IsError ? LogStyle::Error : LogStyle::Success;
  const QString head =
      QStringLiteral("%1 url : %2 status : %3 (%4ms)\r\n")
          .arg(bold.Wrap(MethodOf(request.Action)), colour.Wrap(request.Uri.toString(QUrl::FullyEncoded)),
               colour.Wrap(QString::number(response.Status)),
               QString::number(response.ElapsedMilliseconds.value_or(0)));
  if (request.Action == ApiAction::DownloadFile) return head;
  return head + QStringLiteral("%1 : \r\n %2\r\n%3 : \r\n %4")
                    .arg(bold.Wrap("RequestBody"), DescribeBody(request), bold.Wrap("Response"),
                         DescribeContent(response));
}

QString ApiExchange::DescribeContent(const ApiResponse& response) {
  if (response.Request->Action != ApiAction::GetTexture) return response.Body();
  return ConvertUtils::GetBytesReadable(response.Texture.sizeInBytes());
}

QString ApiExchange::DescribeResend(const ApiRequest& request, const HttpReply& reply, int resends) {
  const QString reason =
      reply.IsNetworkError() ? reply.ErrorText : QStringLiteral("status %1").arg(reply.Status);
  return QStringLiteral("resend %1 of %2 of %3 %4: %5")
      .arg(QString::number(resends), QString::number(request.MaxRetries), MethodOf(request.Action),
           request.Uri.path(), reason);
}

QString ApiExchange::DescribeLastResend(const ApiRequest& request) {
  return QStringLiteral("超过最大重试次数:%1").arg(request.MaxRetries);
}

QString ApiExchange::DescribeAbort(const ApiRequest& request) {
  return QStringLiteral("终止请求,") + request.Uri.toString(QUrl::FullyEncoded);
}
