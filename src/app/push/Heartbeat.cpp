#include "app/push/Heartbeat.h"

#include "core/api/ApiSettings.h"
#include "core/api/CoreWebRequest.h"
#include "data/PlayerInformation.h"

void Heartbeat::Beat() {
  if (PlayerInformation::Instance().IsLogin()) Forget("the heartbeat", Send(cookieAddress_()));
  next_ = Clock::Instance().After(PollingIntervals, [this] { Beat(); });
}

// The heartbeat goes past the request layer: it carries only the cookies and the host's name, and no hook
// handles its reply.
Task<> Heartbeat::Send(QUrl cookieAddress) {
  const QString url = Globals::ApiSettings().BaseURL() + "/mobile-api/mineOrigin/alwaysRequest.html";
  const auto request = CoreWebRequest::Create(url);
  request->Method = ApiAction::Post;
  Console::Info("心跳封包發送 : " + url);

  QByteArrayList cookies;
  for (const QNetworkCookie& cookie : Globals::CookieContainer().cookiesForUrl(cookieAddress))
    cookies += cookie.toRawForm(QNetworkCookie::NameAndValueOnly);
  if (!cookies.isEmpty()) request->SetRequestHeader("Cookie", QString::fromUtf8(cookies.join("; ")));
  if (const QString& hostname = Globals::ApiSettings().Hostname(); !hostname.isEmpty()) {
    request->SetRequestHeader("domain", hostname);
    request->DisableCertificateHandler();
  }

  co_await request->SendWebRequest();
  if (!request->IsSuccess()) co_return Console::Error("the heartbeat: " + request->ErrorMessage);
  Console::Info("心跳封包發送完畢" + request->Handler.Body());
}
