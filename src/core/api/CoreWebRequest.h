#pragma once

// One plain request to a server that is known by its IP address, before any line is chosen. It takes no
// defaults, hooks or cookies. Await SendWebRequest(), then read the results: a failure is never an error.

#include <QSslCertificate>
#include <memory>

#include "core/api/ApiRequest.h"
#include "core/api/ResponseHandler.h"
#include "engine/Task.h"
#include "engine/net/HttpExchange.h"

class CoreWebRequest : public std::enable_shared_from_this<CoreWebRequest> {
 public:
  using Pointer = std::shared_ptr<CoreWebRequest>;

  static Pointer Create(const QString& url) { return Pointer(new CoreWebRequest(url)); }

  ApiAction Method = ApiAction::Get;
  // A body is sent only with this type of content.
  ApiContentType ContentType = ApiContentType::FormUrlencoded;
  NameValues FormFields;
  QString UserAgent;
  QString Host;

  // Throws std::invalid_argument without a name or a value.
  void SetRequestHeader(const QString& name, const QString& value);
  // The certificate must name the host of the header "domain" in place of the address.
  void DisableCertificateHandler() { checksDomain_ = true; }
  // The callback is asked after the standard check has passed: it can refuse more, never less.
  void ServerCertificateValidation(CertificateRule callback) { certificateRule_ = std::move(callback); }

  // A request is sent once; a second call gives the same task.
  Task<> SendWebRequest();
  // Runs once, at once when the request has ended.
  void Completed(std::function<void(CoreWebRequest&)> handler);

  bool IsDone() const { return isDone_; }
  bool IsSuccess() const { return isDone_ && ErrorMessage.isEmpty(); }
  const NameValues& GetResponseHeaders() const { return responseHeaders_; }

  int ResponseCode = 0;  // 0 when no reply came
  QString ErrorMessage;
  ResponseHandler Handler;

 private:
  explicit CoreWebRequest(QString url) : url_(std::move(url)) {}
  HttpRequest ToNetwork() const;
  void TakeReply(HttpReply& reply);

  QString url_;
  NameValues headers_{Qt::CaseInsensitive};
  NameValues responseHeaders_{Qt::CaseInsensitive};
  CertificateRule certificateRule_;
  std::vector<std::function<void(CoreWebRequest&)>> handlers_;
  Completion<> ended_;
  bool checksDomain_ = false;
  bool isSent_ = false;
  bool isDone_ = false;
};
